/*
 * Checks that helper threads work under the conditions of the thread that called them: its abort
 * state, layer table, macro origin and other settings. elsewhere() makes sure that work runs on a
 * helper, and inAJob(), inARun() and besideAReader() plug in the three ways of sharing work out.
 * Nested in pairs they show that the conditions also reach the helper of a helper. The last test
 * does the same kind of work in a forked child.
 */
#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/elementRuns.h"
#include "database/hastyMeasures.h"
#include "design/layoutDesign.h"
#include "design/markerChange.h"
#include "design/recording.h"
#include "formats/mask/loadWorkers.h"
#include "layers/layers.h"
#include "macro/macroOrigin.h"

#include <QScopedValueRollback>

#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <latch>
#include <thread>

namespace {

using job = std::function<void()>;

// Does it on another thread than the calling one.
void elsewhere(const job& work, const std::function<void(const job& oneOfTwo)>& shareOut) {
    const std::thread::id here = std::this_thread::get_id();
    std::latch both(2);
    shareOut([&] {
        // Neither of the two goes on before the other has begun, so they must be on two threads,
        // and one of these is not the caller. Run one after the other on a single thread, they
        // would wait forever.
        both.arrive_and_wait();
        if (std::this_thread::get_id() != here) work();
    });
}

void inAJob(const job& work) {
    elsewhere(work, [](const job& one) { parallelJobs(2, 2, [&](int) { one(); }); });
}

void inARun(const job& work) {
    // Two parts give two runs; the null pointers do no harm, as the lambda ignores what it is
    // handed.
    const chainPart any{nullptr, nullptr, 1};
    elsewhere(work, [&](const job& one) { inRuns({any, any}, [&](int, elementList*, int) { one(); }); });
}

void besideAReader(const job& work) {
    loadWorkers reader{Qt::WindingFill};
    elsewhere(work, [&](const job& one) {
        // One is handed to the reader and the other done here, so that both can meet at the latch.
        reader.share(one);
        one();
        reader.finish();
    });
}

// The user ends it when it is under way.
struct endedWorker : workerThread {
    // The members are initialised before the body starts the thread. Waiting here means that run()
    // is over when the constructor returns, so the job may refer to locals of its caller.
    explicit endedWorker(job work) : work(std::move(work)) { start(), wait(); }
    bool aborted() override { return isEnded; }
    void needChangeLock() override {}
    void run() override { work(); }
    const job work;
    std::atomic<bool> isEnded = false;
};

}  // namespace

TEST(helpingThreads, workAsTheirCallerDoes) {
    layoutDesign design;
    design.startMacroRecording();
    const auto check = [&](endedWorker& worker, const layer* layerOfFile) {
        EXPECT_FALSE(abortCheck::isAbortedNow());
        // The end is announced while the helper is working, so a state copied beforehand would not
        // do. It is taken back for the checks that follow.
        worker.isEnded = true;
        EXPECT_TRUE(abortCheck::isAbortedNow());
        worker.isEnded = false;
        design.macroAdd("twice");
        EXPECT_EQ(&layers::num[0], layerOfFile);
        EXPECT_EQ(worksFor::origin(), macroOrigin::joined);
        EXPECT_TRUE(markerChange::isGoing());
        cell c;
        c.minimum();
        // Measuring in haste must leave nothing stored in the cell.
        EXPECT_EQ(c.paintInfoState, 0);
    };
    using sharing = void (*)(const job&);
    for (const auto& [outer, inner] : std::initializer_list<std::pair<sharing, sharing>>{
             {inAJob, inARun}, {inAJob, besideAReader}, {inARun, inAJob}, {besideAReader, inAJob}}) {
        endedWorker worker([&, outer = outer, inner = inner] {
            // The table comes first so that it is destroyed last, after the pointer to it has been
            // restored.
            const auto ofFile = std::make_unique<layerTable>();
            const QScopedValueRollback onFile(workContext::own.layers, ofFile.get());
            const unrecorded work;
            const worksFor somebody(macroOrigin::joined);
            const markerChange only;
            const hastyMeasures hasty([] { return true; });
            outer([&] { inner([&] { check(worker, ofFile->records); }); });
        });
    }
    EXPECT_EQ(design.recordedText(), "");
}

TEST(helpingThreads, whatTheyDeleteTheirCallerHasDeleted) {
    // The delete ran on a helper, but the count read on this thread has to show it.
    const unsigned before = deletedParts;
    inAJob([] { delete new elementList(nullptr); });
    EXPECT_NE(deletedParts, before);
}

// Scripts share their work out to forked processes, which have none of the threads.
TEST(helpingThreads, areNewInAForkedProcess) {
    constexpr int many = 100'000;
    cell a, b;
    for (int i = 0; i < many; i++) {
        a.addBox(i, 0, 1, 1, 1);
        b.addBox(i, 0, 1, 1, 1);
    }
    std::atomic<bool> ends = false;
    // Keeps the helpers busy, so that fork() can strike in the midst of their work. The child gets
    // the calling thread alone, with locks and queues as they stood at that moment.
    std::thread busy([&] {
        while (!ends) b.selectAll();
    });
    for (int i = 0; i < 10; i++) {
        // Cleared before the fork, so the count in the child can come from its own selectAll()
        // alone.
        a.deselectAll();
        const pid_t child = fork();
        if (child == 0) {
            alarm(10);  // ends it
            a.selectAll();
            // _exit() skips the destructors, among them that of busy, whose thread does not exist
            // in the child.
            _exit(a.countSelect().boxes == many ? 0 : 1);
        }
        int state = -1;
        waitpid(child, &state, 0);
        // Zero means a normal end with the right count; a child that hung and was ended by the
        // alarm gives another value.
        EXPECT_EQ(state, 0);
        // Leaves the loop instead of the test, because busy has to be stopped and joined:
        // destroying a running std::thread ends the program.
        if (HasFailure()) break;
    }
    ends = true;
    busy.join();
}
