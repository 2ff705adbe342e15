/*
 * Random boxes are put into an index, and each search must report exactly the boxes that a
 * comparison of the window with every box finds.
 */
#include "geometry/boxIndex.h"

#include <gtest/gtest.h>

#include <random>

TEST(boxIndex, findsWhatALookAtAllOfThemFinds) {
    std::mt19937 random(7);
    const auto box = [&](int size) {
        const int x = int(random() % 10000), y = int(random() % 10000);
        return rectangle::make(x, y, x + int(random() % size), y + int(random() % size));
    };
    for (int count : {0, 1, 8, 9, 1000}) {
        std::vector<QRect> boxes;
        for (int i = 0; i < count; ++i) boxes.push_back(box(i % 50 ? 200 : 9000));
        const boxIndex index(boxes);
        for (int i = 0; i < 100; ++i) {
            const QRect window = box(500);
            std::vector<int> found, expected;
            index.search(window, [&](int k) { found.push_back(k); });
            for (int k = 0; k < count; ++k)
                if (rectangle::touches(boxes[k], window)) expected.push_back(k);
            // The index may report in an order of its own. A box reported twice would still fail
            // here.
            std::sort(found.begin(), found.end());
            ASSERT_EQ(found, expected);
        }
    }
}
