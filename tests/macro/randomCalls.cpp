/*
 * Throws calls and damaged texts at the macro interpreter and expects the process to survive. The
 * first test lets writer put random calls behind fixed declarations and runs them in one editor
 * window. The second goes through the functions of listed objects systematically, in a child
 * process with a macro thread beside the event loop. The third damages a valid program and runs it
 * under a watching thread that aborts what takes too long. The random programs depend only on
 * their seeds, so a failure can be repeated.
 */
#include "database/cellref.h"
#include "layoutwindow/editor.h"
#include "macro/classes.h"
#include "macro/programs.h"

#include <random>
#include <thread>

// Macros that call whatever there is, with whatever they have at hand, never end the program.

namespace {

// Describes a variable that the declarations below create. The name, class and pointer flag must
// agree with them, or the calls written for it end in an error before they reach the function.
struct variable {
    const char* name;
    const macroClass* cls;
    bool pointer;
};

const QList<variable>& variables() {
    static const QList<variable> all = {
        {"d", &classOf<drawingField>(), true},
        {"c", &classOf<cell>(), true},
        {"c2", &classOf<cell>(), true},
        {"v", &classOf<cell>(), false},
        {"l", &classOf<elementList>(), true},
        {"e", &classOf<element>(), true},
        {"e2", &classOf<element>(), true},
        {"p", &classOf<QPoint>(), false},
        {"q", &classOf<QPoint>(), false},
        {"r", &classOf<QRect>(), false},
        {"pa", &classOf<pointArray>(), false},
        {"t", &classOf<strans>(), false},
        {"m", &classOf<layerTranslator>(), false},
        {"s", &classOf<QString>(), false},
        {"i", &classOf<int>(), false},
        {"x", &classOf<double>(), false},
    };
    return all;
}

const char* const declarations =
    "int i=3; double x=1.5; string s=\"a\"; point p; point q; q.set(70,90); rect r; r.set(0,0,60,60); strans t;\n"
    "layerTranslator m; m.mapLayer(1,2); pointArray pa; pa.attach(0,0); pa.attach(90,0); pa.attach(40,70); "
    "pa.attach(0,0);\n"
    "drawingField d=razive->drawing; cell *c=d->currentCell; cell v; "
    "v.addBox(0,0,9,9,1);\n"
    "cell *c2=d->addCell()->thisCell; c2->cellName=\"a\"; c2->addBox(0,0,50,50,1); c2->addPolygon(pa,1);\n"
    "c->addCellref(c2,q); c->addCellrefArray(c2,p,q,2,2); c->addPath(pa,2,10); c->addText(1,p,\"a\"); element "
    "*e=c->addBox(0,0,50,50,1);\n"
    "element *e2=c->addPolygon(pa,1); elementList *l=c->firstElement; c->selectAll();\n";

// Calls that leave the design, or take long without telling anything.
const QStringList left = {"openFile",       "importFile",     "updateFile",  "saveFile",
                          "saveScreenshot", "writeViewMacro", "densityFill", "separateLayer"};

struct writer {
    std::mt19937 random;
    // Gives 0 to n-1. n must not be 0, as the remainder would be undefined.
    int below(int n) { return int(random() % unsigned(n)); }

    // Tries variables at random until one suits the parameter. Of the 16 variables only i and x
    // are numbers, so a number passed by value becomes a literal in about seven of eight cases.
    QString argument(const macroMember::parameter& parameter) {
        static const char* const numbers[] = {"0", "1", "2", "-1", "10", "60", "0.5", "5000", "-5000", "\"a\""};
        for (int tries = 0; tries < 20; tries++) {
            const variable& v = variables()[below(int(variables().size()))];
            const variant sample = variant::declared(*v.cls, v.pointer);
            const bool isNumber = v.cls == &classOf<int>() || v.cls == &classOf<double>();
            // The type must fit, and a parameter that takes the number 1 gets a variable only if
            // that is a number itself. Other types that would merely convert are left out.
            if (parameter.fits(sample) && parameter.fits(variant::of(1)) == isNumber) return v.name;
            // A parameter by reference gets no literal, as it needs a variable to refer to.
            if (!isNumber && parameter.fits(variant::of(1)) && !parameter.byReference)
                return numbers[below(std::size(numbers))];
        }
        // After 20 misses something is passed all the same: c2 in three of four cases, otherwise
        // NULL. A wrong type is welcome here, since the macro then has to report it.
        return below(4) ? "c2" : "NULL";
    }

