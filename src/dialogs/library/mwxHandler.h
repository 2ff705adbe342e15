#pragma once

#include "dialogs/library/libraryHandler.h"

#include <QPointer>

class QListWidget;
class libraryManager;
class schematic;

// The pane for schematics: lists the sheets of a file, which it opens in an unchanged schematic window, or a new one.
class mwxHandler : public libraryHandler {
    Q_OBJECT

 public:
    explicit mwxHandler(libraryManager* window);

    void setFile(const QFileInfo& file) override;
    void unsetFile() override;

 private:
    void follow(schematic* window);
    void showSheets(const QStringList& names, const QString& current);
    void showCurrentSheet(const QString& name);
    void chooseSheet(const QString& name);

    libraryManager* const manager;
    QListWidget* const sheetNames;
    QPointer<schematic> preview;
    bool shownHere = false;  // it was hidden before
};
