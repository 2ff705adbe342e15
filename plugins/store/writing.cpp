/*
 * Builds the text of a layout, sheet or symbol in memory, record by record, and puts it into its
 * file at the end. A create call checks the target and starts the text with a header, the write
 * methods add records, and saveView closes the text and hands it to viewFile. They share the
 * target and the text, so one view has to be saved before the next is created. Until then the old
 * file stays in place, and a layout without a netlist reads its nets back from there.
 */
#include "store.h"

#include <QFile>

#include <stdexcept>
#include <tuple>

// Views on their way into a file.

void store::create(const QString& kind, const QString& library, const QString& cell, const QString& view) {
    // With target cleared first, a failure further down leaves no view open, and a later saveView
    // throws instead of storing records under the previous name.
    target.clear();
    targetComponent.clear();
    component.clear();
    requireFolder(library);
    const QString file = fileOf(library, {}, cell, view);
    // An existing view may be replaced only by one of its own kind; a new name has nothing to
    // compare with.
    if (QFile::exists(file) && viewFile::kind(file) != kind)
        throw std::runtime_error("The view is no " + kind.toStdString() + ": " + file.toStdString());
    target = file;
    if (kind == viewFile::sheet) targetComponent = componentFile(library, cell);
    written = viewFile::header(kind);
}

void store::saveView() {
    if (target.isEmpty()) throw std::runtime_error("No view is open.");
    write(record("end"));
    // Target and text are emptied before viewFile::write runs, so the view counts as closed even
    // if that throws. View and component go into the same call, and targetComponent has to keep
    // its value until it has served as the key.
    std::map<QString, QByteArray> texts{{std::exchange(target, {}), std::exchange(written, {})}};
    if (!component.isEmpty()) texts[targetComponent] = std::exchange(component, {});
    targetComponent.clear();
    viewFile::write(texts);
}

// --- Layouts ---

void store::createRazive(QString library, QString cell, QString view, bool hasNetlist, QStringList nodes,
                         QStringList pinNodes) {
    create(viewFile::layout, library, cell, view);
    write(record("units") << unitsOfNext.first << unitsOfNext.second);
    // Pins kept for the layout before must not reach the cells of this one.
    keptPins.clear();
    if (!hasNetlist) return keepNets();
    // Nodes A and B with B among the pin nodes become the records 0 A 0 and 1 B 1.
    for (int i = 0; i < nodes.size(); i++) write(record("node") << i << nodes[i] << int(pinNodes.contains(nodes[i])));
}

// A design without a netlist leaves the nets of the view as they are, and the pins of the devices that it still places.
void store::keepNets() {
    if (!QFile::exists(target)) return;
    try {
        bool hasNets = false;
        const auto keepNode = [&](const record& r) {
            write(r);
            hasNets = true;
        };
        // Takes its record by value because reading consumes the fields. They come in the order in
        // which writeCellRef puts them, so both have to change together; the braces guarantee that
        // the three texts are read from left to right. Among cells with the same key, the first
        // one that has pins counts.
        const auto keepPins = [this](record r) {
            QStringList device{r.text(), r.text(), r.text()};
            r.point();
            r.text();
            device += r.text();
            r.texts();
            r.texts();
            const QStringList pins = r.texts();
            if (!pins.isEmpty() && !keptPins.contains(device)) keptPins[device] = {pins, r.texts()};
        };
        viewFile::read(target, {viewFile::layout}, keepNode, {"node"});
        if (hasNets) viewFile::read(target, {viewFile::layout}, keepPins, {"cell"});  // it takes longer
    } catch (const std::exception& e) {
        // A failure is reported but does not stop the layout, whose shapes can still be written
        // and saved.
        emit reportError(tr("Nets of the old view are lost."), 1, QString::fromUtf8(e.what()));
    }
}

// QRect keeps corner coordinates: one made with a width of 10 at 0 has its right edge at 9, one
// made from the corners 0 and 10 has it at 10.
void store::writeRaziveBox(QRect r, int layer, int datatype) {
    write(record("box") << layer << datatype << r.left() << r.bottom() << r.right() << r.top());
}

void store::writeRazivePolygon(int layer, int datatype, QPolygon points) {
    write(record("polygon") << layer << datatype << points);
}

void store::writeRazivePath(QPolygon points, int width, int layer, int datatype, int cap) {
    write(record("path") << layer << datatype << points << width << cap);
}

