/*
 * Searches a cell with all that it places for gates and compares them with the devices placed
 * there. The constructor does all the work: it lists the devices, runs one search for each
 * component concerned, gives the gates their devices and then judges gate by gate. The gates are
 * the shared state, and they must be complete before devices are given, and have their devices
 * before they are judged. Results lie in the public lists; with an obstacle the work stops before
 * these are filled.
 */
#include "extraction/levelSearch.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "drawing/drawingField.h"
#include "geometry/pointSum.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

#include <algorithm>
#include <unordered_map>
#include <unordered_set>

// The pointers lead into searches and into devices.spots, so both must stay as they are while
// gates are in use. An unclear place has just its extent and whether it may conduct, besides the
// number -1.
struct levelSearch::gate {
    extractionMethodCore* search;
    component* own;
    int number;  // among those that the search has found; -1 for one that it can't judge
    extractionMethodCore::sight seen;
    const placedDevices::spot* device = nullptr;  // the uppermost one
    const placedDevices::spot* shapes = nullptr;  // of a device that makes it by itself
    bool isKnown = false;                         // by a device that was placed by hand, or a whole cell
    bool isOfOther = false;                       // another component has found it, too, and has the device
};

static QPoint centreOf(const QRect& r) { return middle(rectangle::lower(r), rectangle::upper(r)); }

// A device of the top has its bare name; one further down gets its cell in front, such as inv/M1.
static QString nameOf(const placedDevices::spot& s) {
    const QString name = s.device->getDeviceName();
    return s.level > 0 ? s.in->cellName + '/' + name : name;
}

// Defined here because the vector of gates needs the complete type, which only this source has.
levelSearch::~levelSearch() = default;

// The list of devices gets gatesOf() as a callback, which uses window, drawing, made and open. So
// these members have to be declared, and thereby initialized, before devices.
levelSearch::levelSearch(razive* window, drawingField* drawing, cell* top, const test& isWhole, joining isJoined)
    : window(window),
      drawing(drawing),
      top(top),
      isJoined(std::move(isJoined)),
      devices(top, isWhole, [this](element* device) -> const placedDevices::gates& { return gatesOf(device); }) {
    using spot = placedDevices::spot;
    // Devices found below the top mean that the levels were searched together. Without them, the
    // top's own found devices cause no search here, as each cell is compared by itself elsewhere.
    isAcross = std::ranges::any_of(devices.spots, [](const spot& s) { return s.is == s.found && s.level > 0; });
    std::unordered_set<component*> seen;
    for (const spot& s : devices.spots)
        if (s.own && (s.is == s.made || (s.is == s.found && isAcross)) && seen.insert(s.own).second) search(s.own);
    if (!obstacle.isEmpty() || seen.empty()) return;
    giveDevices();
    for (const gate& g : gates) judge(g);
    if (!added.empty()) leaveOutUnfilled(&added);
    changed.insert(changed.end(), added.begin(), added.end());
}

// Finds the gates that a device's cell makes by itself, once for each pair of component and cell.
// The entry is made first, so an empty answer is remembered as well. References to it stay valid,
// since a map doesn't move its entries when others are added. Cells that need other wells go into
// open, even if no search results.
const placedDevices::gates& levelSearch::gatesOf(element* device) {
    const std::pair own(device->getComponent(), device->depend());
    const auto [entry, isNew] = made.try_emplace(own);
    placedDevices::gates& found = entry->second;
    if (!isNew) return found;
    bool needsWell = false;
    const auto run = extractionMethodCore::inOwnCell(own.first, window, drawing, own.second, &needsWell);
    if (needsWell) open.insert(own);
    if (!run) return found;
    int number = 0;
    for (const extractionMethodCore::sight& s : run->look({})) found.push_back({s.extent, run->sidesOf(number++)});
    for (const QRect& extent : run->unclearPlaces()) found.push_back({extent});
    return found;
}

// Adds the gates of one component, first the clear ones, numbered as the search numbers them, then
// the unclear ones. The first obstacle is kept. The search itself is kept too, because judging
// asks it about its gates later.
void levelSearch::search(component* own) {
    auto run = extractionMethodCore::of(own, window, drawing, top);
    if (!run || !run->isOfShapes()) return;
    run->doExtraction();
    if (obstacle.isEmpty()) obstacle = run->obstacle();
    int number = 0;
    for (extractionMethodCore::sight& s : run->look({})) gates.push_back({run.get(), own, number++, std::move(s)});
    // Unclear places are counted from 0 again, as mayConduct() has numbers of its own for them.
    number = 0;
    for (const QRect& extent : run->unclearPlaces())
        gates.push_back({run.get(), own, -1, {.extent = extent, .conducts = run->mayConduct(number++)}});
    kinds.push_back(own);
    searches.push_back(std::move(run));
}

