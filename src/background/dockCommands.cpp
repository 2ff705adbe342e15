/*
 * Connects the dock's controls to the pictures and records the macro statements that repeat what
 * the user does. A typical command changes the current picture, records the call with its
 * resulting values, and marks the dock as outdated; updateGui() later fills the fields from a copy
 * of the list. Lengths and scales are shown in user units but kept in database units. The texts
 * put into the fields are remembered, so that a field that was merely left changes nothing.
 * Tracing hands its statements over together with the work instead of recording them itself.
 */
#include "background/backgroundDock.h"
#include "background/backgroundModule.h"
#include "background/pictureFit.h"
#include "app/helpWindow.h"
#include "app/shownText.h"
#include "app/widgets/typedNumber.h"
#include "design/command.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "fileio/filedialog.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <QFileDialog>
#include <QGuiApplication>
#include <QImageReader>

// What the controls of the dock do. Each command records the statement that repeats it.

static QString number(double value) { return QString::number(value, 'g', 6); }
static QString numbers(double a, double b) { return number(a) + "," + number(b); }

void backgroundModule::record(const QString& call) { drawing->macroAdd("razive->backgroundTool->" + call + ";"); }

// Fills no field itself: the flag stays set until updateGui() gets hold of the pictures.
void backgroundModule::refresh() {
    guiOutdated = true;
    drawing->update();
}

// --- Wiring ---

void backgroundModule::connectButtons() {
    using m = backgroundModule;
    // One row for a button: what a click calls, the help topic, and a tip where the topic's menu
    // name would not tell the buttons apart. Several buttons share topic 267, for instance.
    const struct {
        singleToolButton* button;
        void (m::*slot)();
        int topic;
        QString tip;  // else the topic's menu name
    } buttons[] = {
        {form->showAllImages, &m::showAllGui, 336, {}},
        {form->allImagesCell, &m::showAllCellGui, 337, {}},
        {form->hideAllImages, &m::hideAllGui, 338, {}},
        {form->removeAllImages, &m::clearBackgroundGui, 266, {}},
        {form->bgImageAdd, &m::setBackgroundGui, 264, {}},
        {form->bgFront, &m::frontCurrentGui, 163, {}},
        {form->bgShow, &m::showCurrentGui, 339, {}},
        {form->bgCell, &m::showCurrentCellGui, 340, {}},
        {form->bgHide, &m::hideCurrentGui, 341, {}},
        {form->removeImage, &m::clearCurrentBackgroundGui, 265, {}},
        {form->bgOrigin, &m::setPlaceCurrentBackgroundModeGui, 267, {}},
        {form->bgAutoOrigin, &m::setAutomodeGui, 335, {}},
        {form->bgCenter, &m::setCenterCurrentBackgroundGui, 268, {}},
        {form->bgCenter2, &m::setCenterCurrentBackgroundGui, 268, {}},
        {form->scaleXplus, &m::scaleXplusGui, 267, tr("scale x +")},
        {form->scaleXminus, &m::scaleXminusGui, 267, tr("scale x -")},
        {form->scaleYplus, &m::scaleYplusGui, 267, tr("scale y +")},
        {form->scaleYminus, &m::scaleYminusGui, 267, tr("scale y -")},
        {form->scaleLock, nullptr, 267, tr("lock x/y ratio")},
        {form->rotccw, &m::rotccwGui, 267, tr("rotate ccw")},
        {form->rotcw, &m::rotcwGui, 267, tr("rotate cw")},
        {form->shearleft, &m::shear1Gui, 267, tr("shear, move left bottom")},
        {form->shearright, &m::shear2Gui, 267, tr("shear, move right bottom")},
        {form->sheartop, &m::shear3Gui, 267, tr("shear, upper right side")},
        {form->shearbottom, &m::shear4Gui, 267, tr("shear, lower right side")},
        {form->shearreset, &m::shearResetGui, 267, tr("reset shear")},
        {form->shapeColorSelect, qOverload<>(&m::setShapeColor), 269, tr("set shape color via color dialog")},
        {form->shapeColorSelect2, qOverload<>(&m::setShapeColor), 269, tr("set shape color via color dialog")},
        {form->shapeColorChoose, &m::chooseShapeColor, 270, tr("choose shape color from image")},
        {form->shapeColorChoose2, &m::chooseShapeColor, 270, tr("choose shape color from image")},
        {form->shapeColorPreview, &m::previewShapeColor, 271, tr("preview selected color")},
        {form->shapeColorPreview2, &m::previewShapeColor, 271, tr("preview selected color")},
        {form->backgroundColorSelect, qOverload<>(&m::setBackgroundColor), 269,
         tr("set background color via color dialog")},
        {form->backgroundColorChoose, &m::chooseBackgroundColor, 270, tr("choose background color from image")},
        {form->backgroundColorPreview, &m::previewBackgroundColor, 271, tr("preview background color")},
    };
    for (const auto& b : buttons) {
        // The scale lock has no slot; adjustScale() reads its state when a scale changes.
        if (b.slot) connect(b.button, &QToolButton::clicked, this, b.slot);
        b.button->setHelpText(helpText(b.topic));
        b.button->setToolTip(asTip(b.tip.isEmpty() ? helpWindow::getMenuname(helpText(b.topic)) : b.tip));
    }
    // Both buttons stand for a drawing mode and hear of each mode change, since a mode can also
    // begin or end without a click on them.
    form->bgOrigin->setMode(modes::placeBackground);
    form->bgAutoOrigin->setMode(modes::fitBackground);
    for (auto* button : {form->bgOrigin, form->bgAutoOrigin})
        connect(window, &mainWindow::newMode, button, &singleToolButton::modeChanged);
}

