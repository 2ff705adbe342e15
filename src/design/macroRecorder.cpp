#include "design/macroRecorder.h"

#include "design/command.h"
#include "design/layoutDesign.h"

void macroRecorder::start() {
    lines.clear();
    edits = {++recordings, {}};
}

void macroRecorder::add(const QString& statement) { lines.append({statement, false}); }

void macroRecorder::addEdit(const QString& statement) {
    if (!isUndoable) return add(statement);
    edits.statements << int(lines.size());
    lines.append({statement, true});
}

// Points that waited for a command then go, be it by a statement of their own.
bool macroRecorder::restore(const recordedEdits& before, const pointArray& entered) {
    if (!edits.recording) return true;
    const bool known = before.recording == edits.recording;
    edits.statements = known ? before.statements : QList<int>();
    int waiting = known ? before.points : 0;
    const QString point = pointStatement({}).section('(', 0, 0) + '(';
    for (; waiting && !edits.statements.isEmpty() && lines[edits.statements.last()].text.startsWith(point); waiting--)
        edits.statements.removeLast();
    if (waiting) addEdit(onDrawing("clearPoints()"));
    for (QPoint p : entered) addEdit(pointStatement(p));
    return known;
}

QString macroRecorder::text() const {
    QString all;
    auto next = edits.statements.begin();
    for (qsizetype i = 0; i < lines.size(); ++i) {
        const bool counts = next != edits.statements.end() && *next == i;
        if (counts) ++next;
        if (counts || !lines[i].isEdit) all += lines[i].text + '\n';
    }
    return all;
}
