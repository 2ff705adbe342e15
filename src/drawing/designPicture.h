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
    void paint(paintPixmapThread& picture) override;
    void paintWhole(paintPixmapThread& picture) override;

 private:
    void paintCells(paintPixmapThread& picture, std::uint8_t detail);
    void paintCells(paintPixmapThread& picture);
    void finishInSteps(paintPixmapThread& picture);
    void paintMarks(paintPixmapThread& picture);
    void paintSurroundings(paintPixmapThread& picture);
    void paintShownNode(paintPixmapThread& picture);
    std::uint8_t chooseDetail();

    drawingField& field;
    QElapsedTimer time;
    std::uint8_t detailLevel = 1;  // of the last paint
};
