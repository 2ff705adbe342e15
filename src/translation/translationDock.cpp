/*
 * Builds the dock around its form and limits the sizes of both.
 */
#include "translation/translationDock.h"

translationWidget::translationWidget() {
    setupUi(this);
    setMinimumSize(101, 150);
    setMaximumSize(3000, 300);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
}

translationDock::translationDock(const QString& title) : QDockWidget(title), form(new translationWidget) {
    // QMainWindow knows a dock by this name when it saves and restores its layout.
    setObjectName(title);
    setWidget(form);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Maximum);
}
