#pragma once

#include <QSet>
#include <QString>

class drawingField;
class layoutDesign;
class netListDevice;
class netListDevices;

// The names of what a cell places.
QSet<QString> placedDevices(layoutDesign& design, const QString& cellname);

// Tells the user how many devices stay without a place because no layout cell has been found for them. False: none.
bool tellMissingCells(layoutDesign& design, const netListDevices& devices);

// Nobody would see where an empty cell is placed, nor that it is. True: the user has been told.
bool tellEmptyCell(drawingField& drawing, const netListDevice& device);
