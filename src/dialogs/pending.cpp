#include "pending.h"

#include "dialogs/libraryManager.h"

#include <QLabel>

// clang-format off
libraryManager::libraryManager() { pending("libraryManager"); setCentralWidget(new QLabel(tr("The library manager is not built yet."))); }
libraryManager::~libraryManager() {}
void libraryManager::fileChanged(QModelIndex const&) { pending("libraryManager::fileChanged"); }
