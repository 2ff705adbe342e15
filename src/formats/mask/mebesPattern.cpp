/*
 * Reads a pattern file block by block and writes its figures as boxes and polygons into a cell.
 * Callers open the file and then call read, which takes the first block, the header and one record
 * after another. Some records change the segment, the stripe or the repetition, others hold a
 * figure: readFigure decodes it, put repeats it, and putOnce adds segment and stripe and has
 * scaled turn the corners into database units. The header must come before the records, as it sets
 * the unit and can set the stripe height.
 */
#include "formats/mask/mebesPattern.h"

#include "database/cell.h"
#include "database/polygon.h"
#include "fileio/fileFailure.h"
#include "fileio/fileRead.h"
#include "fileio/fittedLength.h"
#include "fileio/loadProgress.h"
#include "formats/mask/mebes.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"

#include <QFileInfo>

#include <cmath>

mebesPattern::mebesPattern(QString fileName, double databaseunits, errorreport* r)
    : report(r), micrometre(1e-6 / databaseunits) {
    if (!QFileInfo::exists(fileName)) {
        const QFileInfo info(fileName);
        fileName = info.absolutePath() + "/" + info.fileName().toLower();
        report->addItem(mebes::tr("File not found, try") + " \"" + fileName + "\"", severity::information, "");
    }
    file.setFileName(fileName);
}

void mebesPattern::open() {
    if (!openToRead(file)) throw fileFailure(mebes::tr("Can not open File: %1").arg(file.fileName()));
}

// --- blocks

void mebesPattern::nextBlock() {
    loadProgress::endWhenAborted();
    // The last block may be shorter, but a record needs at least two bytes. What was unread in the
    // block before is dropped.
    block = file.read(blockSize);
    position = 0;
    if (block.size() < 2) throw fileFailure(mebes::tr("File is incomplete."));
}

// No record crosses the end of its block.
quint8 mebesPattern::byte() {
    if (position >= block.size()) throw fileFailure(mebes::tr("File corrupt."));
    return quint8(block[position++]);
}

std::int64_t mebesPattern::word() {
    // The upper byte comes first: 0x12 and 0x34 give 0x1234. It has a statement of its own,
    // because two calls inside one expression would have no fixed order.
    const int high = byte();
    return high << 8 | byte();
}

std::int64_t mebesPattern::longWord() {
    const std::int64_t high = word();
    return high << 16 | word();
}

// --- the header

static constexpr double fractions = 1 << 28;  // of a micrometre

void mebesPattern::setUnit(double micrometres) {
    unit = micrometres * micrometre;
    if (!(unit > 0)) throw fileFailure(mebes::tr("Invalid unit."));
    const double whole = std::round(unit);
    wholeUnit = std::abs(unit - whole) <= micrometre / fractions;  // 0.1 has no exact place in the header
    if (wholeUnit) unit = whole;
}

// The number that the header can't hold exactly: 0.0125 has a remainder, and a chip millions of address units.
static double shortDecimal(double value) {
    // Takes the fewest decimals that lie within one step of the header's number. 0.0125 is stored
    // as 3355443 steps, about 0.0124999993: 0, 0.01 and 0.012 are too far away, and power 10000
    // gives 0.0125.
    for (double power = 1; power <= 1e7; power *= 10)
        if (const double near = std::round(value * power) / power; std::abs(near - value) <= 1 / fractions) return near;
    return value;
}

void mebesPattern::header() {
    const int fields = byte(), format = byte();
    static constexpr int versions[] = {0, 5, 0, 1, 0, 3, 2};
    version = format < 7 ? versions[format] : 0;
    if (!version) return;
    if (version < 3) {
        setUnit(version == 1 ? 0.5 : 0.25);
        position += 4;
    } else {
        setUnit(shortDecimal(double(longWord()) / fractions));
        stripeHeight = int(word());
        position += 8;
    }
    const auto twoDigits = [this] {
        const char digits[] = {char(byte()), char(byte()), 0};
        return QByteArray(digits).toInt();
    };
    const int month = twoDigits(), day = twoDigits(), year = twoDigits();
    date = QDate(year < 71 ? 2000 + year : 1900 + year, month, day);
    // Only the newest form goes on in the next block.
    const auto next = [this] {
        if (position >= blockSize && version == 5) nextBlock();
        return byte();
    };
    for (int i = 0; i < fields; ++i) {
        // Lengths count pairs of bytes: 0 and 3 mean 6 characters. Only the first text is used,
        // but the others must be read to reach the records.
        const int high = next(), length = 2 * (high << 8 | next());
        QByteArray text;
        for (int k = 0; k < length; ++k) text.append(char(next()));
        if (i == 0) name = fileRead::text(reinterpret_cast<const quint8*>(text.constData()), length);
    }
    if (position >= blockSize && version == 5) nextBlock();
}

// --- records

void mebesPattern::read(cell* c, int onLayer) {
    target = c;
    layer = onLayer;
    nextBlock();
    header();
    if (!name.isEmpty()) c->cellName = name;
    while (record()) {
    }
    file.close();
    // Reported last, as a record can still change the version to 4.
    report->addItem("MEBES version " + QString::number(version), severity::information, "");
}

