/*
 * Builds small layouts in a real editor window, renders them through the 3D view and judges the
 * result by its pixels. The fixture opens the window and the dock anew for each test; a test then
 * adds shapes or cells, renders a region, sets the angles and takes an image. Helper functions cut
 * such an image into separate solids, compare two solids with some tolerance or count pixels of
 * one exact colour. Most tests need no stored reference pictures, since they compare two ways of
 * describing the same solid, or look for a colour that must be hidden. The layer table is global
 * and shared by the tests, so changes to it have to be undone.
 */
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "setup/setup.h"
#include "view3d/view3dModule.h"
#include "view3d/widget3d.h"
#include "view3d/workThread3d.h"

#include <QCryptographicHash>
#include <QDir>
#include <QScopedValueRollback>
#include <QSettings>
#include <QStatusBar>
#include <QTest>

// These need OpenGL, which a display gives. ctest runs them on one of their own. With PICTURES=folder they leave there
// what they saw.
struct pictures : testing::Test {
    // The skip returns from here before an editor exists, and the test body is then not run.
    // Otherwise layer 1 spans the heights 0 to 1000 and layer 2 spans 2000 to 3000, which leaves a
    // gap of 1000 between them.
    void SetUp() override {
        if (workThread3d::depthBits() < 0) GTEST_SKIP() << "no OpenGL here";
        e = std::make_unique<editor>();
        layers::reset3dView();
        layers::num[1].set3dView(0, 1000);
        layers::num[2].set3dView(2000, 1000);
        e->window->resize(1200, 700);
        e->window->show();
        view = e->window->view3dTool;
        top = e->drawing->currentCell;
        step = e->drawing->addCell("step");
        // An L shape with a small box above its corner looks different after a quarter turn or a
        // mirroring at an axis, so a wrongly placed cell can't pass for a right one.
        step->addPolygon({{0, 0}, {6000, 0}, {6000, 2000}, {2000, 2000}, {2000, 6000}, {0, 6000}, {0, 0}}, 1);
        step->addBox(700, 700, 600, 600, 2);
        view->renderAll();  // opens the dock
        QApplication::processEvents();
    }
    // GoogleTest calls this after a skipped SetUp too, when e is still null, so it may touch only
    // the layers.
    void TearDown() override { layers::reset3dView(); }

    // The current cell, with everything between two corners in sight.
    void render(QPoint lower, QPoint upper) {
        e->drawing->scale(lower, upper);
        view->renderAll();
        view->picture();
    }
    QImage turned(double a, double b, double c) {
        view->set3dPerspective(a, b, c);
        const QImage image = view->picture();
        // The name holds only the three angles, so a later picture with the same angles replaces
        // an earlier one. QImage::save doesn't create the folder, and a failure to save goes
        // unnoticed here.
        if (const QString folder = qEnvironmentVariable("PICTURES"); !folder.isEmpty())
            image.save(QDir(folder).filePath(QString("%1 %2 %3.png").arg(a).arg(b).arg(c)));
        return image;
    }
    widget3d* widget() { return e->window->findChild<widget3d*>(); }

    std::unique_ptr<editor> e;
    // These raw pointers have no value until SetUp gets past its skip, and nothing here deletes
    // them.
    view3dModule* view;
    cell *top, *step;
};

// The comparison is exact, so a blended edge pixel counts as part of a solid. QColor::rgb() gives
// an opaque colour, which keeps alpha out of it.
static bool isBackground(const QImage& image, int x, int y) {
    return image.pixelColor(x, y).rgb() == setup::backgroundColor.rgb();
}

// Where the solids in a picture are that stand beside each other, from left to right.
static QList<QRect> places(const QImage& image) {
    // Sweeps the columns from left to right and joins neighbouring ones that hold something. If
    // columns 10 to 20 and 30 to 35 are filled, two rectangles result. Solids that overlap in x
    // become one, even if they are far apart in y, so tests that count solids place them side by
    // side.
    QList<QRect> found;
    bool inside = false;
    for (int x = 0; x < image.width(); x++) {
        // The two loops trim background from the top and the bottom. In an empty column, above
        // runs to the height and passes below, which stays at height - 1; otherwise they stop at
        // the outermost filled pixels, and gaps between these are ignored.
        int above = 0, below = image.height() - 1;
        while (above <= below && isBackground(image, x, above)) above++;
        while (below > above && isBackground(image, x, below)) below--;
        const bool empty = above > below;
        const QRect column(x, above, 1, below - above + 1);
        if (!empty && inside) found.last() |= column;
        if (!empty && !inside) found << column;
        // A single background column is enough to end a solid.
        inside = !empty;
    }
    return found;
}

