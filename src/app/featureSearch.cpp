#include "app/commands.h"
#include "app/catalogueRow.h"
#include "app/mainWindow.h"
#include "app/mouseWidget.h"
#include "app/shownText.h"
#include "ui_mouseWidgetDialog.h"

// Commands that the search doesn't offer: buttons that combine others, those of another window or dialog, and a router,
// as there is none yet.
static const QSet<int>& hidden() {
    static const QSet<int> ids = {commands::circleEllipse,
                                  commands::removeLibrary,
                                  commands::removeTechnologyLayer,
                                  commands::technologyLayerDown,
                                  commands::technologyLayerUp,
                                  commands::layerCombination,
                                  commands::openRaziveWindow,
                                  commands::pselectPdeselect,
                                  commands::fselectFdeselect,
                                  commands::cselectCdeselect,
                                  commands::zoomInOut,
                                  commands::saveSaveAs,
                                  commands::openFileImportFile,
                                  commands::selectAllSelectVisibleDeselectAll,
                                  commands::openFileImportFileUpdateFile,
                                  commands::gridAutomaticPlusMinus,
                                  commands::selectCellGraphicalCellUp,
                                  commands::automaticRouting,
                                  commands::featureRequest};
    return ids;
}
static constexpr int featureRequest = commands::featureRequest;

static void offer(QPushButton* button, mainWindow* window, const catalogueRow& row) {
    button->setText(row.menuText);
    button->setToolTip(asTip(row.menuText));  // a long one is cut off
    button->setIcon(row.icon);
    button->disconnect(SIGNAL(pressed()));
    if (QObject* receiver = window->getReceiver(row.receiver))
        QObject::connect(button, SIGNAL(pressed()), receiver, row.slot);
    button->show();
}

// First the commands that begin with the text, then those whose topic has it anywhere.
static QList<int> search(mainWindow* window, const QString& text, int most) {
    const bool schematic = window->windowKind == "schematic";
    const int first = schematic ? commands::sheetBus : commands::box, last = schematic ? 4149 : 1499;
    const QString start = text.trimmed().toLower();
    QString part = start;
    part.remove(' ');
    auto begins = [&](const catalogueRow& r) { return r.menuText.left(start.size()).toLower() == start; };
    auto contains = [&](const catalogueRow& r) {
        return helpWindow::getWhatsthis(r.topic).remove(' ').toLower().contains(part) || r.menuText.contains(part);
    };

    QList<int> found;
    for (const std::function<bool(const catalogueRow&)>& matches : {std::function(begins), std::function(contains)})
        for (int id = first; id <= last && found.size() < most; id++) {
            if (hidden().contains(id) || found.contains(id)) continue;
            catalogueRow row(window, id);
            // What only a dock or a dialog does has no slot in the window.
            const bool isOfWindow = row.receiver != "NULL" && QByteArrayView(row.slot) != "1@slot";
            if (isOfWindow && matches(row)) found << id;
        }
    return found;
}

void mouseWidget::doSearch(const QString& text) {
    if (!parentWindow) return;
    for (QPushButton* button : searchButton) button->hide();
    QList<int> found = search(parentWindow, text, std::size(searchButton));
    if (found.isEmpty()) found << featureRequest;
    for (int i = 0; i < found.size(); i++) offer(searchButton[i], parentWindow, catalogueRow(parentWindow, found[i]));
}

// What stands there when nothing was found is no answer to the text.
void mouseWidget::runFirstFound() {
    const QString text = form->searchline->text();
    if (!parentWindow || text.trimmed().isEmpty() || search(parentWindow, text, 1).isEmpty()) return;
    leaveSearch();
    searchButton[0]->click();
}
