/*
 * Writes the selection to the clipboard and turns clipboard data back into elements of the current
 * cell. Reading goes record by record: a cell that comes along is built apart and joins the design
 * when it ends, then the elements of the selection go into the current cell. What is new is put in
 * front of both lists, so the heads noted before reading tell later what was pasted. Problems on
 * the way are collected and told in one message at the end.
 */
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/clipboardFormat.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/elementRuns.h"
#include "database/knownRows.h"
#include "design/command.h"
#include "drawing/copiedLayers.h"
#include "drawing/drawingField.h"
#include "drawing/selectionCopy.h"
#include "drawing/showPlace.h"
#include "fileio/filegeneral.h"
#include "fileio/macroDump.h"
#include "geometry/lastingProperties.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/macroLiteral.h"

#include <QCoreApplication>
#include <QDataStream>
#include <QMimeData>

#include <algorithm>
#include <cmath>
#include <memory>

using namespace clipboardFormat;

void drawingField::writeMimeData(QMimeData* data) { selectionCopy(*this).writeTo(data); }

namespace {

// Reads what another program may have written: a record that makes no sense is skipped, data that ends early ends the
// reading.
struct reader {
    QDataStream& stream;
    double scale = 1;  // from the units of the other design to those of this one
    // Both are only ever switched on, so one such length among many is enough for the message of
    // run().
    bool hasRounded = false, isOutOfRange = false;

    template <typename number>
    number next() {
        number n = 0;
        stream >> n;
        return n;
    }
    int length() { return scaled(next<qint32>()); }
    QPoint writtenPoint() {
        // Read in a statement of its own: the order in which arguments of one call are evaluated
        // isn't fixed, and x comes first in the stream.
        const int x = next<qint32>();
        return QPoint(x, next<qint32>());
    }
    int scaled(int written) {
        if (scale == 1) return written;
        const int whole = roundAway(written * scale);
        // At scale 0.1 a written 1234 is 123.4, which no whole number meets, so this is noted.
        // 2,000,000,000 at scale 10 doesn't fit an int: the result is off by more than 1 and
        // counts as out of range too.
        hasRounded |= std::abs(written * scale - whole) > 1e-3;
        isOutOfRange |= std::abs(written * scale - whole) > 1;
        return whole;
    }
    QPoint scaled(QPoint p) {
        const int x = scaled(p.x());
        return QPoint(x, scaled(p.y()));
    }
    QPoint point() { return scaled(writtenPoint()); }
    QString string() {
        const int length = next<qint16>();
        // Tested before the memory is taken. The bad status makes good() false, which ends the
        // loop in run().
        if (length < 0 || length > stream.device()->bytesAvailable()) {
            stream.setStatus(QDataStream::ReadCorruptData);
            return {};
        }
        QByteArray bytes(length, '\0');
        stream.readRawData(bytes.data(), length);
        return QString::fromUtf8(bytes);
    }
    pointArray points() {
        int count = next<qint16>();
        // longCount isn't a count itself but announces one of 32 bits. A count that is too large
        // does no harm to the loop, which stops when the stream fails; a negative one gives an
        // empty list.
        if (count == longCount) count = next<qint32>();
        pointArray list;
        for (int i = 0; i < count && good(); ++i) list << point();
        return list;
    }
    bool good() const { return stream.status() == QDataStream::Ok; }
};

// The properties that lie beside the records.
class propertyReader {
 public:
    explicit propertyReader(const QByteArray& data) : stream(data) {
        stream.setVersion(QDataStream::Qt_6_0);
        next();
    }
    // Those of the element whose record begins there; asked in the order of the records.
    QList<propertyItem> of(qint64 record) {
        // The entry read last waits in place and property until its record is asked for. With two
        // entries for record 40, of(0) finds none and leaves them waiting, of(40) returns both.
        // Entries that were passed don't come back, hence the ascending order.
        QList<propertyItem> found;
        for (; stream.status() == QDataStream::Ok && place <= record; next())
            if (place == record) found << property;
        return found;
    }

