#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/printedPage.h"
#include "render/paintPixmapThread.h"

#include <QImageWriter>
#include <QPainter>

// The view as a page or as a picture file.

bool drawingField::print(QPrinter* printer) {
    const auto paint = [this](raziveImage& strip, const strans& view) {
        if (background) {
            QPainter pictures(&strip.buffer);
            background->backgroundPaint(&pictures, view);
        }
        currentCell->paint(strip.painter.get(), false);
    };
    return printPage(printer, *paintThread, paint,
                     [this](int percent) { emit message(tr("Printing %1 %").arg(percent)); });
}

// What follows the first point of the name, if Qt can write it.
static QByteArray formatOf(const QString& fileName) {
    const QByteArray ending = fileName.section('.', 1).toLatin1();
    return QImageWriter::supportedImageFormats().contains(ending) ? ending : QByteArray("png");
}

void drawingField::saveScreenshot(QString fileName) {
    forcePaint();
    if (!paintThread->getImage().save(fileName, formatOf(fileName).constData()))
        emit message(tr("File %1 can not be written.").arg(fileName));
}
