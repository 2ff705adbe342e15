/*
 * Destroys a layoutDesign while its layer table is in use by another thread, by an enclosing run,
 * as the active one, or at the end of the program. A forRun makes layers::num mean one design's
 * table within its scope; the tests delete the design in between and check which table is at hand
 * or what it holds.
 */
#include "layers/layersOfDesign.h"

#include "design/layoutDesign.h"
#include "formats/layerNames.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <memory>
#include <semaphore>
#include <thread>

// Designs end while somebody has their layers at hand.

namespace {

std::unique_ptr<layoutDesign> designWith(const char* name) {
    auto made = std::make_unique<layoutDesign>();
    const layersOfDesign::forRun own(made.get());
    layers::num[3].setName(name);
    return made;
}

bool hasUsersAtHand() { return workContext::own.layers == &layers::ofProgram; }

TEST(layersOfDesign, mayEndBesideAThreadThatWorksForIt) {
    const keptLayers table;
    auto design = designWith("gate");
    // The semaphores force the order: the worker takes the table, the design ends, and just then
    // does the worker read and write.
    std::binary_semaphore begun(0), ended(0);
    std::thread worker([&] {
        const layersOfDesign::forRun own(design.get());
        begun.release();
        ended.acquire();
        EXPECT_EQ(layers::num[3].getName(), "gate");
        layers::num[3].setName("metal");
    });
    begun.acquire();
    design.reset();
    ended.release();
    worker.join();
    EXPECT_EQ(layersOfDesign::ofUser()[3].name, "metal");
}

TEST(layersOfDesign, mayEndInsideItsOwnMacro) {
    const keptLayers table;
    auto design = designWith("gate");
    const auto other = designWith("metal");
    const layersOfDesign::forRun macro(design.get());
    {
        const layersOfDesign::forRun inner(other.get());
        design.reset();
        EXPECT_EQ(layers::num[3].getName(), "metal");
    }
    // The outer guard still stands, but its design is gone, so the program's own layers are at
    // hand.
    EXPECT_TRUE(hasUsersAtHand());
}

TEST(layersOfDesign, theActiveOneMayEnd) {
    auto design = designWith("gate");
    design->layersOfFiles->becomeActive();
    EXPECT_FALSE(hasUsersAtHand());
    design.reset();
    EXPECT_TRUE(hasUsersAtHand());
}

// After all that is static, or belongs to a thread.
layoutDesign* last = nullptr;
[[gnu::destructor]] void endLast() { delete last; }

TEST(layersOfDesign, mayEndWithTheProgram) {
    const auto end = [] {
        last = designWith("gate").release();
        last->layersOfFiles->becomeActive();
        layers::num[3].setName("metal");
        std::exit(0);
    };
    // The exit happens in a child process, where endLast deletes the design; a crash there would
    // spoil the exit code 0.
    EXPECT_EXIT(end(), testing::ExitedWithCode(0), "");
}

}  // namespace
