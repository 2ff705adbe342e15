/*
 * Reads LEF, the text format for technologies and cell libraries: layers with their rules go into
 * the layer table, macros and vias become cells. run() takes one statement after the other, and
 * process() passes it on by its keyword and the block it stands in. Much state lasts from one
 * statement to the next, such as the current layer, path width, origin, pin label and target cell,
 * so the order of the file matters. Generated vias and macro outlines are finished in endCell(),
 * and cells of via rules are added at the very end. load() decides whether the design gets cells
 * or just the layer table changes.
 */
#include "formats/board/lef.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "formats/board/generatedVia.h"
#include "formats/board/lefDefText.h"
#include "formats/board/lefDefUnit.h"
#include "formats/board/routingRules.h"
#include "formats/mask/namedLayers.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QHash>
#include <QSet>

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

namespace {

// Reads the statements of one file. Cells go into the design's list, what it says about layers into the layer table.
class reader {
 public:
    // Words are views into content, which has to outlive the reader.
    reader(layoutDesign* d, errorreport* r, const designAside& aside, fileOpenType type, QByteArrayView content)
        : design(d),
          report(r),
          isOpening(type == fileOpenType::open),
          text(content),
          unit(d, r, type, lefDefUnit::micrometres),
          progress(d),
          fileLayers(r, aside.cells) {
        // Macro outlines go to this layer, so no layer of the file may be put there.
        fileLayers.keepFree(setup::lefCellBoundaryLayer);
    }

    void run();

 private:
    // The order counts: from viaBlock on, the blocks describe cells, and run() takes a file that
    // ends within one of them as incomplete.
    enum sections { none, units, layerBlock, layerOfRule, viaBlock, ruleBlock, macroBlock };

    // Points that a statement gives, and how often they are repeated.
    struct places {
        // No points at all also means that the statement couldn't be understood.
        std::vector<QPoint> points;
        int columns = 1, rows = 1;
        QPoint step;
        std::size_t next = 0;  // the word behind the points
    };

    int layerOf(QByteArrayView name);
    bool takeStatement();
    void process();
    places takePlaces();
    bool wordIs(std::size_t i, QByteArrayView wanted) const { return i < words.size() && words[i] == wanted; }
    // The fallback gives blocks without a name a cell name nevertheless.
    QByteArrayView name() const { return words.size() > 1 ? words[1] : QByteArrayView("unnamed"); }
    // What applies always, and not only under conditions: "WIDTH 0.14 ;", but no line of a table.
    bool isPlainValue() const { return words.size() == 2; }
    int length(std::size_t word) { return unit.length(words[word]); }

    void beginCell(sections kind);
    void endCell();
    void end();
    void takeUnit();
    void takeLayer();
    void takeType();
    void takeWidth();
    void takeSpacing();
    void takeOrigin();
    void takeSize();
    void takeShape();
    void takeVia();
    void addRules();

    layoutDesign* design;
    errorreport* report;
    const bool isOpening;
    lefDefText text;
    std::vector<QByteArrayView> words;  // the current statement, without its semicolon
    bool isStatement = false;           // whether it had one
    bool endsBlock = false;             // as every library does somewhere
    bool ended = false;
    lefDefUnit unit;
    loadProgress progress;
    // One budget for the whole file: cuts of generated vias and repeated shapes draw on it, so a
    // short statement can't ask for endless copies.
    copyBudget budget;
    namedLayers fileLayers;

