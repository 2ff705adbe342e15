/*
 * Runs a toolbar button that stands for one of several tools, picked from a popup of small
 * buttons. place() fills one entry of subTools; set() makes an entry current by taking over its
 * icon, topic and mode and connecting the button's own clicked() to the tool's receiver. A pick in
 * the popup arrives at activated(), which sets the tool and emits clicked(), so that it also runs
 * at once.
 */
#include "app/widgets/multiToolButton.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "app/shownText.h"

multiToolButton::multiToolButton(QToolBar* toolbar, const QIcon& icon)
    : shortKeyToolButton(toolbar), popup(new QWidget(nullptr, Qt::Popup)) {
    setIcon(icon);
    setAutoRaise(true);
    setWhatsThis(tr("<p>Select a subfunction.</p>"));
    toolbar->addWidget(this);
}

// Null stands both for an index out of range and for an entry without a button, so callers need a
// single test.
subToolButton* multiToolButton::subTool(int n) {
    return n >= 0 && n < int(subTools.size()) && subTools[n].button ? &subTools[n] : nullptr;
}

void multiToolButton::addToolButton(int n, const QString& text, QObject* receiver, const char* slot, helpText topic,
                                    int mode) {
    place(n, helpWindow::getIcon(topic), text, receiver, slot, topic);
    // place() ignores an index out of range, so the entry is looked up with a test and not indexed
    // directly.
    if (subToolButton* tool = subTool(n)) tool->mode = mode;
}

void multiToolButton::addToolButton(int n, const QIcon& icon, const QString& text, const QString& text2,
                                    QObject* receiver, const char* slot, const char*, QString whatsThis,
                                    helpText topic) {
    place(n, icon, text, receiver, slot, topic);
    subToolButton* tool = subTool(n);
    if (!tool) return;
    tool->text2 = text2;
    tool->whatsThis = whatsThis;
    tool->button->setWhatsThis(whatsThis);
}

void multiToolButton::place(int n, const QIcon& icon, const QString& text, QObject* receiver, const char* slot,
                            helpText topic) {
    if (n < 0 || n >= int(subTools.size())) return;
    subToolButton& tool = subTools[n];
    // An entry may be filled again. The old button takes its own connection with it, but the one
    // from the tool to this button has to be cut, or activated() would run twice for one pick.
    delete tool.button;
    tool.disconnect(this);
    tool.button = new QToolButton(popup.get());
    tool.button->setIcon(icon);
    tool.button->setToolTip(asTip(text));
    tool.button->setAutoRaise(true);
    tool.button->setWhatsThis("No help available.");
    tool.receiver = receiver;
    tool.slot = slot;
    tool.whatsThis = "No help available.";
    tool.text = text;
    tool.num = n;
    tool.icon = icon;
    tool.topic = topic;
    // The click passes through the tool because QToolButton::clicked does not say which entry was
    // picked, and activated() needs its number.
    connect(&tool, &subToolButton::clicked, this, &multiToolButton::activated);
    connect(tool.button, &QToolButton::clicked, &tool, &subToolButton::activated);
}

void multiToolButton::set(int n) {
    // Without this, a click would run the former tool as well, or the same tool twice if it is set
    // again.
    if (subToolButton* old = subTool(current); old && old->receiver)
        disconnect(this, SIGNAL(clicked()), old->receiver, old->slot);
    popup->hide();

    subToolButton* tool = subTool(n);
    if (!tool) {
        current = -1;
        setWhatsThis(tr("<p>Select a subfunction.</p>"));
        setToolTip(tr("<p>Select a subfunction.</p>"));
        return;
    }
    current = n;
    setIcon(tool->icon);
    topic = tool->topic;
    mode = tool->mode;
    setAutoRaise(mode >= 0);
    // Only a tool with a drawing mode can stay pressed; modeChanged presses and releases it.
    setCheckable(mode >= 0);
    setChecked(false);
    setWhatsThis("No help available.");
    setToolTip(asTip(tool->text));
    if (tool->receiver) connect(this, SIGNAL(clicked()), tool->receiver, tool->slot);
}

