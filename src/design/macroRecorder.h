#pragma once

#include "geometry/pointArray.h"

#include <QList>
#include <QString>

// Which statements of a recording have led to the current cell as it is. It travels with each undo level, so that the
// recording goes back and forth with the cell.
struct recordedEdits {
    int recording = 0;  // 0: none was running
    QList<int> statements;
    int points = 0;  // so many entered ones waited for a command
};

// A recording in the macro language. What undo takes back leaves it and comes back with redo; other statements, such as
// the choice of a layer, stay where they are. Not safe for several threads by itself.
class macroRecorder {
 public:
    void start();
    void stop() { edits.recording = 0; }

    void add(const QString& statement);
    void addEdit(const QString& statement);
    bool draws = false;      // the statement that comes next, on the active layer
    bool isUndoable = true;  // what is edited now; else undo is about another cell than the one that is shown

    const recordedEdits& state() const { return edits; }
    // The cell is again what it was at `before`, and `entered` are the points that wait for a command now.
    // False: that was before the recording began, which can't be repeated.
    bool restore(const recordedEdits& before, const pointArray& entered);
    QString text() const;
    // The same for a macro. One that draws has the active layer of its recording from the first statement on, which
    // `choosing` chooses, and gives the user's back, unless a statement has chosen another one.
    QString program(const QString& choosing) const;

 private:
    struct line {
        QString text;
        bool isEdit, draws = false;
    };
    void add(const QString& statement, bool isEdit);
    QList<line> counting() const;
    QList<line> lines;
    recordedEdits edits;
    int recordings = 0;
};
