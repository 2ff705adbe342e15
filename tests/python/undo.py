"""Undo of scripts: it brings back what was there, whatever they did since, and in cells of any size."""

import contextlib
import ctypes
import os
import random
import re
import tempfile
import unittest

import mwcore
from PyQt6.QtCore import QMetaObject, QPoint, QRect
from PyQt6.QtTest import QTest
from PyQt6.QtWidgets import QApplication

application = QApplication([])

program = ctypes.CDLL(os.path.join(os.path.dirname(mwcore.__file__), "libmaskwerk.so"))
large = ctypes.c_int.in_dll(program, "_ZN9knownRows6lengthE")  # cells are, from 64 times that on


def nodes(cell):
    node = cell.firstElement
    while node:
        if node.thisElement:
            yield node
        node = node.nextElement


def state(cell):
    def shape(e):
        points = e.getPoints()
        corners = [points.point(i) for i in range(points.size())]
        kind = e.isBox(), e.isPath(), e.isText(), e.isCellref()
        return kind, e.layerNum, e.datatype, e.getWidth(), bool(e.select), [(p.x(), p.y()) for p in corners]

    return [shape(node.thisElement) for node in nodes(cell)]


class Session:
    """A script that does anything, and a user beside it."""

    def __init__(self, seed, file):
        self.random = random.Random(seed)
        self.window = mwcore.project.newRazive()
        self.drawing = self.window.drawing
        self.drawing.openFile(file)
        self.drawing.setCell("TOP")
        self.cell, self.part = self.drawing.currentCell, self.drawing.findCell("PART")
        self.cell.minimum()
        self.undo, self.redo, self.done = [], [], []
        self.holds = False  # the design, for several steps

    def number(self, end=1000):
        return self.random.randrange(end)

    def area(self):
        corner, size = QPoint(self.number(), self.number()), self.random.choice([20, 60, 150, 400])
        return QRect(corner + QPoint(0, size), corner + QPoint(size, 0))

    def scale(self):
        for corner in 500, 510, 520:
            self.drawing.point(corner, corner)
        self.drawing.scale()

    def any_node(self):
        return self.random.choice(list(nodes(self.cell)) or [self.part.firstElement])

    def exchange(self):
        a, b = self.any_node(), self.any_node()
        a.thisElement = b.thisElement

    def cut_off(self):
        node = self.any_node()
        if node.nextElement:
            node.nextElement = node.nextElement.nextElement

    def select(self):
        c, area = self.cell, self.area()
        return [
            lambda: c.fSelect(area),
            lambda: c.fDeselect(area),
            lambda: c.fAllSelect(area),
            lambda: c.pSelect(area),
            lambda: c.selectLayer(self.number(4)),
            lambda: c.selectTouchingOrOverlapping(area),
            c.deselectAll,
            c.invertSelect,
            self.drawing.deselectAll,
            self.part.selectAll,
            lambda: c.identical(self.part),
            self.any_node().thisElement.selectAll,
            lambda: setattr(self.any_node().thisElement, "select", self.random.random() < 0.7),
        ]

    def edit(self):
        c, way = self.cell, QPoint(self.number(9), 3)
        return [
            lambda: c.moveSelect(way),
            lambda: len(state(c)) < 900 and c.copySelect(way),
            c.deleteSelect,
            c.toPolygonSelect,
            c.toBoxSelect,
            self.drawing.deleteSelect,
            self.drawing.setModifyChanged,
            lambda: c.moveToLayerSelect(self.number(4)),
            lambda: c.rotateSelect(90, QPoint(500, 500)),
            self.scale,
            lambda: c.cutSelect(QPoint(0, 500), QPoint(1000, 500)),
            lambda: c.sizeadjustSelect(3),
            lambda: c.roundSelect(10),
            lambda: c.chamferSelect(3, 1, 15),
            lambda: c.swapLayerSelect(1, 2),
            c.mergeSelect,
            c.flatSelect,
            self.drawing.alignLeft,
            lambda: c.addBox(self.number(), self.number(), 9, 9, 2),
            lambda: c.addCellref(self.part, way),
            lambda: self.part.addBox(self.number(30), 0, 9, 9, 2),
            lambda: self.part.move(way),
            *self.edit_one(),
        ]

    def edit_one(self):
        e = self.any_node().thisElement
        points = e.getPoints()
        moved = [points.point(i) + QPoint(self.number(9), 3) for i in range(points.size())]
        return [
            lambda: setattr(e, "layerNum", self.number(4)),
            lambda: e.setDatatype(self.number(4)),
            lambda: e.setPoints(mwcore.pointArray(moved)),
            e.deleteSelect,
        ]

    def edit_anything(self):
        c = self.cell
        return [
            lambda: c.swapLayer(1, 2),
            lambda: c.move(QPoint(1, 0)),
            lambda: c.deleteElement(self.any_node().thisElement),
            self.exchange,
            self.cut_off,
        ]

    def select_by_user(self):
        self.command(self.random.choice(["invertSelect", "deselectAll"]))

    def in_lock(self, call, take=None):
        take = take or self.random.choice(["mutexReadLock", "mutexAddGuiTryLock", "mutexChangeLock"])
        getattr(self.drawing, take)()
        call()
        getattr(self.drawing, re.sub("(Gui)?(Try)?Lock", "Unlock", take))()

    def interrupted(self, call):
        by = self.random.choice(self.select() + self.edit() + self.edit_anything())
        with contextlib.suppress(RuntimeError):  # it may delete what the call is about
            self.answer(self.random.choice([self.drawing.changed, self.drawing.selectChange]), call, by)

    def answer(self, signal, call, by):
        answers = [by]
        connection = signal.connect(lambda *_: answers and answers.pop()())
        try:
            call()
        finally:
            signal.disconnect(connection)

    def take_or_give_back(self):
        self.drawing.mutexChangeUnlock() if self.holds else self.drawing.mutexChangeLock()
        self.holds = not self.holds

    def close(self):
        if self.holds:
            self.take_or_give_back()
        self.drawing.setModifySaved()
        self.window.close()

    def command(self, name):
        QMetaObject.invokeMethod(self.window, name)

    def prepare(self):
        self.undo = self.undo[-19:] + [state(self.cell)]
        self.redo = []
        self.drawing.prepareUndo()

    def travel(self, back):
        past, future = (self.undo, self.redo) if back else (self.redo, self.undo)
        expected = before = state(self.cell)
        if not past and not back:  # possible where an answer that would have ended it never came
            return None
        if past:
            expected = past.pop()
            future.append(before)
        if self.random.random() < 0.5 or expected == before or self.holds:
            self.drawing.undo() if back else self.drawing.redo()
        else:  # the worker may do it
            self.command("undo" if back else "redo")
            self.wait_for(lambda: state(self.cell) == expected)
        return expected

    def wait_for(self, condition):
        for _ in range(200):
            if self.drawing.mutexReadTryLock():
                holds = condition()
                self.drawing.mutexReadUnlock()
                if holds:
                    return
            QTest.qWait(10)

    def edit_by_user(self):
        before = state(self.cell)
        if any(shape[4] for shape in before):
            self.undo = self.undo[-19:] + [before]
            self.redo = []
            while state(self.cell) == before:  # the worker is still leaving
                self.command("deleteSelect")

    def step(self, simple):
        """What the cell has to be then, if that is known."""
        kind = self.random.choices(
            [self.prepare, self.travel, self.take_or_give_back, self.edit_by_user, self.select_by_user]
            + [self.select, self.edit, self.edit_anything],
            [12, 20, 4, 0 if self.holds else 3, 0 if self.holds else 6, 32, 26, 1 if simple else 9],
        )[0]
        self.done.append(kind.__name__)
        if kind == self.travel:
            return self.travel(self.random.random() < 0.6)
        if kind in (self.prepare, self.take_or_give_back, self.edit_by_user, self.select_by_user):
            return kind()
        calls = kind()
        which = self.number(len(calls))
        around = self.random.choice([None] * (30 if simple else 4) + [self.in_lock, self.interrupted])
        self.done[-1] += str(which) + (around.__name__ if around else "")
        around(calls[which]) if around else calls[which]()
        if kind != self.select or around == self.interrupted:
            self.redo = []


