/*
 * Keeps lines connected while elements are moved, turned or changed, or while one line is slid. A
 * carrier serves one such change: it records pins, nets and branches, lets the change happen,
 * pairs old pins with new ones by name, and then reshapes the lines whose joints have a new place.
 * Its steps share goes, which leads from old places to new ones; a place without an entry stays.
 * Pieces that no longer fit are gathered in open and led at the end. Places that stay although
 * their pin has gone are gathered in left and get a new connection.
 */
#include "schematic/modes/carry.h"

#include "components/component.h"
#include "database/element.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/componentPlacement.h"
#include "schematic/connection.h"
#include "schematic/connectivity.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/deviceAxes.h"
#include "schematic/modes/openPieces.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/wayAround.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"

#include <QHash>
#include <QSet>

#include <algorithm>
#include <utility>

namespace {

// A place where lines can end on an element, in sheet coordinates. The name pairs it with its
// successor after a change.
struct pin {
    QString name;
    QPoint place;
    bool isBus;
};

// A ground or port counts as one pin without a name, so it pairs with itself. The pins of a device
// are the ports of its symbol that are not global, with names in lower case so that their spelling
// does not matter. Without a symbol there are none.
std::vector<pin> pinsWithNames(const sElement& e) {
    if (e.isGround() || e.isPortOrBusport()) return {{QString(), e.getPoint(), e.isBusport()}};
    std::vector<pin> pins;
    if (!e.isDevice()) return pins;
    const auto& device = static_cast<const componentPlacement&>(e);
    if (const auto picture = device.getSymbol())
        for (const sElement* p : picture->elements())
            if (p->isPortOrBusport() && !p->isGlobal())
                pins.push_back({p->getParameter("name").toLower(), device.onSheet(p->getPoint()), p->isBusport()});
    return pins;
}

bool isOfSheet(const sElement& e) {
    const component* const c = e.isDevice() ? static_cast<const componentPlacement&>(e).comp : nullptr;
    return c && c->isOfSheet();
}

constexpr std::size_t mostByPlace = 4;  // pins of larger components go by their names, as those of blocks do

// Where as many pins have new names as old names have gone, they follow in their order.
void takeNames(const std::vector<pin>& before, std::vector<pin>* now) {
    const auto isIn = [](const std::vector<pin>& pins, const pin& p) {
        return std::ranges::count(pins, p.name, &pin::name) > 0;
    };
    // With a, b, c before and a, x, y now, x becomes b and y becomes c. With a, b before and x, y,
    // z now the counts differ, and nothing is renamed. The pointers hold because the vector keeps
    // its size here.
    std::vector<QString> gone;
    std::vector<pin*> unknown;
    for (const pin& p : before)
        if (!isIn(*now, p)) gone.push_back(p.name);
    for (pin& p : *now)
        if (!isIn(before, p)) unknown.push_back(&p);
    for (std::size_t i = 0; gone.size() == unknown.size() && i < gone.size(); i++) unknown[i]->name = gone[i];
}

// What lies at the place has to be joined anew to where the pin, or the leg that was there, has
// come.
struct parted {
    QPoint place, pin;
    bool isBus;
};

// First, all that stays or goes as a whole comes to its place. Then the pieces between find their ways. Which of them
// the program has led is found out before the change: wayBetween() needs the sheet as it was.
class carrier {
 public:
    carrier(sheet& s, const std::vector<sElement*>& chosen, std::optional<QRect> region, const strans& t)
        : s(s), region(region), t(t), nets(s.nodeAtPoint), open(s) {
        // Lines and labels are no wholes: they follow the places in goes, through moveLine() and
        // takeNamesAlong().
        for (sElement* e : chosen)
            if (!e->isConnection() && !e->isWireLabel()) whole.push_back(e);
    }

    // The change has to alter the elements in place, since their pins are read again through the
    // same pointers. The steps before it build on each other: joints need the counts of
    // findConnections(), and what passes or was led is judged by goes after the held places have
    // been taken out.
    void run(const std::function<void()>& change) {
        for (const sElement* e : whole) {
            before.push_back(pinsWithNames(*e));
            // Just a mark that the place goes; findPins() puts in the target. If the pin has no
            // successor, the entry keeps naming its own place, and what hung there stays unless
            // makeWay() sends it away.
            for (const pin& p : before.back()) goes[p.place] = p.place;
        }
        findConnections();
        leaveWhatIsHeld();
        leaveWhatPasses();
        findLedPieces();
        change();
        for (std::size_t i = 0; i < whole.size(); i++) {
            std::vector<pin>& now = after.emplace_back(pinsWithNames(*whole[i]));
            if (now.size() > mostByPlace || isOfSheet(*whole[i])) takeNames(before[i], &now);
        }
        if (!region && isExchanged()) return;
        findPins();
        // No joint goes, so at most corners can. Their offset is where t takes the origin.
        const bool onlyCorners = region && whole.empty() && goes.isEmpty() && t == strans();
        for (sElement* e : s.elements())
            if (auto* const line = e->isConnection() ? static_cast<connection*>(e) : nullptr)
                onlyCorners ? moveCorners(line, t.matrix.map(QPoint())) : moveLine(line);
        connect();
    }

