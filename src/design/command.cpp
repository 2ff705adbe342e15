/*
 * Runs work on the design under the lock its kind needs, and turns a lack of memory into a report
 * and a false result. An undoable change passes through nested wrappers: changeCurrentCell opens
 * the undo step around the work and hands both to changeWithoutUndo, which locks, catches
 * bad_alloc, recounts the selection and records the statements only on success. Painting comes
 * after the lock is released.
 */
#include "design/command.h"

#include "database/abortCheck.h"
#include "database/untreatedShapes.h"
#include "design/commandLock.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QScopeGuard>

#include <new>

QString pointStatement(QPoint p) { return onDrawing("point(" + layoutDesign::str(p) + ")"); }

void recordEdit(layoutDesign& design, const QStringList& statements) {
    // The last character goes because onDrawing closes its call with a semicolon; what remains, up
    // to the bracket, is how a point statement begins.
    static const QString point = onDrawing("point(").chopped(1);
    const bool entersPoints = !statements.isEmpty() && statements.first().startsWith(point);
    const pointArray waiting = entersPoints ? design.pointsForCommands() : pointArray();
    // Waiting points are cleared before the edit enters its own and are entered again after it, so
    // a replay uses only the edit's points and ends with the same ones waiting.
    if (!waiting.isEmpty()) design.macroAddEdit(onDrawing("clearPoints()"));
    for (const QString& s : statements) design.macroAddEdit(s);
    for (QPoint p : waiting) design.macroAddEdit(pointStatement(p));
}

void tellUntreated(layoutDesign& design, const std::function<void()>& work) {
    if (workContext::own.untreated) return work();  // who has begun it tells
    untreatedShapes left;
    work();
    if (abortCheck::isAbortedNow()) return;
    if (left.ofOtherDatatype)
        design.tell(QCoreApplication::translate(
            "razive", "Some shapes stay apart, since their datatypes differ. Masks have them on different layers."));
    if (left.count == 0) return;
    // The narrower text fits only if shapes without a width are all that was left: with 5 left and
    // 3 of them without a width, the general one reports 5.
    const QString text =
        left.withoutWidth == left.count
            ? QCoreApplication::translate("razive", "Texts and paths without a width stay as they were: %1")
            : QCoreApplication::translate("razive", "Shapes that can't be treated stay as they were: %1");
    design.tell(text.arg(left.count.load()));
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

static bool inLock(layoutDesign& design, commandLock::purpose purpose, const std::function<void()>& work,
                   const QStringList& statements) {
    bool done = false;
    {
        const commandLock lock(design, purpose);
        if (!lock) return false;
        done = memorySuffices(work);
        design.recountSelect();
        if (done) recordEdit(design, statements);
    }
    design.paint();
    return done;
}

bool readDesign(layoutDesign& design, const std::function<void()>& work) {
    if (!design.mutexReadGuiTryLock()) return false;
    // The guard also unlocks when the work throws something other than bad_alloc, which
    // memorySuffices() lets through.
    const auto leave = qScopeGuard([&design] { design.mutexReadUnlock(); });
    return memorySuffices(work);
}

bool selectInDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    return inLock(design, commandLock::selecting, work, statements);
}

bool changeWithoutUndo(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    return inLock(design, commandLock::changing, work, statements);
}

static void takeBack(layoutDesign& design) {
    if (design.dropIdleEdit(true)) return;
    design.undo();  // what is a part of a macro's run
    design.setModifyChanged();
}

bool changeCurrentCell(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    const auto undoable = [&] {
        design.prepareUndo();
        try {
            tellUntreated(design, work);
        } catch (const std::bad_alloc&) {
            // Done while the lock is still held; the exception then goes on to memorySuffices(),
            // which tells the user and keeps the statements from being recorded.
            takeBack(design);
            throw;
        }
        if (!design.dropIdleEdit()) design.setModifyChanged();
    };
    return changeWithoutUndo(design, undoable, statements);
}
