#pragma once

#include "geometry/strans.h"

#include <QWidget>

class symbol;

// Shows the symbol of a component and where its label goes. Whoever sets the fields asks for the repaint.
class symbolWidget : public QWidget {
    Q_OBJECT

 public:
    explicit symbolWidget(QWidget* parent) : QWidget(parent), labelText(tr("Label ...")) {}

    const symbol* previewSymbol = nullptr;  // not owned; null shows nothing
    QString labelText;
    strans transform;    // from the symbol to pixels
    QPoint origin;       // of the symbol, in pixels
    QPoint labelOffset;  // from there, y downward

 signals:
    void resized();

 protected:
    void resizeEvent(QResizeEvent*) override { emit resized(); }
    void paintEvent(QPaintEvent* event) override;
};
