#pragma once

#include <QMessageBox>

// A message box that shows its text as it is: it may hold names and messages out of files. The program uses no other
// one, since Qt's own takes what looks like markup for markup.
class messageBox : public QMessageBox {
 public:
    messageBox(Icon icon, const QString& title, const QString& text, StandardButtons buttons = Ok,
               QWidget* parent = nullptr)
        : QMessageBox(icon, title, {}, buttons, parent) {
        setTextFormat(Qt::PlainText);
        setText(text);
    }

    // Return when the user has read them.
    static void information(QWidget* parent, const QString& title, const QString& text) {
        messageBox(Information, title, text, Ok, parent).exec();
    }
    static void warning(QWidget* parent, const QString& title, const QString& text) {
        messageBox(Warning, title, text, Ok, parent).exec();
    }
    static void critical(QWidget* parent, const QString& title, const QString& text) {
        messageBox(Critical, title, text, Ok, parent).exec();
    }
};
