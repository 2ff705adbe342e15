#include "database/cell.h"
#include "design/layoutDesign.h"
#include "openaccess/oaAPI.h"

#include <gtest/gtest.h>

// A program tries one plug-in. Without it nothing is lost, and who chooses another one reads why that doesn't help yet.
TEST(oaPlugIn, WithoutOneTheUserIsToldWhatHelps) {
    if (oaAPI::isLoaded()) GTEST_SKIP();
    oaAPI::setPluginFilename("/missing.so");
    layoutDesign design;
    design.currentCell->cellName = "mine";
    design.setModifyChanged();
    EXPECT_FALSE(design.openView("lib1", "top", "razive"));
    EXPECT_FALSE(design.openFile("/lib1/top/razive/view.oa"));
    EXPECT_FALSE(design.saveFile("lib1.oa"));
    EXPECT_TRUE(design.findCell("mine") && design.modified());
    EXPECT_FALSE(oaAPI::loadError.contains("restart"));
    oaAPI::setPluginFilename("/other.so");
    EXPECT_FALSE(oaAPI::available());
    EXPECT_TRUE(oaAPI::loadError.contains("restart"));
    oaAPI::loadTry = false;  // so that other tests have theirs
}
