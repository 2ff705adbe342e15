#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/element.h"
#include "database/knownRows.h"
#include "design/layoutDesign.h"
#include "geometry/extent.h"

#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <random>
#include <utility>

// What a command does needs no word beforehand: in a large cell it selects, counts and finds the same as in a small
// one.
TEST(unannounced, changesAreNoticedInCellsOfEachSize) {
    for (const int size : {10, 6000, 100'000}) {
        SCOPED_TRACE(size);
        layoutDesign d;
        cell* const c = d.currentCell;
        std::mt19937 random(size);
        const auto any = [&](int below) { return int(random() % unsigned(below)); };
        const auto place = [&] { return QPoint(any(300) * 100, any(std::max(size / 300, 1)) * 100); };
        const auto add = [&](QPoint p) { c->addBox(p.x(), p.y(), 50, 50, 1); };
        const auto area = [&] {
            const QPoint p = place();
            return QRect(p + QPoint(0, any(3000)), p + QPoint(any(3000), 0));
        };
        const auto one = [&] {
            if (!c->firstElement) add(place());
            elementList* node = c->firstElement;
            for (int i = any(std::min(size, 5000)); i > 0 && node->nextElement; i--) node = node->nextElement;
            return node->thisElement.get();
        };
        for (int i = 0; i < size; i++) add(place());
        const std::function<void()> acts[] = {
            [&] { c->fSelect(area()); },
            [&] { c->fDeselect(area()); },
            [&] { c->deselectAll(); },
            [&] { c->selectAll(); },
            [&] { c->moveSelect(place()); },
            [&] { c->copySelect(place()); },
            [&] { c->deleteElement(one()); },
            [&] {
                if (c->countSelect().elements() < c->countElements() / 2u) c->deleteSelect();
            },
            [&] { add(place()); },
            [&] { one()->move(place()); },
            [&] { one()->select = any(2); },
        };
        for (int step = 0; step < std::max(500'000 / size, 50) && step < 500; step++) {
            acts[any(std::size(acts))]();
            if (c->countElements() > 2 * size) c->deleteSelect();
            const QRect where = area();
            std::uint64_t selected = 0, within = 0;
            for (element* e : c->elements()) selected += e->hasSelection();
            ASSERT_EQ(c->countSelect().elements(), selected) << "step " << step;
            c->deselectAll();
            c->fSelect(where);
            for (element* e : c->elements()) {
                const std::unique_ptr<element> alone(e->copy());
                alone->fSelect(where);
                within += alone->select;
            }
            ASSERT_EQ(c->countSelect().elements(), within) << "step " << step;
        }
    }
}

// A large cell shows what comes into a cell that it places, also where nothing new lies outside.
TEST(unannounced, changesOfPlacedCellsAreNoticed) {
    layoutDesign d;
    cell *const c = d.currentCell, *const part = d.addCell("part");
    part->addBox(0, 0, 1000, 1000, 1);
    for (int i = 0; i < 10'000; i++) c->addBox(i % 100 * 100, i / 100 * 100, 50, 50, 1);
    c->addCellref(part, QPoint());
    knownRows::found(c);
    c->paintedExtent();
    EXPECT_TRUE(c->isTextless());
    part->addText(1, QPoint(500, 500), "new");
    QPoint lower, upper;
    unsigned long long shapes = 0;
    c->paintInfoGet(&lower, &upper, &shapes);
    EXPECT_EQ(shapes, 10'002u);
    EXPECT_FALSE(c->isTextless());
}

// The same two levels below, where nothing in the memory of the large cell tells it.
TEST(unannounced, changesBelowPlacedCellsAreNoticed) {
    layoutDesign d;
    cell *const top = d.currentCell, *const middle = d.addCell("middle"), *const part = d.addCell("part");
    cell* const aside = d.addCell("aside");
    part->addBox(0, 0, 50, 50, 1);
    middle->addCellref(part, QPoint());
    for (int i = 0; i < 10'000; i++) top->addBox(i % 100 * 100, i / 100 * 100, 50, 50, 1);
    top->addCellref(middle, QPoint());
    for (int i = 0; i < 5000; i++) aside->addBox(0, 0, 50, 50, 1);  // what comes next lies far away in the memory
    d.setCell(part);
    top->paintedExtent();
    part->addBox(50'000, 0, 50, 50, 1);
    knownRows::found(top);  // as another thread does
    d.setCell(top);
    EXPECT_EQ(top->paintedExtent().upper.x(), 50'050);
}

// Nor does undo give a cell a reference to one that has come to place it.
TEST(unannounced, undoClosesNoCycle) {
    layoutDesign d;
    cell *const c = d.currentCell, *const part = d.addCell("part"), *const other = d.addCell("other");
    c->addCellref(part, QPoint());
    c->addCellref(other, QPoint());
    d.prepareUndo();
    c->selectAll();
    c->deleteSelect();
    part->addCellref(c, QPoint());
    d.undo();
    EXPECT_EQ(c->usedCells(), QStringList("other"));
    EXPECT_TRUE(part->useCell(c));
}

// What was known of the shapes goes with their cell, although they live on.
TEST(unannounced, shapesOutliveTheirCellInAnotherOne) {
    layoutDesign d;
    cell *const before = d.currentCell, *const after = d.addCell("after");
    for (int i = 0; i < 10'000; i++) before->addBox(i % 100 * 100, i / 100 * 100, 50, 50, 1);
    knownRows::found(before);
    d.setCell(after);
    after->addElements(std::exchange(before->firstElement, nullptr));
    EXPECT_EQ(before->countSelect().elements(), 0u);
    d.deleteCell(before);
    after->selectAll();
    EXPECT_EQ(after->countSelect().elements(), 10'000u);
}

// Another thread may count, and the next count has it.
TEST(unannounced, theUserSelectsDuringACount) {
    struct lastOne : box {
        using box::box;
        void countSelect(elementCount* count) override {
            if (first) first->select = true;
            box::countSelect(count);
        }
        element* first = nullptr;
    };
    cell c;
    lastOne* const last = new lastOne(QRect(0, 0, 50, 50), 1);
    c.addElement(last);
    for (int i = 1; i < knownRows::length; i++) c.addBox(i * 100, 0, 50, 50, 1);
    knownRows::found(&c);
    last->select = true;  // it has to be counted anew
    last->first = c.firstElement->thisElement;
    c.countSelect();
    EXPECT_EQ(c.countSelect().boxes, 2);
    c.deselectAll();
    EXPECT_FALSE(last->first->select);
}

// Another thread may add an element while the cell is measured: who asks next sees it.
TEST(unannounced, elementsAreAddedWhileACellIsMeasured) {
    struct latecomer : box {
        using box::box;
        void paintInfo(QPoint* lower, QPoint* upper, unsigned long long* shapes) const override {
            if (cell* const c = std::exchange(home, nullptr)) c->addBox(5000, 0, 50, 50, 1);
            box::paintInfo(lower, upper, shapes);
        }
        mutable cell* home = nullptr;
    };
    cell c;
    auto* const e = new latecomer(QRect(0, 0, 50, 50), 1);
    e->home = &c;
    c.addElement(e);
    c.paintedExtent();
    EXPECT_EQ(c.paintedExtent().upper.x(), 5050);
}

// The same for a cell that it places, at each moment.
TEST(unannounced, elementsAreAddedToPlacedCellsMeanwhile) {
    struct latecomer : cellref {
        using cellref::cellref;
        cell* depend() override {
            if (--moment == 0) home->addBox(5000, 0, 50, 50, 1);
            return refCell;
        }
        int moment = 0;
        cell* home = nullptr;
    };
    for (int moment = 1;; moment++) {
        SCOPED_TRACE(moment);
        cell above, part, other;
        part.addBox(0, 0, 50, 50, 1);
        auto* const e = new latecomer(&other, QPoint());
        e->home = &part;
        above.addElement(e);
        above.addCellref(&part, QPoint());
        e->moment = moment;
        above.paintedExtent();
        if (e->moment > 0) break;  // it was over before
        ASSERT_EQ(above.paintedExtent().upper.x(), 5050);
    }
}
