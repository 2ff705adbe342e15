/*
 * Turns the selected elements, and the cells they depend on, into clipboard data. The constructor
 * notes the selection as rows, each a starting node with one flag per element, and isLarge
 * estimates the work from them. For writeTo, a writer collects byte pieces in a fixed order: first
 * the needed cells, then a start mark, then the selection itself. Threads fill the pieces
 * independently, and records, properties, layers and datatypes are put together from them
 * afterwards.
 */
#include "drawing/selectionCopy.h"

#include "database/abortableJobs.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/clipboardFormat.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "design/longWork.h"
#include "drawing/drawingField.h"
#include "geometry/lastingProperties.h"
#include "layers/layers.h"
#include "render/paintPixmapThread.h"

#include <QBuffer>
#include <QDataStream>
#include <QMimeData>
#include <QSet>

#include <algorithm>
#include <set>
#include <unordered_set>

using namespace clipboardFormat;

// Nodes have to be added in list order without leaving out an element, because each() later
// matches flags to elements by counting from the first node.
void selectionCopy::row::add(elementList* n, bool isWanted) {
    if (!first) first = n;
    wanted.push_back(isWanted);
    count += isWanted;
}

template <class Work>
void selectionCopy::row::each(Work work) const {
    // The flag index advances only at nodes that hold an element, so nodes without one don't shift
    // the flags. With flags 1, 0, 1 the first and third elements are visited. A row with no wanted
    // element is not walked at all.
    const elementList* n = first;
    for (std::size_t i = 0; i < wanted.size() && count > 0; n = n->nextElement)
        if (n->thisElement && wanted[i++]) work(n->thisElement);
}

selectionCopy::selectionCopy(drawingField& drawing)
    : databaseunits(drawing.databaseunits), layers(drawing), picture(drawing.paintThread->getImage()) {
    const auto add = [](row& r, elementList* n) { r.add(n, n->thisElement->select); };
    rows = gatherInRuns<row>(knownRows(drawing.currentCell).awake(), add);
}

// Adds up the selected elements and the node count of each cell reached through them, and stops as
// soon as the limit is passed. A cell counts once however often it is referenced: two selected
// references to one cell of 1000 nodes, which needs no others, give 2 + 1000 = 1002.
bool selectionCopy::isLarge() const {
    const quint64 many = longWork::selection;
    quint64 count = 0;
    for (const row& r : rows) count += r.count;
    QSet<cell*> known;
    std::vector<cell*> open;
    const auto need = [&](element* e) {
        cell* const c = e->depend();
        if (!c || known.contains(c)) return;
        known.insert(c);
        open.push_back(c);
        count += c->nodeCount;
    };
    for (std::size_t i = 0; i < rows.size() && count <= many; i++) rows[i].each(need);
    // An explicit stack instead of recursion, so deep hierarchies don't use up the call stack.
    while (!open.empty() && count <= many) {
        cell* const next = open.back();
        open.pop_back();
        for (element* e : next->elements()) need(e);
    }
    return count > many;
}

namespace {

// Records that follow each other, and the properties of their elements with the places where these begin.
struct piece {
    QByteArray records;
    // Places count from the start of this piece's own records, since its final position isn't
    // known while threads are still writing.
    std::vector<std::pair<qint64, propertyItem>> properties;
    QBitArray layers{layerTable::count};
    std::set<copiedLayers::pair> datatypes;
};

// Pieces, of which those with elements are written by several threads.
class writer {
 public:
    // A cell, behind those that it needs.
    void write(cell* top) {
        // True only the first time a cell is met. The set lasts as long as the writer, so a cell
        // shared by several selected references is written once.
        const auto isNew = [this](cell* c) { return written.insert(c).second; };
        bottomUp(top, isNew, [this](cell* c) {
            append([c](QDataStream& stream) { startCell(stream, *c); });
            const auto add = [](selectionCopy::row& r, elementList* n) { r.add(n, true); };
            write(gatherInRuns<selectionCopy::row>(c->firstElement, add));
            append([](QDataStream& stream) { stream << qint8(cellEnd); });
        });
    }

