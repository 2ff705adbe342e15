#pragma once

#include "design/glances.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <functional>
#include <memory>
#include <mutex>

class workerThread;

// Who may use a design at the same time. Readers, one painter and one adder (who only appends finished elements) share
// it; a change has it alone.
//
//     held \ wanted   read   paint     add       change
//     read            yes    yes       yes       no
//     paint           yes    -         yes       stops the painter
//     add             yes    yes       no        no
//     change          no     no        no        no
//
// Who copies the design for a picture of its own is a painter that a change doesn't stop but waits for, so it looks at
// copyInterrupted() at every step. There may be many.
//
// The try forms never wait for another holder. A blocking change takes its turn first: from then on nobody new gets in,
// so it can't be kept out for ever. Any thread may release what another one took.
//
// A script has the design for a moment, and a moment later again. Who finds it there waits until it leaves, even with a
// try form (`forScript` milliseconds), and is in before it comes back; but only once for a script that stays.
class designMutex {
 public:
    struct holders {
        bool painting = false;
        bool changing = false;
        int readers = 0;
        bool adding = false;
        int copiers = 0;
    };

    static constexpr int moment = 50;

    bool tryRead(int forScript = moment);
    bool read(const std::function<bool()>& givenUp = {});  // false as for change()
    void endRead();

    bool tryPaint();
    void endPaint();

    bool tryCopy();
    void endCopy();
    bool copyInterrupted() const;  // a change wants the design

    bool tryAdd(int forScript = moment);
    void endAdd();

    // A change stops a painter by `stopPainting`, called without the mutex held, and waits until the painter has left.
    // tryChange() gives readers and an adder `patience` milliseconds to finish.
    bool tryChange(const std::function<void()>& stopPainting, int patience = 0, int forScript = moment);
    // False: givenUp(), which is asked now and then, ended the wait.
    bool change(const std::function<void()>& stopPainting, const std::function<bool()>& givenUp = {},
                bool isScript = false);
    void endChange();

    // A change for a thread that has `own()` locks already, by which it reads or adds: they don't keep it out. Others
    // get `patience` milliseconds to finish. Who has none left lets waiting changes go first.
    bool tryChangeBeside(const std::function<int()>& own, const std::function<void()>& stopPainting, int patience);

    // For a change that another thread is about to begin: nobody new gets in before that, or until this is withdrawn.
    bool announceChange();  // false: the design isn't free
    void withdrawChange();

    // A change inside an operation whose caller holds the design for reading, has it alone, or holds nothing, and does
    // so again afterwards. False: others have not left within `patience` milliseconds, and nothing was done.
    bool changeInside(const std::function<void()>& work, const std::function<void()>& stopPainting, int patience);

    holders status() const;
    bool isAwaited() const;                               // by a change that isn't of a script
    unsigned changes() const { return begun + further; }  // and adds, that have had the design so far
    void beginNext() { ++further; }                       // inside a change, one that counts for itself

    const std::shared_ptr<glances> brief = std::make_shared<glances>();
    workerThread* changer() const { return worker; }  // that changes now, where one does; on the GUI thread

 private:
    bool free() const { return !state.changing && !state.adding && state.readers == 0; }
    bool entered(int& waiting, bool free);
    void takeOver(std::unique_lock<std::mutex>& guard, const std::function<void()>& stopPainting);
    template <class condition>
    bool waitFor(std::unique_lock<std::mutex>& guard, const std::function<bool()>& givenUp, condition isFree);
    template <class condition>
    bool enter(std::unique_lock<std::mutex>& guard, int forScript, condition isFree);
    void letPaint(std::unique_lock<std::mutex>& guard);

    mutable std::mutex mutex;
    std::condition_variable left;  // somebody released the design
    holders state;
    std::atomic<workerThread*> worker = nullptr;
    int waitingChanges = 0;                              // of others than scripts
    int waitingScripts = 0;                              // for a change
    int waitingGuests = 0;                               // for a script to leave
    bool isScript = false;                               // that changes now
    unsigned longScript = 0;                             // the last change that a guest gave up,
    int waitedForIt = 0;                                 // after so many milliseconds
    std::chrono::steady_clock::time_point painterStays;  // until then, whatever scripts want
    std::atomic<unsigned> begun = 0;
    std::atomic<unsigned> further = 0;
};
