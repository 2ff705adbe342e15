/*
 * Fills the toolbars and menus of a window for four interfaces, from a viewer with few commands to
 * the full one. The tables have rows of a title and a flat list of integers, in which commands,
 * separators, counts, icons and positions stand side by side, so that their order carries the
 * meaning. dropDown and submenu turn nested groups into such runs. Each guiSetup method hands its
 * tables to build, toolbars first, and then does the rest of its setup, where project::defaultGui
 * can leave out the mouse help and the macros.
 */
#include "app/commands.h"
#include "app/project.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

#include <initializer_list>

// The toolbars and menus of the four interfaces, as numbers of the command catalogue. 0 is a separator.

// A list for mainWindow::addToolbar or addMenu, written as its parts.
class entryList : public QList<int> {
 public:
    // Not explicit, so that a bare number in a braced list becomes a part with one element. The
    // tables need this to mix numbers with the results of dropDown and submenu.
    entryList(int number) { append(number); }
    entryList(std::initializer_list<entryList> parts) {
        // Appending copies the numbers of a part, so the nesting is gone afterwards and an empty
        // part leaves no trace. fullMenus depends on that when 3D is disabled. As the class has no
        // default constructor, entryList{} comes here too, with no parts, and gives an empty list.
        for (const entryList& part : parts) append(part);
    }
};

// A drop-down button: whose icon it has, its commands, and which of them is current at first (-1: none).
static entryList dropDown(int icon, entryList functions, int first) {
    // The order is count, icon, commands, current one: dropDown(copy, {copy, copyBy}, 0) gives 2,
    // copy, copy, copyBy, 0. The count covers the commands alone, so the run is three numbers
    // longer. first is an index from 0: the 1 of the group button means group, not groupSimple.
    return {int(functions.size()), icon, functions, first};
}

// The title belongs to a command, or to the number of a submenu (mainWindow has their table).
static entryList submenu(int title, entryList entries) { return {int(entries.size()), title, entries}; }

// These numbers share the lists with the commands, so none may equal the number of a command. The
// two icons go to dropDown in place of a command that would lend its icon. gridList and cellList
// stand in toolbars, the values from recentFiles on in menus.
enum special {
    moveToLayerIcon = 10001,
    specialSelectIcon = 10002,
    gridList = 11000,
    cellList = 11001,
    recordingNext = 11002,  // the next drop-down button is the one for macro recording
    recentFiles = 12000,
    debugMenu = 12002,
    releaseNotesEntry = 12003,
    searchEntry = 12004,
};

struct toolbarRow {
    // Untranslated, because the constant tables are filled at program start, when no translator is
    // installed yet. build passes the text to mainWindow::tr when a window is set up.
    const char* title;
    bool visible;
    entryList entries;
};
static constexpr bool shown = true, hidden = false;

// A menu whose list begins with -n goes before the menu made n menus earlier. Without a title the entries join the menu
// whose number comes first.
struct menuRow {
    // Must not be null: build reads its first character to tell a menu of its own from entries
    // that join another one.
    const char* title;
    entryList entries;
};

static void build(razive* window, const QList<toolbarRow>& toolbars, const QList<menuRow>& menus) {
    for (const toolbarRow& t : toolbars) window->addToolbar(mainWindow::tr(t.title), t.entries, t.visible);
    // The order of the rows matters. The -n at the head of a list counts back over the menus made
    // before it, so a row that is put in or taken out changes the n that later rows need. An empty
    // title is passed on as a null string.
    for (const menuRow& m : menus) window->addMenu(*m.title ? mainWindow::tr(m.title) : QString(), m.entries);
}

