#include "app/closedSheets.h"
#include "app/guiWorkThread.h"
#include "app/heldKey.h"
#include "app/lastOpen.h"
#include "app/project.h"
#include "background/backgroundModule.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/recording.h"
#include "design/undoSteps.h"
#include "dialogs/files/sfiledialog.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "drawing/keptView.h"
#include "drc/drc.h"
#include "fileio/fileFormat.h"
#include "fileio/fileSet.h"
#include "fileio/filedialog.h"
#include "fileio/filegeneral.h"
#include "fileio/updateConsent.h"
#include "formats/schematic/sheetFormat.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "netlist/files/deviceLines.h"
#include "netlist/netListModule.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaView.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/macroLiteral.h"
#include "setup/notice.h"
#include "setup/openToRead.h"
#include "textedit/textEdit.h"

#include <QDir>
#include <QFileInfo>
#include <QScopeGuard>
#include <QTimer>

#include <algorithm>
#include <functional>
#include <optional>

// Files in and out. The menu only starts the worker, which holds the design's lock while it calls the operations below.

void razive::chooseGui() {
    workThread->startOperation(operations::openFile, [this] { choose(); });
}
void razive::chooseImportGui() {
    workThread->startOperation(operations::importFile, [this] { chooseImport(); });
}
void razive::chooseUpdateGui() {
    workThread->startOperation(operations::updateFile, [this] { chooseUpdate(); });
}
void razive::saveGui() {
    workThread->startOperation(operations::saveFile, [this] { saveForUser(); });
}
void razive::saveAsGui() {
    workThread->startOperation(operations::saveAsFile, [this] { saveAs(); });
}

void razive::openImportGui() { only(Qt::ShiftModifier) ? chooseImportGui() : chooseGui(); }

void razive::openImportUpdateGui() { only(Qt::ControlModifier) ? chooseUpdateGui() : openImportGui(); }

void razive::saveAsSaveGui() { only(Qt::ShiftModifier) ? saveAsGui() : saveGui(); }

// --- The name that Save writes to ---

QString razive::currentFilename() const {
    QMutexLocker lock(&filenameMutex);
    return filename;
}

// Wherever a script moves the program to. A library of OpenAccess has a name without a folder.
static QString whole(const QString& name) {
    const bool isLibrary = name.endsWith(".oa") && !name.contains('/');
    return name.isEmpty() || isLibrary ? name : QDir::cleanPath(QDir::current().absoluteFilePath(name));
}

void razive::changeFilename(const QString& name) {
    const QString file = whole(name);
    drawing->files.setOwn(file);
    QMutexLocker lock(&filenameMutex);
    filename = file;
}

void razive::nameDesign(const QString& name) {
    changeFilename(name);
    drawing->files.nameAhead(currentFilename());
}

// A file that was read but can't be written, a DEF for example, must not be overwritten by another format.
static bool canWrite(const QString& file) {
    const fileFormat* format = fileFormat::of(file);
    return !format || format->save;
}

// Of an OpenAccess library, however its ending is typed.
static bool isView(const QString& file) { return fileFormat::of(file) == fileFormat::find("oa"); }

// Which shows one cell of the design. A picture does, too, but can't be its file.
static bool isDrawing(const QString& file) {
    const fileFormat* format = fileFormat::of(file);
    return format && (format == fileFormat::find("dxf") || format == fileFormat::find("cif"));
}

static bool exportOnly(const QString& file) {
    const fileFormat* format = fileFormat::of(file);
    return format && format->holdsPart;
}

static bool isMask(const QString& file) {
    const fileFormat* format = fileFormat::of(file);
    return !format || format->isMask;
}

// The window goes on saving to the file that it had: most of these can't hold the whole design, and a bundle is a copy
// beside a mask, but for its own layout. A drawing that somebody has sent stays as it is.
static bool staysBeside(const QString& own, const QString& file) {
    if (own.isEmpty() || own == file) return false;
    return exportOnly(file) || (fileFormat::isBundle(file) && isMask(own) && own != filegeneral::layoutOfBundle(file));
}

void razive::setFileName(QString oldName, QString newName) {
    changeFilename(staysBeside(oldName, newName) ? oldName : newName);
}

// A script that opens another file leaves the window its name, which its save() goes on writing to. A cell of
// OpenAccess knows its view itself.
QString razive::designName() const {
    const QString name = currentFilename(), own = drawing->files.own();
    if (name.isEmpty() || own.isEmpty() || own == name || exportOnly(name) || (isView(name) && isView(own)))
        return name;
    return drawing->lacksShapes || exportOnly(own) ? QString() : own;
}

