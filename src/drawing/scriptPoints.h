#pragma once

#include "geometry/pointArray.h"

#include <QPointer>

class drawingField;

// The points that a macro or a script enters are its own: the user's mode stays, and so does what he has entered.
struct scriptPoints {
    pointArray points;
    int count = 0;  // of them; the others are spent

    void add(QPoint p);

    // Those of the calling thread in a canvas; null when its commands work with the user's.
    static scriptPoints* in(const drawingField& drawing);
};

// While it lives, the commands of the calling thread are those of a macro or a script.
class scriptWork {
 public:
    scriptWork();
    ~scriptWork();
    static bool isUnderWay();
    scriptWork(const scriptWork&) = delete;
    scriptWork& operator=(const scriptWork&) = delete;
};

// While it lives, a macro or a script runs that the user has started, on the calling thread. In the command mode he
// enters points for commands, also for those of what he starts then: it works with his.
class scriptRun {
 public:
    explicit scriptRun(drawingField& drawing);
    ~scriptRun();
    scriptRun(const scriptRun&) = delete;
    scriptRun& operator=(const scriptRun&) = delete;

 private:
    const QPointer<drawingField> drawing;  // the run can close its window
};
