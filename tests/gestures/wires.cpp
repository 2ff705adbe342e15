/*
 * Plays pointer and key gestures in a schematic window and judges the wires that come of them.
 * Table rows place devices on an empty sheet, run their steps, then compare the sheet, turned into
 * one line of text, and the status bar with what the row expects. The random run builds up a sheet
 * step by step and checks rules about wires and pins instead of fixed results. The last test joins
 * random pins of scattered resistors and asks that both ends have the same node. The view is set
 * after hand has resized and shown the window, and before any step is played, because clicks are
 * mapped to pixels through it.
 */
#include "app/project.h"
#include "components/components.h"
#include "hand.h"
#include "schematic/componentPlacement.h"

#include <QMap>

#include <algorithm>
#include <map>
#include <random>
#include <vector>

// Wires as people draw them: the netlist has what the sheet shows.

namespace {

// The first letter of a device's name picks its component, so R1 becomes a resistor and E1 a vcvs.
// A letter without an entry here makes the at() in place throw std::out_of_range.
const std::map<QChar, const char*> kinds{{'R', "resistor"}, {'C', "capacitor"}, {'V', "voltage_dc"}, {'N', "nmos"},
                                         {'P', "pmos"},     {'E', "vcvs"},      {'Q', "npn"},        {'D', "diode"}};

// A device is written name@x,y or name@x,y,angle, with spaces between devices: R1@0,100,90 splits
// into R1, 0, 100 and 90. Name, x and y have to be there because they are indexed directly.
void place(sheet* s, const QString& devices) {
    for (const QString& device : devices.split(' ', Qt::SkipEmptyParts)) {
        const QStringList fields = device.split(QRegularExpression("[@,]"));
        strans turned;
        // Without an angle, value(3) is an empty string, which toInt turns into 0, so the device
        // is placed unturned.
        turned.rotate(fields.value(3).toInt());
        const char* const kind = kinds.at(fields[0][0]);
        s->addPlacement(kind, "devices", {fields[1].toInt(), fields[2].toInt()}, turned)
            ->addParameter("devicename", fields[0]);
    }
}

// The devices with a letter for each net, in the order of their names and pins, and the wires behind them.
std::string dump(const sheet& s) {
    // The map sorts by name, so the text does not depend on the order in which the netlist holds
    // the devices. A C1 comes before an R1, whichever was placed first.
    QMap<QString, QString> devices;
    // Each pin adds one character to the text of its device. Node 0, which is ground, stays '0';
    // the others get a provisional character made from their number, 'B' for node 1, which is
    // replaced below.
    for (const netListDevice& device : s.netlist.devices)
        for (const netListDeviceConnection& pin : device.connections)
            devices[device.devicename] += QChar(pin.node ? 'A' + pin.node : '0');
    // Nets are lettered anew in the order in which they first appear, so expected results do not
    // depend on node numbers. Ground is entered beforehand and keeps its '0'. Nodes 7 and 3 on R1,
    // then 5 and 3 on R2, become "R1 ab R2 cb".
    QMap<QChar, QChar> letters{{'0', '0'}};
    QString text;
    for (const auto& [name, nets] : devices.asKeyValueRange()) {
        text += name + ' ';
        for (QChar net : nets) {
            // The right side is evaluated before letters[net] inserts its entry. With only ground
            // in the map the size is 1, and the first net gets 'a'.
            if (!letters.contains(net)) letters[net] = QChar(int('a' + letters.size() - 1));
            text += letters[net];
        }
        // The space stays even when no wire follows, so the expected text of a sheet without wires
        // ends in one, as in "R1 ab R2 cd R3 ed ".
        text += ' ';
    }
    // The sheet lists its newest element first. Prepending turns that round, so the wires stand in
    // the text from the oldest to the newest.
    QStringList wires;
    for (const sElement* e : s.elements()) {
        if (!e->isWire()) continue;
        QString line = "|";
        for (QPoint p : e->getPoints()) line += QString(" %1,%2").arg(p.x()).arg(p.y());
        wires.prepend(line);
    }
    return (text + wires.join(' ')).toStdString();
}

// One row of the table and the parameter of one test. Rows leave out the trailing fields whose
// defaults suit them.
struct drawing {
    // It also becomes the last part of the test's name, so it has to be unique in the table and
    // may hold only letters, digits and underscores.
    const char* name;
    const char* devices;  // with their places, and how far they are turned
    const char* steps;    // see hand.h; a pixel is a unit
    // What dump has to return, character by character, including the order of the wires and every
    // point on them.
    const char* result;
    // This is compared in each row. A row that leaves it out therefore expects an empty status
    // bar.
    const char* status = "";
    const char* hangs = "";  // a component that is at the pointer behind those steps
    // Steps played once the component hangs at the pointer. They are ignored when hangs is empty.
    const char* further = "";
    // Pixels for each unit. At 0.4 one pixel spans 2.5 units, so a click hits a place less exactly
    // and results can differ from the coordinates in the steps.
    double zoom = 1;
};

// GoogleTest finds this by argument-dependent lookup and names the row with it in messages, where
// it would otherwise print the bytes of the struct.
void PrintTo(const drawing& d, std::ostream* out) { *out << d.name; }

// The pins of a resistor at 0,0 lie at 0,32 and 0,-32. A wire from 0,100 to 0,-100 has to end at
// both and leave the body free, so the pins are on two nets. Several rows reach this same result
// in different ways.
constexpr const char* inSeries = "R1 ab | 0,100 0,32 | 0,-32 0,-100";

// Fills two fields of a row, the devices and the steps. It has to be a macro because the literal
// that follows it in a row is joined to the steps by the preprocessor's string concatenation; that
// literal begins with a space to keep the steps apart.
#define STAGE                               \
    "R1@0,96 N1@-16,0 R2@-200,96 R3@200,0", \
        "W -200,128 0,128 0,128 200,128 m200,128 -200,-32 0,-32 0,-32 200,-32 0,64 0,32 Esc"

// In the first row the capacitors stand at y 0 and have their second pins at y 32. The wire from
// -96,32 to 96,32 joins these as net b, while the first pins stay apart as a, c and d: "C1 ab C2
// cb C3 db". The wire also gets 0,32 as a point of its own, since a connection shows as a point in
// the wire. In the steps, a click on a pin ends a wire, while a free end takes the middle button
// or a double click.
const drawing table[] = {
    {"connectsEachPinThatItPasses", "C1@-96,0 C2@0,0 C3@96,0", "W -96,32 96,32",
     "C1 ab C2 cb C3 db | -96,32 0,32 96,32"},
    {"meetsPinsThatItPassesClosely", "C1@-96,0 C2@0,0 C3@96,0", "W -150,34 50,34 150,34 m150,34",
     "C1 ab C2 cb C3 db | -150,32 -96,32 0,32 50,32 96,32 150,32"},
    {"connectsAPinThatWasMovedIntoTheRow", "C1@-96,0 C2@0,40 C3@96,0",
     "r0,40 Down Down Down Down Return 2,1 W -96,32 96,32", "C1 ab C2 cb C3 db | -96,32 0,32 96,32"},
    {"endsAtAPinAroundACorner", "R1@0,0 R2@100,-100 R3@200,0", "W 0,-32 100,-68 100,-132 200,-32",
     "R1 ab R2 ca R3 cd | 0,-32 100,-32 100,-68 | 100,-132 200,-132 200,-32"},
    {"endsAtAWireAroundACorner", "R1@0,0", "W 100,-200 300,-200 m300,-200 0,-32 250,-200 100,0 105,-200",
     "R1 ab | 100,-200 250,-200 300,-200 | 0,-32 250,-32 250,-200 | 100,0 100,-200"},
    {"beginsAndEndsOnTheLeadsOfSymbols", "R1@0,0 C1@0,100 N1@100,0 Q1@200,0", "W 0,10 1,78 85,0 -2,112 117,21 214,20",
     "C1 ab N1 cbd Q1 efd R1 ga | 0,32 0,68 | 68,0 68,132 0,132 | 116,32 216,32"},
    {"leavesARailInLineWithThePin", "R1@40,0 R2@200,0", "W -100,100 300,100 m300,100 35,100 40,32 -50,100 200,32",
     "R1 ab R2 cb | -100,100 40,100 200,100 300,100 | 40,100 40,32 | 200,100 200,32"},
    {"leavesARailForAFreePlace", "", "W -100,0 300,0 m300,0 35,0 40,100x2 35,0 200,-100x2 -50,0 100,40 m100,40",
     "| -100,0 35,0 100,0 200,0 300,0 | 35,0 35,100 | 200,0 200,-100 | 100,0 100,40"},
    {"joinsTwoLinesWhereTheyCross", "R1@0,0", "W -100,100 100,100 m100,100 -50,150 -50,50 m-50,50 -50,100 0,32",
     "R1 ab | -100,100 -50,100 100,100 | -50,150 -50,100 -50,50 | -50,100 -50,50 -50,32 0,32"},
    {"endsByADoubleClickOnAPin", "R1@0,0 R2@100,-100 R3@200,0", "W 0,-32 100,-68x2 100,-132 200,-32",
     "R1 ab R2 ca R3 cd | 0,-32 100,-32 100,-68 | 100,-132 200,-132 200,-32"},
    {"endsByADoubleClickAnywhere", "", "W 0,0 100,40x2 P Esc", "| 0,0 100,0 100,40"},
    {"drawsALoop", "V1@-100,0 R1@0,100,90 C1@100,0", "W -100,32 -32,100 32,100 100,32 100,-32 -100,-32",
     "C1 ab R1 cb V1 ac | -100,32 -100,100 -32,100 | 32,100 32,32 100,32 | 100,-32 -100,-32"},
    {"goesUpBesideAResistor", "V1@-300,0 R1@0,100", "W -300,32 0,132", "R1 ab V1 cb | -300,32 -300,132 0,132"},
    {"drawsFromAPinToABus", "R1@0,0", "B -100,96 100,96 m100,96 W 0,32 3,96 Esc", "R1 ab | 0,32 0,96"},
    {"bendsBetweenDevices", "R1@-150,0 E1@0,0", "W -150,32 -32,-16", "E1 abcd R1 ea | -150,32 -91,32 -91,-16 -32,-16"},
    {"goesAlongItsOwnNetRatherThanThroughASource", "R1@-50,100 C1@0,0 V1@100,0", "W -100,-32 100,-32 -50,68 100,-32",
     "C1 ab R1 ac V1 ad | -100,-32 -50,-32 0,-32 100,-32 | -50,68 -50,-32"},
    {"leadsAwayFromThePinsAtFirst", "V1@-200,0 R1@0,-32 R2@150,50 R3@0,-100", "W 200,50 -200,-32",
     "R1 ab R2 cd R3 ef V1 gh | 200,50 224,50 224,9 -176,9 -176,-32 -200,-32"},
    {"goesAlongItsOwnNetBetweenDevices", "R1@-200,0 C1@-100,100 R2@0,0", "W -200,32 -100,68 -200,32 0,-32",
     "C1 ab R1 ca R2 ad | -200,32 -100,32 -100,68 | -200,32 -100,32 -100,-32 0,-32"},
    {"goesRoundDevicesThatStandAboveEachOther", "R1@0,0 R2@10,-100", "W 0,32 10,-132",
     "R1 ab R2 bc | 0,32 -24,32 -24,-132 10,-132"},
    {"putsAResistorInSeries", "R1@0,0", "W 0,100 m0,-100", inSeries},
    {"placesAResistorInAWire", "", "W 0,100 0,-100 m0,-100 Esc", inSeries, "", "resistor", "0,0 Esc"},
    {"movesAResistorIntoAWire", "R1@100,0", "W 0,100 0,-100 m0,-100 Esc 50,60>150,-60 Down Return 0,0", inSeries},
    {"movesAResistorOutOfAWire", "R1@0,0", "W 0,100 0,-100 m0,-100 Esc r0,0 Down Down Down Down Return c100,0",
     inSeries},
    {"pastesAResistorIntoAWire", "R1@100,0", "W 0,100 0,-100 m0,-100 Esc o100,0 Ctrl+C Ctrl+V 2,0",
     "R1 ab R2 cd | 0,100 0,32 | 0,-32 0,-100"},
    {"turnsAResistorIntoAWire", "R1@0,0,90", "W 0,100 0,-100 m0,-100 Esc r0,0 Down Down Down Down Down Down Return",
     inSeries},
    {"turnsAResistorIntoAWireByAClickBesideItsMiddle", "R1@0,0,90",
     "W 0,100 0,-100 m0,-100 Esc r4,2 Down Down Down Down Down Down Return", inSeries},
    {"drawsAnInverter", "P1@-16,50 N1@-16,-50", "W 0,150 m0,-150",
     "N1 abc P1 cde | 0,150 0,82 | 0,-82 0,-150 | 0,18 0,-18"},
    {"placesAGroundBesideACrossing", "R1@0,100 R2@0,-100 R3@-150,32", "W 0,68 0,-68 -150,0 150,0 m150,0 G 12,0 Esc",
     "R1 ab R2 ca R3 0d | 0,68 0,-68 | -150,0 16,0 150,0"},
    {"leavesACrossingAloneFromFarAway", "R1@0,100 R2@0,-100 R3@-150,32",
     "W 0,68 0,-68 -150,0 150,0 m150,0 Esc r-150,32 #Copy 15,32 Esc",
     "R1 ab R2 ca R3 de R4 df | 0,68 0,-68 | -150,0 18,0 150,0", "", "", "", 0.4},
    {"movesAResistorTowardsACrossingWire", "R1@-100,-96 R2@100,-96 R3@0,0",
     "W -100,-64 100,-64 0,32 0,132 m0,132 0,-32 0,-132 m0,-132 Esc r0,0 #Move 0,-24",
     "R1 ab R2 cb R3 de | -100,-64 100,-64 | 0,8 0,132 | 0,-56 0,-132"},
    {"meetsWhatIsMeantFromFarAway", "R1@0,40 R2@0,-100", "W -200,0 150,0 m150,0 0,0 0,-60",
     "R1 ab R2 cd | -200,0 0,0 150,0 | 0,0 0,-68", "", "", "", 0.4},
    {"tellsOfANameThatAnotherNetsReplaces", "R1@0,0 R2@100,0 R3@200,0",
     "A 0,32 'a' Return 100,32 'a' Return 200,32 'b' Return Esc W 100,32 200,32", "R1 ab R2 cd R3 ed | 100,32 200,32",
     "a is called b here now. Undo brings the name back."},
    {"tellsNothingOfANameThatTheUserHasGiven", "R1@0,0 R2@100,0 R3@200,0",
     "A 0,32 'a' Return 100,32 'a' Return 200,32 'b' Return 100,32 'b' Return", "R1 ab R2 cd R3 ed "},
    {"leadsToTheFartherPin", "R1@0,0", "W 0,100 0,-32", "R1 ab | 0,100 -24,100 -24,-32 0,-32"},
    {"leadsToTheFartherPinFromALittleAside", "R1@0,0", "W 1,100 0,-32", "R1 ab | 1,100 -24,100 -24,-32 0,-32"},
    {"tiesPinsOnOneSide", "E1@0,0", "W -32,100 -32,-100 m-32,-100", "E1 aabc | -32,100 -32,16 -32,-16 -32,-100"},
    {"drawsFromPinToPin", "R1@0,0", "W 0,32 0,-32", "R1 aa | 0,32 -24,32 -24,-32 0,-32",
     "Both pins of R1 are connected with each other."},
    {"leadsRoundATransistor", "Q1@-100,0 Q2@0,0 Q3@100,0", "W -132,0 68,0",
     "Q1 abc Q2 def Q3 gbh | -132,0 -132,-64 68,-64 68,0"},
    {"tiesPinsThatItPassesBesideSymbols", "N1@-100,0 N2@0,0 N3@100,0", "W -84,-32 116,-32",
     "N1 abc N2 ade N3 afg | -84,-32 16,-32 116,-32"},
    {"staysInSeriesWhenItIsMoved", "R1@0,0", "W 0,100 0,-100 m0,-100 Esc r0,0 #Move 96,0",
     "R1 ab | 0,100 0,66 96,66 96,32 | 96,-32 96,-66 0,-66 0,-100"},
    {"comesToTheGridAlongItsWire", "R1@0,0", "W 0,100 0,-100 m0,-100 Esc r0,0 #Move 2,30",
     "R1 ab | 0,100 0,64 | 0,0 0,-100"},
    {"staysOnTheGridWhenItGoesLevelOnly", "R1@0,0", "W 0,32 0,100 m0,100 Esc r0,0 #Move s101,20",
     "R1 ab | 104,32 104,66 0,66 0,100"},
    {"staysOnARail", "R1@-100,0 R2@0,0 R3@100,0", "W -100,32 100,32 Esc r0,0 #Move 40,0",
     "R1 ab R2 cb R3 db | -100,32 0,32 40,32 100,32"},
    {"hangsOnARailFromBelow", "R1@-100,0 R2@0,0 R3@100,0", "W -100,32 100,32 Esc r0,0 #Move 40,-40",
     "R1 ab R2 cb R3 db | -100,32 0,32 40,32 100,32 | 40,32 40,-8"},
    {"wiresWhatStoodPinOnPin", "R1@0,0 R2@0,-64", "r0,0 #Move 40,0", "R1 ab R2 ca | 0,-32 40,-32"},
    {"movesOnlyTheLegsOfAWire", "R1@0,0 R2@100,0", "W 0,32 100,32 Esc r50,32 #Move 50,72",
     "R1 ab R2 cb | 0,32 0,72 100,72 100,32"},
    {"movesALegToThePointerThoughAnotherWireIsNear", "R1@0,0 R2@100,100 R3@-60,24 R4@160,88",
     "W -60,56 160,56 0,32 100,68 Esc r50,32 #Move 50,60",
     "R1 ab R2 bc R3 de R4 ef | -60,56 160,56 | 0,32 0,60 100,60 100,68"},
    {"movesOnlyTheLegUnderThePointer", "R1@0,0 R2@200,152 R3@130,176",
     "W 0,32 60,32 60,120 200,120 Esc r30,32 #Move 30,52", "R1 ab R2 bc R3 de | 0,32 0,52 60,52 60,120 200,120"},
    {"movesALegIntoLineWithTheNextButOne", "R1@0,0 R2@200,88", "W 0,32 0,80 100,80 100,120 200,120 Esc",
     "R1 ab R2 cb R3 db | 0,32 0,120 100,120 200,120 | 100,80 100,120", "", "resistor",
     "100,48 Esc r50,80 #Move 50,120"},
    {"slipsWhenALegIsMoved", "R1@0,0 R2@100,0", "W 0,32 100,32 Esc r50,32 #Move 50,35", "R1 ab R2 cb | 0,32 100,32"},
    {"movesALegNearlyIntoLineWithTheNextButOne", "R1@0,0 R2@200,24",
     "W 0,32 100,32 100,56 200,56 Esc r50,32 #Move 50,53", "R1 ab R2 cb | 0,32 0,56 200,56"},
    {"movesALegAcrossADevice", "R1@0,0 R2@200,0", "W 0,32 100,32 m100,32 100,32 200,32 Esc r50,32 #Move 50,-10",
     "R1 ab R2 cb | 0,32 24,32 24,-10 100,-10 100,32 200,32"},
    {"movesAFreeWireOntoAPin", "R1@0,0", "W 60,60 100,60 100,100 m100,100 Esc r80,60 #Move 24,27",
     "R1 ab | 0,32 40,32 40,72"},
    {"copiesBesideTheFreeEndOfAWire", "", "W -200,100 200,100 m200,100 Esc",
     "R1 ab R2 cb | -200,100 0,100 104,100 200,100", "", "resistor", "0,68 Esc -20,110>20,20 #Copy 100,65"},
    {"movesATransistorUnderItsWire", "Q1@0,0", "W -100,32 100,32 m100,32 Esc r0,0 #Move 0,48",
     "Q1 abc | -100,32 -100,80 16,80 58,80 58,32 100,32"},
    {"movesAWireThatContinuesAnother", "R1@0,0", "W 0,80 150,80 m150,80 0,80 0,32 Esc r0,56 #Move -40,56",
     "R1 ab | 150,80 -40,80 -40,32 0,32"},
    {"movesAFrameWithoutAPin", "R1@0,0 R2@100,0", "W 0,32 100,32 0,-32 100,-32 Esc -20,40>20,-20 #Move 32,50",
     "R1 ab R2 ab | 32,72 66,72 66,32 100,32 | 32,8 66,8 66,-32 100,-32"},
    {"leadsAWireAnewThatWentRoundADevice", "R1@0,0 R2@8,-96", "W 0,32 8,-128 Esc r8,-96 #Move 8,104",
     "R1 ab R2 bc | 0,32 0,72 8,72"},
    {"movesALegWithAFrameThatWouldCrossIt", "R1@0,0",
     "W 0,32 0,64 100,64 100,200 200,200 m200,200 Esc -20,80>20,-40 #Move 0,100",
     "R1 ab | 0,112 0,144 100,144 100,200 200,200"},
    {"copiesAFrameWithWiresThatLeadOut", "R1@0,0 R2@100,0",
     "W 0,32 100,32 0,-32 0,-64 100,-64 100,-32 Esc -20,50>20,-70 #Copy 32,-140",
     "R1 ab R2 ab R3 ab | 0,32 32,32 100,32 | 0,-32 0,-64 100,-64 100,-32 | 32,-160 32,-192 100,-192 100,-64 | "
     "32,-96 32,32"},
    {"mirrorsADiodeInSeries", "D1@0,0 R1@100,0", "W 0,32 100,32 0,-32 100,-32 Esc r0,0 #Mirror",
     "D1 ab R1 ba | 0,32 100,32 | 0,-32 100,-32"},
    {"rotatesADiodeTwice", "D1@0,0 R1@100,0", "W 0,32 100,32 0,-32 100,-32 Esc r0,0 #Rotate r0,0 #Rotate",
     "D1 ab R1 ba | 0,32 100,32 | 0,-32 100,-32"},
    {"rotatesADiodeTwiceAlsoBehindUndo", "D1@0,0 R1@100,0 R2@-100,0",
     "W 0,32 100,32 -100,-32 100,-32 Esc r0,0 #Rotate r0,0 #Rotate F6 r0,0 #Rotate",
     "D1 ab R1 ba R2 bc | 0,32 100,32 | -100,-32 0,-32 100,-32"},
    {"rotatesADiodeAgainLater", "D1@0,0 R1@100,0 R2@-100,0 R3@250,0",
     "W 0,32 100,32 -100,-32 100,-32 Esc r0,0 #Rotate r250,0 #Rotate r0,0 #Rotate",
     "D1 ab R1 ab R2 ac R3 de | 0,-32 24,-32 24,-56 124,-56 124,32 100,32 | "
     "-100,-32 -100,-96 32,-96 32,-32 100,-32 | 32,-32 32,32 0,32"},
    {"changesATransistorBetweenRails", "N1@0,0 R1@100,0 R2@-100,0", "W -100,32 100,32 -100,-32 100,-32 Esc",
     "N1 abc R1 ac R2 ac | -100,32 16,32 100,32 | -100,-32 16,-32 100,-32", "", "pmos",
     "Esc r0,0 #Change_Component_to_pmos"},
    {"connectsWhatLiesOnAWire", "N1@0,0", "W -32,0 16,32 Esc", "N1 ab | -32,0 -32,32 0,32 16,32", "", "resistor",
     "Esc r0,0 #Change_Component_to_resistor"},
    {"rotatesADiodeOnce", "D1@0,0 R1@100,0", "W 0,32 100,32 0,-32 100,-32 Esc r0,0 #Rotate",
     "D1 ab R1 ab | -32,0 -32,32 100,32 | 32,0 32,-32 100,-32"},
    {"tellsOfADeviceThatATurnShorts", "C1@0,0 R1@-32,32", "W -32,0 0,-32 Esc r0,0 #Rotate",
     "C1 aa R1 ab | -32,0 -32,-24 32,-24 32,0", "Both pins of C1 are connected with each other."},
    {"mirrorsATransistorFromLeftToRight", "N1@0,0 R1@-100,0",
     "W -32,0 -100,32 16,-32 -100,-32 Esc r0,0 #Mirror r0,0 #Rotate r0,0 #Rotate",
     "N1 abc R1 ab | 32,0 32,56 -100,56 -100,32 | -16,-32 -100,-32"},
    {"turnsAFrameAboutItsMiddle", "R1@0,0 R2@64,0 R3@200,0", "W 0,32 64,32 64,-32 200,-32 Esc -20,50>90,-60 #Rotate",
     "R1 ab R2 cb R3 cd | 0,-32 0,32 | 64,32 132,32 132,-32 200,-32"},
    {"leavesAMirroredGroundOnItsPin", "R1@0,0 R2@-200,0", "W 0,32 -200,-32 Esc G 0,32 Esc -40,60>40,20 #Mirror",
     "R1 a0 R2 0b | 0,32 -100,32 -100,-32 -200,-32"},
    {"mirrorsAStageBetweenRails", STAGE " -60,150>40,-50 #Mirror",
     "N1 abc R1 cd R2 ed R3 af | -200,128 -176,128 -176,48 24,48 | 0,-32 24,-32 24,48 224,48 224,128 200,128 | "
     "-200,-32 -100,-32 -100,128 0,128 | 0,128 100,128 100,-32 200,-32 | 0,32 0,64"},
    {"mirrorsAStageFromLeftToRight", STAGE " -60,150>40,-50 #Mirror -150,160>150,-60 #Rotate -150,160>150,-60 #Rotate",
     "N1 abc R1 cd R2 ed R3 af | -200,128 -48,128 0,128 | 0,128 200,128 | -200,-32 -48,-32 0,-32 | 0,-32 200,-32 | "
     "-48,64 -48,32"},
    {"deletesADeviceBelowAWire", "R1@0,0", "W -100,60 100,60 100,-100 m100,-100 Esc -20,70>120,-40 #Delete",
     "| -100,60 100,60 100,-100"},
    {"deletesADeviceWithTheEndsOfItsWires", "R1@0,0", "W 0,32 0,100 100,100 m100,100 Esc -20,50>20,-40 #Delete",
     "| 0,100 100,100"},
    {"deletesALabelAndNoPin", "R1@0,0 R2@100,0",
     "W 0,32 0,64 100,64 100,32 Esc A 0,48 'a' Return Esc -20,60>20,20 #Delete",
     "R1 ab R2 cb | 0,32 0,48 0,64 100,64 100,32"},
    {"deletesACorner", "", "W 0,0 100,0 100,100 m100,100 Esc 80,20>120,-20 #Delete", "| 0,0 100,100"},
    {"deletesNoCornerWithAPin", "", "W 0,0 100,0 100,100 m100,100 Esc", "R1 ab | 0,0 100,0 100,100", "", "resistor",
     "100,-32 Esc 80,20>120,-20 #Delete"},
    {"connectsTheFreeEndOfAWire", "", "W 0,0 100,0 m100,0 100,50 100,-50 m100,-50",
     "| 0,0 100,0 | 100,50 100,0 100,-50"},
    {"crossesAWire", "", "W 0,0 100,0 m100,0 50,50 50,-50 m50,-50", "| 0,0 100,0 | 50,50 50,-50"},
};

struct wires : testing::TestWithParam<drawing> {};

// Devices are placed directly on the sheet, but the wires come from gestures alone. The checks are
// EXPECT and not ASSERT, so both results are reported and the window is deleted after a mismatch
// too.
TEST_P(wires, are) {
    const drawing& d = GetParam();
    SCOPED_TRACE(d.steps);
    const QPointer<schematic> window = project::newSchematic();
    hand user(window);
    sheet* const s = window->drawing->currentSheet;
    place(s, d.devices);
    window->drawing->setView(d.zoom, 0, 0);
    user(d.steps);
    // The component is chosen by a call here rather than by a gesture. Some rows drop it at once
    // with Esc and then use the menu entry that names it, such as #Change_Component_to_pmos.
    if (*d.hangs) {
        window->drawing->setPlaceComponentMode(components::findComponent(d.hangs, "devices"));
        user(d.further);
    }
    // The sheet is asked for again, so this reads whichever one is current after the steps.
    EXPECT_EQ(dump(*window->drawing->currentSheet), d.result);
    EXPECT_EQ(user.status(), d.status);
    delete window;
}

// The tests are called drawn/wires.are/ followed by the name of the row, which is what a filter
// needs to run a single one.
INSTANTIATE_TEST_SUITE_P(drawn, wires, testing::ValuesIn(table), [](const auto& row) { return row.param.name; });

// --- Random work ---

QString at(QPoint p) { return QString("%1,%2 ").arg(p.x()).arg(p.y()); }

// Holds a window, its user and a seeded generator. A caller takes a step, plays the text it
// returns, then checks the sheet.
struct randomWork {
    explicit randomWork(int seed) : random(unsigned(seed)) { d.setView(1, 0, 0); }
    ~randomWork() { delete window; }