// They are no part of the layout.
bool razive::isSetUpOtherwise() const {
    return bundle.pictures != made.backgroundTool->placedFiles() || drawing->layersOfFiles->lacksInBundle();
}

QString razive::olderBundle() const {
    if (designName() != currentFilename()) return {};
    QMutexLocker lock(&filenameMutex);
    const bool lacksShapes = bundle.isOlder || (drawing->modified() && drawing->changeCount() != bundle.changes);
    return filename != bundle.file && (lacksShapes || isSetUpOtherwise()) ? bundle.file : QString();
}

// A sheet has an empty one until it is drawn. Rule checks and extractions make "top:rule" and "top#M1", and take them
// away.
int razive::drawnCells() const {
    int count = 0;
    for (const cell* c : cellWalk(drawing->firstCell))
        count += c->firstElement && !c->cellName.contains(u':') && !c->cellName.contains(u'#');
    return count;
}

bool razive::bundleLosesCells() const {
    if (olderBundle().isEmpty()) return false;
    QMutexLocker lock(&filenameMutex);
    return drawnCells() < bundle.cells;
}

bool razive::isOlder() const {
    if (drawing->modified()) return true;
    QMutexLocker lock(&filenameMutex);
    return !filename.isEmpty() && filename == bundle.file && isSetUpOtherwise();
}

QString razive::bundleFile() const {
    QMutexLocker lock(&filenameMutex);
    return bundle.file;
}

bool razive::savesSheets(const schematicDesign& shown, const QString& file) {
    const QString own = shown.files.own();
    const bool isUnasked = shown.isOnlyIn(file);
    QMutexLocker lock(&filenameMutex);
    if (purpose == saving::next) bundle.sheets = own;
    leavesSheets = purpose == saving::own && !(isUnasked && (own == bundle.sheets || own == file));
    return !leavesSheets;
}

QString razive::leftBundle() const { return purpose == saving::next ? bundleFile() : QString(); }

bool razive::hasUnsaved() const { return isOlder() || !olderBundle().isEmpty(); }

QStringList razive::filesToSave() const {
    QStringList files{olderBundle()};
    if (isOlder() && !asksForName()) files.prepend(currentFilename());
    files.removeAll("");
    files.removeDuplicates();
    return files;
}

// --- Opening ---

bool razive::mayReplaceDesign() {
    if (!hasUnsaved()) return true;
    const unsaved decision = askToSave();
    return decision == unsaved::save ? saveToLeave() : decision == unsaved::drop;
}

// It comes first: a long name may leave no room for it.
static QString withNotice(const QString& text) {
    const QString notice = lastNotice();
    return notice.isEmpty() ? text : notice + ' ' + text;
}

// Each macro informs that it is through, which nobody has to know of a bundle.
static QString withSeverity(const QString& done, const QString& file) {
    const bool isWell = fileFormat::isBundle(file) && errorreport::getLastRang() == severity::information;
    return done.arg(file) + ' ' + (isWell ? QString() : errorreport::getLastRangString());
}

// What an incomplete bundle has told.
static QString neededBy(const QString& file) { return fileFormat::isBundle(file) ? lastNotice() : QString(); }

// Eagle's boards and these share an ending.
static bool isQucsSheet(const QString& name) {
    const QByteArray begin = "<Qucs Schematic";
    QFile file(name);
    return openToRead(file) && file.read(begin.size()) == begin;
}

// Whether it is worth reading a file, for which the open design may be closed.
static bool mayBeLayout(const QString& file) {
    const fileFormat* const format = fileFormat::of(file);
    if ((format && format->load && !isQucsSheet(file)) || fileFormat::holdsGds(file)) return true;
    const auto known = [](const char* text) { return QCoreApplication::translate("gds", text); };
    errorreport report;
    report.setTitle(known("Open File") + " \"" + file + '"');
    QString text = known("File format cannot be opened in the layout window.");
    if (!netlistFormatOf(file).isEmpty())
        text += ' ' + razive::tr("Set Place Mode loads a netlist into the open design.");
    const sheetFormat* const sheets = sheetFormat::find(file);
    if (sheets && sheets->load) text += ' ' + razive::tr("The schematic window opens it.");
    report.abort(text);
    report.showReport();
    return false;
}

// A bundle has its other files beside it, whatever links lead there.
static QString placeOf(const QString& file) {
    const QString place = QFileInfo(file).canonicalFilePath();
    return !place.isEmpty() && fileFormat::isBundle(place) ? place : file;
}

