/*
 * Translates between the text records of a pattern generator and the rectangles of a cell. On
 * load, the bytes are decoded one by one, characters gather until a semicolon, and the fields of
 * the record update values that carry over to the next one before a box or polygon is added. On
 * save, each rectangle of the flattened cell becomes a record with just the fields that differ
 * from the rectangle before, so in both directions the order of the records matters. One character
 * table serves both: reading indexes it by byte, writing searches it for the character.
 */
#include "formats/mask/electromask.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "fileio/fittedLength.h"
#include "fileio/flatShapes.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "database/elementIterator.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"

#include <QFile>

#include <array>
#include <cmath>
#include <numbers>
#include <utility>

// --- the character code

namespace {

constexpr char change = 1;  // a byte that isn't EBCDIC: the rest of the file is ASCII

// The characters of all bytes.
constexpr std::array<char, 256> characters = [] {
    std::array<char, 256> code{};
    // Low bytes without an entry below switch to ASCII, among them the ASCII digits, the semicolon
    // and the keys A, H, W, X and Y. Higher ones are merely unknown.
    for (int i = 0; i < 256; ++i) code[i] = i > 0x81 ? '?' : change;
    for (int i : {0x00, 0x0a, 0x0d, 0x15, 0x16}) code[i] = '\n';
    for (int i = 0; i < 10; ++i) code[0xf0 + i] = char('0' + i);
    for (int i = 0; i < 9; ++i) {
        code[0xc1 + i] = char('A' + i);
        code[0xd1 + i] = char('J' + i);
        // The third row has only eight letters: S is at 0xe2, and 0xe1 stays unknown.
        if (i) code[0xe1 + i] = char('R' + i);
    }
    constexpr std::pair<int, char> signs[] = {
        {0x40, ' '}, {0xca, ' '}, {0x4a, '['}, {0xba, '['}, {0x5a, ']'}, {0xbb, ']'}, {0x4b, '.'}, {0x5b, '$'},
        {0x5e, ';'}, {0x60, '-'}, {0x6a, '|'}, {0x6b, ','}, {0x6d, '_'}, {0x7a, ':'}, {0x7f, '"'}, {0xbf, '*'}};
    for (auto [byte, character] : signs) code[byte] = character;
    return code;
}();

// --- reading

// Makes a figure of every record. What a record leaves out is as in the record before.
class reader {
 public:
    reader(cell* c, int onLayer, double unitsInMicrometre, errorreport& r)
        : target(c), layer(onLayer), scale(unitsInMicrometre), report(r) {}

    void run(const QByteArray& bytes);  // throws a QString when this is no such file

 private:
    char decode(quint8 byte);
    void takeRecord(QByteArray text);
    void takeField(char key, const QByteArray& digits);
    void addFigure();

    cell* target;
    int layer;
    double scale;
    errorreport& report;
    bool ascii = false;
    int x = 0, y = 0, w = 0, h = 0;
    double angle = 0;
    bool hasWidth = false, hasHeight = false;  // any record named one
};

char reader::decode(quint8 byte) {
    // The byte that causes the switch is itself read as ASCII. There is no way back, so the
    // message comes once a file.
    if (!ascii && characters[byte] != change) return characters[byte];
    if (!ascii) report.addItem(electromask::tr("use ascii encoding"), severity::information, "");
    ascii = true;
    return char(byte);
}

// No record goes on in the next line. The "$" at the end may be missing, but not the end of a record.
void reader::run(const QByteArray& bytes) {
    QByteArray text;
    int records = 0;
    bool ended = false;
    for (char byte : bytes) {
        const char c = decode(quint8(byte));
        // Once the sign was seen, text left over at the end is no loss.
        ended |= c == '$';
        if (c == '\n') {
            text.clear();
        } else if (c == ';') {
            // A lone character can't be a key with a value, and a record that begins with a
            // quotation mark makes no figure. Neither changes the values that carry over.
            if (text.size() > 1 && text[0] != '"') takeRecord(std::exchange(text, {}));
            text.clear();
            if (++records % 5000 == 0) loadProgress::endWhenAborted();
        } else {
            text.append(c);
        }
    }
    // One number after W and one after H anywhere in the file will do, as other records may leave
    // them out.
    if (!hasWidth || !hasHeight) throw fileFailure(electromask::tr("File corrupt."));
    if (!ended && !text.trimmed().isEmpty()) report.addLoss(electromask::tr("File is incomplete."));
}

// The first field may begin with any character.
void reader::takeRecord(QByteArray text) {
    qsizetype from = 0;
    while (text.size() - from > 1) {
        // A key has at least one character behind it, so the search for the next key begins two
        // further on. "X100Y50" gives X with "100" from 0 to 4, then Y with "50" from 4 to 7,
        // where nothing is left.
        qsizetype end = from + 2;
        while (end < text.size() && !QByteArrayView("AHWXY").contains(text[end])) ++end;
        takeField(text[from], text.mid(from + 1, end - from - 1));
        from = end;
    }
    addFigure();
}

// Other keys change nothing. Without a valid number toInt() gives 0, which the field then sets,
// but it doesn't count as a width or height for run().
void reader::takeField(char key, const QByteArray& digits) {
    bool isNumber = false;
    const double value = digits.toInt(&isNumber);
    hasWidth |= key == 'W' && isNumber;
    hasHeight |= key == 'H' && isNumber;
    // Called for the four lengths only, so an angle never gets to fittedLength().
    const auto length = [&] { return fittedLength(value * scale, &report); };
    if (key == 'X') x = length();
    if (key == 'Y') y = length();
    if (key == 'W') w = length();
    if (key == 'H') h = length();
    if (key == 'A') angle = value * 0.1;
}

void reader::addFigure() {
    if (angle == 0) {
        // Halving before the minus sign can't overflow, even for the smallest int. An odd size
        // stays exact: with x = 0 and w = 5 the box begins at -2.
        target->addBox(saturatedSum(x, -(w / 2)), saturatedSum(y, -(h / 2)), w, h, layer);
        return;
    }
    const double turn = angle / 180 * std::numbers::pi;
    const auto part = [](int size, double of) { return std::int64_t(element::runden(size / 2.0 * of)); };
    // Half the width and half the height, each split along both axes; the corners are sums of
    // these. With w = 20, h = 10 and 90 degrees, a and b are 0, c is 5 and d is 10, so the first
    // corner is (5, 10) from the centre. Rounding these parts instead of the corners keeps
    // opposite corners symmetric to the centre.
    const std::int64_t a = part(w, std::cos(turn)), b = part(h, std::cos(turn)), c = part(h, std::sin(turn)),
                       d = part(w, std::sin(turn));
    const auto corner = [this](std::int64_t dx, std::int64_t dy) { return QPoint(saturate(x + dx), saturate(y + dy)); };
    // The first corner comes again at the end to close the outline.
    target->addPolygon({corner(a + c, d - b), corner(a - c, d + b), corner(-a - c, b - d), corner(c - a, -b - d),
                        corner(a + c, d - b)},
                       layer);
}

}  // namespace

