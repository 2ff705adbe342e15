/*
 * Plays through the way from a netlist to a layout: devices are placed by mouse or by the
 * automatic placer, nodes are routed with vias and adjusted distances, and schematic sheets pass
 * their changes on to cells. The fixture loads a deck of two gates, and its helpers turn layout
 * points into mouse events, so clicks take the same path as those of a user. Results are read as
 * elements of the current cell, as dumps, or by replaying recorded macro lines. Technology layers,
 * component libraries and layer names are shared by the whole program, so fixture and tests put
 * them back.
 */
#include "netlist/netlistTool.h"

#include "components/component.h"
#include "components/components.h"
#include "database/box.h"
#include "database/cellref.h"
#include "drawing/design.h"
#include "drc/designRules.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "netlist/netDock.h"
#include "netlist/placing/autoPlacer.h"
#include "render/paintPixmapThread.h"
#include "schematic/componentPlacement.h"

#include <QCheckBox>
#include <QMouseEvent>
#include <QStatusBar>

#include <random>

namespace {

// A netlist of two gates in a layout window, whose canvas shows one unit as one pixel, with two metals and a via.
struct netlistDriven : netlistTool {
    enum { metal1 = 1, via, metal2 };
    netlistDriven() {
        layers::technologyLayerRemoveAll();
        const std::vector<int> parameters[] = {{0, 20, 20}, {1, 10, 5, 5, 10, 0}, {2, 20, 20}};
        for (int layer : {metal1, via, metal2}) {
            layers::technologyLayerAdd(layer, layer == via ? 1 : 2);
            for (int i = 0; i < int(parameters[layer - 1].size()); i++)
                layers::technologyLayerSetParameter(layer, i, parameters[layer - 1][i]);
        }
        // The pad of pin a spans x 0 to 20, that of pin y x 80 to 100. Placed at -200,0 the gate
        // has its pin y around -110,10, and placed at 200,0 its pin a around 210,10; the clicks of
        // the tests aim at such points.
        cell* gate = e.drawing->addCell("gate");
        for (const auto& [x, name] : {std::pair(0, "a"), std::pair(80, "y")}) {
            gate->addBox(x, 0, 20, 20, metal1);
            gate->addText(metal1, QPoint(x + 10, 10), name);
        }
        e.drawing->currentCell->cellName = "TOP";
        e.drawing->activeLayer = metal1;
        e.drawing->resize(1000, 1000);
        e.drawing->paintThread->resize(1000, 1000);
        e.drawing->setView(1, 0, 0);
        tool.loadNetlist(write("top.cir",
                               ".subckt gate a y\nR1 a y 1\n.ends\n.subckt TOP in out\nXU1 in n1 gate\n"
                               "XU2 n1 out gate\n.ends\n"));
        tool.netlists.current = tool.getLoadedNetList("TOP");
        tool.placeStatusCheck(tool.netlists.current);
        // Called only to drop what the setup has recorded, so that tests see just the lines of
        // their own actions.
        e.recorded();
    }
    ~netlistDriven() override { layers::technologyLayerRemoveAll(); }

    QPoint pixelOf(QPoint p) { return e.drawing->paintThread->viewTrans.mapDraw(p); }
    // button is the one that changes with this event, held are those down after it: a press has it
    // in both, a move only in held, a release only in button. sendEvent returns when the field has
    // handled the event, so results can be read at once.
    void send(QEvent::Type type, QPoint pixel, Qt::MouseButton button, Qt::MouseButton held,
              Qt::KeyboardModifiers keys) {
        QMouseEvent event(type, pixel, pixel, button, held, keys);
        QApplication::sendEvent(e.drawing, &event);
    }
    void drag(QPoint from, QPoint to, Qt::KeyboardModifiers keys = {}, Qt::MouseButton button = Qt::LeftButton) {
        // Moves there first with no button down, as a real pointer would, so that the field knows
        // the position before the press.
        send(QEvent::MouseMove, from, Qt::NoButton, Qt::NoButton, keys);
        send(QEvent::MouseButtonPress, from, button, button, keys);
        send(QEvent::MouseMove, to, Qt::NoButton, button, keys);
        send(QEvent::MouseButtonRelease, to, button, Qt::NoButton, keys);
    }
    // The hand slips a little.
    void click(QPoint p, Qt::KeyboardModifiers keys = {}, Qt::MouseButton button = Qt::LeftButton) {
        // Press and release lie 2 and 1 pixels apart, which still has to count as a click; the 100
        // pixels of a drag in another test draw an area instead.
        drag(pixelOf(p), pixelOf(p) + QPoint(2, 1), keys, button);
    }
    // The placed devices with their corners, then the shapes on a layer.
    QStringList devices() {
        QStringList found;
        // Cell references have a cell to depend on, shapes have none. Sorting makes the result
        // independent of the order in which devices were placed.
        for (element* r : e.drawing->currentCell->elements())
            if (r->depend()) found << r->getDeviceName() + ' ' + drawingField::str(r->minimum());
        found.sort();
        return found;
    }
    void clear() {
        e.drawing->currentCell->selectAll();
        e.drawing->currentCell->deleteSelect();
    }
    // Looks only at the cell itself: the pads inside placed gates don't count, but labels on the
    // layer do.
    int count(int layer) {
        int found = 0;
        for (element* s : e.drawing->currentCell->elements()) found += !s->depend() && s->layerNum == layer;
        return found;
    }
};

}  // namespace

// From nothing to a layout that is its netlist.
TEST_F(netlistDriven, devicesArePlacedAndNodesRoutedByMouse) {
    tool.setPlaceMode();
    // 702 is the mode in which a click places the device at the pointer; 701 further below links a
    // device to a cell that is there already, and 703 routes.
    EXPECT_EQ(e.drawing->mode, 702);
    click({-200, 0});
    EXPECT_EQ(e.drawing->mode, 702);  // the next device
    const QListWidgetItem* const next = e.window->findChild<QListWidget*>("placedCells")->currentItem();
    ASSERT_TRUE(next);
    EXPECT_EQ(next->text(), "U2");
    click({200, 0});
    EXPECT_EQ(devices(), QStringList({"U1 -200,0", "U2 200,0"}));
    EXPECT_EQ(e.recorded(), QStringList({"razive->drawing->point(-200,0);", "razive->drawing->cellref(\"gate\");",
                                         "razive->drawing->point(200,0);", "razive->drawing->cellref(\"gate\");"}));
    EXPECT_NE(e.drawing->mode, 702);

    netList* list = tool.netlists.current;
    // Leads from U1.y at -110,10 to U2.a at 210,10. Shift adds a via to the metal above, Ctrl one
    // to the metal below, and the middle button ends the wire, so two vias result.
    tool.routeNode(list->getNode("n1"));
    ASSERT_EQ(e.drawing->mode, 703);
    click({-110, 10});                  // U1.y
    click({0, 10}, Qt::ShiftModifier);  // up through a via
    EXPECT_EQ(e.drawing->activeLayer, metal2);
    click({100, 10}, Qt::ControlModifier);  // and down again
    click({210, 10});                       // U2.a
    click({210, 10}, {}, Qt::MiddleButton);
    EXPECT_EQ(count(via), 2);
    // Taken before the labels are set, so the replay below makes the wires but not the two labels.
    const QString recorded = e.recorded().join('\n');
    for (const auto& [node, x] : {std::pair("in", -190), std::pair("out", 290)}) {
        tool.routeNode(list->getNode(node));
        click({x, 10}, Qt::ShiftModifier | Qt::ControlModifier);  // the label
    }
    tool.buildConnect();
    tool.lvs();
    EXPECT_EQ(tool.getLVSResults(), QStringList("No errors.")) << tool.getLVSResults().join('|').toStdString();

    // The recording makes the same wires.
    const int wires = count(metal1) + count(metal2), vias = count(via);
    // One element per pass, as deleting would upset the list being walked; there are as many
    // passes as shapes. The gates stay, since the wires are drawn between them.
    for (int i = 0; i < wires + vias; i++)
        for (element* s : e.drawing->currentCell->elements())
            if (!s->depend()) {
                e.drawing->currentCell->deleteElement(s);
                break;
            }
    run(recorded + "\nreturn 0;");
    EXPECT_EQ(count(metal1) + count(metal2) + 2, wires);  // but for the labels
    EXPECT_EQ(count(via), vias);
}

