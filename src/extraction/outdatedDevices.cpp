/*
 * Checks whether devices placed by an earlier extraction still fit the layout. Each given cell is
 * searched by itself first; only if that finds nothing changed or unclear is the last one searched
 * together with all that it places. Findings pair a message with an action that shows the place,
 * and errors() and remarks() make entries of them without searching again. Nodes that transistors
 * join are collected for each cell along the way, and the search across levels needs them.
 */
#include "extraction/outdatedDevices.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/extractedDevices.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethodCore.h"
#include "extraction/extractionModule.h"
#include "extraction/levelSearch.h"
#include "extraction/placedDevices.h"

#include <algorithm>
#include <optional>
#include <set>
#include <unordered_set>
#include <utility>

// At least one cell is needed, and the top has to be the last.
outdatedDevices::outdatedDevices(razive* window, drawingField* drawing, std::vector<cell*> cells, QSet<QString> called)
    : cells(std::move(cells)), called(std::move(called)), window(window), drawing(drawing) {
    // The parameter of this name has been moved from, so the loop must take the member.
    for (cell* c : this->cells) lookAt(c, &found);
    if (found.changed.empty() && found.unclear.empty()) lookAcross();
}

// Groups the devices of a cell by component. Those without a component are kept only if a search
// has placed them, so that their group can be reported as one that can't be searched for again.
void outdatedDevices::lookAt(cell* c, result* told) {
    std::vector<std::pair<component*, std::vector<element*>>> devices;
    abortCheck check;
    for (element* e : c->elements()) {
        check();
        if (!e->isCellref() || !e->depend() || !hasOnlyTexts(e->depend())) continue;
        component* const own = e->getComponent();
        if (!own && !isFoundBySearch(e)) continue;
        auto kind = std::ranges::find(devices, own, [](const auto& d) { return d.first; });
        // Inserting may move the vector's contents, so the iterator that it returns replaces the
        // old one.
        if (kind == devices.end()) kind = devices.insert(kind, {own, {}});
        kind->second.push_back(e);
    }
    for (const auto& [own, all] : devices)
        if (std::ranges::any_of(all, isFoundBySearch)) compare(c, own, all, told);
}

// Searches the cell again and matches what it sees with the earlier devices. Results go to told,
// but junctions go to the member, also for cells whose other results lookAcross() merely sums up.
void outdatedDevices::compare(cell* c, component* own, const std::vector<element*>& earlier, result* told) {
    const QString before = c == drawing->currentCell ? QString() : c->cellName + '/';
    const auto run = own ? extractionMethodCore::of(own, window, drawing, c) : nullptr;
    if (!run) {
        QStringList names;
        for (element* e : earlier) names += before + e->getDeviceName();
        names.sort();
        told->hindered += extractionModule::tr("Devices not searched for again: there is no extraction method for %1")
                              .arg(listedDevices(names));
        return;
    }
    if (run->comparable() == extractionMethodCore::nothing) return;
    run->doExtraction();
    if (const QString obstacle = run->obstacle(); !obstacle.isEmpty()) {
        told->hindered += obstacle;
        return;
    }

    std::optional<placedDevices> others;  // few cells have something to ask them for
    const auto isWhole = [this](element* e) { return called.contains(e->depend()->cellName); };
    const std::vector<extractionMethodCore::sight> sights = run->look(earlier);
    std::set<element*> seen;  // each of these stands for one
    for (const extractionMethodCore::sight& s : sights) seen.insert(s.earlier);
    // A place is taken by a device that was placed by hand, by a whole cell or by anything at a
    // lower level. With bySearch, a found device at this level takes it as well, unless it already
    // stands for another sight, such as one of another component.
    const auto isTaken = [&](const QRect& place, bool bySearch) {
        if (!others) others.emplace(c, isWhole);
        return others->areAt(place, [&](const placedDevices::spot& s) {
            return s.is != s.found || s.level > 0 || (bySearch && !seen.contains(s.device));
        });
    };
    std::vector<QRect> open;
    for (const QRect& place : run->unclearPlaces())
        if (!isTaken(place, false)) open.push_back(place);
    for (const QRect& place : open) told->unclear.push_back({run->tellUnclear(), showing(c, place)});

    const auto tell = [&](element* e) {
        const QString name = e->getDeviceName();
        told->changed.push_back({before + name, showing(c, rectangle::between(e->minimum(), e->maximum()), name)});
    };
    for (const extractionMethodCore::sight& s : sights) {
        finding device;
        if (s.earlier) {
            // A changed device is reported, but its junctions are still recorded below, under its
            // name.
            if (!s.isAsBefore) tell(s.earlier);
            const QString name = s.earlier->getDeviceName();
            device = {name, showing(c, s.extent, name)};
        } else if (run->comparable() == extractionMethodCore::all && !isTaken(s.extent, true)) {
            // A transistor without a device is an error if it conducts and a remark if not.
            device = {run->nameAt(s.extent), showing(c, s.extent)};
            (s.conducts ? told->changed : told->idle).push_back({before + device.message, device.action});
        } else {
            // What isn't reported as a device records no junctions either.
            continue;
        }
        for (const auto& nodes : s.joined) {
            QList<int> own;
            for (const layerShapes::placedNode& n : nodes)
                if (n.in == c) own += n.number;  // others end in a placed one
            // It takes two nodes of this cell: 4 and 9 make a junction, 4 and one in a placed cell
            // don't.
            if (own.size() > 1) junctions[c].push_back({own, device.message, device.action});
        }
    }
    if (!open.empty()) return;  // they may be in such gates, and the extraction would keep them
    // What is left was placed by a search and has no transistor now.
    for (element* e : earlier)
        if (isFoundBySearch(e) && !seen.contains(e)) tell(e);
}

