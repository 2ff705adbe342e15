/*
 * Runs the page that computes the resistance of a shape between two contacts. The shape mode
 * reports a new choice, which clears the old result, and a finished one, which starts a
 * calculation in a thread; showR then takes over its number of squares and its picture.
 * Separately, material, resistivity and thickness give the sheet resistance. Both ways end in
 * calcR, which multiplies the two, so either may change first.
 */
#include "app/widgets/typedNumber.h"
#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "extraction/calculation.h"
#include "extraction/extractionDock.h"
#include "extraction/rExtraction.h"
#include "extraction/resistorMode.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"

#include <cmath>

static const QString byHand = QStringLiteral("-");  // the material of a value that the user has typed

void extractionModule::connectResistancePage() {
    using m = extractionModule;
    const auto choose = [this](singleToolButton* button, void (resistorMode::*slot)(), int topic, int tip) {
        connect(button, &QToolButton::clicked, shapeMode.get(), slot);
        setHelp(button, topic, tip);
    };
    choose(form->resistanceShape, &resistorMode::setChooseShape, 351, 351);
    choose(form->resistancePort1, &resistorMode::setChoosePort1, 352, 345);
    choose(form->resistancePort2, &resistorMode::setChoosePort2, 352, 345);
    // A new choice makes the old result void: a running calculation is asked to stop, and with a
    // resistance of 0 calcR shows an empty field.
    connect(shapeMode.get(), &resistorMode::begun, this, [this] {
        if (resistanceThread) resistanceThread->requestInterruption();
        resistance = 0;
        image = {};
        form->resistanceImage->setIcon({});
        calcR();
    });
    connect(shapeMode.get(), &resistorMode::finished, this, &m::doCalcR);

    if (rhoList.isEmpty())
        rhoList = {{tr("Gold"), 22.14},     {tr("Silver"), 15.87},  {tr("Copper"), 16.78},
                   {tr("Aluminium"), 28.2}, {tr("Tungsten"), 52.8}, {byHand, 1.0}};
    form->resistanceMaterial->addItems(rhoList.keys());
    form->resistanceMaterial->setCurrentIndex(1);
    form->resistanceRho->setValidator(new numberValidator(1e-99, 1e99, form->resistanceRho));
    form->resistanceSquare->setValidator(new numberValidator(1e-99, 1e99, form->resistanceSquare));
    thicknessValidator = new userunitsValidator(drawing->userunits, form->resistanceThickness);
    form->resistanceThickness->setValidator(thicknessValidator);
    // The selection above was made before its signal is connected, so the fields are filled by
    // this call.
    rMaterialChanges();

    connect(form->resistanceMaterial, &QComboBox::currentIndexChanged, this, &m::rMaterialChanges);
    // textEdited comes only from typing, not from setText. Otherwise calcRSquare, which writes the
    // sheet resistance, would set off rSquareEdited and so clear the resistivity.
    connect(form->resistanceRho, &QLineEdit::textEdited, this, &m::rhoEdited);
    connect(form->resistanceThickness, &QLineEdit::textEdited, this, &m::rThickEdited);
    connect(form->resistanceSquare, &QLineEdit::textEdited, this, &m::rSquareEdited);
    connect(form->resistanceCalc, &QPushButton::clicked, this,
            [this] { startOrEnd(resistanceThread, &m::doCalcRThread); });
    connect(form->resistanceImage, &QToolButton::clicked, this, &m::showRImage);
    connect(form->resistanceHelp, &QToolButton::clicked, this, [] { helpWindow::setUrl("ExtractionResistor"); });
    setHelp(form->resistanceHelp, 215, 0);
}

// --- The material ---

void extractionModule::rMaterialChanges() {
    const QString material = form->resistanceMaterial->currentText();
    // rhoEdited and rSquareEdited select this entry themselves, which leads here; what the user
    // has typed must stay.
    if (material == byHand) return;
    // The list is in units of 1e-9 ohm metres: 16.78 for copper becomes 1.678e-08.
    form->resistanceRho->setText(QString::number(rhoList.value(material) * 1e-9, 'g', 6));
    calcRSquare();
}

void extractionModule::rhoEdited() {
    form->resistanceMaterial->setCurrentText(byHand);
    calcRSquare();
}

