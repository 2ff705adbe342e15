"""Netlists under a script: the tool of a window, its netlists and their devices."""

import os
import tempfile
import threading
import unittest

import mwcore
from mwcore import layers
from PyQt6.QtCore import Q_ARG, QMetaObject, QPoint
from PyQt6.QtTest import QSignalSpy, QTest
from PyQt6.QtWidgets import QApplication

application = QApplication([])

DECK = """* divider
.subckt half a b
R1 a m 1k
R2 m b 1k
.ends
X1 in out half
C1 out 0 1p
"""


class Netlists(unittest.TestCase):
    def setUp(self):
        self.folder = tempfile.TemporaryDirectory()
        self.window = mwcore.project.newRazive()
        self.tool = self.window.netlistTool
        self.window.drawing.currentCell.cellName = "TOP"
        self.file = os.path.join(self.folder.name, "divider.cir")
        with open(self.file, "w") as deck:
            deck.write(DECK)
        self.tool.netlistLoad(self.file)

    def tearDown(self):
        self.window.closeDesign()
        self.folder.cleanup()

    def test_a_netlist_is_read(self):
        top = self.tool.getLoadedNetList("TOP")
        self.assertIs(top, self.tool.getLoadedNetList("TOP"))
        self.assertEqual((top.cellname, top.devicesCount(), list(top.getNodes())), ("TOP", 2, ["in", "out", "0"]))
        call = top.getDevice(0)
        self.assertEqual((call.devicename, call.cellname), ("1", "half"))
        self.assertEqual(list(call.getConnectionNames()), ["a", "b"])
        self.assertEqual(call.getNode("b"), top.getNode("out"))
        self.assertIsNone(top.getDevice(2))
        self.assertIsNone(self.tool.getSchematicNetList("TOP"))
        self.assertIsNotNone(self.window.drawing.findCell("half"))

    def test_what_is_replaced_ends(self):
        top = self.tool.getLoadedNetList("TOP")
        device, copy = top.getDevice(0), mwcore.netList(top)
        copied = copy.getDevice(0)
        self.tool.netlistLoad(self.file)
        for gone in (top.devicesCount, device.connectionsCount):
            self.assertRaises(RuntimeError, gone)
        self.assertEqual(copied.connectionsCount(), 2)
        del copy
        self.assertRaises(RuntimeError, copied.connectionsCount)

    def test_names_are_written(self):
        device = self.tool.getLoadedNetList("TOP").getDevice(1)
        device.devicename = "C9"
        saved = os.path.join(self.folder.name, "saved.cir")
        self.tool.saveNetlist(self.tool.getLoadedNetList("TOP"), saved, "spice")
        with open(saved) as file:
            self.assertIn("C9 out 0 1p", file.read())
        own = mwcore.netListDevice()
        own.devicename = "X"
        self.assertEqual(mwcore.netListDevice(own).devicename, "X")

    def test_failures_are_told(self):
        top, missing = self.tool.getLoadedNetList("TOP"), os.path.join(self.folder.name, "none", "a.cir")
        saved = os.path.join(self.folder.name, "saved.cir")
        for file, done in ((missing, False), (saved, True)):
            self.assertEqual([self.tool.saveNetlist(top, file, "spice"), self.tool.netlistSave(file, 2),
                              self.tool.netlistLoad(file)], [done] * 3)
        self.assertFalse(self.tool.saveNetlist(self.tool.getLoadedNetList("NONE"), saved, "spice"))
        self.assertRaises(ValueError, self.tool.saveNetlist, None, saved, "spise")

    def test_a_short_drawn_by_a_script_is_found(self):
        """Whether or not the design was modified before."""

        def findings():
            self.tool.clearLVSList()
            while not self.tool.getLVSResults():
                QMetaObject.invokeMethod(self.tool, "LVSloadedGui")  # which a busy design refuses
                application.processEvents()
            drawing.mutexReadLock()  # when the comparison is over
            drawing.mutexReadUnlock()
            return self.tool.getLVSResults()

        drawing = self.window.drawing
        with open(self.file, "w") as deck:
            deck.write(".subckt TOP a b\n.ends\n")
        self.tool.netlistLoad(self.file)
        layers.technologyLayerAdd(1, 2)
        self.window.show()
        for x, name in enumerate("ab"):
            drawing.currentCell.addBox(1000 * x, 0, 500, 500, 1)
            drawing.currentCell.addText(1, QPoint(1000 * x + 250, 250), name)
        self.assertEqual(findings(), ["No errors."])
        QTest.qWait(300)  # for the pictures of the commands
        painted = QSignalSpy(drawing.painted)
        self.assertTrue(drawing.modified())
        drawing.currentCell.addBox(0, 0, 1500, 500, 1)
        self.assertTrue(painted.wait())
        self.assertNotEqual(findings(), ["No errors."])

    def test_the_lock_is_one(self):
        self.assertTrue(self.tool.netMutexTryLock())
        self.assertFalse(self.tool.netMutexTryLock())
        self.assertRaises(RuntimeError, self.tool.netMutexLock)
        self.tool.netMutexUnlock()
        self.assertRaises(RuntimeError, self.tool.netMutexUnlock)

    def test_a_forgotten_lock_ends(self):
        thread = threading.Thread(target=self.tool.netMutexLock)
        thread.start()
        thread.join()
        self.tool.netMutexLock()  # when the system has ended the thread, too
        self.tool.netMutexUnlock()

    def test_a_load_waits_for_who_has_the_tool(self):
        self.tool.netMutexLock()
        self.tool.netlistLoad(self.file)  # the same thread doesn't
        other = threading.Thread(target=self.tool.netlistLoad, args=(self.file,))
        other.start()
        other.join(0.2)
        self.assertTrue(other.is_alive())
        while other.is_alive():  # who has it may be waiting for the other
            application.processEvents()
        self.tool.netMutexUnlock()
        self.assertRaises(RuntimeError, self.tool.netMutexUnlock)

    def test_who_has_the_tool_waits_for_a_macro_that_wants_it(self):
        drawing, file = self.window.drawing, os.path.join(self.folder.name, "a.razive")
        with open(file, "w") as macro:
            macro.write("#!/usr/bin/razive\n#name=\n#help=\n\nint main(){razive->drawing->currentCell->addBox(0,0,5,5,1);"
                        "razive->netlistTool->buildConnect();}")
        self.tool.netMutexLock()
        QMetaObject.invokeMethod(self.window, "macroStart", Q_ARG(str, file), Q_ARG(str, ""))  # as the menu does
        while drawing.mutexReadTryLock():
            drawing.mutexReadUnlock()
        drawing.currentCell.addBox(0, 0, 5, 5, 1)
        self.tool.netMutexUnlock()


if __name__ == "__main__":
    unittest.main()