// Each lies in its gate: where the extents of slanted ones overlap, in the nearest one. Several components may have
// found that, such as those of two libraries: one device tells what it is.
void levelSearch::giveDevices() {
    std::vector<QRect> extents;
    // Extents and gates share their numbers, so what the index finds is a gate as well.
    for (const gate& g : gates) extents.push_back(g.seen.extent);
    const boxIndex places(extents, abortCheck::now);
    std::vector<int> same;
    abortCheck check;
    for (const placedDevices::spot& s : devices.spots) {
        check();
        if (s.is == s.made) giveShapes(s, places);
        if (s.is == s.made || s.is == s.extent) continue;
        const bool isFound = s.is == s.found;
        const QPoint centre = centreOf(s.box);
        const auto away = [&](int i) {
            // At equal distance the gate of the device's own component wins, because false sorts
            // before true.
            return std::pair(element::distance(centre, centreOf(extents[i])), gates[i].own != s.own);
        };
        int nearest = -1;
        places.search(s.box, [&](int i) {
            if (isFound)
                nearest = nearest < 0 || away(i) < away(nearest) ? i : nearest;
            else
                gates[i].isKnown |=
                    rectangle::contains(s.box, centreOf(extents[i])) || rectangle::contains(extents[i], centre);
        });
        // Where its component wasn't searched, a missing gate says nothing about the device.
        if (!isFound || std::ranges::find(kinds, s.own) == kinds.end()) continue;
        if (nearest < 0) {
            if (isAcross) changed.push_back({nameOf(s), s.box});
            continue;
        }
        same.clear();
        places.search(s.box, [&](int i) {
            if (extents[i] == extents[nearest]) same.push_back(i);
        });
        // With devices at levels 0 and 2 on one gate, the one at level 0 stays, in whichever order
        // they come. At the same level the first one stays.
        const auto isAbove = [&](int i) { return gates[i].device && gates[i].device->level <= s.level; };
        if (std::ranges::any_of(same, isAbove)) continue;
        for (const int i : same) {
            // Gates of other components in the same place lose their device, so that the place is
            // judged once, for the nearest.
            gates[i].device = i == nearest ? &s : nullptr;
            gates[i].isOfOther = i != nearest;
        }
    }
}

// Rounding may move corners.
static bool areSame(const QRect& a, const QRect& b) {
    return rectangle::contains(rectangle::grown(a, 1), b) && rectangle::contains(rectangle::grown(b, 1), a);
}

void levelSearch::giveShapes(const placedDevices::spot& s, const boxIndex& places) {
    bool isThere = false;
    places.search(s.box, [&](int i) {
        if (!areSame(s.box, gates[i].seen.extent)) return;
        isThere = isThere || gates[i].own == s.own;
        if (gates[i].own == s.own)
            gates[i].shapes = &s;
        else
            gates[i].isOfOther = true;
    });
    // The key is the one that gatesOf() has used for open. So a device without its gate is lacking
    // if its cell needs other wells, and otherwise other shapes have changed it.
    if (!isThere) (open.contains({s.own, s.device->depend()}) ? lacking : reshaped).push_back({nameOf(s), s.box});
}

// Shapes placed with a device come first, then found devices, then gates without either.
// joinsOthers() also records junctions, so its place at the end of the conditions matters: a gate
// that is reported for another reason adds none.
void levelSearch::judge(const gate& g) {
    if (g.isKnown) return;
    if (g.shapes) {
        const place here{nameOf(*g.shapes), g.seen.extent};
        // A gate that can't be judged, or a device without known ports, counts as lying between
        // the right nodes.
        const bool isBetween =
            g.number < 0 || g.shapes->ports.isEmpty() || g.search->isBetween(g.number, g.shapes->ports);
        if (!isBetween || joinsOthers(g, here)) reshaped.push_back(here);
        return;
    }
    if (!g.device) return judgeOpen(g);
    const place here{nameOf(*g.device), g.seen.extent};
    // Poly over a contact cuts that off.
    const bool isAsBefore = g.number >= 0 && g.device->own == g.own &&
                            g.search->hasValuesOf(g.number, g.device->device) &&
                            g.search->endsWithoutContact(g.number) <= g.device->ports.size();
    if (isAcross && (!isAsBefore || joinsOthers(g, here))) changed.push_back(here);
}

