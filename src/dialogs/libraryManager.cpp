#include "dialogs/libraryManager.h"

#include "app/project.h"
#include "dialogs/library/gdsHandler.h"
#include "dialogs/library/mwxHandler.h"
#include "dialogs/library/myIconProvider.h"
#include "dialogs/library/oaHandler.h"
#include "setup/setup.h"

#include <QDateTime>
#include <QFileSystemModel>
#include <QFormLayout>
#include <QLabel>
#include <QSplitter>
#include <QStackedWidget>
#include <QTreeView>

libraryManager::libraryManager() : fileIconProvider(new myIconProvider) {
    setAttribute(Qt::WA_DeleteOnClose);
    setup::init();
    setWindowTitle("Halvorn library manager");
    setWindowIcon(QIcon(":/icons/layoutfull.png"));

    auto* halves = new QSplitter;
    stack = new QStackedWidget;
    detailsPage = makeDetails();
    stack->addWidget(detailsPage);
    new gdsHandler(this);  // the stack owns the panes
    new mwxHandler(this);
    new oaHandler(this);
    halves->addWidget(makeTree());
    halves->addWidget(stack);
    halves->setSizes({560, 440});
    setCentralWidget(halves);
    resize(1000, 550);
    show();
}

libraryManager::~libraryManager() {
    project::libManager = nullptr;
    model.reset();
}

QWidget* libraryManager::makeTree() {
    model = std::make_unique<QFileSystemModel>();
    model->setIconProvider(fileIconProvider.get());
    model->setReadOnly(false);
    model->setRootPath("/");
    auto* tree = new QTreeView;
    tree->setModel(model.get());
    tree->setAnimated(true);
    tree->setIndentation(20);
    tree->setSortingEnabled(true);
    tree->sortByColumn(0, Qt::AscendingOrder);
    tree->setColumnWidth(0, 250);
    tree->setColumnWidth(1, 70);
    tree->setEditTriggers(QAbstractItemView::EditKeyPressed);  // a double click opens, and renames no file
    connect(tree, &QTreeView::clicked, this, &libraryManager::fileChanged);
    connect(tree, &QTreeView::activated, this, &libraryManager::fileChanged);
    return tree;
}

// --- What an entry is that no pane shows ---

QWidget* libraryManager::makeDetails() {
    auto* page = new QWidget;
    auto* rows = new QFormLayout(page);
    rows->setFormAlignment(Qt::AlignHCenter | Qt::AlignTop);
    const auto add = [&](const char* caption, const char* text) {
        auto* value = new QLabel(text);
        rows->addRow(caption, value);
        return value;
    };
    fileNameLabel = add("file name:", "");
    typeLabel = add("type:", "unknown");
    sizeLabel = add("size:", "-");
    modifiedLabel = add("last modified:", "-");
    modifiedLabel->setObjectName("modified");
    return page;
}

void libraryManager::showDetails(const QFileInfo& file) {
    stack->setCurrentWidget(detailsPage);
    fileNameLabel->setText(file.baseName());
    sizeLabel->setText(QString::number(file.size()) + " bytes");
    modifiedLabel->setText(file.lastModified().toString(Qt::TextDate));
    typeLabel->setText(file.isSymLink() ? "Link" : file.isDir() ? "Folder" : "unknown");
}

// --- Picking ---

void libraryManager::fileChanged(const QModelIndex& index) {
    const QFileInfo file(model->filePath(index));
    if (file.filePath() == currentPath) return;  // a click and then an activation
    currentPath = file.filePath();

    const QString type = fileIconProvider->type(file);
    libraryHandler *before = handlers.value(currentType), *next = handlers.value(type);
    if (before && before != next) before->unsetFile();
    currentType = next ? type : QString();
    next ? next->setFile(file) : showDetails(file);
}

#include "moc_libraryManager.cpp"