    // Gives 0 to n - 1; n must be positive. The engine and a remainder yield the same numbers for
    // a seed with every standard library, which std::uniform_int_distribution does not promise.
    int below(int n) { return int(random() % unsigned(n)); }
    // Points 32 units apart, x from -192 to 192 and y from -128 to 128. Resistor pins lie 32 units
    // from the middle and so fall on the same points, which makes wires and pins meet often. All
    // of them are in sight at a zoom of 1.
    QPoint place() { return {32 * (below(13) - 6), 32 * (below(9) - 4)}; }

    // Returns the steps still to be played, but some cases have already acted by then: they set a
    // mode or play a gesture themselves. The result therefore has to be played once, before the
    // next call. The text from at ends in a space, so further steps can be appended directly.
    QString step() {
        const QString there = at(place());
        // Of nine equal chances, two place a component, three draw a wire, and one each goes to
        // moving or copying, to turning, and to deleting or pasting. The last, 8, has no case and
        // goes on behind the switch.
        switch (below(9)) {
            case 0:
            case 1: {
                const char* const components[] = {"resistor", "capacitor", "voltage_dc", "nmos", "vcvs"};
                d.setPlaceComponentMode(components::findComponent(components[below(5)], "devices"));
                return QString(below(2) ? "s0,0 " : "") + there + "Esc";
            }
            case 2:
            case 3:
            case 4: {
                // The loop includes 0, so one to three points follow the start, each with Ctrl in
                // one of four cases. One more place then ends the wire by the middle button or a
                // double click.
                QString way = "W " + there;
                for (int i = below(3); i >= 0; i--) way += (below(4) ? "" : "c") + at(place());
                // The space from at has to go before "x2", or hand would read it as a step of its
                // own. The second Esc is needed because the first may only drop a wire that has
                // begun.
                return way + (below(2) ? 'm' + at(place()) : at(place()).trimmed() + "x2 ") + "Esc Esc";
            }
            case 5:
                // The call below takes no position, so the pointer has to be on its place before.
                // Two times in three it moves, otherwise it copies; the click that is returned
                // puts the element down.
                user('o' + there);
                below(3) ? d.moveElementUsed() : d.copyElementUsed();
                return at(place()) + "Esc";
            case 6:
                user('o' + there);
                d.rotateElementUsed();
                // The turn is already done. This step only lets hand wait until all that came of
                // it is finished and painted.
                return 'o' + there;
            case 7:
                if (below(2)) return 'o' + there + "Del";
                user('o' + there + "Ctrl+C Ctrl+V");
                // Without this the places that follow would be mapped through the changed view and
                // might be out of sight, which hand reports as a failure.
                d.setView(1, 0, 0);  // it shows what was pasted
                return at(place()) + "Esc";
        }
        // Reached only for 8: half of these undo the last change, the others place a ground.
        if (below(2)) return "F6";
        d.setGroundMode();
        return there + "Esc";
    }

