/*
 * Draws the wires of nets into the target cell as paths, swept polygons, boxes and vias. take()
 * walks through one statement: a plus or NEW finishes the wire so far, beginWire() reads layer and
 * width of the next, and takeWireWord() collects points until finishWire() draws them. A via
 * splits the wire, because the points collected are drawn on one layer. Rules and styles are
 * looked up by name while a net is read, so their statements have to be taken before it.
 */
#include "formats/board/defWiring.h"

#include "database/cell.h"
#include "database/element.h"
#include "formats/board/def.h"
#include "formats/board/routingRules.h"
#include "formats/board/sweptOutline.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>
#include <vector>

// --- rules and styles

void defWiring::defineRule(QByteArrayView name) {
    // A second rule of the same name replaces the first. Each WIDTH belongs to the LAYER before
    // it.
    widths& rule = rules[name];
    rule.clear();
    int layer = 0;
    while (file->inStatement()) {
        if (text.accept("LAYER")) {
            layer = file->layerOf(text.take());
        } else if (text.accept("WIDTH")) {
            rule[layer] = file->unit.length(text.take());
        } else {
            text.advance();
        }
    }
    file->endStatement();
}

void defWiring::defineStyle() {
    text.accept("STYLE");
    const QByteArrayView number = text.take();
    pointArray outline;
    while (text.word == "(") outline.append(file->takePoint(outline.isEmpty() ? QPoint() : outline.last()));
    // The number stays text, as the wires name their style by the same word.
    styles[number] = outline;
    file->endStatement();
}

// The block defines it, or the library has.
void defWiring::useRule(QByteArrayView name) {
    if (!rules.contains(name)) {
        // This creates the entry even if the library knows nothing, so an unknown rule is reported
        // once. It stays empty, and width() then falls back to the layer.
        widths& inLibrary = rules[name];
        const QHash<int, double> known = routingRules::widths(decodedText(name));
        for (auto w = known.begin(); w != known.end(); ++w) inLibrary[w.key()] = file->unit.fromMicrometres(w.value());
        if (known.isEmpty())
            file->report->addItem(def::tr("Unknown routing rule, wires have the width of their layer."),
                                  severity::error, decodedText(name));
    }
    rule = rules.value(name);
}

// --- nets

void defWiring::take(bool specialNet) {
    isSpecial = specialNet;
    // The net before must not leave its rule or its last point behind. What comes before the first
    // wire, such as the pins of the net, is passed over while `inWire` is false.
    netRule = {};
    inWire = false;
    restartAt({0, 0});
    while (file->inStatement()) {
        if (text.accept("+")) {
            finishWire();
            takeClause();
        } else if (text.accept("NEW")) {
            finishWire();
            // A "*" in the first point of a new wire doesn't refer to the wire before.
            current = {0, 0};
            beginWire();
            file->progress.countTo(text.lines);
        } else if (inWire) {
            takeWireWord();
        } else {
            text.advance();
        }
    }
    finishWire();
    file->endStatement();
}

void defWiring::takeClause() {
    if (text.atEnd()) return;
    const QByteArrayView keyword = text.take();
    const bool isShielding = keyword == "SHIELD";
    if (isShielding || keyword == "ROUTED" || keyword == "FIXED" || keyword == "COVER" || keyword == "NOSHIELD") {
        // The name of the shielded net stands before the layer.
        if (isShielding) text.advance();
        inWire = false;
        if (text.word != "+" && file->inStatement()) beginWire();
    } else if (keyword == "STYLE") {
        // `inWire` stays as it is here, and so do layer and width: in "+ ROUTED met4 480 + SHAPE
        // STRIPE ( 0 0 ) ( 900 0 )" the points behind the second plus still belong to the wire.
        styleName = text.take();
    } else if (keyword == "SHAPE" || keyword == "MASK") {  // say nothing about the place of the wire
        text.advance();
    } else if (keyword == "RECT" || keyword == "POLYGON") {
        takeShape(keyword);
    } else if (keyword == "VIA") {
        takePlacedVias();
    } else {
        // Other clauses end the wire, and take() passes over their values. A NONDEFAULTRULE is
        // also kept for the net, because beginWire() starts each wire with `netRule`; wires
        // already drawn keep their width.
        inWire = false;
        if (keyword != "NONDEFAULTRULE") return;
        useRule(text.take());
        netRule = rule;
    }
}

