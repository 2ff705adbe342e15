#include "dialogs/library/gdsHandler.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "database/cell.h"
#include "dialogs/library/myIconProvider.h"
#include "dialogs/libraryManager.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

#include <QFileInfo>
#include <QFormLayout>
#include <QLabel>
#include <QListWidget>
#include <QStackedWidget>

gdsHandler::gdsHandler(libraryManager* window) : manager(window), cellNames(new QListWidget) {
    const struct {
        const char* type;
        QStringList suffixes;
        const char* icon;
    } kinds[] = {
        {"Razive GDSII", {"gds", "GDS", "gds.gz", "GDS.gz"}, ":/icons/layoutfull.png"},
        {"Razive OASIS", {"oas", "OAS", "oasis", "OASIS", "oas.gz", "OAS.gz"}, ":/icons/layoutfull.png"},
        {"Razive CIF", {"cif", "CIF"}, ":/icons/layoutreduced.png"},
        {"Razive DXF", {"dxf", "DXF"}, ":/icons/layoutreduced.png"},
    };
    for (const auto& kind : kinds) {
        window->fileIconProvider->add(kind.type, kind.suffixes, QIcon(kind.icon));
        window->handlers.insert(kind.type, this);
    }
    cellNames->setUniformItemSizes(true);  // there can be a hundred thousand
    connect(cellNames, &QListWidget::currentTextChanged, this, &gdsHandler::chooseCell);
    auto* halves = new QHBoxLayout(this);
    halves->setContentsMargins(0, 0, 0, 0);
    halves->addWidget(cellNames);
    halves->addWidget(makeDetails());
    window->stack->addWidget(this);
}

QWidget* gdsHandler::makeDetails() {
    auto* page = new QWidget;
    auto* rows = new QFormLayout(page);
    rows->setFormAlignment(Qt::AlignHCenter | Qt::AlignTop);
    for (auto [label, caption] : {std::pair(&fileNameLabel, "file name:"), std::pair(&sizeLabel, "size:"),
                                  std::pair(&typeLabel, "type:"), std::pair(&libraryLabel, "lib name:")})
        rows->addRow(caption, *label = new QLabel);
    return page;
}

// --- The window that shows the file ---

razive* gdsHandler::freeWindow() const {
    for (razive* window : left)
        if (project::validRazive(window) && !window->drawing->modified()) return window;
    return project::getFreeRazive();
}

void gdsHandler::follow(razive* window) {
    if (window == preview) return;
    if (preview) leave(preview);
    preview = window;
    shownHere = !window->isVisible();
    connect(window, &razive::cellsChanged, this, &gdsHandler::showCells);
    connect(window, &razive::newCurrentCell, this, &gdsHandler::showCurrentCell);
    window->drawing->installEventFilter(this);
}

void gdsHandler::leave(razive* window) {
    window->disconnect(this);
    window->drawing->removeEventFilter(this);
}

static std::tuple<double, int, int> viewOf(razive* window) {
    double scale = 0;
    QPoint centre;
    window->drawing->getView(&scale, &centre.rx(), &centre.ry());
    return {scale, centre.x(), centre.y()};
}

void gdsHandler::fit() {
    preview->drawing->scaleFullGui();
    fitted = viewOf(preview);
}

// A new window gets its size when it has long been shown, and the file may be open by then.
bool gdsHandler::eventFilter(QObject* canvas, QEvent* event) {
    if (event->type() == QEvent::Resize && state == loaded && preview && viewOf(preview) == fitted) fit();
    return libraryHandler::eventFilter(canvas, event);
}

void gdsHandler::setFile(const QFileInfo& file) {
    const bool mine = state != loaded && project::validRazive(preview);  // its load ends for the new one
    follow(mine ? preview.data() : freeWindow());
    isGdsii = manager->fileIconProvider->type(file) == "Razive GDSII";
    fileNameLabel->setText(file.baseName());
    sizeLabel->setText(QString::number(file.size()) + " bytes");
    typeLabel->clear();
    libraryLabel->clear();
    cellNames->clear();
    manager->stack->setCurrentWidget(this);
    open(file.filePath());
    preview->show();
}

// The last file that was picked is the one that opens: an earlier load of this pane gives way, other work goes on.
void gdsHandler::open(const QString& file) {
    guiWorkThread* worker = preview->workThread;
    const bool isLeft = worker->waiting;  // for giveUpLoad() to close it, which this does as well
    if (!worker->isRunning() && !isLeft) {
        state = loading;
        return preview->open(file);
    }
    const bool givesWay = state != loaded || isLeft;
    state = waiting;
    worker->whenIdle([pane = QPointer(this), window = preview, file, givesWay] {
        if (givesWay) window->drawing->setModifySaved();  // what a given up load left is nobody's work
        window->drawing->mutexChangeUnlock();
        if (!pane || pane->preview != window || pane->state != waiting) return;
        pane->state = loading;
        window->open(file);
    });
    if (givesWay) worker->abortOperation();  // now that another one waits, no report tells of it
}

// Nobody waits for the rest of the file, nor for a report of it.
void gdsHandler::giveUpLoad() {
    preview->workThread->whenIdle([window = preview] {
        window->closeDesign();
        window->drawing->mutexChangeUnlock();
        window->cellsUpdate();
        window->paint();
    });
    preview->workThread->abortOperation();
}

void gdsHandler::unsetFile() {
    if (!project::validRazive(preview)) return;
    leave(preview);
    if (state != loaded) giveUpLoad();
    state = loaded;
    if (shownHere) {
        if (!left.contains(preview)) left << preview;
        if (!preview->drawing->modified()) preview->hide();
    }
    preview = nullptr;
}

// --- Its cells ---

void gdsHandler::showCells(const QStringList& names, const QString& current) {
    if (state == waiting || !project::validRazive(preview)) return;  // they are those of the file before
    QStringList shown;
    for (int i = 0; i < cellNames->count(); ++i) shown << cellNames->item(i)->text();
    if (shown != names) {
        const QSignalBlocker quiet(cellNames);
        cellNames->clear();
        cellNames->addItems(names);
    }
    showCurrentCell(current);
    if (state == loaded || !preview->drawing->mutexReadTryLock()) return;
    typeLabel->setText(preview->drawing->fileType);
    if (isGdsii) libraryLabel->setText(preview->drawing->libname);
    preview->drawing->mutexReadUnlock();
    state = loaded;
    fit();
}

void gdsHandler::showCurrentCell(const QString& name) {
    const QSignalBlocker quiet(cellNames);
    const auto found = cellNames->findItems(name, Qt::MatchExactly | Qt::MatchCaseSensitive);
    if (!found.isEmpty()) cellNames->setCurrentItem(found.first());
}

void gdsHandler::chooseCell(const QString& name) {
    if (name.isEmpty() || !project::validRazive(preview)) return;
    drawingField* drawing = preview->drawing;
    if (!drawing->mutexChangeTryLock()) return;
    const bool other = drawing->currentCell && drawing->currentCell->cellName != name;
    if (other) drawing->setCell(name);
    drawing->mutexChangeUnlock();
    if (other) preview->setCellCombo(name);
}

#include "moc_gdsHandler.cpp"
