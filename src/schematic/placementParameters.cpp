/*
 * Reads and changes the values of a placed component and hands them to it for its netlist and
 * model. Values stand in a list that find() searches by name, while devicename and cellname are
 * members of their own. Writing goes through an index: findParameter() turns a name into one, and
 * addParameter() stores the value there. For the netlist, the values are first resolved into plain
 * strings in a copy, so the placement keeps its expressions.
 */
#include "components/component.h"
#include "netlist/files/netListChars.h"
#include "schematic/componentPlacement.h"

#include <algorithm>

// This name is no entry of the list, so lookups have to test for it before they search.
static bool isDevicename(const QString& name) { return name == u"devicename"; }

// A negative type accepts any. Of two entries with the same name and a fitting type, the first
// wins. The pointer leads into the list and is good only until that changes.
const componentParameter* componentPlacement::find(const QString& name, int type) const {
    for (const componentParameter& parameter : parameters)
        if (parameter.name == name && (type < 0 || parameter.type == type)) return &parameter;
    return nullptr;
}

// Gives the place in the list, -1 for the device's name and -2 for an unknown one. The third entry
// gives 2, as the distance from the start of the data.
int componentPlacement::findParameter(const QString& name) const {
    if (isDevicename(name)) return -1;
    const componentParameter* found = find(name);
    return found ? int(found - parameters.constData()) : -2;
}

// An index outside the list, such as -2, changes nothing.
void componentPlacement::addParameter(int index, const QString& value) {
    if (index == -1) devicename = value;
    if (index >= 0 && index < parameters.size()) parameters[index].setString(value);
}

// Changes only what exists: an unknown name becomes -2 and is dropped.
void componentPlacement::setParameter(const QString& name, const QString& value) {
    addParameter(findParameter(name), value);
}

void componentPlacement::addParameter(const QString& name, const QString& value) {
    int index = findParameter(name);
    if (index == -2) {
        // Taken before the list grows, so it is the index of the new entry: with three entries it
        // is 3.
        index = int(parameters.size());
        parameters.emplaceBack();
        parameters.last().name = name;
    }
    addParameter(index, value);
}

// An unknown name gives the same empty text as an empty value; existParameter() tells them apart.
QString componentPlacement::getParameter(const QString& name) const {
    if (isDevicename(name)) return devicename;
    if (name == u"cellname") return cellname;
    const componentParameter* found = find(name);
    return found ? found->getValue() : QStringLiteral("");
}

// An entry of another type counts as not found, so -1 may also be a stored value.
int componentPlacement::getIntParameter(const QString& name) const {
    const componentParameter* found = find(name, componentParameter::isInt);
    return found ? found->intValue : -1;
}

double componentPlacement::getDoubleParameter(const QString& name) const {
    const componentParameter* found = find(name, componentParameter::isDouble);
    return found ? found->doubleValue : 0;
}

bool componentPlacement::existParameter(const QString& name) const { return find(name); }

// The exact spelling goes first, so that names differing only in case stay distinct. Otherwise "w"
// finds "W", and an unknown name comes back as it was.
QString componentPlacement::spelledParameter(const QString& name) const {
    if (existParameter(name)) return name;
    const auto known = std::ranges::find_if(
        parameters, [&](const componentParameter& p) { return p.name.compare(name, Qt::CaseInsensitive) == 0; });
    return known == parameters.end() ? name : known->name;
}

componentParameter componentPlacement::getComponentParameter(const QString& name) const {
    const componentParameter* found = find(name);
    return found ? *found : componentParameter();
}

QList<componentParameter> componentPlacement::getParsedParameter() const {
    QList<componentParameter> values = parameters;
    for (qsizetype i = 0; i < parameters.size(); i++) {
        values[i].parse = false;
        values[i].type = componentParameter::isString;
        // Resolved from the original list, not from the copy, whose earlier entries are strings by
        // now.
        values[i].setString(parameters.at(i).getParsedValue(this));
    }
    return values;
}

QString componentPlacement::getParameter() const {
    QString text;
    for (const componentParameter& parameter : parameters) {
        const QString value = parameter.getExactValue();
        // Only a value with a space is quoted: 5 gives w=5, and 5 u gives w="5 u", each followed
        // by a space.
        text += parameter.name + (value.contains(u' ') ? "=\"" + value + "\" " : '=' + value + ' ');
    }
    return text;
}

void componentPlacement::clearCache() {
    // Without as_const, the loop could detach a shared list and copy it.
    for (const componentParameter& parameter : std::as_const(parameters)) parameter.clearCache();
}

QString componentPlacement::getNetlist(const QString& format, const netListChars& chars, const QString& name) const {
    // An empty name stands for the placement's own; without a component the result is empty.
    return comp ? comp->getNetlist(format, chars, getParsedParameter(), name.isEmpty() ? devicename : name) : QString();
}

QString componentPlacement::getModel(const QString& format, const netListChars& chars, const QString& name) const {
    return comp ? comp->getModel(format, chars, getParsedParameter(), name.isEmpty() ? devicename : name) : QString();
}
