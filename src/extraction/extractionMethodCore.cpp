/*
 * Reads a component's text settings, collects the devices that a search finds in a cell, and
 * matches them with devices that were placed earlier. A derived doExtraction gets its geometry
 * through shapesOf, connectedShape and combine, and hands each device to place, which appends it
 * to found. No device is put into the layout before placeFound. Names and typed values of earlier
 * devices are kept only if compareWith runs between the search and placeFound. look uses the same
 * matching through partnersOf, but only reports and leaves found as it is. Trouble is gathered in
 * problem and unclear, from which getProblem and obstacle make their messages.
 */
#include "extraction/extractionMethodCore.h"

#include "boolmw/booleanThreadManager.h"
#include "components/component.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "design/markersAside.h"
#include "drawing/drawingField.h"
#include "extraction/extractionModule.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "macro/string.h"
#include "netlist/connectBuilder.h"
#include "netlist/deviceTable.h"
#include "netlist/netListDevice.h"

#include <algorithm>
#include <cmath>
#include <tuple>

// Both setting texts are parsed once, here. A later edit in the component doesn't reach this run,
// and leaveOutWells changes only this run's copy.
extractionMethodCore::extractionMethodCore(component* comp, razive* raziveWindow, drawingField* drawing, cell* searched)
    : raziveWindow(raziveWindow),
      drawing(drawing),
      comp(comp),
      searched(searched),
      deviceParameterMap(readLines(comp->extractionDeviceParameter)),
      parameterMap(readLines(comp->extractionParameter)),
      technologyLayers(connectBuilder::technologyLayers()) {}

// --- The settings ---

QMap<QString, QString> extractionMethodCore::readLines(const QString& text) {
    QMap<QString, QString> map;
    for (const QString& line : text.split('\n')) {
        const qsizetype equals = line.indexOf('=');
        // A position above 0 means that the key isn't empty, and also that line[0] exists. Only
        // the first equals sign divides, so "a = b=c" gives the key "a" with the value "b=c". Of
        // lines with the same key the last one wins.
        if (equals > 0 && line[0] != '#') map.insert(line.left(equals).trimmed(), line.mid(equals + 1).trimmed());
    }
    return map;
}

// Zero is kept out of the exponent form: 0 gives 0.00000, 0.25 gives 0.25000 and 0.0005 gives
// 5.00000e-04.
QString extractionMethodCore::sci(double v) { return QString::number(v, v != 0 && std::abs(v) < 0.001 ? 'e' : 'f', 5); }

QString extractionMethodCore::eng(double v) { return pseudoClasses::string().setEng(v); }

static double number(const QString& text) { return pseudoClasses::string(text).toDoubleFromEng(); }

double extractionMethodCore::getDouble(const QString& key) const { return number(getParameter(key)); }

// A layer name goes before a number, so a layer whose name consists of digits is found by its
// name. A plain number is returned without a check that such a layer exists. Callers take any
// negative result as no layer.
static int layerNamed(const QString& text) {
    if (text.isEmpty()) return -1;
    if (const int found = layers::findLayer(text); found >= 0) return found;
    bool isNumber;
    const int value = text.toInt(&isNumber);
    return isNumber ? value : -1;
}

int extractionMethodCore::getLayer(const QString& key) const { return layerNamed(getParameter(key)); }

QMap<int, double> extractionMethodCore::getLayerDoubleMap(const QString& prefix) const {
    QMap<int, double> values;
    for (auto entry = parameterMap.begin(); entry != parameterMap.end(); ++entry) {
        const qsizetype open = entry.key().indexOf('['), close = entry.key().indexOf(']');
        // Something has to stand before the bracket, and a missing closing bracket gives -1, which
        // is below open. The prefix is compared only as a beginning: "a" also accepts the key
        // "ab[3]".
        if (!entry.key().startsWith(prefix) || open < 1 || close < open) continue;
        // For "area[7]" open is 4 and close is 6, so one character from position 5 is taken: "7".
        // Names work as well as numbers.
        const int layer = layerNamed(entry.key().mid(open + 1, close - open - 1));
        if (layer >= 0) values[layer] = number(entry.value());
    }
    return values;
}