    // Back to none at the END of the block, while target stays.
    sections section = none;
    QByteArrayView block, pin, routingRule;  // their names end them
    QString label;                           // of a pin that has no shape yet
    cell* target = nullptr;
    generatedVia via;
    // Kept apart from the design until addRules() knows the names of all vias.
    std::vector<std::unique_ptr<cell>> rules;
    // Of the shapes that follow; LAYER and WIDTH set them.
    int layer = 0, width = 0;
    QPoint origin;
    // Belongs to the target cell. Set by takeSize(), so that a later ORIGIN can still move it, and
    // cleared by endCell().
    element* outline = nullptr;  // of the macro
};

// What a technology calls a layer, the user does, too.
int reader::layerOf(QByteArrayView name) {
    const int n = fileLayers.layerOf(decodedText(name));
    layers::num[n].setName(layers::num[n].getName());
    return n;
}

// A statement ends at its semicolon, the head of a block with its line. Numbers on the next line belong to it, too.
bool reader::takeStatement() {
    // text.word is the word after the one just taken. "LAYER M1" followed by a line with TYPE ends
    // after M1 with isStatement false, which is how the others tell the head of a block from a
    // statement.
    words.clear();
    isStatement = false;
    while (!text.atEnd()) {
        const QByteArrayView word = text.take();
        isStatement = word == ";";
        if (isStatement) break;
        words.push_back(word);
        if (text.beginsLine && text.word != ";" && !lefDefText::isNumber(text.word) && text.word != "DO") break;
    }
    // A lone semicolon gives no words but isn't the end; run() skips it.
    return !words.empty() || !text.atEnd();
}

void reader::run() {
    // Only opening starts with an empty technology; import and update add to what is there.
    if (isOpening) {
        layers::technologyLayerRemoveAll();
        routingRules::clear();
    }
    while (takeStatement()) {
        if (wordIs(0, "EOF")) break;
        if (!words.empty()) process();
        progress.count();
    }
    // The last macro has no following block that would finish it.
    endCell();
    addRules();
    if (!endsBlock) throw fileFailure(lef::tr("File corrupt."));
    // Returns here, so that a file cut off within a cell isn't also reported for its missing end.
    if (section >= viaBlock) return report->addLoss(lef::tr("File is incomplete."), decodedText(block));
    if (!ended) report->addItem(lef::tr("The end of the file is missing."), severity::error);
}

void reader::process() {
    // Keywords that are missing here and below give a null pointer and are passed over.
    static const QHash<QByteArrayView, void (reader::*)()> statements = {
        {"DATABASE", &reader::takeUnit}, {"ORIGIN", &reader::takeOrigin},   {"SIZE", &reader::takeSize},
        {"END", &reader::end},           {"LAYER", &reader::takeLayer},     {"RECT", &reader::takeShape},
        {"POLYGON", &reader::takeShape}, {"PATH", &reader::takeShape},      {"WIDTH", &reader::takeWidth},
        {"TYPE", &reader::takeType},     {"SPACING", &reader::takeSpacing},
    };
    const QByteArrayView keyword = words[0];
    // Comes first, since a generated via has statements of its own; what it doesn't take, such as
    // LAYER and RECT, is handled as elsewhere.
    if (section == viaBlock && via.take(words)) return;
    if (keyword == "MACRO") return beginCell(macroBlock);
    // With a semicolon it places a via, without one it begins the definition of a via.
    if (keyword == "VIA") return isStatement ? takeVia() : beginCell(viaBlock);
    if (keyword == "VIARULE" && !isStatement) return beginCell(ruleBlock);
    if (keyword == "UNITS") {
        section = units;
        block = keyword;
    } else if (keyword == "PIN" && words.size() > 1) {
        pin = words[1];
        // The name waits for the first shape of the pin, which gives it a position.
        label = decodedText(pin);
    } else if (keyword == "NONDEFAULTRULE" && words.size() > 1) {
        routingRule = words[1];
    } else if (keyword == "PROPERTYDEFINITIONS") {
        // Its lines begin with words such as LAYER or MACRO, which would otherwise be taken for
        // blocks.
        text.skipBlock("END");
    } else if (keyword == "BEGINEXT") {
        text.skipBlock("ENDEXT");
    } else if (const auto statement = statements.value(keyword)) {
        (this->*statement)();
    }
}

// --- blocks

void reader::beginCell(sections kind) {
    // Has to come before target changes, because the via and the outline still belong to the
    // previous cell.
    endCell();
    section = kind;
    block = name();
    const QString cellName = decodedText(block);
    if (kind == ruleBlock) {
        target = rules.emplace_back(std::make_unique<cell>()).get();
        target->cellName = cellName;
    } else {
        target = design->addCell(cellName);
    }
    if (kind == macroBlock) origin = QPoint();
}

// Called before each new cell, at the END of a via and at the end of the file. It clears what it
// has handled, so a further call does nothing.
void reader::endCell() {
    // The number of cuts is granted before anything is drawn.
    if (via.isComplete() && target && budget.grant(via.cuts(), 100))
        via.draw([this](QByteArrayView on, double x1, double y1, double x2, double y2) {
            const QRect r(QPoint(unit.length(x1), unit.length(y1)), QPoint(unit.length(x2), unit.length(y2)));
            target->addBox(r, layerOf(on));
        });
    via = {};
    if (!outline) return;
    const QRect r = rectOf(outlineExtent(*std::exchange(outline, nullptr)));
    // Outlines are kept in micrometres, independent of the database unit: with 1e-9 m the factor
    // is 0.001, and 380 units become 0.38.
    const double micrometres = design->databaseunits * 1e6;
    design->libraryOutlines[target->cellName] =
        QRectF(QPointF(r.topLeft()) * micrometres, QPointF(r.bottomRight()) * micrometres);
}

void reader::end() {
    // Also set by an END without a name, as ports have it.
    endsBlock = true;
    if (words.size() < 2) return;
    if (words[1] == block) {
        // A macro isn't finished here: its outline waits for the next block or the end of the
        // file.
        if (section == viaBlock) endCell();
        section = none;
    } else if (words[1] == pin) {
        pin = {};
        // A pin without a shape must not leave its name to the next one.
        label.clear();
    } else if (words[1] == routingRule) {
        routingRule = {};
    } else if (words[1] == "LIBRARY") {
        ended = true;
    }
}

// A rule gives way to a via of its name: references mean the via.
void reader::addRules() {
    QSet<QString> taken = design->cellNames();
    // Rules that have drawn nothing are left out. The exchange hands the elements over, so the
    // temporary cell no longer holds them when it is destroyed.
    for (const auto& rule : rules)
        if (rule->firstElement && !taken.contains(rule->cellName))
            design->addCell(rule->cellName)->addElements(std::exchange(rule->firstElement, nullptr));
}

// --- layers and measures

void reader::takeUnit() {
    // In "DATABASE MICRONS 1000" the number is the third word.
    if (section == units && words.size() > 2) unit.set(words[2]);
}

// Without a semicolon it begins a layer block, within a routing rule one that sets values for this
// rule only. With a semicolon it selects the layer for the shapes that follow.
void reader::takeLayer() {
    if (words.size() < 2)
        return report->addItem(lef::tr("can not process LAYER information"), severity::strongWarning,
                               decodedText(words[0]));
    layer = layerOf(words[1]);
    if (!isStatement) {
        section = routingRule.isEmpty() ? layerBlock : layerOfRule;
        block = words[1];
    } else if (layers::at(layer).getType() == 2) {
        // Paths use the default width of the layer until a WIDTH statement replaces it.
        width = layers::at(layer).getTypeParameter(1);
    }
}

void reader::takeType() {
    if (section != layerBlock || words.size() < 2) return;
    ::layer* record = layers::getNum(layer);
    if (words[1] == "ROUTING") record->setType(layerTypesType::conductor);
    if (words[1] == "CUT") record->setType(layerTypesType::via);
    // Levels follow the order of the file: if the highest so far is 3, this layer gets 4. Layers
    // without a type get none.
    if (record->getType()) record->setTypeParameter(0, layers::maxLevel() + 1);
    layers::checkLayer();
}

void reader::takeWidth() {
    if (!isPlainValue()) return;
    // The rule keeps the number as the file gives it, not converted to database units.
    if (section == layerOfRule) return routingRules::setWidth(decodedText(routingRule), layer, numberIn(words[1]));
    // Outside of layer blocks this is just the width of the next paths. Within one it is also
    // stored as parameter 1, where takeLayer() finds it again.
    width = length(1);
    if (section == layerBlock) layers::getNum(layer)->setTypeParameter(1, width);
}

void reader::takeSpacing() {
    if (section != layerBlock || !isPlainValue()) return;
    ::layer* record = layers::getNum(layer);
    const int spacing = length(1);
    // Type 2 has a single spacing parameter, the other types get the same value in three.
    if (record->getType() == 2) return record->setTypeParameter(2, spacing);
    for (int parameter : {2, 3, 4}) record->setTypeParameter(parameter, spacing);
}

// --- shapes

// The macro is moved by its origin before it is placed.
void reader::takeOrigin() {
    if (words.size() < 3) return;
    const QPoint before = origin;
    origin = QPoint(length(1), length(2));
    // Gives the same result whether ORIGIN stands before or after SIZE: from origin 0 0 to 1 2 the
    // outline moves by -1 -2, just where takeSize() would have put it.
    if (outline) outline->move(before - origin);
}

void reader::takeSize() {
    if (section != macroBlock || words.size() < 4) return;
    // Word 2 is the BY between width and height.
    outline = target->addBox(-origin.x(), -origin.y(), length(1), length(3), setup::lefCellBoundaryLayer);
}

// Reads the coordinate pairs behind the keyword and a pattern that may follow. It suits shapes as
// well as vias, where p.next is then the name.
reader::places reader::takePlaces() {
    places p;
    std::size_t i = 1;
    while (wordIs(i, "ITERATE") || wordIs(i, "MASK")) i += wordIs(i, "MASK") ? 2 : 1;
    // A number without a partner at the very end isn't taken: with "RECT 0 0 1 1 5" next stays at
    // 5 of 6 words, and takeShape() refuses the statement.
    for (; i + 1 < words.size() && lefDefText::isNumber(words[i]); i += 2) {
        if (!lefDefText::isNumber(words[i + 1])) return {};
        const int x = length(i);
        p.points.emplace_back(x, length(i + 1));
    }
    p.next = i;
    // After a MASK without a number i can lie behind the last word, hence the minimum.
    const auto pattern = std::find(words.begin() + std::min(i, words.size()), words.end(), "DO");
    if (words.end() - pattern < 7) return p;  // DO columns BY rows STEP x y
    // Zero or negative counts become 1, so the loops over the places run at least once.
    p.columns = std::max(integerIn(pattern[1]), 1);
    p.rows = std::max(integerIn(pattern[3]), 1);
    p.step = QPoint(unit.length(pattern[5]), unit.length(pattern[6]));
    return p;
}

void reader::takeShape() {
    const QByteArrayView kind = words[0];
    const places p = takePlaces();
    // A rectangle needs exactly two points, a path at least one, a polygon at least three.
    const bool isWhole = kind == "RECT" ? p.points.size() == 2 : p.points.size() >= (kind == "PATH" ? 1 : 3);
    // Words behind the points are accepted only if they belong to a pattern. The product is formed
    // as double, since two int counts can overflow.
    const bool endsThere = p.next == words.size() || p.columns * double(p.rows) > 1 || wordIs(p.next, "DO");
    // The first copy is free: 4 by 3 places ask for 11. The budget comes last in the condition, so
    // statements refused for other reasons don't use it up.
    if (!target || !isWhole || !endsThere || !budget.grant(double(p.columns) * p.rows - 1, 200)) {
        QStringList statement;
        // Words and their number are limited, as a polygon can have thousands of points.
        for (QByteArrayView word : words) statement << decodedText(word.first(std::min<qsizetype>(word.size(), 200)));
        return report->addItem(lef::tr("can not process %1 information").arg(decodedText(kind)),
                               severity::strongWarning, statement.mid(0, 10).join(' '));
    }
    const QPoint first = p.points.front();
    // Only the first shape of a pin gets the text, and only once for a whole pattern. On "RECT 1 2
    // 5 9" it stands at 1 9.
    if (!label.isEmpty()) target->addText(layer, kind == "RECT" ? QPoint(first.x(), p.points[1].y()) : first, label);
    label.clear();
    for (int column = 0; column < p.columns; ++column)
        for (int row = 0; row < p.rows; ++row) {
            pointArray points;
            // Copies are computed in 64 bits and limited to the int range, so far steps can't
            // overflow.
            for (QPoint q : p.points)
                points.append({saturate(q.x() + std::int64_t(column) * p.step.x()),
                               saturate(q.y() + std::int64_t(row) * p.step.y())});
            if (kind == "RECT") target->addBox(QRect(points[0], points[1]), layer);
            if (kind == "POLYGON") target->addPolygon(points, layer);
            if (kind == "PATH") target->addPath(points, layer, width)->setCap(2);
        }
}

void reader::takeVia() {
    const places p = takePlaces();
    // Needs one point and a name behind it.
    if (!target || p.points.size() != 1 || p.next >= words.size()) return;
    reference* e;
    // A pattern becomes one array and not single references, so it needs no budget for copies.
    if (p.columns > 1 || p.rows > 1) {
        cellrefArray* array = target->addCellrefArray();
        array->nx = p.columns;
        array->ny = p.rows;
        array->columnStep = QPoint(p.step.x(), 0);
        array->rowStep = QPoint(0, p.step.y());
        e = array;
    } else {
        e = target->addCellref();
    }
    e->setName(decodedText(words[p.next]));
    e->setPos(p.points[0]);
}

// A technology file has layers only.
bool hasCells(QByteArrayView content) {
    // Looks at the first word of each line only. The property definitions are skipped because they
    // can begin lines with MACRO or VIA, too.
    lefDefText text(content);
    while (!text.atEnd() && text.word != "MACRO" && text.word != "VIA")
        if (text.word == "PROPERTYDEFINITIONS") {
            text.skipBlock("END");
        } else {
            text.skipLine();
        }
    return !text.atEnd();
}

}  // namespace

fileResult lef::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of LEF-File"), tr("Import of LEF-File"), tr("Update with LEF-File")));
    QFile file(fileName);
    QByteArray content;
    // readAll() alone doesn't tell a failure from an empty file, so the error is asked for
    // afterwards.
    const bool isRead = openToRead(file) && (content = file.readAll(), file.error() == QFile::NoError);
    const auto read = [&](designAside& aside) {
        // Thrown within the callback, so a file that can't be read is reported in the same way as
        // one that fails while reading.
        if (!isRead) throw fileFailure(tr("Can not open File."));
        aside.isWhole = false;
        reader(design, &report, aside, type, content).run();
    };
    // Opening needs a new design in any case. Otherwise a file without macros and vias takes the
    // way below, where just the technology is read.
    if (type == fileOpenType::open || !isRead || hasCells(content)) return loadCells(&report, design, type, read);
    fileResult result = fileResult::done;
    try {
        designAside aside(design, type);  // the design itself stays as it is
        read(aside);
    } catch (const std::exception& e) {
        // This way has no loadCells() around it, so it turns exceptions into a message and a
        // failed result itself.
        report.abort(fileFailure::textOf(e));
        result = fileResult::failed;
    }
    report.showReport();
    return result;
}
