#pragma once

#include <QString>

#include <ostream>

// How a failed comparison shows texts.
inline void PrintTo(const QString& s, std::ostream* out) { *out << '"' << s.toStdString() << '"'; }
