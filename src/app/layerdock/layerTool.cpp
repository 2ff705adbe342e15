/*
 * Lays out a button per displayed layer as a block or a scrolling list and paints numbers, names
 * and locks beside them. placeButtons() turns size, style, order and scroll position into placed
 * and rowLayers, which painting and mouse handling read, so a change of these inputs needs a new
 * pass. An arming slot stores an action and takes the focus; the next key goes through
 * eventFilter() to layerKey(), which calls the button of the matching layer. The buttons are
 * children of the dock, made on demand by initUsedLayers().
 */
#include "app/layerdock/layerTool.h"

#include "app/layerdock/layerWidget.h"
#include "app/layerdock/layerbutton.h"
#include "app/shortKey.h"
#include "app/statusMessages.h"
#include "app/topicMenu.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "layers/layer.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

// The division comes first, in whole numbers: an icon size of 16 or 24 gives a number strip of 10
// pixels, 32 gives 20.
layerTool::layerTool(QWidget* parent, const QString& name)
    : QDockWidget(name, parent), numberWidth(setup::iconSize / 16 * 10), lockPixmap(":/icons/lock.png") {
    setObjectName(name);
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    setWindowTitle(tr("Layer"));
    std::fill(std::begin(rowLayers), std::end(rowLayers), -1);
    contents = new layerWidget(this, parent, nullptr);
    // The buttons are siblings of contents and must be made after it, or it would lie on top of
    // them.
    initUsedLayers();
    scrollBar = new QScrollBar(Qt::Vertical, contents);
    scrollBar->hide();
    setWidget(contents);
    setMinimumSize(41, 61);
    setMaximumSize(300, 800);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Minimum);
    connect(scrollBar, &QScrollBar::valueChanged, this, &layerTool::scrolled);
    connect(scrollBar, &QScrollBar::sliderMoved, this, &layerTool::scrolled);
}

layerTool::~layerTool() = default;

// The pointer is a scope: callers keep it in a local, even one they don't read again, until they
// are done with the layers. Without a layout window as parent it is null and the layers are used
// as they stand.
layerTool::table layerTool::ownLayers(layersOfDesign::work kind) const {
    const auto* window = qobject_cast<razive*>(parent());
    return window ? std::make_unique<layersOfDesign::atWork>(*window->drawing, kind) : nullptr;
}

QString layerTool::inMacro(int layer) const {
    const auto* window = qobject_cast<razive*>(parent());
    return window ? macroLayer(*window->drawing, layer) : QString::number(layer);
}

// Adds buttons from buttonCount up and takes none away: with 20 buttons and 24 displayed layers it
// makes 20 to 23. The count must not pass the 1024 places of the array.
void layerTool::initUsedLayers() {
    auto* window = qobject_cast<razive*>(parent());
    const bool later = buttonCount > 0;
    for (int n = buttonCount; n < layers::displayedCount(); n++) {
        auto* button = buttons[n] = new layerbutton(n, this);
        if (window) {
            connect(button, &layerbutton::macroAdd, window, &razive::macroAdd);
            connect(button, &layerbutton::doAction, window, &razive::layerButtonAction);
        }
        // The first batch appears together with the dock. A child added to a dock already on
        // screen stays hidden until show() and needs its pictures at once.
        if (!later) continue;
        button->show();
        button->changeSetup();
    }
    buttonCount = std::max(buttonCount, layers::displayedCount());
}

void layerTool::updateAllButtons() {
    const auto own = ownLayers();
    initUsedLayers();
    for (int n = 0; n < layers::displayedCount(); n++) buttons[n]->changeSetup();
    placeButtons();
    repaint();
}

// --- Layout ---

void layerTool::placeButtons() {
    // Sorting by name below needs the names as the window's files have them.
    const auto own = ownLayers();
    placing = true;
    setUpdatesEnabled(false);
    initUsedLayers();
    const int cell = setup::iconSize + 5, width = contents->width(), height = contents->height();
    topOffset = 20 + style()->pixelMetric(QStyle::PM_DockWidgetTitleMargin, nullptr, this);
    // With 16 pixel icons a cell is 21 wide; contents of 130 less 10 for the numbers hold 120 / 21
    // = 5 columns, stretched to 24 each. Too small a dock gives 0, which the next lines must not
    // divide by.
    columns = std::max(0, (width - numberWidth) / cell);
    rows = std::max(0, (height - topOffset) / cell);
    columnWidth = columns ? double(width - numberWidth) / columns : 0;
    rowHeight = rows ? double(height) / rows : 0;

    QList<int> shown;
    for (int n = 0; n < layers::displayedCount(); n++)
        if (layers::num[n].enabled) shown << n;
    // 2 asks for the list and 1 for the block; another value takes the list as long as it fits
    // without scrolling. With 17 rows, 17 layers make a list and 18 a block.
    const int wanted = setup::layerDockStyle;
    listShown = wanted == 2 || (wanted != 1 && shown.size() <= rows);
    placed.clear();
    if (listShown) {
        sort(&shown);
        placeList(shown);
    } else {
        placeBlock(shown);
    }
    // Where nothing can be seen; a button that keeps its place isn't touched.
    for (int n = 0; n < buttonCount; n++) buttons[n]->setGeometry(placed.value(n, QRect(-100, 1, 0, 0)));
    setUpdatesEnabled(true);
    placing = false;
}

