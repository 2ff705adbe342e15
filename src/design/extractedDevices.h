#pragma once

#include <QSet>
#include <QString>
#include <QStringList>

class cell;
class element;

// The extraction makes a cell for each device that it finds in another one, and writes the names of its ports into it.
// That cell is called after both, CELL#DEVICE or CELL#DEVICE_2, and keeps its name when they get others.

bool isCalledAfter(const QString& device, const QString& cellName);
bool isExtractedDevice(element* e, const cell* in);  // whether an element of that cell places one
bool hasOnlyTexts(cell* device);                     // else the user has drawn in it
bool isPlacedDevice(element* e);                     // in whatever cell: its texts mean nothing without it
// The same, also when the device and the cell around it have got other names. The drawn shapes are the device: a sheet
// gives it no other cell, and doesn't delete it.
bool standsForShapes(element* e);

// A search may take away only what a search has placed. Devices without its mark look as if placed by hand.
// The mark keeps the values that the library had then, as "VTO=0.7": others are the user's.
void setFoundBySearch(element* device, const QStringList& valuesOfLibrary);
bool isFoundBySearch(const element* device);
QStringList valuesOfLibrary(const element* device);

QString listedDevices(const QStringList& names);  // "M1, M2, ... (30)"

// Names that no device of a cell has yet: the prefix and the next free number.
class deviceNames {
 public:
    deviceNames(const cell* c, const QString& prefix);
    QString unused();

 private:
    const QString prefix;
    QSet<QString> used;
    int number = 0;
};
