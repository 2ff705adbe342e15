/*
 * Sets just size limits and policy; the second and third arguments are ignored.
 */
#include "app/layerdock/layerWidget.h"

layerWidget::layerWidget(QWidget* parent, QWidget*, const char*) : QWidget(parent) {
    setMinimumSize(21, 60);
    setMaximumSize(300, 800);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
}

#include "moc_layerWidget.cpp"
