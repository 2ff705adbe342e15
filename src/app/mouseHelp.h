#pragma once

#include <QDockWidget>

class mainWindow;
class mouseWidget;

// The dock of a window that says what the mouse does now, and finds commands by name.
class mouseHelp : public QDockWidget {
    Q_OBJECT

 public:
    explicit mouseHelp(mainWindow* window);

    void search();  // shows the feature search, ready to type

    mouseWidget* helpWidget;

 public slots:
    void title(int mode);  // 0 mouse help, 1 feature search

 protected:
    void closeEvent(QCloseEvent* e) override;
    void paintEvent(QPaintEvent* e) override;
};