    // The line itself is changed first. That fills goes and left with the places it has given up,
    // and the other lines then follow through moveLine(). The line is skipped there because it has
    // its new points already.
    void slide(connection* line, QPoint from, QPoint to) {
        findConnections();
        isLoose(s, pinsOf(*line)) ? slideWhole(line, difference(to, from)) : slideLeg(line, from, to);
        placed.push_back(line);
        for (sElement* e : s.elements())
            if (e->isConnection() && e != line) moveLine(static_cast<connection*>(e));
        connect();
    }

 private:
    // The order matters: lines that have shrunk to a point are deleted and leave placed before
    // joinPassingLines() reads it. The nets are found anew after the joining and before the first
    // new connection is made.
    void connect() {
        takeNamesAlong();
        dropEmptyLines();
        open.slant();
        joinPassingLines(s, placed, places);
        if (!open.isEmpty() || !left.empty()) findNets(s);
        for (const auto& [place, pin, isBus] : left) open.connect(place, pin, isBus);
        open.lead();
    }

    struct link {  // a piece of a line, seen from one end
        QPoint direction, other;
        bool isBus;
    };

    bool meetsOtherPin(const pointArray& piece) const;
    bool isChosen(QPoint p) const { return region && element::pointInRect(p, *region); }
    // Hides the free function of this name, which gives an element's rectangle and is therefore
    // called with :: in this class.
    QPoint placeOf(QPoint p) const { return goes.value(p, p); }

    bool isExchanged() const;
    void findPins();
    QPoint beside(const sElement& device, QPoint pin) const;
    void makeWay();
    void findConnections();
    void leaveWhatIsHeld();
    void leaveWhatPasses();
    void findLedPieces();
    std::vector<qsizetype> jointsOf(const pointArray& line) const;
    void moveLine(connection* line);
    void takeNamesAlong();
    void dropEmptyLines();
    bool isHeld(const pointArray& line, qsizetype i) const;
    void leavePoint(connection* line, qsizetype i, QPoint now);
    void slideWhole(connection* line, QPoint offset);
    void slideLeg(connection* line, QPoint from, QPoint to);
    QPoint wayOfLeg(const connection& line, qsizetype first, qsizetype last, QPoint from, QPoint to) const;
    void moveCorners(connection* line, QPoint offset);
    std::vector<pointArray> shapesOf(const pointArray& piece, QPoint from, QPoint to) const;