void backgroundModule::connectFields() {
    using m = backgroundModule;
    // Both anchor fields share a slot because setAnchor() takes the two coordinates together.
    const std::pair<lineEdit*, void (m::*)()> fields[] = {{form->scaleX, &m::scaleXEntered},
                                                          {form->scaleY, &m::scaleYEntered},
                                                          {form->angle, &m::angleEntered},
                                                          {form->xAnchor, &m::posEntered},
                                                          {form->yAnchor, &m::posEntered}};
    for (const auto& [field, slot] : fields) {
        connect(field, &QLineEdit::editingFinished, this, slot);
        field->topic = helpText(267);
    }
    // The unit given here is the one at the time of wiring; updateGui() hands the validators the
    // present one.
    for (auto* field : {form->xAnchor, form->yAnchor})
        field->setValidator(new userunitsValidator(drawing->userunits, field));
}

// Meant to run once for a dock: a second call would connect each control again, and a click would
// then act twice.
void backgroundModule::connectDock() {
    using m = backgroundModule;
    connectButtons();
    connectFields();
    form->bgImages->topic = helpText(264);
    form->bgImages->setToolTip(tr("Select Image"));
    // textActivated comes from the user's choice alone, so refilling the box in updateGui()
    // doesn't select another picture.
    connect(form->bgImages, &QComboBox::textActivated, this, &m::setCurrentBackgroundGui);
    const std::pair<QRadioButton*, order> orders[] = {
        {form->mix, order::mixed}, {form->inBackground, order::behind}, {form->inFront, order::inFront}};
    // A change of choice toggles two buttons, the one that goes off and the one that comes on;
    // isChosen lets just the latter set the order. The value is copied into the lambda because the
    // loop variable is gone when the signal comes.
    for (const auto& [button, how] : orders)
        connect(button, &QRadioButton::toggled, this, [this, how = how](bool isChosen) {
            if (isChosen) chosenOrder = how;
            drawing->update();
        });
    form->anchorCenter->setToolTip(tr("anchor to center"));
    form->anchorTopLeft->setToolTip(tr("anchor to top left"));
    // clicked rather than toggled: updateGui() checks one of these buttons to show the anchor, and
    // that must not set and record an anchor.
    for (auto* anchor : {form->anchorCenter, form->anchorTopLeft})
        connect(anchor, &QRadioButton::clicked, this, &m::anchorChanged);

    for (auto* range : {form->shapeColorRange, form->shapeColorRange2})
        connect(range, &QSpinBox::valueChanged, this, &m::shapeColorRangeChanged);
    connect(form->backgroundColorRange, &QSpinBox::valueChanged, this, &m::backgroundColorRangeChanged);
    form->vectorPixel->setToolTip(tr("vectorize pixel mode"));
    form->vectorThreshold->setToolTip(tr("vectorize threshold mode"));
    connect(form->vectorPixel, &QPushButton::clicked, this, &m::vectorizePixelGui);
    connect(form->vectorThreshold, &QPushButton::clicked, this, &m::vectorizeThresholdGui);
    // In milliseconds. The timer would go on firing, but endPreview() stops it through
    // startPreview().
    previewTimer.setInterval(3000);
    connect(&previewTimer, &QTimer::timeout, this, &m::endPreview);
}

