/*
 * Moves one layer's values between its row and the edit page, and draws the page's swatch and the
 * view of the heights. layerChanged is the hinge: it writes the page into the row that
 * currentLayer names, then readLayer takes the new number from curLayer. During editing the values
 * live in the fields and in currentPen, currentBrush and currentStyle, and the row learns of them
 * in writeLayer. The three height fields update each other, and updating3d keeps them from
 * looping.
 */
#include "dialogs/display3d.h"
#include "dialogs/layerManager.h"
#include "dialogs/layerSetupWidget2.h"
#include "geometry/rounding.h"
#include "layers/layer.h"
#include "setup/setup.h"

#include <QColorDialog>
#include <QPainter>

// The page that edits one row of the layer manager.

QString layerManager::shown(int length) const { return QString::number(length * userunits); }

// With units of 0.001, a held 1234567 shows as 1234.57. Reading that text back would give 1234570,
// so an unchanged text returns the held number.
int layerManager::length(const QLineEdit* field, int held) const {
    return field->text() == shown(held) ? held : roundAway(field->text().toDouble() / userunits);
}

void layerManager::layerChanged(int layer) {
    if (curLayer->value() != layer) return curLayer->setValue(layer);  // which comes back here
    // currentLayer still names the old row here; readLayer changes it. The other order would write
    // the old page into the new row.
    writeLayer();
    readLayer();
    scrollArea->ensureWidgetVisible(&current());
}

void layerManager::readLayer() {
    currentLayer = curLayer->value();
    const layerSetupWidget2& row = current();
    // The pen comes before changeStyle, which takes the brush colour from it.
    currentPen = QPen(row.color);
    changeStyle(row.style);
    set3d(row.level3d, row.thickness3d);
    shortKeyB->setShortKey(row.shortkey);
    current().setStyleSheet("color:red;");
    readType();
    setType();
    setup3d();
}

void layerManager::writeLayer() {
    layerSetupWidget2& row = current();
    row.shortkey = shortKeyB->getShortKey();
    row.setStyleSheet(QString());
    row.style = currentStyle;
    row.color = currentPen.color();
    row.level3d = length(level3d, row.level3d);
    row.thickness3d = length(thickness3d, row.thickness3d);
    writeType();
}

// --- Technology type ---

struct typeField {
    QLineEdit* field;
    int parameter;
};

// Parameters 0 and 5, level and shape, have no length field and are handled apart.
static QList<typeField> typeFields(const Ui::layerManagerDialog& form, int type) {
    if (type == int(layerTypesType::via))
        return {{form.viaWidth, 1}, {form.viaDistanceTop, 2}, {form.viaDistanceBottom, 3}, {form.viaSpace, 4}};
    if (type == int(layerTypesType::conductor)) return {{form.conductorWidth, 1}, {form.conductorDistance, 2}};
    return {};
}

// The first two are indexes into typeParameters; globalViaLevel is a value stored at index 0.
static constexpr int levelParameter = 0, shapeParameter = 5, globalViaLevel = -2;

void layerManager::readType() {
    const layerSetupWidget2& row = current();
    // Fields that the row's type doesn't use show 1, so they hold a starting value if the user
    // picks another type.
    for (QLineEdit* field : {viaWidth, viaSpace, viaDistanceTop, viaDistanceBottom, conductorDistance, conductorWidth})
        field->setText("1");
    for (auto [field, parameter] : typeFields(*this, row.type)) field->setText(shown(row.getTypeParameter(parameter)));
    if (row.type == int(layerTypesType::none)) layerNone->setChecked(true);
    if (row.type == int(layerTypesType::conductor)) layerConductor->setChecked(true);
    viaSquare->setChecked(true);
    globalVia->setChecked(false);
    if (row.type != int(layerTypesType::via)) return;
    layerVia->setChecked(true);
    const int shape = row.getTypeParameter(shapeParameter);
    (shape == 1 ? viaSquareRound : shape == 2 ? viaRound : viaSquare)->setChecked(true);
    globalVia->setChecked(row.getTypeParameter(levelParameter) == globalViaLevel);
}

void layerManager::writeType() {
    layerSetupWidget2& row = current();
    // Both are taken before the list is cleared: held lets unedited fields keep their exact
    // values, and level turns -1 for missing or -2 for global into 0.
    const QList<int> held = row.typeParameters;
    const int level = std::max(row.getTypeParameter(levelParameter), 0);
    row.typeParameters.clear();
    row.type = int(layerVia->isChecked()         ? layerTypesType::via
                   : layerConductor->isChecked() ? layerTypesType::conductor
                                                 : layerTypesType::none);
    for (auto [field, parameter] : typeFields(*this, row.type))
        row.setTypeParameter(parameter, length(field, held.value(parameter, -1)));
    if (row.type == int(layerTypesType::none)) return;
    const bool global = layerVia->isChecked() && globalVia->isChecked();
    row.setTypeParameter(levelParameter, global ? globalViaLevel : level);
    if (layerVia->isChecked())
        row.setTypeParameter(shapeParameter, viaSquareRound->isChecked() ? 1 : viaRound->isChecked() ? 2 : 0);
}

