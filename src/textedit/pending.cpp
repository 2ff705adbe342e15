#include "pending.h"

#include "textedit/textEdit.h"

// clang-format off
textEdit::textEdit(razive* owner) : raziveWindow(owner) { pending("textEdit"); }
textEdit::~textEdit() {}
void textEdit::spezialToolbar(int) { pending("textEdit::spezialToolbar"); }
QObject* textEdit::getReceiver(QString) { pending("textEdit::getReceiver"); return nullptr; }
void textEdit::macroStart(QString, QString) { pending("textEdit::macroStart"); }
void textEdit::closeEvent(QCloseEvent*) { pending("textEdit::closeEvent"); }
