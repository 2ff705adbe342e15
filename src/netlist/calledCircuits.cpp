/*
 * Finds the circuits that devices call, and follows the calls downwards. circuitOf() reduces a
 * device to a name, which circuitNamed() looks up in the included files and in the store.
 * circuitsBelow() repeats this for each circuit it reaches, and the global nodes are gathered from
 * its list. The deck goes along because an included circuit has no includes of its own to search.
 */
#include "netlist/calledCircuits.h"

#include "netlist/files/includedFiles.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/spiceWord.h"
#include "netlist/netListStore.h"

#include <QSet>

#include <algorithm>

QString circuitName(const netListDevice& device) {
    const QString& name = device.netlistName();
    const qsizetype blank = name.indexOf(u' ');
    const bool isElement = blank == 1 && spiceNodesOf(name[0]).least > 0 && !device.isIncluded;  // "M nmos w=2u"
    // "inv w=2u" of an ordered device gives "inv", while "M nmos w=2u" stays whole. Without a
    // blank, left(-1) returns the entire name.
    return device.isOrdered && !isElement && name.contains(u'=') ? name.left(blank) : name;
}

QString layoutCellOf(const netListDevice& device) {
    if (!device.libraryCell.isEmpty()) return device.cellname;
    return spiceLetterOf(device).isNull() ? circuitName(device) : device.cellname.section(u' ', 1, 1);
}

const netList* circuitNamed(const QString& name, const netList& caller, netListStore& netlists) {
    const auto included = [&caller](const QString& word) {
        return caller.included ? caller.included->find(word) : nullptr;
    };
    const netList* const elsewhere = included(name);
    // Other decks may have brought a circuit of that name.
    if (elsewhere && !caller.cellsOfFile.contains(name, Qt::CaseInsensitive)) return elsewhere;
    // When the caller's file defines the name itself, the store goes before the includes. The
    // SPICE form of the name is tried only after both have failed.
    const netList* const own = netlists.find(caller.origin, name);
    return own ? own : elsewhere ? elsewhere : included(spiceWord(name));
}

const netList* circuitOf(const netListDevice& device, const netList& caller, netListStore& netlists) {
    return circuitNamed(circuitName(device), caller, netlists);
}

netList inDeck(netList circuit, const netList& deck) {
    if (circuit.included || !deck.included) return circuit;
    circuit.included = deck.included;
    // The circuit's own models stay last, since later ones count before others of the same name.
    circuit.modelsOfFile = deck.modelsOfFile + deck.models + circuit.modelsOfFile;
    return circuit;
}

// What is included knows nothing of other files: the deck does.
std::vector<const netList*> circuitsBelow(const netList& top, const netList& deck, netListStore& netlists) {
    QSet<QString> called;
    std::vector<const netList*> circuits{&top};
    // Counts by index because push_back may move the vector's contents, which would invalidate
    // iterators.
    for (std::size_t i = 0; i < circuits.size(); i++) {
        const netList& circuit = *circuits[i];
        for (const netListDevice& device : circuit.devices) {
            // Following each cell name once ends the loop even when circuits call each other in a
            // circle.
            if (called.contains(device.cellname)) continue;
            called.insert(device.cellname);
            const netList* const next = circuitOf(device, circuit.included ? circuit : deck, netlists);
            if (next) circuits.push_back(next);
        }
    }
    return circuits;
}

QStringList globalNodesIn(const netList& top, const netList& deck, netListStore& netlists) {
    QStringList names;
    // A port is left out, since the pins of a call show it. Several circuits can have the same
    // global node, which is listed once.
    for (const netList* circuit : circuitsBelow(top, deck, netlists))
        for (const netListNode& node : circuit->nodes)
            if (node.kind == netListNode::global && !circuit->isPort(node) && !names.contains(node.name))
                names += node.name;
    return names;
}

QHash<QString, QStringList> globalNodesInCalls(const netList& deck, netListStore& netlists) {
    QHash<QString, QStringList> names;
    for (const netListDevice& device : deck.devices) {
        if (names.contains(device.cellname)) continue;
        const netList* const called = circuitOf(device, deck, netlists);
        // A call that leads to no circuit gets an empty list, so the hash has a key for each
        // called cell.
        names.insert(device.cellname, called ? globalNodesIn(*called, deck, netlists) : QStringList());
    }
    return names;
}
