#include "design/extractedDevices.h"

#include "database/cell.h"
#include "database/element.h"

#include <algorithm>

bool isCalledAfter(const QString& device, const QString& cellName) {
    const qsizetype mark = device.isEmpty() ? -1 : cellName.lastIndexOf('#' + device);
    if (mark < 0) return false;
    const QStringView rest = QStringView(cellName).sliced(mark + 1 + device.size());
    return rest.isEmpty() || rest.startsWith(u'_');
}

bool isExtractedDevice(element* e, const cell* in) {
    const QString device = e->isCellref() && e->depend() ? e->getDeviceName() : QString();
    if (device.isEmpty()) return false;
    const QString& name = e->depend()->cellName;
    return name.startsWith(in->cellName + '#') || isCalledAfter(device, name);
}

bool hasOnlyTexts(cell* c) {
    for (const element* e : c->elements())
        if (!e->isText()) return false;
    return true;
}

static const propertyItem& bySearch() {
    static const propertyItem item(40, QStringLiteral("found"));
    return item;
}

void setFoundBySearch(element* device) {
    if (!isFoundBySearch(device)) device->properties.append(bySearch());
}

bool isFoundBySearch(const element* device) {
    return std::any_of(device->properties.begin(), device->properties.end(), [](const propertyItem& p) {
        return p.getNum() == bySearch().getNum() && p.getValueString() == bySearch().getValueString();
    });
}
