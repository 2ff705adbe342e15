/*
 * Keeps one table of the file formats, with their extensions, dialog filters, signature tests and
 * functions for loading and saving, and finds the entry for a word, an extension or a file. The
 * signature tests look at the first bytes of a file and are reached through the table.
 * fileFormat::of() first asks for the type of the file and falls back on the extension, unless the
 * content turns out to be GDS. The lookups walk the table from its start and return a pointer into
 * it, or null when nothing fits.
 */
#include "fileio/fileFormat.h"

#include "fileio/fileRead.h"
#include "fileio/filedialog.h"
#include "fileio/filegeneral.h"
#include "formats/board/brd.h"
#include "formats/board/def.h"
#include "formats/board/gerber.h"
#include "formats/board/lef.h"
#include "formats/board/odb.h"
#include "formats/graphics/ap.h"
#include "formats/graphics/csv.h"
#include "formats/graphics/dc2.h"
#include "formats/graphics/dxf.h"
#include "formats/graphics/eps.h"
#include "formats/graphics/pixel.h"
#include "formats/graphics/svg.h"
#include "formats/graphics/tld.h"
#include "formats/mask/cif.h"
#include "formats/mask/electromask.h"
#include "formats/mask/gds.h"
#include "formats/mask/layerComments.h"
#include "formats/mask/mebes.h"
#include "formats/mask/oasis.h"
#include "formats/mask/source.h"
#include "openaccess/oaAPI.h"

#include <QImageReader>

#include <cstring>

