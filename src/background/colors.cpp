/*
 * Sets the two colours that tracing looks for, and highlights the pixels that match one of them in
 * a preview. A colour comes from numbers, a dialog or a click; for the click, pickColor() enters a
 * drawing mode, and colorChoosen() reads the picture and leaves that mode. Picking and preview
 * share previewMode, so starting one replaces the other, and startPreview() keeps the buttons and
 * the timer in line with it.
 */
#include "background/backgroundDock.h"
#include "background/backgroundModule.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "setup/setup.h"

#include <QColorDialog>

// The colours of shapes and background in a picture: chosen, picked with the mouse, and shown for a moment.

void backgroundModule::setShapeColor(int red, int green, int blue) {
    // The mask keeps the low eight bits: 300 becomes 44.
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
    // This resets previewMode, so it has to come before the new mode is set.
    if (previewMode > noPreview) endPreview();
    centerView(currentPicture);
    previewMode = what;
    drawing->startMode(modes::pickColor);
    drawing->paint();
}

void backgroundModule::chooseShapeColor() { pickColor(pickShape); }
void backgroundModule::chooseBackgroundColor() { pickColor(pickBackground); }

// Each pixel of a photograph is a little off: the mean of those around that look the same.
static QColor colorAround(const QImage& image, QPoint pixel) {
    const QColor clicked(image.pixel(pixel));
    constexpr int alike = 20, reach = 3;
    int red = 0, green = 0, blue = 0, count = 0;
    // Up to 7x7 pixels; around the corner pixel (0,0), the cut with the image leaves 4x4.
    const QRect around = QRect(pixel - QPoint(reach, reach), pixel + QPoint(reach, reach)) & image.rect();
    for (int y = around.top(); y <= around.bottom(); y++)
        for (int x = around.left(); x <= around.right(); x++) {
            const QRgb c = image.pixel(x, y);
            if (!qAlpha(c) || !traceSettings::matches(c, clicked, alike)) continue;
            red += qRed(c);
            green += qGreen(c);
            blue += qBlue(c);
            count++;
        }
    // Rounds to the nearest: a sum of 500 over 3 pixels gives 501 / 3 = 167. The caller passes a
    // pixel that isn't fully transparent, so the clicked one counts itself and count isn't 0.
    const auto mean = [count](int sum) { return (sum + count / 2) / count; };
    return QColor(mean(red), mean(green), mean(blue));
}

void backgroundModule::colorChoosen(QPoint position) {
    if (!hasCurrent()) return;
    const QColor color = with(currentPicture, [&](const backgroundPicture& p) {
        const QPointF place = p.getMatrix().inverted().map(QPointF(position));
        // int() cuts towards zero, so a place of -0.5 belongs to pixel 0, and these bounds keep
        // the pixel within the image.
        const bool inside = place.x() > -1 && place.y() > -1 && place.x() < p.width() && place.y() < p.height();
        const QPoint pixel(int(place.x()), int(place.y()));
        return inside && qAlpha(p.image.pixel(pixel)) ? colorAround(p.image, pixel) : setup::backgroundColor;
    });
    // Read before leaveMode(), so that the steps below don't depend on previewMode surviving it.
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
        // scanLine() detaches this copy, so the picture's own pixels stay as they are. Reading a
        // row as QRgb needs 32 bits per pixel from opaquePicture().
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
    // start() on a running timer begins its interval anew, so a further change keeps the preview
    // up for the full time.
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
    // Setting a box calls this method again through valueChanged, but a box that already has the
    // value stays silent, so the calls end once both agree.
    form->shapeColorRange->setValue(range);
    form->shapeColorRange2->setValue(range);
    triggerShapePreview();
}

void backgroundModule::backgroundColorRangeChanged(int range) {
    tracing.backgroundColorRange = range;
    triggerBackgroundPreview();
}
