#pragma once

#include "app/widgets/toolDock.h"
#include "ui_drcWidgetDialog.h"

// The panel of the rule checks. It only holds the widgets; drc gives them their meaning.
class drcWidget : public QWidget, public Ui::drcWidgetDialog {
    Q_OBJECT

 public:
    drcWidget();
};

class drcDock : public toolDock {
    Q_OBJECT

 public:
    explicit drcDock(const QString& title);

    drcWidget* const panel;
};
