#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QByteArray>
#include <QHash>
#include <QObject>
#include <QPoint>
#include <QString>

class errorreport;
class layoutDesign;

// ODB++ jobs, the folders in which board data goes to a manufacturer. The file "matrix/matrix" of a job, which lists
// its steps and layers, stands for all of it. Reading needs no object; an object collects the features of one layer:
// elements write their own records into it.
class odb : public QObject {
    Q_OBJECT
 public:
    explicit odb(errorreport* report, double databaseunits);

    // Each step becomes a cell, without what it places; each layer lies on the one of its row, and names it.
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    // The current cell and all that it places, as the only step.
    static fileResult save(QString fileName, layoutDesign* design);
    static QStringList foreignFiles(const QString& fileName, layoutDesign* design);  // links in the job: they lead out
    static QString convert(const QString& name);  // as it stands in a job: in lower case, without blanks

    // --- the features being written; lengths are database units
    QByteArray text() const;
    void writePointArray(const pointArray& outline);
    void writeLine(QPoint from, QPoint to, int symbol);
    void writeText(QPoint position, const QString& label);
    int getSymbolCircle(int diameter) { return symbol('r', diameter); }
    int getSymbolRect(int size) { return symbol('s', size); }

    errorreport* report;

 private:
    int symbol(char shape, int size);  // its number; a new one is defined where it is first used
    QByteArray point(QPoint p) const;

    QByteArray records;
    QHash<QByteArray, int> symbols;
    double scale;  // inches in a database unit
};
