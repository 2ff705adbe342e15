#pragma once

#include <QDockWidget>
#include <QWidget>

#include "ui_translationWidgetDialog.h"

// The steps of improving a translation: start, choose a text by its number, edit it, store.
class translationWidget : public QWidget, public Ui::translationWidgetDialog {
    Q_OBJECT

 public:
    translationWidget();
};

class translationDock : public QDockWidget {
    Q_OBJECT

 public:
    explicit translationDock(const QString& title);

    translationWidget* form;
};
