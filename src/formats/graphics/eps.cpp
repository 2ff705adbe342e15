/*
 * Writes the shown cell as PostScript, either as a page to print or as a picture to embed; loading
 * is refused with a message. writeDocument works out the scale and the extent, then writes the
 * header, the prolog with its short words, and the cells. writeCells defines cells as procedures,
 * placed ones before those that place them, and puts the elements of the shown cell straight onto
 * the page. The elements rely on the words of the prolog and share the writer's last colour, which
 * has to be forgotten wherever a procedure starts.
 */
#include "formats/graphics/eps.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/fileWrite.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "formats/graphics/letterLine.h"
#include "formats/graphics/paintOrder.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/shownExtent.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>

// PostScript documents, and what each cell and element writes there.

// --- words

void eps::write(const QByteArray& text) const { file->writeByteArray(text); }

void eps::writePoint(QPoint p) const {
    writeInt(p.x());
    writeInt(p.y());
}

void eps::writePolygon(const pointArray& points) {
    for (qsizetype i = 0; i < points.size(); ++i) {
        writePoint(points.at(i));
        writeStr(i ? "L" : "M");
    }
    countRecord();
}

void eps::countRecord() {
    if (++records % 5000 == 0) loadProgress::endWhenAborted();
}

// Short names that are no word of PostScript.
void eps::writeCellname(const QString& key) {
    QByteArray& name = cellNames[key];
    // The new entry is already counted, so the first key gets number 1 and the name "i", the 13th
    // "fb". The number is spelled lowest digit first, with 13 letters for the first place and 36
    // signs for the others, so no two keys share a name. "z" is not among the 13, as the prolog
    // defines it.
    if (name.isEmpty()) {
        int rest = int(cellNames.size());
        name = QByteArray(1, "fijkopqruvwxy"[rest % 13]);
        for (rest /= 13; rest; rest /= 36) name += "abcdefghijklmnopqrstuvwxyz1234567890"[rest % 36];
    }
    write(name);
}

QByteArray eps::escaped(const QString& text) {
    QByteArray result;
    for (char c : text.toLatin1()) {  // with "?" for letters of other alphabets
        // Brackets and backslashes have a meaning inside a PostScript string. Without quint8,
        // letters above 127 could count as negative and turn into blanks.
        if (c == '\\' || c == '(' || c == ')') result += '\\';
        result += quint8(c) < ' ' ? ' ' : c;
    }
    return result;
}

// --- layers

bool eps::saveLayer(int layer) const { return layers::at(layer).isEnabled() && layers::at(layer).visible; }

void eps::setLayerColor(int layer) {
    // Holds only while lastColorLayer matches the colour in the interpreter, hence the resets to
    // -1 in cell::saveEPS. Texts set the colour before their "A", and a placed cell changes it
    // between "A" and "B", so "B" brings back the colour known here.
    if (layer == lastColorLayer) return;
    const auto& record = layers::at(layer);
    for (int part : {record.red(), record.green(), record.blue()}) writeDouble(part / 255.0);
    writeStr("setrgbcolor");
    lastColorLayer = layer;
}

// Ends the path that "N" began: filled where the layer has a style, otherwise only its outline.
void eps::closeShape(int layer) const { writeStr(layers::at(layer).getStyle() ? "z" : "Z"); }

// --- shapes

void box::saveEPS(eps* e) {
    if (!e->saveLayer(layerNum)) return;
    e->setLayerColor(layerNum);
    e->writeStr("N");
    e->writePolygon({rect->topLeft(), rect->bottomLeft(), rect->bottomRight(), rect->topRight()});
    e->closeShape(layerNum);
}
// These counts estimate what an element adds to a procedure, and cell::saveEPS splits cells by
// them. They do not measure the text, so they have to be adapted when saveEPS writes more.
int box::saveEPSCount() { return 135; }

void polygon::saveEPS(eps* e) {
    if (points.isEmpty() || !e->saveLayer(layerNum)) return;
    e->setLayerColor(layerNum);
    e->writeStr("N");
    e->writePolygon(points);
    e->closeShape(layerNum);
}
// Four points give 17 * 4 + 58 = 126. The product is taken in 64 bits and then limited, so that
// many points cannot overflow it.
int polygon::saveEPSCount() { return saturate(17 * std::int64_t(points.size()) + 58); }