// The values are those of the single gate in the device's own cell. With several gates, an unclear
// place or no method the list is empty, and that is remembered too, so no search is repeated.
QList<componentParameter> outdatedDevices::valuesIn(cell* own, component* comp) const {
    const auto [entry, isNew] = measured.try_emplace({comp, own});
    if (!isNew) return entry->second;
    bool needsWell = false;
    const auto run = extractionMethodCore::inOwnCell(comp, window, drawing, own, &needsWell);
    if (run && run->count() == 1 && run->unclearPlaces().empty()) entry->second = run->measuredValues(0);
    return entry->second;
}

// Cells that nobody compares stand for what lies inside, if that isn't what their devices say.
void outdatedDevices::lookAcross() {
    cell* const top = cells.back();
    std::unordered_set<const cell*> old;
    // The results for these cells aren't reported. Cells with changed, unclear or hindered devices
    // become whole for the search, which then doesn't judge what lies inside; transistors that
    // conduct nothing don't make a cell old.
    bottomUp(top, [&](cell* c) {
        if (std::ranges::find(cells, c) != cells.end()) return;
        result own;
        lookAt(c, &own);
        if (!own.changed.empty() || !own.unclear.empty() || !own.hindered.isEmpty()) old.insert(c);
    });
    const auto isWhole = [&old](element* e) { return old.contains(e->depend()); };
    // Relies on the junctions recorded so far, so the cells have to be looked at before the search
    // below starts.
    const auto isJoined = [this](cell* c, int node) {
        return std::ranges::any_of(junctions.value(c), [node](const auto& j) { return j.nodes.contains(node); });
    };
    const levelSearch search(window, drawing, top, isWhole, isJoined);
    if (!search.obstacle.isEmpty()) found.hindered += search.obstacle;
    for (const auto& [device, extent] : search.changed) across.push_back({device, showing(top, extent)});
    for (const auto& [device, extent] : search.reshaped) reshaped.push_back({device, showing(top, extent)});
    for (const auto& [device, extent] : search.lacking) lacking.push_back({device, showing(top, extent)});
    // Wells may come from a cell that places the top. If there is one, lacking devices become a
    // remark instead of an error.
    if (!lacking.empty())
        for (const cell* c : cellWalk(drawing->firstCell))
            isInner = isInner || std::ranges::count(c->placedCells(), top) > 0;
    for (const auto& [nodes, at] : search.junctions)
        junctions[top].push_back({nodes, at.device, showing(top, at.extent)});
}

// Inside another cell the action names the cell and leaves out the device, which is shown only in
// the current cell.
QString outdatedDevices::showing(const cell* c, const QRect& place, const QString& device) const {
    const QString corners = netListComparison::corners(place);
    if (c != drawing->currentCell) return "showInside " + corners + ' ' + c->cellName;
    return "showPlace " + corners + (device.isEmpty() ? QString() : " showDevice " + device);
}

// Clicks show the first ones in turn.
QStringList outdatedDevices::showingEach(const std::vector<finding>& found) {
    constexpr std::size_t most = 10;
    QStringList actions;
    for (std::size_t i = 0; i < std::min(most, found.size()); i++) actions += found[i].action;
    return actions;
}

// Copies have the names of their originals.
QString outdatedDevices::listed(std::vector<finding>* devices) {
    std::ranges::sort(*devices, {}, [](const auto& f) { return std::pair(f.message.size(), f.message); });
    QStringList names;
    for (const finding& f : *devices) names += f.message;
    names.removeDuplicates();
    return listedDevices(names);
}

void outdatedDevices::tellLacking(std::vector<lvsEntry>* all, const QString& form) const {
    std::vector<finding> devices = lacking;
    const QString message = extractionModule::tr("placed devices make no transistor, check wells and diffusion: %1");
    // The braces guarantee evaluation from left to right, so the devices are sorted before their
    // actions are taken.
    if (!devices.empty()) all->push_back({form.arg(message.arg(listed(&devices))), showingEach(devices)});
}

std::vector<lvsEntry> outdatedDevices::errors() const {
    std::vector<lvsEntry> all;
    // Copies, because listed() sorts them and this method is const.
    std::vector<finding> changed = found.changed, made = across, placed = reshaped;
    // The message of the first place stands for all, while the actions lead to several.
    if (!found.unclear.empty()) all.push_back({found.unclear[0].message, showingEach(found.unclear)});
    if (const QString names = listed(&changed); !names.isEmpty())
        all.push_back({extractionModule::tr("extract again, the layout has other devices now: %1").arg(names),
                       showingEach(changed)});
    if (const QString names = listed(&made); !names.isEmpty())
        all.push_back({extractionModule::tr("shapes of different cells make other devices: %1 (extract in %2)")
                           .arg(names, cells.back()->cellName),
                       showingEach(made)});
    if (const QString names = listed(&placed); !names.isEmpty())
        all.push_back({extractionModule::tr("other shapes change placed devices: %1").arg(names), showingEach(placed)});
    if (!isInner) tellLacking(&all, "%1");
    return all;
}

std::vector<lvsEntry> outdatedDevices::remarks() const {
    std::vector<lvsEntry> all;
    QStringList reasons = found.hindered;
    // The same obstacle in several cells is told once.
    reasons.removeDuplicates();
    for (const QString& reason : std::as_const(reasons)) all.push_back({'(' + reason + ')'});
    if (isInner) tellLacking(&all, "(%1)");
    const QString message = extractionModule::tr("(Transistors without a device, which conduct nothing: %1)");
    // These are counted, not named, and clicks lead to the first ten.
    if (!found.idle.empty()) all.push_back({message.arg(found.idle.size()), showingEach(found.idle)});
    return all;
}
