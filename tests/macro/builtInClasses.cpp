/*
 * Runs small macros that use the built-in classes of the macro language and compares what comes
 * out, as text, with what is expected. The tests of single classes go through value(), which
 * carries out statements and then gives one expression; where a macro has to be stopped, a program
 * is run and its report searched. The test of files keeps one folder throughout, so what one step
 * writes a later one reads, finds or removes. The tests of macroText mostly load macros from files
 * instead, since includes depend on places and rows.
 */
#include "fullDisk.h"
#include "macro/macroFiles.h"
#include "macro/macroText.h"
#include "macro/programs.h"

#include <gmock/gmock.h>

#include <QDir>

using testing::HasSubstr;

static std::string value(const char* expression, const QString& statements = {}) {
    return valueOf(expression, statements).toStdString();
}

TEST(builtInClasses, membersGiveAndChange) {
    // Calls that change an object count for the rest of the expression: with s="aaab",
    // replace("aa","a") leaves aab, replace("","-") makes -a-a-b- of that and replace("x",1) finds
    // nothing, which joins to aab-a-a-b--a-a-b-. An assigned array is a copy: q.set(0,9,9) leaves
    // p at 0, so the sum is 9.
    const struct {
        const char *statements, *expression, *result;
    } examples[] = {
        {"string s=\"a,b,,c\";", "s.split(\",\").size()", "4"},
        {"string s=\"a,b,,c\";", "s.split(\",\").at(1).length()", "1"},
        {"string s=\"abcabc\"; s.remove(\"b\");", "s", "acac"},
        {"string s=\"abcabc\";", "s.replace(\"b\",5)+s", "a5ca5ca5ca5c"},
        {"string s=\"aaab\";", "s.replace(\"aa\",\"a\")+s.replace(\"\",\"-\")+s.replace(\"x\",1)", "aab-a-a-b--a-a-b-"},
        {"string s=\"abcabc\";", "s.indexOf(\"c\",3)", "5"},
        {"string s=\"abcabc\";", "s.mid(4)+s.mid(0,1)+s.left(-1)", "bcaabcabc"},
        {"string s; s.setNum(3.14159,2);", "s", "3.14"},
        {"string s; s.setNum(2.7);", "s", "2"},
        {"string s=\"4.7k\";", "s.toDoubleFromEng()", "4700"},
        {"string s=\"l=1u w=2u\";", "s.parameter(\"w\")", "2u"},
        {"string s; s.setDate(\"yyyy\");", "s.length()", "4"},

        {"intList l; l.append(5); l.append(2.5); l.append(5); l.removeAll(5);", "l.size()", "1"},
        {"intList l; l.append(7); l.append(8); l.set(0,9);", "l.at(0)/2", "4.5"},
        {"doubleList l; l.append(1.5); doubleList m=l; m.append(2);", "l.size()", "1"},
        {"stringList l; l.append(3); l.append(\"x\");", "l.indexOf(\"x\")", "1"},

        {"", "math::round(2.5)+math::floor(-0.5)", "2"},
        {"", "math::pow(2,10)", "1024"},
        {"double p=math::pi;", "p>3.14159", "true"},
        {"", "stdlib::abs(-7.9)", "7"},

        {"rect r; point a; point b; a.set(0,10); b.set(5,20); r.set(a,b);", "r.top()-r.bottom()", "10"},
        {"pointArray p; p.attach(1,2); p.attach(3,4); p.flip();", "p.point(0).x()", "3"},
        {"pointArray p; p.resize(3); pointArray q=p; q.set(0,9,9);", "p.point(0).x()+q.point(0).x()", "9"},
        {"strans t; t.rotate(90); t.scale(-2);", "t.getAngle()+t.getScale()", "92"},
        {"layerTranslator t; t.mapLayer(3,9); t.mapLayer(9,3); t.invert();", "t.map(3)", "9"},

        {"component c=components::newComponent(); c.prefix=\"X\";", "c.prefix+c->prefix", "XX"},

        {"", "process::execute(\"true\",\"\")", "0"},
        {"", "process::execute(\"no such program\",\"\")", "-2"},
        {"stringList l;", "process::execute(\"cat\",l)", "0"},  // reads its input, and finds none
        {"stringList l; l.append(\"-c\"); l.append(\"exit 4\");", "process::execute(\"sh\",l)", "4"},
        {"process::setEnv(\"MACRO_TEST\",\"12\");", "process::getEnv(\"MACRO_TEST\").length()", "2"},
    };
    for (const auto& e : examples)
        EXPECT_EQ(value(e.expression, e.statements), e.result) << e.statements << e.expression;
}

