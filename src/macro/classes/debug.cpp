/*
 * Collects what macros write with debug into one shared text, which can be saved, cleared, echoed
 * to the console or opened in the text editor. The text and the console switch are guarded by one
 * mutex, taken for each single access. Saving and showing work on a copy from reportText, so the
 * lock is not held while a file is written or the editor is filled.
 */
#include "app/project.h"
#include "macro/classes.h"
#include "macro/inGui.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "setup/saveWhole.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <mutex>

// One report text for all macros of the program, until one of them clears it.
static std::mutex mutex;
static QString report;
static bool console = false;

static void append(const QString& text) {
    const std::lock_guard guard(mutex);
    report += text;
    // A lone line break goes into the report but not to the console, so the output of successive
    // calls runs on there in one line.
    if (console && text != QLatin1String("\n")) fputs(text.toLocal8Bit().constData(), stdout);
}

static QString reportText() {
    const std::lock_guard guard(mutex);
    return report;
}

static void save(macro& run, const QString& name) {
    // saveWhole answers with a null value on success; anything else becomes a warning, and the
    // macro is not stopped here.
    if (!saveWhole(name, reportText().toUtf8()).isNull())
        run.running->tell(macro::tr("Can not open File.") + name, severity::strongWarning);
}

static void show() {
    textEdit* editor = project::getOpenNotewerk();
    if (!editor) return;
    inGui([editor] {
        editor->newFile();
        // The new file is taken to be the last one, hence count minus one: with three files open,
        // index 2.
        editor->setFile(editor->countFiles() - 1);
        editor->setFileTitle(macro::tr("debug report"));
        editor->setText(reportText());
        editor->drawing->setModifySaved();          // nothing that closing has to ask about
        editor->setFile(editor->countFiles() - 1);  // the title is there by now
        editor->doShow();
    });
}

template <>
const macroClass& classOf<debugReport>() {
    static const macroClass c({.name = "debug", .withoutColons = failure::parenOpenExpected},
                              members<debugReport>{
                                  {own, "", anyNumber{[](macro&, const variant* values, int count) {
                                       // Each append locks anew, so a call with two values takes
                                       // the mutex three times, the line break included. Holding
                                       // it across the loop would deadlock, since append locks it
                                       // too.
                                       for (int i = 0; i < count; i++) append(values[i].debugText());
                                       append("\n");
                                   }}},
                                  {own, "saveTo", [](macro& run, namedFile file) { save(run, file); }},
                                  {own, "clear",
                                   [] {
                                       const std::lock_guard guard(mutex);
                                       report.clear();
                                   }},
                                  {own, "console",
                                   [](bool on) {
                                       const std::lock_guard guard(mutex);
                                       console = on;
                                   }},
                                  {own, "show", [] { show(); }},
                              });
    return c;
}
