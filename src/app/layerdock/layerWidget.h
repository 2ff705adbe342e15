#pragma once

#include <QWidget>

// The inside of the layer dock; holds its scroll bar.
class layerWidget : public QWidget {
    Q_OBJECT

 public:
    layerWidget(QWidget* parent, QWidget* unused, const char* name);
};
