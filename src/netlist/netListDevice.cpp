/*
 * Finds, names and compares the devices of netlists, whether they come from a file or a layout.
 * Pins are looked up in the order in which they were added, so the first match counts, and -1
 * stands for no node. The strength is held apart from the parameters; allParameters() and
 * setAllParameters() join and split the two. operator== asks operator&& whether two devices are of
 * one kind and differentValues() whether their parameters agree, while isWrongCell() judges the
 * cells of a pair apart from that. The netlist's device has to stand on the left, as these tests
 * aren't symmetric.
 */
#include "netlist/netListDevice.h"

#include "components/component.h"
#include "design/extractedDevices.h"
#include "netlist/comparison/comparedValue.h"
#include "netlist/files/lineReader.h"
#include "netlist/files/spiceElements.h"

#include <QRegularExpression>

#include <algorithm>
#include <cmath>

QStringList netListDevice::getConnectionNames() const {
    QStringList names;
    for (const netListDeviceConnection& pin : connections) names += pin.name;
    return names;
}

// The place is in whole database units: (1500, -200) in the cell "inv" with userunits 0.001 gives
// "inv (1.5, -0.2)".
QString netListDevice::shownName(double userunits) const {
    if (!devicename.isEmpty()) return devicename;
    const auto length = [userunits](int l) { return QString::number(l * userunits, 'g', 10); };
    return cellname + " (" + length(place.x()) + ", " + length(place.y()) + ')';
}

// A result of -1 doesn't tell a missing pin from one that is there but open.
int netListDevice::getNode(QString pin) const {
    for (const netListDeviceConnection& c : connections)
        if (c.name == pin) return c.node;
    return -1;
}

// Pins without a number in the placed cell have -1 there, so asking for -1 would find the first of
// those.
int netListDevice::getNodeAround(int inner) const {
    const auto pin = std::ranges::find(connections, inner, &netListDeviceConnection::inner);
    return pin == connections.end() ? -1 : pin->node;
}

bool netListDevice::connected(int node) const {
    return std::any_of(connections.begin(), connections.end(), [node](const auto& pin) { return pin.node == node; });
}

void netListDevice::setNode(int index, QString name) {
    if (index >= 0 && index < connections.size()) connections[index].name = name;
}

// A pin that has a name still uses up its place in names. What goes beyond the shorter of the two
// lists is left as it is.
void netListDevice::nameOpenPins(const QStringList& names) {
    for (qsizetype i = 0; i < std::min(connections.size(), names.size()); i++)
        if (connections[i].name.isEmpty()) connections[i].name = names[i];
}

// Position 3 on a device without pins makes three: the first two stay nameless and open until they
// are set. A pin that was there keeps its name.
void netListDevice::addConnection(int node, int position) {
    if (position < 1) return;
    if (connections.size() < position) connections.resize(position);
    connections[position - 1].node = node;
}

QString netListDevice::removeQuoteSpaces(QString text) {
    bool quoted = false;
    for (QChar& c : text) {
        // The quote is counted before the blank is tested. After one that isn't closed, the blanks
        // up to the end of the text are replaced.
        if (c == u'"') quoted = !quoted;
        if (quoted && c == u' ') c = u'_';
    }
    return text;
}

// The key "W=2 nmos" fits the cell "nmos l=1 w=2". Words have to be equal as a whole, so "nmo"
// doesn't fit.
bool netListDevice::canUse(QString key) const {
    if (key == cellname || key == u"*") return true;
    const auto words = [](const QString& text) {
        return removeQuoteSpaces(text.simplified()).split(u' ', Qt::SkipEmptyParts);
    };
    const QStringList own = words(cellname), wanted = words(key);
    return std::all_of(wanted.begin(), wanted.end(),
                       [&own](const QString& word) { return own.contains(word, Qt::CaseInsensitive); });
}

QList<componentParameter> netListDevice::allParameters() const {
    if (strength.isEmpty()) return parameters;
    componentParameter output;
    output.name = "output";
    output.stringValue = strength;
    return parameters + QList{output};
}

// The inverse of allParameters(). "X4" as the last value becomes the strength, while "X4.5" or an
// "output" further up stays a parameter. Clearing comes first, or a device would keep the strength
// of its former parameters.
void netListDevice::setAllParameters(QList<componentParameter> list) {
    static const QRegularExpression times("^X\\d+$");
    strength.clear();
    if (!list.isEmpty() && list.last().name == u"output" && list.last().getValue().contains(times))
        strength = list.takeLast().getValue();
    parameters = std::move(list);
}

// Simulators take "W" for "w". A layout may have names that parameters had before.
QList<componentParameter> netListDevice::completeParameters() const {
    // The device must have a component here. The map is copied so that the lock can be released
    // before the component is asked for its parameters.
    QReadLocker lock(&component::lock);
    const QMap<QString, QString> renamed = libcomponent->renamedParameters;
    lock.unlock();
    QList<componentParameter> values = allParameters();
    const QList<componentParameter> wanted = libcomponent->getParameters();
    const auto has = [](const QList<componentParameter>& list, const QString& name) {
        return std::any_of(list.begin(), list.end(), [&name](const auto& p) { return p.name == name; });
    };
    // With own values W=2 and a component that wants w and l, W is renamed to w and keeps its 2,
    // and l is appended with its default.
    for (const componentParameter& p : wanted) {
        if (has(values, p.name)) continue;
        const auto same = std::find_if(values.begin(), values.end(), [&](const auto& own) {
            const bool isMeant =
                own.name.compare(p.name, Qt::CaseInsensitive) == 0 || renamed.value(own.name) == p.name;
            // A name that the component has in just this spelling is not taken for another one:
            // where it wants both m and M, an own M stays M.
            return isMeant && !has(wanted, own.name);
        });
        if (same == values.end())
            values += p;
        else
            same->name = p.name;
    }
    return values;
}

