/*
 * Turns the XML of a board or a library into cells in one pass, without building a tree. The pass
 * is flat: the start tag of a section only changes where later shapes belong (`target`, `library`,
 * `signal`), while a shape is consumed whole and drawn into the current target. Packages therefore
 * have to stand before the elements that place them. Parts on the bottom are placed by a second
 * cell with swapped layers, and upper cells that this leaves without use are dropped at the end.
 * The file's millimetres are scaled as each attribute is read.
 */
#include "formats/board/brd.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fittedLength.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "formats/board/boardArc.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"

#include <QFile>
#include <QHash>
#include <QSet>
#include <QXmlStreamReader>

#include <algorithm>
#include <cmath>
#include <memory>
#include <numbers>
#include <optional>
#include <utility>
#include <vector>

namespace {

// Layers of their own for what pads, vias and holes consist of.
enum boardLayers { names = 3, holes = 4, topMask = 22, drills = 27, top = 28, bottom = 60, bottomMask = 65 };

// Reads one file. Each reader of an element begins at its start tag and leaves its end tag behind.
class reader {
 public:
    // With database units of 1e-9 m, `unit` is 0.001 / 1e-9 = 1000000 per millimetre. The board's
    // cell is also the first target, so shapes that come before any package land on it.
    reader(QIODevice* file, layoutDesign* d, errorreport* r)
        : xml(file), design(d), report(r), unit(0.001 / d->databaseunits), progress(d) {
        target = board = design->addCell("main");
    }

    void run();

 private:
    void readDrawing();
    void readStart();
    void readPackage();
    void skipWithReport();

    int length(const char* attribute) const { return fittedLength(text(attribute).toDouble() * unit, report); }
    int margin(double millimetres) const { return truncate(millimetres * unit); }
    QPoint point(const char* x = "x", const char* y = "y") const { return {length(x), length(y)}; }
    QString text(const char* attribute) const { return xml.attributes().value(QLatin1String(attribute)).toString(); }
    int layer() const { return brd::mapLayer(text("layer").toInt()); }
    // Moves over the children to the end tag. The attributes belong to the start tag and are gone
    // after that, so text(), length(), point() and layer() have to be called before it.
    void endElement() { xml.readElementText(QXmlStreamReader::SkipChildElements); }

    void readWire();
    void readRect();
    void readCircle();
    void readPolygon();
    void readPad();
    void readSmd();
    void readVia();
    void readHole();
    void readText();
    void readElement();
    cell* fromBelow(cell* package);
    void dropUpperCopies();

