/*
 * Opens, saves and closes the design of a schematic window and keeps its file name and title in
 * step. The methods for the GUI ask the user and take the locks, then hand over to inner methods
 * that expect the locks to be held. Saving passes through the questions of mayReplace() and then
 * write(), which leaves in unsaved what a partial save could not hold. Both reopening and closing
 * go through mayDrop(), which counts a save as done only if it was complete. Closing the window
 * may take several passes while a macro or script ends.
 */
#include "app/project.h"
#include "app/heldKey.h"
#include "app/statusMessages.h"
#include "app/waitingCall.h"
#include "design/locksOfScripts.h"
#include "dialogs/files/sfiledialog.h"
#include "dialogs/messageBox.h"
#include "dialogs/question.h"
#include "fileio/fileSet.h"
#include "formats/schematic/sheetFormat.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "openaccess/sheetOrigin.h"
#include "schematic/canvas/blocks.h"
#include "schematic/changeSheet.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "schematic/window/guiWorkThread2.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCloseEvent>
#include <QFileInfo>
#include <QTimer>

// The window's file, and leaving it.

void schematic::setTitle(QString title) {
    // Widgets may be touched on the GUI thread only, so another thread sends the title through a
    // signal of the worker.
    if (!onGuiThread()) {
        emit worker->setWindowTitle(title);
        return;
    }
    if (title.endsWith(".oa")) title.chop(3);
    setWindowTitle(title.isEmpty() ? tr("Schematic") : title);
}

void schematic::setFileName(QString file) {
    filename = file;
    const bool hasFolder = !file.isEmpty() && !file.endsWith(".oa");
    // A file is registered by its absolute path, so that it stays the same one if the working
    // folder changes. The name of a library is no path and is passed as it is.
    drawing->files.setOwn(hasFolder ? QFileInfo(file).absoluteFilePath() : file);
}

// --- Opening ---

// The dialogs, which only the GUI thread asks.
void schematic::goOnBeside(const QString& file) {
    // Runs at once on the window's own thread and is queued from any other. The name is captured
    // by value because a queued call outlives the caller's string.
    QMetaObject::invokeMethod(this, [file] { sfiledialog::setLastFile(file); });
}

bool schematic::openLocked(const QString& file) {
    const fileResult opened = drawing->openFile(file);
    if (opened == fileResult::failed) return false;
    // A file that was read only in part leaves the name empty, so save() asks for a new one
    // instead of writing over the file.
    if (!file.endsWith(".oa")) filename = opened == fileResult::done ? file : QString();  // a library's loader names it
    setTitle(filename);
    goOnBeside(file);
    emit lastFilesAdd(file);
    return true;
}

bool schematic::open(QString file) {
    return whenFree([&] { return openLocked(file); });
}

bool schematic::openAlone(const QStringList& files) {
    return drawing->replaceSheets([&] {
        bool isOpen = false;
        // Every file is tried, even after one has failed; a single success is enough for the
        // result.
        for (const QString& file : files) isOpen |= openLocked(file);
        return isOpen;
    });
}

bool schematic::whenFree(const std::function<bool()>& work) {
    bool done = false;
    // If haveSheets() does not run the work, done stays false, so callers see a busy design as a
    // failure.
    haveSheets(*drawing, [&] { done = work(); });
    return done;
}

// The sheets of a file are here once, unless the user wants them again.
void schematic::openGui(QString file) {
    if (!drawing->mutexReadGuiTryLock()) return;
    // All that the decision needs is read under one lock, which is released before the dialogs and
    // before open() asks for the sheets itself.
    const bool isOpen = !drawing->sheetsIn(file).isEmpty(), haveJoined = !drawing->sheetsBesides(file).isEmpty();
    const bool isOther = QFileInfo(file) != QFileInfo(filename) && drawing->sheetsBesides(filename).isEmpty();
    const QString shown = drawing->currentSheet->sheetName;
    drawing->mutexReadUnlock();
    if (!isOpen) {
        const QStringList others = open(file) && !file.endsWith(".oa") ? drawing->sheetsBesides(file) : QStringList();
        if (!others.isEmpty())
            messages->tell(tr("%1 has joined the sheets that were open. Save writes all of them.").arg(file));
    } else if (haveJoined || isOther) {
        // Here the sheets are read a second time beside those that are there, so nothing is lost
        // and the question is a plain one. The branch below replaces them and has to go through
        // mayDrop().
        const QString text =
            tr("The sheets of %1 are open already, with all later changes.\nDo you want to open them as the file has "
               "them, too?");
        if (confirmed(this, text.arg(QFileInfo(file).fileName()))) open(file);
    } else if (mayDrop("Maskwerk")) {
        whenFree([&] {
            emit drawing->givenUp();
            const bool isRead = openAlone({file});
            // The sheet that was shown may be missing from the file; then the choice made while
            // reading stands.
            if (isRead && drawing->existSheetname(shown)) drawing->setSheet(shown);
            return isRead;
        });
    }
}

void schematic::choose() {
    if (const QString file = sfiledialog::getOpenFileName(); !file.isEmpty()) openGui(file);
}

