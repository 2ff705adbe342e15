/*
 * Edits the layer table through one row per layer, a page for the current layer and a cross
 * section view. On acceptance writeLayer() runs first, then save() moves the rows into the table
 * and settles the levels of the technology, and saveLayers() comes last. Rows are set up and saved
 * while an atWork object for the window's drawing exists, if there is a window. reject() runs
 * beforeImport, if one is held, to take an import back.
 */
#include "dialogs/layerManager.h"

#include "app/helpWindow.h"
#include "app/layerdock/layersetupbutton.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "dialogs/display3d.h"
#include "dialogs/layerSetupWidget2.h"
#include "dialogs/technologySizes.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layers/sharedLevels.h"
#include "layoutwindow/razive.h"
#include "setup/layerTable.h"

#include <algorithm>
#include <optional>
#include <utility>

layerManager::layerManager(razive* window) : raziveWindow(window) {
    setupUi(this);
    setModal(true);
    setToolTip(tr("cross section view\nclick and move to adjust"));
    setup3dView = new display3d(this);
    setup3dView->setObjectName("setup3dView");
    setup3dView->setMinimumSize(100, 0);
    view->addWidget(setup3dView);

    // At least one row is made, so that the highest number of the layer field is never negative.
    const int count = std::max(1, layers::displayedCount());
    while (layerRowCount < count) addRow();
    curLayer->setMaximum(layerRowCount - 1);
    makeStyleButtons();
    explainTechnologySizes<Ui::layerManagerDialog>(*this);
    makeValidators();
    // The page is filled before its signals are connected, so this first filling doesn't arrive as
    // a change by the user.
    readLayer();
    connectPage();
    connectBar();
    displayReduced();
    // Comes last, because it uses the rows and validators made above and ends by showing the
    // dialog.
    if (window) setRazive(window);
}

layerManager::~layerManager() {
    // Another dialog may have taken this place by now, and its pointer must stay.
    if (project::layerManagerWindow == this) project::layerManagerWindow = nullptr;
}

void layerManager::addRow() {
    auto* row = new layerSetupWidget2(scrollAreaWidgetContents, layerRowCount);
    // Rows lie without gaps from 0 to layerRowCount - 1, and the row's number is its index in the
    // array. removeRow() takes the last one only and needs at least one.
    layerRows[layerRowCount++] = row;
    rows->addWidget(row);
    connect(row, &layerSetupWidget2::entered, this, &layerManager::layerChanged);
}

void layerManager::removeRow() {
    delete layerRows[--layerRowCount];
    layerRows[layerRowCount] = nullptr;
}

void layerManager::makeStyleButtons() {
    for (int i = 0; i < layer::styles; ++i) {
        styleButtons[i] = new layersetupbutton(i, fillStyle);
        // Ten buttons to a line, 25 pixels apart: style 13 lies at x = 5 + 75 = 80 and y = 20 + 25
        // = 45.
        styleButtons[i]->setGeometry(5 + 25 * (i % 10), 20 + 25 * (i / 10), 25, 25);
        connect(styleButtons[i], &layersetupbutton::pressed2, this, &layerManager::changeStyle);
    }
}

void layerManager::makeValidators() {
    for (QLineEdit* field : {static_cast<QLineEdit*>(level3d), static_cast<QLineEdit*>(thickness3d), viaSpace,
                             viaDistanceTop, viaDistanceBottom, viaWidth, conductorDistance, conductorWidth}) {
        // The unit is 1.0 until setRazive() gives the validators that of the window, for which
        // they are kept in a list.
        lengthValidators << new userunitsValidator(1.0, field);
        field->setValidator(lengthValidators.last());
    }
}

void layerManager::connectPage() {
    connect(color, &QPushButton::clicked, this, &layerManager::changeColor);
    connect(curLayer, &QSpinBox::valueChanged, this, &layerManager::layerChanged);
    connect(thickness3d, &QLineEdit::textChanged, this, &layerManager::change3d);
    connect(level3d, &QLineEdit::textChanged, this, &layerManager::change3d);
    connect(level3dUpper, &QLineEdit::textChanged, this, &layerManager::change3dUpper);
    connect(level3dUpper, &QLineEdit::editingFinished, this, &layerManager::finish3dUpper);
    connect(setup3dView, &display3d::selectLayer, this, &layerManager::layerChanged);
    connect(setup3dView, &display3d::setupChange, this, &layerManager::set3d);
    // clicked() comes from the user only. When code checks a button to show a layer, setType()
    // isn't called.
    for (QRadioButton* choice : {layerNone, layerVia, layerConductor, viaSquare, viaSquareRound, viaRound})
        connect(choice, &QRadioButton::clicked, this, &layerManager::setType);
}

