#pragma once

#include "ui_drcWidgetDialog.h"

#include <QDockWidget>

// The panel of the rule checks. It only holds the widgets; drc gives them their meaning.
class drcWidget : public QWidget, public Ui::drcWidgetDialog {
    Q_OBJECT

 public:
    drcWidget();
};

class drcDock : public QDockWidget {
    Q_OBJECT

 public:
    explicit drcDock(const QString& title);

    drcWidget* const panel;
};