// It may be a part of a device that other shapes have cut.
void levelSearch::judgeOpen(const gate& g) {
    // What conducts nothing needs no device, and a gate that another component accounts for is
    // judged there.
    if (!g.seen.conducts || g.isOfOther) return;
    const placedDevices::spot* cut = nullptr;
    devices.areAt(g.seen.extent, [&](const placedDevices::spot& s) {
        if (s.is == s.extent && s.own == g.own) cut = &s;
        return cut != nullptr;
    });
    if (cut)
        reshaped.push_back({nameOf(*cut), g.seen.extent});
    else if (isAcross)
        added.push_back({g.search->nameAt(g.seen.extent), g.seen.extent});
}

// What ends in a placed cell has no number here that a netlist could tell.
bool levelSearch::joinsOthers(const gate& g, const place& here) {
    for (const auto& nodes : g.seen.joined) {
        QList<int> own;
        int inside = 0;
        for (const layerShapes::placedNode& n : nodes) {
            if (!leadsOn(n)) continue;
            if (n.in == top)
                own += n.number;
            else
                inside += !isJoined(n.in, n.number);
        }
        if (own.size() > 1) junctions.push_back({own, here});
        if (inside > 0 && inside + own.size() > 1) return true;
    }
    // Devices placed with their shapes stop here, so their number may be -1. A device found at a
    // lower level must have nothing else at its ports that leads on.
    return !g.shapes && g.device->level > 0 && std::ranges::any_of(g.device->ports, [&](QPoint port) {
        const extractionMethodCore::company all = g.search->around(g.number, port);
        return all.ports || std::ranges::any_of(all.nodes, [this](const auto& n) { return leadsOn(n); });
    });
}

// A node leads on if the extracted netlist of its cell has it or one of its parts is connected to
// it. Without such a netlist it leads nowhere.
bool levelSearch::leadsOn(layerShapes::placedNode node) const {
    const netList* const list = window->netlistTool->netlists.find(netList::extracted, node.in->cellName);
    const auto isOnIt = [&node](const netListDevice& part) { return part.connected(node.number); };
    return list && (list->containsNode(node.number) || std::ranges::any_of(list->parts, isOnIt));
}

// Nobody asks for what a placed cell without devices has inside, unless those around it stand for that. Others, such as
// vias and wells, have nothing there, and devices are known.
void levelSearch::leaveOutUnfilled(std::vector<place>* open) const {
    std::unordered_set<cell*> filled{top};
    std::unordered_map<cell*, bool> known;  // whether it has gates
    std::unordered_set<element*> unfilled;
    // Placed cells have to come before those that place them, so that one with a device marks the
    // whole chain above it as filled.
    bottomUp(top, [&](cell* c) {
        for (element* e : c->elements())
            if (e->depend() && (e->getComponent() || !e->getDeviceName().isEmpty() || filled.contains(e->depend())))
                filled.insert(c);
    });
    const auto isDevice = [](element* e) {
        const component* const own = e->getComponent();
        return own && !own->isOfSheet();
    };
    // This runs complete searches, so its answers are kept in known, one for each cell.
    const auto hasGates = [this](cell* c) {
        return std::ranges::any_of(kinds, [&](component* own) {
            const auto run = extractionMethodCore::of(own, window, drawing, c);
            run->doExtraction();
            return run->count() > 0 || !run->unclearPlaces().empty();
        });
    };
    for (cell* c : filled) {
        const netList* const list = window->netlistTool->netlists.find(netList::extracted, c->cellName);
        QSet<std::pair<QString, QPoint>> covered;
        if (list)
            for (const netListDevice& part : list->parts)
                if (part.kind == netListDevice::kinds::covered && part.action.isEmpty())
                    covered.insert({part.cellname, part.place});
        for (element* e : c->elements()) {
            cell* const placed = e->depend();
            if (!placed || isDevice(e) || filled.contains(placed) || hasOnlyTexts(placed)) continue;
            // Name and origin together tell which placement is covered, as the same cell may be
            // placed again elsewhere without being covered.
            if (covered.contains({placed->cellName, static_cast<reference*>(e)->origin(0, 0)})) continue;
            const auto [entry, isNew] = known.try_emplace(placed);
            if (isNew) entry->second = hasGates(placed);
            if (entry->second) unfilled.insert(e);
        }
    }
    // The unfilled cells are whole in this list, and their spots have no device. Gates there are
    // left out.
    const placedDevices whole(top, [&](element* e) { return unfilled.contains(e); });
    std::erase_if(*open, [&](const place& p) {
        return whole.areAt(p.extent, [](const placedDevices::spot& s) { return !s.device; });
    });
}