void layerManager::connectBar() {
    const struct {
        singleToolButton* button;
        int topic;
        void (layerManager::*command)();
    } bar[] = {
        {fullDisplay, 347, &layerManager::displayAll},          {enableAllBut, 152, &layerManager::allEnable},
        {disableAllBut, 153, &layerManager::allDisable},        {macro, 217, &layerManager::macroGenerator},
        {disableUnusedBut, 151, &layerManager::disableUnused},  {reset, 154, &layerManager::resetLayer},
        {importLayer, 370, &layerManager::importLayerSettings}, {buttonHelp, 215, &layerManager::showHelp},
        {layerSetupButton, 91, &layerManager::showLayerSetup},
    };
    // One topic gives both the help text and the tool tip of a button.
    for (const auto& [button, topic, command] : bar) {
        button->setHelpText(helpText(topic));
        button->setToolTip(helpWindow::getMenuname(helpText(topic)));
        connect(button, &QToolButton::clicked, this, command);
    }
}

void layerManager::setRazive(razive* window) {
    raziveWindow = window;
    displayReduced();
    userunits = window->drawing->userunits;
    for (QLabel* unit : {uunit1, uunit2, uunit3, uunit4, uunit5, uunit6, uunit7, uunit8, uunit9})
        unit->setText(window->getUserunits());
    for (userunitsValidator* validator : lengthValidators) validator->setUserunits(userunits);
    {
        // The rows read the layers of this window's drawing; the braces end that before the page
        // is read again. The window must not be null here, unlike in the constructor.
        const layersOfDesign::atWork own(*window->drawing);
        for (int n = 0; n < layerRowCount; ++n) layerRows[n]->setup();
    }
    readLayer();
    show();
}

static constexpr int globalViaLevel = -2;

// The technology layers that have a level of their own.
static QList<int> technologyLayers(int first, int last) {
    QList<int> numbers;
    for (int n = first; n <= last; ++n)
        if (layers::at(n).getType() && layers::levelOf(n) != globalViaLevel) numbers << n;
    return numbers;
}

int layerManager::bottomOf(int layer) const {
    // A row may hold a height that isn't saved yet, so it comes before the table, which answers
    // for layers without a row.
    return layer < layerRowCount ? layerRows[layer]->level3d : layers::at(layer).level3d;
}

// Without heights there is nothing that the levels could follow.
bool layerManager::technologyIsFlat(int first, int last) const {
    const QList<int> numbers = technologyLayers(first, last);
    // One layer alone isn't flat. Bottoms of 0, 0 and 0 are flat, 0, 0 and 500 are not.
    return numbers.size() > 1 &&
           std::all_of(numbers.begin(), numbers.end(), [&](int n) { return bottomOf(n) == bottomOf(numbers.first()); });
}

// Levels follow the heights, but only where these or the roles of the layers change: others were chosen by hand.
bool layerManager::technologyChanges() const {
    return std::any_of(layerRows, layerRows + layerRowCount, [](const layerSetupWidget2* row) {
        const layer &before = row->before(), after = row->after();
        // A height counts only where the layer has a type after the change, but giving up a type
        // counts by itself.
        return after.type != before.type ||
               (after.getType() && (after.level3d != before.level3d || after.thickness3d != before.thickness3d));
    });
}

void layerManager::accept() {
    writeLayer();
    QDialog::accept();
    // From here on the import is part of the accepted table and can't be taken back.
    beforeImport = nullptr;
    const bool hasWindow = project::validRazive(raziveWindow);
    {
        // The optional lets the object live through save() when there is a window, and leaves it
        // out when there is none.
        std::optional<layersOfDesign::atWork> own;
        if (hasWindow) own.emplace(*raziveWindow->drawing, layersOfDesign::work::setUp);
        save();
    }
    if (hasWindow) raziveWindow->showLayerTable();
    saveLayers();
}

static bool isRaised(const layer& before, const layer& after) {
    // Concerns a layer that was a conductor already and gets its first height.
    return before.type == layerTypesType::conductor && !before.level3d && after.level3d;
}

