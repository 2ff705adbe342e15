/*
 * Checks what parameter texts come to as expressions, and what macros can read, change and store.
 * An expression is tried on a placement through getParsedValue, and one that can't be worked out
 * is expected back as it was typed. Scripts run through macro as a single line, as a callback of a
 * placed component or as a file, and an errorreport collects what went wrong. Libraries and
 * scripts lie in temporary folders, but the list of open libraries is shared by the whole program,
 * so a library is added before a component is placed from it.
 */
#include "components/component.h"
#include "components/components.h"
#include "macro/macro.h"
#include "macro/string.h"
#include "netlist/netListDevice.h"
#include "schematic/componentPlacement.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

#include <cmath>

// Sets parse, which marks the text as an expression to be worked out rather than a plain value.
static componentParameter expression(const QString& name, const QString& text) {
    componentParameter parameter;
    parameter.name = name;
    parameter.stringValue = text;
    parameter.parse = true;
    return parameter;
}

TEST(Evaluation, Expressions) {
    componentPlacement p;
    p.devicename = "M1";
    p.addParameter("l", "2u");
    p.addParameter("word", "2u");
    // Both parameters hold the same text, but word is kept from being read as a number:
    // iPar("l")*2 gives 4u, while iPar("word") gives the text 2u.
    p.parameters.last().parseAsNum = false;
    // Results are written short: 1000 becomes 1k and 0.005 becomes 5m, but 0.01 and -4700 keep
    // their form. A failure shows as the typed text, as with 1+. A missing parameter depends on
    // the function: iPar gives an empty text, iPDK_getParameterValue leaves the whole expression.
    for (const auto& [text, value] : std::initializer_list<std::pair<const char*, const char*>>{
             {"1000", "1k"},
             {"4.7k", "4.7k"},
             {"2*10\u00b5", "20u"},
             {"2.5", "2.5"},
             {"999.5", "999.5"},
             {"0.01", "0.01"},
             {"0.005", "5m"},
             {"1/3", "0.333333"},
             {"0", "0"},
             {"-4700", "-4700"},
             {"\"abc\"", "abc"},
             {"nmos", "nmos"},
             {"1+", "1+"},
             {"iPar(\"l\")*2", "4u"},
             {"iPar(\"word\")", "2u"},
             {"iPar(\"none\")", ""},
             {"iPDK_getParameterValue(\"devicename\")", "M1"},
             {"iPDK_getParameterValue(\"none\")", "iPDK_getParameterValue(\"none\")"},
             {"iPDK_getParamDef(\"type\",0,\"l\")", "string"},
             {"iPDK_getCurrentInst()->getParameter(\"l\")", "2u"},
             {"iPDK_isSchematic()", "1"},
             // No more than values: neither the program nor the component can be changed.
             {"process::run(\"true\")", "process::run(\"true\")"},
             {"setup::gridColor", "setup::gridColor"},
             {"iPDK_setParameterValue(\"l\",\"9\")", "iPDK_setParameterValue(\"l\",\"9\")"},
             {"iPDK_getCurrentInst()->setParameter(\"l\",\"9\")", "iPDK_getCurrentInst()->setParameter(\"l\",\"9\")"},
         }) {
        const componentParameter parameter = expression("x", text);
        EXPECT_EQ(parameter.getParsedValue(&p), value) << text;
        // No component is passed here, yet M1 is still expected for the device name, so the result
        // found with p just before has to be at hand. This needs the same parameter object and
        // this order of calls. Texts with iPar are left out.
        if (!QString(text).contains("iPar")) {
            EXPECT_EQ(parameter.getCachedValue(nullptr), value) << text;
        }
    }
    // The texts in the table that try to set l to 9 must have left the placement as it was.
    EXPECT_EQ(p.getParameter("l"), "2u");
    EXPECT_EQ(expression("x", "iPar(\"l\")").getParsedValue(nullptr), "iPar(\"l\")");
}

// A parameter that asks for itself, a chain in which each one asks twice for the next, and a text that grows.
TEST(Evaluation, EndlessExpressionsStayAsTheyAre) {
    componentPlacement p;
    // The value of a needs the value of a, so there is no end to it, and the text itself has to
    // come back.
    p.parameters = {expression("a", "iPar(\"a\")+1")};
    EXPECT_EQ(p.getParsedParameter()[0].getValue(), "iPar(\"a\")+1");
    p.parameters = {expression("p0", "1")};
    // p1 adds p0 to itself and gives 2, p2 gives 4, and so p5 gives 32. By p14 the look-ups have
    // doubled 14 times, to 16384 for p0 alone, and the evaluation has to give up and return the
    // text.
    for (int i = 1; i < 15; i++)
        p.parameters += expression(QString("p%1").arg(i), QString("iPar(\"p%1\")+iPar(\"p%1\")").arg(i - 1));
    EXPECT_EQ(p.parameters.at(5).getParsedValue(&p), "32");
    EXPECT_EQ(p.parameters.at(14).getParsedValue(&p), "iPar(\"p13\")+iPar(\"p13\")");
    p.addParameter("x", "yyyyyyyyyy");
    // x is ten letters y, and a replacement puts ten in place of each one. Nine of them in a row
    // would make a text of 10 to the power of 10 letters, from an expression that is short itself.
    const QString x = "iPDK_getParameterValue(\"x\")", grown = x + QString(".replace(\"y\"," + x + ")").repeated(9);
    EXPECT_EQ(expression("e", grown).getParsedValue(&p), grown);
    // Here nothing grows, but 100000 additions in a row are too long a chain to be worked out.
    const QString sum = "1" + QString("+1").repeated(100000);
    EXPECT_EQ(expression("e", sum).getParsedValue(&p), sum);
}