    sheet& s;
    const std::optional<QRect> region;
    const strans t;
    std::vector<sElement*> whole;
    std::vector<std::vector<pin>> before, after;  // of them
    QHash<QPoint, QPoint> goes;                   // connections, with all that ends there
    std::vector<parted> left;                     // what stays where a pin has gone
    const QHash<QPoint, int> nets;                // as they were
    QSet<QPoint> held;                            // by pins of other devices
    QHash<QPoint, QPoint> passed;                 // by lines that stay, and in which direction
    QHash<QPoint, int> netOfPin;                  // by its new place
    QHash<int, QPoint> pinOfNet;                  // one of them
    QSet<int> netsBefore;                         // of all pins, also of those that are no more
    // How many legs meet at a point: an end counts 1 and a corner 2, so that more than 2 means a
    // branch.
    QHash<QPoint, int> legs;
    QSet<QPoint> pinPlaces, marks;  // of devices, and with those of names
    // Pieces for which shapesOf() offers no old shape.
    QList<pointArray> led;
    // What has a new place or shape, and the points concerned, for joinPassingLines().
    std::vector<sElement*> placed;
    QSet<QPoint> places;
    openPieces open;
};

// Whether the pins of one device are where some were before: they take what lies there. Of many pins, only two may have
// changed their places, as source and drain of a transistor with five.
bool carrier::isExchanged() const {
    // Places are compared whatever their names and order. If source and drain change places, the
    // same places are taken and two pins count as moved: the lines stay, and each of the two pins
    // gets the other's net. Where this is false, lines follow the names through findPins().
    const auto place = [](const pin& p) { return std::pair(p.place, p.isBus); };
    if (whole.size() != 1 || !std::ranges::is_permutation(before[0], after[0], {}, place, place)) return false;
    const auto hasMoved = [&](const pin& p) {
        return std::ranges::none_of(after[0], [&](const pin& q) { return q.name == p.name && q.place == p.place; });
    };
    return !isOfSheet(*whole[0]) && (after[0].size() <= mostByPlace || std::ranges::count_if(before[0], hasMoved) <= 2);
}

// Several pins may have one name. A changed component may lack some.
void carrier::findPins() {
    for (std::size_t i = 0; i < whole.size(); i++) {
        // A copy from which each matched pin is taken out, so that pins with the same name are
        // paired one to one, in their order.
        std::vector<pin> now = after[i];
        const auto isUnder = [symbol = ::placeOf(*whole[i])](QPoint p) { return rectangle::overlaps(symbol, {p, p}); };
        for (const pin& p : before[i]) {
            if (!p.isBus) netsBefore += nets.value(p.place, -1);
            const auto same =
                std::ranges::find_if(now, [&](const pin& q) { return q.name == p.name && q.isBus == p.isBus; });
            if (same == now.end()) continue;
            if (!p.isBus) {
                const int net = nets.value(p.place, -1);
                netOfPin[same->place] = net;
                pinOfNet[net] = same->place;
            }
            const QPoint way = passed.value(p.place);  // null where none does
            // A passing line stays as a rule. But if it runs on beneath the symbol, as that stands
            // after the change, it goes to the pin after all. Otherwise the old place is kept and
            // joined to the pin by a new connection.
            const bool isCovered = !way.isNull() && (isUnder(p.place + way) || isUnder(p.place - way));
            if (isCovered || goes.contains(p.place))
                goes[p.place] = same->place;
            else
                left.push_back({p.place, same->place, p.isBus});
            now.erase(same);
        }
        placed.push_back(whole[i]);
        for (QPoint p : pinsOf(*whole[i])) places += p;
    }
    makeWay();
}

// Outside of a device, straight before a pin, where nothing lies but its net.
QPoint carrier::beside(const sElement& device, QPoint pin) const {
    const QRect symbol = ::placeOf(device);
    // How far a step leads out beyond the symbol's edges; the largest value belongs to the side on
    // which the pin lies. Upwards y grows, so top() is the larger one.
    const auto away = [&](QPoint way) {
        const QPoint p = sum(pin, way);
        return std::max({symbol.left() - p.x(), p.x() - symbol.right(), symbol.bottom() - p.y(), p.y() - symbol.top()});
    };
    const QPoint ways[] = {{-4, 0}, {4, 0}, {0, -4}, {0, 4}}, way = *std::ranges::max_element(ways, {}, away);
    const auto isOwn = [&](const sElement* e) { return nets.value(e->getPoint(), -2) == nets.value(pin, -2); };
    // Tries 16 units before the pin, then 12, then 8, until what lies there is of the net that was
    // at the pin's place. The last choice, 4, is taken without a look.
    int steps = 4;
    while (steps > 1 && !std::ranges::all_of(elementsAt(s, pin + steps * way), isOwn)) steps--;
    return pin + steps * way;
}

// What lies where a pin has come goes to one of its own net. Where it hung on a pin that is no more, it ends before the
// new one.
void carrier::makeWay() {
    for (const auto& [place, net] : netOfPin.asKeyValueRange()) {
        // A place without a net gives -2 and a pin without one was entered with -1, so that two
        // lacking nets are not taken for the same.
        const int there = nets.value(place, -2);
        // Nothing has to give way where the pin's own net lay, where another device has a pin, or
        // where what lies there goes elsewhere already.
        if (there == net || held.contains(place) || placeOf(place) != place) continue;
        // If a pin of net 3 comes to where net 5 lay, what lies there goes to the new place of a
        // pin of net 5.
        if (pinOfNet.contains(there))
            goes[place] = pinOfNet[there];
        else if (goes.contains(place))
            goes[place] = beside(*whole[0], place);
    }
    // What was to stay may have been sent away just now, and the new connection has to begin where
    // it is then.
    for (parted& l : left)
        if (!l.isBus) l.place = placeOf(l.place);
}

// Whether a pin of another net has come to lie on the piece, within a leg or on an inner corner.
// The two ends do not count. Nets that no pin had before the change are passed over, so lines that
// have nothing to do with the moved elements keep their shape.
bool carrier::meetsOtherPin(const pointArray& piece) const {
    const int own = nets.value(piece[0], -2);
    if (!netsBefore.contains(own)) return false;
    for (const auto& [p, net] : netOfPin.asKeyValueRange())
        for (qsizetype i = 1; i < piece.size() && net != own; i++)
            if (connection::isInside(piece[i - 1], piece[i], p) || (i + 1 < piece.size() && piece[i] == p)) return true;
    return false;
}

void carrier::findConnections() {
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        // Two ends that meet give 2, as a plain corner does; an end on another line's corner gives
        // 3.
        for (qsizetype i = 0; i < line.size(); i++) legs[line[i]] += i == 0 || i + 1 == line.size() ? 1 : 2;
        for (const pin& p : e->isConnection() ? std::vector<pin>() : pinsWithNames(*e))
            (e->isDevice() ? pinPlaces : marks) += p.place;
        if (e->isWireLabel()) marks += e->getPoint();
    }
    marks += pinPlaces;
    if (!region) return;
    // A second pass, since jointsOf() needs the counts and marks of all elements. Places of moved
    // pins are in goes already and keep their entries, because their targets come from the pins
    // and not from t.
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        for (qsizetype i : jointsOf(line))
            if (isChosen(line[i]) && !goes.contains(line[i])) goes[line[i]] = t.matrix.map(line[i]);
    }
}

