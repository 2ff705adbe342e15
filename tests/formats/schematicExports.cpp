/*
 * Exports schematic sheets as EDIF and SVG and checks the files that result. The sheets are filled
 * from text in the program's own notation, and the devices named there have to be put into the
 * internal library by defineDevice first. EDIF is compared piece by piece with its white space
 * levelled. SVG goes through an XML parser, which shows whether names with special characters
 * break the file. The result of a save tells complete, partial and failed ones apart.
 */
#include "components/component.h"
#include "components/components.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/svgSchematic.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFile>
#include <QSet>
#include <QTemporaryDir>
#include <QXmlStreamReader>

// Latin-1 has no omega, so the SVG test finds that name only if the file holds it as a character
// reference; UTF-8 bytes would turn into two other letters.
static QString content(const QString& path) {
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? QString::fromLatin1(file.readAll()) : QString();
}

static QString device(const QString& name, const QString& place, const QString& attributes) {
    return "<Component " + place + ' ' + attributes + " ex -internal->\ndevicename=" + name + "\n</Component>\n";
}

// The value of v has a quotation mark in it, which the EDIF file has to escape.
static void defineDevice(const char* name = "ex") {
    components::addComponent(name, components::internalLibrary)
        ->readComponent(
            "<Parameter>\n<string v 1\">\n</Parameter>\n<Label>\n$devicename\n</Label>\n<Symbol>\n"
            "<Rect 0 0 10 20 #ff0000>\n<Arc 0 0 4 0 -4 0 #0000ff>\n</Symbol>");
}

TEST(EdifWriter, WritesEachKindOfElement) {
    QTemporaryDir folder;
    defineDevice();
    schematicDesign design;
    design.currentSheet->sheetName = "my (sheet";
    design.currentSheet->read(
        "<Wire 0 0 100 -20>\n<Port 1 2 G global>\n<LabelWire 1 2 3 4 N1>\n<Ground 3 4>\n"
        "<Text 5 6 #010203 say&sp;&quote;hi&quote;>\n<Rect 0 0 40 -20 #ff0000>\n"
        "<Circle 0 0 20 20 #ff0000>\n<Line 5 #ff0000>\n" +
        device("X1", "7 8 1 1", "90 0") + device("X2", "7 8 0 0", "90 1"));
    // The Line has no points. Leaving it out is reported, but the result is still done, whereas
    // the bus port further down turns it into partly.
    ASSERT_EQ(edif::save(&design, folder.filePath("top.rev.edf")), fileResult::done);
    EXPECT_TRUE(errorreport::getLastReport().contains("1 shape without points not stored"));
    const QString text = content(folder.filePath("top.rev.edf"));
    EXPECT_TRUE(
        text.startsWith("(edif top\n (edifVersion 2 0 0)\n (edifLevel 0)\n (status\n  (written\n"
                        "   (program \"Maskwerk\")\n  )\n )\n (cell \"my (sheet\"\n  (cellType GENERIC)\n"
                        "  (view Main\n   (viewType SCHEMATIC)\n   (contents\n"));
    const QString flat = text.simplified();
    // Some numbers are derived. The label of N1 is 3,4 away from 1,2 and so at 4,6. The circle in
    // its frame of 20 by 20 is given by two opposite points, 20,10 and 0,10. A turn of 90 with the
    // mirror flag 1 becomes MYR90.
    for (const char* part :
         {"(wire (pointList (pt 0 0) (pt 100 -20) ) )",
          "(portImplementation (name G (origin (pt 1 2) ) ) (connectLocation (dot (pt 1 2) ) ) (global) )",
          "(net N1 (dot (pt 1 2) ) (annotate (origin (pt 4 6) ) ) )",
          "(instance ground (viewRef Main (cellRef Gnd) ) (transform (origin (pt 3 4) ) ) )",
          R"((annotate "say \"hi\"" (stringDisplay "say \"hi\"") (color 1 2 3) (origin (pt 5 6) ) ))",
          "(rectangle (color 255 0 0) (pt 0 0) (pt 40 -20) )", "(circle (color 255 0 0) (pt 20 10) (pt 0 10) )",
          R"((instance X1 (viewRef Main (cellRef ex ) ) (transform (orientation R90) (origin (pt 7 8) ) )
             (property v (string "1\"") ) (annotate (origin (pt 8 9) ) ) ))",
          "(transform (orientation MYR90) (origin (pt 7 8) ) )"})
        EXPECT_TRUE(flat.contains(QString(part).simplified())) << part << '\n' << text.toStdString();
    EXPECT_EQ(text.count('('), text.count(')') + 1);  // the one in the name
    design.currentSheet->addBusPort({0, 0}, "a,b");
    EXPECT_EQ(edif::save(&design, folder.filePath("bus.edf")), fileResult::partly);
    EXPECT_TRUE(errorreport::getLastReport().contains("bus port not stored"));
    EXPECT_EQ(edif::save(&design, folder.filePath("none/bus.edf")), fileResult::failed);
}

TEST(SvgSchematic, NumbersAreShort) {
    EXPECT_EQ(svgSchematic::convertNum(2.5), "2.5");
    EXPECT_EQ(svgSchematic::convertNum(-0.25), "-0.25");
    EXPECT_EQ(svgSchematic::convertNum(0.0000001), "0");
    // QString::number would by default write this as 1e+06.
    EXPECT_EQ(svgSchematic::convertNum(1e6), "1000000");
}

TEST(SvgSchematic, IsWellFormedWhateverTheNames) {
    QTemporaryDir folder;
    defineDevice();
    defineDevice("e x");
    schematicDesign design;
    design.currentSheet->sheetName = "R&D <1>";
    design.currentSheet->read(device("a&lt;b", "7 8 1 1", "90 1") + device("\u03a9", "7 8 1 1", "0 0"));
    design.currentSheet->addPlacement("e x", "-internal-", {50, 50}, {});
    ASSERT_EQ(svgSchematic::save(&design, folder.filePath("a.svg")), fileResult::partly);
    QXmlStreamReader xml(content(folder.filePath("a.svg")));
    QSet<QString> symbols, used, texts;
    while (!xml.atEnd()) {
        xml.readNext();
        if (!xml.isStartElement()) continue;
        if (xml.name() == u"symbol") symbols += xml.attributes().value("id").toString();
        // The link begins with #, which is cut off to compare it with the id.
        if (xml.name() == u"use") used += xml.attributes().value("xlink:href").toString().mid(1);
        if (xml.name() == u"text" || xml.name() == u"title") texts += xml.readElementText();
    }
    EXPECT_FALSE(xml.hasError()) << xml.errorString().toStdString();
    // What is used is defined, and no symbol is idle. The two devices of type ex share one symbol;
    // the second belongs to e x.
    EXPECT_EQ(symbols, used);
    EXPECT_EQ(symbols.size(), 2);
    EXPECT_TRUE(texts.contains(QSet<QString>{"a<b", "\u03a9", "R&D <1>"}));
    // SVG applies the rightmost step first: the symbol is mirrored, then turned, then moved. The y
    // of 8 on the sheet is -8 here.
    EXPECT_TRUE(content(folder.filePath("a.svg")).contains("translate(7 -8 ) rotate(90 ) scale(1,-1) "));
}
