/*
 * Tests that components in shared libraries stay right when another program changes the same
 * library, both for a folder library of the plug-in (lib1.oa) and for a library in one .mwk file.
 * The other program is played by a separate component object or by direct changes of the files:
 * saveToLib() writes it, while the object that components::findComponent() hands out stays as it
 * was. The tests then check which step takes the change in: generating a netlist, accepting the
 * editor, placing a component or components::follow(). Dialogs are answered by whenAsked objects,
 * which have to exist before the call that opens the dialog.
 */
#include "fixture.h"

#include "app/project.h"
#include "components/component.h"
#include "components/componentChooser.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "components/libWidget.h"
#include "components/libraryFile.h"
#include "layoutwindow/editor.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaPlugInHelper.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QComboBox>
#include <QEnterEvent>
#include <QPlainTextEdit>

#include <thread>

// Components of libraries that several programs work on.

namespace {

class oaComponents : public openAccess {
 protected:
    // The base class registers lib1 with the plug-in; this makes it known to components too, under
    // the name with its ending.
    oaComponents() { components::addLib("lib1.oa"); }

    // A block with a resistor between its pin and ground, that nobody has asked for a netlist yet.
    component* saveBlock(const QString& name, const QString& resistor) {
        // Saves a sheet through the plug-in, then puts a freshly loaded component into the object
        // that components already holds. A pointer from an earlier call with the same name
        // therefore shows the new content.
        schematicDesign own;
        sheet* const s = own.currentSheet;
        s->sheetName = name;
        // Property 1 holds the library's name, without the ending .oa.
        s->properties = {{1, QString("lib1")}};
        s->read("<Port 32 32 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=" + resistor +
                "\n</Component>\n");
        s->useAsComponent();
        EXPECT_EQ(oaAPI::helper->save("lib1.oa", &own), fileResult::done);
        component* const c = components::findComponent(name, "lib1.oa");
        component read = oaAPI::loadComponent(name, "lib1");
        // The assignment below replaces all of *c, so the state of the registered object is
        // carried over first.
        read.origin.known.state = c->origin.known.state;
        *c = std::move(read);
        return c;
    }

    // A new display for each call, so no wiring of an earlier call is left. The nets are rebuilt
    // before the text is generated, as the sheet has just got its component.
    static QString netlistOf(component* c, const char* format) {
        schematicDisplay user(nullptr);
        user.currentSheet->addPlacement(c, {0, 0}, {})->setParameter("devicename", "X1");
        user.currentSheet->rebuildNetList();
        return user.generateNetList(format, "");
    }

    // findChild() gives null when the name or the type does not fit, so the name has to be the
    // object name of the widget in the dialog.
    template <class Widget>
    static Widget* part(QWidget& editor, const char* name) {
        return editor.findChild<Widget*>(name);
    }
    // Adds a line to the text of devices.
    static void write(editComponent_& editor, const char* format, const char* line) {
        // The format comes first, so that the line is added to the text of that format.
        part<QComboBox>(editor, "modelCombo")->setCurrentText(format);
        part<QPlainTextEdit>(editor, "netlistEdit")->appendPlainText(line);
    }
};

}  // namespace

