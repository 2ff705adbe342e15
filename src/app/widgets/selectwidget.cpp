/*
 * Keeps the number of selected elements of each kind and shows them as a row of icon and count
 * pairs. setSelect stores new counts, refreshes the labels and lays the row out again; the query
 * methods read only the stored numbers, and a click on a pair makes the window select or deselect.
 * The order of the kinds ties pictures, counts, labels and positions together, so a new kind has
 * to take the same place in each list.
 */
#include "app/widgets/selectwidget.h"

#include "app/mouseWidget.h"
#include "app/topicMenu.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

selectwidget::selectwidget(razive* owner, QWidget* parent, const char* name) : QWidget(parent), owner(owner) {
    setObjectName(name);
    static constexpr const char* pictures[kinds] = {"pointtoolicon.png", "lineicon.png", "boxicon.png",
                                                    "polygonicon.png",   "cellicon.png", "cellarrayicon.png",
                                                    "text.png"};
    const QString help = tr("This bar indicates all selected element in the actual cell.");
    for (int k = 0; k < kinds; k++) {
        icons[k] = new QLabel(this);
        counts[k] = new QLabel(this);
        icons[k]->setPixmap(helpWindow::getPixmap(pictures[k]));
        icons[k]->setWhatsThis(help);
        counts[k]->setWhatsThis(help);
    }
    setNormal();
    reset();
}

// Millions of shapes get the room that their number needs.
void selectwidget::setSize(int width) {
    // Kept as asked for, not as widened below, so that the row shrinks again when the counts do.
    countWidth = width;
    const int s = setup::iconSize;
    int x = 0;
    for (int k = 0; k < kinds; k++) {
        // At icon size 16 and width 25 a pair takes 17 + 25 = 42 pixels; a count 60 pixels wide
        // makes it 77 and moves the later pairs to the right.
        const int room = std::max(width, counts[k]->fontMetrics().horizontalAdvance(counts[k]->text()));
        icons[k]->setGeometry(x, 0, s + 1, s + 1);
        counts[k]->setGeometry(x + s + 1, 0, room, s + 1);
        x += s + 1 + room;
    }
    setFixedSize(x, s + 2);
}

void selectwidget::setSmall() { setSize(setup::iconSize + 3); }
void selectwidget::setNormal() { setSize(25); }
void selectwidget::setWide() { setSize(35); }
void selectwidget::setExtraWide() { setSize(65); }

void selectwidget::setOff() {
    // Zero marks the row as off: setSelect goes on storing counts but no longer lays out, which
    // would give the widget its width back.
    countWidth = 0;
    setFixedSize(0, setup::iconSize + 2);
}

void selectwidget::setSelect(elementCount count) {
    // The values must stand in the order of the enum, which indexes them.
    selected = {count.points,   count.paths,         count.boxes, count.polygons,
                count.cellrefs, count.cellrefArrays, count.texts};
    for (int k = 0; k < kinds; k++) {
        counts[k]->setText(QString::number(selected[k]));
        icons[k]->setEnabled(selected[k]);
    }
    if (countWidth) setSize(countWidth);
}

void selectwidget::reset() { setSelect({}); }

// True for single points and for whole shapes, but not for cell references or arrays alone.
bool selectwidget::pointSelected() { return !none(points) || shapesSelected(); }

bool selectwidget::shapesSelected() { return !(none(paths) && none(boxes) && none(polygons) && none(texts)); }

// Other kinds do not matter: one box beside five polygons passes, two boxes alone do not.
bool selectwidget::singleShapesSelected() { return selected[boxes] == 1 || selected[polygons] == 1; }

bool selectwidget::elementSelected() { return pointSelected() || cellrefSelected(); }

bool selectwidget::cellrefSelected() { return !(none(cellrefs) && none(arrays)); }

bool selectwidget::onlyWholeSelected() { return none(points) && elementSelected(); }

int selectwidget::getSelectedAreaShapes() { return selected[boxes] + selected[polygons]; }

// Compares the largest single count, not the sum: with a limit of 100, 80 boxes and 80 polygons
// are not many.
bool selectwidget::manySelected(int many) { return std::ranges::max(selected) > many; }

void selectwidget::mousePressEvent(QMouseEvent* e) {
    if (e->button() != Qt::LeftButton) return;
    const int x = qFloor(e->position().x());
    // Each test below asks for the left edge of the next pair, so a click on an icon or on its
    // count means the same. The tests must run from left to right, as the first that holds
    // decides.
    auto before = [&](kind k) { return x < icons[k]->x(); };
    if (before(paths)) {
        bool nothing = none(points) && none(paths) && none(boxes) && none(polygons);
        nothing ? owner->selectAll() : owner->deselectAll();
    } else if (before(boxes)) {
        none(paths) ? owner->pathSelect() : owner->pathDeselect();
    } else if (before(polygons)) {
        none(boxes) ? owner->boxSelect() : owner->boxDeselect();
    } else if (before(cellrefs)) {
        none(polygons) ? owner->polygonSelect() : owner->polygonDeselect();
    } else if (before(texts)) {
        // Cell references and arrays share this command, which runs whether or not some are
        // selected.
        owner->selectCellref();
    } else {
        none(texts) ? owner->textSelect() : owner->textDeselect();
    }
}

void selectwidget::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    menu.add(99, owner, &razive::pathSelect);
    menu.add(100, owner, &razive::pathDeselect);
    menu.add(103, owner, &razive::boxSelect);
    menu.add(104, owner, &razive::boxDeselect);
    menu.add(101, owner, &razive::polygonSelect);
    menu.add(102, owner, &razive::polygonDeselect);
    menu.add(105, owner, &razive::textSelect);
    menu.add(106, owner, &razive::textDeselect);
    menu.add(262, owner, &razive::selectCellref);
    menu.add(379, owner, &razive::selectLayer);
    menu.add(378, owner, &razive::deselectLayer);
    menu.addSeparator();
    menu.add(37, owner, &razive::selectAll);
    menu.add(38, owner, &razive::selectVisible);
    menu.add(39, owner, &razive::deselectAll);
    menu.add(395, owner, &razive::showSelectStatistic);
    menu.run(e);
}

void selectwidget::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(1));
    QWidget::enterEvent(e);
}

#include "moc_selectwidget.cpp"
