#include "background/backgroundDock.h"
#include "background/backgroundModule.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "setup/setup.h"

#include <QColorDialog>

// The colours of shapes and background in a picture: chosen, picked with the mouse, and shown for a moment.

void backgroundModule::setShapeColor(int red, int green, int blue) {
    tracing.shapeColor = QColor(red & 255, green & 255, blue & 255);
}
void backgroundModule::setBackgroundColor(int red, int green, int blue) {
    tracing.backgroundColor = QColor(red & 255, green & 255, blue & 255);
}

void backgroundModule::setShapeColor() {
    const QColor color = QColorDialog::getColor(tracing.shapeColor);
    if (!color.isValid()) return;
    tracing.shapeColor = color;
    triggerShapePreview();
}

void backgroundModule::setBackgroundColor() {
    const QColor color = QColorDialog::getColor(tracing.backgroundColor);
    if (!color.isValid()) return;
    tracing.backgroundColor = color;
    triggerBackgroundPreview();
}

// --- Picking ---

void backgroundModule::pickColor(preview what) {
    if (!hasCurrent()) return;
    drawing->EIP_StopGui();
    if (previewMode > noPreview) endPreview();
    centerView(currentPicture);
    previewMode = what;
    drawing->startMode(591);
    drawing->paint();
}

void backgroundModule::chooseShapeColor() { pickColor(pickShape); }
void backgroundModule::chooseBackgroundColor() { pickColor(pickBackground); }

void backgroundModule::colorChoosen(QPoint position) {
    if (!hasCurrent()) return;
    const QColor color = with(currentPicture, [&](const backgroundPicture& p) {
        const QPointF pixel = p.getMatrix().inverted().map(QPointF(position));
        const bool inside = pixel.x() > -1 && pixel.y() > -1 && pixel.x() < p.width() && pixel.y() < p.height();
        const QRgb found = inside ? p.image.pixel(int(pixel.x()), int(pixel.y())) : 0;
        return qAlpha(found) ? QColor(found) : setup::backgroundColor;
    });
    const preview picked = previewMode;
    if (picked == pickShape) tracing.shapeColor = color;
    if (picked == pickBackground) tracing.backgroundColor = color;
    leaveMode(*drawing);
    if (picked == pickShape) triggerShapePreview();
    if (picked == pickBackground) triggerBackgroundPreview();
}

// --- Preview ---

QImage backgroundModule::generatePreview(QImage image) const {
    const bool ofShape = previewMode == showShape;
    image = opaquePicture(image, ofShape ? tracing.paper() : tracing.backgroundColor);
    const QColor color = ofShape ? tracing.shapeColor : tracing.backgroundColor;
    const int range = ofShape ? tracing.shapeColorRange : tracing.backgroundColorRange;
    const QRgb highlight = setup::highlightColor.rgb();
    for (int y = 0; y < image.height(); y++) {
        auto* row = reinterpret_cast<QRgb*>(image.scanLine(y));
        for (int x = 0; x < image.width(); x++)
            if (traceSettings::matches(row[x], color, range)) row[x] = highlight;
    }
    return image;
}

void backgroundModule::startPreview(preview what) {
    previewMode = what;
    for (auto* button : {form->shapeColorPreview, form->shapeColorPreview2}) button->setChecked(what == showShape);
    form->backgroundColorPreview->setChecked(what == showBackground);
    what == noPreview ? previewTimer.stop() : previewTimer.start();
    drawing->update();
}

void backgroundModule::triggerShapePreview() { startPreview(showShape); }
void backgroundModule::triggerBackgroundPreview() { startPreview(showBackground); }
void backgroundModule::endPreview() { startPreview(noPreview); }
void backgroundModule::previewShapeColor() { startPreview(previewMode == showShape ? noPreview : showShape); }
void backgroundModule::previewBackgroundColor() {
    startPreview(previewMode == showBackground ? noPreview : showBackground);
}

void backgroundModule::shapeColorRangeChanged(int range) {
    tracing.shapeColorRange = range;
    form->shapeColorRange->setValue(range);
    form->shapeColorRange2->setValue(range);
    triggerShapePreview();
}

void backgroundModule::backgroundColorRangeChanged(int range) {
    tracing.backgroundColorRange = range;
    triggerBackgroundPreview();
}
