#pragma once

#include "app/widgets/toolDock.h"
#include "ui_extractionWidgetDialog.h"

// The pages of the extraction tool. They only hold values; extractionModule gives them their meaning.
class extractionWidget : public QWidget, public Ui::extractionWidgetDialog {
    Q_OBJECT

 public:
    extractionWidget() { setupUi(this); }
};

class extractionDock : public toolDock {
    Q_OBJECT

 public:
    explicit extractionDock(const QString& title);

    extractionWidget* const form;
};
