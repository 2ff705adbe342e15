#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"

#include <QByteArray>
#include <QHash>
#include <QObject>
#include <QPoint>
#include <QString>

class cell;
class errorreport;
class fileWrite;
class layoutDesign;
class reference;
class txt;

// PostScript pages and pictures of the current cell; the cells that it places are procedures. Written only. An object
// writes one file: cells and elements write their own records through it.
class eps : public QObject {
    Q_OBJECT
 public:
    explicit eps(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // --- whole files
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);  // refuses
    static fileResult savePS(QString fileName, layoutDesign* design);                   // a page to print
    static fileResult saveEPS(QString fileName, layoutDesign* design);                  // a picture for other documents

    // --- the file being written
    errorreport* saveReport = nullptr;
    fileWrite* file = nullptr;
    QByteArray endOfLine;

    void write(const QByteArray& text) const;
    void writeStr(const QByteArray& text) const { write(text + endOfLine); }
    void writeInt(int n) const { write(QByteArray::number(n) + ' '); }
    void writePoint(QPoint p) const;
    void writeDouble(double value) const { write(QByteArray::number(value, 'f', 3) + ' '); }
    void writeCellname(const QString& key);       // the name of the procedure for a cell, or for a part of one
    void writePolygon(const pointArray& points);  // as the current path
    void writePlacement(QPoint place, const char* translate, double angle, double sx, double sy) const;
    static QByteArray escaped(const QString& text);  // for a string between parentheses, in Latin-1

    bool saveLayer(int layer) const;  // whether its shapes are in the picture
    void setLayerColor(int layer);
    void closeShape(int layer) const;  // fills it or draws its outline, as the layer is shown
    void saveReference(const reference* e, QPoint place, const char* translate);
    int lastColorLayer = -1;
    int leastLetter = 0;  // of texts that are as large at every scale
    int letterSize(const txt* t) const;
    void countRecord();  // throws a fileFailure when the user aborts

 private:
    static fileResult save(QString fileName, layoutDesign* design, bool isPage);
    void writeDocument(const QString& title, layoutDesign* design, bool isPage);
    void writeProlog(layoutDesign* design) const;
    void writeCells(layoutDesign* design);

    QHash<QString, QByteArray> cellNames;
    qint64 records = 0;
};
