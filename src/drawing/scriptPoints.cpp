/*
 * Decides per thread and canvas whose points commands use. Without a scriptWork alive on the
 * thread, or when scriptRun found the command mode at its start, in() returns null and the user's
 * points apply.
 */
#include "drawing/scriptPoints.h"

#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"

#include <map>

namespace {

// A counter, so that scriptWork objects can nest.
thread_local constinit int work = 0;

struct entry {
    QPointer<const drawingField> drawing;  // the next one may have the same address
    bool isUsers = false;
    scriptPoints own;
};

entry& entryFor(const drawingField& drawing) {
    static thread_local std::map<const drawingField*, entry> all;
    entry& known = all[&drawing];
    if (known.drawing) return known;
    // Drops entries of deleted canvases, but not known, which is assigned next.
    std::erase_if(all, [&known](const auto& other) { return !other.second.drawing && &other.second != &known; });
    return known = {&drawing, false, {}};
}

}  // namespace

void scriptPoints::add(QPoint p) {
    // Cuts off spent points first: with count 0 and three old points, the list ends with one.
    points.resize(count++);
    points.append(p);
}

scriptPoints* scriptPoints::in(const drawingField& drawing) {
    if (!work) return nullptr;
    entry& known = entryFor(drawing);
    return known.isUsers ? nullptr : &known.own;
}

scriptWork::scriptWork() { ++work; }
scriptWork::~scriptWork() { --work; }
bool scriptWork::isUnderWay() { return work; }

scriptRun::scriptRun(drawingField& d) : drawing(&d) { entryFor(d) = {&d, d.mode == modes::command, {}}; }

scriptRun::~scriptRun() {
    if (drawing) entryFor(*drawing) = {drawing.data(), false, {}};
}