void netListDevice::leaveOut() {
    // The assignment below resets compared as well, so the block has to be saved before it.
    const qsizetype block = compared.block;
    *this = {.devicename = devicename, .status = status, .inArray = inArray, .action = action};
    compared.leftOut = forComparison::replaced;
    compared.block = block;
}

static bool sameCell(const netListDevice& a, const netListDevice& b) {
    return !a.cellname.isEmpty() && a.cellname == b.cellname;
}

// Without a component, an element of SPICE still has its letter.
static bool hasOtherLetter(const netListDevice& element, const netListDevice& b) {
    if (!b.libcomponent || !isSpiceElement(element)) return false;
    const QString letters = b.libcomponent->spiceLetters();
    return !letters.isEmpty() && !letters.contains(element.cellname[0], Qt::CaseInsensitive);
}

// As an overloaded operator it evaluates both sides. Two devices without components are of one
// kind, since both pointers are null. A wanted device with a component doesn't fit a drawn one
// without, unless their cells have the same name.
bool operator&&(const netListDevice& a, const netListDevice& b) {
    return sameCell(a, b) || a.libcomponent == b.libcomponent || (!a.libcomponent && !hasOtherLetter(a, b));
}

QList<differentValue> differentValues(const netListDevice& wanted, const netListDevice& drawn) {
    QList<differentValue> found;
    const QList<componentParameter> own = wanted.allParameters(), other = drawn.allParameters();
    const joinedValue &size = wanted.compared.size, &drawnSize = drawn.compared.size;
    // Joined sizes count only where both devices have one of the same kind and under the same
    // parameter name. Otherwise the parameters are compared one by one.
    const bool haveSizes = size.kind != joinedValue::none && size.kind == drawnSize.kind && size.name == drawnSize.name;
    const bool haveSameSize = !haveSizes || size.agreesWith(drawnSize);
    if (!haveSameSize && size.name.isEmpty())
        found.append({"m", QString::number(size.strength()), QString::number(drawnSize.strength())});
    for (const componentParameter& p : own)
        for (const componentParameter& q : other) {
            if (p.name != q.name) continue;
            // The parameter that names the joined size is judged by that size and not by its own
            // text.
            const bool isSame = haveSizes && p.name == size.name
                                    ? haveSameSize
                                    : comparedValue(p.getValue()).agreesWith(comparedValue(q.getValue()));
            if (!isSame) found.append({p.name, p.getValue(), q.getValue()});
        }
    const auto isModel = [](const differentValue& v) { return v.name == u"model"; };
    // A model that differs as a parameter is in the list already; this keeps it from being
    // reported twice.
    if (wanted.compared.isOfOtherKind && std::ranges::none_of(found, isModel)) found.append({"model", {}, {}});
    return found;
}

bool operator==(const netListDevice& a, const netListDevice& b) {
    // The same cell settles it without a look at the parameters, unless one of the two has to be
    // compared by its values.
    if (!a.compared.byValues && !b.compared.byValues && sameCell(a, b)) return true;
    return a && b && differentValues(a, b).isEmpty();
}

// Transistors of another program are cells that may be called by their kind.
static bool isOtherKind(const netListDevice& wanted, const netListDevice& drawn) {
    if (drawn.libcomponent || wanted.compared.statement.isEmpty()) return false;
    // The statement "nmos vto=0.7" gives "nmos". When either side has no kind that is known,
    // nothing is held against the pair.
    const QString kind = transistorKindOf(wanted.compared.statement.section(' ', 0, 0));
    const QString own = transistorKindOf(drawn.cellname);
    return !kind.isEmpty() && !own.isEmpty() && kind != own;
}

// Where the design has the cell that a device names, no other one will do, whatever parameters it was given. Nor will a
// cell that stands for something else in the netlist. That of a device that a search has placed only has its pins.
bool isWrongCell(const netListDevice& wanted, const netListDevice& drawn) {
    if (drawn.isExtracted && drawn.libcomponent && wanted.libcomponent == drawn.libcomponent) return false;
    // The layout cell that the comparison noted goes before the name that the netlist has.
    const QString& cell = wanted.compared.cell.isEmpty() ? wanted.cellname : wanted.compared.cell;
    if (cell == drawn.cellname || (wanted.compared.byValues && drawn.compared.cell == drawn.cellname)) return false;
    // What an element names needn't be a cell when the drawn device has a component that makes its own.
    const bool isOwn = cell != wanted.cellname && drawn.libcomponent &&
                       (!wanted.libcomponent || isCalledAfter(drawn.devicename, drawn.cellname));
    if ((wanted.compared.isKnown && !isOwn) || isOtherKind(wanted, drawn)) return true;
    return drawn.compared.isKnown && !(wanted.libcomponent && drawn.libcomponent);
}
