/*
 * Reads small pictures into a design and paints a design into a picture, under settings that are
 * global. Read by colour, a picture gets a layer for each colour, from 128 on by default; read by
 * brightness, its pixels become squares on the active layer. The fixture makes pictures from rows
 * of letters and lists what they turn into. Its destructor puts layers and settings back, so that
 * a test may change them without touching the next. Rows of pixels run downwards, so the shapes
 * read have negative y.
 */
#include "formats/graphics/pixel.h"

#include "database/cellref.h"
#include "formats/layerNames.h"
#include "formats/listing.h"
#include "setup/errorreport.h"
#include "setup/notice.h"

#include <QBuffer>
#include <QImage>

namespace {

struct pictures : testing::Test {
    QTemporaryDir folder;
    design d;
    const numberedLayers named;
    // Copied after named is constructed and put back before named is destroyed, as the body of a
    // destructor runs ahead of those of the members. Keep this order when members are added.
    QList<layer> before{std::begin(layers::num), std::end(layers::num)};
    ~pictures() override {
        std::copy(before.begin(), before.end(), std::begin(layers::num));
        setup::pixelLayerMap = 128;
        setup::pixelResolution = 0;
        setup::pixelMethod = 0;
        setup::pixelSteps = 5;
        setup::pixelInvert = false;
    }

