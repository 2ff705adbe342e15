/*
 * Finds the run of simple boundaries at the reading position of a GDSII file and turns it into
 * polygons on a worker. The constructor only measures the run; build then takes that many bytes
 * from the file, so nothing may be read in between. The cell gets one list node at once, and the
 * worker hangs the polygons on it.
 */
#include "formats/mask/plainBoundaries.h"

#include "database/cell.h"
#include "database/elementList.h"
#include "database/polygon.h"
#include "formats/mask/fileLayers.h"
#include "formats/mask/gdsRecord.h"
#include "formats/mask/loadWorkers.h"

#include <QVarLengthArray>

#include <cstring>

namespace {

// The records of a boundary: BOUNDARY, LAYER, DATATYPE, XY with its points, ENDEL.
struct boundary {
    // Fixed offsets from the start of the boundary. They hold only once isPlain has agreed.
    static constexpr int layerAt = 8, datatypeAt = 14, lengthAt = 16, pointsAt = 20, tail = 4;
    const quint8* data;

    int layer() const { return fileRead::uint16(data + layerAt); }
    int datatype() const { return qint16(fileRead::uint16(data + datatypeAt)); }
    // The length includes its own head of four bytes: 44 means five points, and size() is then 20
    // + 40 + 4 = 64.
    int points() const { return (fileRead::uint16(data + lengthAt) - 4) / 8; }
    QPoint point(int i) const {
        const quint8* p = data + pointsAt + 8 * i;
        return QPoint(fileRead::int32(p), fileRead::int32(p + 4));
    }
    int size() const { return pointsAt + 8 * points() + tail; }

    bool isPlain(const quint8* end) const {
        static constexpr quint8 head[] = {0, 4, gdsii::boundary, 0, 0, 6, gdsii::layer, gdsii::int16};
        static constexpr quint8 type[] = {0, 6, gdsii::datatype, gdsii::int16};
        static constexpr quint8 last[] = {0, 4, gdsii::endel, 0};
        // The fixed part must be at hand before any of it is compared.
        if (end - data < pointsAt || std::memcmp(data, head, sizeof head) ||
            std::memcmp(data + layerAt + 2, type, sizeof type))
            return false;
        const int length = fileRead::uint16(data + lengthAt) - 4;
        // The order matters: size() rests on a checked length, and the end record is read only
        // once the whole boundary is known to be at hand.
        return data[lengthAt + 2] == gdsii::xy && data[lengthAt + 3] == gdsii::int32 && length > 0 && length % 8 == 0 &&
               end - data >= size() && !std::memcmp(data + size() - tail, last, sizeof last);
    }
};

element* polygonOf(const boundary& b) {
    QVarLengthArray<QPoint, 64> points(b.points());
    for (int i = 0; i < b.points(); ++i) points[i] = b.point(i);
    auto* e = new polygon(storedPoints(points.data(), points.size()), short(b.layer()), short(b.datatype()));
    e->clean();
    return e;
}

// The newest element of a cell comes first. The node for the last boundary is there already.
void buildInto(elementList* node, const quint8* data, const quint8* end) {
    for (boundary b{data}; b.data < end; b.data += b.size()) {
        // The node keeps the newest polygon and passes the one before on to the list: A, B, C end
        // up as C, B, A.
        if (node->thisElement) node->insert(std::exchange(node->thisElement, nullptr));
        node->thisElement = polygonOf(b);
    }
}

}  // namespace

plainBoundaries::plainBoundaries(const fileRead& file, const fileLayers& layerOf) {
    const std::span<const quint8> data = file.atHand();
    const quint8* const end = data.data() + data.size();
    boundary b{data.data()};
    // The run ends at the first boundary that isn't plain or whose layer isn't kept; that one is
    // left to the caller.
    for (; b.isPlain(end) && layerOf.keeps(b.layer()); b.data += b.size()) {
        lastLayer = b.layer();
        ++count;
    }
    size = int(b.data - data.data());
}

void plainBoundaries::build(fileRead& file, cell* target, loadWorkers& workers) const {
    elementList* const node = target->addElement();
    const std::shared_ptr<const quint8> data = file.share(size);
    // The lambda holds the shared bytes, so they outlive the reading, and it doesn't need this
    // object.
    workers.share([node, data, end = data.get() + size] { buildInto(node, data.get(), end); });
}
