/*
 * Keeps the statements of a recording in one list, and beside it the indices of the edits that
 * still count. Undo and redo exchange the indices through restore() and leave the statements where
 * they are, so an edit that was taken back can return. Both text() and program() read through
 * counting(), which passes over edits without an index; program() then prunes the rest and takes
 * care of the active layer.
 */
#include "design/macroRecorder.h"

#include "design/command.h"
#include "design/layoutDesign.h"

#include <algorithm>
#include <utility>

void macroRecorder::start() {
    lines.clear();
    draws = false;
    // A new number makes restore() tell the undo levels of earlier recordings from those of this
    // one.
    edits = {++recordings, {}};
}

void macroRecorder::add(const QString& statement, bool isEdit) {
    // The index is taken before the append, so the indices ascend, as counting() needs.
    if (isEdit) edits.statements << int(lines.size());
    lines.append({statement, isEdit, std::exchange(draws, false)});
}

void macroRecorder::add(const QString& statement) { add(statement, false); }
// While isUndoable is false, the statement gets no index and stays whatever undo does.
void macroRecorder::addEdit(const QString& statement) { add(statement, isUndoable); }

// Points that waited for a command then go, be it by a statement of their own.
bool macroRecorder::restore(const recordedEdits& before, const pointArray& entered) {
    if (!edits.recording) return true;
    const bool known = before.recording == edits.recording;
    edits.statements = known ? before.statements : QList<int>();
    int waiting = known ? before.points : 0;
    const QString point = pointStatement({}).section('(', 0, 0) + '(';
    // With two points waiting and two point statements at the end, both go. If another statement
    // ends the run early, clearPoints() has to drop the rest.
    for (; waiting && !edits.statements.isEmpty() && lines[edits.statements.last()].text.startsWith(point); waiting--)
        edits.statements.removeLast();
    if (waiting) addEdit(onDrawing("clearPoints()"));
    for (QPoint p : entered) addEdit(pointStatement(p));
    return known;
}

QList<macroRecorder::line> macroRecorder::counting() const {
    QList<line> all;
    auto next = edits.statements.begin();
    for (qsizetype i = 0; i < lines.size(); ++i) {
        const bool counts = next != edits.statements.end() && *next == i;
        if (counts) ++next;
        if (counts || !lines[i].isEdit) all << lines[i];
    }
    return all;
}

QString macroRecorder::text() const {
    QString all;
    for (const line& l : counting()) all += l.text + '\n';
    return all;
}

static bool isAboutFile(const QString& statement) {
    static const QStringList calls{"razive->save", "razive->open(", "razive->closeDesign(",
                                   "razive->drawing->saveFile("};
    return std::ranges::any_of(calls, [&statement](const QString& call) { return statement.startsWith(call); });
}

QString macroRecorder::program(const QString& choosing) const {
    const QString layer = choosing.section('=', 0, 0);
    const auto chooses = [&layer](const line& l) { return l.text.startsWith(layer + '='); };
    QList<line> all;
    for (const line& l : counting()) {  // shapes and layers that were clicked in vain may be missing
        if (l.text == onDrawing("deselectAll()"))
            while (!all.isEmpty() && all.last().text.endsWith("e->selectAll();}")) all.removeLast();
        if (chooses(l) && !all.isEmpty() && chooses(all.last())) all.removeLast();
        all << l;
    }
    const bool draws = !choosing.isEmpty() && std::ranges::any_of(all, &line::draws);
    const bool givesBack = draws && !std::ranges::any_of(all, chooses);
    // The layer is given back before these trailing statements, not after them.
    qsizetype end = all.size();  // a design that was saved or opened there would count as changed
    while (end && !all[end - 1].draws && isAboutFile(all[end - 1].text)) --end;
    QString program = givesBack ? "int layer=" + layer + "; " : QString();
    if (draws && !chooses(all.first())) program += choosing + '\n';
    // One round more than there are lines, for when `end` is the size.
    for (qsizetype i = 0; i <= all.size(); ++i) {
        if (i == end && givesBack) program += layer + "=layer;\n";
        if (i < all.size()) program += all[i].text + '\n';
    }
    return program;
}
