/*
 * Keeps the nodes and devices of a netlist in step with the indexes that find them by name or
 * number. An index gives a place in the list, so appending, renaming and removing have to change
 * both. Names made from a number give way when a caller wants them for a node, and nodeCounter is
 * kept ahead of numbers that callers choose. On top of this, devices and nodes carry a status that
 * follows what the layout has got, and a dump shows it all as text.
 */
#include "netlist/netList.h"

#include "database/scriptHandles.h"
#include "fileio/knownFiles.h"
#include "geometry/rounding.h"
#include "netlist/files/simulatorNames.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <algorithm>
#include <limits>
#include <span>
#include <utility>

bool netList::isOfOpenDesign() const { return !design || design->isOpen || !design->hasFile; }

// The size before appending is the place of the new node, so the indexes are filled first.
void netListNodes::append(const netListNode& node) {
    byName.add(node.name, nodes.size());
    byNumber.add(node.number, nodes.size());
    nodes.append(node);
}

void netListNodes::rename(qsizetype place, const QString& name, bool isNumbered) {
    // The entry has to go while the node still has the old name, as that is its key.
    byName.remove(nodes[place].name, place);
    nodes[place].name = name;
    nodes[place].isNumbered = isNumbered;
    byName.add(name, place);
}

// What lies in their memory from now on are others.
static void endDevices(std::span<netListDevice> devices) {
    for (netListDevice& device : devices) scriptHandles::end(&device);
}

void netListDevices::append(netListDevice device) {
    // At full capacity push_back moves all devices to other memory, so the script handles to them
    // end first. With room left, the addresses stay as they are.
    if (devices.size() == devices.capacity()) endDevices(devices);
    byName.add(device.devicename, size());
    devices.push_back(std::move(device));
}

void netListDevices::rename(qsizetype place, const QString& name) {
    byName.remove(devices[place].devicename, place);
    devices[place].devicename = name;
    byName.add(name, place);
}

// The places must ascend without duplicates: next waits for one place at a time, and one that has
// already passed would block those behind it. With {1, 3} out of five devices, 0, 2 and 4 stay and
// become 0, 1 and 2.
void netListDevices::remove(const std::vector<qsizetype>& places) {
    if (places.empty()) return;
    // Devices behind the first removed one move up, so their handles end too; those before it keep
    // their addresses.
    endDevices(std::span(devices).subspan(std::size_t(places.front())));
    auto next = places.begin();
    qsizetype place = 0;
    std::erase_if(devices, [&](const netListDevice&) {
        const bool goes = next != places.end() && *next == place;
        next += goes;
        place++;
        return goes;
    });
    byName.clear();
    for (qsizetype i = 0; i < size(); i++) byName.add(devices[i].devicename, i);
}

void netList::clear() {
    const QString file = filename;
    *this = {};
    filename = file;
}

int netList::getNode(QString name) const {
    const qsizetype place = nodes.named(name);
    return place < 0 ? -1 : nodes[place].number;
}

QString netList::getNodeName(int number) const {
    const qsizetype place = nodes.numbered(number);
    return place < 0 ? QString() : nodes[place].name;
}

// A word set in nodeWords wins. Otherwise underscores are added while another node has the word as
// its name: n1 becomes n1_.
QString netList::getNodeWord(const QString& name) const {
    if (const auto own = nodeWords.constFind(name); own != nodeWords.constEnd()) return *own;
    QString word = netListWord(name);
    while (word != name && nodes.named(word) >= 0) word += u'_';
    return word;
}

bool netList::isExternalNode(int number) const {
    const qsizetype place = nodes.numbered(number);
    return place >= 0 && nodes[place].kind == netListNode::external;
}

bool netList::hasExternalNodes() const { return std::ranges::any_of(nodes, &netListNode::isNamedOutside); }

QStringList netList::getNodes() const {
    QStringList names;
    for (const netListNode& node : nodes) names += node.name;
    return names;
}

QStringList netList::getExternalNodes() const {
    QStringList names;
    for (const netListNode& node : nodes)
        if (node.kind == netListNode::external) names += node.name;
    return names;
}

// Nodes numbered below portCount are listed whatever their kind. Of equal names the first keeps
// its position.
QStringList netList::getPorts() const {
    QStringList names;
    for (const netListNode& node : nodes)
        if (isPort(node)) names += node.name;
    names.removeDuplicates();
    return names;
}

bool netList::isGround(const netListNode& node) const {
    return simulatorNames::isGround(node.name) || (origin == schematic && node.number == 0);
}

QString netList::numberedName(int number) const {
    QString name = setup::netlistUnnamedNodes + QString::number(number);
    while (nodes.named(name) >= 0) name += u'_';
    return name;
}

// The node still holds the name while numberedName() looks for another, so it can't get the same
// one back: with the prefix n, node 5 goes from n5 to n5_. Names that somebody gave stay.
void netList::freeName(const QString& name) {
    const qsizetype place = nodes.named(name);
    if (place >= 0 && nodes[place].isNumbered) nodes.rename(place, numberedName(nodes[place].number), true);
}

