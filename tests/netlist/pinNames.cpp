/*
 * Checks that the pins of a device keep to their nets, whatever netlist format carries them and in
 * whatever order a call lists them. Two plain tests cover the sorting and the matching of pin
 * names. The others draw a layout with place, in which a labelled net pad covers each pin, load a
 * deck, and let findings extract the connections and compare both. A test that changes its layout
 * calls clear before it places again. Technology layers are shared by the whole program, so the
 * fixture resets them at both ends.
 */
#include "netlist/pinNames.h"

#include "database/cellref.h"
#include "layers/layers.h"
#include "netlist/netlistTool.h"

#include <algorithm>

TEST(PinNames, NumbersComeByTheirValueAndOthersByTheirLetters) {
    // Numbers compare by value, so 2 stands before 10, and equal values such as 02 and 2 by their
    // letters. As soon as one of two names is no number, letters decide: 100 comes before 1a, and
    // a10 before a2.
    const QStringList sorted{"+", "-", "1", "02", "2", "10", "100", "1a", "B2", "Z", "a1", "a10", "a2"};
    QStringList names = sorted;
    for (int i = 0; i < 20; i++) {
        // Mixes the names without chance, so a failure comes back in the next run. A permutation
        // step alone would mostly stir the end of the list; the rotation by 5 carries the change
        // to the other places.
        std::next_permutation(names.begin(), names.end());
        std::rotate(names.begin(), names.begin() + 5, names.end());
        QStringList found = names;
        sortPins(&found);
        EXPECT_EQ(found, sorted);
    }
}

TEST(PinNames, OthersStandForThePinsThatTheyAreLike) {
    // Names, the pins to find them among, and the pins found. Case and blanks around a name don't
    // count, and either side may be the shorter: gate finds g, and C finds collector. An exact
    // match goes first, as D and d show. It is all or nothing: s fits both source and sub, and d
    // and drain both claim d, so these yield an empty list.
    const std::tuple<QStringList, QStringList, QStringList> cases[] = {
        {{"D", " S", "gate"}, {"d", "g", "s", "sub"}, {"d", "s", "g"}},
        {{"D", "d"}, {"d", "D"}, {"D", "d"}},
        {{"C", "b"}, {"collector", "base", "emitter"}, {"collector", "base"}},
        {{"d", "s"}, {"drain", "source", "sub"}, {}},
        {{"d", "drain"}, {"d", "s"}, {}},
        {{"d", "x"}, {"d", "s", ""}, {}},
        {{"d", ""}, {"d", "s"}, {}}};
    for (const auto& [names, pins, found] : cases)
        EXPECT_EQ(pinsLike(names, pins), found)
            << names.join(',').toStdString() << " for " << pins.join(',').toStdString();
}

namespace {

// Cells with a pad for each pin, and a layout that labels the nets at them.
struct labelledPins : netlistTool {
    enum { metal = 1 };
    labelledPins() {
        layers::technologyLayerRemoveAll();
        layers::technologyLayerAdd(metal, 2);
        top = e.drawing->currentCell;
        top->cellName = "TOP";
    }
    ~labelledPins() override { layers::technologyLayerRemoveAll(); }

    // The nets stand in the order of the pins.
    void place(const QString& device, const QString& name, const QStringList& pins, const QStringList& nets) {
        // A cell is drawn once and used again by its name; pins given with a later call for the
        // same name are not looked at.
        cell* gate = e.drawing->findCell(name);
        if (!gate) {
            gate = e.drawing->addCell(name);
            addPads(gate, 0, pins);
        }
        top->addCellref(gate, QPoint(0, y))->setDeviceName(device);
        // The net pads have the same size and places as the pads of the cell just put there, so
        // the third net, at x 200 to 250, covers the third pin and connects to it.
        addPads(top, y, nets);
        y += 100;
    }
    static void addPads(cell* c, int y, const QStringList& names) {
        for (int i = 0; i < names.size(); i++) {
            c->addBox(100 * i, y, 50, 50, metal);
            c->addText(metal, QPoint(100 * i + 25, y + 25), names[i]);
        }
    }
    void clear() {
        while (top->firstElement) top->deleteElement(top->firstElement->thisElement);
        y = 0;
    }
    QStringList findings() {
        // Placing and clearing change shapes, so the connections are extracted anew before the
        // comparison. The findings are sorted, as tests compare whole lists.
        tool.buildConnect();
        tool.lvs();
        QStringList found = tool.getLVSResults();
        found.sort();
        return found;
    }

