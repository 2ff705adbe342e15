/*
 * Draws small pictures in memory and checks that tracing turns them into outlines, and that
 * fitting finds the placement behind pairs of marks. The tracing tests often go round in a circle:
 * rows of signs become an image, tracing makes areas with holes of it, and these are painted back
 * into rows to compare with the first ones. The fitting tests choose a placement, map pixels
 * through it to get the targets, and mostly judge the placement found by where it puts pixels.
 */
#include "background/pictureFit.h"
#include "background/pictureTrace.h"
#include "database/element.h"

#include <gtest/gtest.h>

#include <ostream>

// GoogleTest finds this by the type of the argument, so it has to stay in the namespace of
// QPointF.
void PrintTo(QPointF p, std::ostream* out) { *out << p.x() << "," << p.y(); }

// The first row sets the width, so there must be one and none may be shorter. Any sign but #
// becomes white.
static QImage picture(const QStringList& rows) {
    QImage image(int(rows.first().size()), int(rows.size()), QImage::Format_RGB32);
    for (int y = 0; y < image.height(); y++)
        for (int x = 0; x < image.width(); x++) image.setPixel(x, y, rows[y][x] == '#' ? 0xFF000000 : 0xFFFFFFFF);
    return image;
}

static traceSettings black(int ignorePixel = 1) {
    traceSettings s;
    s.shapeColor = Qt::black;
    s.backgroundColor = Qt::white;
    s.ignorePixel = ignorePixel;
    return s;
}

// The pixels that the areas cover, by the rings around their centres.
static QStringList covered(const QList<tracedArea>& areas, QSize size) {
    QStringList rows;
    for (int y = 0; y < size.height(); y++) {
        QString row;
        for (int x = 0; x < size.width(); x++) {
            // Traced borders run along the whole numbers where pixels meet, so a point half a
            // pixel further in lies clearly on one side.
            const QPointF centre(x + 0.5, y + 0.5);
            int inside = 0;
            for (const tracedArea& a : areas) {
                // A pixel in a hole gets 1 from the outline and loses 1 for the hole, which leaves
                // 0 and gives a dot.
                inside += a.outline.containsPoint(centre, Qt::OddEvenFill);
                for (const QPolygonF& hole : a.holes) inside -= hole.containsPoint(centre, Qt::OddEvenFill);
            }
            row += inside ? '#' : '.';
        }
        rows << row;
    }
    return rows;
}

TEST(tracing, coversExactlyThePixels) {
    const QStringList shapes[] = {
        {"....", ".##.", ".##.", "...."},
        {".....", ".###.", ".#.#.", ".###.", "....."},  // a ring as wide as a pixel
        {"....", "####"},                               // a line at the end of the picture
        {"#####", "#.#.#", "##.##", "#.#.#", "#####"},  // holes that touch at corners
        {"##..", "##..", "..##", "..##"},               // areas that do
        {"#.#.#", "#.#.#", "#####", "..#..", "#.#.#"},
    };
    for (const QStringList& rows : shapes)
        EXPECT_EQ(covered(traceByColor(picture(rows), black()), picture(rows).size()), rows)
            << rows.join("\n").toStdString();
    // The block covers the pixels 1 and 2 in both directions, so its border runs from 1 to 3. The
    // ring ends with its first point again.
    EXPECT_EQ(traceByColor(picture(shapes[0]), black()).first().outline,
              QPolygonF({{1, 1}, {1, 3}, {3, 3}, {3, 1}, {1, 1}}));
    // The five white pixels touch at corners only and still count as one hole.
    EXPECT_EQ(traceByColor(picture(shapes[3]), black()).first().holes.size(), 1);
}

// Exported drawings have no paper, and its colour in the file is often black.
TEST(tracing, whatIsTransparentIsNoShape) {
    const QStringList rows{"......", ".####.", ".####.", ".####.", ".####.", "......"};
    QImage drawing = picture(rows).convertToFormat(QImage::Format_ARGB32_Premultiplied);
    // The value 0 is black without opacity, the same colour as the shape, so that only alpha can
    // tell them apart.
    for (int y = 0; y < 6; y++)
        for (int x = 0; x < 6; x++)
            if (rows[y][x] == '.') drawing.setPixel(x, y, 0);
    EXPECT_EQ(covered(traceByColor(drawing, black()), drawing.size()), rows);
    EXPECT_EQ(traceByThreshold(drawing, black()).size(), 1);
}

TEST(tracing, smallPartsAreLeftOut) {
    // The hole has 2 pixels and the dot in the last row has 1. Both are below the limit of 3, so
    // the hole is filled and the dot vanishes. A limit of 100 is more than the 36 pixels of the
    // whole picture.
    const QImage ring = picture({"......", ".####.", ".#..#.", ".####.", "......", "#....."});
    EXPECT_EQ(covered(traceByColor(ring, black(3)), ring.size()),
              (QStringList{"......", ".####.", ".####.", ".####.", "......", "......"}));
    EXPECT_TRUE(traceByColor(ring, black(100)).isEmpty());
    traceSettings nothing = black();
    // With a range of 0 not even pixels of exactly the shape's colour are taken.
    nothing.shapeColorRange = 0;
    EXPECT_TRUE(traceByColor(ring, nothing).isEmpty());
}