    using lines = std::vector<pointArray>;
    lines wires() const {
        lines all;
        for (const sElement* e : d.currentSheet->elements())
            if (e->isWire()) all.push_back(e->getPoints());
        return all;
    }
    // Whether p is on the level or upright piece from a to b, ends included, in whichever order
    // they are given. For a slanted piece it is always false. 50,0 lies between 0,0 and 100,0, but
    // 50,1 does not.
    static bool lies(QPoint p, QPoint a, QPoint b) {
        const auto between = [](int v, int a, int b) { return std::min(a, b) <= v && v <= std::max(a, b); };
        return between(p.x(), a.x(), b.x()) && between(p.y(), a.y(), b.y()) && (a.x() == b.x() || a.y() == b.y());
    }
    // Looks at each piece between neighbouring points. A line with fewer than two points passes
    // nothing.
    static bool passes(const pointArray& line, QPoint p) {
        for (qsizetype i = 1; i < line.size(); i++)
            if (lies(p, line[i - 1], line[i])) return true;
        return false;
    }
    // Its next piece goes back over the one before.
    static bool isFolded(const pointArray& line) {
        // Takes three points at a time and needs both tests, as either piece may be the longer. In
        // 0,0 100,0 40,0 the last point lies on the first piece; in 0,0 40,0 -60,0 the first point
        // lies on the second piece. A straight 0,0 40,0 100,0 meets neither test.
        for (qsizetype i = 2; i < line.size(); i++)
            if (passes(line.mid(i - 2, 2), line[i]) || passes(line.mid(i - 1, 2), line[i - 2])) return true;
        return false;
    }

