#pragma once

#include "schematic/sheet.h"

#include <QPointer>

class schematicDisplay;

// What comes from the clipboard: records of elements, as a file has them.
struct pastedCopies {
    QString records;
    QPointer<schematicDisplay> from;  // which has the sheets of copied blocks; null for another program
    sheet picture;                    // with the elements as they were copied
};

// Onto the current sheet, that far from where they were copied. Devices get names of their own. To be called inside a
// change.
void putDown(schematicDisplay& d, const pastedCopies& copies, QPoint offset);
