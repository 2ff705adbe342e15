/*
 * Numbers the nodes of the current cell through connectBuilder, makes the netlists from them and
 * notes whether both still fit the drawing. renewConnections() only searches at first;
 * takeConnections() then drops the old state, writes the new one and calls extract(), which reads
 * the joints just stored. changeLevel tells how far the drawing has moved on since:
 * drawingChanged() raises it, a build sets it to 0 and forgetConnections() to 2. setShowNodeMode()
 * builds anew when checkConnect() finds the nodes missing or out of date.
 */
#include "app/guiWorkThread.h"
#include "app/workOperation.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "design/markerChange.h"
#include "design/undoSteps.h"
#include "extraction/outdatedDevices.h"
#include "fileio/fileFailure.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "netlist/connectBuilder.h"
#include "netlist/netListExtraction.h"
#include "netlist/netListModule.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QApplication>
#include <QScopeGuard>

// The connections of the layout, and the netlists that they make.

static const char* const recordedExtraction = "razive->netlistTool->extractNetList();";

void netListModule::drawingChanged(char level) {
    if (markerChange::isGoing()) return;
    if (level > 0) ageFindings();
    signed char known = changeLevel;
    // Raises changeLevel to level but never lowers it. A failed exchange loads the present value
    // into known, so the loop ends once another thread has stored as much: with 2 stored, a level
    // of 1 changes nothing.
    while (level > known && !changeLevel.compare_exchange_weak(known, level)) {
    }
}

// The layers that conduct, with what decides which of them meet.
static std::vector<int> technology() {
    // Three numbers for each layer in one flat list, so that a plain comparison with builtWith
    // notices any change of them.
    std::vector<int> found;
    for (int n = 0; n < layers::count; n++)
        if (const layer& l = layers::at(n); l.type != layerTypesType::none)
            found.insert(found.end(), {n, int(l.type), l.getTypeParameter(0)});
    return found;
}

bool netListModule::checkConnect() {
    if (setup::netlistAutotrigger && (changeLevel != 0 || builtWith != technology())) return false;
    constexpr int enough = 4;  // shapes may have been drawn since
    int unnumbered = 0;
    bool isEmpty = true;
    // Whichever comes first decides: one numbered element gives true, the fourth without a number
    // gives false. With one to three unnumbered ones and no other, buildMarker has the last word.
    for (element* e : drawing->currentCell->elements()) {
        isEmpty = false;
        if (e->depend() || layers::at(e->layerNum).type == layerTypesType::none) continue;
        if (e->getNode() >= 0) return true;
        if (++unnumbered == enough) return false;
    }
    return isEmpty || drawing->currentCell->buildMarker;
}

static QString connectionsToCheck(const connectBuilder& builder) {
    QString text;
    for (const auto& [a, b] : builder.conductorsThatMeet())
        text += (text.isEmpty() ? ": " : " ") +
                netListModule::tr("%1 and %2 join wherever they cross: no via layer lies between them.")
                    .arg(layers::at(a).getName(), layers::at(b).getName());
    return text;
}

// Runs before new numbers are written and after a failure, so that numbers, joints and netlists go
// together. Level 2 makes checkConnect() ask for a build while netlistAutotrigger is on.
void netListModule::forgetConnections() {
    deleteAllExtractedNetlists();
    drawing->firstCell->clearBuildMarker();
    drawing->firstCell->clearNode();
    drawing->noteWrites();
    drawing->joints = {};
    joiningTexts.clear();
    outdated.reset();
    changeLevel = 2;
}

void netListModule::buildConnect() { renewConnections(); }

