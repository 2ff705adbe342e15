#pragma once

#include <QWidget>

// The inside of the layer dock; holds its scroll bar.
class layerWidget : public QWidget {
    Q_OBJECT

 public:
    layerWidget(QWidget* parent, QWidget* unused, const char* name);
    QSize sizeHint() const override { return {130, 60}; }  // with names, also where no other dock gives them room
};
