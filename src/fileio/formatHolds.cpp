/*
 * Finds what a layout has that the chosen format can't hold, and reports it by cell. The table
 * pairs flags of formatHolds with a message and a test for one element. reportLosses() keeps the
 * rows whose flag is false, counts their hits in the cells that matter for the file, and passes
 * the counts to the report. When no row is left, no element is looked at.
 */
#include "fileio/formatHolds.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementRuns.h"
#include "database/errorMark.h"
#include "database/reference.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/savedDescriptions.h"
#include "layers/layers.h"
#include "render/dots.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <algorithm>
#include <array>

namespace {

// One row of the table: held points to the flag to read, and isIn tells whether an element has the
// detail. Rows with ofText matter only when the format holds texts at all; otherwise the loss of
// the text itself is already reported.
struct detail {
    bool formatHolds::*held;
    const char* loss;
    bool (*isIn)(element*);
    bool ofText = false;
};

// Higher numbers are those of nodes, which no file keeps: the connections find them again. Markers of rule checks are
// also known by their names.
bool isLasting(const propertyItem& p) { return (!p.isNum() || p.getNum() <= 32767) && !isErrorMark(p); }

// The readers give a text the size and the alignment of the settings where a file has none. Negative sizes are those on
// the screen, which a magnification doesn't change.
bool hasOwnSize(const txt* t) {
    // A positive size equal to the default still counts when the text is magnified: with a default
    // of 1000, a text of 1000 magnified by 2 has its own size, one magnified by 1 doesn't.
    return letterSize(t) != setup::defaultTextWidth || (letterSize(t) > 0 && t->trans->magnification != 1);
}

// With a layer mapping, masks get the datatype of the layer, whatever the shape has.
bool hasOwnDatatype(const element* e) {
    // Datatype 0 never counts. With the mapping on and 5 as the datatype of the layer, a shape of
    // datatype 5 loses nothing, one of 6 does.
    return e->datatype != 0 && !(setup::mapsLayers() && layers::at(e->layerNum).mapToDatatype == e->datatype);
}

// The rows of textSizes and screenSizes share their message but exclude each other by the sign of
// the size, so a text is counted by at most one of them.
constexpr detail details[] = {
    {&formatHolds::datatypes, QT_TRANSLATE_NOOP("formatHolds", "Datatypes can not be saved in this format."),
     [](element* e) { return hasOwnDatatype(e); }},
    {&formatHolds::properties, QT_TRANSLATE_NOOP("formatHolds", "Properties can not be saved in this format."),
     [](element* e) {
         return !e->properties.isEmpty() && std::any_of(e->properties.begin(), e->properties.end(), isLasting);
     }},
    {&formatHolds::roundEnds, QT_TRANSLATE_NOOP("formatHolds", "Round path ends can not be saved in this format."),
     [](element* e) { return e->getCap() == 1 && e->getWidth() != 0; }},
    {&formatHolds::texts, QT_TRANSLATE_NOOP("formatHolds", "Texts can not be saved in this format."),
     [](element* e) { return e->isText(); }},
    {&formatHolds::textLines, QT_TRANSLATE_NOOP("formatHolds", "Line breaks can not be saved in texts of this format."),
     [](element* e) {
         return e->isText() && (e->getText()->name->contains('\n') || e->getText()->name->contains('\r'));
     },
     true},
    {&formatHolds::textSizes, QT_TRANSLATE_NOOP("formatHolds", "Text sizes can not be saved in this format."),
     [](element* e) { return e->isText() && letterSize(e->getText()) > 0 && hasOwnSize(e->getText()); }, true},
    {&formatHolds::screenSizes, QT_TRANSLATE_NOOP("formatHolds", "Text sizes can not be saved in this format."),
     [](element* e) { return e->isText() && letterSize(e->getText()) <= 0 && hasOwnSize(e->getText()); }, true},
    {&formatHolds::textAngles, QT_TRANSLATE_NOOP("formatHolds", "Text angles can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->trans->angle != 0; }, true},
    {&formatHolds::mirroredTexts, QT_TRANSLATE_NOOP("formatHolds", "Mirrored texts can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->trans->mirror_x; }, true},
    {&formatHolds::textAlignments, QT_TRANSLATE_NOOP("formatHolds", "Text alignments can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->presentation != setup::defaultTextPresentation; }, true},
};

}  // namespace

void formatHolds::reportLosses(layoutDesign* design, errorreport* report) const {
    if (isComplete) return;
    // Made only for what it reports, and before the return below, which would skip it when no row
    // of the table is missing.
    if (cells && !descriptions) savedDescriptions(*design, descriptionFormat::none, report);
    std::vector<const detail*> missing;
    for (const detail& d : details)
        if (!(this->*d.held) && (texts || !d.ofText)) missing.push_back(&d);
    if (missing.empty()) return;
    using counts = std::array<int, std::size(details)>;
    const auto count = [&missing](counts& found, element* e) {
        // The index is that of missing, not of details; the array has room for the case that every
        // row is missing.
        for (std::size_t i = 0; i < missing.size(); ++i) found[i] += missing[i]->isIn(e);
    };
    // A format that doesn't save all cells loses nothing in those outside the shown one, so they
    // are passed over.
    QSet<cell*> leftOut = cells ? QSet<cell*>() : design->cellsOutside(design->shownCell());
    if (cell* const shown = design->shownCell())
        for (const reference* r : design->markers.below(shown)) leftOut.insert(r->refCell);
    for (cell* c : cellWalk(design->firstCell)) {
        if (leftOut.contains(c) || design->markers.hasPlaced(c)) continue;
        for (const counts& found : gatherInRuns<counts>(c->firstElement, count))
            for (std::size_t i = 0; i < missing.size(); ++i) {
                if (!found[i]) continue;
                const QString loss = QCoreApplication::translate("formatHolds", missing[i]->loss);
                report->addLoss(loss, c->cellName);
                // addLoss() stands for the first hit and this for the rest: runs that found 3 and
                // 4 give 1 + 2 and 1 + 3, together 7.
                report->addItem(loss, severity::error, {}, found[i] - 1);  // the others of the cell
            }
    }
}
