#include "render/raziveImageDispatcher.h"

#include "database/cell.h"
#include "database/fetchAhead.h"
#include "database/knownRows.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/crowdPicture.h"
#include "render/dots.h"
#include "render/elementRun.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "render/shapeTiles.h"
#include "setup/system.h"

#include <algorithm>
#include <chrono>
#include <new>
#include <optional>
#include <system_error>

raziveImageDispatcher::raziveImageDispatcher(raziveImage* target) : image(target) {}
raziveImageDispatcher::~raziveImageDispatcher() { unsetPainter(); }

void raziveImageDispatcher::setupPainter() {
    painters.resize(system::getProcessors());
    replacePainter();
    try {
        for (auto& painter : painters) threads.emplace_back(layers::withSameTable([this, p = &painter] { work(p); }));
    } catch (const std::system_error&) {  // the system gives no more: some are enough
        painters.resize(threads.size());
    }
}

void raziveImageDispatcher::unsetPainter() {
    {
        const std::lock_guard guard(mutex);
        stop = true;
    }
    taskAdded.notify_all();
    for (std::thread& t : threads) t.join();
    threads.clear();
    painters.clear();
}

void raziveImageDispatcher::replacePainter() {
    for (auto& painter : painters) painter = raziveImagePainter::make(image);
    isOrdered = raziveImagePainter::wanted() == composition::cover;
}

void raziveImageDispatcher::resetPainter() {
    parts = 1;
    image->painter->part = raziveImagePainter::onlyPart;
    for (auto& painter : painters) {
        painter->placed = {};
        painter->heaps = {};
        painter->depth = 0;
        painter->abort = image->paintAbort;
    }
}

void raziveImageDispatcher::resizePainter() {
    for (auto& painter : painters) painter->resize();
}

// Where the last shape covers the others, each task is a part of the picture, and what the painter of the picture draws
// between two of them another one. When all numbers have been given, what there is becomes the ground for the rest.
void raziveImageDispatcher::number(raziveImageDispatcherTask* task) {
    constexpr std::uint32_t most = 254;
    if (parts + 2 > most) {
        std::unique_lock guard(mutex);
        allDone.wait(guard, [this] { return busy == 0 && tasks.empty(); });
        auto* const pixels = reinterpret_cast<std::uint32_t*>(image->buffer.bits());
        for (qsizetype i = 0; i < qsizetype(image->buffer.width()) * image->buffer.height(); i++) pixels[i] &= 0xFFFFFF;
        parts = 1;
    }
    task->part = ++parts << 24;
    image->painter->part = ++parts << 24;
}

void raziveImageDispatcher::add(raziveImageDispatcherTask task) {
    if (isOrdered && !threads.empty()) number(&task);
    {
        const std::lock_guard guard(mutex);
        tasks.push_back(std::move(task));
        waiting.store(int(tasks.size()), std::memory_order_relaxed);
    }
    taskAdded.notify_one();
}

// What lies behind so many elements of the first run or, where there are many runs, their second half.
static std::vector<chainPart> takeHalf(std::vector<chainPart>* runs, std::size_t next, int portion) {
    const std::size_t left = runs->size() - next;
    std::vector<chainPart> half;
    if (left > std::size_t(portion)) {
        const auto middle = runs->end() - std::ptrdiff_t(left / 2);
        half.assign(middle, runs->end());
        runs->erase(middle, runs->end());
    } else if (chainPart& run = (*runs)[next]; run.nodes > portion) {
        chainPart rest = run;
        rest.nodes /= 2;
        run.nodes -= rest.nodes;
        rest.first = skip(rest.first, run.nodes);
        if (rest.first) half.push_back(rest);
    }
    return half;
}

// Leaves out what later parts of the picture have covered by now.
static void paintUncovered(const raziveImageDispatcherTask& task, raziveImagePainter* painter) {
    const auto isOpen = [painter](const extent& place) { return !painter->isCovered(place); };
    painter->standAt(task.places[0]);
    for (std::size_t i = 0; i < task.runs.size() && !painter->aborted(); i++) {
        if (!task.known[i]) {
            paintRun(task.runs[i].first, painter, task.runs[i].nodes);
            continue;
        }
        const std::vector<chainPart> open = task.known[i]->seen(isOpen);
        for (std::size_t k = 0; k < open.size(); k++) {
            fetchAhead(open, k);
            paintRun(open[k].first, painter, open[k].nodes);
        }
    }
}

