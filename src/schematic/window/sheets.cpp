/*
 * Adds, renames and deletes the sheets of a window and then tells the selectors and listeners. The
 * slots for the user wrap the actual change in haveSheets and call sheetsUpdate only when that
 * returns true. sheetsUpdate copies the names from the sheet list under the read lock, refills the
 * selectors and emits the signals.
 */
#include "dialogs/question.h"
#include "app/statusMessages.h"
#include "schematic/canvas/blocks.h"
#include "schematic/changeSheet.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/window/sheetCombo.h"

#include <QInputDialog>

// The sheets of the window: names, the current one, and who hears of them.

void schematic::newSheet() {
    const QString name = drawing->freeName("noname_");
    sheet* next = drawing->addSheet()->thisSheet.get();
    next->sheetName = name;
    drawing->setSheet(next);
    drawing->setModifyChanged();
    drawing->updateCurrentNetlist();
}

void schematic::newSheetGui() {
    if (haveSheets(*drawing, [this] { newSheet(); })) sheetsUpdate();
}

void schematic::newSheetGui(QString name, QString text) {
    const bool done = haveSheets(*drawing, [&] {
        sheet* next = drawing->addSheet()->thisSheet.get();
        next->sheetName = drawing->freeName(name);
        // The sheet gets its name and its content before it becomes the current one.
        next->read(text);
        drawing->setSheet(next);
        drawing->setModifyChanged();
    });
    if (done) sheetsUpdate();
}

// --- Names ---

static void rename(schematic* window, const QString& name) {
    schematicDisplay* const drawing = window->drawing;
    // Without this, confirming the old name would find the current sheet itself and report it as a
    // duplicate.
    if (name == drawing->currentSheet->sheetName) return;
    if (drawing->existSheetname(name))
        return window->messages->tell(schematic::tr("There is a sheet %1 already.").arg(name));
    editSheet(*drawing, [&] { drawing->currentSheet->sheetName = name; });
}

void schematic::setSheetname() {
    bool accepted = false;
    const QString name = QInputDialog::getText(this, tr("Sheet Name"), tr("Enter Sheet Name"), QLineEdit::Normal,
                                               drawing->currentSheet->sheetName, &accepted);
    if (accepted && !name.isEmpty()) rename(this, name);
}

void schematic::setSheetnameGui() {
    if (haveSheets(*drawing, [this] { setSheetname(); })) sheetsUpdate();
}

void schematic::setCurrentSheetname(QString name) {
    // sheetsUpdate follows even when rename refuses the name, since the lambda doesn't report
    // that. The selector then shows the stored name again instead of the typed one.
    if (haveSheets(*drawing, [&] { rename(this, name); })) sheetsUpdate();
}

// --- Deleting ---

void schematic::deleteCurrentSheet() {
    QString text =
        tr("Do you want to delete the sheet %1? This can't be undone.").arg(drawing->currentSheet->sheetName);
    const component* const block = drawing->currentSheet->subComponent;
    const QStringList places = block ? placesOf(block, *drawing) : QStringList();
    // Of 25 places, the question lists the first ten.
    if (!places.isEmpty()) text += '\n' + tr("It is placed as %1").arg(places.mid(0, 10).join(", "));
    if (question(this, tr("Razive"), text, {tr("Yes"), tr("No")}, 1) != 0) return;
    drawing->deleteCurrentSheet();
    if (drawing->currentSheet->sheetName.isEmpty()) drawing->currentSheet->sheetName = "noname";  // it was the last one
}

void schematic::deleteCurrentSheetGui() {
    const bool done = haveSheets(*drawing, [this] {
        deleteCurrentSheet();
        drawing->updateCurrentNetlist();
    });
    if (!done) return;
    sheetsUpdate();
    drawing->scaleFull();
}

// --- Who hears of them ---

void schematic::sheetsUpdate() {
    // The name of a dynamic property of the window. It keeps the highest opening number from the
    // last call, so that a sheet list which came with a layout holds back newCurrentSheet once: if
    // 3 is stored and the list now has 4, this call is silent and the next one finds 4.
    static constexpr char known[] = "known opening";
    // When the lock isn't free, nothing changes: the selectors keep their old names until the next
    // call.
    if (!drawing->mutexReadTryLock()) return;
    QStringList names;
    int opening = 0;
    for (const sheetList* node = drawing->firstSheet; node; node = node->nextSheet) {
        names += node->thisSheet->sheetName;
        opening = std::max(opening, node->opening);
    }
    const bool haveComeWithLayout = drawing->cameWithLayout && property(known) != opening;
    setProperty(known, opening);
    const QString current = drawing->currentSheet->sheetName;
    // All that is needed from the list has been copied, so the widgets and the slots of the
    // signals run without this lock.
    drawing->mutexReadUnlock();
    names.sort();
    // Has to be read before the selectors are cleared. Without a selector it equals the current
    // name, and newCurrentSheet isn't emitted.
    const QString before = sheetSelector ? sheetSelector->currentText() : current;
    for (sheetCombo* selector : findChildren<sheetCombo*>()) {  // scripts add more
        selector->clear();
        selector->addItems(names);
        selector->setCurrentIndex(int(names.indexOf(current)));
    }
    emit sheetsChanged(names, current);
    drawing->announcedSheet = current;
    if (current != before && !haveComeWithLayout) emit newCurrentSheet(current);  // that opens with a cell of its own
}

void schematic::guiUpdate() { sheetsUpdate(); }

void schematic::emitNewSheet(const QString& name) { emit newCurrentSheet(name); }
