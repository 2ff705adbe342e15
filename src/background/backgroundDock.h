#pragma once

#include "ui_backgroundWidgetDialog.h"

#include <QDockWidget>

// The controls of the pictures behind a design. They only hold values; backgroundModule gives them their meaning.
class backgroundWidget : public QWidget, public Ui::backgroundWidgetDialog {
    Q_OBJECT

 public:
    backgroundWidget();
};

class backgroundDock : public QDockWidget {
    Q_OBJECT

 public:
    explicit backgroundDock(const QString& name);

    backgroundWidget* const bgWidget;
};