// --- What the dock shows ---

void backgroundModule::show(QLineEdit* field, double value) {
    // The text is read back from the field, so wasEdited() compares with what the field really
    // holds.
    field->setText(number(value));
    shownTexts[field] = field->text();
}

// Fields also report when they only lose the focus. Their few digits would change the picture then.
bool backgroundModule::wasEdited(const QLineEdit* field) const { return field->text() != shownTexts.value(field); }

// While another thread has the pictures, the next repaint tries again.
void backgroundModule::updateGui() {
    // Waiting here would block the GUI thread. When the lock isn't free, guiOutdated stays true.
    if (!mutex.tryLock()) return;
    // The copy lets the lock go before any widget is touched, so signals from the widgets can't
    // meet a mutex that this thread already holds.
    const QList<backgroundPicture> all = pictures;
    mutex.unlock();
    guiOutdated = false;

    QStringList names;
    for (const backgroundPicture& p : all)
        if (p.type != noBackground) names << p.name;
    // The box is sorted by name, so its index says nothing about the place in pictures; the two
    // are matched by name.
    names.sort();
    form->bgImages->clear();
    form->bgImages->addItems(names);

    // The number may be negative, lie past the end after a removal, or name a place whose picture
    // has been removed. In each case the dock shows no picture.
    const int n = currentPicture;
    if (n < 0 || n >= all.size() || all[n].type == noBackground) {
        form->bgImages->setCurrentIndex(-1);
        form->imageName->setText("-");
        // Forgetting the texts goes with clearing the fields: wasEdited() then finds no difference
        // in them.
        shownTexts.clear();
        for (QLineEdit* field : {form->scaleX, form->scaleY, form->angle, form->xAnchor, form->yAnchor}) field->clear();
        return;
    }
    const backgroundPicture& p = all[n];
    form->bgImages->setCurrentIndex(int(names.indexOf(p.name)));
    form->imageName->setText(p.name);
    // Database units times this factor give what the fields show. With a factor of 0.001, an
    // anchor at 5000 appears as 5, and posEntered() divides to get back to 5000.
    const double unit = drawing->userunits;
    const QPointF anchor = p.getMatrix().map(QPointF(p.anchor));
    // validator() returns a pointer to const, but connectFields() created these objects as
    // non-const, so the cast may be used to change them.
    for (QLineEdit* field : {form->xAnchor, form->yAnchor})
        if (auto* validator = qobject_cast<const userunitsValidator*>(field->validator()))
            const_cast<userunitsValidator*>(validator)->setUserunits(unit);
    show(form->scaleX, p.scaleX * unit);
    show(form->scaleY, p.scaleY * unit);
    show(form->angle, p.rotation);
    show(form->xAnchor, anchor.x() * unit);
    show(form->yAnchor, anchor.y() * unit);
    (p.anchor.isNull() ? form->anchorTopLeft : form->anchorCenter)->setChecked(true);
}

// --- The list ---

static QStringList fileFilters() {
    QString images;
    // Each format is listed in lower and upper case, as a dialog may tell "*.png" from "*.PNG".
    for (const QByteArray& format : QImageReader::supportedImageFormats())
        images += " *." + format.toLower() + " *." + format.toUpper();
    const QString plugIns = " *.so *.dylib";
    return {"all supported (" + images + " " + plugIns + " )",
            backgroundModule::tr("pixel graphics") + " (" + images + " )",
            backgroundModule::tr("plug ins") + " (" + plugIns + " )", backgroundModule::tr("all files") + " (*)"};
}

