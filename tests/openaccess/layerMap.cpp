/*
 * Checks how the text of a layer map sets up the global table of layers. load() writes the text to
 * a temporary file and hands it to oaAPI::loadLayerMap(). shown() turns one layer into a line that
 * is easy to compare.
 */
#include "app/project.h"
#include "layers/layers.h"
#include "openaccess/oaAPI.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <gtest/gtest.h>

#include <QTemporaryFile>

namespace {

void load(const QByteArray& text) {
    QTemporaryFile file;
    // Flushed, as the map is read through the file's name while this object still has it open.
    ASSERT_TRUE(file.open() && file.write(text) == text.size() && file.flush());
    oaAPI::loadLayerMap(file.fileName());
}

// Name, colour, and the technology parameters of a conductor or a via.
QString shown(int number) {
    const layer& l = layers::num[number];
    QString text = l.getName() + QString(" %1,%2,%3").arg(l.red()).arg(l.green()).arg(l.blue());
    if (l.type == layerTypesType::none) return text;
    text += l.type == layerTypesType::via ? " via" : " conductor";
    for (const int value : l.typeParameters) text += ' ' + QString::number(value);
    return text;
}

}  // namespace

TEST(layerMap, NamesGiveLayersTheirLooksAndPlaces) {
    textEdit* const reports = project::getOpenNotewerk();
    setup::gdsMapLayer = true;
    // The two pin lines of layer 30 stand before and after metal1 and must not take its place.
    load(
        "# name purpose number datatype\r\n"
        "NWELL drawing 1 0\n  poly\tdrawing  10 0\nm1 pin 30 2\nmetal1 drawing 30 0\nmetal1x pin 30 2\n"
        "via1 drawing 40 0\nmetal2 drawing 50 0\nremark drawing 60 0 here\nzero drawing 0 0\nbig net 5000 0\n");
    EXPECT_EQ(shown(1), "NWELL 30,26,154");
    EXPECT_EQ(shown(10), "poly 143,45,46 conductor 0 200 200");
    EXPECT_EQ(shown(30), "metal1 55,102,222 conductor 1 250 250");
    EXPECT_EQ(shown(40), "via1 172,189,184 via 2 100 120 60 60 0");
    EXPECT_EQ(shown(50), "metal2 60,117,201 conductor 3 300 300");
    // The number 5000 ends up at layer 1023.
    EXPECT_EQ(layers::num[1023].getName(), "big");
    QList<int> enabled;
    for (int i = 0; i < layers::count; i++)
        if (layers::num[i].isEnabled()) enabled << i;
    EXPECT_EQ(enabled, QList<int>({1, 10, 30, 40, 50, 1023}));
    EXPECT_FALSE(setup::gdsMapLayer);

    // Without a usable line the layers stay as they are, and the report says so.
    load("some other text\n");
    EXPECT_TRUE(reports->drawing->text().contains("nothing has changed"));
    EXPECT_EQ(shown(10), "poly 143,45,46 conductor 0 200 200");
    EXPECT_FALSE(layers::num[0].isEnabled());
}
