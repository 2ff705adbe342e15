/*
 * Loads an OASIS mask file into the cells of a layoutDesign. `oasis::load` passes `read` to
 * `loadCells`, and `read` lets a `reader` take record after record until the end record or an
 * exception. What a record leaves out comes from members such as `modal`, which earlier records
 * filled. Shapes collect their points in `offsets`, become an `outline` around a middle, and pass
 * through `putShape` and `put` into the current cell, once for each place of a repetition. Names
 * may be known only by number until their table has come, so `resolveNames` has to follow `run`,
 * also after a failure.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fileRead.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/savedDescriptions.h"
#include "formats/mask/fileLayers.h"
#include "formats/mask/loadWorkers.h"
#include "formats/mask/oasis.h"
#include "formats/mask/oasisInput.h"
#include "formats/mask/oasisNames.h"
#include "formats/mask/oasisRepetition.h"
#include "geometry/cleanRing.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <utility>
#include <vector>

namespace {

using namespace oasisInfo;

struct offset {  // from the place of a shape; of a wide one it needs more than 32 bits
    std::int64_t x, y;
};

// The points of a shape from its middle, where the first point is too far from others.
struct outline {
    pointArray points;
    // Has to be added to the place again when the points are used. It stays (0, 0) on an axis
    // whose offsets all fit into an int.
    QPoint middle;

    outline() = default;
    explicit outline(const std::vector<offset>& offsets);
};

// The extent starts at (0, 0), so it includes the place of the shape itself. Both axes are treated
// apart. If x runs from -10 to 3000000000, the middle is 1499999995 and the points lie between
// -1500000005 and 1500000005, which an int can hold.
outline::outline(const std::vector<offset>& offsets) {
    offset least{}, most{};
    for (const offset& o : offsets) {
        least = {std::min(least.x, o.x), std::min(least.y, o.y)};
        most = {std::max(most.x, o.x), std::max(most.y, o.y)};
    }
    const auto between = [](std::int64_t a, std::int64_t b) {
        return a == int(a) && b == int(b) ? 0 : saturate((a + b) / 2);
    };
    middle = QPoint(between(least.x, most.x), between(least.y, most.y));
    points.reserve(qsizetype(offsets.size()));
    for (const offset& o : offsets) points.append(QPoint(saturate(o.x - middle.x()), saturate(o.y - middle.y())));
}

// Reads the records of one file into the design's list of cells.
class reader {
 public:
    reader(fileRead& file, layoutDesign* d, errorreport& r, fileLayers& l, bool opensDesign)
        : in(file, r),
          opensDesign(opensDesign),
          design(d),
          report(r),
          layerOf(l),
          progress(d, "oasis", QT_TRANSLATE_NOOP("oasis", "%1 elements loaded.")) {}

    void run();  // throws a QString when it has to end early; what was read by then stands
    // Kept apart from `run`, because `read` calls it also when `run` has thrown. The cells that
    // were read by then still get their names.
    void resolveNames() {
        names.resolve(report);
        describeCells();
    }

 private:
    void takeMagic();
    void take(quint32 record);
    void start();
    void end();
    void nameLayers();
    std::pair<quint32, quint32> interval();
    void skipExtension(quint32 record);

    void beginCell(const oasisName& name);
    void takePlacement(bool quarterTurns);
    template <typename placed>
    placed* refer(placed* e, bool flip, double angle, double magnification);
    double checked(double factor);

    void takeLayer(int info);
    void takePosition(int info, std::int64_t* x, std::int64_t* y);
    void takePlace(int info);
    outline takePoints(bool closed);
    void takeExtensions();
    void takeBox();
    void takePolygon();
    void takePath();
    void takeTrapezoid(bool hasA, bool hasB);
    void takeCtrapezoid();
    void takeCircle();
    void takeText();

    std::int64_t given(std::int64_t value);
    void add(element* e);
    template <typename builder>
    void put(bool repeated, QPoint at, qsizetype bytes, builder make);
    template <typename builder>
    void putShape(int info, qsizetype bytes, builder make);
    void putPolygon(int info, const outline& shape);

    void takeProperty();
    void takeValue();
    void attach();
    void describeCells();

    oasisInput in;
    const bool opensDesign;
    layoutDesign* design;
    errorreport& report;
    fileLayers& layerOf;
    loadProgress progress;
    copyBudget budget;
    oasisNames names;
    bool ended = false;

    // Null until the first cell record. `take` refuses element records before that, so the methods
    // that add elements needn't check it.
    cell* structure = nullptr;
    QHash<QString, cell*> structures;
    QHash<std::int64_t, cell*> numbered;  // whose names aren't known
    std::int64_t made = 0;                // elements of the last record: the first ones in the structure

    // A member, so that the memory is used again from shape to shape.
    std::vector<offset> offsets;  // of the shape that is being read

    oasisModal modal;
    bool absolute = true;
    oasisRepetition repetition;
    oasisName placedCell, label;
    outline polygonPoints, pathPoints;
    int extensionType[2] = {}, extension[2] = {};  // of the start and the end; types 0 flush, 2 half width, 4 explicit
    outline ring;                                  // of a circle with this radius
    int ringRadius = -1;

    // One value in two forms: `item` is what an element gets, while the type, the bits and the
    // text keep enough to write the value as a record again in `describeCells`.
    struct propertyValue {
        propertyItem item;
        oasisName text;
        quint32 type = 0;  // 7 for a number with a point, 11 for a text
        quint64 bits = 0;  // of a number
    };
    // Kept until the file has been read, as the name that decides whether the property is dropped
    // can come later than the property.
    struct cellProperty {
        cell* of;
        oasisName name;
        bool isStandard;
        std::vector<propertyValue> values;
    };
    bool hasProperty = false, isStandard = false;  // one that describes the file, or is of GDSII
    // True from a cell record on, until a record comes that is neither padding, a property nor a
    // compressed block. Properties belong to the cell as long as it is true.
    bool isBehindCell = false;
    oasisName propertyName;
    std::vector<propertyValue> values;
    std::vector<cellProperty> ofCells;

    void write(oasis* record, const propertyValue& value) const;

    // Declared last and therefore destroyed first, while the other members still exist.
    loadWorkers workers{Qt::WindingFill};
};

// A compressed block only changes where `in` gets its bytes from, so the records inside it pass
// through this same loop.
void reader::run() {
    takeMagic();
    while (!ended) {
        in.need();
        take(in.number());
        progress.count();
    }
    progress.tell();
    workers.finish();
}

void reader::takeMagic() {
    for (char expected : {'%', 'S', 'E', 'M', 'I', '-', 'O', 'A', 'S', 'I', 'S'})
        if (in.byte() != expected) throw fileFailure(oasis::tr("File is not OASIS-Format."));
    // Some tools end the line without the carriage return.
    const quint8 next = in.byte();
    // The second byte is read only after a carriage return. So both "\n" and "\r\n" are consumed
    // completely, and other line ends give a warning but don't stop the load.
    if (next != '\n' && (next != '\r' || in.byte() != '\n'))
        report.addItem(oasis::tr("Incorrect magic bytes"), severity::warning, "");
}

void reader::take(quint32 record) {
    if (record >= 17 && record <= 27 && !structure) throw fileFailure(oasis::tr("Element outside of a cell."));
    // `put` and `beginCell` reset `made` for their own records. Here it is cleared for names and
    // extensions, or else their properties would land on the elements that were read before them.
    if ((record >= 3 && record <= 12) || (record >= 30 && record <= 33)) made = 0;  // properties belong to these now
    if (record != 0 && record != 28 && record != 29 && record != 34) isBehindCell = false;
    // clang-format off
    switch (record) {
        case 0: break;
        case 1: start(); break;
        case 2: end(); break;
        case 3: case 4: names.cells.read(in, record == 4); break;
        case 5: case 6: names.texts.read(in, record == 6); break;
        case 7: case 8: names.propertyNames.read(in, record == 8); break;
        case 9: case 10: names.propertyTexts.read(in, record == 10); break;
        case 11: case 12: nameLayers(); break;
        case 13: beginCell(names.cells.find(in.number64())); break;
        case 14: beginCell({in.string()}); break;
        case 15: absolute = true; break;
        case 16: absolute = false; break;
        case 17: case 18: takePlacement(record == 17); break;
        case 19: takeText(); break;
        case 20: takeBox(); break;
        case 21: takePolygon(); break;
        case 22: takePath(); break;
        // Record 23 brings both deltas, 24 only the first one and 25 only the second one.
        case 23: case 24: case 25: takeTrapezoid(record != 25, record != 24); break;
        case 26: takeCtrapezoid(); break;
        case 27: takeCircle(); break;
        case 28: takeProperty(); attach(); break;
        // The last property once more: its name and values are still in the members.
        case 29: attach(); break;
        case 30: case 31: case 32: case 33: skipExtension(record); break;
        case 34: {
            in.number();  // the method: there is only one
            // Read in a statement of its own, because C++ doesn't fix the order in which arguments
            // are evaluated, and this size comes first in the file.
            const quint64 inflated = in.number64();
            in.enterBlock(inflated, in.number64());
            break;
        }
        // The length of an unknown record isn't known either, so there is no way to get behind it
        // and go on.
        default: throw fileFailure(oasis::tr("Unknown/unsupported Record.") + QString::number(record));
    }
    // clang-format on
}

// --- the file

void reader::start() {
    const QString version = in.string();
    if (version != "1.0") throw fileFailure(oasis::tr("Unknown/unsupported version of OASIS: ") + version);
    design->libname = "OASIS version 1.0";
    design->fileType = "OASIS";
    const double perMicrometre = in.real();
    // A grid of 1000 steps per micrometre gives 1e-9 metres. The way through a text of six digits
    // removes the rounding error of the division, so that such units are exactly the usual
    // numbers.
    const double unit = QString::number(1e-6 / perMicrometre, 'g', 6).toDouble();
    // `!(unit > 0)` is also true for NaN. A grid of 0 gives an infinite unit, and a negative grid
    // a negative one.
    if (!std::isfinite(perMicrometre) || !(unit > 0) || !std::isfinite(unit))
        throw fileFailure(oasis::tr("Invalid unit."));
    design->databaseunits = unit;
    if (opensDesign) design->userunits = unit / 1e-6;  // micrometres
    // If the tables aren't listed in the end record, six pairs of numbers follow here, one for
    // each kind of table. They are read only to get behind them, as `take` reads the tables where
    // they come.
    const bool tablesInEnd = in.number();
    if (!tablesInEnd)
        for (int i = 0; i < 12; ++i) in.number64();
}

// This record fills the last 256 bytes. Behind it can only be padding.
void reader::end() {
    // The number of the record was the first of the 256 bytes, so 255 are left.
    for (int left = 255; left && !in.atEnd(); --left) in.byte();
    // Zeros are skipped as padding. The first other byte means that there is data behind the end
    // record, which is reported as a loss.
    bool more = false;
    while (!more && !in.atEnd()) more = in.byte();
    if (more) report.addLoss(oasis::tr("File is incomplete."));
    ended = true;
}

// Both bounds belong to the interval. Type 3 with 5 gives {5, 5}, and type 4 with 5 and 9 gives
// {5, 9}. An unknown type gives {1, 0}, which contains nothing as its lower bound is above the
// upper one.
std::pair<quint32, quint32> reader::interval() {
    constexpr quint32 all = layers::count - 1;
    const quint32 type = in.number();
    if (type > 4) {
        report.addItem(oasis::tr("Error in layername/textlayername"), severity::strongWarning, "");
        return {1, 0};
    }
    if (type == 0) return {0, all};
    const quint32 bound = in.number();
    if (type == 1) return {0, bound};
    if (type == 2) return {bound, all};
    return {bound, type == 4 ? in.number() : bound};
}

void reader::nameLayers() {
    const QString name = in.string();
    // Stored before the call, as this interval comes first in the file and the order of evaluating
    // arguments isn't fixed.
    const auto inFile = interval();
    layerOf.name(name, inFile, interval());
}

// Nothing of these records is kept, but they have to be read exactly to find the next one. Only
// record 33 has an info byte; for the others 0 makes the steps for layer, position and repetition
// read nothing. In record 33 these steps also change the modal values, which later shapes inherit.
void reader::skipExtension(quint32 record) {
    const int info = record == 33 ? in.byte() : 0;
    in.number();  // attribute
    takeLayer(info);
    in.string();
    takePosition(info, &modal.geometryX, &modal.geometryY);
    if (info & hasRepetition) repetition.read(in);
    if (record == 31) in.number64();
}

// --- cells and placements

void reader::beginCell(const oasisName& name) {
    structure = design->addCell()->thisCell;
    structure->cellName = name.text;
    // A cell with only a number goes into `numbered`, where placements by the same number find it,
    // and gets its name when the tables are complete.
    if (name.number >= 0) {
        numbered[name.number] = structure;
        names.await(structure, name);
    } else {
        structures[name.text] = structure;
    }
    modal = {};
    absolute = true;
    repetition.reset();
    label = {};
    // The lengths in `extension` can stay, because they are used only with type 4, and that type
    // is set only together with a new length.
    std::fill_n(extensionType, 2, 0);
    made = 0;
    // `take` has cleared this for the cell record already, so it has to be set here, behind that.
    isBehindCell = true;
}

// A factor that no placement can have becomes 1.
double reader::checked(double factor) {
    if (std::isfinite(factor) && factor != 0) return factor;
    report.addItem(oasis::tr("Invalid magnification ignored."), severity::strongWarning, QString::number(factor));
    return 1;
}

// The info byte tells which parts follow, and they have to be read in this order. A record without
// a cell places the one of the placement before. A regular array becomes a single cellrefArray,
// while other repetitions give one cellref for each place.
void reader::takePlacement(bool quarterTurns) {
    const int info = in.byte();
    if (info & 0x80) placedCell = info & 0x40 ? names.cells.find(in.number64()) : oasisName{in.string()};
    double magnification = 1, angle = 0;
    if (quarterTurns) {
        // Two bits count the quarter turns: an info byte of 0x06 gives 3 and so 270 degrees.
        angle = 90 * (info >> 1 & 3);
    } else {
        if (info & 4) magnification = checked(in.real());
        if (info & 2) angle = std::fmod(in.real(), 360);
        // The remainder of an infinite angle is NaN, which would otherwise go into the
        // transformation of the reference.
        if (!std::isfinite(angle)) angle = 0;
    }
    // The bits for x and y are one place higher here than in the records of shapes. The shift
    // brings them to where `takePosition` looks for them.
    takePosition(info >> 1, &modal.placementX, &modal.placementY);
    const bool repeated = info & 8, flip = info & 1;
    if (repeated) repetition.read(in);
    const QPoint place(saturate(modal.placementX), saturate(modal.placementY));
    if (!repeated || !repetition.isArray())
        return put(repeated, place, sizeof(cellref),
                   [&](QPoint at) { return refer(new cellref(nullptr, at), flip, angle, magnification); });
    auto* e = refer(new cellrefArray, flip, angle, magnification);
    e->pos = place;
    e->nx = repetition.columns;
    e->ny = repetition.rows;
    e->columnStep = repetition.columnStep;
    e->rowStep = repetition.rowStep;
    // The array doesn't pass through `put`, so the count has to start anew here. Otherwise the
    // properties that follow would also reach elements of an earlier record.
    made = 0;
    add(e);
}

// References to cells that come later, or not at all, are bound when the file has been read.
template <typename placed>
placed* reader::refer(placed* e, bool flip, double angle, double magnification) {
    // Cells that have been read already are bound at once. Otherwise a known name is left in the
    // reference, and a bare number waits in `names`.
    const bool named = placedCell.number < 0;
    if (cell* c = named ? structures.value(placedCell.text) : numbered.value(placedCell.number)) {
        e->setCellRef(c);
    } else if (named) {
        e->setName(placedCell.text);
    } else {
        names.awaitCell(e, placedCell);
    }
    // The format mirrors before it turns, the design afterwards.
    if (angle != 0) e->rotate(flip ? -angle : angle);
    if (magnification != 1) e->scale(magnification);
    // Turning by -30 degrees and then mirroring gives the same as mirroring first and then turning
    // by 30. Hence the changed sign above.
    if (flip) e->setMirrorx();
    return e;
}

// --- what the records of shapes have in common

void reader::takeLayer(int info) {
    if (info & hasLayer) modal.layer = in.number();
    if (info & hasDatatype) modal.datatype = in.number();
}

// Placements, shapes and texts each pass their own pair of coordinates, so a relative value counts
// from the last position of the same kind. After 100, a value of 30 leads to 130 in relative mode
// and to 30 in absolute mode. A coordinate that the record leaves out stays as it is in both
// modes.
void reader::takePosition(int info, std::int64_t* x, std::int64_t* y) {
    const auto take = [this](std::int64_t* to) {
        const int value = in.integer();
        *to = absolute ? value : saturate(*to + value);
    };
    if (info & hasX) take(x);
    if (info & hasY) take(y);
}

// Position and repetition stand at the end of a shape's record, so this has to be called after
// everything else has been read.
void reader::takePlace(int info) {
    takePosition(info, &modal.geometryX, &modal.geometryY);
    if (info & hasRepetition) repetition.read(in);
}

// The points from the first one on, which is (0, 0). Polygons leave the last ones out.
outline reader::takePoints(bool closed) {
    const quint32 type = in.number();
    if (type > 5) throw fileFailure(oasis::tr("Point list unknown."));
    offsets.assign(1, {0, 0});
    QPoint step;
    const quint64 n = in.number64();
    for (quint64 i = 0; i < n; ++i) {
        in.need();
        switch (type) {
            case 0:
            case 1:
                // Type 0 starts horizontally and type 1 vertically. From then on the directions
                // alternate.
                step = in.step1((i + type) % 2);
                break;
            case 2:
                step = in.step2();
                break;
            case 3:
                step = in.step3();
                break;
            case 4:
                step = in.stepG();
                break;
            case 5: {
                const QPoint change = in.stepG();
                // Type 5 gives the change of the step instead of the step. The changes (10, 0) and
                // (0, 5) make the steps (10, 0) and (10, 5), and so the points (10, 0) and (20,
                // 5).
                step = QPoint(saturatedSum(step.x(), change.x()), saturatedSum(step.y(), change.y()));
            }
        }
        // Added with 64 bits, since the sum of many steps can leave the range of an int. `outline`
        // brings the points back into it.
        offsets.push_back({offsets.back().x + step.x(), offsets.back().y + step.y()});
    }
    if (!closed) return outline(offsets);
    // The steps 10 and 5 of type 0 lead to (10, 0) and (10, 5). The corner (0, 5) is implied,
    // because the last two edges also have to be horizontal and vertical.
    if (type == 0) offsets.push_back({0, offsets.back().y});
    if (type == 1) offsets.push_back({offsets.back().x, 0});
    offsets.push_back({0, 0});
    return outline(offsets);
}

// A value that no record has set since the cell began.
std::int64_t reader::given(std::int64_t value) {
    if (value >= 0) return value;
    report.addItem(oasis::tr("Shape(s) without a size."), severity::strongWarning, "");
    return 0;
}

// --- putting elements into the cell

void reader::add(element* e) {
    structure->addElement(e);
    // `run` counts whole records, but a repetition can make millions of elements from one record.
    // So an abort has to be noticed here, too.
    if (++made % 65536 == 0) loadProgress::endWhenAborted();
}

// Calls `make` for every place where the record puts its element.
template <typename builder>
void reader::put(bool repeated, QPoint at, qsizetype bytes, builder make) {
    // Reset before the first element is made, so that `made` counts just this record, and `attach`
    // gives its properties to these elements only.
    made = 0;
    if (!repeated) {
        element* e = make(at);
        add(e);
        // Only a polygon without copies is cleaned here. `putPolygon` has cleaned the shape of a
        // repetition before it was copied.
        if (polygon* const shape = e->getPolygon()) workers.clean(shape);
        return;
    }
    // Checked before the first copy is made, as a few bytes in the file can ask for billions of
    // copies.
    if (!budget.grant(repetition.count(), bytes + 64))
        throw fileFailure(oasis::tr("Repetition is larger than the memory."));
    repetition.forEach(
        [&](std::int64_t dx, std::int64_t dy) { add(make(QPoint(saturate(at.x() + dx), saturate(at.y() + dy)))); });
}

// Numbers below 0 and those that don't fit into an int become 0: 5 stays 5, while -1 and
// 3000000000 give 0.
static int fileNumber(std::int64_t value) { return value == int(value) ? std::max(int(value), 0) : 0; }

template <typename builder>
void reader::putShape(int info, qsizetype bytes, builder make) {
    const auto type = short(fileNumber(modal.datatype));
    // The design's layer depends on both numbers of the file. It is the same for all copies and so
    // looked up once; that is why the builders of shapes can leave the layer at 0.
    const auto on = short(layerOf(fileNumber(modal.layer), fileNumber(modal.datatype)));
    const QPoint place(saturate(modal.geometryX), saturate(modal.geometryY));
    put(info & hasRepetition, place, bytes, [&](QPoint at) {
        element* e = make(at);
        e->layerNum = on;
        e->datatype = type;
        return e;
    });
}

// Of many copies only the first one has to be cleaned.
void reader::putPolygon(int info, const outline& shape) {
    pointArray points = shape.points;
    if (info & hasRepetition) cleanRing(points, Qt::WindingFill);
    const polygon model(points, short(0), short(0));
    putShape(info, sizeof(polygon) + shape.points.size() * sizeof(QPoint), [&](QPoint at) {
        auto* e = new polygon(model);
        // The points are stored from the middle of the outline, so the middle is added to the
        // place of each copy.
        e->move(sum(at, shape.middle));
        return e;
    });
}

// --- shapes and texts

void reader::takeBox() {
    const int info = in.byte();
    takeLayer(info);
    if (info & 0x40) modal.geometryW = in.number();
    if (info & 0x20) modal.geometryH = in.number();
    // A square brings only its width. The height is stored in `modal` as well, so after a square
    // of 40 a record without sizes makes a box of 40 by 40.
    if (info & 0x80) modal.geometryH = modal.geometryW;
    takePlace(info);
    const std::int64_t w = given(modal.geometryW), h = given(modal.geometryH);
    putShape(info, sizeof(box), [=](QPoint at) {
        return new box(rectangle::make(at.x(), at.y(), saturate(at.x() + w), saturate(at.y() + h)), 0);
    });
}

void reader::takePolygon() {
    const int info = in.byte();
    takeLayer(info);
    // Without a list of points the record uses the outline of the last polygon that had one. Paths
    // keep theirs apart in `pathPoints`.
    if (info & 0x20) polygonPoints = takePoints(true);
    takePlace(info);
    putPolygon(info, polygonPoints);
}

void reader::takeExtensions() {
    static constexpr int types[] = {0, 0, 2, 4};
    const quint32 scheme = in.number();
    for (int end : {0, 1}) {
        // The two upper bits belong to the start and the two lower ones to the end. A scheme of
        // 14, binary 1110, gives code 3 for the start, whose length follows, and code 2 for the
        // end, which is half the width. Code 0 keeps what the path before had.
        const int code = scheme >> (end ? 0 : 2) & 3;
        if (code) extensionType[end] = types[code];
        if (code == 3) extension[end] = in.integer();
    }
}

void reader::takePath() {
    const int info = in.byte();
    takeLayer(info);
    if (info & 0x40) modal.pathHalfwidth = in.number();
    if (info & 0x80) takeExtensions();
    if (info & 0x20) pathPoints = takePoints(false);
    takePlace(info);
    path model(pathPoints.points, 0);
    const int half = saturate(given(modal.pathHalfwidth));
    // Doubled with 64 bits, as twice the largest half width doesn't fit into an int.
    model.setWidth(saturate(2 * std::int64_t(half)));
    // A path has one cap for both ends. If the ends differ or have explicit lengths, each one gets
    // its own length instead: with a half width of 50, a start of type 2 and a flush end, these
    // are 50 and 0.
    if (extensionType[0] == extensionType[1] && extensionType[0] != 4) {
        model.setCap(extensionType[0]);
    } else {
        const auto length = [&](int end) {
            return extensionType[end] == 4 ? extension[end] : extensionType[end] == 2 ? half : 0;
        };
        model.expandCaps(length(0), length(1));
    }
    putShape(info, sizeof(path) + model.points.size() * sizeof(QPoint), [&](QPoint at) {
        auto* e = new path(model);
        e->move(sum(at, pathPoints.middle));
        return e;
    });
}

void reader::takeTrapezoid(bool hasA, bool hasB) {
    const int info = in.byte();
    takeLayer(info);
    if (info & 0x40) modal.geometryW = in.number();
    if (info & 0x20) modal.geometryH = in.number();
    const bool vertical = info & 0x80;
    const std::int64_t a = hasA ? in.integer() : 0, b = hasB ? in.integer() : 0;
    takePlace(info);
    const std::int64_t w = given(modal.geometryW), h = given(modal.geometryH);
    const auto less = [](std::int64_t v) { return std::min<std::int64_t>(v, 0); };
    const auto more = [](std::int64_t v) { return std::max<std::int64_t>(v, 0); };
    if (vertical) {
        // Here `a` is how much higher the lower left corner is than the lower right one, and `b`
        // the same for the upper corners. A width of 20, a height of 100, a = 10 and b = 0 give
        // (0, 10), (20, 0), (20, 100) and (0, 100).
        offsets = {{0, more(a)}, {w, -less(a)}, {w, h - more(b)}, {0, h + less(b)}};
    } else {
        // Here `a` is how far the upper left corner is to the right of the lower left one, and `b`
        // the same on the right side. A width of 100, a height of 20, a = 10 and b = -5 give (0,
        // 0), (100, 0), (95, 20) and (10, 20). So the shape stays within width and height whatever
        // the signs, as long as the deltas aren't larger than the size.
        offsets = {{-less(a), 0}, {w - more(b), 0}, {w + less(b), h}, {more(a), h}};
    }
    offsets.push_back(offsets.front());
    putPolygon(info, outline(offsets));
}

namespace compact {

// A coordinate as so many widths and so many heights.
struct length {
    std::int64_t widths, heights;
};
// `w_h` is the width less the height, which is 70 for 100 by 30, and `h_w` is the reverse. `w2`
// and `h2` are twice the size.
constexpr length o{0, 0}, w{1, 0}, h{0, 1}, w_h{1, -1}, h_w{-1, 1}, w2{2, 0}, h2{0, 2};

struct corner {
    length x, y;
};
// The corners of each type; the last one of a triangle comes twice.
constexpr corner corners[26][4] = {
    {{o, o}, {w, o}, {w_h, h}, {o, h}}, {{o, o}, {w_h, o}, {w, h}, {o, h}}, {{o, o}, {w, o}, {w, h}, {h, h}},
    {{h, o}, {w, o}, {w, h}, {o, h}},   {{o, o}, {w, o}, {w_h, h}, {h, h}}, {{h, o}, {w_h, o}, {w, h}, {o, h}},
    {{o, o}, {w_h, o}, {w, h}, {h, h}}, {{h, o}, {w, o}, {w_h, h}, {o, h}}, {{o, o}, {w, o}, {w, h_w}, {o, h}},
    {{o, o}, {w, o}, {w, h}, {o, h_w}}, {{o, o}, {w, w}, {w, h}, {o, h}},   {{w, o}, {w, h}, {o, h}, {o, w}},
    {{o, o}, {w, w}, {w, h_w}, {o, h}}, {{o, w}, {w, o}, {w, h}, {o, h_w}}, {{o, o}, {w, w}, {w, h}, {o, h_w}},
    {{o, w}, {w, o}, {w, h_w}, {o, h}}, {{o, o}, {w, o}, {o, w}, {o, w}},   {{o, o}, {w, w}, {o, w}, {o, w}},
    {{o, o}, {w, o}, {w, w}, {w, w}},   {{o, w}, {w, o}, {w, w}, {w, w}},   {{o, o}, {h2, o}, {h, h}, {h, h}},
    {{o, h}, {h, o}, {h2, h}, {h2, h}}, {{o, o}, {w, w}, {o, w2}, {o, w2}}, {{o, w}, {w, o}, {w, w2}, {w, w2}},
    {{o, o}, {w, o}, {w, h}, {o, h}},   {{o, o}, {w, o}, {w, w}, {o, w}},
};

}  // namespace compact

void reader::takeCtrapezoid() {
    const int info = in.byte();
    takeLayer(info);
    if (info & 0x80) modal.ctrapezoidType = in.number();
    if (info & 0x40) modal.geometryW = in.number();
    if (info & 0x20) modal.geometryH = in.number();
    takePlace(info);
    const std::int64_t type = given(modal.ctrapezoidType);
    // `given` has excluded negative types, so behind this check the type is a valid index of
    // `corners`.
    if (type > 25) throw fileFailure(oasis::tr("Trapezoid unknown."));
    // One of the sizes can follow from the other.
    if ((type >= 16 && type <= 19) || type == 25) modal.geometryH = modal.geometryW;
    // A height of 30 gives a width of 60, and type 20 becomes the triangle (0, 0), (60, 0), (30,
    // 30). The result stays in `modal` for later records. A size that was never set is negative
    // and stays so when doubled, so `given` still reports it.
    if (type == 20 || type == 21) modal.geometryW = 2 * modal.geometryH;
    if (type == 22 || type == 23) modal.geometryH = 2 * modal.geometryW;
    const std::int64_t w = given(modal.geometryW), h = given(modal.geometryH);
    const auto of = [=](compact::length l) { return l.widths * w + l.heights * h; };
    offsets.clear();
    for (const compact::corner& c : compact::corners[type]) offsets.push_back({of(c.x), of(c.y)});
    offsets.push_back(offsets.front());
    outline shape(offsets);
    // Removes the corner that triangles have twice. Type 2 with equal width and height loses one
    // here, too, as its last two corners then coincide.
    if (shape.points[2] == shape.points[3]) shape.points.removeAt(3);
    putPolygon(info, shape);
}

void reader::takeCircle() {
    const int info = in.byte();
    takeLayer(info);
    if (info & 0x20) modal.circleRadius = in.number();
    takePlace(info);
    const int radius = saturate(given(modal.circleRadius));
    // The ring is calculated only when the radius changes. `ringRadius` starts at -1, which
    // `given` never returns, so the first circle always makes one.
    if (radius != ringRadius) {
        const QPoint rim(radius, 0);
        ring.points = element::spirale(QPoint(0, 0), rim, rim, setup::circularDefault);
        ringRadius = radius;
    }
    putPolygon(info, ring);
}

// Texts have a layer, a type and a position of their own in `modal`, so those of the shapes stay
// untouched. That is also why they call `put` directly and not `putShape`.
void reader::takeText() {
    const int info = in.byte();
    if (info & 0x40) label = info & 0x20 ? names.texts.find(in.number64()) : oasisName{in.string()};
    if (info & hasLayer) modal.textlayer = in.number();
    if (info & hasDatatype) modal.texttype = in.number();
    takePosition(info, &modal.textX, &modal.textY);
    if (info & hasRepetition) repetition.read(in);
    const int on = layerOf(fileNumber(modal.textlayer), fileNumber(modal.texttype));
    const QPoint place(saturate(modal.textX), saturate(modal.textY));
    put(info & hasRepetition, place, sizeof(txt), [&](QPoint at) {
        auto* e = new txt(on, at, label.text);
        e->datatype = short(fileNumber(modal.texttype));
        e->presentation = setup::defaultTextPresentation;
        // Each copy is an element with its own text, so each one has to wait for the name.
        if (label.number >= 0) names.await(e, label);
        return e;
    });
}

// --- properties

void reader::takeProperty() {
    const int info = in.byte();
    isStandard = info & 1;
    if (info & 4) propertyName = info & 2 ? names.propertyNames.find(in.number64()) : oasisName{in.string()};
    hasProperty = true;
    if (info & 8) return;  // the values before once more
    values.clear();
    // The upper four bits are the number of values, and 15 means that the number follows. An info
    // byte of 0x24 has a name as text and two values.
    const quint64 n = info >> 4 == 15 ? in.number64() : info >> 4;
    for (quint64 i = 0; i < n; ++i) {
        in.need();
        takeValue();
    }
}

void reader::takeValue() {
    propertyValue& value = values.emplace_back();
    const auto whole = [&](std::int64_t v, const QString& digits) {
        if (v == int(v)) {
            value.item.setValue(int(v));
        } else {
            value.item.setValue(digits);
        }
    };
    const quint32 type = in.number();
    // Reduces the types to those that `write` can write without a table: fractions and floating
    // point numbers become 7, and texts, given directly or by number, become 11.
    value.type = type < 2 || type == 8 || type == 9 ? type : type < 8 ? 7 : 11;
    if (type == 0 || type == 1 || type == 8) {
        const quint64 size = value.bits = in.number64();
        // Limited so that it fits a signed number. The digits come from `size` itself and so stay
        // exact: type 1 with 5000000000 doesn't fit into an int and becomes the text
        // "-5000000000".
        const auto v = std::int64_t(std::min<quint64>(size, INT64_MAX));
        whole(type == 1 ? -v : v, (type == 1 ? "-" : "") + QString::number(size));
    } else if (type < 8) {
        const double v = in.real(type);
        // The item holds only a float. The bits keep the full precision for the record that
        // `write` makes.
        value.bits = std::bit_cast<quint64>(v);
        value.item.setValue(float(v));
    } else if (type == 9) {
        const std::int64_t v = in.integer64();
        value.bits = quint64(v);
        whole(v, QString::number(v));
    } else {
        value.text = type >= 13 && type <= 15 ? names.propertyTexts.find(in.number64()) : oasisName{in.string()};
        value.item.setValue(value.text.text);
    }
}

// Sizes and places in the file, which the next one has anew.
static bool describesFile(bool isStandard, const QString& name) { return isStandard && name != gdsProperty; }

// All elements of a record share one list.
void reader::attach() {
    if (!hasProperty) return;
    // A name that is still a number can't be judged yet. Such a property is kept, and
    // `describeCells` decides once the names are known.
    if (isBehindCell && (propertyName.number >= 0 || !describesFile(isStandard, propertyName.text)))
        ofCells.push_back({structure, propertyName, isStandard, values});
    if (!made) return;
    // New elements stand at the front of the cell's list, so the first `made` nodes are those of
    // the last record. They have had the same properties so far, and the list of the first one
    // serves for all.
    elementList* first = structure->firstElement;
    elementProperties shared = first->thisElement->properties;
    const qsizetype before = shared.size();
    std::vector<propertyValue> items = values;
    // A property without values still leaves an item that carries its name.
    if (items.empty()) items.emplace_back();
    for (propertyValue& value : items) value.item.setName(propertyName.text);
    if (items.size() == 2 && joinGdsProperty(&items[0].item, items[1].item)) {
        // The joined item has the text of the second value. If that is known only by number, the
        // number has to move along before the second item is dropped.
        items[0].text = items[1].text;
        items.pop_back();
    }
    for (const propertyValue& value : items) shared.append(value.item);
    elementList* node = first;
    for (std::int64_t i = 0; i < made; ++i, node = node->nextElement) node->thisElement->properties = shared;
    // The index counts within the shared list: if it had 2 properties before, three new values get
    // 2, 3 and 4. Names and texts that are still numbers can be filled in there later.
    for (std::size_t i = 0; i < items.size(); ++i)
        names.awaitProperty(first, made, before + qsizetype(i), propertyName, items[i].text);
}

void reader::write(oasis* record, const propertyValue& value) const {
    record->writeUnsignedInteger(value.type);
    // The lowest byte comes first, whatever the byte order of the machine is.
    if (value.type == 7)
        for (int i = 0; i < 8; ++i) record->writeRaw(quint8(value.bits >> 8 * i));
    else if (value.type == 9)
        record->writeSignedInteger(std::int64_t(value.bits));
    else if (value.type == 11)
        record->writeString(names.propertyText(value.text));
    else
        record->writeUnsignedInteger(value.bits);
}

// The properties of cells stay records, which need no table of names any more.
void reader::describeCells() {
    cell* descriptions = nullptr;
    cellref* description = nullptr;
    oasis record;
    for (const cellProperty& p : ofCells) {
        const QString name = names.property(p.name);
        // Only now are all names known, so properties whose name was a number are judged here for
        // the first time.
        if (name.isEmpty() || describesFile(p.isStandard, name)) continue;
        record.beginBlock();
        record.writeRaw(28);
        // The upper bits, 15, say that the number of values follows, and 4 that the name follows
        // as text. The lowest bit marks a standard property.
        record.writeRaw(name == gdsProperty ? 0xf5 : 0xf4);
        record.writeString(name);
        record.writeUnsignedInteger(p.values.size());
        for (const propertyValue& value : p.values) write(&record, value);
        const std::vector<quint8> bytes = record.takeBlock();
        propertyItem item;
        // Latin-1 has one character for each byte value, and the length is passed along, so the
        // bytes survive in the text, zeros included.
        item.setValue(QString::fromLatin1(reinterpret_cast<const char*>(bytes.data()), qsizetype(bytes.size())));
        if (!descriptions) {
            descriptions = design->addCell()->thisCell;
            descriptions->cellName = describingCell;
        }
        // The properties of one cell follow each other in `ofCells`, so a look at the last
        // reference is enough to have one for each cell.
        if (!description || description->depend() != p.of) description = descriptions->addCellref(p.of, {0, 0});
        description->properties.append(item);
    }
}

}  // namespace

// --- whole files

static void read(const QString& fileName, layoutDesign* design, errorreport& report, const designAside& aside) {
    fileLayers layerOf(setup::oasisMapLayer, setup::oasisAutoMapDatatypes, design, aside.cells, fileName);
    fileRead file(fileName);
    file.autoCheckGzip();
    if (file.open()) throw fileFailure(report.checkFile(fileName, false));
    {
        reader oasisReader(file, design, report, layerOf, !aside.cells);
        try {
            oasisReader.run();
        } catch (const std::exception&) {
            // What was read before the failure stays in the design, so its names are completed
            // before the exception goes on to the caller.
            oasisReader.resolveNames();
            throw;
        }
        oasisReader.resolveNames();
    }  // all polygons are clean now
    layerOf.reportTo(&report);
}

fileResult oasis::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of OASIS-File"), tr("Import of OASIS-File"), tr("Update with OASIS-File")));
    return loadCells(&report, design, type, [&](const designAside& aside) { read(fileName, design, report, aside); });
}
