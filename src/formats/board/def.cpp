/*
 * Reads a placed and wired block into one cell and a netlist, with a single position in the text
 * that the readers of vias and wiring move on as well. The main loop only follows sections and
 * hands each entry that begins with "-" to the method for its section. Components are numbered as
 * they come, and nets refer to them and to the block's pins by name, so both have to stand before
 * the nets. The netlist goes to the design only after the cells have been loaded.
 */
#include "formats/board/def.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "formats/board/defFile.h"
#include "formats/board/defVias.h"
#include "formats/board/defWiring.h"
#include "geometry/pointSum.h"
#include "netlist/netList.h"
#include "netlist/pinNames.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"

#include <QFile>
#include <QSet>

#include <algorithm>
#include <vector>

namespace {

// Reads the sections of one file into its cell and its netlist.
class reader {
 public:
    // The maps and the section keep views of names, so the bytes of the file have to outlive the
    // reader. The netlist must be empty at first, because `cells` is counted from 0 along with its
    // devices.
    reader(defFile* file, netList* netlist)
        : file(file), text(file->text), vias(file), wiring(file, &vias), netlist(netlist) {}

    void run(fileOpenType type);

 private:
    void takeEntry();
    void takeComponent(QByteArrayView name);
    void place(cellref* e, const defFile::placedCell& macro);
    void takePin(QByteArrayView name);
    void takeNet(QByteArrayView name);
    void connectAll(const QString& pin, int node);
    QString pinName(QByteArrayView name);

    defFile* file;
    lefDefText& text;
    defVias vias;
    defWiring wiring;
    QByteArrayView section;  // that the entries belong to

