/*
 * Builds the extraction panel of a layout window and takes it down again. The constructor creates
 * the dock and the mouse modes and connects the pages; a separate call then adds the dock to the
 * window, where it stays hidden until somebody asks for it. Calculations run in threads, which the
 * destructor ends before anything else goes.
 */
#include "extraction/extractionModule.h"

#include "app/commands.h"
#include "app/helpWindow.h"
#include "drawing/drawingField.h"
#include "extraction/extractionDock.h"
#include "extraction/extractionThread.h"
#include "extraction/placeExtractedDeviceMode.h"
#include "extraction/resistorMode.h"
#include "layoutwindow/razive.h"

QMap<QString, double> extractionModule::rhoList;
QMap<QString, double> extractionModule::epsilonList;

// Members are set in the order of their declaration, so dock exists by the time form is read from
// it.
extractionModule::extractionModule(drawingField* drawing, razive* window)
    : drawing(drawing),
      raziveWindow(window),
      dock(new extractionDock(tr("Extraction"))),
      form(dock->form),
      shapeMode(new resistorMode(drawing)),
      deviceMode(new placeExtractedDeviceMode(drawing, this)) {
    connectResistancePage();
    connectCapacitancePage();
    connectInductancePage();
    connectDevicePage();
    form->toolBox->setCurrentIndex(0);
}

extractionModule::~extractionModule() {
    // Each reset interrupts a running calculation and waits for it to end, so this can take a
    // moment.
    resistanceThread.reset();
    capacitanceThread.reset();
    inductanceThread.reset();
    // Qt takes a deleted widget out of its parent, so the window doesn't delete it a second time.
    delete dock;
}

layoutDesign& extractionModule::design() const { return *drawing; }

void extractionModule::initDock() {
    raziveWindow->addDockWidget(Qt::RightDockWidgetArea, dock);
    dock->hide();
}

void extractionModule::showDock() { raziveWindow->openPanel(dock); }

void extractionModule::connectDevicePage() {
    raziveWindow->setToolButton(form->extractComponent, commands::extractComponent, -1, true);
    raziveWindow->setToolButton(form->manualExtract, commands::extractComponentManual, -1, true);
    raziveWindow->setToolButton(form->removeDevices, commands::deleteExtractedDevices, -1, true);
    connect(form->autoHelp, &QToolButton::clicked, this, [] { helpWindow::setUrl("ExtractionDevice"); });
    form->autoHelp->setHelpText(helpText(215));
}

#include "moc_extractionModule.cpp"
