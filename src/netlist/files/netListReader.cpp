/*
 * Turns the text of a netlist file into netList objects. detect() adds up the scores of clues line
 * by line, then strikes out formats whose typical lines are lacking. read() hands the text to the
 * reader of the chosen format and afterwards gives each resulting list its pin order. What can't
 * be used goes to the error report through skip(), which returns, so that reading can go on.
 */
#include "netlist/files/netListReader.h"

#include "fileio/textValues.h"
#include "netlist/files/netListLines.h"
#include "netlist/files/qucsReader.h"
#include "netlist/files/spiceReader.h"
#include "netlist/files/vhdlParser.h"
#include "netlist/pinNames.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QRegularExpression>
#include <QStringDecoder>

#include <array>

QString netListReader::decode(const QByteArray& file, char16_t first) {
    const auto marked = QStringConverter::encodingForData(file, first);
    return marked ? QString(QStringDecoder(*marked)(file)) : decodedText(file);
}

// The rest comes back with its runs of blanks reduced to one. "R1  1k" gives "R1" and leaves "1k";
// the next call gives an empty result and still leaves "1k".
QString netListReader::getParameter(QString* line) {
    netListWords words(*line);
    const QString word = words.nextButLast();
    *line = words.rest();
    return word;
}

// Each call appends another list. The reference holds only until netlists grows again, since the
// vector may move its elements.
netList& netListReader::first() {
    netlists.emplace_back().cellname = cellname;
    return netlists.back();
}

void netListReader::skip(const char* message, const QString& detail, severity::level rang) {
    report->addItem(QCoreApplication::translate("netListModule", message), rang, detail);
}

void netListReader::connectPin(netList& list, int node, const QString& device, const QString& pin,
                               const QString& pinDetail, const QString& deviceDetail) {
    constexpr int mostPins = 65535;  // the list of pins grows up to the number
    // toInt() gives 0 for text that is no number, so a pin "A" falls below 1 and is reported as
    // bad. The pin is checked before the device: one reference yields one message at most.
    const int number = pin.toInt(), place = list.getDeviceNum(device);
    if (number < 1 || number > mostPins)
        skip("Bad signal-pin", pinDetail);
    else if (place < 0)
        skip("Unknown device", deviceDetail);
    else
        list.devices[place].addConnection(node, number);
}

namespace {

// A format without an entry here can neither win in detect() nor have a message.
constexpr struct {
    netlistformat format;
    const char* message;
} choices[] = {
    // of equal scores the first one counts
    {netlistSpice, "Using Spice format"},       {netlistQucs, "Using Qucs format"},
    {netlistAlliance, "Using Alliance format"}, {netlistVHDL, "Using VHDL format"},
    {netlistPads, "Using PADS format"},         {netlistEagle, "Using Eagle format"},
    {netlistAllegro, "Using Allegro format"},   {netlistProtel, "Using Protel format"},
    {netlistOrcad, "Using Orcad format"},
};

enum place { begins, later, whole, withComma, comment };

struct clue {
    place where;
    const char* text;
    netlistformat format;
    int score;
};

// All clues that fit a line add up: "*PADS-" at the start gives Spice 1 point and PADS 1 + 200 =
// 201, so the star they share doesn't matter.
constexpr clue firstLine[] = {
    {begins, "*", netlistSpice, 1},           {begins, "*", netlistPads, 1},
    {begins, "*PADS20", netlistPads, 200},    {begins, "#", netlistQucs, 1},
    {begins, "*PADS-", netlistPads, 200},     {begins, "!PADS-", netlistPads, 200},
    {begins, "V", netlistAlliance, 20},       {later, "ALLIANCE", netlistAlliance, 30},
    {comment, "Qucs", netlistQucs, 10},       {later, "LCT", netlistSpice, 2},
    {later, "spice", netlistSpice, 2},        {later, "Spice", netlistSpice, 2},
    {later, "SPICE", netlistSpice, 2},        {begins, "entity", netlistVHDL, 7},
    {begins, "Netlist", netlistEagle, 2},     {begins, "Partlist", netlistEagle, 2},
    {begins, "$PACKAGES", netlistAllegro, 5}, {begins, "%PART", netlistOrcad, 20},
};

// These are tried on every line behind the first, so small scores grow with the length of the
// file.
constexpr clue otherLines[] = {
    {withComma, "C", netlistAlliance, 1},    {withComma, "I", netlistAlliance, 1}, {begins, "*", netlistSpice, 1},
    {begins, "*", netlistOrcad, 1},          {begins, "#", netlistQucs, 1},        {whole, ".end", netlistSpice, 5},
    {whole, ".END", netlistSpice, 5},        {begins, ".subckt", netlistSpice, 2}, {begins, ".SUBCKT", netlistSpice, 2},
    {begins, "*SIGNAL*", netlistPads, 1},    {begins, "*PART*", netlistPads, 1},   {begins, "*NET*", netlistPads, 1},
    {begins, "EAGLE", netlistEagle, 2},      {later, "CadSoft", netlistEagle, 4},  {begins, "$NETS", netlistAllegro, 5},
    {begins, "$END", netlistAllegro, 5},     {begins, "(", netlistProtel, 1},      {begins, ")", netlistProtel, 1},
    {begins, "[", netlistProtel, 1},         {begins, "]", netlistProtel, 1},      {later, "entity", netlistVHDL, 5},
    {later, "architecture", netlistVHDL, 8}, {later, "port", netlistVHDL, 3},      {later, "--", netlistVHDL, 1},
    {later, "=>", netlistVHDL, 1},           {later, "Compoent", netlistVHDL, 3},  {begins, "signal", netlistVHDL, 2},
    {later, "port map", netlistVHDL, 2},     {begins, "%NET", netlistOrcad, 50},   {whole, "$", netlistOrcad, 10},
};

bool fits(const QString& line, const clue& c) {
    const QLatin1String text(c.text);
    switch (c.where) {
        case begins:
            return line.startsWith(text);
        case later:
            // The first occurrence decides: a line that begins with the text fails, even if the
            // text comes again further on.
            return line.indexOf(text) > 0;
        case whole:
            return line == text;
        case withComma:
            return line.startsWith(text) && line.contains(u',');
        case comment:
            return line.startsWith(u'#') && line.contains(text);
    }
    return false;
}

}  // namespace

