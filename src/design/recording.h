#pragma once

#include <QString>

// A macro with these statements, which end its main() themselves.
QString macroProgram(const QString& name, const QString& help, const QString& statements);