// The order from left to right is kept, so tests can find a solid by the index of its place.
static QList<QImage> solids(const QImage& image) {
    QList<QImage> parts;
    for (const QRect& r : places(image)) parts << image.copy(r);
    return parts;
}

// The part of the pixels whose colours don't occur around the same place of the other picture. Edges are blended, and
// may lie half a pixel beside each other.
static double difference(const QImage& a, const QImage& b) {
    // One pixel more or less is tolerated, and no more: at x = b.width() the neighbourhood below
    // still holds the last column of b, while one step further it would be empty.
    if (std::abs(a.width() - b.width()) > 1 || std::abs(a.height() - b.height()) > 1) return 1;
    // Looks at one channel of a QRgb: shift 0 is blue, 8 green and 16 red. The value in a has to
    // lie within the range of the up to nine pixels around the same place in b, widened by 10.
    // With neighbours from 100 to 140, values from 90 to 150 pass.
    const auto occurs = [&](int x, int y, int shift) {
        int low = 255, high = 0;
        for (int j = std::max(y - 1, 0); j <= std::min(y + 1, b.height() - 1); j++)
            for (int i = std::max(x - 1, 0); i <= std::min(x + 1, b.width() - 1); i++) {
                const int value = b.pixel(i, j) >> shift & 255;
                low = std::min(low, value);
                high = std::max(high, value);
            }
        const int own = a.pixel(x, y) >> shift & 255;
        return own >= low - 10 && own <= high + 10;
    };
    int different = 0;
    // A pixel counts once, however many of its channels are off. Only pixels of a are looked up in
    // b, so swapping the arguments can give another result.
    for (int y = 0; y < a.height(); y++)
        for (int x = 0; x < a.width(); x++) different += !(occurs(x, y, 0) && occurs(x, y, 8) && occurs(x, y, 16));
    // Two null images give 0.0 / 0, which is NaN and fails every EXPECT_LT. A solid that is
    // missing on both sides therefore doesn't pass as equal.
    return double(different) / (a.width() * a.height());
}

// Edges fall between pixels differently at each place; another solid differs by a quarter.
static constexpr double edges = 0.05;

// Compares whole QRgb values, so colours blended at an edge are not counted.
static int count(const QImage& image, QRgb color) {
    int pixels = 0;
    for (int y = 0; y < image.height(); y++)
        for (int x = 0; x < image.width(); x++) pixels += image.pixel(x, y) == color;
    return pixels;
}

TEST_F(pictures, the_view_grows_and_shrinks_with_its_dock) {
    top->addCellref(step, QPoint(0, 0));
    render(QPoint(0, 0), QPoint(6000, 6000));
    const double scale = widget()->view().scale;
    const QSize size = widget()->size();
    widget()->resize(size / 4);
    // The allowed deviation of scale / 50 is 8% of the expected quarter, since sizes are rounded
    // to whole pixels.
    EXPECT_NEAR(widget()->view().scale, scale / 4, scale / 50);
    widget()->resize(size);
    EXPECT_NEAR(widget()->view().scale, scale, scale / 1000);

    for (const QSize shape : {QSize(600, 200), QSize(200, 600)}) {
        widget()->resize(shape);
        // The first pass sees what resizing alone did to the earlier rendering, the second what a
        // rendering made for the new shape looks like.
        for (int i = 0; i < 2; i++) {
            // The region shown is the extent of the step, so its solid belongs in the middle of
            // the widget. If nothing is found, value(0) is a null rectangle near the corner, which
            // is far enough off to fail.
            const QPoint off = places(turned(0, 0, 0)).value(0).center() - QRect(QPoint(), shape).center();
            EXPECT_LT(off.manhattanLength(), 5) << (i ? "rendered" : "resized");
            render(QPoint(0, 0), QPoint(6000, 6000));
        }
    }
}

