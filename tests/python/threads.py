"""Scripts beside the user: each call has the design as it needs it, whatever the windows do meanwhile."""

import os
import tempfile
import threading
import unittest

import mwcore
from PyQt6.QtCore import QMetaObject, QTimer
from PyQt6.QtTest import QTest
from PyQt6.QtWidgets import QApplication

application = QApplication([])


def window_with(count):
    window = mwcore.project.newRazive()
    for i in range(count):
        window.drawing.currentCell.addBox(10 * i, 0, 5, 5, 1)
    return window


def count(cell):
    shapes, node = 0, cell.firstElement
    while node:
        shapes, node = shapes + 1, node.nextElement
    return shapes


class Threads(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = folder.name
        self.file = os.path.join(folder.name, "chip.")

    def wait_for(self, condition):
        for _ in range(1000):
            if condition():
                return
            QTest.qWait(10)
        self.fail("it never came")

    def test_a_file_gets_all_shapes_while_the_user_deletes_them(self):
        for ending in ("oas", "cif"):
            with self.subTest(ending):
                window = window_with(100000)
                window.drawing.selectAll()
                thread = threading.Thread(target=window.drawing.saveFile, args=(self.file + ending,))
                before = os.listdir(self.folder)
                thread.start()
                while os.listdir(self.folder) == before:
                    pass
                while thread.is_alive():
                    QMetaObject.invokeMethod(window, "deleteSelect")
                saved = mwcore.layoutDesign()
                self.assertTrue(saved.openFile(self.file + ending))
                self.assertEqual(count(saved.currentCell), 100000)

    def test_a_call_ends_when_its_cell_goes_while_it_waits(self):
        drawing = window_with(20000).drawing
        drawing.saveFile(self.file + "gds")
        for _ in range(50):  # it may also go between two calls
            cell = drawing.currentCell
            thread = threading.Thread(target=drawing.updateFile, args=(self.file + "gds",))
            thread.start()
            with self.assertRaises(RuntimeError) as error:
                while True:
                    cell.addBox(0, 0, 5, 5, 1)
            thread.join()
            if "while the call waited" in str(error.exception):
                return
        self.fail("no call waited")

    def test_no_call_waits_for_a_dialog_that_waits_for_it(self):
        window = window_with(1)
        drawing, cell = window.drawing, window.drawing.currentCell
        drawing.setModifySaved()
        calls = (
            (cell.addBox, 0, 0, 5, 5, 1),
            (cell.areaSelected,),
            (setattr, cell, "cellName", "other"),
            (drawing.mutexChangeLock,),
            (drawing.saveFile, self.file + "gds"),
        )
        refused = []

        def call():
            if not QApplication.activeModalWidget():
                return QTimer.singleShot(10, call)
            for function, *arguments in calls:
                try:
                    function(*arguments)
                except RuntimeError as error:
                    refused.append(str(error))
            QApplication.activeModalWidget().reject()

        call()
        QMetaObject.invokeMethod(window, "chooseGui")
        self.wait_for(lambda: len(refused) == len(calls))
        self.assertEqual(set(refused), {"the design is in use while the user is asked"})
        self.wait_for(drawing.mutexReadTryLock)
        drawing.mutexReadUnlock()
        self.assertIsNotNone(cell.addBox(0, 0, 5, 5, 1))


if __name__ == "__main__":
    unittest.main()
