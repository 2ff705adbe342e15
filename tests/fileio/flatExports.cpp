/*
 * Checks exports that have to write every shape singly, on a design that multiplies one box to
 * 10^20 through nested references. Whether the save is refused or ended by the user, it has to
 * fail and leave the folder empty.
 */
#include "database/cell.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "endedWork.h"
#include "setup/errorreport.h"
#include "temporaryFile.h"

// A file of a few hundred bytes can place more shapes than any disk holds.
class flatExport : public testing::Test {
 protected:
    flatExport() {
        cell* c = design.addCell("bit");
        c->addBox(0, 0, 5, 5, 1);
        // Each level places the one below ten times, so twenty levels make 10^20 boxes, more than
        // a 64-bit count can hold.
        for (int level = 0; level < 20; level++) {
            cell* const next = design.addCell("level" + QString::number(level));
            for (int i = 0; i < 10; i++) next->addCellref(c, QPoint(10 * i, level));
            c = next;
        }
        design.currentCell = c;
    }

    const testFolder folder;
    layoutDesign design;
};

TEST_F(flatExport, isRefusedWithMoreShapesThanTheMemoryHolds) {
    for (const char* name : {"a.gbr", "a.dc2", "a.pat"}) {
        EXPECT_FALSE(design.saveFile(folder.path(name))) << name;
        EXPECT_TRUE(errorreport::getLastReport().contains("too many shapes")) << name;
    }
    EXPECT_EQ(folder.files(), QStringList());
}

TEST_F(flatExport, asAPictureEndsWhenTheUserAborts) {
    const endedWork save;
    EXPECT_FALSE(design.saveFile(folder.path("a.png")));
    EXPECT_EQ(folder.files(), QStringList());
}