 private:
    void next() { stream >> place >> property; }

    QDataStream stream;
    qint64 place = 0;
    propertyItem property;
};

struct placement {
    explicit placement(reader& in) : angle(in.next<double>()), scale(in.next<double>()), mirrored(in.next<qint8>()) {}
    // Keeps out NaN and infinity as well as a scale of zero or less, before apply() hands them to
    // an element.
    bool usable() const { return std::isfinite(angle) && std::isfinite(scale) && scale > 0; }
    void apply(element& e) const {
        e.rotate(angle);
        e.scale(scale);
        if (mirrored) e.setMirrorx();
    }
    // Members are initialised in the order of their declaration, so this order is also the one in
    // which the stream is read. Changing it would mix up the fields.
    double angle, scale;
    bool mirrored;
};

}  // namespace

// Adds the elements of a stream. The cells that come with it go by the names they had where they were copied.
class drawingField::paste {
 public:
    paste(drawingField* d, QDataStream& s, const QMimeData& data, double scale)
        : drawing(d),
          in{s, scale},
          properties(data.data(propertiesType)),
          layerOf(copiedLayers::targets(data.data(layersType), *d, &moved)) {
        // Of several cells with the same name the first in the list counts.
        for (cell* c : cellWalk(drawing->firstCell))
            if (!named.contains(c->cellName)) named.insert(c->cellName, c);
    }

    QStringList run() {  // what the user should know
        while (!in.stream.atEnd() && in.good() && !abortCheck::isAbortedNow()) {
            // Taken before the code is read, because the properties are filed under the place
            // where a record begins.
            const qint64 place = in.stream.device()->pos();
            const qint8 code = in.next<qint8>();
            if (code == cellStart) startCell(in.string());
            if (code == cellEnd) endCell();
            if (code == selectionStart) {
                // Closes a cell whose end record didn't come. Before a cell or the selection has
                // begun there is no target, and elements read then are dropped.
                endCell();
                target = drawing->currentCell;
            }
            if (code == empty || (code >= cellStart && code <= selectionStart)) continue;
            // What stands in front of this head afterwards came from this one record: nothing, one
            // element, or many references in place of an array. All of them get the properties of
            // the record.
            const elementList* const others = target ? target->firstElement : nullptr;
            readElement(code);
            const elementProperties own = properties.of(place);
            for (elementList* n = target ? target->firstElement : nullptr; n != others; n = n->nextElement) {
                n->thisElement->select = true;
                n->thisElement->properties = own;
            }
        }
        endCell();
        if (abortCheck::isAbortedNow()) return {};  // all of it is taken back
        record();
        QStringList told;
        // Asked first, because a length out of range sets hasRounded as well.
        if (in.isOutOfRange)
            told << QCoreApplication::translate("dxf", "Lengths are out of range.");
        else if (in.hasRounded)
            told << filegeneral::roundedTo(drawing->databaseunits);
        if (!moved.isEmpty()) told << tr("Layers have other numbers here: %1.").arg(moved.join(", "));
        if (!renamed.isEmpty()) told << tr("Renamed to make way for pasted cells: %1").arg(renamed.join(", "));
        if (!refused.isEmpty()) told << tr("\"%1\" was left out: it would contain itself").arg(refused);
        return told;
    }

 private:
    void startCell(const QString& name) {
        endCell();
        if (!in.good()) return;
        // The cell stays outside the design until endCell(), so that it can be compared there as a
        // whole.
        defined = std::make_unique<cellList>();
        target = defined->thisCell;
        target->cellName = name;
        // Entered at once, so that a reference inside the cell finds this one and not a cell of
        // the design with the same name.
        cells.insert(name, target);
    }