TEST_F(pictures, placed_cells_show_the_same_solid) {
    // Mirroring turns y into -y, and half a turn negates both axes. The offsets make up for this:
    // the copies fill x from 0 to 6000, 8000 to 14000 and 16000 to 22000, all with y from 0 to
    // 6000, and stay apart when tilted about the x axis.
    strans mirrored, turned180;
    mirrored.toggleMirror_x();
    turned180.rotate(180);
    top->addCellref(step, QPoint(0, 0));
    top->addCellref(step, QPoint(8000, 6000))->setTrans(mirrored);
    top->addCellref(step, QPoint(22000, 6000))->setTrans(turned180);
    top->addCellrefArray(step, QPoint(24000, 0), QPoint(32000, 0), 2, 1);
    render(QPoint(-1000, -14000), QPoint(39000, 20000));

    const QRgb upperCap = layers::num[2].pen.color().rgb();
    for (const double tilt : {5.0, 40.0, 140.0, 175.0}) {
        // A cell mirrored in y and tilted by -40 looks like the plain one tilted by 40, but upside
        // down. That is why forth is compared with flipped images of back; the cell turned by 180
        // degrees needs a flip in x as well.
        const QList<QImage> forth = solids(turned(tilt, 0, 0)), back = solids(turned(-tilt, 0, 0));
        // The indices below need all five solids, so a wrong number has to end the test here.
        ASSERT_EQ(forth.size(), 5) << tilt;
        ASSERT_EQ(back.size(), 5) << tilt;
        EXPECT_LT(difference(forth[0], back[1].mirrored(false, true)), edges) << "mirrored " << tilt;
        EXPECT_LT(difference(forth[0], back[2].mirrored(true, true)), edges) << "turned " << tilt;
        EXPECT_LT(difference(forth[0], forth[3]), edges) << "first of an array " << tilt;
        EXPECT_LT(difference(forth[0], forth[4]), edges) << "last of an array " << tilt;
        // From below, the lower layer hides the upper one.
        if (tilt == 5) {
            EXPECT_GT(count(forth[0], upperCap), 20);
        }
        if (tilt == 175) {
            EXPECT_EQ(count(forth[0], upperCap), 0);
        }
    }
}

TEST_F(pictures, a_box_shows_the_right_walls_however_it_is_placed) {
    top->addPolygon({{0, 0}, {2000, 0}, {4000, 0}, {4000, 4000}, {0, 4000}, {0, 0}}, 1);  // has all of them
    cell* cube = e->drawing->addCell("cube");
    // The cube is centred on its origin, so turning and mirroring leave its outline in place.
    cube->addBox(-2000, -2000, 4000, 4000, 1);
    // Four quarter turns, each with and without mirroring, give all eight orientations. For i = 5
    // the cube is mirrored and turned by 90 degrees.
    for (int i = 0; i < 8; i++) {
        strans placed;
        if (i >= 4) placed.toggleMirror_x();
        placed.rotate(i % 4 * 90);
        top->addCellref(cube, QPoint(12000 + i * 10000, 2000))->setTrans(placed);
    }
    render(QPoint(-10000, -45000), QPoint(94000, 45000));
    for (const double a : {-150.0, -30.0, 0.0, 30.0, 150.0})
        for (const double b : {-40.0, 0.0, 40.0}) {
            const QList<QImage> boxes = solids(turned(a, b, 0));
            ASSERT_EQ(boxes.size(), 9) << a << ' ' << b;
            // The polygon stands leftmost and is boxes[0], the reference for the eight cubes.
            for (int i = 1; i < 9; i++) EXPECT_LT(difference(boxes[0], boxes[i]), edges) << a << ' ' << b << ' ' << i;
        }
}

TEST_F(pictures, a_layer_may_reach_down_from_its_level) {
    top->addBox(0, 0, 4000, 4000, 1);
    layers::reset3dView();
    // Each slab is described twice, from its bottom with a positive thickness and from its top
    // with a negative one. Level 0 with height 3000 is compared with level 3000 and height -3000.
    for (const auto& [level, height] : {std::pair(0, 3000), {-3000, 3000}, {0, 2}})
        for (const double tilt : {0.0, 40.0, 140.0}) {
            // C++ leaves open which of the two calls below runs first. That does no harm, because
            // each sets the layer and renders again before it returns its own image.
            const auto solid = [&](int from, int thickness) {
                layers::num[1].set3dView(from, thickness);
                render(QPoint(-4000, -9000), QPoint(8000, 13000));
                return solids(turned(tilt, 0, 0)).value(0);
            };
            EXPECT_LT(difference(solid(level, height), solid(level + height, -height)), edges) << level << ' ' << tilt;
        }
}

