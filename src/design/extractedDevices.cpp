#include "design/extractedDevices.h"

#include "database/cell.h"
#include "database/element.h"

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
