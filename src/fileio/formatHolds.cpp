#include "fileio/formatHolds.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementRuns.h"
#include "database/errorMark.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/describedCells.h"
#include "render/dots.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <algorithm>
#include <array>

namespace {

enum class part { shape, text, look };  // how a text looks is nothing that a mask lacks

struct detail {
    bool formatHolds::*held;
    const char* loss;
    bool (*isIn)(element*);
    part of = part::shape;
};

// Higher numbers are those of nodes, which no file keeps: the connections find them again. Markers of rule checks are
// also known by their names.
bool isLasting(const propertyItem& p) { return (!p.isNum() || p.getNum() <= 32767) && !isErrorMark(p); }

// The readers give a text the size and the alignment of the settings where a file has none. Negative sizes are those on
// the screen, which a magnification doesn't change.
bool hasOwnSize(const txt* t) {
    return letterSize(t) != setup::defaultTextWidth || (letterSize(t) > 0 && t->trans->magnification != 1);
}

constexpr detail details[] = {
    {&formatHolds::datatypes, QT_TRANSLATE_NOOP("formatHolds", "Datatypes can not be saved in this format."),
     [](element* e) { return e->datatype != 0; }},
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
     part::text},
    {&formatHolds::textSizes, QT_TRANSLATE_NOOP("formatHolds", "Text sizes can not be saved in this format."),
     [](element* e) { return e->isText() && letterSize(e->getText()) > 0 && hasOwnSize(e->getText()); }, part::look},
    {&formatHolds::screenSizes, QT_TRANSLATE_NOOP("formatHolds", "Text sizes can not be saved in this format."),
     [](element* e) { return e->isText() && letterSize(e->getText()) <= 0 && hasOwnSize(e->getText()); }, part::look},
    {&formatHolds::textAngles, QT_TRANSLATE_NOOP("formatHolds", "Text angles can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->trans->angle != 0; }, part::look},
    {&formatHolds::mirroredTexts, QT_TRANSLATE_NOOP("formatHolds", "Mirrored texts can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->trans->mirror_x; }, part::look},
    {&formatHolds::textAlignments, QT_TRANSLATE_NOOP("formatHolds", "Text alignments can not be saved in this format."),
     [](element* e) { return e->isText() && e->getText()->presentation != setup::defaultTextPresentation; },
     part::look},
};

}  // namespace

void formatHolds::reportLosses(layoutDesign* design, errorreport* report) const {
    if (isComplete) return;
    std::vector<const detail*> missing;
    for (const detail& d : details)
        if (!(this->*d.held) && (texts || d.of == part::shape)) missing.push_back(&d);
    if (missing.empty()) return;
    using counts = std::array<int, std::size(details)>;
    const auto count = [&missing](counts& found, element* e) {
        for (std::size_t i = 0; i < missing.size(); ++i) found[i] += missing[i]->isIn(e);
    };
    const QSet<cell*> unsaved = cells ? QSet<cell*>() : design->cellsOutside(design->currentCell);
    for (cell* c : cellWalk(design->firstCell)) {
        if (unsaved.contains(c) || describedCells::isDescription(c) || design->markers.hasPlaced(c)) continue;
        for (const counts& found : gatherInRuns<counts>(c->firstElement, count))
            for (std::size_t i = 0; i < missing.size(); ++i) {
                if (!found[i]) continue;
                const QString loss = QCoreApplication::translate("formatHolds", missing[i]->loss);
                const bool isLook = missing[i]->of == part::look;
                const severity::level rang = isLook ? severity::warning : severity::error;
                isLook ? report->addItem(loss, rang, c->cellName) : report->addLoss(loss, c->cellName, rang);
                report->addItem(loss, rang, {}, found[i] - 1);  // the others of the cell
            }
    }
}
