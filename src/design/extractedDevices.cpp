/*
 * Tells by names, marks and contents whether a reference places a device that was extracted or
 * found by a search, and finds free names for new ones. The mark is a property of the reference
 * itself, so it holds whatever the cells are called. The tests for placed devices accept either
 * the mark or a fitting cell name, and then ask that the cell holds nothing but texts.
 */
#include "design/extractedDevices.h"

#include "database/cell.h"
#include "database/element.h"

#include <algorithm>

bool isCalledAfter(const QString& device, const QString& cellName) {
    // The last mark counts, as the name of the cell may have one too. For device M1, INV#M1 and
    // INV#M1_2 fit, but INV#M12 doesn't: its rest is "2".
    const qsizetype mark = device.isEmpty() ? -1 : cellName.lastIndexOf('#' + device);
    if (mark < 0) return false;
    const QStringView rest = QStringView(cellName).sliced(mark + 1 + device.size());
    return rest.isEmpty() || rest.startsWith(u'_');
}

bool isExtractedDevice(element* e, const cell* in) {
    const QString device = e->isCellref() && e->depend() ? e->getDeviceName() : QString();
    if (device.isEmpty()) return false;
    const QString& name = e->depend()->cellName;
    // Either half is enough, so it is still known after the cell around it or the device has got
    // another name.
    return name.startsWith(in->cellName + '#') || isCalledAfter(device, name);
}

// An empty cell passes too.
bool hasOnlyTexts(cell* c) {
    for (const element* e : c->elements())
        if (!e->isText()) return false;
    return true;
}

bool isPlacedDevice(element* e) {
    cell* const device = e->isCellref() ? e->depend() : nullptr;
    return device && (isFoundBySearch(e) || isCalledAfter(e->getDeviceName(), device->cellName)) &&
           hasOnlyTexts(device);
}

bool standsForShapes(element* e) {
    cell* const device = e->isCellref() ? e->depend() : nullptr;
    return device && (isFoundBySearch(e) || device->cellName.contains('#')) && hasOnlyTexts(device);
}

static constexpr int markNumber = 40;
static const QString separator = QStringLiteral("; ");

static QStringList markOf(const element* device) {
    for (const propertyItem& p : device->properties)
        if (p.getNum() == markNumber) return p.getValueString().split(separator);
    return {};
}

// Writes one string such as "found; VTO=0.7", which markOf splits again. A value must not contain
// the separator, or it would come back as two.
void setFoundBySearch(element* device, const QStringList& valuesOfLibrary) {
    const QString mark = (QStringList("found") + valuesOfLibrary).join(separator);
    // An earlier mark goes first, because markOf reads only the first one that it meets.
    if (isFoundBySearch(device))
        device->properties.edit().removeIf([](const propertyItem& p) { return p.getNum() == markNumber; });
    device->properties.append(propertyItem(markNumber, mark));
}

bool isFoundBySearch(const element* device) { return markOf(device).value(0) == u"found"; }

QStringList valuesOfLibrary(const element* device) { return markOf(device).mid(1); }

QString listedDevices(const QStringList& names) {
    constexpr qsizetype most = 5;
    const QString first = names.first(std::min(most, names.size())).join(", ");
    return names.size() > most ? first + QString(", ... (%1)").arg(names.size()) : first;
}

deviceNames::deviceNames(const cell* c, const QString& prefix) : prefix(prefix) {
    for (element* e : c->elements())
        if (e->isCellref()) used.insert(e->getDeviceName());
}

QString deviceNames::unused() {
    // The number goes on from call to call, so no name is given twice although used doesn't learn
    // of them. With M1 and M3 in the cell, the calls give M2, M4, M5.
    while (++number <= 99999999)
        if (const QString name = prefix + QString::number(number); !used.contains(name)) return name;
    return QStringLiteral("no found");
}
