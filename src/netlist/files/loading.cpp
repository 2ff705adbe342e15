#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/reference.h"
#include "database/referenceCycles.h"
#include "drawing/drawingField.h"
#include "fileio/fileFailure.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "netlist/files/doublePorts.h"
#include "netlist/files/spiceWord.h"
#include "netlist/netListExtraction.h"
#include "netlist/netListModule.h"
#include "netlist/placing/libraryRun.h"
#include "openaccess/oaAPI.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QRegularExpression>

#include <algorithm>
#include <utility>

// Netlist files on their way into the window.

// --- Reading a file ---

static QString textOf(const QString& fileName, const QString& notOpened) {
    return netListReader::decode(contentOf(fileName, notOpened));
}

// The list of parts beside an Eagle netlist.
static QString partlistOf(const QString& fileName) {
    const qsizetype ending = QFileInfo(fileName).suffix().size();
    return (ending ? fileName.chopped(ending + 1) : fileName) + ".par";
}

static bool isEmpty(const netList& n) { return n.devices.isEmpty() && n.nodes.isEmpty(); }

bool netListModule::loadNetlist(QString fileName, netlistformat format) {
    pendingSource = netList::loaded;
    if (format == netlistOpenAccess || (format == netlistAutomatic && fileName.endsWith(".oa")))
        return oaAPI::netlistLoad(fileName, raziveWindow);

    const auto read = [&](errorreport* report) {
        const QString text = textOf(fileName, tr("Can not open File."));
        if (format == netlistAutomatic) {
            format = netListReader::detect(text);
            report->addItem(tr(netListReader::usingMessage(format)), severity::information);
        }
        const QString partlist = partlistOf(fileName);
        netListReader reader(text, drawing->currentCell->cellName, report);
        if (format == netlistEagle) reader.partlist = textOf(partlist, tr("Can not open partlist %1.").arg(partlist));
        reader.folder = QFileInfo(fileName).path();
        if (!reader.read(format)) throw fileFailure(tr("Fileformat not supported."));
        if (std::all_of(reader.netlists.begin(), reader.netlists.end(), isEmpty))
            throw fileFailure(tr("The file holds no netlist."));
        for (netList& n : reader.netlists) n.filename = fileName;
        postLoadNetlist(std::move(reader.netlists), report, reader.globalNodes);
        setCurrentNetlist();
        QMetaObject::invokeMethod(this, &netListModule::rebuildGui,
                                  Qt::QueuedConnection);  // a script may have loaded it
    };
    return loadFile(tr("Loading netlist:"), fileName, read) != fileResult::failed;
}

QString netListModule::loadStatement(const QString& fileName) {
    return "razive->netlistTool->netlistLoad(" + macroLiteral(fileName) + ");";
}

bool netListModule::netlistLoad(QString fileName) {
    const bool isRead = loadNetlist(fileName);
    drawing->macroAdd(loadStatement(fileName));
    return isRead;
}

// --- Taking netlists in ---

namespace {

class arrival {
 public:
    arrival(std::vector<netList>& read, layoutDesign& design)
        : read(read), design(design), cellnames(design.cellNames()) {}

    void nameTop();
    void nameCurrent();
    void findGlobalNodes(const QStringList& declared);
    void tieCalls();
    void markGlobalNodes();
    void setEmptyCellsAside();
    void putEmptyCellsBack(errorreport* report);
    void makeCells(const QStringList& names);

 private:
    void changeDesign();
    void tie(netList& caller, netListDevice& call, std::size_t called);

