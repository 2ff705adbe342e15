/*
 * Runs small texts of the macro language and compares what comes out with what is expected. Where
 * a value matters, value() puts statements and an expression into a main function through valueOf
 * and gets back the result as text, or the whole report if the run aborted. Tests of exit codes,
 * messages and rows build a program directly, and those of aborting and of single statements call
 * macro::executeSingle. Results travel through the environment variable RESULT, which belongs to
 * the whole process, so two programs must not run side by side.
 */
#include "macro/programs.h"

#include <gmock/gmock.h>

#include <thread>

using testing::HasSubstr;

// Gives std::string, which gtest prints readably on a mismatch and HasSubstr can search.
static std::string value(const char* expression, const char* statements = "", const char* globals = "") {
    return valueOf(expression, statements, globals).toStdString();
}

// The statements run first and the expression after them in the same main, so it sees their
// variables.
struct example {
    const char* statements;
    const char* expression;
    const char* result;
};

// The left operand gives a sum its type: with i=1, i+2.5 is 3 but 2.5+i is 3.5. Division leaves
// the integers, so 7/2 is 3.5, and it is the assignment in i/=2 that makes it 3 again. As a double
// 0.29*100 lies a little below 29, so a conversion to int that just cuts off the fraction would
// give 28 here.
TEST(language, expressions) {
    // Binding differs from C++ in places. || is done before && here, so a||c&&c is
    // (true||false)&&false, which is false. % binds tighter than *, so i*j%k is 2*(5%3)=4 and not
    // 10%3=1. Behind a text, neighbouring numbers are added first: s+1+2 is a3, and a12 needs the
    // parentheses.
    const example examples[] = {
        // the left operand decides, and products of integers are doubles
        {"", "7/2", "3.5"},
        {"int i=7;", "i/2", "3.5"},
        {"int i=7; i/=2;", "i", "3"},
        {"int i=7;", "i%2", "1"},
        {"int i=1;", "i+2.5", "3"},
        {"int i=1;", "2.5+i", "3.5"},
        {"string s=\"a\";", "s+1+2", "a3"},
        {"string s=\"a\";", "(s+1)+2", "a12"},
        {"double d=0.29*100; int i=d;", "i", "29"},
        {"int i=-2.5;", "i", "-2"},
        // how operators bind
        {"int a=10; int b=3; int c=2;", "a-b-c", "5"},
        {"int a=10; int b=3; int c=2;", "a-b+c", "9"},
        {"double a=8; double b=4; double c=2;", "a/b/c", "1"},
        {"double a=8; double b=4; double c=2;", "a*b/c", "16"},
        {"int i=2; int j=5; int k=3;", "i*j%k", "4"},
        {"bool a=true; bool c=false;", "a||c&&c", "false"},
        {"int a=1; int b=2;", "a+1<b+1", "true"},
        {"int a=5;", "a-1", "4"},
        {"int a=5;", "a - -1", "6"},
        {"int a=5;", "a*-5", "-25"},
        {"int a=5;", "-a", "-5"},
        {"int a=5; int b=2;", "(a+b)*(a-b)", "21"},
        {"int a=5;", "((a))", "5"},
        {"bool a=true; bool b=false;", "a&&!b", "true"},
        {"int i=2;", "i==2.5", "true"},
        {"int i=0;", "!(i!=0)", "true"},
        {"int i=0;", "!!!!!(i!=0)", "true"},
        // assignments
        {"int i=3; i++; i*=4; i-=6; i--;", "i", "9"},
        {"string s=\"a\"; s+=5; s+=true;", "s", "a5true"},
        {"bool b=true; b++;", "b", "false"},
        // pointers reach what they point at, also when it is out of sight
        {"int a=1; int *p= &a; *p=5;", "a", "5"},
        {"int a=2; int *p= &a;", "(*p)*2", "4"},
        {"int *p; {int a=7; p= &a;} ", "*p", "7"},
        {"string s=\"abc\"; string *p= &s; *p+=\"d\";", "p->length()", "4"},
        {"int *p;", "p==NULL", "true"},
        // numbers and texts as they are written
        {"", "2e3", "2000"},
        {"", "\"a\\x41\\n\\\"\\0b\"", "aA\n\"b"},
    };
    for (const example& e : examples)
        EXPECT_EQ(value(e.expression, e.statements), e.result) << e.statements << e.expression;
}

