#pragma once

#include <QDialog>

class razive;
class schematic;

// The preferences dialog of an editor window, which owns it.
class setupWindow : public QDialog {
    Q_OBJECT

 public:
    explicit setupWindow(razive* window);
    explicit setupWindow(schematic* window);

 public slots:
    void open() override;
    void openFont();  // at the font settings
};
