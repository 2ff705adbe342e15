/*
 * Shows one layer as a button and carries out what mouse, menu or dock ask for. An action writes
 * the shared record in layers::num directly, then has the window follow through doAction();
 * changes of visibility, name, style and colour can also go out as macro statements. changeSetup()
 * redraws the four stored pictures when the record looks different, and setIcon() just picks one
 * by visible and aktive. A plain left press waits for the timer: an early release activates the
 * layer, a long hold opens the menu.
 */
#include "app/layerdock/layerbutton.h"

#include "app/helpWindow.h"
#include "app/layerdock/layerTool.h"
#include "app/mouseWidget.h"
#include "app/project.h"
#include "app/shortKey.h"
#include "app/shownText.h"
#include "dialogs/layerproperties.h"
#include "layers/layer.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "setup/layerTable.h"
#include "setup/macroLiteral.h"
#include "setup/setup.h"

static constexpr int holdTime = 1000;  // ms until the menu opens

layerbutton::layerbutton(int layer, layerTool* list) : QToolButton(list), layerNumber(layer), list(list) {
    const int s = setup::iconSize;
    setMinimumSize(s + 4, s + 4);
    setIconSize(QSize(s, s));
    setCheckable(true);
    setText(layers::num[layer].getName());
    setToolTip(asTip(text()));
    makeMenu();
    timer.setSingleShot(true);
    connect(&timer, &QTimer::timeout, this, &layerbutton::showMenu);
}

// The entries are children of the button, so this takes them out of the menu without deleting
// them.
layerbutton::~layerbutton() { menu.clear(); }

// --- Pictures and menu ---

void layerbutton::changeSetup() {
    const auto own = list->ownLayers();
    const layer& l = layers::num[layerNumber];
    setText(l.getName());
    setToolTip(asTip(text()));
    // A new button has an invalid drawnColor, so its first call draws. The pictures must be ready
    // before the two updates below hand them out.
    if (l.pen.color() != drawnColor || qint8(l.style) != drawnStyle || l.locked != drawnLocked) drawPictures();
    updateMenu();
    updateButton();
}

static QIcon swatch(const layer& l, QColor color, int frame) {
    const int s = setup::iconSize;
    // The pixmap gets the screen's real pixels, while the drawing below still counts in icon
    // pixels.
    const qreal ratio = qApp->devicePixelRatio();
    QPixmap picture(QSize(s, s) * ratio);
    picture.setDevicePixelRatio(ratio);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    QPen pen = l.pen;
    pen.setColor(color);
    QBrush brush = layer::getBrush(l.style);
    brush.setColor(color);
    painter.setPen(pen);
    painter.setBrush(brush);
    // Frame 1 draws one rectangle at inset 2; frame 3 draws at 0, 1 and 2, which makes the thick
    // border of the active layer.
    for (int inset = 3 - frame; inset <= 2; inset++)
        painter.drawRect(inset, inset, s - 1 - 2 * inset, s - 1 - 2 * inset);
    if (l.locked) painter.drawPixmap(4, 3, QPixmap(":/icons/lock.png"));
    return QIcon(picture);
}

void layerbutton::drawPictures() {
    const layer& l = layers::num[layerNumber];
    // What is drawn is noted here for the comparison in changeSetup(); a further property shown in
    // the pictures would have to be noted and compared too.
    drawnColor = l.pen.color();
    drawnStyle = l.style;
    drawnLocked = l.locked;
    visibleIcon = swatch(l, drawnColor, 1);
    activeIcon = swatch(l, drawnColor, 3);
    const QColor grey(150, 150, 150);
    hiddenIcon = swatch(l, grey, 1);
    activeHiddenIcon = swatch(l, grey, 3);
}

QIcon layerbutton::getIcon() {
    if (layers::num[layerNumber].visible) return aktive ? activeIcon : visibleIcon;
    return aktive ? activeHiddenIcon : hiddenIcon;
}

void layerbutton::setIcon() {
    // The qualified name is needed: this class has a setIcon() of its own, which would call
    // itself.
    QToolButton::setIcon(getIcon());
    if (setup::showMenuIcons) menu.setIcon(layers::num[layerNumber].enabled ? getIcon() : hiddenIcon);
}

void layerbutton::updateButton() {
    setUpdatesEnabled(false);
    setChecked(!layers::num[layerNumber].visible);
    setUpdatesEnabled(true);
    setIcon();
}

