#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QByteArray>
#include <QHash>
#include <QObject>
#include <QPoint>
#include <QString>
#include <QStringList>

#include <vector>

class cell;
class element;
class errorreport;
class layoutDesign;

// Gerber files, the pictures of a photoplotter: one layer in each file, drawn and flashed with apertures. Reading needs
// no object; an object collects one file: elements write their own records into it.
class gerber : public QObject {
    Q_OBJECT
 public:
    explicit gerber(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // The file lies on the active layer, without what it clears: on open in a new cell, else in the current one. An
    // update replaces what is on the active layer.
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    // The current cell and all that it places: "chip.gbx" stands for a file of each layer, such as "chip-metal.gbx",
    // and for "chip.gerber.razive", the macro that loads them back.
    static fileResult save(QString fileName, layoutDesign* design);
    static QStringList foreignFiles(const QString& fileName, layoutDesign* design);

    // Replace the contents of the cell that holds the shape: by what just one of the shape and the others covers, and
    // by what the others cover without it.
    static void xorShape(element* shape, cell* target);
    static void substractShape(element* shape, cell* target);

    // --- the file being written; lengths are database units
    gerber(errorreport* report, double databaseunits);
    QByteArray text(const QString& cellName) const;  // of the whole file, with all that was written so far

    QByteArray aperturCircle(int diameter) const;
    QByteArray aperturRect(int width, int height) const;
    void write(const QByteArray& aperture, QPoint point, int dcode);  // 1 draws, 2 moves, 3 flashes
    void writeRegion(const pointArray& outline);

    errorreport* report = nullptr;

 private:
    QByteArray size(int length) const;
    QByteArray line(QPoint point, int dcode) const;

    struct drawnAperture {
        QByteArray definition, lines;
    };
    std::vector<drawnAperture> apertures;  // in the order of their first use
    QHash<QByteArray, int> numbers;        // by definition
    QByteArray regions;
    bool isInch = false;
    int decimals = 6;
    double unitSize = 1e-6;      // of a database unit, in the unit of the file
    double coordinateScale = 1;  // steps of the last digit in a database unit
};
