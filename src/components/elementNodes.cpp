/*
 * Stores the device name, component, parameters and node connections of an element in its property
 * list, under the numbers below, and reads them back by scanning that list. Setters of a single
 * value overwrite the first property with the number or append one. Parameters are cleared and
 * appended anew, and connections may share a number. The free functions let elements follow
 * components that were moved or renamed.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/movedComponent.h"
#include "database/element.h"

// Device, component and node of an element are properties with numbers of their own. A component's name and library
// and its parameters may also stand under a text that holds the number; nodes and connections may not.
namespace {

// The ranges mustn't overlap: clearParameter() removes whatever lies from 100 to 999, and
// clearNode() numeric keys from 100000 up.
enum number {
    deviceName = 10,
    componentName = 20,
    componentLibrary = 30,
    firstParameter = 100,  // names at even, values at odd numbers
    lastParameter = 999,
    node = 100000,  // connection n of a reference is node + n
};

template <typename test>
void removeProperties(elementProperties& properties, test matches) {
    // Asks first, so that edit() is called only when there is something to remove.
    if (std::any_of(properties.begin(), properties.end(), matches)) properties.edit().removeIf(matches);
}

// With numeric set, a text key that holds the number doesn't count. The pointer leads into the
// list and holds only until that changes.
const propertyItem* findProperty(const elementProperties& properties, int wanted, bool numeric) {
    for (const propertyItem& item : properties)
        if ((!numeric || item.isNum()) && item.getNum() == wanted) return &item;
    return nullptr;
}

// Writes the first property with the number, or a new one at the end.
template <typename value>
void setProperty(elementProperties& properties, int wanted, bool numeric, const value& v) {
    const propertyItem* item = findProperty(properties, wanted, numeric);
    if (!item) return properties.append(propertyItem(wanted, v));
    // The index is taken before edit(), which may move the items; the pointer isn't used after it.
    const qsizetype i = item - properties.list().constData();
    properties.edit()[i].setValue(v);
}

}  // namespace

QString element::getDeviceName() {
    const propertyItem* item = findProperty(properties, deviceName, false);
    return item ? item->getValueString() : QString();
}

void element::setDeviceName(QString name) { setProperty(properties, deviceName, false, name); }

void element::removeDeviceName() {
    removeProperties(properties, [name = QString::number(deviceName)](auto& p) { return p.getString() == name; });
}

component* element::getComponent() {
    QString name, library;
    for (const propertyItem& item : properties) {
        if (item.getNum() == componentName) name = item.getValueString();
        if (item.getNum() == componentLibrary) library = item.getValueString();
    }
    // A name without a library is still looked up, with an empty library; without a name there is
    // no component.
    return name.isEmpty() ? nullptr : components::findPlaced(name, library);
}

void element::setComponent(component* c) {
    if (!c) return clearComponent();
    setProperty(properties, componentName, false, c->getName());
    setProperty(properties, componentLibrary, false, c->getLibraryBase());
}

// Binds the element to the moved component if it names the old one by both name and library. The
// result tells the caller whether the element was changed, and so whether its design was.
bool followMovedComponent(element* e, const QString& oldName, const QString& oldLibrary, component* moved) {
    const propertyItem* name = findProperty(e->properties, componentName, false);
    const propertyItem* library = findProperty(e->properties, componentLibrary, false);
    if (!name || !library || name->getValueString() != oldName ||
        !components::isSameLib(library->getValueString(), oldLibrary))
        return false;
    e->setComponent(moved);
    return true;
}

// Gives library/name for a component that can't be found. The result is empty if the element names
// none, if it is found, or if it belongs to the internal library.
QString missingComponentOf(element* e) {
    const propertyItem* name = findProperty(e->properties, componentName, false);
    const propertyItem* library = findProperty(e->properties, componentLibrary, false);
    if (!name || !library || library->getValueString() == components::internalLibrary || e->getComponent()) return {};
    return components::getLibBase(library->getValueString()) + '/' + name->getValueString();
}

void followRenamedBlocks(element* e, const QHash<QString, QString>& names) {
    const propertyItem* name = findProperty(e->properties, componentName, false);
    const propertyItem* library = name ? findProperty(e->properties, componentLibrary, false) : nullptr;
    if (!library || library->getValueString() != components::internalLibrary) return;
    // One lookup for each element, so names that are swapped, a to b and b to a, come out right.
    if (const auto now = names.constFind(name->getValueString()); now != names.constEnd())
        setProperty(e->properties, componentName, false, *now);
}

void element::clearComponent() {
    removeProperties(properties, [](const propertyItem& item) {
        return item.getNum() == componentName || item.getNum() == componentLibrary;
    });
}

// Parameter i has its name at 100 + 2i and its value behind it.
QList<componentParameter> element::getParameter() {
    QList<componentParameter> list;
    for (const propertyItem& item : properties) {
        const int n = item.getNum() - firstParameter;
        if (n < 0 || item.getNum() > lastParameter) continue;
        // The properties may come in any order, so the list grows as needed: 105 gives n = 5, the
        // value of parameter 2, and a size of 3. Gaps keep default parameters.
        if (list.size() <= n / 2) list.resize(n / 2 + 1);
        if (n % 2)
            list[n / 2].setString(item.getValueString());
        else
            list[n / 2].name = item.getValueString();
    }
    return list;
}

void element::setParameter(QList<componentParameter> list) {
    // Needed because the loop appends without looking for numbers already in use.
    clearParameter();
    int n = firstParameter;
    // There is room for (999 + 1 - 100) / 2 = 450 parameters. More are dropped, as their numbers
    // would leave the range that getParameter() and clearParameter() cover.
    for (const componentParameter& p : list.first(std::min<qsizetype>(list.size(), (lastParameter + 1 - n) / 2))) {
        properties.append(propertyItem(n++, p.name));
        properties.append(propertyItem(n++, p.getValue()));
    }
}

void element::clearParameter() {
    removeProperties(properties, [](const propertyItem& item) {
        return item.getNum() >= firstParameter && item.getNum() <= lastParameter;
    });
}

void element::setNode(int n) { setProperty(properties, node, true, n); }

// Removes the connections of each n, not just the one that setNode() writes.
void element::clearNode() {
    removeProperties(properties, [](const propertyItem& item) { return item.isNum() && item.getNum() >= node; });
}

int element::getNode() { return connectTo(0); }

// Finds all nodes of connection n, where connectTo() gives only the first.
QList<int> element::getNodes(int n) {
    QList<int> found;
    for (const propertyItem& item : properties)
        if (item.isNum() && item.getNum() == node + n) found.append(item.getValueInt());
    return found;
}

// Appends without a search, so a second call for the same n adds a node and replaces nothing.
void element::connectNodes(int n, int to) { properties.append(propertyItem(node + n, to)); }

int element::connectTo(int n) {
    const propertyItem* item = findProperty(properties, node + n, true);
    return item ? item->getValueInt() : -1;
}

// The reverse of connectTo(): a property 100003 with the value 7 gives 3 for node 7. The first
// match counts, and -1 means none.
int element::connectFrom(int to) {
    for (const propertyItem& item : properties)
        if (item.isNum() && item.getNum() >= node && item.getValueInt() == to) return item.getNum() - node;
    return -1;
}

// Pairs of connection and node, in the order of the list; one connection may occur several times.
QList<std::pair<int, int>> element::getConnections() {
    QList<std::pair<int, int>> found;
    for (const propertyItem& item : properties)
        if (item.isNum() && item.getNum() >= node) found.append({item.getNum() - node, item.getValueInt()});
    return found;
}