    std::vector<netList>& read;
    layoutDesign& design;
    QSet<QString> cellnames, globalNodes;
    QSet<std::pair<std::size_t, QString>> tiedPorts;  // global nodes that calls connect to something else
    bool undoPrepared = false;
};

// SPICE has no word for some names of cells.
static bool isOf(const netList& n, const QString& cellname) {
    return n.cellname == cellname || (n.included && n.cellname == spiceWord(cellname));
}

void arrival::changeDesign() {
    if (!undoPrepared) design.prepareUndo();
    undoPrepared = true;
}

// The devices outside of all definitions are those of the current cell. When a definition has that name, the cell is
// this one, and the others go by the name of the file.
void arrival::nameTop() {
    netList& top = read.front();
    const auto isTaken = [&] {
        return std::any_of(read.begin() + 1, read.end(), [&](const netList& n) { return isOf(n, top.cellname); });
    };
    if (top.hasExternalNodes() || !isTaken()) return;
    top.cellname = QFileInfo(top.filename).completeBaseName();
    while (top.cellname.isEmpty() || isTaken()) top.cellname += "_top";
}

// A file that names its cell names the current one, unless that would take the name from another cell, or a cell from
// another netlist of the file. Of several cells it is the one that places the others; a library has none.
void arrival::nameCurrent() {
    cell* current = design.currentCell;
    if (read.front().cellname.isEmpty()) read.front().cellname = current->cellName;
    const auto isCurrent = [&](const netList& n) { return isOf(n, current->cellName); };
    if (std::any_of(read.begin(), read.end(), isCurrent)) return;
    QSet<QString> called;
    for (const netList& n : read)
        for (const netListDevice& device : n.devices)
            if (device.cellname != n.cellname) called.insert(device.cellname);
    QStringList tops;
    for (const netList& n : read)
        if (!called.contains(n.cellname)) tops += n.cellname;
    const auto isOther = [&](const QString& name) {  // SPICE has no case
        return name != current->cellName && name.compare(tops.first(), Qt::CaseInsensitive) == 0;
    };
    if (tops.size() != 1 || std::ranges::any_of(cellnames, isOther)) return;
    changeDesign();
    cellnames.remove(current->cellName);
    cellnames.insert(tops.first());
    for (const reference* r : design.markers.below(current)) design.keepNameForUndo(r->refCell);
    design.keepNameForUndo(current);
    design.renameCell(current, tops.first());
    design.setModifyChanged();
    design.cellsChanged();
}

// Besides those that the file declares, names of a pattern are global.
void arrival::findGlobalNodes(const QStringList& declared) {
    globalNodes = QSet<QString>(declared.begin(), declared.end());
    const QRegularExpression pattern(QRegularExpression::anchoredPattern(setup::netlistGlobalNodes));
    if (!pattern.isValid()) return;
    for (const netList& n : read)
        for (const netListNode& node : n.nodes)
            if (pattern.match(node.name).hasMatch()) globalNodes.insert(node.name);
}

// Ports and pins stand in the same order.
void arrival::tie(netList& caller, netListDevice& call, std::size_t called) {
    const netListNodes& ports = read[called].nodes;
    const qsizetype count = std::min(ports.size(), call.connections.size());
    for (qsizetype i = 0; i < count; i++) {
        if (ports[i].kind != netListNode::external) continue;
        netListDeviceConnection& pin = call.connections[i];
        if (pin.name.isEmpty()) pin.name = ports[i].name;
    }
    for (const netListDeviceConnection& pin : call.connections)
        if (globalNodes.contains(pin.name) && pin.node >= 0 && caller.getNodeName(pin.node) != pin.name)
            tiedPorts.insert({called, pin.name});
    call.status = cellnames.contains(call.cellname) ? netListDevice::found : netListDevice::isNetlist;
}

void arrival::tieCalls() {
    QHash<QString, std::size_t> defined;
    for (std::size_t i = read.size(); i-- > 0;) defined[read[i].cellname] = i;
    for (std::size_t i = 0; i < read.size(); i++)
        for (netListDevice& device : read[i].devices)
            if (const auto called = defined.constFind(device.cellname); called != defined.constEnd() && *called != i)
                tie(read[i], device, *called);
}

void arrival::markGlobalNodes() {
    for (std::size_t i = 0; i < read.size(); i++)
        for (qsizetype place = 0; place < read[i].nodes.size(); place++)
            if (globalNodes.contains(read[i].nodes[place].name) && !tiedPorts.contains({i, read[i].nodes[place].name}))
                read[i].nodes.setKind(place, netListNode::global);
}

// A library may have failed to bring what an earlier netlist has left empty. It is asked again, as if the cell weren't
// there: that has a name which no other cell has.
static constexpr QChar asideMark = u'\n';

void arrival::setEmptyCellsAside() {
    QSet<QString> names;
    for (const netList& n : read) names.insert(n.cellname);
    for (cell* c : cellWalk(design.firstCell)) {
        const bool isEmpty = !c->firstElement && c->properties.isEmpty();
        if (!isEmpty || c == design.currentCell || !names.contains(c->cellName)) continue;
        cellnames.remove(c->cellName);
        c->cellName += asideMark;
    }
}

void arrival::putEmptyCellsBack(errorreport* report) {
    const QSet<QString> names = design.cellNames();
    QHash<cell*, cell*> successors;
    for (cell* c : cellWalk(design.firstCell)) {
        if (!c->cellName.endsWith(asideMark)) continue;
        const QString name = c->cellName.chopped(1);
        if (names.contains(name))
            successors[c] = design.findCell(name);
        else
            c->cellName = name;
    }
    if (successors.isEmpty()) return;
    for (cell* c : cellWalk(design.firstCell))
        for (element* e : c->elements())
            if (cell* next = successors.value(e->depend())) e->setCellRef(next);
    removeReferenceCycles(design.firstCell, report);
    design.deleteCells(successors.keys());
    design.cellsChanged();
}

void arrival::makeCells(const QStringList& names) {
    cellnames = design.cellNames();  // libraries may have brought some
    const qsizetype before = cellnames.size();
    for (const QString& name : names) {
        if (name.isEmpty() || cellnames.contains(name)) continue;
        changeDesign();
        design.keepForUndo(design.addCell(name));
        cellnames.insert(name);
    }
    if (cellnames.size() > before) design.cellsChanged();
}

}  // namespace