// Save writes the macro of a bundle anew. One that opens something else, or has lines of somebody's own, stays as it
// is, and the design belongs to the file that it has named. Nor does it write a drawing over a mask that is called so.
static bool holdsDesign(const QString& file, const layoutDesign& design) {
    if (!fileFormat::isBundle(file)) return !exportOnly(file) && (isMask(file) || !fileFormat::holdsGds(file));
    return design.files.isOfDesign(filegeneral::layoutOfBundle(file)) && filegeneral::isAsSaved(file);
}

// What could be read of a file belongs to none when the load failed or missed shapes: Save must not write it over one.
// Nor does what came from a file that can't hold all of it. OpenAccess leaves the design as it was.
bool razive::load(const QString& name) {
    const QString file = placeOf(whole(name)), before = currentFilename();
    if (!layoutDesign::canOpen(file) || !mayBeLayout(file) || !mayReplaceSheets(file)) return false;
    changeFilename("");
    loading = true;
    const bool opened = [&] {
        const unrecorded work;
        return drawing->openFile(file);
    }();
    loading = false;
    if (!opened) changeFilename("");
    const bool isRefused = !opened && filedialog::getFileType(file) == "oa";
    if (isRefused) {
        changeFilename(before);
        drawing->openFailed = false;
    }
    if (opened && drawing->lacksShapes) {
        changeFilename("");
        drawing->files.setOwn(file);  // for the title
    } else if (opened && holdsDesign(file, *drawing)) {
        changeFilename(file);
        if (fileFormat::isBundle(file)) {
            const schematic* const beside = project::schematicBeside(this);
            const QString sheets = beside ? beside->drawing->files.own() : QString();
            QMutexLocker lock(&filenameMutex);
            bundle = {file, drawing->changeCount(), false, made.backgroundTool->placedFiles(), sheets, drawnCells()};
        }
    }
    emit workThread->updateGrid();  // a bundle brings its own
    setTitle(currentFilename());
    if (opened) emit lastFilesAdd(file);
    if (isRefused) return false;                  // the design has told
    if (exportOnly(file)) recordLayer(*drawing);  // a picture comes to lie on it
    macroAdd("razive->open(" + macroLiteral(file) + ");");
    drawing->search->prepareNext(false);  // who reads that it is loaded goes on
    const QString needed = opened ? QString() : neededBy(file), own = currentFilename();
    const bool staysAsItIs = opened && fileFormat::isBundle(file) && !own.isEmpty() && own != file;
    const QString only = staysAsItIs ? tr("Save writes only %1.").arg(QFileInfo(own).fileName()) + ' ' : QString();
    showStatus(needed.isEmpty() ? withNotice(only + withSeverity(tr("Loaded %1"), file)) : needed);
    return opened;
}

void razive::choose() {
    if (!mayReplaceDesign()) return;
    const QString file = getOpenFilename();
    if (file.isEmpty()) return showStatus(tr("Loading aborted."));
    if (filedialog::getFileType(file) == "macro") {
        if (textEdit* editor = showNotewerk(true)) editor->open(file);
        return;
    }
    if (sfiledialog::isSchematicFile(file)) return showStatus(tr("please open from Wirewerk, the schematic window"));
    load(file);
}

void razive::open(QString fileName, bool waits) {
    if (!onGuiThread()) return void(openNow(fileName));
    if (waits && workThread->isBusy()) return QTimer::singleShot(50, this, [=, this] { open(fileName, waits); });
    workOperation operation = operations::openFile;
    operation.waits = waits;
    workThread->startOperation(operation, [this, file = whole(fileName)] { openNow(file); });
}

bool razive::openNow(const QString& fileName) {
    const QString file = whole(fileName);
    if (!file.isEmpty() && !QFileInfo::exists(file)) {  // a recent file that has gone since
        QMetaObject::invokeMethod(this, [=, this] {
            if (lastFiles) lastFiles->remove(file);
        });
        showStatus(tr("There is no file %1.").arg(file));
        return false;
    }
    // What nobody sees is a script's own, and a question about it would wait for ever.
    if (isVisible() && !mayReplaceDesign()) return false;
    if (!file.isEmpty()) return load(file);
    showStatus(tr("Loading aborted."));
    return false;
}

static QString joined(bool isDone, const QString& done, const QString& file) {
    return isDone ? withNotice(withSeverity(done, file)) : razive::tr("File %1 could not be loaded.").arg(file);
}