// A disc with soft edges: the border lies where its brightness is in the middle.
TEST(tracing, findsEdgesBetweenPixels) {
    QImage disc(101, 101, QImage::Format_RGB32);
    for (int y = 0; y < 101; y++)
        for (int x = 0; x < 101; x++) {
            const double distance = std::hypot(x - 50, y - 50);
            // Grey passes 128 at a distance of 30.3 and changes by 60 for each pixel: 30 gives 110
            // and 31 gives 170. The true border thus lies between pixels.
            const int grey = int(std::clamp((distance - 30.3) * 60 + 128, 0.0, 255.0));
            disc.setPixel(x, y, qRgb(grey, grey, grey));
        }
    const QList<tracedArea> areas = traceByThreshold(disc, black());
    ASSERT_EQ(areas.size(), 1);
    EXPECT_GT(areas[0].outline.size(), 100);
    // Pixel 50 has its middle at 50.5, which is where the centre of the traced circle must be.
    for (QPointF p : areas[0].outline)
        EXPECT_NEAR(std::hypot(p.x() - 50.5, p.y() - 50.5), 30.3, 0.3) << p.x() << "," << p.y();

    traceSettings falling = black();
    falling.risingThreshold = false;
    EXPECT_TRUE(traceByThreshold(disc, falling).isEmpty());
    traceSettings equal = black();
    equal.backgroundColor = Qt::black;
    EXPECT_TRUE(traceByThreshold(disc, equal).isEmpty());
}

TEST(fitting, bringsThePixelsToTheirPlaces) {
    picturePlacement wanted{.offsetX = 12345, .offsetY = -6789, .scaleX = 1234, .scaleY = 1100};
    wanted.rotation = 12;
    QList<pointPair> pairs;
    for (const QPointF pixel : {QPointF(0, 0), QPointF(500, 10), QPointF(20, 400), QPointF(480, 390)}) {
        const QPointF p = wanted.getMatrix().map(pixel);
        // Targets are whole units, so the placement can't be found again exactly, only to a fifth
        // of a pixel.
        pairs << pointPair{pixel, QPoint(element::runden(p.x()), element::runden(p.y()))};
    }
    const picturePlacement found = fitPicture({}, pairs);
    for (const pointPair& p : pairs) {
        const QPointF miss = found.getMatrix().map(p.pixel) - QPointF(p.target);
        EXPECT_LT(std::hypot(miss.x(), miss.y()), 0.2 * wanted.scaleX);
    }
    // A placement that already fits comes back unchanged, without small errors from a new
    // calculation.
    EXPECT_EQ(fitPicture(wanted, pairs), wanted);
    // One pair can tell of a shift only.
    EXPECT_EQ(fitPicture({}, {{{0, 0}, {1000, 0}}}).offsetX, 1000);
}

// Marks that were clicked on a photograph tell where all of it lies, also far from them.
TEST(fitting, changesNoMoreThanThePairsTell) {
    // The mark called between is the exact middle of corner and far, so the three lie in a line
    // and tell no more of shear or mirroring than two.
    const QPointF corner(20, 30), far(1480, 1170), third(1450, 60), between(750, 600), other(60, 1100);
    const picturePlacement typed{.scaleX = 1000, .scaleY = 990}, mirrored{.scaleX = -1000};
    const struct {
        const char* what;
        picturePlacement present;
        QPointF scale;
        QList<QPointF> marks;
    } cases[] = {
        {"two marks", {}, {250, 250}, {corner, far}},
        {"two marks, pixels that aren't square", typed, {250, 247.5}, {corner, far}},
        {"two marks, mirrored before", mirrored, {-250, 250}, {corner, far}},
        {"three in a line", {}, {250, 250}, {corner, between, far}},
        {"three marks", {}, {250, 240}, {corner, far, third}},
        {"three marks of a mirrored picture", {}, {-250, 250}, {corner, far, third}},
        {"four marks", {}, {-250, 240}, {corner, far, third, other}},
    };
    for (const auto& c : cases) {
        // Turned in the design, after the scale.
        const affine scaled{c.scale.x(), 0, 0, -c.scale.y(), 0, 0};
        affine turned;
        turned.translate(-5000, 300000);
        turned.rotate(3.7);
        const affine right = scaled * turned;
        QList<pointPair> pairs;
        for (QPointF mark : c.marks) pairs << pointPair{mark, right.map(mark).toPoint()};
        const affine found = fitPicture(c.present, pairs).getMatrix();
        // These are the two corners of the picture far from the first two marks, where a wrong
        // shear or mirroring shows most. A pixel is about 250 units wide, so 5 is a fiftieth of
        // it.
        for (const QPointF pixel : {QPointF(0, 1200), QPointF(1500, 0)}) {
            const QPointF miss = found.map(pixel) - right.map(pixel);
            EXPECT_LT(std::hypot(miss.x(), miss.y()), 5) << c.what;
        }
    }
    const picturePlacement evenly = fitPicture({}, {{{0, 0}, {0, 0}}, {{100, 0}, {0, 50000}}});
    EXPECT_EQ(evenly.shearX, 0);
    EXPECT_NEAR(evenly.rotation, -90, 1e-9);
    // Two pixels on one target would need a scale of 0, so the placement stays as it was.
    EXPECT_EQ(fitPicture({}, {{{0, 0}, {7, 7}}, {{100, 0}, {7, 7}}}), picturePlacement()) << "nothing would be left";
}
