#include "pending.h"

#include "dialogs/libraryManager.h"
#include "dialogs/setupWindow.h"

#include <QLabel>

// clang-format off
libraryManager::libraryManager() { pending("libraryManager"); setCentralWidget(new QLabel(tr("The library manager is not built yet."))); }
libraryManager::~libraryManager() {}
setupWindow::setupWindow(razive*) {}
setupWindow::setupWindow(schematic*) {}
void setupWindow::open() { pending("setupWindow::open"); }
void setupWindow::openFont() { pending("setupWindow::openFont"); }
void libraryManager::fileChanged(QModelIndex const&) { pending("libraryManager::fileChanged"); }
