/*
 * Saves the shown cell of a design as one step of an ODB++ job folder. odb::save hands saveJob to
 * exportDesign. saveJob makes one odb object for each wanted layer and sends every shape to the
 * object of its layer, where the saveODB methods append text records. The matrix, the step header
 * and the features files then go through one fileSet, and what earlier saves left behind is dealt
 * with only after that. foreignFiles builds its paths with the same jobFiles as the save, so both
 * speak of the same files.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileSet.h"
#include "fileio/saveDesign.h"
#include "formats/board/apertureWire.h"
#include "formats/board/boardLayers.h"
#include "formats/board/odb.h"
#include "formats/mask/wireOutline.h"
#include "geometry/rectangle.h"
#include "geometry/signedArea.h"
#include "setup/errorreport.h"

#include <QDir>
#include <QFileInfo>

#include <map>

// --- the features of a layer

odb::odb(errorreport* r, double databaseunits) : report(r), scale(databaseunits * 100 / 2.54) {}

// Starts each features file. removeOthers gives the same text to replacedBySave, so a change here
// reaches that call too.
static QByteArray head() { return "# ODB++ file exported by " + QByteArray(boardExporter) + "\r\n"; }

// Symbol definitions and features share one string in order of arrival, so a definition stands
// ahead of the first record that uses it.
QByteArray odb::text() const { return head() + records; }

// Database units become inches with six decimals. With a unit of 1e-9 m, scale is about 3.937e-8
// and 25400000 gives "1.000000". The blank at the end lets callers append the next field directly.
QByteArray odb::point(QPoint p) const {
    return QByteArray::number(p.x() * scale, 'f', 6) + " " + QByteArray::number(p.y() * scale, 'f', 6) + " ";
}

// The name is the shape letter and the size in thousandths of an inch: 254000 units of 1e-9 m give
// 10.000000. Equal names share one number, so each symbol is defined once in a layer.
int odb::symbol(char shape, int size) {
    const QByteArray name = shape + QByteArray::number(size * scale * 1000, 'f', 6);
    const auto known = symbols.constFind(name);
    if (known != symbols.constEnd()) return *known;
    // The count before the insertion is the new number, so numbers start at 0 and have no gaps.
    const int number = int(symbols.size());
    symbols.insert(name, number);
    records += "$" + QByteArray::number(number) + " " + name + "\n";
    return number;
}

// An outline runs clockwise; the other way round it would be a hole.
void odb::writePointArray(const pointArray& outline) {
    // Also keeps first() below from being called on an empty outline.
    if (outline.size() < 2) return;
    pointArray points = outline;
    // A positive area means counterclockwise. The copy is turned, so the caller's points stay as
    // they are. Nothing is closed here: callers pass the outline with its end as they want it
    // written.
    if (signedArea(points) > 0) points.flip();
    records += "S P 0\nOB " + point(points.first()) + "I\n";
    for (qsizetype i = 1; i < points.size(); ++i) records += "OS " + point(points[i]) + "\n";
    records += "OE\nSE\n";
}

// The symbol number must come from this same object, because each layer numbers its symbols by
// itself.
void odb::writeLine(QPoint from, QPoint to, int symbol) {
    records += "L " + point(from) + point(to) + QByteArray::number(symbol) + " P 0\n";
}

void odb::writeText(QPoint position, const QString& label) {
    QByteArray line = label.toUtf8();
    // A record ends with its line, so a break inside the label would cut it in two. Going by bytes
    // is enough, since no multi-byte character of UTF-8 contains these two values.
    for (char& c : line)
        if (c == '\n' || c == '\r') c = ' ';
    records += "T " + point(position) + "standard P 0 0.2 0.2 2.0 '" + line + "' 1,0\n";
}

// --- elements

void box::saveODB(odb* o) {
    // The first corner comes again as the fifth point to close the outline. The direction does not
    // matter, as writePointArray turns it where needed.
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    o->writePointArray({r.bottomLeft(), r.topLeft(), r.topRight(), r.bottomRight(), r.bottomLeft()});
}

void path::saveODB(odb* o) {
    if (width < 1) return o->report->addLoss(odb::tr("Paths must have a positive width to be saved in ODB++ format."));
    // Wires that an aperture cannot draw are written as the area they cover. Without an outline
    // nothing is written for them.
    if (!isApertureWire(*this)) {
        if (const std::unique_ptr<element> outline = wireOutline(*this, o->report))
            o->writePointArray(outline->getPoints());
        return;
    }
    const int symbol = cap == 1 ? o->getSymbolCircle(width) : o->getSymbolRect(width);
    // One record for each segment: three points give two lines with the same symbol.
    for (qsizetype i = 1; i < points.size(); ++i) o->writeLine(points[i - 1], points[i], symbol);
}

void polygon::saveODB(odb* o) { o->writePointArray(points); }
void txt::saveODB(odb* o) { o->writeText(pos, name); }

// --- the files of a job

QString odb::convert(const QString& name) { return name.toLower().remove(' '); }

// Layers of boards have the numbers that the board tools give them.
static QByteArray layerBlock(int n, const QString& name) {
    // These defaults hold for layers 4, 5, 21 to 26 and 61 to 66. The branches below change only
    // what differs.
    const char *context = "BOARD", *type = "MASK", *start = nullptr, *end = nullptr;
    if (n == 20 || n == 67) {
        type = "SILK_SCREEN";
    } else if (n >= 27 && n <= 60) {
        // Odd numbers are drills, even ones signals: 28 is a SIGNAL layer, 29 a DRILL from top to
        // layer1. A drill outside the table, such as 35, gets no start and end.
        type = n % 2 ? "DRILL" : "SIGNAL";
        static constexpr struct {
            int layer;
            const char *start, *end;
        } drilled[] = {
            {27, "top", "bottom"}, {29, "top", "layer1"}, {31, "layer1", "layer2"}, {33, "layer2", "bottom"}};
        for (const auto& d : drilled)
            if (d.layer == n) {
                start = d.start;
                end = d.end;
            }
    } else if (n != 4 && n != 5 && !(n >= 21 && n <= 26) && !(n >= 61 && n <= 66)) {
        context = "MISC";
    }
    QByteArray text = "LAYER {\nROW=" + QByteArray::number(n) + "\nCONTEXT=" + context + "\nTYPE=" + type +
                      "\nNAME=" + name.toUtf8() + "\nPOLARITY=POSITIVE\n";
    // Both names are set together, so one test covers the two.
    if (start) text += QByteArray("START_NAME=") + start + "\nEND_NAME=" + end + "\n";
    return text + "}\n";
}

namespace {

// Where a save writes the current cell.
struct jobFiles {
    // The file name must end in /matrix/matrix: "/a/board/matrix/matrix" gives the job "/a/board".
    // The features files keep the order of the layers, which saveJob relies on when it pairs them
    // by index.
    jobFiles(const QString& fileName, layoutDesign* design, const std::vector<boardLayer>& layers)
        : job(fileName.chopped(int(qstrlen("/matrix/matrix")))),
          step(boardFileName(odb::convert(design->shownCell()->cellName))) {
        for (const boardLayer& l : layers) features << folder + "/layers/" + l.fileName + "/features";
    }

    // Members are initialised in the order of their declaration. Each path here is built from
    // earlier ones, so job and step must stay in front.
    const QString job, step, steps = job + "/steps", folder = steps + '/' + step;
    const QString matrix = job + "/matrix/matrix", header = folder + "/stephdr";
    QStringList features;
};

}  // namespace

static std::vector<boardLayer> layersOf(layoutDesign* design, errorreport* report) {
    return boardLayers(design, report, "_", odb::convert);
}

// Returns the symbolic links among the files of a save and the folders that lead to them, since
// writing through a link ends up in another place. Messages about the layers are dropped here, as
// the save collects its own.
QStringList odb::foreignFiles(const QString& fileName, layoutDesign* design) {
    errorreport unused;
    const jobFiles files(fileName, design, layersOf(design, &unused));
    QStringList links;
    // Climbs from each file up to the job folder, which is itself not tested. For a features file
    // these are the file, its layer folder, layers, the step and steps. Files share folders, hence
    // the removal of duplicates.
    for (const QString& file : files.features + QStringList{files.matrix, files.header})
        for (QString path = file; path.size() > files.job.size(); path = QFileInfo(path).path())
            if (QFileInfo(path).isSymLink()) links << path;
    links.removeDuplicates();
    return links;
}

// The folder has to exist before the file is added; mkpath also succeeds when it is already there.
static void writeFile(fileSet* files, const QString& path, const QByteArray& content) {
    if (!QDir().mkpath(QFileInfo(path).path())) throw fileFailure(odb::tr("Can not open File.") + " " + path);
    files->add(path, content);
}

// The other layers of the step are of an earlier save, or of another program. Other steps are no more in the job.
static void removeOthers(const QString& steps, const QString& step, const QStringList& written, layoutDesign* design,
                         errorreport* report) {
    const auto folders = [](const QString& path) {
        QStringList all;
        for (const QString& name : QDir(path).entryList(QDir::Dirs | QDir::NoDotAndDotDot)) all << path + '/' + name;
        return all;
    };
    QStringList outdated;
    // Paths are compared as text, so they must be put together just as jobFiles does it.
    for (const QString& layer : folders(steps + '/' + step + "/layers"))
        if (const QString file = layer + "/features"; !written.contains(file)) outdated << file;
    // The files go first, because rmdir removes empty folders only.
    removeOutdated(replacedBySave(design, outdated, head()), outdated, report);
    for (const QString& file : outdated) QDir().rmdir(QFileInfo(file).path());  // stays when there is more in it
    // Other steps are only reported, nothing in them is deleted here.
    QStringList others = folders(steps);
    others.removeAll(steps + '/' + step);
    reportOutdated(others, report);
}

static void saveJob(const QString& fileName, layoutDesign* design, errorreport* report) {
    const std::vector<boardLayer> wanted = layersOf(design, report);
    const jobFiles to(fileName, design, wanted);
    // The objects are built inside the map, one for each layer number; a number that comes twice
    // keeps its first object.
    std::map<int, odb> features;
    for (const boardLayer& l : wanted) features.try_emplace(l.number, report, boardUnit(design));
    // Shapes on layers that are not wanted are left out.
    const auto write = [&features](element* e) {
        const auto layer = features.find(e->layerNum);
        if (layer != features.end()) e->saveODB(&layer->second);
    };
    if (eachBoardShape(design, write))
        report->addItem(odb::tr("No hierarchy in ODB++, the current cell is flattened"), severity::strongWarning);
    // A millionth of an inch is 2.54e-8 m, the last decimal that point writes. With a finer unit,
    // neighbouring points can get the same text.
    if (boardUnit(design) < 2.54e-8)
        report->addItem(odb::tr("Lengths are rounded to a millionth of an inch."), severity::information);

    QByteArray matrix = "STEP {\nCOL=1\nNAME=" + to.step.toUtf8() + "\n}\n";
    for (const boardLayer& l : wanted) matrix += layerBlock(l.number, l.fileName);
    const QFileInfo job(to.job);
    // mkdir makes the job folder but not its parents. The test after it stops the save when that
    // failed; otherwise mkpath in writeFile would create the missing parents.
    if (!job.isDir()) QDir(job.path()).mkdir(job.fileName());
    if (!QFileInfo(to.job).isDir()) throw fileFailure(odb::tr("Can not open File."));
    fileSet files;
    writeFile(&files, to.matrix, matrix);
    writeFile(&files, to.header, "TOP_ACTIVE=1\nBOTTOM_ACTIVE=1\nRIGHT_ACTIVE=1\nLEFT_ACTIVE=1\n");
    for (std::size_t i = 0; i < wanted.size(); ++i)
        writeFile(&files, to.features[qsizetype(i)], features.at(wanted[i].number).text());
    // An exception while files are added leaves before this line, so the layers of an earlier save
    // are still there. Only then may removeOthers run.
    files.replaceOld();
    removeOthers(to.steps, to.step, to.features, design, report);
}

fileResult odb::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.roundEnds = true, .texts = true};
    return exportDesign(tr("Save of odb++ -File"), fileName, design, format,
                        [&](errorreport& report) { saveJob(fileName, design, &report); });
}