// The others still come from the sheet, also in a copy that another library has.
TEST_F(oaComponents, TheUserMayWriteTheTextOfOneFormat) {
    component* const block = saveBlock("load", "R1");
    {
        // The spice text gets the user's line, and the qucs text stays with the sheet. The checks
        // after the second saveBlock() rely on this difference.
        editComponent_ editor(block);
        write(editor, "spice", "* mine");
        editor.accept();
    }
    addLibrary("lib2");
    const QString file = folder.filePath("copies.mwk");
    // Both kinds of library get a copy, made by importing from lib1.oa into a new component.
    for (const QString& library : {QString("lib2.oa"), file}) {
        ASSERT_TRUE(components::checkLib(library));
        components::addLib(library);
        editComponent_ editor(components::newComponent("new component", library));
        editor.isNewComponent = true;
        {
            // Answers the file dialog of import(). The filter has to be chosen before the file is
            // accepted.
            const whenAsked import([this](QDialog* dialog) {
                static_cast<QFileDialog*>(dialog)->selectNameFilter("OpenAccess (*.oa )");
                acceptFile(dialog, folder.filePath("lib1.oa"));
            });
            editor.import();
        }
        // Set after the import, so that accept() stores the copy under this name and library,
        // whatever the import has filled in.
        part<QLineEdit>(editor, "componentName")->setText("copy");
        part<QLineEdit>(editor, "library")->setText(library);
        editor.accept();
    }
    QString place;
    // The dialog began with the name "new component", but nothing was stored under it, so no entry
    // may lead from there to "copy".
    EXPECT_EQ(oaAPI::getRenamed("lib2")->newName("new component", &place), "") << "it never had that name there";
    // The block is saved again with another resistor, in lib1 alone. All three components must
    // then show R7 in the qucs text, which comes from the sheet, and keep the user's line in the
    // spice text.
    saveBlock("load", "R7");
    for (const QString& library : {QString("lib1.oa"), QString("lib2.oa"), file}) {
        component* const c = components::findComponent(library == "lib1.oa" ? "load" : "copy", library);
        ASSERT_TRUE(c) << library.toStdString();
        EXPECT_TRUE(netlistOf(c, "spice").contains("* mine")) << library.toStdString();
        EXPECT_TRUE(netlistOf(c, "qucs").contains("R:R7 ")) << netlistOf(c, "qucs").toStdString();
    }
    {
        editComponent_ editor(block);
        part<QComboBox>(editor, "modelCombo")->setCurrentText("spice");
        // With both texts empty the format goes back to the sheet, so the spice netlist names R7
        // again.
        for (const char* text : {"netlistEdit", "modelEdit"}) part<QPlainTextEdit>(editor, text)->clear();
        editor.accept();
    }
    EXPECT_TRUE(netlistOf(block, "spice").contains("R7 ")) << "it has no text of the user any more";
}

TEST_F(oaComponents, ATextThatNamesAPinWhichTheSymbolLacksIsTold) {
    component* const c = components::addComponent("gate", "lib1.oa");
    // The text needs the nodes a and b. The node c stands inside $notEmpty(), so its absence is no
    // reason for a message.
    c->netlists["spice"] = "X$devicename $node(a) $node(b) $notEmpty($node(c);$node(c)) gate";
    // The first symbol has both pins, and no message about b is expected. The second lacks b, and
    // the report must name b alone, although c is missing as well.
    for (const char* pins : {"<Port 0 0 a>\n<Port 0 9 b>\n", "<Port 0 0 a>\n"}) {
        c->schematicSymbol = std::make_shared<symbol>("", pins);
        (void)netlistOf(c, "spice");
        EXPECT_EQ(errorreport::getLastReport().contains("(gate (b))"), !QString(pins).contains("b>"))
            << errorreport::getLastReport().toStdString();
    }
}