    QXmlStreamReader xml;
    layoutDesign* design;
    errorreport* report;
    const double unit;  // database units in a millimetre
    loadProgress progress;
    cell *board, *target;
    QString library, package;
    QString signal;                                      // whose copper is read; empty outside
    QHash<std::pair<QString, QString>, cell*> packages;  // by library and name; the last of a name also without library
    QHash<cell*, cell*> belowBoard;                      // the same for parts on the bottom
};

// "MR90": mirrored from left to right, then turned counter-clockwise. A leading S is for texts that may stand on their
// heads.
strans transformation(QString rot) {
    if (rot.startsWith('S')) rot.remove(0, 1);
    const bool isMirrored = rot.startsWith('M');
    if (isMirrored) rot.remove(0, 1);
    // Without an R, and so also for a missing attribute, nothing is turned.
    const double angle = rot.startsWith('R') ? rot.mid(1).toDouble() : 0;
    strans t;
    // Mirroring from left to right equals a half turn and a mirroring at the x axis, and a turn
    // that follows a mirroring runs backwards when it is moved in front of it; hence 180 - angle.
    // "M" alone gives a turn of 180, "MR90" one of 90, and "MR180" none, which leaves the
    // mirroring at the x axis alone.
    if (const double turn = isMirrored ? 180 - angle : angle; turn != 0) t.rotate(-turn);
    if (isMirrored) t.setMirror_x();
    return t;
}

// A rectangle turned around a point; upright ones are boxes.
void addTurned(cell* target, QPoint lower, QPoint upper, QPoint centre, const QString& rot, int layer) {
    const strans t = transformation(rot);
    pointArray outline;
    // The corners are turned relative to the centre and then moved back to it. The first one comes
    // again at the end to close the outline.
    for (QPoint p : {lower, QPoint(upper.x(), lower.y()), upper, QPoint(lower.x(), upper.y()), lower})
        outline.append(sum(centre, t.mapIn(difference(p, centre))));
    target->addBox(outline, layer);
}

// --- the document

void reader::run() {
    while (!xml.atEnd()) {
        if (xml.readNext() != QXmlStreamReader::StartElement) continue;
        if (xml.name() == QLatin1String("eagle")) {
            while (xml.readNextStartElement())
                if (xml.name() == QLatin1String("drawing")) {
                    readDrawing();
                } else {
                    skipWithReport();
                }
        } else {
            report->addItem(brd::tr("Unknown main entry"), severity::strongWarning, xml.name().toString());
            xml.skipCurrentElement();
        }
    }
    progress.tell();
    // This has to wait for the whole document, as a later element may still place the upper cell
    // of a package. Broken XML also ends the loop above, since atEnd() is true after an error, so
    // the error is asked for afterwards.
    dropUpperCopies();
    if (xml.hasError()) throw fileFailure(brd::tr("%1 (line %2)").arg(xml.errorString()).arg(xml.lineNumber()));
}

void reader::skipWithReport() {
    report->addItem(brd::tr("unknown/unsupported element"), severity::strongWarning, xml.name().toString());
    xml.skipCurrentElement();
}

// Sections only say where the shapes in them belong.
void reader::readDrawing() {
    // End tags of sections pass by without effect; only the one of the drawing itself ends the
    // loop. After an error atEnd() ends it.
    while (!xml.atEnd()) {
        const auto token = xml.readNext();
        progress.count();
        if (token == QXmlStreamReader::EndElement && xml.name() == QLatin1String("drawing")) return;
        if (token == QXmlStreamReader::StartElement) readStart();
    }
}

void reader::readStart() {
    // A reader that is added here must leave the end tag of its element behind, or the loop in
    // readDrawing() takes its children for shapes of their own.
    static const QHash<QString, void (reader::*)()> shapes = {
        {"wire", &reader::readWire},       {"rectangle", &reader::readRect}, {"circle", &reader::readCircle},
        {"polygon", &reader::readPolygon}, {"pad", &reader::readPad},        {"smd", &reader::readSmd},
        {"via", &reader::readVia},         {"hole", &reader::readHole},      {"text", &reader::readText},
        {"element", &reader::readElement}, {"package", &reader::readPackage}};
    static const QStringList skipped = {"grid",        "layers",  "attributes", "autorouter",
                                        "designrules", "classes", "settings",   "variantdefs"};
    static const QStringList sections = {"plain", "libraries", "packages"};
    static const QStringList boardSections = {"board", "elements", "signals", "signal"};
    const QString name = xml.name().toString();
    // For a name that isn't in the table value() gives a null member pointer.
    if (const auto shape = shapes.value(name)) return (this->*shape)();
    if (name == "library") {
        library = text("name");
    } else if (boardSections.contains(name)) {
        // The libraries leave `target` at their last package, so the sections of the board set it
        // back. Those other than a signal also clear its name, which readPolygon() takes as a sign
        // of a pour.
        target = board;
        signal = name == "signal" ? text("name") : QString();
    } else if (skipped.contains(name)) {
        xml.skipCurrentElement();
    } else if (!sections.contains(name)) {
        skipWithReport();
    }
}

void reader::readPackage() {
    if (const QString name = text("name"); !name.isEmpty()) package = name;
    // Two libraries may have packages of the same name. The key with the library keeps them apart;
    // the other key is overwritten by each later one.
    target = packages[{library, package}] = packages[{QString(), package}] = design->addCell(package);
}

// --- placed packages

// Parts on the bottom have their copper and its mask there.
cell* reader::fromBelow(cell* package) {
    // A reference into the hash: null means that the cell isn't made yet, and the assignment below
    // stores it. Nothing else may be inserted into belowBoard in between, because a growing hash
    // moves its values.
    cell*& c = belowBoard[package];
    if (c) return c;
    c = design->addCell(package->cellName + "_bottom");
    // The package must be complete by now, since shapes that were read later would be missing in
    // the copy.
    const std::unique_ptr<cell> copy(package->copy());
    copy->swapLayer(top, bottom);
    copy->swapLayer(topMask, bottomMask);
    // The elements change their owner. exchange() takes them from the copy, so that it no longer
    // holds them when it is destroyed.
    c->addElements(std::exchange(copy->firstElement, nullptr));
    return c;
}

// Of packages that stand on the bottom only: their copper isn't on the board.
void reader::dropUpperCopies() {
    QSet<cell*> unplaced;
    // Only packages with a lower cell are looked at. One that no element places at all stays, as
    // those of a mere library must.
    for (const auto& [package, below] : belowBoard.asKeyValueRange())
        if (!board->useCell(package)) unplaced.insert(package);
    dropCells(design, unplaced);
}

void reader::readElement() {
    const QString name = text("package");
    cell* c = packages.value({text("library"), name});
    // The element names no library, or one that has no such package: the last package of that name
    // has to do.
    if (!c) c = packages.value({QString(), name});
    if (c) {
        const strans trans = transformation(text("rot"));
        // Only parts on the bottom are mirrored, so the mirroring also chooses the cell.
        board->addCellref(trans.getMirror_x() ? fromBelow(c) : c, point())->trans = trans;
    } else {
        report->addItem(brd::tr("Unknown package"), severity::error, name);
    }
    endElement();
}

// --- shapes

// The centre of an arc that turns by so many degrees; none for a line that is as good as straight.
std::optional<QPoint> centreOf(QPoint a, QPoint b, double curve) {
    // Halved before they are added, as the sum of two large coordinates could overflow.
    const QPoint middle(a.x() / 2 + b.x() / 2, a.y() / 2 + b.y() / 2);
    // The centre of a half circle is the middle of its chord, and the tangent below has no finite
    // value there.
    if (std::abs(curve) == 180) return middle;
    const double t = std::tan(curve / 360 * std::numbers::pi);
    // The centre lies off the middle by half the chord divided by the tangent of half the angle,
    // at a right angle to the chord. From (0,0) to (10,0) with 90 degrees, t is 1 and the centre
    // is (5,5), to the left of the way. Beyond 180 degrees t is negative, which puts it on the
    // right.
    const double x = middle.x() + (double(a.y()) - b.y()) / t * 0.5, y = middle.y() - (double(a.x()) - b.x()) / t * 0.5;
    // Keeps the values within an int. The condition is negated so that a NaN fails it too.
    if (!(std::abs(x) < 2e9 && std::abs(y) < 2e9)) return {};
    return QPoint(truncate(x), truncate(y));
}

pointArray curved(QPoint a, QPoint b, double curve) {
    const std::optional<QPoint> centre = curve != 0 ? centreOf(a, b, curve) : std::nullopt;
    return centre ? boardArc(a, b, *centre, curve < 0) : pointArray{a, b};
}

void reader::readWire() {
    const QPoint a = point("x1", "y1"), b = point("x2", "y2");
    const double curve = text("curve").toDouble();
    // The clockwise arc from a to b is the counter-clockwise one from b to a, so the sign changes
    // along with the ends.
    const pointArray line = curve < 0 ? curved(b, a, -curve) : curved(a, b, curve);
    target->addPath(line, layer(), length("width"))->setCap(text("cap") == "flat" ? 0 : 1);
    endElement();
}

void reader::readRect() {
    const QPoint a = point("x1", "y1"), b = point("x2", "y2");
    // The braces matter: minmax() of a list returns values, while with two arguments it would
    // return references to temporaries that are gone by the next line.
    const auto [left, right] = std::minmax({a.x(), b.x()});
    const auto [low, high] = std::minmax({a.y(), b.y()});
    addTurned(target, {left, low}, {right, high}, {left / 2 + right / 2, low / 2 + high / 2}, text("rot"), layer());
    endElement();
}

// The line of a circle has a width; one without is filled.
void reader::readCircle() {
    const int radius = length("radius"), width = length("width");
    // A radius of 1000 with a width of 200 gives a ring from 900 to 1100.
    if (width > 0 && radius > width) {
        target->addDonut(layer(), point(), radius - width / 2, radius + width / 2);
    } else {
        target->addCircle(layer(), point(), radius, 0);
    }
    endElement();
}

// A pour is stored by its border alone: the board's program cuts it free from other nets whenever it shows it.
void reader::readPolygon() {
    // Read before the loop, which moves on to the corners and so loses the polygon's own
    // attributes.
    const int on = layer();
    const bool isCutout = text("pour") == "cutout";
    std::vector<std::pair<QPoint, double>> corners;  // each with the curve of the line that leaves it
    while (xml.readNextStartElement()) {
        if (xml.name() == QLatin1String("vertex")) corners.emplace_back(point(), text("curve").toDouble());
        xml.skipCurrentElement();
    }
    // Only after the loop, so that the corners are consumed in this case too.
    if (isCutout) return report->addItem(brd::tr("What takes copper away is left out."), severity::error, signal);
    if (!signal.isEmpty())
        report->addItem(brd::tr("A pour is drawn without gaps around other nets."), severity::error, signal);
    pointArray outline;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const auto [from, curve] = corners[i];
        // Each piece ends where the next begins, so its last point is dropped; the modulo leads
        // the last corner back to the first. Four straight corners make four pieces of two points
        // and thus an outline of four.
        outline += curved(from, corners[(i + 1) % corners.size()].first, curve);
        outline.removeLast();
    }
    // Two corners are enough, since curved lines between them can enclose an area.
    if (corners.size() > 1) target->addPolygon(outline, on);
}