// A number that a caller chose keeps the counter ahead of it.
void netList::appendNode(const netListNode& node) {
    nodes.append(node);
    // Number 7 moves a counter of 3 to 8. The sum saturates, as the largest int has no successor.
    if (node.number >= nodeCounter) nodeCounter = saturatedSum(node.number, 1);
}

int netList::addNode(QString name) {
    // Without this, a node that merely got this name from its number would be taken for the wanted
    // one.
    freeName(name);
    if (const int number = getNode(name); number >= 0) return number;
    // Counting on would overflow. From 0 the loop searches upwards from 1 for a number that is
    // free.
    if (nodeCounter == std::numeric_limits<int>::max()) nodeCounter = 0;
    do nodeCounter++;
    while (containsNode(nodeCounter));
    nodes.append({name, nodeCounter});
    return nodeCounter;
}

QString netList::addNode(int number) {
    if (containsNode(number)) return getNodeName(number);
    const QString name = numberedName(number);
    appendNode({.name = name, .number = number, .isNumbered = true});
    return name;
}

// Another node that was deliberately given this name keeps it, so two nodes can share one; lookups
// by name then find the first.
void netList::addNode(QString name, int number) {
    freeName(name);
    if (const qsizetype place = nodes.numbered(number); place >= 0)
        nodes.rename(place, name);
    else
        appendNode({.name = name, .number = number});
}

void netList::addExternalNode(QString name, int number) {
    addNode(name, number);
    // addNode() has made sure that the number exists, so the place is valid.
    nodes.setKind(nodes.numbered(number), netListNode::external);
}

void netList::mark(const QString& name, int kind) {
    if (const qsizetype place = nodes.named(name); place >= 0) nodes.setKind(place, kind);
}

// The kind stays unmarked, so a later call can name the node again. The isNumbered flag is kept as
// well, and with it whether the name gives way to other nodes.
void netList::setUnknownToInternal(int number, QString name) {
    const qsizetype place = nodes.numbered(number);
    if (place < 0 || nodes[place].kind != netListNode::unmarked || nodes[place].name == name) return;
    freeName(name);
    nodes.rename(place, name, nodes[place].isNumbered);
}

netListDevice* netList::getDevice(int index) {
    return index < 0 || index >= devices.size() ? nullptr : &devices[index];
}

void netList::notePlaced(netListDevice* device) {
    // The old status decides: a second call for a placed device changes nothing, so nodes that
    // were done in the meantime aren't opened again.
    if (std::exchange(device->status, int(netListDevice::placed)) == netListDevice::placed) return;
    for (const netListDeviceConnection& pin : std::as_const(device->connections))
        if (const qsizetype place = nodes.numbered(pin.node); place >= 0 && nodes[place].status == netListNode::done)
            nodes.setStatus(place, netListNode::open);
}

bool netList::needCell(QString name) {
    bool needed = false;
    for (netListDevice& device : devices) {
        if (device.status != netListDevice::notChecked && device.status != netListDevice::notFound) continue;
        // A device without a cell name is looked for by its own name.
        if ((device.cellname.isEmpty() ? device.devicename : device.cellname) != name) continue;
        device.status = netListDevice::found;
        needed = true;
    }
    return needed;
}

// The words stand in the order of the enum values, so origin 1 gives "extracted". A value outside
// the list gives an empty text.
static QString word(int value, std::initializer_list<const char*> words) {
    return value < 0 || value >= int(words.size()) ? QString() : QString(words.begin()[value]);
}

QString netList::getDump() const {
    const QString web = *setup::webAddress ? QString("(%1) ").arg(setup::webAddress) : QString();
    QString text = "#Dump of the Maskwerk " + web + "netlist.\n#This format may change without further notice!\n\n";
    text += "FILENAME\n" + oneLine(filename) + "\nCELLNAME\n" + oneLine(cellname) + "\nORIGIN\n";
    text += word(origin, {"loaded", "extracted", "schematic"}) + "\nDEVICES\n";
    for (const netListDevice& device : devices) {
        // The parenthesis opened here is closed behind the status, as in "R1 (res, found)".
        text += oneLine(device.devicename + " (" + device.cellname) + ", ";
        text += word(device.status, {"not checked", "not found", "netlist exists", "found", "placed"}) + ")\n";
        text += "connections{";
        for (const netListDeviceConnection& pin : device.connections)
            text += oneLine(pin.name) + "->" + QString::number(pin.node) + ' ';
        text += "}\nparameter[";
        for (const componentParameter& parameter : device.allParameters())
            text += ' ' + oneLine(parameter.name + '=' + parameter.getValue());
        text += " ]\n";
    }
    text += "NODES\n";
    for (const netListNode& node : nodes)
        text += oneLine(node.name) + word(node.kind, {"()", "(external)", "(internal)", "(global)"}) + ' ' +
                QString::number(node.number) + '\n';
    return text;
}
