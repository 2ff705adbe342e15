/*
 * Builds tool buttons that call a slot or flip a bool kept elsewhere. The toolbar constructors go
 * through build, which sets the looks and adds the button to the toolbar; a button made with a
 * parent alone gets the rest later. A flag button writes through its pointer and then brings the
 * window's other buttons on that flag into line, while a mode button follows modeChanged.
 */
#include "app/widgets/singleToolButton.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "app/shownText.h"

singleToolButton::singleToolButton(const QString& text, QObject* receiver, const char* slot, QToolBar* toolbar,
                                   helpText topic)
    : singleToolButton(helpWindow::getIcon(topic), text, receiver, slot, toolbar, "No help available.", topic) {
    // This has to come after the other constructor, since build turns auto raise off.
    setAutoRaise(true);
}

singleToolButton::singleToolButton(const QString& text, bool* indicator, QToolBar* toolbar, helpText topic)
    : singleToolButton(helpWindow::getIcon(topic), text, indicator, toolbar, " ", topic) {}

singleToolButton::singleToolButton(const QIcon& icon, const QString& text, QObject* receiver, const char* slot,
                                   QToolBar* toolbar, QString whatsThis, helpText topic)
    : shortKeyToolButton(toolbar) {
    build(icon, text, toolbar, whatsThis, topic);
    // The slot is given as a string, so a wrong signature shows only at run time, as a failed
    // connect.
    if (receiver) connect(this, SIGNAL(clicked()), receiver, slot);
}

singleToolButton::singleToolButton(const QIcon& icon, const QString& text, bool* indicator, QToolBar* toolbar,
                                   QString whatsThis, helpText topic)
    : shortKeyToolButton(toolbar) {
    build(icon, text, toolbar, whatsThis, topic);
    setIndicator(indicator);
    connect(this, &QToolButton::clicked, this, &singleToolButton::processClick);
}

singleToolButton::singleToolButton(QWidget* parent) : shortKeyToolButton(parent) { setWhatsThis("No help available."); }

void singleToolButton::build(const QIcon& icon, const QString& text, QToolBar* toolbar, const QString& whatsThis,
                             helpText topic) {
    setIcon2(icon);
    setToolTip(asTip(text));
    setWhatsThis(whatsThis);
    setAutoRaise(false);
    setHelpText(topic);
    toolbar->addWidget(this);
}

// The flag is read here and at each click, so it must not be null and has to outlive the button.
void singleToolButton::setIndicator(bool* flag) {
    indicator = flag;
    setAutoRaise(true);
    setCheckable(true);
    setChecked(*indicator);
}

void singleToolButton::processClick() {
    if (!indicator) return;
    *indicator = !*indicator;
    // Qt has already toggled the button on the click; the flag has the last word, in case it was
    // changed elsewhere meanwhile.
    setChecked(*indicator);
    for (auto* other : window()->findChildren<singleToolButton*>())
        if (other->indicator == indicator) other->setChecked(*indicator);
}

void singleToolButton::setMode(int i) {
    setAutoRaise(true);
    setCheckable(true);
    setChecked(false);
    mode = i;
}

// Compared as int, the default 65535 does not equal -1, so a button without a mode stays unchecked
// for that too.
void singleToolButton::modeChanged(int, int newMode) { setChecked(mode == newMode); }

bool singleToolButton::event(QEvent* e) {
    if (e->type() == QEvent::WhatsThis) {
        helpWindow::showHelp(topic);
        QWhatsThis::leaveWhatsThisMode();
        return true;
    }
    if (e->type() == QEvent::Enter || e->type() == QEvent::Leave) update();
    return shortKeyToolButton::event(e);
}

void singleToolButton::enterEvent(QEnterEvent* e) {
    mouseWidget::set(topic);
    shortKeyToolButton::enterEvent(e);
}

#include "moc_singleToolButton.cpp"
