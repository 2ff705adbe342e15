#pragma once

#include <QDockWidget>

class libWidget;

// The "Components" dock of a schematic window.
class libDock : public QDockWidget {
    Q_OBJECT

 public:
    explicit libDock(const QString& title);

    libWidget* const browser;  // its child
};
