/*
 * Checks that macro statements held as string literals in the C++ sources name members that exist,
 * and that what long operations record can run. The first test reads the sources from disk, cuts
 * out pieces by regular expression and hands each to unresolved, which walks through the member
 * tables. The second drives an editor window, waits for its worker thread and runs the recorded
 * statement as a program on the same window.
 */
#include "app/guiWorkThread.h"
#include "boolmw/booleanHandler.h"
#include "layoutwindow/editor.h"
#include "macro/classes.h"
#include "macro/programs.h"

#include <QCoreApplication>
#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

// Every statement that the program records or writes has to run again. The sources hold them as texts, often in pieces;
// each piece is followed from class to class here.

// These tools have no members for macros yet.
static const QStringList toolsToCome = {"extractionTool"};

// What can't be resolved in a chain of members such as "->drawing->point(1,2)", or nothing.
static QString unresolved(const macroClass* cls, QStringView chain) {
    // The anchor makes each round take one link off the front: its separator, its name and an
    // index in brackets if there is one.
    static const QRegularExpression member(R"(^(?:->|::|\.)(\w+)(\[[^\]]*\])?)");
    while (cls) {
        const auto found = member.match(chain.toString());
        if (!found.hasMatch()) return {};
        const QString name = found.captured(1);
        if (toolsToCome.contains(name)) return {};
        const QList<macroMember>* forms = cls->find(name);
        if (!forms) return QString(cls->about.name) + " has no member " + name;
        chain = chain.mid(found.capturedLength());
        if (!forms->first().isField) {
            // A piece may end right after the name, since the arguments can stand in the next
            // literal.
            if (!chain.isEmpty() && !chain.startsWith(u'(')) return name + " is called without arguments";
            // Only a call without arguments is whole in one piece.
            if (!chain.startsWith(u"()")) return {};
            if (std::none_of(forms->begin(), forms->end(), [](const macroMember& f) { return f.takes(0); }))
                return name + " needs arguments";
            chain = chain.mid(2);
        }
        // The first form's result stands for all overloads. Without a result class the loop ends,
        // and the rest of the chain goes unchecked.
        cls = forms->first().result ? forms->first().result() : nullptr;
    }
    return {};
}

struct sourceFile {
    QString name, text;
};

static QList<sourceFile> sources() {
    QList<sourceFile> all;
    QDirIterator files(QCoreApplication::applicationDirPath() + "/../src", {"*.cpp"}, QDir::Files,
                       QDirIterator::Subdirectories);
    while (files.hasNext()) {
        QFile file(files.next());
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        all << sourceFile{file.fileName().section("/src/", 1), QString::fromUtf8(file.readAll())};
    }
    return all;
}

static int check(const sourceFile& s, const char* pattern, const macroClass* cls) {
    int count = 0;
    for (const auto& m : QRegularExpression(pattern).globalMatch(s.text)) {
        count++;
        // The capture starts at the first member's name, so an arrow is put before it: unresolved
        // expects a separator in front of each name.
        EXPECT_EQ(unresolved(cls, "->" + m.captured(1)).toStdString(), "")
            << s.name.toStdString() << ": " << m.captured().toStdString();
    }
    return count;
}

TEST(recordedStatements, resolve) {
    int statements = 0;
    for (const sourceFile& s : sources()) {
        if (s.name.startsWith("macro/")) continue;
        // The n lets a statement follow a newline escape inside a literal, which the source text
        // holds as a backslash and an n.
        statements += check(s, R"((?:"|n|\(|=)(?:razive|layout)->(\w[^"\n]*)\")", &classOf<razive>());
        statements += check(s, R"((?:"|\\n)layers::(\w[^"\n]*)\")", &classOf<layers>());
        statements += check(s, R"(onDrawing\((?:QString\(|macroCall\()?"(\w[^"\n]*)\")", &classOf<drawingField>());
        // names that stand beside the operation they call, on the design or on its current cell
        for (const auto& m : QRegularExpression(R"-(&(?:drawingField|cell)::\w+,\s*"(\w+)")-").globalMatch(s.text)) {
            EXPECT_TRUE(classOf<drawingField>().find(m.captured(1)) || classOf<cell>().find(m.captured(1)))
                << s.name.toStdString() << ": " << m.captured().toStdString();
            statements++;
        }
        // A call of statement( belongs to a different class in each of these two files, so the
        // pattern is tied to the file name.
        if (s.name == "layoutwindow/booleanCommands.cpp")
            statements += check(s, R"(statement\((?:QString\()?"(\w[^"]*)\")", &classOf<booleanHandler>());
        if (s.name == "app/layerdock/layerbutton.cpp")
            statements += check(s, R"(statement\((?:QString\()?"(\w[^"]*)\")", &classOf<layer>());
    }
    // If the folder weren't found or the patterns matched nothing, the loops would pass without
    // having checked a statement.
    EXPECT_GT(statements, 100);
}

// What the worker records runs again.
TEST(recordedStatements, ofLongOperationsRun) {
    editor e;
    const std::function<void()> commands[] = {
        [&] { e.window->punchWithSelection(); },     [&] { e.window->cropWithSelection(); },
        [&] { e.window->stripIdenticalElements(); }, [&] { e.window->groupStructureGui(); },
        [&] { e.window->groupGlobalGui(); },         [&] { e.window->booleanTool->aPlusBGui(); }};
    for (const auto& command : commands) {
        e.box()->select = true;
        e.box(50)->select = true;
        e.window->booleanTool->setA();
        // The result is dropped, because the single statement expected below has to come from the
        // command and not from the preparation.
        e.recorded();
        command();
        // The command's work goes on in the worker thread, so the record is read only once that
        // has stopped.
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        const QStringList statements = e.recorded();
        EXPECT_EQ(statements.size(), 1);
        const program p("int main(){" + statements.join(' ') + "}", {}, e.window);
        EXPECT_EQ(p.report.find("Executing abort."), std::string::npos)
            << statements.join(' ').toStdString() << p.report;
    }
}
