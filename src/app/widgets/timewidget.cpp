/*
 * Lays out four labels in the status bar: detail level and drawing time on the left, operation
 * icon and operation time on the right. The setters for times and pictures each change one label
 * and leave the layout alone, while setNormal, setWide and setOff change the width. The context
 * menu is built anew for each request, with a way to abort at the top while the worker thread
 * runs.
 */
#include "app/widgets/timewidget.h"

#include "app/guiWorkThread.h"
#include "app/mouseWidget.h"
#include "app/topicMenu.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

timewidget::timewidget(razive* owner, const char* name)
    : QWidget(owner),
      owner(owner),
      detailLabel(new QLabel(this)),
      drawTimeLabel(new QLabel(this)),
      operationIconLabel(new QLabel(this)),
      operationTimeLabel(new QLabel(this)) {
    setObjectName(name);
    for (QLabel* label : {detailLabel, drawTimeLabel})
        label->setWhatsThis("This bar indicates process time of drawing.");
    for (QLabel* label : {operationIconLabel, operationTimeLabel})
        label->setWhatsThis("This bar indicates process time of some operations.");
    // Qt draws the picture of a disabled label greyed.
    detailLabel->setEnabled(false);
    operationIconLabel->setEnabled(false);
    setDrawDetail(99);
    setIcon(":macroIcon");
    setDrawTime(0);
    setTime(0);
    setNormal();
}

// Seconds begin at 10000 ms and minutes at 90000 ms, both with three significant digits: 9999
// gives "9999 ms", 12345 gives "12.3 s" and 90000 gives "1.5 min".
QString timewidget::calcTime(int t) {
    if (t > 89999) return QString::number(t / 60000.0, 'g', 3) + " min";
    if (t > 9999) return QString::number(t / 1000.0, 'g', 3) + " s";
    return QString::number(t) + " ms";
}

void timewidget::setDrawTime(int t) { drawTimeLabel->setText(calcTime(t)); }

void timewidget::setTime(int t) { operationTimeLabel->setText(t < 0 ? tr("running") : calcTime(t)); }

void timewidget::setIcon(QString s) { operationIconLabel->setPixmap(helpWindow::getPixmap(s)); }

void timewidget::setDrawDetail(quint8 level) {
    // The 99 passed by the constructor is outside 1 to 6 and so starts with the automatic picture.
    const QString name = level >= 1 && level <= 6 ? QString::number(level) : "auto";
    detailLabel->setPixmap(helpWindow::getPixmap("paintlevel" + name + ".png"));
}

void timewidget::setSize(int width) {
    // Both texts get the same width: 131 leaves (131 - 35) / 2 = 48 pixels for each, 231 leaves
    // 98.
    const int s = setup::iconSize, text = (width - 35) / 2;
    detailLabel->setGeometry(0, 0, s + 1, s + 1);
    drawTimeLabel->setGeometry(s + 2, 0, text, s + 1);
    operationIconLabel->setGeometry(s + 2 + text, 0, s + 1, s + 1);
    operationTimeLabel->setGeometry(2 * s + 4 + text, 0, text, s + 1);
    setFixedSize(width, s + 2);
}

// At least as wide as two long times.
void timewidget::setNormal() { setSize(std::max(131, 39 + 2 * fontMetrics().horizontalAdvance("9999 ms"))); }

// Only the width goes to zero; the labels keep their places and are still updated, and setNormal
// or setWide brings them back.
void timewidget::setOff() { setFixedSize(0, setup::iconSize + 2); }
void timewidget::setWide() { setSize(231); }

void timewidget::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    drawingField* drawing = owner->drawing;
    // The state is read once, while the menu is built, so the work may have ended by the time
    // Abort is chosen.
    if (guiWorkThread* worker = owner->workThread; worker->isRunning()) {
        menu.addAction(operationIconLabel->pixmap(), tr("Abort"), worker, &guiWorkThread::abortOperation);
        menu.addSeparator();
    }
    menu.add(287, drawing, &drawingField::setDetailLevelAuto);
    menu.add(286, drawing, &drawingField::setDetailLevelAll);
    menu.add(285, drawing, &drawingField::setDetailLevel1);
    menu.add(284, drawing, &drawingField::setDetailLevel2);
    menu.add(283, drawing, &drawingField::setDetailLevel3);
    menu.add(282, drawing, &drawingField::setDetailLevel4);
    menu.add(281, drawing, &drawingField::setDetailLevel5);
    menu.addSeparator();
    menu.add(364, owner, &razive::toggleSurroundView);
    menu.add(333, owner, &razive::toggleRenderText);
    menu.add(334, owner, &razive::toggleShowCellRefs);
    menu.add(59, owner, &razive::showGridToggle);
    menu.run(e);
}

void timewidget::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(1));
    QWidget::enterEvent(e);
}

#include "moc_timewidget.cpp"
