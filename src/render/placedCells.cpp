#include "database/cell.h"
#include "database/knownRows.h"
#include "geometry/rounding.h"
#include "render/crowdPicture.h"
#include "render/dots.h"
#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "render/shapeTiles.h"
#include "render/shownSize.h"

#include <algorithm>
#include <optional>

// Cells that are painted at all their places together.

// Long runs are split: what is painted should fit into the memory that a processor has for itself, or have many shapes
// for each pixel.
static int longestRun(double pixels) { return std::clamp(saturate(16 * pixels), 4096, 1 << 20); }

// In how many pixels a cell lies, when it pays to sort its shapes by them; else 0. Not so many that the runs of a long
// cell are too few for the threads.
static double crowdedPixels(cell* c, const raziveImagePainter* painter) {
    const double pixels = shownSize(c, painter).pixels;
    constexpr int runs = 32;
    return double(c->shapeCount) > 16 * pixels ? std::min(pixels, double(c->nodeCount) / (16 * runs)) : 0;
}

// Returns the first place that a cell has to be painted at. It needn't where others have put all its colours already.
static std::size_t firstSeen(cell* c, const paintPlaces& places, raziveImagePainter* painter) {
    if (c->paintedExtent().longerSide() >= painter->pixelSize || painter->detail >= raziveImageDispatcher::onlyLacking)
        return 0;
    const std::optional<dot> look = dotOf(c, painter);
    if (!look || (look->isLabelled && painter->labels)) return 0;
    const auto isHidden = [&](const paintPlace& p) {
        painter->standAt(p);
        return !look->isVisible || painter->drawWhole(*look);
    };
    std::size_t next = 0;
    while (next < places.size() && isHidden(places[next])) next++;
    return next;
}

static chainPart contentsOf(cell* c) { return {c->firstElement, nullptr, int(c->nodeCount)}; }

// False: none of the places shows one.
bool raziveImageDispatcher::addCrowds(cell* c, const paintPlaces& places, raziveImagePainter* painter) {
    if (c->nodeCount < crowdPicture::many) return false;
    const auto isCrowd = [c](const paintPlaces& p) { return crowdPicture::suits(c, p[0].trans.magnification); };
    std::vector<paintPlaces> crowds = places.byScale();
    const auto others = std::partition(crowds.begin(), crowds.end(), isCrowd);
    if (others == crowds.begin()) return false;
    for (auto p = others; p != crowds.end(); ++p) add(atPlaces(c, contentsOf(c), std::move(*p)));
    crowds.erase(others, crowds.end());
    const auto crowd = std::make_shared<crowdPicture>(c, std::move(crowds), painter);
    add([this, c, crowd](raziveImagePainter* next) { paintCrowd(c, contentsOf(c), crowd, next); });
    return true;
}

raziveImageDispatcher::work raziveImageDispatcher::atPlaces(cell* c, const chainPart& run, paintPlaces places) {
    return [this, c, run, places = std::move(places)](raziveImagePainter* painter) mutable {
        places.size() > 1 ? paintTogether(c, run, std::move(places), painter) : paintRuns(places[0], {run}, painter);
    };
}

void raziveImageDispatcher::paintTogether(cell* c, chainPart run, paintPlaces places, raziveImagePainter* painter) {
    const bool labels = places.showLabels();
    painter->standAt(places[0]);
    painter->labels = labels;
    if (run.first == c->firstElement && addCrowds(c, places, painter)) return;
    const double crowded = crowdedPixels(c, painter);
    const std::size_t first = crowded > 0 ? firstSeen(c, places, painter) : 0;
    if (first == places.size()) return;
    const int longest = longestRun(crowded);
    if (run.nodes > longest + longest / 2) {
        const chainPart rest{skip(run.first, longest), nullptr, run.nodes - longest};
        run.nodes = longest;
        // The next thread starts in another place: in the same one they would wait for each other's pixels.
        paintPlaces others = places;
        others.moveFirstToEnd();
        if (rest.first) add(atPlaces(c, rest, std::move(others)));
    }
    painter->standAt(places[0]);
    painter->labels = labels;
    std::optional<shapeTiles> tiles;
    if (crowded > 0) tiles.emplace(run, painter);
    for (std::size_t i = first; i < places.size(); i++) {
        if (painter->aborted()) return;
        painter->standAt(places[i]);
        if (tiles)
            tiles->paint(painter);
        else
            paintRun(run.first, painter, run.nodes);
    }
}

