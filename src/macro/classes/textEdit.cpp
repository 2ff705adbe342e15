/*
 * Lets macros work with the text editors and the documents open in them. Before a member runs,
 * openEditor or openDocument looks up whether the object is still there, since a macro's variable
 * may outlive it. Work on the widgets goes through inGui where a function here wraps it, and its
 * value comes back to the macro. An editor can also supply the layout or schematic window with
 * which the run goes on.
 */
#include "textedit/textEdit.h"

#include "app/project.h"
#include "macro/classes.h"
#include "macro/inGui.h"
#include "macro/macro.h"
#include "textedit/textDisplay.h"

#include <QStackedWidget>

// The user may close an editor or a document while a macro still has a variable for it.
static void* openEditor(macro&, const variant& v) {
    // The pointer is only compared with those in the list and not followed, so it may belong to an
    // editor that is gone; the result is then null.
    auto* editor = v.object<textEdit>();
    return inGui([=] { return project::notewerks.contains(editor); }) ? editor : nullptr;
}

static void* openDocument(macro&, const variant& v) {
    auto* document = v.object<textDisplay>();
    const bool open = inGui([=] {
        // Documents have no list of their own, so the stacks of all editors are searched. This
        // happens in one visit to the GUI thread, where no tab can come or go meanwhile. Again
        // only addresses are compared.
        for (const textEdit* editor : project::notewerks)
            for (int i = 0; i < editor->documents->count(); i++)
                if (editor->documents->widget(i) == document) return true;
        return false;
    });
    return open ? document : nullptr;
}

static void nameAfter(macro& run, textEdit* editor, const QString& file) { editor->setFileName(run.fileNamed(file)); }

// The macro goes on with the window that belongs to the editor.
static void needMaskwerk(macro& run, textEdit* editor, bool create) {
    // The window is read in the same visit, right after needMaskwerk, as that call may be what
    // provides it. Only the pointer comes back, and the run takes it over on the macro's own
    // thread.
    run.use(inGui([=] {
        editor->needMaskwerk(create);
        return editor->raziveWindow;
    }));
}

static void needWirewerk(macro& run, textEdit* editor, bool create) {
    // chooseSchematic looks at run.schematicWindow before anything else, so later schematic
    // members of this run act on the window set here.
    run.schematicWindow = inGui([=] {
        editor->needWirewerk(create);
        return editor->schematicWindow;
    });
}

template <>
const macroClass& classOf<textEdit>() {
    using t = textEdit;
    static const macroClass c({.name = "textEdit", .mayEnd = true, .object = openEditor},
                              members<textEdit>{
                                  {own, "filename", property{&t::getFileName, nameAfter}},
                                  {own, "drawing", &t::drawing},
                                  {own, "open", ofFile<t>(&t::open)},
                                  {own, "setFile", &t::setFile},
                                  {own, "setText", &t::setText},
                                  {own, "save", qOverload<>(&t::save)},
                                  {own, "saveAs", qOverload<>(&t::saveAs)},
                                  {own, "setLexer", &t::setLexer},
                                  {own, "newFile", &t::newFile},
                                  {own, "closeFile", &t::closeFile},
                                  {own, "countFiles", &t::countFiles},
                                  {own, "needMaskwerk", needMaskwerk, missing(false)},
                                  {own, "needWirewerk", needWirewerk, missing(false)},
                              });
    return c;
}

// These texts are read and written where the document lives.
static const auto documentName = property{[](textDisplay* d) { return inGui([=] { return d->fileName; }); },
                                          [](macro& run, textDisplay* d, const QString& text) {
                                              // The capture is evaluated before inGui is entered,
                                              // so run.fileNamed works on the macro's thread and
                                              // only the finished name crosses over.
                                              inGui([=, file = run.fileNamed(text)] { d->fileName = file; });
                                          }};
// A title is no file name, so it is stored as given, without run.fileNamed.
static const auto documentTitle =
    property{[](textDisplay* d) { return inGui([=] { return d->title; }); },
             [](textDisplay* d, const QString& text) { inGui([=] { d->title = text; }); }};

template <>
const macroClass& classOf<textDisplay>() {
    using t = textDisplay;
    static const macroClass c(
        {.name = "textDisplay", .mayEnd = true, .object = openDocument},
        members<textDisplay>{
            {own, "fileName", documentName},
            {own, "title", documentTitle},
            {own, "openFile", [](t* d, namedFile file) { return inGui([=] { return d->openFile(file); }); }},
            {own, "saveFile", [](t* d, namedFile file) { return inGui([=] { return d->saveFile(file); }); }},
            {own, "setText", &t::doSetText},
            {own, "text", [](t* d) { return inGui([=] { return d->wholeText(); }); }},
            {own, "setLexer", &t::doSetLexer},
            {own, "modified", &t::modified},
            {own, "convert", &t::convert},
        });
    return c;
}

template <>
const macroClass& classOf<project>() {
    static const macroClass c({.name = "project", .withoutColons = failure::onlyStaticMembers},
                              members<project>{
                                  {own, "getCentralNotewerk", &project::getCentralNotewerk},
                                  {own, "getOpenNotewerk", &project::getOpenNotewerk},
                              });
    return c;
}
