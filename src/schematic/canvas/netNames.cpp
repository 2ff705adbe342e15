#include "schematic/canvas/netNames.h"

#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/errorreport.h"

bool keepsPortName(const sheet& s, int node, const QString& name) {
    const QString port = s.getPortName(node);
    if (port.isEmpty() || port == name) return false;
    errorreport report;
    report.setTitle(s.sheetName);
    report.addItem(schematicDisplay::tr("The net keeps the name of its port: set that one"), severity::error, port);
    report.showReport();
    return true;
}