// One element may hold as much as all others together, so whoever has much left shares it with those who have nothing.
void raziveImageDispatcher::paint(raziveImageDispatcherTask task, raziveImagePainter* painter) {
    const raziveImagePainter::ahead gathering(painter);
    if (task.part) painter->part = task.part;
    if (task.crowd) return paintCrowd(std::move(task), painter);
    if (task.runs.empty()) return painter->drawHeaps(task.source, task.places);
    if (task.places.size() > 1 || !task.more.empty()) return paintTogether(std::move(task), painter);
    if (!task.known.empty()) return paintUncovered(task, painter);
    painter->standAt(task.places[0]);
    for (std::size_t next = 0; next < task.runs.size() && !painter->aborted();) {
        fetchAhead(task.runs, next);
        chainPart& run = task.runs[next];
        const int portion = run.first->thisElement && run.first->thisElement->depend() ? 1 : 16;
        run.first = paintRun(run.first, painter, std::min(run.nodes, portion));
        run.nodes -= portion;
        if (!run.first || run.nodes <= 0) next++;
        while (next < task.runs.size() && somebodyWaits()) {
            std::vector<chainPart> half = takeHalf(&task.runs, next, portion);
            if (half.empty()) break;
            add({task.places, std::move(half)});
        }
    }
}

// Long runs are split: what is painted should fit into the memory that a processor has for itself, or have many shapes
// for each pixel.
static int longestRun(double pixels) { return std::clamp(saturate(16 * pixels), 4096, 1 << 20); }

// In how many pixels a cell lies, when it pays to sort its shapes by them; else 0. Not so many that the runs of a long
// cell are too few for the threads.
static double crowdedPixels(cell* c, double scale) {
    QPoint lower, upper;
    unsigned long long shapes;
    c->paintInfoGet(&lower, &upper, &shapes);
    const double pixels = ((double(upper.x()) - lower.x()) * scale + 1) * ((double(upper.y()) - lower.y()) * scale + 1);
    constexpr int runs = 32;
    return double(shapes) > 16 * pixels ? std::min(pixels, double(c->nodeCount) / (16 * runs)) : 0;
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

// False: none of the places shows one.
bool raziveImageDispatcher::addCrowds(const raziveImageDispatcherTask& task, raziveImagePainter* painter) {
    if (task.source->nodeCount < crowdPicture::many) return false;
    const auto isCrowd = [&task](const paintPlaces& p) {
        return crowdPicture::suits(task.source, p[0].trans.magnification);
    };
    std::vector<paintPlaces> crowds = task.places.byScale();
    const auto others = std::partition(crowds.begin(), crowds.end(), isCrowd);
    if (others == crowds.begin()) return false;
    for (auto p = others; p != crowds.end(); ++p) add({*p, task.runs, task.source});
    crowds.erase(others, crowds.end());
    add({{}, task.runs, task.source, {}, std::make_shared<crowdPicture>(task.source, std::move(crowds), painter)});
    return true;
}

void raziveImageDispatcher::paintTogether(raziveImageDispatcherTask task, raziveImagePainter* painter) {
    for (const paintPlaces& p : std::exchange(task.more, {})) task.places.add(p);
    const bool labels = task.places.showLabels();
    painter->standAt(task.places[0]);
    painter->labels = labels;
    if (task.runs[0].first == task.source->firstElement && addCrowds(task, painter)) return;
    const double crowded = crowdedPixels(task.source, painter->trans.magnification);
    const std::size_t first = crowded > 0 ? firstSeen(task.source, task.places, painter) : 0;
    if (first == task.places.size()) return;
    const int longest = longestRun(crowded);
    chainPart run = task.runs[0];
    if (run.nodes > longest + longest / 2) {
        chainPart rest = run;
        rest.first = skip(rest.first, longest);
        rest.nodes -= longest;
        run.nodes = longest;
        // The next thread starts in another place: in the same one they would wait for each other's pixels.
        paintPlaces places = task.places;
        places.moveFirstToEnd();
        if (rest.first) add({std::move(places), {rest}, task.source});
    }
    painter->standAt(task.places[0]);
    painter->labels = labels;
    std::optional<shapeTiles> tiles;
    if (crowded > 0) tiles.emplace(run, painter);
    for (std::size_t i = first; i < task.places.size(); i++) {
        if (painter->aborted()) return;
        painter->standAt(task.places[i]);
        if (tiles)
            tiles->paint(painter);
        else
            paintRun(run.first, painter, run.nodes);
    }
}

static chainPart contentsOf(cell* c) { return {c->firstElement, nullptr, int(c->nodeCount)}; }

void raziveImageDispatcher::paintCrowd(raziveImageDispatcherTask task, raziveImagePainter* painter) {
    const int longest = int(std::clamp<quint64>(task.source->nodeCount / 8, 2048, 65536));
    crowdPicture& crowd = *task.crowd;
    if (task.runs.empty()) return crowd.copy(painter);
    chainPart run = task.runs[0];
    if (run.nodes > longest) {
        const chainPart rest{skip(run.first, longest), nullptr, run.nodes - longest};
        run.nodes = longest;
        crowd.runs++;
        add({{}, {rest}, task.source, {}, task.crowd});
    }
    crowd.take(run, painter);
    if (crowd.runs-- > 0 || painter->aborted()) return;
    if (crowd.comeAgain()) {
        crowd.runs = 0;
        add({{}, {contentsOf(task.source)}, task.source, {}, task.crowd});
        return;
    }
    for (std::size_t i = 0; i <= painters.size(); i++) add({{}, {}, task.source, {}, task.crowd});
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
            paintTogether({places, {contentsOf(look.source)}, look.source}, painter);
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
                for (std::vector<chainPart>& runs : *seen) tasks.push_back({all[i], std::move(runs)});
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
        tasks.push_front({all.part(first, std::min(first + some, all.size())), {}, c});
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
        if (look.isHeap) {
            addHeaps(look.source, parts);
            continue;
        }
        addCloseUps(look.source, &parts);
        if (parts.empty()) continue;
        const std::vector<chainPart> contents = {contentsOf(look.source)};
        const auto isCrowd = [source = look.source](const paintPlace& p) {
            return crowdPicture::suits(source, p.trans.magnification);
        };
        const bool isLong = look.source->nodeCount > 100000 ||  // and split by its elements
                            (look.source->nodeCount >= crowdPicture::many &&
                             std::ranges::any_of(parts, [&](const paintPlaces& p) { return p.anyKind(isCrowd); }));
        if (isLong || found.size() >= enoughTasks) {
            paintPlaces last = std::move(parts.back());
            parts.pop_back();
            tasks.push_back({std::move(last), contents, look.source, std::move(parts)});
            continue;
        }
        for (const paintPlaces& p : parts) {
            const std::size_t some = p.size() * found.size() / enoughTasks + 1;
            for (std::size_t first = 0; first < p.size(); first += some)
                tasks.push_back({p.part(first, std::min(first + some, p.size())), contents, look.source});
        }
    }
    waiting.store(int(tasks.size()), std::memory_order_relaxed);
    taskAdded.notify_all();
    return !tasks.empty();
}