void path::saveEPS(eps* e) {
    if (points.isEmpty() || !e->saveLayer(layerNum)) return;
    e->setLayerColor(layerNum);
    // PostScript draws width 0 as the thinnest line of the device; 1 keeps the wire in database
    // units.
    e->writeInt(width ? std::abs(width) : 1);
    e->writeStr("setlinewidth");
    e->writeInt(cap == 1 || cap == 2 ? cap : 0);
    e->writeStr("setlinecap");
    e->writeInt(cap == 1);
    e->writeStr("setlinejoin");
    e->writeStr("N");
    e->writePolygon(points);
    e->writeStr("stroke");
    // Otherwise the outlines that "Z" draws next would be as wide as this wire.
    e->writeStr("0 setlinewidth");
}
int path::saveEPSCount() { return saturate(17 * std::int64_t(points.size()) + 116); }

static bool isPlain(const QString& text) {
    return std::all_of(text.begin(), text.end(), [](QChar c) { return c < QChar(0x7f); });
}

int eps::letterSize(const txt* t) const {
    // A positive width counts as it is, any other has a lower limit: for -20, with a leastLetter
    // of 400 and a magnification of 2, max(20, 200) gives 200, which the placement scales to 400.
    const int size = t->width ? std::abs(t->width) : 30;
    return t->width > 0 ? size : std::max(size, truncate(leastLetter / t->trans->magnification));
}

void txt::saveEPS(eps* e) {
    if (!e->saveLayer(layerNum)) return;
    e->setLayerColor(layerNum);
    e->writeStr("A");
    // The second font is defined only if hasLatinText finds such a text, so both have to judge by
    // isPlain.
    e->writeStr(isPlain(name) ? "(Helvetica) findfont" : "(HelveticaLatin) findfont");
    e->writeInt(e->letterSize(this));
    e->writeStr("scalefont");
    e->writeStr("setfont");
    e->writePlacement(pos, "T", trans->angle, trans->magnification, trans->magnification);
    e->writeStr("N");
    e->writeStr("0 0 M");
    e->writeStr('(' + eps::escaped(name) + ") true charpath");
    e->writeStr("fill");
    e->writeStr("B");
    e->countRecord();
}
int txt::saveEPSCount() { return saturate(std::int64_t(name->size()) + 150); }

// --- references

void eps::writePlacement(QPoint place, const char* translate, double angle, double sx, double sy) const {
    // PostScript applies these to the shape in reverse: scaled first, then turned, moved last.
    // Steps that would change nothing are left out.
    if (!place.isNull()) {
        writePoint(place);
        writeStr(translate);
    }
    if (angle != 0) {
        writeDouble(angle);
        writeStr("rotate");
    }
    if (sx != 1 || sy != 1) {
        writeDouble(sx);
        writeDouble(sy);
        writeStr("S");
    }
}

// The format mirrors before it turns, the design afterwards.
void eps::saveReference(const reference* e, QPoint place, const char* translate) {
    const strans& t = e->trans;
    const double side = t.mirror_x ? -1 : 1;
    writeStr("A");
    writePlacement(place, translate, t.angle * side, t.magnification, t.magnification * side);
    if (e->refCell) {
        // The name alone runs the procedure, so its definition has to come earlier in the
        // document.
        writeCellname(e->refCell->cellName);
        writeStr("");
    }
    writeStr("B");
    countRecord();
}

void cellref::saveEPS(eps* e) { e->saveReference(this, pos, "translate"); }
int cellref::saveEPSCount() { return 64; }

void cellrefArray::saveEPS(eps* e) {
    const double count = double(nx) * ny;
    if (tooManyToFlatten())
        return e->saveReport->addLoss(eps::tr("Array is too large for the file, data lost!"),
                                      refCell ? refCell->cellName : "");
    // An element counts 64, so 1562 of them make 99968, just within the limit of cell::saveEPS. An
    // array is not divided among parts, so a larger one exceeds that limit by itself.
    if (count > 1562)
        e->saveReport->addItem(eps::tr("arrays with more than 1500 elements may cause problems with some tools"),
                               severity::warning, QString::number(count, 'f', 0));
    for (int i = 0; i < nx; ++i)
        for (int j = 0; j < ny; ++j) e->saveReference(this, origin(i, j), "T");
}
int cellrefArray::saveEPSCount() { return saturate(64.0 * nx * ny); }

