#include "fixture.h"

#include "components/component.h"
#include "components/componentChooser.h"
#include "components/components.h"
#include "components/editComponent_.h"
#include "components/libWidget.h"
#include "layoutwindow/editor.h"
#include "openaccess/oaPlugInHelper.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "setup/errorreport.h"

#include <QComboBox>
#include <QPlainTextEdit>

// Components of libraries that several programs work on.

namespace {

class oaComponents : public openAccess {
 protected:
    oaComponents() { components::addLib("lib1.oa"); }

    // A block with a resistor between its pin and ground, that nobody has asked for a netlist yet.
    component* saveBlock(const QString& name, const QString& resistor) {
        schematicDesign own;
        sheet* const s = own.currentSheet;
        s->sheetName = name;
        s->properties = {{1, QString("lib1")}};
        s->read("<Port 32 32 a>\n<Component 0 0 0 0 0 0 resistor devices>\ndevicename=" + resistor +
                "\n</Component>\n");
        s->useAsComponent();
        EXPECT_EQ(oaAPI::helper->save("lib1.oa", &own), fileResult::done);
        component* const c = components::findComponent(name, "lib1.oa");
        component read = oaAPI::loadComponent(name, "lib1");
        read.knownState = c->knownState;
        *c = std::move(read);
        return c;
    }

    static QString netlistOf(component* c, const char* format) {
        schematicDisplay user(nullptr);
        user.currentSheet->addPlacement(c, {0, 0}, {})->setParameter("devicename", "X1");
        user.currentSheet->rebuildNetList();
        return user.generateNetList(format, "");
    }

    template <class Widget>
    static Widget* part(QWidget& editor, const char* name) {
        return editor.findChild<Widget*>(name);
    }
    // Adds a line to the text of devices.
    static void write(editComponent_& editor, const char* format, const char* line) {
        part<QComboBox>(editor, "modelCombo")->setCurrentText(format);
        part<QPlainTextEdit>(editor, "netlistEdit")->appendPlainText(line);
    }
};

}  // namespace

// The others still come from the sheet, also in a copy that another library has.
TEST_F(oaComponents, TheUserMayWriteTheTextOfOneFormat) {
    component* const block = saveBlock("load", "R1");
    {
        editComponent_ editor(block);
        write(editor, "spice", "* mine");
        editor.accept();
    }
    addLibrary("lib2");
    const QString file = folder.filePath("copies.mwk");
    for (const QString& library : {QString("lib2.oa"), file}) {
        if (library == file) ASSERT_TRUE(components::checkLib(file));
        components::addLib(library);
        editComponent_ editor(components::newComponent("new component", library));
        editor.isNewComponent = true;
        {
            const whenAsked import([this](QDialog* dialog) {
                static_cast<QFileDialog*>(dialog)->selectNameFilter("OpenAccess (*.oa )");
                acceptFile(dialog, folder.filePath("lib1.oa"));
            });
            editor.import();
        }
        part<QLineEdit>(editor, "componentName")->setText("copy");
        part<QLineEdit>(editor, "library")->setText(library);
        editor.accept();
    }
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
        for (const char* text : {"netlistEdit", "modelEdit"}) part<QPlainTextEdit>(editor, text)->clear();
        editor.accept();
    }
    EXPECT_TRUE(netlistOf(block, "spice").contains("R7 ")) << "it has no text of the user any more";
}

TEST_F(oaComponents, ATextThatNamesAPinWhichTheSymbolLacksIsTold) {
    component* const c = components::addComponent("gate", "lib1.oa");
    c->netlists["spice"] = "X$devicename $node(a) $node(b) $notEmpty($node(c);$node(c)) gate";
    for (const char* pins : {"<Port 0 0 a>\n<Port 0 9 b>\n", "<Port 0 0 a>\n"}) {
        c->schematicSymbol = std::make_shared<symbol>("", pins);
        (void)netlistOf(c, "spice");
        EXPECT_EQ(errorreport::getLastReport().contains("(gate (b))"), !QString(pins).contains("b>"))
            << errorreport::getLastReport().toStdString();
    }
}