bool netListModule::renewConnections() {
    QString reason;
    try {
        // find() leaves the design alone, so an abort during it passes through here with the old
        // connections still in place. Lack of memory, or false from find(), ends in
        // forgetConnections() below.
        connectBuilder builder(drawing->currentCell, drawing->markers.filter());
        if (builder.find()) {
            takeConnections(builder);
            const auto markers = drawing->markers.below(drawing->currentCell);
            QStringList lacking = drawing->remarks(markers, connectBuilder::technologyLayers());
            if (const QString mistake = mistakeOfGlobalNodes(); !mistake.isEmpty()) lacking << mistake;
            design().tell((QStringList{tr("build connectivity finished")} + lacking).join(", ") +
                          connectionsToCheck(builder));
            return true;
        }
    } catch (const std::bad_alloc& e) {
        reason = ' ' + fileFailure::textOf(e);
    }
    forgetConnections();
    design().tell(tr("Error: The connections could not be built.") + reason);
    return false;
}

// All of them, or none.
void netListModule::takeConnections(connectBuilder& found) {
    forgetConnections();
    // Whatever write() or extract() throws before dismiss() clears everything again, so no cell
    // keeps half of its numbers.
    auto giveUp = qScopeGuard([this] { forgetConnections(); });
    // After forgetConnections(), which sets 2, and before the writing, so that a change reported
    // from now on can raise it again.
    changeLevel = 0;
    drawing->steps->connected();
    builtWith = technology();
    found.write();
    drawing->joints = std::move(found.arrays);
    joiningTexts = std::move(found.joiningTexts);
    extract();
    giveUp.dismiss();
    drawing->macroAdd("razive->netlistTool->buildConnect();");
    drawing->macroAdd(recordedExtraction);
}

bool netListModule::isExtracted() {
    return extractedWith == components::getLibs() && netlists.find(netList::extracted, drawing->currentCell->cellName);
}

void netListModule::extract() {
    QStringList open = components::getLibs();
    // outdated is kept while the same libraries are open. The comparison has to come before
    // extractedWith takes the new list.
    if (open != extractedWith) outdated.reset();
    extractedWith = std::move(open);
    const designFolder folder(drawing->files.own());
    netListExtraction extraction(drawing->joints, drawing->markers, raziveWindow->currentFilename(),
                                 drawing->userunits);
    // The old netlists go only after the new ones are made; an exception in here leaves them as
    // they were.
    std::deque<netList> made = extraction.extract(drawing->currentCell);
    deleteAllExtractedNetlists();
    for (netList& list : made) netlists.add(std::move(list));
    setCurrentNetlist();
}

void netListModule::extractNetlist() {
    extract();
    if (const QString mistake = mistakeOfGlobalNodes(); !mistake.isEmpty()) emit drawing->message(mistake);
    drawing->macroAdd(recordedExtraction);
}

netList* netListModule::getExtractedNetList(QString name) {
    // An unknown name costs a full extraction of the current cell, and the second search can still
    // find nothing.
    if (netList* known = netlists.find(netList::extracted, name)) return known;
    extractNetlist();
    return netlists.find(netList::extracted, name);
}

// --- The commands ---

// With Shift alone the netlists are made anew from what is known.
void netListModule::buildConnectGui() {
    if (!raziveWindow->checkTechnologyLayer()) return;
    if (QApplication::keyboardModifiers() == Qt::ShiftModifier) {
        if (!lockChange()) return;
        extractNetlist();
        unlockChange();
        return rebuildGui();
    }
    startBuilding();
}

void netListModule::startBuilding() {
    raziveWindow->workThread->startOperation(operations::buildConnect, [this] {
        // Doesn't wait: while the mutex is held elsewhere, the request ends without a build or a
        // message.
        const std::unique_lock lock(netMutex, std::try_to_lock);
        if (!lock) return;
        design().tell(tr("build connectivity started"));
        buildConnect();
    });
}

// The mode is there at once; a large design has its nodes a little later.
void netListModule::setShowNodeMode() {
    drawing->setNodeMode();
    if (!lockChange()) return;
    const bool isCurrent = checkConnect();
    unlockChange();
    if (!isCurrent) startBuilding();
}
