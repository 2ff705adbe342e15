/*
 * Passes the requests of windows, libraries and netlists on to the helper and the plug-in. Loads
 * and saves of layouts and sheets ask demand() first and come back as failed without it; reading a
 * component or a block asks available() and settles for an empty component or a null pointer.
 * run() and the try blocks here turn exceptions into entries of a report. The questions about
 * views and files start from the target that targetOf() works out, the place where the cell or
 * sheet would be saved.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/cell.h"
#include "database/workerThread.h"
#include "drawing/drawingField.h"
#include "fileio/fileFailure.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/oaView.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <cstdio>
#include <optional>

// What windows, libraries and netlists exchange with OpenAccess.

template <class Work>
static fileResult withPlugIn(const Work& work) {
    // The work isn't started at all without the plug-in, so it may use the helper unchecked.
    return oaAPI::demand() ? work() : fileResult::failed;
}

// --- Layouts ---

fileResult oaAPI::raziveLoad(QString file, layoutDesign* design) {
    return withPlugIn([&] { return helper->load(file, design, fileOpenType::open); });
}
fileResult oaAPI::raziveImport(QString file, layoutDesign* design) {
    // Opening, importing and updating take the same path and differ only in this type.
    return withPlugIn([&] { return helper->load(file, design, fileOpenType::import); });
}
fileResult oaAPI::raziveUpdate(QString file, layoutDesign* design) {
    return withPlugIn([&] { return helper->load(file, design, fileOpenType::update); });
}
fileResult oaAPI::raziveLoad(QString library, QString cell, QString view, layoutDesign* design) {
    // The helper takes a view as one text, with bars between library, cell and view.
    return raziveLoad(library + '|' + cell + '|' + view, design);
}

static razive* windowOf(layoutDesign* design) {
    // A design that isn't drawn in such a window gives null here, and its cell is then saved
    // without a netlist.
    auto* canvas = dynamic_cast<drawingField*>(design);
    return canvas ? qobject_cast<razive*>(canvas->parentWidget()) : nullptr;
}

// The panel changes its netlists while the cell is written.
static std::optional<netList> netlistOf(layoutDesign* design) {
    const razive* window = windowOf(design);
    if (!window || !window->netlistTool) return {};
    netListModule& tool = *window->netlistTool;
    // Held until the return, so that the netlist is copied whole; the caller works with the copy
    // after the lock is gone.
    const std::unique_lock guard = tool.holdForCall();
    const QString name = design->currentCell->cellName;
    const netList* found = tool.getLoadedNetList(name);
    // A netlist that was loaded goes before the one from the schematic.
    if (!found) found = tool.getSchematicNetList(name);
    return found ? std::optional(*found) : std::nullopt;
}

fileResult oaAPI::raziveSaveCurrentCell(QString, layoutDesign* design) {
    if (!design) return fileResult::failed;
    return withPlugIn([&] {
        // The cell will know where it is. Waiting for this lock lets others change the design, so it comes first.
        if (workerThread* worker = workerThread::current()) worker->needChangeLock();
        const std::optional<netList> netlist = netlistOf(design);
        // The pointer leads into the local copy above, which lives until the save is done.
        return helper->save(design, netlist ? &*netlist : nullptr);
    });
}

// A cell or a sheet knows its view from the first load or save on.
static QStringList foreign(const oaView& target, const QList<propertyItem>& properties, bool hasComponent = false) {
    oaView own;
    own.takeFrom(properties);
    // Only the properties count here, without any default: a cell that lacks a library or a cell
    // name in them was neither loaded nor saved yet. For such a one the target is named if
    // something is there already; one that knows its view gets an empty list.
    const bool isNew = own.library.isEmpty() || own.cell.isEmpty();
    return isNew && (hasComponent || target.exists()) ? QStringList(target.name()) : QStringList();
}

QString oaAPI::savedView(const layoutDesign* design) { return oaPlugInHelper::targetOf(design).name(); }
QString oaAPI::savedView(const schematicDisplay* display) {
    // Without a file name the target comes from the sheet alone.
    return oaPlugInHelper::targetOf({}, display->currentSheet).name();
}

QString oaAPI::savedFile(const layoutDesign* design) { return getViewFile(oaPlugInHelper::targetOf(design)); }
QString oaAPI::savedFile(const schematicDisplay* display) {
    return getViewFile(oaPlugInHelper::targetOf({}, display->currentSheet));
}

bool oaAPI::changedElsewhere(const layoutDesign* design) {
    return design->files.changedElsewhere(savedFile(design), savedView(design));
}
bool oaAPI::changedElsewhere(const schematicDisplay* display) {
    return display->files.changedElsewhere(savedFile(display), savedView(display));
}

QStringList oaAPI::foreignViews(const QString&, layoutDesign* design) {
    // The file name plays no part for a layout, as in raziveSaveCurrentCell().
    return foreign(oaPlugInHelper::targetOf(design), design->currentCell->properties);
}
QStringList oaAPI::foreignViews(const QString& file, schematicDisplay* display) {
    // A sheet that goes to an ordinary file can't meet a view.
    if (!file.endsWith(".oa")) return {};
    const sheet* const s = display->currentSheet;
    const oaView target = oaPlugInHelper::targetOf(file, s);
    const component block = s->isBlock() ? s->componentIn(target) : component();
    // A block also brings its component, so one that exists already counts even if the view of the
    // sheet doesn't. For other sheets the empty component isn't looked up.
    const bool isThere = s->isBlock() && oaAPI::existComponent(block.library.chopped(3), block.name);
    return foreign(target, s->properties, isThere);
}

// --- Schematics. The window saves under the name of the library from then on. ---

fileResult oaAPI::schematicLoad(schematicDisplay* display, QString file) {
    return withPlugIn([&] {
        QString library;
        const fileResult result = helper->load(file, display, &library);
        // The window changes its library only after a complete load; any other result leaves it as
        // it was.
        if (result == fileResult::done) emit display->useOaLib(library + ".oa");
        return result;
    });
}
fileResult oaAPI::schematicLoad(QString library, QString cell, QString view, schematicDisplay* display) {
    return schematicLoad(display, library + '|' + cell + '|' + view);
}
fileResult oaAPI::schematicSave(schematicDisplay* display, QString file) {
    return withPlugIn([&] {
        // Stays like this if changeInside() refuses, because the work that sets it doesn't run
        // then.
        fileResult result = fileResult::failed;
        // The sheet will know where it is.
        if (!display->changeInside([&] { result = helper->save(file, display); })) {
            errorreport::showReport(drawingField::tr("Error: Operation in progress. Please wait!"),
                                    QObject::tr("Save of OpenAccess schematic"), severity::error);
            return result;
        }
        display->paint();
        const sheet* const s = display->currentSheet;
        // Only a sheet that belongs to a component can have added one to a library.
        if (result == fileResult::failed || !s->subComponent) return result;
        oaView saved;
        // The save has put the view into the properties, so the library is read from there and not
        // from the file name.
        saved.takeFrom(s->properties);
        const QString library = saved.library + ".oa";
        if (components::isOpenLib(library)) components::addLib(library);  // which has one more
        return result;
    });
}

// --- Components ---

component oaAPI::loadComponent(QString name, QString library) {
    // Without the plug-in the caller still gets a component with its name and library, but with an
    // empty symbol.
    return available() ? helper->loadComponent(name, library) : oaPlugInHelper::newComponent(name, library);
}

std::unique_ptr<sheet> oaAPI::loadBlock(component* c) {
    QReadLocker guard(&component::lock);
    const oaView v = oaPlugInHelper::sheetOf(*c);
    // A component from an ordinary library may name a view that isn't here. That gives null
    // without a report, while for one from OpenAccess the attempt is made and its failure is
    // reported.
    const bool isInFile = !components::isOpenAccess(c->library), isGivenUp = c->library == components::deletedLibrary;
    // The lock covers only the fields of the component. Held any longer, it would keep writers
    // waiting during the whole read.
    guard.unlock();
    if (v.view.isEmpty() || isGivenUp || !available() || (isInFile && !v.exists())) return nullptr;
    auto read = std::make_unique<sheet>();
    const QString title = QObject::tr("Open of OpenAccess schematic") + " \"" + v.name() + '"';
    // After a failure the half-read sheet is dropped here.
    if (!helper->run(title, [&] { helper->readSheet(v, read.get()); })) return nullptr;
    read->subComponent = c;
    return read;
}

void oaAPI::writeSymbol(component* c) {
    if (!available()) return;
    // A failure shows only in the report of run(); the caller gets no result.
    helper->run(QObject::tr("Save of OpenAccess symbol") + " \"" + c->getName() + '"', [c] { helper->writeSymbol(c); });
}

// Without the plug-in, a component that was edited is lost: the user has to know.
static bool change(const QString& doing, const QString& cell, const std::function<void()>& work) {
    // True only if the plug-in is there and the work came to its end without an exception.
    return oaAPI::demand() && oaAPI::helper->run(doing + " \"" + cell + '"', work);
}

bool oaAPI::writeRaziveData(QString library, QString cell, QString text) {
    return change(QObject::tr("Save of OpenAccess component"), cell,
                  [&] { plugIn->writeRaziveData(library, cell, text); });
}
bool oaAPI::removeRaziveData(QString library, QString cell) {
    return change(QObject::tr("Remove of OpenAccess component"), cell,
                  [&] { plugIn->removeRaziveData(library, cell); });
}

int oaAPI::loadLibraryCell(netListDevice* device, QString libraryPath, QString library, QString cell, QString view,
                           layoutDesign* design, errorreport* report) {
    // -1 stands for "nothing to complain about" and is also the result without the plug-in;
    // notFound stands for each failure below.
    if (!available()) return -1;
    constexpr int notFound = 3;
    // Blocks are drawn before they have a layout.
    if (checkLib(library, libraryPath, false) && !getViewNames(library, cell).contains(view)) {
        report->addItem(netListModule::tr("Library file does not contain cell"), severity::strongWarning, cell);
        return notFound;
    }
    // Both lists run in step: the value at an index belongs to the name at the same index. Without
    // a device they stay empty.
    QStringList names, values;
    if (device) {
        for (const componentParameter& p : device->allParameters()) {
            names += p.name;
            values += p.getValue();
        }
    }
    try {
        if (setup::debug) std::puts("load");
        // The parameter "cell" hides the class of that name, hence the word "class".
        const class cell* made = helper->loadLibrary({library, cell, view, libraryPath}, names, values, design, report);
        if (!made) return notFound;
        if (setup::debug) std::puts("load end");
        // The device takes the name from the cell that was made, not from the argument.
        if (device) device->cellname = made->cellName;
        return -1;
    } catch (const std::exception& e) {
        // The report belongs to the caller, who also has to show it.
        report->abort(fileFailure::textOf(e));
        return notFound;
    }
}

// --- Netlists ---

bool oaAPI::loadNetlist(razive* window, const std::function<oaView()>& find) {
    if (!demand()) return false;
    bool isRead = false;
    const QString name = window->drawing->currentCell->cellName;
    errorreport report;
    report.setTitle(QObject::tr("Load OpenAccess Netlist for cell") + " \"" + name + '"');
    try {
        // Called inside the try block, so that a view that can't be found ends up in the report
        // too.
        const oaView v = find();
        netList loaded = helper->loadNetlist(v.library, v.cell, v.view, &report);
        // Thrown before the panel is touched, so its netlist stays. One with nodes but no devices,
        // or the reverse, is accepted.
        if (loaded.nodes.isEmpty() && loaded.devices.isEmpty()) throw fileFailure("Netlist is empty");
        if (setup::debug) std::printf("nodes %d\ndevices %d\n", int(loaded.nodes.size()), int(loaded.devices.size()));
        // The panel finds netlists by the name of the layout cell, as netlistOf() does, whatever
        // the view was called.
        loaded.cellname = name;
        window->netlistTool->setNetlist(loaded);
        window->netlistTool->setCurrentNetlist();
        // Queued, so that the panel rebuilds itself in its own thread, later, and not in the
        // middle of this call.
        QMetaObject::invokeMethod(window->netlistTool, &netListModule::rebuildGui, Qt::QueuedConnection);
        isRead = true;
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
    }
    // Shown after a success as well, unlike in run(), and only once the netlist is set.
    report.showReport();
    return isRead;
}

bool oaAPI::netlistLoad(QString name, razive* window) {
    return loadNetlist(window, [&] { return oaView::named(name, plugIn, "open cell"); });
}

void oaAPI::netlistLoad(razive* window) {
    loadNetlist(window, [window] {
        const cell* c = window->drawing->currentCell;
        if (c->properties.isEmpty()) throw fileFailure("No OpenAccess cell");
        // These are defaults; takeFrom() then puts in what the cell knows about its origin.
        oaView v{window->drawing->libname, c->cellName, "razive", {}};
        v.takeFrom(c->properties);
        return v;
    });
}
