#include "dialogs/question.h"
#include "app/statusMessages.h"
#include "fileio/fileFormat.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"
#include "textedit/guiWorkThread3.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <cstdio>

// Running the document as a macro, or opening it as a design.

void textEdit::executeGui() {
    if (workThread->isRunning()) {
        if (confirmed(this, tr("A macro is still running, abort it?"))) workThread->requestAbort();
        return;
    }
    const QPointer<textDisplay> document(drawing->isReadOnly() ? executed.data() : drawing);
    if (!document) return;
    executed = document;
    if (document->modified() || document->ownFile().isEmpty()) {
        if (!save(document)) return;  // the file isn't what the user sees
    }
    const QString type = document->detectType();
    const fileFormat* format = fileFormat::find(type.toLower());  // a lexer has its own spelling
    if (format && format->isText) {
        workThread->openDesign(document->fileName);
    } else if (type == "macro" || (setup::pythonEnabled && document->fileName.endsWith(".py"))) {
        needMaskwerk();
        workThread->startMacro(document->fileName);
    } else {
        messages->tell(tr("Only macros, scripts and layouts can be run."));
    }
}

void textEdit::macroStart(QString file, QString name) {
    if (razive::debug) std::printf("start macro (textedit):'%s'\n", qPrintable(name));
    if (file.endsWith(".py")) needMaskwerk();  // its window hands the text to the interpreter
    workThread->startMacro(file);
}