TEST_F(pictures, of_faces_in_one_plane_the_last_layer_is_seen) {
    // Has the outline of the box below, but with additional points on two sides, so its walls are
    // divided differently although they lie in the same planes.
    top->addPolygon({{0, 0}, {2000, 0}, {6000, 0}, {6000, 3000}, {6000, 4000}, {0, 4000}, {0, 0}}, 1);
    top->addBox(0, 0, 6000, 4000, 2);
    // Moves layer 2 down to the heights of layer 1, so that all faces of the two coincide.
    layers::num[2].set3dView(0, 1000);
    render(QPoint(-3000, -6000), QPoint(9000, 10000));
    const QColor hidden = layers::num[1].pen.color();
    // Walls are looked for in 0.8 of the layer's colour, cut to whole numbers, and caps in the
    // full colour.
    const QRgb wall = qRgb(int(hidden.red() * 0.8), int(hidden.green() * 0.8), int(hidden.blue() * 0.8));
    for (const double a : {-150.0, -35.0, 0.0, 50.0, 85.0, 170.0})
        for (const double b : {-40.0, 0.0, 25.0}) {
            const QImage image = turned(a, b, 0);
            // Without this an empty picture would pass the next check, which only asks that a
            // colour is absent.
            EXPECT_EQ(places(image).size(), 1);
            EXPECT_EQ(count(image, hidden.rgb()) + count(image, wall), 0) << a << ' ' << b;
        }
}

// A large box on two layers, in close-ups of its edges, and slanting blocks of a model on the same layers.
TEST_F(pictures, faces_in_one_plane_are_steady_from_any_distance_and_on_any_layer) {
    // The pens are global, and these guards put them back however the test ends. Red belongs to
    // layer 300, which must stay hidden, and green to layer 301.
    const QScopedValueRollback lower(layers::num[300].pen, QPen(Qt::red)), upper(layers::num[301].pen, QPen(Qt::green));
    // Small boxes far to the left of the close-ups bring 400 layers into use, all with the same
    // heights.
    for (int layer = 1; layer <= 400; layer++) {
        layers::num[layer].set3dView(0, 100000);
        top->addBox(-1000000 - layer * 1000, 0, 500, 500, layer);
    }
    for (int layer : {300, 301}) top->addBox(0, 0, 3000000, 3000000, layer);
    // The pairs vary the height of the widget and the width of the region around the corner at (0,
    // 0). With 1200 shown, it reaches from -600 to 600, although the box is 3000000 wide.
    for (const auto& [height, shown] : {std::pair(554, 40000), {576, 40000}, {590, 40000}, {590, 4000}, {590, 1200}}) {
        widget()->resize(400, height);
        render(QPoint(-shown, -shown) / 2, QPoint(shown, shown) / 2);
        for (const double tilt : {-85.0, -60.0, 30.0, 85.0}) {
            const QImage image = turned(tilt, 25, 0);
            // 204 is 0.8 of 255, the red of a wall.
            EXPECT_EQ(count(image, qRgb(255, 0, 0)) + count(image, qRgb(204, 0, 0)), 0)
                << height << ' ' << shown << ' ' << tilt;
        }
    }

    // Another layer ends closely above both, which leaves them little room.
    top->selectAll();
    top->deleteSelect();
    layers::num[302].set3dView(0, 100010);
    // Only ten layers hold shapes now. Layer 302 ends at 100010, just 10 above the common top of
    // the others.
    for (int layer = 293; layer <= 302; layer++) top->addBox(-1000000 - layer * 1000, 0, 500, 500, layer);
    for (int layer : {300, 301}) top->addBox(0, 0, 300000, 300000, layer);
    render(QPoint(-100000, -100000), QPoint(400000, 400000));
    for (const double tilt : {-85.0, -60.0, 30.0, 80.0, 85.0}) {
        const QImage image = turned(tilt, 25, 0);
        EXPECT_EQ(count(image, qRgb(255, 0, 0)) + count(image, qRgb(204, 0, 0)), 0) << tilt;
    }

    for (int offset : {0, -80000, 80000}) {
        // Each offset starts with an empty model, so blocks of the round before can't cover a
        // mistake.
        view->clearModel();
        for (int layer : {300, 301}) view->slantBlockToModel(300, layer, 0, 100000, offset, 0);
        e->drawing->scale(QPoint(-200000, -200000), QPoint(200000, 200000));
        view->renderModel();
        view->picture();
        for (const double tilt : {-85.0, -35.0, 50.0, 120.0}) {
            const QImage image = turned(tilt, 25, 0);
            int red = 0;
            // Any clearly red shade counts here, not just the two exact ones, because slanting
            // faces may be shaded otherwise. This needs a background whose red part is at most 60.
            for (int y = 0; y < image.height(); y++)
                for (int x = 0; x < image.width(); x++) red += qRed(image.pixel(x, y)) > 60;
            EXPECT_EQ(red, 0) << offset << ' ' << tilt;
        }
    }
}

