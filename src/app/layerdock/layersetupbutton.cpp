/*
 * Shows a fill style as a picture on a button and sends its number with pressed2() on a click.
 * setStyle() draws the new picture before it asks for a repaint.
 */
#include "app/layerdock/layersetupbutton.h"

#include "layers/layer.h"
#include "setup/setup.h"

layersetupbutton::layersetupbutton(QWidget* parent) : layersetupbutton(0, parent) {}

layersetupbutton::layersetupbutton(int style, QWidget* parent) : QToolButton(parent), style(style) {
    const int s = setup::iconSize;
    setMinimumSize(s, s);
    pixmap = QPixmap(s, s);
    changesetup();
    connect(this, &QToolButton::clicked, this, &layersetupbutton::clicked2);
}

void layersetupbutton::setStyle(int s) {
    style = s;
    changesetup();
    update();
}

void layersetupbutton::changesetup() {
    static const QColor colors[] = {{22, 28, 120}, {140, 40, 36}, {23, 122, 29}, {214, 168, 0}};
    // Ten styles share a colour: style 23 gives 23 / 10 = 2, the green one. From 30 up it stays
    // with the fourth, and negative styles take the first.
    const QColor color = colors[std::clamp(style / 10, 0, 3)];
    pixmap.fill(pixmap.width() == 16 ? QColor(Qt::transparent) : QColor(200, 200, 200));
    QPainter painter(&pixmap);
    QBrush brush = layer::getBrush(style);
    brush.setColor(color);
    painter.setPen(color);
    painter.setBrush(brush);
    painter.drawRect(2, 2, 12, 12);
    painter.end();
    setIcon(QIcon(pixmap));
    repaint();
}

void layersetupbutton::clicked2() { emit pressed2(style); }

void layersetupbutton::enterEvent(QEnterEvent*) { update(); }
void layersetupbutton::leaveEvent(QEvent*) { update(); }

#include "moc_layersetupbutton.cpp"