    cell* top;
    int y = 0;
};

const QStringList clean{"No errors."};

QStringList numbered(const char* prefix) {
    QStringList names;
    // Twelve, because 10, 11 and 12 stand before 2 by letters and after 9 by value: a mixed-up
    // order shows.
    for (int i = 1; i <= 12; i++) names += prefix + QString::number(i);
    return names;
}

}  // namespace

// Twelve pins on twelve nets, from every format through every format.
TEST_F(labelledPins, keepTheirNetsThroughAllFiles) {
    QByteArray eagle = "Netlist\n\nEAGLE Version 5 Copyright (c) CadSoft\n\nNet Part Pad Pin Sheet\n\n", pads, protel,
               orcad, allegro, spice, alliance = "V ALLIANCE : 6\nH TOP,L,01/01/2008\n", pins;
    for (int i = 1; i <= 12; i++) {
        const QByteArray n = QByteArray::number(i);
        eagle += "N" + n + " U1 " + n + " P" + n + " 1\n";
        pads += "*SIGNAL* N" + n + "\nU1." + n + "\n";
        protel += "(\nN" + n + "\nU1-" + n + "\n)\n";
        orcad += "N" + n + " U1-" + n + "\n";
        allegro += "N" + n + ";U1." + n + "\n";
        spice += " N" + n;
        alliance += "C N" + n + ",UNKNOWN,INTERNAL," + n + "\n";
        pins += "C " + n + ",UNKNOWN,INTERNAL," + n + "\n";
    }
    // The net file names parts and pads but no cell; DIP12 for U1 stands in this part list of the
    // same base name.
    write("eagle.par", "Partlist\n\nPart Value Device Package Library Sheet\n\nU1 74 DIP12 DIP12 lib 1\n");
    write("cells.sp", ".subckt DIP12 1 2 3 4 5 6 7 8\n+ 9 10 11 12\n.ends\n");
    const std::pair<const char*, QByteArray> files[] = {
        {"eagle.net", eagle},
        {"pads.asc", "*PADS2000*\n*PART*\nU1 DIP12\n*NET*\n" + pads + "*END*\n"},
        {"protel.net", "[\nU1\nDIP\n12\n]\n" + protel},
        {"orcad.net", "%PART\nDIP12 U1\n%NET\n" + orcad + "$\n"},
        {"allegro.tel", "$PACKAGES\nDIP!12;U1\n$NETS\n" + allegro + "$END\n"},
        {"defined.cir", ".subckt DIP12 1 2 3 4 5 6 7 8 9 10 11 12\n.ends\nXU1" + spice + " DIP12\n.end\n"},
        {"included.cir", "* a deck\n.include cells.sp\nXU1" + spice + " DIP12\n.end\n"},
        {"library.cir", "* a deck\n.lib cells.sp\nXU1" + spice + " dip12\n.end\n"},
        {"alliance.al", alliance + "I DIP12,U1\n" + pins + "EOF\n"},
    };
    const struct {
        const char* format;  // of the settings, or a number
        const char* file;
    } writers[] = {{"spice", "out.cir"}, {"qucs", "out.net"}, {"1", "out.al"}, {"2", "out.cir"}, {"3", "out.net"}};

    const QStringList nets = numbered("N");
    QStringList wrong = nets;
    // Swaps N2 and N10, so the pins 2 and 10 are reported, and no other.
    std::swap(wrong[1], wrong[9]);
    for (const auto& [name, text] : files)
        for (const auto& [format, file] : writers) {
            clear();
            place("U1", "DIP12", numbered(""), nets);
            tool.loadNetlist(write(name, text));
            EXPECT_EQ(findings(), clean) << name;
            std::vector<int> numbers;
            // Taken before the file is read back, since loading replaces this netlist. With these
            // numbers the names are put back below after reading format 1.
            for (const QString& net : nets) numbers.push_back(tool.getLoadedNetList("TOP")->getNode(net));
            if (const int number = QString(format).toInt())
                tool.netlistSave(folder.filePath(file), number);
            else
                tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath(file), format);
            tool.loadNetlist(folder.filePath(file));
            for (int i = 0; *format == '1' && i < 12; i++)  // which has no names for nets inside
                tool.getLoadedNetList("TOP")->addNode(nets[i], numbers[i]);
            EXPECT_EQ(findings(), clean) << name << " as " << format << '\n' << read(file).toStdString();
            clear();
            // The same netlist against a wrong layout shows that the clean result above came from
            // a real comparison.
            place("U1", "DIP12", numbered(""), wrong);
            EXPECT_EQ(findings(), QStringList({"misconnection U1/10", "misconnection U1/2"})) << name;
        }
}

