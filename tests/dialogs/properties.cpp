/*
 * Plays the user in the property dialogs of layout elements and checks what the element holds
 * afterwards. A test builds an element and hands it with a callback to properties::edit, which
 * puts it into the current cell, opens its dialog and runs the callback on a form. The form finds
 * widgets by object name, so renaming a widget in a dialog breaks the tests here. Each callback
 * ends its dialog, by a button, by Return or by closing it, and edit then returns whether the
 * element is to go. Lengths are typed in user units and compared in database units, so "0.2"
 * stands for 200.
 */
#include "layoutwindow/editor.h"

#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "database/box.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/elementList.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "dialogs/properties/propertyEdit.h"
#include "drawing/outlines.h"
#include "layers/layers.h"

#include <QCheckBox>
#include <QComboBox>
#include <QDoubleSpinBox>
#include <QLabel>
#include <QLineEdit>
#include <QRadioButton>
#include <QSpinBox>
#include <QTableView>
#include <QTableWidget>
#include <QTemporaryDir>
#include <QTest>
#include <QToolButton>

namespace {

// What a user does in a dialog, by the names of its fields.
struct form {
    // The form only borrows the dialog, so copies of a form work on the same one and must not
    // outlive it.
    QDialog* dialog;

    // Real key events let validators and textEdited take part, which setText would bypass.
    // Selecting everything first makes the keys replace the old text instead of adding to it. The
    // field has to be a QLineEdit of this dialog, as the result of findChild is used unchecked.
    form& type(const char* field, const char* text) {
        auto* edit = dialog->findChild<QLineEdit*>(field);
        edit->setFocus();
        edit->selectAll();
        QTest::keyClicks(edit, text);
        return *this;
    }
    QString text(const char* field) { return dialog->findChild<QLineEdit*>(field)->text(); }
    // click() does nothing on a disabled button, so pressing a disabled OK leaves the dialog open.
    // Push buttons, tool buttons, radio buttons and check boxes are found alike.
    form& press(const char* button) {
        dialog->findChild<QAbstractButton*>(button)->click();
        return *this;
    }
    // isVisible() also asks the parents: a widget on a hidden page or in a hidden box counts as
    // not shown.
    bool shows(const char* widget) { return dialog->findChild<QWidget*>(widget)->isVisible(); }
};

// Tests create this object themselves, because TEST takes the word merely as the name of a suite.
// Each object brings its own drawing, so elements of one case can't get in the way of another's.
struct properties : editor {
    // Opens the dialog of a new element; true when the element is to go.
    bool edit(element* e, std::function<void(form)> work) {
        // The answer has to be in place before showProperties is called, and as a named local it
        // lives until that call has returned.
        whenAsked answer([&](QDialog* dialog) { work({dialog}); });
        drawing->currentCell->addElement(e);
        elementList* node = drawing->currentCell->firstElement;
        return e->showProperties(node, drawing, false);
    }
    // A dialog that turns an element into another puts the new one behind the old one. As edit
    // removes nothing, the old one is still first.
    elementList* behindFirst() { return drawing->currentCell->firstElement->nextElement; }
};

// Layout heights grow upwards, while QRect counts downwards. Here top() holds the larger y:
// rect(0, 0, 1000, 500) has top() 500 and bottom() 0, and QRect::height() would give -499. Compare
// the sides, not the height.
QRect rect(int left, int bottom, int right, int top) { return QRect(QPoint(left, top), QPoint(right, bottom)); }

// Who types at once changes what one changes most. Return alone changes nothing.
TEST(properties, theFirstFieldHasTheKeyboardAndIsMarked) {
    // The macro text serves as a snapshot, so one comparison covers whatever the dump contains,
    // for each kind of element.
    const auto shown = [](element* e) { return e->getMacroDump(); };
    // Typing 2 and 5 gives a different result by the kind of the first field: "25" for a text,
    // 25000 for a length in user units, 25 for a count. QVariant holds these different types in
    // one table. The cell given to make is what references place; the shapes ignore it.
    const struct {
        const char* about;
        std::function<element*(cell*)> make;
        std::function<QVariant(element*)> changed;
        QVariant result;
    } cases[] = {
        {"text",
         [](cell*) {
             return new txt(1, {0, 0}, "old");
         },
         [](element* e) { return e->getName(); }, "25"},
        {"path",
         [](cell*) {
             return new path(pointArray{{0, 0}, {100, 0}}, 1);
         },
         [](element* e) { return e->getWidth(); }, 25000},
        {"box", [](cell*) { return new box(rect(0, 0, 1000, 500), 1); },
         [](element* e) { return e->maximum().x() - e->minimum().x(); }, 25000},
        {"circle",
         [](cell*) {
             return new polygon(outlines::circle({0, 0}, {1000, 0}), 1);
         },
         [](element* e) { return e->maximum().x(); }, 25000},
        {"polygon",
         [](cell*) {
             return new polygon({{1, 0}, {9, 0}, {9, 5}, {1, 0}}, 1);
         },
         [](element* e) { return e->maximum().x(); }, 25000},
        {"placed cell", [](cell* c) { return new cellref(c, QPoint(7, 7)); },
         [](element* e) { return e->getPoints().first().x(); }, 25000},
        {"array", [](cell* c) { return new cellrefArray(c, QPoint(7, 7), QPoint(9, 9), 2, 2); },
         [](element* e) { return e->getNx(); }, 25},
    };
    for (const auto& c : cases) {
        properties p;
        cell* const part = p.drawing->addCell("part");
        // The first round presses Return alone and expects the old snapshot, the second one types
        // 25 before it. Each round gets a new element, so the second doesn't start from the result
        // of the first.
        for (const bool types : {false, true}) {
            element* const e = c.make(part);
            const QString before = shown(e);
            p.edit(e, [&](form f) {
                // The receiver is looked up again for each key, because the focus moves: the 2
                // opens an editor in a table, and the 5 has to go into that editor.
                const auto press = [&f](Qt::Key key) {
                    QTest::keyClick(f.dialog->focusWidget(), key);
                    QApplication::processEvents();  // a table takes over then what was typed
                };
                if (types)
                    for (const Qt::Key key : {Qt::Key_2, Qt::Key_5}) press(key);
                // An editor inside a table is a child of the viewport, which Qt gives this object
                // name. There the first Return merely finishes the cell, and a second one is
                // needed to accept the dialog.
                if (f.dialog->focusWidget()->parentWidget()->objectName() == "qt_scrollarea_viewport")
                    press(Qt::Key_Return);
                press(Qt::Key_Return);
                EXPECT_FALSE(f.dialog->isVisible()) << c.about;
                // If Return has not ended the dialog, this does, so that a failed check doesn't
                // leave the test waiting.
                f.dialog->close();
            });
            if (types)
                EXPECT_EQ(c.changed(e), c.result) << c.about;
            else
                EXPECT_EQ(shown(e), before) << c.about;
        }
    }
}

TEST(properties, tabReachesAllFields) {
    // A polygon that is an upright rectangle gets the fields of a box, and one that is a circle or
    // a sector gets centre and radius. The sector adds its two angles.
    const QStringList edges{"left", "right", "top", "bottom", "widthBox", "heightBox"},
        circle{"centerX", "centerY", "radius"};
    const std::pair<element*, QStringList> cases[] = {
        {new box(rect(0, 0, 1000, 500), 1), edges},
        {new polygon({{0, 0}, {9, 0}, {9, 5}, {0, 5}, {0, 0}}, 1), edges},
        {new polygon(outlines::circle({0, 0}, {1000, 0}), 1), circle},
        {new polygon(outlines::sector({0, 0}, {1000, 0}, {0, 1000}), 1),
         circle + QStringList{"angleStart", "angleEnd"}},
    };
    properties p;
    // The lambda takes the list by an init capture, since C++17 doesn't let it capture a
    // structured binding by name.
    for (const auto& [e, fields] : cases)
        p.edit(e, [&names = fields](form f) {
            QStringList reached;
            // The name is noted before Tab is pressed, so the field that has the focus at the
            // start counts too. Thirty steps are far more than the fields asked for, and their
            // order doesn't matter.
            for (int i = 0; i < 30; i++) {
                reached << f.dialog->focusWidget()->objectName();
                QTest::keyClick(f.dialog->focusWidget(), Qt::Key_Tab);
            }
            for (const QString& field : names) EXPECT_TRUE(reached.contains(field)) << field.toStdString();
            f.dialog->close();
        });
}

TEST(properties, sidesAndSizesOfABoxFollowEachOther) {
    // Unlocked, a side moves alone: left 0.2 leaves right at 1000. With lockButton pressed the
    // size stays, so left 200 takes right to 1200, and bottom 100 takes top to 600. A typed width
    // spreads around the centre: 0.6 around 500 gives 200 to 800. A left of 2 passes the right
    // side, and the two swap to 1000 and 2000.
    struct {
        std::function<void(form)> work;
        QRect result;
    } const cases[] = {
        {[](form f) { f.type("left", "0.2"); }, rect(200, 0, 1000, 500)},
        {[](form f) { f.press("lockButton").type("left", "0.2"); }, rect(200, 0, 1200, 500)},
        {[](form f) { f.press("lockButton").type("bottom", "0.1"); }, rect(0, 100, 1000, 600)},
        {[](form f) { f.type("widthBox", "0.6"); }, rect(200, 0, 800, 500)},
        {[](form f) { f.type("left", "2"); }, rect(1000, 0, 2000, 500)},  // sides in their order again
    };
    for (const auto& c : cases) {
        properties p;
        auto* b = new box(rect(0, 0, 1000, 500), 1);
        // False means that the element stays: OK changes the box in place, so b can be read
        // afterwards.
        EXPECT_FALSE(p.edit(b, [&](form f) {
            c.work(f);
            f.press("OK");
        }));
        EXPECT_EQ(b->rect, c.result);
    }
    properties p;
    auto* b = new box(rect(0, 0, 1000, 500), 1);
    p.edit(b, [](form f) { f.type("left", "0.2").press("Cancel"); });
    EXPECT_EQ(b->rect, rect(0, 0, 1000, 500));
}

// What the dialogs show may be rounded, or not offered at all.
TEST(properties, acceptingWithoutAChangeChangesNothing) {
    properties p;
    cell* part = p.drawing->addCell("part");
    part->addBox(0, 0, 10, 10, 1);
    const auto ok = [](form f) { f.press("OK"); };

    // The radius is about 9999.904 and thus no whole number of database units. Building the circle
    // again from rounded values could move its points, so an untouched dialog has to leave them
    // alone.
    pointArray circle = outlines::circle({0, 0}, {7071, 7071});
    auto* round = new polygon(circle, 1);
    const pointArray before = round->points;
    p.edit(round, ok);
    EXPECT_EQ(round->points, before);

    // A disabled layer is not offered for choice, yet OK has to keep the 7 of the element. The
    // layers are shared by the tests, hence the enable() further down.
    layers::num[7].disable();
    auto* hidden = new box(rect(0, 0, 5, 5), 7);
    p.edit(hidden, ok);
    EXPECT_EQ(hidden->layerNum, 7);
    auto* chosen = new box(rect(0, 0, 5, 5), 7);
    // Typing the 0 that is already shown counts as a choice, unlike leaving the field alone.
    p.edit(chosen, [](form f) { f.type("editNum", "0").press("OK"); });
    EXPECT_EQ(chosen->layerNum, 0) << "which is what the dialog has shown at first";
    layers::num[7].enable();

    auto* turned = new cellref(part, QPoint(5, 5));
    // Scale and angle have more digits than a field is likely to show. The comparison below is
    // with the whole transformation, so writing back rounded numbers would fail.
    turned->trans.edit().scale(1.23456789);
    turned->trans.edit().rotate(-33.333333);
    const strans exact = turned->trans;
    p.edit(turned, ok);
    EXPECT_EQ(turned->trans, exact);
    EXPECT_EQ(turned->refCell, part);
}

TEST(properties, shapesAreEditedAsWhatTheyAre) {
    properties p;
    auto* circle = new polygon(outlines::circle({0, 0}, {10000, 0}), 1);
    p.edit(circle, [](form f) {
        // A radius of 2 and four points give corners at 2000 on the axes. The result has five
        // points, as a closed polygon repeats its first one at the end.
        f.type("radius", "2");
        f.dialog->findChild<QSpinBox*>("numPoints")->setValue(4);
        f.press("OK");
    });
    EXPECT_EQ(circle->points, pointArray({{2000, 0}, {0, 2000}, {-2000, 0}, {0, -2000}, {2000, 0}}));

    auto* ring = new polygon(pointArray({{0, 0}, {3000, 0}, {0, 1000}, {0, 0}}), 1);
    p.edit(ring, [](form f) {
        auto* table = f.dialog->findChild<QTableView*>();
        EXPECT_TRUE(table->isVisible());
        // A decimal comma is read like a point, so "-0,5" becomes -500. The last point has to
        // follow the first, or the polygon would no longer be closed.
        table->model()->setData(table->model()->index(0, 0), "-0,5");
        // Text that is no number is dropped, and the second point keeps its x of 3000.
        table->model()->setData(table->model()->index(1, 0), "much");
        f.press("OK");
    });
    EXPECT_EQ(ring->points, pointArray({{-500, 0}, {3000, 0}, {0, 1000}, {-500, 0}}));

    auto* line = new path(pointArray({{0, 0}, {1000, 0}}), 1);
    p.edit(line, [](form f) {
        f.dialog->findChild<QDoubleSpinBox*>("pathWidth")->setValue(0.15);
        f.press("roundCaps").press("OK");
    });
    EXPECT_EQ(line->width, 150);
    EXPECT_EQ(line->cap, 1);
}

TEST(properties, textsCountPixelsOrUserUnits) {
    properties p;
    auto* label = new txt(1, QPoint(1234, -500), "VDD");
    // A negative height counts pixels and is kept as it is; a positive one counts user units.
    // Setting 3 below therefore switches the kind and gives 3000.
    label->width = -12;
    p.edit(label, [](form f) {
        EXPECT_EQ(f.text("orginX"), "1.234");
        EXPECT_FALSE(f.shows("presentationBox"));
        f.press("fullDisplay").press("centerRight");
        EXPECT_TRUE(f.shows("presentationBox"));
        f.dialog->findChild<QDoubleSpinBox*>("textWidth")->setValue(3);
        f.type("angle", "90").type("textname", "GND").press("OK");
    });
    EXPECT_EQ(label->width, 3000);
    EXPECT_EQ(label->presentation, 6);
    EXPECT_EQ(label->trans->getAngle(), 90);
    EXPECT_EQ(label->name, "GND");
}

TEST(properties, textHeightsAreTypedDigitByDigit) {
    // The keys pass through unfinished states such as "-" and "0,", which the field must neither
    // refuse nor rewrite. -12 stays -12 as pixels, while 3 becomes 3000.
    const std::pair<const char*, int> cases[] = {{"0.5", 500}, {"0,5", 500}, {"-12", -12}, {"3", 3000}};
    for (const auto& [typed, width] : cases) {
        properties p;
        auto* label = new txt(1, QPoint(0, 0), "a");
        // The starting height differs from each expected one, so a field that ignored the keys
        // would be noticed.
        label->width = 2500;
        label->presentation = 7;  // no button stands for it
        p.edit(label, [typed = typed](form f) {
            auto* field = f.dialog->findChild<QDoubleSpinBox*>("textWidth");
            field->selectAll();
            QTest::keyClicks(field, typed);
            f.press("OK");
        });
        EXPECT_EQ(label->width, width) << typed;
        EXPECT_EQ(label->presentation, 7);
    }
}

TEST(properties, aTriangleShowsItsPoints) {
    properties p;
    auto* triangle = new polygon({{0, 0}, {1000, 0}, {500, 800}, {0, 0}}, 1);
    p.edit(triangle, [](form f) {
        EXPECT_FALSE(f.shows("editPoints"));  // it is no sector that could become points
        f.press("OK");
    });
}

TEST(properties, whatNobodyChangedKeepsItsExactValue) {
    properties p;
    // The radius is about 1000000, where a hundredth of a degree is some 175 units along the arc.
    // Ends computed from rounded angles could miss the limit of 20 below, so moving the centre has
    // to use the exact angles.
    const pointArray before = outlines::arc({0, 0}, {984653, 174519}, {642113, 766604});
    auto* line = new path(before, 1);
    p.edit(line, [](form f) { f.type("centerX", "10").press("OK"); });
    EXPECT_LT(element::distance(line->points.first(), before.first() + QPoint(10000, 0)), 20);
    EXPECT_LT(element::distance(line->points.last(), before.last() + QPoint(10000, 0)), 20);

    // Left and right add up to -3999000000, which doesn't fit into a 32-bit int. The new height
    // spreads around 500, giving -1000 to 2000, and x must come through without change.
    auto* far = new box(rect(-2000000000, 0, -1999000000, 1000), 1);
    p.edit(far, [](form f) { f.type("heightBox", "3").press("OK"); });
    EXPECT_EQ(far->rect, rect(-2000000000, -1000, -1999000000, 2000));
}

TEST(properties, referencesPlaceAnotherCell) {
    properties p;
    cell *a = p.drawing->addCell("a"), *b = p.drawing->addCell("b");
    // The new reference cell, count and column step are taken over together with the mirroring.
    // Only the x of the column step is typed: 0.25 gives 250, and its y stays 0.
    auto* array = new cellrefArray(a, QPoint(0, 0), QPoint(100, 100), 2, 2);
    p.edit(array, [](form f) {
        f.dialog->findChild<QComboBox*>()->setCurrentText("b");
        f.dialog->findChild<QSpinBox*>("anzX")->setValue(5);
        f.type("stepXX", "0.25").press("mirror_x").press("OK");
    });
    EXPECT_EQ(array->refCell, b);
    EXPECT_EQ(array->nx, 5);
    EXPECT_EQ(array->columnStep, QPoint(250, 0));
    EXPECT_TRUE(array->trans->getMirror_x());
}

TEST(properties, aReferenceShowsItsComponent) {
    properties p;
    cell* const resistor = p.drawing->addCell()->thisCell;
    resistor->cellName = "r";
    auto* placed = new cellref(resistor, QPoint(0, 0));
    p.edit(placed, [](form f) {
        EXPECT_FALSE(f.shows("showComponentInfo"));
        f.press("OK");
    });
    // Makes a new reference each time, so that no round sees what the one before has changed. The
    // second word of each string is the name of a parameter and the third its value.
    const auto place = [&] {
        placed = new cellref(resistor, QPoint(0, 0));
        placed->setComponent(components::findComponent("resistor", "devices"));
        placed->setParameter({{"string R 1k", ""}, {"string W 2u", ""}, {"string H 1,5u", ""}});
    };
    place();
    // Going to the component's page and back must not touch the properties, not even the comma in
    // "1,5u".
    const auto before = placed->properties.list();
    p.edit(placed, [](form f) {
        f.press("showComponentInfo");
        EXPECT_TRUE(f.shows("propertyTable") && !f.shows("flat"));
        EXPECT_EQ(f.dialog->findChild<QLabel*>("component")->text(), "resistor");
        f.press("showPlaceInfo").press("OK");
    });
    EXPECT_EQ(placed->properties.list(), before);
    place();
    p.edit(placed, [](form f) {
        auto* table = f.dialog->findChild<QTableWidget*>("propertyTable");
        f.press("showComponentInfo").type("devicename", "R7");
        table->setCurrentCell(0, 0);
        // R, W and H become W, H and two new rows. The first new row is filled as L below, and the
        // empty one is dropped on acceptance, which leaves three parameters.
        f.press("deleteItemButton").press("addItemButton").press("addItemButton");  // the last one stays empty
        table->item(0, 1)->setText("2,5u");
        table->item(2, 0)->setText("L");
        // The editor of this cell is still open when OK is pressed, so the dialog has to fetch the
        // 5u from it.
        table->setCurrentCell(2, 1);
        table->editItem(table->item(2, 1));
        QTest::keyClicks(table->findChildren<QLineEdit*>().last(), "5u");
        f.press("OK");
    });
    EXPECT_EQ(placed->getDeviceName(), "R7");
    // An assertion, because the lines below would read beyond a shorter list.
    ASSERT_EQ(placed->getParameter().size(), 3);
    EXPECT_EQ(placed->getParameter()[0].name, "W");
    // The comma turns into a point just where the value was typed; the untouched H keeps its own.
    EXPECT_EQ(placed->getParameter()[0].getValue(), "2.5u");
    EXPECT_EQ(placed->getParameter()[1].getValue(), "1,5u") << "as it was";
    EXPECT_EQ(placed->getParameter()[2].getValue(), "5u");
    EXPECT_EQ(placed->getComponent()->getName(), "resistor");
    placed->setComponent(nullptr);
    EXPECT_FALSE(placed->getComponent());

    // Nobody has opened the library beside the layout.
    const QTemporaryDir project;
    QFile library(project.filePath("beside.mwk"));
    ASSERT_TRUE(library.open(QIODevice::WriteOnly));
    library.write("<Component part>\n</Component>\n");
    // Closing writes the buffered text to disk, so that the library can be read from there.
    library.close();
    p.drawing->files.setOwn(project.filePath("chip.gds"));
    place();
    {
        // This object is gone before the dialog opens, so the dialog has to manage without it.
        const designFolder folder(project.filePath("chip.gds"));
        placed->setComponent(components::findPlaced("part", "beside"));
    }
    p.edit(placed, [](form f) {
        EXPECT_TRUE(f.shows("showComponentInfo"));
        f.press("OK");
    });
}

TEST(properties, elementsBecomeOthers) {
    properties p;
    // True, because the box is to be replaced. The typed left side reaches the new polygon
    // although OK was never pressed.
    EXPECT_TRUE(p.edit(new box(rect(0, 0, 1000, 500), 1), [](form f) { f.type("left", "0.1").press("toPolygon"); }));
    EXPECT_TRUE(p.behindFirst()->thisElement->isPolygon());
    EXPECT_EQ(p.behindFirst()->thisElement->minimum(), QPoint(100, 0)) << "as it was typed";
    EXPECT_TRUE(p.edit(new box(rect(0, 0, 1000, 500), 1), [](form f) { f.press("deleteBox"); }));
}

TEST(properties, nothingIsTakenOverThatCantBeRead) {
    properties p;
    auto* label = new txt(1, QPoint(0, 0), "a");
    p.edit(label, [](form f) {
        // A scale of 0 is refused like unreadable text. The check goes both ways, by the disabled
        // OK and by Return in another field, which must not close the dialog either.
        f.press("fullDisplay").type("mag", "0");
        EXPECT_FALSE(f.dialog->findChild<QPushButton*>("OK")->isEnabled());
        QTest::keyClick(f.dialog->findChild<QLineEdit*>("textname"), Qt::Key_Return);
        EXPECT_TRUE(f.dialog->isVisible());
        f.press("Cancel");
    });
    EXPECT_EQ(label->trans->getScale(), 1);
}

TEST(properties, aLockedPolygonStaysOne) {
    properties p;
    // The lock belongs to a layer that other tests use as well. Failed EXPECT checks don't leave
    // the test, so the line that unlocks it is still reached.
    layers::num[1].locked = true;
    p.edit(new polygon({{0, 0}, {9, 0}, {9, 5}, {0, 0}}, 1), [](form f) {
        for (const char* tool : {"OK", "toCircle", "toPath", "deletePolygon"})
            EXPECT_FALSE(f.dialog->findChild<QAbstractButton*>(tool)->isEnabled()) << tool;
        // OK is disabled here, so the dialog has to be ended another way.
        f.dialog->reject();
    });
    layers::num[1].locked = false;
}

TEST(properties, anEmptyFieldIsNoLength) {
    properties p;
    p.edit(new polygon(outlines::circle({0, 0}, {10000, 0}), 1), [](form f) {
        // The field first gets a valid radius and is then emptied. The dialog must not go on with
        // the 2 it has read before, neither for OK nor for the change to points.
        f.type("radius", "2").dialog->findChild<QLineEdit*>("radius")->selectAll();
        QTest::keyClick(f.dialog->findChild<QLineEdit*>("radius"), Qt::Key_Backspace);
        for (const char* button : {"OK", "editPoints"})
            EXPECT_FALSE(f.dialog->findChild<QPushButton*>(button)->isEnabled()) << button;
        f.press("Cancel");
    });
}

TEST(propertyEdit, keepsWholeNumbersAsNumbers) {
    QList<propertyItem> list{propertyItem("net", "vdd"), propertyItem(3, 5)};
    propertyEdit editor(&list);
    auto* table = editor.findChild<QTableWidget*>();
    EXPECT_EQ(table->item(0, 0)->text(), "3") << "sorted by name";
    // The value is no whole number and becomes text, while the name 3 remains a number.
    table->item(0, 1)->setText("2.5");
    editor.addItem();
    // addItem makes its new row the current one, wherever it was inserted.
    const int row = table->currentRow();
    table->item(row, 0)->setText("7");
    table->item(row, 1)->setText("8");
    // The last row is "net", because names that are numbers stand above texts.
    table->setCurrentCell(table->rowCount() - 1, 0);
    editor.deleteItem();
    EXPECT_EQ(list.size(), 2) << "only on acceptance";
    editor.accept();
    EXPECT_EQ(list, QList<propertyItem>({propertyItem(3, "2.5"), propertyItem(7, 8)}));
}

}  // namespace
