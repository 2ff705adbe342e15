/*
 * Binds the controls for layout files, pictures and other formats to their settings. The
 * constructor registers the pairs, load fills the controls and store writes what changed. Some
 * settings pack several choices into one number, and lambdas translate between that number and a
 * group of controls. Two parts act without waiting for OK: opening the layer manager can switch
 * layer mapping on, and a chosen plug-in goes to oaAPI at once. load also refreshes what depends
 * on other controls, such as enabled fields and visible pages.
 */
#include "app/commands.h"
#include "app/project.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "schematic/schematic.h"
#include "setup/setup.h"
#include "ui_fileformatPage.h"

#include <QIntValidator>
#include <QRegularExpressionValidator>

#include <cmath>

namespace {

// What the readers and writers of files do.
class fileformatPage : public preferencePage {
 public:
    explicit fileformatPage(setupWindow& dialog);
    void load() override;

 private:
    void addMaskFormats();
    void addOtherFormats();
    void addPictures();
    void addPictureResolution();
    void addDithering();
    void addLayerManager();
    void openLayerManager();
    void addPlugIn();
    void showPlugIns();
    void choosePlugIn();

    Ui::fileformatPage form;
};

fileformatPage::fileformatPage(setupWindow& dialog) : preferencePage(dialog) {
    form.setupUi(this);
    // Makes the page start here, whichever tab was current in the form.
    form.filetab->setCurrentWidget(form.GDSTab);
    addMaskFormats();
    addOtherFormats();
    addPictures();
    addLayerManager();
    addPlugIn();
}

void fileformatPage::load() {
    preferencePage::load();
    // Checking a button from code emits no clicked signal, and toggled comes only with a change.
    // The page and the enabled state that hang on these signals are therefore set by hand, after
    // the controls have their values.
    form.pixelMethodParameter->setCurrentIndex(form.pixelDithering->isChecked());
    form.pixelOptimizeLayerColorStart->setEnabled(form.pixelOptmizeLayerColors->isChecked());
    // The list of plug-ins is not among the registered controls, so it is filled anew with each
    // load.
    showPlugIns();
    form.oaRestart->setVisible(oaAPI::isLoaded());
}

void fileformatPage::addMaskFormats() {
    const std::pair<QCheckBox*, bool*> switches[] = {
        {form.cifSaveCircle, &setup::cifSaveCircle},
        {form.cifTopCell, &setup::cifTopCell},
        {form.gdsMultiXYRecord, &setup::gdsMultiXYRecord},
        {form.gdsLayerNames, &setup::gdsStoreLayerNames},
        {form.gdsPad2048, &setup::gdsPad2048},
        {form.gdsBoxToPolygon, &setup::gdsBoxToPolygon},
        {form.gdsPathToPolygon, &setup::gdsPathToPolygon},
        {form.gdsTextToPolygon, &setup::gdsTextToPolygon},
        {form.gdsMapLayer, &setup::gdsMapLayer},
        {form.gdsAutoMapDatatypes, &setup::gdsAutoMapDatatypes},
        {form.gdsOnlyStoreEnabledLayer, &setup::gdsOnlyStoreEnabledLayer},
        {form.gdsValidate, &setup::gdsValidate},
        {form.oasisSaveCtrapezoid, &setup::oasisSaveCtrapezoid},
        {form.oasisSaveTrapezoid, &setup::oasisSaveTrapezoid},
        {form.oasisSaveCBlock, &setup::oasisSaveCBlock},
        {form.oasisSaveCircle, &setup::oasisSaveCircle},
        {form.oasisMapLayer, &setup::oasisMapLayer},
        {form.oasisAutoMapDatatypes, &setup::oasisAutoMapDatatypes},
        {form.oasisOnlyStoreEnabledLayer, &setup::oasisOnlyStoreEnabledLayer},
        {form.dxfSaveCircle, &setup::dxfSaveCircle},
    };
    // A plain switch needs no more than its row in the table; both pointers are copied into the
    // registered lambdas.
    for (auto [check, setting] : switches) controls.add(check, setting);
    controls.add(form.gdsMaxPoints, &setup::gdsMaxPoints);
    // This one is a length in database units, so addLength converts it for display, unlike the
    // plain number above.
    addLength(form.gdsTextToPolygonDefaultWidth, &setup::gdsTextToPolygonDefaultWidth);
    controls.add(form.LefBondingBoxLayer, &setup::lefCellBoundaryLayer);
}

void fileformatPage::addOtherFormats() {
    unitSelector* dxf = form.DXFunit;
    dxf->build("DXFUnits", 1e-12, true);
    // Both the selector and the setting work in metres, so nothing is converted here.
    controls.add([=] { dxf->setMetres(setup::dxfUnits); }, [=] { return dxf->metres(); },
                 [=] { setup::dxfUnits = dxf->metres(); });
    controls.add({{form.epsCrLf, 0}, {form.epsLf, 1}}, &setup::epsEndOfLine);
    controls.add({{form.svgCrLf, 0}, {form.svgLf, 1}}, &setup::svgEndOfLine);
    controls.add(form.epsScale, &setup::epsScale);
    controls.add(form.apLambaValue, &setup::apLamda);
    controls.add(form.tldLambaValue, &setup::tldLamda);
    controls.add(form.sourceDatabase, &setup::sourceDatabase);
    QLineEdit* delimiter = form.csvFieldDelimiterChair;
    // The validator matches the whole text, so the pattern allows a single character. Digits,
    // signs and the point are excluded because they occur in numbers and could not be told from a
    // separator.
    delimiter->setValidator(new QRegularExpressionValidator(QRegularExpression("[^0-9+.-]"), delimiter));
    // A field left empty is stored as a comma, so the setting never becomes empty from here; the
    // next load then shows the comma.
    controls.add([=] { delimiter->setText(setup::csvFieldDelimiter); }, [=] { return delimiter->text(); },
                 [=] { setup::csvFieldDelimiter = delimiter->text().isEmpty() ? "," : delimiter->text(); });
}

// --- Pictures ---

void fileformatPage::addPictures() {
    // The values serve twice: as the stored setting and as the page of pixelMethodParameter with
    // the options of that method. load relies on the same numbers.
    const std::vector<settingControls::choice> methods = {{form.pixelMapColor, 0}, {form.pixelDithering, 1}};
    controls.add(methods, &setup::pixelMethod);
    for (const settingControls::choice& c : methods)
        connect(c.button, &QRadioButton::clicked, this,
                [this, page = c.value] { form.pixelMethodParameter->setCurrentIndex(page); });

    QCheckBox* optimize = form.pixelOptmizeLayerColors;
    QSpinBox* first = form.pixelOptimizeLayerColorStart;
    connect(optimize, &QCheckBox::toggled, first, &QSpinBox::setEnabled);
    // One number holds both controls: a negative one means off, and one from 0 up means on,
    // starting with that layer. While it is off, 128 is only a proposal, which counts once the box
    // is ticked.
    const auto show = [=] {
        optimize->setChecked(setup::pixelLayerMap >= 0);
        first->setValue(setup::pixelLayerMap >= 0 ? setup::pixelLayerMap : 128);
    };
    // While the box is not ticked this is -1 whatever the number says, so editing a disabled
    // proposal is no change.
    const auto state = [=] { return optimize->isChecked() ? first->value() : -1; };
    controls.add(show, state, [=] { setup::pixelLayerMap = state(); });
    controls.add(form.pixelColorResolution, &setup::pixelColorBits);
    addPictureResolution();
    addDithering();
}

// An inch is 2.54 cm, which makes this about 39.37.
constexpr double inchesPerMetre = 100 / 2.54;

void fileformatPage::addPictureResolution() {
    QSpinBox* number = form.pixelresolution;
    // The setting holds all four kinds in one number: a positive one is pixels per metre, -1 means
    // taken from the file, and 0 means user units. Inches have no code of their own and are stored
    // as pixels per metre.
    enum { userUnits, fromFile, perMetre, perInch };
    const std::vector<settingControls::choice> kinds = {{form.pixelUseUserunits, userUnits},
                                                        {form.pixelFromFile, fromFile},
                                                        {form.pixelPreMeter, perMetre},
                                                        {form.pixelInDPI, perInch}};
    const auto show = [=] {
        // Guesses whether the number was entered per inch. 300 per inch is stored as 11811; that
        // gives 300 again, a multiple of 100, while 11811 is none, so inches are shown. 10000
        // gives 254 and stays per metre. An entry of 150 per inch is stored as 5906 and comes back
        // per metre, since 150 is no multiple of 100.
        const int pixels = setup::pixelResolution, dpi = roundAway(pixels / inchesPerMetre);
        const bool inInches = pixels > 0 && dpi % 100 == 0 && pixels % 100 != 0;  // a round number there
        // The other two kinds have no number, so the field keeps what it shows.
        if (pixels > 0) number->setValue(inInches ? dpi : pixels);
        settingControls::check(kinds, inInches ? perInch : pixels > 0 ? perMetre : pixels == -1 ? fromFile : userUnits);
    };
    // After show this may differ slightly from the setting: 11810 appears as 300 per inch, which
    // gives 11811. Since only a change against the shown state is stored, an untouched page leaves
    // 11810 alone.
    const auto chosen = [=] {
        switch (settingControls::checked(kinds, userUnits)) {
            case perMetre:
                return number->value();
            case perInch:
                return roundAway(number->value() * inchesPerMetre);
            case fromFile:
                return -1;
            default:
                return 0;
        }
    };
    controls.add(show, chosen, [=] { setup::pixelResolution = chosen(); });
}

void fileformatPage::addDithering() {
    // The size is shown as a percentage and kept as a fraction, so 29 is stored as 0.29. In
    // doubles, 0.29 times 100 is slightly less than 29 and would be cut to 28 without the small
    // addition below.
    QLineEdit *size = form.pixelMinSize, *steps = form.pixelDitheringSteps;
    size->setValidator(new QIntValidator(0, 100, size));
    steps->setValidator(new QIntValidator(1, 99, steps));
    // The fraction of a whole percentage may lie just below it.
    controls.add([=] { size->setText(QString::number(int(setup::pixelMinSize * 100 + 1e-6))); },
                 [=] { return size->text(); }, [=] { setup::pixelMinSize = size->text().toInt() / 100.0; });
    controls.add([=] { steps->setText(QString::number(setup::pixelSteps)); }, [=] { return steps->text(); },
                 [=] { setup::pixelSteps = steps->text().toInt(); });
    // The value is 0 or 1; with neither button checked it counts as 0.
    const std::vector<settingControls::choice> shapes = {{form.pixelShapesForWhite, 0}, {form.pixelShapesForBlack, 1}};
    controls.add([=] { settingControls::check(shapes, setup::pixelInvert); },
                 [=] { return settingControls::checked(shapes, 0); },
                 [=] { setup::pixelInvert = settingControls::checked(shapes, 0); });
}

// --- The layer manager, which maps layers while one of the formats does ---

void fileformatPage::addLayerManager() {
    // The manager works on a layout window, so without one both buttons are hidden.
    for (QPushButton* button : {form.showLayerManager, form.showLayerManager2}) {
        button->setVisible(dialog.raziveWindow);
        connect(button, &QPushButton::clicked, this, [this] { openLayerManager(); });
    }
}

void fileformatPage::openLayerManager() {
    // A ticked box is written to setup now, ahead of OK, because the manager maps layers only
    // while a format does. A box that is not ticked changes nothing here.
    if (form.gdsMapLayer->isChecked()) setup::gdsMapLayer = true;
    if (form.oasisMapLayer->isChecked()) setup::oasisMapLayer = true;
    project::showLayerManager(dialog.raziveWindow);
}

// --- The plug-in for OpenAccess. A choice counts at once ---

void fileformatPage::addPlugIn() {
    const std::pair<singleToolButton*, int> tools[] = {
        {form.oaInfo, commands::aboutOpenAccess},
        {form.oaNew, commands::createRegisterLibrary},
        {form.oaWorkingLib, commands::setWorkingLibrary},
        {form.oaOpen, commands::loadOpenAccessView},
        {form.oaNetlist, commands::sheetAddComponentLibrary},
        {form.oaCellInfo, commands::showOpenAccessViewParameter},
    };
    // The buttons run commands of a main window: the layout window if there is one, otherwise the
    // schematic window. One of the two must exist, as owner is used right away.
    mainWindow* owner = dialog.raziveWindow;
    if (!owner) owner = dialog.schematicWindow;
    for (auto [button, command] : tools) owner->setToolButton(button, command, -1, true);
    // The signal activated comes only from a choice by the user. Filling the list in showPlugIns
    // therefore doesn't set a plug-in, which currentIndexChanged would do.
    connect(form.oaPlugInCombo, &QComboBox::activated, this,
            [this] { oaAPI::setPluginFilename(form.oaPlugInCombo->currentText()); });
    connect(form.oaChoosePlugIn, &QPushButton::clicked, this, [this] { choosePlugIn(); });
}

void fileformatPage::showPlugIns() {
    form.oaPlugInCombo->clear();
    form.oaPlugInCombo->addItems(oaAPI::getKnownPlugins());
    // The search gives -1 if the present plug-in is not among the known ones; the list then keeps
    // the entry that filling it selected.
    const int present = form.oaPlugInCombo->findText(oaAPI::getPluginFilename());
    if (present >= 0) form.oaPlugInCombo->setCurrentIndex(present);
}

void fileformatPage::choosePlugIn() {
    const QString chosen = chooseFile(setupWindow::tr("choose oa plugin"), {},
                                      {setupWindow::tr("plug ins") + " (*.so)", setupWindow::tr("all files") + " (*)"});
    // Cancelling gives an empty name and must not replace the present plug-in.
    if (chosen.isEmpty()) return;
    oaAPI::setPluginFilename(chosen);
    // The list is read again after the change, so that it can show the new plug-in as the present
    // one.
    showPlugIns();
}

}  // namespace

preferencePage* makeFileformatPage(setupWindow& dialog) { return new fileformatPage(dialog); }
