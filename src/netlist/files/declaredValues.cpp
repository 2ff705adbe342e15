/*
 * Finds the numbers behind the parameters of circuits, from their defaults and from the calls that
 * set them. A call's values are in the names of its caller, so ofCircuit asks namesIn for these,
 * which asks ofCircuit for the caller, and so on upwards. Results are kept from the first request
 * on. Each entry is made before it is filled, so a circuit that is met again on this way finds an
 * unfinished one, and the recursion ends.
 */
#include "netlist/files/declaredValues.h"

#include "netlist/calledCircuits.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netListStore.h"

#include <algorithm>

// Empty for what is no number.
static QString numberOf(const QString& value, const declaredValues::values& names) {
    // With 15 digits, rounding doesn't make a difference: 0.1+0.2 and 0.3 both give "0.3".
    // ofCircuit compares these texts.
    const std::optional<double> number = computed(value, names);
    return number ? QString::number(*number, 'g', 15) : QString();
}

declaredValues::values declaredValues::defaultsOf(const netList& circuit) const {
    values numbers;
    if (circuit.parameters.isEmpty()) return numbers;
    const values names = namedValues(circuit, deck());
    for (const componentParameter& p : spiceParameters(circuit.parameters))
        if (const QString number = numberOf(p.getValue(), names); !number.isEmpty())
            numbers.insert(p.name.toLower(), number);
    return numbers;
}

const declaredValues::values& declaredValues::defaultsIn(const netList& circuit) {
    // The address is the key. A std::map leaves its entries in place, so the returned reference
    // holds while others are added.
    const auto [entry, isNew] = defaults.try_emplace(&circuit);
    if (isNew) entry->second = defaultsOf(circuit);
    return entry->second;
}

// Only SPICE has no case.
QString declaredValues::keyOf(const QString& circuit) const { return top.included ? circuit.toLower() : circuit; }

// Whoever calls the top may be anywhere. What stands below it is compared as it is called there.
void declaredValues::findCalls() {
    QHash<QString, std::vector<call>> below;
    const auto add = [this](const netList& caller, auto* found) {
        // Pointers to callers and devices are kept, so the netlists must not change or go while
        // this object is in use.
        for (const netListDevice& device : caller.devices)
            (*found)[keyOf(circuitName(device))].push_back({&caller, &device});
    };
    for (const auto& n : netlists.all())
        if (n->origin == top.origin) add(*n, &calls);
    for (const netList* circuit : circuitsBelow(top, top, netlists)) add(*circuit, &below);
    // For a circuit that has calls in both, insert replaces the whole list, so those below the top
    // count alone.
    calls.insert(below);
}

// What is included knows nothing of other files.
const netList* declaredValues::deck() const { return top.included ? &top : nullptr; }

// What a caller declares may go on to what it calls.
const declaredValues::values& declaredValues::namesIn(const netList& caller) {
    const auto [entry, isNew] = names.try_emplace(keyOf(caller.cellname));
    if (!isNew) return entry->second;
    entry->second = namedValues(caller, deck());
    // Goes in last, so that the number on which the calls agree wins over one of the same name
    // from namedValues.
    entry->second.insert(ofCircuit(caller));
    return entry->second;
}

const declaredValues::values& declaredValues::ofCircuit(const netList& circuit) {
    const QString key = keyOf(circuit.cellname);
    const auto [entry, isNew] = known.try_emplace(key);
    if (!isNew || circuit.parameters.isEmpty()) return entry->second;
    if (calls.isEmpty()) findCalls();
    const values byDefault = defaultsOf(circuit);
    for (const componentParameter& p : spiceParameters(circuit.parameters)) {
        const QString name = p.name.toLower();
        const auto isIt = [&name](const componentParameter& own) { return own.name.toLower() == name; };
        // Holds the different numbers of all calls. With w=1u and w=2u there are two, and w gets
        // none; a call that doesn't set w counts with the default. A value that can't be computed
        // is an empty text: alone it gives nothing, and beside a number it makes two.
        QSet<QString> numbers;
        for (const call& c : calls.value(key)) {
            const auto own = std::ranges::find_if(c.device->parameters, isIt);
            const bool isTold = own != c.device->parameters.end();
            numbers.insert(isTold ? numberOf(own->getValue(), namesIn(*c.caller)) : byDefault.value(name));
        }
        const QString number = numbers.isEmpty() ? byDefault.value(name) : *numbers.begin();
        if (numbers.size() < 2 && !number.isEmpty()) entry->second.insert(name, number);
    }
    return entry->second;
}
