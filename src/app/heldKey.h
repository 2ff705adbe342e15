#pragma once

#include <QGuiApplication>

// Many commands do something else while a key is held, and that key alone.
inline bool only(Qt::KeyboardModifier key) { return QGuiApplication::keyboardModifiers() == key; }