void raziveImageDispatcher::work(std::unique_ptr<raziveImagePainter>* painter) {
    std::unique_lock guard(mutex);
    for (;;) {
        taskAdded.wait(guard, [this] { return stop || !tasks.empty(); });
        if (stop) return;
        paintNext(guard, painter->get());
    }
}

void raziveImageDispatcher::paintNext(std::unique_lock<std::mutex>& guard, raziveImagePainter* painter) {
    const bool isLastFirst = isOrdered && !threads.empty();  // it covers others, which needn't be drawn then
    raziveImageDispatcherTask task = std::move(isLastFirst ? tasks.back() : tasks.front());
    isLastFirst ? tasks.pop_back() : tasks.pop_front();
    waiting.store(int(tasks.size()), std::memory_order_relaxed);
    idle.store(int(painters.size()) - ++busy, std::memory_order_relaxed);
    guard.unlock();
    try {
        paint(std::move(task), painter);
    } catch (const std::bad_alloc&) {  // the picture lacks what found no memory
    }
    guard.lock();
    idle.store(int(painters.size()) - --busy, std::memory_order_relaxed);
    if (busy == 0 && tasks.empty()) allDone.notify_all();
}

void raziveImageDispatcher::paintWithoutThreads(std::unique_lock<std::mutex>& guard) {
    if (!threads.empty()) return;
    raziveImagePainter* painter = image->painter.get();
    const paintPlace before = painter->place();
    while (!tasks.empty() || addPlaced()) paintNext(guard, painter);
    painter->standAt(before);
}

void raziveImageDispatcher::waitFinished() {
    std::unique_lock guard(mutex);
    paintWithoutThreads(guard);
    allDone.wait(guard, [this] { return busy == 0 && tasks.empty() && !addPlaced(); });
}

void raziveImageDispatcher::waitFinishedReduceDetails() {
    using namespace std::chrono_literals;
    std::unique_lock guard(mutex);
    paintWithoutThreads(guard);
    while (!allDone.wait_for(guard, 600ms, [this] { return busy == 0 && tasks.empty() && !addPlaced(); }))
        if (detailLevel < 6) setDetailLevel(std::max<std::uint8_t>(detailLevel + 1, onlyLacking));
}

void raziveImageDispatcher::setDetailLevel(std::uint8_t level) {
    for (auto& painter : painters) painter->detail = level;
    detailLevel = level;
}