// Look-ups find what the program knows. It sees what others have done when it opens, edits or makes something.
TEST_F(oaComponents, NetlistsHaveWhatAnotherProgramHasChanged) {
    const QString file = folder.filePath("parts.mwk");
    ASSERT_TRUE(components::checkLib(file));
    components::addLib(file);
    for (const QString& library : {QString("lib1.oa"), file}) {
        // This object plays the other program: it is saved to the library, but it is not the one
        // that findComponent() returns.
        component stored;
        stored.name = "gate";
        stored.library = library;
        stored.netlists["spice"] = "X$devicename $node(a) $node(en) old";
        stored.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n<Port 0 50 en>\n");
        ASSERT_TRUE(stored.saveToLib());
        component* const gate = components::findComponent("gate", library);
        schematicDesign user;
        user.currentSheet->addPlacement(gate, {0, 0}, {})->setParameter("devicename", "1");
        // The port sits on the pin en at {0, 50}, so the pin is in use when it vanishes later.
        user.currentSheet->addPort({0, 50}, "enable");
        user.currentSheet->rebuildNetList();

        // The other program drops the pin en and adds the parameter w with the value 7, so "$w
        // new" has to become "7 new".
        stored.netlists["spice"] = "X$devicename $node(a) $w new";
        stored.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n");
        stored.readParameter("<string w 7>\n", true);
        ASSERT_TRUE(stored.saveToLib());
        // A look-up does not take in the change: the object still has the pins a and en.
        EXPECT_EQ(components::findComponent("gate", library)->getPortnames().size(), 2);
        QString text = user.generateNetList("spice", "");
        EXPECT_TRUE(text.contains("7 new")) << library.toStdString() << text.toStdString();
        // The message names the sheet, the device and the lost pin: noname, 1 and en.
        EXPECT_TRUE(errorreport::getLastReport().contains("check the wires. (noname/1/en)"));

        // Now both sides have changed the text. The change made here, which is not stored yet,
        // must win over the one in the library.
        stored.netlists["spice"] = "X$devicename other";
        ASSERT_TRUE(stored.saveToLib());
        gate->netlists["spice"] = "X$devicename mine";  // not stored yet
        text = user.generateNetList("spice", "");
        EXPECT_TRUE(text.contains("mine")) << library.toStdString() << text.toStdString();
    }
}

TEST_F(oaComponents, NetlistsHaveWhatAnotherProgramHasMadeSinceTheSchematicWasRead) {
    schematicDesign user;
    // The sheet names a component that the library does not have yet.
    user.currentSheet->read("<Component 0 0 0 0 0 0 late lib1.oa>\ndevicename=1\n</Component>\n");
    user.currentSheet->rebuildNetList();
    EXPECT_FALSE(user.generateNetList("spice", "").contains("late"));
    component stored;
    stored.name = "late";
    stored.library = "lib1.oa";
    stored.netlists["spice"] = "X$devicename $node(a) late";
    stored.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 a>\n");
    ASSERT_TRUE(stored.saveToLib());
    // There is no rebuildNetList() in between: generating alone has to find the new component and
    // its pin. Device 1 becomes X1 through "X$devicename", and the unwired pin a gets the net
    // Node_1.
    const QString text = user.generateNetList("spice", "");
    EXPECT_TRUE(text.contains("X1 Node_1 late")) << text.toStdString();
}

// Whether others have moved it, too, and whether anybody knows that library here.
TEST_F(oaComponents, AComponentIsFollowedToItsNewPlace) {
    const QString file = folder.filePath("moved.mwk"), away = folder.filePath("away.mwk");
    // Both files become libraries on disk, but they are not passed to components::addLib(), so a
    // moved component leads to a library that is unknown here.
    ASSERT_TRUE(components::checkLib(file) && components::checkLib(away));
    const auto renameElsewhere = [](const char* name, const char* newName, const QString& library) {
        component c = oaAPI::loadComponent(name, "lib1");
        // The copy keeps the old name and library, which are needed to remove the old entry once
        // the new one is stored.
        const component before = c;
        c.name = newName;
        c.library = library;
        c.description = "moved";
        ASSERT_TRUE(c.saveToLib());
        // The removal leaves a note of where the component has gone. An empty library in it stands
        // for the same library, as when a becomes a2 within lib1.oa.
        ASSERT_TRUE(
            before.removeFromLib(nullptr, libraryFile::renamed(name, newName, library == "lib1.oa" ? "" : library)));
    };
    for (const char* name : {"a", "b", "c"}) {
        component stored;
        stored.name = name;
        stored.library = "lib1.oa";
        stored.prefix = "p";
        ASSERT_TRUE(stored.saveToLib());
    }
    component* const a = components::findComponent("a", "lib1.oa");
    // The editor is already open on a when the other program renames it to a2. Accepting must
    // write the edit to a2 and not bring a back.
    editComponent_ editor(a);
    renameElsewhere("a", "a2", "lib1.oa");
    part<QPlainTextEdit>(editor, "description")->setPlainText("edited");
    {
        const whenAsked yes("Yes");
        editor.accept();
    }
    EXPECT_EQ(a->getName(), "a2");
    EXPECT_FALSE(oaAPI::existComponent("lib1", "a"));
    EXPECT_EQ(oaAPI::loadComponent("a2", "lib1").description, "edited");
    EXPECT_EQ(components::getComponents("lib1.oa"), (QStringList{"a2", "b", "c"}));

    renameElsewhere("b", "b2", file);
    // The placement asks for b in lib1 and gets the component from the other library, by way of
    // the note that the renaming has left.
    EXPECT_EQ(componentPlacement("b", "lib1", {0, 0}, {}).comp->getLibrary(), file);
    renameElsewhere("c", "c2", away);
    // With the new library gone the component can't be found. The placement must still name the
    // new place, away and c2, and not the old one.
    ASSERT_TRUE(QFile::remove(away));
    const componentPlacement missing("c", "lib1", {0, 0}, {});
    EXPECT_TRUE(missing.isMissing());
    EXPECT_EQ(missing.getParameter("lib") + ' ' + missing.getParameter("name"), away + " c2");
}

