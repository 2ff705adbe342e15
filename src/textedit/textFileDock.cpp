/*
 * Puts the list of documents into a dock that can be closed, moved and floated; setWidget() makes
 * the dock the owner of the list.
 */
#include "textedit/textFileDock.h"

#include "textedit/textFileWidget.h"

textFileDock::textFileDock(const QString& title, textEdit* window)
    : QDockWidget(title), fileWidget(new textFileWidget(window)) {
    setObjectName(title);
    setFeatures(DockWidgetClosable | DockWidgetMovable | DockWidgetFloatable);
    fileWidget->setGeometry(0, 20, 60, 100);
    setWidget(fileWidget);
    setMinimumSize(41, 61);
    setMaximumSize(300, 1500);
    setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Expanding);
}