TEST(builtInClasses, indexesAreChecked) {
    // Even index 0 is wrong in an empty list, and so is inserting at 1 into an empty array. A size
    // of 2000000000 must be refused by this message, not by running out of memory.
    for (const char* wrong :
         {"intList l; l.at(0);", "stringList l; l.at(-1);", "pointArray p; p.point(0);", "pointArray p; p.resize(-1);",
          "pointArray p; p.resize(2000000000);", "pointArray p; point q; p.insert(1,q);"})
        EXPECT_THAT(program(QString("int main(){") + wrong + "}").report, HasSubstr("out of range")) << wrong;
}

TEST(builtInClasses, filesAreWrittenReadAndFound) {
    QTemporaryDir folder;
    const QString use = "file f; string d=\"" + folder.path() + "\";";
    // open(false) opens for writing, open() for reading, and the number is written as text.
    EXPECT_EQ(value("f.read()",
                    use + "f.filename=d+\"/B.txt\"; f.open(false); f.write(\"one\"); f.write(2); f.close(); f.open();"),
              "one2");
    // Values are kept as bytes, so -1 comes back as 255. Opening f again adds nothing to the sum.
    EXPECT_EQ(
        value("f.readBinary().at(1)+f.open()", use + "intList l; l.append(0); l.append(-1); f.filename=d+\"/a.txt\"; "
                                                     "f.open(false); f.writeBinary(l); f.close(); f.open();"),
        "255");
    // g reads while f is still open for writing, and must get new, not the one2 of the step
    // before. After f.close() it reads the same again.
    EXPECT_EQ(
        value("s",
              use +
                  "string s; file g; f.filename=d+\"/B.txt\"; g.filename=f.filename; f.open(false); f.write(\"new\"); "
                  "g.open(); s=g.read(); g.close(); f.close(); g.open(); s+=g.read();"),
        "newnew");
    // Another process reads before f is closed, so the text must have reached the file when cp
    // starts. The copy is read after the original has been removed.
    EXPECT_EQ(value("c.read()", use + "file c; stringList a; f.filename=d+\"/B.txt\"; c.filename=d+\"/copy\"; "
                                      "a.append(f.filename); a.append(c.filename); f.open(false); f.write(\"newer\"); "
                                      "process::execute(\"cp\",a); c.open(); f.remove();"),
              "newer");
    EXPECT_EQ(value("f.exists()", use + "f.filename=d+\"/B.txt\";"), "false");
    value("1", use + "f.filename=d+\"/B.txt\"; f.open(false); f.write(\"old\");");
    {
        // 200 writes of 10 characters make 2000, twice the number given here. The block ends
        // before the file is read again, and then the earlier old must be there whole.
        const fullDisk full(1000);
        value("1", use +
                       "string s=\"0123456789\"; f.filename=d+\"/B.txt\"; f.open(false); "
                       "for (int i=0;i<200;i++) f.write(s);");
    }
    EXPECT_EQ(value("f.read()", use + "f.filename=d+\"/B.txt\"; f.open();"), "old");
    ASSERT_TRUE(QFile::resize(folder.filePath("B.txt"), 1'000'000'000'000));  // more than the memory holds
    EXPECT_EQ(
        value("f.read()", use + "f.filename=d+\"/B.txt\"; f.open(false); f.write(\"small\"); f.close(); f.open();"),
        "small");
    // Case counts neither in the match nor in the order, where a comes before B. The file named
    // copy has no such ending. After the last match findNext() leaves an empty filename, which
    // ends the loop.
    EXPECT_EQ(value("names", use + "string names; f.find(d,\"*.TXT\"); while (f.filename.length()>0) "
                                   "{names+=f.baseName(); f.findNext();}"),
              "aB");
    EXPECT_EQ(value("f.exists()", use + "f.filename=d+\"/a.txt\"; f.remove();"), "false");
}

