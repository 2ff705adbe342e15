#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QHash>
#include <QObject>
#include <QPoint>
#include <QString>

#include <vector>

class cell;
class element;
class errorreport;
class layoutDesign;

// Gerber files, the pictures of a photoplotter: one layer in each file, drawn and flashed with apertures. Reading needs
// no object; an object writes one file: elements write their own records through it.
class gerber : public QObject {
    Q_OBJECT
 public:
    explicit gerber(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // The file lies on the active layer, and what it clears on the next one: on open in a new cell, else in the current
    // one. An update replaces what is on the active layer.
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);

    // Replace the contents of the cell that holds the shape: by what just one of the shape and the others covers, and
    // by what the others cover without it.
    static void xorShape(element* shape, cell* target);
    static void substractShape(element* shape, cell* target);
};
