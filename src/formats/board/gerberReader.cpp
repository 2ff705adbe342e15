/*
 * Turns the text of a Gerber file into shapes in a cell, with further cells for macros and
 * aperture blocks. The text is cut into blocks at "*", and a "%" switches between parameters,
 * which set the state, and commands, which move the position and draw or flash with the current
 * aperture. Apertures are kept as text and get their shapes at first use; a change of unit or
 * transformation discards these shapes so that they are made anew. What clears is collected on a
 * second layer and cut out at the end of run(). After run() an update calls removeOldApertures(),
 * and addCells() comes last, because it gives the new cells to the design.
 */
#include "boolmw/booleanHandler.h"
#include "database/bottomUp.h"
#include "database/cell.h"
#include "database/cellContent.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/fileFailure.h"
#include "fileio/fittedLength.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/textLines.h"
#include "fileio/textValues.h"
#include "formats/board/boardArc.h"
#include "formats/board/clearShapes.h"
#include "formats/board/gerber.h"
#include "formats/board/gerberAperture.h"
#include "formats/board/gerberMacro.h"
#include "formats/board/sweptOutline.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QFileInfo>
#include <QSet>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>
#include <map>
#include <unordered_map>
#include <vector>

namespace {

bool isLetter(char c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z'); }
bool isDigit(char c) { return c >= '0' && c <= '9'; }
bool isBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

// Reads one file into a cell. Apertures that are more than one shape get cells of their own.
class reader {
 public:
    reader(cell* shapes, layoutDesign* d, errorreport* r, const QString& fileName)
        : design(d),
          report(r),
          baseName(QFileInfo(fileName).baseName()),
          progress(d, "gerber", "%1 lines loaded."),
          darkLayer(d->activeLayer),
          clearLayer(darkLayer + 1 < layers::count ? darkLayer + 1 : 0),
          layer(darkLayer) {
        // The first level is the file itself. It is never popped, so levels.back() can be used at
        // any time.
        levels.push_back({shapes});
        // Inches are assumed until the file names its unit. This also computes the scales of both
        // axes.
        setUnit(0.0254);
    }

    void run(QByteArrayView content);
    void removeOldApertures();  // of an earlier load of the file: an update replaces them with the shapes
    void addCells();            // the new ones that are placed; they join the design only when the file has been read

 private:
    // The values are those of the D codes, so operate() can compare the number it gets directly.
    enum operations { none, draw = 1, move = 2, flash = 3 };

    struct level {  // the file itself, or an aperture block in it
        cell* target;
        int aperture = 0;
        elementList* repeatedFrom = nullptr;  // what the cell held before the shapes that are repeated
        int columns = 1, rows = 1;
        double stepX = 0, stepY = 0;
    };
    struct number {
        std::int64_t value = 0;
        // Counted with leading zeros: "0012" has the value 12 and 4 digits, which matters when
        // trailing zeros are omitted.
        int digits = 0;
    };
    struct axis {
        int whole = 2, decimals = 3;
        double scale = 1;  // of a step of the last digit, in database units
    };

    // --- the text in blocks
    bool takeBlock(QByteArrayView* block);
    void toggleParameter();
    bool lacksPercent(QByteArrayView block) const;
    void takeParameter(QByteArrayView block);
    void takeCommands(QByteArrayView block);

    // --- parameters
    void setUnit(double metres);
    void forgetShapes();  // of the apertures: what they depend on has changed
    void takeFormat(QByteArrayView text);
    void defineAperture(QByteArrayView text);
    void takePolarity(QByteArrayView block);
    void takeTransformation(char kind, QByteArrayView value);
    void takeStepAndRepeat(QByteArrayView text);
    void endRepeat();
    void takeApertureBlock(QByteArrayView text);
    static bool isNeutral(QByteArrayView values, double neutral);

    // --- commands
    number takeNumber(QByteArrayView* text);
    int takeCoordinate(QByteArrayView* text, const axis& a);
    void takeG(int code, QByteArrayView* rest);
    void operate(int code);
    gerberAperture* currentAperture();
    void prepare(gerberAperture* a);
    cell* macroCell(const gerberMacro& macro, const QByteArray& modifiers, const QString& name);
    void drawSegment();
    void drawWith(const gerberAperture& a, const pointArray& line);
    void flashHere();
    cell* inverted(cell* block);
    pointArray arc() const;
    void endContour();

    cell* newCell(const QString& name);
    bool equalsNew(const cell* old, std::size_t content) const;
    QSet<cell*> oldApertures();

    layoutDesign* design;
    errorreport* report;
    const QString baseName;
    loadProgress progress;
    copyBudget budget;
    const char *at = nullptr, *end = nullptr;
    qint64 lines = 0;
    // A block may be a view of this text, so it is valid until the next takeBlock() at the latest.
    QByteArray joined;  // a block that goes over several lines

    double unit = 0;  // of the file, in database units
    axis x, y;
    bool trailingZerosOmitted = false, incremental = false;

    bool inParameter = false, ended = false;
    QByteArray macroName, macroBody;
    std::map<QByteArray, gerberMacro> macros;
    std::unordered_map<int, gerberAperture> apertures;
    strans transformation;  // of every aperture
    bool mirrorsX = false, mirrorsY = false;
    double rotation = 0, scaling = 1;
    std::map<std::pair<QString, int>, cell*> apertureCells;  // by name and layer
    // From the cell of a block to the one with both layers exchanged, so that several clear
    // flashes share it.
    std::unordered_map<cell*, cell*> invertedBlocks;
    // Owned here until addCells() passes them on; the levels, the caches and the references in
    // shapes hold plain pointers to them.
    std::vector<std::unique_ptr<cell>> cells;
    std::vector<level> levels;

    const int darkLayer, clearLayer;  // that has what is cleared until the file is read
    int layer;
    int aperture = 0;
    int operation = none;
    enum { straight, clockwise, counterClockwise } interpolation = straight;
    bool isMultiQuadrant = false, inRegion = false;
    QPoint position, blockStart, offset;
    pointArray contour;
};

// --- the text

// What stands before the next "*"; the ends of lines don't count.
bool reader::takeBlock(QByteArrayView* block) {
    while (at < end && isBlank(*at)) lines += *at++ == '\n';
    const auto* star = static_cast<const char*>(std::memchr(at, '*', end - at));
    // A rest without "*" is no block. It is skipped, though its lines still count for the
    // progress.
    if (!star) {
        lines += std::count(at, end, '\n');
        at = end;
        return false;
    }
    *block = QByteArrayView(at, star);
    at = star + 1;
    // The usual block on one line stays a view of the file's content and needs no copy.
    if (!block->contains('\n') && !block->contains('\r')) return true;
    lines += std::count(block->begin(), block->end(), '\n');
    joined.clear();
    // The lines are trimmed and joined without a gap: "X10", a line end and "Y20" become "X10Y20".
    for (const QByteArray& line : block->toByteArray().split('\n')) joined += line.trimmed();
    *block = joined;
    return true;
}

// A "%" begins and ends parameters.
void reader::toggleParameter() {
    if (inParameter && !macroName.isEmpty()) {
        // The percent sign completes the macro. Emptying its name also makes run() stop
        // collecting, and a second macro of the same name replaces the first.
        macros.insert_or_assign(std::exchange(macroName, {}), gerberMacro(macroBody));
        forgetShapes();
    }
    inParameter = !inParameter;
}

// Parameters begin with two letters, commands with one, what stands in a macro with none.
bool reader::lacksPercent(QByteArrayView block) const {
    if (block.size() < 2 || !isLetter(block[0])) return false;
    // In a macro a letter at the start is enough to show that the sign is missing. Elsewhere the
    // second character decides: "MOMM" outside of parameters and "X100" inside them both lack one.
    return !macroName.isEmpty() || isLetter(block[1]) != inParameter;
}

void reader::run(QByteArrayView content) {
    at = content.begin();
    end = content.end();
    QByteArrayView block;
    while (!ended && takeBlock(&block)) {
        // Several signs can stand in front of one block, as when one parameter ends and the next
        // begins; each of them switches.
        for (; block.startsWith('%'); block = block.sliced(1).trimmed()) toggleParameter();
        if (lacksPercent(block)) {
            report->addLoss(gerber::tr("A percent sign is missing."), shownLine(block));
            // Reading goes on as if the sign stood here, which also completes an open macro.
            toggleParameter();
        }
        if (!macroName.isEmpty()) {
            // The "*" that takeBlock() removed is put back, since gerberMacro splits its
            // statements there. The block with the name doesn't come here: the name is still empty
            // then.
            macroBody += block.toByteArray() + '*';
        } else if (inParameter) {
            takeParameter(block);
        } else {
            takeCommands(block);
        }
        progress.countTo(lines);
    }
    while (levels.size() > 1) takeApertureBlock({});
    // Blocks left open were closed just before, so what remains is a repetition in the file
    // itself.
    endRepeat();
    const cell* top = levels.front().target;
    const bool isDrawn = top->firstElement;
    // Has to wait for the last shape and its copies, as the clear shapes stay on their own layer
    // until now.
    cutClearShapes(levels.front().target, darkLayer, clearLayer);
    if (isDrawn && !top->firstElement) addNotice(report, gerber::tr("No shapes: the file clears all that it draws."));
    progress.tell();
    // No end, no aperture and no shape: this isn't taken for a Gerber file. With any one of them
    // the file is kept, and a missing end is merely reported.
    if (!ended && apertures.empty() && !levels.front().target->firstElement)
        throw fileFailure(gerber::tr("File corrupt!"));
    if (!ended || inRegion) report->addLoss(gerber::tr("The end of the file is missing."));
}

// --- parameters

void reader::setUnit(double metres) {
    // With database units of 1 nm, millimetres give 0.001 / 1e-9 = 1000000; at 4 decimals one step
    // of the last digit is then 100 units.
    unit = metres / design->databaseunits;
    for (axis* a : {&x, &y}) a->scale = unit / std::pow(10, a->decimals);
    forgetShapes();
}

void reader::forgetShapes() {
    // A block stays prepared: its shape is a reference to a cell drawn from the file, which can't
    // be made again from the definition.
    for (auto& [number, a] : apertures) a.isPrepared = a.definition == "AB";
}

// "LAX24Y24"; letters for numbers of other kinds stand between, with one digit each.
void reader::takeFormat(QByteArrayView text) {
    for (qsizetype i = 0; i < text.size(); ++i) {
        if (text[i] == 'T') trailingZerosOmitted = true;
        if (text[i] == 'I') incremental = true;
        // Both digits must be there, so an X or Y near the end of the text is passed over without
        // reading behind it.
        if ((text[i] != 'X' && text[i] != 'Y') || i + 2 >= text.size() || !isDigit(text[i + 1]) ||
            !isDigit(text[i + 2]))
            continue;
        axis& a = text[i] == 'X' ? x : y;
        a.whole = text[i + 1] - '0';
        a.decimals = text[i + 2] - '0';
        a.scale = unit / std::pow(10, a.decimals);
    }
}

void reader::defineAperture(QByteArrayView text) {
    // Limited before it becomes an int. takeNumber() leaves the text at the next letter: "10C,0.5"
    // gives 10 and leaves "C,0.5".
    const int n = int(std::clamp<std::int64_t>(takeNumber(&text).value, -1, 2147483647));
    if (n < 0) return;
    gerberAperture& a = apertures[n];
    // A number can be defined again, and nothing of its former shape may remain.
    a = {};
    a.definition = text.toByteArray();
}

void reader::takePolarity(QByteArrayView block) {
    if (std::exchange(layer, block.startsWith("LPC") ? clearLayer : darkLayer) != layer) forgetShapes();
}

// "LMXY", "LR90", "LS0.5": apertures are mirrored, then turned counter-clockwise, and scaled from here on.
void reader::takeTransformation(char kind, QByteArrayView value) {
    if (kind == 'M') {
        mirrorsX = value.contains('X');
        mirrorsY = value.contains('Y');
    } else {
        (kind == 'R' ? rotation : scaling) = numberIn(value);
    }
    // Built anew from the stored values, so the order in which mirroring, rotation and scaling are
    // given makes no difference.
    transformation = {};
    // Flipping x is the same as flipping y and turning by 180 degrees: (1, 2) goes to (1, -2) and
    // then to (-1, 2). Flipping both is that turn alone, so a mirroring remains when exactly one
    // of them is set.
    const double turn = rotation + (mirrorsX ? 180 : 0);
    const bool mirrors = mirrorsX != mirrorsY;
    transformation.rotate(mirrors ? turn : -turn);
    if (mirrors) transformation.setMirror_x();
    transformation.scale(scaling);
    forgetShapes();
}

// "A1.0B1.0": whether both values are neutral.
bool reader::isNeutral(QByteArrayView values, double neutral) {
    const qsizetype b = values.indexOf('B');
    // A part that is absent counts as neutral; otherwise its letter is taken off before the number
    // is read.
    const auto is = [neutral](QByteArrayView v) { return v.isEmpty() || numberIn(v.sliced(1)) == neutral; };
    return is(b < 0 ? values : values.first(b)) && is(b < 0 ? QByteArrayView() : values.sliced(b));
}

void reader::takeParameter(QByteArrayView block) {
    const auto is = [block](const char* begin) { return block.startsWith(begin); };
    const auto ignored = [&](const QString& text, severity::level rang) {
        report->addItem(text, rang, shownLine(block));
    };
    if (block == "MOIN" || block == "MOMM") return setUnit(block == "MOIN" ? 0.0254 : 0.001);
    if (is("IN")) {
        // The name is for the file's own cell, even when it stands inside an aperture block.
        levels[0].target->cellName = decodedText(block.sliced(2));
    } else if (is("FS")) {
        takeFormat(block.sliced(2));
    } else if (is("ADD")) {
        defineAperture(block.sliced(3));
    } else if (is("AM")) {
        // From here on run() collects the blocks itself, until a percent sign completes the macro.
        macroName = block.sliced(2).toByteArray();
        macroBody.clear();
    } else if (is("LN")) {
        // Under clear polarity the current layer is the auxiliary one, which must not get the
        // name.
        if (layer == darkLayer) layers::getNum(layer)->setName(decodedText(block.sliced(2)));
    } else if (is("LPD") || is("LPC")) {
        takePolarity(block);
    } else if (is("SR")) {
        takeStepAndRepeat(block.sliced(2));
    } else if (is("AB")) {
        takeApertureBlock(block.sliced(2));
    } else if (is("TF") || is("TA") || is("TO") || is("TD")) {
        return;  // say what a shape is for
    } else if (is("IP")) {
        // The value that changes nothing passes silently, here and in the branches below; what
        // would alter the picture is reported.
        if (!is("IPPOS")) ignored(gerber::tr("Polarity is ignored"), severity::error);
    } else if (is("IR")) {
        if (!is("IR0")) ignored(gerber::tr("Rotation is ignored"), severity::error);
    } else if (is("MI")) {
        if (!isNeutral(block.sliced(2), 0)) ignored(gerber::tr("Mirroring is ignored"), severity::error);
    } else if (is("AS")) {
        if (block != "ASAXBY")
            ignored(gerber::tr("Axis configuration not supported, please rotate and mirror by hand"), severity::error);
    } else if (is("SF")) {
        if (!isNeutral(block.sliced(2), 1))
            ignored(gerber::tr("Scaling not supported, please scale by hand"), severity::error);
    } else if (is("OF")) {
        if (!isNeutral(block.sliced(2), 0))
            ignored(gerber::tr("Offset not supported, please move by hand"), severity::error);
    } else if (is("LM") || is("LR") || is("LS")) {
        takeTransformation(block[1], block.sliced(2));
    } else {
        ignored(gerber::tr("unsupported parameter"), severity::warning);
    }
}

// --- repeated shapes

// "X3Y2I5.0J4.0" begins it; with nothing behind, or with the next one, it ends.
void reader::takeStepAndRepeat(QByteArrayView text) {
    // A former repetition has to be finished first, or its copies would be lost when the counts
    // are overwritten.
    endRepeat();
    level& l = levels.back();
    const auto value = [text](char key) {
        // A missing key gives -1 + 1 = 0, which the return below turns into the value 0.
        const qsizetype from = text.indexOf(key) + 1;
        qsizetype to = from;
        while (to < text.size() && !isLetter(text[to])) ++to;
        return from ? numberIn(text.sliced(from, to - from)) : 0;
    };
    l.stepX = value('I') * unit;
    l.stepY = value('J') * unit;
    const auto copies = [&](char key, double step) {  // those in one place are one
        // A step that comes to 0 units gives one copy, whatever the count says. A missing count is
        // raised to 1.
        return element::runden(step) ? int(std::clamp(value(key), 1.0, 1e9)) : 1;
    };
    l.columns = copies('X', l.stepX);
    l.rows = copies('Y', l.stepY);
    // New shapes go to the front of the list, so those to repeat are found between its head and
    // this node.
    l.repeatedFrom = l.target->firstElement;
}

// All copies of a shape come before what was drawn next, which may clear them.
void reader::endRepeat() {
    level& l = levels.back();
    // Gathered before anything is copied, because the copies enter the same list and would be met
    // on the way.
    std::vector<elementList*> originals;
    if (l.columns > 1 || l.rows > 1)
        for (elementList* node = l.target->firstElement; node && node != l.repeatedFrom; node = node->nextElement)
            originals.push_back(node);
    // Without the original: 3 columns and 2 rows make 5 copies. Computed as double, since the
    // product of two counts of up to 1e9 doesn't fit an int.
    const double copies = double(l.columns) * l.rows - 1;
    const auto bytesOf = [](element* e) { return 150 + (e->isPolygon() ? 8 * e->getPoints().size() : 0); };
    qsizetype bytes = 0;
    for (elementList* node : originals) bytes += bytesOf(node->thisElement);
    // Asked for before the first copy is made. When it is refused, the originals stay as they are
    // and just the copies are missing.
    if (!budget.grant(copies, bytes)) {
        report->addItem(gerber::tr("Too many repetitions, data lost!"), severity::error);
        originals.clear();
    }
    for (elementList* node : originals)
        for (int column = 0; column < l.columns; ++column)
            for (int row = 0; row < l.rows; ++row) {
                if (!column && !row) continue;
                element* copy = node->thisElement->copy();
                // The distance is taken from the whole product, so roundings don't add up: a step
                // of 2.4 puts the sixth column at 12, not at 10.
                copy->move({element::runden(column * l.stepX), element::runden(row * l.stepY)});
                node->insert(copy);
            }
    // A further call does nothing until a new repetition begins; several places call this as a
    // precaution.
    l.columns = l.rows = 1;
}

// "D12" begins an aperture that is drawn like a file, nothing ends it.
void reader::takeApertureBlock(QByteArrayView text) {
    if (!text.isEmpty()) {
        text = text.sliced(1);
        const int n = int(std::clamp<std::int64_t>(takeNumber(&text).value, 0, 2147483647));
        // Up to 20 blocks can be open within each other.
        if (levels.size() > 20) throw fileFailure(gerber::tr("File corrupt!"));
        levels.push_back({newCell(baseName + "_D" + QString::number(n)), n});
    } else if (levels.size() > 1) {
        // A repetition begun in the block ends with it, while the block's cell is still the
        // current target.
        endRepeat();
        // The number gets its new meaning when the block ends. Inside the block it still stands
        // for what it was before, so a block can't place itself.
        gerberAperture& a = apertures[levels.back().aperture];
        a = {};
        a.definition = "AB";
        a.isPrepared = true;
        a.flash = std::make_unique<cellref>(levels.back().target, QPoint(0, 0));
        levels.pop_back();
    }
}

// --- commands

reader::number reader::takeNumber(QByteArrayView* text) {
    const char *p = text->begin(), *const last = text->end();
    while (p < last && isBlank(*p)) ++p;
    const bool negative = p < last && *p == '-';
    if (p < last && (*p == '-' || *p == '+')) ++p;
    number n;
    for (; p < last && isDigit(*p); ++p, ++n.digits)
        if (n.value < 100'000'000'000'000'000) n.value = n.value * 10 + (*p - '0');
    // The digits behind the point are skipped along with it, so "1.5" is reported and read as 1.
    if (p < last && *p == '.')
        report->addItem(gerber::tr("Numbers with a decimal point are not supported."), severity::error);
    while (p < last && !isLetter(*p) && *p != '%') ++p;
    *text = QByteArrayView(p, last);
    if (negative) n.value = -n.value;
    return n;
}

int reader::takeCoordinate(QByteArrayView* text, const axis& a) {
    const number n = takeNumber(text);
    // When trailing zeros are omitted, they are put back up to the full width: with 2 whole digits
    // and 4 decimals "12" becomes 120000, which is 12.0000. Without that the last digit already
    // has its place, and no padding is needed.
    double value = double(n.value);
    if (trailingZerosOmitted)
        for (int i = n.digits; i < a.whole + a.decimals; ++i) value *= 10;
    return fittedLength(value * a.scale, report);
}

// Coordinates alone repeat what was last drawn, moved or flashed.
void reader::takeCommands(QByteArrayView block) {
    // A segment begins where the previous block ended, so this is saved before X or Y change the
    // position.
    blockStart = position;
    offset = {0, 0};
    bool hasPlace = false, hasOperation = false;
    while (!block.isEmpty()) {
        const char letter = block[0];
        block = block.sliced(1);
        if (letter == 'X' || letter == 'Y') {
            const int value = takeCoordinate(&block, letter == 'X' ? x : y);
            int& target = letter == 'X' ? position.rx() : position.ry();
            // In incremental mode the sum stops at the limits of int instead of wrapping around.
            target = incremental ? saturatedSum(target, value) : value;
            hasPlace = true;
        } else if (letter == 'I') {
            offset.setX(takeCoordinate(&block, x));
        } else if (letter == 'J') {
            offset.setY(takeCoordinate(&block, y));
        } else if (letter == 'D') {
            // Carried out right here, so coordinates count for it when they stand in front of the
            // D.
            operate(int(std::clamp<std::int64_t>(takeNumber(&block).value, -1, 2147483647)));
            hasOperation = true;
        } else if (letter == 'G') {
            // The rest of the block is passed along, because a comment empties it and code 54
            // looks at what follows. After the other codes the loop goes on with it, as in
            // "G01X100D01".
            takeG(int(std::clamp<std::int64_t>(takeNumber(&block).value, -1, 100000)), &block);
        } else if (letter == 'M') {
            const number code = takeNumber(&block);
            // Without the check for digits, a bare "M" would read as 0 and end the file.
            ended |= code.digits && (code.value == 2 || code.value == 0);
        } else if (letter == '%') {
            inParameter = !inParameter;
            return;
        } else {
            takeNumber(&block);
        }
    }
    // A D code in this block has already been carried out or has chosen an aperture. With no
    // earlier operation the coordinates just set the position.
    if (hasPlace && !hasOperation && operation != none) operate(operation);
}

void reader::takeG(int code, QByteArrayView* rest) {
    switch (code) {
        case 1:
        case 10:
        case 11:
        case 12:
            // The codes 10 to 12 are taken as plain straight lines like code 1.
            interpolation = straight;
            return;
        case 2:
            interpolation = clockwise;
            return;
        case 3:
            interpolation = counterClockwise;
            return;
        case 4:
            *rest = {};
            return;
        case 36:
            contour.clear();
            inRegion = true;
            return;
        case 37:
            // The last contour has no move behind it that would end it, so it is closed here,
            // before the region is left.
            endContour();
            inRegion = false;
            return;
        case 54:  // announces an aperture, which does without
            // The D code is left in the rest, and takeCommands() selects the aperture with it.
            if (rest->startsWith('D')) return;
            break;
        case 70:
            return setUnit(0.0254);
        case 71:
            return setUnit(0.001);
        case 74:
            isMultiQuadrant = false;
            return;
        case 75:
            isMultiQuadrant = true;
            return;
        case 90:
            incremental = false;
            return;
        case 91:
            incremental = true;
            return;
        default:
            break;
    }
    const QString detail = shownLine(*rest);
    if (code == 54) return report->addItem(gerber::tr("D code expected"), severity::strongWarning, detail);
    report->addItem(gerber::tr("unsupported G code") + "(" + QString::number(code) + ")", severity::strongWarning,
                    detail);
}

void reader::operate(int code) {
    if (code == draw) {
        drawSegment();
    } else if (code == move) {
        // In a region a move begins another contour. Elsewhere there is nothing to do, as
        // takeCommands() has already set the position.
        if (inRegion) endContour();
    } else if (code == flash) {
        flashHere();
    } else {
        // Any other number selects an aperture. The last operation is kept, so coordinates alone
        // still repeat it with the new aperture.
        aperture = code;
        return;
    }
    operation = code;
}

// --- drawing

void reader::endContour() {
    // Fewer than three points enclose nothing and are dropped. The polygon goes into the innermost
    // open block.
    if (contour.size() > 2) levels.back().target->addPolygon(contour, layer);
    contour.clear();
}

// The centre of a quarter arc can lie on either side of its start: the one is right that makes the arc a quarter at
// most, and its ends equally far away.
static QPoint quarterCentre(QPoint start, QPoint stop, QPoint offset, bool isClockwise) {
    // The signs of the offset are unknown, so the four combinations are tried. From (10, 0)
    // counter-clockwise to (0, 10) with offset (10, 0), the centre (20, 0) is about 12.4 nearer to
    // one end than to the other, while (0, 0) is equally far from both and wins.
    QPoint best = sum(start, offset);
    double leastError = HUGE_VAL;
    for (int i : {1, -1})
        for (int j : {1, -1}) {
            const QPoint c = sum(start, {i * offset.x(), j * offset.y()});
            const double r1 = element::distance(start, c), r2 = element::distance(stop, c);
            // In degrees: at a radius of 1000 units, two units are about 0.11 degrees.
            const double tolerance = r1 > 0 ? std::min(2 / r1 * 180 / 3.14159, 45.0) : 0;  // two units at the rim
            double sweep = element::angle(c, stop) - element::angle(c, start);
            // The angle is measured in the direction of the arc and then brought into one turn
            // that starts at -tolerance, so an end slightly before the start isn't taken for
            // almost a full circle.
            if (isClockwise) sweep = -sweep;
            while (sweep < -tolerance) sweep += 360;
            while (sweep >= 360 - tolerance) sweep -= 360;
            // The large addend puts any centre with more than a quarter behind those without. It
            // is still chosen if there is no other.
            const double error = std::abs(r1 - r2) + (sweep > 90 + tolerance ? 1e12 : 0);
            if (error >= leastError) continue;
            leastError = error;
            best = c;
        }
    return best;
}

pointArray reader::arc() const {
    const bool isClockwise = interpolation == clockwise;
    // For a quarter arc equal ends mean an arc without length. In the other mode they go on to
    // boardArc() with the given centre.
    if (!isMultiQuadrant && blockStart == position) return {blockStart, position};
    const QPoint centre =
        isMultiQuadrant ? sum(blockStart, offset) : quarterCentre(blockStart, position, offset, isClockwise);
    return boardArc(blockStart, position, centre, isClockwise);
}

void reader::drawSegment() {
    // An arc without an offset has no centre and is drawn as a straight line.
    const bool isArc = interpolation != straight && !offset.isNull();
    const pointArray line = isArc ? arc() : pointArray{blockStart, position};
    // A second operation in the same block then continues from here.
    blockStart = position;
    if (inRegion) {
        // The first point of a line is the last one of the contour, so it is added just once, at
        // the beginning.
        for (qsizetype i = contour.isEmpty() ? 0 : 1; i < line.size(); ++i) contour.append(line[i]);
    } else if (const gerberAperture* a = currentAperture()) {
        drawWith(*a, line);
    }
}

void reader::drawWith(const gerberAperture& a, const pointArray& line) {
    cell* target = levels.back().target;
    // A segment without length is a single dot, which needs a circle or the outline itself instead
    // of a path.
    const bool isPoint = line.size() == 2 && line[0] == line[1];
    if (a.diameter) {
        const int size = *a.diameter;
        if (!isPoint)
            target->addPath(line, layer, size)->setCap(size ? 1 : 0);
        else if (size)
            target->addCircle(layer, line[0], size / 2, 0);
        return;
    }
    // Such an aperture, for example one made by a macro, can be flashed but not drawn with.
    if (a.outline.isEmpty())
        return report->addItem(gerber::tr("unsupported aperture"), severity::error, decodedText(a.definition));
    // A square is recognized by its first two corners, which span the lower side, and by the
    // third, which must lie opposite the first: (0, 0), (10, 0), (10, 10) gives size 10.
    const int size = a.outline.size() == 4 ? a.outline[1].x() - a.outline[0].x() : 0;
    const bool isSquare = size > 0 && a.outline[2] == a.outline[0] + QPoint(size, size);
    for (qsizetype i = 1; i < line.size(); ++i) {
        const QPoint from = line[i - 1], to = line[i];
        // Moved along an axis, a square covers just what a path of its width with extended ends
        // does, so the segment can stay a path. At a slant its corners stick out, and the covered
        // area is needed.
        if (isSquare && !isPoint && (from.x() == to.x() || from.y() == to.y())) {
            target->addPath({from, to}, layer, size)->setCap(2);
        } else {
            // Each segment gets its own area, as the sweep is computed between two points.
            pointArray covered = sweptOutline(a.outline, from, to);
            covered.append(covered.first());
            target->addBox(covered, layer);
        }
    }
}

void reader::flashHere() {
    const gerberAperture* a = currentAperture();
    // An aperture that is missing or unusable has been reported by then, so nothing is added here.
    if (!a || !a->flash) return;
    // A copy, since the aperture keeps its shape for the next flash.
    element* e = levels.back().target->addElement(a->flash->copy());
    if (cell* const placed = e->depend()) {
        // References get the transformation here, when they are placed. Plain shapes got it in
        // prepare() and would be changed twice.
        e->setTrans(transformation);
        // A macro needs no exchange, because macroCell() draws it for the current polarity. A
        // block has shapes of both polarities, so its layers are swapped.
        if (layer == clearLayer && a->definition == "AB") e->setCellRef(inverted(placed));
    } else {
        e->layerNum = short(layer);
    }
    // The shape stands around (0, 0), so the position is all that it has to be moved by.
    e->move(position);
}

// What an aperture block leaves under clear polarity: it clears what it draws, and draws what it clears.
cell* reader::inverted(cell* block) {
    const auto isNew = [this](cell* c) { return !invertedBlocks.contains(c); };
    // Cells that are placed come before those that place them, so the lookup of their counterparts
    // below finds them. Those already done are left out.
    bottomUp(block, isNew, [this](cell* c) {
        cell* const other = invertedBlocks[c] = newCell(c->cellName);
        std::vector<element*> contents;
        for (element* e : c->elements()) contents.push_back(e);
        // Taken from the back, because each added element goes to the front. That keeps the order,
        // on which it depends what a clear shape takes away.
        for (; !contents.empty(); contents.pop_back()) {
            element* const e = other->addElement(contents.back()->copy());
            if (e->depend())
                e->setCellRef(invertedBlocks.at(e->depend()));
            else
                e->layerNum = short(e->layerNum == darkLayer ? clearLayer : darkLayer);
        }
    });
    return invertedBlocks.at(block);
}

// --- apertures

// Null when it can't be used, which is reported.
gerberAperture* reader::currentAperture() {
    const auto found = apertures.find(aperture);
    if (found == apertures.end()) {
        // Tells the two messages apart: a number above those that are defined is called undefined,
        // one below the highest is called unsupported.
        const bool isBeyond =
            std::none_of(apertures.begin(), apertures.end(), [&](auto& a) { return a.first > aperture; });
        report->addItem(isBeyond ? gerber::tr("undefined aperture") : gerber::tr("unsupported aperture"),
                        severity::error, QString::number(aperture));
        return nullptr;
    }
    gerberAperture& a = found->second;
    // Done at first use, when the unit, the polarity and the macros that apply are known.
    if (!a.isPrepared) prepare(&a);
    if (a.flash) return &a;
    report->addItem(gerber::tr("unsupported aperture"), severity::error, decodedText(a.definition));
    return nullptr;
}

void reader::prepare(gerberAperture* a) {
    const qsizetype comma = a->definition.indexOf(',');
    // The part before the comma is the name: "R,0.5X0.3" gives "R". A macro that has this name
    // takes precedence over the standard aperture.
    const auto macro = macros.find(comma > 0 ? a->definition.first(comma) : a->definition);
    // For a macro the result of this is replaced below.
    a->prepare(unit);
    if (macro == macros.end()) {
        if (transformation != strans()) a->transform(transformation);
        return;
    }
    const QByteArray modifiers = comma > 0 ? a->definition.mid(comma + 1) : QByteArray();
    QString name = baseName + "_" + decodedText(macro->first);
    if (comma > 0) name += "_" + decodedText(modifiers);
    a->flash = std::make_unique<cellref>(macroCell(macro->second, modifiers, name), QPoint(0, 0));
    // Without outline and diameter drawWith() reports the aperture as soon as a segment is drawn
    // with it.
    a->outline = {};
    a->diameter.reset();
}

// Made once for each set of values, and for each polarity.
cell* reader::macroCell(const gerberMacro& macro, const QByteArray& modifiers, const QString& name) {
    // A reference to the entry in the map, so the assignment below also stores the new cell for
    // the next time. The name contains the values, hence other values get another cell.
    cell*& known = apertureCells[{name, layer}];
    if (known) return known;
    known = newCell(name);
    std::vector<double> values;
    // "0.5X0.3" sets $1 to 0.5 and $2 to 0.3.
    for (const QByteArray& value : modifiers.split('X')) values.push_back(numberIn(value));
    macro.draw(known, layer, values, unit, report);
    return known;
}

cell* reader::newCell(const QString& name) {
    cells.push_back(std::make_unique<cell>());
    cells.back()->cellName = name;
    // The pointer stays valid when the vector grows, because the vector holds pointers and the
    // cell itself doesn't move.
    return cells.back().get();
}

// The files of a board often differ in their endings only, and have equal apertures on other layers.
bool hasOtherLayers(cell* top, int darkLayer, int clearLayer) {
    QBitArray used(layers::count);
    bottomUp(top, [&used](cell* c) { c->useLayer(&used); });
    // What clears belongs to this file if there is something on the dark layer as well. A cell
    // with shapes on the clear layer alone may be of the file whose own layer that is, so it
    // counts as another one.
    if (used.testBit(darkLayer)) used.clearBit(clearLayer);
    used.clearBit(darkLayer);
    return used.count(true) > 0;
}

void reader::addCells() {
    QSet<cell*> placed;
    bottomUp(levels.front().target, [&placed](cell* c) { placed.insert(c); });
    // Cells that nothing places are deleted, such as a block of which just the inverted
    // counterpart was flashed.
    std::erase_if(cells, [&placed](const std::unique_ptr<cell>& c) { return !placed.contains(c.get()); });
    QSet<QString> taken = design->cellNames();
    // Recorded while the cells are as they were read, so that a later update can tell whether one
    // has been changed since.
    for (const std::unique_ptr<cell>& c : cells) design->cellsAsRead[c.get()] = cellContent(c.get());
    for (std::unique_ptr<cell>& c : cells) {
        const QString wanted = c->cellName;
        // If "top_D10" is taken, "top_D101" is tried next, then "top_D102". equalsNew() relies on
        // these names having nothing but digits added.
        for (int n = 1; taken.contains(c->cellName); ++n) c->cellName = wanted + QString::number(n);
        taken.insert(c->cellName);
        // The entry comes with an empty cell, which is deleted and replaced. With release() the
        // design becomes the owner.
        delete std::exchange(design->addCell()->thisCell, c.release());
    }
}

// A design that was saved and opened since doesn't tell who has made its cells. What has the name and the shapes of an
// aperture of this file is one.
bool reader::equalsNew(const cell* old, std::size_t content) const {
    return std::any_of(cells.begin(), cells.end(), [&](const std::unique_ptr<cell>& made) {
        if (!old->cellName.startsWith(made->cellName)) return false;
        // An empty rest, which is the unchanged name, passes the test below too. The content is
        // compared last, after the cheaper checks of the name.
        const QString rest = old->cellName.sliced(made->cellName.size());
        return std::all_of(rest.begin(), rest.end(), [](QChar c) { return c.isDigit(); }) &&
               cellContent(made.get()) == content;
    });
}

// Never a cell that the user has drawn or changed: about those that may be apertures nevertheless, the user decides.
QSet<cell*> reader::oldApertures() {
    const std::vector<cell*> placed = design->currentCell->placedCells();
    const QSet<cell*> shown(placed.begin(), placed.end());
    QSet<cell*> old;
    QStringList changed, others;
    bool isKnown = false;  // who has made the cells
    const auto isAperture = [this](cell* c) {
        const std::size_t content = cellContent(c);
        const auto read = design->cellsAsRead.find(c);
        // Either the content is still what was recorded when the cell was read, or the cell equals
        // one that this load has just made.
        return (read != design->cellsAsRead.end() && read->second == content) || equalsNew(c, content);
    };
    for (cell* c : cellWalk(design->firstCell)) {
        // The current cell is never a candidate, nor is one without the file's name in front or
        // with shapes on layers of other files.
        if (c == design->currentCell || !c->cellName.startsWith(baseName + "_") ||
            hasOtherLayers(c, darkLayer, clearLayer))
            continue;
        const bool wasRead = design->cellsAsRead.contains(c);
        isKnown |= wasRead;
        if (isAperture(c))
            old.insert(c);
        else if (shown.contains(c))
            (wasRead ? changed : others) << c->cellName;
    }
    // If some candidates were recorded on reading, those without a record weren't made by a load
    // and needn't be mentioned. If none was, nothing tells them apart, and both kinds are
    // reported.
    for (const QString& name : isKnown ? changed : changed + others)
        report->addItem(gerber::tr("A cell may be of an earlier load of the file: remove it if so."), severity::error,
                        name);
    // values() is a copy, so the set can grow during the loop. The walk also reaches cells inside
    // a block that the search above left out because of their layers.
    for (cell* block : old.values())  // with what it clears, on whatever layer
        bottomUp(
            block, [&](cell* c) { return old.contains(c) || isAperture(c); }, [&old](cell* c) { old.insert(c); });
    return old;
}

// Those that other cells place stay there.
void reader::removeOldApertures() {
    // Has to run before addCells(): the comparison needs the new cells in this reader, and it
    // would otherwise meet them in the design as well.
    const QSet<cell*> old = oldApertures();
    if (old.isEmpty()) return;
    design->currentCell->deleteRefs(old);
    QSet<cell*> unused = old;
    // An old cell that is placed by one outside the set is still needed, and so are the cells
    // below it. The walk stops where a cell has already been taken out.
    for (cell* c : cellWalk(design->firstCell)) {
        if (old.contains(c)) continue;
        for (cell* placed : c->placedCells())  // with what these place
            bottomUp(
                placed, [&](cell* used) { return unused.contains(used); }, [&](cell* used) { unused.remove(used); });
    }
    design->deleteCells(unused.values());
}

}  // namespace

// --- shapes that take away

static void combine(element* shape, cell* target, QList<pointArray> (booleanHandler::*operation)()) {
    booleanHandler service;
    // The shape is already part of the target, so it is left out of the first operand.
    for (element* e : target->elements())
        if (e != shape) service.setA(e);
    service.setB(shape);
    // Read now, because the shape is deleted before the result is added.
    const int layer = shape->layerNum;
    const QList<pointArray> result = (service.*operation)();
    // If the operation fails, the target keeps what it had and loses just the new shape.
    if (service.failed()) return target->deleteElement(shape);
    target->selectAll();
    // The result replaces the whole content, the shape included, and goes to one layer. A target
    // must therefore hold nothing from other layers.
    target->deleteSelect();
    for (const pointArray& polygon : result) target->addPolygon(polygon, layer);
}

void gerber::xorShape(element* shape, cell* target) { combine(shape, target, &booleanHandler::getAExorB); }
void gerber::substractShape(element* shape, cell* target) { combine(shape, target, &booleanHandler::getAMinusB); }

fileResult gerber::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of Gerber-File"), tr("Import of Gerber-File"),
                              tr("Update with Gerber-File")));
    return loadShapes(&report, design, type, [&](cell* shapes) {
        // Must outlive the reader, whose blocks are views of this text.
        const QByteArray content = contentOf(fileName, tr("Can not open File: %1").arg(fileName));
        reader file(shapes, design, &report, fileName);
        try {
            file.run(content);
        } catch (...) {
            // For an import or an update the new cells stay with the reader and are deleted with
            // it.
            if (type == fileOpenType::open) file.addCells();  // what was read stays, with the apertures that it places
            throw;
        }
        // The old cells go first, which also frees their names for the new ones.
        if (type == fileOpenType::update) file.removeOldApertures();
        file.addCells();
    });
}