// By the pins of other devices.
void carrier::leaveWhatIsHeld() {
    const QSet<const sElement*> own(whole.begin(), whole.end());
    for (const sElement* e : s.elements())
        if (e->isDevice() && !own.contains(e))
            for (const pin& p : pinsWithNames(*e)) {
                // Even if a moved pin lay there too: findPins() no longer finds the place in goes
                // and records a connection from it to that pin.
                goes.remove(p.place);
                held += p.place;
            }
}

// The ends of lines, and where something hangs on them or branches off.
std::vector<qsizetype> carrier::jointsOf(const pointArray& line) const {
    // Three points with a plain corner give 0 and 2. If another line ends on the corner, it counts
    // 3 and the result is 0, 1, 2. What lies between two joints is a piece, and lines are reshaped
    // piece by piece.
    std::vector<qsizetype> joints;
    for (qsizetype i = 0; i < line.size(); i++)
        if (i == 0 || i + 1 == line.size() || legs[line[i]] > 2 || marks.contains(line[i])) joints.push_back(i);
    return joints;
}

static bool isLevel(const pointArray& line, qsizetype leg) { return line[leg].y() == line[leg + 1].y(); }
// Without corners that are none.
static pointArray cleaned(const pointArray& line) {
    // From (0, 0), (4, 0), (9, 0) the middle point goes. The last test below is for a line that
    // turns back: of (0, 0), (5, 0), (0, 0) a single point remains. In a result without slanted
    // legs, level and upright ones alternate, which shapesOf() relies on.
    pointArray clean;
    for (QPoint p : line) {
        if (!clean.isEmpty() && clean.last() == p) continue;
        const qsizetype n = clean.size();
        const auto isInLine = [&](int (QPoint::*at)() const) {
            return (clean[n - 2].*at)() == (clean[n - 1].*at)() && (clean[n - 1].*at)() == (p.*at)();
        };
        if (n > 1 && (isInLine(&QPoint::x) || isInLine(&QPoint::y))) clean.removeLast();
        if (clean.isEmpty() || clean.last() != p) clean += p;
    }
    return clean;
}

static QPoint directionOf(QPoint a, QPoint b) {
    // From (2, 7) to (9, 7) this gives (1, 0), a step of one unit with which findPins() looks
    // beneath the symbol.
    const auto sign = [](int from, int to) { return (to > from) - (to < from); };
    return {sign(a.x(), b.x()), sign(a.y(), b.y())};
}

// A straight line stays, unless one of the next connections on it goes as well.
void carrier::leaveWhatPasses() {
    QHash<QPoint, std::vector<link>> links;
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        const std::vector<qsizetype> joints = jointsOf(line);
        for (std::size_t k = 1; k < joints.size(); k++) {
            const qsizetype i = joints[k - 1], j = joints[k];
            if (goes.contains(line[i]))
                links[line[i]].push_back({directionOf(line[i], line[i + 1]), line[j], e->isBus()});
            if (goes.contains(line[j]))
                links[line[j]].push_back({directionOf(line[j], line[j - 1]), line[i], e->isBus()});
        }
    }
    const auto isPassed = [&](QPoint p, const std::vector<link>& at) {
        for (const link& a : at)
            for (const link& b : at)
                if (a.isBus == b.isBus && a.direction == -b.direction && !goes.contains(a.other) &&
                    !goes.contains(b.other)) {
                    passed[p] = a.direction;
                    return true;
                }
        return false;
    };
    // A place that stays can make its neighbour stay, hence the repetition. Let P lie on a level
    // line between a fixed end and Q: once Q stays because an upright line passes it, P is passed
    // as well. The loop runs over links, so goes can lose entries meanwhile.
    for (bool isChanged = true; isChanged;) {
        isChanged = false;
        for (const auto& [p, at] : links.asKeyValueRange())
            if (goes.contains(p) && isPassed(p, at)) isChanged = goes.remove(p);
    }
}

