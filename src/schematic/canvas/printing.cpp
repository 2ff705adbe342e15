/*
 * Prints the current sheet by giving the page code a callback that paints it into each strip.
 */
#include "drawing/printedPage.h"
#include "render/paintPixmapThread.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

bool schematicDisplay::print(QPrinter* printer) {
    return printPage(
        printer, *paintThread, false,
        [this](raziveImage& strip, const strans&) { currentSheet->paint(strip.painter.get()); }, [](int) {});
}