// --- cells

// As procedures, none of them larger than interpreters take; flat, as what the page shows.
void cell::saveEPS(eps* e, bool flat) {
    constexpr std::int64_t most = 100000;
    e->lastColorLayer = -1;
    const std::vector<element*> order = paintOrder(this);
    std::int64_t size = 0;
    if (!flat)
        for (element* shape : order) size += shape->saveEPSCount();
    const auto begin = [e](const QString& key) {
        e->write("/");
        e->writeCellname(key);
        e->write(" {");
    };
    const auto part = [this](int n) { return cellName + "@~part-mw" + QString::number(n); };
    int parts = 0;
    if (!flat && size <= most) begin(cellName);
    // From here on -1 means no parts, for a flat cell or one that fits as a whole. Otherwise size
    // adds up the current part; the first shape opens one whatever the value, as parts is 0.
    size = size > most ? most : -1;  // of the part that is being written
    for (element* shape : order) {
        if (size >= 0) {
            const int own = shape->saveEPSCount();
            // Three shapes of 60000 become three parts, as two would make 120000. A shape beyond
            // the limit gets a part to itself.
            if (!parts || size + own > most) {
                if (parts) e->writeStr("} def");
                begin(part(++parts));
                e->lastColorLayer = -1;
                size = 0;
            }
            size += own;
        }
        shape->saveEPS(e);
    }
    // The cell becomes a procedure that runs its parts in their order, which keeps the order of
    // painting.
    if (parts) {
        e->writeStr("} def");
        begin(cellName);
        for (int n = 1; n <= parts; ++n) {
            e->writeCellname(part(n));
            e->writeStr("");
        }
    }
    if (!flat) e->writeStr("} def");
    e->lastColorLayer = -1;
}

// --- documents

static bool hasLatinText(layoutDesign* design) {
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements())
            if (e->isText() && !isPlain(e->getName())) return true;
    return false;
}

void eps::writeProlog(layoutDesign* design) const {
    writeStr("%%BeginProlog");
    // The dictionary is closed again below; writeDocument reopens it for the page, so that the
    // procedures of the cells are defined there too.
    for (const char* line :
         {"/maskwerk_dict 256 dict def", "maskwerk_dict begin", "/A {gsave} bind def", "/B {grestore} bind def",
          "/C {setrgbcolor} bind def", "/D {def} def", "/M {moveto} bind def", "/L {lineto} bind def",
          "/T {translate} bind def", "/S {scale} bind def", "/N {newpath} bind def", "/z {closepath fill} bind def",
          "/Z {closepath stroke} bind def"})
        writeStr(line);
    // A copy of Helvetica without its FID entry, which definefont makes anew, in the encoding that
    // fits the Latin-1 bytes from escaped.
    if (hasLatinText(design))
        writeStr(
            "/HelveticaLatin /Helvetica findfont dup length dict begin {1 index /FID ne {def} {pop pop} ifelse} forall "
            "/Encoding ISOLatin1Encoding def currentdict end definefont pop");
    writeStr("end");
    writeStr("%%EndProlog");
}

// Cells that place the current one have no use on its page.
void eps::writeCells(layoutDesign* design) {
    // Other saves set this flag too, cell::saveDXF among them, so it has to be cleared first.
    for (cell* c : cellWalk(design->firstCell)) c->saved = false;
    for (cell* c : cellOrder(design->firstCell)) {
        // The shown cell is not marked as saved, so a cell that places it is passed over, and in
        // turn whatever places that one.
        if (c == design->shownCell() || c->dependNotSaved()) continue;
        c->saveEPS(this, false);
        c->saved = true;
    }
    design->shownCell()->saveEPS(this, true);
}

// Nine decimals, unless too little of the factor would be left.
static QByteArray scaleText(double scale) {
    // As a fixed number, 2.8346e-7 would shrink to 0.000000283.
    const QByteArray number = scale >= 1e-6 ? QByteArray::number(scale, 'f', 9) : QByteArray::number(scale, 'e', 9);
    return number + ' ' + number + " S";
}

