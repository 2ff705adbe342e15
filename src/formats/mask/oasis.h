#pragma once

#include "fileio/cellNames.h"
#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "fileio/fileWrite.h"
#include "fileio/loadProgress.h"
#include "formats/mask/oasisModal.h"
#include "geometry/propertyItem.h"

#include <QHash>
#include <QObject>
#include <QPoint>
#include <QRect>
#include <QString>

#include <vector>

class layoutDesign;
class element;
class errorreport;
class pointArray;

// OASIS files. Reading needs no object; an object writes one file: cells and elements write their own records through
// it.
class oasis : public QObject {
    Q_OBJECT
 public:
    explicit oasis(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);

    // --- the file being written
    errorreport* report = nullptr;
    fileWrite* file = nullptr;
    layoutDesign* design = nullptr;
    savedNames names;
    loadProgress stored{nullptr};
    bool hasNumbersAsTexts = false;                   // in properties with a name
    QHash<const cell*, propertyList> recordsOfCells;  // their properties

    void save();   // the whole stream; throws a QString when the cells can't be ordered
    void count();  // after each shape or text: shows the progress

    // --- items of records
    void writeRaw(quint8 byte) {
        if (inBlock) {
            block.push_back(byte);
        } else {
            file->writeUInt8(byte);
        }
    }
    void writeUnsignedInteger(quint64 value);
    void writeSignedInteger(std::int64_t value);
    void writeReal(double value);
    void writeString(QString text);
    // Steps in one, four, eight and all directions.
    void write1Delta(QPoint step, bool vertical);
    void write2Delta(QPoint step);
    void write3Delta(QPoint step);
    void writeGDelta(QPoint step);
    void writePointArray(const pointArray& points, bool polygon);

    // --- records. A value that the records before have left is not written again: its bit in the info byte is 0.
    oasisModal modal;
    void resetModal() { modal = {}; }
    // The bit when the value is a new one, which the record then has to write; else 0.
    static int change(std::int64_t& left, std::int64_t value, int bit);
    // The bits of layer, datatype and position; the record is number, info, layer and datatype, own fields, position.
    int placeShape(const element* e, QPoint at);
    void beginShape(int record, int info);
    void endShape(int info);
    // Both fill an extent; see the standard for types and deltas.
    void writeTrapezoid(const element* e, QRect extent, bool vertical, int deltaA, int deltaB);
    void writeCtrapezoid(const element* e, QRect extent, int type);

    // What is written between these two goes into a compressed block, if that makes it smaller.
    void beginBlock() { inBlock = true; }
    void endBlock();
    std::vector<quint8> takeBlock();  // instead: leaves the file alone

 private:
    bool inBlock = false;
    std::vector<quint8> block;
};