// What lies as the program would lead it finds its way anew. Other pieces keep the shapes that they have been given.
void carrier::findLedPieces() {
    for (const sElement* e : s.elements()) {
        const pointArray line = e->isConnection() ? e->getPoints() : pointArray();
        const std::vector<qsizetype> joints = jointsOf(line);
        for (std::size_t k = 1; k < joints.size(); k++) {
            if (goes.contains(line[joints[k - 1]]) == goes.contains(line[joints[k]])) continue;
            const pointArray piece = cleaned(line.mid(joints[k - 1], joints[k] - joints[k - 1] + 1));
            if (piece.size() < 4) continue;
            // Asked from both ends, since the piece does not tell from which one it was led and
            // the ways may differ.
            pointArray back = wayBetween(s, piece.last(), piece.first(), {}, e->isBus());
            std::ranges::reverse(back);
            if (piece == back || piece == wayBetween(s, piece.first(), piece.last(), {}, e->isBus())) led += piece;
        }
    }
}

void carrier::moveLine(connection* line) {
    const pointArray before = line->points;
    const std::vector<qsizetype> joints = jointsOf(before);
    const auto isInTheWay = [&](const pointArray& piece) { return !line->isBus() && meetsOtherPin(piece); };
    const auto hasGone = [&](qsizetype i) { return placeOf(before[i]) != before[i]; };
    // Even a line whose joints stay is reshaped when a pin of another net has come onto it.
    if (std::ranges::none_of(joints, hasGone) && !isInTheWay(before)) return;
    pointArray now{placeOf(before[0])};
    for (std::size_t k = 1; k < joints.size(); k++) {
        const pointArray piece = before.mid(joints[k - 1], joints[k] - joints[k - 1] + 1);
        const QPoint from = placeOf(piece.first()), to = placeOf(piece.last());
        pointArray moved = piece;
        moved.map(t);
        const bool goesWhole =
            goes.contains(piece.first()) && goes.contains(piece.last()) && moved.first() == from && moved.last() == to;
        // Wholly inside the region, the piece is mapped as it is. Its first point ends the new
        // line already, here as in the next case, hence mid(1).
        if (goesWhole && std::ranges::all_of(piece, [this](QPoint p) { return isChosen(p); })) {
            now += moved.mid(1);
        } else if (from == piece.first() && to == piece.last() && !isInTheWay(piece)) {
            now += piece.mid(1);
        } else {
            // For now a single leg stands for the piece, slanted if the ends are not in line, and
            // open gets the shapes that it may take. If both ends have come together, the double
            // point is taken out by dropEmptyLines().
            now += to;
            if (from != to)
                open.add(
                    {line, {from, to}, goesWhole ? std::vector{moved} : shapesOf(piece, from, to), piece.size() == 2});
        }
    }
    line->points = now;
    placed.push_back(line);
    for (qsizetype i : joints)
        if (goes.contains(before[i])) places += goes[before[i]];
}

void carrier::takeNamesAlong() {
    const QSet<const sElement*> own(whole.begin(), whole.end());
    for (sElement* e : s.elements()) {
        const QPoint p = e->getPoint();
        const bool isName = e->isWireLabel() || e->isGround() || e->isPortOrBusport();
        // Those among the moved elements have been placed by the change and would move twice.
        if (!isName || own.contains(e)) continue;
        // A name in the region without a line's point or another device's pin beneath it has
        // nothing to follow, so t moves it. The others go where their place goes, or stay with it.
        const bool isAlone = isChosen(p) && !legs.contains(p) && !held.contains(p);
        if (!goes.contains(p) && !isAlone) continue;
        e->move((isAlone ? t.matrix.map(p) : goes[p]) - p);
        placed.push_back(e);
        places += e->getPoint();
    }
}

// Where both ends have come together.
void carrier::dropEmptyLines() {
    std::erase_if(placed, [this](sElement* e) {
        if (!e->isConnection()) return false;
        // A line with one point left has no length. It is deleted from the sheet and also leaves
        // placed, which must not keep a pointer to it.
        pointArray& line = static_cast<connection*>(e)->points;
        line.erase(std::unique(line.begin(), line.end()), line.end());
        if (line.size() > 1) return false;
        s.deleteElement(e);
        return true;
    });
}