// Half a name may be that of another one.
TEST_F(oaComponents, ADamagedComponentHasNoHalfPins) {
    ASSERT_TRUE(oaAPI::available());
    component gate;
    gate.name = "gate";
    gate.library = "lib1.oa";
    gate.schematicSymbol = std::make_shared<symbol>("", "<Port 0 0 y10>\n<Port 0 50 a>\n");
    ASSERT_TRUE(gate.saveToLib());
    QFile file(library + "/gate/component.txt");
    ASSERT_TRUE(file.open(QIODevice::ReadWrite));
    // Cutting after two characters of y10 leaves y1, which looks like a whole pin name. Such a
    // rest must be dropped, so that a is the one pin left.
    ASSERT_TRUE(file.resize(file.readAll().indexOf("y10") + 2));
    file.close();
    const component damaged = oaAPI::loadComponent("gate", "lib1");
    EXPECT_TRUE(damaged.isPartial());
    EXPECT_EQ(damaged.getPortnames(), QStringList("a"));
}

TEST_F(oaComponents, ADamagedOneSaysSoWhereItIsPlacedAndInOneReport) {
    component stored;
    stored.name = "gate";
    stored.library = "lib1.oa";
    stored.label = "$devicename";
    ASSERT_TRUE(stored.saveToLib());
    const componentPlacement device("gate", "lib1.oa", {0, 0}, {});
    // follow() comes first, so that a change of the file reaches the component before its label is
    // made.
    const auto label = [&device] {
        components::follow();
        return device.comp->processLabel(&device);
    };
    // The device has no devicename, so the label "$devicename" comes out empty.
    EXPECT_EQ(label(), "");
    QFile file(library + "/gate/component.txt");
    ASSERT_TRUE(file.resize(20));
    textEdit* const reports = project::getOpenNotewerk();
    reports->drawing->title = "before";  // the next one has a document of its own
    const int before = reports->countFiles();
    EXPECT_EQ(label(), "not readable\nname=gate\nlibrary=lib1.oa\n");
    // The second look finds the same damage and must not open another document, so the count rises
    // by one for both looks together.
    EXPECT_EQ(label(), "not readable\nname=gate\nlibrary=lib1.oa\n");
    EXPECT_EQ(reports->countFiles(), before + 1);

    // So does one that others have deleted and put back.
    ASSERT_TRUE(QDir().rename(library + "/gate", folder.filePath("gate")));
    // The loss is taken in while the folder is away, so that its return counts as something new
    // and is reported again.
    components::follow();
    EXPECT_FALSE(components::findComponent("gate", "lib1.oa"));
    ASSERT_TRUE(QDir().rename(folder.filePath("gate"), library + "/gate"));
    reports->drawing->title = "before";
    EXPECT_TRUE(components::findComponent("gate", "lib1.oa"));
    EXPECT_EQ(reports->countFiles(), before + 2);
    ASSERT_TRUE(stored.saveToLib());
    EXPECT_EQ(label(), "");

    // One that nobody has read whole, and that lacks nothing but its end.
    stored.name = "late";
    ASSERT_TRUE(stored.saveToLib());
    QFile late(library + "/late/component.txt");
    // Five bytes less at the end are enough to make the file count as not readable.
    ASSERT_TRUE(late.resize(late.size() - 5));
    const componentPlacement other("late", "lib1.oa", {0, 0}, {});
    EXPECT_TRUE(other.comp->processLabel(&other).startsWith("not readable\nname=late"));
    ASSERT_TRUE(stored.saveToLib());
    components::follow();
    EXPECT_EQ(other.comp->processLabel(&other), "");
}

