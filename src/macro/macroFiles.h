#pragma once

#include <QDateTime>
#include <QStringList>

// A macro's file and those that it includes, as a run finds them.
QStringList macroFiles(const QString& file);

// For a component of a library that the user hasn't opened.
QString whyNoMacroRuns(const QString& library);

// When the last of them was written.
QDateTime macroChanged(const QString& file);