// A straight piece whose ends are no longer in line leaves both in its old direction.
static std::vector<pointArray> steps(bool isUpright, QPoint from, QPoint to) {
    if (from.x() == to.x() || from.y() == to.y()) return {{from, to}};
    std::vector<pointArray> ways;
    // A level piece from (0, 0) to (80, 16) gets its upright leg at x = 40, or else at 20 or 60.
    // The first way is (0, 0), (40, 0), (40, 16), (80, 16).
    const QPoint half = middle(from, to);
    for (const QPoint p : {half, middle(from, half), middle(half, to)})
        ways.push_back(isUpright ? pointArray{from, {from.x(), p.y()}, {to.x(), p.y()}, to}
                                 : pointArray{from, {p.x(), from.y()}, {p.x(), to.y()}, to});
    return ways;
}

// The old corners between new ends: the outer ones come into line with these. Legs of which both ends go do so, too,
// and the next ones stay, or else go as well.
std::vector<pointArray> carrier::shapesOf(const pointArray& piece, QPoint from, QPoint to) const {
    const pointArray old = cleaned(piece);
    const qsizetype last = old.size() - 1;
    // No shapes are offered where the old corners are of no use: after a quarter turn, for
    // instance, level legs would have to be upright.
    if (last < 1 || isSlanted(old) || led.contains(old) || t.getAngle() == 90 || t.getAngle() == 270) return {};
    if (last == 1) return steps(!isLevel(old, 0), from, to);
    const auto hasGone = [&](qsizetype i) {
        return i == 0 ? goes.contains(old[0]) : i == last ? goes.contains(old[last]) : isChosen(old[i]);
    };
    std::vector<pointArray> ways;
    // The first way takes along legs of which both ends go, the second also those with one such
    // end.
    for (const int fewest : {2, 1}) {
        std::vector<int> places;
        // Each leg is reduced to one number, y for a level leg and x for an upright one, and a
        // corner takes its coordinates from the two legs that meet there. If the end of (0, 0),
        // (10, 0), (10, 20), (30, 20) goes to (30, 24) and no corner is chosen, the numbers are 0,
        // 10, 24 and the corners (10, 0) and (10, 24).
        for (qsizetype leg = 0; leg < last; leg++) {
            const bool moves = hasGone(leg) + hasGone(leg + 1) >= fewest;
            const QPoint p = leg == 0 ? from : leg == last - 1 ? to : moves ? t.matrix.map(old[leg]) : old[leg];
            places.push_back(isLevel(old, leg) ? p.y() : p.x());
        }
        pointArray way{from};
        for (qsizetype i = 1; i < last; i++)
            way += isLevel(old, i) ? QPoint(places[i - 1], places[i]) : QPoint(places[i], places[i - 1]);
        way += to;
        ways.push_back(cleaned(way));
    }
    return ways;
}

// Where the points of a line go when some are moved: level legs go up and down, upright ones to the sides.
static pointArray slid(const pointArray& line, const std::function<bool(qsizetype)>& isMoved, QPoint offset) {
    const qsizetype last = line.size() - 1;
    const auto isUpright = [&](qsizetype leg) { return line[leg].x() == line[leg + 1].x(); };
    const auto isInLine = [&](qsizetype leg) {
        return isUpright(leg) ? isUpright(leg - 1) : isLevel(line, leg) && isLevel(line, leg - 1);
    };
    std::vector<bool> moves;
    for (qsizetype leg = 0; leg < last; leg++) moves.push_back(isMoved(leg) || isMoved(leg + 1));
    // Once forwards and once back, so that a moving leg takes along the whole straight run to
    // which it belongs. Otherwise the run would break at a vertex within it.
    for (qsizetype leg = 1; leg < last; leg++)
        if (isInLine(leg) && moves[leg - 1]) moves[leg] = true;
    for (qsizetype leg = last - 1; leg > 0; leg--)
        if (isInLine(leg) && moves[leg]) moves[leg - 1] = true;
    pointArray now = line;
    for (qsizetype i = 0; i <= last; i++) {
        // A point takes from each moving leg beside it just the shift across that leg; a slanted
        // one gives both. With all points of (0, 0), (10, 0), (10, 20) moved by (4, 8), the result
        // is (0, 8), (14, 8), (14, 20).
        bool aside = false, up = false;
        for (qsizetype leg = std::max<qsizetype>(i - 1, 0); leg <= std::min(i, last - 1); leg++) {
            aside = aside || (moves[leg] && !isLevel(line, leg));
            up = up || (moves[leg] && !isUpright(leg));
        }
        now[i] = sum(line[i], {aside ? offset.x() : 0, up ? offset.y() : 0});
    }
    return now;
}