namespace commands {  // whose names these lists hold

// In this namespace the plain names mean commands: setup is the entry for a toolbar or menu here,
// not the setup whose showGrid the grid code reads.
static const QList<toolbarRow> viewerToolbars = {
    {"File Operations", shown, {openFile, screenshot, print, setup, quit}},
    {"Navigation Tools", shown, {up, down, left, right, 0, zoomIn, zoomOut, zoomFitAll, zoomMouse, gotoXY}},
    {"Cell Tools", shown, {cellList}},
};

// File goes before the menu that was made last before this table. Zoom counts two back, past File
// to that same menu, and so lands between them. The -1 of the first row thus needs a menu that
// exists before build runs.
static const QList<menuRow> viewerMenus = {
    {"File", {-1, openFile, 0, quit, 0, setup, recentFiles}},
    {"Zoom", {-2, left, right, up, down, 0, zoomMouse, zoomIn, zoomOut, zoomFitAll, gotoXY}},
    {"Help", {0, help, searchEntry, about, 0, whatsThis}},
};

// Toolbars and menus are separate lists. Here zoomInOut and saveSaveAs are single entries, where
// the menus have zoomIn, zoomOut, save and saveAs one by one, so a change in one table does not
// show in the other.
static const QList<toolbarRow> basicToolbars = {
    {"Drawing Tools", shown, {path, box, polygon, cell, text}},
    {"Select Tools", shown, {selectEdit}},
    {"Navigation Tools", shown, {zoomInOut, zoomMouse}},
    {"Grid Tools", hidden, {gridList, gridAutomatic, ruler}},
    {"File Operations", shown, {openFile, saveSaveAs, 0, setup}},
    {"Cell Tools", shown, {cellList, 0, undo, redo}},
};

// By their -n the menus come to stand as File, Select, Zoom, Cell, Draw. Select goes before Draw,
// Cell two back before Draw as well, File two back before Select, and Zoom two back before Cell.
static const QList<menuRow> basicMenus = {
    {"Draw",
     {-1, path, box, polygon, cell, cellarray, text, 0, copy, move, rotate, mirror, 0, deleteSelection, properties}},
    {"Select", {-1, selectEdit, 0, pselect, fselect, cselect, 0, pdeselect, fdeselect, cdeselect}},
    {"Cell", {-2, cellFromList, cellname, newCell, deleteCell, 0, undo, redo}},
    {"File", {-2, openFile, save, saveAs, 0, screenshot, print, 0, quit, 0, setup, recentFiles}},
    {"Zoom",
     {
         -2, zoomMouse, zoomFitAll, gotoXY, 0, setGrid, ruler, 0,
         submenu(13006, {left, right, up, down}),                  // Navigation Shortcuts
         submenu(13010, {gridFiner, gridCoarser, gridAutomatic}),  // Grid Shortcuts
         submenu(13009, {zoomIn, zoomOut}),                        // Zoom Shortcuts
     }},
    {"Help", {0, help, searchEntry, about, 0, whatsThis}},
};

// No dropDown is used here, so each number is a command, a separator or one of the lists named in
// special. Commands that share a button in the full interface, such as merge, have a plain one.
static const QList<toolbarRow> reducedToolbars = {
    {"Drawing Tools", shown, {path, box, polygon, cell, cellarray, text}},
    {"Edit Tools", hidden, {copy, move, rotate, mirror, 0, moveToLayer, merge, cut, deleteSelection, 0, properties}},
    {"Select Tools", shown, {selectEdit}},
    {"Select Tools 2", hidden, {pselectPdeselect, fselectFdeselect, cselectCdeselect}},
    {"Navigation Tools", shown, {zoomInOut, zoomMouse}},
    {"File Operations", shown, {openFileImportFile, saveSaveAs, 0, setup}},
    {"Grid Tools", hidden, {gridList, gridFiner, gridCoarser, gridAutomatic, showGrid}},
    {"Cell Tools", shown, {cellList, 0, undo, redo}},
    {"Snap Tools", shown, {snapToGrid, snapToPoint}},
    {"Utilities", hidden, {scale, sizeadjust, circle, circleEllipse, clipboardCopy, paste, ruler, area}},
    {"Boolean Tools", hidden, {setA, setB, 0, aPlusB, aMultiB, aMinusB, bMinusA, aExorB}},
};

// Utilities begins with a positive number, the count 9 of its first submenu with the separator
// included, so it has no position to go to. It still counts as a menu, which is why Zoom needs -3
// to get before Cell where the basic interface has -2. A submenu counts all numbers of those
// inside it: the one titled 13005 holds runs of 6, 6 and 5 and begins with 17.
static const QList<menuRow> reducedMenus = {
    {"Draw",
     {-1, path, box, polygon, cell, cellarray, text, 0, copy, move, rotate, mirror, 0, moveToLayer, merge, cut,
      deleteSelection, 0, properties}},
    {"Select",
     {
         -1, selectEdit, selectAll, deselectAll, invertSelection,
         submenu(13003, {pselect, fselect, cselect, 0, pdeselect, fdeselect, cdeselect}),  // Fine Select
     }},
    {"Cell", {-2, cellFromList, cellname, newCell, deleteCell, cellFlat, groupSimple, 0, undo, redo}},
    {"File", {-2, newWindow, openFile, attachFile, save, saveAs, 0, screenshot, print, 0, quit, recentFiles}},
    {"Utilities",
     {submenu(sizeadjust, {movePoint, moveEdge, insertPolygonPoint, 0, scale, sizeadjust, snapShapes, roundElements,
                           removeSmallEdges}),  // Adjust Utilities
      submenu(bMinusA,
              {// Boolean Tools
               setA, setB, 0, aPlusB, aMultiB, aMinusB, bMinusA, aExorB, 0, aPlusBDel, aMultiBDel, aMinusBDel,
               aMinusBDelA, bMinusADel, bMinusADelB, aExorBDel}),
      submenu(spiral, {circle, circleEllipse, circleFit, sector, polygonArc, 0, arc, spiral, bezier2nd,
                       bezier3rd}),                    // Circular Utilities
      submenu(clipboardCopy, {clipboardCopy, paste}),  // Clipboard
      submenu(convertToPolygon, {convertToBox, convertToPolygon, convertToCircle, convertToPath, convertToLines,
                                 closedPathToPolygon}),                                        // Convert Utilities
      submenu(ruler, {ruler, angle, area, layerDensity, length, elementSize, lengthElement}),  // Measurement Tools
      submenu(13005,
              {
                  // Shortcuts
                  submenu(13006, {left, right, up, down}),                            // Navigation
                  submenu(13010, {gridFiner, gridCoarser, gridAutomatic, showGrid}),  // Grid
                  submenu(13009, {zoomIn, zoomOut, zoomOneToOne}),                    // Zoom
              }),
      0, setup}},
    {"Zoom",
     {
         -3, zoomMouse, zoomFitAll, gotoXY, 0, setGrid, submenu(snapToGrid, {snapToGrid, snapToPoint}),  // Snapping
     }},
    {"Help", {0, help, searchEntry, about, releaseNotesEntry, 0, whatsThis}},
};

static QList<toolbarRow> fullToolbars() {
    // recordingNext must stay in front of the button for startMacroRecording: a drop-down button
    // put between them would be taken for the one that records. Buttons with -1 at the end, such
    // as the one for merge and mergeSelectToLayer, start without a current command.
    return {
        {"Drawing Tools", shown, {path, box, polygon, cell, cellarray, text}},
        {"Edit Tools",
         hidden,
         {dropDown(copy, {copy, copyBy}, 0), dropDown(move, {move, moveBy, movePoint, moveX, moveY}, 0), rotate, mirror,
          0, dropDown(moveToLayerIcon, {moveToLayer, copyToLayer}, -1),
          dropDown(mergeSelectToLayer, {merge, mergeSelectToLayer}, -1), cut, deleteSelection, 0, properties}},
        {"Select Tools", shown, {selectEdit}},
        {"Select Tools 2",
         hidden,
         {pselectPdeselect, fselectFdeselect, cselectCdeselect, 0, selectEdit, selectAllSelectVisibleDeselectAll,
          invertSelection,
          dropDown(specialSelectIcon,
                   {pathSelect, boxSelect, polygonSelect, textSelect, selectActiveLayer, pathDeselect, boxDeselect,
                    polygonDeselect, textDeselect, deselectActiveLayer},
                   -1)}},
        {"Navigation Tools", shown, {zoomInOut, zoomMouse}},
        {"File Operations", shown, {openFileImportFile, saveSaveAs, 0, setup, schematic, notewerk}},
        {"Cell Tools", shown, {cellList, 0, undo, redo}},
        {"Cell Tools 2",
         hidden,
         {selectCellGraphicalCellUp, cellUp, previousCell, setCellOrigin,
          dropDown(cellFlat, {cellFlat, cellFlatMultilevel}, 0),
          dropDown(group, {groupSimple, group, groupStructure, groupGlobal}, 1)}},
        {"Snap Tools",
         shown,
         {snapToGrid, snapToPoint, snapToLine, snapToMiddleOfLine, snapToCenter, snapToIntersection}},
        {"Adjust Utilities",
         hidden,
         {movePoint, moveEdge, insertPolygonPoint, scale, sizeadjust, snapShapes, roundElements, removeSmallEdges}},
        {"Align Utilities",
         hidden,
         {alignToCenter, alignToXCenter, alignToYCenter, centerInXY, centerInX, centerInY, alignLeft, alignRight,
          alignTop, alignBottom, alignToValue}},
        {"Barcode Tools", hidden, {code39, code39Mod43, code128, code128A, code128B, code128C, datamatrix, qrCode}},
        {"Boolean Tools", hidden, {setA,        setB,      0,         aPlusB,     aMultiB,    aMinusB,     bMinusA,
                                   aExorB,      0,         aPlusBDel, aMultiBDel, aMinusBDel, aMinusBDelA, bMinusADel,
                                   bMinusADelB, aExorBDel, 0,         setLayerA,  setLayerB,  boolOnLayer}},
        {"Circular Utilities",
         hidden,
         {circle, circleEllipse, circleFit, sector, polygonArc, 0, arc, spiral, bezier2nd, bezier3rd}},
        {"Grid Tools", hidden, {gridList, gridFiner, gridCoarser, gridAutomatic, showGrid}},
        {"Measurement Tools", hidden, {ruler, angle, area, layerDensity, length, elementSize, lengthElement}},
        {"Macro Tools",
         hidden,
         {recordingNext, dropDown(startMacroRecording, {startMacroRecording, stopMacroRecording}, 0), executeMacro,
          editMacro}},
    };
}

// barcodes goes into Utilities as it comes, between the submenus for aligning and for Boolean
// operations. No count or title is put in front of it here, so the list must bring its own. An
// empty one leaves no gap.
static QList<menuRow> fullMenus(const entryList& barcodes) {
    // With disable3d the list is empty and vanishes from Utilities without a separator left over.
    // Otherwise it is a run of 8 numbers: the count 6, the title renderAll and six commands, of
    // which renderAll is one again.
    const entryList view3d =
        project::disable3d ? entryList{}
                           : submenu(renderAll, {renderAll, renderView, renderSelect, offHide, export3D, setup3D});
    // In the row without a title the leading 0 is the number of the menu to join, not a separator.
    // Zoom counts back over Utilities and File to Cell, so a new row between Cell and Zoom needs a
    // larger n there. A command used as a title need not be among the entries: cellFromList names
    // a submenu that does not contain it.
    return {
        {"Draw",
         {-1,
          path,
          box,
          polygon,
          cell,
          cellarray,
          text,
          0,
          copy,
          move,
          rotate,
          mirror,
          0,
          moveToLayer,
          copyToLayer,
          merge,
          mergeSelectToLayer,
          cut,
          deleteSelection,
          0,
          properties}},
        {"Select",
         {
             -1, selectEdit, selectAll, selectVisible, deselectAll, invertSelection, 0,
             submenu(13003, {pselect, fselect, cselect, 0, pdeselect, fdeselect, cdeselect}),  // Fine Select
             submenu(13000, {pathSelect, pathDeselect, boxSelect, boxDeselect, polygonSelect, polygonDeselect,
                             textSelect, textDeselect, selectActiveLayer, deselectActiveLayer, selectCellByName,
                             selectLabeledShapes}),  // Special Select
         }},
        {"Cell",
         {-2, cellFromList,
          submenu(13004, {cellUp, cellFromPicture, previousCell, 0, moveCellLeft, moveCellRight, moveCellUp,
                          moveCellDown}),  // Edit In Place
          cellname, newCell, deleteCell, flatDialog, groupDialog, 0, undo, redo}},
        {"File",
         {-2, newWindow, openFile, attachFile, updateCells, save, saveAs, 0, screenshot, print, 0, nextRazive,
          closeDesign, quit, recentFiles}},
        {"Utilities",
         {submenu(sizeadjust, {movePoint, moveEdge, insertPolygonPoint, 0, scale, sizeadjust, snapShapes,
                               roundElements}),  // Adjust Utilities
          submenu(alignToCenter, {alignToCenter, alignToXCenter, alignToYCenter, centerInXY, centerInX, centerInY,
                                  alignLeft, alignRight, alignTop, alignBottom, alignToValue}),  // Align Utilities
          barcodes,
          submenu(bMinusA,
                  {// Boolean Tools
                   setA,        setB,      0,         aPlusB,     aMultiB,    aMinusB,     bMinusA,
                   aExorB,      0,         aPlusBDel, aMultiBDel, aMinusBDel, aMinusBDelA, bMinusADel,
                   bMinusADelB, aExorBDel, 0,         setLayerA,  setLayerB,  boolOnLayer}),
          submenu(cellFromList, {setCellOrigin, copyCurrentCell, extractCurrentCell, stripUnneeded, stripEmptyCells,
                                 compareCell}),  // Cell Tools
          submenu(spiral, {circle, circleEllipse, circleFit, sector, polygonArc, 0, arc, spiral, bezier2nd,
                           bezier3rd}),                    // Circular Utilities
          submenu(clipboardCopy, {clipboardCopy, paste}),  // Clipboard
          submenu(convertToPolygon, {convertToBox, convertToPolygon, convertToCircle, convertToPath, convertToLines,
                                     closedPathToPolygon}),  // Convert Utilities
          submenu(minimumDistance,
                  {
                      // DRC Tools
                      drcSetup,
                      0,
                      minimumSize,
                      overlappingElements,
                      minimumElementDistance,
                      minimumDistance,
                      minimumDistanceOrOverlap,
                      inside,
                      enclosure,
                      minimumOverlap,
                      overlapDistance,
                      layerCombination,
                      onGrid,
                      noHoles,
                      minimumNotches,
                      angleCheck,
                      dimensionCheck,
                      areaCheck,
                      perimeterCheck,
                      densityCheck,
                      selfIntersection,
                      submenu(13011, {noElement, noPath, noBox, noPolygon, noText, noCircle, onlyCircle, onlyRectangle,
                                      noZeroWidth}),  // Shape Checks
                  }),
          submenu(copyCurrentCell, {sizeLayer, deleteLayer, extractLayer, separateLayer, mapLayer, removeOverlap,
                                    removeCellArrays, removeNotOrthogonalReferences, removeScaledReferences, deleteText,
                                    deleteZeroWidthPath}),  // Global Tools
          submenu(startMacroRecording, {startMacroRecording, stopMacroRecording, executeMacro, editMacro, updateMacros,
                                        generateViewMacro}),                                       // Macros
          submenu(ruler, {ruler, angle, area, layerDensity, length, elementSize, lengthElement}),  // Measurement Tools
          submenu(13002,
                  {// Misc
                   setBackgroundImage, electricalExtraction, crossSection, 0, cropWithSelection, punchWithSelection,
                   searchPattern, showStatistic, densityFill, 0, libraryManager,
                   submenu(13005,
                           {
                               // Shortcuts
                               submenu(13006, {left, right, up, down}),                            // Navigation
                               submenu(13008, {copyBy, moveBy, moveX, moveY}),                     // Draw
                               submenu(13010, {gridFiner, gridCoarser, gridAutomatic, showGrid}),  // Grid
                               submenu(13007, {cellFlat, cellFlatMultilevel, groupSimple, group, groupStructure,
                                               groupGlobal}),                    // Group
                               submenu(13009, {zoomIn, zoomOut, zoomOneToOne}),  // Zoom
                           })}),
          submenu(13001, {schematic, setPlaceMode, setRouteMode, buildConnections, setNodeMode,
                          raziveVerusSchematic}),  // Netlist Tools
          submenu(aboutOpenAccess, {loadOpenAccessView, loadOpenAccessNetlist, showOpenAccessViewParameter, 0,
                                    setWorkingLibrary, createRegisterLibrary, 0, aboutOpenAccess}),
          submenu(removeSmallEdges, {removeSmallEdges, modifyCorners, insertSlots, separateHoles, convertToMesh,
                                     fracture, stripIdenticalElements}),  // Shape Utilities
          view3d,
          debugMenu,
          0,
          setup}},
        {"Zoom",
         {
             -3, zoomMouse, zoomFitAll, zoomFitSelection, gotoXY, 0, setGrid,
             submenu(snapToGrid, {snapToGrid, snapToPoint, snapToLine, snapToMiddleOfLine, snapToCenter,
                                  snapToIntersection}),  // Snapping
         }},
        {"",
         {
             0, layerManager,
             submenu(layerVisibilityToggle, {hideUnusedLayers, hideCurrentUnusedLayers, setActiveLayer,
                                             layerVisibilityToggle, hideOtherLayer, showAllLayer}),  // Layer Setup
         }},
        {"Help", {0, help, searchEntry, about, releaseNotesEntry, 0, whatsThis}},
    };
}

}  // namespace commands

