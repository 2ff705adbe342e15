/*
 * Sends the stored path when the entry is chosen, then remembers it as the last file.
 */
#include "app/lastOpenItem.h"

#include "fileio/filedialog.h"

lastOpenItem::lastOpenItem(QObject* parent) : QAction(parent) {
    connect(this, &QAction::triggered, this, [this] {
        QString file = path;  // opening may relabel the entry
        emit openFile(file);
        filedialog::setLastFile(file);
    });
}

void lastOpenItem::setPath(QString file) {
    path = file;
    // A single & would mark a mnemonic letter instead of being shown.
    setText(QString(file).replace('&', "&&"));
    setVisible(!file.isEmpty());
}

#include "moc_lastOpenItem.cpp"
