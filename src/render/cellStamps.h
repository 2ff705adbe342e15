#pragma once

#include "geometry/strans.h"

#include <QImage>
#include <QList>
#include <QPoint>

#include <cstdint>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <vector>

class cell;
class element;
class raziveImage;
class raziveImagePainter;
class txt;

// A picture without the margin that nothing was drawn in.
struct drawnPart {
    QImage picture;
    QPoint corner;  // from that of what the margin lay around
    drawnPart() = default;
    drawnPart(const QImage& whole, int margin);
};

// Small pictures of cells that have more shapes than pixels, for painters that draw in turn, since the last shape
// covers the others. Nobody can tell those shapes apart, so a cell that is placed a thousand times is painted once and
// copied to its places. Other painters have such pictures of labels alone. They live as long as one picture of the
// design.
class cellStamps {
 public:
    // Those of other threads that paint the same picture tell them what labels a cell has.
    explicit cellStamps(std::shared_ptr<cellStamps> common = {}) : common(std::move(common)) {}
    // Draws a cell where the painter stands; false when it has to draw itself.
    bool draw(cell* c, raziveImagePainter* painter);
    bool drawLabels(cell* c, raziveImagePainter* painter);  // the same for its texts of a fixed size
    // How many pixels its texts may show beyond it, at the most, where it is drawn with this scale.
    int textReach(cell* c, double scale, const raziveImagePainter* painter);

 private:
    struct look {
        cell* source;
        double m11, m12, m21, m22;
        int depth;
        std::uint8_t colorMode;
        bool operator==(const look&) const = default;
    };
    struct hash {
        std::size_t operator()(const look& l) const;
    };
    struct frame {  // of a cell, in pixels
        QPointF corner;
        double width, height;
        double longerSide, pixels;  // of the cell itself, however it is turned
        unsigned long long shapes;
        frame(cell* c, const raziveImagePainter* painter);
    };
    static constexpr std::size_t room = 32 << 20;  // pixels in all of them
    static constexpr int farthest = 1000;          // reach of labels that are drawn so

    struct lettering {
        double labels = 0;
        int reach = 0;             // in pixels
        double growing = 0;        // reach of texts that grow with the design, in its units
        QList<element*> lettered;  // the labels and what holds some
    };
    const lettering& letteringOf(cell* c, const raziveImagePainter* painter);
    lettering count(cell* c, const raziveImagePainter* painter);
    std::unordered_map<cell*, lettering> letterings;
    const std::shared_ptr<cellStamps> common;
    std::mutex mutex;  // guards its letterings

    struct placedLabel {
        txt* label;
        strans placed;  // as its cell is in the one that is drawn
    };
    // Labels that lie so close that nobody can read them, and the ones beside them.
    struct heap {
        QImage picture;
        strans view;
        std::vector<placedLabel> apart;
        void draw(raziveImagePainter* painter) const;
    };
    struct gathered {
        explicit gathered(raziveImage* picture);
        void add(const placedLabel& l);
        bool isInCrowd(const placedLabel& l);

        raziveImagePainter* const painter;  // of the picture, for heaps in the heap
        const strans view;
        std::vector<placedLabel> labels;

     private:
        static constexpr int side = 8;        // of a block, in pixels
        static constexpr int otherName = 12;  // one name on a few layers can still be read
        static constexpr int crowd = 8 * otherName;
        static constexpr std::size_t kinds = 32;  // of labels at a pixel
        static constexpr int few = 16;
        QPoint pixelOf(const placedLabel& l) const;
        std::size_t blockOf(QPoint p) const { return std::size_t(p.y() / side) * (width / side + 1) + p.x() / side; }
        bool isNew(QPoint pixel, std::size_t kind);
        const int width, height;
        std::vector<bool> known;
        std::vector<int> blocks;                     // how crowded each is
        std::unordered_map<std::size_t, int> alike;  // labels of a kind. One of a few may reach out of the heap
    };
    const heap* heapOf(cell* c, raziveImagePainter* painter);  // null when its labels are no heap
    heap pileUp(cell* c, raziveImage* image);
    void gather(cell* c, const strans& placed, gathered* all);

    std::unordered_map<look, drawnPart, hash> made;
    std::unordered_map<look, heap, hash> heaps;
    std::size_t pixels = 0;
};
