/*
 * Turns a GDSII stream into text with one line for a record, and turns such text back into a
 * stream. On the way out, appendRecord() formats the values by the type byte found in the file. On
 * the way back, the type comes from the table here: gds::save() looks up the name before the colon
 * and picks the writing method by that entry. writeFromGdsText() owns the report and the file,
 * which the writing methods reach through pointers in the gds object, so both must be set before
 * save() runs.
 */
#include "fileio/fileFailure.h"
#include "fileio/fileRead.h"
#include "formats/mask/gds.h"
#include "formats/mask/gdsRecord.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <charconv>
#include <climits>
#include <cmath>
#include <cstdio>

// GDSII files as text, one line for each record, and back.

static constexpr struct {
    // The position in the table is the record number in the file: HEADER is 0, LAYER is 13, XY is
    // 16. An entry inserted or moved would give those behind it wrong numbers in both directions.
    const char* name;
    int type;  // in which a line is written back
} records[] = {
    {"HEADER", gdsii::int16},  {"BGNLIB", gdsii::int16},  {"LIBNAM", gdsii::ascii},  {"UNITS", gdsii::real8},
    {"ENDLIB", gdsii::noData}, {"BGNSTR", gdsii::int16},  {"STRNAM", gdsii::ascii},  {"ENDSTR", gdsii::noData},
    {"BONDRY", gdsii::noData}, {"PATH", gdsii::noData},   {"SREF", gdsii::noData},   {"AREF", gdsii::noData},
    {"TEXT", gdsii::noData},   {"LAYER", gdsii::int16},   {"DTATYP", gdsii::int16},  {"WIDTH", gdsii::int32},
    {"XY", gdsii::int32},      {"ENDEL", gdsii::noData},  {"SNAME", gdsii::ascii},   {"COLROW", gdsii::int16},
    {"TXTNOD", gdsii::noData}, {"NODE", gdsii::noData},   {"TXTTYP", gdsii::int16},  {"PRSTTN", gdsii::bits},
    {"SPACNG", gdsii::noData}, {"STRING", gdsii::ascii},  {"STRANS", gdsii::bits},   {"MAG", gdsii::real8},
    {"ANGLE", gdsii::real8},   {"UINTEG", gdsii::noData}, {"USTRNG", gdsii::noData}, {"REFLIB", gdsii::ascii},
    {"FONTS", gdsii::ascii},   {"PTHTYP", gdsii::int16},  {"GENRTS", gdsii::int16},  {"ATRTBL", gdsii::ascii},
    {"STPTBL", gdsii::ascii},  {"STRTYP", gdsii::int16},  {"EFLAGS", gdsii::bits},   {"ELKEY", gdsii::int32},
    {"LNKTYP", gdsii::int16},  {"LNKKEY", gdsii::int32},  {"NODTYP", gdsii::int16},  {"PROATR", gdsii::int16},
    {"PROVAL", gdsii::ascii},  {"BOX", gdsii::noData},    {"BOXTYP", gdsii::int16},  {"PLEX", gdsii::int32},
    {"BGNEXTN", gdsii::int32}, {"ENDEXTN", gdsii::int32}, {"TAPNUM", gdsii::int16},  {"TAPCOD", gdsii::int16},
    {"STRCLS", gdsii::bits},   {"RESRVD", gdsii::noData}, {"FORMAT", gdsii::int16},  {"MASK", gdsii::ascii},
    {"ENDMSK", gdsii::noData}, {"LDIRSZ", gdsii::int16},  {"SRFNAM", gdsii::ascii},  {"LIBSCR", gdsii::int16},
};
static constexpr int known = std::size(records);

// Inside a string, line breaks have a visible stand-in: a record is one line.
static constexpr QChar lineFeed(0x2424), carriageReturn(0x240d);

// --- to text

static void append(QByteArray& text, auto value) {
    // Without a precision, std::to_chars gives the shortest digits that read back as the same
    // number, whatever the locale. 32 characters are enough for a double in that form.
    char digits[32];
    const auto end = std::to_chars(digits, std::end(digits), value).ptr;
    text.append(' ').append(digits, end - digits);
}