void multiToolButton::activated(int n) {
    set(n);
    // Comes after set(), so that it reaches the receiver of the new tool and not that of the
    // former one.
    emit clicked();
}

// Releases before it presses: if old and new mode are both 110, a button of mode 110 ends up
// pressed. Negative modes mean none and match no button.
void multiToolButton::modeChanged(int oldMode, int newMode) {
    if (oldMode >= 0 && oldMode == mode) setChecked(false);
    if (newMode >= 0 && newMode == mode) setChecked(true);
}

// Up to 7 buttons in one row, up to 14 in two, up to 21 in three, then four.
void multiToolButton::makeWidget() {
    QList<QToolButton*> buttons;
    int height = 0;
    auto pictureSize = [](QToolButton* b) { return b->icon().pixmap(16, 16).deviceIndependentSize().toSize(); };
    for (subToolButton& tool : subTools) {
        if (!tool.button) continue;
        buttons << tool.button;
        height = std::max(height, pictureSize(tool.button).height() + 10);
    }
    int count = buttons.size();
    // The divisions round up: 15 tools give 17 / 3 = 5 in a row, and 22 give 25 / 4 = 6, which
    // makes rows of 6, 6, 6 and 4. For up to 7 tools, 10 is simply more than a row can hold.
    int perRow = count > 21 ? (count + 3) / 4 : count > 14 ? (count + 2) / 3 : count > 7 ? (count + 1) / 2 : 10;

    int x = 0, y = 0, width = 0;
    for (int i = 0; i < count; i++) {
        if (i && i % perRow == 0) {
            x = 0;
            y += height;
        }
        int w = pictureSize(buttons[i]).width() + 10;
        buttons[i]->setGeometry(x, y, w, height);
        x += w;
        width = std::max(width, x);
    }
    popup->setFixedSize(width, y + height);

    QRect desktop = screen()->virtualGeometry();
    QPoint corner = mapToGlobal(QPoint(0, 0));
    QPoint place = corner + QPoint(0, this->height());
    // QRect::right() is the last column inside, 1919 for a desktop 1920 wide from 0, hence the +
    // 1. A popup that would pass the edge is aligned with the right side of the button instead.
    if (place.x() + width > desktop.right() + 1) place.setX(corner.x() + this->width() - width);
    if (corner.y() + popup->height() > desktop.bottom() + 1) place.setY(corner.y() - popup->height());
    popup->move(place);
}

// A plain left click goes to the current tool. Shift, the middle button, or having no current tool
// opens the popup, which is laid out anew each time because tools, icons and the button's place on
// the screen may have changed.
void multiToolButton::mousePressEvent(QMouseEvent* e) {
    bool left = e->button() == Qt::LeftButton;
    if (left && e->modifiers() == Qt::ControlModifier) {
        popup->hide();
    } else if (e->button() == Qt::MiddleButton || (left && (e->modifiers() == Qt::ShiftModifier || current < 0))) {
        makeWidget();
        popup->show();
    } else if (left) {
        shortKeyToolButton::mousePressEvent(e);
    }
}

void multiToolButton::mouseReleaseEvent(QMouseEvent* e) { shortKeyToolButton::mouseReleaseEvent(e); }

bool multiToolButton::event(QEvent* e) {
    // Without a current tool there is no topic to show, so the event goes on to the base class.
    if (e->type() == QEvent::WhatsThis && current >= 0) {
        helpWindow::showHelp(topic);
        QWhatsThis::leaveWhatsThisMode();
        return true;
    }
    return shortKeyToolButton::event(e);
}

void multiToolButton::enterEvent(QEnterEvent* e) {
    if (current < 0) {
        mouseWidget::set(helpText(11));
    } else {
        mouseWidget::setMultifunction(topic);
    }
    shortKeyToolButton::enterEvent(e);
}

#include "moc_multiToolButton.cpp"
