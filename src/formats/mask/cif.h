#pragma once

#include "fileio/cellNames.h"
#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QBitArray>
#include <QObject>
#include <QString>

#include <map>
#include <utility>
#include <vector>

class cell;
class layoutDesign;
class errorreport;
class fileWrite;
class reference;

// CIF files, the text format of symbols, boxes, polygons, wires and flashes. Reading needs no object; an object writes
// one file: cells and elements write their own commands through it.
class cif : public QObject {
    Q_OBJECT
 public:
    explicit cif(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);

    // What a file keeps of the name of a cell: a blank ends a name, a semicolon the command.
    static QString nameInFile(const QString& name);
    // The names of all layers in a file, none of them twice.
    static std::vector<QString> layerNames() { return layerNames({}); }
    static std::vector<QString> layerNames(const QBitArray& used);

    // --- the file being written
    errorreport* report = nullptr;
    fileWrite* file = nullptr;
    savedNames names;
    std::vector<QString> namesOfLayers;
    QBitArray usedLayers;
    int symbolNumber = 1;  // of the next cell
    // A call can't scale: a cell has a symbol for each magnification in which the design shows it.
    std::map<std::pair<const cell*, double>, int> symbolNumbers;
    double magnification = 1;    // of the symbol being written
    int scaleA = 1, scaleB = 1;  // a database unit is scaleA / scaleB hundredths of a micrometre
    int entries = 0;             // commands so far

    void save(layoutDesign* design);          // the whole text; throws a QString when the cells can't be ordered
    void writeEntry(const QByteArray& text);  // without its semicolon; a long one takes several lines
    void writeLayer(int layer);               // the layer of the shapes that follow
    void writeCall(const reference* e, QPoint place);
};