    // A cell that the design has already isn't needed twice. A different one of the same name makes way.
    void endCell() {
        // Makes it harmless to call this with no cell open, as run() and startCell() do.
        if (!defined) return;
        std::unique_ptr<cellList> read = std::move(defined);
        cell* const pasted = read->thisCell;
        target = nullptr;
        // run() selects whatever it reads, but in these cells nothing is to stay selected.
        pasted->deselectAll();
        const QString name = pasted->cellName;
        cell* known = named.value(name);
        if (known && known->identical(pasted)) {
            // The cell just read doesn't join the design, so later references of the stream have
            // to lead to the known one.
            cells.insert(name, known);
            return;
        }
        read->nextCell = drawing->firstCell;
        drawing->firstCell = read.release();
        drawing->keepForUndo(pasted);
        // From here the name stands for the pasted cell, and the loop below adds at least one
        // underscore to the older one: with A_ in the design too, A becomes A__.
        named.insert(name, pasted);
        if (!known) return;
        // The old name has to be kept before the loop changes it.
        drawing->keepNameForUndo(known);
        while (named.contains(known->cellName)) known->cellName += "_";
        // A cell that came with the same stream needs no statement for its new name: record() runs
        // at the end and writes the name it has by then. The statement for an older cell is
        // recorded now, ahead of the one that adds its namesake, so findCell() still meets the
        // right cell.
        if (wasThere(known)) {
            drawing->macroAddEdit("{cell *c=" + onDrawing("findCell(" + macroLiteral(name) + ")") +
                                  " c->cellName=" + macroLiteral(known->cellName) + ";}");
            renamed << known->cellName;
        }
        named.insert(known->cellName, known);
    }

    bool wasThere(const cell* c) const {
        for (const cellList* n = cellsBefore; n; n = n->nextCell)
            if (n->thisCell == c) return true;
        return false;
    }

    // What is new lies in front.
    void record() {
        constexpr int most = 100'000;  // elements in a text that somebody could still use
        if (!drawing->macroRecording) return;
        QStringList statements;
        int count = 0;
        for (const cellList* n = drawing->firstCell; n != cellsBefore; n = n->nextCell) {
            const QString target =
                "razive->drawing->addCell()->thisCell; c->cellName=" + macroLiteral(n->thisCell->cellName);
            count += n->thisCell->countElements();
            // The list has the newest cell in front. Prepending turns that round, so a cell is
            // added behind those it uses. Beyond the limit no more text is made, only counted.
            if (count <= most) statements.prepend(addingStatement(*drawing, target, n->thisCell->firstElement));
        }
        for (const elementList* n = drawing->currentCell->firstElement; n != elementsBefore; n = n->nextElement)
            count++;
        // The elements of the new cells and of the current cell count together. Exactly 100,000
        // are still recorded, one more gives just the notice.
        if (count > most) return drawing->tellNotRecorded();
        statements << addingStatement(*drawing, "razive->drawing->currentCell", drawing->currentCell->firstElement,
                                      elementsBefore);
        for (const QString& s : statements) drawing->macroAddEdit(s);
    }

    // Adds it in front of the others, where it makes sense.
    void readElement(qint8 code) {
        if (code == cellref_ || code == cellrefArray_) return readReference(code == cellrefArray_);
        if (code < box_ || code > text_) return;
        const int copied = in.next<qint16>(), datatype = in.next<qint16>();
        // The exact pair goes first, then the layer's entry for datatype 0, then the number as it
        // was copied. If only (7, 0) leads to layer 12, a shape on (7, 3) goes to 12 as well and
        // keeps datatype 3.
        auto there = layerOf.find({copied, datatype});
        if (there == layerOf.end()) there = layerOf.find({copied, 0});
        const int layer = there == layerOf.end() ? copied : there->second;
        element* e = code == box_       ? readBox(layer)
                     : code == polygon_ ? readPolygon(layer)
                     : code == path_    ? readPath(layer)
                                        : readText(layer);
        if (e) e->setDatatype(datatype);
    }

