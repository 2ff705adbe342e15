#pragma once

#include "dialogs/preferences/settingControls.h"

#include <QWidget>

class setupWindow;

// One page of the preferences.
class preferencePage : public QWidget {
 public:
    explicit preferencePage(setupWindow& dialog) : dialog(dialog) {}

    virtual void load() { controls.show(); }    // each time the dialog opens
    virtual void store() { controls.store(); }  // with OK

 protected:
    static void paintAll();  // windows, with their new colours
    // A length, shown in user units and kept in database units.
    void addLength(doubleSpinBox* field, int* setting);
    // Both start at the present choice and are empty when the user cancels.
    QString chooseFolder(const QString& title, const QString& present);
    QString chooseFile(const QString& title, const QString& present, const QStringList& filters = {});

    setupWindow& dialog;
    settingControls controls;
};

preferencePage* makeShapesPage(setupWindow& dialog);
preferencePage* makeFileformatPage(setupWindow& dialog);
preferencePage* makeDesignPage(setupWindow& dialog);
preferencePage* makeDisplayPage(setupWindow& dialog);
preferencePage* makeUserInterfacePage(setupWindow& dialog);
preferencePage* makeMacroPage(setupWindow& dialog);
preferencePage* makeNetlistPage(setupWindow& dialog);
preferencePage* makeSchematicPage(setupWindow& dialog);
preferencePage* makeMiscPage(setupWindow& dialog);