// Numbers add up, and a text keeps all its parts.
TEST(language, sumsWithTexts) {
    // With i=1 and t="5", s+i+i+t+i gives a251: the two neighbouring numbers make 2, then the text
    // 5 and the last 1 are appended. A number in front takes a text that reads as a number into
    // the sum, so i+t is 6, but i+"-"+i becomes the text 1-1. An int in front also keeps the sum
    // an int, so i+d+t is 8 although the parts make 8.5.
    const std::pair<const char*, const char*> sums[] = {
        // a text in front
        {"s+i+\"_\"+d", "a1_2.5"},
        {"s+i+\"-\"+i+\".\"+i+\" \"+i", "a1-1.1 1"},
        {"s+i+\".0\"", "a1.0"},
        {"s+i+t", "a15"},
        {"s+i+i+t+i", "a251"},
        {"s+b+\"/\"+b", "atrue/true"},
        {"s+t+s", "a5a"},
        {"s+none+i", "a1"},
        // a number in front
        {"i+\".oas\"", "1.oas"},
        {"i+1+\".oas\"", "2.oas"},
        {"d+\"um\"", "2.5um"},
        {"i+\"-\"+i", "1-1"},
        {"i+t", "6"},
        {"d+t", "7.5"},
        {"i+d+t", "8"},
        {"i+none", "1"},
        {"i+d+none", "3"},
        // a truth in front
        {"b+s", "truea"},
        {"b+none", "true"},
        {"b+i", "true"},
        // what is no sum
        {"i*2+s", "2a"},
        {"i+s==\"1a\"", "true"},
    };
    for (const auto& [sum, result] : sums)
        EXPECT_EQ(value(sum, "int i=1; double d=2.5; bool b=true; string s=\"a\"; string t=\"5\"; string none;"),
                  result)
            << sum;
    // With += the variable keeps its type: "5" is added as 5, while "um" adds nothing, although
    // i+"um" would be a text.
    EXPECT_EQ(value("i", "int i=1; i+=\"5\"; i+=\"um\";"), "6");
}

TEST(language, statements) {
    // The switch cases append digits to show the path taken: switch (2) falls from case 2 into
    // case 3 and gives 23. A break inside an if leaves the switch around it, so neither s+=1 nor
    // case 2 runs and s is just 3. In the nested loops the inner break leaves one loop only, so n
    // goes 4, 5, 6, 7 before the outer one ends.
    const example examples[] = {
        {"int n=0; for (int i=0;i<3;i++) n+=i;", "n", "3"},
        {"int n=0; for (int i=0;i<9;) {i++; if (i==5) break; n++;}", "n", "4"},
        {"int n=0; while (n<5) n++;", "n", "5"},
        {"int n=5; do n++; while (n<5);", "n", "6"},
        {"int n=0; if (n==1) n=10; else if (n==0) n=20; else n=30;", "n", "20"},
        {"int n=0; if (n==0) n=10; else if (n==10) n=20; else n=30;", "n", "10"},
        {"int n=0; while (true) {while (true) {n++; if (n>3) break;} if (n>6) break;}", "n", "7"},
        {"string s; switch (2) {case 1: s+=1; case 2: s+=2; case 3: s+=3; break; default: s+=9;}", "s", "23"},
        {"string s; switch (7) {case 1: s+=1; break; default: s+=9;}", "s", "9"},
        {"string s; switch (1) {case 1: if (true) {break;} s+=1; case 2: {s+=2;} } s+=3;", "s", "3"},
        {"int i=1; {int i=2; i++;}", "i", "1"},
        {";;{} int i=1;/* */ // comment\n", "i", "1"},
    };
    for (const example& e : examples) EXPECT_EQ(value(e.expression, e.statements), e.result) << e.statements;
}

