/*
 * Shows the import libraries as rows in the order in which netLibrary::inUse() gives them, and
 * hands additions and removals to windowLibraries together with the tool's design. The row number
 * is all that ties a row to its library, so both changes end by building the rows anew. The
 * rebuild button bypasses this dialog and calls the netlist tool.
 */
#include "netlist/placing/importLibrary.h"

#include "app/helpWindow.h"
#include "app/shownText.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "netlist/placing/windowLibraries.h"
#include "setup/netLibrary.h"

#include <QFileDialog>
#include <QFileInfo>

importLibrary::importLibrary(netListModule* tool) : QDialog(tool->window()), tool(tool) {
    setupUi(this);
    // The number picks the help text, whose menu name also becomes the tooltip.
    const std::pair<singleToolButton*, int> buttons[] = {{netlibLoad, 228}, {netlibRemove, 229}, {netlibRebuild, 230}};
    for (const auto& [button, topic] : buttons) {
        button->setHelpText(helpText(topic));
        button->setToolTip(helpWindow::getMenuname(helpText(topic)));
    }
    connect(netlibLoad, &QToolButton::clicked, this, &importLibrary::libraryAdd);
    connect(netlibRemove, &QToolButton::clicked, this, &importLibrary::libraryRemove);
    connect(netlibRebuild, &QToolButton::clicked, tool, &netListModule::libraryRebuild);
    rebuildLibraryList();
}

// A catalogue has the same name everywhere; its folder tells which one it is.
void importLibrary::rebuildLibraryList() {
    netlibList->clear();
    for (const netLibrary& library : netLibrary::inUse()) {
        const QFileInfo file(library.name);
        const bool catalogue = library.type == netLibrary::allianceCatalogue;
        const QIcon icon(library.type == netLibrary::components ? ":/icons/razive.png" : ":/libraryIcon");
        // "/lib/sxlib/CATAL" is listed as "sxlib" and "/lib/std.mwk" as "std"; the tooltip tells
        // the whole name.
        auto* item = new QListWidgetItem(icon, catalogue ? file.dir().dirName() : file.baseName(), netlibList);
        item->setToolTip(asTip(library.name));
    }
}

void importLibrary::libraryAdd() {
    QFileDialog dialog(this, tr("Load Library"));
    dialog.setFileMode(QFileDialog::ExistingFile);
    dialog.setViewMode(QFileDialog::List);
    dialog.setNameFilters({tr("all supported Libraries") + "(*.mwk CATAL)", tr("Maskwerk Library") + "(*.mwk)",
                           tr("Alliance Library") + "(CATAL)", tr("All Files") + " (*)"});
    if (dialog.exec() != QDialog::Accepted || dialog.selectedFiles().isEmpty()) return;
    windowLibraries::add(tool->design(), dialog.selectedFiles().first());
    rebuildLibraryList();
}

void importLibrary::libraryRemove() {
    // Without a current row this is -1, which is no position in the list of libraries.
    if (netlibList->currentRow() < 0) return;
    windowLibraries::removeAt(tool->design(), netlibList->currentRow());
    rebuildLibraryList();
}

#include "moc_importLibrary.cpp"
