/*
 * Defines members of schematic and schematicDisplay whose bodies do little more than pass their
 * own name to pending(). The two destructors are empty and report nothing. Where a result is due,
 * the caller gets nullptr or false. No argument is read and no body changes a member, so these
 * calls leave no state behind for one another. A member can have just one definition in the
 * program: whoever writes another body elsewhere must take out the line here, or the linker finds
 * two.
 */
#include "pending.h"

#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

// clang-format off
schematic::schematic() { pending("schematic"); }
// Members and base classes are still destroyed after the empty body, in the reverse order of their
// construction.
schematic::~schematic() {}
// Doesn't call stopPainting() or reset(): what has to end before the members go must be ended by
// them or by the caller.
schematicDisplay::~schematicDisplay() {}
// The strings are written out by hand. Whoever renames a member must change its string too, since
// the compiler doesn't tie the two together.
void schematic::spezialToolbar(int) { pending("schematic::spezialToolbar"); }
// The answer is nullptr for whatever name is given, so a caller has to test it before use.
// QObject::connect() makes no connection to a null receiver.
QObject* schematic::getReceiver(QString) { pending("schematic::getReceiver"); return nullptr; }
// Parameters stay unnamed because no body reads them, which also keeps the compiler from warning
// of unused ones.
void schematic::macroStart(QString, QString) { pending("schematic::macroStart"); }
// Qt hands over key events as accepted, and nothing here calls ignore(). QWidget's own handler
// ignores a key that it has no use for, so that the parent widget gets it; after this one the key
// goes no further.
void schematic::keyPressEvent(QKeyEvent*) { pending("schematic::keyPressEvent"); }
void schematic::keyReleaseEvent(QKeyEvent*) { pending("schematic::keyReleaseEvent"); }
// A close event arrives accepted and is left so, which lets the window close. Only ignore() on the
// event would keep it open.
void schematic::closeEvent(QCloseEvent*) { pending("schematic::closeEvent"); }
// False tells Qt that the event wasn't recognised, so a key, mouse or wheel event is offered to
// the parent widget next. It is QWidget::event() that hands events on to mousePressEvent(),
// paintEvent() and the other handlers. As it isn't called here, Qt's normal delivery ends at this
// line and doesn't get to them.
bool schematicDisplay::event(QEvent*) { pending("schematicDisplay::event"); return false; }
// False lets the event go on to the object that is being watched; true would stop it there.
bool schematicDisplay::eventFilter(QObject*, QEvent*) { pending("schematicDisplay::eventFilter"); return false; }
// Leaves points, cursorPos and mouseButtons as they are. The zoom mode reads all three: the first
// two for the start of a drag, the last for its preview.
void schematicDisplay::mousePressEvent(QMouseEvent*) { pending("schematicDisplay::mousePressEvent"); }
void schematicDisplay::mouseReleaseEvent(QMouseEvent*) { pending("schematicDisplay::mouseReleaseEvent"); }
void schematicDisplay::mouseMoveEvent(QMouseEvent*) { pending("schematicDisplay::mouseMoveEvent"); }
void schematicDisplay::wheelEvent(QWheelEvent*) { pending("schematicDisplay::wheelEvent"); }
// QEnterEvent is the parameter type of Qt 6. With the plain QEvent of Qt 5 this would be another
// function and not override QWidget's handler; leaveEvent() still takes the plain one.
void schematicDisplay::enterEvent(QEnterEvent*) { pending("schematicDisplay::enterEvent"); }
void schematicDisplay::leaveEvent(QEvent*) { pending("schematicDisplay::leaveEvent"); }
// Opens no QPainter, so nothing is drawn on the canvas by this handler itself.
void schematicDisplay::paintEvent(QPaintEvent*) { pending("schematicDisplay::paintEvent"); }
// Qt has already changed width() and height() when it sends this event. The zoom mode asks for
// them anew at each release, so it needs nothing to be kept here.
void schematicDisplay::resizeEvent(QResizeEvent*) { pending("schematicDisplay::resizeEvent"); }
void schematic::choose() { pending("schematic::choose"); }
// Members with and without the Gui ending stand on their own: neither calls the other, and each
// reports its own name.
void schematic::chooseGui() { pending("schematic::chooseGui"); }
void schematic::closeDesign() { pending("schematic::closeDesign"); }
void schematic::closeDesignGui() { pending("schematic::closeDesignGui"); }
void schematic::deleteCurrentSheet() { pending("schematic::deleteCurrentSheet"); }
void schematic::deleteCurrentSheetGui() { pending("schematic::deleteCurrentSheetGui"); }
void schematic::editMacroGui() { pending("schematic::editMacroGui"); }
// QString const& and const QString& are the same type, so the definition matches a declaration in
// either spelling.
void schematic::emitNewSheet(QString const&) { pending("schematic::emitNewSheet"); }
void schematic::executeMacroGui() { pending("schematic::executeMacroGui"); }
void schematic::guiSetup() { pending("schematic::guiSetup"); }
void schematic::newSheet() { pending("schematic::newSheet"); }
void schematic::newSheetGui() { pending("schematic::newSheetGui"); }
// Both overloads pass the same name, so pending() can't tell a call with two strings from one
// without.
void schematic::newSheetGui(QString, QString) { pending("schematic::newSheetGui"); }
void schematic::oaChooseViewGui() { pending("schematic::oaChooseViewGui"); }
void schematic::oaChooseWorkingLibrary() { pending("schematic::oaChooseWorkingLibrary"); }
void schematic::oaShowCellInfo() { pending("schematic::oaShowCellInfo"); }
void schematic::open(QString) { pending("schematic::open"); }
void schematic::openNotewerk() { pending("schematic::openNotewerk"); }
void schematic::openRazive() { pending("schematic::openRazive"); }
void schematic::printGui() { pending("schematic::printGui"); }
void schematic::redo() { pending("schematic::redo"); }
void schematic::save() { pending("schematic::save"); }
void schematic::saveAs() { pending("schematic::saveAs"); }
void schematic::saveAsGui() { pending("schematic::saveAsGui"); }
void schematic::saveAsSaveGui() { pending("schematic::saveAsSaveGui"); }
void schematic::saveGui() { pending("schematic::saveGui"); }
void schematic::saveNetList(QString, QString) { pending("schematic::saveNetList"); }
void schematic::screenshotGui() { pending("schematic::screenshotGui"); }
void schematic::setColor() { pending("schematic::setColor"); }
void schematic::setCurrentSheetname(QString) { pending("schematic::setCurrentSheetname"); }
void schematic::setFileName(QString) { pending("schematic::setFileName"); }
void schematic::setSheetname() { pending("schematic::setSheetname"); }
void schematic::setSheetnameGui() { pending("schematic::setSheetnameGui"); }
void schematic::setTitle(QString) { pending("schematic::setTitle"); }
void schematic::sheetsUpdate() { pending("schematic::sheetsUpdate"); }
void schematic::toRazive() { pending("schematic::toRazive"); }
// The pointer is neither followed nor kept: null does no harm in this body, and ownership doesn't
// change. The name is again the same as that of the overload without an argument.
void schematic::toRazive(razive*) { pending("schematic::toRazive"); }
void schematic::toolBarAdd(QString, QString) { pending("schematic::toolBarAdd"); }
void schematic::undo() { pending("schematic::undo"); }
void schematic::useAsComponent() { pending("schematic::useAsComponent"); }
void schematicDisplay::cleanCellnames() { pending("schematicDisplay::cleanCellnames"); }
// The answer is false whatever the clipboard holds, so a caller that asks before it pastes won't
// paste.
bool schematicDisplay::clipboardHasData() { pending("schematicDisplay::clipboardHasData"); return false; }
void schematicDisplay::compInfoElementUsed() { pending("schematicDisplay::compInfoElementUsed"); }
void schematicDisplay::copyClipboardElement() { pending("schematicDisplay::copyClipboardElement"); }
void schematicDisplay::copyClipboardRegion() { pending("schematicDisplay::copyClipboardRegion"); }
void schematicDisplay::copyElementUsed() { pending("schematicDisplay::copyElementUsed"); }
void schematicDisplay::copyRect() { pending("schematicDisplay::copyRect"); }
void schematicDisplay::cutElementUsed() { pending("schematicDisplay::cutElementUsed"); }
void schematicDisplay::deleteElementUsed() { pending("schematicDisplay::deleteElementUsed"); }
void schematicDisplay::deleteRect() { pending("schematicDisplay::deleteRect"); }
void schematicDisplay::editParameterElementUsed() { pending("schematicDisplay::editParameterElementUsed"); }
void schematicDisplay::forceSheetGui(QString) { pending("schematicDisplay::forceSheetGui"); }
void schematicDisplay::globalElementUsed() { pending("schematicDisplay::globalElementUsed"); }
void schematicDisplay::labelMoveElementUsed() { pending("schematicDisplay::labelMoveElementUsed"); }
void schematicDisplay::mirrorElementUsed() { pending("schematicDisplay::mirrorElementUsed"); }
void schematicDisplay::mirrorRect() { pending("schematicDisplay::mirrorRect"); }
void schematicDisplay::moveElementUsed() { pending("schematicDisplay::moveElementUsed"); }
void schematicDisplay::moveRect() { pending("schematicDisplay::moveRect"); }
void schematicDisplay::noGlobalElementUsed() { pending("schematicDisplay::noGlobalElementUsed"); }
void schematicDisplay::openFile(QString) { pending("schematicDisplay::openFile"); }
void schematicDisplay::openView(QString, QString, QString) { pending("schematicDisplay::openView"); }
void schematicDisplay::paint() { pending("schematicDisplay::paint"); }
void schematicDisplay::pastClipboard() { pending("schematicDisplay::pastClipboard"); }
void schematicDisplay::replaceComponentElementUsed() { pending("schematicDisplay::replaceComponentElementUsed"); }
void schematicDisplay::rotateElementUsed() { pending("schematicDisplay::rotateElementUsed"); }
void schematicDisplay::rotateRect() { pending("schematicDisplay::rotateRect"); }
void schematicDisplay::saveFile(QString) { pending("schematicDisplay::saveFile"); }
void schematicDisplay::scaleFull() { pending("schematicDisplay::scaleFull"); }
void schematicDisplay::scaleFullGui() { pending("schematicDisplay::scaleFullGui"); }
void schematicDisplay::scaleMinus() { pending("schematicDisplay::scaleMinus"); }
// The zoom mode comes here for a click, when the button is released at the very point where it was
// pressed. It has already taken that point out of the list by then.
void schematicDisplay::scalePlus() { pending("schematicDisplay::scalePlus"); }
void schematicDisplay::scalePlusMinus() { pending("schematicDisplay::scalePlusMinus"); }
void schematicDisplay::scrollDown() { pending("schematicDisplay::scrollDown"); }
void schematicDisplay::scrollLeft() { pending("schematicDisplay::scrollLeft"); }
void schematicDisplay::scrollRight() { pending("schematicDisplay::scrollRight"); }
void schematicDisplay::scrollUp() { pending("schematicDisplay::scrollUp"); }
void schematicDisplay::setArcMode() { pending("schematicDisplay::setArcMode"); }
void schematicDisplay::setBusMode() { pending("schematicDisplay::setBusMode"); }
void schematicDisplay::setBusPortMode() { pending("schematicDisplay::setBusPortMode"); }
void schematicDisplay::setCircleMode() { pending("schematicDisplay::setCircleMode"); }
void schematicDisplay::setColorElementUsed() { pending("schematicDisplay::setColorElementUsed"); }
// The zoom mode calls this from its press function for a gesture that leaves the mode, and returns
// at once without noting a start point.
void schematicDisplay::setEditMode() { pending("schematicDisplay::setEditMode"); }
void schematicDisplay::setGroundMode() { pending("schematicDisplay::setGroundMode"); }
void schematicDisplay::setLabelNodeMode() { pending("schematicDisplay::setLabelNodeMode"); }
void schematicDisplay::setLineMode() { pending("schematicDisplay::setLineMode"); }
void schematicDisplay::setNameElementUsed() { pending("schematicDisplay::setNameElementUsed"); }
// The component is neither stored nor deleted, so it remains with the caller.
void schematicDisplay::setPlaceComponentMode(component*) { pending("schematicDisplay::setPlaceComponentMode"); }
void schematicDisplay::setPolygonMode() { pending("schematicDisplay::setPolygonMode"); }
void schematicDisplay::setPortMode() { pending("schematicDisplay::setPortMode"); }
void schematicDisplay::setRectMode() { pending("schematicDisplay::setRectMode"); }
void schematicDisplay::setSheetGui(QString) { pending("schematicDisplay::setSheetGui"); }
void schematicDisplay::setTextMode() { pending("schematicDisplay::setTextMode"); }
void schematicDisplay::setWireMode() { pending("schematicDisplay::setWireMode"); }
void schematicDisplay::setZoomMode() { pending("schematicDisplay::setZoomMode"); }
void schematicDisplay::showDevice(QString) { pending("schematicDisplay::showDevice"); }
void schematicDisplay::showNode(QString) { pending("schematicDisplay::showNode"); }
void schematicDisplay::showSchematicElementUsed() { pending("schematicDisplay::showSchematicElementUsed"); }
void schematicDisplay::updateCurrentNetlist() { pending("schematicDisplay::updateCurrentNetlist"); }
void schematicDisplay::updateNetlist() { pending("schematicDisplay::updateNetlist"); }
void schematicDisplay::updateNetlistConnections() { pending("schematicDisplay::updateNetlistConnections"); }
void schematicDisplay::modifiedChanged(int) { pending("schematicDisplay::modifiedChanged"); }
void schematicDisplay::historyChanged() { pending("schematicDisplay::historyChanged"); }
void schematicDisplay::sheetShown() { pending("schematicDisplay::sheetShown"); }
// Returns without waiting for a thread, so a caller can't conclude from the return that
// paintThread is idle.
void schematicDisplay::stopPainting() { pending("schematicDisplay::stopPainting"); }
// Neither sheet is looked at, so null or the same sheet twice makes no difference. Pointers to
// them that are held elsewhere stay as they are.
void schematicDisplay::sheetReverted(sheet*, sheet*) { pending("schematicDisplay::sheetReverted"); }
// Points that a gesture has collected so far outlast this call.
void schematicDisplay::reset() { pending("schematicDisplay::reset"); }
