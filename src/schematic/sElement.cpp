/*
 * Gives schematic elements their shared behaviour: records, moving and measuring, highlighting,
 * and the scales for text and layout. Moving, the box and the record work through vertices(), so
 * an element that hands out its points there gets them without code of its own; with the empty
 * default the loops do nothing. Texts written by putString() must be read by getString(), and
 * those of putSigns() by getSigns() with the same signs, because the pairs treat ampersands
 * differently.
 */
#include "schematic/sElement.h"

#include "database/element.h"
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "layers/layer.h"
#include "layers/layers.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QPainter>
#include <QRegularExpression>

#include <algorithm>

namespace {

// In the order of schematicKind.
constexpr const char* tags[] = {"",     "Arc",    "Circle",  "Wire", "Bus",     "Port",      "Text",
                                "Rect", "Ground", "Polygon", "Line", "Busport", "Component", "LabelWire"};

// A further sign needs its word in the expression of putString() too; otherwise a text that
// contains the word literally would come back as the sign.
constexpr struct {
    char16_t sign;
    QLatin1StringView word;
} escapes[] = {
    {u' ', QLatin1StringView("&sp;")},     {u'<', QLatin1StringView("&lt;")},
    {u'>', QLatin1StringView("&gt;")},     {u'"', QLatin1StringView("&quote;")},
    {u'\'', QLatin1StringView("&rsquo;")}, {u'\n', QLatin1StringView("&newline;")},
};
const QString emptyText = QStringLiteral("&nbsp;");

}  // namespace

// The enum value is the index, so a new kind needs its tag at the same position.
QLatin1StringView sElement::tag(schematicKind kind) { return QLatin1StringView(tags[int(kind)]); }

// An ampersand counts for itself, except where it would begin one of the words.
QString sElement::putString(QString text) {
    // Must run before the signs are replaced, since their words begin with an ampersand
    // themselves: a "<" would become "&lt;" and then "&amp;lt;". A literal "&lt;" does become
    // "&amp;lt;", while "a&b" stays as it is.
    if (text.contains(u'&')) {
        static const QRegularExpression word(QStringLiteral("&(?=(sp|lt|gt|quote|rsquo|newline|nbsp|amp);)"));
        text.replace(word, QStringLiteral("&amp;"));
    }
    for (const auto& escape : escapes) text.replace(QChar(escape.sign), escape.word);
    return text.isEmpty() ? emptyText : text;
}

QString sElement::getString(QString field) {
    if (!field.contains(u'&')) return field;
    // A text that really reads "&nbsp;" was written as "&amp;nbsp;", so this word alone stands for
    // the empty text.
    if (field == emptyText) return QStringLiteral("");
    // The ampersand comes last. "&amp;lt;" holds no "&lt;" at this stage and ends as the literal
    // "&lt;"; the other order would make "<" of it.
    for (const auto& escape : escapes) field.replace(escape.word, QString(QChar(escape.sign)));
    return field.replace(QLatin1StringView("&amp;"), QLatin1StringView("&"));
}

// An ampersand in front of such a word, or of one that is held already.
static QRegularExpression heldSign(QLatin1StringView ampersand, QStringView signs) {
    // For the sign "<" and a plain ampersand the expression is "&(?=(amp;)*(lt;))"; mid(1) drops
    // the word's own ampersand. The lookahead leaves what follows untouched, so a replacement
    // changes one ampersand.
    QStringList words;
    for (const auto& escape : escapes)
        if (signs.contains(escape.sign)) words += escape.word.mid(1);
    return QRegularExpression(ampersand + "(?=(amp;)*(" + words.join(u'|') + "))");
}

QString sElement::putSigns(QString text, QStringView signs) {
    // Adds one level of holding: "&lt;" becomes "&amp;lt;", and "&amp;lt;" becomes "&amp;amp;lt;".
    // Without the second case getSigns() couldn't tell the two apart. It precedes the signs for
    // the same reason as in putString().
    if (text.contains(u'&')) text.replace(heldSign(QLatin1StringView("&"), signs), QStringLiteral("&amp;"));
    for (const auto& escape : escapes)
        if (signs.contains(escape.sign)) text.replace(QChar(escape.sign), escape.word);
    return text;
}

QString sElement::getSigns(QString text, QStringView signs) {
    if (!text.contains(u'&')) return text;
    for (const auto& escape : escapes)
        if (signs.contains(escape.sign)) text.replace(escape.word, QString(QChar(escape.sign)));
    // Takes one level off again, after the signs: "&amp;amp;lt;" gives "&amp;lt;". An "&amp;" that
    // no such word follows stays, as putSigns() didn't make it.
    return text.replace(heldSign(QLatin1StringView("&amp;"), signs), QStringLiteral("&"));
}

// Any colour equal to the wire colour is written as the word, and so takes the wire colour in
// force when it is read.
QString sElement::getColor(QColor color) { return color == setup::wireColor ? QStringLiteral("wire") : color.name(); }

QColor sElement::getColor(const QString& text) { return text == u"wire" ? setup::wireColor : QColor::fromString(text); }