TEST(builtInClasses, debugDescribesValues) {
    QTemporaryDir folder;
    const QString name = folder.filePath("report");
    // The values of one call are joined without spaces, and a line end follows. Entries of arrays
    // and lists bring line ends of their own, so after x come its own, that of the call and that
    // of the empty debug(). saveTo() has to run before the second clear().
    program(
        "int main(){debug.clear(); point p; p.set(3,4); pointArray a; a.attachPoint(p); stringList l; "
        "l.append(\"x\");\n"
        "debug(\"a\",1,2.5,true,p); debug(NULL); debug(a,l); debug(); debug.saveTo(\"" +
        name + "\"); debug.clear();}");
    QFile file(name);
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    EXPECT_EQ(file.readAll(), "a12.5truepoint: 3/4\nNULL pointer\npointArray:\n3/4\nx\n\n\n");
}

// Included text stands where the directive stood, and keeps its own rows.
TEST(macroText, includesFiles) {
    QTemporaryDir folder;
    const auto write = [&](const char* name, const char* text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    };
    const auto run = [&](const char* name) {
        QString file = folder.filePath(name);
        macro m(nullptr);
        errorreport report;
        m.load(&file);
        const int code = m.execute(&report);
        return QString::number(code) + report.getReport();
    };
    write("values.inc", "int a=1;\nint b=2;\n");
    write("wrong.inc", "int c=3;\nint d=nothing;\n");
    write("good.razive", "#!/usr/bin/razive\n#name=x\n\n#help=y\n#include \"values.inc\"\nint main(){return a+b;}\n");
    write("wrong.razive", "#!/usr/bin/razive\n\n\n#include \"values.inc\"\n#include \"wrong.inc\"\nint main(){}\n");
    // values.inc puts two rows in the place of one, yet x; must count as row 6 of this file, as a
    // user sees it in an editor.
    write("late.razive", "#!/usr/bin/razive\n\n\n#include \"values.inc\"\nint main(){\nx;}\n");
    write("self.razive", "#!/usr/bin/razive\n\n\n#include \"self.razive\"\nint main(){}\n");
    write("missing.razive", "#!/usr/bin/razive\n\n\n#include \"values.inc\"\n#include \"none\"\nint main(){}\n");
    EXPECT_TRUE(run("good.razive").startsWith("3"));
    EXPECT_THAT(run("wrong.razive").toStdString(), HasSubstr("wrong.inc row 2"));
    EXPECT_THAT(run("late.razive").toStdString(), HasSubstr("row 6"));
    EXPECT_THAT(run("self.razive").toStdString(), HasSubstr("Too many include files."));
    EXPECT_THAT(run("missing.razive").toStdString(), HasSubstr("File not found (row 5)"));
}

// Names from outside can't become statements.
TEST(macroText, definitionsStayText) {
    QTemporaryDir folder;
    QString name = folder.filePath("m");
    QFile file(name);
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("int main(){string s=\"DEVICE\"; process::setEnv(\"RESULT\",s); return WIDTH;}");
    file.close();
    macro m(nullptr);
    m.load(&name);
    // If just the quote were escaped, the backslash before it would pair with the added one, the
    // string would end there and return 9 would run. The backslash needs escaping too.
    m.define("DEVICE", "\\\"; return 9; \"");
    m.define("WIDTH", "12");
    EXPECT_EQ(m.execute(), 12);
    EXPECT_EQ(qgetenv("RESULT"), "\\\"; return 9; \"");
}

