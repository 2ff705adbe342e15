/*
 * Writes a DXF file with an empty header, a layer table and the faces. Faces come from the model,
 * from a region copied into a scene, or from the current cell, whose elements call back into the
 * save methods here. Boxes and outlines become solids made of two caps and their walls, and every
 * face passes through one method that applies the current placement. Heights run downwards inside
 * the program and are negated as they are written.
 */
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "fileio/saveDesign.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "view3d/dxf3d.h"
#include "view3d/prism3d.h"
#include "view3d/sceneGroups.h"

#include <QBitArray>
#include <QFile>

#include <algorithm>

dxf3d::dxf3d(QObject* parent, const char*) : QObject(parent) {}

bool dxf3d::save(QString fileName, layoutDesign* from, const QList<triangle3d>* model) {
    errorreport report;
    report.setTitle(tr("Save of DXF-File (3D)") + " \"" + fileName + '"');
    design = from;
    trans.reset();
    ended = hasFaces = false;
    const layersOfDesign::atWork own(*from);  // with their names
    fileWrite output(fileName);
    file = &output;
    // The writing runs inside this call, so what is thrown there decides the result. The file
    // pointer is valid only until it returns.
    const fileResult result = saveDesign(&report, fileName, file, [&] {
        writeAll(model);
        // hasFaces is known only after the writing, so the check stands at the end. It applies
        // just where an earlier file would be lost.
        if (!hasFaces && QFile::exists(fileName))
            throw fileFailure(tr("There is nothing to export. The file stays as it was."));
    });
    file = nullptr;
    report.showReport();
    return result != fileResult::failed;
}

void dxf3d::writeAll(const QList<triangle3d>* model) {
    writeEntry(0, "SECTION");
    writeEntry(2, "HEADER");
    writeEntry(0, "ENDSEC");
    // The table precedes the faces because the reader needs its colours when they arrive.
    writeLayers(mode == 3 ? model : nullptr);
    writeEntry(0, "SECTION");
    writeEntry(2, "ENTITIES");
    if (mode == 3) {
        for (auto t = model->crbegin(); t != model->crend() && !stopped(); ++t) save(*t);
    } else if (region) {
        writeRegion();
    } else {
        design->currentCell->saveDXF3d(this);
    }
    writeEntry(0, "ENDSEC");
    writeEntry(0, "EOF");
    // Throwing keeps a partial file from replacing the one before. A failed write also sets the
    // ended flag, and it must not be reported as the user's doing.
    if (ended && !file->hasFailed()) throw fileFailure(tr("The export was ended."));
}

// The region is cut out in a scene of its own, which is then written from its top cell. Each step
// gets the same stop test.
void dxf3d::writeRegion() {
    const auto stop = [this] { return stopped(); };
    scene3d scene(1);
    sceneCopy(scene, stop).visible(design->currentCell, {rectangle::lower(*region), rectangle::upper(*region)});
    sceneGroups(scene, stop).sort();
    write(scene, scene.top, affine());
}

void dxf3d::write(const scene3d& scene, int cell, const affine& place) {
    for (const scene3d::part& p : scene.cells[cell].parts) {
        if (stopped()) return;
        if (p.isCell) {
            const scene3d::placedCell& placed = scene.placed[p.index];
            write(scene, placed.cell, placed.place * place);
            continue;
        }
        // Set again for each shape, since a placed cell written in between leaves its own matrix
        // here.
        trans.matrix = place;
        const auto& [lower, upper] = p.box;
        if (p.index < 0)
            save(p.layer, rectangle::make(lower.x(), lower.y(), upper.x(), upper.y()));
        else
            save(p.layer, scene.outlines[p.index]);
    }
}

// Asked for each face, so it looks only now and then.
bool dxf3d::stopped() {
    // Up to 1023 calls may pass before an abort is noticed. Once set, the flag stays until the
    // next save.
    if (++written % 1024 == 0 && !ended) {
        ended = abortCheck::isAbortedNow() || file->hasFailed();
    }
    return ended;
}

// Asked for boxes and outlines; triangles of a model are written whatever their layer is.
bool dxf3d::isSolid(int layer) { return layers::at(layer).visible && layers::at(layer).thickness3d != 0; }

std::set<int> dxf3d::usedLayers(const QList<triangle3d>* model) const {
    std::set<int> list;
    if (model) {
        for (const triangle3d& t : *model) list.insert(t.layerNum);
        return list;
    }
    const QBitArray used = layersIn(design->firstCell);
    for (int n = 0; n < layers::count; n++)
        if (used.testBit(n) && isSolid(n)) list.insert(n);
    return list;
}

// A model may have layers that the table doesn't.
static QString layerName(int layer) {
    // Table and faces both take their names from here, so the two agree.
    return layers::contains(layer) ? layers::at(layer).getName().replace(' ', '_') : QString::number(layer);
}