void defWiring::takeShape(QByteArrayView kind) {
    // The shape has a layer of its own, and that of the wire is left alone. With too few corners
    // nothing is drawn.
    const int on = file->layerOf(text.take());
    pointArray corners;
    while (text.word == "(") {
        current = file->takePoint(current);
        corners.append(current);
    }
    if (kind == "RECT" && corners.size() > 1) file->target->addBox(QRect(corners[0], corners[1]), on);
    if (kind == "POLYGON" && corners.size() > 2) file->target->addPolygon(corners, on);
}

void defWiring::takePlacedVias() {
    const QByteArrayView name = text.take();
    const defVias::via* via = vias->find(name);
    if (!via) file->report->addItem(def::tr("Unknown via"), severity::error, decodedText(name));
    const strans orientation = file->takeOrientation().value_or(strans());
    // The points are taken even for an unknown via, so that `current` stays right for a "*" that
    // follows.
    while (text.word == "(") {
        current = file->takePoint(current);
        if (via) vias->place(*via, {current}, orientation);
    }
}

// --- wires

void defWiring::restartAt(QPoint p) {
    current = p;
    points.clear();
    firstReach = lastReach = -1;
}

void defWiring::beginWire() {
    if (!file->inStatement()) defFile::failCorrupt();
    layer = file->layerOf(text.take());
    // "met4 480 ( 0 0 )" has a width of its own, "met4 ( 0 0 )" leaves it to the rule or the
    // layer.
    ownWidth = lefDefText::isNumber(text.word) ? file->unit.length(text.take()) : -1;
    rule = netRule;
    styleName = {};
    inWire = true;
}

void defWiring::takeWireWord() {
    if (text.word == "(") return takePoint();
    const QByteArrayView word = text.take();
    if (word == "MASK") {
        text.advance();
    } else if (word == "STYLE") {
        styleName = text.take();
    } else if (word == "TAPER") {
        // Only this wire drops the rule; `netRule` brings it back for the next.
        rule = {};
    } else if (word == "TAPERRULE") {
        useRule(text.take());
    } else if (word == "VIRTUAL") {
        // The piece so far is drawn first; then the wire starts anew at the point, and nothing is
        // drawn over the gap.
        finishWire();
        restartAt(file->takePoint(current));
        points.append(current);
    } else if (word == "RECT") {  // "( x1 y1 x2 y2 )" from the current point
        if (!text.accept("(")) defFile::failCorrupt();
        int side[4] = {};
        for (int& s : side) s = file->inStatement() ? file->unit.length(text.take()) : 0;
        if (!text.accept(")")) defFile::failCorrupt();
        file->target->addBox(QRect(sum(current, {side[0], side[1]}), sum(current, {side[2], side[3]})), layer);
    } else if (const defVias::via* via = vias->find(word)) {
        takeVia(*via);
    } else {
        file->report->addItem(def::tr("Unknown via"), severity::error, decodedText(word));
    }
}

void defWiring::takePoint() {
    // It stays -1 unless the point has a third number. The first point sets the reach of the
    // beginning; each later one overwrites that of the end, so the last point decides.
    int reach = -1;
    current = file->takePoint(current, &reach);
    points.append(current);
    (points.size() == 1 ? firstReach : lastReach) = reach;
}

// The wire goes on behind the via on the other of its layers.
void defWiring::takeVia(const defVias::via& via) {
    // This has to come before `layer` changes, since the points so far are drawn on the layer in
    // front of the via.
    finishWire();
    defVias::places where{current};
    const strans orientation = file->takeOrientation().value_or(strans());
    if (text.accept("DO")) {  // columns BY rows STEP x y
        where.columns = std::max(integerIn(text.take()), 1);
        text.accept("BY");
        where.rows = std::max(integerIn(text.take()), 1);
        text.accept("STEP");
        // x gets a statement of its own because the order in which function arguments are
        // evaluated isn't fixed, and both calls take the next word.
        const int x = file->unit.length(text.take());
        where.step = QPoint(x, file->unit.length(text.take()));
    }
    vias->place(via, where, orientation);
    // With conductors {met2, met1} a wire on met1 goes on at met2, and one on met2 at met1. If the
    // via has no other conductor, the layer stays.
    const auto other = std::find_if(via.conductors.begin(), via.conductors.end(), [&](int n) { return n != layer; });
    if (other != via.conductors.end()) layer = *other;
    restartAt(current);
    points.append(current);
}

