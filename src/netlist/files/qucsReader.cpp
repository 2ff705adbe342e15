/*
 * Reads a Qucs netlist line by line into the netlists of `input`. A ".Def:" line starts a new
 * netlist, which gets the devices and statements that follow until ".Def:End" goes back to the one
 * that `outer` has kept.
 */
#include "netlist/files/qucsReader.h"

#include "macro/string.h"
#include "netlist/files/netListLines.h"
#include "netlist/files/qucsWords.h"

void qucsReader::define(const QString& line) {
    outer.push_back(current);
    current = input.netlists.size();
    netList& list = input.netlists.emplace_back();
    list.isQucs = true;
    netListWords words(line);
    // The prefix has five characters, so ".Def:amp" leaves "amp".
    list.cellname = words.next().mid(5);
    while (!words.atEnd()) {
        // The rest is taken before next() moves on, so it still holds the first "name=value".
        const QString rest = words.rest(), port = words.next();
        if (port.indexOf(u'=') > 0) {
            list.parameters = rest;
            break;
        }
        if (!port.isEmpty()) list.addExternalNode(port, list.portCount++);
    }
}

// Type:name, its nodes, and from the first "=" on its values.
void qucsReader::component(const QString& line) {
    netListWords words(line);
    const QString first = words.nextButLast();
    const qsizetype colon = first.indexOf(u':');
    if (colon < 0) {
        if (!words.atEnd()) input.skip("Unsupported Entry", words.rest());
        return;
    }
    netList& list = input.netlists[current];
    netListDevice device{.isOrdered = true};
    device.devicename = first.mid(colon + 1);
    QString values;
    while (!words.atEnd()) {
        const QString rest = words.rest(), word = words.next();
        if (word.indexOf(u'=') > 0) {
            values = rest;
            break;
        }
        if (!word.isEmpty()) device.addConnection(list.addNode(word));
    }
    const QString type = first.left(colon);
    if (type == u"Sub") {
        device.cellname = pseudoClasses::string(values).parameter("Type");
        device.parameters = qucsParameters(values);
        // Type has become the cell name and isn't a value for the circuit.
        device.parameters.removeIf([](const componentParameter& p) { return p.name == u"Type"; });
    } else {
        // "R:R1 a b R=50" gives a device "R1" with two nodes and the cell name "R R=50".
        device.cellname = (type + ' ' + values).trimmed();
    }
    list.devices.append(device);
}

void qucsReader::read() {
    input.first().isQucs = true;
    for (netListLines lines(input.text); !lines.atEnd();) {
        const QString line = lines.next().trimmed();
        if (line.startsWith(u"#")) continue;
        // Tested before ".Def:", which would match this line, too.
        if (line.startsWith(u".Def:End")) {
            if (outer.empty()) continue;
            current = outer.back();
            outer.pop_back();
        } else if (line.startsWith(u".Def:")) {
            define(line);
        } else if (line.startsWith(u'.')) {
            input.netlists[current].models += line;
        } else {
            component(line);
        }
    }
}
