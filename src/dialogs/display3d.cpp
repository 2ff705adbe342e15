/*
 * Draws layers to scale as bands, the current one at the left and the others in columns, and turns
 * mouse positions back into levels. After clear(), layers come in through setCurrent() and
 * addLayer(), which widen the range of levels shown. Painting derives scale, offset and column
 * width from that range, and the mouse handlers use the values of the latest painting.
 */
#include "dialogs/display3d.h"

#include "geometry/rounding.h"

#include <QMouseEvent>
#include <QPainter>

// Tracking delivers moves without a button too; mouseMoveEvent() ends a drag on these, as the
// release handler does nothing.
display3d::display3d(QWidget* parent) : QWidget(parent) { setMouseTracking(true); }

void display3d::clear() {
    stack.clear();
    columns = lowestLevel = highestLevel = 0;
    update();
}

void display3d::include(int bottom, int top) {
    lowestLevel = std::min(lowestLevel, bottom);
    highestLevel = std::max(highestLevel, top);
}

void display3d::setCurrent(int bottom, int thickness, const QBrush& fill, const QString& name) {
    level = bottom;
    levelUpper = saturatedSum(bottom, thickness);
    brush = fill;
    label = name;
    include(level, levelUpper);
    update();
}

void display3d::addLayer(int layer, int bottom, int thickness, const QBrush& fill) {
    // The column is looked for before the band joins the stack, or the band could collide with
    // itself.
    const int top = saturatedSum(bottom, thickness), column = freeColumn(bottom, top);
    stack.append({top, bottom, fill, column, layer});
    columns = std::max(columns, column);
    include(bottom, top);
    update();
}

int display3d::freeColumn(int bottom, int top) const {
    // Index 0 stays unused, and columns + 1 is a column that no band has yet, so the search below
    // ends inside the vector.
    std::vector<bool> taken(columns + 2);
    // Bands that merely touch may share a column: with 0 to 10 in column 1 and 5 to 15 in column
    // 2, a band from 10 to 20 gets column 1.
    for (const display3dData& band : stack)
        if (band.levelUpper > bottom && band.level < top) taken[band.column] = true;
    int column = 1;
    while (taken[column]) ++column;
    return column;
}

// --- Painting ---

void display3d::fitScale() {
    columnWidth = width() / (columns + 1);
    // Ten pixels stay free above and below for the texts, and the 1 keeps the divisor from being
    // zero for an empty range. Height 220 and levels 0 to 99 give scale -2 and offset 210, so
    // level 0 is at row 210 and level 99 at row 12.
    scale = -(height() - 20) / (double(highestLevel) - lowestLevel + 1);
    offset = truncate((height() - 10) - scale * lowestLevel);
}

int display3d::row(int height) const { return truncate(scale * height + offset); }

void display3d::paintBand(QPainter& painter, int left, int bottom, int top, const QBrush& fill, int gap) const {
    // The pixel height comes from the thickness, not from row(bottom), so bands of equal thickness
    // look equally high despite rounding. The gap keeps stacked bands apart.
    const int upper = row(top), lower = upper + truncate((double(bottom) - top) * scale) - gap;
    QPen pen(fill.color());
    pen.setCosmetic(true);
    painter.setPen(pen);
    painter.setBrush(fill);
    painter.drawRect(QRect(QPoint(left, upper), QPoint(left + columnWidth - 2, lower)));
}

void display3d::paintTexts(QPainter& painter) const {
    QFont font;
    font.setPixelSize(9);
    painter.setFont(font);
    painter.setPen(palette().color(QPalette::WindowText));
    const int w = width(), h = height();
    painter.drawText(QRect(0, 0, w, 12), Qt::AlignHCenter | Qt::AlignTop, tr("top"));
    painter.drawText(QRect(0, h - 12, w, 12), Qt::AlignHCenter | Qt::AlignTop, tr("bottom"));
    painter.rotate(-90);  // upward along the left column
    // After the rotation x runs from -h at the bottom edge to 0 at the top, and y runs to the
    // right. The painter stays rotated, so upright drawing has to come before this.
    painter.drawText(QRect(-h, 0, h, columnWidth), Qt::AlignCenter, label);
}

void display3d::paintEvent(QPaintEvent*) {
    fitScale();
    QPainter painter(this);
    paintBand(painter, 0, level, levelUpper, brush, 1);
    for (const display3dData& band : stack)
        paintBand(painter, band.column * columnWidth, band.level, band.levelUpper, band.brush, 2);
    paintTexts(painter);
}

// --- Mouse ---

int display3d::levelAt(double y) const { return truncate((y - offset) / scale); }

void display3d::mousePressEvent(QMouseEvent* e) {
    if (e->buttons() != Qt::LeftButton || scale == 0 || columnWidth == 0) return;
    const QPoint p = e->position().toPoint();
    const int pressed = levelAt(p.y());
    if (p.x() <= columnWidth) {
        lastLevel = pressed;
        // Inside the band both flags are set and the whole layer moves. With a band from 10 to 20,
        // a press at 25 drags the upper edge alone, and one at 5 the lower edge alone.
        if (pressed >= level) moveUpper = true;
        if (pressed <= levelUpper) moveLevel = true;
        return;
    }
    for (const display3dData& band : stack) {
        if (band.column != p.x() / columnWidth || pressed < band.level || pressed > band.levelUpper) continue;
        const int layer = band.layer;  // who listens rebuilds the stack
        emit selectLayer(layer);
        return;
    }
}

void display3d::mouseReleaseEvent(QMouseEvent*) {}

void display3d::mouseMoveEvent(QMouseEvent* e) {
    if (e->buttons() != Qt::LeftButton) {
        moveUpper = moveLevel = false;
        return;
    }
    if (scale == 0) return;
    // The difference of two int levels may not fit an int, so it is taken in 64 bits and then
    // limited.
    const int now = levelAt(e->position().toPoint().y()), step = saturate(std::int64_t(now) - lastLevel);
    if (moveUpper) levelUpper = saturatedSum(levelUpper, step);
    if (moveLevel) level = saturatedSum(level, step);
    // A lower edge dragged past the upper one pushes that along, and an upper edge stops at the
    // lower one; the thickness can reach 0 but not go below it.
    levelUpper = std::max(level, levelUpper);
    include(level, levelUpper);
    lastLevel = now;
    emit setupChange(level, saturate(std::int64_t(levelUpper) - level));
    update();
}

#include "moc_display3d.cpp"
