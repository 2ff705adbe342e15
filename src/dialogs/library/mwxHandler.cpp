#include "dialogs/library/mwxHandler.h"

#include "app/project.h"
#include "dialogs/library/myIconProvider.h"
#include "dialogs/libraryManager.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QFileInfo>
#include <QHBoxLayout>
#include <QListWidget>
#include <QStackedWidget>

mwxHandler::mwxHandler(libraryManager* window) : manager(window), sheetNames(new QListWidget) {
    window->fileIconProvider->add("Schematic", {"mwx", "MWX"}, QIcon(":/icons/netlisticon.png"));
    window->handlers.insert("Schematic", this);
    auto* rows = new QHBoxLayout(this);
    rows->setContentsMargins(0, 0, 0, 0);
    rows->addWidget(sheetNames);
    connect(sheetNames, &QListWidget::currentTextChanged, this, &mwxHandler::chooseSheet);
    window->stack->addWidget(this);
}

void mwxHandler::follow(schematic* window) {
    if (window == preview) return;
    if (preview) preview->disconnect(this);
    preview = window;
    shownHere = !window->isVisible();
    connect(window, &schematic::sheetsChanged, this, &mwxHandler::showSheets);
    connect(window, &schematic::newCurrentSheet, this, &mwxHandler::showCurrentSheet);
}

void mwxHandler::setFile(const QFileInfo& file) {
    follow(project::isFree(preview) ? preview.data() : project::getFreeSchematic());
    sheetNames->clear();
    manager->stack->setCurrentWidget(this);
    preview->show();
    schematicDisplay* const drawing = preview->drawing;
    if (!drawing->mutexChangeGuiTryLock()) return;
    preview->openAlone({file.filePath()});
    drawing->mutexChangeUnlock();
    drawing->paint();
}

void mwxHandler::unsetFile() {
    if (!project::validSchematic(preview)) return;
    preview->disconnect(this);
    if (shownHere && project::isFree(preview)) preview->hide();
    preview = nullptr;
}

void mwxHandler::showSheets(const QStringList& names, const QString& current) {
    const QSignalBlocker quiet(sheetNames);
    sheetNames->clear();
    sheetNames->addItems(names);
    showCurrentSheet(current);
}

void mwxHandler::showCurrentSheet(const QString& name) {
    const QSignalBlocker quiet(sheetNames);
    const auto found = sheetNames->findItems(name, Qt::MatchExactly | Qt::MatchCaseSensitive);
    if (!found.isEmpty()) sheetNames->setCurrentItem(found.first());
}

void mwxHandler::chooseSheet(const QString& name) {
    if (name.isEmpty() || !project::validSchematic(preview)) return;
    schematicDisplay* drawing = preview->drawing;
    if (!drawing->mutexChangeTryLock()) return;
    if (drawing->currentSheet && drawing->currentSheet->sheetName != name) drawing->setSheet(name);
    drawing->mutexChangeUnlock();
    drawing->paint();
    emit drawing->sheetsChange();
}

#include "moc_mwxHandler.cpp"
