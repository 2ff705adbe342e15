/*
 * Gives the readers of a DEF file's sections their common ground: they step through one text,
 * whose position they share, and turn names into cells and layers. Each name is resolved once, and
 * the answer, even a failed one, stays in a hash. The keys of these hashes are views, so the bytes
 * behind the names must outlive this object.
 */
#include "formats/board/defFile.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "formats/board/def.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QBitArray>

defFile::defFile(QByteArrayView content, layoutDesign* design, errorreport* r, fileOpenType type, cellList* others,
                 cell* c)
    : text(content),
      unit(design, r, type, lefDefUnit::parts),
      report(r),
      target(c),
      progress(design, "def", "%1 lines loaded."),
      design(design),
      fileLayers(r, type == fileOpenType::open ? nullptr : others) {
    // The first cell of a name wins. The cell being filled is left out, so that no name in the
    // file resolves to it.
    for (cell* known : cellWalk(others))
        if (known != target && !library.contains(known->cellName)) library.insert(known->cellName, known);
}

void defFile::failCorrupt() { throw fileFailure(def::tr("File corrupt!")); }

// --- names

std::optional<QRect> defFile::outlineOf(const placedCell& macro) const {
    // Outlines that the design knows come first and are in micrometres. Otherwise the extent of
    // the cell on the boundary layer serves; without either there is no box.
    if (const auto known = design->libraryOutlines.constFind(macro.name); known != design->libraryOutlines.constEnd()) {
        const auto at = [this](QPointF p) { return QPoint(unit.fromMicrometres(p.x()), unit.fromMicrometres(p.y())); };
        return QRect(at(known->topLeft()), at(known->bottomRight()));
    }
    const int layer = setup::lefCellBoundaryLayer;
    if (!macro.c || !macro.c->useLayer(layer)) return {};
    return QRect(macro.c->minimumLayer(layer), macro.c->maximumLayer(layer));
}

static std::vector<int> conductorsOf(cell* c) {
    QBitArray used(layers::count);
    c->useLayer(&used);
    std::vector<int> conductors;
    for (int n = 0; n < layers::count; ++n)
        if (used[n] && layers::num[n].getType() == 2) conductors.push_back(n);
    return conductors;
}

// A name that the library lacks is stored too, with a null cell. The reference points into the
// hash, so it is only good until another name is inserted.
const defFile::placedCell& defFile::findCell(QByteArrayView name) {
    const auto known = cells.constFind(name);
    if (known != cells.constEnd()) return *known;
    placedCell found;
    found.name = decodedText(name);
    found.c = library.value(found.name);
    found.outline = outlineOf(found);
    if (found.c) found.conductors = conductorsOf(found.c);
    return *cells.insert(name, found);
}

int defFile::layerOf(QByteArrayView name) {
    const auto known = layerNumbers.constFind(name);
    if (known != layerNumbers.constEnd()) return *known;
    const QString called = decodedText(name);
    int found = fileLayers.existing(called);
    for (int n = 0; found < 0 && n < layers::count; ++n)  // foundries list "met4.drawing - 71/20"
        if (layers::at(n).name.startsWith(called + ".drawing")) found = n;
    // The 0 is stored like a found layer, so an unknown name is reported once and not for each
    // shape on it.
    if (found < 0) report->addItem(def::tr("Unknown layer"), severity::error, called);
    return layerNumbers[name] = std::max(found, 0);
}

// --- statements

void defFile::endStatement() {
    while (inStatement()) text.advance();
    text.accept(";");
}

// After the point (100, 200), "( * 300 )" gives (100, 300). `further` keeps its value when no
// third number follows, so callers preset it.
QPoint defFile::takePoint(QPoint before, int* further) {
    if (!text.accept("(")) failCorrupt();
    const auto coordinate = [this](int old) {
        if (!inStatement()) failCorrupt();
        const QByteArrayView word = text.take();
        return word == "*" ? old : unit.length(word);
    };
    const int x = coordinate(before.x()), y = coordinate(before.y());
    if (further && lefDefText::isNumber(text.word)) *further = unit.length(text.word);
    while (inStatement() && text.word != ")") text.advance();
    if (!text.accept(")")) failCorrupt();
    return {x, y};
}

std::optional<strans> defFile::takeOrientation() {
    static const struct {
        QByteArrayView name;
        int angle;  // counter-clockwise, before the mirror at the x axis
        bool mirrored;
    } orientations[] = {{"N", 0, false},   {"W", 90, false}, {"S", 180, false}, {"E", 270, false},
                        {"FN", 180, true}, {"FS", 0, true},  {"FW", 270, true}, {"FE", 90, true}};
    for (const auto& o : orientations) {
        if (!text.accept(o.name)) continue;
        strans t;
        // The table counts counter-clockwise and rotate() the other way, hence the sign. The turn
        // has to come before the mirror: "FW" takes (3, 1) to (1, -3) and then to (1, 3), while
        // the other order would end at (-1, -3).
        if (o.angle) t.rotate(-o.angle);
        if (o.mirrored) t.setMirror_x();
        return t;
    }
    return {};
}
