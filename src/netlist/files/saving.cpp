#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "fileio/saveText.h"
#include "layoutwindow/razive.h"
#include "netlist/calledCircuits.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/includedFiles.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/netListWriters.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/netListModule.h"
#include "netlist/pinNames.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileDialog>
#include <QRegularExpression>
#include <QScopedValueRollback>

#include <deque>
#include <mutex>

// Netlists on their way into files.

static const QString dumpFormat = "Maskwerk Dump";

bool netListModule::isFormat(const QString& name) {
    return name == dumpFormat || setup::netlistFormats().contains(name);
}

bool netListModule::saveNetlist(netList* netlist, QString fileName, QString format, QString named) {
    if (!netlist || !isFormat(format)) return false;  // a good file may stand there
    const netListGeneration generation;
    if (named.isEmpty()) named = fileName;
    const QString text = format == dumpFormat ? netlist->getDump() : netlistText(*netlist, format, fileName, named);
    errorreport report;
    schematicDisplay::addGaps(gapsOf(*netlist, format == dumpFormat ? QString() : format), &report);
    if (isBehind && netlist->origin == netList::schematic)
        report.addLoss(tr("The layout was busy: the netlist lacks the last changes of the schematic."));
    generation.addLoss(&report);
    circuitNames::check(text, format, &report);
    return saveText(tr("Save Netlist"), fileName, text, drawing, &report);
}

namespace {

// A text holds what the layout takes for parts of devices, too, and what libraries ignore, such as drawn sources. Cells
// for which other devices stand aren't in it. It knows pins by their names: of several nodes of a placed cell with one
// label, one that leads to a device in there counts, then one that leads on around the cell.
class allPlacedCells {
 public:
    explicit allPlacedCells(netListStore& netlists) : allPlacedCells() {  // so all comes back when there is no memory
        lists.reserve(netlists.all().size());
        for (const auto& n : netlists.all()) {  // called cells come first
            const bool isDrawn = n->origin == netList::extracted;
            if (n->parts.empty() && !isDrawn) continue;
            lists.push_back({n.get(), std::move(n->devices), std::move(n->nodes)});
            const kept& own = lists.back();
            n->devices = own.devices;  // copies: scripts may hold pointers to the others
            n->nodes = own.nodes;
            for (const netListDevice& part : n->parts) {
                if (part.kind == netListDevice::kinds::covered) continue;
                for (const netListDeviceConnection& pin : part.connections)
                    if (pin.node >= 0) n->addNode(pin.node);
                n->devices.append(part);
            }
            if (!isDrawn) continue;
            for (const netListDevice& device : std::as_const(n->devices))
                for (const netListDeviceConnection& pin : device.connections) cells[device.cellname].ports += pin.inner;
        }
        for (const kept& own : lists)
            if (own.list->origin == netList::extracted) dropIdlePins(own.list);
    }
    ~allPlacedCells() {
        for (kept& own : lists) {
            own.list->devices = std::move(own.devices);
            own.list->nodes = std::move(own.nodes);
        }
    }
    Q_DISABLE_COPY_MOVE(allPlacedCells)

 private:
    allPlacedCells() = default;
    struct kept {
        netList* list;
        netListDevices devices;
        netListNodes nodes;
    };
    struct contents {
        QSet<int> nodes;     // that devices are on
        QSet<int> ports;     // nodes that others go on from, with a label or without
        bool isVia = false;  // there is nothing to connect
    };
    // Of several pins with one name, those that lead nowhere don't count beside others.
    static void choosePins(netListDevice* device, const auto& leads) {
        QSet<QString> names;
        for (const netListDeviceConnection& pin : std::as_const(device->connections))
            if (leads(pin)) names.insert(pin.name);
        device->connections.removeIf([&](const auto& pin) { return !leads(pin) && names.contains(pin.name); });
    }
    void dropIdlePins(netList* n) {
        contents& own = cells[n->cellname];
        own.isVia = !n->hasExternalNodes();
        QHash<int, int> ends;  // of each node: its pins, and one for what is around the cell
        for (const netListNode& node : std::as_const(n->nodes))
            ends[node.number] += node.isNamedOutside() || own.ports.contains(node.number);
        for (const netListDevice& device : std::as_const(n->devices))
            for (const netListDeviceConnection& pin : device.connections) ends[pin.node]++;
        for (netListDevice& device : n->devices) {
            const contents called = cells.value(device.cellname);
            choosePins(&device, [&called](const auto& pin) { return called.nodes.contains(pin.inner); });
            choosePins(&device, [&ends](const auto& pin) { return ends.value(pin.node) > 1; });
            if (called.isVia) continue;
            own.isVia = false;
            for (const netListDeviceConnection& pin : std::as_const(device.connections)) own.nodes.insert(pin.node);
        }
    }

    std::vector<kept> lists;
    QHash<QString, contents> cells;
};

}  // namespace

