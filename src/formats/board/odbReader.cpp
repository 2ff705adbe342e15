/*
 * Loads an ODB++ job into cells. readJob takes the steps and layers from the matrix, settles the
 * layer numbers, and then reads the features of each step and layer with a new featureReader into
 * the cell of the step. That reader hands its lines to take, which picks a method by the first
 * letters; a symbol must be defined before a record uses its number, and contours gather until
 * their surface ends. Symbols that the job defines itself come through a callback, which reads
 * them into cells of their own. Losses go into the report, while a fileFailure ends the reading.
 */
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fittedLength.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/textLines.h"
#include "fileio/textValues.h"
#include "formats/board/boardArc.h"
#include "formats/board/gerberAperture.h"
#include "formats/board/lzwText.h"
#include "formats/board/odb.h"
#include "formats/mask/namedLayers.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/layerTable.h"
#include "setup/openToRead.h"

#include <QFile>
#include <QFileInfo>

#include <algorithm>
#include <cstring>
#include <functional>
#include <map>
#include <utility>
#include <vector>

namespace {

using words = QList<QByteArrayView>;

void eachLine(QByteArrayView text, const std::function<void(QByteArrayView)>& use) {
    textLines lines(text);
    for (QByteArrayView line; lines.next(&line);) use(line.trimmed());
}

// The cell of a symbol that the job itself defines, with its shapes on a layer; null when there is none.
using ownSymbols = std::function<cell*(const QString& name, int layer)>;

// Reads the features of one layer into a cell.
class featureReader {
 public:
    // Lengths count as inches until the file names millimetres. With a database unit of 1e-9
    // metres an inch is 25,400,000 units, and setUnit makes that 1,000,000 for a millimetre.
    featureReader(cell* target, int layer, double databaseunits, errorreport* report, loadProgress* progress,
                  ownSymbols own)
        : target(target),
          layer(layer),
          inch(0.0254 / databaseunits),
          scale(inch),
          report(report),
          progress(progress),
          own(std::move(own)) {}

    void run(QByteArrayView text);

 private:
    void take(QByteArrayView line);
    QPoint point(const words& w, qsizetype at) const {
        return {fittedLength(numberIn(w[at]) * scale, report), fittedLength(numberIn(w[at + 1]) * scale, report)};
    }
    void setUnit(QByteArrayView unit) {
        if (unit == "MM") scale = inch / 25.4;
    }
    void defineSymbol(QByteArrayView text);
    const gerberAperture* symbol(QByteArrayView number, QByteArrayView line);
    void takeLine(const words& w, QByteArrayView line, bool isArc);
    void takePad(const words& w, QByteArrayView line);
    cell* ownSymbol(QByteArrayView number) const;
    void takeText(QByteArrayView line);
    void takeContour(QByteArrayView line);
    void endContour();
    void endSurface();
    void notePolarity(QByteArrayView polarity) {
        if (polarity.startsWith('N')) report->addItem(odb::tr("What takes copper away is added."), severity::error);
    }
    void refuse(const QString& why, QByteArrayView line) { report->addLoss(why, shownLine(line)); }

    cell* target;
    const int layer;
    const double inch;  // database units in an inch
    double scale;       // and in the unit of the file
    errorreport* report;
    loadProgress* progress;
    // Empty in a reader that reads a symbol itself: symbols within symbols are not looked up, so
    // reading cannot call itself without end.
    const ownSymbols own;
    std::map<QByteArray, gerberAperture> symbols;  // by number