TEST_F(netlistDriven, aRecordingTurnsWhatWasTurned) {
    tool.setPlaceMode();
    // Shift turns the device at the pointer by 90 degrees, and the plain click puts it down.
    click({-200, 0}, Qt::ShiftModifier);
    click({-200, 0});
    const QString recorded = e.recorded().join('\n');
    cell* const c = e.drawing->currentCell;
    const auto angle = [c] { return c->firstElement->thisElement->getTrans().getAngle(); };
    EXPECT_EQ(angle(), 90);
    c->deleteElement(c->firstElement->thisElement);
    run(recorded + "\nreturn 0;");
    EXPECT_EQ(angle(), 90);
}

TEST_F(netlistDriven, routesKeepToTheirStyle) {
    // Adjusting is on from the start, and these setters work as switches: the second call of
    // setRouteFine in the table takes the first one back.
    tool.setRouteAdjust();
    tool.setRoute90();  // off
    // The first fine route ends at 252, not at the clicked 250: 300 times the tangent of 40
    // degrees is 251.7, while 250 would lie at 39.8 degrees.
    const struct {
        void (netListModule::*style)();
        pointArray way;
    } cases[] = {{&netListModule::setRoute90, {{0, 0}, {300, 0}, {300, 250}}},
                 {&netListModule::setRoute45, {{0, 0}, {250, 250}, {300, 250}}},
                 {&netListModule::setRouteFine, {{0, 0}, {300, 252}}},
                 {&netListModule::setRouteFine, {{0, 0}, {300, 250}}}};  // off again
    for (const auto& [style, way] : cases) {
        (tool.*style)();
        tool.setRouteMode();
        click({0, 0});
        click({300, 250});
        pointArray drawn = e.drawing->currentPoints();
        // step counts the points that are fixed; what follows is still moving with the pointer.
        drawn.resize(e.drawing->step);
        EXPECT_EQ(drawn, way);
    }
}

// Wires are 20 wide and lie 20 from the nearest neighbour, no more and no less.
TEST_F(netlistDriven, adjustedRoutesKeepTheirDistance) {
    // The middle of a wire has to keep 30 to a neighbour, half its width of 10 and the distance of
    // 20. With neighbours 40 above and 45 below, it moves up by 10 to the nearer one; with 25
    // above and 35 below, down by 5, where both sides have just 30. With 25 on both sides nothing
    // fits, and the starting point alone remains.
    const struct {
        int above, below;  // how far neighbours lie
        int shift;
        int points = 3;
    } cases[] = {{40, 45, 10}, {25, 100, -5}, {100, 25, 5}, {25, 35, -5}, {25, 25, 0, 1}};
    int y = -400;
    for (const auto& c : cases) {
        e.drawing->currentCell->addBox(100, y + c.above, 100, 10, metal1);
        e.drawing->currentCell->addBox(100, y - c.below - 10, 100, 10, metal1);
        tool.setRouteMode();
        click({0, y});
        click({300, y});
        EXPECT_EQ(e.drawing->step, c.points);
        EXPECT_EQ(e.drawing->enteredPoint(0), QPoint(0, y));
        EXPECT_EQ(e.drawing->enteredPoint(c.points - 1), QPoint(c.shift ? 300 : 0, y + c.shift));
        y += 200;
    }
}

// A click where there is no room leaves the wire as it is, and says why.
TEST_F(netlistDriven, aWireIsNotLostWhereItHasNoRoom) {
    // The gap runs from -25 to 25. A wire of 20 with 20 free on either side would need 60, so both
    // the plain click and the one for a via must be turned down.
    for (int y : {25, -35}) e.drawing->currentCell->addBox(100, y, 100, 10, metal1);
    QStringList told;
    QObject::connect(e.drawing, &drawingField::message, e.window, [&](const QString& text) { told += text; });
    tool.setRouteMode();
    click({0, 0});
    told.clear();
    for (Qt::KeyboardModifier keys : {Qt::NoModifier, Qt::ShiftModifier}) click({300, 0}, keys);
    EXPECT_EQ(told.filter("No room").size(), 2) << told.join('|').toStdString();
    EXPECT_EQ(e.drawing->enteredPoint(0), QPoint(0, 0));
    EXPECT_EQ(e.drawing->activeLayer, metal1);
    EXPECT_EQ(count(via), 0);
}

// Whatever lies around, pads keep the spacing of 20 to it, or there is no via. The wire reaches them, and meets only
// what lies where it was drawn.
TEST_F(netlistDriven, adjustedViasKeepTheirDistance) {
    // A fixed seed, so a failing run comes back under the same number. any includes both ends:
    // any(1, 2) * 20 gives 20 or 40.
    std::mt19937 random(1);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    int placed = 0;
    for (int run = 0; run < 300; run++) {
        cell* const c = e.drawing->addCell("run" + QString::number(run));
        e.drawing->setCell(c);
        for (const int layer : {metal1, metal2}) layers::technologyLayerSetParameter(layer, 1, any(1, 2) * 20);
        std::vector<std::pair<int, QRect>> neighbours;
        for (int i = any(1, 4); i > 0; i--) {
            const int x = any(-110, 90), y = any(-110, 90), width = any(10, 100), height = any(10, 100);
            if (x <= 0 && y <= 0 && x + width >= 0 && y + height >= 0) continue;  // the via would connect it
            neighbours.push_back({any(0, 1) ? metal1 : metal2, rectangle::make(x, y, x + width, y + height)});
            c->addBox(x, y, width, height, neighbours.back().first);
        }
        const int before = c->countElements();
        e.drawing->activeLayer = metal1;
        tool.setRouteMode();
        click({any(0, 1) * -200, 0});
        click({0, 0}, Qt::ShiftModifier);
        // New elements come first in the list of the cell. That is why the loop below treats the
        // first added ones as drawn by the route and the rest as neighbours.
        int added = c->countElements() - before;
        // A wire alone would add one element, so three or more tell of a via with its pads.
        placed += added >= 3;
        element* wire = nullptr;
        for (element* shape : c->elements())
            if (shape->isPath()) wire = shape;
        for (element* pad : c->elements()) {
            if (added-- <= 0) {
                const bool wasInTheWay = pad->minimum().y() <= 0 && pad->maximum().y() >= 0;
                // && between elements asks whether their shapes meet. Old shapes on the wire's
                // layer may be met only if they reach across y 0, the line on which it was drawn.
                EXPECT_TRUE(!wire || pad->layerNum != metal1 || wasInTheWay || !(*wire && *pad)) << "run " << run;
                continue;
            }
            if (pad == wire) continue;
            EXPECT_TRUE(!wire || pad->layerNum != metal1 || (*wire && *pad)) << "run " << run;
            const QPoint low = pad->minimum(), high = pad->maximum();
            for (const auto& [layer, box] : neighbours) {
                // Free distance in x and in y, negative where the two overlap in that direction.
                // With a neighbour from x 50 and a pad up to 25, dx is 25. It is enough if one of
                // the two is 20. bottom is the lower edge here, as y grows upwards.
                const int dx = std::max(box.left() - high.x(), low.x() - box.right());
                const int dy = std::max(box.bottom() - high.y(), low.y() - box.top());
                EXPECT_TRUE(pad->layerNum != layer || dx >= 20 || dy >= 20) << "run " << run;
            }
        }
    }
    EXPECT_GT(placed, 150);
}

