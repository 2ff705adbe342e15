/*
 * Finds which texts a cell shows with the cells below it, how far they reach beyond it and where
 * its labels lie. The summary of a cell is built from its elements through count, which asks for
 * the summary of each placed cell, so results climb from the bottom; list goes down again along
 * the lettered elements. A thread looks in its own map first, then in the shared one under mutex.
 * A long cell is gathered under turn, which is taken before mutex, never after it.
 */
#include "render/letterings.h"

#include "database/cell.h"
#include "database/knownRows.h"
#include "database/txt.h"
#include "render/dots.h"
#include "render/placement.h"
#include "render/referencePainting.h"
#include "setup/setup.h"

#include <algorithm>

// Whether there are too many elements to look at each while others wait for the picture.
static bool takesLong(const cell* c) {
    constexpr qint64 tooMany = 1'000'000;
    // Of 1,200,000 elements with 300,000 in rows without texts, 900,000 are left, which isn't too
    // many.
    qint64 left = qint64(c->nodeCount);
    for (const knownRows::row& r : knownRows(c))
        if (!r->showsTexts) left -= r->elements();
    return left > tooMany;
}

// Counts add up, while largest, reach and growing keep the maximum, so one element and a whole run
// are joined alike.
void lettering::add(const lettering& part) {
    labels += part.labels;
    parts += part.parts;
    largest = std::max(largest, part.largest);
    reach = std::max(reach, part.reach);
    growing = std::max(growing, part.growing);
    lettered += part.lettered;
}

listedLabel::listedLabel(txt* t, const strans& placed)
    : placedLabel{t, placed},
      position(placed.mapDrawF(t->pos)),
      name(std::uint32_t(qHash(t->name))),
      shape(std::uint32_t(qHashMulti(0, t->layerNum, t->name->size(), t->width, t->presentation, t->trans->angle,
                                     t->trans->mirror_x, placed.angle, placed.mirror_x))),
      kind(std::uint16_t(qHashMulti(0, t->layerNum, t->name->size(), t->width))) {}

// Other threads take runs of a long cell, with letterings of their own.
template <class Part, class Add>
std::vector<Part> letterings::ofRuns(cell* c, Add add) const {
    struct run {
        Part found;
        std::unique_ptr<letterings> own;
    };
    const auto addOne = [&](run& r, element* e) {
        // The caller holds turn, and a helper that met a long cell below would wait for it
        // forever; helps = true keeps it from trying.
        if (!r.own) r.own = std::make_unique<letterings>(known, true);
        add(*r.own, e, &r.found);
    };
    std::vector<Part> all;
    for (run& r : gatherInRuns<run>(knownRows(c).showingTexts(), addOne)) all.push_back(std::move(r.found));
    return all;
}

const lettering& letterings::of(cell* c, const raziveImagePainter* painter) {
    static const lettering none;
    if (c->isTextless()) return none;
    const auto found = own.find(c);
    if (found != own.end()) return found->second;
    constexpr quint64 isLong = 10000;
    std::unique_lock<std::mutex> turn;
    if (c->nodeCount > isLong && !helps) turn = std::unique_lock(known->turn);
    {
        const std::lock_guard guard(known->mutex);
        // Looked up only after the turn has come, since the thread that had it before may have
        // left the result.
        const auto others = known->all.find(c);
        if (others != known->all.end()) return own[c] = others->second;
    }
    lettering all;
    if (takesLong(c)) {
        // Beyond farthest, so that isHeap refuses the cell. The unknown growing makes reach give
        // farthest at any positive scale.
        all.reach = 2 * farthest;
        all.growing = lettering::unknown;
    } else if (turn) {
        const auto add = [painter](letterings& l, element* e, lettering* part) { l.count(e, painter, part); };
        for (const lettering& part : ofRuns<lettering>(c, add)) all.add(part);
    } else {
        for (element* e : c->elements()) count(e, painter, &all);
    }
    const std::lock_guard guard(known->mutex);
    // References into own stay valid while the map grows; count and list rely on this when they go
    // deeper.
    return own[c] = known->all[c] = all;
}

void letterings::count(element* e, const raziveImagePainter* painter, lettering* all) {
    if (const txt* t = e->getText()) {
        const int size = letterSize(t);
        if (isLabel(t))
            all->add({1, 1, 1, int(std::min(painter->textPixels(-size) * letterReach(t), 1e5)), 0, {e}});
        else
            all->growing = std::max(all->growing, size * t->trans->magnification * letterReach(t));
    } else if (e->depend()) {
        const lettering& inside = of(e->depend(), painter);
        const double copies = double(static_cast<reference*>(e)->places().count());
        const double growing = inside.growing * e->getTrans().magnification;
        // Five labels placed 12 times give 60 labels, 12 parts and a largest of 5. The reach is in
        // pixels and stays as it is, while growing takes the magnification.
        lettering placed{inside.labels * copies, copies, inside.labels, inside.reach, growing, {e}};
        // Without labels below, the reference stays out of lettered, and later walks don't go down
        // there.
        all->add(inside.labels > 0 ? placed : lettering{.growing = growing});
    }
}

int letterings::reach(cell* c, double scale, const raziveImagePainter* painter) {
    if (!setup::displayText || c->isTextless()) return 0;
    const lettering& letters = of(c, painter);
    // A label reach of 40 pixels and a growing of 3000 units at scale 0.02 give 60.
    return int(std::min<double>(farthest, std::max(painter->labels ? letters.reach : 0.0, letters.growing * scale)));
}

std::shared_ptr<const labelLists> letterings::listOf(cell* c, const raziveImagePainter* painter) {
    const std::lock_guard turn(known->turn);
    std::shared_ptr<const labelLists>& all = known->lists[c];
    const auto add = [painter](letterings& l, element* e, std::vector<listedLabel>* part) {
        l.list(e, strans(), part, painter);
    };
    // The turn is held until the list is there, so the other threads find it complete and no
    // caller may hold the turn already.
    if (!all) all = std::make_shared<labelLists>(ofRuns<std::vector<listedLabel>>(c, add));
    return all;
}

void letterings::list(element* e, const strans& placed, std::vector<listedLabel>* all,
                      const raziveImagePainter* painter) {
    if (painter->aborted()) return;
    if (txt* const t = e->getText()) {
        if (isLabel(t)) all->emplace_back(t, placed);
        return;
    }
    if (!e->depend()) return;
    const lettering& inside = of(e->depend(), painter);
    if (inside.labels == 0) return;
    referencePainting::eachInstance(*static_cast<reference*>(e), [&](QPoint position, const strans& trans) {
        strans next = placed;
        placement::compose(&next, position, trans);
        for (element* below : inside.lettered) list(below, next, all, painter);
    });
}