void netListModule::postLoadNetlist(std::vector<netList> read, errorreport* report, QStringList globalNodes) {
    std::erase_if(read, isEmpty);
    if (read.empty()) return;
    arrival incoming(read, *drawing);
    incoming.nameTop();
    const cell* const current = drawing->currentCell;
    const QString before = current->cellName;
    incoming.nameCurrent();
    if (netList* const found = netlists.find(netList::extracted, before)) found->cellname = current->cellName;
    if (current->firstElement && current->cellName != before) {
        const QString renamed = tr("The cell %1 is now called %2, as in the netlist.").arg(before, current->cellName);
        QMetaObject::invokeMethod(  // behind what the command says of the devices
            this, [=, this] { design().tell(renamed); }, Qt::QueuedConnection);
    }
    incoming.findGlobalNodes(globalNodes);
    if (const QString mistake = mistakeOfGlobalNodes(); !mistake.isEmpty())
        report->addItem(mistake, severity::error, setup::netlistGlobalNodes);
    incoming.setEmptyCellsAside();
    incoming.tieCalls();
    incoming.markGlobalNodes();
    joinDoublePorts(read);

    const std::shared_ptr<const designMark> own = drawing->files.design();
    QStringList names;
    for (const netList& n : read) names += n.cellname;
    for (netList& n : read) {
        n.globalNodes = globalNodes;
        n.cellsOfFile = names;
        n.design = own;
    }
    const bool hasCase = !read.front().included;
    const auto key = [hasCase](const QString& name) { return hasCase ? name : name.toLower(); };
    QSet<QString> replacing;
    for (const QString& name : std::as_const(names)) replacing << name << key(name);
    QSet<QString> defined;  // in the words of SPICE
    for (const netList& n : read)
        if (n.included && n.portCount > 0) defined << key(n.cellname);
    const QString file = read.front().filename;
    QSet<QString> ofOthers;  // whose designs may come back: of each name, the last one waits
    netlists.remove([&](const netList& n) {
        if (n.origin != netList::loaded) return false;
        const bool isReplaced = replacing.contains(n.included ? key(n.cellname) : n.cellname) ||
                                defined.contains(key(spiceWord(n.cellname)));
        // Definitions go with their file. A whole deck may be loaded for several cells.
        const bool isOfFile = !file.isEmpty() && n.filename == file && n.portCount > 0;
        if (!isReplaced && !(isOfFile && n.cellsOfFile.contains(n.cellname))) return false;
        if (own->hasFile && !n.isOfOpenDesign()) {
            const bool isLast = !ofOthers.contains(n.cellname);
            ofOthers << n.cellname;
            return !isLast;
        }
        report->addItem(isReplaced ? tr("Existing netlist was replaced.") : tr("The file no longer has this netlist."),
                        severity::strongWarning, n.cellname);
        return true;
    });
    // All are there before the first one is looked at: a device that gets a cell of its own takes a netlist along.
    std::vector<netList*> added;
    for (netList& n : read) added.push_back(netlists.add(std::move(n)));
    libraryRun libraries(*this, *report);
    for (netList* n : added) {
        findCells(libraries, n);
        if (!netlists.current) continue;  // a macro of a library has removed it
        for (netListDevice& device : netlists.current->devices)
            if (device.status == netListDevice::isNetlist) device.status = netListDevice::found;
    }
    incoming.putEmptyCellsBack(report);
    incoming.makeCells(names);
    ageFindings();
}
