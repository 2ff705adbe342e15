/*
 * Draws the command's short key over a tool button while displayShortkey is on. The key is looked
 * up at each repaint, and an entry in newShortcuts goes before the one from helpWindow.
 */
#include "app/widgets/shortKeyToolButton.h"

#include "app/helpWindow.h"
#include "setup/setup.h"

QHash<helpText, QString> shortKeyToolButton::newShortcuts;
bool shortKeyToolButton::displayShortkey = false;

shortKeyToolButton::shortKeyToolButton(QWidget* parent) : QToolButton(parent) {}

void shortKeyToolButton::setHelpText(helpText t) { topic = t; }

void shortKeyToolButton::setIcon2(QIcon icon) {
    QSize size(setup::iconSize, setup::iconSize);
    // At icon size 24, a picture 18 pixels wide is scaled up, while one of 19 stays as it is.
    if (size.width() - icon.actualSize(size).width() > 5) {
        QPixmap picture = icon.pixmap(size);
        if (!picture.isNull()) icon = QIcon(picture.scaled(size));
    }
    setIconSize(size);
    setIcon(icon);
}

QString shortKeyToolButton::mapShortcut(helpText topic, QString defaultKey) {
    return newShortcuts.value(topic, defaultKey);
}

void shortKeyToolButton::paintEvent(QPaintEvent* e) {
    QToolButton::paintEvent(e);
    if (!displayShortkey) return;
    paint(this, mapShortcut(topic, helpWindow::getShortKey(topic).toString(QKeySequence::PortableText)));
}

#include "moc_shortKeyToolButton.cpp"