    QString statement() {
        // Draws again until there is a function that may be called. Classes without members, the
        // names in left and plain fields are passed over.
        for (;;) {
            const variable& v = variables()[below(int(variables().size()))];
            QStringList names = v.cls->members();
            names.sort();  // the same programs in every run
            if (names.isEmpty()) continue;
            const QString name = names[below(int(names.size()))];
            // The name comes from the members of the same class, so find has an entry for it. One
            // name can have several forms with different parameters.
            const QList<macroMember>& forms = *v.cls->find(name);
            const macroMember& form = forms[below(int(forms.size()))];
            if (left.contains(name) || form.isField) continue;
            QStringList arguments;
            for (const auto& parameter : form.parameters) arguments << argument(parameter);
            return QString(v.name) + (v.pointer ? "->" : ".") + name + '(' + arguments.join(',') + ");";
        }
    }
};

}  // namespace

TEST(randomCalls, neverEndTheProgram) {
    editor e;
    e.drawing->paintEnabled = false;
    // An unset variable reads as 0, and then the default of 100 is taken.
    const int programs = qEnvironmentVariableIntValue("RANDOM_PROGRAMS") ?: 100;
    const int first = qEnvironmentVariableIntValue("RANDOM_SEED");
    for (int seed = first; seed < first + programs; seed++) {
        // Each program has a generator of its own, started with its seed. RANDOM_SEED=42 with
        // RANDOM_PROGRAMS=1 therefore writes the text of program 42 again without the 42 before
        // it.
        writer w{std::mt19937(unsigned(seed))};
        QString text = declarations;
        for (int i = 0; i < 12; i++) text += w.statement() + '\n';
        // Printed before the run, so the text is there even if the run ends the process.
        if (qEnvironmentVariableIsSet("RANDOM_SEED")) fprintf(stderr, "%d\n%s\n", seed, qPrintable(text));
        // Called before the run and not after it, so that the check below sees the design as the
        // macro left it.
        e.window->closeDesign();
        const program p("int main(){" + text + "}", {}, e.window);
        if (qEnvironmentVariableIsSet("RANDOM_SEED")) fprintf(stderr, "%s\n", p.report.c_str());
        // Whatever the calls removed, the drawing must still have a valid current cell. The seed
        // is told on failure.
        ASSERT_TRUE(e.drawing->validCell(e.drawing->currentCell)) << seed;
    }
}

