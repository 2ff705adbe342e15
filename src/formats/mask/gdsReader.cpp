/*
 * Reads a GDSII stream into the cells of a design. gds::load passes a loader to loadCells; it
 * calls read, which opens the file, runs the reader and then deals with stored layer names and the
 * final checks. The reader takes one record at a time: values collect in its fields until the end
 * record of an element, when build turns them into a shape, text or reference in the current
 * structure. Long runs of plain shapes are taken together instead. Workers clean polygons
 * meanwhile and must have finished before the cells are used further. Damage within an element is
 * reported, and reading goes on.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fileFormat.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "formats/mask/fileLayers.h"
#include "formats/mask/gds.h"
#include "formats/mask/gdsRecord.h"
#include "formats/mask/loadWorkers.h"
#include "formats/mask/plainShapes.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <cmath>
#include <cstdio>
#include <optional>
#include <utility>

namespace {

// Reads the records of one file into the design's list of cells. Values stay for the next element where the format
// leaves them out.
class reader {
 public:
    reader(fileRead& f, layoutDesign* d, errorreport& r, fileLayers& l, bool takeUserunits)
        : file(f), design(d), report(r), layerOf(l), takeUserunits(takeUserunits), progress(d) {}

    void run();             // throws a QString when this is no GDSII
    bool complete = false;  // the end record was there

 private:
    void passPlainShapes();
    void take(const gdsRecord& record);
    void library(const gdsRecord& record);
    void units(const gdsRecord& record);
    void beginStructure(const gdsRecord& record);
    void nameStructure(const gdsRecord& record);
    void endStructure();
    void endLibrary();
    void begin(int what);
    void takeWidth(int value);
    void takePoints(const gdsRecord& record);
    void takeName(const gdsRecord& record);
    void passUnknown(int number);

    void endElement();
    void reportLost();
    element* build();
    element* buildPolygon(int onLayer);
    element* buildPath(int onLayer);
    element* buildText(int onLayer);
    element* buildReference();
    element* buildArray();
    void buildInstances(int nx, int ny);
    template <class placed>
    placed* place(placed* e);
    void transform(element* e);

    QPoint point(int i) const { return i < points.size() ? points.at(i) : QPoint(0, 0); }
    static std::pair<QDate, QTime> stamp(const gdsRecord& record, int from);

    fileRead& file;
    layoutDesign* design;
    errorreport& report;
    fileLayers& layerOf;
    bool takeUserunits;
    loadProgress progress;
    bool begun = false;  // the library
    bool inStructure = false;

    // The cell that elements go to. It stays set after the structure has ended; inStructure tells
    // whether an element is still in its place.
    cell* structure = nullptr;
    // The structures of this file by name, as far as they have been read, so that references to
    // them can be bound at once.
    QHash<QString, cell*> structures;

    int kind = 0;  // the record that began the element; 0: none
    int layer = 0, datatype = 0;
    int width = 0, pathType = 0, beginExtension = 0, endExtension = 0;
    int presentation = 0;
    bool mirror = false;
    double angle = 0, magnification = 1;
    int columns = 0, rows = 0;
    bool hasPoints = false;  // of its own
    pointArray points;
    QString name;
    int attribute = 0;
    QList<propertyItem> properties;
    int lookAgainIn = 0;  // elements
    loadWorkers workers{Qt::WindingFill};
};

void reader::run() {
    gdsRecord record;
    while (!file.eof) {
        // A run of plain shapes can only start where no element is open.
        if (!kind && inStructure) passPlainShapes();
        record.read(file);
        // Records 6 to 30 work on a cell, so a structure must have begun before. The end of an
        // element, 17, is among them: even if a box, 45, began too early, nothing is built without
        // a cell.
        const bool needsStructure = record.number >= gdsii::strname && record.number <= 30;
        // The size is negative when the stored length is below the four bytes of the header. There
        // is no telling then where the next record begins.
        if (record.size < 0 || (needsStructure && !structure)) throw fileFailure(gds::tr("File corrupt."));
        take(record);
        progress.count();
    }
    progress.tell();
    // The polygons handed to the workers have to be finished before the caller goes on with the
    // cells.
    workers.finish();
    // Neither a library nor a structure was found, so this was some other kind of file.
    if (!begun && !structure) throw fileFailure(gds::tr("File corrupt."));
}

void reader::passPlainShapes() {
    // Looking ahead costs time, so it isn't repeated within a run known to be short. After a count
    // of 12, those 12 shapes and the element that ended the run are read record by record, and the
    // next look is at the 14th.
    if (lookAgainIn-- > 0) return;
    constexpr int recordsOfEach = 5, enough = 100;
    const plainShapes next(file, layerOf);
    if (next.count < enough) {
        lookAgainIn = next.count;
        return;
    }
    next.build(file, structure, workers);
    // Progress counts records. A plain shape has five: its beginning, layer, datatype, points and
    // end.
    progress.count(next.count * recordsOfEach);
    // Leaves the fields as reading record by record would: the layer carries over to an element
    // without one, and the points are used up. The datatype is 0 between elements anyway.
    layer = next.lastLayer;
    points = {};
}

void reader::take(const gdsRecord& record) {
    // A record of the wrong size is reported but still used; items it doesn't hold read as 0.
    if (!record.hasRightSize()) reportLost();
    // clang-format off
    switch (record.number) {
        case gdsii::header: design->fileType = QString("GDSII version %1").arg(record.int16(0)); break;
        case gdsii::bgnlib: library(record); break;
        case gdsii::libname: design->libname = record.text(); break;
        case gdsii::units: units(record); break;
        case gdsii::endlib: endLibrary(); break;
        case gdsii::bgnstr: beginStructure(record); break;
        case gdsii::strname: nameStructure(record); break;
        case gdsii::endstr: endStructure(); break;
        case gdsii::boundary:
        case gdsii::path:
        case gdsii::sref:
        case gdsii::aref:
        case gdsii::text:
        case gdsii::box: begin(record.number); break;
        // The 16 bits are taken as unsigned, so that layers up to 65535 can be read: a stored -1
        // is layer 65535.
        case gdsii::layer: layer = quint16(record.int16(0)); break;
        case gdsii::datatype:
        case gdsii::texttype:
        case gdsii::boxtype: datatype = record.int16(0); break;
        case gdsii::width: takeWidth(record.int32(0)); break;
        case gdsii::xy: takePoints(record); break;
        case gdsii::sname:
        case gdsii::string: takeName(record); break;
        case gdsii::colrow: columns = record.int16(0); rows = record.int16(1); break;
        case gdsii::presentation: presentation = record.int16(0) & 15; break;
        case gdsii::strans: mirror = record.int16(0) & 0x8000; break;
        case gdsii::mag: magnification = record.real8(0); break;
        // Whole turns are dropped and the sign is kept: 450 becomes 90, and -90 stays.
        case gdsii::angle: angle = std::fmod(record.real8(0), 360); break;
        case gdsii::pathtype: pathType = record.int16(0); break;
        case gdsii::bgnextn: beginExtension = record.int32(0); break;
        case gdsii::endextn: endExtension = record.int32(0); break;
        case gdsii::propattr: attribute = record.int16(0); break;
        // The attribute number came in the record before. The items wait here until the element
        // has been built.
        case gdsii::propvalue: properties.append(propertyItem(attribute, record.text())); break;
        case gdsii::endel: endElement(); break;
        case gdsii::textnode:
        // The element is opened although it can't be built; otherwise its points would be reported
        // as damage for lying outside any element.
        case gdsii::node: begin(record.number); [[fallthrough]];
        default: passUnknown(record.number);
    }
    // clang-format on
}

// --- the library and its structures

// Some tools write full years, others the years since 1900.
std::pair<QDate, QTime> reader::stamp(const gdsRecord& record, int from) {
    const auto n = [&](int i) { return record.int16(from + i); };
    // 99 gives 1999 and 124 gives 2024, while 2024 stays. Where a record holds no dates the items
    // are 0, and month 0 makes the date invalid.
    const int year = n(0) < 1900 ? n(0) + 1900 : n(0);
    return {QDate(year, n(1), n(2)), QTime(n(3), n(4), n(5))};
}

void reader::library(const gdsRecord& record) {
    begun = true;
    // The record holds twelve numbers, six for the modification and six for the last access.
    std::tie(design->modificationDate, design->modificationTime) = stamp(record, 0);
    std::tie(design->accessDate, design->accessTime) = stamp(record, 6);
}

void reader::units(const gdsRecord& record) {
    const auto take = [&](double value, double* unit) {
        // The range also refuses 0, which is what a record too short gives. The design then keeps
        // the unit it has.
        if (value > 1e-18 && value < 1e9) {
            *unit = value;
        } else {
            report.addItem(gds::tr("Invalid unit ignored."), severity::error, QString::number(value));
        }
    };
    // The user unit is taken when a file is opened; import and update keep the one of the design.
    // The database unit is taken in either case.
    if (takeUserunits) take(record.real8(0), &design->userunits);
    take(record.real8(1), &design->databaseunits);
}

void reader::beginStructure(const gdsRecord& record) {
    inStructure = true;
    structure = design->addCell()->thisCell;
    std::tie(structure->createdDate, structure->createdTime) = stamp(record, 0);
    std::tie(structure->modifiedDate, structure->modifiedTime) = stamp(record, 6);
}

void reader::nameStructure(const gdsRecord& record) {
    // Bytes behind the end of the text suggest damage, but the name is used up to where it can be
    // read.
    if (!record.isText()) reportLost();
    const QString text = record.text();
    structure->cellName = text;
    // When a name comes twice, the later structure replaces the earlier one here, and references
    // read after it are bound to the later one.
    structures[text] = structure;
}

void reader::endStructure() {
    // An element still open has lost its end record. It is dropped, not built.
    if (kind) reportLost();
    kind = 0;
    inStructure = false;
}

// Whatever follows is padding.
void reader::endLibrary() {
    if (inStructure) report.addLoss(gds::tr("File is incomplete."));
    file.eof = complete = true;
}

// --- the values of an element

void reader::begin(int what) {
    // An open element means that its end is missing. It is given up, and the new one begins all
    // the same.
    if (kind || !inStructure) reportLost();
    kind = what;
    hasPoints = false;
    // takePoints appends to what a boundary already has, so the points of an earlier element must
    // go first.
    if (what == gdsii::boundary || what == gdsii::path) points = {};
    if (what == gdsii::boundary || what == gdsii::box) return;
    // The file leaves out these records when they have their default, so values of the element
    // before must not remain. Boundaries and boxes don't use them and have returned above.
    angle = 0;
    magnification = 1;
    mirror = false;
    if (what == gdsii::text) width = presentation = 0;
    if (what == gdsii::path) width = pathType = beginExtension = endExtension = 0;
}

void reader::takeWidth(int value) {
    width = value;
    if (width < 0)
        report.addItem("Element(s) with negative (=absolute) width.", severity::information, QString::number(width));
}

// A boundary may be longer than one record.
void reader::takePoints(const gdsRecord& record) {
    // Only a boundary goes on behind the points it has: records of 8191 and 100 points make 8291.
    // For other elements a new record replaces the points.
    const int old = kind == gdsii::boundary ? int(points.size()) : 0;
    const int n = record.size / 8;
    // Bytes that don't make up a whole point of eight are reported and left out.
    if (!kind || record.size % 8 || (kind == gdsii::text && n != 1)) reportLost();
    hasPoints |= n > 0;
    if (points.isEmpty()) points.reserve(n);  // no larger than it has to be
    points.resize(old + n);                   // unlike the constructor, it tells when there is no memory
    QPoint* to = points.data() + old;
    for (int i = 0; i < n; ++i) to[i] = QPoint(record.int32(2 * i), record.int32(2 * i + 1));
}

void reader::takeName(const gdsRecord& record) {
    const bool isReference = kind == gdsii::sref || kind == gdsii::aref;
    // sname must stand in a reference and be proper text; string must stand in a text element. The
    // name is taken even if this fails.
    if (record.number == gdsii::sname ? !isReference || !record.isText() : kind != gdsii::text) reportLost();
    name = record.text();
}

void reader::passUnknown(int number) {
    const QString text = gds::tr("unknown/unsupported record(s).");
    // The numbers are equal when begin has just opened a node or textnode: a whole element is lost
    // then. Other records are merely noted, as the element around them is still built.
    if (kind == number) return report.addLoss(text, QString::number(number), severity::warning);
    report.addItem(text, severity::warning, QString::number(number));
}

// --- building elements

// A damaged byte can hide where an element begins or ends, or its points. A wrong length hides what follows.
void reader::reportLost() {
    report.addLoss(gds::tr("Damaged element(s), data lost!"), structure ? structure->cellName : QString());
}

void reader::endElement() {
    if (kind && !hasPoints) reportLost();
    // build returns nothing for an array made into single references; buildInstances has given
    // them the properties already.
    if (element* e = build(); e && !properties.isEmpty()) e->addProperty(properties);
    if (!properties.isEmpty()) properties.clear();
    // The next element starts with datatype 0, but the layer stays for one that leaves it out.
    kind = datatype = 0;
}

element* reader::build() {
    // References lie on no layer, so they are built before one is looked up.
    if (kind == gdsii::sref) return buildReference();
    if (kind == gdsii::aref) return buildArray();
    if (!kind) return nullptr;
    const int onLayer = layerOf(layer, datatype);
    if (kind == gdsii::text) return buildText(onLayer);
    if (!hasPoints) return nullptr;
    if (kind == gdsii::boundary) return buildPolygon(onLayer);
    if (kind == gdsii::path) return buildPath(onLayer);
    if (kind != gdsii::box) return nullptr;
    element* e = structure->addBox(points, onLayer);
    e->setDatatype(datatype);
    return e;
}

element* reader::buildPolygon(int onLayer) {
    // The points are moved into the polygon, which saves a copy and leaves the field empty.
    auto* e = new polygon(std::exchange(points, {}), short(onLayer), short(datatype));
    structure->addElement(e);
    // A rectangle has nothing to clean. Other polygons go to the workers and may change until
    // finish has returned.
    if (!e->points.isRectangle()) workers.clean(e);
    return e;
}

// A single point with ends is a dot of the path's width.
element* reader::buildPath(int onLayer) {
    if (points.size() == 1) points.append(QPoint(points.first()));  // a dot
    element* e = structure->addPath(points, onLayer);
    e->setDatatype(datatype);
    e->setWidth(width);
    // Type 4 brings its own length for each end; the other types are handed on as the cap.
    if (pathType == 4) {
        e->expandCaps(beginExtension, endExtension);
    } else {
        e->setCap(pathType);
    }
    return e;
}

element* reader::buildText(int onLayer) {
    // A stored magnification of 0 counts as 1, since scaling by 0 would leave nothing of the text.
    if (magnification == 0) magnification = 1;
    element* e = structure->addText(onLayer, point(0), std::exchange(name, {}));
    e->setDatatype(datatype);
    transform(e);
    e->setWidth(width);
    e->setPresentation(presentation);
    mirror = false;
    return e;
}

element* reader::buildReference() {
    cellref* e = place(structure->addCellref());
    e->setPos(point(0));
    // Otherwise a later reference without a name record would point to this cell.
    name.clear();
    mirror = false;
    return e;
}

// The record tells where column nx and row ny would stand. Steps that aren't whole can't be kept by an array.
element* reader::buildArray() {
    // The counts are reset as they are taken, so an array without its colrow record becomes 1 by 1
    // and doesn't inherit those of the array before.
    const int nx = std::max(std::exchange(columns, 0), 1), ny = std::max(std::exchange(rows, 0), 1);
    const auto whole = [&](QPoint end, int n) {
        // Three columns over a distance of 300 have steps of 100. Over 100 they don't, as 100 % 3
        // is 1. The difference is taken in 64 bits because two far corners can exceed an int.
        return (qint64(end.x()) - point(0).x()) % n == 0 && (qint64(end.y()) - point(0).y()) % n == 0;
    };
    const bool exact = whole(point(1), nx) && whole(point(2), ny);
    // Neither count exceeds 32767, so the product fits into an int. Up to 10000 places become
    // single references, each rounded for itself; a larger array stays one, with rounded steps.
    if (!exact && nx * ny <= 10000) {
        buildInstances(nx, ny);
        return nullptr;
    }
    if (!exact) report.addItem(gds::tr("Cell array with fractional steps, steps rounded."), severity::error, name);
    cellrefArray* e = place(structure->addCellrefArray(nullptr, {point(0), point(1), point(2)}, nx, ny));
    if (e->trans->getAngle() > 0.01)
        report.addItem(
            "rotated cell array (may be interpreted different in other tools, due to unclear GDS specification)",
            severity::information, "");
    name.clear();
    mirror = false;
    return e;
}

void reader::buildInstances(int nx, int ny) {
    // Each place is computed from the full distance and rounded once, so errors don't add up from
    // step to step: three columns over 100 stand at 0, 33.33 and 66.67 before rounding.
    const auto part = [](int from, int to, int i, int n) { return (double(to) - from) * i / n; };
    const QPoint o = point(0), a = point(1), b = point(2);
    for (int i = 0; i < nx; ++i)
        for (int j = 0; j < ny; ++j) {
            cellref* e = place(structure->addCellref());
            e->setPos(QPoint(roundUp(o.x() + part(o.x(), a.x(), i, nx) + part(o.x(), b.x(), j, ny)),
                             roundUp(o.y() + part(o.y(), a.y(), i, nx) + part(o.y(), b.y(), j, ny))));
            // The caller gets no element back, so the properties have to be added here, to each
            // reference.
            if (!properties.isEmpty()) e->addProperty(properties);
        }
    report.addItem(gds::tr("Cell array with fractional steps, single references made."), severity::information, name);
    name.clear();
    mirror = false;
}

// References to structures that come later, or not at all, are bound when the file has been read.
template <class placed>
placed* reader::place(placed* e) {
    if (cell* c = structures.value(name)) {
        e->setCellRef(c);
    } else {
        e->setName(name);
    }
    transform(e);
    return e;
}

// The format mirrors before it turns, the design afterwards.
void reader::transform(element* e) {
    // Mirroring and then turning by an angle equals turning by its negative and then mirroring,
    // hence the sign. A mirrored 270 in the file turns by -270, which is the 90 that writeTrans
    // began with. The mirror has to come last.
    if (angle != 0) e->rotate(mirror ? -angle : angle);
    if (magnification != 1) e->scale(magnification);
    if (mirror) e->setMirrorx();
}

}  // namespace

// --- whole files

// Layer names that this program stored in the file.
static void takeLayerNames(layoutDesign* design, errorreport& report) {
    // link points to the pointer that leads to the cell, so the first cell can be taken out of the
    // list like any other.
    cellList** link = &design->firstCell;
    while (*link && (*link)->thisCell->cellName != "LayerNames") link = &(*link)->nextCell;
    cellList* node = *link;
    if (!node) return;
    report.addItem(gds::tr("layer names read from file"), severity::information, "");
    node->thisCell->readLayerCell();
    *link = node->nextCell;
    // References to the cell must go before it is deleted, or they would point to freed memory.
    for (cell* c : cellWalk(design->firstCell)) c->deleteRefs(node->thisCell);
    delete node;
}

static void read(const QString& fileName, layoutDesign* design, const designAside& aside, errorreport& report,
                 bool open) {
    fileLayers layerOf(setup::gdsMapLayer, setup::gdsAutoMapDatatypes, design, aside.cells, fileName);
    fileRead file(fileName);
    file.autoCheckGzip();
    if (file.open()) throw fileFailure(report.checkFile(fileName, false));
    // At the end right after opening there is nothing to read: either the file is empty or its
    // beginning couldn't be read.
    if (file.eof) throw fileFailure(file.damaged() ? gds::tr("File corrupt.") : gds::tr("File empty."));
    bool complete = false;
    {
        reader gdsReader(file, design, report, layerOf, open);
        gdsReader.run();
        complete = gdsReader.complete;
    }  // all polygons are clean now
    if (setup::gdsStoreLayerNames) takeLayerNames(design, report);
    layerOf.reportTo(&report);
    // These checks come last, so that the report on layers is made even for a file that breaks
    // off.
    if (!complete) throw fileFailure(gds::tr("File is incomplete."));
    if (file.damaged()) throw fileFailure(gds::tr("File corrupt."));
}

fileResult gds::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of GDSII-File"), tr("Import of GDSII-File"), tr("Update with GDSII-File")));
    return loadCells(&report, design, type, [&](const designAside& aside) {
        design->fileType = "GDSII";
        try {
            read(fileName, design, aside, report, type == fileOpenType::open);
        } catch (const std::exception&) {
            // A file whose name belongs to this format reports its own error. For any other name
            // GDSII was just a guess, so what was reported is replaced by a message about the
            // unknown format.
            if (fileFormat::of(fileName) == fileFormat::find("gds")) throw;  // else it was only tried
            report.clear();
            report.setTitle(tr("Open File") + " \"" + fileName + "\"");
            throw fileFailure(tr("File format cannot be opened in the layout window."));
        }
    });
}