void layerbutton::makeMenu() {
    menu.clear();
    auto add = [this](const QString& text, void (layerbutton::*slot)(), const char* picture = nullptr) {
        auto* entry = new QAction(text, this);
        if (picture && setup::showMenuIcons) entry->setIcon(QIcon(picture));
        connect(entry, &QAction::triggered, this, slot);
        menu.addAction(entry);
        return entry;
    };
    activeAction = add(tr("Active"), &layerbutton::makeLayerAktive);
    showAction = add(tr("Show"), &layerbutton::showLayer);
    hideAction = add(tr("Hide"), &layerbutton::hideLayer);
    hideOtherAction = add(tr("Hide Other"), &layerbutton::hideOtherLayer);
    showAllAction = add(tr("Show All"), &layerbutton::showAllLayer);
    // Lock and Unlock have fixed pictures. Those of Active, Show and Hide follow the layer's look
    // and come from updateMenu().
    lockAction = add(tr("Lock"), &layerbutton::lockLayer, ":/icons/lock.png");
    unlockAction = add(tr("Unlock"), &layerbutton::unlockLayer, ":/icons/unlock.png");
    propertiesAction = add(tr("Properties..."), &layerbutton::propertiesDialog);
    menu.setTitle(layers::num[layerNumber].getName());
    if (setup::showMenuIcons) menu.setIcon(getIcon());
}

void layerbutton::updateMenu() {
    const layer& l = layers::num[layerNumber];
    // The menu also hangs in the window's menu, where a disabled layer must not leave an entry.
    menu.menuAction()->setVisible(l.enabled);
    menu.setTitle(l.enabled ? l.getName() : QString());
    menu.setEnabled(l.enabled);
    if (!setup::showMenuIcons) return;
    if (!l.enabled) menu.setIcon(QIcon());
    activeAction->setIcon(activeIcon);
    showAction->setIcon(visibleIcon);
    hideAction->setIcon(hiddenIcon);
}

void layerbutton::showMenu() { menu.popup(QCursor::pos()); }

// --- What the user can do with a layer ---

QString layerbutton::statement(const QString& rest) const {
    return "layers::num[" + list->inMacro(layerNumber) + "]." + rest + ';';
}

void layerbutton::showLayer() {
    bool& visible = layers::num[layerNumber].visible;
    setChecked(false);
    // Recorded only on a real change, so showing a visible layer adds nothing to the macro; button
    // and window are refreshed in either case. hideLayer() works the same way.
    if (!visible) emit macroAdd(statement("visible=true"));
    visible = true;
    setIcon();
    emit doAction(layerNumber, 'p');
}

void layerbutton::visibleOn() { showLayer(); }

void layerbutton::hideLayer() {
    bool& visible = layers::num[layerNumber].visible;
    setChecked(true);
    if (visible) emit macroAdd(statement("visible=false"));
    visible = false;
    setIcon();
    emit doAction(layerNumber, 'p');
}

void layerbutton::toggleVisible() { isChecked() ? showLayer() : hideLayer(); }

// makeLayerAktive() sets the mark of its own button and leaves the others alone; the mark of the
// previous one has to be removed through this.
void layerbutton::aktiveOff() {
    aktive = false;
    setIcon();
}

void layerbutton::makeLayerAktive() {
    layer& l = layers::num[layerNumber];
    // This holds for clicks, the menu and short keys alike, as they all come through here.
    if (l.locked) return toggleVisible();
    aktive = true;
    setChecked(false);
    setIcon();
    emit doAction(layerNumber, 'a');
    if (l.visible) return;
    l.visible = true;
    emit doAction(layerNumber, 'p');
}

void layerbutton::hideOtherLayer() {
    // This layer is hidden with the rest and shown again below; the macro statements repeat the
    // same two steps.
    for (layer& l : layers::num) l.visible = false;
    emit macroAdd("layers::hideAllLayer();");
    emit macroAdd(statement("visible=true"));
    layers::num[layerNumber].visible = true;
    aktive = true;
    setChecked(false);
    // The other buttons still show their old state; 'u' has them refreshed. The icon of this one
    // isn't set here either.
    for (char action : {'a', 'u', 'p'}) emit doAction(layerNumber, action);
}

void layerbutton::showAllLayer() {
    for (layer& l : layers::num)
        if (l.enabled) l.visible = true;
    setChecked(false);
    emit macroAdd("layers::showAllLayer();");
    for (char action : {'u', 'p'}) emit doAction(layerNumber, action);
}

void layerbutton::setLocked(bool locked) {
    layers::num[layerNumber].locked = locked;
    // The lock is part of the pictures, so a new icon choice alone wouldn't show it.
    changeSetup();
    for (char action : {'p', 's'}) emit doAction(layerNumber, action);
}

void layerbutton::lockLayer() { setLocked(true); }
void layerbutton::unlockLayer() { setLocked(false); }

