#include "schematic/canvas/deviceNames.h"

#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

static const QString devicename = QStringLiteral("devicename");

deviceNames::deviceNames(schematicDisplay& display) : display(display) {
    for (const sElement* e : display.currentSheet->elements()) taken.take(e->getParameter(devicename));
}

void deviceNames::rename(sElement* element) {
    if (!element->isDevice()) return;
    auto* device = static_cast<componentPlacement*>(element);
    const QString name = taken.firstFree(device->prefix());
    taken.release(device->devicename);
    taken.take(name);
    device->devicename = name;
    emit display.deviceChanged(display.currentSheet->sheetName, name, device);
}