QStringList extractionMethodCore::getPorts(int count) const {
    QStringList names = getParameter("ports").split(',');
    if (count <= 0) return names;
    // Surplus names are cut off before missing ones are filled in: "d,g" with a count of 3 becomes
    // d, g, port3, and with a count of 1 only d.
    names = names.mid(0, count);
    while (names.size() < count) names.append("port" + QString::number(names.size() + 1));
    return names;
}

static bool isWell(const QString& setting) { return setting.endsWith("Well"); }

bool extractionMethodCore::leaveOutWells() {
    // Once the keys are gone, getLayer gives -1 for them and missingLayer no longer complains
    // about them. A second call finds nothing to remove and returns false.
    return parameterMap.removeIf([](const auto& setting) { return isWell(setting.key()); }) > 0;
}

QSet<int> extractionMethodCore::ownLayersOf(const component& c) {
    // The lock is needed only while the component's text is read. The map is a copy of its own, so
    // the layers are looked up after the unlock.
    QReadLocker guard(&component::lock);
    const QMap<QString, QString> settings = readLines(c.extractionParameter);
    guard.unlock();
    QSet<int> own;
    for (const auto& [setting, name] : settings.asKeyValueRange())
        if (const int layer = layerNamed(name); setting.startsWith("layer") && !isWell(setting) && layer >= 0 &&
                                                layers::at(layer).type == layerTypesType::none)
            own.insert(layer);
    return own;
}

// --- The layout ---

const layerShapes& extractionMethodCore::shapesOf(cell* c, int layer) {
    // A layer is read once per cell and never again in this run, so whatever combine writes to a
    // layer has to be there before that layer is first asked for.
    if (const auto found = known.find({c, layer}); found != known.end()) return found->second;
    const markersAside aside(drawing->markers.below(c));
    // References into a std::map stay valid when entries are added. connectedShape depends on
    // this: it holds the shapes of one layer while leadsOn has others read.
    return known.try_emplace({c, layer}, c, layer, drawing->joints).first->second;
}

bool extractionMethodCore::leadsOn(element* contact, int layer) {
    return std::ranges::any_of(technologyLayers, [&](int other) {
        // Only layers at most one level away count: for a contact at level 4 these are the levels
        // 3, 4 and 5. The contact's own layer is left out, as it would touch itself.
        return other != layer && std::abs(layers::levelOf(other) - layers::levelOf(layer)) <= 1 &&
               shapesOf(searched, other).touching(contact) >= 0;
    });
}

int extractionMethodCore::connectedShape(element* e, int layer) {
    if (layer < 0) return -1;
    const layerShapes& shapes = shapesOf(searched, layer);
    const std::vector<int> all = shapes.allTouching(e);
    // A single shape is taken without asking whether it leads on. With several, the first that
    // does is taken, and if none does, the first of all, so that touching shapes never result in
    // -1.
    if (all.size() < 2) return all.empty() ? -1 : all[0];
    const auto leading = std::ranges::find_if(all, [&](int i) { return leadsOn(shapes[i], layer); });
    return leading == all.end() ? all[0] : *leading;
}

// Writes to point only when it returns true. Of vertices that are equally near, the first one in
// the shape's order is taken.
bool extractionMethodCore::hasConnectedPoint(element* e, int layer, QPoint* point) {
    const int found = connectedShape(e, layer);
    if (found < 0) return false;
    const layerShapes& shapes = shapesOf(searched, layer);
    const QPoint from = e->getPoints().value(0);
    const pointArray corners = shapes[found]->getPoints();
    *point = *std::min_element(corners.begin(), corners.end(), [from](QPoint a, QPoint b) {
        return element::distance(a, from) < element::distance(b, from);
    });
    return true;
}

