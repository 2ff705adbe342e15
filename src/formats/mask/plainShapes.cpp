/*
 * Measures a run of simple boundaries and boxes at the reading position of a GDSII file, then has
 * a worker build them. The constructor walks from shape to shape by their lengths and leaves the
 * file where it is; build takes the measured bytes and must follow before other reading. Both
 * sides meet in one list node, added to the cell before the worker starts.
 */
#include "formats/mask/plainShapes.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/elementList.h"
#include "database/polygon.h"
#include "formats/mask/fileLayers.h"
#include "formats/mask/gdsRecord.h"
#include "formats/mask/loadWorkers.h"
#include "geometry/cleanRing.h"

#include <QVarLengthArray>

#include <utility>

namespace {

// The records of a shape: BOUNDARY, LAYER, DATATYPE, XY with its points, ENDEL. A box has its own first and third.
struct shape {
    static constexpr int layerAt = 8, datatypeAt = 14, lengthAt = 16, pointsAt = 20, tail = 4;
    const quint8* data;

    // The third byte is the record number, the one thing in the first record that differs between
    // the two kinds.
    bool isBox() const { return data[2] == gdsii::box; }
    int layer() const { return fileRead::uint16(data + layerAt); }
    int datatype() const { return qint16(fileRead::uint16(data + datatypeAt)); }
    int points() const { return (fileRead::uint16(data + lengthAt) - 4) / 8; }
    QPoint point(int i) const {
        const quint8* p = data + pointsAt + 8 * i;
        return QPoint(fileRead::int32(p), fileRead::int32(p + 4));
    }
    int size() const { return pointsAt + 8 * points() + tail; }

    bool isPlain(const quint8* end) const {
        if (end - data < pointsAt || !(isRecord(0, 4, gdsii::boundary) || isRecord(0, 4, gdsii::box)) ||
            !isRecord(4, 6, gdsii::layer, gdsii::int16) ||
            !isRecord(10, 6, isBox() ? gdsii::boxtype : gdsii::datatype, gdsii::int16))
            return false;
        // This length includes the record's head, so whole points leave a remainder of 4: five
        // points give 44. The test for more than 4 refuses a record without points.
        const int length = fileRead::uint16(data + lengthAt);
        // The length is compared with itself here, so this tests only the number and type. The end
        // record comes last, after the check that it is at hand.
        return isRecord(lengthAt, length, gdsii::xy, gdsii::int32) && length > 4 && length % 8 == 4 &&
               end - data >= size() && isRecord(size() - tail, 4, gdsii::endel);
    }

 private:
    bool isRecord(int at, int length, int number, int type = gdsii::noData) const {
        // The four bytes of a head are compared as one big-endian number: a LAYER record starts
        // with 0, 6, 13, 2, which is 0x00060D02.
        return quint32(fileRead::int32(data + at)) == (quint32(length) << 16 | quint32(number) << 8 | quint32(type));
    }
};

element* elementOf(const shape& s) {
    QVarLengthArray<QPoint, 64> list(s.points());
    for (int i = 0; i < s.points(); ++i) list[i] = s.point(i);
    storedPoints points(list.data(), list.size());
    element* e;
    if (!s.isBox()) {
        // A rectangle has nothing to clean, which spares the work for a very common shape.
        if (!points.isRectangle()) points.change([](pointArray& ring) { cleanRing(ring, Qt::WindingFill); });
        e = new polygon(points, short(s.layer()), short(s.datatype()));
    } else if (points.isRectangle()) {
        e = new box(points.dimension(), s.layer());
    } else {
        e = cell::newBox(points, s.layer());
    }
    // The boxes are made without a datatype, so it is set here for whichever element came out.
    e->datatype = short(s.datatype());
    return e;
}

// The newest element of a cell comes first. The node for the last shape is there already.
void buildInto(elementList* node, const quint8* data, const quint8* end) {
    for (shape s{data}; s.data < end; s.data += s.size()) {
        // The previous shape moves into the list only when another follows, so the node ends up
        // with the last one.
        if (node->thisElement) node->insert(std::exchange(node->thisElement, nullptr));
        node->thisElement = elementOf(s);
    }
}

}  // namespace

plainShapes::plainShapes(const fileRead& file, fileLayers& layerOf) {
    const std::span<const quint8> data = file.atHand();
    const quint8* const end = data.data() + data.size();
    shape s{data.data()};
    // isPlain must come first, since the layer and datatype are read from places that it has
    // checked.
    for (; s.isPlain(end) && layerOf.keeps(s.layer(), s.datatype()); s.data += s.size()) {
        lastLayer = s.layer();
        ++count;
    }
    size = int(s.data - data.data());
}

void plainShapes::build(fileRead& file, cell* target, loadWorkers& workers) const {
    // With a count of 0 there would be no element for this node, so build is meant for runs that
    // have at least one shape.
    elementList* const node = target->addElement();
    const std::shared_ptr<const quint8> data = file.share(size);
    workers.share([node, data, end = data.get() + size] { buildInto(node, data.get(), end); });
}
