/*
 * Finds names for the pins of devices and keeps track of the order in which a file lists them.
 * Labels from a placed cell, or the ports of a definition, are matched with unnamed pins by known
 * names first, then by the letters of SPICE elements, and last by sorted order, which may be
 * marked as a guess. For written files, commonPinOrder finds an order that suits all devices,
 * withPinOrder() puts it into the head, and pinOrderIn() reads it back.
 */
#include "netlist/pinNames.h"

#include "database/cell.h"
#include "database/element.h"
#include "layers/layers.h"
#include "netlist/comparison/bulkPorts.h"
#include "netlist/files/spiceElements.h"

#include <QRegularExpression>

#include <algorithm>
#include <tuple>

// Only the digits 0 to 9 count, and an empty name is no number.
static bool isNumber(const QString& name) {
    return !name.isEmpty() && std::all_of(name.begin(), name.end(), [](QChar c) { return c >= u'0' && c <= u'9'; });
}

// Numbers stand where their digits do among the other names.
bool isPinBefore(const QString& a, const QString& b) {
    const auto place = [](const QString& name) { return isNumber(name) ? 1 : name < u"0" ? 0 : 2; };
    // Sorts +, 2, 10, 1a, a: what lies before the digits, then numbers by value, then the rest by
    // letters. A name such as 1a is no number.
    if (const int atA = place(a), atB = place(b); atA != 1 || atB != 1) return std::tie(atA, a) < std::tie(atB, b);
    const auto digits = [](QStringView number) {
        while (number.startsWith(u'0')) number = number.mid(1);
        return number;
    };
    // Without leading zeros the longer number is the greater one, so the length decides before the
    // digits and no number can overflow. The full names come last, to give 07 and 7 a fixed order.
    const QStringView valueA = digits(a), valueB = digits(b);
    return std::tuple(valueA.size(), valueA, QStringView(a)) < std::tuple(valueB.size(), valueB, QStringView(b));
}

void sortPins(QStringList* names) { std::sort(names->begin(), names->end(), isPinBefore); }

// What an element of a SPICE file has at a pin is known by its place. Its label begins with one of these letters.
static void takeLabelsByPlace(netListDevice* device, QStringList* labels) {
    static const QHash<QChar, QStringList> places{{'M', {"d", "g", "s", "b"}},
                                                  {'J', {"d", "g", "s"}},
                                                  {'Z', {"d", "g", "s"}},
                                                  {'Q', {"c", "b", "e", "s"}},
                                                  {'D', {"ap+", "ckn-"}}};
    const QChar letter = spiceLetterOf(*device);
    // A transistor written as a call has no letter of its own and is treated like an M element.
    const bool isCalled = letter.isNull() && bulkPorts::isTransistor(*device, false);
    const QStringList letters = places.value(isCalled ? u'M' : letter);
    const qsizetype count = std::min(letters.size(), device->connections.size());
    for (qsizetype i = 0; i < count; i++) {
        const auto fits = [&](const QString& label) {
            return !label.isEmpty() && letters[i].contains(label[0], Qt::CaseInsensitive);
        };
        QString& name = device->connections[i].name;
        // A label is taken only if it is the single one that fits. With the labels D, G, S1 and S2
        // an M element gets D and G, but its third pin stays open.
        if (name.isEmpty() && std::count_if(labels->begin(), labels->end(), fits) == 1)
            name = labels->takeAt(std::find_if(labels->begin(), labels->end(), fits) - labels->begin());
    }
    // Labels left over may belong to the open pins, so letters are filled in only when none
    // remain: D, G and S leave b for the fourth pin.
    if (!labels->isEmpty()) return;
    for (qsizetype i = 0; i < count; i++)  // such as a bulk without label
        if (QString& name = device->connections[i].name; name.isEmpty()) name = letters[i].left(1);
}

// Fills in missing names and leaves others alone, except on boards whose part shares no name with
// the labels. The labels are a copy that is used up on the way.
void namePins(netListDevice* device, const netList& netlist, QStringList labels) {
    auto& pins = device->connections;
    const bool isOfBoard = netlist.pinOrder == netList::byNumber && device->ports.isEmpty();
    // The symbol of a part may have other names for its pins than the package.
    const bool areForeign =
        isOfBoard && std::none_of(pins.begin(), pins.end(), [&](const auto& pin) { return labels.contains(pin.name); });
    // The name a pin has without labels: its number from 1 on a board, else the device's own port,
    // which may be empty.
    const auto known = [&](qsizetype i) { return isOfBoard ? QString::number(i + 1) : device->ports.value(i); };
    std::vector<qsizetype> open;
    for (qsizetype i = 0; i < pins.size(); i++)
        if (pins[i].name.isEmpty() || (areForeign && labels.contains(known(i))))
            open.push_back(i);
        else
            labels.removeOne(pins[i].name);
    if (open.empty()) return;
    const auto nameKnown = [&] {
        for (const qsizetype i : open) pins[i].name = known(i);
    };
    // One known name among the labels shows that both sides use the same names, so all open pins
    // take theirs.
    if (std::any_of(open.begin(), open.end(), [&](qsizetype i) { return labels.contains(known(i)); }))
        return nameKnown();

    // The two ends of a resistor, capacitor or inductor may be swapped, so giving them names by
    // order is no guess.
    const bool mayTurn = QStringView(u"RCL").contains(spiceLetterOf(*device));
    takeLabelsByPlace(device, &labels);
    std::erase_if(open, [&](qsizetype i) { return !pins[i].name.isEmpty(); });
    while (labels.size() < qsizetype(open.size()) && pins[open.back()].node < 0) open.pop_back();
    if (open.empty()) return;
    // Too few labels can't be dealt out by order. Unconnected pins at the end were dropped before
    // and stay unnamed.
    if (labels.size() < qsizetype(open.size())) return nameKnown();
    // The labels have to be sorted just as the file sorted its pins, or each would land at the
    // wrong one.
    netlist.pinOrder == netList::byLetters ? labels.sort() : sortPins(&labels);
    for (std::size_t i = 0; i < open.size(); i++) pins[open[i]].name = labels[qsizetype(i)];
    const bool isListed = netlist.pinOrder == netList::byName || netlist.pinOrder == netList::byLetters;
    const bool isWhole = labels.size() == pins.size() && open.size() == std::size_t(pins.size());
    // Order is trusted only if it named every pin with no label to spare, and the file lists pins
    // in sorted order, the ends may be swapped or there is just one pin. An earlier guess stays
    // marked.
    device->hasGuessedPins |= !isWhole || !(isListed || mayTurn || pins.size() == 1);
}