void layerbutton::propertiesDialog() {
    auto own = list->ownLayers();
    layerproperties dialog(layerNumber, project::getUserunits());
    // The table was needed while the dialog read the layer. It must not stay in force during
    // exec(), which runs an event loop where other widgets work with layers.
    own = nullptr;
    layer& l = layers::num[layerNumber];
    dialog.setModal(true);
    dialog.setWindowTitle(tr("Properties for Layer ") + QString::number(layerNumber));
    (!l.visible ? dialog.stateHidden : aktive ? dialog.stateActive : dialog.stateVisible)->setChecked(true);
    if (dialog.exec() != QDialog::Accepted) return;

    const QString name = dialog.layerName->text();
    const QColor color = dialog.brush.color();
    const QString key = dialog.shortKeyB->getShortKey();
    const QString naming = statement("name=" + macroLiteral(name));  // the layer that is still called otherwise
    // Compared with what the dialog showed at the start, so fields the user left alone aren't
    // written back.
    const bool isNamed = name != dialog.shown.name, isPainted = color != dialog.shown.pen.color();
    own = list->ownLayers(layersOfDesign::work::setUp);
    // The record is looked up again under the new table, and copied before that ends, so the
    // statements below use the values as set there.
    layer& changed = layers::num[layerNumber];
    if (isNamed) changed.setName(name);
    if (isPainted) changed.setColor(color.red(), color.green(), color.blue());
    if (dialog.currentStyle != dialog.shown.style) changed.setStyle(dialog.currentStyle);
    if (key != dialog.shown.shortkey) changed.setShortkey(key);
    const layer now = changed.copy();
    own = nullptr;
    const bool isOfFile = dialog.shown.namedBy == namer::file;  // and no matter of other designs
    // The style is recorded each time. Name and colour are left out only if they are unchanged and
    // the name comes from the file.
    if (isNamed || !isOfFile) emit macroAdd(naming);
    emit macroAdd(statement(QString("setStyle(%1)").arg(now.style)));
    if (isPainted || !isOfFile)
        emit macroAdd(statement(QString("setColor(%1,%2,%3)").arg(now.red()).arg(now.green()).arg(now.blue())));
    changeSetup();
    for (char action : {'p', 's'}) emit doAction(layerNumber, action);

    // The state comes last, through the normal actions with their own signals; the checks on
    // visible avoid repeating a state the layer already has.
    if (dialog.stateActive->isChecked()) makeLayerAktive();
    if (dialog.stateVisible->isChecked() && !l.visible) showLayer();
    if (dialog.stateHidden->isChecked() && l.visible) hideLayer();
    saveLayers();
}

// --- Mouse and painting ---

// None of QToolButton's own click handling: a press means what its button and modifiers say.
void layerbutton::mousePressEvent(QMouseEvent* e) {
    const Qt::MouseButton button = e->button();
    const Qt::KeyboardModifiers keys = e->modifiers();
    const bool left = button == Qt::LeftButton, right = button == Qt::RightButton;
    // Modifiers are compared exactly. A left press with others, such as Alt, falls through to the
    // timer, and a plain right press does nothing here.
    if (right && keys == Qt::ShiftModifier) {
        showAllLayer();
    } else if (left && keys == (Qt::ShiftModifier | Qt::ControlModifier)) {
        propertiesDialog();
    } else if (right && keys == Qt::ControlModifier) {
        emit doAction(layerNumber, 'l');
    } else if (left && keys == Qt::ControlModifier) {
        hideOtherLayer();
    } else if (button == Qt::MiddleButton || (left && keys == Qt::ShiftModifier)) {
        toggleVisible();
    } else if (left) {
        timer.start(holdTime);
    }
}

void layerbutton::mouseReleaseEvent(QMouseEvent* e) {
    // Released after 300 ms the timer still runs and it is a click. After 1200 ms it has fired and
    // the menu is open, so nothing more happens.
    const bool click = e->button() == Qt::LeftButton && timer.isActive();
    timer.stop();
    // A click on the active layer matters only if it is hidden: it is then shown again.
    if (click && !(aktive && layers::num[layerNumber].visible)) makeLayerAktive();
}

// Left empty so that Qt neither presses nor toggles the button by itself; checked has to follow
// the layer's visibility.
void layerbutton::mouseMoveEvent(QMouseEvent*) {}
void layerbutton::checkStateSet() {}
void layerbutton::nextCheckState() {}

void layerbutton::paintEvent(QPaintEvent* e) {
    QToolButton::paintEvent(e);
    // After the base class, or the button would cover the key.
    if (showKey) shortKey::paint(this, layers::num[layerNumber].shortkey);
}

void layerbutton::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(3));
    QToolButton::enterEvent(e);
}

bool layerbutton::event(QEvent* e) {
    if (e->type() != QEvent::WhatsThis) return QToolButton::event(e);
    helpWindow::showHelp(helpText(3));
    QWhatsThis::leaveWhatsThisMode();
    return true;
}

#include "moc_layerbutton.cpp"
