/*
 * Shows rows of mouse help and a search page, one at a time, in the same stack. The static set
 * functions write the rows into arrays that all widgets share, under a mutex that is tried and not
 * waited for, and then the master emits changed; updateHelp copies the arrays into the labels of
 * one widget. The first widget constructed becomes the master and loads the pictures, so it has to
 * come before any filling. The pointer entering or leaving switches the page, but the help page
 * can't return while the search line has the focus.
 */
#include "app/mouseWidget.h"

#include "app/controlHelp.h"
#include "app/mainWindow.h"
#include "app/topicMenu.h"
#include "schematic/modes/sheetModes.h"
#include "ui_mouseWidgetDialog.h"

#include <QApplication>
#include <QThread>

int mouseWidget::iconNum[8];
QString mouseWidget::functionText[8];
QPixmap* mouseWidget::pixmaps[17];
int mouseWidget::currentMode = -1;
int mouseWidget::currentStep = -1;
helpText mouseWidget::currentHelp{};
QMutex mouseWidget::locked;
mouseWidget* mouseWidget::mouseInfo = nullptr;

static constexpr int rowCount = 8, rowHeight = 32;
// The order must match the pages of the form's stack, since these values go to setCurrentIndex.
enum page { searchPage, helpPage };

// The picture numbers of rows and hints are places in this list, so a new name belongs at the end,
// with the counts of 17 raised.
static constexpr const char* pictureNames[17] = {"mouse",
                                                 "mouseleft",
                                                 "mousemid",
                                                 "mouseright",
                                                 "mouseleftshift",
                                                 "mouseleftctlmac",
                                                 "mouseleftshiftctlmac",
                                                 "mouseleftmove",
                                                 "mouseleftwait",
                                                 "mousescroll",
                                                 "mouserightshift",
                                                 "mouserightctlmac",
                                                 "mouserightmove",
                                                 "mouseshiftleftmove",
                                                 "mouseleftaltmac",
                                                 "mouseleftshiftctlmovemac",
                                                 "mousectlleftmovemac"};

mouseWidget::mouseWidget(mainWindow* window, QWidget*, const char*)
    : form(std::make_unique<Ui::mouseWidgetDialog>()), parentWindow(window) {
    form->setupUi(this);
    currentMode = currentStep = -1;  // the next help fills the new widget too
    currentHelp = helpText(0);
    setMinimumSize(125, rowCount * rowHeight);
    setMaximumSize(225, rowCount * rowHeight);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Fixed);
    // The master gets no labels. Its arrays stay null, which ends the loops of updateHelp and
    // resizeEvent at their first step.
    if (!mouseInfo) {
        mouseInfo = this;
        for (int i = 0; i < 17; i++) pixmaps[i] = new QPixmap(QString(":/icons/%1.png").arg(pictureNames[i]));
    } else {
        buildRows();
    }
    connect(form->searchline, &QLineEdit::textChanged, this, &mouseWidget::doSearch);
    connect(form->searchline, &QLineEdit::returnPressed, this, &mouseWidget::runFirstFound);
    // Qt emits this on Return as well as on loss of the focus. While the line still has the focus,
    // endSearch does nothing.
    connect(form->searchline, &QLineEdit::editingFinished, this, [this] {
        if (!underMouse()) endSearch();
    });
    setFocusProxy(form->searchline);
    form->stack->setCurrentIndex(helpPage);
}

mouseWidget::~mouseWidget() = default;

void mouseWidget::buildRows() {
    QFont font;
    font.setPixelSize(11);
    for (int i = 0; i < rowCount; i++) {
        iconLabel[i] = new QLabel(form->help);
        iconLabel[i]->setGeometry(0, rowHeight * i, 32, rowHeight);
        textLabel[i] = new QLabel(form->help);
        textLabel[i]->setGeometry(33, rowHeight * i, 89, rowHeight);
        textLabel[i]->setFont(font);
        textLabel[i]->setAlignment(Qt::AlignLeft | Qt::AlignVCenter);
        iconLabel[i]->hide();
        textLabel[i]->hide();
    }
    for (QPushButton*& button : searchButton) {
        button = new QPushButton(form->search);
        button->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);  // what is found must not widen the dock
        button->hide();
        form->searchRazive->addWidget(button);
    }
    form->searchRazive->addStretch();
}