// What a file says besides its devices may call its sub-circuits, too. So they keep the order of their ports, and in a
// whole deck for SPICE the names that they have in others.
static void keepDefinitions(const netList& netlist, bool forSpice, QHash<QString, netList::definition>* callable) {
    const QSet<QString> defined(netlist.definitions.begin(), netlist.definitions.end());
    callable->removeIf([&](const auto& called) {
        return !called.value().netlist->hasExternalNodes() && !defined.contains(called.key());
    });
    for (netList::definition& called : *callable) {
        called.ports = called.netlist->getPorts();
        const bool isInner = forSpice && defined.contains(called.netlist->outer);
        called.netlist->cellWord = isInner ? netListWord(called.netlist->innerName) : QString();
    }
}

// What a file says, for another one: what it includes beside itself lies elsewhere from there.
static QStringList fromElsewhere(QStringList texts, const QString& file, const QString& other) {
    static const QRegularExpression include(
        R"(^[ \t]*\.(?:inc\w*|lib)[ \t]+("[^"\r\n]+"|'[^'\r\n]+'|[^\s"']+))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    if (file.isEmpty() || other.isEmpty()) return texts;
    const QDir before(QFileInfo(file).dir().canonicalPath()), now(QFileInfo(other).dir().canonicalPath());
    if (before == now) return texts;
    for (QString& text : texts) {
        qsizetype added = 0;
        for (const QRegularExpressionMatch& m : include.globalMatch(text)) {
            const QString written = m.captured(1), name = QString(written).remove(written[0] == u'\'' ? u'\'' : u'"');
            if (QFileInfo(name).isAbsolute() || !QFileInfo(before, name).isFile()) continue;
            QString path = now.relativeFilePath(before.filePath(name));
            if (written != name || path.contains(u' ')) path = u'"' + path + u'"';
            text.replace(m.capturedStart(1) + added, written.size(), path);
            added += path.size() - written.size();
        }
    }
    return texts;
}

// Devices may be blocks of OpenAccess libraries, which have their texts from sheets there.
static void updateLibraryBlocks(const netList& netlist, netListStore& others, const QString& format) {
    schematicDesign design;
    QSet<component*> known;
    const auto place = [&](const netList& n) {
        for (const netListDevice& device : n.devices) {
            component* const c = device.libcomponent;
            if (!c || known.contains(c)) continue;
            known += c;
            design.currentSheet->addPlacement(c, {0, 0}, {});
        }
    };
    place(netlist);
    for (const auto& n : others.all()) place(*n);
    design.updateBlocks(design.currentSheet, format);
}

// The circuits of included files count before those that other decks have brought. Qucs can't include files of SPICE:
// it gets the circuits themselves.
static void takeIncluded(const netList& netlist, bool forQucs, std::map<QString, netList>* included,
                         QHash<QString, netList::definition>* callable) {
    if (!netlist.included) return;
    for (const auto& [key, circuit] : netlist.included->circuits) {
        if (netlist.cellsOfFile.contains(circuit.cellname)) continue;
        callable->remove(circuit.cellname);
        if (!forQucs) continue;
        netList& copy = (*included)[key] = circuit;
        copy.included = netlist.included;
        callable->insert(copy.cellname, {&copy, copy.getPorts(), copy.parameters});
    }
}

// Qucs has no global nodes but ground: circuits have ports for the others.
static void takeGlobalPorts(netListStore& netlists, QHash<QString, netList::definition>* callable) {
    for (netList::definition& called : *callable) {
        called.globals = globalNodesIn(*called.netlist, *called.netlist, netlists);
        called.globals.removeIf(simulatorNames::isGround);
    }
}

// Files of connections only tell of a global node where devices have pins on it.
static void addGlobalPins(netList* list, netListStore& netlists) {
    const QHash<QString, QStringList> inside = globalNodesInCalls(*list, netlists);
    for (netListDevice& device : list->devices) {
        device.nameOpenPins(device.ports);
        for (const QString& name : inside[device.cellname]) {
            if (device.getConnectionNames().contains(name)) continue;
            device.addConnection(name, list->addNode(name));
            list->setNodeGlobal(name);
        }
    }
}

// The symbols of a board's parts may have other names for the pins than the cells, and calls go by those. Without a
// cell nobody knows.
static netList withCellPins(netList board, drawingField& drawing) {
    const bool isReadable = drawing.mutexReadTryLock();
    QHash<QString, cell*> placed;
    cell* const layout = isReadable ? drawing.findCell(board.cellname) : nullptr;
    if (layout)
        for (element* e : layout->elements())
            if (e->depend()) placed.insert(e->getDeviceName(), e->depend());
    pinNames names(board);
    for (netListDevice& device : board.devices) {
        if (device.getConnectionNames().join(QString()).isEmpty()) continue;
        cell* used = placed.value(device.devicename);
        if (!used && isReadable) used = drawing.findCell(device.cellname);
        if (used)
            device = names.in(used, device);
        else
            device.hasGuessedPins = true;
    }
    if (isReadable) drawing.mutexReadUnlock();
    return board;
}