// One vertex at (0, 5) with the fields "wire" and "abc" gives "<Text 0 5 wire abc>" for a text.
// Fields are joined by blanks, so a free text has to pass putString() first.
QString sElement::record(const QStringList& fields) const {
    QString text = QLatin1Char('<') + tag(getKind());
    for (QPoint p : vertices()) text += QStringLiteral(" %1 %2").arg(p.x()).arg(p.y());
    for (const QString& field : fields) text += u' ' + field;
    return text + ">\n";
}

// The fields start with the first x, without the tag. Five fields with two others give one point
// from the first two; the third has no partner. Fewer fields than others give no points, and a
// word that is no number counts as 0.
QList<QPoint> sElement::readPoints(const QStringList& fields, int others) {
    QList<QPoint> points;
    for (qsizetype i = 1; i < fields.size() - others; i += 2) points.append({fields[i - 1].toInt(), fields[i].toInt()});
    return points;
}

// Only widens, so the caller has to start with a box, or with min above max as the chain does.
void sElement::infoMinMax(QPoint* min, QPoint* max) const {
    for (QPoint p : vertices()) {
        *min = QPoint(std::min(min->x(), p.x()), std::min(min->y(), p.y()));
        *max = QPoint(std::max(max->x(), p.x()), std::max(max->y(), p.y()));
    }
}

void sElement::map(const strans& t) {
    for (QPoint& p : vertices()) p = t.matrix.map(p);
}

void sElement::move(QPoint offset) {
    for (QPoint& p : vertices()) p = sum(p, offset);
}

// Points outside stay where they are, so an element that is partly inside gets stretched.
void sElement::moveRect(QRect r, QPoint offset) {
    for (QPoint& p : vertices())
        if (element::pointInRect(p, r)) p += offset;
}

bool sElement::inRect(QRect r) const {
    return std::ranges::any_of(vertices(), [r](QPoint p) { return element::pointInRect(p, r); });
}

// The comparisons are strict: with vertices at x 0 and 10, a p at x 10 isn't between them. The two
// directions are judged separately, over all the points, not segment by segment.
sElement::surroundings sElement::around(std::span<const QPoint> points, QPoint p) {
    surroundings found;
    bool left = false, right = false, below = false, above = false;
    for (QPoint q : points) {
        found.distance = std::min(found.distance, element::distance(p, q));
        left |= q.x() < p.x();
        right |= q.x() > p.x();
        below |= q.y() < p.y();
        above |= q.y() > p.y();
    }
    found.betweenX = left && right;
    found.betweenY = below && above;
    return found;
}

void sElement::paintHighlightMoved(QPainter* painter, strans t, QPoint offset) const {
    t.translate(offset.x(), offset.y());
    paintHighlighted(painter, t);
}

void sElement::paintHighlightMoved(QPainter* painter, strans t, QPoint offset, QRect r) const {
    if (inRect(r)) paintHighlightMoved(painter, t, offset);
}

// Shifts the same points as moveRect() but in a copy, so the element itself stays unchanged. The
// result is an open line without filling.
void sElement::paintStretched(QPainter* painter, const strans& t, QPoint offset, QRect r) const {
    if (!inRect(r)) return;
    pointArray moved;
    for (QPoint p : vertices()) moved.attachPoint(element::pointInRect(p, r) ? p + offset : p);
    setInk(painter, setup::highlightColor, false);
    painter->drawPolyline(element::convert(moved, t));
}

// Without fillToo the brush keeps the colour that its layer gave it; the pen takes the new colour
// either way.
void sElement::setInk(QPainter* painter, QColor color, bool fillToo) {
    painter->setPen(color);
    QBrush brush = layer::getBrush(setup::highlightBrush);
    if (fillToo) brush.setColor(color);
    painter->setBrush(brush);
}

int sElement::textSize(const strans& view) { return truncate(12 * view.getScale()); }

// Characters from U+2E80 on count as 15 units whatever the letter width. With letter 8, two Latin
// letters and one Chinese character take 2 * 8 + 15 = 31.
int sElement::textWidth(QStringView text, int letter) {
    constexpr int wide = 15;
    const int eastAsian = int(std::ranges::count_if(text, [](QChar c) { return c >= QChar(0x2E80); }));
    return letter * (int(text.size()) - eastAsian) + wide * eastAsian;
}

// The two uppermost layers are free for drawings; a table that small has none to spare.
int sElement::wireLayer() { return layers::displayedCount() > 2 ? layers::displayedCount() - 1 : 1; }
// With 10 displayed layers wires get layer 9 and buses 8. With two or fewer the fixed numbers 1
// and 2 still keep them apart.
int sElement::busLayer() { return layers::displayedCount() > 2 ? layers::displayedCount() - 2 : 2; }

// Multiplies in 64 bits, since 300000000 * 10 would already overflow an int before saturate() sees
// it.
QPoint sElement::toLayout(QPoint p) {
    return QPoint(saturate(std::int64_t(p.x()) * 10), saturate(std::int64_t(p.y()) * 10));
}
