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
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "macro/string.h"

#include <QMultiHash>
#include <QSet>

#include <algorithm>
#include <cmath>
#include <tuple>

extractionMethodCore::extractionMethodCore(component* comp, razive* raziveWindow, drawingField* drawing)
    : raziveWindow(raziveWindow),
      drawing(drawing),
      comp(comp),
      deviceParameterMap(readLines(comp->extractionDeviceParameter)),
      parameterMap(readLines(comp->extractionParameter)) {}

// --- The settings ---

QMap<QString, QString> extractionMethodCore::readLines(const QString& text) {
    QMap<QString, QString> map;
    for (const QString& line : text.split('\n')) {
        const qsizetype equals = line.indexOf('=');
        if (equals > 0 && line[0] != '#') map.insert(line.left(equals).trimmed(), line.mid(equals + 1).trimmed());
    }
    return map;
}

QString extractionMethodCore::sci(double v) { return QString::number(v, v != 0 && std::abs(v) < 0.001 ? 'e' : 'f', 5); }

QString extractionMethodCore::eng(double v) { return pseudoClasses::string().setEng(v); }

static double number(const QString& text) { return pseudoClasses::string(text).toDoubleFromEng(); }

double extractionMethodCore::getDouble(const QString& key) const { return number(getParameter(key)); }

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
        if (!entry.key().startsWith(prefix) || open < 1 || close < open) continue;
        const int layer = layerNamed(entry.key().mid(open + 1, close - open - 1));
        if (layer >= 0) values[layer] = number(entry.value());
    }
    return values;
}

QStringList extractionMethodCore::getPorts(int count) const {
    QStringList names = getParameter("ports").split(',');
    if (count <= 0) return names;
    names = names.mid(0, count);
    while (names.size() < count) names.append("port" + QString::number(names.size() + 1));
    return names;
}

// --- The layout ---

const layerShapes& extractionMethodCore::shapesOf(cell* c, int layer) {
    if (const auto found = known.find({c, layer}); found != known.end()) return found->second;
    const markersAside aside(drawing->markers.below(c));
    return known.try_emplace({c, layer}, c, layer).first->second;
}

bool extractionMethodCore::hasConnectedPoint(element* e, int layer, QPoint* point) {
    if (layer < 0) return false;
    const layerShapes& shapes = shapesOf(drawing->currentCell, layer);
    const int found = shapes.touching(e);
    if (found < 0) return false;
    const QPoint from = e->getPoints().value(0);
    const pointArray corners = shapes[found]->getPoints();
    *point = *std::min_element(corners.begin(), corners.end(), [from](QPoint a, QPoint b) {
        return element::distance(a, from) < element::distance(b, from);
    });
    return true;
}

void extractionMethodCore::combine(const char* operation, cell* source, int layerA, int layerB, cell* target, int layer,
                                   int layerC, int layerD) {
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
    if (manager.failed())
        problem = extractionModule::tr("Devices may be missing: a part of the layers could not be combined.");
}

// --- The devices ---

QString extractionMethodCore::missingLayer() const {
    for (auto setting = parameterMap.begin(); setting != parameterMap.end(); ++setting)
        if (setting.key().startsWith("layer") && layerNamed(*setting) < 0) return *setting;
    return {};
}

bool extractionMethodCore::isHindered() const {
    return !problem.isEmpty() || (found.empty() && !missingLayer().isNull());
}