void extractionMethodCore::combine(const char* operation, cell* source, int layerA, int layerB, cell* target, int layer,
                                   int layerC, int layerD) {
    // A missing layer isn't recorded in problem here: the target simply stays without the result,
    // and missingLayer names the setting later.
    if (layerA < 0 || layer < 0) return;
    const markersAside aside(drawing->markers.below(source));
    booleanThreadManager manager;
    manager.setSource(source, layerA, -1);
    manager.setDest(target, layer);
    manager.setSource2(layerB);
    manager.setSource3(layerC);
    manager.setSource4(layerD);
    manager.setFrame(0, 0, frameMergeAll);
    manager.doOperation(operation);
    abortCheck::now();
    // The failure isn't returned to the caller. It stays in problem, so that the search can go on
    // while getProblem, obstacle and isHindered tell that its result may be incomplete.
    if (manager.failed())
        problem = extractionModule::tr("Devices may be missing: a part of the layers could not be combined.");
}

// --- The devices ---

QString extractionMethodCore::missingLayer() const {
    // Gives the text of the first such setting in the order of the keys. A null string means that
    // none is missing. Callers test isNull and not isEmpty, because a layer setting without a
    // value also counts as missing.
    for (auto setting = parameterMap.begin(); setting != parameterMap.end(); ++setting)
        if (setting.key().startsWith("layer") && layerNamed(*setting) < 0) return *setting;
    return {};
}

QString extractionMethodCore::tellUnclear() const {
    return extractionModule::tr("Devices may be missing: a gate has a bend or a branch.");
}

QString extractionMethodCore::obstacle() const {
    // Unlike getProblem, this ignores unclear gates and an empty result: both are answers of a
    // search that could run, whereas a failed combination or an unknown layer makes its answer
    // worthless.
    if (!problem.isEmpty()) return problem;
    const QString layer = missingLayer();
    return layer.isNull() ? QString()
                          : extractionModule::tr("Devices not searched for again: there is no layer \"%1\"").arg(layer);
}

QString extractionMethodCore::getProblem() const {
    // The order decides what the user reads, as only one message is given: a failed combination,
    // then unclear gates, then pins and parameters that don't match, and only with nothing found
    // the missing layer.
    if (!problem.isEmpty()) return problem;
    if (!unclear.empty()) return tellUnclear();
    if (!found.empty()) {
        // The last device stands for all, so a method has to give the same port names to each
        // device of a run.
        const QStringList& placedPorts = found.back().ports;
        const QStringList pins = comp->getPortnames();
        for (const QString& port : placedPorts)
            if (!pins.isEmpty() && !pins.contains(port))
                return extractionModule::tr("The devices lack a pin: the component has no port \"%1\".").arg(port);
        for (const QString& pin : pins)
            if (!placedPorts.contains(pin))
                return extractionModule::tr("The devices have an open pin: the method doesn't connect \"%1\".")
                    .arg(pin);
        QStringList measured;
        // A line with a $ is a measured value. If the component has no parameter of that name,
        // parametersWith has nowhere to put it and the value would be lost without a word.
        for (auto value = deviceParameterMap.begin(); value != deviceParameterMap.end(); ++value)
            if (value->contains('$')) measured.append(value.key());
        for (const componentParameter& p : comp->getParameters()) measured.removeAll(p.name);
        if (measured.isEmpty()) return {};
        return extractionModule::tr("The devices lack a value: the component has no parameter \"%1\".")
            .arg(measured.first());
    }
    const QString layer = missingLayer();
    return layer.isNull() ? extractionModule::tr("No device was found.")
                          : extractionModule::tr("No device was found: there is no layer \"%1\".").arg(layer);
}

std::unique_ptr<extractionMethodCore> extractionMethodCore::inOwnCell(component* comp, razive* raziveWindow,
                                                                      drawingField* drawing, cell* own,
                                                                      bool* needsWell) {
    // The second round starts with a fresh object, without the well settings, and takes place only
    // if the first found neither devices nor unclear gates. It ends at once when there are no well
    // settings, since the search would be the same. needsWell tells something only when the result
    // isn't null.
    for (const bool hasWells : {true, false}) {
        auto run = of(comp, raziveWindow, drawing, own);
        if (!run || !run->isOfShapes() || !(hasWells || run->leaveOutWells())) break;
        run->doExtraction();
        if (!run->obstacle().isEmpty()) break;
        *needsWell = !hasWells;
        if (run->count() > 0 || !run->unclear.empty()) return run;
    }
    return nullptr;
}