// As the netlist has them, whatever letters people write. The texts stay as they were typed.
TEST(Evaluation, MacrosReadNumbersAsTheyAreMeant) {
    const struct {
        const char* value;
        double number;
    } cases[] = {{"10u", 1e-5},
                 {"10um", 1e-5},
                 {"10 \u00b5m", 1e-5},
                 {"10\u00b5", 1e-5},
                 {"10\u03bc", 1e-5},
                 {"10U", 1e-5},
                 {"10.0UM", 1e-5},
                 {"-2.5 nm", -2.5e-9},
                 {"10pF", 1e-11},
                 {"10P", 1e-11},
                 {"5 MOhm", 5e6},
                 {"5Meg", 5e6},
                 {"5M", 5e6},
                 {"5m", 5e-3},
                 {"5mm", 5e-3},
                 {"1e-5", 1e-5},
                 {"100mil", 2.54e-3},
                 {"5V", 5},
                 {"3X", 3e6},
                 {"4k7", 47000},
                 {"1.234567u", 1.234567e-6},
                 {"nmos", 0},
                 {"", 0}};
    for (const auto& c : cases) {
        componentParameter w;
        w.name = "W";
        w.stringValue = c.value;
        // The macro reads W from a netlist device here, and further down the same W is read from a
        // placement. Both ways have to understand the number alike.
        netListDevice device{.devicename = "M1", .parameters = {w}};
        macro run(nullptr);
        run.device = &device;
        errorreport report;
        // The macro hands its results back through an environment variable, as the typed text and
        // the number with a bar between them. The factor 1e12 lifts small values: 10pF is 1e-11
        // and arrives as 10.
        const char* const read =
            "{string s; s=iPar(\"W\"); string n; n=s.toDoubleFromEng()*1e12; process::setEnv(\"RESULT\",s+\"|\"+n);}";
        ASSERT_TRUE(run.executeSingle(read, &report)) << c.value;
        const QStringList result = qEnvironmentVariable("RESULT").split(u'|');
        EXPECT_EQ(result[0], c.value);
        // The number is already multiplied by 1e12, so a tolerance of 1e7 times the value is one
        // part in 100000. For nmos and the empty text it is zero, so they must give exactly 0.
        EXPECT_NEAR(result.value(1).toDouble(), c.number * 1e12, std::abs(c.number) * 1e7) << c.value;
        componentPlacement p;
        p.parameters = {w};
        // Halving shows that the text took part as a number: 10u has to read back as 5e-6 within
        // the tolerance.
        const pseudoClasses::string half = expression("half", "iPar(\"W\")/2").getParsedValue(&p);
        EXPECT_NEAR(half.toDoubleFromEng(), c.number / 2, std::abs(c.number) * 1e-5) << c.value;
    }
}

TEST(Evaluation, NumbersKeepTheirDigits) {
    componentPlacement p;
    // These are declared as double and hold plain numbers, so nothing is rounded to six digits,
    // which would give 1234.57, and 100000 doesn't become 100k as the result of an expression
    // would.
    p.parameters = {{"double w 1234.567", ""}, {"double x 100000", ""}, {"double y 0.1", ""}};
    QStringList values;
    for (const componentParameter& value : p.getParsedParameter()) values += value.getValue();
    EXPECT_EQ(values, QStringList({"1234.567", "100000", "0.1"}));
}