class Undo(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.addCleanup(setattr, large, "value", large.value)
        self.file = os.path.join(folder.name, "chip.gds")
        design, places = mwcore.layoutDesign(), random.Random(1)
        top, part = design.currentCell, design.addCell().thisCell
        top.cellName, part.cellName = "TOP", "PART"
        part.addBox(0, 0, 5, 5, 1)
        for i in range(400):
            at = QPoint(places.randrange(1000), places.randrange(1000))
            if i % 10:
                top.addBox(at.x(), at.y(), 1 + places.randrange(30), 1 + places.randrange(30), i % 4)
            else:
                top.addCellref(part, at) if i % 20 else top.addText(1, at, "text")
        self.assertTrue(design.saveFile(self.file))

    def goes_back_and_forth(self, session, before, after):
        drawing = session.drawing
        for travel, expected in (drawing.undo, before), (drawing.redo, after), (drawing.undo, before):
            travel()
            self.assertEqual(state(session.cell), expected)

    def test_a_menu_deletes_what_a_script_holds(self):
        """Other threads delete it, while Qt calls the menu entry for Python."""
        large.value = 16
        window = mwcore.project.newRazive()
        cell = window.drawing.currentCell

        def actions(menu):
            for action in menu.actions():
                yield from actions(action.menu()) if action.menu() else [action]

        group = next(a for a in actions(window.menuBar()) if a.text().replace("&", "") == "Group Simple")
        for _ in range(8):
            for i in range(5000):
                cell.addBox(i * 10, 0, 5, 5, 1)
            held = [(node, node.thisElement) for node in nodes(cell)]
            cell.fSelect(QRect(QPoint(0, 6), QPoint(60000, -1)))
            cell.deselectAll()
            for _, element in held[:5000:160]:
                element.select = True
            group.trigger()
        self.assertGreater(sum(1 for _ in nodes(cell)), 8 * 4900)

    def test_a_cell_that_a_script_has_taken_out_stays(self):
        """Undo of the grouping that made it has nothing to take out, and its history doesn't delete it."""
        drawing = mwcore.project.newRazive().drawing
        cell = drawing.currentCell
        for _ in range(3):
            cell.addBox(0, 0, 5, 5, 1)
            drawing.prepareUndo()
            cell.selectAll()
            drawing.groupSimple()
            node = drawing.firstCell
            group = node.thisCell
            drawing.firstCell = node.nextCell
            drawing.undo()
            for _ in range(2):
                drawing.prepareUndo()
                cell.addBox(0, 0, 5, 5, 1)
            self.assertEqual(group.cellName, node.thisCell.cellName)
            self.assertIsNone(drawing.findCell(group.cellName))

    def test_a_deleted_cell_comes_back_though_its_step_went_on(self):
        design = mwcore.layoutDesign()
        design.addCell().thisCell.cellName = "PART"
        design.prepareUndo()
        design.stripUnneeded()
        design.prepareUndo()
        for _ in range(2):
            design.currentCell.addBox(0, 0, 5, 5, 1)
            design.undo()
        self.assertTrue(design.findCell("PART"))

    def test_every_state_comes_back(self):
        """A large cell, of which calls look at little, becomes what a small one does."""
        usual = large.value
        for seed in range(int(os.environ.get("SEED", 0)), int(os.environ.get("SEED", 0)) + 6):
            states = []
            for large.value in (3, usual):
                session, passed = Session(seed, self.file), []
                for _ in range(150):
                    expected = session.step(simple=seed % 2)
                    passed.append(state(session.cell))
                    if expected is not None:
                        self.assertEqual(passed[-1], expected, (seed, session.done[-20:]))
                states.append(passed)
                session.close()
            for i, both in enumerate(zip(*states)):
                self.assertEqual(*both, (seed, session.done[max(i - 20, 0) : i + 1]))

    def test_edits_of_single_elements(self):
        """Of a large cell, undo keeps only those, whatever else is edited between them."""
        large.value = 3
        for seed in range(20):
            session = Session(seed, self.file)
            drawing, cell, choose = session.drawing, session.cell, session.random.choice
            for _ in range(3):
                drawing.prepareUndo()
            states = [state(cell)]
            for _ in range(5):
                drawing.prepareUndo()
                for _ in range(session.number(30)):
                    choose(choose([session.edit_one, session.edit_one, session.select, session.edit])())()
                states.append(state(cell))
            for travel, way in (drawing.undo, states[-2::-1]), (drawing.redo, states[1:]):
                for expected in way:
                    travel()
                    self.assertEqual(state(cell), expected, seed)
            session.close()

    def test_other_cells_come_back_with_a_script_s_step(self):
        session = Session(1, self.file)
        drawing, top, part = session.drawing, session.cell, session.part

        def cells():
            node = drawing.firstCell
            while node:
                yield node.thisCell
                node = node.nextCell

        def place_new_cell(parent, name):
            new = drawing.addCell().thisCell
            new.cellName = name
            new.addBox(0, 0, 5, 5, 1)
            parent.addCellref(new, QPoint(0, 0))

        def group():
            top.deselectAll()
            top.selectLayer(1)
            top.group(part)

        def design():
            return {cell.cellName: state(cell) for cell in cells()}

        states = [design()]
        for edit in (
            lambda: [cell.swapLayer(1, 3) for cell in cells()],
            lambda: setattr(part.firstElement.thisElement, "layerNum", 7),
            lambda: place_new_cell(part, "BELOW"),
            group,
            lambda: place_new_cell(top, "BESIDE"),
            lambda: (drawing.newCell(), drawing.currentCell.addBox(0, 0, 5, 5, 1), drawing.setCell(top)),
            lambda: (drawing.copyCurrentCell(), drawing.setCell(top)),
            lambda: (setattr(part, "firstElement", None), drawing.stripEmptyCells()),
            lambda: (place_new_cell(top, "GONE"), top.deleteRefs(drawing.findCell("GONE")), drawing.stripUnneeded()),
        ):
            drawing.prepareUndo()
            edit()
            states.append(design())
            self.assertNotEqual(states[-1], states[-2])
        for travel, way in (drawing.undo, states[-2::-1]), (drawing.redo, states[1:]):
            for expected in way:
                travel()
                self.assertEqual(design(), expected)

        drawing.prepareUndo()
        drawing.flat()  # begins another step
        drawing.findCell("BESIDE").swapLayer(1, 3)
        drawing.undo()
        self.assertEqual(design(), states[-1])

        drawing.prepareUndo()
        drawing.swapLayerAll(1, 3)
        self.assertNotEqual(design(), states[-1])
        drawing.undo()
        self.assertEqual(design(), states[-1])
        session.close()

    def test_edits_where_the_design_is_held(self):
        """In a lock of the script, and in answers to what another call does."""
        large.value = 3
        session = Session(1, self.file)
        drawing, cell, part = session.drawing, session.cell, session.part

        def edit_all():
            cell.selectAll()
            cell.moveToLayerSelect(7)

        def edit_one():
            cell.firstElement.thisElement.layerNum = 7

        changed, counted = drawing.changed, drawing.selectChange
        for name, around in {
            "reading": lambda edit: session.in_lock(edit, "mutexReadLock"),
            "adding": lambda edit: session.in_lock(edit, "mutexAddGuiTryLock"),
            "changing": lambda edit: session.in_lock(edit, "mutexChangeLock"),
            "change of the cell": lambda edit: session.answer(changed, lambda: cell.addBox(1, 1, 2, 2, 1), edit),
            "change of another one": lambda edit: session.answer(changed, lambda: part.addBox(1, 1, 2, 2, 1), edit),
            "another selection": lambda edit: session.answer(counted, drawing.recountSelect, edit),
        }.items():
            for edit in edit_all, edit_one:
                with self.subTest(name, edit=edit.__name__):
                    for _ in range(3):  # only the first one copies the cell
                        cell.deselectAll()
                        drawing.prepareUndo()
                    before = state(cell)
                    around(edit)
                    after = state(cell)
                    self.assertNotEqual(after, before)
                    self.goes_back_and_forth(session, before, after)
        session.close()

    def test_an_answer_goes_back(self):
        large.value = 3
        session = Session(1, self.file)
        drawing, cell = session.drawing, session.cell
        cell.selectLayer(1)
        for edit in [
            lambda: cell.moveSelect(QPoint(5, 0)),
            lambda: cell.swapLayer(1, 2),
            lambda: cell.addBox(1, 1, 2, 2, 1),
            cell.deleteSelect,
        ]:
            for _ in range(3):
                drawing.prepareUndo()
            before = state(cell)
            for way in 1, 2:
                drawing.prepareUndo()
                cell.moveSelect(QPoint(way, 0))
            session.answer(drawing.changed, edit, drawing.undo)
            after = state(cell)
            self.goes_back_and_forth(session, before, after)
        session.close()

    def test_what_undo_takes_has_its_place(self):
        """A second one would be the end of the program."""
        design = mwcore.layoutDesign()
        cell = design.currentCell
        cell.addBox(0, 0, 5, 5, 1)
        design.prepareUndo()
        text = cell.addText(1, QPoint(0, 0), "text")
        design.undo()
        with self.assertRaises((ValueError, RuntimeError)):  # in the history, or deleted with it
            cell.firstElement.thisElement = text
        design.prepareUndo()
        self.assertEqual(len(state(cell)), 1)

    def test_many_that_undo_takes_end_for_scripts(self):
        """At once, though another thread frees them."""
        design = mwcore.layoutDesign()
        cell = design.currentCell
        for i in range(10_001):
            cell.addBox(i, 0, 5, 5, 1)
        design.prepareUndo()
        cell.selectAll()
        cell.deleteSelect()
        design.undo()
        kept = cell.firstElement.thisElement
        design.redo()
        design.resetUndo()
        self.assertEqual(state(cell), [])
        with self.assertRaises(RuntimeError):
            kept.layerNum

    def test_what_undo_changes_ends_for_scripts(self):
        """An edit of it would be lost, or be of another element."""
        usual = large.value
        for large.value in 3, usual:
            for edit in [
                lambda c: c.moveSelect(QPoint(1, 1)),
                lambda c: c.deleteSelect(),
                lambda c: c.swapLayer(1, 2),
                lambda c: c.addBox(1, 1, 2, 2, 1),
                lambda c: c.toPolygonSelect(),
                lambda c: setattr(c.firstElement.thisElement, "datatype", 3),
            ]:
                session = Session(1, self.file)
                drawing, cell = session.drawing, session.cell
                cell.selectLayer(1)
                for _ in range(3):
                    drawing.prepareUndo()
                held = [node.thisElement for node in nodes(cell)]
                edit(cell)
                held += [node.thisElement for node in nodes(cell)]
                drawing.undo()
                for e in held:
                    with contextlib.suppress(RuntimeError):
                        e.layerNum = 77
                        self.assertEqual(sum(node.thisElement.layerNum == 77 for node in nodes(cell)), 1)
                        e.layerNum = 1
                session.close()

    def test_references_keep_their_names(self):
        design = mwcore.layoutDesign()
        part = design.addCell().thisCell
        design.currentCell.addCellref(part, QPoint(0, 0)).setName("left")
        design.prepareUndo()
        design.currentCell.move(QPoint(1, 0))
        design.undo()
        self.assertEqual(design.currentCell.firstElement.thisElement.getName(), "left")

    def test_a_cell_where_another_design_had_one(self):
        large.value = 3
        other, design = mwcore.layoutDesign(), mwcore.layoutDesign()
        gone = other.addCell().thisCell
        other.setCell(gone)
        gone.addBox(0, 0, 5, 5, 1)
        other.deleteCurrentCell()
        cell = design.addCell().thisCell
        design.setCell(cell)
        for i in range(300):
            cell.addBox(i, 0, 2, 2, i % 4)
        cell.minimum()
        cell.selectLayer(1)
        for _ in range(3):
            design.prepareUndo()
        before = state(cell)
        cell.moveSelect(QPoint(1, 1))
        design.undo()
        self.assertEqual(state(cell), before)

    def test_a_user_selects_between_two_edits(self):
        large.value = 3
        session = Session(1, self.file)
        session.cell.fSelect(QRect(QPoint(0, 300), QPoint(300, 0)))
        session.drawing.prepareUndo()  # the first one copies the cell, after a call that may have changed all of it
        before = state(session.cell)
        session.drawing.prepareUndo()
        session.cell.moveSelect(QPoint(1, 1))
        session.command("invertSelect")
        session.cell.moveSelect(QPoint(2, 2))
        session.drawing.undo()
        self.assertEqual(state(session.cell), before)
        session.close()

    def test_a_user_selects_while_a_script_reads(self):
        large.value = 3
        session = Session(1, self.file)
        session.cell.selectLayer(1)
        session.cell.moveSelect(QPoint(1, 0))
        session.cell.deselectAll()
        session.in_lock(lambda: session.command("invertSelect"), "mutexReadLock")
        self.assertTrue(all(shape[4] for shape in state(session.cell)))
        session.cell.deleteSelect()
        self.assertEqual(state(session.cell), [])
        session.close()


if __name__ == "__main__":
    unittest.main()