QList<componentParameter> extractionMethodCore::measuredValues(int found) const {
    QList<componentParameter> values = this->found[found].parameters;
    // The parameter found hides the member of that name, hence this-> in the line above.
    values.removeIf([this](const componentParameter& p) { return !isMeasured(p.name); });
    return values;
}

bool extractionMethodCore::isMeasured(const QString& parameter) const {
    return deviceParameterMap.value(parameter).contains('$');
}

QList<componentParameter> extractionMethodCore::parametersWith(const QMap<QString, QString>& measured) const {
    QList<componentParameter> parameters = comp->getParameters();
    for (componentParameter& p : parameters) {
        QString text = deviceParameterMap.value(p.name);
        // A parameter for which the settings have no line keeps the component's own value.
        if (text.isEmpty()) continue;
        // Names are replaced as plain text, in the order of the keys, so no name may be the
        // beginning of another: with $l = 2, the text $l1 would become 21.
        for (auto value = measured.begin(); value != measured.end(); ++value) text.replace(value.key(), value.value());
        if (p.type == componentParameter::isDouble)
            p.doubleValue = number(text);
        else if (p.type == componentParameter::isInt)
            p.intValue = qRound(number(text));
        else
            p.setString(text);
    }
    return parameters;
}

static constexpr int farthest = 10;  // that a device may move, in its own size

// Half the perimeter of the box around the ports: 300 by 100 gives 400. It is a sum of both
// directions like distance, so the two can be compared.
static std::int64_t sizeOf(const pointArray& ports) {
    const QRect extent = ports.dimension();
    return rectangle::width(extent) + rectangle::height(extent);
}

void extractionMethodCore::place(const QStringList& ports, const QList<int>& layers, const pointArray& points,
                                 const QMap<QString, QString>& values, const pointArray& shape) {
    abortCheck::now();
    // The extent is that of the shape alone, if there is one, while the size also covers ports
    // outside it. isSame and look test positions against the extent, and the size limits how far a
    // device may have moved.
    const QRect extent = (shape.isEmpty() ? points : shape).dimension();
    found.push_back({ports, layers, points, parametersWith(values), extent, !shape.isEmpty(), sizeOf(points + shape)});
}

static std::int64_t distance(QPoint a, QPoint b) {
    // One operand is widened before the subtraction, because the difference of two int coordinates
    // may not fit into an int.
    return std::abs(std::int64_t(a.x()) - b.x()) + std::abs(std::int64_t(a.y()) - b.y());
}

// The points come in the order of the names, and a name that the device's cell lacks is skipped.
// The result can therefore be shorter than names, and callers check its size before they use an
// index. The element has to be a reference, as the cast doesn't check it.
static pointArray portsOf(element* device, const QStringList& names) {
    const auto* const placed = static_cast<const reference*>(device);
    pointArray ports;
    for (const QString& name : names)
        for (element* text : device->depend()->elements()) {
            if (text->getName() != name) continue;
            ports.append(sum(placed->pos, placed->trans->mapIn(text->getPoints().value(0))));
            break;
        }
    return ports;
}

// A transistor lies where its gate or emitter is: its other ports are at whichever contact comes first, and change
// places when it is turned.
static QPoint placeOf(const pointArray& ports) {
    // There has to be at least one port. With three or more, the last one decides, so the order in
    // which a method names its ports matters.
    return ports.size() > 2 ? ports.last() : middle(ports.first(), ports.last());
}