// Adds a picture, ties it to the present top cell and goes straight on to placing it. Statements
// are recorded after the file has proved usable, so a cancelled dialog or a failed load leaves
// none behind.
void backgroundModule::setBackgroundGui() {
    QFileDialog dialog(nullptr, tr("choose background image"), filedialog::getLastPath());
    dialog.setNameFilters(fileFilters());
    dialog.setFileMode(QFileDialog::ExistingFile);
    if (dialog.exec() != QDialog::Accepted || dialog.selectedFiles().isEmpty()) {
        if (hasCurrent()) window->openPanel(dock);  // no other menu leads to the pictures
        window->showStatus(tr("Aborted."));
        return;
    }
    const QString file = dialog.selectedFiles().first();
    // The old number is kept because a failed load is undone below: removeCurrent() takes away the
    // new picture, which relies on addBackground() having made it the current one.
    const int before = currentPicture, n = addBackground(file);
    // An empty image counts as a failure for image files alone. A plug-in has no image yet, since
    // process() fetches the first one at a repaint.
    const bool isEmpty =
        with(n, [](const backgroundPicture& p) { return p.type == imageBackground && p.image.isNull(); });
    if (isEmpty) {
        removeCurrent();
        currentPicture = before;
    }
    if (n < 0 || isEmpty) return window->showStatus(tr("%1 can not be loaded.").arg(file));
    // Taken once, so that the picture and the recorded statement name the same cell.
    const QString cell = topCell();
    showCell(n, cell);
    record("addBackground(" + macroLiteral(file) + ")");
    record("showCell(" + QString::number(n) + "," + macroLiteral(cell) + ")");
    setPlaceCurrentBackgroundModeGui();
    window->openPanel(dock);
    centerView(n);  // it may lie far from what is shown
    drawing->paint();
    refresh();
}

// Of several pictures of one name, the last.
void backgroundModule::setCurrentBackgroundGui(const QString& name) {
    {
        const QMutexLocker lock(&mutex);
        for (int i = 0; i < pictures.size(); i++)
            if (pictures[i].type != noBackground && pictures[i].name == name) currentPicture = i;
    }
    // The fields still show the picture chosen before, so they have to be filled anew.
    refresh();
}

void backgroundModule::removeCurrent() {
    backgroundPicture gone(noBackground);  // its plug-in ends outside the lock
    // Locals are destroyed in reverse order: the lock, declared second, is released before gone
    // and its plug-in handler end.
    const QMutexLocker lock(&mutex);
    const int n = currentPicture;
    if (n < 0 || n >= pictures.size()) return;
    // An empty picture takes the place, so the numbers of those behind it, which recorded
    // statements use, stay valid. Of three pictures, removing number 0 leaves three places, while
    // removing number 2 shortens the list to two.
    std::swap(gone, pictures[n]);
    if (n == pictures.size() - 1) pictures.removeLast();
}

void backgroundModule::clearCurrentBackgroundGui() {
    if (!hasCurrent()) return;
    removeCurrent();
    currentPicture = 0;
    // No statement is recorded for this removal, unlike for clearBackgroundGui().
    drawing->tellNotRecorded();
    refresh();
}

void backgroundModule::clearBackgroundGui() {
    clearBackground();
    record("clearBackground()");
    refresh();
}

void backgroundModule::frontCurrentGui() {
    // toFront() gives the picture a number that may differ. The statement needs the one from
    // before the move, as a replay starts from there.
    const int before = currentPicture;
    currentPicture = toFront(before);
    record("toFront(" + QString::number(before) + ")");
    drawing->update();
}

// --- Visibility ---

void backgroundModule::showAllGui() {
    showAll();
    record("showAll()");
    drawing->update();
}

void backgroundModule::hideAllGui() {
    hideAll();
    record("hideAll()");
    drawing->update();
}

void backgroundModule::showAllCellGui() {
    // The statement names the cell itself, so a replay ties the pictures to this cell whichever
    // one is open then.
    const QString cell = topCell();
    showAllCell(cell);
    record("showAllCell(" + macroLiteral(cell) + ")");
    drawing->update();
}

void backgroundModule::showCurrentGui() {
    show(currentPicture);
    record("show(" + QString::number(currentPicture) + ")");
    drawing->update();
}

void backgroundModule::hideCurrentGui() {
    hide(currentPicture);
    record("hide(" + QString::number(currentPicture) + ")");
    drawing->update();
}

void backgroundModule::showCurrentCellGui() {
    const QString cell = topCell();
    showCell(currentPicture, cell);
    record("showCell(" + QString::number(currentPicture) + "," + macroLiteral(cell) + ")");
    drawing->update();
}

void backgroundModule::setCenterCurrentBackgroundGui() {
    if (!hasCurrent()) return;
    drawing->EIP_StopGui();
    centerView(currentPicture);
    record("centerView(" + QString::number(currentPicture) + ")");
    drawing->paint();
}

// --- Placement ---

static void startMode(drawingField* drawing, int mode) {
    drawing->EIP_StopGui();
    drawing->startMode(mode);
}