// Fills row by row: with 5 columns row 2 takes entries 10 to 14, and entry 10 gives the row its
// number. The block doesn't scroll; layers beyond the last row get no place.
void layerTool::placeBlock(const QList<int>& shown) {
    scrollBar->hide();
    scrollPos = 0;
    for (int r = 0; r < rows; r++) {
        rowLayers[r] = columns ? shown.value(r * columns, -1) : -1;
        for (int c = 0; c < columns && r * columns + c < shown.size(); c++) place(shown[r * columns + c], r, c);
    }
}

void layerTool::placeList(const QList<int>& shown) {
    const int surplus = shown.size() - rows;
    // 30 layers in 17 rows leave a surplus of 13, so the first entry shown is 0 to 13. A position
    // from a longer list or a lower dock is pulled back here.
    scrollPos = std::clamp(scrollPos, 0, std::max(0, surplus));
    QSignalBlocker quiet(scrollBar);  // its changes would start a pass inside this one
    if (surplus > 0 && rows > 0) {
        scrollBar->setGeometry(contents->width() - 12, 4, 12, contents->height() - 5);
        scrollBar->setPageStep(rows);
        // The maximum must come before the value, which Qt would otherwise cut to the old range.
        scrollBar->setMaximum(surplus);
        scrollBar->setValue(scrollPos);
        scrollBar->show();
    } else {
        scrollBar->hide();
    }
    for (int r = 0; r < rows; r++) {
        rowLayers[r] = columns ? shown.value(scrollPos + r, -1) : -1;
        if (rowLayers[r] >= 0) place(rowLayers[r], r, 0);
    }
}

// Positions are rounded from the exact product, so errors don't add up: rows 23.5 high start at 0,
// 23, 47 and 70 below the offset.
void layerTool::place(int layer, int row, int column) {
    placed[layer] = QRect(numberWidth + 1 + int(column * columnWidth), topOffset + int(row * rowHeight),
                          int(columnWidth - 1), int(rowHeight - 1));
}

// The top of a layer in the 3D view; layers without thickness lie below everything.
static int level(const layer& l) { return l.thickness3d ? int(l.level3d + l.thickness3d * 0.99) : -10000; }

// The list arrives in number order, which byNumber leaves alone and which decides between equal
// names.
void layerTool::sort(QList<int>* shown) const {
    if (sortMode == byName) {
        QHash<int, QString> names;
        for (int n : *shown) names[n] = layers::num[n].getName();
        std::stable_sort(shown->begin(), shown->end(), [&](int a, int b) { return names[a] < names[b]; });
    }
    if (sortMode == byLevel) {
        // Reversed first, since the stable sort keeps the order of equals: of layers 3 and 7 at
        // the same level, 7 comes first, as the upper one.
        std::reverse(shown->begin(), shown->end());
        std::stable_sort(shown->begin(), shown->end(),
                         [](int a, int b) { return level(layers::num[a]) > level(layers::num[b]); });
    }
}

void layerTool::scrolled(int value) {
    // Dragging the slider can report the same value through both connected signals; the second
    // call ends here.
    if (value == scrollPos) return;
    scrollPos = value;
    placeButtons();
    update();
}

// The style lives in setup, not in this dock, so other docks of this class follow at their next
// pass. The order is a member and stays with this one.
void layerTool::setDockStyle(int dockStyle) {
    setup::layerDockStyle = dockStyle;
    placeButtons();
    update();
}

void layerTool::layersAsList() { setDockStyle(2); }
void layerTool::layersAsBlock() { setDockStyle(1); }

void layerTool::setOrder(order o) {
    sortMode = o;
    placeButtons();
    update();
}

void layerTool::layerSortNumber() { setOrder(byNumber); }
void layerTool::layerSortName() { setOrder(byName); }
void layerTool::layerSortLevel() { setOrder(byLevel); }

// --- Layer short keys ---

static bool anyLayerKey() {
    for (int n = 0; n < layers::displayedCount(); n++)
        if (layers::num[n].enabled && layers::num[n].getShortkeyKey()) return true;
    return false;
}