int extractionMethodCore::dropPlaced(deviceTable& table) {
    int ofKind = 0;
    const auto isPlaced = [&](const deviceTable::gate& g) {
        const component* const device = table.placedOn(searched, g, *comp);
        // A device with another prefix also takes the found one off the list, but isn't counted.
        // As the lambda counts while it tests, it may run only once for each entry.
        ofKind += device && device->prefix == comp->prefix;
        return device != nullptr;
    };
    std::erase_if(found, [&](const device& d) {
        deviceTable::gate ports;
        for (qsizetype i = 0; i < d.points.size(); i++) ports.push_back({d.points[i], d.layers[i]});
        return isPlaced(deviceTable::gateOf(std::move(ports), placeOf(d.points)));
    });
    std::vector<QRect> open;
    // unclear and pointsOfUnclear belong together by index, so a search has to add to both at the
    // same time.
    for (std::size_t i = 0; i < unclear.size(); i++)
        if (const port& p = pointsOfUnclear[i]; !isPlaced({{p.at, p.layer}})) open.push_back(unclear[i]);
    unclear = std::move(open);
    return ofKind;
}

extractionMethodCore::port extractionMethodCore::portOf(element* device, const QString& name) {
    const auto* const placed = static_cast<const reference*>(device);
    for (element* text : device->depend()->elements()) {
        if (text->getName() != name) continue;
        const QPoint at = sum(placed->pos, placed->trans->mapIn(text->getPoints().value(0)));
        // A port without a node of its own gives -1 and doesn't ask the device for a connection.
        // If no port has the name, the result keeps its defaults, with layer and node -1.
        return {at, text->layerNum, text->getNode() < 0 ? -1 : device->connectFrom(text->getNode())};
    }
    return {};
}

QPoint extractionMethodCore::spotOf(element* device) {
    const component* const c = device->getComponent();
    const QStringList names = c ? readLines(c->extractionParameter).value("ports").split(',').mid(0, 3) : QStringList();
    // Fewer than two ports don't tell a place. Then the middle of the whole device is used, as for
    // elements without a component.
    if (const pointArray ports = portsOf(device, names); ports.size() > 1) return placeOf(ports);
    return middle(device->minimum(), device->maximum());
}

// Whether the two are as large: then one may be the other, moved with its surroundings.
bool extractionMethodCore::hasValuesOf(const device& d, element* earlier) const {
    const QList<componentParameter> before = earlier->getParameter();
    return std::all_of(d.parameters.begin(), d.parameters.end(), [&](const componentParameter& p) {
        const auto isSame = [&p](const auto& other) {
            return p.name == other.name && p.getValue() == other.getValue();
        };
        // Only measured values are compared, and a measured one that the earlier device lacks
        // counts as a difference.
        return !isMeasured(p.name) || std::any_of(before.begin(), before.end(), isSame);
    });
}

// Where one was placed by hand, the two have to lie in each other: it may stand for a neighbour that no search finds.
bool extractionMethodCore::isSame(const device& d, element* earlier, const pointArray& ports, std::int64_t away) const {
    if (!isFoundBySearch(earlier))
        return rectangle::contains(d.extent, placeOf(ports)) ||
               rectangle::contains(ports.dimension(), placeOf(d.points));
    // The larger of the two sizes sets the limit. With sizes of 400 and 300, a device with the
    // same values may lie up to 4000 away, one with other values only 400.
    return away <= std::max(d.size, sizeOf(ports)) * (hasValuesOf(d, earlier) ? farthest : 1);
}