TEST(language, functions) {
    const char* functions =
        "int total=0;\n"
        "int factorial(int n) {if (n<2) return 1; return n*factorial(n-1);}\n"
        "double half(double x, double by=2) {return x/by;}\n"
        "void count(int n) {for (int i=0;i<n;i++) {if (i==3) return; total++;}}\n"
        "void fill(string *s) {*s=\"full\";}\n"
        "cell *none() {return NULL;}\n";
    EXPECT_EQ(value("factorial(5)", "", functions), "120");
    EXPECT_EQ(value("half(3)", "", functions), "1.5");
    EXPECT_EQ(value("half(3,4)", "", functions), "0.75");
    // The return inside the loop ends count(10) after three steps, and count(2) adds two more to
    // the global, which makes 5.
    EXPECT_EQ(value("total", "count(10); count(2);", functions), "5");
    EXPECT_EQ(value("s", "string s; fill(&s);", functions), "full");
    EXPECT_EQ(value("none()==NULL", "", functions), "true");
    EXPECT_THAT(value("half(1,2,3)", "", functions), HasSubstr(") expected."));
    // A function sees the globals but not the variables of its caller, so local is unknown inside
    // f although main has declared it.
    EXPECT_THAT(value("f()", "int local=1;", "int f() {return local;}"), HasSubstr("Unknown identifier local"));
}

TEST(language, mainTakesArgumentsAndReturns) {
    EXPECT_EQ(program("int main(){return 7;}").code, 7);
    // The arguments are one text, written as in a call: 3 and the length of "xy" make 5.
    EXPECT_EQ(program("int main(int a, string b){return a+b.length();}", "3,\"xy\"").code, 5);
    EXPECT_THAT(program("int main(){}").report, HasSubstr("Macro completed."));
    EXPECT_THAT(program("int main;").report, HasSubstr("main function (\"int main(){...}\") not found."));
    EXPECT_THAT(program("int f(){}\n").report, HasSubstr("Unexpected end of file."));
    EXPECT_THAT(program("").report, HasSubstr("Unexpected end of File/File not found."));
}

// What is wrong is told with its row, and ends the macro.
TEST(language, failures) {
    // Several texts leave out a semicolon or stop in the middle of a call, and the message names
    // what the parser was waiting for. "while (1) do {" takes the brace meant to close main, so
    // the text runs out.
    const std::pair<const char*, const char*> cases[] = {
        {"int i=5/0;", "Divide by zero"},
        {"int i;\ni=nothing;", "Unknown identifier nothing"},
        {"5;", "Syntax error."},
        {"int i=1 int j;", "; expected."},
        {"int i;\ni=5 for (;;);", "; expected."},
        {"cell *c;\nc=NULL c->move(point(),1);", "; expected."},
        {"point p; int i=5; if (i==5) p.x;", "( expected."},
        {"i j;", "Unknown identifier i"},
        {"point p; p.move(1);", "Class point has no member move"},
        {"point p; p.set(1);", ", expected."},
        {"point p; p.x;", "( expected."},
        {"point p; p.setX(p);", "Can't convert to int."},
        {"math.sin(1);", "Class math has only static functions."},
        {"intList l; l.set(0,1);", "out of range"},
        {"cell *c; c->cellName=\"a\";", "NULL pointer"},
        {"point p; cell *c= &p;", "Can't convert to required class."},
        {"int *p; *p=1;", "NULL pointer"},
        {"string s; s=math::pi; !s;", "Unknown identifier !"},
        {"while (1) do {", "Unexpected end of file."},
        {"/* never ends", "Comment did not end."},
    };
    for (auto [text, message] : cases) {
        // The newline before the closing brace matters: a text ending in a line comment would
        // otherwise swallow it.
        const program p(QString("int main(){\n") + text + "\n}\n");
        EXPECT_THAT(p.report, HasSubstr(message)) << text;
        EXPECT_THAT(p.report, HasSubstr("Executing abort.")) << text;
        EXPECT_EQ(p.code, 1);
    }
    // The empty line counts as a row: main is in row 1, the declaration in row 3 and the unknown x
    // in row 4.
    EXPECT_THAT(program("int main(){\n\nint i=1 ;\n i=x;\n}\n").report, HasSubstr("row 4"));
}