// A macro that stands for a whole design is opened, whatever it was chosen for.
bool razive::opensInstead(const QString& file) {
    if (!filegeneral::replacesDesign(file)) return false;
    if (mayReplaceDesign()) load(file);
    return true;
}

// Who adds something to the design goes on in his cell, unless nothing was in it. For macros, the file's cell comes.
// `unseen`: its name, where the user stays.
static bool joinBeside(drawingField& drawing, const std::function<bool()>& join, QString* unseen = nullptr) {
    drawing.EIP_Stop();
    const bool stays = drawing.currentCell->firstElement;
    std::optional<keptView> view;
    if (stays) view.emplace(drawing);
    const bool isDone = join();
    if (unseen && stays && isDone) *unseen = drawing.currentCell->cellName;
    view.reset();
    if (stays && !updateConsent::isRefused())
        drawing.macroAdd(onDrawing(macroCall("setCell", macroLiteral(drawing.currentCell->cellName))));
    return isDone;
}

void razive::chooseImport() {
    const QString file = getOpenFilename();
    if (file.isEmpty()) return showStatus(tr("Import aborted."));
    if (opensInstead(file)) return;
    const bool couldUndo = drawing->canUndo();
    QString top;
    const bool isDone = mayBeLayout(file) && joinBeside(
                                                 *drawing, [&] { return drawing->importFile(file); }, &top);
    QString told = joined(isDone, tr("Imported %1"), file).trimmed();
    if (!top.isEmpty()) told += ' ' + tr("Its cell is %1.").arg(top);
    if (couldUndo && !drawing->canUndo()) told += ' ' + tr("What was done before can't be undone any more.");
    showStatus(told);
}

void razive::chooseUpdate() {
    const QString file = getOpenFilename();
    if (file.isEmpty()) return showStatus(tr("Update aborted."));
    if (opensInstead(file)) return;
    const updateConsent consent([this](const QStringList& cells) { return confirmLoss(updateQuestion(cells)); });
    const bool isDone = mayBeLayout(file) && joinBeside(*drawing, [&] { return drawing->updateFile(file); });
    showStatus(updateConsent::isRefused() ? tr("Update aborted.") : joined(isDone, tr("Updated %1"), file));
}

// --- Saving ---

static bool isOfExtraction(cell* c) {
    if (!c->firstElement || !c->cellName.contains('#')) return false;
    for (element* e : c->elements())
        if (!e->isText()) return false;
    return true;
}

// A loaded netlist makes a cell for each circuit, and the extraction one for each device. Other programs show them as
// parts of the mask.
static QString tellUndrawnCells(const drawingField& drawing, netListModule* netlistTool) {
    const std::unique_lock lock(netlistTool->netMutex, std::try_to_lock);
    if (!lock) return {};
    constexpr int shown = 3;
    QStringList names;
    for (cell* c : cellWalk(drawing.firstCell)) {
        const bool isOfNetlist = !c->firstElement && netlistTool->netlists.find(netList::loaded, c->cellName);
        if (!isOfNetlist && !isOfExtraction(c)) continue;
        names += names.size() < shown ? c->cellName : "...";
        if (names.size() > shown) break;
    }
    return names.isEmpty() ? QString() : ' ' + razive::tr("It has cells that nobody drew: %1").arg(names.join(", "));
}

QString razive::toldOfSaved(const QString& file, bool hasPictures) {
    const bool isWhole = !exportOnly(file);
    QString told;
    if (isView(file))
        told = tr("Current cell saved: %1").arg(oaAPI::savedView(drawing));
    else if (made.drcTool->hasMarkers())
        told = tr("Saved with the error markers of rule checks: %1").arg(file);
    else if (errorreport::getLastRang() <= severity::warning)
        told = withSeverity(tr("File %1 saved"), file);  // shapes may be missing
    else
        told = tr("File %1 saved.").arg(file);
    told = withNotice(told);
    if (isWhole && !isView(file)) told += tellUndrawnCells(*drawing, netlistTool);
    if (const QString behind = olderBundle(); !behind.isEmpty())
        told += ' ' + tr("The bundle is older: %1").arg(QFileInfo(behind).fileName());
    if (leavesSheets) told += ' ' + tr("Its sheets stay as they are.");
    if (isWhole && bundleFile().isEmpty() && hasPictures)
        told += ' ' + tr("Background pictures are kept in bundles only.");
    return told;
}