void schematic::chooseGui() {
    // The empty work only finds out whether the sheets can be had, so that nobody picks a file in
    // vain. Nothing is held while the dialog is open.
    if (whenFree([] { return true; })) choose();
}

// --- Saving; false when there is still something to lose ---

static QString leftOut(const QString& file, const schematicDesign* design) {
    const QStringList sheets = file.endsWith(".oa") ? sheetOrigin::othersOf(design).unsaved : QStringList();
    return sheets.isEmpty()
               ? schematic::tr("This format can't hold all of the schematic: save it as \"mwx\", too.")
               : schematic::tr("Each sheet is saved by itself. Still to be saved: %1").arg(sheets.join(", "));
}

bool schematic::mayReplace(const QString& file, bool isChosen) {
    const auto isConfirmed = [this](const QString& question, const QString& otherWay = {}) {
        if (confirmedLoss(this, question)) return true;
        messages->tell(razive::tr("Saving aborted.") + ' ' + otherWay);
        return false;
    };
    const bool isView = file.endsWith(".oa");
    const knownFiles& files = drawing->files;
    const QStringList others = oaAPI::foreignViews(file, drawing);
    if (!others.isEmpty()) return isConfirmed(replaceQuestion(others));
    if (isEmptyLink(file)) return isConfirmed(linkQuestion({file}));
    // A yes goes on to the tests below, unlike the two questions above, whose answer is final.
    if (isView ? oaAPI::changedElsewhere(drawing) : files.changedElsewhere(file))
        if (!isConfirmed(changedQuestion(isView ? oaAPI::savedView(drawing) : file))) return false;
    // From here on it is about an existing file that save() would write without a file dialog;
    // saveAs() passes true and ends here.
    if (isView || isChosen || !QFileInfo::exists(file)) return true;
    // Compared as files and not as strings, since one file can be spelled in several ways.
    const bool isOwn = QFileInfo(file) == QFileInfo(files.own());  // also when all its sheets were deleted
    if (!isOwn && drawing->sheetsIn(file).isEmpty()) return isConfirmed(replaceQuestion({file}));
    const QStringList joined = drawing->sheetsBesides(file);
    const QString otherWay = tr("To change %1 alone, choose Close Design and open it again.");
    return joined.isEmpty() || isConfirmed(joinedQuestion(file, joined), otherWay.arg(QFileInfo(file).fileName()));
}

// Says what a layout window does.
fileResult schematic::write(const QString& file) {
    const bool isView = file.endsWith(".oa"), isOther = !isView && !filename.isEmpty() && file != filename;
    const QStringList joined = isOther ? drawing->sheetsBesides(filename) : QStringList();
    const bool isEdited = !isView && drawing->modified() && drawing->canUndo();
    const QString kept = isEdited ? keptByLibrary(drawing->currentSheet->subComponent) : QString();
    unsaved.clear();
    const fileResult saved = drawing->saveFile(file);
    QString told = saved == fileResult::failed ? razive::tr("File %1 could not be saved.")
                   : isView                    ? razive::tr("Current cell saved: %1")
                                               : razive::tr("File %1 saved") + ' ' + errorreport::getLastRangString();
    // Kept in the member because mayDrop() shows it when the design has to stay open.
    if (saved == fileResult::partly) unsaved = leftOut(file, drawing);
    if (saved != fileResult::failed) goOnBeside(file);
    told = told.arg(isView ? oaAPI::savedView(drawing) : file).trimmed();
    // A complete save names the other sheets that went into the file; otherwise the text is what
    // was left out, which is empty after a failure.
    const QString also = joined.isEmpty() || saved != fileResult::done
                             ? unsaved
                             : tr("It also has the other open sheets: %1").arg(joined.join(", "));
    QStringList all{told, also, saved == fileResult::done ? kept : QString()};
    all.removeAll(QString());
    messages->tell(all.join(". "));
    return saved;
}

// Files of other programs stay as they are.
static bool canWrite(const QString& file) {
    const sheetFormat* format = sheetFormat::find(file);
    // A file of no known format counts as writable; a known format must be able to save. An empty
    // name sends save() to saveAs().
    return !file.isEmpty() && (!format || format->save);
}

bool schematic::save() {
    if (!canWrite(filename)) return saveAs();
    if (!mayReplace(filename)) return false;
    // A partial save is not enough: mayDrop() would otherwise let the rest be lost.
    return write(filename) == fileResult::done;
}

