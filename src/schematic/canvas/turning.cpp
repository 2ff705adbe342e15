#include "schematic/canvas/turning.h"

#include "schematic/componentPlacement.h"
#include "schematic/modes/carry.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <algorithm>
#include <memory>
#include <vector>

// Each acts before those that the transformation has already.
static void add(strans* t, QPoint centre, void (*turn)(strans&)) {
    t->translate(centre.x(), centre.y());
    turn(*t);
    t->translate(-centre.x(), -centre.y());
}

strans turnedAbout(QPoint centre, void (*turn)(strans&)) {
    strans t;
    add(&t, centre, turn);
    return t;
}

struct oneTurn {
    QPoint centre;
    void (*turn)(strans&);
    std::size_t after = 0;  // the sheet's state: nobody has changed it since, or Undo has led back there
};

static struct {
    quint64 device = 0;
    std::vector<oneTurn> turns;  // newest first
    std::shared_ptr<const sheet> before;
} last;

// But for the other devices, which no turn has changed.
static void restore(sheet& s, const sheet& before, componentPlacement& device) {
    std::vector<sElement*> gone;
    std::vector<const sElement*> back;
    for (sElement* e : s.elements())
        if (!e->isDevice()) gone.push_back(e);
    for (sElement* e : gone) s.deleteElement(e);
    for (const sElement* e : before.elements()) {
        if (!e->isDevice()) back.insert(back.begin(), e);
        if (!e->isDevice() || static_cast<const componentPlacement*>(e)->identity != device.identity) continue;
        const auto& was = *static_cast<const componentPlacement*>(e);
        device.point = was.point;
        device.trans = was.trans;
        device.labelOffset = was.labelOffset;
    }
    for (const sElement* e : back) s.addElement(e->copy());
    s.rebuildNetList();
}

void turnDevice(schematicDisplay& d, sElement& e, QPoint centre, void (*turn)(strans&)) {
    auto& device = static_cast<componentPlacement&>(e);
    sheet& s = *d.currentSheet;
    const auto newest = std::ranges::find(last.turns, s.state(), &oneTurn::after);
    if (last.device == device.identity && newest != last.turns.end()) {
        last.turns.erase(last.turns.begin(), newest);
        restore(s, *last.before, device);
    } else {
        last = {device.identity, {}, s.copy()};
    }
    last.turns.insert(last.turns.begin(), {centre, turn});
    strans t;
    for (const oneTurn& one : last.turns) add(&t, one.centre, one.turn);
    carry(s, {&device}, t);
    last.turns[0].after = s.state();
}
