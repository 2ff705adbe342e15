#pragma once

#include "app/widgets/toolDock.h"
#include "ui_backgroundWidgetDialog.h"

// The controls of the pictures behind a design. They only hold values; backgroundModule gives them their meaning.
class backgroundWidget : public QWidget, public Ui::backgroundWidgetDialog {
    Q_OBJECT

 public:
    backgroundWidget() { setupUi(this); }
};

class backgroundDock : public toolDock {
    Q_OBJECT

 public:
    explicit backgroundDock(const QString& name);

    backgroundWidget* const bgWidget;
};
