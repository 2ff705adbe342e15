/*
 * Edits one layer in a modal dialog, starting from a copy of its record in shown. Choosing a style
 * or colour changes the dialog's own style, pen and brush and redraws the preview. accept fetches
 * the live record again and compares fields with shown, so a value that wasn't edited here keeps
 * what was written elsewhere meanwhile. The extended fields take part only once displayAll has
 * shown them.
 */
#include "dialogs/layerproperties.h"

#include "app/layerdock/layersetupbutton.h"
#include "dialogs/mappingFields.h"
#include "dialogs/userunitsValidator.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/setup.h"

#include <QColorDialog>
#include <QPainter>

static QString inUnits(int length, double userunits) { return QString::number(length * userunits); }

layerproperties::layerproperties() {
    setupUi(this);
    setModal(true);
}

layerproperties::layerproperties(int number, double units) : layerproperties() {
    layerNumber = number;
    userunits = units;
    const layer& l = shown = layers::at(number).copy();
    layerName->setText(l.name);
    currentStyle = l.style;
    pen = l.pen;
    // Builds the brush from currentStyle and pen, so it has to follow both.
    setBrush();
    locked->setChecked(l.locked);
    shortKeyB->setShortKey(l.shortkey);
    for (auto [edit, length] : {std::pair(level3d, l.level3d), std::pair(thickness3d, l.thickness3d)}) {
        // The field is the validator's parent and deletes it.
        edit->setValidator(new userunitsValidator(userunits, edit));
        edit->setText(inUnits(length, userunits));
    }
    mapLayer->setValue(l.mapToLayer);
    mapDatatype->setValue(l.mapToDatatype);
    layerEnabled = l.enabled;
    if (!layerEnabled) enableDisableButton->setText(tr("enable layer"));

    makeStyleButtons();
    connect(color, &QPushButton::clicked, this, &layerproperties::changeColor);
    connect(fullDisplay, &QAbstractButton::clicked, this, &layerproperties::displayAll);
    connect(enableDisableButton, &QPushButton::clicked, this, &layerproperties::disableClicked);
    for (QWidget* extended :
         {static_cast<QWidget*>(enableDisableButton), static_cast<QWidget*>(mapping), static_cast<QWidget*>(setting3d)})
        extended->hide();
    resize(width(), 420);
}

void layerproperties::makeStyleButtons() {
    for (int i = 0; i < layer::styles; ++i) {
        // The qualified name picks the form's member, since style is also a method of QWidget.
        styleButtons[i] = new layersetupbutton(i, Ui_layerpropertiesdialog::style);
        // Ten buttons to a line, 25 pixels apart: button 23 stands at x = 5 + 75 = 80, y = 20 + 50
        // = 70.
        styleButtons[i]->setGeometry(5 + 25 * (i % 10), 20 + 25 * (i / 10), 25, 25);
        connect(styleButtons[i], &layersetupbutton::pressed2, this, &layerproperties::changeStyle);
    }
}

void layerproperties::setBrush() {
    brush = layer::getBrush(currentStyle);
    brush.setColor(pen.color());
    setPixmap();
}

void layerproperties::setPixmap() {
    pixmap = QPixmap(100, 100);
    pixmap.fill(setup::backgroundColor);
    QPainter painter(&pixmap);
    painter.setPen(pen);
    painter.setBrush(brush);
    painter.drawRect(10, 10, 79, 79);
    painter.end();
    color->setIcon(pixmap);
}

void layerproperties::changeStyle(int number) {
    currentStyle = number;
    setBrush();
}

void layerproperties::changeColor() {
    const QColor chosen = QColorDialog::getColor(pen.color(), this, tr("color"), QColorDialog::DontUseNativeDialog);
    // Cancel gives an invalid colour and leaves the pen alone.
    if (!chosen.isValid()) return;
    pen.setColor(chosen);
    // The brush keeps a colour of its own, so it must be set again after the pen.
    setBrush();
}

void layerproperties::displayAll() {
    allShown = true;
    fullDisplay->hide();
    enableDisableButton->show();
    mapping->show();
    setting3d->show();
    resize(width(), height() + 170);
}

void layerproperties::disableClicked() {
    // Only the dialog's flag changes here; accept carries it to the layer.
    layerEnabled = !layerEnabled;
    enableDisableButton->setText(layerEnabled ? tr("disable layer") : tr("enable layer"));
}

void layerproperties::reject() { QDialog::reject(); }

// A field that wasn't edited may show less than the layer holds, so it writes nothing back.
static void take(int& length, int before, const QLineEdit* edit, double userunits) {
    // With units of 0.001, a held 300 shows as 0.3; typing 0.5 writes 500.
    if (edit->text() != inUnits(before, userunits)) length = roundAway(edit->text().toDouble() / userunits);
}

void layerproperties::accept() {
    layer& l = *layers::getNum(layerNumber);
    // Until displayAll has run, the user can't see these fields, so nothing is taken from them.
    if (allShown) {
        if (layerEnabled != shown.enabled) l.enabled = layerEnabled;
        take(l.level3d, shown.level3d, level3d, userunits);
        take(l.thickness3d, shown.thickness3d, thickness3d, userunits);
        takeMapping(l, shown, mapLayer, mapDatatype);
    }
    if (locked->isChecked() != shown.locked) l.locked = locked->isChecked();
    QDialog::accept();
}

#include "moc_layerproperties.cpp"
