#pragma once

#include <QHash>
#include <QMainWindow>

#include <memory>

class QFileSystemModel;
class QLabel;
class QModelIndex;
class QStackedWidget;
class libraryHandler;
class myIconProvider;

// The browser for design files: the file system on the left, and on the right the pane that shows the chosen entry. One
// for the whole program, held by project::libManager; it goes when it is closed.
class libraryManager : public QMainWindow {
    Q_OBJECT

 public:
    libraryManager();  // shows itself
    ~libraryManager() override;

    QStackedWidget* stack = nullptr;
    QHash<QString, libraryHandler*> handlers;  // type text to the pane that shows it
    const std::unique_ptr<myIconProvider> fileIconProvider;
    void showDetails(const class QFileInfo& file);  // what an entry is that no pane shows

 public slots:
    void fileChanged(const QModelIndex& index);

 private:
    QWidget* makeTree();
    QWidget* makeDetails();

    std::unique_ptr<QFileSystemModel> model;  // its thread asks for icons: it goes before they do
    QString currentPath;
    QString currentType;  // of the pane in charge; empty: the details are shown
    QWidget* detailsPage = nullptr;
    QLabel *fileNameLabel = nullptr, *typeLabel = nullptr, *sizeLabel = nullptr, *modifiedLabel = nullptr;
};
