#include "design/command.h"

#include "design/layoutDesign.h"
#include "design/onSelection.h"
#include "fileio/fileFailure.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

#include <new>
#include <optional>

QString pointStatement(QPoint p) { return onDrawing("point(" + layoutDesign::str(p) + ")"); }

void recordEdit(layoutDesign& design, const QStringList& statements) {
    static const QString point = onDrawing("point(").chopped(1);
    const bool entersPoints = !statements.isEmpty() && statements.first().startsWith(point);
    const pointArray waiting = entersPoints ? design.pointsForCommands() : pointArray();
    if (!waiting.isEmpty()) design.macroAddEdit(onDrawing("clearPoints()"));
    for (const QString& s : statements) design.macroAddEdit(s);
    for (QPoint p : waiting) design.macroAddEdit(pointStatement(p));
}

bool memorySuffices(const std::function<void()>& work) {
    try {
        work();
        return true;
    } catch (const std::bad_alloc& e) {
        errorreport report;
        report.setTitle(QCoreApplication::translate("command", "Change of the design"));
        report.abort(fileFailure::textOf(e));
        report.showReport();
        return false;
    }
}

// Selecting shares the lock with the paint thread, which reads the selection: the painting stops first.
static bool select(layoutDesign& design, const std::function<void()>& work, const QStringList& statements,
                   bool byCell) {
    if (!design.mutexReadGuiTryLock()) return false;
    design.stopPainting();
    std::optional<onSelection> quick;
    byCell ? void(quick.emplace(design, onSelection::reading)) : onSelection::forget(design);
    const bool done = memorySuffices(work);
    design.recountSelect();
    if (done) recordEdit(design, statements);
    quick.reset();
    design.mutexReadUnlock();
    design.paint();
    return done;
}

bool selectInDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    return select(design, work, statements, false);
}

bool selectByCell(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    return select(design, work, statements, true);
}

bool changeWithoutUndo(layoutDesign& design, const std::function<void()>& work, const QStringList& statements,
                       reach touched) {
    if (!design.mutexChangeGuiTryLock()) return false;
    std::optional<onSelection> quick;
    if (touched != reach::cell) quick.emplace(design, onSelection::changing);
    const bool done = memorySuffices(work);
    design.recountSelect();
    if (done) recordEdit(design, statements);
    quick.reset();
    design.mutexChangeUnlock();
    design.paint();
    return done;
}

bool changeDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements, reach touched,
                  elementList* also) {
    const auto undoable = [&] {
        touched == reach::cell ? design.prepareUndo() : design.prepareUndoOfSelection(also);
        try {
            work();
        } catch (const std::bad_alloc&) {  // half a change is none
            design.undo();
            throw;
        }
        touched == reach::nothing ? design.setModifyAdded() : design.setModifyChanged();
    };
    return changeWithoutUndo(design, undoable, statements, touched);
}
