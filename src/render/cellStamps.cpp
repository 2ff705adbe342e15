#include "render/cellStamps.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/txt.h"
#include "render/dots.h"
#include "render/elementRun.h"
#include "render/placement.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <optional>
#include <utility>

std::size_t cellStamps::hash::operator()(const look& l) const {
    std::size_t h = std::hash<cell*>()(l.source) + std::size_t(l.depth) * 4 + l.colorMode;
    for (double v : {l.m11, l.m12, l.m21, l.m22}) h = h * 31 + std::hash<double>()(v);
    return h;
}

cellStamps::frame::frame(cell* c, const raziveImagePainter* painter) {
    QPoint lower, upper;
    c->paintInfoGet(&lower, &upper, &shapes);
    const affine& m = painter->trans.matrix;
    const QPointF a = painter->trans.mapDrawF(lower), b = painter->trans.mapDrawF(upper);
    const double w = double(upper.x()) - lower.x(), h = double(upper.y()) - lower.y();
    width = std::abs(m.m11) * w + std::abs(m.m21) * h;
    height = std::abs(m.m12) * w + std::abs(m.m22) * h;
    corner = QPointF((a.x() + b.x() - width) / 2, (a.y() + b.y() - height) / 2);
    const double scale = painter->trans.magnification;
    longerSide = std::max(w, h) * scale;
    pixels = (w * scale + 1) * (h * scale + 1);
}

const cellStamps::lettering& cellStamps::letteringOf(cell* c, const raziveImagePainter* painter) {
    static const lettering none;
    if (c->isTextless()) return none;
    const auto known = letterings.find(c);
    if (known != letterings.end()) return known->second;
    if (!common) return letterings[c] = count(c, painter);
    {
        const std::lock_guard guard(common->mutex);
        const auto found = common->letterings.find(c);
        if (found != common->letterings.end()) return letterings[c] = found->second;
    }
    const lettering all = count(c, painter);
    const std::lock_guard guard(common->mutex);
    return letterings[c] = common->letterings[c] = all;
}

constexpr quint64 tooMany = 1000000;  // elements to look at each while others wait for the picture

// Of both kinds of texts, in sizes of their letters, of which the widest are 1.3 times as wide.
static double reachOf(const txt* t) { return 1.3 * double(t->name.size() + 1); }

cellStamps::lettering cellStamps::count(cell* c, const raziveImagePainter* painter) {
    if (common && c->nodeCount > tooMany) return {0, 2 * farthest, 1e9};
    lettering all;
    for (element* e : c->elements()) {
        if (const txt* t = e->getText()) {
            const int size = letterSize(t);
            if (!isLabel(t)) {
                all.growing = std::max(all.growing, size * t->trans.magnification * reachOf(t));
                continue;
            }
            all.labels++;
            all.lettered.append(e);
            all.reach = std::max(all.reach, int(std::min(painter->textPixels(-size) * reachOf(t), 1e5)));
        } else if (e->depend()) {
            const lettering& inside = letteringOf(e->depend(), painter);
            if (inside.labels > 0) all.lettered.append(e);
            all.labels += inside.labels * double(e->getCellrefArray() ? e->getCellrefArray()->places().count() : 1);
            all.reach = std::max(all.reach, inside.reach);
            all.growing = std::max(all.growing, inside.growing * e->getTrans().magnification);
        }
    }
    return all;
}

int cellStamps::textReach(cell* c, double scale, const raziveImagePainter* painter) {
    if (!setup::displayText || c->isTextless()) return 0;
    if (c->nodeCount > tooMany) return farthest;
    const lettering& letters = letteringOf(c, painter);
    return int(std::min<double>(farthest, std::max(painter->labels ? letters.reach : 0.0, letters.growing * scale)));
}