    void write(const std::vector<selectionCopy::row>& rows) {
        const std::size_t before = pieces.size();
        // All pieces are created before the jobs start. Growing the vector during the jobs would
        // move the pieces and leave the reference held by each job dangling.
        pieces.resize(before + rows.size());
        abortableJobs(rows.size(), 1, [&](std::size_t i) {
            piece& own = pieces[before + i];
            own.records = streamed([&](QDataStream& stream) {
                rows[i].each([&](element* e) {
                    // Runs before save, so the noted position is where this element's record
                    // begins.
                    for (const propertyItem& p : e->properties)
                        if (isLasting(p)) own.properties.emplace_back(stream.device()->pos(), p);
                    e->useLayer(&own.layers);
                    // Datatype 0 and elements that depend on a cell are not noted.
                    if (e->datatype > 0 && !e->depend()) own.datatypes.insert({e->layerNum, e->datatype});
                    e->save(&stream);
                });
            });
        });
    }

    template <class Work>
    void append(Work work) {
        pieces.push_back({streamed(work)});
    }

    QByteArray records() const {
        // Running sums of the sizes: pieces of 3, 5 and 2 bytes begin at 0, 3 and 8, and the last
        // entry, 10, is the total. The jobs can thus copy into one buffer without overlapping.
        std::vector<qsizetype> begins{0};
        for (const piece& p : pieces) begins.push_back(begins.back() + p.records.size());
        QByteArray joined(begins.back(), Qt::Uninitialized);
        char* const bytes = joined.data();
        constexpr std::size_t atOnce = 64;
        abortableJobs(pieces.size(), atOnce, [&](std::size_t i) {
            std::copy(pieces[i].records.begin(), pieces[i].records.end(), bytes + begins[i]);
        });
        return joined;
    }

    QBitArray layers() const {
        QBitArray used(layerTable::count);
        for (const piece& p : pieces) used |= p.layers;
        return used;
    }

    std::set<copiedLayers::pair> datatypes() const {
        std::set<copiedLayers::pair> all;
        for (const piece& p : pieces) all.insert(p.datatypes.begin(), p.datatypes.end());
        return all;
    }

    QByteArray properties() const {
        return streamed([this](QDataStream& stream) {
            // Goes through the pieces in the same order as records(), so that places become
            // positions in the joined bytes: place 12 in a piece that follows 100 bytes becomes
            // 112.
            qint64 begin = 0;
            for (const piece& p : pieces) {
                for (const auto& [place, property] : p.properties) stream << begin + place << property;
                begin += p.records.size();
            }
        });
    }

 private:
    template <class Work>
    static QByteArray streamed(Work work) {
        QByteArray bytes;
        QDataStream stream(&bytes, QIODevice::WriteOnly);
        // A fixed version keeps the format of Qt's own types the same whichever Qt 6 library runs.
        stream.setVersion(QDataStream::Qt_6_0);
        work(stream);
        return bytes;
    }

    std::vector<piece> pieces;
    std::unordered_set<cell*> written;
};

}  // namespace

// A file that is being saved relies on the cells' own marks, so none are set here.
void selectionCopy::writeTo(QMimeData* data) const {
    writer out;
    const auto need = [&out](element* e) {
        if (cell* const c = e->depend()) out.write(c);
    };
    for (const row& r : rows) r.each(need);
    out.append([](QDataStream& stream) { stream << qint8(selectionStart); });
    out.write(rows);
    data->setData(mimeType, out.records());
    data->setData(propertiesType, out.properties());
    data->setData(layersType, layers.written(out.layers(), out.datatypes()));
    // 17 significant digits are enough to get the same double back.
    data->setData(unitType, QByteArray::number(databaseunits, 'g', 17));
    constexpr int quick = 80;  // compression takes most of the time that a small selection needs
    QBuffer file;
    picture.save(&file, "PNG", quick);
    data->setData(pictureType, file.data());
}
