#include "database/polygon.h"
#include "formats/listing.h"

namespace {

// Other programs fill what the outline of a mask file goes round twice. Elsewhere it is a hole.
TEST(outlines, areReadAsTheirFormatMeansThem) {
    const pointArray frame{{0, 0},       {10000, 0},   {10000, 10000}, {0, 10000},   {0, 0}, {1000, 1000},
                           {9000, 1000}, {9000, 9000}, {1000, 9000},   {1000, 1000}, {0, 0}};
    for (const auto& [name, area] : {std::pair("a.gds", 100e6), {"a.oas", 100e6}, {"a.cif", 100e6}, {"a.dxf", 36e6}}) {
        const madeFile file(name);
        design d, again;
        d.currentCell->addElement(new polygon(storedPoints(frame), short(1), short(0)));
        ASSERT_TRUE(d.saveFile(file.path)) << name;
        ASSERT_TRUE(again.openFile(file.path)) << name;
        EXPECT_EQ(again.currentCell->firstElement->thisElement->areaSelected(), area) << name;
    }
}

}  // namespace
