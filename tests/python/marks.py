"""What the marks in the .sip files say of a call is what it does: each call is made, in a small and a large cell."""

import contextlib
import ctypes
import os
import pathlib
import random
import re
import sys
import tempfile
import unittest

import mwcore
from mwcore import pointArray
from PyQt6.QtCore import QPoint, QRect
from PyQt6.QtWidgets import QApplication

SOURCE = pathlib.Path(__file__).parents[2] / "src" / "python"
sys.path.insert(0, str(SOURCE))
sys.dont_write_bytecode = True
import declarations

application = QApplication([])
program = ctypes.CDLL(os.path.join(os.path.dirname(mwcore.__file__), "libmaskwerk.so"))
large = ctypes.c_int.in_dll(program, "_ZN9knownRows6lengthE")

TESTED = "cell element elementList layoutDesign drawingField booleanHandler designRules netListModule layers".split()
# These say what they do to the history or to the mark of a changed design. Files and dialogs have tests of their own.
OTHER = re.compile(r"undo|redo|\w+Undo|setModify\w+|\w*[mM]utex\w*|\w+File|\w*Load|\w*Save|openView|init\w+")


def calls():
    """Class, name, arguments, and what the mark says."""
    for file in SOURCE.rglob("*.sip"):
        owner = None
        for line in declarations.prepared(file.read_text().splitlines()):
            if found := declarations.CLASS.match(line):
                owner = found["name"]
            elif owner in TESTED and (found := declarations.METHOD.match(line)):
                method = declarations.Method(found)
            elif owner in TESTED and (found := re.search(r"effectOfCall = scriptEffect::(\w+)", line)):
                if not OTHER.fullmatch(method.name):
                    given = [a for a in method.arguments if "Out" not in (a["notes"] or "")]
                    yield owner, method.name, [a["type"] + (a["name"] or "") for a in given], found[1]


def nodes(cell):
    node = cell.firstElement
    while node:
        yield node
        node = node.nextElement


def shape(e):
    points, trans, placed = e.getPoints(), e.getTrans(), e.depend()
    kind = e.isBox(), e.isPath(), e.isText(), e.isCellrefArray(), e.layerNum, e.datatype, e.getWidth(), e.getCap()
    corners = [(p.x(), p.y()) for p in map(points.point, range(points.size()))]
    name = e.getName() if e.isText() else placed and placed.cellName  # undo leaves names of references alone
    return kind, corners, name, trans.getAngle(), trans.getScale(), trans.getMirror_x(), e.getNx(), e.getNy()


def chosen(e):
    lower, upper = e.minimumSelect(), e.maximumSelect()
    return bool(e.select), lower.x(), lower.y(), upper.x(), upper.y()


def cells(design):
    node = design.firstCell
    while node:
        yield node.thisCell
        node = node.nextCell


