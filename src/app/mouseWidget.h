#pragma once

#include "app/helpText.h"

#include <QMutex>
#include <QWidget>

#include <memory>

class QLabel;
class QPushButton;
class mainWindow;
namespace Ui {
class mouseWidgetDialog;
}

// Up to eight rows, each a picture of the mouse and what it does, and the feature search. All docks show the same
// rows; a hidden first widget, the master, announces their changes.
class mouseWidget : public QWidget {
    Q_OBJECT

 public:
    mouseWidget(mainWindow* window, QWidget* parent, const char* name);
    ~mouseWidget() override;

    // Fill the rows: for a mode and step of a canvas, for a control, for a control with several functions. They do
    // nothing before the first dock exists, and never wait.
    static void set(int mode, int step);
    static void setFor(const QWidget& canvas, bool hasPointer, int mode, int step);  // unless the user is elsewhere
    static void set(helpText topic);
    static void setMultifunction(helpText topic);

    bool closeSearch();  // false: it doesn't show

    static int iconNum[8];  // into pixmaps; -1 hides the row
    static QString functionText[8];
    static QPixmap* pixmaps[17];
    static int currentMode;
    static int currentStep;
    static helpText currentHelp;
    static QMutex locked;  // guards the rows and what they are for; only ever tried
    static mouseWidget* mouseInfo;

 signals:
    void changed();
    void title(int mode);

 public slots:
    void updateHelp();
    void startSearch();  // ready to type
    void doSearch(const QString& text);
    void showHelp();

 protected:
    void enterEvent(QEnterEvent* e) override;
    void leaveEvent(QEvent* e) override;
    void resizeEvent(QResizeEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    std::unique_ptr<Ui::mouseWidgetDialog> form;
    void buildRows();
    void showSearch();
    void leaveSearch();
    void runFirstFound();
    void endSearch();  // unless the user is at it

    QLabel* iconLabel[8] = {};
    QLabel* textLabel[8] = {};
    QPushButton* searchButton[7] = {};
    mainWindow* parentWindow;
};
