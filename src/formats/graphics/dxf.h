#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QBitArray>
#include <QColor>
#include <QHash>
#include <QObject>
#include <QSet>

#include <cstdint>
#include <vector>

class cell;
class errorreport;
class fileWrite;
class layoutDesign;
class reference;

// DXF drawings: pairs of a group code and a value, in sections; cells are blocks. Reading needs no object (dxfReader);
// an object writes one file: cells and elements write their own records through it.
class dxf : public QObject {
    Q_OBJECT
 public:
    explicit dxf(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static constexpr char nameOfDrawing[] = "main";  // of the cell that is read for the drawing itself

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);

    // The colours behind the colour numbers of DXF, 1 to 255; grey for any other number.
    static QColor getColor(int index);
    static int bestColor(QColor color);  // the nearest of 1 to 253

    // The names of all layers in a file, none of them twice.
    static std::vector<QString> layerNames() { return layerNames({}); }
    static std::vector<QString> layerNames(const QBitArray& used);
    // Appends a vertex to a polyline. The bulge of the segment before it is the tangent of a quarter of its angle,
    // positive when the arc runs counter-clockwise.
    static void addVertex(pointArray* points, QPoint p, double bulge);

    // --- the file being written
    errorreport* report = nullptr;
    fileWrite* file = nullptr;
    double scale = 1;  // drawing units in a database unit

    void save(layoutDesign* design);  // the whole text; throws a fileFailure when the cells can't be ordered
    void writeEntry(int code, QByteArrayView value);
    void writeInteger(int code, int value, int blanks = 0);  // behind so many blanks
    void writeNumber(int code, double value);
    void writeLength(int code, std::int64_t units);
    void writePoint(QPoint p, int number = 0);  // number: of the point within its record
    void writeLayer(int layer, bool tableEntry);
    void writeCell(int code, const cell* c);  // its name as a block
    void writePolyline(int layer, const pointArray& points, bool closed, int width);
    void writeInsert(const reference* e, QPoint place);  // the record of a reference, up to its angle
    void countRecord();                                  // throws a fileFailure when the user aborts

 private:
    void nameBlock(const cell* c, const QString& wanted);
    void nameMarkers(cell* top, const layoutDesign& design);
    void writeHeader(cell* top);
    void writeLayerTable(const QBitArray& used);
    QByteArray layerName(int layer) const;
    char* lengthText(char* to, std::int64_t units) const;  // returns its end

    std::int64_t unitsInOne = 0;  // database units in a drawing unit, when these are a power of ten
    std::vector<QByteArray> namesOfLayers;
    QHash<const cell*, QByteArray> blockNames;
    QSet<QString> usedNames;
    QHash<QString, int> lastNumber;  // behind each name that several blocks would have
    qint64 records = 0;
};
