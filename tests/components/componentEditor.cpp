/*
 * Drives the component editor the way a user does: a test puts a component into a library, fills
 * in the widgets, calls accept() and compares the component in memory with what the library file
 * holds. The fixture supplies two empty, registered libraries in a temporary folder. Message boxes
 * wait in an event loop of their own, so the answer is queued before the call that may open one,
 * and the text of the box is checked afterwards. An editor shows the component as it was when the
 * editor was built, so the order of storing, building and accepting decides what a test proves.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "components/libraryFile.h"
#include "fullDisk.h"
#include "layoutwindow/editor.h"
#include "netlist/netListDevice.h"
#include "openaccess/oaAPI.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QApplication>
#include <QDir>
#include <QFile>
#include <QFileDialog>
#include <QMessageBox>
#include <QScopedValueRollback>
#include <QTemporaryDir>
#include <QTest>
#include <QTimer>

namespace {

// Whoever asks for OpenAccess first loads its plug-in for all tests.
struct plugIn : testing::Environment {
    void SetUp() override {
        setup::init();
        oaAPI::setPluginFilename(QCoreApplication::applicationDirPath() + "/plugins/libmaskwerkstore.so");
    }
};
// The initialiser runs before main() and only registers the object, which googletest then owns.
// SetUp() follows when the tests are started, since applicationDirPath() needs an application
// object.
const auto* const ofAll = testing::AddGlobalTestEnvironment(new plugIn);

// Two libraries and the editor of a component in the first one.
struct ComponentEditor : testing::Test {
    // The files exist, without any content, before addLib() sees them, so both libraries begin
    // without components.
    ComponentEditor() {
        for (const QString& file : {first, second}) {
            QFile made(file);
            EXPECT_TRUE(made.open(QIODevice::WriteOnly));
            made.close();
            components::addLib(file);
        }
    }
    // The list of libraries outlives the fixture. This body runs before the members are destroyed,
    // so the libraries are taken off the list while their files still exist.
    ~ComponentEditor() override {
        for (const QString& file : {first, second}) components::removeLib(file);
    }

    // Reads text as the body of a new component and writes it to the file at once. Without a text
    // the component has little more than its name.
    component* store(const QString& name, const QString& library, const QString& text = QString()) {
        component* c = components::addComponent(name, library);
        c->readComponent(text);
        EXPECT_TRUE(c->saveToLib());
        return c;
    }
    // Asks the library file and not the components in memory, so a test can tell what was stored
    // from what was merely changed.
    static QStringList names(const QString& file) { return libraryFile::open(file)->names(); }

    // Answers the next message box, by its default without a button, and keeps its text.
    void answer(const QString& button = {}) {
        // A timer of zero fires in the next event loop that runs, which is the one of the message
        // box if the following call opens one. It serves a single box. If no box comes, it stays
        // pending and may fire in a later dialog.
        QTimer::singleShot(0, qApp, [this, button] {
            auto* box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
            // The marker replaces the text of an earlier box, so an old question cannot pass for a
            // new one once the timer has run.
            asked = box ? box->text() : QStringLiteral("nothing");
            if (!box) return;
            // Needs a box that has a default button.
            if (button.isEmpty()) return box->defaultButton()->click();
            // The texts of buttons may contain an & for the keyboard shortcut, so "&Yes" has to
            // match "Yes".
            for (QAbstractButton* b : box->buttons())
                if (b->text().remove('&') == button) return b->click();
            // Without a button of that name the box is closed all the same, otherwise its event
            // loop would hold up the test.
            box->reject();
        });
    }

    // The folder has to be declared before the file names, because members are initialised in this
    // order and the names are built from it.
    QTemporaryDir folder;
    QString first = folder.filePath("first.mwk"), second = folder.filePath("second.mwk"), asked;
};

// Searches all descendants. Both the object name and the widget type must fit, otherwise the
// result is null, and the tests use it without asking.
template <typename Widget>
Widget* part(QWidget& editor, const char* name) {
    return editor.findChild<Widget*>(name);
}

// Has values that are easily lost on the way through the widgets: 1234567.5 has more digits than
// the six that getValue() prints, the cell name contains a blank, and the angles 0 and -360 point
// the same way but are two entries. Reading it turns the ports round, so the component lists b
// before a.
const char* const fullText =
    "<Description>\nwhat it is\n</Description>\n<Parameter>\n<string R 1k>\nunit=Ohm\n<double f 1234567.5>\n<list m b "
    "a c>\n"
    "</Parameter>\n<Razive>\n[cell]\n* a.gds \"my cell\"\n</Razive>\n<Prefix R>\n<Label>\n$devicename\n</Label>\n"
    "<Symbol>\n<Port 0 0 a>\n<Port 0 9 b>\n</Symbol>\n<Offsetlabel 0 250 1>\n<Offsetlabel -360 3 4>\n"
    "<Netlist spice>\nR\n</Netlist>\n<Model qucs>\nM\n</Model>\n<Extraction mine>\n<ExtractionParameter>\np\n"
    "</ExtractionParameter>\n<ExtractionDeviceParameter>\nd\n</ExtractionDeviceParameter>\n</Extraction>\n";

}  // namespace

// Whatever the user looks at, Ok stores what was there.
TEST_F(ComponentEditor, LookingChangesNothing) {
    component* c = store("part", first, fullText);
    const QString before = c->writeComponent();
    editComponent_ editor(c);
    editor.show();
    // Each change of the index makes the editor put away one text and show another. Going
    // backwards ends at the first entry, which is then the one shown when accept() runs.
    for (const char* name : {"labelPos", "modelCombo"}) {
        auto* box = part<QComboBox>(editor, name);
        for (int i = box->count(); i-- > 0;) box->setCurrentIndex(i);
    }
    auto* list = part<QListWidget>(editor, "parameterListWidget");
    // Selecting a row from code does not send itemClicked, so the signal is emitted by hand.
    for (int i = 0; i < list->count(); i++) emit list->itemClicked(list->item(i));
    // The quotes belong to the rule and not to the name: "my cell" is shown without them, and must
    // have them again when it is written.
    EXPECT_EQ(part<QLineEdit>(editor, "raziveCellname")->text(), "my cell");
    editor.accept();
    EXPECT_EQ(editor.result(), QDialog::Accepted);
    EXPECT_EQ(c->writeComponent(), before);
    EXPECT_EQ(names(first), QStringList("part"));
}

// As the shipped devices have them, whose copies are extracted.
TEST_F(ComponentEditor, ExtractionNamesThePinsAndValuesOfTheComponent) {
    // The same method is chosen for a copy of a device and for a component without ports:
    // MOS-default gives ports=s,d,g and L=$lengthEng for nmos, but ports=source,drain,gate and
    // l=$lengthEng where there is nothing to take the names from.
    const struct {
        const char *device, *method, *ports, *value;
    } cases[] = {{"nmos", "MOS-default", "ports=s,d,g\n", "L=$lengthEng\n"},
                 {"npn", "BJT-vertical", "ports=c,b,e", ""},
                 {"capacitor", "C-parallelPlate", "ports=1,2\n", "C=$capEng\n"},
                 {"node_capacitor", "C-nodeToGround", "ports=cnode\n", "cap=$capEng"},
                 {"", "MOS-default", "ports=source,drain,gate\n", "l=$lengthEng\n"}};
    for (const auto& c : cases) {
        // If there is no such device the pointer is null, and the copy starts from an empty text.
        const component* const device = components::findComponent(c.device, "devices");
        editComponent_ editor(store("copy", first, device ? device->writeComponent() : QString()));
        auto* const method = part<QComboBox>(editor, "extractionMethod");
        // Looks the method up by the data of the entry, not by the text that the user sees. The
        // change of the index fills in both fields read below.
        method->setCurrentIndex(method->findData(c.method));
        const auto text = [&](const char* field) { return part<QPlainTextEdit>(editor, field)->toPlainText(); };
        EXPECT_TRUE(text("extractionParameter").contains(c.ports)) << text("extractionParameter").toStdString();
        EXPECT_TRUE(text("extractionDeviceParameter").contains(c.value));
    }
}

TEST_F(ComponentEditor, MovesWithoutLoss) {
    component* c = store("part", first, fullText);
    component* other = store("taken", second);
    editComponent_ editor(c);
    // A name made of blanks counts as none. A refused accept() leaves the editor usable, so one
    // editor goes through all the attempts of this test.
    part<QLineEdit>(editor, "componentName")->setText(" ");
    answer("OK");
    editor.accept();
    EXPECT_EQ(asked, "The component needs a name.");
    part<QLineEdit>(editor, "componentName")->setText("taken");
    // Among these are a folder instead of a file and a file in a folder that does not exist. Each
    // one gets the same message, although the name "taken" would be free there.
    for (const QString& bad : {folder.path(), QString("-deleted-"), QString("/nowhere/at/all.mwk"), QString()}) {
        part<QLineEdit>(editor, "library")->setText(bad);
        answer("OK");
        editor.accept();
        EXPECT_EQ(asked, "Library not valid!") << bad.toStdString();
    }
    // The short name, without folder and ending, is enough for a registered library: c ends up in
    // the full path of second.
    part<QLineEdit>(editor, "library")->setText("second");
    // Refusing must leave both sides alone: c keeps its name and the other component stays in the
    // file.
    answer("No");
    editor.accept();
    EXPECT_TRUE(asked.contains("Replace it?"));
    EXPECT_EQ(c->getName(), "part");
    EXPECT_EQ(names(second), QStringList("taken"));
    answer("Yes");
    editor.accept();
    EXPECT_EQ(c->getLibrary(), second);
    // The replaced component is not destroyed but moved to deletedLibrary, so pointers to it
    // remain usable. The moved one is still the same object c.
    EXPECT_EQ(other->getLibrary(), components::deletedLibrary);
    EXPECT_EQ(components::findComponent("taken", second), c);
    EXPECT_EQ(names(first), QStringList());
    // The file holds the body only. section('>', 1) drops everything up to the end of the opening
    // tag, and the second section() drops the closing tag with what follows.
    EXPECT_EQ(libraryFile::open(second)->body("taken").trimmed(),
              c->writeComponent().section('>', 1).section("</Component>", 0, 0).trimmed());
}

// What is wrong with it was told before.
TEST_F(ComponentEditor, ALibraryThatCannotBeReadIsRefusedEachTime) {
    const QString library = folder.filePath("merged.mwk");
    QFile merged(library);
    ASSERT_TRUE(merged.open(QIODevice::WriteOnly) && merged.write("<<<<<<< HEAD\n=======\n>>>>>>> theirs\n"));
    merged.close();
    // The second turn shows that a failed attempt leaves nothing behind that would let the same
    // file through, or drop the message.
    for (int i = 0; i < 2; i++) {
        // Two dialogs follow each other, the choice of a file and then the message. The refusal is
        // created inside the first handler, so it cannot catch the file dialog, and it is kept out
        // here so that it lives until addLib() returns.
        std::optional<whenAsked> refusal;
        const whenAsked choose([&](QDialog* dialog) {
            acceptFile(dialog, library);
            refusal.emplace("OK");
        });
        EXPECT_EQ(components::addLib(), "");
    }
    EXPECT_FALSE(components::isOpenLib(library));
}

// Schematics that were closed meanwhile name it as it was. Another one may take the name.
TEST_F(ComponentEditor, WhatPlacesAComponentFindsItByItsFormerNames) {
    component* const c = store("my part", first);
    const auto rename = [](component* which, const char* name) {
        editComponent_ editor(which);
        part<QLineEdit>(editor, "componentName")->setText(name);
        editor.accept();
    };
    const auto placed = [](const char* name) {
        // The name and the library come after six numbers, separated by blanks. A blank within the
        // name is therefore written as &sp;.
        return componentPlacement(QString("0 0 0 0 0 0 %1 first").arg(name), QString()).comp;
    };
    // The chain goes from "my part" over "second", back to "my part", then to "third" and
    // "fourth". The first name has to lead to c in each turn, also while it is the present name
    // again.
    for (const char* name : {"second", "my part", "third", "fourth"}) {
        rename(c, name);
        EXPECT_EQ(placed("my&sp;part"), c) << name;
    }
    EXPECT_EQ(placed("third"), c);
    EXPECT_EQ(names(first), QStringList("fourth"));
    // A present name goes before a former one, so "third" now means the new component, while
    // "second" still leads to c.
    component* const other = store("third", first);
    EXPECT_EQ(placed("third"), other);
    EXPECT_EQ(placed("second"), c) << "it was the third one before the other";
    // Taking it out of the file and out of its library in memory are two steps. After both, the
    // former name is free to lead to c again.
    EXPECT_TRUE(other->removeFromLib());
    other->setLibrary(components::deletedLibrary);
    EXPECT_EQ(placed("third"), c);
}

TEST_F(ComponentEditor, WhatPlacesAComponentFindsItInAnotherLibrary) {
    component* const c = store("part", first);
    const auto move = [](component* which, const char* name, const QString& library) {
        editComponent_ editor(which);
        part<QLineEdit>(editor, "componentName")->setText(name);
        part<QLineEdit>(editor, "library")->setText(library);
        editor.accept();
    };
    const auto placed = [](const char* place) {
        return componentPlacement(QString("0 0 0 0 0 0 ") + place, QString()).comp;
    };
    // After this move "part" in first refers to "my part" in second. The next one, to "back" in
    // first, adds a second step, and both old places must still be found.
    move(c, "my part", second);
    EXPECT_EQ(placed("part first"), c);
    move(c, "back", first);
    for (const char* place : {"part first", "my&sp;part second"}) EXPECT_EQ(placed(place), c) << place;

    component* const other = store("other", first);
    // "No" leaves the component with the name "other", so the second turn meets the same question
    // again. Only after "Yes" does "part" mean this component and no longer c.
    for (const char* button : {"No", "Yes"}) {
        answer(button);
        move(other, "part", first);
        EXPECT_TRUE(asked.contains("\"back\" had this name before")) << asked.toStdString();
        // The conversion to QString makes this a comparison of texts. Two plain char pointers
        // would be compared by address.
        EXPECT_EQ(placed("part first"), button == QString("Yes") ? other : c);
    }
    // Now "part" leads from first to second, and "my part" from there back to first, with no
    // component at the end. The search has to finish with the placeholder and must not go on
    // looking.
    for (component* gone : {c, other}) {
        EXPECT_TRUE(gone->removeFromLib());
        gone->setLibrary(components::deletedLibrary);
    }
    EXPECT_EQ(placed("part first")->getName(), components::placeholderName) << "the libraries name each other";
}

// Another program has the library open, too.
TEST_F(ComponentEditor, AsksBeforeItReplacesWhatOthersHaveChanged) {
    // This component is a local object, not one of those that components manages. Saving it
    // changes the file without the knowledge of c.
    const auto storeElsewhere = [this](const char* description) {
        component other;
        other.name = "shared";
        other.library = first;
        other.description = description;
        ASSERT_TRUE(other.saveToLib());
    };
    const auto stored = [this] { return libraryFile::open(first)->body("shared"); };
    storeElsewhere("old");
    component* const c = components::findComponent("shared", first);
    // First round: the editor opens with "old", the file gets "theirs", and "No" keeps that.
    // Second round: the editor opens with "both", the file gets "theirs" again, and "Yes" puts
    // "both" back.
    for (const bool replaces : {false, true}) {
        editComponent_ editor(c);
        part<QLineEdit>(editor, "prefix")->setText("mine ");
        // Has to come after the editor was built, otherwise the editor would already know the
        // change and have nothing to ask.
        storeElsewhere("theirs");
        // Saying "No" does not count as having seen the change: the second attempt must ask again.
        for (int tries = replaces ? 1 : 2; tries > 0; tries--) {
            // Otherwise the text of the previous box would pass for a question that was not asked.
            asked.clear();
            answer(replaces ? "Yes" : "No");
            editor.accept();
            EXPECT_TRUE(asked.startsWith("shared has changed")) << asked.toStdString();
        }
        EXPECT_EQ(stored().contains("theirs"), !replaces);
        // A new editor takes over what is in the file now, which is why its accept() below needs
        // no consent. No answer is queued there, so a question would hold up the test.
        editComponent_ next(c);
        EXPECT_EQ(part<QPlainTextEdit>(next, "description")->toPlainText().trimmed(), replaces ? "both" : "theirs");
        part<QPlainTextEdit>(next, "description")->setPlainText("both\n");
        next.accept();  // without a question
        EXPECT_TRUE(stored().contains("both"));
    }
}

// Macros change the folder that a short name counts from.
TEST_F(ComponentEditor, ANewLibraryKeepsItsFolder) {
    component* c = store("part", first);
    editComponent_ editor(c);
    // The name has no folder. What getLibrary() returns afterwards has to name the same file from
    // any current folder: a bare "new.mwk", written while folder is the current one, would not be
    // found after the way back.
    part<QLineEdit>(editor, "library")->setText("new.mwk");
    const QString before = QDir::currentPath();
    QDir::setCurrent(folder.path());
    editor.accept();
    // The current folder belongs to the whole process, so it is restored before anything is
    // checked.
    QDir::setCurrent(before);
    EXPECT_EQ(names(c->getLibrary()), QStringList("part"));
    components::removeLib(c->getLibrary());
}

// The first component of a user begins in the library that came with the program.
TEST_F(ComponentEditor, LeavesAReadOnlyLibrary) {
    store("part", first);
    ASSERT_TRUE(QFile::setPermissions(first, QFile::ReadOwner));
    // The component is only added in memory. The file still holds nothing but "part", and stays
    // like that.
    editComponent_ editor(components::addComponent("new", first));
    // A new component needs a place to be stored, so the message leaves the editor open for
    // another library. A component that is already in the read-only file is accepted with its
    // changes instead, as the next test shows.
    editor.isNewComponent = true;
    answer("OK");
    editor.accept();
    EXPECT_TRUE(asked.contains(first));
    part<QLineEdit>(editor, "library")->setText(second);
    asked.clear();
    editor.accept();
    EXPECT_EQ(editor.result(), QDialog::Accepted);
    EXPECT_EQ(names(first) + names(second), QStringList({"part", "new"}));
}

// What somebody sets up in it holds as long as the program runs.
TEST_F(ComponentEditor, ChangesOfAReadOnlyLibraryStayInMemory) {
    component* c = store("part", first);
    ASSERT_TRUE(QFile::setPermissions(first, QFile::ReadOwner));
    const auto stored = [this] { return libraryFile::open(first)->body("part"); };
    const QString before = stored();
    editComponent_ editor(c);
    part<QPlainTextEdit>(editor, "description")->setPlainText("mine");
    // The message tells that the file could not be changed, yet the editor closes as accepted: the
    // description is new in memory and old in the file.
    answer("OK");
    editor.accept();
    EXPECT_TRUE(asked.contains(first));
    EXPECT_EQ(editor.result(), QDialog::Accepted);
    EXPECT_EQ(c->description, "mine");
    EXPECT_EQ(stored(), before);
}

// The file that a rule names stays where it is.
TEST_F(ComponentEditor, FindsItsLayoutFromAnotherFolder) {
    // Only the existence of the files matters, not their content. "my cells.gds" is in the upper
    // folder alone, "own.gds" is in both.
    for (const char* file : {"my cells.gds", "own.gds"}) ASSERT_TRUE(QFile::copy(first, folder.filePath(file)));
    ASSERT_TRUE(QDir(folder.path()).mkdir("sub"));
    ASSERT_TRUE(QFile::copy(first, folder.filePath("sub/own.gds")));
    component* c = store("part", first);
    c->razive = "[cell]\n#a b\nW=1 'my cells.gds' a x y\nW=2 own.gds b\n* . c\n[oa]\n* own.gds c d\n";
    editComponent_ editor(c);
    part<QLineEdit>(editor, "library")->setText(folder.filePath("sub/new.mwk"));
    editor.accept();
    // Only the line whose file is missing beside the new library is rewritten, with ../ in front,
    // tabs between the fields and double quotes. The comment, the rule with a dot, the rules with
    // own.gds and the [oa] section keep their blanks and their wording.
    EXPECT_EQ(c->razive, "[cell]\n#a b\nW=1\t\"../my cells.gds\"\ta x y\nW=2 own.gds b\n* . c\n[oa]\n* own.gds c d\n");
    components::removeLib(c->getLibrary());
}

TEST_F(ComponentEditor, TakesItsCallbacksAlong) {
    // The path is a setting of the whole program, so it is put back when the test ends, however it
    // ends. Being relative, it counts from the folder of the library: folder/callback before the
    // move and sub/callback after it.
    const QScopedValueRollback folders(setup::openAccessCallbackPath, QString("callback"));
    for (const char* name : {"callback", "sub"}) ASSERT_TRUE(QDir(folder.path()).mkdir(name));
    // The parameter names set.razive only. The other file is reached through the #include, so
    // copying has to follow it. Each file is closed at the end of its turn, before the editor
    // needs it.
    for (const auto& [name, text] : {std::pair("set.razive", "#include \"rules.inc\"\n"), {"rules.inc", "int a;\n"}}) {
        QFile file(folder.filePath("callback/") + name);
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    }
    component* c = store("part", first, "<Parameter>\n<string W 1>\ncallback=set.razive\n</Parameter>\n");
    editComponent_ editor(c);
    part<QLineEdit>(editor, "library")->setText(folder.filePath("sub/new.mwk"));
    editor.accept();
    // entryList() sorts by name, which puts rules.inc first.
    EXPECT_EQ(QDir(folder.filePath("sub/callback")).entryList(QDir::Files), QStringList({"rules.inc", "set.razive"}));
    components::removeLib(c->getLibrary());
}

// /dev/full takes the name of a library, and nothing else.
TEST_F(ComponentEditor, FullDisk) {
    component* c = store("part", first, fullText);
    const QString full = folder.filePath("full.mwk");
    ASSERT_TRUE(QFile::link("/dev/full", full));
    editComponent_ editor(c);
    part<QLineEdit>(editor, "library")->setText(full);
    answer("OK");
    editor.accept();
    EXPECT_FALSE(asked.isEmpty());
    // Rejected is also the result of a dialog that has not been closed yet. The component must
    // still be in its old library, in memory and in the file.
    EXPECT_EQ(editor.result(), QDialog::Rejected);
    EXPECT_EQ(c->getLibrary(), first);
    EXPECT_EQ(names(first), QStringList("part"));
}

// Libraries of OpenAccess answer for every name. Only what they hold is replaced, and only with the user's consent.
TEST_F(ComponentEditor, StoresInOpenAccess) {
    ASSERT_TRUE(QDir(folder.path()).mkdir("kit"));
    oaAPI::registerLibrary(folder.filePath("kit"));
    components::addLib("kit.oa");
    // In the first turn the library has no "part", so it is stored without a question. In the
    // second one "other" wants the same name, which needs consent, and "No" keeps the first.
    for (const char* name : {"part", "other"}) {
        component* c = store(name, first, fullText);
        editComponent_ editor(c);
        part<QLineEdit>(editor, "library")->setText("kit.oa");
        part<QLineEdit>(editor, "componentName")->setText("part");
        {
            // The disk is full until the end of this block. The failed attempt must leave the
            // component in first, and the same editor must succeed afterwards.
            const fullDisk full(10);
            answer("OK");
            editor.accept();
            EXPECT_EQ(c->getLibrary(), first);
        }
        answer("No");
        editor.accept();
        // Where no question came, the queued answer is still waiting. It runs here, finds no box
        // and sets asked to "nothing", so it cannot answer a box of the next turn.
        QCoreApplication::processEvents();
        EXPECT_EQ(asked.contains("Replace it?"), name == QString("other")) << asked.toStdString();
    }
    EXPECT_EQ(components::getComponents("kit"), QStringList("part"));
    // The ports are in the order of fullText again: reading that text turned them to b, a, and
    // loading turns them back.
    EXPECT_EQ(oaAPI::loadComponent("part", "kit").getPortnames(), QStringList({"a", "b"}));
    components::removeLib("kit.oa");
}

// The netlist texts of a block come from its sheet, but for formats that the user writes himself.
TEST_F(ComponentEditor, TypedTextsReplaceThoseOfASheet) {
    // Each name serves as the name of the component and of the field to edit. Changing the label
    // leaves ownFormats empty. Changing the netlist text marks the format selected at that moment,
    // here spice, as the user's own.
    for (const char* edited : {"labelInfo", "netlistEdit"}) {
        component* c = store(edited, first, QString(fullText) + "<Schematic draft>\n");
        editComponent_ editor(c);
        part<QComboBox>(editor, "modelCombo")->setCurrentText("spice");
        part<QPlainTextEdit>(editor, edited)->setPlainText("other");
        editor.accept();
        EXPECT_EQ(c->schematicView, "draft");
        EXPECT_EQ(c->ownFormats, edited == QString("labelInfo") ? QStringList() : QStringList("spice"));
    }
}

// All devices of the one before become that.
TEST_F(ComponentEditor, AnImportOverAnotherComponentIsAsked) {
    component* const c = store("part", first, fullText);
    const QString before = c->writeComponent(), file = folder.filePath("nch.asy");
    QFile symbol(file);
    ASSERT_TRUE(symbol.open(QIODevice::WriteOnly) && symbol.write("Version 4\nSymbolType CELL\nSYMATTR Prefix M\n"));
    symbol.close();
    // An empty button takes the default of the box, which has to be the same as "No". A new
    // component has nothing to lose, so it takes the name "nch" without a question.
    const struct {
        const char* button;
        bool isNew;
        const char* name;
    } cases[] = {{"No", false, "part"}, {"", false, "part"}, {"", true, "nch"}, {"Yes", false, "nch"}};
    for (const auto& chosen : cases) {
        editComponent_ editor(c);
        editor.isNewComponent = chosen.isNew;
        QTimer::singleShot(0, qApp, [&] {
            auto* const dialog = qobject_cast<QFileDialog*>(QApplication::activeModalWidget());
            ASSERT_TRUE(dialog);
            dialog->selectFile(file);
            // Queued before the file dialog is accepted, because the question opens after that.
            // For a new component nothing is queued, since the answer would be left for the dialog
            // of the next turn.
            if (!chosen.isNew) answer(chosen.button);
            // QFileDialog::accept() is protected, so it is called by its name.
            QMetaObject::invokeMethod(dialog, "accept");
        });
        editor.import();
        EXPECT_EQ(part<QLineEdit>(editor, "componentName")->text(), chosen.name) << chosen.button;
        // Accepting is tried only where the import was refused, and must then store nothing new.
        // The turns that take the name "nch" end without accept(), so c is unchanged for the next
        // one.
        if (chosen.name != QString("part")) continue;
        EXPECT_TRUE(asked.contains("\"part\" by \"nch\""));
        editor.accept();
        EXPECT_EQ(c->writeComponent(), before);
    }
}

TEST_F(ComponentEditor, Removes) {
    component* c = store("part", first);
    editComponent_ editor(c);
    // The default of the question must keep the component.
    answer();
    editor.remove();
    EXPECT_EQ(names(first), QStringList("part"));
    answer("Yes");
    editor.remove();
    EXPECT_EQ(asked, "Do you want to delete this component?");
    EXPECT_EQ(names(first), QStringList());
    EXPECT_EQ(c->getLibrary(), components::deletedLibrary);
}

TEST_F(ComponentEditor, LayoutRules) {
    // The blank in the name is treated by kind of rule: a package and the name of a macro file get
    // my_res, while the cell in OpenAccess stays "my res" in quotes.
    component* c = store("my res", first, fullText);
    editComponent_ editor(c);
    const auto text = [&] { return part<QPlainTextEdit>(editor, "raziveFullInfo")->toPlainText(); };
    const auto choose = [&](const char* name) { part<QRadioButton>(editor, name)->click(); };
    choose("raziveExtended");
    EXPECT_EQ(text(), "[cell]\n* a.gds \"my cell\"");
    choose("razivePackage");
    // The ports are numbered in the order of the component, which has b first after reading.
    EXPECT_TRUE(text().endsWith("\n*\t.\tmy_res\tb 1 a 2\n")) << text().toStdString();
    choose("raziveIgnore");
    EXPECT_EQ(text(), "[ignore]\n# ignored for parameter\n*\n");
    choose("raziveMacro");
    // Typed key by key, since setText() would not send textEdited. The result, my_res.razive 2,
    // has a blank and therefore gets quotes. It is kept when the next kind of rule is chosen.
    QTest::keyClicks(part<QLineEdit>(editor, "raziveFilename"), " 2");
    EXPECT_TRUE(text().endsWith("\n*\t\"my_res.razive 2\"\t\n")) << text().toStdString();
    choose("raziveOpenAccess");
    EXPECT_TRUE(text().endsWith("*\t\"my_res.razive 2\"\t\"my res\"\trazive\n")) << text().toStdString();
}

TEST_F(ComponentEditor, SymbolFromASheet) {
    component* c = store("part", first, fullText);
    schematicDesign design;
    // The middle of the two ports is at 150, 100. Centred, x becomes 100 - 150 = -50 and 200 - 150
    // = 50, and y becomes 0.
    design.currentSheet->read("<Port 100 100 p>\n<Port 200 100 q>\n");
    editComponent_ editor(c, &design);
    QStringList drawn;
    QObject::connect(&editor, &editComponent_::newSheet,
                     [&](const QString& name, const QString& text) { drawn << name << text; });
    auto* source = part<QComboBox>(editor, "setNewSymbol");
    source->setCurrentIndex(source->findText("noname"));
    part<QPushButton>(editor, "centerSymbol")->click();
    part<QPushButton>(editor, "editSymbol")->click();
    EXPECT_EQ(drawn, QStringList({"part_symbol", "\n<Port -50 0 p>\n<Port 50 0 q>\n\n"}));
    // Until accept() the new symbol belongs to the editor only, so the component still has its old
    // ports.
    EXPECT_EQ(c->getPortnames(), QStringList({"b", "a"}));
    editor.accept();
    EXPECT_EQ(c->getPortnames(), QStringList({"p", "q"}));
}

TEST_F(ComponentEditor, NothingIsTypedForNothing) {
    editComponent_ editor(store("part", first));
    EXPECT_FALSE(part<QLineEdit>(editor, "parameterName")->isEnabled());
    EXPECT_FALSE(part<QPlainTextEdit>(editor, "netlistEdit")->isEnabled());
    // The fields open once there is a parameter that they can belong to.
    part<QToolButton>(editor, "addParameter")->click();
    EXPECT_TRUE(part<QLineEdit>(editor, "parameterName")->isEnabled());
}

TEST_F(ComponentEditor, AnotherNameOfAParameterKeepsItsValues) {
    component* c = store("part", first, "<Parameter>\n<string W 1>\n<int nf 2>\n</Parameter>\n");
    const QString place = "0 0 0 0 0 0 part " + first;
    // Placed before the renaming, so it holds nf=5 under the oldest name and has to follow both
    // steps, from nf to number and from number to fingers.
    componentPlacement placed(place, "devicename=M1\nW=1\nnf=5");
    for (const char* name : {"number", "fingers"}) {  // one after the other
        editComponent_ editor(c);
        auto* const list = part<QListWidget>(editor, "parameterListWidget");
        emit list->itemClicked(list->item(1));
        part<QLineEdit>(editor, "parameterName")->setText(name);
        editor.accept();
    }
    placed.takeParameters();
    EXPECT_EQ(placed.getIntParameter("fingers"), 5);
    // The value has moved: the former name is not left over as a third parameter.
    EXPECT_EQ(placed.parameters.size(), 2);
    ASSERT_TRUE(c->stored());
    // The renaming is stored in the library as well, so it is still known when the component is
    // read again.
    EXPECT_EQ(c->stored()->renamedParameters, c->renamedParameters);
    // Sheets may have the former name, or both where a value was changed later.
    EXPECT_EQ(componentPlacement(place, "nf=7").getIntParameter("fingers"), 7);
    EXPECT_EQ(componentPlacement(place, "number=8").getIntParameter("fingers"), 8);
    // If both names are there the present one counts, so the result is 9 and not 7.
    EXPECT_EQ(componentPlacement(place, "fingers=9\nnf=7").getIntParameter("fingers"), 9);
    // And a layout, which a netlist is made from.
    const netListDevice inLayout{.libcomponent = c, .parameters = {{"int nf 6", ""}, {"string W 1", ""}}};
    // The order is that of the layout, where nf comes before W, and the type stays in front of the
    // new name.
    EXPECT_EQ(inLayout.completeParameters()[0].write(), "<int fingers 6>");
}

TEST_F(ComponentEditor, Parameters) {
    component* c = store("part", first);
    editComponent_ editor(c);
    part<QToolButton>(editor, "addParameter")->click();
    auto* name = part<QLineEdit>(editor, "parameterName");
    // A placement uses this word for the name of the device itself, as in devicename=M1, so the
    // parameter is stored as devicename_addition.
    name->setText("devicename");
    part<QToolButton>(editor, "addParameter")->click();
    name->setText("list");
    part<QRadioButton>(editor, "parameterTypeList")->click();
    part<QLineEdit>(editor, "parameterDefault")->setText("b");
    part<QPlainTextEdit>(editor, "parameterStringList")->setPlainText("a\nb\n\nc");
    // Moves the list, which was added last, before the other parameter. It is written with its
    // default first, then the remaining entries: a, b, an empty line and c with the default b
    // become "b a c".
    part<QToolButton>(editor, "parameterUp")->click();
    editor.accept();
    EXPECT_EQ(c->writeParameter(), "<list list b a c >\n<string devicename_addition>\n");
}

TEST_F(ComponentEditor, ADefaultMayHaveADecimalComma) {
    component* c = store("part", first);
    // Set in memory only, after storing. The editor works on the component and not on the file.
    c->parameters = {{"string R 1k", ""}};
    editComponent_ editor(c);
    part<QLineEdit>(editor, "parameterDefault")->setText("4,7k");
    editor.accept();
    EXPECT_EQ(c->writeParameter(), "<string R 4.7k>\n");
}