// Calls each function of each class with NULL, a design, a text and a number, in the thread of a macro.
static void callEverything() {
    // Each text is the start of a statement, up to the point where a member name can follow:
    // "point o; o." becomes "point o; o.setX(7);". Longer paths reach objects that exist only
    // inside a window.
    const std::pair<const macroClass*, const char*> objects[] = {
        {&classOf<QString>(), "string o; o."},
        {&classOf<QStringList>(), "stringList o; o."},
        {&classOf<QList<int>>(), "intList o; o."},
        {&classOf<QList<double>>(), "doubleList o; o."},
        {&classOf<QPoint>(), "point o; o."},
        {&classOf<QRect>(), "rect o; o."},
        {&classOf<pointArray>(), "pointArray o; o."},
        {&classOf<strans>(), "strans o; o."},
        {&classOf<layerTranslator>(), "layerTranslator o; o."},
        {&classOf<file>(), "file o; o."},
        {&classOf<component>(), "component o=components::newComponent(); o."},
        {&classOf<components>(), "components::"},
        {&classOf<mathFunctions>(), "math::"},
        {&classOf<standardFunctions>(), "stdlib::"},
        {&classOf<processFunctions>(), "process::"},
        {&classOf<debugReport>(), "debug."},
        {&classOf<layers>(), "layers::"},
        {&classOf<layer>(), "layers::num[3]."},
        {&classOf<setup>(), "setup::"},
        {&classOf<project>(), "project::"},
        {&classOf<razive>(), "razive->"},
        {&classOf<drawingField>(), "razive->drawing->"},
        {&classOf<cellList>(), "razive->drawing->firstCell->"},
        {&classOf<cell>(), "razive->drawing->currentCell->"},
        {&classOf<elementList>(), "razive->drawing->currentCell->firstElement->"},
        {&classOf<element>(), "razive->drawing->currentCell->firstElement->thisElement->"},
        {&classOf<booleanHandler>(), "razive->booleanTool->"},
        {&classOf<netListModule>(), "razive->netlistTool->"},
        {&classOf<netList>(), "razive->netlistTool->getSchematicNetList(\"noname\")->"},
        {&classOf<netListDevice>(), "razive->netlistTool->getSchematicNetList(\"noname\")->getDevice(0)->"},
        {&classOf<drc>(), "razive->drcTool->"},
        {&classOf<backgroundModule>(), "razive->backgroundTool->"},
        {&classOf<barcodeModule>(), "razive->barcodeTool->"},
        {&classOf<extractionModule>(), "razive->extractionTool->"},
        {&classOf<view3dModule>(), "razive->view3dTool->"},
        {&classOf<schematic>(), "schematic->"},
        {&classOf<schematicDisplay>(), "schematic->drawing->"},
        {&classOf<sheetList>(), "schematic->drawing->firstSheet->"},
        {&classOf<sheet>(), "schematic->drawing->currentSheet->"},
        {&classOf<sElementList>(), "schematic->drawing->currentSheet->firstElement->"},
        {&classOf<sElement>(), "schematic->drawing->currentSheet->firstElement->thisElement->"},
        {&classOf<textEdit>(), "project::getCentralNotewerk()->"},
        {&classOf<textDisplay>(), "project::getCentralNotewerk()->drawing->"},
    };
    const QTemporaryDir folder;
    // Calls may write files under the names they are given, such as "a". A relative name then ends
    // up in the temporary folder.
    QDir::setCurrent(folder.path());
    // A call may delete the window. The QPointer then turns null, where a plain pointer would
    // dangle.
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    // A call that opens a modal dialog would wait for a user who isn't there. Every millisecond
    // the timer rejects the dialog that is active, which works as long as the main thread handles
    // its events.
    QTimer answers;
    QObject::connect(&answers, &QTimer::timeout, [] {
        if (auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget())) dialog->reject();
    });
    answers.start(1);
    const auto call = [&](const QString& statement) {
        // Each call is a program of its own, so an error in one doesn't keep the next from
        // running.
        QString name = folder.filePath("test.razive");
        QFile text(name);
        if (text.open(QIODevice::WriteOnly)) text.write(("int main(){" + statement + "}").toUtf8());
        text.close();
        macro run(window, nullptr);
        run.manageMutexes();
        run.load(&name);
        errorreport report;
        run.execute(&report);
        if (qEnvironmentVariableIsSet("RANDOM_SEED"))
            fprintf(stderr, "%s\n%s\n", qPrintable(statement), qPrintable(report.getReport()));
    };
    // The macros run beside the main thread, which goes on handling events for the windows, the
    // timer and whatever the calls hand over to it.
    QThread* const thread = QThread::create([&] {  // ends with the process
        for (const auto& [cls, object] : objects) {
            for (const QString& name : cls->members())
                for (const macroMember& form : *cls->find(name)) {
                    if (form.isField) continue;
                    // Four first values with two for the rest make eight calls for each form. With
                    // three parameters the first is (NULL,"a","a"). A form without parameters is
                    // simply called eight times.
                    for (const char* first : {"NULL", "razive->drawing", "\"a\"", "7"})
                        for (const char* others : {"\"a\"", "7"}) {
                            QStringList given(form.parameters.size(), others);
                            if (!given.isEmpty()) given[0] = first;
                            call(object + name + '(' + given.join(',') + ");");
                        }
                }
        }
    });
    thread->start();
    while (!thread->isFinished()) QApplication::processEvents(QEventLoop::AllEvents, 20);
    // Ends the process at once, without destructors or exit handlers, so nothing is taken down
    // after the last call. The 0 is the code that the test expects, and a crash before this point
    // gives another result.
    std::_Exit(0);
}