// --- drawing

int defWiring::width() const {
    // The width in the wire itself goes before that of the rule, and that before the one of the
    // layer.
    if (ownWidth >= 0) return ownWidth;
    if (const auto inRule = rule.constFind(layer); inRule != rule.constEnd()) return *inRule;
    const ::layer& record = layers::at(layer);
    return record.getType() == 2 ? record.getTypeParameter(1) : setup::defaultPathWidth;
}

// Moves the end of an upright or level line away from the point before it.
static QPoint extended(QPoint end, QPoint before, int reach) {
    const auto sign = [](int a, int b) { return (a > b) - (a < b); };
    // With a reach of 50, the end (100, 0) of a line from (0, 0) moves to (150, 0).
    return sum(end, {sign(end.x(), before.x()) * reach, sign(end.y(), before.y()) * reach});
}

// Slanted wires end in an octagon.
static pointArray octagon(int width) {
    // The corner is rounded up: a width of 100 gives 50 and ceil(20.7) = 21.
    const int far = width / 2, near = int(std::ceil(width / 2.0 * std::tan(std::numbers::pi / 8)));
    return {{far, near},   {near, far},   {-near, far}, {-far, near},
            {-far, -near}, {-near, -far}, {near, -far}, {far, -near}};
}

// The wires of ordinary nets reach half their width beyond their ends, those of special nets end there.
void defWiring::finishWire() {
    // Fewer than two points draw nothing, so finishing twice or right behind a via does no harm.
    const qsizetype last = points.size() - 1;
    const int usual = isSpecial ? 0 : width() / 2;
    const pointArray style = styles.value(styleName);
    const auto isStraight = [&](qsizetype i) {
        return style.isEmpty() && (points[i - 1].x() == points[i].x() || points[i - 1].y() == points[i].y());
    };
    // Straight pieces in a row become one path, slanted or styled ones a polygon each. (0, 0),
    // (100, 0), (100, 100), (150, 150) gives a path of the first three points and an octagon swept
    // over the last piece.
    for (qsizetype from = 0, to = 1; from < last; from = to++) {
        if (!isStraight(to)) {
            const pointArray outline = style.isEmpty() ? octagon(width()) : style;
            file->target->addPolygon(sweptOutline(outline, points[from], points[to]), layer);
            continue;
        }
        while (to < last && isStraight(to + 1)) ++to;
        // Only the true ends of the wire reach further; where a path meets a polygon, the reach is
        // 0.
        const int begin = firstReach < 0 ? usual : firstReach, end = lastReach < 0 ? usual : lastReach;
        drawStraight(points.mid(from, to - from + 1), from ? 0 : begin, to < last ? 0 : end);
    }
    restartAt(current);
}

void defWiring::drawStraight(pointArray line, int begin, int end) {
    const int w = width();
    // Repeated points would leave extended() without a direction.
    line.erase(std::unique(line.begin(), line.end()), line.end());
    if (line.size() == 1) {  // a wire that leads nowhere
        const QPoint reach(begin, w / 2);
        if (begin > 0) file->target->addBox(QRect(difference(line[0], reach), sum(line[0], reach)), layer);
        return;
    }
    // If both ends reach half the width, the points stay and cap 2 covers the reach. Otherwise the
    // points themselves are moved, each end by its own reach, and the cap is 0.
    const bool isSquare = begin == w / 2 && end == begin;
    if (!isSquare) {
        line[0] = extended(line[0], line[1], begin);
        // In a line of two points the one before the end has already moved, but away from it, so
        // the direction is still right.
        line[line.size() - 1] = extended(line.last(), line[line.size() - 2], end);
    }
    file->target->addPath(line, layer, w)->setCap(isSquare ? 2 : 0);
}
