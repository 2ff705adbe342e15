/*
 * Walks a hierarchy depth first and hands out a placed copy of each shape that passes the filter.
 * next steps on from the last find and process searches further: at a reference, enters decides
 * and levelDown saves the current record on the stack; at the end of a list, levelUp takes it back
 * and goes on with the next member of an array or the next element. With a region set, rough boxes
 * are compared before anything is copied. Region, line and layer belong before the first next, as
 * nothing already passed is visited again.
 */
#include "database/elementIterator.h"

#include "database/arrayNodes.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/path.h"
#include "database/reference.h"
#include "geometry/outlineExtent.h"
#include "geometry/placing.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"

namespace {

constexpr double tiny = 1e-12;

bool isIdentity(const affine& m) {
    return std::abs(m.m11 - 1) <= tiny && std::abs(m.m22 - 1) <= tiny && std::abs(m.m12) <= tiny &&
           std::abs(m.m21) <= tiny && std::abs(m.dx) <= tiny && std::abs(m.dy) <= tiny;
}

QRect boxOf(const extent& box) { return rectangle::make(box.lower.x(), box.lower.y(), box.upper.x(), box.upper.y()); }

// Whether the element's box is in a region. Mostly the line of a wire tells, whose outline takes much longer.
template <typename region>
bool isIn(element* e, region holds) {
    // The points can only give an early yes. After a no the outline still has to be asked, because
    // a wide wire can reach a region that its line misses.
    const path* const wire = e->getPath();
    return (wire && !wire->points.isEmpty() && holds(wire->points.dimension())) || holds(boxOf(outlineExtent(*e)));
}

// A placed copy. A box has no mapping of its own and becomes a polygon as soon as it is placed at all.
element* placed(element* e, const strans& trans) {
    const changeMarks::copying isNew;
    if (isIdentity(trans.matrix)) return e->copy();
    element* copy = e->isBox() ? e->convertToPolygon() : e->copy();
    if (copy) copy->map(trans);
    return copy;
}

// A placed box or, turned by an odd angle, a box around it.
QRect roughBox(const QRect& own, const affine& m) {
    // An empty box has to stay empty: mapping its corners would make a real box of it.
    if (own.left() > own.right() || own.bottom() > own.top()) return own;
    QRect box;
    for (int corner = 0; corner < 4; corner++) {
        // Bit 0 of the corner chooses left or right, bit 1 bottom or top. All four are needed,
        // since after a turn any of them can be the outermost.
        const QPoint p = m.map(QPoint(corner & 1 ? own.left() : own.right(), corner & 2 ? own.bottom() : own.top()));
        box = corner == 0 ? QRect(p, p) : rectangle::united(box, QRect(p, p));
    }
    // The mapped corners are whole numbers, so one unit more on each side makes up for rounding.
    // The sums take 64 bits and are saturated, so a box at the end of the int range doesn't wrap
    // around.
    return rectangle::make(saturate(std::int64_t(box.left()) - 1), saturate(std::int64_t(box.bottom()) - 1),
                           saturate(std::int64_t(box.right()) + 1), saturate(std::int64_t(box.top()) + 1));
}

}  // namespace

elementIterator::elementIterator(cell* top, iteratorType kind, int layerOrNode)
    : type(kind), topCell(top), layer(layerOrNode), region(0, 0, 1, 1) {}

elementIterator::elementIterator(const elementIterator& other)
    : type(other.type),
      topCell(other.topCell),
      layer(other.layer),
      level(other.level),
      region(other.region),
      line(other.line),
      firstCall(other.firstCall),
      stack(other.stack) {}

elementIterator::~elementIterator() { clear(); }

// Nobody else knows the copy: what has been found out about cells stays true.
void elementIterator::clear() {
    const changeMarks::copying isOwn;
    delete std::exchange(currentElement, nullptr);
}

void elementIterator::setRegion(QPoint a, QPoint b, bool replace) {
    const QRect wanted = rectangle::between(a, b);
    line.reset();
    const bool fresh = type == iterateLayer || type == iterateAll || type == iterateNode;
    // Each region kind directly follows its plain kind in the enum: iterateAll, 2, becomes
    // iterateAllRegion, 3. Other methods rely on this when they test type & 1, so new kinds must
    // keep the order.
    if (fresh) type = iteratorType(type + 1);
    // The first region replaces the constructor's 0, 0, 1, 1 even without replace; otherwise that
    // square would be searched too.
    region = fresh || replace ? wanted : rectangle::united(region, wanted);
}

void elementIterator::setRegion(QRect corners, bool replace) {
    setRegion(corners.topLeft(), corners.bottomRight(), replace);
}

void elementIterator::setLine(const segment& through) {
    // This has to come first, because setRegion drops the line.
    setRegion(through.from, through.to, true);
    line = through;
}

// Inside a placed cell the new number lasts only until levelUp brings back the saved one.
void elementIterator::setLayer(int layerOrNode) {
    layer = layerOrNode;
    if (type == iterateAll) type = iterateLayer;
    if (type == iterateAllRegion) type = iterateLayerRegion;
}

