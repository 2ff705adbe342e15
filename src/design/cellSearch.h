#pragma once

#include <QSemaphore>

#include <future>

class cell;
class layoutDesign;

// Looks through the large cells of a design ahead, on a thread of its own: what is known of them (database/knownRows.h)
// lets the next command by mouse answer at once. Without it, everything is right as well, but takes a moment.
class cellSearch {
 public:
    explicit cellSearch(layoutDesign& d) : design(d) {}
    // On the GUI thread: whether the current cell is known. If it isn't, it is looked through now; who only follows the
    // pointer does without it until then, and looks again at layoutDesign::cellSearched().
    bool isDone();
    void begin();  // looks also through cells that may be shown next, when that takes long; needs a lock
    void count();  // what is selected; of a large cell when it is known
    void end();    // for good, and waits for it: the cells are going
    // At the end of a change by another thread, inside its lock: the next command finds all that it needs, and the
    // selection is counted, unless the thread goes on with the lock.
    void prepareNext(bool isLast = true);

 private:
    void start();
    bool isUnderWay() const;
    bool isWanted() const;  // by somebody else: the design
    void findWhenQuiet();
    bool findNext(bool* isTold);
    bool measureAll();  // false: somebody else wants the design

    layoutDesign& design;
    std::future<void> search;
    QSemaphore closing;
};
