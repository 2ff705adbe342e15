/*
 * Takes the cells that describe others out of a loaded design, keeps what they say, and makes such
 * a cell again for saving. Each description holds a hash of the cell it speaks of, built from its
 * drawn content, the scale and the layer mapping. When a file is written, the hash is calculated
 * anew, and a difference marks the description as outdated by selecting its reference. The order
 * matters: takeFrom first, then rememberCells once everything is read, then the saving.
 */
#include "fileio/describedCells.h"

#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/loadCells.h"
#include "fileio/savedDescriptions.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QHash>
#include <QSet>

#include <unordered_map>

using fingerprints = std::unordered_map<const cell*, std::size_t>;

// In the file: other programs make a cell anew on the layers that it had there.
static std::size_t fileLayer(element* e) {
    // Without mapping, or for a layer outside the table, the element's own numbers count. A
    // negative mapped datatype means that the element keeps its own.
    const int n = e->layerNum, datatype = e->getDatatype();
    if (!setup::mapsLayers() || !layers::contains(n)) return qHashMulti(0, n, datatype);
    const layer& l = layers::num[n];
    return qHashMulti(0, l.mapToLayer, l.mapToDatatype < 0 ? datatype : l.mapToDatatype);
}

// Of everything that is drawn in a cell and below it.
static std::size_t fingerprint(cell* c, fingerprints& known) {
    // Each cell is calculated once for a map, however often it is placed. The map must not outlive
    // a change of the design, or old sums would be returned.
    if (const auto found = known.find(c); found != known.end()) return found->second;
    std::size_t sum = known[c] = 0;  // which ends a circle
    for (element* e : c->elements()) {
        sum = qHashMulti(sum, e->hash(), fileLayer(e), e->getCap());
        for (QPoint p : e->getPoints()) sum = qHashMulti(sum, p.x(), p.y());
        if (cell* placed = e->depend()) sum = qHashMulti(sum, fingerprint(placed, known));
    }
    return known[c] = sum;
}

// What changes all cells in the file: their size, and whether their layers are mapped.
static std::size_t scaleAndMapping(const layoutDesign& design) {
    return qHashMulti(0, design.databaseunits, setup::gdsMapLayer, setup::oasisMapLayer);
}

bool describedCells::takeFrom(layoutDesign* loaded) {
    QHash<QString, cell*> named;
    QSet<cell*> descriptions;
    // Of several cells with one name, the first in the list is the one found by name.
    for (cell* c : cellWalk(loaded->firstCell))
        if (c->cellName == QLatin1String(describingCell))
            descriptions.insert(c);
        else if (!named.contains(c->cellName))
            named.insert(c->cellName, c);
    for (const cell* c : std::as_const(descriptions)) {
        frame = std::make_shared<cell>();
        frame->describeLike(*c);
        for (element* e : c->elements())  // which may know its cell by the name only
            if (cell* const of = e->depend() ? e->depend() : named.value(e->getName()); of && e->isCellref())
                all.push_back({of, e->getPoints().first(), e->properties, scaleAndMapping(*loaded)});
    }
    // This has to wait until the loop above has read the elements of these cells.
    dropCells(loaded, descriptions);
    return !descriptions.isEmpty();
}

void describedCells::rememberCells() {
    fingerprints now;
    // The field holds the scale and mapping so far, and the content is mixed in here. A second
    // call would mix it in again, and asCell would then take every cell for changed.
    for (description& d : all) d.content = qHashMulti(d.content, fingerprint(d.of, now));
}

void describedCells::passOn(const cell* from, cell* to) {
    // The remembered hash stays, so the description goes on to hold only if the new cell has the
    // same content.
    for (description& d : all)
        if (d.of == from) d.of = to;
}

// Those that hold no longer, since their cell has changed, are selected.
std::unique_ptr<cell> describedCells::asCell(const layoutDesign& design) const {
    if (isEmpty()) return nullptr;
    QSet<const cell*> there;
    // A described cell may have been deleted, so its pointer is looked up among the present cells
    // before it is followed.
    for (const cell* c : cellWalk(design.firstCell)) there.insert(c);
    fingerprints now;
    auto descriptions = std::make_unique<cell>();
    descriptions->describeLike(*frame);
    for (auto d = all.rbegin(); d != all.rend(); ++d)
        if (there.contains(d->of)) {
            cellref* const said = descriptions->addCellref(d->of, d->place);
            said->properties = d->properties;
            // The hash has to be put together in the same order as in takeFrom and rememberCells,
            // or nothing would match.
            said->select = qHashMulti(scaleAndMapping(design), fingerprint(d->of, now)) != d->content;
        }
    return descriptions->firstElement ? std::move(descriptions) : nullptr;
}

static descriptionFormat formatOf(const element* e) {
    // The first property decides: one of the kind without a name marks OASIS. A description
    // without properties counts as GDSII.
    const bool isRecord = !e->properties.isEmpty() && e->properties[0].nameKind() == propertyItem::noName;
    return isRecord ? descriptionFormat::oasis : descriptionFormat::gdsii;
}

// Works on a fresh cell made for this file, so removing references from it leaves the stored
// descriptions as they are. Null means that nothing is left to write.
std::unique_ptr<cell> savedDescriptions(const layoutDesign& design, descriptionFormat format, errorreport* report) {
    std::unique_ptr<cell> descriptions = design.descriptions.asCell(design);
    if (!descriptions) return nullptr;
    const auto text = [](const char* loss) { return QCoreApplication::translate("describedCells", loss); };
    for (element* e : descriptions->elements()) {
        const bool isOfOasis = formatOf(e) == descriptionFormat::oasis;
        if (formatOf(e) != format)
            addNotice(report,
                      isOfOasis
                          ? text(QT_TRANSLATE_NOOP("describedCells", "Only OASIS files keep the properties of cells."))
                          : text(QT_TRANSLATE_NOOP("describedCells", "Only GDSII files keep the parameters of cells.")),
                      e->depend()->cellName);
        // Those of GDSII are parameters only, and the cell isn't made from them any more.
        else if (isOfOasis && e->select)
            addNotice(report, text(QT_TRANSLATE_NOOP("describedCells",
                                                     "Changed cells lose the properties that they had in the file.")));
    }
    // Outdated descriptions and those of the other format go after the loop, which still needs
    // them for its notices.
    deleteIf(descriptions.get(), [format](element* e) { return e->select || formatOf(e) != format; });
    return descriptions->firstElement ? std::move(descriptions) : nullptr;
}