namespace {

using head = fileFormat::head;

// Where a text first occurs before the first zero byte, -1 when it doesn't.
int position(const head& h, const char* what) {
    const char* found = std::strstr(h.text(), what);
    return found ? int(found - h.text()) : -1;
}
bool beginsWith(const head& h, const char* what) { return std::strncmp(h.text(), what, std::strlen(what)) == 0; }
// Both ends belong to the range. With a lowest value of 0 or more, the -1 that position() gives
// for a missing text falls outside, so the callers need no test for it.
bool within(int value, int lowest, int highest) { return value >= lowest && value <= highest; }

// Compared with memcmp because the record contains zero bytes, at which the string functions above
// would stop.
bool isGds(const head& h) {
    // A HEADER record of six bytes and its version number.
    return std::memcmp(h.byte, "\0\6\0\2\0", 5) == 0 && h.byte[5] <= 10;
}
bool isOasis(const head& h) { return beginsWith(h, "%SEMI-OASIS"); }
// The word follows a group code on a line of its own: "  0" and a line feed put it at position 4.
// A file that begins with the comment code 999 may have it anywhere later in the head.
bool isDxf(const head& h) {
    const int section = position(h, "SECTION");
    return within(section, 1, 7) || (section > 0 && within(position(h, "999"), 0, 2));  // behind comments
}
// The first semicolon must end a short DS command: in "DS 1 1 1;" it is at position 8. A file that
// begins with a comment in parentheses needs a DS somewhere behind it.
bool isCif(const head& h) {
    if (beginsWith(h, "DS ")) return within(position(h, ";"), 4, 12);
    return h.byte[0] == '(' && position(h, "DS ") > 0;
}
// The four texts of the loop may stand anywhere, even at the very start. "*MOIN*" and "%FSAX"
// count only behind at least one other character.
bool isGerber(const head& h) {
    for (const char* current : {"%FSLA", "%FSTA", "%MOIN*%", "%MOMM*%"})
        if (position(h, current) >= 0) return true;
    return beginsWith(h, "*G01*") || position(h, "*MOIN*") > 0 || position(h, "%FSAX") > 0;
}
// PNG is the one kind of picture known by its first bytes. The others are found by extension,
// through isPictureFormat().
bool isPicture(const head& h) { return h.byte[0] == char(0x89) && position(h, "PNG") == 1; }

// A month and a day of two digits each.
bool isDate(const head& h, int at) {
    // Characters that are no number give 0, which is below both ranges, so they need no test of
    // their own. The day is not compared with the month: "0231" passes.
    const auto number = [&h](int i) { return QString::fromLatin1(h.text() + i, 2).toInt(); };
    return within(number(at), 1, 12) && within(number(at + 2), 1, 31);
}
// Two layouts are accepted, with the date at byte 16 or at byte 6. A second byte of 5 occurs in
// both, so a head that fails the first test must go on to the second one.
bool isMebes(const head& h) {
    const auto* b = h.byte;
    if ((b[1] == 1 || b[1] == 5) && b[7] == 0 && b[22] == 0 && b[23] == 6 && isDate(h, 16)) return true;
    return (b[1] == 3 || b[1] == 5 || b[1] == 6) && b[0] <= 19 && b[12] == 0 && b[13] == 6 && isDate(h, 6);
}

// Gives the three OpenAccess functions the one signature that the table needs. Whatever is neither
// open nor import is taken as an update.
fileResult loadOpenAccess(QString fileName, layoutDesign* design, fileOpenType type) {
    if (type == fileOpenType::open) return oaAPI::raziveLoad(fileName, design);
    return type == fileOpenType::import ? oaAPI::raziveImport(fileName, design) : oaAPI::raziveUpdate(fileName, design);
}

constexpr fileFormat formats[] = {
    {.word = "gds",
     .extensions = "gds GDS gds.gz GDS.gz sf SF stm stem",
     .signature = isGds,
     .filter = "GDS II (*.gds *.GDS *.gds.gz *.GDS.gz *.sf *.SF *.stm *.stem)",
     .openPlace = 1,
     .savePlace = 1,
     .suffix = ".gds",
     .icon = ":/icons/layoutfull.png",
     .isText = true,
     .isMask = true,
     .load = gds::load,
     .save = gds::save},
    {.word = "dxf",
     .extensions = "DXF dxf",
     .signature = isDxf,
     .filter = "DXF (*.dxf *.DXF)",
     .openPlace = 2,
     .savePlace = 2,
     .suffix = ".dxf",
     .icon = ":/icons/layoutreduced.png",
     .isText = true,
     .tellsLayers = tellMoreThanNames,
     .load = dxf::load,
     .save = dxf::save},
    {.word = "cif",
     .extensions = "CIF cif",
     .signature = isCif,
     .filter = "CIF (*.cif *.CIF)",
     .openPlace = 4,
     .savePlace = 4,
     .suffix = ".cif",
     .icon = ":/icons/layoutreduced.png",
     .isText = true,
     .tellsLayers = tellMoreThanNames,
     .load = cif::load,
     .save = cif::save},
    {.word = "oasis",
     .extensions = "OAS oas OAS.gz oas.gz oasis OASIS",
     .signature = isOasis,
     .filter = "OASIS (*.oas *.OAS *.oasis *.OASIS *.oas.gz *.OAS.gz)",
     .openPlace = 3,
     .savePlace = 3,
     .suffix = ".oas",
     .icon = ":/icons/layoutfull.png",
     .isMask = true,
     .load = oasis::load,
     .save = oasis::save},
    {.word = "ap", .extensions = "AP ap", .isText = true, .load = ap::load, .save = ap::save},
    {.word = "tld", .extensions = "TLD tld TLC tlc", .isText = true, .load = tld::load, .save = tld::save},
    {.word = "svg",
     .extensions = "SVG svg",
     .filter = "SVG (*.svg *.SVG)",
     .openPlace = 7,
     .savePlace = 6,
     .suffix = ".svg",
     .isText = true,
     .holdsPart = true,
     .load = svg::load,
     .save = svg::save},
    {.word = "lef",
     .extensions = "LEF lef TLEF tlef",
     .filter = "LEF (*.LEF *.lef *.TLEF *.tlef)",
     .openPlace = 10,
     .isTechnology = true,
     .load = lef::load},
    {.word = "def", .extensions = "DEF def", .filter = "DEF (*.DEF *.def)", .openPlace = 11, .load = def::load},
    {.word = "csv",
     .extensions = "CSV csv",
     .filter = "CSV (*.csv *.CSV)",
     .openPlace = 8,
     .savePlace = 7,
     .suffix = ".csv",
     .isText = true,
     .holdsPart = true,
     .load = csv::load,
     .save = csv::save},
    {.word = "gerber",
     .extensions = "grb GRB GBR GER gbr gbx GBX gerber GERBER gt? gb? gko gm1 g1 g2 g3 g4 art pho",
     .signature = isGerber,
     .filter = "Gerber (*.GER *.ger *.gerber *.gbr *.GBR *.GRB *.grb *.gbx *.GERBER *.gt? *.gb? "
               "*.gko *.gm1 *.g1 *.g2 *.g3 *.g4 *.art *.pho)",
     .openPlace = 14,
     .typed = "gbr gbx ger grb gerber",
     .isText = true,
     .holdsPart = true,
     .load = gerber::load,
     .save = gerber::save,
     .foreignFiles = gerber::foreignFiles},
    {.word = "gerber.razive",
     .extensions = "gerber.razive",
     .filter = "Gerber including Load-Macro (*.gerber.razive)",
     .openPlace = 6,
     .savePlace = 5,
     .suffix = ".gerber.razive",
     .isMacro = true,
     .holdsPart = true,
     .load = filegeneral::openBundle,
     .save = gerber::save,
     .foreignFiles = gerber::foreignFiles},
    {.word = "bundle.razive",
     .extensions = "bundle.razive",
     .filter = "Maskwerk Bundle (*.bundle.razive)",
     .openPlace = 9,
     .savePlace = 8,
     .suffix = ".bundle.razive",
     .isMacro = true,
     .load = filegeneral::openBundle,
     .save = filegeneral::saveBundle,
     .foreignFiles = filegeneral::foreignBundleFiles},
    {.word = "dump.razive",
     .extensions = "dump.razive",
     .filter = "Maskwerk Dump (*.dump.razive)",
     .savePlace = 14,
     .suffix = ".dump.razive",
     .isMacro = true,
     .holdsPart = true,
     .load = filegeneral::openBundle,
     .save = filegeneral::saveDump},
    // A job is a folder; its file "matrix" in the folder "matrix" stands for it.
    {.word = "odb++",
     .extensions = "/matrix/matrix",
     .filter = "ODB++ ( matrix )",
     .openPlace = 12,
     .savePlace = 9,
     .suffix = "/matrix/matrix",
     .holdsPart = true,
     .load = odb::load,
     .save = odb::save,
     .foreignFiles = odb::foreignFiles},
    {.word = "ps",
     .extensions = "PS ps",
     .filter = "PS (*.ps *.PS)",
     .savePlace = 10,
     .suffix = ".ps",
     .isText = true,
     .holdsPart = true,
     .save = eps::savePS},
    {.word = "source",
     .extensions = "sou SOU source SOURCE",
     .filter = "SOURCE ( *.sou *.SOU *.source *.SOURCE )",
     .openPlace = 13,
     .savePlace = 12,
     .suffix = ".sou",
     .isMask = true,
     .load = source::load,
     .save = source::save,
     .foreignFiles = source::foreignFiles},
    {.word = "eps",
     .extensions = "EPS eps",
     .filter = "EPS (*.eps *.EPS)",
     .savePlace = 11,
     .suffix = ".eps",
     .isText = true,
     .holdsPart = true,
     .load = eps::load,
     .save = eps::saveEPS},
    // Every picture that Qt reads; the dialogs list one filter for each.
    {.word = "pixel",
     .extensions = "",
     .signature = isPicture,
     .holdsPart = true,
     .load = pixel::load,
     .save = pixel::save,
     .foreignFiles = pixel::foreignFiles},
    {.word = "eagle", .extensions = "brd lbr sch", .filter = "Eagle (*.brd *.lbr)", .openPlace = 16, .load = brd::load},
    {.word = "oa",
     .extensions = "oa",
     .filter = "OpenAccess ( *.oa )",
     .openPlace = 5,
     .isTechnology = true,
     .isMask = true,
     .load = loadOpenAccess,
     .save = oaAPI::raziveSaveCurrentCell,
     .foreignFiles = oaAPI::foreignViews},
    {.word = "emask",
     .extensions = "pat PAT 8?? ??m",
     .filter = "Electromask (*.pat *.PAT *.8?? *.??m)",
     .openPlace = 15,
     .savePlace = 15,
     .suffix = ".pat",
     .holdsPart = true,
     .load = electromask::load,
     .save = electromask::save},
    {.word = "macro", .extensions = "razive"},
    {.word = "mebes.job",
     .extensions = "jb JB",
     .filter = "MEBES Job ( *.jb *.JB )",
     .openPlace = 17,
     .isText = true,
     .load = mebes::openJob},
    {.word = "dc2",
     .extensions = "DC2 dc2",
     .filter = "NPGS/DC2 (*.dc2 *.DC2)",
     .savePlace = 16,
     .suffix = ".dc2",
     .holdsPart = true,
     .load = dc2::load,
     .save = dc2::save},
    {.word = "mebes", .extensions = "", .signature = isMebes, .load = mebes::load},
};

// A '?' stands for exactly one character: "gt?" fits "gtl", but neither "gt" nor "gtlx". Letters
// must agree in case, which is why the table lists both spellings. The test of the sizes also
// keeps pattern[i] inside the pattern.
bool matches(QStringView pattern, const QString& text) {
    if (pattern.size() != text.size()) return false;
    for (qsizetype i = 0; i < text.size(); ++i)
        if (pattern[i] != '?' && pattern[i] != text[i]) return false;
    return true;
}

bool isPictureFormat(const QString& extension) {
    // "png" and "PNG" pass, "Png" does not, much as with the patterns of the table.
    if (extension != extension.toLower() && extension != extension.toUpper()) return false;
    const QByteArray wanted = extension.toLower().toLatin1();
    // Qt's list depends on the image plugins that are present at run time, so the same extension
    // can be known on one machine and unknown on another.
    for (const QByteArray& format : QImageReader::supportedImageFormats())
        if (format.toLower() == wanted) return true;
    return false;
}

}  // namespace