// --- Showing ---

// A line that is too wide for the panel is set narrower, not cut off.
static void fitText(QLabel* label) {
    // Starts again from the unstretched font, so that a shorter text or a wider panel gets its
    // normal width back.
    QFont font = label->font();
    font.setStretch(QFont::Unstretched);
    // This overload honours line breaks, so the widest line of a two-line text counts.
    const int width = QFontMetrics(font).boundingRect(QRect(), 0, label->text()).width();
    // A text 120 wide in a label of 89 gets 98 * 89 / 120 = 72 percent. The 98 leaves a little
    // room, and the stretch ends at UltraCondensed, beyond which a text can still be cut.
    if (width > label->width()) font.setStretch(std::max<int>(QFont::UltraCondensed, 98 * label->width() / width));
    label->setFont(font);
}

void mouseWidget::updateHelp() {
    // When somebody is filling the rows, the labels keep their old content.
    if (!locked.tryLock()) return;
    endSearch();
    for (int i = 0; i < rowCount && iconLabel[i]; i++) {
        const bool shown = iconNum[i] >= 0;
        if (shown) iconLabel[i]->setPixmap(*pixmaps[iconNum[i]]);
        textLabel[i]->setText(functionText[i]);
        fitText(textLabel[i]);
        iconLabel[i]->setVisible(shown);
        textLabel[i]->setVisible(shown);
    }
    locked.unlock();
}

void mouseWidget::resizeEvent(QResizeEvent*) {
    for (int i = 0; i < rowCount && textLabel[i]; i++) {
        // The text starts beside the picture and leaves one pixel at the right: a widget 160 wide
        // gives a label of 126.
        textLabel[i]->setGeometry(33, rowHeight * i, width() - 34, rowHeight);
        fitText(textLabel[i]);
    }
}

void mouseWidget::showSearch() {
    emit title(1);
    form->stack->setCurrentIndex(searchPage);
}

void mouseWidget::enterEvent(QEnterEvent*) { showSearch(); }

void mouseWidget::startSearch() {
    showSearch();
    form->searchline->setFocus();
    form->searchline->selectAll();
}

// The canvas has the keys again.
void mouseWidget::leaveSearch() {
    if (parentWindow && parentWindow->centralWidget()) parentWindow->centralWidget()->setFocus();
}

void mouseWidget::endSearch() {
    if (form->searchline->hasFocus() || form->stack->currentIndex() == helpPage) return;
    emit title(0);
    form->stack->setCurrentIndex(helpPage);
}

bool mouseWidget::closeSearch() {
    if (form->stack->currentIndex() == helpPage) return false;
    // endSearch refuses while the line has the focus, so the focus goes first. Losing it may
    // already end the search through editingFinished; the call below then finds the help page and
    // returns.
    form->searchline->clearFocus();
    leaveSearch();
    endSearch();
    return true;
}

void mouseWidget::leaveEvent(QEvent*) { endSearch(); }

void mouseWidget::contextMenuEvent(QContextMenuEvent*) {
    if (!parentWindow) return;
    topicMenu menu;
    menu.add(215, this, &mouseWidget::showHelp);
    menu.exec(QCursor::pos());
}

void mouseWidget::showHelp() { helpWindow::showHelp(); }

// --- Filling ---

static QString translated(const char* text) {
    // Parts between bars are translated one by one and joined with nothing between them, so a
    // blank must belong to a part: "set |layer" looks up "set " and "layer".
    QStringList parts = QString::fromUtf8(text).split('|');
    for (QString& part : parts) part = mouseWidget::tr(part.toUtf8());
    return parts.join("");
}

// Replaces the rows and returns how many there are.
static int fill(const std::array<mouseHint, 8>& hints) {
    // All eight rows are written, so nothing of the last help remains. The used hints must stand
    // without gaps, because set takes the count for the first free row.
    int rows = 0;
    for (int i = 0; i < rowCount; i++) {
        const bool used = hints[i].text;
        mouseWidget::iconNum[i] = used ? hints[i].picture : -1;
        mouseWidget::functionText[i] = used ? translated(hints[i].text) : QString();
        rows += used;
    }
    return rows;
}

