/*
 * Carries the content of a schematic window to the outside: netlists, a block for other sheets,
 * the layout window, printer, pictures and OpenAccess. Methods that change the design do so inside
 * haveSheets() or whenFree(), while printing and pictures hold the read lock through
 * whileReading(). Turning a sheet into a block compares its pins before and after, so that wires
 * that have lost theirs are reported.
 */
#include "app/project.h"
#include "app/statusMessages.h"
#include "components/component.h"
#include "components/components.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "fileio/filedialog.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "openaccess/oaAPI.h"
#include "render/paintPixmapThread.h"
#include "schematic/canvas/blocks.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QPrintDialog>
#include <QPrinter>

// What leaves the window: netlists, the layout beside it, pages and pictures.

// --- Netlists ---

QString schematic::generateNetList(QString format) { return drawing->generateNetList(format, filename); }

void schematic::saveNetList(QString file, QString type) {
    if (!drawing->saveNetList(file, type, filename)) return;
    // The notice that saving the netlist has left behind goes in front of the message, with a full
    // stop only if there is one.
    const QString notice = lastNotice();
    messages->tell((notice.isEmpty() ? notice : notice + ". ") +
                   netListModule::tr("Netlist saved as %1: %2").arg(type, file));
}

void schematic::updateNetlistGui() {
    haveSheets(*drawing, [this] { drawing->updateNetlist(); });
}

// Their names and places. Global ones have no wires.
static QMultiHash<QString, QPoint> pinsOf(const component* c) {
    QMultiHash<QString, QPoint> pins;
    // Without a component or a symbol there are no pins, so a sheet that becomes a block for the
    // first time has none that could have moved.
    if (const auto picture = c ? c->getSymbol() : nullptr)
        for (const sElement* e : picture->elements())
            if (e->isPortOrBusport() && !e->isGlobal()) pins.insert(e->getParameter("name"), e->getPoint());
    return pins;
}

// Whether a wire ends at nothing now, or at another pin. One that has another name is the same.
static bool haveMoved(const QMultiHash<QString, QPoint>& before, const QMultiHash<QString, QPoint>& now) {
    // If A was at 0,0 and is now at 10,0, it has moved. If A is gone but B is at 0,0, the wire
    // still ends at a pin. Pins that are only new are not looked at, as no wire ended there.
    for (const auto& [name, place] : before.asKeyValueRange())
        if (now.contains(name) ? !now.contains(name, place) : !now.values().contains(place)) return true;
    return false;
}

// The wires stay where they are when pins move. Labels that nobody has moved make room for new pins.
static void makeBlock(schematicDisplay* drawing, errorreport* report) {
    // Taken before useAsComponent() below, which changes the pins that are to be compared.
    const auto before = pinsOf(drawing->currentSheet->subComponent);
    QList<componentPlacement*> labelled = placementsOf(drawing->currentSheet->subComponent, *drawing);
    // A label at its usual place counts as untouched. The usual place is asked for again after the
    // change, when it fits the new pins; labels moved by hand are left alone.
    labelled.removeIf([](const componentPlacement* p) { return p->labelOffset != p->usualLabelOffset(); });
    drawing->currentSheet->useAsComponent();
    for (componentPlacement* p : std::as_const(labelled)) p->labelOffset = p->usualLabelOffset();
    // Read again, because the sheet may have had no component before the call.
    const component* const block = drawing->currentSheet->subComponent;
    if (haveMoved(before, pinsOf(block)))
        for (const QString& device : placesOf(block, *drawing))
            report->addItem(schematic::tr("Pins have moved: check the wires of the block."), severity::error, device);
    netlistGaps gaps;
    gaps.comparePins(drawing->currentSheet);
    schematicDisplay::addGaps(gaps, report);
    drawing->nameBlocks();
    drawing->updateNetlist();  // its pins may have moved where it is placed
    drawing->setModifyChanged();
}

void schematic::useAsComponent() {
    errorreport report;
    report.setTitle(QObject::tr("Use as Component"));
    // When the sheets can't be had, nothing was changed and no report is shown.
    if (!haveSheets(*drawing, [&] { makeBlock(drawing, &report); })) return;
    const component* const block = drawing->currentSheet->subComponent;
    if (const QString kept = keptByLibrary(block); !kept.isEmpty())
        messages->tell(kept);
    else if (block)
        messages->tell(tr("Component %1 of the library %2 can be placed.").arg(block->getName(), block->getLibrary()));
    report.showReport();
}

// --- The layout ---