    // One letter for each pixel: red, green, white, and black, which is the background.
    QString made(const QStringList& rows) {
        // The first row gives the width, so no row may be shorter than it.
        QImage image(int(rows[0].size()), int(rows.size()), QImage::Format_RGB32);
        for (int y = 0; y < image.height(); ++y)
            for (int x = 0; x < image.width(); ++x) {
                const QChar c = rows[y][x];
                image.setPixel(x, y,
                               c == 'r'   ? qRgb(255, 0, 0)
                               : c == 'g' ? qRgb(0, 255, 0)
                               : c == 'w' ? qRgb(255, 255, 255)
                                          : 0);
            }
        // The cell is named up to the first dot, hence the a in the listings. A further call
        // overwrites the picture.
        const QString name = folder.filePath("a.b.png");
        EXPECT_TRUE(image.save(name));
        return name;
    }
    QString holds(const QStringList& rows) {
        EXPECT_TRUE(d.openFile(made(rows)));
        return d.listing().replace("\n  ", " | ");
    }
    static bool reported(const QString& text) { return errorreport::getLastReport().contains(text); }
};

TEST_F(pictures, colorsAreLayers) {
    EXPECT_EQ(holds({"rrr", "rrr"}), "a: | box 128/0 0,0 3000,-2000");
    EXPECT_EQ(layers::num[128].pen.color(), QColor(255, 0, 0));
    // Red comes first and has layer 128, green gets 129, and black leaves no shape. The left
    // column is joined to one box three pixels high; the red pixel beside it stays a box of its
    // own.
    EXPECT_EQ(holds({"r..", "r..", "rrg"}),
              "a: | box 128/0 0,0 1000,-3000 | box 128/0 1000,-2000 2000,-3000 | box 129/0 2000,-2000 3000,-3000");
    EXPECT_EQ(holds({"rrr", "r..", "r.."}), "a: | box 128/0 0,-1000 1000,-3000 | box 128/0 0,0 3000,-1000");
    // 1e9 pixels in a metre make a pixel one unit of 1 nm, while the 0 used so far gives 1000
    // units.
    setup::pixelResolution = 1000000000;
    EXPECT_EQ(holds({"r"}), "a: | box 128/0 0,0 1,-1");
    // the open design keeps its layers
    d.deleteAllCell();
    d.currentCell = d.addCell("open");
    d.currentCell->addBox(0, 0, 1, 1, 128);
    EXPECT_TRUE(d.importFile(made({"r"})));
    EXPECT_EQ(d.listing(), "a:\n  box 129/0 0,0 1,-1\nopen:\n  box 128/0 0,1 1,0");
    for (int start : {-1, 1024}) {  // the nearest colours of the table
        setup::pixelLayerMap = start;
        for (layer& l : layers::num) l.setColor(0, 0, 0);
        // With the other layers black, this one is the nearest to pure red, though not equal to
        // it.
        layers::num[7].setColor(250, 0, 0);
        EXPECT_EQ(holds({"r"}), "a: | box 7/0 0,0 1,-1");
    }
}

// Each of two pictures in one design keeps its layers, also when it has a colour more than before.
TEST_F(pictures, anUpdateKeepsTheLayers) {
    const auto made = [this](const char* name, const QStringList& rows) {
        const QString file = folder.filePath(QString(name) + ".png");
        // QFile::rename does not replace a file that is there, so the older picture has to go
        // first.
        QFile::remove(file);
        EXPECT_TRUE(QFile::rename(this->made(rows), file));
        return file;
    };
    const auto layersOf = [this](const char* name) {
        QBitArray used(layers::count);
        d.findCell(name)->useLayer(&used);
        QStringList all;
        for (int n = 0; n < used.size(); ++n)
            if (used[n]) all << QString::number(n) + layers::num[n].pen.color().name();
        return all.join(' ');
    };
    d.box();
    for (const char* name : {"one", "two"}) EXPECT_TRUE(d.importFile(made(name, {"rg"})));
    const QString one = "128#ff0000 129#00ff00", two = "130#ff0000 131#00ff00";
    // In gr the colours come in the other order, yet they have to stay where they are: the colour
    // decides about the layer, not its place in the picture.
    for (const char* rows : {"rg", "gr"}) {
        for (const char* name : {"one", "two"}) EXPECT_TRUE(d.updateFile(made(name, {rows})));
        EXPECT_EQ(layersOf("one"), one);
        EXPECT_EQ(layersOf("two"), two);
    }
    // White comes first in the picture but is new to the cell. As both cells together hold 128 to
    // 131, it gets 132 here and 133 in the other cell.
    EXPECT_TRUE(d.updateFile(made("one", {"wrg"})));
    EXPECT_TRUE(d.updateFile(made("two", {"wrg"})));
    EXPECT_EQ(layersOf("one"), one + " 132#ffffff");
    EXPECT_EQ(layersOf("two"), two + " 133#ffffff");
    layers::num[128].setColor(0, 0, 255);  // by the user
    EXPECT_TRUE(d.updateFile(made("one", {"rg"})));
    // Layer 128 is red again although it was blue before the update, and 132 is no longer used.
    EXPECT_EQ(layersOf("one"), one);
}

TEST_F(pictures, brightnessIsTheSizeOfSquares) {
    setup::pixelMethod = 1;
    d.activeLayer = 3;
    EXPECT_EQ(holds({"w."}), "a: | box 3/0 0,0 1000,-1000");
    setup::pixelInvert = true;
    EXPECT_EQ(holds({"w."}), "a: | box 3/0 1000,0 2000,-1000");
    // The inversion is still on, so the second pixel gives the square, now from 2 to 4.
    setup::pixelResolution = 500000000;  // two units a pixel
    EXPECT_EQ(holds({"w."}), "a: | box 3/0 2,0 4,-2");
}

TEST_F(pictures, oneWithoutShapesSaysWhy) {
    QImage logo(4, 4, QImage::Format_ARGB32);
    logo.fill(Qt::transparent);
    logo.setPixelColor(1, 1, Qt::black);
    const QString name = folder.filePath("logo.png");
    ASSERT_TRUE(logo.save(name));
    // The one opaque pixel is black. By colour it counts as background, by brightness it is too
    // dark for a square; only the inverted picture gives shapes, and then there may be no notice.
    const std::tuple<int, bool, const char*> cases[] = {
        {0, false, "the background colour of the canvas"}, {1, false, "too dark"}, {1, true, ""}};
    for (const auto& [method, inverts, reason] : cases) {
        setup::pixelMethod = method;
        setup::pixelInvert = inverts;
        EXPECT_TRUE(d.openFile(name));
        EXPECT_EQ(lastNotice().isEmpty(), !*reason);
        EXPECT_TRUE(lastNotice().contains(reason)) << reason;
    }
}

TEST_F(pictures, whatIsNoneFails) {
    d.currentCell->addBox(0, 0, 5, 5, 1);
    const QString before = d.listing();
    const QString name = made({"rrrrrrrr"});
    QFile file(name);
    ASSERT_TRUE(file.open(QIODevice::ReadWrite));
    // A PNG starts with 8 bytes of signature and 25 of header, so 40 bytes leave the size readable
    // and the pixels missing.
    file.resize(40);
    file.close();
    EXPECT_FALSE(d.importFile(name));
    EXPECT_EQ(d.listing(), before);
    // At one pixel a metre, 8 pixels are 8e9 nm wide, more than the 2147483647 an int holds.
    setup::pixelResolution = 1;
    EXPECT_FALSE(d.importFile(made({"rrrrrrrr"})));
    EXPECT_TRUE(reported("larger than a layout"));
}

TEST_F(pictures, cutFilesFail) {
    QImage whole(40, 40, QImage::Format_RGB32);
    whole.fill(Qt::red);
    for (const char* format : {"png", "jpg", "bmp", "xbm", "ppm", "tif"}) {
        QBuffer bytes;
        ASSERT_TRUE(whole.save(&bytes, format));
        // The name ends in png whatever the format is, so the reader has to go by the content.
        EXPECT_TRUE(d.openFile(madeFile("a.png", bytes.data()).path)) << format;
        EXPECT_FALSE(d.openFile(madeFile("a.png", bytes.data().chopped(40)).path)) << format;
    }
}

// As large as they have to be, and no larger.
TEST_F(pictures, showAllLetters) {
    layers::num[5].enable();
    layers::num[5].setColor(255, 0, 0);
    layers::num[6].visible = false;
    const QString name = folder.filePath("out.png");
    const auto picture = [&] {
        EXPECT_TRUE(d.saveFile(name));
        return QImage(name);
    };
    // Letters that are cut off reach the border.
    const auto isCut = [](const QImage& image) {
        bool isPainted = false;
        const auto look = [&](int x, int y) { isPainted |= image.pixelColor(x, y) != setup::backgroundColor; };
        for (int x = 0; x < image.width(); ++x) look(x, 0), look(x, image.height() - 1);
        for (int y = 0; y < image.height(); ++y) look(0, y), look(image.width() - 1, y);
        return isPainted;
    };
    cell* const c = d.currentCell;
    c->addBox(0, 0, 100000, 50000, 5);
    const auto add = [](cell* to, QPoint p, int width) {
        element* const text = to->addText(5, p, "Test chip");
        text->setWidth(width);
        return text;
    };
    add(c, {30000, 30000}, 6000);
    add(c, {1000, 50000}, 6000);                          // hangs at the upper side
    add(c, {99500, 2000}, 6000)->setPresentation(2 | 8);  // ends and stands near a corner
    add(c, {90000, 40000}, 60000)->layerNum = 6;
    // At 1000 units a pixel the box takes 100 by 50 pixels, and 12 are added both ways. The large
    // text on layer 6 is hidden and must not count.
    EXPECT_EQ(picture().size(), QSize(112, 62)) << "all letters that show are inside";

    cell* const placed = d.addCell("placed");
    d.currentCell = c;
    placed->addBox(0, 0, 1000, 1000, 5);
    add(placed, {0, 0}, 0);  // a label: as large at every scale
    // The entries add to the same cell one after the other, so a later picture also holds the
    // earlier texts.
    const std::pair<const char*, std::function<void()>> texts[] = {
        {"below",
         [&] {
             add(c, {0, -2000}, 6000);
         }},
        {"turned",
         [&] {
             add(c, {0, 50000}, 6000)->rotate(120);
         }},
        {"placed",
         [&] {
             c->addCellref(placed, {99000, 0})->scale(3);
         }},
    };
    for (const auto& [about, addText] : texts) {
        addText();
        const QImage image = picture();
        EXPECT_FALSE(isCut(image)) << about;
        EXPECT_LT(image.height(), 130) << about;
    }
}

TEST_F(pictures, theCellIsPainted) {
    layers::num[5].enable();
    layers::num[5].setColor(255, 0, 0);
    const QString name = folder.filePath("out.png");
    EXPECT_FALSE(d.saveFile(name));
    EXPECT_TRUE(reported("The current cell is empty."));
    d.currentCell->addBox(0, 0, 100000, 50000, 5);
    d.setModifyChanged();
    ASSERT_TRUE(d.saveFile(name));
    // A picture does not count as saving the design, which stays modified.
    EXPECT_TRUE(d.modified());
    QImage image(name);
    EXPECT_EQ(image.size(), QSize(112, 62));
    EXPECT_EQ(image.pixelColor(5, 30), QColor(255, 0, 0));
    EXPECT_EQ(image.pixelColor(4, 30), setup::backgroundColor);
    EXPECT_EQ(image.pixelColor(50, 55), QColor(255, 0, 0));
    EXPECT_EQ(image.pixelColor(50, 57), setup::backgroundColor);
    // Now a pixel is 500 units, so the box takes 200 by 100, while the margin stays at 12 pixels.
    setup::pixelResolution = 2000000;
    ASSERT_TRUE(d.saveFile(name));
    image.load(name);
    EXPECT_EQ(image.size(), QSize(212, 112));
    EXPECT_EQ(image.dotsPerMeterX(), 2000000);
    // At one unit a pixel, this box would need 2e9 pixels on a side.
    d.currentCell->addBox(0, 0, 2000000000, 2000000000, 5);
    setup::pixelResolution = 1000000000;
    EXPECT_FALSE(d.saveFile(name));
    EXPECT_TRUE(reported("Set a lower resolution."));
}

}  // namespace
