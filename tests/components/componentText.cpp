/*
 * Checks the text form of a component: what writeComponent() produces must come back through
 * readComponent() unchanged, even if the texts look like tags themselves. Sections that are
 * missing, doubled or cut off have fixed results, too.
 */
#include "components/component.h"

#include "schematic/symbol.h"

#include <QRegularExpression>

static component sample() {
    component c;
    c.name = "R 1";
    c.description = "Resistor <5%\n\nsecond line";
    c.label = "$devicename\n$R";
    c.prefix = "R";
    c.razive = "[cell]\n*\t.\tres";
    c.schematicSymbol = std::make_shared<symbol>("", "<Port 0 10 a>\n<Rect -5 -10 5 10 wire>");
    c.parameters = {componentParameter("string R 1k", "info=W<10u\nunit=Ohm"), componentParameter("int n 2", "")};
    c.labelOffsets = {{90, {3, -4}}, {22.5, {1, 1}}, {0, {0, 0}}};
    c.netlists = {{"spice", "$devicename $node(a) $R\n.end"}, {"qucs", ""}};
    c.models = {{"spice", ".model x"}};
    c.extractionMethod = "resistor";
    c.extractionParameter = "layer=3";
    return c;
}

TEST(ComponentText, ReadsWhatItWrites) {
    const component c = sample();
    const QString block = c.writeComponent();
    EXPECT_TRUE(block.startsWith("\n<Component R&sp;1>\n"));
    EXPECT_TRUE(block.endsWith("\n</Component>\n\n"));
    component back;
    // A format that the text does not mention survives the reading. take() removes it again, so
    // that it does not disturb the comparison of the blocks.
    back.netlists["eldo"] = "kept";
    back.readComponent(block);
    EXPECT_EQ(back.netlists.take("eldo"), "kept");
    EXPECT_EQ(back.description, c.description);
    EXPECT_EQ(back.parameters.value(0).info, "W<10u");  // and does not end the first parameter
    EXPECT_EQ(back.parameters.size(), 2);
    EXPECT_EQ(back.getDefaultOffset(22.5), QPoint(1, 1));
    EXPECT_EQ(back.getDefaultOffset(22), QPoint());
    // The name is set by hand, since it belongs in the opening tag of the next block.
    back.name = c.name;
    // Each reading turns the order of the symbol round.
    component again;
    again.name = c.name;
    again.readComponent(back.writeComponent());
    EXPECT_EQ(again.writeComponent(), block);
    // The two now differ in their line ends, and in the order of the symbol as one was read once
    // and the other twice. state() must ignore both, but not a missing symbol.
    again.description.replace("\n", "\r\n");
    EXPECT_EQ(back.state(), again.state()) << "nobody has changed it";
    again.schematicSymbol.reset();
    EXPECT_NE(back.state(), again.state());
}

TEST(ComponentText, TextsCannotOpenOrEndSections) {
    component c;
    c.name = "x";
    // Contains escapes of several depths. Undoing one level too many would turn a typed &lt; into
    // a tag.
    c.description = "see <Label> and </Component>, a<b, &lt;Label>, &amp;lt;/Label>, &lt;b";
    c.razive = c.netlists["spice"] = c.models["<Sheet"] = c.extractionMethod = "</MaskwerkSchematic";
    c.extractionParameter = c.extractionDeviceParameter = "<MaskwerkSchematic>";
    c.label = "R";
    c.schematicSymbol = std::make_shared<symbol>("", "");
    EXPECT_FALSE(c.writeComponent().contains(QRegularExpression("</?MaskwerkSchematic")));
    component back;
    back.name = "x";
    back.readComponent(c.writeComponent());
    EXPECT_EQ(back.label, "R");
    EXPECT_EQ(back.description, c.description);
    EXPECT_EQ(back.models, c.models);
    EXPECT_EQ(back.writeComponent(), c.writeComponent());
}

TEST(ComponentText, OddSections) {
    // The text starts on the line after the tag and may lack its end. An empty or broken section
    // clears the old label, a tag in lower case leaves it, and the first of two wins.
    const struct {
        const char* text;
        const char* label;
    } cases[] = {
        {"<Label>\nR\n</Label>", "R"},
        {"<Label>\nR", "R"},
        {"<Label>R</Label>", ""},
        {"<Label></Label>", ""},
        {"<Label>\n\n</Label>", ""},
        {"<label>\nR\n</label>", "old"},
        {"<Label", ""},
        {"<Label>\n1\n</Label><Label>\n2\n</Label>", "1"},
    };
    for (const auto& c : cases) {
        component part;
        part.label = "old";
        part.readComponent(c.text);
        EXPECT_EQ(part.label, c.label) << c.text;
    }
    component part;
    part.readComponent(
        "<Netlist a>\n1\n</Netlist><Netlist a>\n2\n</Netlist>\n<Offsetlabel nan 1 2>\n<Offsetlabel 90 5>"
        "<Parameter>\n<string w 1><string w 2>\n</Parameter>");
    // Unlike labels, the last of two netlists of the same format counts.
    EXPECT_EQ(part.netlists["a"], "2");
    // An angle that is not a number becomes 0, and an offset with too few numbers is dropped.
    EXPECT_EQ(part.labelOffsets, (QMap<double, QPoint>{{0, {1, 2}}}));
    EXPECT_EQ(part.writeParameter(), "<string w 1>\n");
    part.readParameter("<string r 1>\ninfo=W<10u\nunit=Ohm\n<string w 2>", true);
    EXPECT_EQ(part.writeParameter(), "<string r 1>\nunit=Ohm\ninfo=W&lt;10u\n<string w 2>\n");
    // Writing and reading must return these escapes exactly as they were typed.
    const QString info = part.parameters[0].info = "W<10u, &lt;, &amp;lt;, &gt; and &amp;";
    part.readParameter(part.writeParameter(), true);
    EXPECT_EQ(part.parameters[0].info, info);
}