// Each with the earlier ones that lie nearest to it.
std::vector<extractionMethodCore::match> extractionMethodCore::nearestOf(const std::vector<element*>& earlier) const {
    std::vector<pointArray> ports;
    std::multimap<std::int64_t, std::size_t> sorted;
    std::int64_t largest = 0;
    // The difference of two such sums is never more than the distance of the points, so a sorted
    // list can be searched outwards and left early. For (0, 0) and (30, -10) the sums differ by 20
    // and the distance is 40.
    const auto along = [](QPoint p) { return std::int64_t(p.x()) + p.y(); };
    for (std::size_t e = 0; e < earlier.size() && !found.empty(); e++) {
        ports.push_back(portsOf(earlier[e], found[0].ports));
        // The ports are stored even for a device that is passed over here, so that ports and
        // earlier keep the same indices. Only devices with all ports get into sorted, which makes
        // the later access by index valid.
        if (ports[e].size() != found[0].points.size()) continue;
        sorted.emplace(along(placeOf(ports[e])), e);
        largest = std::max(largest, sizeOf(ports[e]));
    }
    std::vector<match> matches;
    for (std::size_t f = 0; f < found.size(); f++) {
        const pointArray& own = found[f].points;
        const QPoint place = placeOf(own);
        const std::int64_t at = along(place);
        // Starts with the widest limit that isSame could grant to any pair, and shrinks with each
        // nearer device.
        std::int64_t least = std::max(found[f].size, largest) * farthest;
        std::vector<std::size_t> nearest;
        const auto look = [&](std::size_t e) {
            const std::int64_t away = distance(place, placeOf(ports[e]));
            // A nearer device drops those before it, an equally near one joins them: of the
            // distances 50, 30, 30 both devices at 30 remain.
            if (away < least) nearest.clear();
            if (away <= least) nearest.push_back(e);
            least = std::min(least, away);
        };
        // One walk goes up from the first sum that isn't smaller, the other down from the one
        // before it, so no device is looked at twice. Each ends when the sums alone differ by more
        // than least.
        auto up = sorted.lower_bound(at), down = up;
        while (up != sorted.end() && up->first - at <= least) look((up++)->second);
        while (down != sorted.begin() && at - std::prev(down)->first <= least) look((--down)->second);
        for (const std::size_t e : nearest) {
            // Tested only after the nearest ones are known: if they are refused, no device farther
            // away takes their place.
            if (!isSame(found[f], earlier[e], ports[e], least)) continue;
            std::int64_t ofPorts = 0;
            for (qsizetype i = 0; i < own.size(); i++) ofPorts += distance(own[i], ports[e][i]);
            matches.push_back({least, ofPorts, e, !hasValuesOf(found[f], earlier[e]), f});
        }
    }
    return matches;
}

std::vector<extractionMethodCore::partner> extractionMethodCore::partnersOf(
    const std::vector<element*>& earlier) const {
    std::vector<match> matches = nearestOf(earlier);
    // Sorted by the fields of match in their declared order: distance, distance of the ports,
    // earlier device, then equal values before other ones. Changing the order of the fields
    // changes who is paired with whom.
    std::sort(matches.begin(), matches.end());
    std::vector<partner> result(earlier.size());
    std::vector<bool> isKnown(found.size());
    // Several films may lie between the same contacts: of those that are equally near, each has one of its own before
    // any is a copy.
    for (auto next = matches.begin(); next != matches.end();) {
        const auto first = next;
        next = std::find_if(first, matches.end(),
                            [first](const match& m) { return m.away != first->away || m.ofPorts != first->ofPorts; });
        // The first round pairs earlier devices with found ones that are still free, the second
        // makes copies of those already taken. If two earlier devices lie on one found device, the
        // first becomes asBefore and the other asAnother.
        for (const again is : {asBefore, asAnother})
            for (auto m = first; m != next; ++m) {
                if (result[m->earlier].is != missing || isKnown[m->found] != (is == asAnother)) continue;
                // A copy has to have all its ports at exactly the same points. Otherwise the
                // earlier device stays missing, unless a later group has a partner for it.
                if (is == asAnother && m->ofPorts > 0) continue;
                result[m->earlier] = {is, m->found};
                isKnown[m->found] = true;
            }
    }
    return result;
}

std::vector<extractionMethodCore::again> extractionMethodCore::compareWith(const std::vector<element*>& earlier) {
    std::vector<again> result;
    std::vector<device*> now;
    for (const partner& p : partnersOf(earlier)) {
        result.push_back(p.is);
        // These pointers lead into found, so nothing may be added to it until the names are taken
        // over.
        now.push_back(p.is == asBefore ? &found[p.found] : nullptr);
    }
    QSet<QString> given;
    for (std::size_t e = 0; e < earlier.size(); e++) {
        if (!now[e]) continue;
        takeOver(*now[e], earlier[e]);
        if (given.contains(now[e]->name)) now[e]->name.clear();  // a copy has the name of the first one
        given.insert(now[e]->name);
    }
    // Names are given out after the takeovers, to new devices and to those whose doubled name was
    // cleared above.
    deviceNames names(searched, comp->prefix);
    for (device& d : found)
        if (d.name.isEmpty()) d.name = names.unused();
    return result;
}

