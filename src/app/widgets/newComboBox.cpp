/*
 * Ties a combo box to a help topic: entering it reports the topic to mouseWidget, and a What's
 * This request opens the topic's help instead of Qt's own text.
 */
#include "app/widgets/newComboBox.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"

newComboBox::newComboBox(QWidget* parent) : QComboBox(parent) { setWhatsThis("No Documentation!"); }

QSize newComboBox::sizeHint() const { return {minimumWidth(), QComboBox::sizeHint().height()}; }

bool newComboBox::event(QEvent* e) {
    if (e->type() != QEvent::WhatsThis) return QComboBox::event(e);
    helpWindow::showHelp(topic);
    QWhatsThis::leaveWhatsThisMode();
    return true;
}

void newComboBox::enterEvent(QEnterEvent* e) {
    mouseWidget::set(topic);
    QWidget::enterEvent(e);
}

#include "moc_newComboBox.cpp"
