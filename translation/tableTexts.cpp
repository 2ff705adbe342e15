/*
 * Writes QT_TRANSLATE_NOOP lines to standard output, so that texts reached only through data
 * become literals in a source. Command, topic, hint and rule tables are walked first, then windows
 * are built to read their toolbar and menu titles. Every text ends in the print that takes a
 * QString, which drops blanks and repeats.
 */
#include "app/catalogue.h"
#include "app/controlHelp.h"
#include "app/project.h"
#include "drawing/modes/modes.h"
#include "drc/ruleTable.h"
#include "layoutwindow/razive.h"
#include "schematic/modes/sheetModes.h"
#include "schematic/schematic.h"

#include <QApplication>
#include <QMenuBar>
#include <QSet>
#include <QToolBar>

#include <cstdio>

// Prints the texts that stand in tables of the program, marked for the tool that looks for them in sources.

static void print(const char* context, const QString& text) {
    // Lives across calls and is keyed by context joined to text, so a text repeated under another
    // context is still printed.
    static QSet<QString> printed;
    if (text.trimmed().isEmpty() || printed.contains(context + text)) return;
    printed.insert(context + text);
    QString literal = text;
    // Backslashes must be doubled first, or those added before quotes and for newlines would be
    // doubled too.
    literal.replace('\\', "\\\\").replace('"', "\\\"").replace('\n', "\\n");
    std::printf("QT_TRANSLATE_NOOP(\"%s\", \"%s\")\n", context, literal.toUtf8().constData());
}

static void printParts(const char* context, const char* texts) {
    // "A|B" gives two entries; empty parts are dropped by print.
    for (const QString& part : QString::fromUtf8(texts).split('|')) print(context, part);
}

static void print(std::span<const mouseHint> hints) {
    for (const mouseHint& hint : hints)
        if (hint.text) printParts("mouseWidget", hint.text);
}

static void printTitles(const char* context, const QMainWindow* window) {
    for (const QToolBar* bar : window->findChildren<QToolBar*>()) print(context, bar->windowTitle());
    // Mnemonic marks go, so "&File" is printed as "File".
    for (const QAction* menu : window->menuBar()->actions()) print(context, menu->text().remove('&'));
}

int main(int argc, char** argv) {
    QApplication application(argc, argv);
    for (const commandRow& row : commandTable()) print("QObject", row.name);
    for (const topicRow& row : topicTable()) print("QObject", row.menu.text);
    for (const controlHelp& row : controlHelpTable()) print(row.hints);
    // A sheet mode is consulted only where no mouse mode has the number; with neither, the empty
    // span skips the loop.
    for (int number = 0; number < 20000; number++) {
        const mouseMode* mode = findMode(number);
        const sheetMode* other = findSheetMode(number);
        for (const mouseHelpStep& step : mode ? mode->help : other ? other->help : std::span<const mouseHelpStep>())
            print(step.hints);
    }
    for (const ruleCommand& rule : ruleTable()) {
        if (rule.title) print("drc", rule.title);
        if (rule.names) printParts("drc", rule.names);
        for (const ruleField& field : rule.fields) {
            print("drc", field.group);
            // A picture field still has its group printed, but not its text.
            if (field.type != ruleField::picture) printParts("drc", field.text);
        }
    }
    for (int mode = 0; mode < 4; mode++) {
        razive* window = project::newRazive(viewModeType(mode));
        printTitles("mainWindow", window);
        delete window;
    }
    schematic* window = project::newSchematic();
    printTitles("schematic", window);
    delete window;
}
