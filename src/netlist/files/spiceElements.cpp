/*
 * Tells plain SPICE elements from other devices by the first letter of their name and the text of
 * their cell, and guesses what an undefined call may be. One table of letters gives the range of
 * nodes, which also sets the least count for devices without ordered pins. The tests for elements
 * and sources share one comparison of letters, and the guess begins with it too.
 */
#include "netlist/files/spiceElements.h"

#include "netlist/netListDevice.h"

#include <QRegularExpression>

#include <algorithm>
#include <string_view>

// Letters are compared in upper case only, so callers convert first.
spiceNodes spiceNodesOf(QChar letter) {
    static constexpr struct {
        std::u16string_view letters;
        spiceNodes nodes;
    } kinds[] = {{u"BCDFHILRVW", {2, 2}}, {u"JUZ", {3, 3}}, {u"OST", {4, 4}},
                 {u"MQ", {3, 4}},         {u"EG", {2, 4}},  {u"A", {1, 8}}};
    for (const auto& kind : kinds)
        if (kind.letters.find(letter.unicode()) != kind.letters.npos) return kind.nodes;
    return {};
}

// Drops open pins from the end only: nodes 4, -1, 7, -1 count as 3.
int spiceNodeCount(const netListDevice& element) {
    int count = element.connectionsCount();
    while (count > 0 && element.connections[count - 1].node < 0) count--;
    return element.isOrdered ? count : std::max(count, spiceNodesOf(element.cellname[0]).least);
}

QStringList spiceDeclarations(const QStringList& models) {
    static const QRegularExpression declaration("^\\.(model|param|func|global|opt|temp|inc|lib)",
                                                QRegularExpression::CaseInsensitiveOption);
    return models.filter(declaration);
}

static bool hasOpenNames(const netListDevice& device) {
    return std::all_of(device.connections.begin(), device.connections.end(),
                       [](const auto& p) { return p.name.isEmpty(); });
}

// "R1" with "R 10k" gives R; the blank in second place keeps a cell called "RES" from passing for
// an element.
static QChar letterOf(const QString& name, const QString& kind) {
    const bool isElement = name.size() > 0 && kind.size() > 1 && kind[1] == u' ' && name[0].toUpper() == kind[0];
    return isElement ? kind[0] : QChar();
}

QChar spiceLetterOf(const netListDevice& device) { return letterOf(device.devicename, device.netlistName()); }

bool isSpiceElement(const netListDevice& device) {
    return !letterOf(device.devicename, device.cellname).isNull() && hasOpenNames(device);
}

// isSpiceElement comes first, as it ensures that cellname has a first character.
bool isSpiceSource(const netListDevice& device) {
    return isSpiceElement(device) && QStringView(u"VIEG").contains(device.cellname[0]);
}

QString elementsLike(const netListDevice& device) {
    if (const QChar letter = spiceLetterOf(device); !letter.isNull()) return letter;
    static const QRegularExpression named("^([MQRCLD])[NP]?\\d", QRegularExpression::CaseInsensitiveOption),
        size("\\s[wl]\\s*=", QRegularExpression::CaseInsensitiveOption);
    const qsizetype nodes = device.connections.size();
    const QString letter = device.isOrdered ? named.match(device.devicename).captured(1).toUpper() : QString();
    const bool isTransistor = letter == u"M" || letter == u"Q";
    // A name counts only if the number of nodes suits it: "M1" with 4 gives M, but "D2" with 5
    // goes on to the sizes.
    if (!letter.isEmpty() && (isTransistor ? nodes == 3 || nodes == 4 : nodes == 2 || nodes == 3)) return letter;
    const auto isSize = [](const auto& p) { return p.name.toLower() == u"w" || p.name.toLower() == u"l"; };
    if (!std::ranges::any_of(device.parameters, isSize) && !device.netlistName().contains(size)) return {};
    // A third node may be the bulk of a resistor or capacitor, so M comes first but not alone.
    return nodes < 3 ? "RCL" : nodes == 3 ? "MRC" : "M";
}