class Design:
    """A design that somebody has changed three times, and taken back once."""

    def __init__(self, window, chance):
        self.window, self.drawing, self.chance = window, window.drawing, chance
        drawing = self.drawing
        drawing.setCell(drawing.addCell().thisCell)
        drawing.stripUnneeded()
        drawing.clearPoints()
        self.top, self.part, self.empty = drawing.currentCell, drawing.addCell().thisCell, drawing.addCell().thisCell
        for cell, name in (self.top, "TOP"), (self.part, "PART"), (self.empty, "EMPTY"):
            cell.cellName = name
        self.part.addBox(0, 0, 30, 20, 1)
        self.part.addText(2, QPoint(3, 3), "a")
        for i in range(12):
            self.top.addBox(self.number(), self.number(), self.number(200), self.number(200), i % 4)
        for layer in range(3):
            self.top.addPolygon(pointArray([QPoint(0, 0), QPoint(300, 0), QPoint(0, 300), QPoint(0, 0)]), layer)
            self.top.addPath(pointArray([QPoint(9, 9), QPoint(99, 9), QPoint(99, 99), QPoint(9, 9)]), layer, 10 * layer)
        self.top.addText(1, QPoint(15, 15), "a")
        self.top.addCellref(self.part, QPoint(100, 100)).rotate(30)
        self.top.addCellrefArray(self.part, QPoint(0, 800), QPoint(40, 840), 3, 2)
        self.states = []
        for i in range(4):
            self.states.append(self.shapes())
            if i < 3:
                drawing.prepareUndo()
                self.top.addBox(7 * i, 0, 5, 5, 1)
        drawing.undo()
        self.top.fSelect(QRect(QPoint(0, 700), QPoint(700, 0)))
        for _ in range(chance.randrange(5)):
            drawing.point(self.point())
        drawing.setModifySaved()

    def number(self, end=1000):
        return self.chance.randrange(1, end)

    def point(self):
        return QPoint(self.number(), self.number())

    def rectangle(self):
        corner = self.point()
        return QRect(corner + QPoint(0, self.number()), corner + QPoint(self.number(), 0))

    def value(self, kind):
        choose, elements = self.chance.choice, list(nodes(self.top))
        makers = {
            "int": lambda: choose([10, 20, 50, 100]),
            "double": lambda: choose([0.5, 1.0, 2.0, 10.0, 90.0]),
            "bool": lambda: choose([False, True]),
            "text": lambda: choose(["TOP", "PART", "a", "A+B", "none"]),
            "QPoint": self.point,
            "QRect": self.rectangle,
            "pointArray": lambda: [self.point(), self.point(), self.point()],
            "layerTranslator": mwcore.layerTranslator,
            "strans": mwcore.strans,
            "cell": lambda: choose([self.part, self.empty]),
            "element": lambda: choose(elements).thisElement,
            "elementList": lambda: choose(elements),
            "layoutDesign": mwcore.layoutDesign,
            "drawingField": lambda: self.drawing,
        }
        name = re.match(r"(?:const )?(\w+)", kind)[1]
        is_layer = name not in makers or "layer" in kind.lower()
        return self.chance.randrange(4) if is_layer and name != "layerTranslator" else makers[name]()

    def object(self, name):
        tools = {"booleanHandler": "booleanTool", "designRules": "drcTool", "netListModule": "netlistTool"}
        if name in tools:
            return getattr(self.window, tools[name])
        own = {"cell": self.top, "layoutDesign": self.drawing, "drawingField": self.drawing, "layers": mwcore.layers}
        return own[name] if name in own else self.value(name)

    def call(self, owner, name, kinds):
        with contextlib.suppress(ValueError, TypeError):  # where it can't be done
            getattr(self.object(owner), name)(*map(self.value, kinds))

    def shapes(self):
        return [(c.cellName, [shape(n.thisElement) for n in nodes(c)]) for c in cells(self.drawing)]

    def ofTop(self):
        return [(shape(n.thisElement), chosen(n.thisElement)) for n in nodes(self.top)]

    def selection(self):
        return [[chosen(n.thisElement) for n in nodes(c)] for c in cells(self.drawing)]


class Marks(unittest.TestCase):
    @classmethod
    def setUpClass(cls):
        cls.window = mwcore.project.newRazive()
        cls.window.show()  # or nobody hears of changes
        cls.canUndo = []
        cls.window.drawing.undoEnable.connect(lambda possible: cls.canUndo.append(possible))
        folder = tempfile.TemporaryDirectory()
        cls.addClassCleanup(folder.cleanup)
        os.chdir(folder.name)  # for pictures

    def each(self, effects, check):
        """Of the calls with these marks, in cells of both sizes."""
        usual = large.value
        self.addCleanup(setattr, large, "value", usual)
        chance = random.Random(int(os.environ.get("SEED", 1)))
        for owner, name, kinds, effect in calls():
            if effect not in effects:
                continue
            for large.value in (usual, 3):
                with self.subTest(f"{owner}.{name}({', '.join(kinds)}) /{effect}/", length=large.value):
                    check(Design(self.window, chance), effect, (owner, name, kinds))

    def test_what_edits_nothing(self):
        """The design is as it was and counts as such, and the user still goes back and forth."""

        def check(design, effect, call):
            drawing, selected = design.drawing, design.selection()
            design.call(*call)
            self.assertEqual(design.shapes(), design.states[2])
            if effect != "noEdit":
                self.assertEqual(design.selection(), selected)
            self.assertFalse(drawing.modified())
            drawing.setCell(design.top)
            for travel, expected in (drawing.redo, 3), (drawing.undo, 2), (drawing.undo, 1):
                travel()
                self.assertEqual(design.shapes(), design.states[expected])

        self.each(["noLock", "looks", "reads", "noEdit"], check)

    def test_what_edits(self):
        """It counts as a change, and undo brings back what was there, unless it is over."""

        def check(design, _, call):
            drawing, before = design.drawing, design.ofTop()
            drawing.prepareUndo()
            design.call(*call)
            if design.shapes() != design.states[2]:
                self.assertTrue(drawing.modified())
            if drawing.findCell("TOP") is None:
                return
            drawing.setCell(design.top)
            if self.canUndo[-1]:
                after = design.ofTop()
                drawing.undo()
                self.assertEqual(design.ofTop(), before)
                drawing.redo()
                self.assertEqual(design.ofTop(), after)

        self.each(["edits"], check)


if __name__ == "__main__":
    unittest.main()