static QRect placeOfDrawn(const QImage& picture) {
    QRect part;
    const QRgb paper = *reinterpret_cast<const QRgb*>(picture.constBits());
    for (int y = 0; y < picture.height(); y++) {
        const auto* row = reinterpret_cast<const QRgb*>(picture.constScanLine(y));
        const auto isDrawn = [paper](QRgb p) { return p != paper; };
        const QRgb* const end = row + picture.width();
        const QRgb* const first = std::find_if(row, end, isDrawn);
        if (first == end) continue;
        const auto last = std::find_if(std::reverse_iterator(end), std::reverse_iterator(first), isDrawn);
        part |= QRect(QPoint(int(first - row), y), QPoint(int(last.base() - row) - 1, y));
    }
    return part;
}

drawnPart::drawnPart(const QImage& whole, int margin) {
    const QRect part = placeOfDrawn(whole);
    if (part.isEmpty()) return;
    picture = whole.copy(part);
    corner = part.topLeft() - QPoint(margin, margin);
}

bool cellStamps::draw(cell* c, raziveImagePainter* painter) {
    const frame f(c, painter);
    if (f.shapes < 8 || f.longerSide > 64 || double(f.shapes) < 2 * f.pixels) return false;
    const lettering& letters = letteringOf(c, painter);
    if (setup::displayText && (letters.growing > 0 || letters.reach > farthest)) return false;  // they would be cut off
    const affine& m = painter->trans.matrix;
    const auto [known, isNew] = made.try_emplace({c, m.m11, m.m12, m.m21, m.m22, painter->depth, painter->colorMode});
    drawnPart& one = known->second;
    if (isNew) {
        if (pixels > room) {
            made.erase(known);
            return false;
        }
        const int margin = std::max(letters.reach, 4);
        const auto image = painter->makeStamp(int(f.width) + 1 + 2 * margin, int(f.height) + 1 + 2 * margin);
        strans t = painter->trans;
        t.matrix.dx += margin - f.corner.x();
        t.matrix.dy += margin - f.corner.y();
        image->setDrawTrans(t);
        paintRun(c->firstElement, image->painter.get());
        if (painter->aborted()) return true;
        one = drawnPart(image->buffer, margin);
        pixels += std::size_t(one.picture.width()) * one.picture.height();
    }
    const auto whole = [](double v) { return int(std::floor(v + 0.5)); };
    painter->drawImage(one.picture, whole(f.corner.x()) + one.corner.x(), whole(f.corner.y()) + one.corner.y());
    return true;
}

bool cellStamps::drawLabels(cell* c, raziveImagePainter* painter) {
    if (!setup::displayCells || setup::depthOfCellrefs != 0) return false;
    const heap* const labels = heapOf(c, painter);
    if (labels) labels->draw(painter);
    return labels;
}

void cellStamps::heap::draw(raziveImagePainter* painter) const {
    if (!picture.isNull()) painter->drawTurned(picture, view.matrix);
    const strans place = painter->trans;
    for (const placedLabel& l : apart) {
        painter->setTrans(placement::joined(place, l.placed));
        l.label->paint(painter);
    }
    painter->setTrans(place);
}

cellStamps::gathered::gathered(raziveImage* picture)
    : painter(picture->painter.get()),
      view(picture->drawTrans),
      width(picture->buffer.width()),
      height(picture->buffer.height()),
      known(std::size_t(width) * height * kinds),
      blocks(std::size_t(width / side + 1) * (height / side + 1)) {}

QPoint cellStamps::gathered::pixelOf(const placedLabel& l) const {
    const QPoint p = placement::joined(view, l.placed).mapDraw(l.label->pos);
    return {std::clamp(p.x(), 0, width - 1), std::clamp(p.y(), 0, height - 1)};
}

bool cellStamps::gathered::isNew(QPoint pixel, std::size_t kind) {
    const std::size_t mark = (std::size_t(pixel.y()) * width + pixel.x()) * kinds + kind % kinds;
    if (known[mark]) return false;
    known[mark] = true;
    return true;
}

static std::size_t kindOf(const txt& t) { return qHashMulti(0, t.layerNum, t.name.size(), t.width); }

bool cellStamps::gathered::isInCrowd(const placedLabel& l) {
    return blocks[blockOf(pixelOf(l))] >= crowd && alike[kindOf(*l.label)] > few;
}

