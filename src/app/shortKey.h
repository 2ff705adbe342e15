#pragma once

#include <QList>
#include <QString>
#include <Qt>

class QKeyEvent;
class QWidget;

// Short keys as texts: a modifier word and a key name ("Ctrl+d", "Shift+F5", "a"), empty for none.
class shortKey {
 public:
    static QString getKey(int key);                                // "none" for a key without a name
    static QString getModifiers(Qt::KeyboardModifiers modifiers);  // empty unless it is exactly one
    static int getShortkeyKey(QString text);                       // 0 when the text names no key
    static Qt::KeyboardModifiers getShortkeyModifiers(QString text);
    // What a press may mean: what it writes, else the digit of a key that writes this one with Shift only.
    static QList<QKeyCombination> meanings(const QKeyEvent& press);
    // Draws the key over a widget that has painted itself; call it from the widget's paintEvent.
    static void paint(QWidget* widget, QString text);
};
