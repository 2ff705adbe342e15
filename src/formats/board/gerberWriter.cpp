/*
 * Writes the current cell of a design as Gerber files, one for each board layer, and a macro that
 * loads them again. gerber::save makes a gerber object per layer, and the saveGerber methods of
 * the shapes send it flashes and strokes through write() or filled outlines through writeRegion().
 * Both just collect text, because the aperture definitions have to stand before their use; text()
 * joins the parts once the shapes have passed. Which files earlier exports left there is found
 * with the help of the old macro, so that search has to come before the new macro replaces it.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "design/recording.h"
#include "fileio/fileSet.h"
#include "fileio/filedialog.h"
#include "fileio/saveDesign.h"
#include "formats/board/apertureWire.h"
#include "formats/board/boardLayers.h"
#include "formats/board/gerber.h"
#include "formats/mask/circleRecord.h"
#include "formats/mask/wireOutline.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileInfo>

#include <algorithm>
#include <map>

// --- one file

// A database unit of 1, 10, 100 ... steps of a millimetre or of an inch gives whole numbers.
gerber::gerber(errorreport* r, double databaseunits) : report(r) {
    // In millimetres for now: a database unit of 1e-9 m gives 1e-6, and six steps lead to about 1,
    // so decimals becomes 6 and coordinateScale about 1. The limit 0.99 also ends the loop when
    // rounding leaves the product just below 1.
    double unit = 1000 * databaseunits;
    int digits = 0;
    for (; unit < 0.99; ++digits) unit *= 10;
    isInch = unit == 2.54;
    // 2.54 mm is a tenth of an inch, so inches need one decimal more than the steps counted: five
    // steps give 6. Coordinates of units too fine for 6 decimals are rounded in line().
    decimals = std::min(digits + isInch, 6);
    unitSize = 1000 * databaseunits / (isInch ? 25.4 : 1);
    coordinateScale = unitSize;
    for (int i = 0; i < decimals; ++i) coordinateScale *= 10;
}

// Lengths in apertures are decimal numbers in mm or inch, unlike the whole numbers of line().
QByteArray gerber::size(int length) const {
    // The fixed format has no exponent and 12 decimals, so cutting zeros stops at the point at the
    // latest: 10.000000000000 becomes "10." and then "10", not "1".
    QByteArray digits = QByteArray::number(length * unitSize, 'f', 12);
    while (digits.endsWith('0')) digits.chop(1);
    if (digits.endsWith('.')) digits.chop(1);
    return digits;
}

// The text is also the key in write(): shapes with equal sizes share one aperture.
QByteArray gerber::aperturCircle(int diameter) const { return "C," + size(diameter); }
QByteArray gerber::aperturRect(int width, int height) const { return "R," + size(width) + "X" + size(height); }

// dcode has to be a single digit: 1 draws to the point, 2 moves there, 3 flashes the aperture.
QByteArray gerber::line(QPoint point, int dcode) const {
    // The product can exceed int, therefore it is rounded to 64 bits.
    const auto steps = [this](int v) { return QByteArray::number(qint64(std::round(v * coordinateScale))); };
    return "X" + steps(point.x()) + "Y" + steps(point.y()) + "D0" + char('0' + dcode) + "*\r\n";
}

// Lines are kept per aperture, so text() selects an aperture just once. The file is thus ordered
// by aperture and not by element, but the move and the strokes of one path stay together, as they
// use the same aperture.
void gerber::write(const QByteArray& aperture, QPoint point, int dcode) {
    const auto known = numbers.constFind(aperture);
    // A new aperture gets the index that push_back gives it below; the number in the file is this
    // index plus 10.
    const int n = known == numbers.constEnd() ? int(apertures.size()) : *known;
    if (known == numbers.constEnd()) {
        numbers.insert(aperture, n);
        apertures.push_back({aperture, {}});
    }
    apertures[n].lines += line(point, dcode);
}

// The outline is written as it comes, without closing it; the box below repeats its first corner
// for that.
void gerber::writeRegion(const pointArray& outline) {
    if (outline.isEmpty()) return;
    regions += "G36*\r\nG01" + line(outline.first(), 2);
    for (qsizetype i = 1; i < outline.size(); ++i) regions += line(outline[i], 1);
    regions += "G37*\r\n";
}

QByteArray gerber::text(const QString& cellName) const {
    // Digits before and after the decimal point: 6 decimals give the format 46, 3 decimals give
    // 63, as the first number is limited to 6.
    const QByteArray whole = QByteArray::number(std::min(10 - decimals, 6)), part = QByteArray::number(decimals);
    const QByteArray format = whole + part;
    QString name = cellName;
    // A star or percent sign would end the command that holds the name. Without percent signs the
    // name can't contain the %AD that headOf() looks for, either.
    name.removeIf([](QChar c) { return c == '*' || c == '%' || c < QChar(' '); });
    QByteArray all = "G04 GERBER FILE EXPORTED BY " + QByteArray(boardExporter).toUpper() + "*\r\n%MO" +
                     (isInch ? "IN" : "MM") + "*%\r\n%FSLAX" + format + "Y" + format + "*%\r\n%IN" + name.toUtf8() +
                     "*%\r\n";
    // Aperture numbers begin at 10, as Gerber reserves the smaller ones: index 0 is D010.
    const auto code = [](std::size_t n) { return "D" + QByteArray::number(qint64(n) + 10).rightJustified(3, '0'); };
    for (std::size_t n = 0; n < apertures.size(); ++n) all += "%AD" + code(n) + apertures[n].definition + "*%\r\n";
    if (apertures.empty()) all += "%ADD010C,0.01*%\r\n";  // some viewers doubt a file without one
    for (std::size_t n = 0; n < apertures.size(); ++n) all += code(n) + "*\r\n" + apertures[n].lines;
    return all + regions + "M02*\r\n";
}

// --- elements

void box::saveGerber(gerber* g) {
    // Sorted corners make width and height positive, in whatever direction the box was drawn.
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    // The sum is taken in 64 bits, as two int coordinates can overflow. The shift rounds down:
    // between -3 and 0 the middle is -2.
    const auto middle = [](std::int64_t a, std::int64_t b) { return int((a + b) >> 1); };
    const std::int64_t width = rectangle::width(r), height = rectangle::height(r);
    // An aperture takes its size as int. A box that is larger than that becomes a closed region of
    // its corners.
    if (saturate(width) != width || saturate(height) != height)
        return g->writeRegion({r.topLeft(), r.topRight(), r.bottomRight(), r.bottomLeft(), r.topLeft()});
    g->write(g->aperturRect(int(width), int(height)), {middle(r.left(), r.right()), middle(r.bottom(), r.top())}, 3);
}

// Gives a stroke with an aperture where the wire allows it, otherwise a filled outline; nothing is
// written if no outline can be made.
void path::saveGerber(gerber* g) {
    if (width <= 0)
        return g->report->addLoss(gerber::tr("Paths must have a positive width to be saved in Gerber format."));
    if (!isApertureWire(*this)) {
        if (const std::unique_ptr<element> outline = wireOutline(*this, g->report))
            g->writeRegion(outline->getPoints());
        return;
    }
    const QByteArray aperture = cap == 1 ? g->aperturCircle(width) : g->aperturRect(width, width);
    // The first point moves without drawing, the others draw from the point before.
    for (qsizetype i = 0; i < points.size(); ++i) g->write(aperture, points[i], i ? 1 : 2);
}

// A polygon that passes for a circle becomes a single flash of that diameter. center and radius
// are read only after a successful test, as they have no value before.
void polygon::saveGerber(gerber* g) {
    QPoint center;
    int radius;
    if (fitsCircleRecord(this, true, &center, &radius)) {
        g->write(g->aperturCircle(2 * radius), center, 3);
    } else {
        g->writeRegion(points);
    }
}

// --- all files of a design

static QString exportBase(const QString& fileName) {
    // The additional character is the dot before the ending.
    const qsizetype ending = filedialog::extension(fileName.toLower()).size();
    return ending ? fileName.chopped(ending + 1) : fileName;
}

// Chosen by itself, or beside the chosen file.
static QString macroOf(const QString& fileName) {
    const QString suffix = ".gerber.razive";
    return fileName.endsWith(suffix, Qt::CaseInsensitive) ? fileName : exportBase(fileName) + suffix;
}

// Used for the check beforehand and for the save itself, so both arrive at the same file names.
static std::vector<boardLayer> layersOf(layoutDesign* design, errorreport* report) {
    return boardLayers(design, report, "-", [](const QString& name) { return name; });
}

// earlierFiles() recognizes files by this pattern; both have to change together.
static QString fileOf(const QString& base, const boardLayer& l) { return base + "-" + l.fileName + ".gbx"; }

// `kept`: files of earlier exports that stay. The next one knows by the macro that they are no others'.
static QByteArray loadMacro(const QString& fileName, const std::vector<boardLayer>& written, const QStringList& kept) {
    const QString shortBase = QFileInfo(exportBase(fileName)).fileName();
    QString text = "file f;\nstring s;\ns=f.currentPath()+\"/\";\nrazive->filename=s+" +
                   macroLiteral(QFileInfo(macroOf(fileName)).fileName()) + ";\n";
    // The first file opens a design, the others are imported into it.
    const char* action = "openFile";
    for (const boardLayer& l : written) {
        const QString number = QString::number(l.number);
        const layer& record = layers::num[l.number];
        const QString member = "layers::num[" + number + "].";
        text += member + "name=" + macroLiteral(record.getName()) + ";\n";
        if (setup::mapsLayers())
            text += member + QString("mapToLayer=%1;\n").arg(record.mapToLayer) + member +
                    QString("mapToDatatype=%1;\n").arg(record.mapToDatatype);
        text += "razive->drawing->activeLayer=" + number + ";\n";
        text += QString("razive->drawing->") + action + "(" + macroLiteral(fileOf(shortBase, l)) + ");\n";
        action = "importFile";
    }
    for (const QString& file : kept)
        text += "// of an earlier export: " + macroLiteral(QFileInfo(file).fileName()) + "\n";
    return macroProgram("Load \"" + shortBase + "\"", "Macro to load the gerber files;", text + "}\n").toUtf8();
}

static QStringList filesOf(const QString& base, const std::vector<boardLayer>& layers) {
    QStringList files;
    for (const boardLayer& l : layers) files << fileOf(base, l);
    return files;
}

// Names the files that a save would overwrite although they aren't known as its own: those the old
// macro doesn't name, and those changed elsewhere since. The chosen file isn't among them if it is
// the macro itself.
QStringList gerber::foreignFiles(const QString& fileName, layoutDesign* design) {
    const QString base = exportBase(fileName), macro = macroOf(fileName);
    // Messages about layers are dropped here; the save reports them.
    errorreport unused;
    QStringList files = filesOf(base, layersOf(design, &unused));
    if (macro != fileName) files << macro;
    QStringList foreign = notNamedBy(macro, files);
    for (const QString& file : files)
        if (design->files.changedElsewhere(file) && !foreign.contains(file)) foreign << file;
    return foreign;
}

// The files of layers that earlier exports there have written.
static QStringList earlierFiles(const QString& fileName) {
    // The paths are built from base again and not from the directory, because save() compares them
    // as text with those of filesOf(): for out/board, the entry board-top.gbx becomes
    // out/board-top.gbx.
    const QString base = exportBase(fileName);
    const QFileInfo info(base);
    QStringList files;
    for (const QString& name : info.dir().entryList(QDir::Files))
        if (name.startsWith(info.fileName() + '-') && name.endsWith(".gbx"))
            files << base + name.sliced(info.fileName().size());
    // The name alone isn't enough: board-2-top.gbx of an export called board-2 begins with
    // "board-", too.
    const QStringList others = notNamedBy(macroOf(fileName), files);
    files.removeIf([&](const QString& file) { return others.contains(file); });
    return files;
}

// How the file of a layer begins, with the unit and the name of the cell.
static QByteArray headOf(layoutDesign* design) {
    // No report is needed, as text() doesn't use it. Without shapes text() still defines one
    // aperture, so the search for %AD succeeds; it needs that line.
    const QByteArray empty = gerber(nullptr, boardUnit(design)).text(design->shownCell()->cellName);
    return empty.first(empty.indexOf("%AD"));
}

fileResult gerber::save(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Save of gerber-File"), fileName, design, {.roundEnds = true}, [&](errorreport& report) {
        const QString base = exportBase(fileName);
        const std::vector<boardLayer> wanted = layersOf(design, &report);
        // One collector per layer number. Elements on layers that aren't wanted find none and are
        // left out.
        std::map<int, gerber> files;
        for (const boardLayer& l : wanted) files.try_emplace(l.number, &report, boardUnit(design));
        const auto write = [&files](element* e) {
            const auto file = files.find(e->layerNum);
            if (file != files.end()) e->saveGerber(&file->second);
        };
        if (eachBoardShape(design, write))
            report.addItem(tr("No hierarchy in Gerber, the current cell is flattened"), severity::strongWarning);
        fileSet written;
        for (const boardLayer& l : wanted)
            written.add(fileOf(base, l), files.at(l.number).text(design->shownCell()->cellName));
        // Has to run while the old macro is still there.
        QStringList outdated = earlierFiles(fileName);
        for (const QString& file : filesOf(base, wanted)) outdated.removeAll(file);
        // The outdated files are divided: those in replaced are removed at the end, the others
        // stay and are named in the new macro.
        const QStringList replaced = replacedBySave(design, outdated, headOf(design));
        QStringList kept = outdated;
        for (const QString& file : replaced) kept.removeAll(file);
        written.add(macroOf(fileName), loadMacro(fileName, wanted, kept));
        written.replaceOld();
        for (const QString& file : filesOf(base, wanted)) design->files.remember(file);
        // Old files go last, when the new ones are in their place.
        removeOutdated(replaced, outdated, &report);
        if (!wanted.empty() && !QFileInfo::exists(fileName))
            addNotice(&report, tr("Each layer has a file of its own, such as %1.")
                                   .arg(QFileInfo(fileOf(base, wanted.front())).fileName()));
    });
}
