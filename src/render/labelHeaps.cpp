/*
 * Paints the crowded labels of a cell into one kept picture and copies it wherever the cell has
 * the same look. heapOf looks for that picture and otherwise has pileUp make it: gather walks the
 * cell and those below, and gathered counts how crowded each block of pixels is. Only when the
 * counts are final are crowded labels painted in and the others put aside for draw. Cells below
 * that are heaps themselves go into the picture during the walk, so gather and heapOf call each
 * other.
 */
#include "render/labelHeaps.h"

#include "database/txt.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/referencePainting.h"
#include "render/shownSize.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>
#include <utility>

constexpr double mostListed = 500'000;  // labels of a cell

bool labelHeaps::isHeap(cell* c, const raziveImagePainter* painter) {
    if (!setup::displayCells || setup::depthOfCellrefs != 0) return false;
    const lettering& letters = texts.of(c, painter);
    constexpr int few = 4, many = 64, some = 1000;
    // A cell too long to be counted comes with a reach of 2 * farthest, and so is no heap.
    if (letters.labels < few || letters.reach > letterings::farthest) return false;
    if (letters.parts < some && letters.largest > many) return false;  // the parts have heaps, and may be alike
    const shownSize size(c, painter);
    // With 4096 pixels it takes 512 labels, one for every eight pixels.
    return size.longerSide <= 512 && letters.labels >= size.pixels / 8;
}

void labelHeaps::draw(cell* c, raziveImagePainter* painter) {
    const heap& labels = heapOf(c, painter);
    painter->drawTurned(labels.drawn);
    const strans place = painter->trans;
    for (const placedLabel& l : labels.apart) {
        painter->setTrans(placement::joined(place, l.placed));
        l.label->paint(painter);
    }
    painter->setTrans(place);
}

// The labels of a cell where they fall in a picture, as far as others don't hide them.
class labelHeaps::gathered {
 public:
    explicit gathered(raziveImage* picture);
    void add(std::span<const listedLabel> some, const strans& placed);

    struct one : placedLabel {
        std::size_t block;
        std::uint16_t kind;
    };
    bool isInCrowd(const one& l) const { return blocks[l.block] >= crowd && alike[l.kind] > few; }

    raziveImagePainter* const painter;  // of the picture, for heaps in the heap
    const strans view;
    std::vector<one> labels;

 private:
    static constexpr int side = 8;        // of a block, in pixels
    static constexpr int otherName = 12;  // one name on a few layers can still be read
    // Eight labels at different pixels of a block reach it, 8 * 12 = 96; one name three times at
    // one pixel counts just 12 + 1 + 1 = 14.
    static constexpr int crowd = 8 * otherName;
    static constexpr int few = 16;
    const int width, height;
    std::vector<std::uint32_t> known;  // a bit for each of 32 kinds of labels at a pixel
    std::vector<int> blocks;           // how crowded each is
    std::vector<int> alike;            // labels of a kind. One of a few may reach out of the heap
};

labelHeaps::gathered::gathered(raziveImage* picture)
    : painter(picture->painter.get()),
      view(picture->drawTrans),
      width(picture->buffer.width()),
      height(picture->buffer.height()),
      known(std::size_t(width) * height),
      blocks(std::size_t(width / side + 1) * (height / side + 1)),
      alike(std::size_t(1) << 16) {}

// In a crowd, one at the same pixel hides others of its length.
void labelHeaps::gathered::add(std::span<const listedLabel> some, const strans& placed) {
    const affine toPixels = placed.matrix * view.matrix;
    // The shape knows how a label is turned in its listed cell; this adds how that cell is turned,
    // and 0 leaves the shape as it is.
    const std::uint32_t turned = placed == strans() ? 0 : std::uint32_t(qHashMulti(0, placed.angle, placed.mirror_x));
    for (const listedLabel& l : some) {
        if (painter->aborted()) return;
        const QPointF p = toPixels.map(l.position);
        // Labels beyond the picture count at its nearest border pixel, which keeps the indexes
        // below in range.
        const int x = int(std::clamp(p.x(), 0.0, width - 1.0)), y = int(std::clamp(p.y(), 0.0, height - 1.0));
        std::uint32_t& here = known[std::size_t(y) * width + x];
        const auto isNew = [&here](std::uint32_t mark) {
            const std::uint32_t bit = std::uint32_t(1) << mark % 32, before = here;
            here |= bit;
            return !(before & bit);
        };
        const std::size_t block = std::size_t(y / side) * (width / side + 1) + x / side;
        // Names take the even bits and shapes the odd ones, so they never mix. Different names
        // that share a bit count as one.
        blocks[block] += isNew(2 * l.name) ? otherName : 1;
        const bool isOneOfFew = ++alike[l.kind] <= few;
        // isNew comes first because the bit must be set even if the label is kept for another
        // reason. A label left out here would be in the crowd at the end too, since both counts
        // only grow.
        if (isNew(2 * (l.shape ^ turned) + 1) || blocks[block] < crowd || isOneOfFew)
            labels.push_back({{l.label, placement::joined(placed, l.placed)}, block, l.kind});
    }
}

