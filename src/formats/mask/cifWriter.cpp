/*
 * Writes the cells of a design as CIF symbols, each one behind those that it places, so that a
 * call finds the number of its symbol already given. As a call can't scale, a cell is written once
 * for each magnification in which it is seen, with the factor in its DS command. The cif object
 * carries what the symbols share: names, layers, the current magnification and the numbers given
 * so far. Cells and elements send their commands through writeEntry(), which adds the semicolon
 * and breaks long lines.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/drawnCell.h"
#include "fileio/fileWrite.h"
#include "fileio/saveDesign.h"
#include "fileio/loadProgress.h"
#include "formats/mask/cif.h"
#include "formats/mask/circleRecord.h"
#include "formats/mask/namedLayers.h"
#include "formats/mask/wireOutline.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <numbers>
#include <set>
#include <unordered_map>

// CIF files as they are written, and what each cell and element writes there.

static bool endsName(QChar c) { return c.isSpace() || c < QChar(' ') || c == QChar(0x7f) || c == ';'; }

// Letters beyond ASCII become underlines as well: "via.2" gives "VIA_2".
static QString plain(QString name) {
    for (QChar& c : name)
        if (!(c < QChar(0x80) && c.isLetterOrNumber())) c = '_';
    return name.toUpper();
}

// Other programs take only letters, digits and underlines, and pass over small letters and the underlines in front.
std::vector<QString> cif::layerNames(const QBitArray& used) {
    const auto inFile = [](const QString& name) {
        const QString own = plain(name);
        const auto first = std::find_if(own.begin(), own.end(), [](QChar c) { return c != '_'; });
        return own.sliced(first - own.begin());
    };
    std::vector<QString> names = namedLayers::namesInFile(inFile, used);
    for (int n = 0; n < layers::count; ++n) {
        if (!names[n].startsWith('_')) continue;  // nothing was left
        // Layer 7 gets L7, or L7_ when another layer has that name already.
        QString number = "L" + QString::number(n);
        while (std::find(names.begin(), names.end(), number) != names.end()) number += '_';
        names[n] = number;
    }
    return names;
}

QString cif::nameInFile(const QString& name) {
    QString result = name;
    for (QChar& c : result)
        if (endsName(c)) c = '_';
    return result;
}

// A command from its parts: numbers, each behind a blank.
static QByteArray command(QByteArray text, std::initializer_list<std::int64_t> numbers) {
    for (std::int64_t n : numbers) text += ' ' + QByteArray::number(qlonglong(n));
    return text;
}

// The count is separate from the points, so a caller can leave out the one that closes a ring.
static QByteArray withPoints(QByteArray text, const QPoint* points, qsizetype n) {
    for (qsizetype i = 0; i < n; ++i)
        text += ' ' + QByteArray::number(points[i].x()) + ',' + QByteArray::number(points[i].y());
    return text;
}

void cif::writeEntry(const QByteArray& text) {
    // Asks for an abort only at each 5000th command.
    if (++entries % 5000 == 0) loadProgress::endWhenAborted();
    qsizetype from = 0;
    // As long as more than 58 characters are left, the line ends at the first blank that is at
    // least 48 characters on. Breaking only there keeps numbers whole; the blank itself begins the
    // next line. Without such a blank the rest stays in one line.
    while (text.size() - from > 58) {
        const qsizetype blank = text.indexOf(' ', from + 48);
        if (blank < 0) break;
        file->writeByteArray(text.mid(from, blank - from) + "\r\n");
        from = blank;
    }
    file->writeByteArray(text.mid(from) + ";\r\n");
}

// --- shapes

void cif::writeLayer(int layer) {
    // A layer outside the table goes by its number.
    writeEntry("L " + (layers::contains(layer) ? namesOfLayers[layer] : QString::number(layer)).toLatin1());
}

void box::saveCIF(cif* c) {
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    // The sum of two coordinates can exceed an int. For even sizes the shift is exact, below zero
    // too: -3 and 1 give -1.
    const auto middle = [](std::int64_t a, std::int64_t b) { return int((a + b) >> 1); };
    const QPoint center(middle(r.left(), r.right()), middle(r.bottom(), r.top()));
    c->writeLayer(layerNum);
    const std::int64_t width = rectangle::width(r), height = rectangle::height(r);
    // A box of 3 by 4 with a corner at 0,0 would need the centre 1.5,2, which can't be written.
    if (width % 2 != 0 || height % 2 != 0) {  // its centre lies between two units; clockwise, it is read as a box
        const QPoint corners[] = {r.topLeft(), r.topRight(), r.bottomRight(), r.bottomLeft()};
        return c->writeEntry(withPoints("P", corners, 4));
    }
    c->writeEntry(withPoints(command("B", {width, height}), &center, 1));
}

// The format leaves it to the reader how a wire ends and turns. Only an outline covers the same everywhere.
void path::saveCIF(cif* c) {
    // The outline writes its own layer and shape and is deleted afterwards. When there is none,
    // the path goes out as a wire below.
    if (width > 0)
        if (const std::unique_ptr<element> outline = wireOutline(*this, c->report)) return outline->saveCIF(c);
    c->writeLayer(layerNum);
    if (width < 0) c->report->addLoss(cif::tr("Absolute width is not possible in CIF format."));
    // A width of 0 stays, a negative one is written as 0 after the report above.
    c->writeEntry(withPoints(command("W", {std::max<int>(width, 0)}), pointView(points).begin(), points.size()));
}

void polygon::saveCIF(cif* c) {
    if (!correct()) return;
    c->writeLayer(layerNum);
    QPoint center;
    int radius;
    // The test compares the ring in its unscaled size. In a magnified symbol the reader scales the
    // radius before it builds the ring, so the corners could differ; there the polygon is written
    // point by point.
    if (setup::cifSaveCircle && c->magnification == 1 && fitsCircleRecord(this, false, &center, &radius))
        return c->writeEntry(withPoints(command("R", {2 * std::int64_t(radius)}), &center, 1));
    // Without the last point, which repeats the first one.
    c->writeEntry(withPoints("P", pointView(points).begin(), points.size() - 1));
}

void txt::saveCIF(cif* c) {
    QString label = name;
    // "a b;c" is written as "abc".
    if (label.removeIf([](QChar ch) { return endsName(ch) || ch == ','; }).size() < name->size())
        c->report->addLoss(cif::tr("Blanks, commas and semicolons can not be saved in texts of CIF files."), name);
    // With an empty label a reader would take the x coordinate for the name.
    if (!label.isEmpty()) {
        c->writeLayer(layerNum);
        c->writeEntry(command("4N " + label.toUtf8(), {pos->x(), pos->y()}));
    }
    c->report->addItem(cif::tr("Text is saved as \"4N\" record (signal label)"), severity::strongWarning, name);
}

// --- references

// The direction into which the x axis turns.
static QByteArray rotation(double angle) {
    // Angles within a thousandth of a degree of a right angle get exact directions, free of
    // rounding.
    const auto near = [angle](double a) { return a - 0.001 < angle && angle < a + 0.001; };
    if (near(90)) return " R 0 1";
    if (near(180)) return " R -1 0";
    if (near(270)) return " R 0 -1";
    const double turn = angle / 180 * std::numbers::pi;
    // Any other direction is given as whole numbers on a circle of radius 1e6: 30 degrees give
    // about 866025 500000.
    return command(" R", {element::runden(std::cos(turn) * 1e6), element::runden(std::sin(turn) * 1e6)});
}

// The format mirrors before it turns, the design afterwards.
void cif::writeCall(const reference* e, QPoint place) {
    const strans& t = e->trans;
    // The key holds a double that is compared exactly, so the product has to be formed from the
    // same two factors as in magnifications().
    auto symbol = symbolNumbers.find({e->refCell, magnification * t.magnification});
    // Happens when the set of magnifications was full or the product isn't above 0. Each cell has
    // a symbol for 1, so the second search finds one.
    if (symbol == symbolNumbers.end()) {
        report->addLoss(tr("cellref magnification is ignored"), QString::number(t.magnification));
        symbol = symbolNumbers.find({e->refCell, 1});
    }
    QByteArray text = command("C", {symbol->second});
    if (t.mirror_x) text += " MY";
    // Turning by an angle and then mirroring equals mirroring and then turning back by it: a
    // mirrored 90 becomes "MY R 0 -1".
    if (t.angle != 0) text += rotation(t.mirror_x ? 360 - t.angle : t.angle);
    // The shift comes last, so that neither mirror nor turn moves the place.
    writeEntry(command(text + " T", {place.x(), place.y()}));
}

void cellref::saveCIF(cif* c) {
    if (!refCell) return;
    c->writeCall(this, pos);
}

void cellrefArray::saveCIF(cif* c) {
    if (!refCell) return;
    // Each place of an array becomes a call of its own, 3 by 4 make 12. Beyond the limit none of
    // them is written.
    if (tooManyToFlatten())
        return c->report->addLoss(cif::tr("Array is too large for the file, data lost!"), refCell->cellName);
    for (int i = 0; i < nx; ++i)
        for (int j = 0; j < ny; ++j) c->writeCall(this, origin(i, j));
}

// --- cells and files

void cell::saveCIF(cif* c) {
    c->writeEntry(command("DS", {c->symbolNumber, c->scaleA, c->scaleB}));
    // The comments about layers are needed once and go into the first symbol. This relies on the
    // number being raised only further down.
    if (c->symbolNumber == 1)
        for (const QByteArray& comment : namedLayers::comments(c->usedLayers, c->namesOfLayers))
            c->writeEntry('(' + comment + ')');
    // A cell seen at 2.5 gets a second symbol with "_x2_5" behind its name.
    const QString name = c->names.of(this), factor = QString::number(c->magnification).replace('.', '_');
    c->writeEntry("9 " + (c->magnification == 1 ? name : c->names.further(name + "_x" + factor)).toUtf8());
    // Notes the number used in the DS command above and moves on to the next one.
    c->symbolNumbers[{this, c->magnification}] = c->symbolNumber++;
    for (element* e : elements()) e->saveCIF(c);
    saved = true;
    c->writeEntry("DF");
}

// The simplest fraction that is as good as equal.
static std::pair<int, int> fraction(double value) {
    // A continued fraction: each round takes the whole part and goes on with the reciprocal of the
    // rest. 2.5 gives 2/1 and then 5/2. The loop also ends when no rest is left, which would be
    // divided by.
    double rest = value, a = 1, b = 0, previousA = 0, previousB = 1;
    for (int i = 0; i < 20; ++i) {
        const double whole = std::floor(rest + 1e-9);
        previousA = std::exchange(a, whole * a + previousA);
        previousB = std::exchange(b, whole * b + previousB);
        if (std::abs(a / b - value) <= 1e-9 * value || rest - whole < 1e-9) break;
        rest = 1 / (rest - whole);
    }
    // Neither part may become 0, which would spoil the scale of the symbol.
    return {std::max(saturate(a), 1), std::max(saturate(b), 1)};
}

// The magnifications in which each cell is seen from any other one. Cells come behind those that they place.
static std::unordered_map<const cell*, std::set<double>> magnifications(const std::vector<cell*>& order) {
    constexpr std::size_t most = 100;
    std::unordered_map<const cell*, std::set<double>> seen;
    for (const cell* c : order) seen[c] = {1};
    // Backwards, a cell comes before those that it places, so its own set is complete when it is
    // passed on. If A places B at 2 and B places C at 3, B gets 1 and 2, C gets 1, 3 and 6.
    for (auto c = order.rbegin(); c != order.rend(); ++c) {
        const std::set<double>& own = seen[*c];
        for (element* e : (*c)->elements()) {
            const cell* placed = e->depend();
            const double factor = placed ? e->getTrans().magnification : 1;
            if (!placed || (factor == 1 && own.size() == 1)) continue;
            std::set<double>& all = seen[placed];
            // The limit keeps deep nesting from multiplying the symbols without end; writeCall()
            // reports what it can't find.
            for (double m : own)
                if (all.size() < most && m * factor > 0) all.insert(m * factor);
        }
    }
    return seen;
}

void cif::save(layoutDesign* design) {
    names = savedNames(design->firstCell, report, nameInFile);
    usedLayers = layersIn(design->firstCell);
    namesOfLayers = layerNames(usedLayers);
    const std::vector<cell*> order = cellOrder(design->firstCell, tr("circular cell reference, saving not possible"));
    const auto seen = magnifications(order);
    for (cell* c : order)
        for (double m : seen.at(c)) {
            // Set before the cell writes, since its DS command, circles and calls depend on them.
            magnification = m;
            // With a database unit of 1e-9 m the value is 0.1 and the fraction 1/10.
            std::tie(scaleA, scaleB) = fraction(design->databaseunits * 1e8 * m);
            c->saveCIF(this);
        }
    if (setup::cifTopCell) writeEntry(command("C", {symbolNumbers[{drawnTopCell(design, report), 1}]}) + " ");
    // After E no semicolon is needed.
    file->writeByteArray("E\r\n");
}

fileResult cif::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.cells = true, .roundEnds = true, .texts = true, .textLines = true};
    return saveDesign(tr("Save of CIF-File"), fileName, design, format, [&](errorreport& report, fileWrite& file) {
        // A new object for each file, so symbol numbers begin at 1 and none are left from another
        // file.
        cif writer;
        writer.report = &report;
        writer.file = &file;
        writer.save(design);
    });
}
