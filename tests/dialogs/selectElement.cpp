/*
 * Fills a cell with 20000 boxes at repeatable random places on two layers, hides one layer, and
 * reads three pages of the element dialog opened at a point. The elements must come from the
 * visible layer in order of rising distance, and be the same ones with either value of
 * knownRows::length.
 */
#include "database/cell.h"
#include "database/knownRows.h"
#include "database/shapes.h"
#include "dialogs/selectElement.h"

#include <random>

// A large cell needn't be measured as a whole for that.
TEST(selectElement, listsTheNearestFirst) {
    cell c;
    std::mt19937 random(3);
    const auto any = [&random] { return int(random() % 10000); };
    for (int i = 0; i < 20000; i++) c.addBox(any(), any(), 20, 20, 1 + i % 2);
    const layerState hidden(2, false, false);
    const QPoint p(3000, 5000);
    const auto pages = [&c, p] {
        selectElement dialog(&c, p, 0);
        QList<elementList*> found;
        for (int page = 0; page < 3; page++) {
            for (int row = 0; row < 23; row++) {
                dialog.elements->setCurrentRow(row);
                found << dialog.get();
            }
            emit dialog.elements->clicked(dialog.elements->model()->index(23, 0));  // and more ...
        }
        return found;
    };
    const int usual = std::exchange(knownRows::length, 1 << 20);
    const QList<elementList*> plain = pages();
    // The first pass ran with a length of 1048576, far above the 20000 boxes; the second runs with
    // the usual one.
    knownRows::length = usual;
    double last = 0;
    for (elementList* node : plain) {
        ASSERT_TRUE(node);
        EXPECT_EQ(node->thisElement->layerNum, 1);
        const double distance = node->thisElement->nearestDistance(p);
        EXPECT_LE(last, distance);
        last = distance;
    }
    EXPECT_EQ(pages(), plain);
    EXPECT_FALSE(knownRows(&c).empty());
}