void backgroundModule::setPlaceCurrentBackgroundModeGui() { startMode(drawing, modes::placeBackground); }
void backgroundModule::setAutomodeGui() { startMode(drawing, modes::fitBackground); }

// The step of a nudge: finer with Shift, finest with Control.
static double nudge(double normal, double fine, double finest) {
    const Qt::KeyboardModifiers keys = QGuiApplication::keyboardModifiers();
    // The comparison is exact, so Shift and Control held together give the normal step.
    return keys == Qt::ShiftModifier ? fine : keys == Qt::ControlModifier ? finest : normal;
}

// Changes the current picture around its anchor through backgroundPicture::adjust(). The result
// tells the callers whether there was a picture to change, so that they record nothing without
// one.
bool backgroundModule::adjustCurrent(const std::function<void(picturePlacement&)>& change) {
    const bool adjusted = with(currentPicture, [&](backgroundPicture& p) {
        p.adjust(change);
        return true;
    });
    if (adjusted) refresh();
    return adjusted;
}

// While the lock is closed, the other axis goes along.
void backgroundModule::adjustScale(double picturePlacement::*axis, const std::function<double(double)>& change) {
    // A checked button means an open lock, with the axes changing separately.
    const bool both = !form->scaleLock->isChecked();
    picturePlacement now;
    // With the lock closed, scales of 2 and 3 enlarged by 1.1 become 2.2 and 3.3, so their ratio
    // stays. The copy in now carries the result out of the call, as the statement is recorded
    // after it with the new scales rather than the step.
    const auto scale = [&](picturePlacement& p) {
        const auto other = axis == &picturePlacement::scaleX ? &picturePlacement::scaleY : &picturePlacement::scaleX;
        p.*axis = change(p.*axis);
        if (both) p.*other = change(p.*other);
        now = p;
    };
    if (!adjustCurrent(scale)) return;
    record("backgroundScale(" + QString::number(currentPicture) + "," + numbers(now.scaleX, now.scaleY) + ")");
}

static double larger(double scale) { return scale * nudge(1.1, 1.005, 1.0002); }
static double smaller(double scale) { return scale * nudge(1 / 1.1, 1 / 1.005, 1 / 1.0002); }
void backgroundModule::scaleXplusGui() { adjustScale(&picturePlacement::scaleX, larger); }
void backgroundModule::scaleXminusGui() { adjustScale(&picturePlacement::scaleX, smaller); }
void backgroundModule::scaleYplusGui() { adjustScale(&picturePlacement::scaleY, larger); }
void backgroundModule::scaleYminusGui() { adjustScale(&picturePlacement::scaleY, smaller); }

// The statement has the resulting angle, not the step: turning from 10 by 1 records 11, and
// repeating that statement doesn't turn the picture further.
void backgroundModule::adjustRotation(double by) {
    double now = 0;
    if (adjustCurrent([&](picturePlacement& p) { now = p.rotation += by; }))
        record("backgroundRotate(" + QString::number(currentPicture) + "," + number(now) + ")");
}

void backgroundModule::rotccwGui() { adjustRotation(-nudge(1, 0.1, 0.01)); }
void backgroundModule::rotcwGui() { adjustRotation(nudge(1, 0.1, 0.01)); }

// A step of 0 has a meaning of its own: it sets both shears to 0, whatever the axis.
// shearResetGui() relies on this, and the axis it passes has no effect.
void backgroundModule::adjustShear(double picturePlacement::*axis, double by) {
    picturePlacement now;
    const auto shear = [&](picturePlacement& p) {
        by == 0 ? p.shearX = p.shearY = 0 : p.*axis += by;
        now = p;
    };
    if (adjustCurrent(shear))
        record("backgroundShear(" + QString::number(currentPicture) + "," + numbers(now.shearX, now.shearY) + ")");
}

// The four shear buttons differ in axis and sign; the step is in the unit of the shear factor
// itself.
void backgroundModule::shear1Gui() { adjustShear(&picturePlacement::shearX, -nudge(0.02, 0.002, 0.00005)); }
void backgroundModule::shear2Gui() { adjustShear(&picturePlacement::shearX, nudge(0.02, 0.002, 0.00005)); }
void backgroundModule::shear3Gui() { adjustShear(&picturePlacement::shearY, -nudge(0.02, 0.002, 0.00005)); }
void backgroundModule::shear4Gui() { adjustShear(&picturePlacement::shearY, nudge(0.02, 0.002, 0.00005)); }
void backgroundModule::shearResetGui() { adjustShear(&picturePlacement::shearX, 0); }

