/*
 * Shows an icon and one line of text in the status bar, hands a left click on to the window's
 * command line and offers a context menu. The three public sizes go through setSize, which fixes
 * the geometry, and setPos fits its text to the label width set there.
 */
#include "app/widgets/poswidget.h"

#include "app/mouseWidget.h"
#include "app/topicMenu.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

poswidget::poswidget(razive* owner, QWidget* parent, const char* name)
    : QWidget(parent), owner(owner), iconLabel(new QLabel(this)), positionLabel(new QLabel(this)) {
    setObjectName(name);
    for (QLabel* label : {iconLabel, positionLabel})
        label->setWhatsThis(tr("This bar indicates the position of the mouse."));
    iconLabel->setPixmap(helpWindow::getPixmap("xyicon.png"));
    setNormal();
}

void poswidget::setPos(QString position, QString message) {
    const QFontMetrics font = positionLabel->fontMetrics();
    // The position is kept whole and the message is shortened in the middle to what is left: in a
    // 230 pixel label, a position of 90 pixels leaves it 140.
    const int room = positionLabel->width() - font.horizontalAdvance(position);
    positionLabel->setText(font.elidedText(message, Qt::ElideMiddle, room) + position);
}

void poswidget::setSize(int textWidth) {
    const int s = setup::iconSize;
    iconLabel->setGeometry(0, 0, s + 3, s + 1);
    positionLabel->setGeometry(s + 3, 0, textWidth, s + 1);
    setFixedSize(textWidth + 20, s + 2);
}

void poswidget::setSmall() { setSize(160); }
void poswidget::setNormal() { setSize(230); }
void poswidget::setWide() { setSize(330); }

void poswidget::mousePressEvent(QMouseEvent* e) {
    if (e->button() == Qt::LeftButton) owner->commandlineActivate();
}

void poswidget::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    menu.add(220, owner, &razive::chooseUserunits);
    menu.run(e);
}

void poswidget::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(1));
    QWidget::enterEvent(e);
}

#include "moc_poswidget.cpp"
