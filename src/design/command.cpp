#include "design/command.h"

#include "design/layoutDesign.h"

static void record(layoutDesign& design, const QStringList& statements) {
    for (const QString& s : statements) design.macroAddEdit(s);
}

// Selecting shares the lock with the paint thread, which reads the selection: the painting stops first.
bool selectInDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    if (!design.mutexReadGuiTryLock()) return false;
    design.stopPainting();
    work();
    design.recountSelect();
    record(design, statements);
    design.mutexReadUnlock();
    design.paint();
    return true;
}

bool changeWithoutUndo(layoutDesign& design, const std::function<void()>& work, const QStringList& statements) {
    if (!design.mutexChangeGuiTryLock()) return false;
    work();
    design.recountSelect();
    record(design, statements);
    design.mutexChangeUnlock();
    design.paint();
    return true;
}

bool changeDesign(layoutDesign& design, const std::function<void()>& work, const QStringList& statements,
                  bool onlyAdds) {
    const auto undoable = [&] {
        design.prepareUndo();
        work();
        onlyAdds ? design.setModifyAdded() : design.setModifyChanged();
    };
    return changeWithoutUndo(design, undoable, statements);
}