// --- Typed values: what is no number gives way to the picture's own value ---

static std::optional<double> valueOf(const QLineEdit* field) {
    bool isNumber = false;
    const double value = typedNumber(field->text(), &isNumber);
    // Infinity and NaN are turned away too, since one of them in the placement would spoil the
    // whole matrix.
    return isNumber && std::isfinite(value) ? std::optional(value) : std::nullopt;
}

// Takes over a typed scale. Without a picture or an edit nothing happens, which covers a field
// that just lost the focus.
void backgroundModule::enterScale(QLineEdit* field, double picturePlacement::*axis) {
    if (!hasCurrent() || !wasEdited(field)) return;
    const std::optional<double> value = valueOf(field);
    // A refresh writes the picture's own value back over the unusable text.
    if (!value) return refresh();
    // The function ignores the scale it is given, so with the lock closed both axes get the typed
    // value and a former ratio is lost. At 0.001 user units, typing 0.05 gives 50 database units
    // per pixel. adjustScale() records the statement.
    adjustScale(axis, [scale = *value / drawing->userunits](double) { return scale; });
}

void backgroundModule::scaleXEntered() { enterScale(form->scaleX, &picturePlacement::scaleX); }
void backgroundModule::scaleYEntered() { enterScale(form->scaleY, &picturePlacement::scaleY); }

void backgroundModule::angleEntered() {
    if (!hasCurrent() || !wasEdited(form->angle)) return;
    const std::optional<double> value = valueOf(form->angle);
    if (!value) return refresh();
    adjustCurrent([&](picturePlacement& p) { p.rotation = *value; });
    // Writes the fewest digits that read back as the same number, so a typed 12.3456789 is
    // recorded whole instead of as 12.3457.
    record("backgroundRotate(" + QString::number(currentPicture) + "," +
           QString::number(*value, 'g', QLocale::FloatingPointShortest) + ")");
}

void backgroundModule::posEntered() {
    // Either field may have called; one edited coordinate is enough to go on, but both texts must
    // then be numbers.
    if (!hasCurrent() || (!wasEdited(form->xAnchor) && !wasEdited(form->yAnchor))) return;
    const std::optional<double> x = valueOf(form->xAnchor), y = valueOf(form->yAnchor);
    if (!x || !y) return refresh();
    // A coordinate that nobody touched keeps the digits that the field doesn't show.
    const QPointF anchor =
        with(currentPicture, [](const backgroundPicture& p) { return p.getMatrix().map(QPointF(p.anchor)); });
    // Typed values are divided by the user unit, while the anchor from the matrix is in database
    // units already and must not be: at 0.001, a typed 12.5 becomes 12500.
    const double left = wasEdited(form->xAnchor) ? *x / drawing->userunits : anchor.x();
    const double top = wasEdited(form->yAnchor) ? *y / drawing->userunits : anchor.y();
    setAnchor(currentPicture, left, top);
    record("setAnchor(" + QString::number(currentPicture) + "," + numbers(left, top) + ")");
    refresh();
}

void backgroundModule::anchorChanged() {
    if (!hasCurrent()) return;
    // A click has already switched the buttons when its signal arrives, so the state read here is
    // the new choice.
    const bool centre = form->anchorCenter->isChecked();
    centre ? setAnchorCenter(currentPicture) : setAnchorTopLeft(currentPicture);
    record((centre ? "setAnchorCenter(" : "setAnchorTopLeft(") + QString::number(currentPicture) + ")");
    refresh();
}

// --- Alignment ---

