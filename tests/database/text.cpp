/*
 * Checks how a text turns, scales, mirrors and has its string replaced.
 */
#include "database/shapes.h"

TEST(text, turnsAndScalesAboutItsPoint) {
    txt t(3, {-3, 5}, "a");
    t.rotate(90);
    EXPECT_EQ(t.trans->angle, 90);
    t.resize(0.5);
    // Half of (-3, 5) is (-1.5, 2.5), and both halves round upwards.
    EXPECT_EQ(t.pos, QPoint(-1, 3));
    EXPECT_EQ(t.trans->magnification, 0.5);
    txt mirrored(3, {0, 0}, "a");
    mirrored.setMirrorx();
    mirrored.rotate(90);
    // Mirrored, a turn by 90 counts backwards: 360 - 90.
    EXPECT_EQ(mirrored.trans->angle, 270);
    mirrored.trans.edit().magnification = -0.0;
    mirrored.clean();
    EXPECT_EQ(mirrored.trans->magnification, 1);
}

TEST(text, isReplacedAsAWhole) {
    txt t(3, {0, 0}, "a");
    EXPECT_FALSE(t.replaceText("A", "B"));
    EXPECT_TRUE(t.replaceText("a", ""));
    EXPECT_FALSE(t.correct());
}