// From the middle of one to that of the other, as far as a hand can tell.
TEST_F(netlistDriven, adjustedWiresLeadFromPinToPin) {
    std::mt19937 random(1);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    QStringList told;
    QObject::connect(e.drawing, &drawingField::message, e.window, [&](const QString& text) { told += text; });
    int reached = 0;
    for (int run = 0; run < 300; run++) {
        cell* const c = e.drawing->addCell("run" + QString::number(run));
        e.drawing->setCell(c);
        const QPoint from(any(-300, -100), any(-200, 200)), to(any(100, 300), any(-200, 200));
        for (const QPoint pin : {from, to}) c->addBox(pin.x() - 15, pin.y() - 15, 30, 30, metal1);
        // These may cover a pin or block the way, so a run may end with No room and is then left
        // out; more than 200 of the 300 must get through.
        for (int i = any(1, 5); i > 0; i--) c->addBox(any(-350, 300), any(-250, 200), any(10, 60), any(10, 60), metal1);
        tool.setRouteMode();
        told.clear();
        click(from);
        click(to);
        click(to, {}, Qt::MiddleButton);
        element* const wire = c->firstElement->thisElement;
        EXPECT_TRUE(!wire->isPath() || wire->getPoints().first() == from) << "run " << run;
        if (!told.filter("No room").isEmpty()) continue;
        ASSERT_TRUE(wire->isPath()) << "run " << run;
        EXPECT_LE(element::distance(wire->getPoints().last(), to), 10) << "run " << run;
        reached++;
    }
    EXPECT_GT(reached, 200);
}

// The last corner may lie beside the pin, and neighbours in the way.
TEST_F(netlistDriven, aViaMeetsTheClickedPin) {
    std::mt19937 random(1);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    QStringList told;
    QObject::connect(e.drawing, &drawingField::message, e.window, [&](const QString& text) { told += text; });
    e.drawing->snapGrid = true;
    e.drawing->gridX = e.drawing->gridY = 10;
    int made = 0;
    for (int run = 0; run < 600; run++) {
        cell* const c = e.drawing->addCell("run" + QString::number(run));
        e.drawing->setCell(c);
        const QPoint pin(any(200, 300), any(-200, 200));
        // The pin itself, at 0, is added last and is therefore the first element afterwards, on
        // which clicked relies. The pads 40 above and below are there to be met by mistake, should
        // the via land beside its pin.
        for (const int y : {-40, 40, 0}) c->addBox(pin.x() - 10, pin.y() + y - 10, 20, 20, metal2);
        element* const clicked = c->firstElement->thisElement;
        // Odd runs have no neighbour on metal1 and must succeed: that makes 300. Getting beyond
        // 400 needs more than 100 of the crowded ones as well.
        const bool isFree = run % 2;
        if (!isFree) c->addBox(pin.x() + any(-50, 30), pin.y() + any(-50, 30), 20, 20, metal1);
        e.drawing->activeLayer = metal1;
        tool.setRouteMode();
        told.clear();
        // Starts up to 9 beside the pin's height, so that a straight wire ends off its middle.
        click({-200, pin.y() + any(-9, 9)});
        click(pin, Qt::ShiftModifier);
        if (!isFree && !told.filter("No room").isEmpty()) continue;
        made++;
        element* const pad = c->firstElement->thisElement;
        EXPECT_TRUE(pad != clicked && pad->layerNum == metal2 && (*pad && *clicked)) << "run " << run;
    }
    EXPECT_GT(made, 400);
    e.drawing->currentCell->addText(metal2, {0, 400}, "in");  // a label that has no metal yet
    e.drawing->activeLayer = metal1;
    tool.setRouteMode();
    click({-200, 400});
    click({0, 400}, Qt::ShiftModifier);
    EXPECT_EQ(e.drawing->activeLayer, metal2);
}

// Click by click to the beginning of the wire, and no further.
TEST_F(netlistDriven, undoTakesBackTheClicksOfAWire) {
    std::mt19937 random(1);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    // What an undo has to restore: the active layer, the shapes and the fixed points. The point at
    // the pointer is cut off, since it moves without a click.
    const auto state = [&] {
        const pointArray fixed = e.drawing->currentPoints().mid(0, e.drawing->step);
        QString text = QString("%1 | %2 |").arg(e.drawing->activeLayer).arg(design::dump(e.drawing->currentCell));
        for (const QPoint p : fixed) text += ' ' + drawingField::str(p);
        return text;
    };
    int vias = 0;
    for (int run = 0; run < 300; run++) {
        layers::technologyLayerSetParameter(via, 0, run % 3 ? 1 : -2);  // a global one
        cell* const c = e.drawing->addCell("run" + QString::number(run));
        e.drawing->setCell(c);
        for (int i = any(1, 5); i > 0; i--)
            c->addBox(any(-350, 300), any(-250, 200), any(10, 60), any(10, 60), any(metal1, metal2));
        e.drawing->activeLayer = metal1;
        tool.setRouteMode();
        QStringList states{state()};
        for (int i = 0; i < 8; i++) {
            const Qt::KeyboardModifier keys[] = {Qt::NoModifier, Qt::ShiftModifier, Qt::ControlModifier};
            // The first click is a plain one, as it has to begin the wire; later ones may change
            // the metal.
            click({any(-3, 3) * 100, any(-2, 2) * 100}, keys[i ? any(0, 2) : 0]);
            // A click that is turned down changes nothing and has no step to undo, so only new
            // states are kept.
            if (const QString now = state(); now != states.last()) states << now;
            if (e.drawing->step == 0) states = {states.last()};  // a second click on a via has ended the wire
        }
        vias += count(via);
        while (states.size() > 1) {
            states.removeLast();
            e.window->undo();
            ASSERT_EQ(state(), states.last()) << "run " << run;
        }
        EXPECT_FALSE(e.drawing->canRedo());
    }
    EXPECT_GT(vias, 300);
}

// However it ends, the next click begins another one, and Undo takes back what was drawn.
TEST_F(netlistDriven, aWireEnds) {
    std::mt19937 random(1);
    const auto any = [&](int from, int to) { return from + int(random() % unsigned(to - from + 1)); };
    const auto place = [&] { return QPoint(any(-3, 3) * 100, any(-2, 2) * 100); };
    cell* const c = e.drawing->addCell("wires");
    e.drawing->setCell(c);
    c->addBox(-50, -50, 100, 100, metal1);
    const QString before = design::dump(c);
    for (int run = 0; run < 1000; run++) {
        tool.setRouteMode();
        std::string done = "run " + std::to_string(run);
        click(place());
        for (int i = any(0, 6); i > 0; i--) {
            // 0 to 2 are plain clicks, 3 goes up a metal and 4 down; 5 undoes, and 6 switches the
            // layer by hand. done collects them, so a failure shows its whole story.
            const int what = any(0, 6);
            done += ' ' + std::to_string(what);
            if (what == 5) {
                e.window->undo();
            } else if (what == 6) {
                e.drawing->activeLayer = any(0, 1) ? metal1 : metal2;
            } else {
                click(place(), what > 3 ? Qt::ControlModifier : what > 2 ? Qt::ShiftModifier : Qt::KeyboardModifiers());
            }
        }
        // The wire has ended already or was taken back, so there is nothing to end. What such a
        // run has drawn stays until a later one undoes it.
        if (e.drawing->step == 0) continue;
        const int way = any(0, 3);
        done += " ended by " + std::to_string(way);
        const QPoint last = place(), pixel = pixelOf(last);
        if (way == 0) {
            QKeyEvent key(QEvent::KeyPress, Qt::Key_Return, {});
            QApplication::sendEvent(e.drawing, &key);
        } else if (way == 1) {
            click(last);
            // A double click reaches a widget as press, release, double click and release; click
            // has sent the first two.
            send(QEvent::MouseButtonDblClick, pixel, Qt::LeftButton, Qt::LeftButton, {});
            send(QEvent::MouseButtonRelease, pixel, Qt::LeftButton, Qt::NoButton, {});
        } else {
            click(last, way == 2 ? Qt::AltModifier : Qt::KeyboardModifiers(),
                  way == 2 ? Qt::LeftButton : Qt::MiddleButton);
        }
        EXPECT_EQ(e.drawing->step, 0) << done;
        while (e.drawing->canUndo()) e.window->undo();
        ASSERT_EQ(design::dump(c), before) << done;
    }
}