// --- pads and holes

void reader::readPad() {
    const QPoint p = point();
    const int drill = length("drill");
    int diameter = length("diameter");
    // Mostly for pads without a diameter, which is 0 here. A drill of 0.8 mm gets 1.2 mm, so the
    // ring reaches from 0.3 to 0.6 mm and overlaps the hole's edge at 0.4 mm.
    if (drill > diameter) diameter = truncate(drill + 0.4 * unit);
    const int outer = diameter / 2, inner = truncate((drill - 0.2 * unit) * 0.5);
    for (int copper : {top, bottom}) target->addDonut(copper, p, inner, outer);
    target->addCircle(drills, p, drill / 2, 0);
    target->addCircle(bottomMask, p, truncate(outer + 0.1 * unit), 0);
    if (const QString name = text("name"); !name.isEmpty()) target->addText(names, sum(p, {0, drill / 2}), name);
    endElement();
}

void reader::readSmd() {
    const QPoint p = point();
    const QPoint size(length("dx"), length("dy")), around(margin(0.1), margin(0.1));
    const int on = layer();
    const QString rot = text("rot"), name = text("name");
    // The upper corner is counted from the lower one, not from the middle, so that an odd size
    // isn't cut: 5 units reach from -2 to 3.
    const QPoint lower = difference(p, {size.x() / 2, size.y() / 2}), upper = sum(lower, size);
    addTurned(target, lower, upper, p, rot, on);
    // The opening in the mask is 0.1 mm larger on each side and turned around the same point, so
    // it stays concentric with the copper.
    if (on == top || on == bottom)
        addTurned(target, difference(lower, around), sum(upper, around), p, rot, on == top ? topMask : bottomMask);
    if (!name.isEmpty()) target->addText(names, p, name);
    endElement();
}