void schematic::toRazive(razive* window) {
    if (onGuiThread()) window->setTitle(tr("Maskwerk: Schematic ") + drawing->currentSheet->sheetName);
    cell* target = window->drawing->currentCell;
    const QString name = tr("Schematic_") + drawing->currentSheet->sheetName;
    target->cellName.clear();  // one that is copied there again keeps its name
    // A name that another cell has gets an underscore and whatever freeName() adds to it.
    target->cellName = window->drawing->existCellname(name) ? window->drawing->freeName(name + '_') : name;
    emit window->drawing->cellsChange();
    const int count = layers::displayedCount();
    // The last two displayed layers take the colors of wires and buses: of 10, number 9 is for
    // wires and 8 for buses. With two or fewer none would be left for the rest, and the cell stays
    // empty.
    if (count <= 2) return;
    const layersOfDesign::atWork own(*window->drawing, layersOfDesign::work::receive);
    for (auto [n, color] : {std::pair<int, QColor>(count - 1, setup::wireColor), {count - 2, setup::busColor}})
        layers::num[n].setColor(color.red(), color.green(), color.blue());
    drawing->currentSheet->toRazive(target);
}

void schematic::toRazive() {
    razive* window = project::newRazive(viewModeType::configured);
    if (!window) return;
    // If the sheets are busy the new layout window is shown all the same, without the schematic in
    // it.
    if (drawing->mutexReadGuiTryLock()) {
        toRazive(window);
        drawing->mutexReadUnlock();
    }
    window->drawing->scaleFull();
    window->doShow();
}

void schematic::openRazive() {
    razive* partner = project::getRazive(this);
    if (!partner) return;
    haveSheets(*drawing, [&] {
        // The netlist is brought up to date before the layout window turns to the cell of this
        // sheet.
        drawing->updateNetlist();
        partner->drawing->forceCellGui(drawing->currentSheet->sheetName);
    });
    partner->doShow();
    partner->setFocus(Qt::OtherFocusReason);
    partner->raise();
}

// --- Pages and pictures ---

void schematic::print() {
    initPrinter();
    if (QPrintDialog(printer, this).exec() != QDialog::Accepted) return;
    if (drawing->print(printer)) return;
    // Only a failed print drops the printer; a cancelled dialog leaves it for the next time.
    forgetPrinter();
    messages->tell(tr("The page could not be printed."));
}

void schematic::screenshot() {
    const QString file = filedialog::getImageFileName(tr("screenshot save dialog"));
    if (file.isEmpty()) return messages->tell(razive::tr("Saving aborted."));
    // Asked before the picture is made, so that a format that can't be written costs no work.
    if (const QString refusal = filedialog::noPicture(file); !refusal.isEmpty())
        return messages->tell(refusal + ". " + razive::tr("Save As writes SVG."));
    const QString reason = saveWhole(file, drawing->paintThread->wholePicture(), filedialog::imageFormat(file));
    // Success is the null string, not merely an empty one: a failure without a text is still told
    // as a failure.
    messages->tell(reason.isNull() ? razive::tr("File %1 saved").arg(file)
                                   : tr("File %1 can not be written.").arg(file) + ' ' + reason);
}

static void whileReading(schematic* window, void (schematic::*work)()) {
    // Returns without a message when the sheets are busy. Otherwise the lock is held until the
    // work and its dialogs have ended.
    if (!window->drawing->mutexReadGuiTryLock()) return;
    (window->*work)();
    window->drawing->mutexReadUnlock();
}

void schematic::printGui() { whileReading(this, &schematic::print); }
void schematic::screenshotGui() { whileReading(this, &schematic::screenshot); }

// --- OpenAccess ---

void schematic::oaChooseViewGui() {
    QString library, cellName, view;
    // Nothing is opened if the choice is cancelled. A view that was read only in part counts as
    // opened.
    if (oaAPI::getView(&library, &cellName, &view))
        whenFree([&] { return drawing->openView(library, cellName, view) != fileResult::failed; });
}

// Saving writes there from now on.
void schematic::oaChooseWorkingLibrary() {
    const QString library = oaAPI::getLib();
    if (library.isEmpty()) return;
    filename = library + ".oa";
    setTitle(filename);
}

void schematic::oaShowCellInfo() {
    QList<propertyItem> properties = drawing->currentSheet->properties;  // a script may delete the sheet meanwhile
    const QString name = drawing->currentSheet->sheetName;
    if (!oaAPI::showCellInfo(&properties)) return;
    haveSheets(*drawing, [&] {
        // Looked up by the name kept from before the dialog, since a pointer to the sheet might no
        // longer be valid. If it is gone, nothing is changed.
        sheet* const s = drawing->findSheet(name);
        if (!s) return;
        s->leaveLibrary();
        drawing->nameBlocks();
        drawing->setModifyChanged();
    });
}