    netList* netlist;
    QHash<QByteArrayView, int> devices;  // their numbers; of equal names the first counts
    std::vector<cell*> cells;            // of the devices; null for unknown ones
    QHash<cell*, QStringList> labels;
    QHash<QByteArrayView, QString> pinNames;
    QSet<QByteArrayView> externalPins;
    QSet<QString> unsized;  // cells that are placed turned, though nobody knows where their other corners are
};

void reader::run(fileOpenType type) {
    // A section that is added here also needs a branch in takeEntry(), which takes the entries of
    // those without one for pins.
    static const QByteArrayView sections[] = {"COMPONENTS",  "PINS",   "VIAS",           "NETS",
                                              "SPECIALNETS", "STYLES", "NONDEFAULTRULES"};
    bool ended = false, isDef = false;
    while (!text.atEnd() && !ended) {
        if (text.word == "-") {
            takeEntry();
        } else if (text.accept("UNITS")) {  // DISTANCE MICRONS n
            if (text.accept("DISTANCE") && text.accept("MICRONS")) file->unit.set(text.word);
            text.skipLine();
        } else if (text.accept("END")) {
            // Only END DESIGN ends the file, and what follows it isn't read. Any other END closes
            // a section, so that stray entries behind it are reported instead of being taken for
            // its own.
            ended = text.word == "DESIGN";
            section = {};
            text.skipLine();
        } else if (text.word == "PROPERTYDEFINITIONS") {
            text.skipBlock("END");
        } else if (text.word == "BEGINEXT") {
            text.skipBlock("ENDEXT");
        } else {
            if (std::find(std::begin(sections), std::end(sections), text.word) != std::end(sections))
                section = text.word;
            isDef = isDef || !section.isEmpty() || text.word == "DESIGN";
            text.skipLine();
        }
        file->progress.countTo(text.lines);
    }
    file->progress.tell();
    // One known section or a DESIGN statement is enough to count as DEF. A file that breaks off is
    // still loaded, with the loss reported below, except for an update, which fails.
    if (!isDef || (!ended && type == fileOpenType::update)) defFile::failCorrupt();
    // The set makes it one message for each cell, however often it is placed.
    for (const QString& name : unsized)
        file->report->addItem(
            def::tr("Turned cells may lie in wrong places, since their size isn't known. Attach their LEF "
                    "file first, or set the layer of their bounding boxes."),
            severity::error, name);
    if (!ended) file->report->addLoss(def::tr("File is incomplete."));
}

void reader::takeEntry() {
    if (section.isEmpty()) {
        const QByteArrayView line = text.restOfLine();
        // At most 200 bytes are shown, since a line can be of any length.
        file->report->addItem(def::tr("can not process entry"), severity::strongWarning,
                              decodedText(line.first(std::min<qsizetype>(line.size(), 200))));
    }
    text.advance();
    // Styles and vias go before the name is taken, as their readers take it themselves.
    if (section == "STYLES") return wiring.defineStyle();
    if (section == "VIAS") return vias.define();
    if (section.isEmpty() || !file->inStatement()) return file->endStatement();
    const QByteArrayView name = text.take();
    if (section == "COMPONENTS") return takeComponent(name);
    if (section == "NONDEFAULTRULES") return wiring.defineRule(name);
    if (section == "NETS" || section == "SPECIALNETS") return takeNet(name);
    // Of the sections, only PINS is left here.
    takePin(name);
}

// --- components

void reader::takeComponent(QByteArrayView name) {
    if (!file->inStatement()) return file->endStatement();
    // An unknown macro has no cell but still gets its reference and its device, so that the nets
    // can connect it.
    const defFile::placedCell& macro = file->findCell(text.take());
    cellref* e = file->target->addCellref(macro.c, QPoint());
    e->setName(macro.name);
    netListDevice device{.devicename = decodedText(name), .cellname = macro.name};
    device.status = macro.c ? netListDevice::found : netListDevice::notFound;
    e->setDeviceName(device.devicename);
    while (file->inStatement()) {
        const bool isClause = text.accept("+");
        const QByteArrayView keyword = text.take();
        // Expects "+ PLACED ( x y ) N". Each round takes at least one word, so the loop moves on
        // through clauses that it doesn't know. A component without a place stays at the origin
        // and isn't marked as placed.
        if (!isClause || text.word != "(" || (keyword != "PLACED" && keyword != "FIXED" && keyword != "COVER"))
            continue;
        place(e, macro);
        device.status = netListDevice::placed;
    }
    // The number is that of the device appended next. One with a repeated name is appended too,
    // though never found by name: `cells` and the devices must keep the same indices for
    // connectAll().
    if (!devices.contains(name)) devices.insert(name, netlist->devicesCount());
    netlist->devices.append(std::move(device));
    cells.push_back(macro.c);
    file->endStatement();
}

// The lower left corner of the outline comes to the point, however the macro is turned.
void reader::place(cellref* e, const defFile::placedCell& macro) {
    // The point and the orientation are taken in the order in which they stand in the text.
    const QPoint at = file->takePoint(QPoint());
    const std::optional<strans> orientation = file->takeOrientation();
    if (!orientation) file->report->addItem(def::tr("Unknown orientation"), severity::error, decodedText(text.word));
    e->trans = orientation.value_or(strans());
    if (!macro.outline && e->trans != strans()) unsized << macro.name;
    // Without an outline both corners are the origin, so nothing is shifted. An empty QRect()
    // wouldn't do, as its second corner is (-1,-1).
    const QRect outline = macro.outline.value_or(QRect(QPoint(), QPoint()));
    const QPoint a = e->trans->mapIn(outline.topLeft()), b = e->trans->mapIn(outline.bottomRight());
    // After a turn another corner may be the lower left one, so the minimum is taken of the turned
    // corners. An outline from (0,0) to (10,4), turned counter-clockwise by 90 degrees, reaches
    // from (-4,0) to (0,10); to come to (100,50) the cell is placed at (104,50).
    e->pos = difference(at, {std::min(a.x(), b.x()), std::min(a.y(), b.y())});
}

// --- pins of the block

// Each of its ports has shapes around a place of its own. A label names the net: a pin that is called otherwise would
// be one that the netlist doesn't have.
void reader::takePin(QByteArrayView name) {
    externalPins.insert(name);
    QByteArrayView net = name;
    defVias::via port;
    std::optional<QPoint> at;
    strans orientation;
    // Runs at each PORT and once at the end, so a pin without any PORT is drawn as well. It does
    // nothing before the first port, when there is no place or shape yet, and clears both for the
    // next one.
    const auto endPort = [&] {
        if (at && !port.shapes.empty()) {
            // A port is drawn as a via is: shapes around a point, turned together.
            vias.place(port, {*at, QPoint()}, orientation);
            const auto& [layer, isBox, points] = port.shapes[0];
            if (net == name)
                file->target->addText(layer, sum(*at, orientation.mapIn(middle(points[0], points[1]))),
                                      decodedText(name));
        }
        port = {};
        at.reset();
    };
    while (file->inStatement()) {
        const bool isClause = text.accept("+");
        // Taken even without a "+", so that words between clauses are passed over one by one. The
        // net's name isn't taken below and goes this way in the next round.
        const QByteArrayView keyword = text.take();
        if (!isClause) continue;
        if (keyword == "PORT") endPort();
        if (keyword == "NET") net = text.word;
        if (keyword == "LAYER" || keyword == "POLYGON") {
            const int layer = file->layerOf(text.take());
            pointArray points;
            // Stops at the next clause; words other than points are skipped. Each point is read
            // with the one before it, because a star in DEF repeats a coordinate: ( 0 0 ) ( * 50 )
            // ends at (0,50).
            while (file->inStatement() && text.word != "+")
                if (text.word == "(")
                    points.append(file->takePoint(points.isEmpty() ? QPoint() : points.last()));
                else
                    text.advance();
            // A box needs two corners and a polygon three; with fewer the shape is left out.
            if (points.size() >= (keyword == "LAYER" ? 2 : 3))
                port.shapes.push_back({layer, keyword == "LAYER", points});
        } else if (text.word == "(" && (keyword == "PLACED" || keyword == "FIXED" || keyword == "COVER")) {
            at = file->takePoint(QPoint());
            orientation = file->takeOrientation().value_or(strans());
        }
    }
    endPort();
    file->endStatement();
}

// --- nets

QString reader::pinName(QByteArrayView name) {
    // Many nets name the same pins, so each name is decoded once and its QString shared.
    QString& known = pinNames[name];
    if (known.isNull()) known = decodedText(name);
    return known;
}

// Of all components, those that have the pin.
void reader::connectAll(const QString& pin, int node) {
    for (int i = 0; i < netlist->devicesCount(); i++) {
        cell* const c = cells[i];
        // Labels are looked up once for each cell and not for each device, as many devices share
        // one. Unknown cells have none and are passed over.
        if (c && !labels.contains(c)) labels.insert(c, pinLabels(c));
        if (labels.value(c).contains(pin)) netlist->devices[i].addConnection(pin, node);
    }
}

void reader::takeNet(QByteArrayView name) {
    const QString netName = decodedText(name);
    const int node = netlist->addNode(netName);
    if (externalPins.contains(name)) netlist->setNodeExternal(netName);
    // The connections reach up to the first "+" or NEW, where the wiring begins.
    while (file->inStatement() && text.word != "+" && text.word != "NEW") {
        if (!text.accept("(")) {
            text.advance();
            continue;
        }
        // The component is taken but the pin only looked at; the loop below passes over it and
        // over anything else before the bracket.
        const QByteArrayView component = text.take(), pin = text.word;
        while (file->inStatement() && text.word != ")") text.advance();
        // The statement ended inside the brackets, so the rest can't be assigned to anything.
        if (!text.accept(")")) defFile::failCorrupt();
        const auto device = devices.constFind(component);
        if (component == "*")
            connectAll(pinName(pin), node);
        else if (device != devices.constEnd())
            netlist->devices[*device].addConnection(pinName(pin), node);
    }
    // Called for a net without wiring too, as nothing here ends the statement.
    wiring.take(section == "SPECIALNETS");
}

// --- the file

// Stands before everything else.
QString designName(QByteArrayView content) {
    // A pass of its own over the beginning, because the name is needed before loading starts. It
    // stops at the first entry and so never runs through the long sections. Empty content gives
    // the default name.
    for (lefDefText text(content); !text.atEnd() && text.word != "-"; text.skipLine())
        if (text.accept("DESIGN")) return decodedText(text.word);
    return "DEF-Cell";
}

}  // namespace