QString extractionMethodCore::getProblem() const {
    if (!problem.isEmpty()) return problem;
    if (!found.empty()) {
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

void extractionMethodCore::place(const QStringList& ports, const QList<int>& layers, const pointArray& points,
                                 const QMap<QString, QString>& values) {
    abortCheck::now();
    QList<componentParameter> parameters = comp->getParameters();
    for (componentParameter& p : parameters) {
        QString text = deviceParameterMap.value(p.name);
        if (text.isEmpty()) continue;
        for (auto value = values.begin(); value != values.end(); ++value) text.replace(value.key(), value.value());
        if (p.type == componentParameter::isDouble)
            p.doubleValue = number(text);
        else if (p.type == componentParameter::isInt)
            p.intValue = qRound(number(text));
        else
            p.setString(text);
    }
    found.push_back({ports, layers, points, parameters});
}

static std::int64_t distance(QPoint a, QPoint b) {
    return std::abs(std::int64_t(a.x()) - b.x()) + std::abs(std::int64_t(a.y()) - b.y());
}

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

// Those with the most ports in their old places go first, then the nearest. In a row of transistors, the ports of one
// jump to another contact when its neighbour comes or goes: two that stay are enough.
std::vector<extractionMethodCore::again> extractionMethodCore::compareWith(const std::vector<element*>& earlier) {
    std::vector<again> result(earlier.size(), missing);
    const auto along = [](const pointArray& ports) { return std::int64_t(ports[0].x()) + ports[0].y(); };
    std::vector<pointArray> places;
    std::multimap<std::int64_t, std::size_t> sorted;
    QMultiHash<QPoint, std::size_t> atPort;
    for (std::size_t i = 0; i < earlier.size() && !found.empty(); i++) {
        places.push_back(portsOf(earlier[i], found[0].ports));
        if (places[i].size() != found[0].points.size()) continue;
        sorted.emplace(along(places[i]), i);
        for (QPoint port : std::as_const(places[i])) atPort.insert(port, i);
    }
    std::vector<std::tuple<qsizetype, std::int64_t, std::size_t, std::size_t>> pairs;
    for (std::size_t f = 0; f < found.size(); f++) {
        const pointArray& ports = found[f].points;
        const std::int64_t size = distance(ports.first(), ports.value(1, ports.first())), at = along(ports);
        const auto compare = [&](std::size_t e) {
            qsizetype elsewhere = 0;
            std::int64_t moved = 0;
            for (qsizetype i = 0; i < ports.size(); i++) {
                elsewhere += ports[i] != places[e][i];
                moved = std::max(moved, distance(ports[i], places[e][i]));
            }
            const bool isNear = moved < size || ports.size() - elsewhere >= 2;
            if (moved == 0 || (isNear && isFoundBySearch(earlier[e]))) pairs.emplace_back(elsewhere, moved, f, e);
        };
        const auto end = sorted.upper_bound(at + size);
        for (auto near = sorted.lower_bound(at - size); near != end; ++near) compare(near->second);
        for (QPoint port : ports)
            for (auto [i, last] = atPort.equal_range(port); i != last; ++i) compare(*i);
    }
    std::sort(pairs.begin(), pairs.end());
    std::vector<bool> isKnown(found.size());
    for (const auto& [elsewhere, moved, f, e] : pairs) {
        if (result[e] != missing) continue;
        if (!isKnown[f]) {
            result[e] = asBefore;
            isKnown[f] = true;
            takeOver(found[f], earlier[e]);
        } else if (moved == 0) {
            result[e] = asAnother;
        }
    }
    nameFound();
    return result;
}

void extractionMethodCore::takeOver(device& d, element* earlier) const {
    d.name = earlier->getDeviceName();
    d.properties = earlier->properties;
    for (const componentParameter& value : earlier->getParameter()) {
        const QString name = comp->renamedParameters.value(value.name, value.name);
        if (deviceParameterMap.value(name).contains('$')) continue;
        for (componentParameter& p : d.parameters) {
            if (p.name != name) continue;
            p = value;
            p.name = name;
        }
    }
}

// No new device gets the name of one that was there before.
void extractionMethodCore::nameFound() {
    QSet<QString> used, given;
    for (element* e : drawing->currentCell->elements())
        if (e->isCellref()) used.insert(e->getDeviceName());
    int number = 0;
    for (device& d : found) {
        if (!d.name.isEmpty() && !given.contains(d.name)) {  // a copy has the name of the first one
            given.insert(d.name);
            continue;
        }
        do d.name = comp->prefix + QString::number(++number);
        while (used.contains(d.name));
    }
}

void extractionMethodCore::placeFound() {
    for (const device& d : found) {
        abortCheck::now();
        element* const e =
            raziveWindow->extractionTool->placeExtractedDevice(comp, d.ports, d.layers, d.points, d.parameters, d.name);
        if (!e) continue;
        if (!d.properties.isEmpty()) {
            e->properties = d.properties;
            e->clearNode();
            e->setDeviceName(d.name);
            e->setParameter(d.parameters);
        }
        setFoundBySearch(e);
    }
}