TEST_F(netlistDriven, aRecordingLacksTheViaThatWasTakenBack) {
    cell* const c = e.drawing->currentCell;
    tool.setRouteMode();
    click({0, 200});
    // This via is undone, the one at 300,300 stays. The path must run on through 200,200 in one
    // piece, and the recorded lines must not bring the first via back.
    click({200, 200}, Qt::ShiftModifier);
    e.window->undo();
    click({200, 300});
    click({300, 300}, Qt::ShiftModifier);
    click({300, 400});
    click({300, 400}, {}, Qt::MiddleButton);
    const QString drawn = design::dump(c), recorded = e.recorded().join('\n');
    EXPECT_TRUE(drawn.endsWith("path 1 0,200 200,200 200,300 300,300 w20")) << drawn.toStdString();
    while (c->firstElement) c->deleteElement(c->firstElement->thisElement);
    run(recorded + "\nreturn 0;");
    EXPECT_EQ(design::dump(c), drawn);
}

// They are drawn and taken away beside the wire: a via below them stays.
TEST_F(netlistDriven, undoTellsViasFromMarkers) {
    designRules checks(e.drawing);
    for (const bool hadMarker : {false, true}) {
        cell* const c = e.drawing->addCell("checked");
        e.drawing->setCell(c);
        c->addBox(0, 0, 50, 50, metal1);
        // A minimum size of 1000 marks the box of 50, and one of 1 takes the mark away. So in one
        // round the later check adds a marker and in the other it removes one; either is a step of
        // its own for undo.
        if (hadMarker) checks.minimumSize(1000, metal1);
        tool.setRouteMode();
        e.drawing->activeLayer = metal1;
        click({0, 200});
        click({200, 200}, Qt::ShiftModifier);
        const QString drawn = design::dump(c);
        checks.minimumSize(hadMarker ? 1 : 1000, metal1);
        EXPECT_NE(design::dump(c), drawn);
        e.window->undo();  // the wire that has begun there
        EXPECT_EQ(e.drawing->step, 0);
        EXPECT_NE(design::dump(c), drawn);
        // Takes back the check, not the via.
        e.window->undo();
        EXPECT_EQ(design::dump(c), drawn);
    }
}

// In the list or on the sheet, while the layout shows something else.
TEST_F(netlistDriven, aPickedNodeComesIntoView) {
    tool.setPlaceMode();
    for (int x : {-200, 200}) click({x, 0});
    tool.rebuildNodeList();
    auto* const list = e.window->findChild<QListWidget*>("routeList");
    for (const auto& [node, pins] : {std::pair("in", pointArray{{-190, 10}}), {"n1", {{-110, 10}, {210, 10}}}})
        for (const double scale : {0.5, 5.0}) {
            // Moves the view far off first, so that the pins can only be seen if the click brings
            // them in.
            e.drawing->setView(scale, 90000, 0);
            tool.nodeListClicked(list->findItems(node, Qt::MatchExactly).value(0));
            for (QPoint p : pins) EXPECT_TRUE(rectangle::contains(e.drawing->getVisibleRect(), p)) << node << scale;
        }
}

// Whichever way it is placed.
TEST_F(netlistDriven, theNodesOfANewDeviceWaitForTheirWires) {
    // Four ways to get U2 into the layout: by mouse, by the placer, drawn by hand and found by the
    // status check, and drawn by hand and linked.
    const std::function<void()> ways[] = {
        [this] {
            tool.processDevice("U2");
            click({200, 0});
        },
        [this] { tool.autoPlace(false, true, metal2, 50); },
        [this] {
            cellref* const drawn = e.drawing->currentCell->addCellref(e.drawing->findCell("gate"), QPoint(200, 0));
            drawn->setDeviceName("U2");
            tool.placeStatusCheck(tool.netlists.current);
        },
        [this] {
            cellref* const drawn = e.drawing->currentCell->addCellref(e.drawing->findCell("gate"), QPoint(200, 0));
            drawn->setDeviceName("U2");
            tool.linked(drawn);
        },
    };
    tool.processDevice("U1");
    click({-200, 0});
    // Metal on U1.y, so n1 has some already and must still open when U2 brings another pin to it.
    e.drawing->currentCell->addBox(-120, 0, 20, 20, metal1);
    netList& list = *tool.netlists.current;
    for (const auto& place : ways) {
        // Starts from done everywhere. Of the three nodes only in has no pin at U2 and may stay
        // so.
        for (qsizetype i = 0; i < list.nodes.size(); i++) list.nodes.setStatus(i, netListNode::done);  // as LVS does
        place();
        QStringList open;
        for (const netListNode& node : list.nodes)
            if (node.status == netListNode::open) open += node.name;
        EXPECT_EQ(open, QStringList({"out", "n1"}));
        for (element* e : e.drawing->currentCell->elements())
            if (e->getDeviceName() == "U2") {
                // The loop's e hides the fixture's, hence this->e. The walk stops after deleting,
                // as its element is gone.
                this->e.drawing->currentCell->deleteElement(e);
                break;
            }
        tool.placeStatusCheck(&list);
    }
}

// What hangs together with the route, or with a pin of its node, may be touched.
TEST_F(netlistDriven, adjustedRoutesMeetTheirOwnNode) {
    cell* const top = e.drawing->currentCell;
    top->addBox(0, 500, 30, 30, metal1);    // a pad,
    top->addBox(10, 400, 20, 110, metal1);  // a wire that ends on it,
    top->addBox(-50, 550, 200, 20, metal1);
    tool.setRouteMode();
    click({20, 520});
    click({90, 520});  // and one that leaves it
    EXPECT_EQ(e.drawing->currentPoints().mid(0, e.drawing->step), pointArray({{20, 520}, {90, 520}}));

    tool.setPlaceMode();
    for (int x : {-200, 200}) click({x, 0});
    for (const bool isOwn : {true, false}) {
        // Both wires end at y 100. The own one starts on the pad of U2.a, so the via may sit at
        // 210,110 and touch it. The other begins 20 above the pad and belongs to another node: the
        // via has to go to 130, which is half its pad of 10 and the distance of 20 away.
        element* const wire = top->addBox(200, isOwn ? 20 : 40, 20, isOwn ? 80 : 60, metal1);  // from U2.a, or above it
        e.drawing->activeLayer = metal2;
        tool.routeNode(tool.netlists.current->getNode("n1"));
        click({0, 110});
        click({210, 110}, Qt::ControlModifier);
        ASSERT_EQ(e.drawing->activeLayer, metal1);
        EXPECT_EQ(e.drawing->enteredPoint(0), isOwn ? QPoint(210, 110) : QPoint(210, 130));
        e.drawing->undo();
        top->deleteElement(wire);
    }
}

