/*
 * Opens a small cell listing measured in lambda and compares the shapes of every cell with the
 * expected units, then the messages for its faulty entries. Writing the format has to fail.
 */
#include "formats/layerNames.h"
#include "formats/listing.h"
#include "setup/errorreport.h"

namespace {

// A lambda is 200 database units.
TEST(apFiles, cellsOnTheGridOfLambda) {
    design d;
    const numberedLayers named;
    // An A entry has a corner, then width and height: 1,2,3,4 runs from 200,400 to 800,1200. The 2
    // of half halves lambda to 100, and again and zero keep that. RIGHT and UP lengthen a wire by
    // 100 at both ends, right in small letters doesn't.
    const madeFile file("a.ap",
                        "V ignored\n"
                        "A 0,0,1,1\n"
                        "H top,a,b,1\n"
                        "R anything\n"
                        "A 1,2,3,4\n"
                        "S 0,0,10,0,4,*,RIGHT,metal\n"
                        "S 0,0,0,10,4,out,UP,5\n"
                        "S 0,0,10,0,4,*,right,5\n"
                        "V 3,4,via,in\n"
                        "H half,a,b,2\n"
                        "A 0,0,1,1\n"
                        "H again\n"
                        "A 0,0,1,1\n"
                        "H zero,,,0\n"
                        "A 0,0,1,1,\n"
                        "a 0,0,1,1\n"
                        "V 3,4,5,*");
    ASSERT_TRUE(d.openFile(file.path));
    EXPECT_EQ(d.listing(),
              "again:\n  box 0/0 0,100 100,0\n"
              "half:\n  box 0/0 0,100 100,0\n"
              "top:\n  box 0/0 200,1200 800,400\n  box 2/0 500,900 700,700\n  path 1/0 w800 c0 -100,0 2100,0\n"
              "  path 5/0 w800 c0 0,-100 0,2100\n  path 5/0 w800 c0 0,0 2000,0\n  text in 2/0 600,800\n  text out 5/0 "
              "0,2100\n"
              "zero:\n  box 5/0 200,500 400,300");
    for (const char* message : {"Invalid Header (A 0,0,1,1)", "3 Unknown entry", "not converted to the real layout",
                                "2 Add layer", "File is incomplete."})
        EXPECT_TRUE(errorreport::getLastReport().contains(message)) << message;
    EXPECT_FALSE(d.saveFile(madeFile("b.ap").path));
}

}  // namespace
