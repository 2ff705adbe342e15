/*
 * Shows the grid as an icon and a value, and edits the value in a popup laid over them. The widget
 * decides nothing about the grid: clicks, menu entries and entered text go to the owner. Return in
 * the popup leads to newGridEntered, which also gives the keyboard to the drawing. The popup has
 * no parent widget, so the unique_ptr deletes it, and the edit field with it.
 */
#include "app/widgets/gridwidget.h"

#include "app/mouseWidget.h"
#include "app/topicMenu.h"
#include "app/widgets/lineEdit.h"
#include "app/widgets/typedNumber.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <algorithm>

gridwidget::gridwidget(razive* owner, QWidget* parent, const char* name)
    : QWidget(parent),
      owner(owner),
      iconLabel(new QLabel(this)),
      valueLabel(new QLabel("Auto", this)),
      popup(new QWidget(nullptr, Qt::Popup)),
      edit(new lineEdit(popup.get())),
      autoPixmap(helpWindow::getPixmap("gridautoicon.png")),
      fixedPixmap(helpWindow::getPixmap("selectgridicon.png")) {
    setObjectName(name);
    for (QLabel* label : {iconLabel, valueLabel}) label->setWhatsThis("This bar indicates mode and value of the grid.");
    setAutoMode(true);
    setNormal();

    auto* box = new QVBoxLayout(popup.get());
    box->setContentsMargins(0, 0, 0, 0);
    box->addWidget(edit);
    connect(edit, &QLineEdit::returnPressed, this, &gridwidget::newGridEntered);
}

gridwidget::~gridwidget() = default;

void gridwidget::setGrid(QString s, QString unit) {
    gridText = s;
    // A unit of up to three characters is shown behind the value, so "0.5" and "um" give "0.5um";
    // a longer one is left out. The popup edits gridText, which has no unit.
    valueLabel->setText(unit.size() <= 3 ? s + unit : s);
    // The new text may need another width, so the size is worked out again from the least width
    // chosen last.
    setSize(leastWidth);
}

void gridwidget::setGrid(QString s) { setGrid(s, QString()); }

void gridwidget::setAutoMode(bool b) { iconLabel->setPixmap(b ? autoPixmap : fixedPixmap); }

// A value that is cut off would be another one.
void gridwidget::setSize(int least) {
    leastWidth = least;
    // With an icon size of 16 and a least width of 46, a text 40 wide gives 16 + 3 + 40 = 59, and
    // one 20 wide stays at 46.
    const int s = setup::iconSize, width = std::max(least, s + 3 + valueLabel->sizeHint().width());
    iconLabel->setGeometry(0, 0, s + 3, s + 1);
    valueLabel->setGeometry(s + 3, 0, width - 18, s + 1);
    setFixedSize(width, s + 2);
}

void gridwidget::setSmall() { setSize(46); }
void gridwidget::setNormal() { setSize(71); }
void gridwidget::setWide() { setSize(101); }

void gridwidget::mousePressEvent(QMouseEvent* e) {
    if (e->button() != Qt::LeftButton) return;
    if (e->position().x() < valueLabel->x()) return owner->gridAuto();
    // The popup is a window of its own, so it needs global coordinates to cover this widget
    // exactly.
    popup->setGeometry(QRect(mapToGlobal(QPoint(0, 0)), size()));
    edit->setText(gridText);
    popup->show();
    edit->setFocus();
    edit->selectAll();
}

void gridwidget::newGridEntered() {
    popup->hide();
    const QString text = edit->text();
    if (text.trimmed().toLower() == "auto") {
        owner->gridAuto();
    } else {
        if (!(typedNumber(text) > 0)) owner->showStatus(tr("\"%1\" is no grid.").arg(text));
        owner->gridChange(text);
    }
    owner->drawing->setFocus(Qt::OtherFocusReason);
}

void gridwidget::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    menu.add(194, owner, &razive::setGrid);
    menu.add(57, owner, &razive::gridPlus);
    menu.add(56, owner, &razive::gridMinus);
    menu.add(58, owner, &razive::gridAuto);
    menu.add(59, owner, &razive::showGridToggle);
    menu.run(e);
}

void gridwidget::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(1));
    QWidget::enterEvent(e);
}

#include "moc_gridwidget.cpp"