    // A device pin, wire end or ground that lies on a wire must be one of that wire's points. If a
    // wire ends at 50,0 on another from 0,0 to 100,0, the other must hold 50,0 too. Wires that
    // merely cross are left alone, since neither ends there.
    void check() const {
        const lines all = wires();
        for (const sElement* e : d.currentSheet->elements()) {
            // Other elements get an empty list and are not checked. A wire is also compared with
            // itself, which reports nothing because it contains its own ends.
            const pointArray line = e->getPoints(), pins = e->isDevice()   ? e->getSnapPoints()
                                                           : e->isWire()   ? pointArray{line.first(), line.last()}
                                                           : e->isGround() ? line
                                                                           : pointArray();
            for (QPoint pin : pins)
                for (const pointArray& wire : all)
                    if (passes(wire, pin) && !wire.contains(pin))
                        ADD_FAILURE() << e->write().toStdString() << " is open at " << at(pin).toStdString();
            if (e->isDevice()) checkDevice(*e, pins, all);
        }
    }
    // All of them have 64 units from one side to the other.
    void checkDevice(const sElement& e, const pointArray& pins, const lines& all) const {
        // A wire with both ends on pins of this device was led from pin to pin on purpose. The
        // device is then not checked at all.
        const auto isMeant = [&](const pointArray& wire) {
            return pins.contains(wire.first()) && pins.contains(wire.last());
        };
        if (std::ranges::any_of(all, isMeant)) return;
        for (QPoint a : pins)
            for (QPoint b : pins) {
                // The loops give each pair in both orders. Only a step of +64 along one axis is
                // kept, so a resistor is tried once, from 0,-32 to 0,32. The second condition
                // drops slanted pairs whose parts add up to 64.
                if ((b - a).x() + (b - a).y() != 64 || ((b - a).x() && (b - a).y())) continue;
                int covered = 0;
                // Samples eight points, 4, 12 and so on up to 60 units from a, leaving out the
                // pins themselves. Different wires may cover different points. Only when all eight
                // are covered does a wire count as running through; one that crosses at a right
                // angle covers one at most.
                for (int i = 1; i < 16; i += 2)
                    covered +=
                        std::ranges::any_of(all, [&](const pointArray& w) { return passes(w, a + (b - a) * i / 16); });
                EXPECT_LT(covered, 8) << "a wire runs through " << e.write().toStdString();
            }
    }

