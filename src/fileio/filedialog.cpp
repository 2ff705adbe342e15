/*
 * Finds the type word of a file and fills the name filters of the dialogs, both from the table
 * behind fileFormat. getFileType() tries the ending from extension() on one format after the
 * other; only when none claims it is the file opened, and its first bytes go to the signature
 * tests. The last folder is static state, which setLastFile() leaves alone when the file doesn't
 * exist.
 */
#include "fileio/filedialog.h"

#include "fileio/fileFormat.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QFileInfo>

#include <cstdio>

namespace {

QString filterOf(const char* word) { return fileFormat::find(word)->filter; }

}  // namespace

// The filters are filled during static initialisation, so find() has to work that early. Its
// result is dereferenced at once, so a word used here must be one that find() knows.
const QString filedialog::gdsFilter = filterOf("gds");
const QString filedialog::dxfFilter = filterOf("dxf");
const QString filedialog::dc2Filter = filterOf("dc2");
const QString filedialog::oasisFilter = filterOf("oasis");
const QString filedialog::cifFilter = filterOf("cif");
const QString filedialog::svgFilter = filterOf("svg");
const QString filedialog::lefFilter = filterOf("lef");
const QString filedialog::defFilter = filterOf("def");
const QString filedialog::csvFilter = filterOf("csv");
const QString filedialog::psFilter = filterOf("ps");
const QString filedialog::epsFilter = filterOf("eps");
const QString filedialog::odbFilter = filterOf("odb++");
const QString filedialog::oaFilter = filterOf("oa");
const QString filedialog::mebesJobFilter = filterOf("mebes.job");
const QString filedialog::sourceFilter = filterOf("source");
const QString filedialog::gerberMacroFilter = filterOf("gerber.razive");
const QString filedialog::raziveBundleFilter = filterOf("bundle.razive");
const QString filedialog::raziveDumpFilter = filterOf("dump.razive");
const QString filedialog::electromaskFilter = filterOf("emask");
const QString filedialog::eagleFilter = filterOf("eagle");
const QString filedialog::gerberFilter = filterOf("gerber");
QString filedialog::lastPath;
QStringList filedialog::pixelFilter;

bool filedialog::accepts(const char* word, const QString& extension) {
    return fileFormat::find(word)->hasExtension(extension);
}

QString filedialog::extension(QString name) {
    // Dots in folder names lie before start and don't count.
    const qsizetype start = name.lastIndexOf('/') + 1;
    // Gives the last dot before end, or -1. The test of end keeps -1 from lastIndexOf(), which
    // would take it for a search from the last character.
    const auto dotBefore = [&](qsizetype end) {
        const qsizetype dot = end > 0 ? name.lastIndexOf('.', end - 1) : -1;
        return dot >= start && dot > 0 ? dot : -1;
    };
    const qsizetype dot = dotBefore(name.size());
    if (dot < 0) return {};
    const QString word = name.mid(dot + 1);
    // In "a/b.tar.gz" the dots are at 7 and 3, so the result is "tar.gz"; "b.gz" has no further
    // dot and gives "gz".
    if (word == "razive" || word == "gz")
        if (const qsizetype further = dotBefore(dot); further >= 0) return name.mid(further + 1);
    return word;
}

static void printSignature(const fileFormat::head& head) {
    printf("signature is:\n");
    for (int i = 0; i < 30; ++i) printf("%d ", head.byte[i]);
    printf("\n%s\n", head.text());
}

static QString typeByContent(const QString& fileName) {
    if (setup::debug) printf("guess file type\n");
    fileFormat::head head;
    QFile file(fileName);
    if (!openToRead(file)) return {};
    // A UTF-8 byte order mark is skipped, so that the signatures see the text from its first
    // character.
    if (file.peek(3) == "\xef\xbb\xbf") file.skip(3);
    const qint64 bytes = file.read(reinterpret_cast<char*>(head.byte), sizeof head.byte - 1);
    if (setup::debug) printSignature(head);
    // Also true for the -1 of a failed read.
    if (bytes < 10) return {};
    // The first signature that matches wins, so the order of the table matters.
    for (const fileFormat& format : fileFormat::all())
        if (format.signature && format.signature(head)) return format.word;
    return {};
}

QString filedialog::getFileType(QString fileName) {
    const QString ending = extension(fileName), tail = fileName.right(14);
    // A list of extensions that begins with a slash is tested with the last 14 characters of the
    // path, because extension() never returns a slash.
    for (const fileFormat& format : fileFormat::all())
        if (format.hasExtension(*format.extensions == '/' ? tail : ending)) return format.word;
    return typeByContent(fileName);
}

void filedialog::setLastFile(QString file) {
    if (QFileInfo info(file); info.exists() && !file.endsWith(".oa")) setLastPath(info.absolutePath());
}

#include "moc_filedialog.cpp"
