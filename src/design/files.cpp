#include "database/cell.h"
#include "database/cellList.h"
#include "database/memoryLimit.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fileFormat.h"
#include "fileio/fileResult.h"
#include "fileio/filedialog.h"
#include "fileio/filegeneral.h"
#include "fileio/updateConsent.h"
#include "layers/layersOfDesign.h"
#include "layers/usedLayers.h"
#include "setup/macroLiteral.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QCoreApplication>
#include <QFileInfo>
#include <QMimeDatabase>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <new>
#include <utility>

// The open design and its files: who reads and who writes stands in the table of formats.

static void disableUnusedLayers(const layoutDesign& loaded) {
    const QBitArray used = layersIn(loaded.firstCell);
    if (!loaded.hasWindow() || !used.count(true)) return;
    const layersOfDesign::forRun own(&loaded);
    useOnly(used);
}

static fileResult load(const fileFormat& format, const QString& fileName, layoutDesign* design, fileOpenType type) {
    const bool opens = type == fileOpenType::open || filegeneral::replacesDesign(fileName);
    const bool isOfOther = workContext::own.layers->isCopy;  // which goes on with its layers
    fileResult result;
    {
        layersOfDesign::atWork table(*design, opens ? layersOfDesign::work::open : layersOfDesign::work::join, fileName,
                                     format.tellsLayers && format.tellsLayers(fileName));
        table.isTechnology = format.isTechnology;
        result = format.load(fileName, design, type);
        if (result == fileResult::failed && !opens) table.refuse();
    }
    if (result != fileResult::failed && setup::autoDisableUnusedLayers && !isOfOther) disableUnusedLayers(*design);
    return result;
}

// A file of no known format is tried as GDSII, and what is GDSII may have any name.
static fileResult load(const QString& fileName, layoutDesign* design, fileOpenType type) {
    try {
        const fileFormat* format = fileFormat::of(fileName);
        if (!format || !format->load || fileFormat::holdsGds(fileName)) format = fileFormat::find("gds");
        return load(*format, fileName, design, type);
    } catch (const std::bad_alloc& e) {  // before the format had a report
        errorreport report;
        report.setTitle('"' + fileName + '"');
        report.abort(fileFailure::textOf(e));
        report.showReport();
        return fileResult::failed;
    }
}

// Nothing of the design before: formats that don't say these things leave them alone, and round to the unit. A finer
// one, which a macro may have set, does no harm.
static void forgetHeader(layoutDesign* design) {
    design->fileType.clear();
    design->databaseunits = std::min(design->databaseunits, 1e-9);
    design->userunits = design->databaseunits / 1e-6;
    design->libname = "noname";
    design->modificationDate = design->accessDate = QDate::currentDate();
    design->modificationTime = design->accessTime = QTime::currentTime();
}

// A damaged file is worth what can still be read of it. A plug-in that gives up has nothing of that kind: the open
// design stays until the new one is whole.
bool layoutDesign::openFromPlugIn(const QString& name, const std::function<fileResult()>& load) {
    {
        designAside before(this, fileOpenType::import);
        cell* const shown = std::exchange(currentCell, nullptr);
        forgetHeader(this);
        if (load() == fileResult::done) {
            before.keep();
            cellList* const opened = std::exchange(firstCell, before.cells);
            cell* const top = std::exchange(currentCell, shown);
            deleteAllCell();
            firstCell = opened;
            currentCell = top;
            finishOpening();
            return true;
        }
    }
    cellsChanged();
    currentCellReplaced();
    tell(QCoreApplication::translate("razive", "File %1 could not be loaded.").arg(name));
    return false;
}

bool layoutDesign::canOpen(const QString& fileName) {
    if (QFile file(fileName); openToRead(file)) return true;
    errorreport::showReport(errorreport().checkFile(fileName, false), '"' + fileName + '"', severity::fatal);
    return false;
}

bool layoutDesign::openFile(QString fileName) {
    const bool isView = filedialog::getFileType(fileName) == "oa";
    openFailed = !isView && !canOpen(fileName);
    if (openFailed) return false;
    files.remember(fileName);
    const auto read = [&] { return load(fileName, this, fileOpenType::open); };
    bool opened = false;
    if (isView) {
        opened = openFromPlugIn(fileName, read);
        openFailed = !opened;
        if (opened) files.open(fileName);
    } else {
        deleteAllCell();
        forgetHeader(this);
        files.open(QFileInfo(fileName).absoluteFilePath());  // before a bundle opens another file
        const fileResult result = read();
        files.nameAhead({});  // what a bundle says is about its own design
        opened = result != fileResult::failed;
        lacksShapes |= result != fileResult::done || openFailed;  // a bundle opens another file
        finishOpening();
    }
    macroAdd("razive->filename=" + macroLiteral(fileName) + ";");
    macroAdd("razive->drawing->openFile(" + macroLiteral(fileName) + ");");
    return opened;
}

// What points into the cells goes first: an update replaces them.
static void prepareJoining(layoutDesign* design) {
    design->reset();
    design->EIP_Reset();
    if (!design->firstCell) design->currentCell = design->addCell()->thisCell;
}

