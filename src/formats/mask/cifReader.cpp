/*
 * Cuts the text of a CIF file at its semicolons and turns each command into cells, shapes and
 * calls of the design. A symbol's start makes the cell that takes what follows, until its end sets
 * the pointer back to null; layer and scale stay as they are until another command changes them.
 * Calls are kept with their symbol numbers and tied to cells only after the last command, so a
 * symbol can be called before it is defined. A bad number only marks its command, which is
 * reported once, and reading goes on.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/element.h"
#include "database/polygon.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/textValues.h"
#include "formats/mask/cif.h"
#include "formats/mask/namedLayers.h"
#include "geometry/cleanRing.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <cmath>
#include <cstring>
#include <limits>
#include <numbers>
#include <utility>
#include <vector>

namespace {

bool isBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

// The words of one command. Names end at a blank, numbers at a comma too.
class words {
 public:
    // Holds a view, not a copy: the bytes of the command have to outlive this object.
    words(QByteArrayView command, qsizetype from) : rest(command.sliced(std::min(from, command.size())).trimmed()) {}

    bool more() const { return !rest.isEmpty(); }
    QByteArrayView all() const { return rest; }
    // Takes a word and the blanks behind it, for a number one comma as well: "10 , 20" gives "10",
    // then "20". As the rest never begins with a blank, each call on a rest that isn't empty
    // shortens it, and loops over more() come to an end. Two commas in a row give an empty word
    // between them, which number() reports.
    QByteArrayView next(bool number = false) {
        qsizetype n = 0;
        while (n < rest.size() && !isBlank(rest[n]) && !(number && rest[n] == ',')) ++n;
        const QByteArrayView word = rest.first(n);
        while (n < rest.size() && isBlank(rest[n])) ++n;
        if (number && n < rest.size() && rest[n] == ',') ++n;
        while (n < rest.size() && isBlank(rest[n])) ++n;
        rest = rest.sliced(n);
        return word;
    }
    QString name() { return decodedText(next()); }

 private:
    QByteArrayView rest;
};

// Reads the commands of one file into the design's list of cells.
class reader {
 public:
    reader(layoutDesign* d, errorreport& r, const designAside& aside)
        : design(d),
          report(r),
          isJoining(aside.cells),
          perUnit(1e-8 / aside.databaseunits),
          progress(d, "cif", "%1 records loaded."),
          fileLayers(&r, aside.cells, cif::layerNames) {}

    void run(QByteArrayView text);  // throws a QString when this is no CIF or not all of it; what was read stands

 private:
    void take(QByteArrayView command);
    void takeShape(QByteArrayView command);
    void takeUserCommand(QByteArrayView command);
    void begin(words w);
    void takeBox(words w);
    void takeCall(words w);
    strans transformation(QByteArrayView word, words* w);

    std::int64_t number(words* w);
    double scaled(std::int64_t value);
    int fitted(double whole);
    int length(words* w) { return fitted(scaled(number(w))); }
    QPoint point(words* w) {
        // A statement of its own, because C++ doesn't fix the order in which arguments are
        // evaluated, and x stands first in the file.
        const int x = length(w);
        return QPoint(x, length(w));
    }
    // Takes all that is left of the command. With an odd count of numbers the last y is 0 and the
    // command is marked as damaged.
    pointArray points(words* w) {
        pointArray list;
        while (w->more()) list.append(point(w));
        return list;
    }

    layoutDesign* design;
    errorreport& report;
    const bool isJoining;    // an open design, which keeps its unit
    // A database unit of 1e-9 m gives 10.
    double perUnit;          // database units in a hundredth of a micrometre
    double scale = 1;        // database units in a unit of the symbol
    bool isDamaged = false;  // the command that is being read
    bool isReduced = false;  // a length between two database units
    loadProgress progress;

    namedLayers fileLayers;
    int layer = 1;
    cell* symbol = nullptr;  // null between symbols
    QHash<int, cell*> symbols;
    // Calls with the numbers of their symbols, until run() ties them to cells.
    std::vector<std::pair<cellref*, int>> calls;
};

// What stands behind the comments at the beginning of a text. They can hold others, and end with or without a
// semicolon. One that lacks its last parenthesis reaches to the next semicolon.
static QByteArrayView behindComments(QByteArrayView text, namedLayers* fileLayers) {
    for (text = text.trimmed(); text.startsWith('('); text = text.trimmed()) {
        // Counts parentheses until the first one is closed; `end` then stands right behind its
        // partner. If the depth is still above 0, the text ran out first.
        int depth = 0;
        qsizetype end = 0;
        do depth += (text[end] == '(') - (text[end] == ')');
        while (++end < text.size() && depth > 0);
        if (depth > 0)
            end = text.indexOf(';');
        else
            fileLayers->takeComment(text.first(end - 1).sliced(1));
        // An unclosed comment without a semicolon behind it swallows the rest, and run() then
        // finds the file incomplete.
        if (end < 0) return {};
        text = text.sliced(end).trimmed();
        if (text.startsWith(';')) text = text.sliced(1);
    }
    return text;
}

// Keeps messages short: at most 200 bytes of the command are quoted.
static QString shown(QByteArrayView command) {
    return decodedText(command.first(std::min<qsizetype>(command.size(), 200)));
}

// Commands end at a semicolon. A comment is a blank.
void reader::run(QByteArrayView text) {
    bool ended = false;
    while (!text.isEmpty() && !ended) {
        text = behindComments(text, &fileLayers);
        const qsizetype end = text.indexOf(';');
        const QByteArrayView command = (end < 0 ? text : text.first(end)).trimmed();
        text = end < 0 ? QByteArrayView() : text.sliced(end + 1);
        // Blanks behind the last semicolon are no command and aren't reported.
        if (command.isEmpty() && text.trimmed().isEmpty()) continue;
        // Tested before the semicolon is asked for, so a final E counts without one, while any
        // other command needs it.
        ended = command.startsWith('E');
        isDamaged = false;
        if (!ended && end >= 0) take(command);  // the last one of a cut file may lack digits
        if (isDamaged) report.addLoss(cif::tr("Numbers are missing, damaged or out of range."), shown(command));
        progress.count();
    }
    progress.tell();
    if (isJoining && isReduced)
        report.addItem(filegeneral::tr("Database units are different. Precision is reduced!"), severity::information,
                       QString::number(design->databaseunits, 'g', 10));
    // A number that no symbol has gives a null cell here; the reference still gets the number as
    // its name.
    for (const auto& [call, number] : calls) {
        call->setCellRef(symbols.value(number));
        call->setName(QString::number(number));
    }
    // These checks come last, so that the calls of an incomplete file are tied before the
    // exception leaves.
    if (symbols.isEmpty()) throw fileFailure(cif::tr("File corrupt."));
    if (!ended) throw fileFailure(cif::tr("File is incomplete."));
}

void reader::take(QByteArrayView command) {
    const char first = command.isEmpty() ? ' ' : command[0];
    const char second = command.size() > 1 ? command[1] : ' ';
    // strchr() also finds the zero that ends its string, so a zero byte in the file has to be
    // sorted out first.
    if (first && std::strchr("BPWRC", first)) return takeShape(command);
    if (first == 'L') {
        layer = fileLayers.layerOf(decodedText(command.sliced(1)).simplified());
        return;
    }
    if (first == 'D' && second == 'S') return begin(words(command, 2));
    if (first == 'D' && second == 'F') {
        symbol = nullptr;
        return;
    }
    // Only a 9 with a blank behind it, or alone, names a symbol; 91 and the like end up as unknown
    // entries.
    if (first == '4' || (first == '9' && isBlank(second))) return takeUserCommand(command);
    // A digit begins what other programs add, "DD" deletes symbols.
    const bool maybeShape = !command.isEmpty() && first != 'D' && !(first >= '0' && first <= '9');
    if (maybeShape) return report.addLoss(cif::tr("Unknown entry"), shown(command), severity::warning);
    report.addItem(cif::tr("Unknown entry"), severity::warning, shown(command));
}

// --- numbers

// 0 for anything else, which is reported.
std::int64_t reader::number(words* w) {
    // The whole word has to be a number: 12A gives 0 and marks the command.
    bool isNumber = false;
    const std::int64_t value = w->next(true).toLongLong(&isNumber);
    isDamaged |= !isNumber;
    return value;
}

// Rounds to whole database units and notes when this changes the length: at a scale of 0.1 a value
// of 15 gives 1.5, which becomes 2. The tolerance lets the small errors of floating point pass.
double reader::scaled(std::int64_t value) {
    const double exact = double(value) * scale, whole = std::round(exact);
    isReduced |= std::abs(exact - whole) > 1e-3;
    return whole;
}

// Has to see the value as a double, since the range can't be checked any more once it is an int.
// The lowest int counts as out of range too.
int reader::fitted(double whole) {
    isDamaged |= std::abs(whole) > std::numeric_limits<int>::max();
    return saturate(whole);
}

// --- symbols and layers

void reader::begin(words w) {
    const int n = saturate(number(&w));
    // A factor that is absent, zero or unreadable counts as 1, so the division below never meets a
    // zero.
    const auto factor = [&] {
        const std::int64_t value = w.more() ? number(&w) : 1;
        return double(value ? value : 1);
    };
    // Read before the division, as the numerator stands first in the file. With 10 database units
    // in a hundredth of a micrometre, "DS 5 25 2" gives 25 / 2 * 10 = 125.
    const double a = factor();
    scale = a / factor() * perUnit;
    // The number serves as the name until a "9" command brings another one.
    symbol = design->addCell(QString::number(n));
    // When a number is defined twice, the later cell gets all calls, even those read before it.
    symbols[n] = symbol;
}

void reader::takeUserCommand(QByteArrayView command) {
    const char kind = command.size() > 1 ? command[1] : ' ';
    if (command[0] == '9') {
        const QString name = words(command, 1).name();
        if (symbol && !name.isEmpty()) symbol->cellName = name;
    } else if (kind == 'N' || kind == 'X') {
        // Both kinds begin with label and place. 4X has one more number between them, which is
        // read only to get past it, and the width at the end.
        words w(command, 2);
        const QString label = w.name();
        if (kind == 'X') number(&w);
        const QPoint place = point(&w);
        // Outside a symbol the numbers are still read and checked, but no text is made.
        element* text = symbol ? symbol->addText(layer, place, label) : nullptr;
        if (text) text->setPresentation(setup::defaultTextPresentation);
        if (text && kind == 'X') text->setWidth(length(&w));
    } else {
        report.addItem(cif::tr("Entry not used"), severity::warning,
                       kind == 'A'   ? cif::tr("\"4A\" Declare cell boundary")
                       : kind == 'B' ? cif::tr("\"4B\" Attach instance name to cell")
                                     : cif::tr("\"4\" not known"));
    }
}

// --- shapes

// So boxes are written whose centre lies between two units; polygons run the other way.
static bool isClockwiseBox(const pointArray& p) {
    // Expects the ring that takeShape() has closed: from the left corner with the larger y to the
    // right, down and back. "P 0,5 3,5 3,0 0,0" becomes a box; the same corners from another start
    // or in the other direction stay a polygon.
    return p.size() == 5 && p[0].x() == p[3].x() && p[1].x() == p[2].x() && p[0].y() == p[1].y() &&
           p[2].y() == p[3].y() && p[0].x() < p[1].x() && p[2].y() < p[1].y();
}

void reader::takeShape(QByteArrayView command) {
    const char kind = command[0];
    if (!symbol) {
        const QString what = kind == 'B'   ? cif::tr("Box outside cell. Element ignored.")
                             : kind == 'P' ? cif::tr("Polygon outside cell. Element ignored.")
                             : kind == 'W' ? cif::tr("Path outside cell. Element ignored.")
                             : kind == 'R' ? cif::tr("Circle outside cell. Element ignored.")
                                           : cif::tr("Cell reference outside cell. Element ignored.");
        // Calls there only tell which symbol is the top one.
        if (kind == 'C') return report.addItem(what, severity::information, shown(command));
        return report.addLoss(what, shown(command), severity::warning);
    }
    const bool inFull = command.startsWith("BOX") || command.startsWith("Box");
    // Numbers may follow the letter directly, so just the keyword is skipped: three characters for
    // a box in full, otherwise one.
    words w(command, inFull ? 3 : 1);
    if (kind == 'B') return takeBox(w);
    if (kind == 'C') return takeCall(w);
    if (kind == 'P') {
        pointArray outline = points(&w);
        // The file leaves out the closing point, the design's outline repeats the first one.
        if (!outline.isEmpty()) outline.append(outline.first());
        if (isClockwiseBox(outline)) {
            symbol->addBox(outline, layer);
        } else {
            cleanRing(outline, Qt::WindingFill);
            symbol->addElement(new polygon(outline, short(layer), 0));
        }
    } else if (kind == 'W') {
        // Has to be read before points(), which uses up the command.
        const int width = length(&w);
        symbol->addPath(points(&w), layer, width)->setCap(1);
    } else {
        // The file gives a diameter. It is halved after scaling, so an odd one keeps its half: 5
        // at a scale of 10 gives a radius of 25.
        const auto diameter = double(number(&w));
        symbol->addCircle(layer, point(&w), element::runden(diameter * scale * 0.5), 0);
    }
}

void reader::takeBox(words w) {
    const double l = scaled(number(&w)), h = scaled(number(&w));  // may be twice what a coordinate can be
    const QPoint c = point(&w);
    // A direction needs two numbers and something between them, so at least three characters.
    const bool turned = w.all().size() > 2;
    const double dx = turned ? double(number(&w)) : 0, dy = turned ? double(number(&w)) : 0, d = std::hypot(dx, dy);
    // No direction, or one of length 0, means an upright box.
    if (d == 0) {
        // Half the length is cut to a whole unit, but the right side is counted from the left one,
        // which keeps odd lengths: 5 around 10 reaches from 8 to 13.
        const double left = c.x() - std::trunc(l / 2), lower = c.y() - std::trunc(h / 2);
        symbol->addBox(rectangle::make(fitted(left), fitted(lower), fitted(left + l), fitted(lower + h)), layer);
        return;
    }
    // An exact coordinate loses no unit to the arithmetic.
    const auto cut = [this](double v) { return fitted(std::trunc(v + (v < 0 ? -1e-6 : 1e-6))); };
    pointArray corners;
    // The first corner comes again at the end to close the ring.
    for (auto [along, across] : {std::pair(-1, -1), {1, -1}, {1, 1}, {-1, 1}, {-1, -1}}) {
        // Half the length goes along the direction, half the height across it, both divided by the
        // direction's own length. A box of 10 by 4 around 0,0 with the direction 0 1 has its first
        // corner at 2,-5.
        const double a = along * std::trunc(l / 2) / d, b = across * std::trunc(h / 2) / d;
        corners.append(QPoint(cut(c.x() + a * dx - b * dy), cut(c.y() + a * dy + b * dx)));
    }
    symbol->addPolygon(corners, layer);
}

// --- calls

void reader::takeCall(words w) {
    cellref* e = symbol->addCellref();
    // The symbol may not be known yet, so only its number is noted.
    calls.emplace_back(e, saturate(number(&w)));
    while (w.more()) {
        QByteArray word = w.next().toByteArray();
        // "M X" is the same as "MX".
        if (word == "M") word += w.next();
        // Transformations don't commute: they are applied in the order of the file.
        e->map(transformation(word, &w));
    }
}

strans reader::transformation(QByteArrayView word, words* w) {
    strans t;
    const char kind = word[0];
    // MY changes the sign of y, MX that of x. The latter is made from the former and half a turn:
    // x,y becomes x,-y and then -x,y.
    if (word == "MX" || word == "MY") {
        t.toggleMirror_x();
        if (word == "MX") t.rotate(180);
    } else if (kind == 'T' || kind == 'R') {
        words joined(word, 1);  // the numbers can follow without a blank
        // Each number comes from the word itself as long as it has some, then from the command:
        // "T5 7" takes 5 from the first and 7 from the second.
        const auto from = [&] { return joined.more() ? &joined : w; };
        if (kind == 'T') {
            const int x = length(from());
            t.translate(x, length(from()));
        } else {
            const auto x = double(number(from())), y = double(number(from()));
            // The file gives the direction into which the x axis turns. atan2() yields -180 to 180
            // degrees, and negative angles are moved up by a full turn: 1 -1 gives -45, thus 315.
            const double angle = x ? std::atan2(y, x) * 180 / std::numbers::pi : y > 0 ? 90 : 270;
            t.rotate(angle < 0 ? angle + 360 : angle);
        }
    } else {
        report.addLoss(cif::tr("Unknown transformation"), QString::fromLatin1(word), severity::warning);
    }
    return t;
}

}  // namespace

// --- whole files

static void read(const QString& fileName, layoutDesign* design, errorreport& report, const designAside& aside) {
    // The reader works on views of these bytes, so the array has to live until run() is done.
    const QByteArray text = contentOf(fileName, report.checkFile(fileName, false));
    design->fileType = "CIF";
    reader(design, report, aside).run(text);
}

fileResult cif::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of CIF-File"), tr("Import of CIF-File"), tr("Update with CIF-File")));
    const fileResult result =
        loadCells(&report, design, type, [&](const designAside& aside) { read(fileName, design, report, aside); });
    // Import and update don't touch the drawn cell here.
    if (type == fileOpenType::open) design->drawnCell = design->currentCell;
    return result;
}