// Where the order of the pins is known, right and wrong layouts are told apart. Where it isn't, the device is named.
TEST_F(labelledPins, ofOrderedCallsAreThoseOfTheDefinition) {
    write("cells.sp", ".SUBCKT nand2 y a $ a comment\n* another\n+ b\n.ends\n");
    const QByteArray calls = "XU1 out in1 in2 nand2\n";
    // The call gives out, in1, in2. With the definition y a b that means a=in1, b=in2 and y=out.
    // Without one the pins are taken as a, b, y, so a=out, b=in1 and y=in2, which is a guess
    // except under the head of the third case.
    const struct {
        QByteArray head;
        QStringList right, wrong;  // nets at a, b and y
        bool isGuess;
    } cases[] = {
        {"* deck\n.include cells.sp\n", {"in1", "in2", "out"}, {"out", "in1", "in2"}, false},
        {"* deck\n", {"out", "in1", "in2"}, {"in1", "in2", "out"}, true},
        {"*spice a.cir generated by the Maskwerk\n", {"out", "in1", "in2"}, {"in1", "in2", "out"}, false},
        {"*spice a.cir generated by the Maskwerk, pins as given\n", {"out", "in1", "in2"}, {"in1", "in2", "out"}, true},
    };
    for (const auto& c : cases) {
        const QStringList unknown("the netlist doesn't define nand2, so its connections are not compared");
        tool.loadNetlist(write("deck.cir", c.head + calls));
        clear();
        place("U1", "nand2", {"a", "b", "y"}, c.right);
        EXPECT_EQ(findings(), c.isGuess ? unknown : clean) << c.head.toStdString();
        clear();
        place("U1", "nand2", {"a", "b", "y"}, c.wrong);
        if (c.isGuess) {
            EXPECT_EQ(findings(), unknown) << c.head.toStdString();
        } else {
            // The wrong nets are the right ones moved on by one place, so all three pins disagree.
            EXPECT_EQ(findings().filter("misconnection U1").size(), 3) << c.head.toStdString();
        }
    }
}

// Without a word about the order in the head, pin 10 stands before pin 2.
TEST_F(labelledPins, ofOldFilesStandInTheOrderOfTheirLetters) {
    place("U1", "DIP12", numbered(""), numbered("N"));
    const QByteArray call = "\nXU1 N1 N10 N11 N12 N2 N3 N4 N5 N6 N7 N8 N9 DIP12\n";
    tool.loadNetlist(write("old.cir", "*spice old.cir generated by the Maskwerk (https://maskwerk.example)" + call));
    EXPECT_EQ(findings(), clean);
    tool.saveNetlist(tool.getLoadedNetList("TOP"), folder.filePath("again.cir"), "spice");
    tool.loadNetlist(folder.filePath("again.cir"));
    EXPECT_EQ(findings(), clean) << read("again.cir").toStdString();
}