void eps::writeDocument(const QString& title, layoutDesign* design, bool isPage) {
    // Points in a database unit: metres to centimetres, to inches, to 72 points each. 1e-9 with an
    // epsScale of 1000 gives about 0.00283.
    const double scale = design->databaseunits * setup::epsScale * 100 / 2.54 * 72;
    QPoint lower = design->shownCell()->minimum(), upper = design->shownCell()->maximum();
    if (lower.x() > upper.x()) lower = upper = QPoint();
    // A fiftieth of the larger side. It has to be known before pictureExtent, whose callback asks
    // letterSize.
    leastLetter = truncate(std::max(double(upper.x()) - lower.x(), double(upper.y()) - lower.y()) / 50);
    const extent all = pictureExtent(design->shownCell(), [this](const txt* t, shownExtent* shown) {
        const strans& place = t->trans;
        if (saveLayer(t->layerNum)) shown->growing.add(letterLine(t, letterSize(t) * place.magnification, place.angle));
    });
    if (!all.isEmpty()) {
        lower = all.lower;
        upper = all.upper;
    }
    const double width = double(upper.x()) - lower.x(), height = double(upper.y()) - lower.y();
    constexpr double perMillimetre = 72 / 25.4;
    if (std::max(width, height) * scale < perMillimetre)
        addNotice(saveReport, tr("The picture has %1 x %2 mm only. Setup > Fileformat > (E)PS can scale it.")
                                  .arg(width * scale / perMillimetre, 0, 'g', 2)
                                  .arg(height * scale / perMillimetre, 0, 'g', 2));
    writeStr(isPage ? "%!PS-Adobe-2.0" : "%!PS-Adobe-3.0 EPSF-3.0");
    writeStr("%%Title: " + escaped(title));
    writeStr(QByteArray("%%Creator: Maskwerk Version ") + setup::buildDate);
    if (!isPage) {
        const double corners[] = {lower.x() * scale, lower.y() * scale, upper.x() * scale, upper.y() * scale};
        // Rounds away from the picture so that the box cuts nothing off: a lower corner at 10.3
        // goes to 10, an upper one at 20.2 to 21.
        const auto outward = [&](int i, double fraction) {
            return (i < 2 ? std::floor(corners[i] / fraction) : std::ceil(corners[i] / fraction)) * fraction;
        };
        write("%%BoundingBox: ");
        for (int i = 0; i < 4; ++i) writeInt(saturate(outward(i, 1)));
        writeStr("");
        write("%%HiResBoundingBox: ");
        for (int i = 0; i < 4; ++i) writeDouble(outward(i, 0.001));
        writeStr("");
    }
    writeStr("%%Pages: 1");
    writeStr("%%EndComments");
    writeProlog(design);
    writeStr("%%Page: 1 1");
    writeStr("maskwerk_dict begin");
    // Before the scale, so this margin is in points, about 1 cm. The move after the scale is in
    // database units and brings the lower corner to the margin. An embedded picture is not moved,
    // as its bounding box states the coordinates as they are.
    if (isPage) writeStr("28.35 28.35 T");
    writeStr(scaleText(scale));
    if (isPage) {
        writePoint(difference(QPoint(), lower));
        writeStr("T");
    }
    writeCells(design);
    writeStr("end");
    if (isPage) writeStr("showpage");
}

// --- files

fileResult eps::save(QString fileName, layoutDesign* design, bool isPage) {
    const QString title = isPage ? tr("Save of PostScript-File") : tr("Save of EPS-File");
    return exportDesign(title, fileName, design, asShown, [&](errorreport& report, fileWrite& file) {
        eps writer;
        writer.saveReport = &report;
        writer.file = &file;
        writer.endOfLine = setup::epsEndOfLine == 1 ? "\n" : "\r\n";
        writer.writeDocument(fileName, design, isPage);
    });
}

fileResult eps::savePS(QString fileName, layoutDesign* design) { return save(fileName, design, true); }
fileResult eps::saveEPS(QString fileName, layoutDesign* design) { return save(fileName, design, false); }

// The type only chooses the title of the report; the design stays untouched.
fileResult eps::load(QString fileName, layoutDesign*, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of EPS-File"), tr("Import of EPS-File"), tr("Update with EPS-File")));
    report.abort(tr("EPS/PS file can not be loaded!"));
    report.showReport();
    return fileResult::failed;
}
