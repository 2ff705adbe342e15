#pragma once

#include "fileio/cellNames.h"
#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "fileio/fileWrite.h"
#include "fileio/loadProgress.h"

#include <QObject>
#include <QString>
#include <QStringList>

#include <map>

class QDataStream;
class layoutDesign;
class errorreport;
class fileRead;

// GDSII stream files. Reading needs no object; an object writes one file: cells and elements write their own records
// through it.
class gds : public QObject {
    Q_OBJECT
 public:
    explicit gds(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);
    // Whatever the settings make of shapes in masks: who goes on with a bundle needs them as they were drawn.
    static fileResult saveForBundle(QString fileName, layoutDesign* design);

    // --- files as text for the text editor, one record in each line
    static QString toGdsText(QString fileName);
    static fileResult writeFromGdsText(QString fileName, QStringList lines);

    // --- items of records
    static double read8ByteReal(fileRead* file);
    static double real8(const quint8* bytes);
    static QString readString(fileRead* file, int length);
    static void write8ByteReal(double value, QDataStream* stream);

    // --- the file being written
    errorreport* report = nullptr;
    fileWrite* file = nullptr;
    layoutDesign* design = nullptr;
    savedNames names;
    std::map<int, int> fileLayerOf;  // numbers that layers have whatever the mapping says
    bool isMask = true;              // what the settings make of shapes counts
    bool onlyEnabledLayers = false;  // leaves out shapes on the others
    loadProgress stored{nullptr};

    void save();  // the whole stream; throws a QString when the cells can't be ordered
    void save(QStringList lines);
    void count();  // after each shape: shows the progress

    void writeHeader(int length, int record, int type);  // of the whole record, whose data follows
    void writeData(int record);                          // a record without data
    void writeString(QString text, int record);
    void write8ByteReal(double value);
    void writeInt16(int record, int value);
    void writeInt32(int record, int value);
    void writeReal(int record, double value);
    void writeDataBit(QStringList values, int record);
    void writeDataInt16(QStringList values, int record);
    void writeDataInt32(QStringList values, int record);
    void writeDataReal8(QStringList values, int record);
};
