/*
 * Turns or mirrors elements together with their wires, and joins repeated turns of the same
 * elements into one. A static record keeps a copy of the sheet from before the first turn and the
 * list of turns since. When the sheet is in a state that a recorded turn left behind and the
 * chosen elements match, turn() goes back to that copy and carries the elements once by all turns
 * combined; otherwise it starts a new record.
 */
#include "schematic/canvas/turning.h"

#include "schematic/componentPlacement.h"
#include "schematic/modes/carry.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QHash>
#include <QSet>

#include <algorithm>
#include <memory>
#include <utility>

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

// Of elements that aren't lines; only devices have one, but all have a place.
using identities = QSet<std::pair<quint64, QPoint>>;

// Identities of devices count from 1, so 0 can stand for everything else. With the place in the
// pair, an element that was moved in between no longer matches.
static identities identitiesOf(const std::vector<sElement*>& elements) {
    identities all;
    for (const sElement* e : elements)
        all += {e->isDevice() ? static_cast<const componentPlacement*>(e)->identity : 0, e->getPoint()};
    return all;
}

struct oneTurn {
    QPoint centre;
    void (*how)(strans&);
    std::size_t after = 0;  // the sheet's state: nobody has changed it since, or Undo has led back there
    identities of = {};
};

static struct {
    std::optional<QRect> region;
    std::vector<oneTurn> turns;  // newest first
    std::shared_ptr<const sheet> before;
} last;

// Devices stay the same ones, for whoever knows them.
static void restore(sheet& s, const sheet& before) {
    QHash<quint64, componentPlacement*> devices;
    std::vector<sElement*> gone;
    std::vector<const sElement*> back;
    for (sElement* e : s.elements())
        if (e->isDevice())
            devices[static_cast<componentPlacement*>(e)->identity] = static_cast<componentPlacement*>(e);
        else
            gone.push_back(e);
    for (sElement* e : gone) s.deleteElement(e);
    for (const sElement* e : before.elements()) {
        if (!e->isDevice()) {
            // Reversed, so that the last of the copy's elements is added first: a sheet lists its
            // newest elements first.
            back.insert(back.begin(), e);
        } else if (const auto& was = *static_cast<const componentPlacement*>(e); devices.contains(was.identity)) {
            componentPlacement& device = *devices[was.identity];
            device.point = was.point;
            device.trans = was.trans;
            device.labelOffset = was.labelOffset;
        }
    }
    for (const sElement* e : back) s.addElement(e->copy());
    s.rebuildNetList();
}

static std::vector<sElement*> withoutLines(std::vector<sElement*> elements) {
    std::erase_if(elements, [](const sElement* e) { return e->isConnection() || e->isWireLabel(); });
    return elements;
}

void turn(schematicDisplay& d, std::vector<sElement*> chosen, std::optional<QRect> region, QPoint centre,
          void (*how)(strans&)) {
    sheet& s = *d.currentSheet;
    const identities before = identitiesOf(withoutLines(chosen));
    const auto newest = std::ranges::find(last.turns, s.state(), &oneTurn::after);
    if (newest != last.turns.end() && newest->of == before && !before.isEmpty()) {
        // Turns that Undo has taken back leave the list. After turns A and B and one Undo, the
        // state is that after A: B is dropped, and a new turn C acts on top of A.
        last.turns.erase(last.turns.begin(), newest);
        // This deletes the elements that aren't devices. With a region the choice is therefore
        // made anew; without one, chosen may hold only devices.
        restore(s, *last.before);
        if (last.region) {
            chosen = s.elementsIn(*last.region);
            centre = last.turns[0].centre;  // on the raster, that of the new frame may lie beside it
        }
    } else {
        last = {region, {}, s.copy()};
    }
    last.turns.insert(last.turns.begin(), {centre, how});
    strans t;
    for (const oneTurn& one : last.turns) add(&t, one.centre, one.how);
    const std::vector<sElement*> whole = withoutLines(chosen);  // lines may go
    carry(s, chosen, t, last.region);
    last.turns[0].after = s.state();
    last.turns[0].of = identitiesOf(whole);
}