void store::writeRaziveText(int layer, int datatype, QString text, QPoint p, int presentation, QString trans,
                            int width) {
    write(record("text") << layer << datatype << text << p << presentation << trans << width);
}

void store::writeCellRef(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                         QStringList names, QStringList values, QStringList pins, QStringList nets) {
    // The map is filled only by keepNets. For a layout with a netlist it is empty, and the
    // caller's pins and nets are taken.
    if (const auto kept = keptPins.constFind({library, cell, view, device}); kept != keptPins.constEnd())
        std::tie(pins, nets) = *kept;
    write(record("cell") << library << cell << view << p << trans << device << names << values << pins << nets);
}

void store::writeCellRefArray(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                              QStringList names, QStringList values, int dx, int dy, int columns, int rows) {
    // The exchange uses the steps up, so they apply to one array. With them the record is a
    // lattice with two step values, and dx and dy are ignored.
    const auto steps = std::exchange(stepsOfNext, std::nullopt);
    record r(steps ? "lattice" : "array");
    r << library << cell << view << p << trans << device << names << values;
    steps ? r << steps->first << steps->second : r << dx << dy;
    write(r << columns << rows);
}

// They are one more value of the last record.
void store::writeProperties(QString properties) {
    // This changes the end of the text in place, so it has to follow the record that the
    // properties belong to, with no other record in between.
    written.chop(2);
    written += (record("") << properties).line().mid(3);
}

// --- Sheets ---

void store::createSchematic(QString library, QString cell, QString view) {
    create(viewFile::sheet, library, cell, view);
}
void store::writeNode(int number, QString name, int kind) { write(record("node") << number << name << kind); }
void store::writeWire(QPolygon points, int node) { write(record("wire") << points << node); }
void store::writeWireLabel(QString name, QPoint p, QPoint offset) { write(record("wireLabel") << name << p << offset); }
// The node number of the caller is not stored.
void store::writeGround(int, QPoint p) { write(record("ground") << p); }
void store::writePort(int node, QPoint p, bool global) { write(record("port") << node << p << global); }
void store::writePlacement(QString library, QString cell, QString view, QString device, QPoint p, QString trans) {
    write(record("placement") << library << cell << view << device << p << trans);
}
void store::writeDataString(QString name, QString value) { write(record("data") << name << value); }
void store::writeDataInt(QString name, int value) { writeDataString(name, QString::number(value)); }
void store::writeDataDouble(QString name, double value) {
    // The shortest form that reads back as the same double: 0.1 stays 0.1, without a tail of
    // rounding digits.
    writeDataString(name, QString::number(value, 'g', QLocale::FloatingPointShortest));
}
void store::writeDataBool(QString name, bool value) { writeDataString(name, value ? "true" : "false"); }
void store::writeDataPoint(QString name, QPoint value) { write(record("point") << name << value); }
void store::writeConnection(int node, QString pin) { write(record("pin") << node << pin); }

// --- Drawings of sheets and symbols ---

void store::writeText(QString text, QPoint p, QString color) { write(record("text") << p << color << text); }
void store::writePolyline(QPolygon points, QString color) { write(record("polyline") << points << color); }
// Layouts have a record of the same name that begins with layer and datatype, so a reader has to
// know the kind of the view first.
void store::writePolygon(QPolygon points, QString color) { write(record("polygon") << points << color); }
void store::writeRect(int x1, int y1, int x2, int y2, QString color) {
    write(record("rect") << QPoint(x1, y1) << QPoint(x2, y2) << color);
}
void store::writeCircle(int x1, int y1, int x2, int y2, QString color) {
    write(record("circle") << QPoint(x1, y1) << QPoint(x2, y2) << color);
}

// --- Symbols ---

void store::createSymbol(QString library, QString cell, QString view) { create(viewFile::symbol, library, cell, view); }
void store::writePin(QString name, QPoint p) { write(record("port") << p << name); }
void store::writeGlobalPin(QString name) { write(record("globalPort") << name); }
// Rectangles are stored as polygons, which leaves one sort of pin shape to read. Left 0, top 0,
// right 4, bottom 2 gives (0,2), (4,2), (4,0), (0,0).
void store::writePinRect(int left, int top, int right, int bottom, QString name) {
    writePinPolygon(QPolygon({{left, bottom}, {right, bottom}, {right, top}, {left, top}}), name);
}
void store::writePinPolygon(QPolygon points, QString name) { write(record("pinShape") << points << name); }
void store::writeLabel(QString text, QPoint offset) { write(record("label") << text << offset); }
