/*
 * Defines members of textEdit that only report their own name to pending(), without touching a
 * document or a widget. The constructor passes the owner on and leaves the other fields at the
 * values from the header, so drawing and documents stay null. Several members, such as the
 * constructor, search() and toolBarAdd(), have bodies in the other sources of textEdit too, and
 * one program can link only one body for each.
 */
#include "pending.h"

#include "textedit/textEdit.h"

// clang-format off
textEdit::textEdit(razive* owner) : raziveWindow(owner) { pending("textEdit"); }
textEdit::~textEdit() {}
void textEdit::spezialToolbar(int) { pending("textEdit::spezialToolbar"); }
// A caller has to expect null here, where the body in menus.cpp falls back to the window itself.
QObject* textEdit::getReceiver(QString) { pending("textEdit::getReceiver"); return nullptr; }
void textEdit::macroStart(QString, QString) { pending("textEdit::macroStart"); }
// The event isn't touched, and Qt hands it over accepted, so the window closes without a question.
void textEdit::closeEvent(QCloseEvent*) { pending("textEdit::closeEvent"); }
void textEdit::askSaveFilename() { pending("textEdit::askSaveFilename"); }
void textEdit::chooseGui() { pending("textEdit::chooseGui"); }
void textEdit::closeDesignGui() { pending("textEdit::closeDesignGui"); }
void textEdit::closeFile() { pending("textEdit::closeFile"); }
void textEdit::doCloseFile() { pending("textEdit::doCloseFile"); }
void textEdit::doNewFile() { pending("textEdit::doNewFile"); }
void textEdit::doSetFile(int) { pending("textEdit::doSetFile"); }
void textEdit::doSetLexer(QString) { pending("textEdit::doSetLexer"); }
void textEdit::doSetText(QString) { pending("textEdit::doSetText"); }
void textEdit::doSetTitle(QString) { pending("textEdit::doSetTitle"); }
void textEdit::executeGui() { pending("textEdit::executeGui"); }
void textEdit::newDoc() { pending("textEdit::newDoc"); }
void textEdit::newFile() { pending("textEdit::newFile"); }
void textEdit::open(QString) { pending("textEdit::open"); }
void textEdit::replace() { pending("textEdit::replace"); }
void textEdit::saveAllGui() { pending("textEdit::saveAllGui"); }
void textEdit::saveAsGui() { pending("textEdit::saveAsGui"); }
void textEdit::saveGui() { pending("textEdit::saveGui"); }
void textEdit::search(QString) { pending("textEdit::search"); }
void textEdit::searchNext() { pending("textEdit::searchNext"); }
void textEdit::searchShow() { pending("textEdit::searchShow"); }
void textEdit::setFile(int) { pending("textEdit::setFile"); }
void textEdit::setLexer(QString) { pending("textEdit::setLexer"); }
void textEdit::setText(QString) { pending("textEdit::setText"); }
// Reports at once on the calling thread; nothing is queued.
void textEdit::toolBarAdd(QString, QString) { pending("textEdit::toolBarAdd"); }
