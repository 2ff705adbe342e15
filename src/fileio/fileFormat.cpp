/*
 * Holds the table of formats and answers from it whether an extension belongs to a row and which
 * row has a given word. The signature functions judge a file by its head: some search it as text,
 * others compare bytes at fixed offsets, and both rely on the zeros behind the data of a short
 * file. Rows point to the functions of their format, or to later(), which reports that the format
 * isn't supported. The table is constant, so its rows can be passed on by pointer.
 */
#include "fileio/fileFormat.h"

#include "fileio/filegeneral.h"
#include "formats/mask/cif.h"
#include "formats/mask/electromask.h"
#include "formats/mask/gds.h"
#include "formats/mask/mebes.h"
#include "formats/mask/oasis.h"
#include "formats/mask/source.h"
#include "setup/errorreport.h"

#include <QImageReader>

#include <cstring>

namespace {

using head = fileFormat::head;

// Where a text first occurs before the first zero byte, -1 when it doesn't.
int position(const head& h, const char* what) {
    // The search ends at the first zero byte, so the head must hold one. In a binary file it may
    // see just the first few bytes.
    const char* found = std::strstr(h.text(), what);
    return found ? int(found - h.text()) : -1;
}
bool beginsWith(const head& h, const char* what) { return std::strncmp(h.text(), what, std::strlen(what)) == 0; }
bool within(int value, int lowest, int highest) { return value >= lowest && value <= highest; }

// The pattern itself begins with a zero, so this compares memory and not text. Its last byte is
// the high one of the version: version 5 is stored as 0, 5 and passes, while 600 is stored as 2,
// 88 and doesn't.
bool isGds(const head& h) {
    // A HEADER record of six bytes and its version number.
    return std::memcmp(h.byte, "\0\6\0\2\0", 5) == 0 && h.byte[5] <= 10;
}
bool isOasis(const head& h) { return beginsWith(h, "%SEMI-OASIS"); }
// The group code 0 stands on the line before the word. "0" and a line feed put it at 2, two blanks
// more and a carriage return at 5.
bool isDxf(const head& h) { return within(position(h, "SECTION"), 1, 7); }
bool isCif(const head& h) {
    // The semicolon must end a short definition: "DS 1;" has it at 4, "DS 1 100 1;" at 10. A file
    // that begins with a comment in brackets needs a "DS " somewhere behind it instead.
    if (beginsWith(h, "DS ")) return within(position(h, ";"), 4, 12);
    return h.byte[0] == '(' && position(h, "DS ") > 0;
}
bool isGerber(const head& h) { return beginsWith(h, "*G01*") || position(h, "*MOIN*") > 0 || position(h, "%FSAX") > 0; }
bool isPicture(const head& h) { return h.byte[0] == char(0x89) && position(h, "PNG") == 1; }

// A month and a day of two digits each.
bool isDate(const head& h, int at) {
    // Letters make toInt() give 0, which lies below both ranges, so digits need no test of their
    // own. The day isn't compared with its month: "0231" passes.
    const auto number = [&h](int i) { return QString::fromLatin1(h.text() + i, 2).toInt(); };
    return within(number(at), 1, 12) && within(number(at + 2), 1, 31);
}
// There are two layouts, the second with its date and the pair 0, 6 ten bytes earlier. A 5 in the
// second byte occurs in both, so a head that fails the first test still gets the other one. So few
// fixed bytes may agree by chance; the date makes that less likely.
bool isMebes(const head& h) {
    const auto* b = h.byte;
    if ((b[1] == 1 || b[1] == 5) && b[7] == 0 && b[22] == 0 && b[23] == 6 && isDate(h, 16)) return true;
    return (b[1] == 3 || b[1] == 5) && b[0] <= 19 && b[12] == 0 && b[13] == 6 && isDate(h, 6);
}

// A format whose reader and writer are still to come.
fileResult later(QString fileName, layoutDesign*) {
    // The design has no name in the parameter list because it isn't touched, which is what
    // `failed` promises to the caller of a load.
    errorreport report;
    report.setTitle("\"" + fileName + "\"");
    report.abort(QObject::tr("This file format is not supported yet."));
    report.showReport();
    return fileResult::failed;
}

constexpr fileFormat formats[] = {
    // clang-format off
    // word, extensions, signature,
    //     filter, place in the open and in the save dialog, suffix,
    //     open, import, update, save
    {"gds", "GDS gds GDS.gz gds.gz sf SF stm stem", isGds,
        "GDS II (*.GDS *.gds *.GDS.gz *.gds.gz *.sf *.SF *.stm *.stem)", 1, 1, ".gds",
        gds::open, gds::import, gds::update, gds::save},
    {"dxf", "DXF dxf", isDxf,
        "DXF (*.DXF *.dxf)", 2, 2, ".dxf",
        later, later, later, later},
    {"cif", "CIF cif", isCif,
        "CIF (*.CIF *.cif)", 4, 4, ".cif",
        cif::open, cif::import, cif::update, cif::save},
    {"oasis", "OAS oas OAS.gz oas.gz oasis OASIS", isOasis,
        "OASIS (*.OAS *.oas *.OASIS *.oasis *.OAS.gz *.oas.gz)", 3, 3, ".oas",
        oasis::open, oasis::import, oasis::update, oasis::save},
    {"ap", "AP ap", nullptr,
        "", 0, 0, "",
        later, later, later, later},
    {"tld", "TLD tld TLC tlc", nullptr,
        "", 0, 0, "",
        later, later, later, later},
    {"svg", "SVG svg", nullptr,
        "SVG (*.SVG *.svg)", 7, 6, ".svg",
        later, later, later, later},
    {"lef", "LEF lef", nullptr,
        "LEF (*.LEF *.lef)", 10, 0, "",
        later, later, later, nullptr},
    {"def", "DEF def", nullptr,
        "DEF (*.DEF *.def)", 11, 0, "",
        later, later, later, nullptr},
    {"csv", "CSV csv", nullptr,
        "CSV (*.CSV *.csv)", 8, 7, ".csv",
        later, later, later, later},
    {"gerber", "grb GRB GBR GER gbr gbx GBX gerber GERBER gt? gb?", isGerber,
        "Gerber (*.GER *.ger *.gerber *.gbr *.GBR *.GRB *.grb *.gbx *.GERBER *.gt? *.gb? )", 14, 0, "",
        later, later, later, later},
    {"gerber.razive", "gerber.razive", nullptr,
        "Gerber including Load-Macro (*.gerber.razive)", 6, 5, ".gerber.razive",
        later, later, later, later},
    {"bundle.razive", "bundle.razive", nullptr,
        "Maskwerk Bundle (*.bundle.razive)", 9, 8, ".bundle.razive",
        filegeneral::openBundle, filegeneral::openBundle, filegeneral::openBundle, filegeneral::saveBundle},
    {"dump.razive", "dump.razive", nullptr,
        "Maskwerk Dump (*.dump.razive)", 0, 14, ".dump.razive",
        filegeneral::openBundle, filegeneral::openBundle, filegeneral::openBundle, filegeneral::saveDump},
    // A job is a folder; its file "matrix" in the folder "matrix" stands for it.
    {"odb++", "/matrix/matrix", nullptr,
        "ODB++ ( matrix )", 12, 9, "/matrix/matrix",
        later, later, later, later},
    {"ps", "PS ps", nullptr,
        "PS (*.PS *.ps)", 0, 10, ".ps",
        nullptr, nullptr, nullptr, later},
    {"source", "sou SOU source SOURCE", nullptr,
        "SOURCE ( *.sou *.SOU *.source *.SOURCE )", 13, 12, ".sou",
        source::open, source::import, source::update, source::save, source::foreignFiles},
    {"eps", "EPS eps", nullptr,
        "EPS (*.EPS *.eps)", 0, 11, ".eps",
        later, nullptr, nullptr, later},
    // Every picture that Qt reads; the dialogs list one filter for each.
    {"pixel", "", isPicture,
        "", 0, 0, "",
        later, later, later, later},
    {"eagle", "brd lbr sch", nullptr,
        "Eagle (*.brd *.lbr)", 16, 0, "",
        later, later, later, nullptr},
    {"oa", "oa", nullptr,
        "OpenAccess ( *.oa )", 5, 0, "",
        later, later, later, later},
    {"emask", "pat PAT 8?? ??m", nullptr,
        "Electromask (*.pat *.PAT *.8?? *.??m)", 15, 15, ".pat",
        electromask::open, electromask::import, electromask::update, electromask::save},
    {"macro", "razive", nullptr,
        "", 0, 0, "",
        nullptr, nullptr, nullptr, nullptr},
    {"mebes.job", "jb JB", nullptr,
        "MEBES Job ( *.jb *.JB )", 17, 0, "",
        mebes::openJob, mebes::openJob, mebes::openJob, nullptr},
    {"dc2", "DC2 dc2", nullptr,
        "NPGS/DC2 (*.DC2 *.dc2)", 0, 16, ".dc2",
        later, later, later, later},
    {"mebes", "", isMebes,
        "", 0, 0, "",
        mebes::open, mebes::import, mebes::update, nullptr},
    // clang-format on
};

// Case counts, which is why the rows list both "GDS" and "gds"; "Gds" fits neither.
bool matches(QStringView pattern, const QString& text) {
    // A question mark needs a character: "gtl" fits "gt?", but "gt" doesn't. Equal sizes also keep
    // the index below within both strings.
    if (pattern.size() != text.size()) return false;
    for (qsizetype i = 0; i < text.size(); ++i)
        if (pattern[i] != '?' && pattern[i] != text[i]) return false;
    return true;
}

bool isPictureFormat(const QString& extension) {
    // As in the table, "png" and "PNG" are fine and "Png" isn't.
    if (extension != extension.toLower() && extension != extension.toUpper()) return false;
    const QByteArray wanted = extension.toLower().toLatin1();
    // What Qt lists depends on the image plugins at hand, so the answer may differ between two
    // computers.
    for (const QByteArray& format : QImageReader::supportedImageFormats())
        if (format.toLower() == wanted) return true;
    return false;
}

}  // namespace

bool fileFormat::hasExtension(const QString& extension) const {
    if (!std::strcmp(word, "pixel")) return isPictureFormat(extension);
    // The parts that split() gives are views into this string, so it must live as long as the
    // loop.
    const QString patterns(extensions);
    // Without SkipEmptyParts the empty list of mebes would give one empty pattern, and a name
    // without extension would match it.
    for (QStringView pattern : QStringView(patterns).split(u' ', Qt::SkipEmptyParts))
        if (matches(pattern, extension)) return true;
    return false;
}

std::span<const fileFormat> fileFormat::all() { return formats; }

// The word must agree in case, too: "GDS" finds nothing.
const fileFormat* fileFormat::find(const QString& word) {
    for (const fileFormat& format : formats)
        if (word == QLatin1String(format.word)) return &format;
    return nullptr;
}
