"""Scripts in the thread of the windows: what their buttons and timers call, and what they wait for."""

import contextlib
import os
import shutil
import tempfile
import threading
import unittest

import mwcore
from PyQt6 import sip
from PyQt6.QtCore import Q_ARG, QMetaMethod, QMetaObject, QPoint, Qt, QTimer
from PyQt6.QtGui import QColor
from PyQt6.QtTest import QTest
from PyQt6.QtWidgets import QApplication, QLineEdit, QPushButton

application = QApplication([])
PARTS = "drawing drcTool backgroundTool netlistTool view3dTool".split()


def slots(part):
    """The methods of a window or a tool that the program knows as slots, too, and whether they take a text."""
    meta, found = part.metaObject(), {}
    own = [c for c in type(part).__mro__ if c.__module__ == "mwcore" and c is not mwcore.mainWindow]
    for method in map(meta.method, range(meta.methodCount())):
        name, takes = bytes(method.name()).decode(), [bytes(t).decode() for t in method.parameterTypes()]
        if method.methodType() != QMetaMethod.MethodType.Signal and any(name in vars(c) for c in own):
            if takes in ([], ["QString"]):
                found[name] = bool(takes)
    return found.items()


def end_dialog():
    if dialog := QApplication.activeModalWidget():
        dialog.close()


class Signals(unittest.TestCase):
    def setUp(self):
        self.window, self.sheets = mwcore.project.newRazive(), mwcore.project.newSchematic()
        self.window.show()
        self.sheets.show()
        user = QTimer(self.window, timeout=end_dialog)
        user.start(10)
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = folder.name

    def test_each_slot_waits_for_the_design(self):
        """The canvas paints, and another thread edits, while the button is pressed."""
        window, sheets, ended = self.window, self.sheets, []
        for i in range(20000):
            window.drawing.currentCell.addBox(10 * i, 0, 5, 5, 1)
        file = os.path.join(self.folder, "a.gds")
        window.drawing.saveFile(file)

        def edit():
            while not ended:
                with contextlib.suppress(RuntimeError):  # the cell has gone
                    cell = window.drawing.currentCell
                    cell.selectAll()
                    cell.moveToLayerSelect(2)
                    cell.deleteSelect()
                    sheets.drawing.currentSheet.addText(QPoint(0, 0), QColor("red"), "a")

        thread = threading.Thread(target=edit)
        thread.start()
        self.addCleanup(thread.join)
        self.addCleanup(ended.append, True)
        for part in (window, *(getattr(window, name) for name in PARTS), sheets, sheets.drawing):
            for name, takes_text in slots(part):
                with self.subTest(part=part, slot=name):
                    button = QPushButton()
                    signal = button.objectNameChanged if takes_text else button.clicked
                    signal.connect(getattr(part, name))
                    window.drawing.openFile(file)
                    application.processEvents()
                    button.setObjectName(shutil.copy(file, file + ".gds")) if takes_text else button.click()

    # --- open() and executeMacro(), which the worker of the window does

    def macro(self, body):
        file = os.path.join(self.folder, f"{len(os.listdir(self.folder))}.razive")
        with open(file, "w") as text:
            text.write("#!/usr/bin/razive\n#name=\n#help=\n\nint main(){" + body + "}")
        return file

    def layout(self, name):
        design, file = mwcore.layoutDesign(), os.path.join(self.folder, name + ".gds")
        design.currentCell.cellName = name
        design.saveFile(file)
        return file

    def test_work_has_ended_when_its_call_returns(self):
        """Whatever happens in the windows meanwhile."""
        window, drawing, seen = self.window, self.window.drawing, []
        a, b = self.layout("A"), self.layout("B")
        opens = os.path.join(self.folder, "opens.py")
        with open(opens, "w") as text:
            text.write(f"window.open({a!r})")
        window.executePython.connect(lambda text: exec(text, {"window": window}))
        asks, loops = self.macro('razive->getText("",""); return 3;'), self.macro("int i; for(i=0;i<50000;i++);")

        def attempt(call, *given):
            try:
                seen.append(call(*given))
            except (RuntimeError, KeyboardInterrupt) as error:
                seen.append(str(error) or type(error))

        def below_a_dialog():
            if not QApplication.activeModalWidget():
                return QTimer.singleShot(0, below_a_dialog)
            attempt(window.open, a)

        def inside(*_):
            drawing.undoEnable.disconnect(inside)
            attempt(window.open, a)
            seen.append("QueuedConnection" in seen.pop())

        def in_lock():
            drawing.mutexChangeLock()
            window.open(b)
            drawing.mutexChangeUnlock()

        def unsaved():
            window.hide()  # or the user is asked
            drawing.setModifyChanged()
            window.open(b)
            window.show()

        def asked():
            drawing.setModifyChanged()
            attempt(window.open, b)
            drawing.setModifySaved()

        def until_closed():
            while not seen or isinstance(seen[-1], int):
                attempt(window.executeMacro, loops)
            self.assertFalse(sip.isdeleted(window))  # a menu of it may have started the script

        def prepare():
            drawing.undoEnable.connect(inside)
            drawing.prepareUndo()

        for name, meanwhile, work, expected, shown in (
            ("one after the other", None, lambda: [window.open(a), window.open(b)], [], "B"),
            ("a macro's exit code", None, lambda: attempt(window.executeMacro, asks), [3], "B"),
            ("another script opens a file", None, lambda: attempt(window.executeMacro, opens), [0], "A"),
            ("the script has the design", None, in_lock, [], "B"),
            ("nobody sees what is unsaved", None, unsaved, [], "B"),
            ("the user starts a script", lambda: QMetaObject.invokeMethod(window, "executeMacro", Q_ARG(str, opens), Q_ARG(str, "")),
             lambda: window.open(b), [], "B"),
            ("a timer opens another file", lambda: window.open(a), lambda: window.open(b), [], "A"),
            ("the user ends it", lambda: QTest.keyClick(drawing, Qt.Key.Key_Escape), asked, [KeyboardInterrupt], "A"),
            ("a dialog waits below", below_a_dialog, lambda: window.executeMacro(asks),
             ["the worker has to wait until the user has answered"], "A"),
            ("another call has the design", None, prepare, [True], "A"),
            ("the user closes the window", window.close, until_closed, ["the window has been closed, or the program ends"], None),
        ):
            with self.subTest(name):
                seen.clear()
                if meanwhile:
                    QTimer.singleShot(0, meanwhile)
                work()
                self.assertEqual(seen[-1:], expected)
                if shown:
                    self.assertEqual(drawing.currentCell.cellName, shown)

    def test_a_command_has_ended_when_it_returns(self):
        def accept():
            dialog = QApplication.activeModalWidget()
            dialog.findChild(QLineEdit, "val").setText("0.01")
            dialog.accept()

        box = self.window.drawing.currentCell.addBox(0, 0, 100, 100, self.window.drawing.activeLayer)
        QTimer.singleShot(0, accept)
        self.window.sizeLayer()
        self.assertEqual(box.getPoints()[0].x(), -10)


if __name__ == "__main__":
    unittest.main()