bool razive::write(const QString& file, saving why) {
    const bool isBeside = staysBeside(designName(), file);
    const bool unsaved = drawing->modified() || drawing->steps->isUnsaved();
    const unsigned changes = drawing->changeCount();
    const auto pictures = made.backgroundTool->placedFiles();
    if (exportOnly(file) && workThread->savesDesign()) workThread->exports();
    leavesSheets = false;
    purpose = why;
    const auto ended = qScopeGuard([this] { purpose = saving::copy; });
    cell* const drawnBefore = drawing->drawnCell;
    if (why == saving::next || !drawing->validCell(drawnBefore)) drawing->drawnCell = drawing->shownCell();
    const bool written = drawing->saveFile(file);
    if (!written || isBeside)
        drawing->drawnCell = drawnBefore;
    else if (!isDrawing(file))
        drawing->drawnCell = nullptr;
    savedPart = written && drawing->modified();
    if (written && !isBeside) drawing->files.setOwn(file);
    if (written) drawing->layersOfFiles->belongTo(isBeside ? designName() : file);
    if (written && isBeside && unsaved) drawing->setUnsaved();  // its own file has the design as it was
    if (written) {
        QMutexLocker lock(&filenameMutex);
        if (fileFormat::isBundle(file))
            bundle = {file, drawing->changeCount(), savedPart, pictures, bundle.sheets, drawnCells()};
        else
            bundle.isOlder |= unsaved && changes != bundle.changes;
    }
    if (written && isVisible()) saveLayers();  // with what the file has no place for: a crash may come before the end
    emit drawing->message(written
                              ? toldOfSaved(file, !pictures.isEmpty())
                              : tr("File %1 could not be saved.").arg(isView(file) ? oaAPI::savedView(drawing) : file));
    return written;
}

bool razive::needsName() const {
    const QString file = currentFilename();
    return file.isEmpty() || drawing->lacksShapes || !canWrite(file) || exportOnly(file);
}

bool razive::asksForName() const { return needsName() || designName() != currentFilename(); }

static void tellNoFile(const QString& design, const QString& before) {
    errorreport report;
    report.setTitle(QObject::tr("Save") + " \"" + design + '"');
    const QString why = before.isEmpty()
                            ? razive::tr("The window has no file that the design can be saved to.")
                            : razive::tr("The window's file is that of another design: %1").arg('"' + before + "\".");
    report.abort(why + ' ' +
                 razive::tr("Open with open() instead of drawing.openFile(), or save with drawing.saveFile()."));
    report.showReport();
}

// True when the design is safe, not only something of it. A dialog of a window that isn't shown would wait for ever.
bool razive::save() {
    const QString file = currentFilename(), own = drawing->files.own();
    const bool asks = needsName() || drawing->openFailed;
    if (asks && isVisible()) return saveAs();
    const bool isOfOther = designName() != file && !drawing->files.wasNamedAhead(file);
    if (!asks && !isOfOther) return write(file, saving::own) && !drawing->modified();
    tellNoFile(own, isOfOther ? file : QString());
    return false;
}

// Another window or program may have written the file meanwhile, and a format with one file for each cell can write
// over files of other designs. Macros and scripts aren't asked: they call save().
bool razive::mayReplace(const QString& file, saving why) {
    if (!canWrite(file)) return true;
    const bool isChanged = isView(file) ? oaAPI::changedElsewhere(drawing) : drawing->files.changedElsewhere(file);
    QStringList changed, links;
    if (isEmptyLink(file)) links << file;
    if (isChanged) changed << (isView(file) ? oaAPI::savedView(drawing) : file);
    QStringList replaced = changed;
    if (const fileFormat* format = fileFormat::of(file); format && format->foreignFiles)
        for (const QString& other : format->foreignFiles(file, drawing)) {
            (isEmptyLink(other) ? links : replaced) << other;
            if (drawing->files.changedElsewhere(other)) changed << other;
        }
    replaced.removeDuplicates();
    const bool areOwn = std::ranges::all_of(replaced, [&](const QString& f) { return changed.contains(f); });
    // To the user, a bundle is one file.
    const QString one = replaced.size() == 1 ? replaced.first() : fileFormat::isBundle(file) ? file : QString();
    const auto may = [&] {
        return confirmLoss(areOwn && !one.isEmpty() ? changedQuestion(one) : replaceQuestion(replaced));
    };
    if ((replaced.isEmpty() || may()) && (links.isEmpty() || confirmLoss(linkQuestion(links))) &&
        (!fileFormat::isBundle(file) || why == saving::own ||
         closedSheets::mayReplace(this, filegeneral::sheetsOfBundle(file))))
        return true;
    showStatus(tr("Saving aborted."));
    return false;
}

