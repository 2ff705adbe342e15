/*
 * Counts how often each device name occurs on the current sheet and finds the lowest free number
 * behind a prefix. The constructor counts once; rename then keeps the counts and the starting
 * number of each prefix up to date, so many renames in a row needn't search from 1 again.
 */
#include "schematic/canvas/deviceNames.h"

#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

static const QString devicename = QStringLiteral("devicename");

deviceNames::deviceNames(schematicDisplay& display) : display(display) {
    for (const sElement* e : display.currentSheet->elements()) taken[e->getParameter(devicename)]++;
}

// R12 frees a number for the prefix R, and one for R1.
void deviceNames::release(const QString& name) {
    if (--taken[name] > 0) return;
    // A number that is 0 or too large for an int counts as 1, which merely starts the next search
    // earlier.
    for (qsizetype i = name.size(); i > 0 && name[i - 1].isDigit();) {
        i--;
        const auto next = firstTry.find(name.left(i));
        if (next != firstTry.end()) *next = std::min(*next, std::max(name.mid(i).toInt(), 1));
    }
}

QString deviceNames::firstFree(const QString& prefix) {
    int& n = firstTry[prefix];
    n = std::max(n, 1);
    while (taken.value(prefix + QString::number(n)) > 0) n++;
    return prefix + QString::number(n);
}

void deviceNames::rename(sElement* element) {
    if (!element->isDevice()) return;
    auto* device = static_cast<componentPlacement*>(element);
    // The new name is sought while the old one still counts: a lone R1 becomes R2, and 1 is free
    // again afterwards.
    const QString name = firstFree(device->prefix());
    release(device->devicename);
    taken[name]++;
    device->devicename = name;
    device->becomeAnother();
    emit display.deviceChanged(display.currentSheet->sheetName, name, device);
}
