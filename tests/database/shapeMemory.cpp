/*
 * Lets four threads create boxes and, once all are joined, delete the boxes of a neighbour, so
 * memory comes back through another thread than the one that took it and is free for the next
 * round.
 */
#include "database/shapeMemory.h"

#include "database/box.h"

#include <gtest/gtest.h>

#include <thread>

// Pieces never overlap, also when other threads give them back.
TEST(shapeMemory, everyThreadTakesAndGives) {
    std::vector<std::vector<box*>> made(4);
    for (int round = 0; round < 3; ++round) {
        std::vector<std::thread> threads;
        for (int t = 0; t < 4; ++t)
            threads.emplace_back([&, t] {
                for (int i = 0; i < 100000; ++i) made[t].push_back(new box(i, t, 1, 1, round));
            });
        for (auto& thread : threads) thread.join();
        threads.clear();
        for (int t = 0; t < 4; ++t)
            threads.emplace_back([&, t] {
                // Each list has one reader, with thread 3 taking list 0, so the lists need no
                // lock.
                std::vector<box*>& others = made[(t + 1) % 4];
                for (std::size_t i = 0; i < others.size(); ++i) {
                    ASSERT_EQ(others[i]->rect->left(), int(i));
                    ASSERT_EQ(others[i]->layerNum, round);
                    delete others[i];
                }
                others.clear();
            });
        for (auto& thread : threads) thread.join();
    }
}