// In a crowd, one at the same pixel hides others of its length.
void cellStamps::gathered::add(const placedLabel& l) {
    const txt& t = *l.label;
    const QPoint pixel = pixelOf(l);
    int& crowding = blocks[blockOf(pixel)];
    crowding += isNew(pixel, 2 * qHash(t.name)) ? otherName : 1;
    const std::size_t look = qHashMulti(0, t.layerNum, t.name.size(), t.width, t.presentation, t.trans.angle,
                                        t.trans.mirror_x, l.placed.angle, l.placed.mirror_x);
    const bool isOneOfFew = ++alike[kindOf(t)] <= few;
    if (isNew(pixel, 2 * look + 1) || crowding < crowd || isOneOfFew) labels.push_back(l);
}

const cellStamps::heap* cellStamps::heapOf(cell* c, raziveImagePainter* painter) {
    const lettering& letters = letteringOf(c, painter);
    constexpr int few = 4;
    if (letters.labels < few || letters.reach > farthest) return nullptr;
    const frame f(c, painter);
    if (f.longerSide > 512 || letters.labels < f.pixels / 8) return nullptr;
    strans view = painter->trans;
    if (!painter->upright() && !setup::ignoreTextTrans) {
        // One is enough for all odd angles, and for scales that move no label by a pixel.
        const double steps = std::exp2(std::ceil(std::log2(f.longerSide + 1)));
        view.reset();
        if (painter->trans.mirror_x) view.toggleMirror_x();
        view.scale(std::exp(std::round(std::log(painter->trans.magnification) * steps) / steps));
    }
    const affine& m = view.matrix;
    const look wanted{c, m.m11, m.m12, m.m21, m.m22, painter->depth, painter->colorMode};
    const auto known = heaps.find(wanted);
    if (known != heaps.end()) return &known->second;
    if (pixels > room) return nullptr;
    const auto picture = painter->makeStamp(c->paintedExtent(), view, letters.reach + 1);
    return &heaps.emplace(wanted, pileUp(c, picture.get())).first->second;
}

cellStamps::heap cellStamps::pileUp(cell* c, raziveImage* image) {
    raziveImagePainter* const painter = image->painter.get();
    gathered all(image);
    gather(c, strans(), &all);
    heap labels;
    for (const placedLabel& l : all.labels) {
        if (painter->aborted()) break;
        if (!all.isInCrowd(l)) {
            labels.apart.push_back(l);
            continue;
        }
        painter->setTrans(placement::joined(all.view, l.placed));
        l.label->paint(painter);
    }
    labels.view = image->drawTrans;
    if (const QRect part = placeOfDrawn(image->buffer).adjusted(-1, -1, 1, 1); part.width() > 2) {
        labels.picture = image->buffer.copy(part);
        labels.view.matrix.dx -= part.left();
        labels.view.matrix.dy -= part.top();
        pixels += std::size_t(part.width()) * part.height();
    }
    return labels;
}

void cellStamps::gather(cell* c, const strans& placed, gathered* all) {
    const strans here = placement::joined(all->view, placed);
    const auto visit = [&](cell* inside, const reference& r) {
        std::optional<QPoint> last;  // one label hides the next at the same pixel
        for (int i = 0; i < r.columns(); i++)
            for (int j = 0; j < r.rows(); j++) {
                if (const QPoint pixel = here.mapDraw(r.origin(i, j)); std::exchange(last, pixel) == pixel) continue;
                strans next = placed;
                placement::compose(&next, r.origin(i, j), r.trans);
                all->painter->setTrans(placement::joined(all->view, next));
                const heap* const labels = heapOf(inside, all->painter);
                if (!labels) {
                    gather(inside, next, all);
                    continue;
                }
                if (!labels->picture.isNull()) all->painter->drawTurned(labels->picture, labels->view.matrix);
                for (const placedLabel& l : labels->apart) all->add({l.label, placement::joined(next, l.placed)});
            }
    };
    for (element* e : letteringOf(c, all->painter).lettered) {
        if (all->painter->aborted()) return;
        if (e->isText()) all->add({e->getText(), placed});
        if (e->getCellref()) visit(e->depend(), *e->getCellref());
        if (e->getCellrefArray()) visit(e->depend(), *e->getCellrefArray());
    }
}
