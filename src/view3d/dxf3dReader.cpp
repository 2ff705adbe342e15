/*
 * Reads DXF text as pairs of lines, a group code and its value, and appends the faces to the model
 * as triangles in database units. The main loop hands the tables section to its own reader, which
 * notes the colour numbers of layers, and gives the other pairs to the face collector. That one
 * looks the colours up later, so the tables have to come before the faces. Faults are thrown and
 * end the reading, while triangles already appended stay.
 */
#include "formats/graphics/dxf.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/loadFile.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/openToRead.h"
#include "setup/setup.h"
#include "view3d/dxf3d.h"

#include <QFile>
#include <QTextStream>

#include <cstdio>
#include <tuple>

static void trace(const char* text, const QString& name = QString()) {
    if (setup::debug) std::printf(text, qPrintable(name));
}

// Collects the groups of one face after the other. Corners and the layer that a face leaves out are those of the one
// before.
class dxf3d::faceReader {
 public:
    // Files hold user units: with userunits of 0.001 a coordinate of 1.5 becomes 1500.
    faceReader(dxf3d* file, QList<triangle3d>* model)
        : file(file), model(model), scale(1.0 / file->design->userunits) {}

    void take(int code, const QString& value) {
        if (code == 0) {
            // A face is complete only when the next code 0 comes. For the last one that is the
            // ENDSEC, since EOF ends the loop in open() without getting here.
            if (open) close();
            open = value == QLatin1String("3DFACE");
            if (open) {
                // Colour and corner flags start afresh; points and layer are kept on purpose.
                color = -1;
                corners = 0;
            }
        } else if (code == 8) {
            layerName = value;
            // A name that isn't found falls back to layer 0. The name itself is kept, as add() may
            // find a colour under it.
            layer = std::max(layers::findLayer(value), 0);
        } else if (code == 62) {
            const int c = value.trimmed().toInt();
            // Other numbers, such as 256 for "by layer", leave the face without a colour of its
            // own.
            if (c >= 1 && c <= 255) color = c;
        } else if (code >= 10 && code < 40 && code % 10 < 4) {
            takeCoordinate(code, value.trimmed().toDouble());
        }
    }

 private:
    void takeCoordinate(int code, double value) {
        point3d& p = points[code % 10];
        if (code < 20)
            p.x = roundAway(value * scale);
        else if (code < 30)
            p.y = roundAway(value * scale);
        else
            p.z = roundAway(-value * scale);
        // The x coordinate alone marks a corner as present.
        if (code == 12) corners |= third;
        if (code == 13) corners |= fourth;
    }

    // Four corners become the triangles 0, 1, 2 and 0, 2, 3.
    void close() {
        if (corners & third) add(1, 2);
        if (corners & fourth) add(2, 3);
    }

    void add(int second, int last) {
        triangle3d t{.points = {points[0], points[second], points[last]}, .layerNum = layer};
        int own = color;
        // Layer 0 may stand for an unknown name, so the file's own table is asked. A colour found
        // there is fixed to the triangle, which then no longer follows its layer.
        if (own < 1 && layer == 0) own = file->layerColors.value(layerName, -1);
        if (own >= 0) {
            t.color = dxf::getColor(own);
            t.layerColor = false;
        }
        model->append(t);
    }

    enum { third = 1, fourth = 2 };
    dxf3d* file;
    QList<triangle3d>* model;
    const double scale;
    point3d points[4] = {};
    bool open = false;
    int corners = 0;  // those that the face has, beyond two
    int layer = 0;
    int color = -1;
    QString layerName;
};

bool dxf3d::open(QString fileName, layoutDesign* into, QList<triangle3d>* model) {
    design = into;
    const layersOfDesign::atWork own(*into);
    layerColors.clear();
    QFile file(fileName);
    const bool opened = openToRead(file);
    std::ignore = loadFile(tr("Open of DXF-File (3D)"), fileName, [&](errorreport*) {
        // Thrown in here, not returned earlier, so that it takes the same way as faults in the
        // text.
        if (!opened) throw fileFailure(tr("Can not open File."));
        QTextStream text(&file);
        stream = &text;
        faceReader faces(this, model);
        int code;
        for (QString value = readString(&code); !text.atEnd() && value != QLatin1String("EOF");
             value = readString(&code)) {
            if (code == 2 && value == QLatin1String("TABLES"))
                readTables();
            else
                faces.take(code, value);
        }
    });
    // It pointed to a local of the function above.
    stream = nullptr;
    return opened;
}

// A code that is no number reads as 0. The value keeps its blanks, so numbers are trimmed where
// they are used.
QString dxf3d::readString(int* code) {
    *code = stream->readLine().trimmed().toInt();
    return stream->readLine();
}

void dxf3d::readTables() {
    trace("START TABLE\n");
    bool inLayers = false;
    int code;
    const auto ends = [&](const QString& value) { return stream->atEnd() || value == QLatin1String("EOF"); };
    for (;;) {
        QString value = readString(&code);
        if (ends(value)) throw fileFailure(tr("Unexpected end of file."));
        if (code != 0) continue;
        if (value == QLatin1String("TABLE")) {
            const QString name = readString(&code);
            if (code != 2) throw fileFailure(tr("Table Name expected."));
            trace("TABLE %s\n", name);
            inLayers = name == QLatin1String("LAYER");
        } else if (value == QLatin1String("LAYER")) {
            if (!inLayers) throw fileFailure(tr("Layer outside layertable."));
            QString name;
            do {
                name = readString(&code);
                if (ends(name)) throw fileFailure(tr("Layer Name expected."));
            } while (code != 2);
            trace("LAYER %s\n", name);
            // The colour is looked for in the three groups after the name; writeLayers() puts it
            // second, after code 70.
            for (int more = 3; more > 0; more--) {
                value = readString(&code);
                if (code == 62) layerColors[name] = value.trimmed().toInt();
                if (code == 62 || code == 6 || ends(value)) break;
            }
        } else if (value == QLatin1String("ENDTAB")) {
            trace("ENDTAB\n");
            inLayers = false;
        }
        // Tests the pair read last, which may come from the inner loops and not from the top of
        // this one.
        if (code == 0 && value == QLatin1String("ENDSEC")) {
            trace("ENDSEC TABLE\n");
            return;
        }
    }
}