// The names and values of devices come with a netlist, from anybody.
TEST(macroText, valuesOfOthersRunNothing) {
    const QTemporaryDir folder;
    const auto write = [&](const char* name, const QString& text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(QDir().mkpath(QFileInfo(file).path()) && file.open(QIODevice::WriteOnly));
        file.write(text.toUtf8());
        return file.fileName();
    };
    // What own() gives tells which file was taken. other.inc lies in the current directory but not
    // beside the macro, so it must not be found.
    write("own.inc", "string own(){return \"VALUE\";}\n");
    write("other.inc", "string own(){return 1;}\n");
    write("macros/own.inc", "string own(){return \"beside\";}\n");
    const QString include = "own();\n#include \"VALUE.inc\"\n", failed = "failed";
    // A value may be a number, arithmetic, arguments or part of a name, but may not bring a call:
    // 2*(3+4) gives 14, and x_VALUE+1 with R1 reads x_R1, which is 8, and gives 9, while foo()
    // leaves failed. VALUE() with foo gives 7, because there the macro itself has the parentheses.
    const struct {
        QString expression, value, result;  // the result is the value where there is none
    } examples[] = {
        {"\"VALUE\"", "1*/int main(){foo();}/*\"\\\n"},
        {"\"made_VALUE\"", "R1", "made_R1"},
        {"/* VALUE */ 3 // VALUE\n", "*/ 4 + /*\n+ 4 +", "3"},
        {"VALUE()", "foo", "7"},
        {"x_VALUE+1", "R1", "9"},
        {"VALUE", "-3"},
        {"2*-VALUE", "3", "-6"},
        {"VALUE*1e6", "1e-6", "1"},
        {"VALUE", "2*(3+4)", "14"},
        {"math::pow(VALUE)", "2,3", "8"},
        {"VALUE", "10u", failed},
        {"VALUE", "foo()", failed},
        {"VALUE", "foo (1)", failed},
        {"VALUE", "1;foo()", failed},
        {"VALUE", "1*/1", failed},
        {"VALUE", "1/*", failed},
        {"VALUE", "1,VALUE", failed},
        {"unused", "1*/int main(){}/*", "5"},
        {include, "own", "beside"},
        {include, "../own", failed},
        {include, "other", failed},
    };
    const QString before = QDir::currentPath();
    QDir::setCurrent(folder.path());  // where nothing is looked for
    for (const auto& [expression, value, result] : examples) {
        const bool includes = expression == include;
        // VALUE also stands in a branch that never runs. A value that makes no sense there, such
        // as the one with comment signs in the first row, must not keep the rest from running.
        QString file = write("macros/test.razive",
                             "#!/usr/bin/razive VALUE\n\n\n" + (includes ? include.section('\n', 1) : QString()) +
                                 "int x_R1=8; int foo(){return 7;}\nint main(){int unused=5; if(false) unused=VALUE;\n"
                                 "process::setEnv(\"RESULT\"," +
                                 (includes ? QString("own()") : expression) + ");\n}\n");
        // A macro that is refused or stopped never reaches setEnv(). Without this line the result
        // of the row before would remain and could pass for its own.
        qputenv("RESULT", "failed");
        macro m(nullptr);
        m.load(&file);
        m.defineValue("VALUE", value);
        m.execute();
        EXPECT_EQ(qEnvironmentVariable("RESULT").toStdString(), (result.isNull() ? value : result).toStdString())
            << expression.toStdString() << " with " << value.toStdString();
    }
    QDir::setCurrent(before);

    macroText python;
    python.setText("f'VALUE'");
    python.addValue("VALUE", "'+f(\"{a[0]}\")#;\\\n");
    EXPECT_EQ(python.python().toStdString(),
              "f'\\u0027+f\\u0028\\u0022\\u007ba\\u005b0\\u005d\\u007d\\u0022\\u0029"
              "\\u0023\\u003b\\u005c\\u000a'");
}

// One that includes itself by many names is one file.
TEST(macroText, filesAreKnownByTheirPlaces) {
    const QTemporaryDir folder;
    QFile file(folder.filePath("m.razive"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("#include \"a/m.razive\"\n#include \"b/m.razive\"\n#include \"b/own.inc\"\n");
    file.close();
    ASSERT_TRUE(QFile(folder.filePath("own.inc")).open(QIODevice::WriteOnly));
    // Both links lead back to the same folder, so names like a/b/a/m.razive never run out.
    // Compared by name, the files would seem endless; compared by place, m.razive is listed once.
    for (const char* link : {"a", "b"}) ASSERT_TRUE(QFile::link(".", folder.filePath(link)));
    EXPECT_EQ(macroFiles(file.fileName()), QStringList({file.fileName(), folder.filePath("b/own.inc")}));
}

// Macros delete what they find, and rely on what they have written.
TEST(file, tellsWhatFails) {
    EXPECT_EQ(valueOf("f.filename", "file f; f.find(\"/no/such/folder\",\"*\");"), "");
    // On Linux this device can be opened, but refuses what is written for lack of space. The macro
    // has no close(), and the failure must be reported all the same.
    const program p("int main(){file f; f.filename=\"/dev/full\"; f.open(false); f.write(\"abc\");}");
    EXPECT_NE(p.report.find("Can not write file /dev/full"), std::string::npos) << p.report;
}
