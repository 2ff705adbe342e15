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
#include <QTimer>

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
        if (project::isFree(window)) return window;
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
    if (state == loading) giveUpLoad();
    state = waiting;
    wanted = file.filePath();
    openWanted();
}

// The last file that was picked opens. What goes on in the window comes first, and the user may want to keep it.
void gdsHandler::openWanted() {
    if (state != waiting) return;
    const auto isBusy = [this] {
        return project::validRazive(preview) && (preview->workThread->isRunning() || preview->workThread->waiting);
    };
    if (!isBusy() && !project::isFree(preview)) follow(freeWindow());
    if (isBusy()) return QTimer::singleShot(50, this, &gdsHandler::openWanted);
    state = loading;
    preview->open(wanted);
    preview->show();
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
    if (state == loading) giveUpLoad();
    state = loaded;
    if (shownHere) {
        if (!left.contains(preview)) left << preview;
        if (project::isFree(preview)) preview->hide();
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
