#pragma once

#include "dialogs/library/libraryHandler.h"

#include <QPointer>
#include <QString>

class QListWidget;
class QListWidgetItem;
class libraryManager;
class razive;
class schematic;

// The pane for OpenAccess libraries: lists their cells and the views of the chosen one. A view opens in the schematic
// or layout window of a linked pair; changed windows are left alone.
class oaHandler : public libraryHandler {
    Q_OBJECT

 public:
    explicit oaHandler(libraryManager* window);

    void setFile(const QFileInfo& folder) override;
    void unsetFile() override {}  // the views stay open

 private:
    void showViews(const QString& cell);
    void openView(const QListWidgetItem* item);
    bool isPair() const;  // the two windows stand beside each other, and still show what was opened here
    void openSchematic(const QString& view);
    void openLayout(const QString& view);

    libraryManager* const manager;
    QListWidget *const cellNames, *const viewNames;
    QString libraryName, chosenCell;
    QPointer<razive> raziveWindow;
    QPointer<schematic> schematicWindow;
    QString layoutFile, schematicFile;  // what these two have been named after
};
