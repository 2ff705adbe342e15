/*
 * Checks the command table against the classes it calls: the receiver's name and the window number
 * in the id lead to a meta object, and the slot of the row has to be found there. The compiler
 * doesn't check slots that are named by text.
 */
#include "app/catalogue.h"
#include "app/layerdock/layerTool.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "dialogs/setupWindow.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "drc/drc.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "textedit/textEdit.h"
#include "view3d/view3dModule.h"
#include "view3d/view3dModule.h"

#include <gtest/gtest.h>

// What each window's receivers are.
static const QMetaObject* receiverOf(const commandRow& c) {
    const QString name = c.receiver;
    // The thousands of the id are the window: 6003 gives 6, so "layout" means textEdit there. 1216
    // belongs to window 4 in spite of its number.
    const int window = c.id == 1216 ? 4 : c.id / 1000;
    if (name == "layout")
        return window == 4   ? &schematic::staticMetaObject
               : window == 6 ? &textEdit::staticMetaObject
                             : &razive::staticMetaObject;
    if (name == "drawing") return window == 4 ? &schematicDisplay::staticMetaObject : &drawingField::staticMetaObject;
    if (name == "layerTools") return &layerTool::staticMetaObject;
    if (name == "booleanTool") return &booleanHandler::staticMetaObject;
    if (name == "drcTool") return &drc::staticMetaObject;
    if (name == "netlistTool") return &netListModule::staticMetaObject;
    if (name == "barcodeTool") return &barcodeModule::staticMetaObject;
    if (name == "backgroundTool") return &backgroundModule::staticMetaObject;
    if (name == "view3dTool") return &view3dModule::staticMetaObject;
    if (name == "setup") return &setupWindow::staticMetaObject;
    // A receiver without a line above fails the test.
    return nullptr;
}

TEST(commands, callSlotsThatExist) {
    for (const commandRow& c : commandTable()) {
        const QMetaObject* receiver = receiverOf(c);
        ASSERT_TRUE(receiver) << c.receiver;
        if (QByteArray(c.slot) == "1@slot") continue;  // the schematic window's library dock offers these
        // SLOT() puts a digit before the signature, which is skipped. indexOfSlot() compares text,
        // so the spaces have to be normalized first, and gives -1 for a slot that isn't there.
        EXPECT_GE(receiver->indexOfSlot(QMetaObject::normalizedSignature(c.slot + 1)), 0)
            << c.id << ' ' << receiver->className() << "::" << c.slot + 1;
    }
}
