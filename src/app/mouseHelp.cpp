#include "app/mouseHelp.h"

#include "app/mainWindow.h"
#include "app/mouseWidget.h"

#include <QAction>
#include <QCloseEvent>

mouseHelp::mouseHelp(mainWindow* window) : QDockWidget(window) {
    if (!mouseWidget::mouseInfo) new mouseWidget(nullptr, nullptr, nullptr);  // the master stays for good
    setObjectName("Mouse Help");
    title(0);
    helpWidget = new mouseWidget(window, this, nullptr);
    setWidget(helpWidget);
    setMinimumWidth(130);
    setMaximumSize(250, 296);
    connect(helpWidget, &mouseWidget::title, this, &mouseHelp::title);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Minimum);
    resize(100, 100);
}

void mouseHelp::search() {
    show();
    raise();
    helpWidget->startSearch();
}

void mouseHelp::title(int mode) {
    if (mode == 0) setWindowTitle(tr("Mouse Help"));
    if (mode == 1) setWindowTitle(tr("Feature Search"));
}

// While the search shows, the cross ends that. Who takes the dock's mark out of a menu wants the dock to go.
void mouseHelp::closeEvent(QCloseEvent* e) {
    if (toggleViewAction()->isChecked() && helpWidget->closeSearch()) return e->ignore();
    QDockWidget::closeEvent(e);
}

void mouseHelp::paintEvent(QPaintEvent* e) { QDockWidget::paintEvent(e); }

#include "moc_mouseHelp.cpp"
