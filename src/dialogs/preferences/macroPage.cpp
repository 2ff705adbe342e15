/*
 * Binds the macro settings to a page where the folder and the autostart macro are picked in file
 * dialogs. The dialogs and the delete button change only the form; the settings follow with store,
 * which also tells the open main windows about a new macro folder.
 */
#include "app/mainWindow.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "setup/setup.h"
#include "ui_macroPage.h"

#include <QApplication>

namespace {

class macroPage : public preferencePage {
 public:
    explicit macroPage(setupWindow& dialog) : preferencePage(dialog) {
        form.setupUi(this);
        form.deleteAutoStartMacro->setIcon2(QIcon(":/icons/deleteicon.png"));
        controls.add(form.macroDirectory, &setup::macroDirectory);
        controls.add(form.oaCallbackPath, &setup::openAccessCallbackPath);
        controls.add(form.autostartMacro, &setup::autostartMacro);
        connect(form.setMacroDirectory, &QPushButton::clicked, this, [this] {
            const QString folder = chooseFolder(setupWindow::tr("Choose Macro Directory"), form.macroDirectory->text());
            if (!folder.isEmpty()) form.macroDirectory->setText(folder);
        });
        connect(form.setAutostartMacro, &QPushButton::clicked, this, [this] { chooseAutostart(); });
        // Clearing the label is enough to remove the macro: store sees the changed text and writes
        // an empty path.
        connect(form.deleteAutoStartMacro, &QToolButton::clicked, form.autostartMacro, &QLabel::clear);
    }

    void store() override {
        // A copy of the old folder, as storing overwrites it. The macros are updated only if the
        // folder really changed, and then in every top-level main window.
        const QString folder = setup::macroDirectory;
        preferencePage::store();
        if (setup::macroDirectory == folder) return;
        for (QWidget* w : QApplication::topLevelWidgets())
            if (auto* window = qobject_cast<mainWindow*>(w)) window->updateMacros();
    }

 private:
    void chooseAutostart() {
        const QString chosen = chooseFile(setupWindow::tr("Choose Autostart Macro"), form.autostartMacro->text());
        if (!chosen.isEmpty()) form.autostartMacro->setText(chosen);
    }

    Ui::macroPage form;
};

}  // namespace

preferencePage* makeMacroPage(setupWindow& dialog) { return new macroPage(dialog); }
