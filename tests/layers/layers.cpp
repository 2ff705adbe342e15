/*
 * Exercises the static layer table and what is derived from it: lookups by name and colour, the
 * colour words for painting, the map from file layers to table layers, and the technology levels.
 * The table outlives a test, so the fixture rebuilds it first. Colour words and file maps are made
 * by calls of their own, so a test changes layers, makes the derived table anew and then asks it.
 */
#include "layers/layers.h"

#include <map>

class Layers : public testing::Test {
 protected:
    void SetUp() override {
        for (int n = 0; n < layers::count; ++n) {
            layers::num[n] = layer();
            layers::num[n].mapToLayer = n;
        }
        // The constructor fills the static table with names and colours, so it has to follow the
        // loop, which would wipe them.
        layers();
        layers::displayedLayers = 256;
    }
};

TEST_F(Layers, StartWithNumbersAndColours) {
    EXPECT_EQ(layers::num[1023].name, "1023");
    EXPECT_EQ(layers::num[100].pen.color(), QColor(144, 188, 196));
}

TEST_F(Layers, NumbersOutsideTheTableChangeNothing) {
    for (int n : {-1, 1024, 32767}) {
        // A number outside the table yields a spare layer that can be written to, but the next
        // call shows it visible again.
        layers::getNum(n)->visible = false;
        EXPECT_TRUE(layers::getNum(n)->visible);
        EXPECT_TRUE(layers::at(n).visible);
        layers::technologyLayerAdd(n, 2);
        EXPECT_EQ(layers::technologyLayerConductorSize(n), -1);
    }
    EXPECT_EQ(layers::maxLevel(), -1);
}

TEST_F(Layers, NamePrefersEnabledLayers) {
    layers::num[7].name = layers::num[20].name = "metal";
    EXPECT_EQ(layers::findLayer("metal"), 7);
    layers::num[7].disable();
    EXPECT_EQ(layers::findLayer("metal"), 20);
    layers::num[20].disable();
    EXPECT_EQ(layers::findLayer("metal"), 20);
    EXPECT_EQ(layers::findLayer("Metal"), -1);
}

TEST_F(Layers, NearestColour) {
    EXPECT_EQ(layers::bestColor(QColor(4, 7, 25)), 1);
    layers::num[300].setColor(9, 201, 3);
    EXPECT_EQ(layers::bestColor(layers::num[300].pen.color()), 300);
    // This search ends below displayedLayers, here 256, so layer 300 can't be the answer despite
    // its exact colour.
    EXPECT_LT(layers::bestColorUsed(layers::num[300].pen.color()), 256);
    layers::displayedLayers = 0;
    EXPECT_EQ(layers::bestColorUsed(QColor(4, 7, 25)), 0);
    layers::disableAllLayer();
    EXPECT_EQ(layers::bestColor(QColor(4, 7, 25)), 0);
}

// The painters keep the larger word: a higher layer has to win whatever the levels are.
TEST_F(Layers, HigherLevelsPaintAbove) {
    layers::calLayerColor();
    // The top byte is the height, 0xfe; below it come red 4, green 7 and blue 25.
    EXPECT_EQ(layers::layerColor[1], 0xfe040719u);
    const std::vector<std::vector<int>> stacks = {
        {0, 1}, {0, 100, 126}, {-5, 0, 60}, {0, 400, 20000, 2000000000}, {-2000000000, 0, 2000000000}};
    for (const auto& levels : stacks) {
        layers::reset3dView();
        for (size_t i = 0; i < levels.size(); ++i) layers::num[10 + i].level3d = levels[i];
        layers::calLayerColor();
        layers::calLayerColorSurroundView();
        for (const std::uint32_t* table : {layers::layerColor.begin(), layers::layerColorSurroundView.begin()}) {
            EXPECT_GT(table[10] >> 24, 0u);
            for (size_t i = 1; i < levels.size(); ++i) {
                // Neighbours less than a 200th of the whole span apart may share a height byte;
                // others must differ. In {0, 100, 126} the gap of 26 gives 5200, which isn't below
                // 126, so the bytes must differ. The sums need double, because the span from
                // -2000000000 to 2000000000 overflows int.
                const bool close = (levels[i] - double(levels[i - 1])) * 200 < levels.back() - double(levels[0]);
                EXPECT_GE(table[10 + i] >> 24, (table[9 + i] >> 24) + !close) << levels[i];
            }
        }
    }
}