// A wire that ends inside of the line goes along.
bool carrier::isHeld(const pointArray& line, qsizetype i) const {
    // The line itself counts 1 at its end and 2 inside. Inside, one more leg is allowed, that of
    // the wire which goes along; with 4 or more, as where another line has a corner, the place is
    // held.
    return legs[line[i]] > (i == 0 || i + 1 == line.size() ? 1 : 3) || pinPlaces.contains(line[i]);
}

void carrier::leavePoint(connection* line, qsizetype i, QPoint now) {
    // The old point is read from the line, so this has to come before the line gets its new
    // points. A held place stays and is joined to the new one later; otherwise what ends there
    // follows through goes.
    const QPoint p = line->points[i];
    if (isHeld(line->points, i))
        left.push_back({p, now, line->isBus()});
    else
        goes[p] = now;
    places += now;
}

void carrier::slideWhole(connection* line, QPoint offset) {
    const auto all = [](qsizetype) { return true; };
    pointArray next = slid(line->points, all, offset);
    // slid() moves the ends just across their legs, but a loose line keeps its length, so both get
    // the full offset.
    next.first() = sum(line->points.first(), offset);
    next.last() = sum(line->points.last(), offset);
    for (qsizetype i = 0; i < next.size(); i++) leavePoint(line, i, next[i]);
    line->points = next;
}

// The nearest one, with those that continue it: its first and its last point.
static std::pair<qsizetype, qsizetype> legNear(const connection& line, QPoint place) {
    const pointArray& points = line.points;
    qsizetype first = 0;
    line.distanceFrom(place, &first);
    qsizetype last = first + 1;
    // Slanted legs have no continuation, not even in another slanted one.
    const auto continues = [&](qsizetype leg) {
        return !isSlanted(points.mid(first, 2)) && !isSlanted(points.mid(leg, 2)) &&
               isLevel(points, leg) == isLevel(points, first);
    };
    while (first > 0 && continues(first - 1)) first--;
    while (last + 1 < points.size() && continues(last)) last++;
    return {first, last};
}

// Aside, to the pointer. Close to a pin at its end, or to the next leg but one, it comes into line with that.
QPoint carrier::wayOfLeg(const connection& line, qsizetype first, qsizetype last, QPoint from, QPoint to) const {
    const pointArray& points = line.points;
    const QPoint a = points[first], b = points[last];
    if (a.x() != b.x() && a.y() != b.y()) return difference(to, from);
    const auto aside = [&](QPoint p) { return a.y() == b.y() ? QPoint(0, p.y() - a.y()) : QPoint(p.x() - a.x(), 0); };
    const QPoint pointer = aside(to);
    // At an end of the line the neighbour is the leg's own end, which gives a null way: close to
    // its old place the leg stays in line with the pin, and slideLeg() does nothing.
    std::vector<QPoint> ways{aside(points[std::max<qsizetype>(first - 1, 0)]),
                             aside(points[std::min(last + 1, points.size() - 1)])};
    const auto distance = [&](QPoint way) { return difference(way, pointer).manhattanLength(); };
    std::ranges::stable_sort(ways, {}, distance);
    // The nearer one is tried first. For a level leg at y = 0 with the neighbours at 12 and 40 and
    // the pointer at 13, that is 12, at a distance of 1. If it is too far or not free, the other
    // is tried, and then the leg goes to the pointer.
    for (QPoint way : ways)
        if (distance(way) < connectionReach && isFree(s, a, b, {sum(a, way), sum(b, way)}, line.isBus())) return way;
    return pointer;
}