fileResult electromask::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of Electromask-File"), tr("Import of Electromask-File"),
                              tr("Update with Electromask-File")));
    return loadShapes(&report, design, type, [&](cell* shapes) {
        QFile file(fileName);
        if (!openToRead(file)) throw fileFailure(tr("Can not open File: %1").arg(fileName));
        // The scale is the number of database units in a micrometre: 1000 when a unit is 1e-9 m.
        reader(shapes, design->activeLayer, 1e-6 / design->databaseunits, report).run(file.readAll());
        // readAll() has no way to tell of an error, so the file is asked afterwards.
        if (file.error() != QFileDevice::NoError) throw fileFailure(file.errorString());
    });
}

// --- writing

void electromask::writeString(QString text) {
    for (QChar c : text) {
        if (c == '\n') {
            file->writeUInt8(0xa0);
        } else if (c.isDigit() || (c >= 'A' && c <= 'Z') || QString(" -;$").contains(c)) {
            // The first match counts, so a space becomes 0x40 although 0xca also reads as one. A
            // digit outside Latin-1 passes the test above but has no entry here.
            const auto byte = std::find(characters.begin(), characters.end(), c.toLatin1());
            if (byte != characters.end()) file->writeUInt8(quint8(byte - characters.begin()));
        }
    }
}

void electromask::save(layoutDesign* design) {
    report->addItem(tr("layer information cannot be stored"), severity::information, "");
    const double scale = 1e-6 / design->databaseunits;
    struct rectangle {
        QPoint center;
        int width, height;
        double angle;
    };
    rectangle before{};
    bool first = true, isRounded = false;
    eachFlatShape(design, [&](elementIterator& i) {
        rectangle r{};
        if (!i.currentElement->isRectangle(&r.center, &r.width, &r.height, &r.angle)) {
            if (!i.currentElement->isText()) report->addLoss(tr("non rectangular shape ignored"));
            return;
        }
        // The first rectangle needs all five fields. At 1000 units per micrometre, a box of 10000
        // by 4000 around (2000, 3000) gives "X2Y3W10H4A0;", and the same one around (9000, 3000)
        // just "X9;".
        const auto write = [&](char key, double value, double old, double factor) {
            if (!first && value == old) return;
            const double exact = value * factor;
            // The tolerance ignores noise of the floating-point factor: 1500 units at 1000 per
            // micrometre are 1.5 and count as rounded, 2000 don't.
            isRounded |= std::abs(exact - std::round(exact)) > 1e-6;
            writeString(QChar(key) + QString::number(element::runden(exact)));
        };
        // Rounds as the fields below do, so the warning fits what gets into the file. The shape is
        // still written.
        if (element::runden(r.width / scale) == 0 || element::runden(r.height / scale) == 0)
            report->addItem(tr("Shape(s) smaller than half a micrometre got the size 0."), severity::strongWarning, "");
        write('X', r.center.x(), before.center.x(), 1 / scale);
        write('Y', r.center.y(), before.center.y(), 1 / scale);
        write('W', r.width, before.width, 1 / scale);
        write('H', r.height, before.height, 1 / scale);
        write('A', r.angle, before.angle, 10);
        writeString(";");
        before = r;
        first = false;
    });
    if (isRounded) report->addLoss(tr("Lengths are rounded to whole micrometres, angles to tenths of a degree."));
    writeString("$\n");
}

fileResult electromask::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.roundEnds = true};
    const QString title = tr("Save of Electromask-File");
    return exportDesign(title, fileName, design, format, [&](errorreport& report, fileWrite& file) {
        electromask writer;
        writer.report = &report;
        writer.file = &file;
        writer.save(design);
    });
}
