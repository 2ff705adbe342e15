/*
 * Sets up the editor window with its documents, dock and worker thread, and takes it down again.
 * Closing may take several rounds: questions about unsaved changes come first, then the window
 * hides and tries again until the worker and waiting calls have ended. The rest finds or makes the
 * layout and schematic windows that go with the editor, asking project whether a stored pointer
 * still holds before using it.
 */
#include "textedit/textEdit.h"

#include "app/menus.h"
#include "app/project.h"
#include "app/waitingCall.h"
#include "database/scriptHandles.h"
#include "dialogs/question.h"
#include "layoutwindow/razive.h"
#include "schematic/schematic.h"
#include "setup/setup.h"
#include "textedit/guiWorkThread3.h"
#include "textedit/textDisplay.h"
#include "textedit/textFileDock.h"

textEdit::textEdit(razive* owner) : raziveWindow(owner) {
    windowKind = "textedit";
    setAttribute(Qt::WA_ShowWithoutActivating);  // a report comes while the user draws; doShow() is for him
    rootMenu->name = "Main" + windowKind;
    documents = new QStackedWidget(this);
    setCentralWidget(documents);
    fileDock = new textFileDock(tr("Files"), this);
    addDockWidget(Qt::LeftDockWidgetArea, fileDock);
    fileDock->hide();
    newFile();
    // newFile() leaves the shown document as it is, so the first one has to be set here, before
    // the menus, macros and settings that follow.
    drawing = document(0);

    workThread = new guiWorkThread3(this);
    connect(workThread, &guiWorkThread3::askSaveFilename, this, &textEdit::askSaveFilename, Qt::QueuedConnection);

    if (project::defaultGui) setDefaultGui();
    if (project::validRazive(owner)) {
        // This runs on the GUI thread, so the toolbar is there at once and loadSettings() comes
        // after it.
        toolBarAdd(tr("Exec"), "6000");
        execShortcut = new QShortcut(QKeySequence("Ctrl+e"), this, this, &textEdit::executeGui);
    }
    if (project::defaultGui) addMacros();
    setup::loadSettings(this);
    fileDock->hide();  // the last window may have shown it
    showTitle();
    project::addNotewerk(this);
}

textEdit::~textEdit() {
    scriptHandles::end(static_cast<void*>(this));
    project::removeNotewerk(this);
    // The field is null before the delete begins, so what is served while waiting doesn't meet a
    // worker that is half gone. The documents still exist then; the base class deletes them later.
    delete std::exchange(workThread, nullptr);  // waits for it, and serves it meanwhile
    emit closed();
    setup::saveSettings(this);
    drawing = nullptr;  // its end leads to no other document any more
}

// --- Leaving ---

// Asks about unsaved changes. A cancel key must not destroy work: Escape keeps the document.
bool textEdit::mayDrop(textDisplay* document) {
    if (!document->modified()) return true;
    // Shows the document that the question is about.
    setFile(documents->indexOf(document));
    // Turns null if the document is deleted while the question is open; "Yes" then counts as not
    // saved.
    const QPointer<textDisplay> alive(document);
    switch (question(this, tr("Text Edit"), tr("Do you want to save the changes to the document?"),
                     {tr("Yes"), tr("No"), tr("Cancel")})) {
        case 0:
            // A save that fails keeps the document, and with it the window.
            return alive && save(alive);
        case 1:
            return true;
        default:
            return false;
    }
}

void textEdit::closeEvent(QCloseEvent* event) {
    // The first refusal ends the closing. A hidden window, or one that has already asked, goes
    // past the questions.
    for (int i = 0; !leaving && isVisible() && i < countFiles(); i++)
        if (!mayDrop(document(i))) return event->ignore();
    leaving = true;
    if (!workThread->busy() && !waitingCall::any()) return event->accept();
    event->ignore();
    hide();
    workThread->stop();
    // The new close() finds leaving set and only looks at the worker and the waiting calls again.
    // While either goes on, this repeats every 50 ms.
    QTimer::singleShot(50, this, &QWidget::close);
}

// --- The layout and schematic windows that go with the editor ---

template <typename Window, typename Partner>
static void bringUp(bool create, Window*& window, Partner* partner, bool (*valid)(Window*),
                    bool (*partnerValid)(Partner*), Window* (*ofPartner)(Partner*), std::function<Window*()> make) {
    // The window is a reference to the editor's own field, so the choice is remembered. The order
    // is: a new one if wanted, the stored one if valid, the partner's, and at last a new one.
    if (create) window = make();
    if (!valid(window)) {
        window = partnerValid(partner) ? ofPartner(partner) : nullptr;
        if (!window) window = make();
    }
    if (window && !window->isVisible()) window->doShow();  // one that is there already leaves the keyboard here
}

void textEdit::needMaskwerk(bool create) {
    if (handOver([=, this] { needMaskwerk(create); })) return;
    // Both types are spelled out because the compiler can't deduce Window for std::function from a
    // lambda.
    bringUp<razive, schematic>(create, raziveWindow, schematicWindow, project::validRazive, project::validSchematic,
                               project::getRazive, [] { return project::newRazive(viewModeType::full); });
}

void textEdit::needWirewerk(bool create) {
    if (handOver([=, this] { needWirewerk(create); })) return;
    bringUp<schematic, razive>(create, schematicWindow, raziveWindow, project::validSchematic, project::validRazive,
                               project::getSchematic, project::newSchematic);
}

#include "moc_textEdit.cpp"