void dxf3d::writeLayers(const QList<triangle3d>* model) {
    const std::set<int> used = usedLayers(model);
    writeEntry(0, "SECTION");
    writeEntry(2, "TABLES");
    writeEntry(0, "TABLE");
    writeEntry(2, "LAYER");
    writeEntry(70, "   " + QString::number(used.size()));
    for (int n : used) {
        writeEntry(0, "LAYER");
        writeEntry(2, layerName(n));
        writeEntry(70, "    0");
        // Stays within 1 to 250: layer 0 gets 1, layer 249 gets 250 and layer 250 gets 1 again.
        writeEntry(62, "    " + QString::number(std::abs(n % 250) + 1));
        writeEntry(6, "CONTINUOUS");
    }
    writeEntry(0, "ENDTAB");
    writeEntry(0, "ENDSEC");
}

// --- Solids ---

// A layer of negative thickness reaches down from its level.
int dxf3d::topLevel(int layer) {
    const auto& record = layers::at(layer);
    // Level 100 and thickness 50 give -99 here and -151 below, in the file 99 and 151: one unit
    // beyond the layer on both sides. With thickness -50 it is 49 and 101. The wider type keeps
    // the negation from overflowing.
    return saturate(1 - std::int64_t(record.level3d) - std::min(record.thickness3d, 0));
}

int dxf3d::bottomLevel(int layer) {
    const auto& record = layers::at(layer);
    return saturate(-std::int64_t(record.level3d) - std::max(record.thickness3d, 0) - 1);
}

void dxf3d::save(int layer, QRect rect) {
    if (!isSolid(layer) || stopped()) return;
    const QPoint a(rect.left(), rect.bottom()), b(rect.left(), rect.top());
    const QPoint c(rect.right(), rect.top()), d(rect.right(), rect.bottom());
    const int upper = bottomLevel(layer), lower = topLevel(layer);
    writeFace(layer, {{{a, upper}, {b, upper}, {c, upper}, {d, upper}}});
    // Runs the other way round than the upper face, as it is looked at from below.
    writeFace(layer, {{{a, lower}, {d, lower}, {c, lower}, {b, lower}}});
    writeWall(layer, a, b);
    writeWall(layer, b, c);
    writeWall(layer, c, d);
    writeWall(layer, d, a);
}

void dxf3d::save(int layer, const pointArray& outline) {
    if (!isSolid(layer) || stopped()) return;
    const prism3d solid(outline);
    const auto cap = [&](int z, int second, int third) {
        // A 3DFACE has four corners, so a triangle repeats its third one.
        for (const pointArray& t : solid.triangles)
            writeFace(layer, {{{t.at(0), z}, {t.at(second), z}, {t.at(third), z}, {t.at(third), z}}});
    };
    cap(bottomLevel(layer), 1, 2);
    cap(topLevel(layer), 2, 1);
    // The ends are exchanged, as writeWall() wants them in the order of the upper face.
    for (const auto& [first, second] : solid.walls) writeWall(layer, second, first);
}

// Going from one point to the other must follow the upper face's direction, or the wall would face
// inwards.
void dxf3d::writeWall(int layer, QPoint from, QPoint to) {
    const int upper = bottomLevel(layer), lower = topLevel(layer);
    writeFace(layer, {{{to, lower}, {to, upper}, {from, upper}, {from, lower}}});
}

void dxf3d::save(const triangle3d& t) {
    const auto at = [&](int i) { return corner{QPoint(t.points[i].x, t.points[i].y), t.points[i].z}; };
    writeFace(t.layerNum, {at(0), at(1), at(2), at(2)});
}

// --- Groups ---

// A mirrored placement would turn the face round.
void dxf3d::writeFace(int layer, std::array<corner, 4> corners) {
    if (trans.matrix.mirrors()) {
        const bool triangle = corners[2].point == corners[3].point && corners[2].z == corners[3].z;
        // A quadrilateral 0, 1, 2, 3 becomes 0, 3, 2, 1. A triangle 0, 1, 2, 2 becomes 0, 2, 1, 1,
        // so the repeated corner stays at the end.
        std::swap(corners[1], corners[triangle ? 2 : 3]);
        if (triangle) corners[3] = corners[2];
    }
    hasFaces = true;
    writeEntry(0, "3DFACE");
    writeEntry(100, "AcDbFace");
    writeLayer(layer);
    for (int i = 0; i < 4; i++) writePoint(i, corners[i].point, corners[i].z);
}

void dxf3d::writeEntry(int code, const QString& value) {
    file->writeByteArray(QByteArray::number(code).rightJustified(3) + "\r\n" + value.toUtf8() + "\r\n");
}

void dxf3d::writeLayer(int layer) { writeEntry(8, layerName(layer)); }

void dxf3d::writePoint(int code, QPoint point, int z) {
    // The placement moves x and y only. Corner 2 uses codes 12, 22 and 32.
    const QPoint placed = trans.matrix.map(point);
    writeEntry(code + 10, coordinate(placed.x()));
    writeEntry(code + 20, coordinate(placed.y()));
    writeEntry(code + 30, coordinate(saturate(-std::int64_t(z))));
}

// In user units, with as many digits as tell the database unit, and six at least.
QString dxf3d::coordinate(int value) const {
    QString text;
    // With userunits of 0.001, 1234567 gives 1234.57 at six digits, which reads back as 1234570;
    // seven digits give 1234.567 and fit. Seventeen are enough for any double.
    for (int digits = 6; digits <= 17; digits++) {
        text = QString::number(value * design->userunits, 'g', digits);
        if (roundAway(text.toDouble() / design->userunits) == value) break;
    }
    return text;
}