bool schematic::saveAs() {
    QString netlistFormat;
    QString file = sfiledialog::getSaveFileName(&netlistFormat), library, folder;
    if (file.isEmpty()) {
        messages->tell(razive::tr("Saving aborted."));
        return false;
    }
    if (!netlistFormat.isEmpty()) {
        saveNetList(file, netlistFormat);
        // A netlist does not hold the schematic, so the design still counts as not saved.
        return false;
    }
    if (oaAPI::isOaLibrary(file, &library, &folder)) file = library + ".oa";
    if (!mayReplace(file, true)) return false;
    const fileResult saved = write(file);
    if (saved == fileResult::failed) return false;
    const bool isView = file.endsWith(".oa");  // a sheet goes back to its own library
    // Only the part before the first bar names the library: "a|b" gives "a.oa".
    if (isView) file = oaAPI::savedView(drawing).section('|', 0, 0) + ".oa";
    const sheetFormat* const format = sheetFormat::find(file);
    // A format that can be written but not read again stays out of the list of last files.
    if (!format || format->load) emit lastFilesAdd(isView ? oaAPI::savedFile(drawing) : file);
    const bool isPart = saved == fileResult::partly;
    // After a partial save the window moves on only if it had no file and the target is a view.
    // The result is false even then, because something is still unsaved.
    if (isPart && !(isView && filename.isEmpty())) return false;  // the schematic is still where it was
    drawing->sheetsGoOnIn(isView ? oaAPI::savedFile(drawing) : file);
    setFileName(file);
    setTitle(filename);
    return !isPart;
}

static bool whileReading(schematic* window, bool (schematic::*work)()) {
    // The lock is held through the work and its dialogs, so the sheets cannot change between
    // question and save. When it can't be had, the result is false, which mayDrop() takes as not
    // saved.
    if (!window->drawing->mutexReadGuiTryLock()) {
        window->messages->tell(guiWorkThread2::tr("Error: Operation in progress. Please wait!"));
        return false;
    }
    const bool done = (window->*work)();
    window->drawing->mutexReadUnlock();
    return done;
}

void schematic::saveGui() { whileReading(this, &schematic::save); }
void schematic::saveAsGui() { whileReading(this, &schematic::saveAs); }
void schematic::saveAsSaveGui() { only(Qt::ShiftModifier) ? saveAsGui() : saveGui(); }

// --- Closing ---

// A cancel key must not destroy work: Escape keeps the design.
bool schematic::mayDrop(const QString& title) {
    if (!drawing->modified()) return true;
    const QStringList written(canWrite(filename) ? filename : QString());
    switch (question(this, title, withNames(tr("Do you want to save the changes to the document?"), written),
                     {tr("Yes"), tr("No"), tr("Cancel")})) {
        case 0:
            break;
        case 1:
            return true;
        default:
            return false;
    }
    // Emptied first, since save() can end before write() does so, and the text of an earlier save
    // would be shown.
    unsaved.clear();
    if (whileReading(this, &schematic::save)) return true;
    if (!unsaved.isEmpty())
        messageBox::information(this, title,
                                razive::tr("The design stays open: only a part of it was saved.") + '\n' + unsaved);
    return false;
}

void schematic::closeDesign() {
    emit drawing->givenUp();
    setFileName({});
    setTitle(filename);
    // The window needs a current sheet, so an empty one takes the place of those deleted. It is
    // marked as saved last, or the new sheet itself would count as a change.
    drawing->deleteAllSheet();
    sheet* first = drawing->addSheet()->thisSheet.get();
    first->sheetName = "noname";
    drawing->setSheet(first);
    drawing->setModifySaved();
}

void schematic::closeDesignGui() {
    // Asked before the sheets are taken, because a yes saves, and saving takes the read lock
    // itself.
    if (!mayDrop("Maskwerk")) return;
    haveSheets(*drawing, [this] {
        closeDesign();
        drawing->updateNetlist();
    });
    sheetsUpdate();
}

// A macro that runs is aborted; the window waits for it out of sight. What has been changed since then is asked about.
void schematic::closeEvent(QCloseEvent* event) {
    setup::saveSettings(this);
    // The window stays open unless the end of this function is reached, where the event is
    // accepted.
    event->ignore();
    if (isVisible() && !mayDrop(tr("Schematic"))) return;
    const bool isBusy = worker->isRunning() || worker->askers;
    locksOfScripts::endResting(&drawing->scripts);
    // The order matters: the lock is tried last, so it is held only if all three tests let the
    // closing go on. Each way out below has to release it.
    if (isBusy || waitingCall::any() ||
        !drawing->mutexChangeTryLock()) {  // a script may hold it, and be changing a sheet
        // Only the pass that hides the window notes whether it was left without changes; later
        // passes find it hidden and keep the note.
        if (isVisible()) leftSaved = !drawing->modified();
        hide();
        if (isBusy) worker->stop();
        // Tried again after 50 ms instead of waiting here, since the GUI thread has to go on
        // serving what is still running.
        QTimer::singleShot(50, this, [this] { closeHidden(); });
        return;
    }
    // The user left a saved design, but the macro has changed it since. The window comes back and
    // closes anew, this time visible, so that mayDrop() asks. The exchange clears the note for
    // that pass.
    if (std::exchange(leftSaved, false) && drawing->modified()) {
        drawing->mutexChangeUnlock();
        worker->closing = false;  // the window may stay
        show();
        QTimer::singleShot(0, this, &QWidget::close);  // which asks
        return;
    }
    emit drawing->givenUp();
    drawing->endScriptCalls();
    drawing->mutexChangeUnlock();
    project::closeSchematic(this);
    event->accept();
}
