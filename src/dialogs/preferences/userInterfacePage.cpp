/*
 * Ties a form to the interface settings, the number of displayed layers, the menu bar of a window
 * and the view mode. The constructor fills the lists and registers the controls. store() lets them
 * write their values first, and then applies those that need more than being stored: the menu
 * icons, the window style and the layer buttons of the layout windows.
 */
#include "app/project.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"
#include "ui_userinterfacePage.h"

#include <QCoreApplication>
#include <QStyleFactory>

namespace {

class userInterfacePage : public preferencePage {
 public:
    explicit userInterfacePage(setupWindow& dialog);
    void store() override;

 private:
    void addMenuBar();
    void addViewMode();

    Ui::userinterfacePage form;
};

userInterfacePage::userInterfacePage(setupWindow& dialog) : preferencePage(dialog) {
    form.setupUi(this);
    // The lists are filled before a setting is shown in them, since a list can select only an
    // entry it has.
    form.windowStyle->addItems(QStyleFactory::keys() << "razive");
    form.language->addItems({"auto", "english", "german", "russian", "japanese", "french"});
    form.layerDockStyle->addItems(
        {setupWindow::tr("automatic"), setupWindow::tr("always as blocks"), setupWindow::tr("always as list")});
    form.custommodeButton->hide();

    controls.add(form.language, &setup::preferedLanguage);
    controls.add(form.windowStyle, &setup::windowStyle);
    controls.add(form.showMenuIcons, &setup::showMenuIcons);
    controls.add(form.scrollDir, &setup::scrollDirection);
    controls.add(form.layerDockStyle, &setup::layerDockStyle);
    controls.add(form.autoDisableUnusedLayers, &setup::autoDisableUnusedLayers);
    QSpinBox* last = form.displayedLayers;
    // The box shows one less than the stored number: 128 appears as 127, and 127 is stored as 128
    // again.
    controls.add([=] { last->setValue(layers::displayedLayers - 1); }, [=] { return last->value(); },
                 [=] { layers::displayedLayers = last->value() + 1; });
    addMenuBar();
    addViewMode();
}

void userInterfacePage::addMenuBar() {
    razive* window = dialog.raziveWindow;
    QCheckBox* box = form.viewMenubar;
    box->setEnabled(window);
    // Without a window the box stays disabled and unregistered, so the functions below never meet
    // a null window.
    if (window)
        controls.add([=] { box->setChecked(window->isMenuBarVisible()); }, [=] { return box->isChecked(); },
                     [=] { box->isChecked() ? window->showMenuBar() : window->hideMenuBar(); });
}

void userInterfacePage::addViewMode() {
    const std::vector<settingControls::choice> modes = {{form.fullmodeButton, 1},
                                                        {form.intermediatemodeButton, 2},
                                                        {form.basicmodeButton, 3},
                                                        {form.viewermodeButton, 4}};
    // The functions run after this method has returned, so they hold copies of modes. 0 is none of
    // the four modes and stands for no checked button; in that case store passes the present mode
    // back and nothing changes.
    controls.add([=] { settingControls::check(modes, setup::getViewMode()); },
                 [=] { return settingControls::checked(modes, 0); },
                 [=] { setup::setViewMode(settingControls::checked(modes, setup::getViewMode())); });
}

void userInterfacePage::store() {
    // Copied before controls.store() overwrites it, so that the style is installed again only when
    // it has really changed.
    const QString style = setup::windowStyle;
    controls.store();
    // The attribute says the opposite of the setting, hence the negation.
    QCoreApplication::setAttribute(Qt::AA_DontShowIconsInMenus, !setup::showMenuIcons);
    if (setup::windowStyle != style) setup::installStyle(setup::windowStyle);
    for (razive* window : project::layoutWindows()) window->updateSetupLayerbutton();
}

}  // namespace

preferencePage* makeUserInterfacePage(setupWindow& dialog) { return new userInterfacePage(dialog); }