static void appendRecord(QByteArray& text, fileRead& file) {
    const quint8* head = file.take(4);
    // The stored length counts the four header bytes too, so a record with length 44 has 40 bytes
    // of data. A length of 4 or less leaves no values.
    const int size = fileRead::uint16(head) - 4, number = head[2], type = head[3];
    text.append(number < known ? records[number].name : "unknown").append(':');
    // Bytes for one value, indexed by the type byte. A type beyond the table gets 0, which also
    // keeps the division below from running, and its line shows just the name.
    static constexpr int itemSizes[] = {0, 2, 2, 4, 4, 8, 1};
    const int itemSize = type < int(std::size(itemSizes)) ? itemSizes[type] : 0;
    // An XY record with 40 bytes of data gives 40 / 4 = 10 numbers, that is five points.
    const int items = itemSize && size > 0 && !file.eof ? size / itemSize : 0;
    const quint8* data = items ? file.take(items * itemSize) : nullptr;
    if (type == gdsii::ascii)
        text.append(fileRead::text(data, items).replace('\n', lineFeed).replace('\r', carriageReturn).toUtf8());
    for (int i = 0; type != gdsii::ascii && i < items; ++i, data += itemSize) {
        // Words are shown signed: 0xFFFF becomes -1. writeWords() takes -1 as well as 65535 and
        // makes the same bits of them.
        if (itemSize == 2) append(text, qint16(fileRead::uint16(data)));
        if (itemSize == 4) append(text, fileRead::int32(data));
        if (itemSize == 8) append(text, gds::real8(data));
    }
    text.append("\r\n");
}

// Failures don't leave this method as a result or exception; they become the last lines of the
// text.
QString gds::toGdsText(QString fileName) {
    if (setup::debug) std::puts("start gds to text open");
    QByteArray text;
    QString failure;
    fileRead file(fileName);
    file.autoCheckGzip();
    // Here open() gives true when it failed, the reverse of the fileWrite used for writing below.
    if (file.open()) {
        failure = tr("Can not open File.");
    } else if (file.eof) {
        failure = tr("File empty.");
    }
    // A guess that saves reallocations, as numbers take more room as text: two bytes can become "
    // -32768". The array still grows when the guess is too low.
    text.reserve(4 * QFileInfo(fileName).size());
    while (!file.eof) appendRecord(text, file);
    if (file.damaged()) failure = tr("File corrupt.");
    // What was read before the failure stays in front. "Error" is no record name, so save()
    // reports this line if the text is written back.
    if (!failure.isEmpty()) text += "\r\nError:\r\n" + failure.toUtf8() + "\r\nLoading terminated\r\n";
    return QString::fromUtf8(text);
}

// --- and back

// How many values one record takes; the others are reported.
static int fitting(gds* g, const QStringList& values, int itemSize, int record) {
    // The length field has 16 bits and includes the header, so 65531 bytes remain: 32765 words,
    // 16382 int32 or 8191 reals.
    const int most = (65535 - 4) / itemSize;
    if (values.size() <= most) return int(values.size());
    g->report->addItem(gds::tr("Line with more values than a record can hold, values lost."), severity::error,
                       records[record].name);
    return most;
}

// Gives the 0 that stands in the file for it.
static int refuse(gds* g, const QString& value, int record) {
    g->report->addItem(gds::tr("Value that is no number or doesn't fit, written as 0."), severity::error,
                       QString("%1: %2").arg(records[record].name, value));
    return 0;
}

static int wholeNumber(gds* g, const QString& value, int lowest, int highest, int record) {
    bool isNumber = false;
    // Read with 64 bits so that the range is checked before the value is narrowed: "70000" for a
    // word is refused instead of wrapping around to 4464.
    const qlonglong n = value.toLongLong(&isNumber);
    return isNumber && n >= lowest && n <= highest ? int(n) : refuse(g, value, record);
}

// Signed or not: a word holds either.
static void writeWords(gds* g, const QStringList& values, int record, int type) {
    const int n = fitting(g, values, 2, record);
    // The header announces n values before they are looked at. A bad value must therefore still
    // fill its place, which is why refuse() gives a 0 and nothing is skipped.
    g->writeHeader(4 + 2 * n, record, type);
    for (int i = 0; i < n; ++i) g->file->writeInt16(qint16(wholeNumber(g, values[i], -32768, 65535, record)));
}

void gds::writeDataBit(QStringList values, int record) { writeWords(this, values, record, gdsii::bits); }
void gds::writeDataInt16(QStringList values, int record) { writeWords(this, values, record, gdsii::int16); }