// The title of a SPICE deck may begin with a "V", too.
static bool isAlliance(const QString& text) {
    // Besides "V ALLIANCE", a record such as "H adder," will do: one of the letters, a blank and a
    // word that a comma ends.
    static const QRegularExpression record("^(V ALLIANCE|[HIC] [^ ,]+,)", QRegularExpression::MultilineOption);
    return text.startsWith(u"V ") && text.contains(record);
}

static bool isVhdl(const QString& text) {
    // Blanks, line ends and comments may stand between the name and "is".
    static const QRegularExpression unit(
        R"(^[ \t]*(?:entity\s+\S+|architecture\s+\S+\s+of\s+\S+)\s+(?:--.*\s+)*is\b)",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return text.contains(unit);
}

static bool isQucs(const QString& text) {
    // The first word of a line has to hold a colon behind at least one character, as in "R:R1" or
    // ".DC:DC1". Words that begin with # or * don't count.
    static const QRegularExpression device(R"(^[ \t]*\.?[^\s:#*][^\s:]*:)", QRegularExpression::MultilineOption);
    return text.contains(device);
}

netlistformat netListReader::detect(const QString& text) {
    // The format is the index, so the size rests on netlistOrcad being the last value of the enum.
    std::array<qint64, netlistOrcad + 1> scores{};
    netListLines lines(text);
    QString line = lines.next();
    for (const clue& c : firstLine) scores[c.format] += fits(line, c) ? c.score : 0;
    while (!lines.atEnd()) {
        line = lines.next();
        for (const clue& c : otherLines) scores[c.format] += fits(line, c) ? c.score : 0;
        const qsizetype colon = line.indexOf(u':');
        // "R:R1 a b" has its colon at 1 and scores; a colon at 0 or behind more than five
        // characters doesn't.
        if (colon >= 1 && colon <= 5) scores[netlistQucs]++;
    }
    // Titles and names look like these here and there. Each of them has lines that it never lacks.
    if (!isAlliance(text)) scores[netlistAlliance] = 0;
    if (!isVhdl(text)) scores[netlistVHDL] = 0;
    if (!isQucs(text)) scores[netlistQucs] = 0;
    // Only a greater score replaces Spice, which is therefore the answer for an empty text, too.
    netlistformat best = netlistSpice;
    for (const auto& choice : choices)
        if (scores[choice.format] > scores[best]) best = choice.format;
    return best;
}

const char* netListReader::usingMessage(netlistformat format) {
    for (const auto& choice : choices)
        if (choice.format == format) return choice.message;
    // Formats outside the table get an empty string, not a null pointer.
    return "";
}

// Its lines read like elements: "module" is a transistor, "input" a source.
static bool isVerilog(const QString& text) {
    static const QRegularExpression end("^[ \\t]*endmodule\\b", QRegularExpression::MultilineOption);
    return text.contains(end);
}

bool netListReader::read(netlistformat format) {
    if (!readAs(format)) return false;
    // This range needs the board formats to stand together in the enum, from netlistPads to
    // netlistOrcad. VHDL and Alliance belong to neither group and keep the order as given.
    const bool isOfBoard = format >= netlistPads && format <= netlistOrcad;
    const bool isOfSimulator = format == netlistSpice || format == netlistQucs;
    for (netList& list : netlists)
        list.pinOrder = isOfBoard ? netList::byNumber : isOfSimulator ? pinOrderIn(text) : netList::asGiven;
    return true;
}

bool netListReader::readAs(netlistformat format) {
    switch (format) {
        case netlistVHDL:
            netlists = vhdlParser(text, report).parse();
            return true;
        case netlistSpice:
            // Refused before the reader starts, so that no lists are made of such a text.
            if (isVerilog(text)) return false;
            spiceReader(*this).read();
            return true;
        case netlistQucs:
            qucsReader(*this).read();
            return true;
        case netlistAlliance:
            readAlliance();
            return true;
        case netlistPads:
            readPads();
            return true;
        case netlistEagle:
            readEagle();
            return true;
        case netlistAllegro:
            readAllegro();
            return true;
        case netlistProtel:
            readProtel();
            return true;
        case netlistOrcad:
            readOrcad();
            return true;
        // netlistAutomatic and netlistOpenAccess end up here.
        default:
            return false;
    }
}
