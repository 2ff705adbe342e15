#include "extraction/outdatedDevices.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/extractedDevices.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethodCore.h"
#include "extraction/extractionModule.h"
#include "extraction/placedDevices.h"
#include "geometry/pointSum.h"
#include "netlist/netListDevice.h"

#include <algorithm>
#include <optional>
#include <set>
#include <utility>

outdatedDevices::outdatedDevices(razive* window, drawingField* drawing, std::vector<cell*> cells, QSet<QString> called)
    : cells(std::move(cells)), called(std::move(called)), window(window), drawing(drawing) {
    for (cell* c : this->cells) lookAt(c);
}

void outdatedDevices::lookAt(cell* c) {
    std::vector<std::pair<component*, std::vector<element*>>> devices;
    abortCheck check;
    for (element* e : c->elements()) {
        check();
        if (!e->isCellref() || !e->depend() || !hasOnlyTexts(e->depend())) continue;
        component* const own = e->getComponent();
        if (!own && !isFoundBySearch(e)) continue;
        auto kind = std::ranges::find(devices, own, [](const auto& d) { return d.first; });
        if (kind == devices.end()) kind = devices.insert(kind, {own, {}});
        kind->second.push_back(e);
    }
    for (const auto& [own, found] : devices)
        if (std::ranges::any_of(found, isFoundBySearch)) compare(c, own, found);
}

void outdatedDevices::compare(cell* c, component* own, const std::vector<element*>& earlier) {
    const QString before = c == drawing->currentCell ? QString() : c->cellName + '/';
    const auto run = own ? extractionMethodCore::of(own, window, drawing, c) : nullptr;
    if (!run) {
        QStringList names;
        for (element* e : earlier) names += before + e->getDeviceName();
        names.sort();
        hindered += extractionModule::tr("Devices not searched for again: there is no extraction method for %1")
                        .arg(listedDevices(names));
        return;
    }
    if (run->comparable() == extractionMethodCore::nothing) return;
    run->doExtraction();
    if (const QString obstacle = run->obstacle(); !obstacle.isEmpty()) {
        hindered += obstacle;
        return;
    }

    std::optional<placedDevices> others;  // few cells have something to ask them for
    const auto isTaken = [&](const QRect& place, placedDevices::which which) {
        if (!others) others.emplace(c, called);
        return others->areAt(place, which);
    };
    std::vector<QRect> open;
    for (const QRect& place : run->unclearPlaces())
        if (!isTaken(place, placedDevices::notSearched)) open.push_back(place);
    for (const QRect& place : open) unclear.push_back({run->tellUnclear(), showing(c, place)});

    const auto tell = [&](element* e) {
        const QString name = e->getDeviceName();
        changed.push_back({before + name, showing(c, rectangle::between(e->minimum(), e->maximum()), name)});
    };
    std::set<element*> seen;
    for (const extractionMethodCore::sight& s : run->look(earlier)) {
        finding device;
        if (s.earlier) {
            seen.insert(s.earlier);
            if (!s.isAsBefore) tell(s.earlier);
            const QString name = s.earlier->getDeviceName();
            device = {name, showing(c, s.extent, name)};
        } else if (run->comparable() == extractionMethodCore::all && !isTaken(s.extent, placedDevices::all)) {
            netListDevice found;
            found.cellname = own->getName();
            found.place = middle(rectangle::lower(s.extent), rectangle::upper(s.extent));
            device = {found.shownName(drawing->userunits), showing(c, s.extent)};
            (s.conducts ? changed : idle).push_back({before + device.message, device.action});
        } else {
            continue;
        }
        for (const QList<int>& nodes : s.joined) junctions[c].push_back({nodes, device.message, device.action});
    }
    if (!open.empty()) return;  // they may be in such gates, and the extraction would keep them
    for (element* e : earlier)
        if (isFoundBySearch(e) && !seen.contains(e)) tell(e);
}

QString outdatedDevices::showing(const cell* c, const QRect& place, const QString& device) const {
    const QString corners = netListComparison::corners(place);
    if (c != drawing->currentCell) return "showInside " + corners + ' ' + c->cellName;
    return "showPlace " + corners + (device.isEmpty() ? QString() : " showDevice " + device);
}

// Clicks show the first ones in turn.
static QString showingEach(const std::vector<outdatedDevices::finding>& found) {
    constexpr std::size_t most = 10;
    QStringList actions;
    for (std::size_t i = 0; i < std::min(most, found.size()); i++) actions += found[i].action;
    return actions.join(" ; ");
}

std::vector<outdatedDevices::finding> outdatedDevices::errors() const {
    std::vector<finding> all, sorted = changed;
    if (!unclear.empty()) all.push_back({unclear[0].message, showingEach(unclear)});
    std::ranges::sort(sorted, {}, [](const finding& f) { return std::pair(f.message.size(), f.message); });
    QStringList names;
    for (const finding& f : sorted) names += f.message;
    names.removeDuplicates();  // copies have the names of their originals
    const QString message = extractionModule::tr("extract again, the layout has other devices now: %1");
    if (!names.isEmpty()) all.push_back({message.arg(listedDevices(names)), showingEach(sorted)});
    return all;
}

std::vector<outdatedDevices::finding> outdatedDevices::remarks() const {
    std::vector<finding> all;
    QStringList reasons = hindered;
    reasons.removeDuplicates();
    for (const QString& reason : std::as_const(reasons)) all.push_back({'(' + reason + ')', {}});
    const QString message = extractionModule::tr("(Transistors without a device, which conduct nothing: %1)");
    if (!idle.empty()) all.push_back({message.arg(idle.size()), showingEach(idle)});
    return all;
}