const labelHeaps::heap& labelHeaps::heapOf(cell* c, raziveImagePainter* painter) {
    strans view = painter->trans;
    if (!painter->upright() && !setup::ignoreTextTrans) {
        // One is enough for all odd angles, and for scales that move no label by a pixel.
        const double steps = std::exp2(std::ceil(std::log2(shownSize(c, painter).longerSide + 1)));
        view.reset();
        if (painter->trans.mirror_x) view.toggleMirror_x();
        // A longer side of 300 pixels gives 512 steps, so the scale is off by at most about
        // 1/1024, which is 0.3 pixels over that length.
        view.scale(std::exp(std::round(std::log(painter->trans.magnification) * steps) / steps));
    }
    const cellLook wanted(c, view.matrix, painter->depth, painter->colorMode);
    const auto known = heaps.find(wanted);
    if (known != heaps.end()) return known->second;
    if (pixels > cellLook::room) {
        // This ends the references returned earlier, so callers must be through with theirs before
        // they call again.
        heaps.clear();
        pixels = 0;
    }
    const auto picture = painter->makeStamp(c->paintedExtent(), view, texts.of(c, painter).reach + 1);
    // pileUp may come back here for cells below and clear the map, so the new heap is a value
    // until it is put in, and the iterator isn't used again.
    return heaps.emplace(wanted, pileUp(c, picture.get())).first->second;
}

labelHeaps::heap labelHeaps::pileUp(cell* c, raziveImage* image) {
    raziveImagePainter* const painter = image->painter.get();
    gathered all(image);
    gather(c, strans(), &all);
    heap labels;
    for (const gathered::one& l : all.labels) {
        if (painter->aborted()) break;
        if (!all.isInCrowd(l)) {
            labels.apart.push_back(l);
            continue;
        }
        painter->setTrans(placement::joined(all.view, l.placed));
        l.label->paint(painter);
    }
    labels.drawn = turnedPart(*image);
    pixels += std::size_t(labels.drawn.picture.width()) * labels.drawn.picture.height();
    return labels;
}

void labelHeaps::gather(cell* c, const strans& placed, gathered* all) {
    constexpr double few = 64;
    const lettering& letters = texts.of(c, all->painter);
    // From 65 to 500000 labels, one flat list serves all threads and is only placed anew here.
    // Other cells are walked.
    if (letters.labels > few && letters.labels <= mostListed) {
        const std::shared_ptr<const labelLists> lists = texts.listOf(c, all->painter);
        for (const std::vector<listedLabel>& some : *lists) all->add(some, placed);
        return;
    }
    const strans here = placement::joined(all->view, placed);
    for (element* e : letters.lettered) {
        if (all->painter->aborted()) return;
        if (txt* const t = e->getText()) {
            // Placed nowhere yet, for add applies the placement itself.
            const listedLabel one(t, strans());
            all->add({&one, 1}, placed);
            continue;
        }
        std::optional<QPoint> last;  // one label hides the next at the same pixel
        referencePainting::eachInstance(*static_cast<reference*>(e), [&](QPoint position, const strans& trans) {
            if (const QPoint pixel = here.mapDraw(position); std::exchange(last, pixel) == pixel) return;
            strans next = placed;
            placement::compose(&next, position, trans);
            // isHeap and heapOf measure the cell where the painter stands, so this must come
            // before them.
            all->painter->setTrans(placement::joined(all->view, next));
            if (!isHeap(e->depend(), all->painter)) return gather(e->depend(), next, all);
            const heap& labels = heapOf(e->depend(), all->painter);
            all->painter->drawTurned(labels.drawn);
            // These may still be crowded among the labels of this cell, so they are counted again.
            for (const placedLabel& l : labels.apart) {
                const listedLabel one(l.label, l.placed);
                all->add({&one, 1}, next);
            }
        });
    }
}