fileResult def::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of DEF-File"), tr("Import of DEF-File"), tr("Update with DEF-File")));
    if (type == fileOpenType::open)
        report.addItem(
            tr("The DEF file format is strong connected with the corresponding LEF file. For a correct display "
               "please open the corresponding LEF file first and then import or attach the DEF file."),
            severity::information);
    QFile file(fileName);
    QByteArray content;
    // The error is asked for after readAll(), so a file that breaks off while it is read counts as
    // unread. The failure is thrown only within loadCells().
    const bool isRead = openToRead(file) && (content = file.readAll(), file.error() == QFile::NoError);
    const QString name = designName(content);
    cell* block = nullptr;
    netList netlist;
    const auto read = [&](const designAside& aside) {
        if (!isRead) throw fileFailure(report.checkFile(fileName, false));
        block = design->addCell(name);
        // Macros are looked for among the cells set aside, if there are any, and otherwise in the
        // design itself.
        defFile in(content, design, &report, type, aside.cells ? aside.cells : design->firstCell, block);
        reader(&in, &netlist).run(type);
    };
    // An update by a block that the design doesn't have yet adds it.
    const bool isNew = type == fileOpenType::update && !design->existCellname(name);
    // Only loadCells() sees the import; `read` keeps the original type, so an incomplete file
    // still fails as an update.
    const fileResult result = loadCells(&report, design, isNew ? fileOpenType::import : type, read);
    // After a failure `block` may still be null, so nothing below may run.
    if (result == fileResult::failed) return result;
    design->currentCell = block;
    netlist.cellname = block->cellName;
    design->netlistLoaded(netlist);
    return result;
}