// A sheet resistance that the user has typed stands for itself.
void extractionModule::rThickEdited() {
    thicknessValidator->setUserunits(drawing->userunits);
    form->resistanceUserunits->setText(raziveWindow->getUserunits());
    // rSquareEdited empties the resistivity, and that is how a typed sheet resistance is known
    // here.
    if (!form->resistanceRho->text().isEmpty()) calcRSquare();
}

void extractionModule::rSquareEdited() {
    form->resistanceMaterial->setCurrentText(byHand);
    form->resistanceRho->clear();
    calcR();
}

void extractionModule::rThickness(int thickness) {
    thicknessValidator->setUserunits(drawing->userunits);
    form->resistanceThickness->setText(QString::number(thickness * drawing->userunits, 'g', 6));
    // setText doesn't emit textEdited, so the sheet resistance has to be renewed by a call.
    rThickEdited();
}

void extractionModule::calcRSquare() {
    const double rho = form->resistanceRho->text().toDouble(), thickness = form->resistanceThickness->text().toDouble();
    // The thickness is in user units; dividing by userunits and multiplying by databaseunits makes
    // it metres. With 0.001 and 1e-9, a thickness of 0.5 is 5e-7 m, and copper has 1.678e-8 / 5e-7
    // = 0.03356 ohms per square.
    const double square = rho / thickness * drawing->userunits / drawing->databaseunits;
    form->resistanceUserunits->setText(raziveWindow->getUserunits());
    // An empty or zero thickness gives infinity or NaN. The field is then emptied, and calcR falls
    // back to squares.
    form->resistanceSquare->setText(std::isfinite(square) ? QString::number(square, 'g', 6) : QString());
    calcR();
}

// Without a sheet resistance the number of squares is shown.
void extractionModule::calcR() {
    const double square = form->resistanceSquare->text().toDouble();
    // The member resistance counts squares: 10 of them at 0.03356 ohms give 0.336 ohms. An empty
    // field reads as 0 and leaves the count itself.
    const double r = square == 0 ? resistance : square * resistance;
    QString text;  // of a shape that wasn't computed
    if (std::isinf(r))
        text = QChar(0x221e);
    else if (r != 0 && !std::isnan(r))
        text = QString::number(r, 'g', 3);
    form->resistanceResult->setText(text);
    form->resultUnit->setText(square == 0 ? "&#9633;" : "&#8486;");
}

// --- The calculation ---

void extractionModule::doCalcR() {
    const int layer = shapeMode->shapeLayer;
    // A layer without a thickness of its own leaves the one in the field.
    if (layers::contains(layer) && layers::num[layer].thickness3d > 0) rThickness(layers::num[layer].thickness3d);
    doCalcRThread();
}

void extractionModule::doCalcRThread() {
    if (shapeMode->port1 < 0 || shapeMode->port2 < 0)
        return raziveWindow->showStatus(tr("Choose a shape and its two contacts first."));
    setDetailsResistance(form->resistanceResolution->value());
    // The shape and its contacts are captured by value, so the work doesn't read the mode while
    // the user goes on choosing.
    const auto work = [shape = shapeMode->shape, port1 = shapeMode->port1,
                       port2 = shapeMode->port2](fastResistance& model) { model.calcResistance(shape, port1, port2); };
    if (startCalculation<fastResistance>(resistanceThread, form->resistanceCalc, work, &extractionModule::showR))
        form->resistanceImage->setIcon(QIcon(":/icons/hourglassicon.png"));
}

// Its rows run upward, as the layout's do.
static QImage upright(const QImage& field) { return field.mirrored(); }

void extractionModule::showR() {
    resistanceThread->isPending = false;
    // A calculation that was ended leaves the earlier resistance and picture in place.
    if (!resistanceThread->isEnded) static_cast<fastResistance&>(*this) = resistanceThread->model;
    const QImage icon =
        image.isNull() ? image : upright(image).scaled(160, 160, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    form->resistanceImage->setIcon(QPixmap::fromImage(icon));
    calcR();
    // calcR shows NaN as an empty field, so the status line has to give the reason.
    if (std::isnan(resistance))
        raziveWindow->showStatus(tr("The shape has strips or gaps that are too fine for its size."));
}

void extractionModule::showRImage() {
    if (image.isNull()) return;
    QImage shown = upright(image);
    // The field is kept in volts per database unit. Dividing by the unit's length in metres gives
    // V/m: 0.002 at 1e-9 m is 2e6 V/m.
    rExtraction::dialog(&shown, eMax / drawing->databaseunits, eMin / drawing->databaseunits, raziveWindow);
}