// It takes the keyboard only for keys that may come. A hidden dock would do so when it is opened, however late; a
// floating one is a window.
void layerTool::arm(armed action) {
    // The action stays armed after a key, so several layers can be toggled in a row while the dock
    // keeps the focus.
    pendingAction = action;
    const bool isAwaited = anyLayerKey();
    if (!isAwaited || !isVisible()) {
        if (auto* window = qobject_cast<razive*>(parent()))
            window->showStatus(isAwaited ? tr("Layer keys need the layer list: see the menu Layer.")
                                         : tr("No layer has a key. Set one in the properties of a layer."));
        return;
    }
    // A floating dock can get keys only as the active window. The focus then leads to
    // focusInEvent(), which grabs the keyboard.
    if (isFloating()) activateWindow();
    setFocus(Qt::OtherFocusReason);
}

void layerTool::layerActive() { arm(makeActive); }
void layerTool::layerVisibleToggle() { arm(toggleVisible); }
void layerTool::layerHideOther() { arm(hideOthers); }

void layerTool::layerShowAll() {
    // Showing all layers doesn't depend on the button that is asked; without buttons nothing
    // happens.
    if (buttonCount) buttons[buttonCount > 1 ? 1 : 0]->showAllLayer();
}

void layerTool::showKeys(bool show) {
    // The loop indexes up to the displayed count, which may have grown since the last pass.
    initUsedLayers();
    for (int n = 0; n < layers::displayedCount(); n++) {
        buttons[n]->showKey = show;
        buttons[n]->update();
    }
    update();
}

// Hint, key marks and keyboard grab begin here and must all be undone in focusOutEvent(), or other
// widgets would get no keys.
void layerTool::focusInEvent(QFocusEvent*) {
    showKeys(true);
    grabKeyboard();
    if (auto* window = qobject_cast<razive*>(parent()))
        window->messages->hold(tr("Press the key of a layer. Escape ends this."));
}

void layerTool::focusOutEvent(QFocusEvent*) {
    showKeys(false);
    releaseKeyboard();
    if (auto* window = qobject_cast<razive*>(parent())) window->messages->release();
}

bool layerTool::eventFilter(QObject* object, QEvent* e) {
    // Accepting the override makes Qt deliver the key as a key press instead of triggering a menu
    // shortcut with the same key.
    if (object == this && e->type() == QEvent::ShortcutOverride) e->accept();
    if (object == this && e->type() == QEvent::KeyPress) return layerKey(static_cast<QKeyEvent*>(e));
    return QDockWidget::eventFilter(object, e);
}

// An earlier meaning of the press wins over a later one, even for a higher layer; among layers
// with the same key the lowest number wins. Disabled layers are passed over.
static int layerOf(const QKeyEvent& press) {
    for (const QKeyCombination key : shortKey::meanings(press))
        for (int n = 0; n < layers::displayedCount(); n++) {
            const layer& l = layers::num[n];
            if (l.enabled && l.getShortkeyModifiers() == key.keyboardModifiers() && l.getShortkeyKey() == key.key())
                return n;
        }
    return -1;
}

// Whether the key ends here.
bool layerTool::layerKey(QKeyEvent* e) {
    initUsedLayers();
    // Layers are asked before Escape and Return, so a layer that has one of these as its key gets
    // it.
    if (const int n = pendingAction == nothing ? -1 : layerOf(*e); n >= 0) {
        if (pendingAction == toggleVisible) layers::num[n].visible ? buttons[n]->hideLayer() : buttons[n]->showLayer();
        if (pendingAction == hideOthers) buttons[n]->hideOtherLayer();
        if (pendingAction == makeActive) {
            buttons[n]->makeLayerAktive();
            emit shortkeyFinished();
        }
        return true;
    }
    const bool escape = e->key() == Qt::Key_Escape;
    if (escape || e->key() == Qt::Key_Return || e->key() == Qt::Key_Enter) emit shortkeyFinished();
    // Escape goes on to the dock's normal handling; other keys stop here, even if no layer has
    // them.
    return !escape;
}

// --- Mouse ---

int layerTool::findLayer(int y) {
    for (int n = 0; n < buttonCount; n++) {
        const int top = buttons[n]->y();
        // Buttons out of sight all have y = 1, so the position alone would find them; placed tells
        // which are real.
        if (placed.contains(n) && top <= y && y < top + setup::iconSize + 6) return n;
    }
    return -1;
}

// A click on a layer's number or name is a click on its button.
void layerTool::passToButton(QMouseEvent* e) {
    // In the block a row holds several layers, so a height alone names none. The copy keeps the
    // dock's coordinates, which does no harm as the button reads just mouse button and modifiers.
    const int n = listShown ? findLayer(qFloor(e->position().y())) : -1;
    if (n < 0) return;
    QCoreApplication::postEvent(buttons[n], e->clone());  // a new one would keep Qt from seeing a double click
}