    // The order of these members matters: user and d are initialised from window. The destructor
    // deletes the window while user still exists, whose own destructor touches only the
    // application object.
    const QPointer<schematic> window = project::newSchematic();
    hand user{window};
    schematicDisplay& d = *window->drawing;
    std::mt19937 random;
};

// RANDOM_SEED repeats one of them, RANDOM_RUNS makes more.
TEST(randomWires, connectWhatTheyTouch) {
    // Unset, 0 or not a number gives 4, so seeds 0 to 3 run by default. RANDOM_SEED=17 alone runs
    // 17 to 20; with RANDOM_RUNS=1 it runs only 17.
    const int runs = qEnvironmentVariableIntValue("RANDOM_RUNS") ?: 4;
    const int first = qEnvironmentVariableIntValue("RANDOM_SEED");
    for (int seed = first; seed < first + runs; seed++) {
        randomWork work(seed);
        std::string done = "seed " + std::to_string(seed) + ':';
        for (int i = 0; i < 40; i++) {
            const QString step = work.step();
            // This holds the text of the steps but not the calls that step made itself, so "64,32
            // Esc" may place, move, copy or paste something.
            done += "\n" + step.toStdString();
            work.user(step);
            SCOPED_TRACE(done);
            // A wire that goes back over itself is not judged. Its step is taken back, so that
            // later ones do not build on it, and still counts as one of the 40.
            if (std::ranges::any_of(work.wires(), randomWork::isFolded)) {
                work.d.undo();
                continue;
            }
            work.check();
            // Ends the whole test at the first step that fails, since later steps would report the
            // same fault again. The first line of each element is added to show the sheet as it
            // was then.
            if (testing::Test::HasFailure()) {
                std::string state;
                for (const sElement* e : work.d.currentSheet->elements())
                    state += e->write().section('\n', 0, 0).toStdString() + '\n';
                ADD_FAILURE() << state;
                return;
            }
        }
    }
}

// Straight ones may put a device in series.
TEST(randomWires, leadFromPinToPin) {
    randomWork work(0);
    sheet& s = *work.d.currentSheet;
    // The window and generator stay the same for all runs. The sheet is emptied each time, and the
    // random numbers go on, so the resistors stand differently.
    for (int run = 0; run < 12; run++) {
        while (s.firstElement) s.deleteElement(s.firstElement->thisElement);
        pointArray pins;
        for (int i = 0; i < 6; i++) {
            // Three columns and two rows, 130 units apart, each resistor shifted by up to 56 to
            // the side and 40 in height. With 64 units from pin to pin, at least 26 remain between
            // the rows, so no two overlap.
            const QPoint p(i % 3 * 130 + 8 * work.below(8), i / 3 * 130 + 8 * work.below(6));
            pins += s.addPlacement("resistor", "devices", p, {})->getSnapPoints();
        }
        std::string done;
        for (int i = 0; i < 5; i++) {
            // Relies on 12 pins, two for each of the six resistors. The same pin may be drawn
            // twice; the next line skips that, as it does any pair less than 8 units apart in
            // either direction.
            const QPoint a = pins[work.below(12)], b = pins[work.below(12)], way = b - a;
            if (std::min(std::abs(way.x()), std::abs(way.y())) < 8) continue;
            const QString step = "W " + at(a) + at(b) + "Esc Esc";
            done += step.toStdString() + '\n';
            work.user(step);
            // The two defaults differ on purpose: if neither point has a node, -1 and -2 are
            // unequal and the test fails instead of passing.
            EXPECT_EQ(s.nodeAtPoint.value(a, -1), s.nodeAtPoint.value(b, -2)) << done << work.user.shapes();
        }
    }
}

}  // namespace