// A recording repeats this on other designs, each of which has a file of its own.
bool razive::saveForUser() {
    drawing->openFailed = savedPart = false;
    const bool isSaved = [this] {
        const unrecorded work;
        return asksForName() ? saveAs() : mayReplace(currentFilename(), saving::own) && save();
    }();
    if (isSaved || savedPart) macroAdd("razive->save();");
    return isSaved;
}

// Who answers "Yes" expects the design to go.
bool razive::saveToLeave() {
    savedPart = false;
    const bool isOwn = !asksForName() && !isView(currentFilename());  // a file that holds whole designs
    const bool isSaved = !isOlder() || saveForUser();
    const QString older = isSaved || savedPart ? olderBundle() : QString();
    if (older.isEmpty() ? isSaved : mayReplace(older, saving::copy) && write(older, saving::copy) && !savedPart)
        return true;
    if (!savedPart) return false;
    if (isOwn && errorreport::getLastRang() <= severity::error)  // the next save would lack the same
        return confirmLoss(
            tr("The file lacks something of the design:\n%1\nClose the design all the same?").arg(worstMessages()));
    showMessage("Maskwerk", tr("The design stays open: only a part of it was saved."));
    return false;
}

static bool isInLibrary(const cell* c) {
    oaView home;
    home.takeFrom(c->properties);
    return !home.library.isEmpty();
}

bool razive::saveAs() {
    const QString file = chooseSaveFile(designName());
    if (!file.isEmpty()) return saveUnder(whole(file), true) && !drawing->modified();
    showStatus(tr("Saving aborted."));
    return false;
}

// A recording runs on other designs, too, and nobody has seen a dialog that asks about the file.
bool razive::saveNow(const QString& fileName) {
    const QString file = whole(fileName);
    const bool isOfOther = QFileInfo::exists(file) && !drawing->files.isOfDesign(file);
    const QString question = tr("%1 already exists.\nDo you want to replace it?").arg(file);
    if (!isVisible() || !isOfOther || confirmLoss(question)) return saveUnder(file, isVisible());
    showStatus(tr("Saving aborted."));
    return false;
}

bool razive::saveUnder(const QString& file, bool asks) {
    const QString old = designName(), workingLibrary = drawing->libname;
    if (isView(file) && !isInLibrary(drawing->currentCell)) drawing->libname = oaAPI::libraryOf(file);
    const auto isWritten = [&] {
        const unrecorded work;
        return (!asks || mayReplace(file, saving::next)) && write(file, saving::next);
    };
    if (!isWritten()) {
        drawing->libname = workingLibrary;
        return false;
    }
    macroAdd("razive->saveAs(" + macroLiteral(file) + ");");
    // A cell goes back to its own library.
    const QString target = isView(file) ? oaAPI::savedView(drawing).section('|', 0, 0) + ".oa" : file;
    setFileName(old, target);
    if (currentFilename() == whole(target)) drawing->lacksShapes = drawing->openFailed = false;
    setTitle(currentFilename());
    const QString recent = isView(file) ? oaAPI::savedFile(drawing) : currentFilename();
    if (const fileFormat* format = fileFormat::of(recent); !format || format->load) emit lastFilesAdd(recent);
    return true;
}

// --- Closing and beginning ---

void razive::closeDesign() {
    changeFilename("");
    setTitle("");
    drawing->deleteAllCell();
    drawing->files.open({});
    cell* first = drawing->currentCell = drawing->addCell()->thisCell;
    first->cellName = "noname";
    drawing->userunits = 0.001;
    drawing->databaseunits = 1e-9;
    drawing->libname = "noname";

    const QDate today = QDate::currentDate();
    const QTime now = QTime::currentTime();
    drawing->modificationDate = drawing->accessDate = first->createdDate = first->modifiedDate = today;
    drawing->modificationTime = drawing->accessTime = first->createdTime = first->modifiedTime = now;
    drawing->setModifySaved();
    emit workThread->updateSetupLayerbutton();  // the names of its layers went with it
    macroAdd("razive->closeDesign();");
}

void razive::newDoc() {
    razive* window = project::newRazive(viewMode);
    if (!window) return showStatus(tr("No more windows possible."));
    window->setTitle("");
    window->doShow();
    if (drawing->layersOfFiles->hasOtherTechnology())
        window->showStatus(tr("New designs have your own layers, not those of the bundle."));
    macroAdd("razive->newRaziveWindow();");
}