TEST(Evaluation, CallbacksComeFromTheLibrarysFolder) {
    QTemporaryDir folder;
    QDir(folder.path()).mkpath("lib/callback");
    // Returns the full path, and the file is closed when the lambda ends, so that the text is on
    // disk before anything reads it.
    const auto write = [&](const char* name, const QByteArray& text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
        return file.fileName();
    };
    // The same script lies inside the callback folder and one level above it. It appends a 1 to w,
    // so the length of w tells how often it ran.
    for (const char* name : {"lib/callback/set.razive", "lib/evil.razive"})
        write(
            name,
            "#!/usr/bin/razive\nint main(){\niPDK_setParameterValue(\"w\",iPDK_getParameterValue(\"w\")+\"1\");\n}\n");
    const QString library =
        write("lib/a.mwk", "<Component M>\n<Parameter>\n<string w 1>\n</Parameter>\n</Component>\n");
    // Two folders are named, with a colon between them. Only the second one exists beside the
    // library, so set.razive is found through it.
    setup::openAccessCallbackPath = "../scripts/callbacks:callback";
    components::addLib(library);
    componentPlacement p("M", library, {}, {});
    macro::executeCallback("set.razive", &p);
    EXPECT_EQ(p.getParameter("w"), "11");
    // The first name leads out of the callback folder to a script that does exist. If it ran, w
    // would become 111. Both names must end up in the report instead.
    for (const char* callback : {"../evil.razive", "none.razive"}) {
        errorreport report;
        macro::executeCallback(callback, &p, &report);
        EXPECT_EQ(p.getParameter("w"), "11");
        EXPECT_TRUE(report.getReport().contains(callback)) << report.getReport().toStdString();
    }
    // Once the component belongs to no library file, even the callback that worked before is
    // refused, with a message of its own.
    p.comp->setLibrary("-internal-");
    errorreport report;
    macro::executeCallback("set.razive", &p, &report);
    EXPECT_EQ(p.getParameter("w"), "11");
    EXPECT_TRUE(report.getReport().contains("run no macros")) << report.getReport().toStdString();
}

TEST(SchematicMacros, ReachComponentsAndSheets) {
    component* c = components::addComponent("macroPart", "-internal-");
    macro run(nullptr);
    errorreport report;
    EXPECT_TRUE(run.executeSingle("components::findComponent(\"macroPart\")->prefix=\"X\";", &report));
    EXPECT_EQ(c->prefix, "X");
    // The new name has to count at once, since the next macro finds the same component by it.
    EXPECT_TRUE(run.executeSingle("components::findComponent(\"macroPart\")->setName(\"other\");", &report));
    EXPECT_EQ(c->getName(), "other");
    EXPECT_TRUE(run.executeSingle("components::findComponent(\"other\",\"-internal-\")->prefix=\"Y\";", &report));
    EXPECT_EQ(c->prefix, "Y");
    EXPECT_TRUE(run.executeSingle("components::newComponent(\"made\",\"-internal-\")->prefix=\"Z\";", &report));
    // What a macro makes is looked up from outside, to show that it lives on after the macro has
    // ended.
    const component* made = components::findComponent("made", "-internal-");
    ASSERT_TRUE(made);
    EXPECT_EQ(made->prefix, "Z");
}

// Nothing of others, nothing half done, and nothing empty.
TEST(SchematicMacros, LibrariesKeepWhatTheyMake) {
    const QTemporaryDir folder;
    const QString library = folder.filePath("made.mwk"), file = folder.filePath("make.razive");
    const auto write = [](const QString& name, const QByteArray& text) {
        QFile f(name);
        EXPECT_TRUE(f.open(QIODevice::WriteOnly));
        f.write(text);
    };
    write(library, "");
    components::addLib(library);
    // The order matters, as a run starts from the file that the one before left. The second run
    // reads C and makes it CC, the third fails after setting half and must leave CC, and the fifth
    // finds that the file was changed by others, whose text has to win.
    const struct {
        const char *work, *byOthers, *prefix;
        bool hasFailed;
    } runs[] = {
        {"c->prefix=c->prefix+\"C\";", "", "<Prefix C>", false},
        {"c->prefix=c->prefix+\"C\";", "", "<Prefix CC>", false},
        {"c->prefix=\"half\"; c->none();", "", "<Prefix CC>", true},
        {"c->prefix=\"D\"; components::newComponent(\"looked_up\",\"made\");", "", "<Prefix D>", false},
        {"c->prefix=\"mine\";", "<Component cap>\n<Prefix of_others>\n</Component>\n", "<Prefix of_others>", true},
        {"", "", "<Prefix of_others>", false},
    };
    for (const auto& r : runs) {
        SCOPED_TRACE(&r - runs);
        write(file,
              QByteArray(
                  "#!/usr/bin/razive\nint main(){\ncomponent *c; c=components::newComponent(\"cap\",\"made\");\n") +
                  r.work + "\n}\n");
        // Written after the library was opened and before the macro runs, so the program's
        // knowledge of the file is out of date.
        if (*r.byOthers) write(library, r.byOthers);
        errorreport report;
        // The script calls nothing to save. Running it as a file has to store what it changed, and
        // only if it came to its end without an error.
        macro(nullptr).executeFile(file, &report);
        EXPECT_EQ(report.getReport().contains("Errors:"), r.hasFailed) << qPrintable(report.report);
        QFile now(library);
        ASSERT_TRUE(now.open(QIODevice::ReadOnly));
        const QByteArray text = now.readAll();
        EXPECT_TRUE(text.contains(r.prefix)) << text.constData();
        // The fourth run makes this component but gives it no content, so it must not get into the
        // file.
        EXPECT_FALSE(text.contains("looked_up"));
    }
    components::removeLib(library);
}