// As netlists are compared: a component may write its values otherwise by now, or measure more of them.
bool extractionMethodCore::agreesWith(const device& d, element* earlier) const {
    netListDevice before, now;
    for (componentParameter p : earlier->getParameter()) {
        // Old names are translated first, because isMeasured knows only the names that the
        // settings use now.
        p.name = comp->renamedParameters.value(p.name, p.name);
        if (isMeasured(p.name)) before.parameters += p;
    }
    now.parameters = d.parameters;
    return before == now;
}

std::vector<extractionMethodCore::sight> extractionMethodCore::look(const std::vector<element*>& earlier) {
    std::vector<sight> result;
    // One entry for each found device, in the same order, so that the index of a partner fits both
    // lists.
    for (const device& d : found) result.push_back({.extent = d.extent});
    const std::vector<partner> partners = partnersOf(earlier);
    for (std::size_t i = 0; i < earlier.size(); i++) {
        // Copies and missing ones get no entry of their own. A caller notices them by their
        // absence from the results.
        if (partners[i].is != asBefore) continue;
        const device& d = found[partners[i].found];
        sight& s = result[partners[i].found];
        s.earlier = earlier[i];
        const bool isInPlace = !d.hasShape || rectangle::contains(d.extent, placeOf(portsOf(earlier[i], d.ports)));
        // A device placed by hand counts as unchanged without further tests. For the others the
        // connections are asked for last, only when place and values already agree.
        s.isAsBefore = !isFoundBySearch(earlier[i]) ||
                       (isInPlace && agreesWith(d, earlier[i]) && hasConnectionsOf(int(partners[i].found), earlier[i]));
    }
    for (std::size_t f = 0; f < found.size(); f++) {
        // A device that has an earlier one is taken as conducting, so conducts is asked only about
        // new ones.
        result[f].conducts = result[f].earlier || conducts(int(f));
        result[f].joined = joinedNodes(int(f));
    }
    return result;
}

QString extractionMethodCore::nameAt(const QRect& extent) const {
    netListDevice found;
    found.cellname = comp->getName();
    found.place = middle(rectangle::lower(extent), rectangle::upper(extent));
    return found.shownName(drawing->userunits);
}

void extractionMethodCore::takeOver(device& d, element* earlier) const {
    d.name = earlier->getDeviceName();
    d.properties = earlier->properties;
    // Values that still are what the library gave aren't taken over, so that a default changed in
    // the component since then reaches the device.
    const QStringList unchanged = valuesOfLibrary(earlier);
    for (const componentParameter& value : earlier->getParameter()) {
        const QString name = comp->renamedParameters.value(value.name, value.name);
        // Measured values come from the present layout and not from the earlier device. The
        // comparison with the library uses the old name, under which the value was stored.
        if (isMeasured(name) || unchanged.contains(value.name + '=' + value.getValue())) continue;
        for (componentParameter& p : d.parameters) {
            if (p.name != name) continue;
            // Copies the whole parameter and then puts the present name back, since the earlier
            // one may carry a name that was changed since.
            p = value;
            p.name = name;
        }
    }
}

void extractionMethodCore::placeFound() {
    // Kept with each placed device in the form name=value, the same in which takeOver compares.
    // Measured values are left out, as they differ from device to device.
    QStringList ofLibrary;
    for (const componentParameter& p : parametersWith({}))
        if (!isMeasured(p.name)) ofLibrary += p.name + '=' + p.getValue();
    for (const device& d : found) {
        abortCheck::now();
        element* const e =
            raziveWindow->extractionTool->placeExtractedDevice(comp, d.ports, d.layers, d.points, d.parameters, d.name);
        if (!e) continue;
        if (!d.properties.isEmpty()) {
            // The earlier properties come first, and name and parameters are set after them, so
            // that old values can't replace those of this search.
            e->properties = d.properties;
            e->clearNode();
            e->setDeviceName(d.name);
            e->setParameter(d.parameters);
        }
        setFoundBySearch(e, ofLibrary);
    }
}
