/*
 * Replaces the call of a circuit that holds a single element by that element. onlyElementIn
 * follows nested circuits of one device down to the element. elementIn then goes the same way: at
 * each level toldValues puts the numbers of the call into the device, and on the way back the pins
 * move to nodes of the caller.
 */
#include "netlist/comparison/calledElement.h"

#include "netlist/calledCircuits.h"
#include "netlist/comparison/comparisonRun.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceValue.h"

#include <QRegularExpression>

#include <algorithm>

toldValues::toldValues(const netListDevice& call, const netList& circuit, const netList& caller, comparisonRun& run)
    : outer(run.declared.namesIn(circuit)) {
    const QHash<QString, QString>& outside = run.declared.namesIn(caller);
    // Defaults of the circuit come first, so that values of the call replace them under the same
    // name in small letters. An m that the circuit doesn't declare is no such value: it goes into
    // times.
    for (const componentParameter& p : spiceParameters(circuit.parameters))
        names.insert(p.name.toLower(), p.getValue());
    for (const componentParameter& p : call.parameters) {
        const QString name = p.name.toLower(), value = p.getValue();
        const std::optional<double> number = computed(value, outside);
        const QString told = number ? QString::number(*number, 'g', 15) : value;
        if (name == u"m" && !names.contains(name))
            times = told;
        else
            names.insert(name, told);
    }
}

QString toldValues::valueOf(const QString& text) const {
    const std::optional<double> number = computed(text, {}) ? std::nullopt : computed(text, names, outer);
    return number ? QString::number(*number, 'g', 15) : text;
}

void toldValues::putInto(netListDevice* device) const {
    const bool isElement = !spiceLetterOf(*device).isNull();
    if (isElement) *device = asRead(*device);
    // Splits the text at its first name with an equals sign: nch w=2u l=1u gives nch as first,
    // then w and l as values.
    static const QRegularExpression named("(?:^|\\s)[\\w.]+\\s*=");
    const QString text = isElement ? device->cellname.mid(2) : QString();
    const auto match = named.match(text);
    QString first = (match.hasMatch() ? text.left(match.capturedStart()) : text).trimmed();
    QList<componentParameter> values = isElement ? spiceParameters(text.mid(first.size())) : device->parameters;
    for (componentParameter& p : values) p.setString(valueOf(p.getValue()));
    // The count of the call multiplies that of the device: a call with m=2 of a device with m=3
    // gives 6, and 2 if the device has none.
    if (!times.isEmpty()) {
        const auto own = std::ranges::find_if(values, [](const auto& p) { return p.name.toLower() == u"m"; });
        const double before = own == values.end() ? 1 : computed(own->getValue(), {}).value_or(1);
        componentParameter& m = own == values.end() ? values.emplaceBack() : *own;
        m.name = "m";
        m.setString(QString::number(before * computed(times, {}).value_or(1), 'g', 15));
    }
    if (!isElement) {
        device->parameters = values;
        return;
    }
    device->cellname.truncate(2);
    device->cellname += QStringView(u"RCL").contains(device->cellname[0]) ? valueOf(first) : first;
    for (const componentParameter& p : std::as_const(values)) device->cellname += ' ' + p.name + '=' + p.getValue();
}

const netListDevice* onlyElementIn(const netList& circuit, const netList& deck, comparisonRun& run) {
    const netList* inside = &circuit;
    // The limit ends the search where circuits call each other in a ring.
    for (int levels = 0; inside && levels < 100; levels++) {
        if (inside->devices.size() != 1) return nullptr;
        const netListDevice& only = inside->devices[0];
        if (!spiceLetterOf(only).isNull()) return isSpiceSource(only) ? nullptr : &only;
        inside = circuitOf(only, inside->included ? *inside : deck, run.netlists);
    }
    return nullptr;
}

std::optional<netListDevice> elementIn(const netListDevice& call, const netList& caller, const netList& deck,
                                       comparisonRun& run) {
    const netList* const circuit = circuitOf(call, caller.included ? caller : deck, run.netlists);
    if (!circuit || caller.isQucs || !isOneElement(*circuit, deck, run)) return {};
    netListDevice element = circuit->devices[0];
    toldValues(call, *circuit, caller, run).putInto(&element);
    if (spiceLetterOf(element).isNull()) {
        // The element has the numbers of this call by now, and the circuit is its caller, so the
        // pins come back on nodes of the circuit and are moved once more below. isOneElement has
        // made sure that this descent ends.
        const std::optional<netListDevice> inside = elementIn(element, *circuit, deck, run);
        if (!inside) return {};
        element = *inside;
    }
    const QStringList ports = circuit->getPorts();
    for (netListDeviceConnection& pin : element.connections) {
        const QString node = circuit->getNodeName(pin.node);
        const qsizetype port = ports.indexOf(node);
        // A pin on the third port takes the node of the third connection of the call. A name that
        // is no port is looked up in the caller.
        pin.node = port >= 0 && port < call.connections.size() ? call.connections[port].node : caller.getNode(node);
    }
    return element;
}