void gds::writeDataInt32(QStringList values, int record) {
    const int n = fitting(this, values, 4, record);
    writeHeader(4 + 4 * n, record, gdsii::int32);
    for (int i = 0; i < n; ++i) file->writeInt32(wholeNumber(this, values[i], INT_MIN, INT_MAX, record));
}

void gds::writeDataReal8(QStringList values, int record) {
    const int n = fitting(this, values, 8, record);
    writeHeader(4 + 8 * n, record, gdsii::real8);
    for (int i = 0; i < n; ++i) {
        bool isNumber = false;
        const double value = values[i].toDouble(&isNumber);
        write8ByteReal(isNumber && std::isfinite(value) ? value : refuse(this, values[i], record));
    }
}

static constexpr int longestShown = 60;  // of a line, in a message

// Writes the lines in the order given and doesn't check that the records make sense together. A
// line that can't be used is reported and the next one is taken, so the caller has to look at the
// report to learn whether something was lost.
void gds::save(QStringList lines) {
    QHash<QString, int> numbers;
    for (int i = 0; i < known; ++i) numbers.insert(records[i].name, i);
    for (const QString& line : lines) {
        const qsizetype colon = line.indexOf(':');
        // The name may be in small letters, but blanks before it are not removed: " XY" is not
        // found and counts as no record.
        const int record = colon < 0 ? -1 : numbers.value(line.left(colon).toUpper(), -1);
        if (record < 0) {
            const QString text = line.trimmed();
            // Empty lines are passed over without a message.
            if (!text.isEmpty())
                report->addItem(tr("Line that is no record, not written."), severity::error, text.left(longestShown));
            continue;
        }
        QString rest = line.mid(colon + 1);
        while (rest.endsWith('\n') || rest.endsWith('\r')) rest.chop(1);  // those of the string have signs of their own
        // For numbers only. Strings are written from rest, because blanks at their ends belong to
        // them, and appendRecord() puts none between the colon and the string.
        const QStringList values = rest.trimmed().split(' ', Qt::SkipEmptyParts);
        switch (records[record].type) {
            case gdsii::noData:
                // Values behind the name of a record without data are dropped.
                writeData(record);
                break;
            case gdsii::bits:
                writeDataBit(values, record);
                break;
            case gdsii::int16:
                writeDataInt16(values, record);
                break;
            case gdsii::int32:
                writeDataInt32(values, record);
                break;
            case gdsii::real8:
                writeDataReal8(values, record);
                break;
            case gdsii::ascii:
                writeString(rest.replace(lineFeed, '\n').replace(carriageReturn, '\r'), record);
                break;
        }
    }
}

// Fills the file up as it lies on the disk, behind the compression.
static bool padFile(const QString& fileName) {
    // With 5000 bytes the rest is 904, so 1144 zeros follow and the file has 6144, three blocks of
    // 2048. The size on the disk must be final, so this runs after close().
    const qint64 rest = QFileInfo(fileName).size() % 2048;
    if (!rest) return true;
    QFile file(fileName);
    const QByteArray zeros(2048 - rest, '\0');
    // flush() belongs to the test: a write that just reached the buffer could still fail on a full
    // disk.
    return file.open(QIODevice::Append) && file.write(zeros) == zeros.size() && file.flush();
}

fileResult gds::writeFromGdsText(QString fileName, QStringList lines) {
    errorreport report;
    report.setTitle(tr("Save of GDS-File") + " \"" + fileName + "\"");
    fileResult result = fileResult::failed;
    try {
        gds writer;
        fileWrite file(fileName);
        writer.report = &report;
        writer.file = &file;
        if (!file.open()) throw fileFailure(report.checkFile(fileName, true));
        writer.save(lines);
        // Must come before close(). With a message in the report, an existing file is kept and the
        // save ends as failed; under a new name it goes on and ends as partly.
        if (!report.getMostErrorMessage().isEmpty() && QFileInfo::exists(fileName))
            throw fileFailure(
                tr("The old file stays: not all of the text can be written. Under another name, the rest is saved."));
        if (!file.close()) throw fileFailure(file.failure());
        if (setup::gdsPad2048 && !padFile(fileName)) throw fileFailure(report.checkFile(fileName, true));
        result = report.getMostErrorMessage().isEmpty() ? fileResult::done : fileResult::partly;
    } catch (const std::exception& e) {
        // The result still has its first value here, failed, since it changes in the last step of
        // the block.
        report.abort(fileFailure::textOf(e));
    }
    report.showReport();
    return result;
}
