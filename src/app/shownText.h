#pragma once

#include <QString>

// What files bring is shown as it is, whatever markup it looks like. Labels do so by themselves: one that has markup of
// the program says Qt::RichText. Message boxes are a messageBox.

// A tool tip takes each text for markup that looks like it.
QString asTip(const QString& text);