    // Asked only after all fields of a record have been read. Returning earlier would leave the
    // stream in the middle of the record, and the rest would be taken for codes.
    bool usable(int layer) const { return target && in.good() && layers::contains(layer); }

    element* readBox(int layer) {
        const QPoint corner = in.writtenPoint(), size = in.writtenPoint();
        if (!usable(layer)) return nullptr;
        // The size of a large box wraps around, and so back again.
        const auto other = [](int from, int by) { return int(unsigned(from) + unsigned(by) - 1); };
        // Corner 10 and size 5 give the opposite corner 14. The two corners are scaled and not the
        // size, which is one more than the distance between them.
        const QPoint opposite(other(corner.x(), size.x()), other(corner.y(), size.y()));
        return target->addBox(rectangle::between(in.scaled(corner), in.scaled(opposite)), layer);
    }

    element* readPolygon(int layer) {
        const pointArray points = in.points();
        return usable(layer) && points.size() > 3 ? target->addPolygon(points, layer) : nullptr;
    }

    element* readPath(int layer) {
        const int cap = in.next<qint16>(), width = in.length();
        const pointArray points = in.points();
        if (!usable(layer) || points.size() < 2) return nullptr;
        element* e = target->addPath(points, layer);
        e->setCap(cap);
        e->setWidth(width);
        return e;
    }

    element* readText(int layer) {
        const int presentation = in.next<qint16>(), written = in.next<qint32>();
        // Only a positive width is scaled: at scale 2, 50 becomes 100 and -12 stays -12. This
        // doesn't go through scaled(), so the user isn't told of its rounding.
        const int width = written > 0 && in.scale != 1 ? roundAway(written * in.scale) : written;  // or in pixels
        const QPoint position = in.point();
        const placement placed(in);
        const QString text = in.string();
        if (!usable(layer) || !placed.usable()) return nullptr;
        element* e = target->addText(layer, position, text);
        e->setPresentation(presentation);
        e->setWidth(width);
        placed.apply(*e);
        return e;
    }

    void readReference(bool array) {
        // Left in the units of the other design, since addArray() has to compare exact places with
        // rounded ones. Scaling follows when the reference is added.
        const QPoint position = in.writtenPoint();
        const lattice places = array ? readPlaces(position) : lattice{position, {}, {}, 1, 1};
        const placement placed(in);
        const QString name = in.string();
        // The stream's own cells go first; they already lead to the known cell where endCell()
        // found an identical one. A name in neither table drops the reference without a message.
        cell* used = cells.contains(name) ? cells.value(name) : named.value(name);
        if (!target || !in.good() || !placed.usable() || places.nx < 1 || places.ny < 1 || !used) return;
        if (target->wouldCycle(used)) {
            refused = name;
            return;
        }
        if (array)
            addArray(used, places, placed);
        else
            addSingle(used, position, placed);
    }

    lattice readPlaces(QPoint position) {
        int nx = in.next<qint16>();
        const bool longForm = nx == longCount;
        if (longForm) nx = in.next<qint32>();
        const int ny = longForm ? in.next<qint32>() : in.next<qint16>();
        const QPoint right = in.writtenPoint(), top = in.writtenPoint();
        // In the long form right and top are the steps themselves. In the short form they are
        // points, from which the array works out its steps. Counts below 1 go back as they are,
        // before an array is built, and readReference() refuses them.
        if (longForm || nx < 1 || ny < 1) return {position, right, top, nx, ny};
        return cellrefArray(nullptr, {position, right, top}, nx, ny).places();
    }

    void addSingle(cell* used, QPoint position, const placement& placed) {
        placed.apply(*target->addCellref(used, in.scaled(position)));
    }

