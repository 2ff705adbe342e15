#include "dialogs/library/oaHandler.h"

#include "app/project.h"
#include "dialogs/libraryManager.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"

#include <QFileInfo>
#include <QHBoxLayout>
#include <QListWidget>
#include <QStackedWidget>

oaHandler::oaHandler(libraryManager* window) : manager(window), cellNames(new QListWidget), viewNames(new QListWidget) {
    window->handlers.insert("OpenAccess", this);
    auto* halves = new QHBoxLayout(this);
    halves->setContentsMargins(0, 0, 0, 0);
    halves->addWidget(cellNames);
    halves->addWidget(viewNames);
    connect(cellNames, &QListWidget::currentTextChanged, this, &oaHandler::showViews);
    // Not when a view becomes the current one: the keyboard alone makes it that.
    connect(viewNames, &QListWidget::itemClicked, this, &oaHandler::openView);
    connect(viewNames, &QListWidget::itemActivated, this, &oaHandler::openView);
    window->stack->addWidget(this);
}

void oaHandler::setFile(const QFileInfo& folder) {
    if (!oaAPI::isLib(folder.fileName(), folder.absoluteFilePath())) return manager->showDetails(folder);
    manager->stack->setCurrentWidget(this);
    libraryName = folder.fileName();
    const QSignalBlocker quiet(cellNames);
    cellNames->clear();
    viewNames->clear();
    cellNames->addItems(oaAPI::getCellNames(libraryName));
    cellNames->setCurrentRow(-1);
}

void oaHandler::showViews(const QString& cell) {
    viewNames->clear();
    chosenCell = cell;
    if (!cell.isEmpty()) viewNames->addItems(oaAPI::getViewNames(libraryName, cell));
}

void oaHandler::openView(const QListWidgetItem* item) {
    const QString view = item->text();
    const bool isSchematic = oaAPI::getViewType(libraryName, chosenCell, view) == "schematic";
    isSchematic ? openSchematic(view) : openLayout(view);
}

// The user may have gone on with them, and opened or saved something else.
bool oaHandler::isPair() const {
    return project::validRazive(raziveWindow) && project::validSchematic(schematicWindow) &&
           project::schematicBeside(raziveWindow) == schematicWindow && !raziveWindow->hasUnsaved() &&
           raziveWindow->bundleFile().isEmpty() && raziveWindow->currentFilename() == layoutFile &&
           !schematicWindow->drawing->modified() && schematicWindow->filename == schematicFile;
}

// The partner of the window that showed the last view of the other kind.
void oaHandler::openSchematic(const QString& view) {
    if (project::isFree(raziveWindow) && raziveWindow->currentFilename() == layoutFile)
        schematicWindow = project::getSchematic(raziveWindow);
    else if (!isPair() && !project::isFree(schematicWindow))
        schematicWindow = project::getFreeSchematic();
    schematicWindow->show();
    schematicDisplay* drawing = schematicWindow->drawing;
    if (!drawing->mutexChangeGuiTryLock()) return;
    // Or Save would write the sheets before into the library, too.
    const bool opened =
        drawing->replaceSheets([&] { return drawing->openView(libraryName, chosenCell, view) != fileResult::failed; });
    drawing->mutexChangeUnlock();
    if (opened) schematicWindow->setFileName(schematicFile = libraryName + ".oa");
    schematicWindow->setTitle(schematicWindow->filename);
    drawing->paint();
}

void oaHandler::openLayout(const QString& view) {
    if (project::isFree(schematicWindow) && schematicWindow->filename == schematicFile)
        raziveWindow = project::getRazive(schematicWindow);
    else if (!isPair() && !project::isFree(raziveWindow))
        raziveWindow = project::getFreeRazive();
    raziveWindow->show();
    drawingField* drawing = raziveWindow->drawing;
    if (!drawing->mutexChangeGuiTryLock()) return;
    const bool opened = drawing->openView(libraryName, chosenCell, view);
    drawing->mutexChangeUnlock();
    if (opened) raziveWindow->setFileName({}, layoutFile = libraryName + ".oa");
    raziveWindow->setTitle(raziveWindow->currentFilename());
    raziveWindow->cellsUpdate();
    raziveWindow->paint();
}

#include "moc_oaHandler.cpp"
