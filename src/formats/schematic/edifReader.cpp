/*
 * Reads the text of an EDIF file and turns it into sheets. Words and brackets are told apart
 * first; an open form waits on a stack and takes effect when its bracket closes, by passing a
 * value outwards, drawing a shape or placing a device. Inner forms close first, so the points,
 * names and texts they leave in shared fields are ready when the outer form needs them. The sheets
 * are gathered apart from the design and taken over only after the whole text is read, so a
 * failure while reading leaves the sheets of the design as they were.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "fileio/fileFailure.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/targetSheet.h"
#include "geometry/pointSum.h"
#include "netlist/files/netListReader.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <optional>
#include <vector>

namespace {

// A bracketed form that is open: its keyword and the words that followed. What forms inside it say of it stays here
// until it closes.
struct form {
    QString keyword;
    QStringList words;
    std::optional<QPoint> dot;  // of a net or a port
    // Filled by forms that close inside this one: a string or integer sets value, a nested
    // property named Callback sets callback, a comment sets info.
    QString value, callback, info;
    bool global = false;

    // Empty for a form without words; after a rename inside the form, the identifier given there.
    QString name() const { return words.value(0); }
};

// Builds sheets from the forms of the file as they close. Only the forms that a schematic of ours may hold count; all
// else is read over.
class reader {
 public:
    explicit reader(const schematicDesign& design) : design(design) {}

    void read(QStringView text);

    std::vector<std::unique_ptr<sheet>> sheets;

 private:
    void open() { forms.emplace_back(); }
    void word(const QString& text);
    void close();
    bool skipped() const { return skipDepth > 0; }

    form* parent() { return forms.empty() ? nullptr : &forms.back(); }
    QStringView parentKeyword() { return forms.empty() ? QStringView() : QStringView(forms.back().keyword); }

    void started(const QString& keyword);
    void named(const form& f);
    bool finishValue(const form& f);
    bool finishShape(const form& f);
    void finish(const form& f);

    void port(const form& f);
    void annotate(const form& f);
    void property(const form& f);
    void instance(const form& f);
    component* ownBlock(const QString& name) const;
    void interface();
    void addSheet(const QString& name);
    strans turn() const;
    QColor color() const;
    // The symbol while an interface is open, else the newest sheet, so there must be a sheet
    // before anything is drawn.
    sElementChain* canvas() { return shape ? static_cast<sElementChain*>(shape.get()) : sheets.back().get(); }

    const schematicDesign& design;  // that the sheets will be in
    std::vector<form> forms;
    std::size_t skipDepth = 0;  // of a form that is read over with all inside it

    QString cellName;
    bool viewPending = false;
    std::unique_ptr<symbol> shape;  // while the interface of a cell is open
    QList<componentParameter> shapeParameters;

    pointArray points;
    // The last pt that was read. A transform and an annotate take their place from it when they
    // close.
    QPoint point;
    QString figure, text, portName;
    QColor readColor;

    struct {
        QString orientation, cell, view, library;
        bool placed = false;
        QPoint place;
        std::optional<QPoint> label;
        QList<componentParameter> values;
    } placing;  // the instance that is open
};

// "top" for the usual view, "alt@top" for another one.
QString deviceName(const QString& cell, const QString& view) {
    return view.isEmpty() || view == u"Main" ? cell : view + '@' + cell;
}

void reader::addSheet(const QString& name) {
    sheets.push_back(std::make_unique<sheet>());
    sheets.back()->sheetName = name;
}

// --- Forms ---

void reader::read(QStringView all) {
    QString token;
    bool any = false;  // also for an empty text in quotes
    const auto end = [&] {
        if (any) word(token);
        token.clear();
        any = false;
    };
    bool quoted = false;
    for (qsizetype i = 0; i < all.size(); i++) {
        const QChar c = all[i];
        // The next character is taken as it is, in quotes or outside them, so an escaped quote or
        // bracket neither ends a word nor opens a form.
        if (c == u'\\' && i + 1 < all.size()) {
            token += all[++i];
            any = true;
        } else if (c == u'"') {
            any = true;
            if (quoted) end();
            quoted = !quoted;
        } else if (!quoted && (c.isSpace() || c == u'(' || c == u')')) {
            // The pending word belongs to the form that is still innermost, so it goes out before
            // the bracket changes the stack: in (net A(joined)) the A reaches net, not joined.
            end();
            if (c == u'(') open();
            if (c == u')') close();
        } else {
            token += c;
            any = true;
        }
    }
}

void reader::word(const QString& text) {
    if (forms.empty()) return;
    form& f = forms.back();
    if (f.keyword.isEmpty()) {
        f.keyword = text;
        if (!skipped()) started(text);
    } else if (!skipped()) {
        f.words += text;
        if (f.words.size() == 1) named(f);
    }
}

void reader::started(const QString& keyword) {
    static const QStringList unread{"external", "keywordMap", "technology"},
        collecting{"pointList", "dot", "rectangle", "origin", "circle"};
    if (forms.size() == 1 && keyword != u"edif") throw fileFailure(edif::tr("Not a edif file!"));
    // While this is set, word() calls neither started() nor named(), so a cell inside an external
    // form makes no sheet.
    if (unread.contains(keyword)) skipDepth = forms.size();
    if (collecting.contains(keyword)) points.clear();
    if (keyword == u"boundingBox") figure = keyword;
    if (keyword == u"interface" && !sheets.empty()) shape = std::make_unique<symbol>();
    if (keyword == u"instance") placing = {};
}

// The first word of a form is known: its name, or the identifier of a longer one.
void reader::named(const form& f) {
    const QString& name = f.name();
    if (f.keyword == u"edifVersion" && name != u"2") throw fileFailure(edif::tr("Only edif version 2 is supported!"));
    if (f.keyword == u"edifLevel" && name != u"0") throw fileFailure(edif::tr("Only edif level 0 is supported!"));
    if (f.keyword == u"cell") {
        cellName = name;
        viewPending = true;
        addSheet(name);
    } else if (f.keyword == u"view" && !sheets.empty()) {
        // The cell has already added a sheet, which its first view only renames; later views add
        // their own. A cell top with the views Main and alt gives the sheets "top" and "alt@top".
        if (std::exchange(viewPending, false))
            sheets.back()->sheetName = deviceName(cellName, name);
        else
            addSheet(deviceName(cellName, name));
    } else if (f.keyword == u"figure") {
        figure = name;
        points.clear();
    }
}

void reader::close() {
    if (forms.empty()) return;
    // Taken off the stack first, so that parent() means the enclosing form in all that follows.
    const form f = std::move(forms.back());
    forms.pop_back();
    if (skipped()) {
        // The closed form is already gone from the stack: one skipped at depth 3 ends when 2 are
        // left, while a form closing inside it leaves at least 3.
        if (forms.size() < skipDepth) skipDepth = 0;
        return;
    }
    if (f.keyword == u"rename" && !forms.empty()) {
        // The outer form may still be without a name. In (cell (rename top "Top sheet")) the word
        // top becomes the first one of cell, and named() runs for it only now.
        forms.back().words.prepend(f.name());
        if (forms.back().words.size() == 1) named(forms.back());
    } else if (!finishValue(f) && !sheets.empty() && !finishShape(f)) {
        // Reached only when a sheet exists, as finishShape() and finish() write to the newest one.
        // Values are read without a sheet too.
        finish(f);
    }
}

// What other forms need.
bool reader::finishValue(const form& f) {
    const QString& name = f.name();
    const auto is = [&](const char* keyword) { return f.keyword == QLatin1StringView(keyword); };
    if (is("pt")) {
        point = {name.toInt(), f.words.value(1).toInt()};
        points.append(point);
    } else if (is("color")) {
        // The mask keeps each part within 0 to 255, where larger numbers wrap: 300 becomes 44.
        readColor = QColor(name.toInt() & 255, f.words.value(1).toInt() & 255, f.words.value(2).toInt() & 255);
        figure = "color";
    } else if (is("name")) {
        portName = name;
    } else if (is("orientation")) {
        placing.orientation = name;
    } else if (is("cellRef")) {
        placing.cell = name;
    } else if (is("viewRef")) {
        placing.view = name;
    } else if (is("libraryRef")) {
        placing.library = name;
    } else if (is("stringDisplay")) {
        text = name;
    } else if (form* outer = parent(); !outer) {
        // The branches below use outer without testing it again, so those that need an enclosing
        // form must stay after this one.
        return false;
    } else if (is("dot")) {
        // The dot goes to the enclosing form and to the one around that, so a net or port gets it
        // even with one form in between.
        outer->dot = points.value(0);
        if (form* implementation = forms.size() > 1 ? &forms[forms.size() - 2] : nullptr)
            implementation->dot = outer->dot;
    } else if (is("global")) {
        outer->global = true;
    } else if (is("string") || is("integer")) {
        outer->value = name;
    } else if (is("comment")) {
        outer->info = name;
    } else {
        return false;
    }
    return true;
}

QColor reader::color() const {
    // What set figure last decides: the name of a figure, a bounding box or a color form. Names
    // not listed here get the colour of wires.
    if (figure == u"portshape") return setup::pinColor;
    if (figure == u"device") return setup::deviceColor;
    if (figure == u"boundingBox") return setup::instanceColor;
    return figure == u"color" ? readColor : setup::wireColor;
}

// Around a circle, by the ends of any diameter.
static std::pair<QPoint, QPoint> circleCorners(QPoint a, QPoint b) {
    // An odd size is split unevenly to keep the full width: 5 gives 2 on one side of the centre
    // and 3 on the other.
    const int size = element::runden(element::distance(a, b)), half = size / 2;
    const QPoint centre = middle(a, b);
    return {sum(centre, {half, half}), difference(centre, {size - half, size - half})};
}

bool reader::finishShape(const form& f) {
    const auto is = [&](const char* keyword) { return f.keyword == QLatin1StringView(keyword); };
    const bool shapes[] = {is("wire"), is("bus"), is("path"), is("polygon"), is("rectangle"), is("circle")};
    if (std::find(std::begin(shapes), std::end(shapes), true) == std::end(shapes)) return false;
    // Counts as handled but draws nothing; the code below reads the first two points unchecked.
    if (points.size() < 2) return true;
    // Only a sheet has wires and buses. Inside a symbol they fall through to the last branch and
    // become plain lines.
    if (!shape && (is("wire") || (is("path") && figure == u"wire"))) {
        sheets.back()->addWire(points);
    } else if (!shape && is("bus")) {
        sheets.back()->addBus(points);
    } else if (is("polygon")) {
        canvas()->addPolygon(points, color());
    } else if (is("rectangle")) {
        canvas()->addRect(points[0], points[1], color());
    } else if (is("circle")) {
        const auto [a, b] = circleCorners(points[0], points[1]);
        canvas()->addCircle(a, b, color());
    } else {
        canvas()->addPolyline(points, color());
    }
    return true;
}

void reader::finish(const form& f) {
    if (f.keyword == u"portImplementation") port(f);
    if (f.keyword == u"annotate") annotate(f);
    if (f.keyword == u"property") property(f);
    if (f.keyword == u"instance") instance(f);
    if (f.keyword == u"interface") interface();
    if (f.keyword == u"transform") {
        placing.placed = true;
        placing.place = point;
    }
}

void reader::port(const form& f) {
    // The name is taken out as it is used, even if the port is then dropped for lack of points, so
    // that the next port cannot inherit it.
    const QString name = portName.isEmpty() ? f.name() : std::exchange(portName, {});
    if (points.isEmpty()) return;
    canvas()->addPort(f.dot.value_or(points[0]), name)->setGlobal(f.global);
}

void reader::annotate(const form&) {
    if (parentKeyword() == u"instance") {
        // The device does not exist until its instance closes, so only the position is kept here.
        placing.label = point;
    } else if (const form* net = parent(); parentKeyword() == u"net") {
        // A dot counts only if it closed before the annotate. With the dot at (10,10) and the text
        // at (14,7) the label is moved by (4,-3); without a dot it is not moved.
        const QPoint place = net->dot.value_or(point);
        sElement* label = sheets.back()->addWireLabel(place);
        label->addParameter("name", net->name());
        label->moveLabel(point - place);
    } else {
        canvas()->addText(point, color(), text);
    }
}

// A nested one counts only as the callback of the outer one.
void reader::property(const form& f) {
    // The inner property closes first, so its callback is already stored when the outer one
    // becomes a parameter.
    if (form* outer = parent(); parentKeyword() == u"property") {
        if (f.name() == u"Callback") outer->callback = f.value;
        return;
    }
    // Goes to the symbol while an interface is open, else to the values of the instance. Those are
    // cleared when the next instance starts, so a property outside both has no effect.
    componentParameter parameter;
    parameter.name = f.name();
    parameter.setString(f.value);
    parameter.callback = f.callback;
    parameter.info = f.info;
    (shape ? shapeParameters : placing.values) += parameter;
}

// --- Devices ---

strans reader::turn() const {
    strans t;
    QString rest = placing.orientation;
    if (rest.contains("MX")) {
        t.toggleMirror_x();
    } else if (rest.contains("MY")) {
        // MY is made from the same mirroring as MX and half a turn.
        t.toggleMirror_x();
        t.rotate(180);
    }
    // Mirroring comes before this turn. Without the letters only the angle is left: MYR90 is
    // mirrored, turned by 180 and then by -90. An empty orientation gives 0.
    t.rotate(-rest.remove("MX").remove("MY").remove('R').toInt());
    return t;
}

component* reader::ownBlock(const QString& name) const {
    // The sheets of this file are not in the design yet, so they are searched here, and before
    // those of the design. A cell is found only once its interface has closed with a drawing.
    for (const auto& s : sheets)
        if (s->subComponent && s->sheetName == name) return s->subComponent;
    const sheet* const known = design.findBlock(name);
    return known ? known->subComponent : nullptr;
}

// The library that the file names, a block of this schematic, any library; else a mark of what is missing.
void reader::instance(const form& f) {
    // Set by a transform that closed inside the instance; without one the device has no place and
    // is left out.
    if (!placing.placed) return;
    if (placing.cell.toUpper() == u"GND") {
        sheets.back()->addGround(placing.place);
        return;
    }
    const QString name = deviceName(placing.cell, placing.view);
    // A block is not looked up by its library, so that ownBlock() can prefer the one of this
    // schematic.
    const bool isBlock = placing.library == components::internalLibrary;
    component* c = placing.library.isEmpty() || isBlock ? nullptr : components::findComponent(name, placing.library);
    if (!c) c = ownBlock(name);
    if (!c) c = components::findComponent(name, {});  // a block of another schematic goes when all is read
    sElement* device = c ? sheets.back()->addPlacement(c, placing.place, turn())
                         : sheets.back()->addPlacement(name, placing.library, placing.place, turn());
    for (const componentParameter& value : std::as_const(placing.values))
        device->addParameter(value.name, value.getValue());
    device->addParameter("devicename", f.name());
    // The label was read as a point of the sheet, but the device wants it relative to its own
    // place.
    if (placing.label) device->setLabelOffset(*placing.label - placing.place);
}

// An interface with a drawing makes the sheet a component of its own. Ours are empty.
void reader::interface() {
    // Moving the symbol out empties shape, so canvas() gives the sheet again for what follows. The
    // parameters are taken out as well, or the next cell would get them too.
    const std::shared_ptr<symbol> drawing = std::move(shape);
    const QList<componentParameter> parameters = std::exchange(shapeParameters, {});
    if (!drawing || !drawing->firstElement) return;
    sheet& s = *sheets.back();
    s.subComponent = components::addComponent(s.sheetName, components::internalLibrary);
    // Held until the function returns, so symbol and parameters change together for others that
    // take this lock.
    const QWriteLocker change(&component::lock);
    s.subComponent->schematicSymbol = drawing;
    s.subComponent->parameters = parameters;
}

}  // namespace

fileResult edif::open(schematicDesign* design, const QString& fileName) {
    return loadFile(tr("Open of EDIF-File"), fileName, [&](errorreport* report) {
        report->addItem(tr("EDIF support is still under development, please report any problem!"), severity::warning,
                        {});
        reader content(*design);
        content.read(netListReader::decode(contentOf(fileName, tr("Can not open File."))));
        if (content.sheets.empty()) throw fileFailure(tr("There is no schematic in the file."));
        sheet* first = nullptr;
        for (const auto& read : content.sheets) {
            // Only the first sheet may use a blank one; first stays null until that has been
            // filled.
            sheet* const target = first ? design->addSheet()->thisSheet.get() : design->blankSheet();
            takeOver(design, target, read.get());
            if (!first) first = target;
        }
        // Runs after the loop, when all sheets of the file are in the design, so blocks may refer
        // to sheets that came later.
        design->bindBlocks();
        design->setSheet(first);
    });
}