// The legs beside it become longer or shorter. Where they get a new piece, that may have to lead round something.
void carrier::slideLeg(connection* line, QPoint from, QPoint to) {
    const pointArray before = line->points;
    const auto [first, last] = legNear(*line, from);
    const QPoint way = wayOfLeg(*line, first, last, from, to);
    if (way.isNull()) return;

    // From the corner's old place on, or from the next one, behind which it lies now.
    const auto newPiece = [&](QPoint p, qsizetype next) -> std::optional<QPoint> {
        // Let the corner lie at y = 10 and the next point at 0 on an upright leg. Moved to 16, the
        // corner needs a new piece from 10 on. Moved to 4, the leg just gets shorter. Moved to -5,
        // the piece begins at 0. An end of the line needs one only if something holds it there.
        const QPoint now = sum(p, way), other = before.value(next);
        if (next < 0) return isHeld(before, 0) ? std::optional(p) : std::nullopt;
        if (next == before.size()) return isHeld(before, next - 1) ? std::optional(p) : std::nullopt;
        if (connection::isInside(other, now, p)) return p;
        return now == other || connection::isInside(other, p, now) ? std::nullopt : std::optional(other);
    };
    const auto ahead = newPiece(before[first], first - 1), behind = newPiece(before[last], last + 1);
    pointArray head = before.mid(0, first), leg, tail = before.mid(last + 1);
    if (ahead == before[first]) head += *ahead;
    if (behind == before[last]) tail.prepend(*behind);
    for (qsizetype i = first; i <= last; i++) {
        leg += sum(before[i], way);
        places += leg.last();
        // A corner that remains in head or tail keeps what hangs on it. The others are given up,
        // and what ends there follows or is joined again.
        if (!head.endsWith(before[i]) && !tail.startsWith(before[i])) leavePoint(line, i, leg.last());
    }
    if (ahead) open.add({line, {*ahead, leg.first()}, {{*ahead, leg.first()}}});
    if (behind) open.add({line, {leg.last(), *behind}, {{leg.last(), *behind}}});

    // A corner is none when both legs have come into line, unless something hangs there.
    const auto isFree = [this](QPoint p) { return legs[p] == 2 && !marks.contains(p); };
    // The leg has come level with the one before the last, so the same point ends head and begins
    // leg, and both copies go. Where something hangs there, one copy must stay as a vertex;
    // dropEmptyLines() takes out the other.
    if (head.size() > 1 && head.last() == leg.first() && isFree(head.last()) && isFree(before[first])) {
        head.removeLast();
        leg.removeFirst();
    }
    if (tail.size() > 1 && tail.first() == leg.last() && isFree(tail.first()) && isFree(before[last])) {
        tail.removeFirst();
        leg.removeLast();
    }
    line->points = head + leg + tail;
}

// Corners in the region go where their legs stay free.
void carrier::moveCorners(connection* line, QPoint offset) {
    const pointArray before = line->points;
    const std::vector<qsizetype> joints = jointsOf(before);
    pointArray next = before.mid(0, 1);
    for (std::size_t k = 1; k < joints.size(); k++) {
        const qsizetype first = joints[k - 1], last = joints[k];
        const pointArray piece = before.mid(first, last - first + 1);
        // The ends of a piece are joints and stay.
        const auto isMoved = [&](qsizetype i) { return i > 0 && i < last - first && isChosen(piece[i]); };
        const pointArray now = slid(piece, isMoved, offset);
        // slid() may shift the ends too, so the old ones are put back around its result. If the
        // corner of (0, 0), (10, 0), (10, 20) moves by (4, 8), the way is (0, 0), (0, 8), (14, 8),
        // (14, 20), (10, 20).
        const pointArray way = cleaned(pointArray{piece.first()} + now + pointArray{piece.last()});
        const bool isBetter = now != piece && isFree(s, piece.first(), piece.last(), way, line->isBus());
        next += (isBetter ? way : piece).mid(1);
    }
    line->points = next;
}

}  // namespace

void turnWithName(sElement& e, const strans& t) {
    auto* const device = e.isDevice() ? static_cast<componentPlacement*>(&e) : nullptr;
    // Has to be asked before the mapping, after which the usual place may be another one. A name
    // that has been put elsewhere keeps the offset that map() leaves.
    const bool isUsual = device && device->labelOffset == device->usualLabelOffset();
    e.map(t);
    if (isUsual) device->labelOffset = device->usualLabelOffset();
}

// Without a region, lines just follow the pins of the chosen elements. With one, joints and whole
// pieces within it are mapped by t as well.
void carry(sheet& s, const std::vector<sElement*>& chosen, const strans& t, std::optional<QRect> region) {
    carrier(s, chosen, region, t).run([&] {
        for (sElement* e : chosen)
            if (!e->isConnection() && !e->isWireLabel()) turnWithName(*e, t);
    });
}

// For a change other than a move: where the pins go is learned from their names before and after
// it. The device has to remain the same object.
void carry(sheet& s, sElement* device, const std::function<void()>& change) {
    carrier(s, {device}, {}, {}).run(change);
}

void slide(sheet& s, connection* line, QPoint from, QPoint to) { carrier(s, {}, {}, {}).slide(line, from, to); }

bool isLoose(const sheet& s, const pointArray& points) {
    // Counts how often the points are met by lines and devices, the line to which they belong
    // included. Its two ends give 2 by themselves; a pin or another line on one of them gives 3,
    // and the line is not loose. Other elements, such as labels, do not count.
    qsizetype met = 0;
    for (const sElement* e : s.elements())
        for (QPoint p : e->isConnection() || e->isDevice() ? connectionPoints(*e) : pointArray())
            met += points.count(p);
    return met == points.size();
}
