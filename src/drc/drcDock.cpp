#include "drc/drcDock.h"

#include <QHeaderView>

// A table of one column takes millions of rows; a list would lay out each of them.
drcWidget::drcWidget() {
    setupUi(this);
    violationList->horizontalHeader()->hide();
    violationList->horizontalHeader()->setStretchLastSection(true);
    violationList->verticalHeader()->hide();
    violationList->verticalHeader()->setDefaultSectionSize(violationList->fontMetrics().height() + 4);
    violationList->verticalHeader()->setSectionResizeMode(QHeaderView::Fixed);
    violationList->setShowGrid(false);
    violationList->setWordWrap(false);
    violationList->setTabKeyNavigation(false);
    violationList->setSelectionMode(QAbstractItemView::SingleSelection);
}

drcDock::drcDock(const QString& title)
    : toolDock(title, title, new drcWidget), panel(static_cast<drcWidget*>(widget())) {}

#include "moc_drcDock.cpp"