void layerTool::mousePressEvent(QMouseEvent* e) { passToButton(e); }
void layerTool::mouseReleaseEvent(QMouseEvent* e) { passToButton(e); }

void layerTool::mouseDoubleClickEvent(QMouseEvent* e) {
    if (e->button() != Qt::LeftButton) return;
    const double x = e->position().x();
    if (x < numberWidth && sortMode != byNumber) layerSortNumber();
    if (x > numberWidth + columnWidth && sortMode != byName) layerSortName();
}

// Two fingers on a touchpad turn by parts of a notch.
void layerTool::wheelEvent(QWheelEvent* e) {
    const int turn = e->angleDelta().y();
    if (turn * wheelRest < 0) wheelRest = 0;  // or a mouse's first notch back would move nothing
    // Touchpad turns of 50 add up: the third makes 150, one notch with a rest of 30. After a rest
    // of 80 a notch back of -120 would give -40 / 120 = 0, hence the reset above.
    const int notches = (wheelRest + turn) / 120;
    wheelRest = (wheelRest + turn) % 120;
    // Turning away from the user is positive and moves towards the start. The bar limits the value
    // and its signal starts the layout.
    if (scrollBar->isVisible() && notches) scrollBar->setValue(scrollPos - notches);
}

void layerTool::resizeEvent(QResizeEvent* e) {
    QDockWidget::resizeEvent(e);
    // Installing the filter again is harmless: Qt keeps one entry per filter object.
    installEventFilter(this);
    placeButtons();
    update();
}

void layerTool::contextMenuEvent(QContextMenuEvent* e) {
    topicMenu menu;
    // Orders are offered just for the list, since the block isn't sorted.
    if (listShown && sortMode != byNumber) menu.add(255, this, &layerTool::layerSortNumber);
    if (listShown && sortMode != byName) menu.add(256, this, &layerTool::layerSortName);
    if (listShown && sortMode != byLevel) menu.add(257, this, &layerTool::layerSortLevel);
    if (listShown) {
        menu.add(258, this, &layerTool::layersAsBlock);
    } else {
        menu.add(259, this, &layerTool::layersAsList);
    }
    if (auto* window = qobject_cast<razive*>(parent())) {
        menu.addSeparator();
        menu.add(149, window, &razive::hideUnusedLayers);
        menu.add(151, window, &razive::disableUnusedLayers);
        menu.add(152, window, &razive::enableAllLayer);
        menu.add(150, window, &razive::hideCurrentUnusedLayers);
        menu.addSeparator();
        menu.add(147, window, &razive::openLayerManager);
    }
    menu.run(e);
}

// --- Painting: the numbers, names and locks beside the buttons ---

void layerTool::paintEvent(QPaintEvent* e) {
    QDockWidget::paintEvent(e);
    // During a pass rows and rowLayers may not fit together yet.
    if (placing) return;
    const auto own = ownLayers();
    QPainter painter(this);
    for (int r = 0; r < rows; r++)
        if (rowLayers[r] >= 0) paintRow(painter, r, rowLayers[r]);
}

void layerTool::paintRow(QPainter& painter, int row, int number) {
    const int s = setup::iconSize, band = int(rowHeight), width = contents->width();
    QFont font;
    font.setPixelSize(std::max(1, s / 16 * 9));
    painter.setFont(font);
    painter.save();
    // From the lower left corner of the row, turned by -90 degrees, x runs up the row and y to the
    // right; the number reads upwards in its strip.
    painter.translate(0, topOffset + int((row + 1) * rowHeight) + 1);
    painter.rotate(-90);
    painter.drawText(QRect(0, 0, band, numberWidth), Qt::AlignHCenter | Qt::AlignTop, QString::number(number));
    painter.restore();
    // rowLayers dates from the last pass, and fewer layers may be displayed by now.
    if (!listShown || number >= layers::displayedCount()) return;

    const int top = topOffset + int(row * rowHeight), left = numberWidth + int(columnWidth) + 3;
    font.setPixelSize(std::max(1, s / 16 * 11));
    painter.setFont(font);
    painter.drawText(QRect(left, top, width - left, band), Qt::AlignLeft | Qt::AlignVCenter,
                     layers::num[number].getName());
    // The lock keeps clear of the scroll bar: width 130, icon 16 and bar 12 put it at 103.
    const int bar = scrollBar->isVisible() ? scrollBar->width() : 0;
    if (layers::num[number].locked) painter.drawPixmap(width - s + 1 - bar, top + 4, lockPixmap);
}

#include "moc_layerTool.cpp"