TEST(randomCalls, eachFunctionTakesAnything) {
    // In this style the child starts the test program afresh instead of going on from a fork,
    // which would copy the memory but none of the other threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    // The calls run in a child process, so a crash there fails this test and the remaining tests
    // still run.
    EXPECT_EXIT(callEverything(), testing::ExitedWithCode(0), "");
}

// Programs with characters missing, doubled and exchanged end with a report, or when they are aborted.
TEST(randomCalls, mangledTextsEnd) {
    // Valid as it stands, and it uses many parts of the language at once: recursion, pointers,
    // loops, switch, default, comments, escapes and lists. A small change can therefore hit many
    // places of the parser.
    const QString text =
        "#!/usr/bin/razive\n\n\nint g=1;\nint f(int a, string *b) {if (a>0) return f(a-1,b); *b+=\"x\\x41\"; return "
        "2;}\n"
        "int main(){string s=\"a,b\"; int i; for (i=0;i<3;i++) {s+=i; if (s.length()==5) break;}\n"
        "switch (i) {case 1: g++; case 2: g--; break; default: g=5;} do i--; while (i>0); /* c */ point p; "
        "p.set(1,2);\n"
        "pointArray a; a.attachPoint(p); point *q= &p; q->setX(a.size()*(3-i)/2); stringList l=s.split(\",\");\n"
        "debug(l.at(0).length(),p,math::pi,!(g==2)||i<1&&true); return f(2, &s)+q->x();}\n";
    const int programs = qEnvironmentVariableIntValue("RANDOM_PROGRAMS") ?: 400;
    // The start is fixed, so a text that fails comes up again in the next run.
    std::mt19937 random(1);
    bool abort = false;
    // Counts the programs started. The watching thread tells by it whether the same one is still
    // running, and a negative value ends that thread.
    std::atomic<int> running = 0;
    std::thread patience([&] {  // no program may take longer than a moment
        for (int last = 0, now; (now = running) >= 0; last = now) {
            std::this_thread::sleep_for(std::chrono::milliseconds(20));
            // Aborts if two successive looks and a third one after the pause find the same number.
            // A program that starts just after a look is seen 20 ms later, again after 40 ms, and
            // aborted after about 60 ms. One that ends in time changes the number and is left
            // alone.
            if (now == last && running == now) std::atomic_ref<bool>(abort).store(true);
        }
    });
    QTemporaryDir folder;
    for (int i = 0; i < programs; i++) {
        QString mangled = text;
        for (int changes = 1 + int(random() % 4); changes > 0; changes--) {
            const qsizetype at = random() % mangled.size(), from = random() % mangled.size();
            // Replaces none to two characters by none to five copied from elsewhere in the text,
            // so this can insert, delete or exchange. At most four changes take two characters
            // each, so the text never becomes empty and the remainders above stay defined.
            mangled.replace(at, random() % 3, mangled.mid(from, random() % 6));
        }
        QString name = folder.filePath("m");
        QFile file(name);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(mangled.toUtf8());
        file.close();
        // The number goes up before the flag is cleared. The other way round, an abort for the
        // finished program that came between the two lines would hit the new one.
        running++;
        std::atomic_ref<bool>(abort).store(false);
        macro run(&abort);
        run.load(&name);
        errorreport report;
        run.execute(&report);
        // An empty message would mean that a program ended without telling how. The mangled text
        // is printed then, so the case can be tried alone.
        ASSERT_NE(report.getMostErrorMessage(), "") << mangled.toStdString();
    }
    // Ends the loop of the watching thread at its next look. It uses abort and running by
    // reference, so it must be joined before they go out of scope.
    running = -1;
    patience.join();
}