// Thin layers on a thick substrate, the higher one with the smaller number, then hundreds close above each other.
TEST_F(pictures, the_highest_layer_hides_those_below_however_thin_and_many_they_are) {
    // The substrate reaches from -300000 to 0, layer 11 from 500 to 900 and layer 2 from 1000 to
    // 1400. Only 100 lie between the upper two, in a design 1000000 wide.
    layers::num[1].set3dView(-300000, 300000);
    layers::num[2].set3dView(1000, 400);
    layers::num[11].set3dView(500, 400);
    top->addBox(0, 0, 1000000, 1000000, 1);
    for (int layer = 3; layer <= 10; layer++) {
        layers::num[layer].set3dView(200, 100);
        top->addBox(layer * 2000, 0, 1500, 50000, layer);
    }
    for (int layer : {2, 11}) top->addBox(100000, 100000, 600000, 600000, layer);
    render(QPoint(-20000, -20000), QPoint(1020000, 1020000));
    // Takes a new picture at the angles set last, so turned() has to come first.
    const auto seen = [&](int layer) { return count(view->picture(), layers::num[layer].pen.color().rgb()); };
    for (const double tilt : {0.0, 4.0, 30.0, 60.0}) {
        turned(tilt, 10, 0);
        EXPECT_GT(seen(2), 10000) << tilt;
        EXPECT_LT(seen(11), 50) << tilt;
    }

    top->selectAll();
    top->deleteSelect();
    for (int layer = 1; layer <= 200; layer++) {
        // Layer n fills the heights from 10n to 10n + 9, which leaves a gap of 1 to the next.
        // Layer 200 ends at 2009.
        layers::num[layer].set3dView(layer * 10, 9);
        top->addBox(0, 0, 40000, 40000, layer);
    }
    render(QPoint(-5000, -5000), QPoint(45000, 45000));
    turned(0, 0, 0);
    EXPECT_GT(seen(200), 10000);

    // Now the smaller number is the higher one: layer 1 ends at 102, only 2 above layer 200.
    for (const auto& [layer, height] : {std::pair(1, 102), {200, 100}})
        view->slantBlockToModel(1, layer, 0, height, 0, 0);
    e->drawing->scale(QPoint(-200000, -200000), QPoint(240000, 240000));
    view->renderModel();
    for (const double tilt : {0.0, 60.0, 80.0}) {
        turned(tilt, 0, 0);
        EXPECT_GT(seen(1), 100) << tilt;
        EXPECT_LT(seen(200), 5) << tilt;
    }
}

TEST_F(pictures, a_view_that_holds_everything_shows_all_of_it) {
    cell* rows = e->drawing->addCell("rows");
    rows->addCellrefArray(step, QPoint(0, 0), QPoint(9000, 8000), 3, 2);
    rows->addBox(-1000000, 0, 2000000, 10, 3);  // has no height, but leads out of the view
    // The copies are plain, then mirrored with 60 degrees and scale 1.25, then turned by 120
    // degrees with scale 1.5.
    for (int i = 0; i < 3; i++) {
        strans placed;
        if (i == 1) placed.toggleMirror_x();
        placed.rotate(i * 60);
        placed.scale(1 + i * 0.25);
        top->addCellref(rows, QPoint(i * 50000, 0))->setTrans(placed);
    }
    render(QPoint(-50000, -60000), QPoint(150000, 80000));
    const QImage all = turned(30, 20, 0);
    // The region is unchanged, so rendering just the view must give the same image to the last
    // pixel.
    view->renderView();
    view->picture();
    // Two empty pictures would be equal too, so some solids have to be there.
    EXPECT_GT(places(all).size(), 2);
    EXPECT_EQ(turned(30, 20, 0), all);
}

