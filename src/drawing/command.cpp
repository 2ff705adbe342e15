/*
 * Runs work on the design under a lock, records its statements and asks for a new picture once the
 * lock is free. Without the lock the answer is false, and nothing is done or recorded.
 */
#include "drawing/command.h"

#include "drawing/drawingField.h"

static void record(drawingField& drawing, const QStringList& statements) {
    for (const QString& s : statements) drawing.macroAdd(s);
}

// Selecting shares the lock with the paint thread, which reads the selection: the painting stops first.
bool selectInDesign(drawingField& drawing, const std::function<void()>& work, const QStringList& statements) {
    if (!drawing.mutexReadGuiTryLock()) return false;
    drawing.stopPainting();
    work();
    drawing.recountSelect();
    record(drawing, statements);
    drawing.mutexReadUnlock();
    drawing.paint();
    return true;
}

bool changeWithoutUndo(drawingField& drawing, const std::function<void()>& work, const QStringList& statements) {
    if (!drawing.mutexChangeGuiTryLock()) return false;
    work();
    // The work may have changed what is selected, so the count is renewed while the lock still
    // holds.
    drawing.recountSelect();
    record(drawing, statements);
    drawing.mutexChangeUnlock();
    drawing.paint();
    return true;
}

bool changeDesign(drawingField& drawing, const std::function<void()>& work, const QStringList& statements,
                  bool onlyAdds) {
    // Handed on as the work itself, so that the undo state is taken under the lock and before the
    // change.
    const auto undoable = [&] {
        drawing.prepareUndo();
        work();
        onlyAdds ? drawing.setModifyAdded() : drawing.setModifyChanged();
    };
    return changeWithoutUndo(drawing, undoable, statements);
}