static bool canJoin(const QString& fileName) {
    return filedialog::getFileType(fileName) == "oa" || layoutDesign::canOpen(fileName);
}

bool layoutDesign::importFile(QString fileName) {
    if (!canJoin(fileName)) return false;
    prepareJoining(this);
    resetUndo();  // the file may need its memory
    const fileResult result = load(fileName, this, fileOpenType::import);
    designJoined();
    if (setup::debug) std::puts("Import complet");
    macroAdd("razive->drawing->importFile(" + macroLiteral(fileName) + ");");
    return result != fileResult::failed;
}

bool layoutDesign::updateFile(QString fileName) {
    if (!canJoin(fileName)) return false;
    prepareJoining(this);  // Undo stays until the user agrees
    const fileResult result = load(fileName, this, fileOpenType::update);
    if (updateConsent::isRefused()) return false;  // as if nobody had asked for it
    designJoined();
    if (setup::debug) std::puts("Update complet");
    macroAdd("razive->drawing->updateFile(" + macroLiteral(fileName) + ");");
    return result != fileResult::failed;
}

// Nothing yet, or GDSII. A name such as "a.dxf.gz" promises a format that isn't compressed.
static bool takesGds(const QString& fileName) {
    if (fileFormat::holdsGds(fileName)) return true;
    const QString ending = filedialog::extension(fileName.toLower());
    const bool promisesOther = ending.endsWith(".gz") && fileFormat::named(ending.chopped(3));
    return !promisesOther && QFileInfo(fileName).size() == 0;
}

// A picture, also of a format that is missing here, as TIFF often is; a document; or a model in three dimensions. Any
// other ending may be a number or a mark of the user's.
static bool isOfOtherKind(const QString& fileName) {
    static const QStringList others = QString(
                                          "pdf doc docx odt rtf html xls xlsx ods ppt pptx odp "
                                          "stl stp step igs iges obj ply 3mf gltf glb wrl")
                                          .split(' ');
    if (others.contains(QFileInfo(fileName).suffix().toLower())) return true;
    const QList<QMimeType> types = QMimeDatabase().mimeTypesForFileName(fileName);
    return std::any_of(types.begin(), types.end(), [](const QMimeType& t) { return t.name().startsWith("image/"); });
}

// GDSII is written under a name of no known format, but never over an existing file of something else. A name that
// promises another format would keep the file from being opened again.
static fileResult save(const QString& fileName, layoutDesign* design) {
    const fileFormat* format = fileFormat::of(fileName);
    if (setup::debug) std::printf("save file '%s' as %s\n", qPrintable(fileName), format ? format->word : "");
    const auto refuse = [&fileName](const QString& reason) {
        errorreport report;
        report.setTitle(QObject::tr("Save") + " \"" + fileName + "\"");
        report.abort(reason);
        report.showReport();
        return fileResult::failed;
    };
    const auto isSize = [](double units) { return units > 0 && std::isfinite(units); };
    if (!isSize(design->userunits) || !isSize(design->databaseunits))
        return refuse(QObject::tr("The units of the design have to be greater than 0."));
    if (format && format->save) return format->save(fileName, design);
    if (!format && !isOfOtherKind(fileName) && takesGds(fileName))
        return fileFormat::find("gds")->save(fileName, design);
    return refuse(QObject::tr("The file has a format that can not be saved. Choose another name!"));
}

// Pictures and other exports don't, and a library knows by itself what it lacks.
static bool becomesOwnFile(const QString& fileName) {
    const fileFormat* format = fileFormat::of(fileName);
    return !format || !(format->holdsPart || format == fileFormat::find("oa"));
}

bool layoutDesign::saveFile(QString fileName) {
    if (!firstCell) return false;
    const memoryLimit::pause inAnyCase;
    layersOfDesign::atWork table(*this, layersOfDesign::work::save, fileName);
    const unsigned before = changes;
    const fileResult result = save(fileName, this);
    if (result != fileResult::failed) {
        files.saved(fileName);
    } else {
        table.refuse();
        if (const QString own = files.own(); !QFileInfo::exists(own.isEmpty() ? fileName : own))
            setUnsaved();  // the design is all that there is
    }
    // The user may draw meanwhile, and that isn't in the file.
    if (result == fileResult::done && changes == before) setModifySaved();
    if (result == fileResult::partly && becomesOwnFile(fileName)) setUnsaved();  // which lacks something
    if (setup::debug) std::puts("Save complet");
    macroAdd("razive->drawing->saveFile(" + macroLiteral(fileName) + ");");
    return result != fileResult::failed;
}

bool layoutDesign::openView(QString lib, QString cell, QString view) {
    const QString name = lib + '|' + cell + '|' + view;
    const auto read = [&] { return load(*fileFormat::find("oa"), name, this, fileOpenType::open); };
    if (!openFromPlugIn(name, read)) return false;
    files.open(lib + ".oa");
    return true;
}

void layoutDesign::finishOpening() {
    if (!firstCell) addCell();
    if (!currentCell) currentCell = firstCell->thisCell;
    designOpened();
    setModifySaved();
    currentCellReplaced();
    if (setup::debug) std::puts("Open complete");
}