TEST_F(Layers, FixedFileMap) {
    layers::generateLayerMap();
    EXPECT_EQ(layers::mapLayer(5, 7), 5);
    EXPECT_EQ(layers::mapLayer(1023, 255), 1023);
    EXPECT_EQ(layers::mapLayer(-1, 0), 0);
    EXPECT_EQ(layers::mapLayer(0, -3), 0);
    EXPECT_EQ(layers::mapLayer(4, 300), 4);

    const auto feed = [](int n, int file, int datatype) {
        layers::num[n].mapToLayer = file;
        layers::num[n].mapToDatatype = datatype;
    };
    feed(10, 5, 7);
    // Datatype -1 takes what no exact pair claims: (5, 7) goes to 10, but (5, 8) to 20.
    feed(20, 5, -1);
    feed(30, 2000, -1);
    layers::generateLayerMap();
    EXPECT_EQ(layers::mapLayer(5, 7), 10);
    EXPECT_EQ(layers::mapLayer(5, 8), 20);
    EXPECT_EQ(layers::mapLayer(2000, 1), 30);
}

TEST_F(Layers, AutomaticFileMapKeepsPairsApart) {
    layers::generateLayerAutoMap(nullptr);
    EXPECT_EQ(layers::mapLayer(100, 0), 1);
    EXPECT_EQ(layers::num[1].name, "100/0");
    EXPECT_EQ(layers::mapLayer(100, 0), 1);
    EXPECT_EQ(layers::mapLayer(100, 1), 2);
    // File layer 2000 is beyond the table and gets the last layer for both datatypes, without a
    // new name.
    EXPECT_EQ(layers::mapLayer(2000, 3), 1023);
    EXPECT_EQ(layers::mapLayer(2000, 9), 1023);
    EXPECT_EQ(layers::num[1023].name, "1023");

    // A second file: the record that still names file layer 2000 takes it again, and nothing else may land there.
    layers::generateLayerAutoMap(nullptr);
    EXPECT_EQ(layers::mapLayer(2000, 3), 1023);
    EXPECT_NE(layers::mapLayer(3000, 0), 1023);
}

TEST_F(Layers, FullAutomaticMapFallsBackToLayerZero) {
    layers::generateLayerAutoMap(nullptr);
    std::map<int, int> uses;
    for (int i = 0; i < 1100; ++i) ++uses[layers::mapLayer(i / 200, i % 200)];
    EXPECT_EQ(uses.size(), 1023u);
    // 1022 pairs get a layer of their own; the remaining 78 end on layer 0.
    EXPECT_EQ(uses[0], 1100 - 1022);
}

static void addLayer(int n, int type, int level) {
    // The type goes first, since it brings the parameter list in which index 0 is the level.
    layers::technologyLayerAdd(n, type);
    layers::technologyLayerSetParameter(n, 0, level);
}

TEST_F(Layers, Levels) {
    EXPECT_EQ(layers::findLevel(0), -1);
    EXPECT_TRUE(layers::viaLevels().isEmpty());
    addLayer(5, 2, 0);
    addLayer(9, 2, 2);
    EXPECT_EQ(layers::findLevel(1), -1);
    // A via at level -2 is global: it answers for level 1 between the conductors until layer 7 is
    // put there.
    addLayer(30, 1, -2);
    EXPECT_EQ(layers::findLevel(1), 30);
    EXPECT_EQ(layers::findLevel(-2), 30);
    EXPECT_EQ(layers::viaLevels(), QList<int>{1});
    EXPECT_EQ(layers::conductorLayers(), QList<int>({9, 5}));
    EXPECT_EQ(layers::maxLevel(), 2);
    EXPECT_EQ(layers::technologyLayerConductorSpaceing(5), 1000);
    EXPECT_EQ(layers::technologyLayerConductorSpaceing(30), -1);
    addLayer(7, 1, 1);
    EXPECT_EQ(layers::findLevel(1), 7);
}

