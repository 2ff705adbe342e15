/*
 * Plays gestures in the layout window and compares what they leave behind, with one test for each
 * row of a table. A row holds the steps as text, the expected listing of shapes, the expected
 * message and whether the view may move; it can also name a function that fills the cell
 * beforehand. The test opens a new window, sets the view, runs that function, sends the steps and
 * then compares shapes, message and view. The functions also write to the layer and technology
 * tables, which are shared and do not belong to the window.
 */
#include "app/project.h"
#include "formats/layerNames.h"
#include "hand.h"
#include "netlist/placing/placeMode.h"

// What everybody does daily in the layout window: one row each.

namespace {

// The last three members have defaults, so a row that expects no message, no movement and an empty
// cell to begin with can stop after its shapes.
struct gesture {
    // Becomes part of the test's name, for which gtest accepts letters, digits and underscores,
    // and each name once.
    const char* name;
    const char* steps;   // see hand.h; 10 nm are a pixel, and 0,0 is in the middle
    const char* shapes;  // afterwards; a star stands behind what is selected
    const char* status = "";
    bool movesView = false;
    void (*before)(drawingField&) = nullptr;  // fills the cell
};

// gtest finds this by the type of its argument and uses it to print a row in its reports. Without
// it a row would appear as raw bytes.
void PrintTo(const gesture& g, std::ostream* out) { *out << g.name; }

// Both ends of the one lie far apart, and the other one between them.
void placeCells(drawingField& d) {
    cell *const ends = d.addCell("ends"), *const guide = d.addCell("guide");
    // Gives two squares, from -4000 to -3000 and from 3000 to 4000 in both directions. The extent
    // of this cell thus encloses the guide, which reaches from 200,-100 to 3200,100. A click at
    // 300,0 lies within both extents but on a shape of the guide alone, and must take the guide.
    for (const int corner : {-4000, 3000}) ends->addBox(corner, corner, 1000, 1000, 1);
    guide->addBox(200, -100, 3000, 200, 2);
    for (cell* c : {ends, guide}) d.currentCell->addCellref(c, {0, 0});
}

void placeOnLayer2(drawingField& d) {
    cell* const wire = d.addCell("wire");
    // The wire lies inside a placed cell and covers y from -3000 to -2800, well below the box that
    // is added to the current cell itself. A click at 1000,-2900 therefore meets the wire and
    // nothing else.
    wire->addBox(0, -3000, 3000, 200, 2);
    d.currentCell->addCellref(wire, {0, 0});
    d.currentCell->addBox(0, 0, 3000, 2000, 2);
}
void hideLayer1(drawingField& d) {
    placeOnLayer2(d);
    // The shapes lie on layer 2, so hiding layer 1 takes nothing out of sight, and both the box
    // and the placed cell must still be selectable.
    layers::num[1].visible = false;
}
void hideEnds(drawingField& d) {
    placeCells(d);
    // The cell "ends" has shapes on layer 1 alone and disappears, while the guide on layer 2
    // stays. Dragging around both must select the guide and leave out what isn't seen.
    layers::num[1].visible = false;
}
void lockLayer2(drawingField& d) {
    d.currentCell->addBox(0, 0, 3000, 2000, 2);
    d.currentCell->addText(2, {0, -1000}, "vdd");
    // A locked shape can still be looked up: its dialog opens, but the 5 or the 'gnd' typed there
    // must leave the shape as it is.
    layers::num[2].locked = true;
}
void selectFarAway(drawingField& d) {
    // At 10 nm a pixel this box begins 2000 pixels to the right of the middle, out of sight, and
    // is the selected one. The box on layer 3 is in view and not selected. The rows can thus tell
    // whether a command takes what was clicked or what was selected before.
    d.currentCell->addBox(20000, 0, 3000, 2000, 2)->selectAll();
    d.currentCell->addBox(0, 0, 3000, 2000, 3);
}
void showNodes(drawingField& d) {
    placeOnLayer2(d);
    d.setNodeMode();
}
void placeName(drawingField& d) {
    cell* const name = d.addCell("R1");
    // The text begins at 1000,1000, above the box on layer 2. A click at 1300,950 lies on both the
    // text and the box, and deleting must remove the placed name and leave the box.
    name->addText(1, {0, 0}, "R1 = 100k");
    d.currentCell->addBox(0, 0, 3000, 2000, 2);
    d.currentCell->addCellref(name, {1000, 1000});
}

void placeAtPointer(drawingField& d) {
    cell* const part = d.addCell("part");
    part->addBox(0, 0, 3000, 1000, 2);
    // The part now waits at the pointer and is not in the cell yet. The rows expect a quarter turn
    // for a click with Shift: one gives a90, and the two of a double click give a180.
    d.setCellrefMode(part);
}
void placeTwoAtPointer(drawingField& d) {
    placeAtPointer(d);
    // Uses the cell that setCellrefMode() has put into placeCell, so placeAtPointer() has to run
    // first.
    d.setCellrefArrayMode(d.placeCell);
}

// No width is set here, and the rows expect wires of w1000; with the parameters of
// conductOnTwoLayers() they expect w500.
void conductOnLayer1(drawingField&) { layers::technologyLayerAdd(1, int(layerTypesType::conductor)); }
void conductOnTwoLayers(drawingField& d) {
    d.activeLayer = 1;
    // One list for each layer from 1 to 3, where the position in the list is the number of the
    // parameter. The sizes return in the expected shapes: a via at 3000,0 gives a box on layer 2
    // from 2900,100 to 3100,-100, which is 200 wide, between boxes of 500 on layers 1 and 3.
    const std::vector<int> parameters[] = {{0, 500, 500}, {1, 200, 100, 100, 200, 0}, {2, 500, 500}};
    for (int n : {1, 2, 3}) {
        layers::technologyLayerAdd(n, int(n == 2 ? layerTypesType::via : layerTypesType::conductor));
        for (int i = 0; i < int(parameters[n - 1].size()); i++)
            layers::technologyLayerSetParameter(n, i, parameters[n - 1][i]);
        // The rows choose a layer by typing its number, as "1 3" does for layer 3, and this key
        // makes that work. The name of layer 2 appears in the message "via1 is no conductor."
        layers::num[n].setShortkey(QString::number(n));
        layers::num[n].setName(n == 2 ? "via1" : "metal");
    }
}

// With two pins on the second one, each of which the grid misses in one direction.
void conductOnThreeLayers(drawingField& d) {
    d.activeLayer = 1;
    for (int n = 1; n <= 5; n++) {
        // Layers 1, 3 and 5 conduct, and 2 and 4 are the vias between them. Two clicks with Shift
        // at one place can so lead from layer 1 through 3 to 5, which leaves two stacks of three
        // boxes, with layer 3 in both.
        const bool isVia = n % 2 == 0;
        layers::technologyLayerAdd(n, int(isVia ? layerTypesType::via : layerTypesType::conductor));
        // Vias are 20 wide and conductors 40. Around 3000,2050 this gives 2990,2060 3010,2040 for
        // the via and 2980,2070 3020,2030 for the conductors.
        const std::vector<int> parameters = isVia ? std::vector{n - 1, 20, 10, 10, 20, 0} : std::vector{n - 1, 40, 40};
        for (int i = 0; i < int(parameters.size()); i++) layers::technologyLayerSetParameter(n, i, parameters[i]);
        layers::num[n].setShortkey(QString::number(n));
    }
    // The middle of this pin is 3000,2050 and that of the placed one below is -2950,0. Wires must
    // end there and not where the click fell: one begun at -2930,0 starts at -2950,0.
    d.currentCell->addBox(2980, 2035, 40, 30, 3);
    cell* const pin = d.addCell("pin");
    pin->addBox(0, 0, 40, 40, 3);
    d.currentCell->addCellref(pin, {-2970, -20});
}

void placeDevice(drawingField& d) {
    cell* const part = d.addCell("M1");
    part->addBox(0, 0, 3000, 1000, 2);
    auto* const mode = new placeMode(&d);
    // As a child of the drawing field the mode is deleted along with it, so nothing here has to
    // keep the pointer.
    mode->setParent(&d);
    mode->setPlaceCellMode(part, {}, netListDevice());
}

// Cells side by side, and a wire over all of them.
void placeBlock(drawingField& d) {
    cell* const part = d.addCell("part");
    part->addBox(0, 0, 2000, 3000, 1);
    // Places three cells, at -3000, -800 and 1400; the next step would be 3600 and ends the loop.
    for (int x = -3000; x < 3000; x += 2200) d.currentCell->addCellref(part, {x, 0});
    // At a width of 300 the wire covers y from 1150 to 1450. A click at -2000,1350 lies on it and
    // on the first cell as well, and must take the wire.
    d.currentCell->addPath({{-6600, 1300}, {6600, 1300}}, 2)->setWidth(300);
}
void placeSmallInLarge(drawingField& d) {
    d.currentCell->addBox(-3000, -2500, 6000, 5000, 1);
    // The small box reaches from -1000 to 0 in x, inside the large one from -3000 to 3000. A click
    // at -3050,0 misses the large box by 50, or 5 pixels, and must still take it. Moving a side
    // from 100,0 to 500,0 takes the nearest one, the right side of the small box at 0, and shifts
    // it by the same 400.
    d.currentCell->addBox(-1000, -500, 1000, 1000, 2);
}
void placeWireBesideABox(drawingField& d) {
    // The wire has no width and runs at y 1400, while the box begins at 1800. At 3000,1400 a new
    // point belongs to the wire, although the box is near. At 300,1400 it is still put between the
    // ends, but at 6100,1400, beyond the end, the path is made longer instead.
    d.currentCell->addPath({{0, 1400}, {6000, 1400}}, 1);
    d.currentCell->addBox(2500, 1800, 1000, 600, 1);
}
void placeRails(drawingField& d) {
    d.currentCell->addBox(0, 0, 6000, 400, 1);
    // Hangs 400 above the upper side of the rail. Pressing at 3000,400 must move the rail's side,
    // to 600, and leave this box alone.
    d.currentCell->addBox(2500, 800, 1000, 400, 1);
    // The long sides lie at -1000 and -980, so a pointer at y -990 is 10 away from both. At 5990
    // it is also 10 from the end at 6000, and at 6030 it is 30 beyond it. In both cases the end
    // must move, by 1000 to 7000, and not a long side.
    d.currentCell->addBox(0, -1000, 6000, 20, 1);  // narrower than the grid
}
void placeSensor(drawingField& d) {
    cell* const pixel = d.addCell("pixel");
    pixel->addBox(0, 0, 1, 1, 1);
    // A very large array of tiny boxes that begins at 0,0 and grows to the right and upwards. The
    // text lies 3000 to the left of it, and a click at -2800,-50 must take the text and not the
    // array.
    d.currentCell->addCellrefArray(pixel, {0, 0}, {2, 2}, 5000, 5000);
    d.currentCell->addText(2, {-3000, 0}, "sensor");
}
void placeStack(drawingField& d) {
    // Three equal cells lie exactly on one another, so the place of a click can't tell them apart.
    // Three quick clicks at 500,500 step through them from the newest to the oldest, and a is
    // selected at the end.
    for (const char* name : {"a", "b", "c"}) {
        cell* const part = d.addCell(name);
        part->addBox(0, 0, 1000, 1000, 1);
        d.currentCell->addCellref(part, {0, 0});
    }
}
void showNodesFurtherDown(drawingField& d) {
    cell *const wire = d.addCell("wire"), *const block = d.addCell("block");
    wire->addBox(0, -3000, 3000, 200, 2);
    // The wire lies two levels down, inside block. The message must name "wire", the cell that
    // holds the shape, and not the block that is placed in the current cell.
    block->addCellref(wire, {0, 0});
    d.currentCell->addCellref(block, {0, 0});
    d.setNodeMode();
}

// Expected where the delete key must spare a selection: while another shape or a text is being
// drawn, and where the selected box is out of sight.
const char* const kept = "Nothing deleted. Press Escape, and click what is to go.";
// Expected for shapes whose points fall together or lie on one line. The rows with this message
// also expect an empty cell.
const char* const flat = "Nothing drawn: the points have no area.";
// Shared by three rows that end a wire on the pin in different ways. Read from the back, after the
// two pins: the wire on layer 1 goes to the middle of the pin, one via leads from layer 1 to 3,
// and the next wire is drawn on layer 3. However many clicks ended the wire, there must be one via
// and no second one.
const char* const endedOnPin =
    "path 3 0,-1000 1000,-1000 w40; box 3 2980,2070 3020,2030; box 2 2990,2060 3010,2040; box 1 2980,2070 3020,2030; "
    "path 1 0,2000 3000,2000 3000,2050 w40; pin 1 -2970,-20; box 3 2980,2065 3020,2035";

// The listing begins with the newest shape and gives a box by its upper left and lower right
// corners, so "B 0,0 3000,2000" is expected as "box 1 0,2000 3000,0". Polygons repeat their first
// point at the end, and w stands before the width of a path. Since the whole text is compared, a
// row also fails if a command leaves an extra shape, changes the order or loses the selection.
const gesture daily[] = {
    {"drawsABox", "B 0,0 3000,2000 Esc", "box 1 0,2000 3000,0"},
    {"movesWhatIsClicked", "B 0,0 3000,2000 Esc 1000,500 M 0,0 5000,0 Esc", "box 1 5000,2000 8000,0 *"},
    {"selectsByDragging", "B 0,0 3000,2000 Esc -1000,-1000>4000,3000", "box 1 0,2000 3000,0 *"},
    {"deletesWhatIsClicked", "B 0,0 3000,2000 Esc 1000,500 Del", "", "Deleted. \"Undo\" brings it back."},
    {"bringsBackWhatWasDeleted", "B 0,0 3000,2000 Esc 1000,500 Del F6", "box 1 0,2000 3000,0 *"},
    {"pastesWhereTheCopyIsSeen", "B 0,0 3000,2000 Esc 1000,500 Ctrl+C Ctrl+V",
     "box 1 0,2000 3000,0 *; box 1 0,2000 3000,0", "Shapes pasted: 1. They lie exactly on the copied ones."},
    {"findsWhatIsPastedElsewhere", "B 0,0 3000,2000 Esc 1000,500 Ctrl+C Right Right Right Ctrl+V",
     "box 1 0,2000 3000,0 *; box 1 0,2000 3000,0", "Shapes pasted: 1. They lie exactly on the copied ones.", true},
    {"pastesNothing", "Ctrl+C Ctrl+V", "", "Nothing selected!"},
    {"flattensOnlyPlacedCells", "B 0,0 3000,2000 Esc 1000,500 F9", "box 1 0,2000 3000,0 *",
     "No placed cell is selected."},
    {"writesAText", "T 1000,1000 'gate 1' Return Esc", "text gate 1 1 1000,1000"},
    {"renamesAText", "T 1000,1000 'gate 1' Return Esc 1000,1000x2 'vdd' Return", "text vdd 1 1000,1000 *"},
    {"renamesATextOnAShape", "B 0,0 3000,2000 T 1000,1000 'gate 1' Return Esc 1200,950x2 'vdd' Return",
     "text vdd 1 1000,1000 *; box 1 0,2000 3000,0"},
    {"deletesTheTextUnderTheMenu",
     "B 0,0 3000,2000 -4000,0 -3000,1000 T 1000,1000 'gate 1' Return Esc -3500,500 r1200,950 "
     "Down Down Down Down Down Down Down Return",
     "box 1 -4000,1000 -3000,0; box 1 0,2000 3000,0"},
    {"takesTheShapeBesideAText", "B 0,0 3000,2000 T 1000,1000 'gate 1' Return Esc 1200,1100",
     "text gate 1 1 1000,1000; box 1 0,2000 3000,0 *"},
    {"widensAPath", "L 0,0 5000,0 m5000,0 Esc 2500,0x2 '0.5' Return", "path 1 0,0 5000,0 w500 *"},
    {"resizesABox", "B 0,0 3000,2000 Esc 1000,500x2 '5' Return", "box 1 -1000,2000 4000,0 *"},
    {"movesACorner", "P 0,0 4000,0 0,3000 m0,3000 Esc 1000,500x2 '-1' Return Return",
     "polygon 1 -1000,0 4000,0 0,3000 -1000,0 *"},
    {"selectsByDraggingWhereANodeIsShown", "-1000,-1000>4000,3000", "box 1 0,2000 3000,0 *", "", false,
     [](drawingField& d) {
         // The drag from -1000,-1000 to 4000,3000 encloses the whole box, and it must select the
         // box even though a node is being shown.
         d.currentCell->addBox(0, 0, 3000, 2000, 1);
         d.showNode(1);
     }},
    {"selectsPlacedCellsThatAreSeen", "Space M 0,0 1000,0 Esc", "box 2 1000,2000 4000,0 *; wire 1 1000,0 *", "", false,
     hideLayer1},
    {"dragsAroundPlacedCellsThatAreSeen", "-4500,-4500>4500,4500", "guide 1 0,0 *; ends 1 0,0", "", false, hideEnds},
    {"drawsABoxByTwoPresses", "B 0,0>1000,1000 3000,2000", "box 1 0,2000 3000,0"},
    {"drawsNoBoxAtOnePlace", "B 0,0 0,0", "", flat},
    {"drawsNoBoxOnALine", "B 0,0 3000,0", "", flat},
    {"drawsTheBoxAfterAWrongClick", "B 0,0 3000,0 3000,2000", "box 1 0,2000 3000,0"},
    {"drawsNoPathAtOnePlace", "L 0,0 0,0 m0,0", "", flat},
    {"drawsNoCircleAtOnePlace", "E 0,0 0,0", "", flat},
    {"drawsNoRingOfOneRadius", "H 0,0 1000,0 1000,0", "", flat},
    {"drawsAPathWithoutWidth", "L 0,0 3000,0 m0,0", "path 1 0,0 3000,0"},
    {"keepsTheSelectionWhileDrawing", "B 0,0 3000,2000 Esc 1000,500 B 4000,0 5000,1000 D",
     "box 1 4000,1000 5000,0; box 1 0,2000 3000,0 *", kept},
    {"keepsTheSelectionWhileWriting", "B 0,0 3000,2000 Esc 1000,500 T D", "box 1 0,2000 3000,0 *", kept},
    {"deletesWhatWasMoved", "B 0,0 3000,2000 Esc 1000,500 M 0,0 1000,0 D", ""},
    {"keepsWhatIsOutOfSight", "D", "box 3 0,2000 3000,0; box 2 20000,2000 23000,0 *", kept, false, selectFarAway},
    {"movesTheClickedShapeToALayer", "r1000,500 Down Down Down Down Down Down Down Down Return",
     "box 1 0,2000 3000,0 *; box 2 20000,2000 23000,0", "", false, selectFarAway},
    {"turnsTheClickedShape", "r1000,500 Down Down Down Down Down Return '180' Return",
     "box 3 0,2000 3000,0 *; box 2 20000,2000 23000,0", "", false, selectFarAway},
    {"copiesTheClickedShape", "r1000,500 Down Down Down Return 1000,3500",
     "box 3 0,2000 3000,0; box 2 20000,2000 23000,0; box 3 0,5000 3000,3000 *", "", false, selectFarAway},
    {"movesWhatIsOutOfSightToALayer", "r-3000,1000 #Move_to_Layer...",
     "box 3 0,2000 3000,0; box 1 20000,2000 23000,0 *", "", false, selectFarAway},
    {"keepsWhatIsOutOfSightUnderTheMenu", "r-3000,1000 #Delete Esc", "box 3 0,2000 3000,0; box 2 20000,2000 23000,0 *",
     "", false, selectFarAway},
    {"endsAMoveByADoubleClick", "B 0,0 3000,2000 Esc r1000,500 #Move/Scale 1500,1000 5000,1000x2",
     "box 1 3500,2000 6500,0 *"},
    {"looksUpALockedShape", "1000,500x2 '5' Return Esc", "text vdd 2 0,-1000; box 2 0,2000 3000,0",
     "The layer of this shape is locked.", false, lockLayer2},
    {"looksUpALockedShapeByTheMenu", "r1000,500 Down Return '5' Return Esc", "text vdd 2 0,-1000; box 2 0,2000 3000,0",
     "The layer of this shape is locked.", false, lockLayer2},
    {"looksUpALockedText", "Shift+P 0,-1000 'gnd' Return Esc", "text vdd 2 0,-1000; box 2 0,2000 3000,0",
     "The layer of this shape is locked.", false, lockLayer2},
    {"asksForANodeInACell", "1000,-2900", "box 2 0,2000 3000,0; wire 1 0,0", "This wire lies in the cell \"wire\".",
     false, showNodes},
    {"asksForANodeFurtherDown", "1000,-2900", "block 1 0,0", "This wire lies in the cell \"wire\".", false,
     showNodesFurtherDown},
    {"takesAWireOverPlacedCells", "-2000,1350 Del", "part 1 1400,0; part 1 -800,0; part 1 -3000,0",
     "Deleted. \"Undo\" brings it back.", false, placeBlock},
    {"takesTheLargeShapeBesideIt", "-3050,0 Del", "box 2 -1000,500 0,-500", "Deleted. \"Undo\" brings it back.", false,
     placeSmallInLarge},
    {"insertsAPointIntoTheWireThere", "Ctrl+T 3000,1400 3000,1000",
     "box 1 2500,2400 3500,1800; path 1 0,1400 3000,1000 6000,1400", "", false, placeWireBesideABox},
    {"insertsAPointNearTheEnd", "Ctrl+T 300,1400 300,1000",
     "box 1 2500,2400 3500,1800; path 1 0,1400 300,1000 6000,1400", "", false, placeWireBesideABox},
    {"goesOnBeyondTheEnd", "Ctrl+T 6100,1400 7000,1000", "box 1 2500,2400 3500,1800; path 1 0,1400 6000,1400 7000,1000",
     "", false, placeWireBesideABox},
    {"movesTheChosenCornerWhereTheHandSlips", "B 0,0 3000,2000 B 0,0 -3000,-2000 Ctrl+M m0,0 10,0 1000,-1000",
     "box 1 -3000,-1000 1000,-2000; box 1 0,2000 3000,0"},
    {"movesTheSideThere", "Ctrl+U 3000,400 3000,600",
     "box 1 0,-980 6000,-1000; box 1 2500,1200 3500,800; box 1 0,600 6000,0", "", false, placeRails},
    {"movesTheSideBesideThePointer", "Ctrl+U 100,0 500,0", "box 2 -1000,500 400,-500; box 1 -3000,2500 3000,-2500", "",
     false, placeSmallInLarge},
    {"movesTheEndOfANarrowRail", "Ctrl+U 6030,-990 7030,-990",
     "box 1 0,-980 7000,-1000; box 1 2500,1200 3500,800; box 1 0,400 6000,0", "", false, placeRails},
    {"movesTheEndOfANarrowRailFromInside", "Ctrl+U 5990,-990 6990,-990",
     "box 1 0,-980 7000,-1000; box 1 2500,1200 3500,800; box 1 0,400 6000,0", "", false, placeRails},
    {"takesATextBesideASensor", "-2800,-50 Del", "pixel 1 0,0 2,0 0,2", "Deleted. \"Undo\" brings it back.", false,
     placeSensor},
    {"deletesANameInACell", "1300,950 Del", "box 2 0,2000 3000,0", "Deleted. \"Undo\" brings it back.", false,
     placeName},
    {"endsAPathByADoubleClick", "L 0,0 3000,0x2 5000,0x2 Esc", "path 1 0,0 3000,0"},
    {"endsAPathByReturn", "L 0,0 Return 3000,0 Return", "path 1 0,0 3000,0"},
    {"endsAPolygonByADoubleClick", "P 0,0 3000,0x2 s3100,2000x2", "polygon 1 0,0 3000,0 3000,2000 0,0"},
    {"endsAPolygonByReturn", "P 0,0 3000,0 Return 3000,2000 Return", "polygon 1 0,0 3000,0 3000,2000 0,0"},
    {"goesOnAfterNoCommand", "P 0,0 3000,0 Tab Esc 3000,2000x2", "polygon 1 0,0 3000,0 3000,2000 0,0"},
    {"selectsAfterNoCommand", "B 0,0 3000,2000 Esc Tab Esc 1000,500", "box 1 0,2000 3000,0 *"},
    {"givesPointsToACommand", "P 0,0 3000,0 3000,2000 Tab 'polygon' Return", "polygon 1 0,0 3000,0 3000,2000 0,0"},
    {"turnsAPlacedCellTwice", "s0,0x2 0,0x2 Esc", "part 1 0,0 a180", "", false, placeAtPointer},
    {"turnsADeviceTwice", "s0,0x2 0,0x2 Esc", "M1 1 0,0 a180", "", false, placeDevice},
    {"keepsTheNumbersOfAnArray", "0,0 Ctrl+Z -4000,0 0,1000 Esc Esc Space F9", "part 1 0,0 *; part 1 -4000,0 *", "",
     false, placeTwoAtPointer},
    {"placesATurnedCellAtOnce", "s0,0 0,0 Esc", "part 1 0,0 a90", "", false, placeAtPointer},
    {"movesWhatAScriptHasSelected", "Shift+M '1' Tab '0' Return", "box 3 0,2000 3000,0; box 2 21000,2000 24000,0 *", "",
     false, selectFarAway},
    {"movesNothingByADistance", "Shift+M Shift+B Shift+1", "", "Nothing selected!"},
    {"groupsNothing", "F8 Shift+F8 Ctrl+F8 Alt+F8", "", "Nothing selected!"},
    {"takesBackByTheUsualKeys", "B 0,0 3000,2000 4000,0 5000,1000 Ctrl+Z Ctrl+Z Ctrl+Shift+Z", "box 1 0,2000 3000,0"},
    {"takesBackACornerOfTheFirstShape", "P 0,0 3000,0 4000,3000 Ctrl+Z 3000,2000 Return",
     "polygon 1 0,0 3000,0 3000,2000 0,0"},
    {"takesBackTheLastCornerFirst", "B -3000,0 -1000,2000 P 0,0 3000,0 4000,3000 Ctrl+Z 3000,2000 Return",
     "polygon 1 0,0 3000,0 3000,2000 0,0; box 1 -3000,2000 -1000,0"},
    {"endsAWireByADoubleClick", "F12 0,0 3000,0x2 0,-2000 3000,-2000 Return",
     "path 1 0,-2000 3000,-2000 w1000; path 1 0,0 3000,0 w1000", "node_unnamed", false, conductOnLayer1},
    {"takesBackCornersOfTheLastWire", "F12 0,0 3000,0 m3000,0 0,-2000 3000,-2000 Ctrl+Z Ctrl+Z",
     "path 1 0,0 3000,0 w1000", "", false, conductOnLayer1},
    {"takesBackAVia", "F12 0,0 3000,0 s3000,2000 Ctrl+Z 3000,-2000x2", "path 1 0,0 3000,0 3000,-2000 w500", "", false,
     conductOnTwoLayers},
    {"goesOnWhereNoViaIsPossible", "F12 0,0 c3000,0 3000,2000 Return", "path 1 0,0 3000,0 3000,2000 w500",
     "node_unnamed", false, conductOnTwoLayers},
    {"endsAWireOnAViaByReturn", "F12 0,0 s3000,0 Return 3000,-2000 0,-2000 Return",
     "path 3 3000,-2000 0,-2000 w500; box 3 2750,250 3250,-250; box 2 2900,100 3100,-100; "
     "box 1 2750,250 3250,-250; path 1 0,0 3000,0 w500",
     "node_unnamed", false, conductOnTwoLayers},
    {"endsAWireOnAViaByADoubleClick", "F12 0,0 s3000,0 3000,0x2 3000,-2000 0,-2000 Return",
     "path 3 3000,-2000 0,-2000 w500; box 3 2750,250 3250,-250; box 2 2900,100 3100,-100; "
     "box 1 2750,250 3250,-250; path 1 0,0 3000,0 w500",
     "node_unnamed", false, conductOnTwoLayers},
    {"wiresPinsBesideTheGrid", "F12 1 3 -2930,0 3000,30 3000,2050 Return",
     "path 3 -2950,0 3000,0 3000,2050 w40; pin 1 -2970,-20; box 3 2980,2065 3020,2035", "", false,
     conductOnThreeLayers},
    {"endsAWireOnAPinByADoubleClickWithShift", "F12 0,2000 s3000,2050x2 0,-1000 1000,-1000 Return", endedOnPin,
     "node_unnamed", false, conductOnThreeLayers},
    {"endsAWireOnAPinByThreeClicksWithShift", "F12 0,2000 s3000,2050 s3010,2070 s2990,2040 0,-1000 1000,-1000 Return",
     endedOnPin, "node_unnamed", false, conductOnThreeLayers},
    {"endsAWireOnAPinByADoubleClickAtOnce", "F12 0,2000 qs3000,2050 3000,2050x2 0,-1000 1000,-1000 Return", endedOnPin,
     "node_unnamed", false, conductOnThreeLayers},
    {"goesOnBelowThePin", "F12 0,2000 s3000,2050 c3000,2050 3000,0 Return",
     "path 1 3000,2050 3000,0 w40; box 1 2980,2070 3020,2030; box 2 2990,2060 3010,2040; box 3 2980,2070 3020,2030; "
     "box 3 2980,2070 3020,2030; box 2 2990,2060 3010,2040; box 1 2980,2070 3020,2030; "
     "path 1 0,2000 3000,2000 3000,2050 w40; pin 1 -2970,-20; box 3 2980,2065 3020,2035",
     "node_unnamed", false, conductOnThreeLayers},
    {"leadsThroughTwoVias", "F12 0,0 s3000,0x2 4000,0 Return",
     "path 5 3000,0 4000,0 w40; box 5 2980,20 3020,-20; box 4 2990,10 3010,-10; box 3 2980,20 3020,-20; "
     "box 3 2980,20 3020,-20; box 2 2990,10 3010,-10; box 1 2980,20 3020,-20; path 1 0,0 3000,0 w40; "
     "pin 1 -2970,-20; box 3 2980,2065 3020,2035",
     "node_unnamed", false, conductOnThreeLayers},
    {"leadsThroughTwoViasWhereItBegins", "F12 3000,2050 s3000,2050x2 4000,2050 Return",
     "path 5 3000,2050 4000,2050 w40; box 5 2980,2070 3020,2030; box 4 2990,2060 3010,2040; "
     "box 3 2980,2070 3020,2030; box 3 2980,2070 3020,2030; box 2 2990,2060 3010,2040; box 1 2980,2070 3020,2030; "
     "path 1 3000,2100 3000,2050 w40; pin 1 -2970,-20; box 3 2980,2065 3020,2035",
     "node_unnamed", false, conductOnThreeLayers},
    {"keepsTheWireForTheNextNode", "F12 0,0 3000,0 1 3 F12", "path 1 0,0 3000,0 w500", "node_unnamed", false,
     conductOnTwoLayers},
    {"beginsAWireByADoubleClick", "F12 0,0x2 3000,0 Return", "path 1 0,0 3000,0 w500", "node_unnamed", false,
     conductOnTwoLayers},
    {"beginsNoWireOnAVia", "F12 1 2 0,0 3000,0 Return 0,0>3000,1000", "", "via1 is no conductor.", false,
     conductOnTwoLayers},
    {"endsNoWireOnAVia", "F12 0,0 3000,0 1 2 3000,2000 s3000,2000 Return 1 1 Return", "path 1 0,0 3000,0 w500", "",
     false, conductOnTwoLayers},
    {"fitsNoCircleToALine", "Shift+E 0,0 1000,0 3000,0 m3000,0", "", flat},
    {"stepsThroughPlacedCellsByQuickClicks", "PgUp s500,500x2 500,500", "c 1 0,0; b 1 0,0; a 1 0,0 *", "", false,
     placeStack},
    {"deletesAWaveguide", "300,0 Del", "ends 1 0,0", "Deleted. \"Undo\" brings it back.", false, placeCells},
};

struct layout : testing::TestWithParam<gesture> {};

TEST_P(layout, does) {
    const gesture& g = GetParam();
    // Adds the steps to a failure message, since the name of a row doesn't tell which keys and
    // clicks were sent.
    SCOPED_TRACE(g.steps);
    // Declared before the window and so destroyed after it, when nothing of the window uses the
    // layers any more.
    const keptLayers table;
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    // Puts 0,0 in the middle at 10 nm a pixel, which the coordinates in the steps rely on. It
    // comes before the cell is filled, so the modes that some functions start already find this
    // view.
    window->drawing->setView(0.1, 0, 0);
    if (g.before) g.before(*window->drawing);
    // Taken after the cell is filled, so that a change of view counts against the steps alone.
    const std::string view = user.view();
    user(g.steps);
    EXPECT_EQ(user.shapes(), g.shapes);
    // A row with a message is compared with the last thing the user was told, even if the status
    // line has moved on. A row without one asks for an empty status line at the end.
    EXPECT_EQ(*g.status ? user.lastTold() : user.status(), g.status);
    EXPECT_EQ(user.view() != view, g.movesView) << view << " became " << user.view();
    project::closeRazive(window);
    // Deletes nothing if closing has already destroyed the window, because the QPointer is null by
    // then.
    delete window;
}

// Names the tests after their rows instead of numbering them, so that one gesture can be run by
// its name, as in daily/layout.does/drawsABox.
INSTANTIATE_TEST_SUITE_P(daily, layout, testing::ValuesIn(daily), [](const auto& row) { return row.param.name; });

}  // namespace