static void setRow(int row, int picture, const QString& text) {
    // Rows past the end are dropped: with six rows of its own, a mode still gets zoom and scroll
    // in rows 6 and 7, but no menu row.
    if (row >= rowCount) return;
    mouseWidget::iconNum[row] = picture;
    mouseWidget::functionText[row] = text;
}

// The canvases share the zoom mode.
static std::array<mouseHint, 8> modeHints(int mode, int step) {
    const mouseMode* row = findMode(mode);
    const sheetMode* other = row ? nullptr : findSheetMode(mode);
    // The first entry that covers the step wins, so a narrow range must stand before a wide one.
    // An unknown mode or step gives no hints, and set then shows just its three common rows.
    for (const mouseHelpStep& help : row ? row->help : other ? other->help : std::span<const mouseHelpStep>())
        if (help.covers(step)) return help.hints;
    return {};
}

void mouseWidget::set(int mode, int step) {
    // If the lock is taken, the current mode and step stay as they were, so the same call isn't
    // mistaken for a repeat next time.
    if (!mouseInfo || (mode == currentMode && step == currentStep) || !locked.tryLock()) return;
    // Forgets the control, so that its help is filled again when the pointer returns to it.
    currentHelp = helpText(0);
    currentMode = mode;
    currentStep = step;
    const int own = fill(modeHints(mode, step));
    // Steps count from 0 but are shown from 1: step 0 puts "1" in place of the mark.
    for (QString& text : functionText) text.replace("%1", QString::number(step + 1));
    constexpr int schematicEdit = 5013;
    setRow(own, 9, tr("zoom"));
    setRow(own + 1, 12, tr("scroll"));
    setRow(own + 2, 3, mode == schematicEdit ? tr("context menu") : tr("main-menu"));
    // The mutex isn't recursive: an updateHelp called directly by the signal could not get it if
    // it were still held here.
    locked.unlock();
    emit mouseInfo->changed();
}

// A layout and its schematic show each other what the user does: only the one where he is has commands for him.
void mouseWidget::setFor(const QWidget& canvas, bool hasPointer, int mode, int step) {
    // The active window may be asked for only on the GUI thread. Elsewhere active stays null and
    // the rows are set regardless.
    const bool isOnGui = QThread::currentThread() == canvas.thread();
    const auto* const active = isOnGui ? qobject_cast<const mainWindow*>(QApplication::activeWindow()) : nullptr;
    if (hasPointer || !active || active == canvas.window()) set(mode, step);
}

// The menu text on two lines when it is long.
static QString menuHelp(helpText topic) {
    QString text = helpWindow::getMenuname(topic).remove("...").toLower();
    if (text.size() <= 14) return text;
    // "copy to the other layer" has its last blank up to place 14 at 11, and breaks after "the".
    // If the first word is longer than that, the break comes after it.
    qsizetype blank = text.lastIndexOf(' ', 14);
    if (blank < 0) blank = text.indexOf(' ', 1);
    if (blank > 0) text[blank] = '\n';
    return text;
}

void mouseWidget::set(helpText topic) {
    // Topic 0 also stands for no control in currentHelp, so it never counts as a repeat.
    if (!mouseInfo || (topic && topic == currentHelp) || !locked.tryLock()) return;
    currentMode = currentStep = -1;
    currentHelp = topic;
    auto table = controlHelpTable();
    // The binary search needs the table sorted by topic.
    auto row = std::lower_bound(table.begin(), table.end(), int(topic),
                                [](const controlHelp& r, int t) { return r.topic < t; });
    const bool known = row != table.end() && row->topic == topic;
    fill(known ? row->hints : std::array<mouseHint, 8>());
    if (!known) setRow(0, 1, menuHelp(topic));
    locked.unlock();
    emit mouseInfo->changed();
}

void mouseWidget::setMultifunction(helpText topic) {
    set(topic);
    // set has released the lock, so it is taken anew. These rows are written even when set skipped
    // a repeated topic.
    if (!mouseInfo || !locked.tryLock()) return;
    // Without help for the first row, it shows the plain mouse and no text.
    if (iconNum[0] < 0) setRow(0, 0, QString());
    setRow(1, 2, tr("set subfunction"));
    setRow(2, 4, tr("set subfunction"));
    setRow(3, 8, tr("show menu"));
    locked.unlock();
    emit mouseInfo->changed();
}

#include "moc_mouseWidget.cpp"
