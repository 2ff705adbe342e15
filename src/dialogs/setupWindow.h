#pragma once

#include <QDialog>

#include <vector>

class preferencePage;
class razive;
class schematic;
namespace Ui {
class setupWindowDialog;
}

// The preferences: the settings of the program, and units, grid and menu bar of the window that owns the dialog. OK
// stores what the user changed, and nothing else.
class setupWindow : public QDialog {
    Q_OBJECT

 public:
    explicit setupWindow(razive* window);
    explicit setupWindow(schematic* window);
    ~setupWindow() override;

    // One of them owns the dialog.
    razive* const raziveWindow = nullptr;
    schematic* const schematicWindow = nullptr;

    // How lengths are shown: in user units of the layout, or as database units in a schematic.
    double windowUserunits = 1;
    int unitDecimals = 0;

 public slots:
    void open() override;
    void openFont();  // at the font settings
    void accept() override;

 private:
    setupWindow(razive* layout, schematic* sheets);
    void build();  // when it first opens: most windows close without it
    void showPage(int number);

    const std::unique_ptr<Ui::setupWindowDialog> form;
    std::vector<preferencePage*> pages;  // in the order of the list
};