// The run goes on with 0, as old macros may expect.
TEST(language, textsThatAreNoNumberAreTold) {
    // The loop converts "5um" three times, yet the report has it once, with row 3. Row 5 holds two
    // such texts and the first one, "1.5", is told. "7", " 8 " with its blanks and the empty text
    // bring no message. The last value set for x is "1.5", which counts as 0 for an int, and so
    // RESULT is 0 while main still returns 3.
    const program p(R"(int main(){
 point p;
 for (int i=0;i<3;i++) p.setX("5um");
 p.set("7"," 8 "); p.setX("");
 p.set("1.5",2); p.setY("metal");
 process::setEnv("RESULT",p.x());
 return 3;
})");
    EXPECT_EQ(std::pair(p.code, p.result), std::pair(3, QString("0")));
    const QString told = "1 A text that is no number counts as 0: %1 (row %2)\n";
    const QString both = "Errors:\n\n" + told.arg("5um").arg(3) + told.arg("1.5").arg(5) + "\n\n";
    EXPECT_THAT(p.report, HasSubstr(both.toStdString()));
}

// Nothing that a text can hold ends the program, or keeps a run from ending.
TEST(language, hostileTexts) {
    // Each call waits for the next one, so a limit on the depth must end this before the stack of
    // the process does.
    EXPECT_THAT(value("f(1)", "", "int f(int n) {return f(n+1);}"), HasSubstr("nested too deep"));
    EXPECT_THAT(program("int main(){" + QString(200000, '{')).report, HasSubstr("Error"));
    // Here the brackets match, so the depth alone must make the run fail.
    const QString deep = "int main(){int i=" + QString(200000, '(') + "1" + QString(200000, ')') + "; return i;}";
    EXPECT_EQ(program(deep).code, 1);
    // Starting at 16 characters, s+=s doubles the text in each round. The replacement puts all of
    // s in place of each a, so the length is squared: 16, 256, 65536. Both must meet a limit
    // within the run.
    for (const char* growing : {"s+=s;", "s.replace(\"a\",s);"})
        EXPECT_THAT(program(QString("int main(){string s=\"aaaaaaaaaaaaaaaa\"; while (true) ") + growing + "}").report,
                    HasSubstr("Out of memory."));
}

TEST(language, endlessMacrosAreAborted) {
    for (const char* loop : {"while (true);", "for (int i=0;true;i++) {}", "while (true) {if (true) {}}"}) {
        bool abort = false;
        std::thread user([&] {
            std::this_thread::sleep_for(std::chrono::milliseconds(30));
            // The run reads the flag in another thread, so it is set through an atomic_ref.
            std::atomic_ref<bool>(abort).store(true);
        });
        macro run(&abort);
        errorreport report;
        run.executeSingle(loop, &report);
        // The thread holds a reference to abort, which ends with this round of the loop, so it has
        // to be joined before that.
        user.join();
        EXPECT_THAT(report.getReport().toStdString(), HasSubstr("Macro abort."));
    }
}

TEST(language, oneStatement) {
    // A value left by an earlier test could otherwise pass for the result.
    qunsetenv("RESULT");
    macro run(nullptr);
    errorreport report;
    // The if with its body is one statement. The second setEnv must not run, or RESULT would be 2.
    run.executeSingle("if (true) process::setEnv(\"RESULT\",1); process::setEnv(\"RESULT\",2);", &report);
    EXPECT_EQ(qgetenv("RESULT"), "1");
    EXPECT_EQ(report.getMostErrorMessage(), "");
}

// What doesn't run is skipped as a whole, with braces or without.
TEST(language, controlStatementsNest) {
    // Skipping has to find the end of a nested statement, with the right else. In the fourth case
    // the first else belongs to the inner if and is skipped with it, so the second one runs and n
    // is 3. The skipped do loop must not take n+=3 along. In the last case the minus in "a -0" is
    // a subtraction, though it stands right before the digit.
    const std::pair<const char*, const char*> cases[] = {
        {"for (int i=0;i<3;i++) for (int j=0;j<2;j++) n+=1;", "6"},
        {"for (int i=0;i<3;i++) if (i==1) n+=10; else n+=1;", "12"},
        {"if (false) do { n+=1; } while (n<1000000); n+=3;", "3"},
        {"if (false) if (true) n=1; else n=2; else n=3;", "3"},
        {"while (n<4) if (n==2) {n+=2;} else n++;", "4"},
        {"if (true) n=1; else for (int i=0;i<3;i++) while (n<9) n++; n+=1;", "2"},
        {"int a=5; n=a -0; n=n-0.0;", "5"},
    };
    for (auto [statements, result] : cases)
        EXPECT_EQ(valueOf("n", QString("int n=0; ") + statements).toStdString(), result) << statements;
}
