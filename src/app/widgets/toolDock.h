#pragma once

#include <QDockWidget>

// A narrow dock beside the canvas with the panel of one tool.
class toolDock : public QDockWidget {
    Q_OBJECT

 public:
    toolDock(const QString& name, const QString& title, QWidget* panel);
};
