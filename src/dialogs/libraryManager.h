#pragma once

#include <QHash>
#include <QMainWindow>

class QFileSystemModel;
class QLabel;
class QModelIndex;
class QStackedWidget;
class libraryHandler;
class myIconProvider;

// The browser for design files and libraries; one for the whole program, held by project::libManager.
class libraryManager : public QMainWindow {
    Q_OBJECT

 public:
    libraryManager();  // shows itself
    ~libraryManager() override;

    QStackedWidget* stack = nullptr;
    QString currentPath;
    QString currentType;
    QFileSystemModel* model = nullptr;
    myIconProvider* fileIconProvider = nullptr;
    QLabel* sizeLabel = nullptr;
    QLabel* modifiedLabel = nullptr;
    QLabel* typeLabel = nullptr;
    QLabel* fileNameLabel = nullptr;
    QWidget* detailsPage = nullptr;
    QHash<QString, libraryHandler*> handlers;  // type text to the pane that shows it

 public slots:
    void fileChanged(const QModelIndex& index);
};
