#include "drc/drcDock.h"

#include "app/widgets/listKeys.h"

#include <QHeaderView>
#include <QScrollArea>

// A table of one column takes millions of rows; a list would lay out each of them.
drcWidget::drcWidget() {
    setupUi(this);
    violationList->horizontalHeader()->hide();
    violationList->horizontalHeader()->setStretchLastSection(true);
    violationList->verticalHeader()->hide();
    violationList->verticalHeader()->setDefaultSectionSize(violationList->fontMetrics().height() + 4);
    violationList->verticalHeader()->setSectionResizeMode(QHeaderView::Fixed);
    violationList->setMinimumHeight(8 * violationList->verticalHeader()->defaultSectionSize());
    violationList->setShowGrid(false);
    violationList->setWordWrap(false);
    violationList->setTextElideMode(Qt::ElideMiddle);  // the value stands at the end
    violationList->setTabKeyNavigation(false);
    violationList->setSelectionMode(QAbstractItemView::SingleSelection);
    new listKeys(violationList, [this](const QModelIndex& row) { emit violationList->clicked(row); });
}

// Other docks can leave little height for it.
static QScrollArea* scrolling(QWidget* panel) {
    auto* area = new QScrollArea;
    area->setFrameShape(QFrame::NoFrame);
    area->setWidgetResizable(true);
    area->setWidget(panel);
    return area;
}

drcDock::drcDock(const QString& title)
    : toolDock(title, title, scrolling(new drcWidget)), panel(findChild<drcWidget*>()) {}

#include "moc_drcDock.cpp"