// A file that calls sub-circuits of its own goes out with them, and a layout with the cells that it places.
QString netListModule::netlistText(netList& netlist, const QString& format, const QString& fileName,
                                   const QString& named) {
    const allPlacedCells placed(netlists);
    if (netlist.origin == netList::schematic) {
        updateBlocks(&netlist, format);
        return netlist.getNetlist(format, named, "");
    }
    std::deque<QScopedValueRollback<QStringList>> statements;
    const auto move = [&](QStringList& texts, const QString& from) {
        statements.emplace_back(texts, fromElsewhere(texts, from, fileName));
    };
    move(netlist.modelsOfFile, netlist.filename);
    for (const auto& n : netlists.all()) move(n->models, n->filename);
    QHash<QString, netList::definition> callable = definitionsOf(netlists, netlist.origin);
    std::map<QString, netList> included;
    takeIncluded(netlist, meansQucs(format), &included, &callable);
    if (meansQucs(format)) takeGlobalPorts(netlists, &callable);
    if (netlist.origin == netList::loaded) keepDefinitions(netlist, meansSpice(format), &callable);
    const bool isOfBoard = netlist.pinOrder == netList::byNumber;
    netList board = isOfBoard ? withCellPins(netlist, *drawing) : netList();
    netList& top = isOfBoard ? board : netlist;
    top.callable = &callable;
    for (const QString& name : top.definedNames(format)) netListGeneration::circuits().keep(name);
    updateLibraryBlocks(top, netlists, format);
    const QString text = top.getNetlist(format, named, "");
    top.callable = nullptr;
    return text;
}

void netListModule::saveCurrentNetlist(QString fileName, QString format) {
    saveNetlist(netlists.current, fileName, format);
}

// --- Formats by number, for scripts ---

bool netListModule::saveAs(const netList* netlist, QString fileName, int format) {
    if (!netlist) return false;
    const netListGeneration generation;
    const allPlacedCells placed(netlists);
    netList whole = netlist->pinOrder == netList::byNumber ? withCellPins(*netlist, *drawing) : *netlist;
    if (format >= 1 && format <= 3) addGlobalPins(&whole, netlists);
    netlist = &whole;
    QString text, needsTexts;
    switch (format) {
        case 1:
            if (!fileName.endsWith(".al")) fileName += ".al";
            text = allianceText(*netlist);
            break;
        case 2:
            text = spiceText(netlists, *netlist);
            needsTexts = "spice";
            break;
        case 3:
            text = qucsText(*netlist, fileName);
            break;
        default:
            text = dumpText(*netlist);
    }
    errorreport report;
    schematicDisplay::addGaps(gapsOf(*netlist, needsTexts), &report);
    generation.addLoss(&report);
    return saveText(tr("Save Netlist"), fileName, text, drawing, &report);
}

bool netListModule::netlistSave(QString fileName, int format) {
    const QString name = drawing->currentCell->cellName;
    const netList* loaded = getLoadedNetList(name);
    return saveAs(loaded ? loaded : getSchematicNetList(name), fileName, format);
}

bool netListModule::extractedNetlistSave(QString fileName, int format) {
    if (!checkConnect()) buildConnect();
    return saveAs(netlists.find(netList::extracted, drawing->currentCell->cellName), fileName, format);
}

// --- The dialog ---

void netListModule::saveAsNetlist() {
    if (!netlists.current) return;
    QStringList formats{dumpFormat}, filters{dumpFormat + "(*.net)"};
    for (const QString& format : setup::netlistFormats()) {
        formats += format;
        filters += format + " (*.net *.cir *.spi *.sp *.txt)";
    }
    QFileDialog dialog(raziveWindow, tr("Save Netlist"));
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    dialog.setNameFilters(filters);
    dialog.setDefaultSuffix("net");
    dialog.setViewMode(QFileDialog::List);
    bool hasChosen = false;
    connect(&dialog, &QFileDialog::filterSelected, &dialog, [&hasChosen] { hasChosen = true; });
    if (dialog.exec() != QDialog::Accepted || dialog.selectedFiles().isEmpty()) return;
    const QString file = dialog.selectedFiles().first(), typed = netlistFormatOf(file);
    const qsizetype filter = filters.indexOf(dialog.selectedNameFilter());
    const bool isTyped = !hasChosen && filter <= 0 && !typed.isEmpty();
    const QString format = isTyped ? typed : formats.value(filter, dumpFormat);
    if (saveNetlist(netlists.current, file, format))
        raziveWindow->showStatus(tr("Netlist saved as %1: %2").arg(format, file));
}

void netListModule::saveAsNetlistGui() {
    if (showsExtracted()) return saveExtractNetlistGui();
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (lock) saveAsNetlist();
}

void netListModule::saveExtractNetlistGui() {
    findConnections(false, [this] { saveFoundNetlist(); });
}

void netListModule::saveFoundNetlist() {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock) return;
    netList* before = netlists.current;
    const auto choose = [this] {
        netlists.current = netlists.find(netList::extracted, drawing->currentCell->cellName);
    };
    if (!readDesign(*drawing, choose)) return;
    saveAsNetlist();
    netlists.current = before;
}