void backgroundModule::autoAdjust(pointArray points) {
    // Fits the current picture to pairs of points: the first of a pair says where something in the
    // picture lies now, the second where it belongs.
    if (!hasCurrent()) return;
    const int n = currentPicture;
    const picturePlacement before = with(n, [](const backgroundPicture& p) { return picturePlacement(p); });
    // The first points are turned into pixels with the old placement, since pixel coordinates stay
    // the same whatever placement the fit tries.
    const affine toPixels = before.getMatrix().inverted();
    QList<pointPair> pairs;
    // Starting at 1 and reading the point before it leaves out a single point at the end: five
    // points give two pairs, and none or one gives no pair.
    for (qsizetype i = 1; i < points.size(); i += 2)
        pairs << pointPair{toPixels.map(QPointF(points.at(i - 1))), points.at(i)};
    const picturePlacement after = fitPicture(before, pairs);
    // An unchanged placement leaves neither a statement nor a refresh.
    if (after == before) return;
    // The cast limits the assignment to the placement, so image, anchor and cell stay. adjust()
    // would be wrong here: it would shift the offset to hold the anchor in place and so undo part
    // of the fit.
    with(n, [&](backgroundPicture& p) { static_cast<picturePlacement&>(p) = after; });
    // The offset comes last: the others move the picture around its anchor. What is traced afterwards needs every
    // digit.
    const auto call = [n](const char* member, double x, double y) {
        return member + QString("(%1,%2,%3)").arg(n).arg(macroLiteral(x), macroLiteral(y));
    };
    record(call("backgroundShear", after.shearX, after.shearY));
    record(QString("backgroundRotate(%1,%2)").arg(n).arg(macroLiteral(after.rotation)));
    record(call("backgroundScale", after.scaleX, after.scaleY));
    record(call("backgroundOffset", after.offsetX, after.offsetY));
    refresh();
}

// --- Tracing ---

void backgroundModule::traceCurrent(tracer find, const QStringList& statements) {
    // Checked here for both kinds of tracing; the settings that the callers took from the dock
    // remain set even when there is no picture.
    if (!hasCurrent()) return;
    drawing->EIP_StopGui();
    // Captures by reference, so it has to be run before traceCurrent() returns.
    const auto work = [&] {
        if (!trace(currentPicture, find))
            emit drawing->message(tr("No shapes found. Check the colors and the areas to ignore."));
    };
    QStringList recorded;
    // The same prefix as in record(), but the statements go to changeCurrentCell() along with the
    // work that they describe.
    for (const QString& s : statements) recorded << "razive->backgroundTool->" + s + ";";
    if (changeCurrentCell(*drawing, work, recorded)) guiOutdated = true;
}

static QString components(const QColor& c) { return QString("(%1,%2,%3)").arg(c.red()).arg(c.green()).arg(c.blue()); }
static QString argument(const QString& value) { return "(" + value + ")"; }

void backgroundModule::vectorizePixelGui() {
    // The settings are read from the boxes and recorded before the trace itself, so a replay
    // traces with the same values even if other ones were set in the meantime.
    tracing.shapeColorRange = form->shapeColorRange->value();
    tracing.ignorePixel = form->ignorePixel->value();
    traceCurrent(traceByColor, {"setShapeColor" + components(tracing.shapeColor),
                                "setShapeColorRange" + argument(QString::number(tracing.shapeColorRange)),
                                "setIgnorePixel" + argument(QString::number(tracing.ignorePixel)),
                                "vectorizePixel" + argument(QString::number(currentPicture))});
}

void backgroundModule::vectorizeThresholdGui() {
    // This mode has its own boxes for the shape's range and the pixels to ignore; the values land
    // in the same tracing settings that the pixel mode uses.
    tracing.shapeColorRange = form->shapeColorRange2->value();
    tracing.backgroundColorRange = form->backgroundColorRange->value();
    tracing.ignorePixel = form->ignorePixel_2->value();
    tracing.threshold = form->threshold->value();
    // Needs the direction of the last trace, so it must be worked out before the next line
    // overwrites that. The statement is left out when the direction is rising now and was before.
    // After a falling trace, a rising one has to record "true", or a replay would go on falling.
    const bool rising = form->thresholdRising->isChecked(), usual = rising && tracing.risingThreshold;
    tracing.risingThreshold = rising;
    // The vectorize statement stands last, as it uses what the others set.
    QStringList statements{"setShapeColor" + components(tracing.shapeColor),
                           "setShapeColorRange" + argument(QString::number(tracing.shapeColorRange)),
                           "setBackgroundColor" + components(tracing.backgroundColor),
                           "setBackgroundColorRange" + argument(QString::number(tracing.backgroundColorRange)),
                           "setThreshold" + argument(number(tracing.threshold)),
                           "setIgnorePixel" + argument(QString::number(tracing.ignorePixel)),
                           "vectorizeThreshold" + argument(QString::number(currentPicture))};
    // A replay begins with the usual direction.
    if (!usual) statements.prepend("setRisingThreshold" + argument(rising ? "true" : "false"));
    traceCurrent(traceByThreshold, statements);
}