// Each reads what is there, and adds to it.
TEST_F(oaComponents, TwoProgramsMayStoreAtTheSameMoment) {
    ASSERT_TRUE(oaAPI::available());
    // Each thread stores twelve components under names of its own, a0 to a11 and b0 to b11, so
    // none replaces another.
    constexpr int count = 12;
    const QString file = folder.filePath("shared.mwk");
    ASSERT_TRUE(components::checkLib(file));
    const auto store = [&file](const char* program) {
        for (int i = 0; i < count; i++) {
            component c;
            c.name = program + QString::number(i);
            c.library = file;
            EXPECT_TRUE(c.saveToLib());
            oaAPI::plugIn->addRenamed("lib1", libraryFile::renamed(c.name, "new"));
        }
    };
    std::thread other(store, "a");
    store("b");
    other.join();
    // If one thread wrote back what it had read before the other's change, entries would be lost
    // and there would be fewer than 24.
    EXPECT_EQ(libraryFile::open(file)->names().size(), 2 * count);
    QFile renamed(library + "/renamed.txt");
    ASSERT_TRUE(renamed.open(QIODevice::ReadOnly));
    // The same holds for the list of renamed components, which gets one line for each call of
    // addRenamed().
    EXPECT_EQ(renamed.readAll().count('\n'), 2 * count);
}

TEST_F(oaComponents, TheListFollowsOtherPrograms) {
    const QString file = folder.filePath("list.mwk");
    ASSERT_TRUE(components::checkLib(file));
    libWidget browser(nullptr);
    auto* const libraries = part<QComboBox>(browser, "comboBox");
    auto* const list = part<QListWidget>(browser, "componentList");
    // The enter event stands for the mouse coming back from another program, at which the browser
    // looks at the library again. The list is read after the pending events have run.
    const auto names = [&] {
        QEnterEvent enter({}, {}, {});
        QCoreApplication::sendEvent(&browser, &enter);
        QCoreApplication::processEvents();
        QStringList shown;
        for (int i = 0; i < list->count(); i++) shown += list->item(i)->text();
        return shown;
    };
    for (const QString& library : {folder.filePath("lib1.oa"), file}) {
        {
            const whenAsked choose([&](QDialog* dialog) { acceptFile(dialog, library); });
            browser.addLib();
        }
        // The box may spell the library in another way than the chosen path, so the two are not
        // compared as texts.
        EXPECT_TRUE(components::isSameLib(libraries->currentText(), library)) << libraries->currentText().toStdString();
        component c;
        c.name = "added";
        // The plug-in's library goes by its short name here, the other one by its path.
        c.library = library == file ? file : "lib1.oa";
        ASSERT_TRUE(c.saveToLib());
        EXPECT_EQ(names(), QStringList("added"));
        ASSERT_TRUE(c.removeFromLib());
        EXPECT_EQ(names(), QStringList());
        {
            const whenAsked cancel([](QDialog* dialog) { dialog->reject(); });
            browser.newComp();
        }
        EXPECT_EQ(names(), QStringList()) << "nobody has made it";
    }
}
