/*
 * Gives the picture tests an image in memory with its painter, and reads the painted pixels back
 * as single colours, as a count or as a list to compare. An engine has to be made before the
 * canvas it is meant for, and it puts the former engine and paper back when it goes out of scope.
 */
#pragma once

#include "layers/layers.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

#include <QSet>

#include <vector>

// A small picture whose pixels are database units until a test says otherwise.
struct canvas {
    static constexpr unsigned int red = 0xFFFF0000, green = 0xFF00FF00;

    struct engine {  // chosen while painters are made
        explicit engine(int number, QColor paper = Qt::black)
            : before(setup::paintEngine), paperBefore(setup::backgroundColor) {
            setup::paintEngine = number;
            setup::backgroundColor = paper;
        }
        ~engine() {
            setup::paintEngine = before;
            setup::backgroundColor = paperBefore;
        }
        int before;
        QColor paperBefore;
    };

    raziveImage image;
    // Refers into image, which has to stay declared above it to be made first.
    raziveImagePainter& painter;

    explicit canvas(int width = 98, int height = 98) : image(width, height), painter(*image.painter) {}

    unsigned int at(int x, int y) const {
        return reinterpret_cast<const unsigned int*>(image.buffer.constScanLine(y))[x];
    }
    // Alpha is masked out, so only the colour decides, and a shape in the colour of the paper
    // counts as not drawn.
    bool drawn(int x, int y) const { return (at(x, y) & 0xFFFFFF) != (image.background & 0xFFFFFF); }
    int count() const {
        int n = 0;
        for (int y = 0; y < image.buffer.height(); y++)
            for (int x = 0; x < image.buffer.width(); x++) n += drawn(x, y);
        return n;
    }
    // The colours without the border, which no canvas shows.
    std::vector<unsigned int> inner(int border = 1) const {
        std::vector<unsigned int> all;
        for (int y = border; y < image.buffer.height() - border; y++)
            for (int x = border; x < image.buffer.width() - border; x++) all.push_back(at(x, y) & 0xFFFFFF);
        return all;
    }
};