void layerManager::setType() {
    stackedWidget->setVisible(!layerNone->isChecked());
    stackedWidget->setCurrentIndex(layerConductor->isChecked());
    // The pages are ordered differently from the stored shapes: viaSquareRound is shape 1 but page
    // 0, viaSquare is shape 0 but page 2.
    viaType->setCurrentIndex(viaSquareRound->isChecked() ? 0 : viaRound->isChecked() ? 1 : 2);
}

// --- Colour and fill ---

void layerManager::changeStyle(int bs) {
    currentStyle = bs;
    currentBrush = layer::getBrush(bs);
    currentBrush.setColor(currentPen.color());
    setPixmap();
}

void layerManager::changeColor() {
    const QColor chosen =
        QColorDialog::getColor(currentPen.color(), this, tr("color"), QColorDialog::DontUseNativeDialog);
    if (!chosen.isValid()) return;
    currentPen.setColor(chosen);
    changeStyle(currentStyle);
}

void layerManager::setPixmap() {
    swatch = QPixmap(40, 40);
    swatch.fill(setup::backgroundColor);
    QPainter painter(&swatch);
    painter.setPen(currentPen);
    painter.setBrush(currentBrush);
    painter.drawRect(5, 5, 29, 29);
    painter.end();
    color->setIcon(swatch);
}

// --- Heights ---

void layerManager::set3d(int level, int thickness) {
    // Without the flag, the first setText could run change3d while the other fields still hold the
    // previous layer's heights.
    updating3d = true;
    level3d->setText(shown(level));
    thickness3d->setText(shown(thickness));
    level3dUpper->setText(shown(saturatedSum(level, thickness)));
    updating3d = false;
}

void layerManager::change3d(QString) {
    if (updating3d) return;
    updating3d = true;
    const int bottom = length(level3d, current().level3d);
    int thickness = length(thickness3d, current().thickness3d);
    if (thickness < 0) {
        thickness3d->setText("0");
        thickness = 0;
    }
    level3dUpper->setText(shown(saturatedSum(bottom, thickness)));
    updating3d = false;
    showCurrentBand(bottom, thickness);
}

void layerManager::change3dUpper(QString) {
    if (updating3d) return;
    updating3d = true;
    const int bottom = length(level3d, current().level3d), top = roundAway(level3dUpper->text().toDouble() / userunits);
    // 64 bits hold a difference that int can't, such as 2000000000 - (-2000000000). A top below
    // the bottom gives thickness 0: with bottom 500 and units of 1, typing 800 stays at 0 for 8
    // and 80 and ends at 300.
    const int thickness = saturate(std::max<std::int64_t>(std::int64_t(top) - bottom, 0));
    // Its first digits lie below the bottom too: the text waits until the user has finished.
    if (top < bottom && !level3dUpper->hasFocus()) level3dUpper->setText(shown(bottom));
    thickness3d->setText(shown(thickness));
    updating3d = false;
    showCurrentBand(bottom, thickness);
}

void layerManager::finish3dUpper() {
    updating3d = true;
    // The thickness is 0 where the typed edge was too low, so the field falls back to the bottom.
    level3dUpper->setText(
        shown(saturatedSum(length(level3d, current().level3d), length(thickness3d, current().thickness3d))));
    updating3d = false;
}

void layerManager::showCurrentBand(int bottom, int thickness) {
    // One call to arg with both texts leaves a %2 inside a layer name alone.
    const QString name = QString("%1 (%2)").arg(current().getName(), QString::number(currentLayer));
    setup3dView->setCurrent(bottom, thickness, currentBrush, name);
}

void layerManager::setup3d() {
    setup3dView->clear();
    // The current layer comes from the fields, since its row may hold older heights; the loop
    // skips it for that reason.
    showCurrentBand(length(level3d, current().level3d), length(thickness3d, current().thickness3d));
    for (int n = 0; n < layerRowCount; ++n) {
        const layerSetupWidget2& row = *layerRows[n];
        if (n == currentLayer || row.thickness3d == 0 || !row.layerEnable->isChecked()) continue;
        QBrush fill = layer::getBrush(row.style);
        fill.setColor(row.color);
        setup3dView->addLayer(n, row.level3d, row.thickness3d, fill);
    }
}
