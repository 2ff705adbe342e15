#pragma once

#include "database/abortCheck.h"
#include "extraction/fastCap.h"
#include "extraction/fastHenry.h"
#include "extraction/fastResistance.h"
#include "fileio/fileFailure.h"

#include <functional>

// One calculation beside the window. It works on a copy of the model, so that the user may go on with the page.
template <typename Model>
class extractionThread : public workerThread {
 public:
    ~extractionThread() override {
        requestInterruption();
        wait();
    }
    bool aborted() override { return isInterruptionRequested(); }

    Model model;             // the thread's while it runs
    bool isPending = false;  // its results aren't shown yet
    bool isEnded = false;    // by the user: the model is half done
    QString failure;         // why there is no result
    std::function<void(Model&)> work;

 protected:
    void run() override {
        failure.clear();
        try {
            work(model);
        } catch (const workAborted&) {
        } catch (const std::bad_alloc& e) {
            failure = fileFailure::textOf(e);
        }
        isEnded = isInterruptionRequested();
    }
};

using extractionResThread = extractionThread<fastResistance>;
using extractionCThread = extractionThread<fastCap>;
using extractionLThread = extractionThread<fastHenry>;