void raziveImageDispatcher::paintCrowd(cell* c, chainPart run, const std::shared_ptr<crowdPicture>& crowd,
                                       raziveImagePainter* painter) {
    const auto addRun = [&](const chainPart& some) {
        add([this, c, some, crowd](raziveImagePainter* next) { paintCrowd(c, some, crowd, next); });
    };
    const int longest = int(std::clamp<quint64>(c->nodeCount / 8, 2048, 65536));
    if (run.nodes > longest) {
        crowd->runs++;
        addRun({skip(run.first, longest), nullptr, run.nodes - longest});
        run.nodes = longest;
    }
    crowd->take(run, painter);
    if (crowd->runs-- > 0 || painter->aborted()) return;
    if (crowd->comeAgain()) {
        crowd->runs = 0;
        return addRun(contentsOf(c));
    }
    for (std::size_t i = 0; i <= painters.size(); i++) add([crowd](raziveImagePainter* next) { crowd->copy(next); });
}

void raziveImageDispatcher::paintPlaced(raziveImagePainter* painter) {
    const paintPlace before = painter->place();
    const placedCells waiting = std::exchange(painter->placed, {});
    // Half for the next level below, and so on: a few records can place more cells than any memory holds.
    painter->placed.room = waiting.room / 2;
    for (const auto& [look, places] : waiting.all)
        if (look.isHeap)
            painter->drawHeaps(look.source, places);
        else
            paintTogether(look.source, contentsOf(look.source), places, painter);
    painter->placed.room = waiting.room;
    painter->standAt(before);
}

// Takes the places at which little of the cell can be seen.
void raziveImageDispatcher::addCloseUps(cell* c, std::vector<paintPlaces>* places) {
    if (knownRows(c).empty()) return;
    raziveImagePainter* const painter = image->painter.get();
    const paintPlace before = painter->place();
    for (paintPlaces& some : *places) {
        const paintPlaces all = std::exchange(some, {});
        for (std::size_t i = 0; i < all.size(); i++) {
            painter->standAt(all[i]);
            if (auto seen = closeUpOf(c, painter))
                for (std::vector<chainPart>& runs : *seen) tasks.push_back({atPlace(all[i], std::move(runs))});
            else
                some.add(all[i]);
        }
    }
    std::erase_if(*places, [](const paintPlaces& p) { return p.size() == 0; });
    painter->standAt(before);
}

constexpr std::size_t enoughTasks = 32;

// Those of one scale look alike. They come before the rest, which is easier to share.
void raziveImageDispatcher::addHeaps(cell* c, const std::vector<paintPlaces>& places) {
    paintPlaces all;
    for (const paintPlaces& p : places) all.add(p);
    all.sortByScale();
    const std::size_t some = all.size() / enoughTasks + 1;
    for (std::size_t first = 0; first < all.size(); first += some)
        tasks.push_front({[c, part = all.part(first, std::min(first + some, all.size()))](raziveImagePainter* painter) {
            painter->drawHeaps(c, part);
        }});
}

// Whether there was something left to paint.
bool raziveImageDispatcher::addPlaced() {
    placedCells::map<std::vector<paintPlaces>> found;
    const auto take = [&found](raziveImagePainter* painter) {
        for (auto& [look, places] : std::exchange(painter->placed, {}).all) found[look].push_back(std::move(places));
    };
    take(image->painter.get());
    for (const auto& painter : painters) take(painter.get());
    if (found.empty() || image->painter->aborted()) return false;

    for (auto& [look, parts] : found) {
        if (image->painter->aborted()) break;  // the tasks that are there soon end
        if (look.isHeap) {
            addHeaps(look.source, parts);
            continue;
        }
        addCloseUps(look.source, &parts);
        if (parts.empty()) continue;
        cell* const c = look.source;
        const auto isCrowd = [c](const paintPlace& p) { return crowdPicture::suits(c, p.trans.magnification); };
        const bool isLong = c->nodeCount > 100000 ||  // and split by its elements
                            (c->nodeCount >= crowdPicture::many &&
                             std::ranges::any_of(parts, [&](const paintPlaces& p) { return p.anyKind(isCrowd); }));
        if (isLong || found.size() >= enoughTasks) {
            tasks.push_back({[this, c, parts = std::move(parts)](raziveImagePainter* painter) mutable {
                paintPlaces all = std::move(parts.back());
                parts.pop_back();
                for (const paintPlaces& p : std::exchange(parts, {})) all.add(p);
                atPlaces(c, contentsOf(c), std::move(all))(painter);
            }});
            continue;
        }
        for (const paintPlaces& p : parts) {
            const std::size_t some = p.size() * found.size() / enoughTasks + 1;
            for (std::size_t first = 0; first < p.size() && !image->painter->aborted(); first += some)
                tasks.push_back({atPlaces(c, contentsOf(c), p.part(first, std::min(first + some, p.size())))});
        }
    }
    waiting.store(int(tasks.size()), std::memory_order_relaxed);
    taskAdded.notify_all();
    return !tasks.empty();
}
