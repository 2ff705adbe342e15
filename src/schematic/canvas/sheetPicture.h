/*
 * Connects painting code to a schematic design through the paintSource interface. It keeps only a
 * reference, so the design must outlive it.
 */
#pragma once

#include "render/paintSource.h"

class schematicDesign;

// How a schematic canvas looks: the current sheet.
class sheetPicture : public paintSource {
 public:
    explicit sheetPicture(schematicDesign& design) : design(design) {}

    bool lockForPainting() override;
    void unlockAfterPainting() override;
    void paint(paintPixmapThread& picture) override;
    void paintWhole(drawpixmap& picture) override;

 private:
    schematicDesign& design;
};