TEST_F(pictures, the_border_of_a_view_cuts_cells_like_shapes) {
    step->addCellrefArray(e->drawing->addCell("via"), QPoint(100, 2500), QPoint(500, 700), 3, 4);
    e->drawing->findCell("via")->addBox(0, 0, 300, 300, 2);
    for (int i = 0; i < 10; i++) {
        strans placed;
        if (i % 2) placed.toggleMirror_x();
        // The first eight arrays take each quarter turn twice, plain and mirrored; the last two
        // are turned by 33 degrees, where edges are no longer parallel to the border. Numbers 2, 5
        // and 8 are also enlarged.
        placed.rotate(i < 8 ? i / 2 * 90 : 33);
        if (i % 3 == 2) placed.scale(1.5);
        top->addCellrefArray(step, QPoint(i % 5 * 30000, i / 5 * 30000), QPoint(10000, 11000), 3, 2)->setTrans(placed);
    }
    // The region starts at (3000, 2000), inside the first step, so the border runs through cells
    // and not between them.
    const auto cutOut = [&] {
        e->drawing->scale(QPoint(3000, 2000), QPoint(123000, 42000));
        view->renderView();
        view->picture();
        return turned(40, 20, 0);
    };
    // Has to be taken before flattening, which replaces the cells by their shapes.
    const QImage placed = cutOut();
    top->selectAll();
    top->flatAllSelect();
    top->deselectAll();
    // The limit is much stricter than edges, as the same geometry is drawn at the same place both
    // times.
    EXPECT_LT(difference(placed, cutOut()), 0.001);
}

TEST_F(pictures, of_many_cells_each_is_seen_behind_the_others) {
    cell* tower = e->drawing->addCell("tower");
    // 300 narrow strips, 10 wide and 20 apart, give each tower many shapes under its single roof.
    for (int i = 0; i < 300; i++) tower->addBox(i * 20, 0, 10, 6000, 1);
    tower->addBox(0, 0, 6000, 6000, 2);
    for (int i = 0; i < 100; i++) top->addCellref(tower, QPoint(i % 10 * 20000, i / 10 * 20000));
    render(QPoint(0, 0), QPoint(200000, 200000));
    const QImage image = turned(50, 0, 0);
    const QRgb roof = layers::num[2].pen.color().rgb();
    // Tilting puts the ten towers of a column above each other in the picture. Going down the
    // middle of each column, every change from another colour to that of the roof counts one
    // tower, so 10 columns of 10 give 100.
    int roofs = 0;
    for (const QRect& column : places(image))
        for (int x = column.center().x(), y = column.top(); y <= column.bottom(); y++)
            roofs += image.pixel(x, y) == roof && image.pixel(x, y - 1) != roof;
    EXPECT_EQ(roofs, 100);
}

TEST_F(pictures, touching_shapes_leave_no_cracks_from_far_away) {
    int width = 0;
    for (int y = 0; y < 500000; y += 1000)
        for (int x = 0; x < 500000; x += width) {
            // Gives scattered but repeatable widths from 300 to 1798. The first row starts with
            // 300, then (300 * 7919) % 1499 = 1284 makes 1584. The width is carried over into the
            // next row, so the joints of neighbouring rows don't line up.
            width = 300 + (width * 7919 + y) % 1499;
            top->addBox(x, y, width, 1000, 1);
        }
    render(QPoint(100000, 100000), QPoint(400000, 400000));
    const QImage image = turned(0, 0, 0).copy(100, 150, 200, 200);
    // Of the 40000 pixels, fewer than 80 may differ from the first one.
    EXPECT_GT(count(image, image.pixel(0, 0)), 0.998 * 200 * 200);
}