// Perhaps only because none of them had a height yet.
static bool sharesLevel(const layer& before) {
    // The count includes the layer itself, hence more than one. It looks for bottoms at 0 because
    // save() asks only about layers that isRaised() found, whose own bottom was 0.
    return before.thickness3d && std::ranges::count_if(layers::conductorLayers(), [&](int n) {
               const layer& other = layers::at(n);
               return !other.level3d && other.thickness3d == before.thickness3d &&
                      other.getTypeParameter(0) == before.getTypeParameter(0);
           }) > 1;
}

// A film beside the poly: the contacts of one reach the other, too. Where heights are still to be entered, two new
// layers are no such films.
static void shareLevel(int film, const QList<int>& added) {
    const layer& l = layers::at(film);
    const auto isBeside = [&](int n) {
        const layer& other = layers::at(n);
        return n != film && other.level3d == l.level3d && other.thickness3d == l.thickness3d &&
               (l.level3d || !added.contains(n));
    };
    // The table must hold the new heights of all rows by now, as the film is compared with every
    // other conductor.
    const QList<int> conductors = layers::conductorLayers();
    const auto found = std::ranges::find_if(conductors, isBeside);
    // A film without thickness shares with nobody. One at 300 that is 200 thick takes over the
    // level of a conductor with the same two values.
    if (!l.thickness3d || found == conductors.end()) return;
    // Read before it is overwritten, since close() needs the level that the film leaves.
    const int before = l.getTypeParameter(0);
    layers::num[film].setTypeParameter(0, layers::levelOf(*found));
    sharedLevels::close(before);
}

void layerManager::save() {
    const bool isChanged = technologyChanges();
    int top = layers::maxLevel();
    const bool isOrdered = top > 0 || !isChanged;  // else all share the lowest level, which nobody has chosen
    // Numbering starts anew, so that the first level given below is 0.
    if (!isOrdered) top = -1;
    QList<int> raised, parting, added;  // conductors
    for (int n = 0; n < layerRowCount; ++n) {
        // This loop must end before any row is saved: it compares the rows with the old table, and
        // sharesLevel() looks at the other layers in it as well.
        if (!isRaised(layers::at(n), layerRows[n]->after())) continue;
        raised << n;
        if (sharesLevel(layers::at(n))) parting << n;
    }
    for (int n = 0; n < layerRowCount; ++n) {
        // Taken before the row is saved, which may change the type.
        const layerTypesType before = layers::at(n).type;
        // Layers that had a type keep their level if the table is ordered and they don't part from
        // others. The rest are numbered upwards in the order of the layers: with a highest level
        // of 3, they get 4, 5 and so on.
        const bool keepsLevel = isOrdered && before != layerTypesType::none && !parting.contains(n);
        layerRows[n]->save();
        // A negative level means that the layer has none of its own to set.
        if (!keepsLevel && layers::levelOf(n) >= 0) layers::getNum(n)->setTypeParameter(0, ++top);
        if (before != layers::at(n).type && layers::at(n).type == layerTypesType::conductor) added << n;
    }
    // Runs after all rows are saved, because the layer beside a film may be new, too. No layer is
    // in both lists: raised ones were conductors before, added ones were not.
    for (const int n : raised + added) shareLevel(n, added);
    // Comes last, when each layer has its level, and looks at the whole table rather than at the
    // rows alone.
    if (isChanged && !technologyIsFlat(0, layers::count - 1)) sharedLevels::followHeights();
}

void layerManager::reject() {
    QDialog::reject();
    // Empties the member first, so that an import is taken back only once. If the window is gone,
    // it is dropped without being run.
    const auto putBack = std::exchange(beforeImport, nullptr);
    if (!putBack || !project::validRazive(raziveWindow)) return;
    putBack();
    // The import is undone in the table by now, so messages and the shown layers must follow.
    raziveWindow->messages->outdate();
    raziveWindow->showLayerTable();
}

void layerManager::displayAll() {
    fullDisplay->hide();
    for (QWidget* command : {enableAllBut, disableAllBut, layerSetupButton, reset, macro}) command->show();
    // These two need a window with a design and stay hidden without one.
    for (QWidget* command : {disableUnusedBut, importLayer}) command->setVisible(project::validRazive(raziveWindow));
}

void layerManager::displayReduced() {
    for (QWidget* command :
         {enableAllBut, disableAllBut, disableUnusedBut, importLayer, reset, macro, layerSetupButton})
        command->hide();
    fullDisplay->show();
}

#include "moc_layerManager.cpp"
