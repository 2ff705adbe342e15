/*
 * Builds the preferences dialog from one table of pages and takes them through loading, showing
 * and storing. open() builds the widgets once, sets the units that the pages can read through the
 * dialog, has each page load and then shows the result. accept() closes the dialog and lets the
 * pages store in table order. List row, stack index and position in the pages vector are one and
 * the same number, which showPage() takes.
 */
#include "dialogs/setupWindow.h"

#include "app/commands.h"
#include "app/helpWindow.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "ui_setupWindowDialog.h"

namespace {

// Positions in pageRows, counted from 0: Display is the fourth row, Netlist the seventh. They must
// follow when rows are added or moved.
enum pageNumber { displayPage = 3, netlistPage = 6 };

struct pageRow {
    const char* name;
    const char* icon;
    preferencePage* (*make)(setupWindow&);
};

constexpr pageRow pageRows[] = {
    {QT_TRANSLATE_NOOP("setupWindow", "Shapes"), ":/icons/elements.png", makeShapesPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Fileformat"), ":/icons/file.png", makeFileformatPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Design"), ":/icons/razive.png", makeDesignPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Display"), ":/icons/view.png", makeDisplayPage},
    {QT_TRANSLATE_NOOP("setupWindow", "User Interface"), ":/icons/layoutfull.png", makeUserInterfacePage},
    {QT_TRANSLATE_NOOP("setupWindow", "Macro"), ":/macroIcon", makeMacroPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Netlist"), ":/icons/drcreporticon.png", makeNetlistPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Schematic"), ":/icons/netlisticon.png", makeSchematicPage},
    {QT_TRANSLATE_NOOP("setupWindow", "Misc"), ":/miscIcon", makeMiscPage},
};

}  // namespace

setupWindow::setupWindow(razive* window) : setupWindow(window, nullptr) {}
setupWindow::setupWindow(schematic* window) : setupWindow(nullptr, window) {}

setupWindow::setupWindow(razive* layout, schematic* sheets)
    : raziveWindow(layout), schematicWindow(sheets), form(new Ui::setupWindowDialog) {}

void setupWindow::build() {
    // openFont() builds first and open() then asks again; a second pass would double the rows and
    // pages.
    if (!pages.empty()) return;
    form->setupUi(this);
    setModal(true);
    setWindowIcon(QIcon(":/raziveIcon"));
    for (const pageRow& row : pageRows) {
        form->listWidget->addItem(new QListWidgetItem(QIcon(row.icon), tr(row.name)));
        pages.push_back(row.make(*this));
        form->stackedWidget->addWidget(pages.back());
    }
    constexpr int frame = 12;
    // A size hint of 100 gives the minimum of 130, one of 140 gives 152.
    form->listWidget->setFixedWidth(std::max(130, form->listWidget->sizeHintForColumn(0) + frame));
    form->buttonHelp->setHelpText(helpText(215));
    connect(form->listWidget, &QListWidget::currentRowChanged, form->stackedWidget, &QStackedWidget::setCurrentIndex);
    connect(form->buttonHelp, &QToolButton::clicked, this, [] { helpWindow::setUrl("SetupDialog"); });
    showPage(0);
    resize(736, 485);  // on a small screen, too
}

// Defined here, where the form's type is complete, as the unique_ptr needs it to delete the form.
setupWindow::~setupWindow() = default;

void setupWindow::showPage(int number) { form->listWidget->setCurrentRow(number); }

void setupWindow::open() {
    build();
    windowUserunits = raziveWindow ? raziveWindow->drawing->userunits : 1;
    unitDecimals = raziveWindow ? userunitsValidator::decimals(windowUserunits) : 0;
    for (preferencePage* page : pages) page->load();
    if (schematicWindow) showPage(netlistPage);
    show();
    raise();
}

void setupWindow::openFont() {
    build();
    showPage(displayPage);
    findChild<QTabWidget*>("tabDisplay")->setCurrentIndex(1);
    open();
}

// The grid is stored after the units, which it is given in.
void setupWindow::accept() {
    QDialog::accept();
    for (preferencePage* page : pages) page->store();
}

#include "moc_setupWindow.cpp"
