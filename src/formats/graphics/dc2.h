#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QByteArray>
#include <QObject>
#include <QString>

class errorreport;
class layoutDesign;

// DC2 drawings, as the pattern generators of electron beam writers take them: one flat picture of lines and polygons on
// numbered layers. Reading needs no object; an object writes one file.
class dc2 : public QObject {
    Q_OBJECT
 public:
    explicit dc2(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // the current cell, flat

    // --- the file being written: shapes write themselves through this
    void writeShape(const pointArray& points, int width, bool closed);

 private:
    QByteArray records;  // of the layer at hand
};
