#pragma once

#include <QString>

// A name or a value as part of a line. It can't end that line: what follows would be a statement of its own in a
// netlist, a macro or a command file.
inline QString oneLine(QString text) { return text.replace(u'\n', u' ').replace(u'\r', u' '); }
