#pragma once

#include "fileio/cellNames.h"
#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QByteArray>
#include <QObject>
#include <QString>

class cell;
class errorreport;
class fileWrite;
class layoutDesign;
class reference;
class txt;

// SVG pictures: a user unit of the design is one of the picture, whose y points down; cells are symbols. Reading needs
// no object (svgReader); an object writes one file: cells and elements write their own records through it.
class svg : public QObject {
    Q_OBJECT
 public:
    explicit svg(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static fileResult save(QString fileName, layoutDesign* design);

    // --- the file being written
    errorreport* writeReport = nullptr;
    fileWrite* file = nullptr;
    savedNames names;
    double userunits = 0.001;

    void save(layoutDesign* design);  // the whole text; throws a fileFailure when the cells can't be ordered
    void write(const QByteArray& text) const;
    void endLine();                             // throws a fileFailure when the user aborts
    QByteArray convertNum(double value) const;  // with as few decimals as tell the database unit, up to six at least
    // An attribute and a blank; without a name the value alone.
    void saveValue(const QByteArray& name, const QByteArray& value) const;
    void saveNum(const QByteArray& name, double value) const { saveValue(name, convertNum(value)); }
    void savePos(const QByteArray& name, qint64 units) const { saveNum(name, double(units) * userunits); }
    void savePaint(int layer) const;   // filled or only its outline, as the layer is shown
    void saveHidden(int layer) const;  // the file has what the user has hidden, its picture doesn't
    void saveUse(const reference* e, QPoint place);
    static int letterSize(const txt* t);  // 0 for the one that the file has for all
    // Text between tags or, with its quotation marks, in an attribute.
    static QByteArray escaped(const QString& text, bool inAttribute = false);

 private:
    void writeHead(cell* top);
    void reportUnseen(layoutDesign* design, cell* top) const;  // cells that the top cell doesn't place

    QByteArray lineEnd;
    int decimals = 6;
    qint64 lines = 0;
};
