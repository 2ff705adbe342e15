/*
 * Loads layer descriptions from XML properties, a technology file and a layer definition file, and
 * checks what they leave in the global table layers::num. Tests write their text into a folder,
 * load it and compare numbers, names, colours and heights. As the table outlives a test, the
 * fixture copies it at the start and puts it back at the end.
 */
#include "fileio/tolvaneTech.h"
#include "formats/mask/inductEx.h"
#include "layers/layers.h"
#include "setup/setup.h"
#include "temporaryFile.h"

#include <QScopedValueRollback>

namespace {

// The layer table, put back behind the test.
struct layerSettings : testing::Test {
    testFolder folder;
    // Copied before the test body runs, so tests can also compare with it to see that a name was
    // kept.
    const std::vector<layer> kept{std::begin(layers::num), std::end(layers::num)};
    ~layerSettings() override { std::copy(kept.begin(), kept.end(), std::begin(layers::num)); }

    static QList<int> enabled() {
        QList<int> list;
        for (int n = 0; n < layers::count; ++n)
            if (layers::num[n].visible && layers::num[n].enabled) list << n;
        return list;
    }
};

}  // namespace

TEST_F(layerSettings, xmlProperties) {
    const auto block = [](const QByteArray& source, const QByteArray& rest) {
        return "<properties><source>" + source + "</source>" + rest + "</properties>";
    };
    // Neither a file without a usable entry nor a missing one may switch anything off, so all
    // layers stay enabled.
    const QString unusable =
        folder.write("a.lyp", "<layer-properties>" + block("0/0", "") + block("1024/0", "") + block("7", ""));
    tolvaneTech::kload(unusable);
    tolvaneTech::kload(folder.path("missing.lyp"));
    EXPECT_EQ(enabled().size(), layers::count);
    // One good entry switches off the layers that are not listed. The root closes before 8/0, so
    // that entry counts for nothing. Of x@metal1 the part behind the @ is the name; plain has no @
    // and leaves the name of layer 6.
    tolvaneTech::kload(folder.write(
        "b.lyp", "<layer-properties>" +
                     block("5/0@1",
                           "<name>x@metal1</name><visible>true</visible><fill-color>#ff8000</fill-color>"
                           "<dither-pattern>I7</dither-pattern>") +
                     block("6/0", "<name>plain</name><visible>false</visible><dither-pattern>I40</dither-pattern>") +
                     "</layer-properties>" + block("8/0", "<visible>true</visible>")));
    EXPECT_EQ(enabled(), QList<int>({5}));
    EXPECT_EQ(layers::num[5].getName(), "metal1");
    EXPECT_EQ(layers::num[5].pen.color(), QColor(255, 128, 0));
    EXPECT_EQ(layers::num[5].style, 7);
    EXPECT_EQ(layers::num[6].getName(), kept[6].name);
}

// Where layers have numbers of their own in files, the colours follow these.
TEST_F(layerSettings, xmlPropertiesOfMappedLayers) {
    const QScopedValueRollback mapping(setup::gdsMapLayer, true);
    const auto map = [](int n, int layer, int datatype) {
        layers::num[n].mapToLayer = layer;
        layers::num[n].mapToDatatype = datatype;
    };
    // The pair 68/20 belongs to layer 1. The -1 stands for any datatype, so 67/20 ends up on layer
    // 700.
    map(1, 68, 20);
    map(2, 68, 16);
    map(700, 67, -1);
    QByteArray text = "<layer-properties>";
    for (const char* numbers : {"68/16", "68/20", "67/20", "68/5", "*/*"})
        text += QByteArray("<properties><source>") + numbers + "@1</source><name>n" + numbers[1] + numbers[3] +
                "</name><visible>true</visible></properties>";
    // Puts 68/5 into a group whose own source is a wildcard. No mapping has this pair, so its
    // layer number 68 is used as it is.
    text.replace("<source>68/5", "<source>*/*@*</source><group-members><source>68/5");
    tolvaneTech::kload(folder.write("a.lyp", text));
    EXPECT_EQ(enabled(), QList<int>({1, 2, 68, 700}));
    EXPECT_EQ(layers::num[1].getName(), "n82");
    EXPECT_EQ(layers::num[2].getName(), "n81");
    EXPECT_EQ(layers::num[700].getName(), kept[700].name) << "a name without an @ may belong to another datatype";
}

TEST_F(layerSettings, technologyFile) {
    // Lengths in microns come out in thousandths: 0.5 gives 500, while 0.0005 is rounded up to 1.
    // For via1 the enclosure by metal2, 200, stands before that by metal1, 100. The entries with
    // 1024 and with three words enable nothing.
    const QByteArray text =
        "; ( a comment\nlayerMapping(\r\n ( metal1 10 )\r\n ( via1 11 )\n( metal2 12 )\n( via2 13 )\n( metal3 14 )\n"
        "( off 1024 )\n ( three 1 2 )\n)\nviewTypeUnits(\n( maskRazive micron 1000 )\n)\n"
        "viaLayers(\n( metal2 via2 metal3 )\n( metal1 via1 metal2 )\n)\n"
        "spacingRules(\n( minWidth metal1 0.5 )\n( minWidth via1 0.0005 )\n( minSpacing metal1 0.7 )\n"
        "( minSpacing via1 0.9 )\n( minArea metal1 3 )\n)\n"
        "orderedSpacingRules(\n( minEnclosure metal1 via1 0.1 )\n( minEnclosure metal2 via1 0.2 )\n)\n";
    tolvaneTech::load(folder.write("Tolvane.tech", text));
    EXPECT_EQ(enabled(), QList<int>({10, 11, 12, 13, 14}));
    EXPECT_EQ(layers::num[10].typeParameters, QList<int>({0, 500, 700}));
    EXPECT_EQ(layers::num[11].typeParameters, QList<int>({1, 1, 200, 100, 900, 0}));
    EXPECT_EQ(layers::num[14].level3d, 400);
    EXPECT_EQ(layers::num[14].thickness3d, 100);
    EXPECT_EQ(layers::num[9].getName(), "layer 9");
}

TEST_F(layerSettings, layerDefinitions) {
    const QByteArray text =
        "*comment\n$Parameters\nUnits = 1e-6\n$End\n$Layer\nNumber = 5\r\nName = M1\r\nThickness=0.35\nBias= 1\n"
        "Colour = 3\nNumber = 1024\nName = lost\n Name = indented\n$End\nName = outside\n";
    // Thickness 0.35 in units of 1e-6 becomes 350 of 1e-9. The names after number 1024 and outside
    // the block must not reach layer 5.
    inductEx::kload(folder.write("x.ldf", text), 1e-9);
    EXPECT_EQ(enabled(), QList<int>({5}));
    EXPECT_EQ(layers::num[5].getName(), "M1");
    EXPECT_EQ(layers::num[5].thickness3d, 350);
    EXPECT_EQ(layers::num[5].level3d, 1000);
    EXPECT_EQ(layers::num[5].pen.color(), QColor(0, 255, 0));
    inductEx::kload(folder.path("missing.ldf"), 1e-9);
    EXPECT_EQ(enabled(), QList<int>({5}));
}
