#pragma once

#include <functional>

class QSettings;
class QString;

// The one way to write settings, which other running programs write as well. `write` gets what is stored by now, and
// nobody else changes it meanwhile; the file is replaced when the new one is whole, else this returns false. A call
// within `write` joins in.
bool changeSettings(const std::function<void(QSettings& store)>& write);
bool changeSettings(const QString& fileName, const std::function<void(QSettings& store)>& write);