bool mebesPattern::record() {
    const int first = byte(), second = byte();
    constexpr std::int64_t segmentWidth = 32768;
    // Segments and stripes count from 1: segment 3 begins at 2 * 32768 = 65536.
    const auto beginSegment = [this](std::int64_t number) { segment = (number - 1) * segmentWidth; };
    const auto beginStripe = [this](std::int64_t number) { stripe = (number - 1) * stripeHeight; };
    // These codes must match the whole byte. Figures have their code in its lower five bits and a
    // part of the height in its upper two, so they are looked for afterwards.
    switch (second) {
        case 2:
            beginStripe(word());
            return true;
        case 4:
            return false;
        case 7:
            beginStripe(first);
            return true;
        case 8:
            return true;  // end of the stripe
        case 9:
            nextBlock();
            return true;
        case 10:
            version = 4;
            beginSegment(first);
            return true;
        case 12:
            beginSegment(longWord());
            return true;
        case 14:
            repeatSetup();
            return true;
        case 15:
            repeat.active = false;
            return true;
        case 21:
            repeatNext();
            return true;
    }
    const int code = second & 31;
    if (code >= 16 && code <= 20) {
        // The height less one has ten bits, eight of them in the first byte: 2 and 0x50 mean code
        // 16 and a height of 2 * 4 + 1 + 1 = 10. The largest is 1024.
        put(readFigure(code, first * 4 + (second >> 6) + 1));
    } else {
        report->addItem("unknown code", severity::warning, QString::number(second));
    }
    return true;
}

// For all figures until the end of the repetition.
void mebesPattern::repeatSetup() {
    repeat.active = true;
    repeat.x = word();
    repeat.y = word();
    repeat.pitchX = word();
    repeat.pitchY = word();
    repeat.columns = int(word());
    repeat.rows = int(word());
}

void mebesPattern::repeatNext() {
    // For one figure only, as put ends it. The origin stays 0, since the copies start from the
    // figure's own place.
    repeat.active = repeat.once = true;
    repeat.x = repeat.y = 0;
    repeat.pitchX = longWord();
    repeat.pitchY = longWord();
    repeat.columns = int(longWord());
    repeat.rows = int(longWord());
}

// --- figures

// Numbers of 21 and 22 bits have their upper bits in a word that they share.
mebesPattern::figure mebesPattern::readFigure(int code, int height) {
    // Offsets have a sign in their 22 bits: 0x3FFFF0 becomes -16, one address unit to the left.
    const auto offset = [](std::int64_t bits) { return bits > 0x200000 ? bits - 0x400000 : bits; };
    const std::int64_t width = word(), x = word(), y = word();
    if (code == 16) return {height, {x}, {y}, width * 16, 0, 0, true};
    // Only code 20 has a sixth word. Reading it for another code would shift all that follows in
    // the block.
    const std::int64_t fourth = word(), fifth = word(), sixth = code == 20 ? word() : 0;
    const std::int64_t upper = code == 20 ? sixth : fifth;
    // The shared word holds, from below, five bits of the width, five of x and six of the slope. A
    // value of 1 adds 65536 sixteenths, or 4096 address units, to the width.
    figure f{height, {0, (upper >> 5 & 31) << 16 | x}, {y}, (upper & 31) << 16 | width};
    const std::int64_t slope = offset((upper >> 10) << 16 | fourth);
    // Code 17 moves both upper corners alike, 18 only the left one, 19 only the right one, and 20
    // each by its own distance.
    if (code != 19) f.left = slope;
    if (code == 17 || code == 19) f.right = slope;
    if (code == 20) {
        f.right = offset((y >> 10) << 16 | fifth);
        f.y.units = y & 1023;
    }
    return f;
}

// What isn't a whole number of database units is rounded once, at the end.
int mebesPattern::scaled(place p, std::int64_t a, std::int64_t b) const {
    if (!wholeUnit) return fittedLength((double(p.units) * 16 + double(p.sixteenths + a + b)) * unit / 16, report);
    // With a whole unit each part is cut off on its own, towards zero: at a unit of 100, two parts
    // of one sixteenth give 6 + 6 = 12, not 12.5.
    const auto part = [this](std::int64_t v) { return std::trunc(double(v) * unit / 16); };
    return fittedLength(double(p.units) * unit + part(p.sixteenths) + part(a) + part(b), report);
}

void mebesPattern::putOnce(const figure& f, place x, place y) {
    x.units += segment;
    y.units += stripe;
    const int left = scaled(x, 0), right = scaled(x, f.width);
    const int bottom = scaled(y, 0), top = scaled(y, std::int64_t(16) * f.height);
    if (f.upright) {
        target->addBox(rectangle::make(left, bottom, right, top), layer);
    } else {
        target->addPolygon({{left, bottom},
                            {right, bottom},
                            {scaled(x, f.width, f.right), top},
                            {scaled(x, 0, f.left), top},
                            {left, bottom}},
                           layer);
    }
}

void mebesPattern::put(const figure& f) {
    if (!repeat.active) return putOnce(f, f.x, f.y);
    constexpr qsizetype bytes = sizeof(polygon) + 5 * sizeof(QPoint) + 64;
    // Multiplied in double, as 65535 * 65535 is more than an int holds. Counts of zero or below
    // give no copies, and the figure is left out.
    const double copies = repeat.rows > 0 ? double(repeat.columns) * repeat.rows : 0;
    if (copies > 0 && !budget->grant(copies, bytes))
        throw fileFailure(mebes::tr("Repetition is larger than the memory."));
    // An array for several figures has its own origin: of a figure's place only the part of an address unit counts.
    const place x = repeat.once ? f.x : place{repeat.x, f.x.sixteenths % 16};
    const place y = repeat.once ? f.y : place{repeat.y};
    for (int i = 0; i < repeat.columns && copies > 0; ++i) {
        loadProgress::endWhenAborted();
        for (int j = 0; j < repeat.rows; ++j)
            putOnce(f, {x.units + repeat.pitchX * i, x.sixteenths}, {y.units + repeat.pitchY * j});
    }
    // This also holds when there were no copies: the next figure must stand alone again.
    if (repeat.once) repeat.active = repeat.once = false;
}