// Supplies that no call lists are pins of the layout all the same.
TEST_F(labelledPins, onGlobalNodesStayThereInAllFiles) {
    const QStringList pins{"a", "gnd", "vdd", "y"};
    write("all.sp", "* all cells\n.include cells.sp\n");
    write("cells.sp", ".subckt inv y a\nM1 y a gnd gnd n\nM2 y a vdd vdd p\n.ends\n");
    for (const char* format : {"spice", "qucs", "1", "2", "3"}) {
        tool.loadNetlist(write("deck.cir",
                               "* deck\n.global vdd gnd\n.include all.sp\n.subckt TOP in out\nXU1 out in "
                               "inv\n.ends\n"));
        // The ending stays the same for each format, so it can't tell loadNetlist which one it
        // reads.
        QString file = folder.filePath("out.al");
        if (const int number = QString(format).toInt())
            tool.netlistSave(file, number);
        else
            tool.saveNetlist(tool.getLoadedNetList("TOP"), file, format);
        tool.loadNetlist(file);
        clear();
        place("U1", "inv", pins, {"in", "gnd", "vdd", "out"});
        EXPECT_TRUE(findings().contains("No errors.")) << format << '\n' << read("out.al").toStdString();
        clear();
        // The nets gnd and vdd are swapped: supplies used only inside inv are compared like the
        // listed pins.
        place("U1", "inv", pins, {"in", "vdd", "gnd", "out"});
        EXPECT_EQ(findings().filter("connection"), QStringList({"misconnection U1/gnd", "misconnection U1/vdd"}))
            << format;
    }
}

// Neither its circuits nor its supplies count for the next one.
TEST_F(labelledPins, areThoseOfTheirOwnDeck) {
    const auto cells = [](const QByteArray& low) {
        return ".subckt inv y a\nM1 y a " + low + ' ' + low +
               " n\nM2 y a vdd vdd p\n.ends\n.subckt buf y a\nX1 n a inv\nX2 y n inv\n.ends\n";
    };
    const QByteArray top = ".subckt TOP in out\nXU1 out in buf\n.ends\n";
    place("U1", "buf", {"a", "vss", "vdd", "y"}, {"in", "vss", "vdd", "out"});
    // Read first only to leave something behind: if its circuits or its global low outlived it,
    // buf would get a pin low that the layout doesn't have.
    tool.loadNetlist(write("other.cir", ".global vdd low\n" + cells("low") + top));
    write("cells.sp", cells("vss"));
    tool.loadNetlist(write("deck.cir", ".global vdd vss\n.include cells.sp\n" + top));
    EXPECT_EQ(findings(), clean);
}

TEST_F(labelledPins, onGroundAreOnOneNodeUnderAnyName) {
    place("U1", "inv", {"a", "gnd", "y"}, {"in", "gnd", "out"});
    const QByteArray deck = "* deck\n.subckt inv y a\nR1 y gnd 1\n.ends\nV1 in 0 5\nV2 out gnd 5\nXU1 out in inv\n";
    // The deck calls ground both 0 and gnd, and inv uses gnd without listing it. Declaring it
    // global as well must change nothing.
    for (const char* end : {"", ".global gnd\n"}) {
        tool.loadNetlist(write("deck.cir", deck + end));
        EXPECT_EQ(findings(), clean) << end;
    }
}

// Nobody knows the names of its pins.
TEST_F(labelledPins, ofUnknownCallsStayInTheirOrder) {
    place("U1", "nand2", {"a", "b", "y"}, {"in1", "in2", "out"});
    tool.loadNetlist(write("deck.cir", "* deck\nXU1 in1 in2 out nand2\n"));
    tool.buildConnect();
    tool.netlistSave(folder.filePath("out.cir"), 2);
    EXPECT_TRUE(read("out.cir").contains("\nXU1 in1 in2 out nand2\n")) << read("out.cir").toStdString();
}