// The one that is called so, in these letters or else in any, or else the only one where one name begins with the
// other.
static QString pinLike(const QString& name, const QStringList& pins) {
    const QString own = name.trimmed();
    if (own.isEmpty() || pins.contains(own)) return own;
    QStringList same, like;
    for (const QString& pin : pins) {
        const bool isLike = own.startsWith(pin, Qt::CaseInsensitive) || pin.startsWith(own, Qt::CaseInsensitive);
        // Names of one length that begin with each other differ only in case, and these go first.
        // VD finds vdd beside gnd, but nothing if vda is there too.
        if (isLike && !pin.isEmpty()) (pin.size() == own.size() ? same : like) += pin;
    }
    const QStringList& found = same.isEmpty() ? like : same;
    return found.size() == 1 ? found[0] : QString();
}

QStringList pinsLike(const QStringList& names, const QStringList& pins) {
    QStringList found;
    for (const QString& name : names) {
        const QString pin = pinLike(name, pins);
        // All or nothing: a name without a pin, or two names for one pin, make the whole result
        // empty. Otherwise it follows the order of the names.
        if (pin.isEmpty() || found.contains(pin)) return {};
        found += pin;
    }
    return found;
}

QStringList pinLabels(cell* c) {
    QStringList all, onConductors;
    for (element* e : c->elements()) {
        if (!e->isText() || e->getName().isEmpty()) continue;
        all += e->getName();
        // Texts on other layers count only if no conductor has one.
        if (layers::at(e->layerNum).type == layerTypesType::conductor) onConductors += e->getName();
    }
    QStringList& labels = onConductors.isEmpty() ? all : onConductors;
    labels.removeDuplicates();
    return labels;
}

netListDevice pinNames::in(cell* placed, netListDevice device) {
    // The labels of a cell are read once and kept by its address, so later changes of its texts
    // aren't seen by this object.
    auto known = labels.constFind(placed);
    if (known == labels.constEnd()) known = labels.insert(placed, pinLabels(placed));
    namePins(&device, netlist, *known);
    return device;
}

// --- In texts ---

static constexpr struct {
    netList::pinOrders order;
    const char* words;  // behind the name of the program
} heads[] = {{netList::byNumber, ", pins by number"},
             {netList::byName, ", pins by name"},
             {netList::asGiven, ", pins as given"},
             {netList::byLetters, ""}};

// Where its first lines have named the program; -1 when they don't.
static qsizetype endOfProgram(const QString& text) {
    // Up to two comment lines may come before the one that names the program, as in Qucs files,
    // where it is the second.
    static const QRegularExpression program("^(?:[*#].*\\n){0,2}[*#].*(?:generated by|exported from) the Maskwerk");
    const QRegularExpressionMatch found = program.match(text);
    return found.hasMatch() ? found.capturedEnd() : -1;
}

netList::pinOrders pinOrderIn(const QString& text) {
    const qsizetype end = endOfProgram(text);
    const auto* head = std::find_if(std::begin(heads), std::end(heads), [&](const auto& h) {
        // The search runs even without a head, hence the limit to 0; its result is then not used.
        return QStringView(text).mid(std::max<qsizetype>(end, 0)).startsWith(QLatin1String(h.words));
    });
    return end < 0 ? netList::asGiven : head->order;
}

// The first line of a SPICE file becomes "* exported from the Maskwerk, pins by name". Call it
// once per text, as a second call would put its words in front of the first ones. Each order needs
// a row in heads.
QString withPinOrder(const QString& text, netList::pinOrders order) {
    const qsizetype end = endOfProgram(text);
    const auto* head =
        std::find_if(std::begin(heads), std::end(heads), [=](const auto& h) { return h.order == order; });
    return end < 0 ? text : text.left(end) + QLatin1String(head->words) + text.mid(end);
}

// Each device strikes out the orders that don't suit it. Pins 1 and 2 leave byNumber and byName; a
// later device with a and b leaves byName alone.
void commonPinOrder::add(const netListDevice& device, const netList& netlist) {
    const auto& pins = device.connections;
    const auto named = std::count_if(pins.begin(), pins.end(), [](const auto& pin) { return !pin.name.isEmpty(); });
    bool areNumbers = true;
    for (qsizetype i = 0; i < pins.size(); i++) areNumbers &= pins[i].name == QString::number(i + 1);
    if (named == 0)
        orders &= pins.isEmpty() ? ~0u : 1u << netlist.pinOrder;
    else if (named == pins.size() && !device.hasGuessedPins)
        orders &= 1u << netList::byName | unsigned(areNumbers) << netList::byNumber;
    else
        orders = 0;
}

netList::pinOrders commonPinOrder::get() const {
    // If several orders are left, the first one here is taken; if none of them is, the pins count
    // as given.
    for (const netList::pinOrders order : {netList::byNumber, netList::byName, netList::byLetters})
        if (orders & 1u << order) return order;
    return netList::asGiven;
}