void razive::guiSetupViewer() {
    build(this, commands::viewerToolbars, commands::viewerMenus);
    // The viewer's toolbars hold both commands and its menus neither, so they are added to the
    // window one by one.
    for (int id : {commands::screenshot, commands::print}) addCommand(id, this);  // in no menu
    drawing->setDetailLevelAuto();
    drawing->setDefaultMode(200);
}

void razive::guiSetupBasic() {
    build(this, commands::basicToolbars, commands::basicMenus);
    drawing->setDetailLevelAuto();
    // The mouse help depends on project::defaultGui here as in the reduced and full setups; the
    // viewer does not add it at all.
    if (!project::defaultGui) addMouseHelp();
}

void razive::guiSetupReduced() {
    build(this, commands::reducedToolbars, commands::reducedMenus);
    drawing->setDetailLevelAuto();
    if (!project::defaultGui) addMouseHelp();
}

void razive::guiSetupFull() {
    // Starts empty and takes the entries of barcodeTool, which must be there before fullMenus puts
    // its lists together.
    entryList barcodes{};
    barcodes.append(barcodeTool->menu());
    build(this, commands::fullToolbars(), commands::fullMenus(barcodes));
    addCommandLineDock();
    // The docks are set up after the toolbars and menus but before the return below, so a window
    // has them with project::defaultGui too.
    drcTool->initDock();
    netlistTool->initDock();
    backgroundTool->initDock();
    extractionTool->initDock();
    drawing->setDetailLevelAuto();
    // What is needed with project::defaultGui as well belongs above this line. The macros are
    // added in this setup alone.
    if (project::defaultGui) return;
    addMouseHelp();
    addMacros();
}