// Also from a neighbour that lies right beside them.
TEST_F(netlistDriven, adjustedAreasKeepTheirDistance) {
    // Dragging from 0,0 to 100,100 would draw the whole square. The side that faces the neighbour
    // is drawn back to 20 from it: a neighbour that begins at 101 leaves 81, one that ends at -1
    // leaves 19.
    const struct {
        QRect neighbour, area;
    } cases[] = {{rectangle::make(20, 101, 40, 200), rectangle::make(0, 0, 100, 81)},
                 {rectangle::make(20, -90, 40, -1), rectangle::make(0, 19, 100, 100)},
                 {rectangle::make(101, 20, 200, 40), rectangle::make(0, 0, 81, 100)},
                 {rectangle::make(-90, 20, -1, 40), rectangle::make(19, 0, 100, 100)}};
    for (const auto& [neighbour, area] : cases) {
        cell* const c = e.drawing->addCell(e.drawing->freeName("area"));
        e.drawing->setCell(c);
        c->addBox(neighbour, metal1);
        tool.setRouteMode();
        drag(pixelOf({0, 0}), pixelOf({100, 100}));
        ASSERT_EQ(c->countElements(), 2);
        EXPECT_EQ(c->firstElement->thisElement->getBox()->rect, area);
    }
}

TEST_F(netlistDriven, aRouteGoesOnBehindARoundGlobalVia) {
    layers::technologyLayerSetParameter(via, 0, -2);
    layers::technologyLayerSetParameter(via, 5, 2);
    tool.setRouteMode();
    click({0, 300});
    click({100, 300}, Qt::ShiftModifier);
    click({200, 300});
    click({200, 300}, {}, Qt::MiddleButton);
    EXPECT_EQ(count(via), 1);
    EXPECT_EQ(count(metal2), 2);  // the pad and the path
    tool.buildConnect();
    for (element* s : e.drawing->currentCell->elements()) EXPECT_EQ(s->getNode(), 1);
}

TEST_F(netlistDriven, cellsArePlacedByThemselves) {
    run("razive->netlistTool->netlistLoad(\"" + folder.filePath("top.cir") + "\");\nreturn 0;");
    // From here on, modified tells of the placing alone.
    e.drawing->setModifySaved();
    // The returned 3 shows that the macro ran to its end. The gate is 100 wide and the spacing 50,
    // so U2 begins at 50 + 100 + 50 = 200.
    EXPECT_EQ(run("razive->netlistTool->autoPlace(false,true,1,50);\nreturn 3;"), "3");
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_EQ(devices(), QStringList({"U1 50,50", "U2 200,50"}));
    EXPECT_EQ(tool.netlists.current->getDevice(0)->status, netListDevice::placed);
}

// What was done before with a sheet changes the order of its devices.
TEST_F(netlistDriven, devicesOfASheetArePlacedByTheirNames) {
    // Places a list made by hand, without nodes, and empties the cell again, so the results of two
    // calls can be compared.
    const auto placedFrom = [this](int origin, const QStringList& names) {
        netList list;
        list.cellname = "TOP";
        list.origin = origin;
        for (const QString& name : names) list.devices.append({.devicename = name, .cellname = "gate"});
        autoPlacer(*e.drawing, list, metal1, 50).place(false, true);
        const QStringList placed = devices();
        clear();
        return placed;
    };
    // By number, not by letters, M2 comes before M10. Lists of a schematic are placed in that
    // order however they come, while those of a loaded file keep their own.
    const QStringList names{"M10", "M2", "M1"}, inTurn{"M1", "M2", "M10"};
    EXPECT_EQ(placedFrom(netList::schematic, names), placedFrom(netList::schematic, inTurn));
    EXPECT_EQ(placedFrom(netList::schematic, names), placedFrom(netList::loaded, inTurn));
    EXPECT_NE(placedFrom(netList::loaded, names), placedFrom(netList::loaded, inTurn));
}

TEST_F(netlistDriven, aDeviceAtThePointerIsPlacedOnce) {
    tool.loadNetlist(folder.filePath("top.cir"));
    // U1 now hangs at the pointer while the placer puts both devices down. The click must not add
    // it a second time.
    tool.processDevice("U1");
    {
        const whenAsked go("OK");
        tool.autoPlaceGui();
    }
    click({1000, 1000});
    EXPECT_EQ(devices().size(), 2);
}

TEST_F(netlistDriven, devicesWithoutCellsLeaveNoStepBehind) {
    // Without the cell neither device can be placed. Undo and the modified flag are reset next, so
    // that a trace left by a vain attempt shows.
    e.drawing->deleteCell(e.drawing->findCell("gate"));
    e.drawing->resetUndo();
    e.drawing->setModifySaved();
    const auto isTold = [this] {
        return e.window->statusBar()->currentMessage() == "Not placed: 2. Devices without a layout cell: 2.";
    };
    {
        const whenAsked go("OK");
        tool.autoPlaceGui();
    }
    EXPECT_FALSE(e.drawing->canUndo());
    EXPECT_FALSE(e.drawing->modified());
    serveUntil(isTold);
    // The same text is awaited again; the old message would satisfy the wait at once.
    e.window->statusBar()->clearMessage();
    tool.setPlaceMode();
    serveUntil(isTold);
    tool.processDevice("U2");
    click({50, 10});  // there is no cell that it could be linked to
    // The cell exists now but has no shapes, which leads to another message.
    e.drawing->addCell("gate");
    e.drawing->setModifySaved();
    tool.processDevice("U2");  // nor anything to see of it
    const auto isToldOf = [this](const QString& device) {
        return e.window->statusBar()->currentMessage() == device + " can be placed when its cell gate is drawn.";
    };
    serveUntil([&] { return isToldOf("U2"); });
    click({50, 10});
    {
        const whenAsked go("OK");
        tool.autoPlaceGui();
    }
    serveUntil([&] { return isToldOf("U1"); });
    EXPECT_EQ(devices(), QStringList());
    EXPECT_FALSE(e.drawing->canUndo());
    EXPECT_FALSE(e.drawing->modified());
}

TEST_F(netlistDriven, cellsThatArePlacedTheOtherWayAreTold) {
    e.drawing->findCell("gate")->addBox(-50, -50, 200, 200, metal2);
    tool.loadNetlist(write("top.cir", ".subckt TOP in out\nXU1 in out gate\nXU2 out pad\n.ends\n"));
    // Unchecks the digital placement. U2 has no cell, and gate counts as digital because of its
    // shapes on metal1, so nothing is placed.
    const whenAsked answer([](QDialog* dialog) {
        dialog->findChild<QCheckBox*>("digBox")->setChecked(false);
        dialog->accept();
    });
    // The name is shared by the whole program; it appears in the message and is put back at the
    // end.
    const QString name = std::exchange(layers::num[metal1].name, "poly");
    tool.autoPlaceGui();
    serveUntil([this] {
        return e.window->statusBar()->currentMessage() ==
               "Not placed: 2. Devices without a layout cell: 1. Cells with shapes on the step and repeat layer (poly) "
               "are digital.";
    });
    layers::num[metal1].name = name;
}