    // Where steps in whole units of this design would lead away from the places, single references stand there.
    void addArray(cell* used, const lattice& places, const placement& placed) {
        auto a = std::make_unique<cellrefArray>(used, pointArray{places.pos}, places.nx, places.ny);
        a->columnStep = places.columnStep;
        a->rowStep = places.rowStep;
        strans unit;
        unit.scale(in.scale);
        // A step of 15 at scale 0.1 is 1.5; a whole step of 1 or 2 would be 50 units off after 100
        // columns. Single references are rounded one by one, so the error doesn't add up. An array
        // too large for that stays an array and takes rounded steps.
        if (a->drifts(unit) && !a->tooManyToFlatten()) {
            for (int i = 0; i < places.nx; ++i)
                for (int j = 0; j < places.ny; ++j) addSingle(used, places.at(i, j), placed);
            return;
        }
        for (noted<QPoint>* p : {&a->pos, &a->columnStep, &a->rowStep}) *p = in.scaled(*p);
        placed.apply(*a);
        target->addElement(a.release());
    }

    drawingField* drawing;
    // Both heads are noted while the object is built, before run() adds anything. They need
    // drawing, which therefore has to be declared ahead of them.
    const cellList* const cellsBefore = drawing->firstCell;
    const elementList* const elementsBefore = drawing->currentCell->firstElement;
    reader in;
    propertyReader properties;
    // Has to stay ahead of layerOf, whose initialiser gets its address and needs a list that
    // exists already.
    QStringList moved;  // layers
    const std::map<copiedLayers::pair, int> layerOf;
    cell* target = nullptr;             // takes the elements that are read
    std::unique_ptr<cellList> defined;  // with the cell of the stream that is being read
    QHash<QString, cell*> cells;        // of the stream
    QHash<QString, cell*> named;        // of the design
    QStringList renamed;                // cells of the design, as they are called now
    QString refused;                    // a cell that would have come to lie in itself
};

// Nobody sees them: each covers one that is the same. Of many a few are looked at.
static bool areHidden(const QList<element*>& pasted, const cell* c) {
    constexpr qsizetype most = 100;
    const knownRows known = knownRows::found(c);
    // Up to 99 elements are all looked at. With 1000 the step is 11, so 91 are.
    for (qsizetype i = 0; i < pasted.size(); i += 1 + pasted.size() / most) {
        element* const own = pasted.at(i);
        // The pasted elements are selected and lie in the same cell; without the test of select
        // each would find itself.
        const auto compare = [own](int& same, element* e) { same += !e->select && e->identical(own); };
        const auto same = gatherInRuns<int>(known.at({own->minimum()}), compare);
        // All sums are zero, or there are none: this element has no twin, and one such element is
        // enough for a no.
        if (std::ranges::count(same, 0) == std::ssize(same)) return false;
    }
    return !pasted.isEmpty();
}

void drawingField::readMimeData(const QMimeData* data) {
    const elementList* const others = currentCell->firstElement;
    deselectAll();
    macroAddEdit(onDrawing("deselectAll()"));
    const QByteArray bytes = data->data(mimeType);
    QDataStream stream(bytes);
    stream.setVersion(QDataStream::Qt_6_0);
    const double unit = data->data(unitType).toDouble();
    // A missing or unreadable unit gives 0 and counts as the same unit. With 1e-9 there and 1e-10
    // here the scale is 10, and a written 5 becomes 50.
    const bool differs = unit > 0 && std::isfinite(unit) && std::abs(unit / databaseunits - 1) > 1e-9;
    QStringList told = paste(this, stream, *data, differs ? unit / databaseunits : 1).run();
    if (currentCell->firstElement != others) setModifyAdded();
    if (abortCheck::isAbortedNow()) return;
    findSelection(*this);
    QList<element*> pasted;
    for (elementList* n = currentCell->firstElement; n != others; n = n->nextElement) pasted << n->thisElement;
    if (areHidden(pasted, currentCell))
        told << tr("Shapes pasted: %1. They lie exactly on the copied ones.").arg(pasted.size());
    if (!told.isEmpty()) emit message(told.join(' '));
}