    pointArray contour;
    bool isIsland = true, inSurface = false;
    QList<pointArray> islands, holes;  // of the surface, since its last hole
};

// "10 r20.5", "11 rect20x40xr5 M": thousandths of an inch, or of a millimetre.
void featureReader::defineSymbol(QByteArrayView text) {
    const words w = wordsOf(text);
    if (w.size() < 2) return;
    // The first fitting beginning wins, so the longer "rect" has to stand before "r".
    static const std::pair<QByteArrayView, const char*> kinds[] = {{"rect", "R"},    {"oval", "O"}, {"oct", "CUT"},
                                                                   {"donut_r", "C"}, {"r", "C"},    {"s", "R"}};
    gerberAperture& a = symbols[w[0].toByteArray()];
    a = {};
    a.definition = w[1].toByteArray();  // for the report, unless it is a known one
    for (auto [begin, kind] : kinds) {
        if (!w[1].startsWith(begin)) continue;
        QByteArray sizes = w[1].sliced(begin.size()).toByteArray();
        // "rect20x40xr5" leaves the sizes "20x40xr5" and becomes "ROUND,20x40x5"; with "xc" in
        // place of "xr" it becomes "CUT,20x40x5".
        if (begin == "rect" && (sizes.contains("xr") || sizes.contains("xc"))) {
            kind = sizes.contains("xr") ? "ROUND" : "CUT";
            sizes.replace("xr", "x").replace("xc", "x");
        }
        // A symbol of the job may merely begin with such letters, as "shield" does with "s". Its
        // rest is no list of sizes, so the name stays in definition, where ownSymbol finds it.
        const bool areNumbers =
            std::all_of(sizes.begin(), sizes.end(), [](char c) { return std::strchr("0123456789.x", c); });
        // A third word "M" or "I" fixes the unit of this symbol, whatever the file uses. In
        // inches, at 1e-9 metres, prepare gets 25,400 units for a thousandth, so 20.5 stands for
        // 520,700.
        const double own = w.size() > 2 && w[2] == "M" ? inch / 25.4 : w.size() > 2 && w[2] == "I" ? inch : scale;
        if (areNumbers && !sizes.isEmpty()) a.definition = kind + ("," + sizes);
        a.prepare(own / 1000);
        return;
    }
}

// Null means that the caller leaves the record out, and that this is already reported: with the
// definition if the number is known, else with the whole line.
const gerberAperture* featureReader::symbol(QByteArrayView number, QByteArrayView line) {
    const auto found = symbols.find(number.toByteArray());
    if (found != symbols.end() && (found->second.flash || found->second.diameter)) return &found->second;
    refuse(odb::tr("unsupported aperture"), found != symbols.end() ? QByteArrayView(found->second.definition) : line);
    return nullptr;
}

// Whether a last line without its end lacks words, too.
static bool isCutOff(QByteArrayView line) {
    // The counts include the kind itself: "L 0 0 5 0 1 P 0" has its 8 words. Labels may hold
    // blanks, so for texts the two quotation marks count instead.
    static constexpr std::pair<char, int> wordsOfKind[] = {{'L', 8}, {'A', 11}, {'P', 7}};
    if (line.startsWith('T')) return line.count('\'') < 2;
    for (auto [kind, words] : wordsOfKind)
        if (line.startsWith(kind)) return wordsOf(line).size() < words;
    return false;
}

void featureReader::run(QByteArrayView text) {
    eachLine(text, [this](QByteArrayView line) { take(line); });
    if (inSurface || isCutOff(text.sliced(text.lastIndexOf('\n') + 1)))
        report->addLoss(odb::tr("File is incomplete."), layers::num[layer].getName());
}

void featureReader::take(QByteArrayView line) {
    progress->count();
    if (line.isEmpty() || line[0] == '#' || line[0] == '@' || line[0] == '&' || line[0] == 'F')
        return;  // nor attributes
    const char kind = line[0];
    // Attributes follow a semicolon and would count as words. A text is left whole, as its label
    // may hold a semicolon.
    if (const qsizetype attributes = line.indexOf(';'); attributes > 0 && kind != 'T') line.truncate(attributes);
    if (kind == 'U') {
        const words w = wordsOf(line);
        if (line.startsWith("UNITS=")) return setUnit(line.sliced(6).trimmed());
        if (w.size() > 1) setUnit(w[1]);
    } else if (kind == '$') {
        defineSymbol(line.sliced(1));
    } else if (kind == 'L' || kind == 'A') {
        takeLine(wordsOf(line.sliced(1)), line, kind == 'A');
    } else if (kind == 'P') {
        takePad(wordsOf(line.sliced(1)), line);
    } else if (kind == 'T') {
        takeText(line);
    } else if (line.startsWith("SE")) {
        // Has to be tested before the plain "S", which begins a surface and would take this line
        // as well.
        endSurface();
    } else if (kind == 'S') {
        inSurface = true;
        islands.clear();
        holes.clear();
        if (const words w = wordsOf(line); w.size() > 1) notePolarity(w[1]);
    } else if (line == "OE") {
        endContour();
    } else if (line.startsWith("OB") || line.startsWith("OS") || line.startsWith("OC")) {
        takeContour(line);
    } else {
        refuse(odb::tr("Unknown entry"), line);
    }
}

// --- lines, pads, texts

// x y x y [x y] symbol polarity dcode [clockwise]: the third point is the centre of an arc.
void featureReader::takeLine(const words& w, QByteArrayView line, bool isArc) {
    const qsizetype at = isArc ? 6 : 4;
    if (w.size() < at + 2) return;
    notePolarity(w[at + 1]);
    const gerberAperture* a = symbol(w[at], line);
    if (!a) return;
    // A path has one width in all directions, so only a circle or a square can draw it. A
    // rectangle passes when its corners 0 and 2 lie equally far apart in x and y.
    const bool isSquare = a->definition.startsWith('R') && a->outline.size() == 4 &&
                          a->outline[2].x() - a->outline[0].x() == a->outline[2].y() - a->outline[0].y();
    if (!a->diameter && !isSquare) return refuse(odb::tr("unsupported aperture"), line);
    const QPoint from = point(w, 0), to = point(w, 2);
    const bool isClockwise = w.size() > at + 3 && w[at + 3].startsWith('Y');
    const int size = a->diameter ? *a->diameter : a->outline[1].x() - a->outline[0].x();
    element* e =
        target->addPath(isArc ? boardArc(from, to, point(w, 4), isClockwise) : pointArray{from, to}, layer, size);
    e->setCap(!size ? 0 : a->diameter ? 1 : 2);
}

// x y symbol polarity dcode orientation [angle]: 0 to 3 are quarter turns clockwise, from 4 on mirrored before; 8 and 9
// have an angle.
void featureReader::takePad(const words& w, QByteArrayView line) {
    if (w.size() < 4) return;
    notePolarity(w[3]);
    const int orientation = w.size() > 5 ? integerIn(w[5].first(1)) : 0;
    // An orientation of 6 gives 6 % 4 = 2 quarter turns, 180 degrees; 8 and 9 take the angle from
    // the seventh word, or 0 without one.
    const double angle = orientation < 8 ? orientation % 4 * 90 : w.size() > 6 ? numberIn(w[6]) : 0;
    strans turn;
    turn.rotate(angle);
    if (cell* c = ownSymbol(w[2])) {
        const bool isMirrored = orientation == 9 || (orientation >= 4 && orientation < 8);
        if (isMirrored) return refuse(odb::tr("Mirrored symbols are left out."), line);
        target->addCellref(c, point(w, 0))->trans = turn;
        return;
    }
    const gerberAperture* a = symbol(w[2], line);
    if (!a || !a->flash) return;
    element* e = target->addElement(a->flash->copy());
    e->layerNum = short(layer);
    // A circle looks the same at any angle. Another shape is replaced by its turned outline,
    // closed with its first point. Turning has to come before the move at the end, or the position
    // would turn as well.
    if (angle != 0 && !a->diameter) {
        pointArray outline = a->outline;
        for (QPoint& p : outline) p = turn.mapIn(p);
        outline.append(outline.first());
        target->deleteElement(e);
        e = target->addBox(outline, layer);
    }
    e->move(point(w, 0));
}

cell* featureReader::ownSymbol(QByteArrayView number) const {
    const auto found = symbols.find(number.toByteArray());
    return own && found != symbols.end() && !found->second.flash ? own(decodedText(found->second.definition), layer)
                                                                 : nullptr;
}

void featureReader::takeText(QByteArrayView line) {
    // The first and the last quotation mark bound the label, which may therefore hold others.
    // Without marks both are -1 and nothing is added, as for an empty label.
    const qsizetype from = line.indexOf('\''), to = line.lastIndexOf('\'');
    const words w = wordsOf(line);
    if (w.size() > 2 && to > from + 1)
        target->addText(layer, point(w, 1), decodedText(line.sliced(from + 1, to - from - 1)));
}

// --- surfaces

void featureReader::takeContour(QByteArrayView line) {
    const words w = wordsOf(line);
    const char kind = line[1];
    // Counted with the kind: "OB x y I" has 4 words, "OS x y" 3, and an arc 6 with its end, centre
    // and direction. An arc also needs the point before it as its start.
    const qsizetype needed = kind == 'B' ? 4 : kind == 'S' ? 3 : 6;
    if (w.size() < needed || (kind == 'C' && contour.isEmpty())) return refuse(odb::tr("wrong format"), line);
    if (kind == 'B') {
        contour.clear();
        isIsland = w[3] == "I";
    }
    if (kind == 'C') {
        contour += boardArc(contour.last(), point(w, 1), point(w, 3), w[5] == "Y");
    } else {
        contour.append(point(w, 1));
    }
}

// An island behind a hole may lie in it: what came before is complete.
void featureReader::endContour() {
    // With island A, hole B and island C, A minus B is written before C is kept. Subtracted
    // together, B would cut away C too where they overlap.
    if (isIsland && !holes.isEmpty()) endSurface();
    (isIsland ? islands : holes).append(contour);
}

void featureReader::endSurface() {
    inSurface = false;
    if (holes.isEmpty()) {
        for (const pointArray& island : islands) target->addPolygon(island, layer);
    } else {
        booleanHandler service;
        for (const pointArray& island : islands) service.addA(island);
        for (const pointArray& hole : holes) service.addB(hole);
        for (const pointArray& polygon : service.getAMinusB()) target->addPolygon(polygon, layer);
    }
    islands.clear();
    holes.clear();
}

// --- the job

struct matrix {
    QStringList steps;
    std::vector<std::pair<int, QString>> layers;  // by row
};

matrix readMatrix(QByteArrayView text, errorreport* report) {
    matrix m;
    QByteArray block;
    QString name;
    int row = 0;
    bool hasFeatures = true, isNegative = false;
    // Runs at the closing brace, so the entries of a block may come in any order. The row is
    // checked because it serves as an index into layers::num when a job is opened.
    const auto end = [&] {
        if (block == "STEP") m.steps << name;
        if (block == "LAYER" && !layers::contains(row)) {
            report->addItem(odb::tr("Illegal layer row."), severity::error, QString::number(row));
        } else if (block == "LAYER" && hasFeatures) {
            m.layers.emplace_back(row, name);
            if (isNegative) report->addItem(odb::tr("Layer is the negative of its copper"), severity::error, name);
        }
        block.clear();
    };
    eachLine(text, [&](QByteArrayView line) {
        const qsizetype equals = line.indexOf('=');
        const QByteArrayView value = equals < 0 ? QByteArrayView() : line.sliced(equals + 1).trimmed();
        if (line.startsWith("STEP") || line.startsWith("LAYER")) {
            // Each block starts from the defaults, so that an entry it lacks is not inherited from
            // the block before.
            block = line.startsWith("STEP") ? "STEP" : "LAYER";
            name = "noname";
            row = 0;
            hasFeatures = true;
            isNegative = false;
        } else if (equals > 0 && line.startsWith("ROW")) {
            row = integerIn(value);
        } else if (equals > 0 && line.startsWith("NAME")) {
            name = decodedText(value);
        } else if (equals > 0 && line.startsWith("TYPE")) {
            hasFeatures = value != "COMPONENT";
        } else if (equals > 0 && line.startsWith("POLARITY")) {
            isNegative = value == "NEGATIVE";
        } else if (line.contains('}')) {
            end();
        }
    });
    return m;
}

// A name that leads out of the job belongs to no folder in it.
QString folderOf(const QString& parent, const QString& name) {
    if (name.contains('/') || name.contains('\\') || name == "." || name == "..") return {};
    const QString exact = parent + "/" + name, lower = parent + "/" + name.toLower();
    return QFileInfo(exact).isDir() ? exact : lower;  // folders of a job are in lower case
}

bool readFile(const QString& path, QByteArray* content) {
    QFile file(path);
    if (!openToRead(file)) return false;
    *content = file.readAll();
    return file.error() == QFileDevice::NoError;
}

// The plain file goes before the packed one. A damaged packed file makes lzwText throw, which ends
// the whole job and not just this layer.
bool readFeatures(const QString& path, QByteArray* text) {
    if (readFile(path, text)) return true;
    if (!readFile(path + ".Z", text)) return false;
    *text = lzwText(*text);
    return true;
}

std::vector<QString> namesInJobs() { return namedLayers::namesInFile(odb::convert); }

// Each layer with its number in the design, which that of its row is in a job that is opened.
void chooseLayers(matrix* m, const designAside& aside, errorreport* report) {
    if (aside.type == fileOpenType::open) {
        for (const auto& [row, name] : m->layers) layers::num[row].setName(name);
        return;
    }
    namedLayers inDesign(report, aside.cells, namesInJobs);
    QStringList names;
    for (const auto& [row, name] : m->layers) {
        // A layer named "7" on row 7, or by the standard name of its row, has no name of its own;
        // the last argument of takeNumber says so.
        const bool isStandard = name == QString::number(row) || name == odb::convert(standardLayerName(row));
        inDesign.takeNumber(name, row, !isStandard);
        names << name;
    }
    inDesign.add(names);
    // Only now, when all names are added, does the number in the design replace the row; the
    // readers put their shapes on it.
    for (auto& [number, name] : m->layers) number = inDesign.layerOf(name);
}

void readJob(const QString& fileName, layoutDesign* design, const designAside& aside, errorreport* report) {
    QByteArray text;
    if (!readFile(fileName, &text)) throw fileFailure(odb::tr("Can not open File: %1").arg(fileName));
    // The name must end in "/matrix/matrix": 14 characters go, whatever they are, and
    // "/jobs/a/matrix/matrix" leaves "/jobs/a".
    const QString job = fileName.chopped(int(qstrlen("/matrix/matrix")));
    matrix m = readMatrix(text, report);
    chooseLayers(&m, aside, report);
    loadProgress progress(design, "odb", "%1 records loaded.");
    // By name and layer, as the shapes in a cell lie on a fixed layer: a symbol used on two layers
    // becomes two cells.
    std::map<std::pair<QString, int>, cell*> symbols;
    const ownSymbols symbol = [&](const QString& name, int layer) {
        // A null is kept for a symbol without features too, so that its folder is sought once and
        // not for every pad.
        const auto [place, isNew] = symbols.try_emplace({name, layer}, nullptr);
        const QString folder = isNew ? folderOf(job + "/symbols", name) : QString();
        // Not the outer text: the reader that asks for this symbol is still going through it, and
        // its words point into it.
        QByteArray features;
        if (!folder.isEmpty() && readFeatures(folder + "/features", &features)) {
            place->second = design->addCell(name + "_" + layers::num[layer].getName());
            featureReader reader(place->second, layer, design->databaseunits, report, &progress, {});
            reader.run(features);
        }
        return place->second;
    };
    for (const QString& step : m.steps) {
        cell* target = design->addCell(step);
        const QString folder = folderOf(job + "/steps", step);
        if (!folder.isEmpty() && readFile(folder + "/stephdr", &text) && text.contains("STEP-REPEAT"))
            report->addItem(odb::tr("Repeated steps are left out."), severity::error, step);
        for (const auto& [number, name] : m.layers) {
            const QString layer = folder.isEmpty() ? QString() : folderOf(folder + "/layers", name);
            const QString path = (layer.isEmpty() ? name : layer) + "/features";
            if (layer.isEmpty() || !readFeatures(path, &text)) {
                report->addLoss(odb::tr("Can not open File."), path);
                continue;
            }
            // A new reader for each layer, because symbol numbers and the unit hold for one
            // features file only.
            featureReader reader(target, number, design->databaseunits, report, &progress, symbol);
            reader.run(text);
        }
    }
    progress.tell();
}

}  // namespace

fileResult odb::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of ODB++-File"), tr("Import of ODB++-File"), tr("Update with ODB++-File")));
    return loadCells(&report, design, type, [&](const designAside& aside) {
        if (type == fileOpenType::open) {
            // Set before readJob, whose readers take their scale from the database unit: a
            // nanometre, with 1000 to a user unit. An import keeps the unit of the design and is
            // fitted to it.
            design->userunits = 0.001;
            design->databaseunits = 1e-9;
        }
        readJob(fileName, design, aside, &report);
    });
}
