#pragma once

#include "database/knownRows.h"
#include "database/workContext.h"
#include "render/paintPlaces.h"

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <utility>
#include <vector>

class cell;
class crowdPicture;
class raziveImage;
class raziveImagePainter;

// Cells that wait to be painted, and where.
struct placedCells {
    struct look {
        cell* source;
        std::uint8_t colorMode;
        bool isHeap;  // of its labels, and nothing else
        bool operator==(const look&) const = default;
    };
    struct hash {
        std::size_t operator()(const look& l) const {
            return std::hash<cell*>()(l.source) + l.colorMode * 2u + l.isHeap;
        }
    };
    template <class Places>
    using map = std::unordered_map<look, Places, hash>;
    map<paintPlaces> all;
    std::size_t places = 0;
    std::size_t room = 2'000'000;  // for places
};

// Of each run, where its elements lie; null for one of which that isn't known.
using measuredRuns = std::vector<std::shared_ptr<const knownRows::measured>>;

// The threads that paint a picture together, each with a painter of its own. Without setupPainter() there are none.
class raziveImageDispatcher {
 public:
    explicit raziveImageDispatcher(raziveImage* image);
    ~raziveImageDispatcher();

    void setupPainter();    // one thread for each processor, if the system gives them
    void unsetPainter();    // while nothing is painted
    void replacePainter();  // the same threads, painters as the settings ask for now
    void resetPainter();
    void resizePainter();

    using work = std::function<void(raziveImagePainter*)>;
    void add(work paint);
    // Runs that are painted in their order, at one place. Where it is known where the elements of one lie, what others
    // cover is left out.
    void add(const paintPlace& place, std::vector<chainPart> runs, measuredRuns known = {});
    void paintPlaced(raziveImagePainter* painter);  // what waits there, at once
    void waitFinished();
    void waitFinishedReduceDetails();  // leaves out more and more small shapes, one level each 600 ms

    // This level leaves out shapes. Levels 2 and 3 draw marks in place of small cells, 5 and 6 frames.
    static constexpr std::uint8_t onlyLacking = 4;
    void setDetailLevel(std::uint8_t level);
    std::uint8_t getDetailLevel() const { return detailLevel; }

 private:
    struct task {
        work paint;
        std::uint32_t part = 0;  // of an ordered picture
        workContext context = workContext::own;
    };
    work atPlace(const paintPlace& place, std::vector<chainPart> runs);
    void paintRuns(const paintPlace& place, std::vector<chainPart> runs, raziveImagePainter* painter);

    // Cells at all their places: see placedCells.cpp.
    work atPlaces(cell* c, const chainPart& run, paintPlaces places);
    void paintTogether(cell* c, chainPart run, paintPlaces places, raziveImagePainter* painter);
    bool addCrowds(cell* c, const paintPlaces& places, raziveImagePainter* painter);
    void paintCrowd(cell* c, chainPart run, const std::shared_ptr<crowdPicture>& crowd, raziveImagePainter* painter);
    bool addPlaced();
    void addHeaps(cell* c, const std::vector<paintPlaces>& places);
    void addCloseUps(cell* c, std::vector<paintPlaces>* places);

    bool somebodyWaits() const {
        return !isOrdered && idle.load(std::memory_order_relaxed) > waiting.load(std::memory_order_relaxed);
    }
    void serve(std::unique_ptr<raziveImagePainter>* painter);
    void paintNext(std::unique_lock<std::mutex>& guard, raziveImagePainter* painter);
    void paintWithoutThreads(std::unique_lock<std::mutex>& guard);

    raziveImage* const image;
    std::uint8_t detailLevel = 1;
    bool isOrdered = false;  // what comes later covers the rest
    std::uint32_t parts = 0;
    void number(task* next);
    std::vector<std::unique_ptr<raziveImagePainter>> painters;
    std::vector<std::thread> threads;

    std::atomic<int> waiting = 0;  // tasks.size()
    std::atomic<int> idle = 0;     // painters.size() - busy
    std::mutex mutex;              // guards what follows
    std::condition_variable taskAdded, allDone;
    std::deque<task> tasks;
    int busy = 0;
    bool stop = false;
};
