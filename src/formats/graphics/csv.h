#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QByteArray>
#include <QObject>
#include <QString>

class errorreport;
class fileWrite;
class layoutDesign;

// Lists of points for spreadsheets, in user units: a line for each point, one that begins with the delimiter behind
// each shape, and one with the number of a layer where it changes.
class csv : public QObject {
    Q_OBJECT
 public:
    explicit csv(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);  // what is selected in the current cell

    // --- the file being written: selected shapes write themselves through these
    void saveLayer(int layer);
    void savePointArray(const pointArray& points);

 private:
    fileWrite* file = nullptr;
    QByteArray delimiter;
    double userunits = 0.001;
    int lastLayer = -1;
    bool begun = false;
};