// Rows are as high as the lowest cell, and only every second one takes higher ones.
TEST_F(netlistDriven, cellsThatNoRowHoldsAreTold) {
    cell* const high = e.drawing->addCell("high");
    high->addBox(0, 0, 100, 75, metal1);
    high->addBox(0, -50, 100, 200, metal2);
    e.drawing->findCell("gate")->addBox(0, -50, 100, 200, metal2);
    tool.loadNetlist(write("top.cir", ".subckt TOP in\nXU1 in gate\nXU2 in high\n.ends\n"));
    // The second round checks that the netlist is found though the cell's name differs in case.
    for (const char* name : {"TOP", "top"}) {
        e.drawing->currentCell->cellName = name;
        tool.setCurrentNetlist();
        const whenAsked go("OK");
        tool.autoPlaceGui();
        EXPECT_EQ(devices().size(), 1) << name;
        serveUntil([this] { return e.window->statusBar()->currentMessage().startsWith("Not placed: 1. Cells"); });
        clear();
    }
}

TEST_F(netlistDriven, cellsThatOverlapAreTold) {
    // On metal1 the gate is 100 wide, and by that it gets its place; its metal2 reaches 500
    // further on each side, across the next device.
    e.drawing->findCell("gate")->addBox(-500, -500, 1100, 1100, metal2);
    const QString name = std::exchange(layers::num[metal1].name, "poly");
    const whenAsked go("OK");
    tool.autoPlaceGui();
    EXPECT_EQ(devices().size(), 2);
    serveUntil([this] {
        return e.window->statusBar()->currentMessage() ==
               "Placed cells overlap. Their shapes on the layer poly count as outlines.";
    });
    layers::num[metal1].name = name;
}

TEST_F(netlistDriven, manyEqualCellsFindTheirPlacesAndEmptyOnesGetNone) {
    e.drawing->addCell("nothing");
    // The 400 gates share no node. XE calls a cell without shapes, so 400 devices must be there in
    // the end, not 401.
    QByteArray deck =
        ".subckt gate a y\nR1 a y 1\n.ends\n.subckt nothing a\nR1 a 0 1\n.ends\n.subckt MANY in\nXE in nothing\n";
    for (int i = 0; i < 400; i++) deck += QString("XU%1 n%1 m%1 gate\n").arg(i).toLatin1();
    tool.loadNetlist(write("many.cir", deck + ".ends\n"));
    ASSERT_TRUE(e.drawing->setCell("MANY"));
    tool.autoPlace(false, true, metal1, 50);
    EXPECT_EQ(devices().size(), 400);
}

TEST_F(netlistDriven, narrowDigitalCellsArePlacedAndThoseThatNoRowHoldsAreLeft) {
    // A line without width still moves the next device on by 1, so the two don't fall on one spot.
    // The vast cell is nearly as wide as an int can count, so a row of two would overflow; none is
    // placed.
    const struct {
        QString name;
        int left, width;
        QStringList placed;
    } cases[] = {{"line", 0, 0, {"U1 0,0", "U2 1,0"}}, {"vast", -1050000000, 2100000000, {}}};
    for (const auto& [name, left, width, placed] : cases) {
        cell* digital = e.drawing->addCell(name);
        digital->addBox(left, 0, width, 100, metal1);
        digital->addBox(0, 0, 10, 120, metal2);
        e.drawing->setCell(e.drawing->addCell("of" + name));
        const QString deck = ".subckt %1 a\nR1 a 0 1\n.ends\n.subckt of%1 in\nXU1 in %1\nXU2 in %1\n.ends\n";
        tool.loadNetlist(write(name + ".cir", deck.arg(name).toLatin1()));
        tool.netlists.current = tool.getLoadedNetList("of" + name);
        tool.autoPlace(true, false, metal1, 50);
        EXPECT_EQ(devices(), placed) << name.toStdString();
    }
}

TEST_F(netlistDriven, aCellWithTextsOnTheRepeatedLayerIsNoDigitalOne) {
    e.drawing->findCell("gate")->addText(99, QPoint(10, 10), "note");
    // The first flag places digital cells, the second the others. A text on layer 99 is no shape
    // that could serve as an outline, so only the second call places the gates.
    tool.autoPlace(true, false, 99, 50);
    EXPECT_EQ(devices(), QStringList());
    tool.autoPlace(false, true, 99, 50);
    EXPECT_EQ(devices().size(), 2);
}

TEST_F(netlistDriven, theNetlistFollowsTheCellWithoutItsPanel) {
    e.drawing->setCellGui("gate");
    serveUntil([this] { return tool.netlists.current == tool.getLoadedNetList("gate"); });
}

TEST_F(netlistDriven, devicesDontFollowIntoAnotherCell) {
    tool.setPlaceMode();
    ASSERT_EQ(e.drawing->mode, 702);
    EXPECT_FALSE(e.window->findChild<netDock*>()->isHidden());
    // The device at the pointer belongs to the netlist of TOP, so placing has to end with the
    // change of cell.
    e.drawing->setCellGui("gate");
    EXPECT_NE(e.drawing->mode, 702);
}

TEST_F(netlistDriven, anUndonePlacementIsOfferedAgain) {
    tool.setPlaceMode();
    for (int x : {-200, 200}) click({x, 0});
    ASSERT_NE(e.drawing->mode, 702);
    e.drawing->undo();
    // No status check is called here: the place mode has to see by itself that a device is missing
    // again.
    tool.setPlaceMode();
    EXPECT_EQ(e.drawing->mode, 702);
}

TEST_F(netlistDriven, thePanelFollowsWhatIsUndone) {
    e.window->show();
    tool.showDock();
    tool.rebuildGui();
    const QListWidget* list = e.window->findChild<netWidget*>()->placedCells;
    const auto shows = [=](const char* icon) {
        return list->count() == 2 && list->item(0)->icon().pixmap(16).toImage() == QIcon(icon).pixmap(16).toImage();
    };
    tool.setPlaceMode();
    click({-200, 0});
    ASSERT_TRUE(shows(":/libraryOkIcon"));
    e.drawing->undo();
    serveUntil([=] { return shows(":/libraryIcon"); });
}

// A cell that is there already becomes the device; its labels name the pins.
TEST_F(netlistDriven, aPlacedCellIsLinkedToItsDevice) {
    e.drawing->currentCell->addCellref(e.drawing->findCell("gate"), QPoint(0, 0));
    netListDevice* device = tool.netlists.current->getDevice(1);
    // A name that no label has; linking must replace it with the label a.
    device->connections[0].name = "1";
    tool.processDevice(device->devicename);
    // An unnamed gate lies there, so the tool offers to link it and doesn't place a new one.
    ASSERT_EQ(e.drawing->mode, 701);
    drag(pixelOf({-50, -50}), pixelOf({150, 150}));  // selects, as at rest
    EXPECT_TRUE(e.drawing->currentCell->firstElement->thisElement->select);
    tool.processDevice(device->devicename);
    click({50, 10});
    EXPECT_EQ(devices(), QStringList("U2 0,0"));
    EXPECT_EQ(device->getConnectionNames(), QStringList({"a", "y"}));
    const auto isSeen = [this] { return e.drawing->getVisibleRect().contains(50, 10, true); };
    // From 100000 the cell is out of view, from 300 it is in view already; in both cases it has to
    // be visible afterwards.
    for (int away : {100000, 300}) {
        e.drawing->setView(1, away, 0);
        ASSERT_EQ(isSeen(), away == 300);
        tool.processDevice(device->devicename);
        EXPECT_EQ(e.drawing->shownDevice, "U2");
        EXPECT_TRUE(isSeen());
    }
}

