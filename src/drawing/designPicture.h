#pragma once

#include "render/paintSource.h"

#include <QElapsedTimer>

#include <cstdint>

class drawingField;

// How a layout canvas looks: the grid, the current cell with what surrounds it, and on top the marks of the selection.
class designPicture : public paintSource {
 public:
    explicit designPicture(drawingField& field) : field(field) {}

    const void* subject() const override;
    unsigned edition() const override;
    bool lockForPainting() override;
    void unlockAfterPainting() override;
    std::shared_ptr<void> ownLayers() const override;
    void paint(paintPixmapThread& picture) override;
    void paintWhole(drawpixmap& picture) override;

 private:
    void paintCells(drawpixmap& picture, std::uint8_t detail);
    void paintCells(drawpixmap& picture);
    void finishInSteps(drawpixmap& picture);
    void paintMarks(drawpixmap& picture);
    void paintSurroundings(drawpixmap& picture);
    void paintShownNode(drawpixmap& picture);
    std::uint8_t chooseDetail();

    drawingField& field;
    QElapsedTimer time;
    std::uint8_t detailLevel = 1;  // of the last paint
};