void reader::readVia() {
    const int drill = length("drill");
    // These are radii: a drill of 0.6 mm gives copper from 0.1 to 0.48 mm around a hole of 0.3 mm.
    const int outer = truncate(0.8 * drill), inner = truncate((drill - 0.4 * unit) * 0.5);
    for (int copper : {top, bottom}) target->addDonut(copper, point(), inner, outer);
    target->addCircle(drills, point(), drill / 2, 0);
    endElement();
}

void reader::readHole() {
    target->addCircle(holes, point(), length("drill") / 2, 0);
    endElement();
}

// --- texts

void reader::readText() {
    // All attributes come first, as reading the content moves on to the end tag.
    const QPoint p = point();
    const int size = length("size"), on = layer();
    const strans t = transformation(text("rot"));
    QString content = xml.readElementText(QXmlStreamReader::SkipChildElements);
    // These placeholders are compared as a whole; a text that merely contains one stays as it is.
    if (content == ">NAME") content = "devicename";
    if (content == ">VALUE") content = "type";
    element* e = target->addText(on, p, content.replace('\n', ' '));  // a text is one line
    e->setTrans(t);
    e->setWidth(size);
    e->setPresentation(8);  // the place is its lower left corner
}

}  // namespace

// --- whole files

int brd::mapLayer(int n) {
    static const QHash<int, int> others = {{1, 28},  {16, 60}, {17, 28}, {18, 27}, {19, 0}, {20, 3},
                                           {21, 20}, {25, 20}, {29, 22}, {30, 65}, {44, 4}, {51, 14}};
    // Inner layers get the even numbers from 30 to 56, between the 28 of layer 1 and the 60 of
    // layer 16. What isn't in the table keeps its number. The results have to agree with the enum
    // boardLayers, by which readSmd() recognizes outer copper.
    return n >= 2 && n <= 15 ? 2 * n + 26 : others.value(n, n);
}

fileResult brd::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of File"), tr("Import of File"), tr("Update with File")));
    return loadCells(&report, design, type, [&](const designAside&) {
        QFile file(fileName);
        if (!openToRead(file)) throw fileFailure(tr("Can not open File."));
        reader(&file, design, &report).run();
    });
}
