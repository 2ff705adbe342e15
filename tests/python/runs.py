"""What a script does that a window runs, whatever that is, goes back with one Undo, or the status line has said that it can't."""

import os
import random
import sys
import tempfile
import threading
import unittest

import mwcore
from marks import Design, application, calls
from PyQt6.QtCore import QMetaObject, QPoint

sys.path.append(os.path.join(os.path.dirname(__file__), "../../host"))
from main import Host


class Table(Design):
    """Each method is called on the cell that is shown, and may get any other."""

    def __init__(self, window, chance):
        super().__init__(window, chance)
        self.part.addCellref(self.empty, QPoint(5, 5))
        self.part.selectAll()

    def object(self, name):
        return self.drawing.currentCell if name == "cell" else super().object(name)

    def state(self):
        return self.shapes(), self.drawing.libname, self.drawing.userunits, self.drawing.databaseunits


class Runs(unittest.TestCase):
    @classmethod
    def setUpClass(cls):
        cls.host, cls.window, cls.told = Host(application), mwcore.project.newRazive(), []
        cls.host.connect_windows()
        cls.window.drawing.message.connect(lambda text: cls.told.append(text))
        folder = tempfile.TemporaryDirectory()
        cls.addClassCleanup(folder.cleanup)
        os.chdir(folder.name)
        with open("script.py", "w") as script:
            script.write("work()")

    def run_script(self, work):
        self.host.scripts[os.path.abspath("script.py")]["work"] = work
        self.told.clear()
        self.assertEqual(self.window.executeMacro("script.py"), 0)
        application.processEvents()

    def goes_back(self, design, work, changes=None):
        """Whether there is a way back, in case that something has changed."""
        drawing, before = design.drawing, design.state()
        self.run_script(work)
        after = design.state()
        if "What this script has done can't be undone." in self.told:
            return False
        if after == before:
            return None
        for travel, expected in (drawing.undo, before), (drawing.redo, after), (drawing.undo, before):
            travel()
            self.assertEqual(design.state(), expected)
        drawing.undo()
        self.assertEqual(design.shapes(), design.states[1])  # the user's last step is still his
        return True

    def test_each_method(self):
        chance, found = random.Random(int(os.environ.get("SEED", 1))), {}
        for owner, name, kinds, effect in calls():
            if owner not in ("cell", "layoutDesign", "drawingField", "element") or effect not in ("edits", "noEdit"):
                continue
            for cell in None, "PART":
                with self.subTest(f"{owner}.{name}({', '.join(kinds)})", cell=cell):
                    design = Table(self.window, chance)

                    def work():
                        if cell:
                            design.drawing.setCell(cell)
                        design.call(owner, name, kinds)

                    found.setdefault(self.goes_back(design, work), set()).add(name)
        self.assertGreater(len(found[True]), 90)
        self.assertEqual(found.get(False, set()), set())

    def test_what_goes_into_another_window(self):
        drawing, target = self.window.drawing, mwcore.project.newRazive().drawing
        drawing.currentCell.addBox(0, 0, 9, 9, 3)
        target.currentCell.addBox(0, 0, 9, 9, 3)
        self.run_script(lambda: drawing.separateLayer(target, 3))
        name = target.currentCell.cellName
        target.undo()
        self.assertFalse(target.existCellname(name))

    def test_what_no_method_does(self):
        def set_names(design):
            design.top.cellName, design.part.cellName = "PART", "TOP"

        def several(design):
            drawing, top = design.drawing, design.top
            drawing.setCell(design.part)
            drawing.currentCell.addBox(9, 9, 3, 3, 2)
            drawing.prepareUndo()
            drawing.selectAll()
            drawing.toPolygon()
            drawing.setCell(drawing.addCell().thisCell)
            drawing.currentCell.addCellref(top, QPoint(0, 0))
            drawing.deleteCurrentCell()
            drawing.stripUnneeded()

        def change_places(design):
            first = design.drawing.firstCell
            first.thisCell = first.nextCell.thisCell

        def take_back(design):
            design.top.addBox(0, 0, 5, 5, 1)
            design.drawing.undo()
            set_names(design)

        def check_rules(design):
            design.window.drcTool.minimumSize(10**6, 1)
            design.drawing.copyCurrentCell()

        def run_macro(design):
            with open("part.razive", "w") as macro:
                macro.write("#!/usr/bin/razive\nint main(){razive->drawing->currentCell->addBox(0,0,5,5,1);}")
            QMetaObject.invokeMethod(design.window, "toPolygon")
            for _ in range(30):
                design.window.executeMacro(os.path.abspath("part.razive"))
            design.part.addBox(0, 0, 5, 5, 1)

        def begin_in_a_thread(design):
            thread = threading.Thread(target=lambda: [design.top.addBox(i, 0, 5, 5, 1) for i in range(9)])
            thread.start()
            thread.join()
            design.part.addBox(0, 0, 5, 5, 1)

        file = os.path.abspath("chip.gds")
        for work, expected in (
            (set_names, True),
            (several, True),
            (change_places, True),
            (take_back, True),
            (check_rules, True),
            (run_macro, True),
            (begin_in_a_thread, True),
            (lambda d: (d.drawing.addCell(), d.drawing.addCell()), True),
            (lambda d: setattr(d.drawing, "libname", "x"), True),
            (lambda d: setattr(d.part, "firstElement", None), True),
            (lambda d: setattr(d.part.firstElement.thisElement, "layerNum", 9), True),
            (lambda d: d.top.swapLayer(8, 9), None),
            (lambda d: d.window.stripEmptyCells(), True),
            (lambda d: d.window.removeCellArrays(), True),
            (lambda d: setattr(d.drawing, "firstCell", d.drawing.firstCell.nextCell), False),
            (lambda d: d.drawing.importFile(file), False),
            (lambda d: (d.top.addBox(0, 0, 5, 5, 1), d.drawing.openFile(file)), False),
        ):
            with self.subTest(work.__name__):
                design = Table(self.window, random.Random(1))
                self.assertTrue(design.drawing.saveFile(file))
                self.assertEqual(self.goes_back(design, lambda: work(design)), expected)


if __name__ == "__main__":
    unittest.main()