TEST_F(netlistDriven, pinsAreThoseOfTheFileWhenADeviceIsLinked) {
    write("cells.sp", ".subckt nand2 y a b\n.ends\n");
    const QStringList numbers{"1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "11", "12"};
    // The definition in cells.sp outweighs the order of the labels and gives y, a, b. A call
    // without one takes the sorted labels, so y, a, b in the cell become a, b, y, marked as
    // guessed. The nfet is known by its places, D G S, and its fourth pin is called b, as no label
    // is left for it. In the PADS cases, pin numbers that are found among the labels are sure,
    // while 1 and 2 against K and A are a guess.
    const struct {
        const char* file;
        QByteArray text;
        QStringList labels, pins;
        bool isGuess;
    } cases[] = {
        {"a.cir", "* deck\n.include cells.sp\nXU1 out in1 in2 nand2\n", {"a", "b", "y"}, {"y", "a", "b"}, false},
        {"a.cir", "* deck\nXU1 out in1 in2 nand2\n", {"y", "a", "b"}, {"a", "b", "y"}, true},
        {"a.cir", "* deck\nXU1 out in 0 0 nfet w=1u\n", {"S", "G", "D"}, {"D", "G", "S", "b"}, false},
        {"a.asc", "*PADS2000*\n*PART*\nU1 DIP\n*SIGNAL* A\nU1.2 U1.12\n", numbers, numbers, false},
        {"a.asc", "*PADS2000*\n*PART*\nU1 DIP\n*SIGNAL* A\nU1.1\n*SIGNAL* B\nU1.2\n", {"K", "A"}, {"A", "K"}, true},
    };
    for (const auto& c : cases) {
        cell* placed = e.drawing->addCell("any");
        placed->addBox(0, 0, 20, 20, metal1);
        for (const QString& label : c.labels) placed->addText(metal1, QPoint(10, 10), label);
        element* r = e.drawing->currentCell->addCellref(placed, QPoint(0, 0));
        tool.loadNetlist(write(c.file, c.text));
        tool.netlists.current = tool.getLoadedNetList("TOP");
        tool.processDevice("U1");
        ASSERT_EQ(e.drawing->mode, 701);
        click({10, 10});
        const netListDevice& device = tool.netlists.current->devices[0];
        EXPECT_EQ(device.getConnectionNames(), c.pins) << c.text.toStdString();
        EXPECT_EQ(device.hasGuessedPins, c.isGuess) << c.text.toStdString();
        e.drawing->currentCell->deleteElement(r);
    }
}

// "M1 drain gate source bulk": no order of the labels would do.
TEST_F(netlistDriven, pinsOfTransistorsAreKnownByTheirPlaces) {
    const std::pair<QStringList, QStringList> cases[] = {{{"S", "B", "G", "D"}, {"D", "G", "S", "B"}},
                                                         {{"drain", "gate", "src"}, {"drain", "gate", "src", "b"}}};
    for (const auto& [labels, pins] : cases) {
        cell* transistor = e.drawing->addCell("mos" + labels[0]);
        for (const QString& label : labels) transistor->addText(metal1, QPoint(10, 10), label);
        transistor->addBox(0, 0, 20, 20, metal1);
        tool.loadNetlist(write("mos.cir", ".subckt TOP d g s b\nM1 d g s b nch W=1u\n.ends\n"));
        tool.netlists.current = tool.getLoadedNetList("TOP");
        element* placed = e.drawing->currentCell->addCellref(transistor, QPoint(0, 0));
        tool.processDevice("M1");
        ASSERT_EQ(e.drawing->mode, 701);
        click({10, 10});
        EXPECT_EQ(tool.netlists.current->devices[0].getConnectionNames(), pins);
        // The saved line is the one that was read: new pin names must not change the order of the
        // nets.
        tool.saveNetlist(tool.netlists.current, folder.filePath("out.cir"), "spice");
        EXPECT_TRUE(read("out.cir").contains("M1 d g s b nch W=1u")) << read("out.cir").toStdString();
        e.drawing->currentCell->deleteElement(placed);
    }
}

// That of the design, or what a component of that name makes. It keeps what the user has drawn in there.
TEST_F(netlistDriven, transistorsAreCellsOrComponentsOfTheirModels) {
    for (const char* name : {"nch", "nand", "pch"}) e.drawing->addCell(name)->addBox(0, 0, 20, 20, metal1);
    // Adds its box whether the cell is new or not, so a second run for the same width would leave
    // two; the count of 1 after the second load shows that it didn't run again.
    write("draw.razive",
          "#!/usr/bin/razive\nint main(){\nstring name;\nname=\"pch\"+iPar(\"W\");\n"
          "if (razive->drawing->existCellname(name)) razive->drawing->setCell(name);\n"
          "else {\nrazive->drawing->newCell();\nrazive->drawing->currentCell->cellName=name;\n}\n"
          "razive->drawing->currentCell->addBox(0,0,20,20,1);\n}\n");
    // The spice line of the component names the source node twice and puts a p before the device's
    // name. The deck's own lines have to be saved unchanged all the same.
    const QString library = write("mos.mwk",
                                  "<Component pch>\n<Parameter>\n<string W 1u>\n</Parameter>\n<Razive>\n[macro]\n"
                                  "* draw.razive\n</Razive>\n<Symbol>\n<Port 0 0 d>\n<Port 0 8 g>\n<Port 0 16 s>\n"
                                  "</Symbol>\n<Netlist spice>\n$spicename(M) $node(d) $node(g) $node(s) $node(s) "
                                  "p$devicename W=$W\n</Netlist>\n</Component>\n");
    components::addLib(library);
    const QString deck = write("mos.cir",
                               ".subckt TOP d g s b\nM1 d g s b nch W=1u\nM2 d g s b pch W=2u\n"
                               "X3 d g nand W=3u\nM4 d g s b other W=1u\n"
                               "M5 d g s b NCH W=1u\nM6 d g s b PCH W=4u\n.ends\n");
    const auto load = [&] {
        e.drawing->mutexChangeLock();
        tool.loadNetlist(deck);
        e.drawing->mutexChangeUnlock();
        tool.netlists.current = tool.getLoadedNetList("TOP");
    };
    load();
    tool.setPlaceMode();
    // Five clicks for six devices, as M4 calls a model with neither cell nor component. M5 and M6
    // find theirs in spite of the capital letters.
    for (int i = 0; i < 5; i++) click({100 * i, 0});
    QStringList placed;
    for (element* r : e.drawing->currentCell->elements()) placed += r->getDeviceName() + ' ' + r->depend()->cellName;
    placed.sort();
    EXPECT_EQ(placed, QStringList({"3 nand", "M1 nch", "M2 pch2u", "M5 nch", "M6 pch4u"}));
    EXPECT_EQ(tool.netlists.current->getDevice(3)->status, netListDevice::notFound);
    tool.buildConnect();
    tool.lvs();
    EXPECT_EQ(tool.getLVSResults().filter("different parameter"), QStringList());

    cell* const drawn = e.drawing->findCell("pch2u");
    load();
    EXPECT_EQ(drawn->countElements(), 1);
    tool.saveNetlist(tool.netlists.current, folder.filePath("out.cir"), "spice");
    for (const char* line : {"M2 d g s b pch W=2u", "M5 d g s b NCH W=1u", "M6 d g s b PCH W=4u"})
        EXPECT_TRUE(read("out.cir").contains(line)) << read("out.cir").toStdString();
    components::removeLib(library);
}

// Sheets of a schematic are followed by cells of their names.
TEST_F(netlistDriven, theLayoutFollowsASchematic) {
    netList sheet;
    sheet.origin = netList::schematic;
    sheet.devices.append({.devicename = "R1", .cellname = "gate", .connections = {{"a", sheet.addNode("x")}}});
    sheet.devices.append({.devicename = "R2", .cellname = "gate"});
    tool.setNetlist("amplifier", &sheet);
    EXPECT_EQ(e.drawing->currentCell->cellName, "amplifier");
    EXPECT_EQ(cells(), QStringList({"TOP", "amplifier", "gate"}));
    // The tool keeps its own copy: the changes below show in kept, while sheet still has R1 and R2
    // and serves again further down.
    netList* kept = tool.getSchematicNetList("amplifier");
    ASSERT_TRUE(kept);

    cell* c = e.drawing->currentCell;
    c->addCellref(e.drawing->findCell("gate"), {})->setDeviceName("R1");
    componentPlacement placement;
    placement.devicename = "R7";
    // Renames in the layout and in the kept list. Further down, nullptr deletes in both, and a
    // placement for a name that is gone brings the device back.
    tool.changeDevice("amplifier", "R1", &placement);
    EXPECT_EQ(devices(), QStringList("R7 0,0"));
    EXPECT_EQ(kept->getDevice(0)->devicename, "R7");
    tool.changeDevice("amplifier", "R7", nullptr);
    EXPECT_EQ(devices(), QStringList());
    EXPECT_EQ(kept->devicesCount(), 1);
    tool.changeDevice("amplifier", "R7", &placement);
    EXPECT_EQ(devices(), QStringList("R7 0,0"));

    tool.netMutexLock();  // a change that can't be taken in now comes with the next one
    netList more = sheet;
    more.devices.append({.devicename = "R3", .cellname = "gate"});
    tool.setNetlist("amplifier", &more);
    tool.netMutexUnlock();
    tool.setNetlistConnections("amplifier", &more);
    EXPECT_EQ(tool.getSchematicNetList("amplifier")->devicesCount(), 3);
}

// A macro that builds the cell of a device runs when the device is new or has other values, not whenever a sheet tells
// of its netlist.
TEST_F(netlistDriven, aMacroBuildsTheCellOfADrawnDeviceOnce) {
    write("make.razive",
          "#!/usr/bin/razive\nint main(){\nrazive->drawing->newCell();\n"
          "razive->drawing->currentCell->cellName=\"made_NETLIST_DEVICENAME\";\n}\n");
    // The rule names make.razive without a folder, so the library is written beside it.
    const QString library = write("own.mwk", "");
    components::addLib(library);
    component spiral;
    spiral.setName("spiral");
    spiral.setLibrary(library);
    spiral.razive = "[macro]\n* make.razive\n";
    componentPlacement placement;
    placement.comp = &spiral;
    placement.devicename = "L1";
    placement.addParameter("L", "1n");
    // Sends a fresh sheet and counts the cells that the macro has made so far. Only the change of
    // L from 1n to 2n may add one; the same values again, or changeDevice with them, must not.
    const auto made = [&] {
        netList sheet;
        sheet.devices.append({.devicename = "L1",
                              .placement = &placement,
                              .libcomponent = &spiral,
                              .parameters = placement.getParsedParameter()});
        tool.setNetlist("amplifier", &sheet);
        return cells().filter("made_").size();
    };
    EXPECT_EQ(made(), 1);
    EXPECT_EQ(made(), 1);
    EXPECT_EQ(placement.cellname, "made_L1");
    placement.setParameter("L", "2n");
    EXPECT_EQ(made(), 2);
    tool.changeDevice("amplifier", "L1", &placement);
    EXPECT_EQ(cells().filter("made_").size(), 2);
    // Libraries are shared by the whole program, so this one must not stay for the next test.
    components::removeLib(library);
}

// One that isn't placed yet, in a file that is opened again and again.
TEST_F(netlistDriven, aMacroLeavesNoFurtherCellBehindWithEachOpening) {
    write("make.razive",
          "#!/usr/bin/razive\nint main(){\ndrawingField *d=razive->drawing;\npoint p;\n"
          "d->newCell();\ncell *turn=d->currentCell;\nturn->cellName=\"turn\";\nturn->addBox(0,0,9,9,1);\n"
          "d->newCell();\nd->currentCell->cellName=\"coil\";\nd->currentCell->addCellref(turn,p);\n}\n");
    const QString library = write("own.mwk", "");
    components::addLib(library);
    component spiral;
    spiral.setName("spiral");
    spiral.setLibrary(library);
    spiral.razive = "[macro]\n* make.razive\n";
    componentPlacement placement;
    placement.comp = &spiral;
    placement.devicename = "L1";
    const auto drawn = [&] { return cells().filter(QRegularExpression("coil|turn")); };
    // Forgetting the netlists makes the next one count as that of a newly opened file.
    const auto open = [&] {
        tool.netlists.remove([](const netList&) { return true; });
        netList sheet;
        sheet.devices.append({.devicename = "L1", .placement = &placement, .libcomponent = &spiral});
        tool.setNetlist("amplifier", &sheet);
        return placement.cellname + ": " + drawn().join(' ');
    };
    EXPECT_EQ(open(), "coil: coil turn");
    EXPECT_EQ(open(), "coil: coil turn");
    // A cell in use must stay, so the next opening draws a second pair, which makes 4 cells. The
    // one after it must end with the same names and add nothing.
    e.drawing->currentCell->addCellref(e.drawing->findCell("coil"), {});  // the user's
    const QString next = open();
    EXPECT_EQ(drawn().size(), 4);
    EXPECT_EQ(open(), next);
    components::removeLib(library);
}

// Also when the macro itself is another one now.
TEST_F(netlistDriven, placedDevicesFollowTheRuleOfTheirComponent) {
    // Sets the time of the file by hand, since two versions written within a moment could carry
    // the same one and pass for unchanged.
    const auto draw = [&](const QString& name, int day) {
        QFile file(write("make.razive",
                         "#!/usr/bin/razive\nint main(){\nrazive->drawing->newCell();\n"
                         "razive->drawing->currentCell->cellName=\"" +
                             name.toUtf8() + "\";\n}\n"));
        ASSERT_TRUE(file.open(QIODevice::ReadWrite));
        ASSERT_TRUE(file.setFileTime(QDateTime({2026, 1, day}, {12, 0}), QFileDevice::FileModificationTime));
    };
    const QString library = write("own.mwk", "");
    components::addLib(library);
    component& spiral = *components::addComponent("spiral", library);
    componentPlacement placement;
    placement.comp = &spiral;
    placement.devicename = "L1";
    const auto placedWith = [&](const char* rule) {
        spiral.razive = rule;
        netList sheet;
        sheet.devices.append({.devicename = "L1", .placement = &placement, .libcomponent = &spiral});
        tool.setNetlist("amplifier", &sheet);
        const elementList* const first = e.drawing->currentCell->firstElement;
        return first ? first->thisElement->depend()->cellName : QString();
    };
    EXPECT_EQ(placedWith("[cell]\n* . gate\n"), "");
    e.drawing->currentCell->addCellref(e.drawing->findCell("gate"), {})->setDeviceName("L1");
    draw("coil", 1);
    EXPECT_EQ(placedWith("[macro]\n* make.razive\n"), "coil");
    draw("wider", 2);
    EXPECT_EQ(placedWith("[macro]\n* make.razive\n"), "wider");

    // What a file has brought stays until the user asks for it.
    tool.netlists.remove([](const netList&) { return true; });
    draw("last", 3);
    for (int i = 0; i < 2; i++) EXPECT_EQ(placedWith("[macro]\n* make.razive\n"), "wider");
    for (int i = 0; i < 2; i++) {
        e.drawing->currentCell->firstElement->thisElement->setCellRef(e.drawing->findCell("wider"));
        e.drawing->setModifySaved();
        // A higher edition stands for the request of the user. The cell is set back to wider
        // before, so both rounds have something to change.
        spiral.edition++;
        EXPECT_EQ(placedWith("[macro]\n* make.razive\n"), "last");
        EXPECT_TRUE(e.drawing->modified());
    }
    components::removeLib(library);
}
