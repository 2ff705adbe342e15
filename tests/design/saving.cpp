#include "database/cell.h"
#include "design/layoutDesign.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

// The user may go on drawing while a save runs: what comes meanwhile isn't in the file.
TEST(saving, leavesADesignModifiedThatChangedMeanwhile) {
    struct drawnOn : layoutDesign {
        bool busy = false;
        void tell(const QString&) override {  // the writer reports its progress
            if (busy) setModifyAdded();
        }
    } design;
    for (int i = 0; i < 5000; ++i) design.currentCell->addBox(i, 0, 10, 10, 1);
    QTemporaryDir folder;
    for (bool busy : {false, true}) {
        design.setModifyAdded();
        design.busy = busy;
        ASSERT_TRUE(design.saveFile(folder.filePath("a.gds")));
        EXPECT_EQ(design.modified(), busy);
    }
}
