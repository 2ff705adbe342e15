/*
 * Checks the reading and writing of Gerber files through the design class, with small files made
 * for each case. The reader tests put commands into a temporary file, import or open it, and
 * compare the text listing, the extent or the layer area with numbers worked out by hand. The
 * writer tests save a design, which gives one .gbx file per layer beside a macro that loads them,
 * and look at the files, the reports and the ownership check of gerber::foreignFiles. Layer names
 * and the working folder are shared by the whole process, so a test that changes them has to put
 * them back.
 */
#include "formats/listing.h"

#include "boolmw/booleanHandler.h"
#include "fileio/temporaryFile.h"
#include "formats/board/gerber.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

namespace {

const QByteArray head = "%FSLAX33Y33*%\n%MOMM*%\n";  // a step is a micrometre

// What a file draws on layer 5, in micrometres.
QString draws(const QByteArray& commands, const QByteArray& begin = head) {
    // With a database unit of 1e-6 m, the coordinates in the listing are the micrometres of the
    // commands, so the expected strings need no conversion.
    design d;
    d.databaseunits = 1e-6;
    d.activeLayer = 5;
    const madeFile file("a.gbr", begin + commands + "M02*\n");
    EXPECT_TRUE(d.importFile(file.path));
    // Joins the listing into one line and drops its first section, the cell name. A file that
    // draws nothing therefore gives an empty string.
    return d.listing().replace("\n  ", " | ").section(" | ", 1);
}

QString extent(const QByteArray& commands) {
    design d;
    d.databaseunits = 1e-6;
    // The temporary madeFile lives until the end of the full expression, so the file is still
    // there while importFile reads it.
    EXPECT_TRUE(d.importFile(madeFile("a.gbr", head + commands + "M02*\n").path));
    const QPoint a = d.currentCell->minimum(), b = d.currentCell->maximum();
    return QString("%1,%2 %3,%4").arg(a.x()).arg(a.y()).arg(b.x()).arg(b.y());
}

TEST(gerberReader, drawsFlashesAndRegions) {
    // Boxes are listed as left,top right,bottom. A 10 x 20 aperture drawn from 0 to 100 sweeps
    // -5,10 105,-10, and a diagonal stroke gives a hexagon. Coordinates are modal: Y50 alone
    // repeats the drawing operation at X100. In the repeat case the second copy lies 50 further
    // right, at 45 to 55. LR90, LS2 and LR0 leave only the scale, as a later rotation replaces the
    // earlier one. Mirroring comes before rotation: corner 5,20 turned by 30 degrees lands on
    // -6,20, whereas mirroring afterwards would give 6,20.
    const std::pair<const char*, const char*> cases[] = {
        {"%ADD10C,0.2*%D10*X0Y0D02*X100Y0D01*Y50*", "path 5/0 w200 c1 0,0 100,0 | path 5/0 w200 c1 100,0 100,50"},
        {"%ADD10C,0.2*%D10*X0Y0D02*X100Y0D01*G04 D2 is #@! no move*G01**Y50*",
         "path 5/0 w200 c1 0,0 100,0 | path 5/0 w200 c1 100,0 100,50"},
        {"%ADD10R,0.01X0.01*%D10*X0Y0D02*X100Y0D01*", "path 5/0 w10 c2 0,0 100,0"},
        {"%ADD10R,0.01X0.02*%D10*X0Y0D02*X100Y0D01*", "box 5/0 -5,10 105,-10"},
        {"%ADD10R,0.01X0.02*%D10*X0Y0D02*X100Y100D01*", "polygon 5/0 -5,-10 5,-10 105,90 105,110 95,110 -5,10"},
        {"%ADD10R,0.01X0.02*%D10*X100Y200D03*X300D03*", "box 5/0 295,210 305,190 | box 5/0 95,210 105,190"},
        {"G36*X0Y0D02*X9D01*Y9D01*X0Y0D01*X20D02*X29D01*Y9D01*G37*",
         "polygon 5/0 0,0 9,0 9,9 | polygon 5/0 20,0 29,0 29,9"},
        {"%SRX2Y1I0.05J0*%%ADD10R,0.01X0.02*%D10*X0Y0D03*%SR*%X5Y0D03*",
         "box 5/0 -5,10 5,-10 | box 5/0 0,10 10,-10 | box 5/0 45,10 55,-10"},
        {"%ADD10R,0.01X0.02*%D10*%LPC*%X0Y0D03*%LPD*%X0D03*", "box 5/0 -5,10 5,-10"},
        {"%ADD10R,0.01X0.02*%D10*%LR90*%X5Y0D03*", "box 5/0 -5,5 15,-5"},
        {"%ADD10R,0.01X0.02*%D10*%LR90*LS2*LR0*LMN*%X0Y0D03*", "box 5/0 -10,20 10,-20"},
        {"%ADD10R,0.01X0.04*%D10*%LMX*LR30*%X0Y0D03*", "polygon 5/0 -14,15 6,-20 14,-15 -6,20"},
        {"%ADD10C,0.0*%D10*X0Y0D02*X100Y0D01*D01*D03*", "path 5/0 w0 c0 0,0 100,0"},
        {"%ADD10C,0.01*%D10*%LS2*%X0Y0D02*X9Y0D01*", "path 5/0 w20 c1 0,0 9,0"},
        {"%TF.FileFunction,Copper*%%ADD10R,0.01*%G54D10*X0Y0D03*", "box 5/0 -5,5 5,-5"},
        {"G91*%ADD10R,0.01*%D10*X5Y0D03*X5D03*", "box 5/0 0,5 10,-5 | box 5/0 5,5 15,-5"},
        {"%ADD2000000000R,0.01*%D2000000000*X0Y0D03*", "box 5/0 -5,5 5,-5"},
        {"D10*X0Y0D03*G99*", ""},
    };
    for (const auto& [commands, shapes] : cases) EXPECT_EQ(draws(commands), shapes) << commands;
    // Both reports belong to the last case, which selects D10 without defining it and ends with
    // G99. Keep that case last when adding others. Its import still succeeds, as draws() checks,
    // but yields no shapes.
    EXPECT_TRUE(errorreport::getLastReport().contains("undefined aperture (10)"));
    EXPECT_TRUE(errorreport::getLastReport().contains("unsupported G code(99)"));
}

TEST(gerberReader, aFileThatIsCutOffLacksShapes) {
    // A flash followed by a region, so that a cut can fall inside a coordinate, before the closing
    // edge, before G37 or just before the end mark.
    const QByteArray whole = head + "%ADD10R,0.01*%D10*X0Y0D03*G36*X0Y0D02*X9D01*Y9D01*X0Y0D01*G37*M02*";
    // The text is cut in front of the last occurrence of the string, and the empty string stands
    // for the whole file. Even when only M02 is gone the file must count as incomplete, since
    // nothing else tells that no shapes followed.
    for (const char* end : {"X0Y0D01", "Y0D01*G37", "G37", "M02", ""}) {
        design d;
        // A cut file still opens. The loss shows in lacksShapes and in the rank of the report, not
        // in the return value.
        ASSERT_TRUE(d.openFile(madeFile("a.gbr", *end ? whole.first(whole.lastIndexOf(end)) : whole).path));
        EXPECT_EQ(d.lacksShapes, *end != 0) << end;
        EXPECT_EQ(errorreport::getLastRang() <= severity::error, *end != 0) << end;
    }
}

TEST(gerberReader, whatWasReadBeforeAFailureHasItsApertures) {
    // Thirty aperture blocks are opened inside each other and none is closed, which makes the load
    // fail after the flash has already been read.
    const QByteArray blocks = QByteArray("%ABD12*%").repeated(30),
                     flash = "%AMm*21,1,0.002,0.002,0,0,0*%%ADD10m*%D10*X0Y0D03*";
    design d;
    EXPECT_FALSE(d.openFile(madeFile("a.gbr", head + flash + blocks).path));
    // Here the database unit isn't changed: the 0.002 mm square is 2000 steps wide, so its edges
    // are at -1000 and 1000. The macro's cell must be filled although the load returned false, or
    // the reference to a_m would show nothing.
    EXPECT_EQ(d.listing(), "a_m:\n  box 1/0 -1000,1000 1000,-1000\nnoname:\n  a_m 0,0");
}

TEST(gerberReader, aMissingPercentSignHidesNothingElse) {
    const QByteArray flash = "X100Y200D03*";
    // The percent sign is missing in front of a definition, behind it, in front of a macro, or
    // between a macro and what follows. In the fourth text a single sign has to end the macro and
    // also start the aperture definition. The flash must appear each time, together with the
    // report.
    for (const char* commands :
         {"ADD10R,0.01X0.02*%D10*", "%ADD10R,0.01X0.02*D10*", "5AMm*1,1,1,0,0*%%ADD10R,0.01X0.02*%D10*",
          "%AMm*1,1,1,0,0*%ADD10R,0.01X0.02*%D10*", "%AMm*1,1,1,0,0*D11*%ADD10R,0.01X0.02*%D10*"}) {
        EXPECT_EQ(draws(commands + flash), "box 5/0 95,210 105,190") << commands;
        EXPECT_TRUE(errorreport::getLastReport().contains("A percent sign is missing.")) << commands;
    }
}

TEST(gerberReader, numbersFollowTheFormatOfTheFile) {
    const char* flash = "%ADD10R,0.01*%D10*X123Y0D03*";
    // The same digits 123 are read under each header. With three decimals in millimetres they are
    // 0.123 mm, or 123 micrometres. With trailing zeros left out (T) they are filled up to 123000,
    // which is 123 mm. With four decimals in inches they are 0.0123 in, or 312.42 micrometres,
    // listed as 312. A byte order mark in front and N, D and M fields in the format must not
    // disturb this.
    const std::pair<const char*, int> cases[] = {
        {"%FSLAX33Y33*%%MOMM*%", 123},       {"%FSTAX33Y33*%%MOMM*%", 123000},
        {"%FSLAX24Y24*%%MOIN*%", 312},       {"\xef\xbb\xbf%FSLAX33Y33*%%MOMM*%", 123},
        {"%FSAX24Y24*%%MOIN*%", 312},        {"%FSLAX23Y23*%G71*", 123},
        {"%FSLAN2X33Y33D2M2*%%MOMM*%", 123},
    };
    for (const auto& [format, x] : cases) {
        const QString drawn = draws(flash, format);
        // Skips "box" and "5/0" and keeps the two corners. The mean of their x values is the flash
        // position whatever the aperture size, which matters because 0.01 is 10 micrometres in one
        // header and 254 in another: (185 + 439) / 2 is 312.
        const QStringList corners = drawn.section(' ', 2).split(' ');
        EXPECT_EQ((corners[0].section(',', 0, 0).toInt() + corners[1].section(',', 0, 0).toInt()) / 2, x) << format;
    }
}

TEST(gerberReader, standardApertures) {
    // A hole, the last parameter of some apertures, must not change the extent. The square polygon
    // has its corners on a circle of radius 100, and turned by 45 degrees they lie at 70.7,
    // rounded to 71.
    const std::pair<const char*, const char*> cases[] = {
        {"C,0.2", "-100,-100 100,100"},   {"C,0.2X0.1", "-100,-100 100,100"}, {"R,0.2X0.1X0.05", "-100,-50 100,50"},
        {"O,0.2X0.1", "-100,-50 100,50"}, {"P,0.2X4X45", "-71,-71 71,71"},    {"RECT,0.2X0.1X90", "-50,-100 50,100"},
    };
    for (const auto& [aperture, size] : cases)
        EXPECT_EQ(extent("%ADD10" + QByteArray(aperture) + "*%D10*X0Y0D03*"), size) << aperture;
    design d;
    ASSERT_TRUE(d.openFile(madeFile("a.gbr", head + "%ADD10R,0.2X0.2X0.1X0.1*%D10*X0Y0D03*M02*").path));
    // The extent can't show a hole, so this compares the area: 200 x 200 less 100 x 100 is 30000
    // square micrometres, and a square micrometre has 1e6 square steps in the default unit.
    EXPECT_EQ(d.currentCell->areaLayer(d.activeLayer), 30000e6);
}

TEST(gerberReader, arcs) {
    // three quarters of a circle under G75, a quarter under G74
    const QByteArray pen = "%ADD10C,0.002*%D10*X0Y0D02*";
    // The arcs start at 0,0, the leftmost point of a circle around 1000,0. Clockwise to 1000,-1000
    // passes the top and the right side, hence 2001,1001 with half the pen width of 2 added. The
    // quarter reaches only the bottom. Under G75 equal start and end points mean a full circle,
    // not an empty arc.
    EXPECT_EQ(extent(pen + "G75*G02*X1000Y-1000I1000J0D01*"), "-1,-1001 2001,1001");
    EXPECT_EQ(extent(pen + "G74*G03*X1000Y-1000I1000J0D01*"), "-1,-1001 1001,1");
    EXPECT_EQ(extent(pen + "G74*G03*X1001Y-1000I1000J0D01*"), "-1,-1001 1002,1") << "a rounded end";
    EXPECT_EQ(extent(pen + "G75*G03*X0Y0I1000J0D01*"), "-1,-1001 2001,1001");
}

TEST(gerberReader, macrosAreCellsWithTheirExpressions) {
    // The aperture passes $1 = 0.02 and $2 = 0.01, so the first body is 0.03 wide and 0.02 high.
    // Rotation is around the macro's origin, not the centre of the shape: a square centred at 10,0
    // and turned by 90 degrees ends up around 0,10. A primitive with exposure 0 cuts away what the
    // macro drew before it, here the right half of the square.
    const std::pair<const char*, const char*> cases[] = {
        {"21,1,$1+$2,($1-$2)x2,0,0,0*", "box 5/0 -15,10 15,-10"},
        {"$3=$1/2*0 a comment, $9*21,1,$3,$3,0.01,0,90*", "box 5/0 -5,15 5,5"},
        {"20,1,0.01,0,0,0.1,0,0*", "path 5/0 w10 c0 0,0 100,0"},
        {"4,1,3,0,0,0.01,0,0.01,0.01,0,0,90*", "polygon 5/0 -10,10 0,0 0,10"},
        {"21,1,0.1,0.1,0,0,0*21,0,0.1,0.1,0.05,0,0*", "polygon 5/0 -50,-50 0,-50 0,50 -50,50"},
        {"99,1*21,1,0.1*21,1,0.1,$,0,0,0*", ""},
    };
    for (const auto& [body, shapes] : cases) {
        design d;
        d.databaseunits = 1e-6;
        d.activeLayer = 5;
        const madeFile file("b.gbr", head + "%AMx*\n" + body + "%%ADD10x,0.02X0.01*%D10*X0Y0D03*X7D03*M02*");
        ASSERT_TRUE(d.importFile(file.path));
        // The cell name joins the file's base name, the macro name and the parameters. Both
        // flashes refer to this one cell, which exists even if none of its primitives could be
        // used.
        EXPECT_EQ(design::listing(d.findCell("b_x_0.02X0.01")).join(" | "), shapes) << body;
        EXPECT_EQ(design::listing(d.findCell("noname")), QStringList({"b_x_0.02X0.01 0,0", "b_x_0.02X0.01 7,0"}));
    }
    // Counts the three bad primitives of the last body: an unknown code, one with too few values
    // and one with a lone $. That body has to stay last.
    EXPECT_TRUE(errorreport::getLastReport().contains("3 unsupported macro primitive"));
}

// Areas in square micrometres. The next layer, which may be another one of the board, stays as it was.
TEST(gerberReader, clearShapesAreCutOutOfWhatCameBefore) {
    const QByteArray plane = "G36*X0Y0D02*X100D01*Y100D01*X0D01*Y0D01*G37*", dark = "%LPD*%", clear = "%LPC*%",
                     squares = "%ADD10R,0.01*%%ADD20R,0.02*%%ADD30R,0.03*%%AMm*21,1,0.02,0.02,0,0,0*%%ADD40m*%";
    // A block with polarity changes of its own: 30 x 30 dark, 20 x 20 clear, 10 x 10 dark, which
    // leaves 900 - 400 + 100 = 600.
    const QByteArray ring = "%ABD50*%D30*X0Y0D03*" + clear + "D20*X0D03*" + dark + "D10*X0D03*%AB*%";
    const auto flash = [](int aperture, int x, int y) {
        return "D" + QByteArray::number(aperture) + "*X" + QByteArray::number(x) + "Y" + QByteArray::number(y) + "D03*";
    };
    // Clear removes only what was drawn earlier, so a plane drawn afterwards keeps its 10000. In
    // the third case 10000 - 400 + 100 loses another 250 to the last flash: 200 of the plane and
    // 50 of the small square. A flash that gets cut no longer refers to its aperture's cell, and
    // untouched ones still do. The diamond a_r is close to the clear square but not hit, so its
    // cell stays; its corners round to 14, giving 2 x 14 x 14 = 392. Overlapping shapes count
    // twice, as in 9600 + 600.
    const std::tuple<QByteArray, double, const char*> cases[] = {
        {plane + clear + flash(20, 50, 50), 9600, ""},
        {clear + flash(20, 50, 50) + dark + plane, 10000, ""},
        {plane + clear + flash(20, 50, 50) + dark + flash(10, 50, 50) + clear + flash(20, 60, 50), 9450, ""},
        {plane + clear + flash(40, 50, 50) + flash(40, 100, 100) + dark + flash(40, 50, 50), 9900, "a_m"},
        {flash(40, 0, 0) + flash(40, 90, 0) + clear + flash(20, 100, 0), 600, "a_m"},
        {flash(40, 0, 0) + clear + flash(20, 10, 0), 200, ""},
        {"%AMr*21,1,0.02,0.02,0,0,45*%%ADD60r*%" + flash(60, 0, 0) + clear + flash(10, 14, 14), 392, "a_r"},
        {plane + "%SRX2Y2I0.05J0.05*%" + clear + flash(20, 25, 25) + dark + flash(10, 25, 25) + "%SR*%", 8800, ""},
        {"%SRX2Y1I0.01J0*%" + dark + flash(20, 0, 0) + clear + flash(10, 0, 0) + "%SR*%", 500, ""},
        {ring + plane + flash(50, 50, 50), 9600 + 600, "a_D50"},
        {ring + plane + clear + flash(50, 50, 50), 9400, "a_D50"},
        {ring + flash(50, 0, 0) + clear + flash(30, 15, 0), 300, ""},
        {"%ABD60*%D30*X0Y0D03*" + clear + "D40*X0D03*" + dark + "%AB*%" + flash(60, 0, 0), 500, "a_D60"},
    };
    for (const auto& [commands, drawn, cells] : cases) {
        design d;
        d.databaseunits = 1e-6;
        d.activeLayer = 5;
        // One square unit on another layer, far from the shapes, shows that neither clearing nor
        // updating reaches beyond the active layer.
        d.currentCell->addBox(-500, -500, 1, 1, 6);
        const madeFile file("a.gbr", head + squares + commands + "M02*");
        ASSERT_TRUE(d.importFile(file.path));
        EXPECT_EQ(d.currentCell->areaLayer(5), drawn) << commands.data();
        EXPECT_EQ(d.currentCell->areaLayer(6), 1) << commands.data();
        QStringList names = d.cellNames().values();
        names.removeAll("noname");
        names.sort();
        EXPECT_EQ(names.join(' '), cells) << commands.data();
        // Loading the file again must replace the shapes. If the old ones stayed, the area would
        // grow.
        ASSERT_TRUE(d.updateFile(file.path));
        EXPECT_EQ(d.currentCell->areaLayer(6), 1) << "updated: " << commands.data();
        EXPECT_EQ(d.currentCell->areaLayer(5), drawn) << "updated: " << commands.data();
        // Aperture cells that are no longer used must not be left behind as additional top cells.
        EXPECT_EQ(d.findTopCells(), QList<cell*>({d.currentCell})) << commands.data();
    }
}

TEST(gerberReader, allFilesOfABoardComeIntoItsCell) {
    design d;
    // This cell is larger than anything in the file. The import and the update must still keep the
    // board as current cell instead of turning to the largest one.
    d.addCell("larger")->addBox(0, 0, 9, 9, 5);
    cell* const board = d.currentCell = d.addCell("board");
    const madeFile file("a.gbr", head + "%ADD10R,0.01*%D10*X0Y0D03*M02*");
    for (int layer : {5, 6}) {
        d.activeLayer = layer;
        ASSERT_TRUE(d.importFile(file.path));
        ASSERT_TRUE(d.updateFile(file.path));
        EXPECT_EQ(d.currentCell, board);
        EXPECT_TRUE(board->useLayer(layer));
    }
}

TEST(gerberReader, anUpdateReplacesTheActiveLayerAndItsApertures) {
    design d;
    d.activeLayer = 5;
    d.currentCell->addBox(0, 0, 1, 1, 7);
    const QByteArray text =
        head + "%AMm*1,1,0.1,0,0*%%ADD10m*%%ADD11R,0.01*%%ABD12*%D10*X5Y0D03*%AB*%D10*X1Y0D03*D11*X0D03*D12*X7D03*M02*";
    // Both files have the base name a and the same apertures, so the cells for layer 5 and layer 6
    // compete for the same names. Updating one side must not take the cells of the other.
    const madeFile file("a.gbr", text), otherSide("a.gbl", text);
    ASSERT_TRUE(d.importFile(file.path));
    d.activeLayer = 6;
    ASSERT_TRUE(d.importFile(otherSide.path));
    d.activeLayer = 5;
    // A cell made by the user whose name and size look like an aperture of the file. It must
    // outlive the update, both before and after the design has been through a GDS file.
    cell *target = d.currentCell, *own = d.addCell("a_m7");
    own->addBox(-50000, -50000, 100000, 100000, 5);  // as large as the aperture
    target->addCellref(own, {0, 0});
    d.currentCell = target;
    const QString before = d.listing();
    ASSERT_TRUE(d.updateFile(file.path));
    EXPECT_EQ(d.listing(), before);
    // who has made a cell isn't in a file
    const madeFile saved("a.gds");
    ASSERT_TRUE(d.saveFile(saved.path));
    ASSERT_TRUE(d.openFile(saved.path));
    d.activeLayer = 5;
    ASSERT_TRUE(d.updateFile(file.path));
    EXPECT_EQ(d.listing(), before);
    // After reopening, the origin of a_m7 can't be known, so it is kept and named in a report for
    // the user to decide.
    EXPECT_TRUE(
        errorreport::getLastReport().contains("may be of an earlier load of the file: remove it if so. (a_m7)"));
    cell* const changed = d.findCell("a_m");
    changed->addBox(0, 0, 9, 9, 5);
    ASSERT_TRUE(d.updateFile(file.path));
    // Once its content has been edited, an aperture cell must not be deleted by an update: the
    // same object has to be found again.
    EXPECT_EQ(d.findCell("a_m"), changed);
}

TEST(gerberWriter, theTextOfALayer) {
    design d;
    cell* c = d.currentCell = d.addCell("TOP*%1");
    c->addBox(-5, 0, 5, 10, 5);
    c->addPolygon({{0, 0}, {9, 0}, {9, 9}, {0, 0}}, 5);
    c->addPath({{0, 0}, {2000, 0}}, 5, 100)->setCap(1);
    c->addText(5, {0, 0}, "lost");
    const madeFile file("a.gbx");
    ASSERT_TRUE(d.saveFile(file.path));
    // The text was not written, and the design still counts as modified after the export.
    EXPECT_TRUE(d.modified());
    QFile layer(QString(file.path).replace("a.gbx", "a-" + layers::num[5].name + ".gbx"));
    ASSERT_TRUE(layer.open(QIODevice::ReadOnly));
    // The star and percent sign are taken out of the cell name because they would end the command.
    // One step is 1e-6 mm, so the width of 100 becomes 0.0001. The box from -5 to 0 has its centre
    // at -2.5, which is written as -3. The first line is skipped.
    EXPECT_EQ(QString::fromUtf8(layer.readAll()).split("\r\n").mid(1),
              QStringList({"%MOMM*%", "%FSLAX46Y46*%", "%INTOP1*%", "%ADD010C,0.0001*%", "%ADD011R,0.000005X0.00001*%",
                           "D010*", "X0Y0D02*", "X2000Y0D01*", "D011*", "X-3Y5D03*", "G36*", "G01X0Y0D02*", "X9Y0D01*",
                           "X9Y9D01*", "X0Y0D01*", "G37*", "M02*", ""}));
    EXPECT_TRUE(errorreport::getLastReport().contains("Texts can not be saved in this format."));
    EXPECT_TRUE(lastNotice().contains(QFileInfo(layer).fileName())) << "there is no a.gbx";
}

TEST(gerberWriter, aFileOfPolygonsHasAnAperture) {
    design d;
    d.currentCell->addPolygon({{0, 0}, {9, 0}, {9, 9}, {0, 0}}, 5);
    const madeFile file("a.gbx");
    ASSERT_TRUE(d.saveFile(file.path));
    QFile layer(QString(file.path).replace("a.gbx", "a-" + layers::num[5].name + ".gbx"));
    ASSERT_TRUE(layer.open(QIODevice::ReadOnly));
    // Regions are drawn without an aperture, yet the file must define one.
    EXPECT_TRUE(layer.readAll().contains("%ADD010C,"));
}

// The outline would go on at the other end of the coordinates.
TEST(gerberWriter, aWireWithoutRoomForItsOutlineIsReported) {
    design d;
    // The largest int is 2147483647. Half the width of 2000 added to 2147483000 goes beyond it,
    // although the points themselves still fit.
    d.currentCell->addPath({{0, 0}, {2147483000, 0}, {2147483000, 5000}}, 5, 2000);
    d.saveFile(madeFile("a.gbx").path);
    EXPECT_TRUE(errorreport::getLastReport().contains("Wires at the end of the drawing area"));
}

TEST(gerberWriter, everyLayerGetsAFileOfItsOwnBesideTheMacro) {
    design d;
    const QStringList names{layers::num[5].name, layers::num[6].name, layers::num[7].name};
    // Equal names would put two layers into one file, so the second gets its number appended. The
    // slash in the third is replaced, which keeps the file in the folder of the macro. The quote
    // has to be escaped where the macro uses it in strings.
    layers::num[5].name = layers::num[6].name = "a\"b";
    layers::num[7].name = "../x";
    cell* inner = d.addCell("inner");
    for (int n : {5, 6, 7}) inner->addBox(0, 0, n, n, n);
    d.currentCell->addCellref(inner, {10, 0});
    const madeFile file("a.gerber.razive");
    ASSERT_TRUE(d.saveFile(file.path));
    EXPECT_EQ(QDir(QFileInfo(file.path).path()).entryList(QDir::Files),
              QStringList({"a-.._x.gbx", "a-a\"b-6.gbx", "a-a\"b.gbx", "a.gerber.razive"}));
    EXPECT_TRUE(
        file.content().contains("layers::num[6].name=\"a\\\"b\";\nrazive->drawing->activeLayer=6;\n"
                                "razive->drawing->importFile(\"a-a\\\"b-6.gbx\");\n"));
    EXPECT_EQ(d.currentCell->countElements(), 1) << "the design isn't flattened";
    QFile layer(QFileInfo(file.path).path() + "/a-.._x.gbx");
    ASSERT_TRUE(layer.open(QIODevice::ReadOnly));
    // The box is 7 wide and placed at 10,0, so its centre is 13.5,3.5, written rounded down as
    // 13,3.
    EXPECT_TRUE(layer.readAll().contains("R,0.000007X0.000007*%\r\nD010*\r\nX13Y3D03*")) << "a placed box is flashed";

    // a further export replaces its own files only
    EXPECT_EQ(gerber::foreignFiles(file.path, &d), QStringList());
    layer.close();
    // Text added behind the end makes the file differ from what the export wrote, so it now counts
    // as foreign.
    ASSERT_TRUE(layer.open(QIODevice::Append) && layer.write("G04 of another program*\n"));
    layer.close();
    EXPECT_EQ(gerber::foreignFiles(file.path, &d), QStringList(layer.fileName()));
    QFile::remove(file.path);
    // With the macro gone, nothing shows that the layer files are from an earlier export. The
    // three equal names now lead to a plain file, one with -6 and one with -7, of which the first
    // two exist.
    for (int n : {5, 6, 7}) layers::num[n].name = QString("a\"b");
    EXPECT_EQ(gerber::foreignFiles(file.path, &d).size(), 2);
    // One that is called after a layer writes the macro as well.
    const QString chosen = file.path.chopped(13) + "gbr";
    EXPECT_EQ(gerber::foreignFiles(chosen, &d).size(), 2);
    // A link to nowhere doesn't exist for QFile::exists, but its name is taken, so it has to be
    // listed too.
    ASSERT_TRUE(QFile::link("/none", file.path));
    EXPECT_TRUE(gerber::foreignFiles(chosen, &d).contains(file.path));
    // The layer table is global, and later tests build file names from it.
    for (int n : {5, 6, 7}) layers::num[n].name = names[n - 5];
}

TEST(gerberWriter, aScriptSavesAgainInItsOwnFolder) {
    design d;
    d.currentCell->addBox(0, 0, 10, 10, 5);
    const testFolder folder;
    const QString before = QDir::currentPath();
    QDir::setCurrent(folder.path("."));
    // Two files are the layer and its macro. Saving again under the relative name has to recognise
    // both as its own and replace them, without adding others.
    for (int again : {1, 2, 3}) {
        EXPECT_TRUE(d.saveFile("b.gbr"));
        EXPECT_EQ(QDir().entryList(QDir::Files).size(), 2) << again;
    }
    QDir::setCurrent(before);
}

TEST(gerberWriter, theFileOfADisabledLayerStaysOurs) {
    design d;
    element* const five = d.currentCell->addBox(0, 0, 10, 10, 5);
    d.currentCell->addBox(0, 0, 10, 10, 3);
    const testFolder folder;
    const QString board = folder.path("b.GERBER.RAZIVE"), layer = folder.path("b-" + layers::num[5].getName() + ".gbx");
    ASSERT_TRUE(d.saveFile(board));
    layers::num[5].disable();
    // The second round matters: the first save has already written a new macro, and the layer's
    // file must still be known as outdated after that.
    for (int again : {1, 2}) {
        ASSERT_TRUE(d.saveFile(board));
        EXPECT_TRUE(errorreport::getLastReport().contains("Outdated file")) << again;
    }
    layers::num[5].enable();
    EXPECT_EQ(gerber::foreignFiles(board, &d), QStringList());
    d.currentCell->deleteElement(five);
    // Layer 5 is enabled but empty now, so its file is removed and the macro no longer mentions
    // it.
    ASSERT_TRUE(d.saveFile(board));
    EXPECT_FALSE(QFile::exists(layer));
    EXPECT_FALSE(folder.read("b.GERBER.RAZIVE").contains("earlier"));
}

TEST(gerberWriter, refusesBillionsOfShapes) {
    design d;
    cell* inner = d.addCell("inner");
    inner->addBox(0, 0, 5, 5, 5);
    // The array would be 4e18 flashes. The save must fail before it creates a file, so the folder
    // stays empty.
    d.currentCell->addCellrefArray(inner, {0, 0}, {10, 20}, 2000000000, 2000000000);
    const madeFile file("a.gbx");
    EXPECT_FALSE(d.saveFile(file.path));
    EXPECT_EQ(QDir(QFileInfo(file.path).path()).entryList(QDir::Files), QStringList());
}

TEST(gerberWriter, aDesignComesBack) {
    design d;
    d.activeLayer = 5;
    cell* c = d.currentCell;
    // Odd sizes put the centre of this box between two steps, at 617278.5,1.5, so the flash can't
    // hold it exactly. Reading has to undo the rounding of the writer.
    c->addBox(-5, 0, 1234567, 3, 5);
    c->addCircle(5, {10, 20}, 5000, 0);
    c->addCircle(5, {10, 20}, 5000, 12);
    c->addPath({{0, 0}, {100, 0}, {100, 50}}, 5, 10)->setCap(2);
    c->addPath({{0, 0}, {100, 70}, {100, 150}}, 5, 11)->setCap(1);
    c->addPath({{0, 0}, {100, 70}}, 5, 11)->setCap(2);
    c->addPath({{0, 0}, {100, 70}}, 5, 11)->setCap(0);
    const madeFile file("a.gbx");
    ASSERT_TRUE(d.saveFile(file.path));
    design again;
    again.activeLayer = 5;
    ASSERT_TRUE(again.openFile(QString(file.path).replace("a.gbx", "a-" + layers::num[5].name + ".gbx")));
    // Compares areas instead of elements, since a shape may come back as another type. An empty
    // exclusive or means that neither design covers a spot the other doesn't.
    booleanHandler difference;
    for (element* e : c->elements()) difference.setA(e);
    for (element* e : again.currentCell->elements()) difference.setB(e);
    EXPECT_TRUE(difference.getAExorB().isEmpty());
}

}  // namespace