bool elementIterator::next() {
    clear();
    if (firstCall) {
        firstCall = false;
        level.position = topCell ? topCell->firstElement : nullptr;
    } else if (level.position) {
        // The position still stands on the element handed out last. At the end it is null and the
        // stack empty, so further calls keep returning false.
        level.position = level.position->nextElement;
    }
    return process();
}

static extent extentOf(const QRect& box) { return {rectangle::lower(box), rectangle::upper(box)}; }

bool elementIterator::inRegion(const QRect& box) const {
    // The box around a slanting line covers much that the line itself doesn't come near, hence the
    // second test.
    return rectangle::touches(box, region) && (!line || line->touches(extentOf(box)));
}

bool elementIterator::process() {
    const auto mayReach = [this](const QRect& box) { return inRegion(roughBox(box, level.trans.matrix)); };
    const auto reaches = [this](const QRect& box) { return inRegion(box); };
    while (true) {
        if (!level.position) {
            if (stack.empty()) return false;
            levelUp();
            continue;
        }
        element* e = level.position->thisElement;
        if (!e) {
            level.position = level.position->nextElement;
            continue;
        }
        if (e->isCellrefArray() || e->isCellref()) {
            // When enters agrees to an array, it has also set the first member in level, which
            // levelDown then reads.
            if (enters(e))
                levelDown();
            else
                level.position = level.position->nextElement;
            continue;
        }
        // The element is tested twice: by a rough box before the costly copy, and by the outline
        // of the placed copy, which decides. A copy that fails is deleted at once.
        if (accepts(e) && (!(type & 1) || isIn(e, mayReach))) {
            currentElement = placed(e, level.trans);
            if (currentElement && (!(type & 1) || isIn(currentElement, reaches))) return true;
            clear();
        }
        level.position = level.position->nextElement;
    }
}

bool elementIterator::accepts(element* e) const {
    switch (type) {
        case iterateLayer:
        case iterateLayerRegion:
            return e->layerNum == layer;
        case iterateAll:
        case iterateAllRegion:
            return true;
        case iterateNode:
        case iterateNodeRegion:
            return e->getNode() == layer;
    }
    return false;
}

// Whether the walk goes into a reference, or into some member of an array, which it finds then.
bool elementIterator::enters(element* e) {
    cell* used = e->depend();
    // A cell that is already being walked isn't entered again, or a reference cycle would never
    // end.
    if (!used || !used->firstElement || isOnPath(used)) return false;
    const auto isAway = [&] {
        const extent place = line ? paintedExtent(*e) : outlineExtent(*e);  // the first is quicker, and takes in texts
        return place.isEmpty() || !inRegion(roughBox(boxOf(place), level.trans.matrix));
    };
    if (type & 1 && isAway()) return false;
    const bool nodes = type == iterateNode || type == iterateNodeRegion;
    level.inArray = e->isCellrefArray();
    // A walk by node passes arrays by, and enters a single reference only if the node is connected
    // to one inside it.
    return level.inArray ? !nodes && firstMember() : !nodes || e->connectTo(layer) >= 0;
}

bool elementIterator::isOnPath(cell* c) const {
    return c == topCell || std::any_of(stack.begin(), stack.end(), [c](const classHierachieIterator& above) {
               return above.position->thisElement->depend() == c;
           });
}

// The places of an array, with rows and columns exchanged: the first index runs fastest here.
static lattice rowByRow(element* array) {
    // For 3 columns and 2 rows this gives nx = 2 and ny = 3. So columnsIn yields a range for
    // arrayY, rowsIn one for arrayX, and the members come as (0,0), (1,0), (2,0), (0,1) and so on.
    lattice places = static_cast<reference*>(array)->places();
    std::swap(places.columnStep, places.rowStep);
    std::swap(places.nx, places.ny);
    return places;
}

// Where a member has to stand to reach into a region, as the cell sees it.
static extent originsIn(const extent& region, const affine& place, element* array) {
    const extent seen = placedBox(region, place.inverted());
    const extent member = static_cast<reference*>(array)->instanceExtent();
    // A member reaches the region if its origin lies between the region's lower edge less the
    // member's upper one and the region's upper edge less the member's lower one. For a region
    // from 100 to 200 and a member from -10 to 30 that is 70 to 210, with the slack of 2 68 to
    // 212.
    const auto apart = [](int a, int b, int room) { return saturate(std::int64_t(a) - b + room); };
    return {QPoint(apart(seen.lower.x(), member.upper.x(), -2), apart(seen.lower.y(), member.upper.y(), -2)),
            QPoint(apart(seen.upper.x(), member.lower.x(), 2), apart(seen.upper.y(), member.lower.y(), 2))};
}

