#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "view3d/triangle3d.h"

#include <QHash>
#include <QObject>

#include <array>
#include <optional>
#include <set>

class QTextStream;
class fileWrite;
class layoutDesign;
class scene3d;

// A DXF file of faces in space. It is written from the model, or from the layout: each shape as a closed solid as high
// as its layer. Reading always fills a model. One object serves one file, on any thread; the caller holds the design.
//
// The faces of a solid run clockwise as one looks at them from outside.
class dxf3d : public QObject {
    Q_OBJECT

 public:
    explicit dxf3d(QObject* parent = nullptr, const char* name = nullptr);

    // What a file holds: 3 the model, 1 the current cell, everything else what is selected in it. The references of a
    // selection are written whole.
    int mode = 0;
    std::optional<QRect> region;  // of the current cell: the file gets what lies in it, cut at its border
    strans trans;                 // places the cell that is being written

    // Both report failures by themselves. A file that can't be completed, or has no faces, leaves the one before as it
    // was.
    bool save(QString fileName, layoutDesign* design, const QList<triangle3d>* model);
    bool hasFaces = false;  // in the file that was saved
    // Appends to the model, also what stands before a fault. False: the file can't be opened.
    bool open(QString fileName, layoutDesign* design, QList<triangle3d>* model);

    // --- For the shapes that write themselves ---

    void save(int layer, QRect rect);
    void save(int layer, const pointArray& outline);
    void save(const triangle3d& triangle);
    bool stopped();  // the user has ended the export

    // --- Parts of the format ---

    void writeEntry(int code, const QString& value);
    void writePoint(int code, QPoint point, int z);  // code: the number of the corner
    void writeLayer(int layer);
    static int topLevel(int layer);     // z of the lower face of its solids
    static int bottomLevel(int layer);  // and of the upper one
    QString readString(int* code);
    void readTables();

 private:
    struct corner {
        QPoint point;
        int z;
    };
    void writeFace(int layer, std::array<corner, 4> corners);
    void writeWall(int layer, QPoint from, QPoint to);
    void writeAll(const QList<triangle3d>* model);
    void writeRegion();
    void write(const scene3d& scene, int cell, const affine& place);
    void writeLayers(const QList<triangle3d>* model);
    std::set<int> usedLayers(const QList<triangle3d>* model) const;
    static bool isSolid(int layer);
    QString coordinate(int value) const;
    class faceReader;

    layoutDesign* design = nullptr;
    fileWrite* file = nullptr;        // that is being written
    QTextStream* stream = nullptr;    // or read
    QHash<QString, int> layerColors;  // of the file's layer table, as colour numbers
    bool ended = false;
    int written = 0;
};
