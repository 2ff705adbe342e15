#pragma once

#include "geometry/propertyItem.h"

class QDataStream;

// Properties on their way into files and copies.

// Higher numbers stand for nodes, which the connections find again.
inline bool isLasting(const propertyItem& p) { return !p.isNum() || p.getNum() <= 32767; }

QDataStream& operator<<(QDataStream& stream, const propertyItem& p);
QDataStream& operator>>(QDataStream& stream, propertyItem& p);  // also of data that makes no sense