bool fileFormat::hasExtension(const QString& extension) const {
    // This entry has no patterns; Qt is asked instead.
    if (!std::strcmp(word, "pixel")) return isPictureFormat(extension);
    // The pieces made by split() are views into this string, so it has to live as long as the
    // loop.
    const QString patterns(extensions);
    for (QStringView pattern : QStringView(patterns).split(u' ', Qt::SkipEmptyParts))
        if (matches(pattern, extension)) return true;
    return false;
}

// The table is constant and lives as long as the program, so the span and the pointers that
// find(), named() and of() return stay valid.
std::span<const fileFormat> fileFormat::all() { return formats; }

// Compares the whole word with regard to case and returns null for an unknown one.
const fileFormat* fileFormat::find(const QString& word) {
    for (const fileFormat& format : formats)
        if (word == QLatin1String(format.word)) return &format;
    return nullptr;
}

// The extension comes without its leading dot and may have several parts, such as "gds.gz".
const fileFormat* fileFormat::named(const QString& extension) {
    for (const fileFormat& format : formats)
        if (format.hasExtension(extension)) return &format;
    return nullptr;
}

// Not all versions tell the type of a file.
bool fileFormat::holdsGds(const QString& fileName) {
    fileRead file(fileName);
    file.autoCheckGzip();
    // A result of open() other than zero counts as failure here, so a file that can't be opened is
    // not taken for GDS. The number is the same four bytes with which isGds() begins: length 6,
    // record type 0, data type 2.
    return !file.open() && !file.eof && file.readInt32() == 0x00060002;  // a HEADER record with one number
}

// A type that the table knows settles it. Otherwise the extension decides, in lower case, so that
// "a.Dxf" is found as well. A file named "a.cif" that begins like GDS gives null instead of the
// CIF entry, so callers must expect null even for a known extension.
const fileFormat* fileFormat::of(const QString& fileName) {
    if (const fileFormat* format = find(filedialog::getFileType(fileName))) return format;
    const fileFormat* promised = named(filedialog::extension(fileName.toLower()));
    // The file is opened for this test only when its extension has promised a format.
    return promised && !holdsGds(fileName) ? promised : nullptr;
}

bool fileFormat::isBundle(const QString& fileName) {
    // The ending is tested first, since of() may have to read the file. Comparing pointers is
    // enough because both come from the one table. The word has to stay in that table: without it
    // find() would give null, which equals the result of of() for an unknown file.
    return fileName.endsWith(".bundle.razive", Qt::CaseInsensitive) && of(fileName) == find("bundle.razive");
}
