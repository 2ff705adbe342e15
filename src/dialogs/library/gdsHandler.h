#pragma once

#include "dialogs/library/libraryHandler.h"

#include <QList>
#include <QPointer>

#include <tuple>

class QLabel;
class QListWidget;
class libraryManager;
class razive;

// The pane for layout files: lists the cells of a file, which it opens in a layout window. The window is one that an
// earlier preview left, else an unchanged one, else a new one.
class gdsHandler : public libraryHandler {
    Q_OBJECT

 public:
    explicit gdsHandler(libraryManager* window);

    void setFile(const QFileInfo& file) override;
    void unsetFile() override;
    bool eventFilter(QObject* canvas, QEvent* event) override;

 private:
    QWidget* makeDetails();
    razive* freeWindow() const;
    void follow(razive* window);
    void leave(razive* window);
    void openWanted();
    void giveUpLoad();
    void showCells(const QStringList& names, const QString& current);
    void showCurrentCell(const QString& name);
    void chooseCell(const QString& name);
    void fit();

    libraryManager* const manager;
    QListWidget* cellNames;
    QLabel *fileNameLabel, *sizeLabel, *typeLabel, *libraryLabel;

    QPointer<razive> preview;  // what it shows can have been closed, or changed, by the user
    QList<QPointer<razive>> left;
    bool shownHere = false;  // it was hidden before
    bool isGdsii = false;
    QString wanted;                       // the file that was picked last
    std::tuple<double, int, int> fitted;  // the view, until the user moves it
    enum { waiting, loading, loaded } state = loaded;
};