TEST_F(pictures, touching_cells_leave_no_cracks_from_any_distance) {
    cell* tile = e->drawing->addCell("tile");
    const int size = 19900;  // not a whole number of any coarse fields
    tile->addBox(0, 0, size, size, 1);
    for (int x = 0; x < 5; x++)
        for (int y = x % 2; y < 5; y += 2) tile->addBox(x * 4000 + 1500, y * 4000 + 1500, 1000, 1000, 2);
    for (int x = 0; x < 170; x++)
        for (int y = 0; y < 3; y++) top->addCellref(tile, QPoint(x * size, y * size));
    // At 300 the whole strip of 170 tiles is in sight, while from 120 on the view cuts it. The
    // pixels per tile change each time, so the joints fall on different parts of pixels.
    for (int shown : {300, 240, 200, 170, 120, 85, 60, 42, 30}) {
        render(QPoint(0, 0), QPoint(shown * size, 3 * size));
        const QImage image = turned(180, 0, 0);  // the lower layer alone
        const QRect strip = places(image).value(0);
        // One row of pixels through the strip, without the two at each end, where the edge may be
        // blended. A single crack in it makes the count too small.
        const QImage middle = image.copy(strip.left() + 2, strip.center().y(), strip.width() - 4, 1);
        EXPECT_GT(middle.width(), 200) << shown;
        EXPECT_EQ(count(middle, layers::num[1].pen.color().rgb()), middle.width()) << shown;
    }
}

TEST_F(pictures, drawn_shapes_appear_by_themselves) {
    top->addCellref(step, QPoint(0, 0));
    render(QPoint(-1000, -1000), QPoint(19000, 9000));
    // Grabs what the widget shows instead of asking for a picture, since the point is that the
    // screen follows without a further call to render.
    const auto shown = [&] { return places(widget()->grab().toImage()).size(); };
    ASSERT_EQ(shown(), 1);
    view->renderAuto();
    ASSERT_TRUE(e->drawing->mutexAddGuiTryLock());
    e->drawing->drawElement(top->addBox(9000, 0, 5000, 5000, 1));
    // The lock is given back before the wait, so the rendering is free to read the design.
    e->drawing->mutexAddUnlock();
    // The new box begins at x = 9000 and the step ends at 6000, so it appears as a second solid.
    serveUntil([&] { return shown() == 2; });
}

TEST_F(pictures, another_design_takes_the_view_away_but_not_a_model) {
    // A failed ASSERT leaves only this lambda, and the test goes on with the design still open.
    const auto open = [&] {
        ASSERT_TRUE(e->drawing->mutexChangeGuiTryLock());
        e->window->closeDesign();
        e->drawing->mutexChangeUnlock();
    };
    top->addCellref(step, QPoint(0, 0));
    render(QPoint(-1000, -1000), QPoint(9000, 9000));
    EXPECT_FALSE(view->picture().isNull());
    view->renderOff();
    open();
    EXPECT_TRUE(view->picture().isNull());
    EXPECT_TRUE(places(widget()->grab().toImage()).isEmpty());

    view->addTriangle({0, 0}, 0, {0, 9000}, 0, {9000, 0}, 0, 1);
    view->renderModel();
    open();
    EXPECT_FALSE(view->picture().isNull());
}

TEST_F(pictures, who_renders_no_selection_is_told) {
    view->renderSelect();
    EXPECT_EQ(e->window->statusBar()->currentMessage(), "Nothing selected!");
}

// The arrangement of the window before had the view open.
TEST_F(pictures, a_new_window_begins_without_an_empty_view) {
    setup::saveSettings(e->window);
    editor next;
    next.window->show();
    EXPECT_TRUE(widget()->isVisible());
    EXPECT_FALSE(next.window->findChild<widget3d*>()->isVisible());
    // The saved arrangement would otherwise outlast the test. The checks above are EXPECTs, so a
    // failed one doesn't keep this from being reached.
    QSettings().clear();
}

