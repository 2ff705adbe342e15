#pragma once

#include "drc/designRules.h"
#include "drc/drcRegionMode.h"

class drcDock;
class QModelIndex;
class razive;
class violationRows;

// The design-rule check of a layout window, which owns it: the checks, the commands that ask for their parameters, and
// the panel with the violations.
class drc : public drcRegionMode, public designRules {
    Q_OBJECT

 public:
    drc(drawingField* drawing, razive* window);
    ~drc() override;

    // Asks for the parameters of a rule, then checks it beside the window; or, while that goes on, whether to end it.
    // GUI thread.
    void askAndCheck(int command);
    std::atomic<bool> isChecking = false;  // for a command, beside the window

    using designRules::removeNoDrcViolations;
    using designRules::saveViolationList;
    void loadViolationList(QString fileName);  // a macro with the limits of a received one
    void initDock();                           // adds the dock, hidden

 public slots:
    // --- commands
    void showDock();
    void setRegionMode();
    void setErrorLayer();
    void showReport();
    void clearDRCgui();
    void toggleViolationView();
    void clearViolationView();
    void loadViolationList();
    void saveViolationList();
    void removeNoDrcViolations();
    void noElementGui();
    void noPathGui();
    void noBoxGui();
    void noTextGui();
    void noPolygonGui();
    void noCircleGui();
    void noZeroWidthGui();
    void onlyCircleGui();
    void onlyRectangleGui();

    void updateGui();  // after a check

 signals:
    void updateDockRequired();

 protected:
    void stateChanged() override;
    QRect visibleArea() const override;
    void beforeCheck() override;

 private:
    void load(QString fileName, bool takesLocks);
    void updateDock();
    void turnListToOpenCell();
    void checkAreaChangedGui();
    void illustrationChangedGui();
    void violationListClicked(const QModelIndex& row);
    void violationListDblClicked(const QModelIndex& row);

    razive* const window;
    std::unique_ptr<violationRows> rows;  // of the dock
    std::unique_ptr<drcDock> dock;
    std::atomic<bool> refreshAsked = false;
};
