#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;
class errorreport;
class fileWrite;

// Files of Electromask pattern generators: rectangles at any angle on one layer, in whole micrometres, mostly in EBCDIC
// characters. Reading needs no object; an object writes one file.
class electromask : public QObject {
    Q_OBJECT
 public:
    explicit electromask(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // The rectangles lie on the active layer: on open of a new cell, else of the current one. An update replaces what
    // is on that layer.
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // the current cell, without its hierarchy

    // --- the file being written
    errorreport* report = nullptr;
    fileWrite* file = nullptr;

    void save(layoutDesign* design);
    void writeString(QString text);  // characters that the code lacks are left out
};