TEST_F(pictures, the_mouse_turns_moves_and_zooms) {
    top->addCellref(step, QPoint(0, 0));
    render(QPoint(-3000, -3000), QPoint(9000, 9000));
    widget3d* w = widget();
    const QPoint middle = w->rect().center();
    // Moves in five equal steps, so ways should be divisible by 5 to avoid rounding. The global
    // position stays at the middle throughout, which means the widget has to follow the local one.
    const auto drag = [&](Qt::MouseButton button, QPoint way) {
        QTest::mousePress(w, button, {}, middle);
        for (int i = 1; i <= 5; i++) {
            QMouseEvent move(QEvent::MouseMove, middle + way * i / 5, w->mapToGlobal(middle), button, button, {});
            QApplication::sendEvent(w, &move);
        }
        QTest::mouseRelease(w, button, {}, middle + way);
    };
    view->set3dPerspective(0, 0, 0);
    drag(Qt::LeftButton, QPoint(0, -50));
    // 50 pixels make 10 degrees, or 0.2 degrees a pixel. The angles are set to 0 before each drag
    // because a drag adds to them.
    EXPECT_NEAR(view->get3dAngleA(), 10, 1e-9);
    view->set3dPerspective(0, 0, 0);
    drag(Qt::LeftButton, QPoint(-50, 0));
    EXPECT_NEAR(view->get3dAngleB(), 10, 1e-9);
    EXPECT_NEAR(view->get3dAngleC(), 0, 1e-9);

    const QRect still = places(turned(0, 0, 0)).value(0);
    drag(Qt::RightButton, QPoint(30, 20));
    EXPECT_EQ(places(view->picture()).value(0), still.translated(30, 20));
    // Moves the solid back, so the zoom can be compared with still.
    drag(Qt::RightButton, QPoint(-30, -20));
    // Qt reports 120 for one notch of a usual wheel.
    const auto wheel = [&](int notches) {
        QWheelEvent turn(middle, w->mapToGlobal(middle), {}, QPoint(0, 120 * notches), {}, {}, Qt::NoScrollPhase,
                         false);
        QApplication::sendEvent(w, &turn);
    };
    wheel(1);
    const QRect large = places(view->picture()).value(0);
    EXPECT_NEAR(large.width(), still.width() * 1.5, 2);
    // The point under the mouse must stay where it is: an edge 100 pixels to its left moves to
    // 150.
    EXPECT_NEAR(middle.x() - large.x(), (middle.x() - still.x()) * 1.5, 2);
    EXPECT_NEAR(middle.y() - large.y(), (middle.y() - still.y()) * 1.5, 2);
    wheel(-1);
    EXPECT_EQ(places(view->picture()).value(0), still);

    // A right click without a movement opens the menu, while the same button moved the solid
    // above.
    QTest::mouseClick(w, Qt::RightButton, {}, middle);
    EXPECT_EQ(QApplication::activePopupWidget()->actions().size(), 5);
    QApplication::activePopupWidget()->close();
}

TEST_F(pictures, huge_arrays_are_shown_while_the_design_changes) {
    // These are 900 million steps, far too many to be drawn one by one.
    top->addCellrefArray(step, QPoint(0, 0), QPoint(8000, 8000), 30000, 30000);
    render(QPoint(0, 0), QPoint(80000, 80000));
    EXPECT_GT(solids(turned(30, 0, 0)).size(), 1);
    // Each round starts a rendering and at once asks for the lock to change the design, which must
    // be granted without waiting.
    for (int i = 0; i < 50; i++) {
        view->renderAll();
        ASSERT_TRUE(e->drawing->mutexChangeGuiTryLock());
        top->addBox(i, 0, 10, 10, 1);
        e->drawing->mutexChangeUnlock();
        QApplication::processEvents();
    }
}

TEST_F(pictures, turning_shows_something_also_deep_inside_a_large_design) {
    cell* full = e->drawing->addCell("full");
    for (int i = 0; i < 2000; i++) full->addBox(i * 7919 % 19000, i * 104729 % 19000, 300, 300, 1 + i % 2);
    // 140 by 140 cells with 2000 boxes each make 39.2 million boxes.
    top->addCellrefArray(full, QPoint(0, 0), QPoint(20000, 20000), 140, 140);
    render(QPoint(0, 0), QPoint(2800000, 2800000));
    widget3d* w = widget();
    const QPoint middle = w->rect().center();
    // One event of 21 notches. At 1.5 a notch this is nearly 5000 times closer, so about 560 units
    // of the 2800000 remain in sight.
    QWheelEvent closer(middle, w->mapToGlobal(middle), {}, QPoint(0, 120 * 21), {}, {}, Qt::NoScrollPhase, false);
    QApplication::sendEvent(w, &closer);
    turned(75, 0, 0);

    // Faster than any picture is made.
    QSet<QByteArray> seen;
    // The angle moves on with each check, so the view is never given time to rest. At least six
    // different images have to appear on the screen meanwhile; hashes in a set make repeated ones
    // count once.
    double angle = 75;
    serveUntil([&] {
        view->set3dPerspective(angle += 0.01, 0, 0);
        const QImage image = w->grab().toImage();
        seen << QCryptographicHash::hash(QByteArrayView(image.constBits(), image.sizeInBytes()),
                                         QCryptographicHash::Md5);
        return seen.size() > 5;
    });
}
