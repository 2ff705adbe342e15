/*
 * Runs parallelJobs() with counting jobs and checks that each job runs once, that progress is told
 * in order, and that a job or message that throws doesn't keep the other jobs from running.
 */
#include "boolmw/parallelJobs.h"

#include "database/memoryLimit.h"

#include <QScopedValueRollback>
#include <gtest/gtest.h>

#include <atomic>
#include <filesystem>
#include <stdexcept>
#include <vector>

TEST(parallelJobs, doesEachJobOnceAndTellsInOrder) {
    for (int count : {0, 1, 3, 1000})
        for (int threads : {1, 8}) {
            std::vector<std::atomic<int>> done(count);
            // A plain vector without a lock: the test relies on progress calls never overlapping.
            std::vector<int> told;
            EXPECT_TRUE(parallelJobs(
                count, threads, [&](int i) { done[i]++; }, [&](int k) { told.push_back(k); }));
            for (const auto& times : done) EXPECT_EQ(times, 1);
            ASSERT_EQ(int(told.size()), count);
            for (int i = 0; i < count; i++) EXPECT_EQ(told[i], i + 1);
        }
}

TEST(parallelJobs, aFailureDoesNotStopTheOthers) {
    std::atomic<int> done = 0;
    const auto job = [&](int i) {
        if (i == 3) throw std::runtime_error("no memory");
        done++;
    };
    // Job 3 throws before it counts, so 9 of 10 are done and the result is false.
    EXPECT_FALSE(parallelJobs(10, 4, job));
    EXPECT_EQ(done, 9);
}

TEST(parallelJobs, aMessageWithoutMemoryIsLeftOut) {
    for (int threads : {1, 4}) {
        std::atomic<int> done = 0;
        EXPECT_TRUE(parallelJobs(
            10, threads, [&](int) { done++; }, [](int) { throw std::bad_alloc(); }));
        EXPECT_EQ(done, 10);
    }
}

// The program ends when a new one finds no memory for its variables.
TEST(parallelJobs, startsNoThreadsWhereTheMemoryIsShort) {
    const auto threads = [] { return std::distance(std::filesystem::directory_iterator("/proc/self/task"), {}); };
    // No machine can spare this much, so the calling thread must do all the work; the old value
    // returns at the end of the scope.
    const QScopedValueRollback<std::uint64_t> reserve(memoryLimit::reserve, UINT64_MAX);
    const auto before = threads();
    std::atomic<int> done = 0;
    EXPECT_TRUE(parallelJobs(100, 8, [&](int) { done++; }));
    EXPECT_EQ(done, 100);
    EXPECT_LE(threads(), before);
}