bool elementIterator::firstMember() {
    const lattice places = rowByRow(level.position->thisElement);
    lattice::span rows{0, places.nx - 1};
    // With a null step all rows lie on each other and the region can't choose between them, so the
    // whole range stays.
    if (type & 1 && !places.columnStep.isNull())
        rows = places.columnsIn(originsIn(extentOf(region), level.trans.matrix, level.position->thisElement));
    level.arrayY = rows.first;
    level.lastY = rows.last;
    return startRow();
}

bool elementIterator::nextMember() {
    if (level.arrayX++ < level.lastX) return true;
    level.arrayY++;
    return startRow();
}

// Finds the first member worth a visit from the current row on.
bool elementIterator::startRow() {
    const lattice places = rowByRow(level.position->thisElement);
    const bool limited = type & 1 && !places.rowStep.isNull();
    element* const array = level.position->thisElement;
    const affine& place = level.trans.matrix;
    const auto rowOnLine = [&] {
        // The current row alone, as a lattice with a single first index.
        const lattice row{places.at(level.arrayY, 0), places.columnStep, places.rowStep, 1, places.ny};
        return line->within(placedAround(row.around(static_cast<reference*>(array)->instanceExtent()), place));
    };
    extent origins = limited ? originsIn(extentOf(region), place, array) : extent();
    for (; level.arrayY <= level.lastY; level.arrayY++) {
        if (limited && line) {
            // Only the piece of the line within this row counts. A slanting line thus leads to a
            // few members per row instead of all in its box.
            const extent part = rowOnLine();
            if (part.isEmpty()) continue;
            origins = originsIn(part, place, array);
        }
        const lattice::span members = limited ? places.rowsIn(level.arrayY, origins) : lattice::span{0, places.ny - 1};
        level.arrayX = members.first;
        level.lastX = members.last;
        // The span can be empty, with first above last; then the next row is tried.
        if (members.first <= members.last) return true;
    }
    return false;
}

// Enters the reference, or the member of an array, at the current position.
void elementIterator::levelDown() {
    auto* placing = static_cast<reference*>(level.position->thisElement.get());
    // The number is saved before it is translated into the placed cell's own node, and the record
    // is pushed before level changes. levelUp needs both as they were here.
    level.savedLayer = layer;
    if (type == iterateNode || type == iterateNodeRegion) layer = placing->connectTo(layer);
    stack.push_back(level);

    // level still describes the reference here, so the place must be worked out before inArray and
    // position are overwritten.
    const QPoint position = level.inArray ? placing->origin(level.arrayX, level.arrayY) : placing->pos;
    level.trans = placedAt(level.trans, position, placing->trans);
    level.inArray = false;
    level.position = placing->refCell->firstElement;
}

void elementIterator::levelUp() {
    level = stack.back();
    stack.pop_back();
    layer = level.savedLayer;
    // The restored record has the outer cell's trans, so the next member is placed from there and
    // not on top of the last one.
    if (level.inArray && nextMember()) return levelDown();
    level.inArray = false;
    level.position = level.position->nextElement;
}

void elementIterator::toPolygon() {
    if (!currentElement || currentElement->isPolygon()) return;
    if (element* polygon = currentElement->convertToPolygon()) {
        // The polygon is made from the current element, which may therefore be deleted only now.
        // When there is no polygon, the element stays.
        clear();
        currentElement = polygon;
    }
}

void elementIterator::copyElement(cell* target) {
    if (currentElement) target->addElement(currentElement->copy());
}

elementList* elementIterator::getOriginal() { return currentElement ? level.position : nullptr; }
int elementIterator::getLevel() const { return int(stack.size()); }
element* elementIterator::getTopRef() { return stack.empty() ? nullptr : stack.front().position->thisElement; }
elementList* elementIterator::getUpper() { return stack.empty() ? nullptr : stack.back().position; }

QList<elementList*> elementIterator::getPath() const {
    QList<elementList*> path;
    for (const classHierachieIterator& record : stack) path.append(record.position);
    return path;
}

// Goes from the innermost reference outwards and translates the number as long as the node is
// connected. From the first reference where it isn't, that one and all further out are put in
// front of the number: node 4 in member 3 of an array at 1a2b gives 1a2b.3-4. The addresses mean
// something only while these references exist.
QString elementIterator::getNode(const arrayNodes& arrays) {
    int node = currentElement ? currentElement->getNode() : -1;
    if (node < 0) return QStringLiteral("");
    QString place;
    for (auto record = stack.rbegin(); record != stack.rend(); ++record) {
        auto* const placing = static_cast<reference*>(record->position->thisElement.get());
        // Counts along the second index first: with ny = 2, member (1,1) is number 3.
        const std::int64_t member =
            record->inArray ? std::int64_t(record->arrayX) * placing->places().ny + record->arrayY : 0;
        const int outer = !place.isEmpty()  ? -1
                          : record->inArray ? arrays.outside(placing, member, node)
                                            : placing->connectFrom(node);
        if (outer < 0)
            place +=
                QString::number(quintptr(placing), 16) + QLatin1Char('.') + QString::number(member) + QLatin1Char('-');
        else
            node = outer;
    }
    return place + QString::number(node);
}
