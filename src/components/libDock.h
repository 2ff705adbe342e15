#pragma once

#include <QDockWidget>

class libWidget;
class schematic;

// The "Components" dock of a schematic window.
class libDock : public QDockWidget {
    Q_OBJECT

 public:
    libDock(const QString& title, schematic* window);

    libWidget* const browser;  // its child
};