TEST_F(Layers, LevelsLoseTheirGaps) {
    // Without a global via the levels close up: 0, 4, 4 become 0, 1, 2, and on a tie the higher
    // layer number goes lower. With one, the gap between 0 and 4 keeps a free level for it, which
    // gives 0, 2, 3. Level 2000 is left as it is.
    struct {
        std::vector<std::pair<int, int>> before, after;
        bool globalVia;
    } const cases[] = {
        {{{3, 0}, {8, 4}, {9, 4}}, {{3, 0}, {9, 1}, {8, 2}}, false},
        {{{3, 0}, {8, 4}, {9, 4}}, {{3, 0}, {9, 2}, {8, 3}}, true},
        {{{4, 2}, {5, 6}}, {{4, 0}, {5, 2}}, true},
        {{{4, 2}, {5, 2000}}, {{4, 0}, {5, 2000}}, true},
    };
    for (const auto& c : cases) {
        layers::technologyLayerRemoveAll();
        if (c.globalVia) addLayer(30, 1, -2);
        for (auto [n, level] : c.before) addLayer(n, 2, level);
        layers::checkLayer();
        for (auto [n, level] : c.after) EXPECT_EQ(layers::num[n].getTypeParameter(0), level) << n;
        EXPECT_EQ(layers::globalVia(), c.globalVia ? 30 : -1);
    }
}

TEST_F(Layers, LevelsFollowTheHeights) {
    struct {
        int upper, upperLevel;
        bool globalVia;
    } const cases[] = {{200, 1, false}, {200, 2, true}, {105, 1, true}};
    for (const auto& c : cases) {
        layers::technologyLayerRemoveAll();
        addLayer(1, 2, 9);
        addLayer(2, 2, 3);
        layers::num[1].set3dView(0, 100);
        // Layer 1 ends at 100 and the via fills 100 to 200. An upper conductor at 200 leaves the
        // via a level, one at 105 doesn't.
        layers::num[2].set3dView(c.upper, 100);
        layers::num[30].set3dView(100, 100);
        if (c.globalVia) addLayer(30, 1, -2);
        layers::technologyLevelFrom3d();
        EXPECT_EQ(layers::num[1].getTypeParameter(0), 0);
        EXPECT_EQ(layers::num[2].getTypeParameter(0), c.upperLevel) << c.upper;
    }
}

// The contact lands on the diffusion, too, and so begins below poly.
TEST_F(Layers, AViaComesBelowTheConductorThatItReaches) {
    enum { metal = 1, poly, contact, metal2, via };
    const struct {
        int layer, from, to, level;
    } stack[] = {{poly, 300, 700, 0},
                 {contact, 200, 1400, 1},
                 {metal, 1400, 2000, 2},
                 {via, 1900, 2500, 3},
                 {metal2, 2400, 3000, 4}};
    for (const auto& s : stack) addLayer(s.layer, s.layer == contact || s.layer == via ? 1 : 2, 0);
    // Divided by 100, the contact runs from 2 to 14 and poly from 3 to 7. The order must hold at
    // both scales, even where overlaps shrink to 1.
    for (const int unit : {1, 100}) {
        for (const auto& s : stack) layers::num[s.layer].set3dView(s.from / unit, (s.to - s.from) / unit);
        layers::technologyLevelFrom3d();
        for (const auto& s : stack) EXPECT_EQ(layers::num[s.layer].getTypeParameter(0), s.level) << s.layer;
    }
}
