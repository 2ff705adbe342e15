#include "app/project.h"
#include "hand.h"
#include "schematic/changeSheet.h"

#include <QClipboard>
#include <QTemporaryDir>

#include <vector>

// A command does the same whichever way it is reached, and whatever the user has done before. Nobody writes down what
// it does: the first way tells, and that something has changed.

namespace {

// The pointer lies on R1, at 0,0; 2 pixels beside is still there.
const char* const situations[] = {
    "o0,5",           // moved there
    "0,5",            // at rest after a click
    "0,5 o2,5",       // and a little further
    "0,5x2 Esc",      // after its dialog was closed
    "0,5 Esc",        //
    "0,5 r0,5 Esc",   // after a context menu
    "W 0,5 Esc Esc",  // after a wire that was dropped
    "W 200,0 Esc Esc o0,5",
};

struct command {
    const char* name;
    std::vector<const char*> ways;
    const char* then = "";  // the same for all
    bool isAboutElement = false, changes = true;
};

void PrintTo(const command& c, std::ostream* out) { *out << c.name; }

const command commands[] = {
    {"deletes", {"Del", "r0,5 #Delete"}, "", true},
    {"copiesAndPastes",
     {"Ctrl+C Ctrl+V", "r0,5 #Copy_to_Clipboard r0,5 #Paste_from_Clipboard", "Ctrl+C r0,5 #Paste_from_Clipboard"},
     "o300,-100 300,0",
     true},
    {"copiesAndPastesAFrame",
     {"-50,60>50,-60 Ctrl+C Ctrl+V", "-50,60>50,-60 #Copy_to_Clipboard r0,5 #Paste_from_Clipboard"},
     "o300,-100 300,0"},
    {"deletesAFrame", {"-50,60>50,-60 Del", "-50,60>50,-60 #Delete"}},
    {"editsParameters", {"r0,5 #Edit_Parameter", "0,5x2", "s0,5 #Edit_Parameter"}, "Esc", true, false},
    {"takesBack", {"F6", "Ctrl+Z", "#Sheet #Undo", "#Undo"}},
    {"takesBackADelete", {"Del F6", "Del #Sheet #Undo", "Del #Undo"}, "", false, false},
    {"repeats", {"Del F6 F7", "Del Ctrl+Z Ctrl+Shift+Z", "Del F6 #Sheet #Redo", "Del F6 #Redo"}},
    {"takesBackAWireThatHasBegun",
     {"W 200,0 o240,0 F6", "W 200,0 o240,0 #Sheet #Undo", "W 200,0 o240,0 #Undo", "W 200,0 o240,0 Esc"},
     "Esc",
     false,
     false},
    {"drawsAWire", {"W", "#Draw #Wire", "#Wire"}, "200,0 304,0 m304,0 Esc"},
    {"labelsANode", {"A", "#Draw #Label_Node", "#Label_Node"}, "200,96 'in' Return Esc"},
    {"placesAPort", {"P", "#Draw #Port", "#Port"}, "200,0 'in' Return Esc"},
    {"placesAGround", {"G", "#Draw #Ground", "#Ground"}, "200,0 Esc"},
    {"saves", {"S", "#File #Save"}},
    {"savesAs", {"Shift+S", "#File #Save_As..."}, "'%1/b.mwx' Return"},
};

const char* const drawn =
    "<Component 0 0 0 0 0 0 resistor devices>\ndevicename=R1\nR=1k\n</Component>"
    "<Component 100 -100 0 0 0 0 resistor devices>\ndevicename=R2\nR=1k\n</Component><Wire 200 96 296 96>";

struct ways : testing::TestWithParam<command> {
    ~ways() override { delete window; }

    // What there is afterwards, and after each step that Undo takes back.
    std::string outcome(const QString& steps) {
        schematicDisplay& d = *window->drawing;
        QGuiApplication::clipboard()->clear();  // an old copy would hide that there is none
        QFile::remove(folder.filePath("b.mwx"));
        window->closeDesign();
        window->setFileName(folder.filePath("a.mwx"));
        changeSheet(d, [&] { d.currentSheet->read(drawn); });
        d.setEditMode();
        d.setView(1, 0, 0);
        user(QString(steps).replace("%1", folder.path()));
        std::string all = user.shapes() + (d.modified() ? " changed" : " saved");
        if (!d.modified()) all += " in " + QFileInfo(window->filename).fileName().toStdString();
        while (d.canUndo()) {
            window->undo();
            all += " <- " + QString::fromStdString(user.shapes()).remove(" *").toStdString();
        }
        return all;
    }

    const QTemporaryDir folder;
    const QPointer<schematic> window = project::newSchematic();
    hand user{window};
};

// What is about the element under the pointer is tried in all situations, of the others each one in turn.
TEST_P(ways, areTheSame) {
    const command& c = GetParam();
    const std::string untouched = outcome(situations[0]);
    std::string usual;
    for (std::size_t i = 0; i < std::size(situations); i++)
        for (std::size_t k = 0; k < c.ways.size(); k++) {
            if (!c.isAboutElement && i > 0 && k != i % c.ways.size()) continue;
            const QString steps = QStringList{situations[i], c.ways[k], c.then, "o3,9"}.join(' ');  // back from a menu
            SCOPED_TRACE(steps.toStdString());
            const std::string now = outcome(steps);
            if (usual.empty()) usual = now;
            EXPECT_EQ(now, usual);
        }
    EXPECT_EQ(usual != untouched, c.changes) << usual;
}

INSTANTIATE_TEST_SUITE_P(ofSheets, ways, testing::ValuesIn(commands), [](const auto& row) { return row.param.name; });

}  // namespace
