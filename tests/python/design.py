"""A design under a script: cells, elements, layers and the canvas."""

import contextlib
import io
import os
import random
import re
import signal
import tempfile
import threading
import time
import unittest
import warnings

import mwcore
from mwcore import element, layers
from PyQt6.QtCore import QPoint, QRect, qInstallMessageHandler
from PyQt6.QtWidgets import QApplication

application = QApplication([])


def elements(cell):
    node = cell.firstElement
    while node:
        yield node.thisElement
        node = node.nextElement


class Design(unittest.TestCase):
    def setUp(self):
        self.drawing = mwcore.drawingField()
        self.cell = self.drawing.currentCell
        self.cell.cellName = "TOP"

    def add_cell(self, name):
        cell = self.drawing.addCell().thisCell
        cell.cellName = name
        return cell

    def refuses(self, error, action, *arguments):
        """A wrong call raises the error and leaves the design alone."""
        before = [(e, e.minimum(), e.maximum(), e.depend()) for e in elements(self.cell)]
        self.assertRaises(error, action, *arguments)
        self.assertEqual([(e, e.minimum(), e.maximum(), e.depend()) for e in elements(self.cell)], before)

    def test_cells_and_elements_are_walked(self):
        part = self.add_cell("PART")
        box = self.cell.addBox(0, 0, 100, 50, 3)
        self.cell.addBox(QRect(0, 0, 9, 9), 4)
        placed = self.cell.addCellref(part, QPoint(5, 5))
        self.assertEqual([e.isCellref() for e in elements(self.cell)], [True, False, False])
        self.assertIs(placed.depend(), part)
        self.assertIs(self.drawing.findCell("PART"), part)
        self.assertIsNone(self.drawing.findCell("none"))
        self.assertIs(self.drawing.findTopCell(), self.cell)
        self.assertIs(self.cell.firstElement.firstOnLayer(3).thisElement, box)
        self.assertEqual((box.minimum(), box.maximum(), box.getPoints().size()), (QPoint(0, 0), QPoint(100, 50), 2))
        self.assertEqual([of.distance(QPoint(0, 0), QPoint(3, 4)) for of in (mwcore.element, box)], [5, 5])
        self.cell.selectAll()
        selected, last = 0, None
        while last := self.cell.selectedElement(last):
            selected += 1
        self.assertEqual(selected, 3)

    def test_cells_grow_with_what_they_place(self):
        middle, part = self.add_cell("MIDDLE"), self.add_cell("PART")
        middle.addCellref(part, QPoint(0, 0))
        self.cell.addCellref(middle, QPoint(0, 0))
        for size in 10, 20, 30:
            part.addBox(0, 0, size, size, 1)
            self.assertEqual((self.cell.maximum(), middle.maximum()), (QPoint(size, size), QPoint(size, size)))
        self.drawing.setCell("PART")
        for size in 40, 50:
            box = part.addBox(0, 0, size, size, 1)
            self.assertEqual((self.cell.maximum(), middle.maximum()), (QPoint(size, size), QPoint(size, size)))
        for size in 60, 70:
            box.setPoints(mwcore.pointArray([QPoint(0, 0), QPoint(size, size)]))
            self.assertEqual((self.cell.maximum(), part.maximum()), (QPoint(size, size), QPoint(size, size)))
        self.drawing.prepareUndo()
        part.selectAll()
        self.drawing.deleteSelect()
        self.assertEqual(self.cell.maximum(), part.maximum())
        self.drawing.undo()
        self.assertEqual((self.cell.maximum(), part.maximum()), (QPoint(size, size), QPoint(size, size)))
        middle.firstElement.thisElement.rotate(180)
        self.assertEqual((self.cell.minimum(), middle.minimum()), (QPoint(-size, -size), QPoint(-size, -size)))

    def test_attributes_and_results(self):
        box = self.cell.addBox(0, 0, 100, 50, 3)
        box.select = 2
        self.assertIs(box.select, True)
        self.assertFalse(box.isCircle(QPoint(0, 0))[0])
        self.assertTrue(self.cell.addCircle(1, QPoint(7, 8), 500, 32).isCircle())
        self.assertEqual((element.round(2.5), element.round(-2.5), element.round(-0.4)), (3, -3, 0))
        self.cell.deselectAll()
        self.assertEqual(self.cell.minimumSelect(), QPoint(2147483647, 2147483647))
        corner = QPoint(20, 20)
        self.cell.minimum(corner)
        self.assertEqual(corner, self.cell.minimum())
        self.drawing.setView(0.5, 10, 20)
        self.assertEqual(self.drawing.getView(), (0.5, 10, 20))

    def test_wrong_arguments_change_nothing(self):
        cell, drawing = self.cell, self.drawing
        part = self.add_cell("PART")
        cell.addBox(0, 0, 100, 50, 3)
        placed = cell.addCellref(part, QPoint(5, 5))
        node = cell.firstElement
        inner = part.addCellref(self.add_cell("INNER"), QPoint(0, 0))
        other = mwcore.drawingField()
        foreign = other.currentCell
        for error, action, *arguments in (
            (TypeError, cell.addBox, (0, 0, 1, 1), 3),
            (TypeError, cell.addBox, 0, 0, 100, 50),
            (OverflowError, cell.addBox, 0, 0, 1 << 40, 50, 3),
            (TypeError, cell.addCellref, None, QPoint(0, 0)),
            (TypeError, cell.depend, None),
            (TypeError, cell.mapLayer, None),
            (TypeError, placed.setCellRef, None),
            (TypeError, drawing.setCell, 5),
            (TypeError, drawing.point, (1, 2)),
            (TypeError, drawing.findCell, None),
            (TypeError, drawing.separateLayer, None, 3),
            (TypeError, mwcore.booleanHandler, None),
            (TypeError, mwcore.cell),
            (TypeError, mwcore.element),
            (IndexError, layers.number, 1024),
            (IndexError, cell.addBox, 0, 0, 100, 50, 99999),
            (IndexError, cell.addText, -1, QPoint(0, 0), "a"),
            (IndexError, cell.moveToLayerSelect, 99999),
            (IndexError, drawing.moveLayer, 3, -1, 1024),
            (IndexError, drawing.copyArea, QRect(0, 0, 9, 9), 3, 100000),
            (IndexError, drawing.copyDimension, 0, 9, 0, 9, 1024),
            (IndexError, mwcore.booleanHandler(drawing).boolOnLayer, 3, 4, 100000, "A+B"),
            (IndexError, setattr, drawing, "activeLayer", 99999),
            (TypeError, setattr, drawing, "activeLayer", "3"),
            (IndexError, layers.technologyLayerAdd, -1, 2),
            (IndexError, mwcore.layerTranslator().map, 5000),
            (IndexError, cell.detachHolesSelect, -1, 1024),
            (ValueError, cell.move, QPoint(2147483600, 0)),
            (ValueError, cell.resize, 1e9),
            (ValueError, cell.setDatatypeSelect, 65536),
            (ValueError, placed.setDatatype, -32769),
            (ValueError, setattr, placed, "datatype", 65536),
            (ValueError, cell.getDensityLayer, 3, QPoint(0, 0), 1, 1, 1, 1, 2000000, 2000000),
            (ValueError, drawing.arrayCopy, 2000000, 2000000),
            # hierarchies and lists without end
            (ValueError, cell.addCellref, cell, QPoint(0, 0)),
            (ValueError, part.addCellref, cell, QPoint(0, 0)),
            (ValueError, cell.addCellrefArray, part, [QPoint(0, 0), QPoint(200, 20)], 2, 3),
            (ValueError, inner.setCellRef, cell),
            (ValueError, cell.addCellref, foreign, QPoint(0, 0)),
            (ValueError, cell.relink, part, foreign),
            (ValueError, cell.relinkSelect, foreign),
            (ValueError, cell.group, foreign),
            (ValueError, setattr, node.nextElement, "nextElement", node),
            # attributes
            (TypeError, setattr, node, "nextElement", cell),
            (TypeError, setattr, cell, "cellName", None),
            (TypeError, setattr, cell, "firstElement", 3),
            (TypeError, setattr, drawing, "currentCell", None),
            (ValueError, setattr, drawing, "currentCell", cell.copy()),
            (TypeError, setattr, drawing, "libname", None),
            (TypeError, setattr, mwcore.setup, "font", None),
            (TypeError, setattr, mwcore.setup, "fontSize", "large"),
            (AttributeError, delattr, cell, "cellName"),
            (AttributeError, setattr, mwcore.point(1, 2), "x", 9),
            (AttributeError, setattr, mwcore.setup, "circularDefalt", 1),
            (AttributeError, delattr, mwcore.setup, "font"),
        ):
            with self.subTest(action=action, arguments=arguments):
                self.refuses(error, action, *arguments)
        self.assertEqual((cell.cellName, drawing.libname), ("TOP", "unname"))
        self.assertIs(drawing.currentCell, cell)
        for known, (target, name) in enumerate([(cell, "name"), (placed, "layer"), (cell, "name")]):
            with warnings.catch_warnings(record=True) as told:
                setattr(target, name, known)
            self.assertEqual((len(told), getattr(target, name)), (known < 2, known))

    def test_a_shape_needs_points(self):
        cell = self.cell
        for add, *width in (cell.addPolygon,), (cell.addBox,), (cell.addPath,), (cell.addPath, 9):
            self.assertIsNone(add([], 1, *width))
        self.assertIsNone(cell.firstElement)
        line = cell.addPath([QPoint(0, 0), QPoint(9, 0)], 1)
        self.assertRaises(ValueError, line.setPoints, [])
        self.assertEqual(line.getPoints().size(), 2)

    def test_shapes_are_copied_by_their_points(self):
        box = self.cell.addBox(0, 0, 100, 50, 1)
        corners = box.getPoints()
        copy = self.cell.addBox(corners, 2)
        self.assertTrue(copy.isBox())
        self.assertEqual((copy.minimum(), copy.maximum()), (QPoint(0, 0), QPoint(100, 50)))
        with self.assertWarns(UserWarning):
            self.assertIsNone(self.cell.addPolygon(corners, 2))  # a line
        self.assertEqual(len(list(elements(self.cell))), 2)
        ring = [QPoint(0, 0), QPoint(200, 0), QPoint(200, 70), QPoint(0, 70), QPoint(0, 0)]
        box.setPoints(ring)
        self.assertEqual((box.minimum(), box.maximum()), (QPoint(0, 0), QPoint(200, 70)))
        self.assertRaises(ValueError, box.setPoints, ring[:3])
        self.assertEqual((box.minimum(), box.maximum()), (QPoint(0, 0), QPoint(200, 70)))

    def test_any_two_corners_give_a_region(self):
        self.cell.addBox(0, 0, 100, 100, 1)
        low, high = QPoint(-10, -10), QPoint(490, 490)
        above, below = QPoint(-10, 490), QPoint(490, -10)
        for region in QRect(-10, -10, 500, 500), QRect(high, low), QRect(above, below), QRect(below, above):
            self.cell.fSelect(region)
            self.assertEqual(self.cell.areaSelect(), 10000)
            self.cell.fDeselect(region)
            self.assertEqual(self.cell.areaSelect(), 0)
        self.cell.fSelect(QRect())
        self.assertEqual(self.cell.areaSelect(), 0)

    def test_boolean_operations_tell_what_has_no_area(self):
        tool = mwcore.booleanHandler(self.drawing)
        corners = self.cell.addBox(0, 0, 100, 100, 1).getPoints()
        for add in tool.addA, tool.addB:
            self.assertWarns(UserWarning, add, corners)

    def test_cells_below_thousands_of_others_end_no_operation(self):
        cell = self.cell
        for _ in range(20000):
            part = self.drawing.addCell().thisCell
            cell.addCellref(part, QPoint(0, 0))
            cell = part
        cell.addBox(0, 0, 5, 5, 1)
        mwcore.booleanHandler(self.drawing).boolOnLayer(1, 1, 2, "A+B")
        self.assertFalse(self.drawing.useLayer(2))

    def test_boolean_operations_delete_what_they_were_given(self):
        tool = mwcore.booleanHandler(self.drawing)
        for layer, take in (1, tool.setA), (2, tool.setB):
            self.cell.addBox(50 * layer, 0, 100, 100, layer).selectAll()
            take()
        self.drawing.activeLayer = 3
        tool.aMinusBDel()
        self.assertEqual([(e.layerNum, e.maximum()) for e in elements(self.cell)], [(3, QPoint(100, 100))])

    def test_cells_of_two_designs_are_compared_by_what_they_place(self):
        def design(width):
            drawing = mwcore.layoutDesign()
            drawing.currentCell.cellName = "TOP"
            parts = [drawing.addCell().thisCell for _ in range(2)]
            for name, part, below in zip("AB", parts, (drawing.currentCell, parts[0])):
                part.cellName = name
                below.addCellref(part, QPoint(0, 0))
            parts[1].addBox(0, 0, width, 9, 1)
            return drawing

        first, same, other = design(5), design(5), design(6)
        self.assertTrue(first.currentCell.identical(same.currentCell))
        self.assertFalse(first.currentCell.identical(other.currentCell))
        same.currentCell.compare(other.currentCell)
        self.assertTrue(same.currentCell.firstElement.thisElement.select)
        twin = first.findCell("B").copy()  # of one design, only the same cell is the same
        twin_node = first.addCell()
        twin_node.thisCell = twin
        reference = first.currentCell.copy()
        reference.firstElement.thisElement.setCellRef(twin)
        self.assertFalse(reference.identical(first.currentCell))

    def test_what_formats_leave_open_makes_no_difference(self):
        """The size of a text that has none, the way to a column that isn't there, and whether a line is one of rows."""
        usual, cells = mwcore.setup.defaultTextWidth, []
        part = self.add_cell("PART")
        for size, behind_columns, behind_rows, nx, ny in (
                (0, (70, 0), (0, 150), 1, 3), (usual, (90, 0), (0, 150), 1, 3), (usual, (0, 150), (90, 0), 3, 1),
                (usual + 1, (70, 0), (0, 150), 1, 3), (0, (70, 0), (0, 180), 1, 3), (0, (70, 0), (0, 150), 2, 3)):
            cells.append(self.add_cell("A"))
            cells[-1].addText(1, QPoint(0, 0), "a").setWidth(size)
            corners = mwcore.pointArray()
            for corner in (0, 0), behind_columns, behind_rows:
                corners.attachPoint(QPoint(*corner))
            cells[-1].addCellrefArray(part, corners, nx, ny)
        self.assertEqual([cells[0].identical(cell) for cell in cells], [True] * 3 + [False] * 3)

    def test_relinking_passes_over_the_new_cell_itself(self):
        old, new = self.add_cell("OLD"), self.add_cell("NEW")
        self.cell.addCellref(old, QPoint(0, 0))
        for cell in self.cell, old, new:
            cell.relink(old, new)
        self.assertIs(self.cell.firstElement.thisElement.depend(), new)

    def test_a_misspelled_operation_is_told(self):
        tool = mwcore.booleanHandler(self.drawing)
        self.cell.addBox(0, 0, 9, 9, 1)
        with self.assertWarnsRegex(UserWarning, "A xor, .*AxorB"):
            tool.boolOnLayer(1, 2, 3, "A^B")
        self.assertIsNotNone(self.cell.firstElement.firstOnLayer(3))
        listed = re.findall('"(.*?)"', mwcore.booleanHandler.boolOnLayer.__doc__.split("Any other")[0])
        with warnings.catch_warnings():
            warnings.simplefilter("error")
            for operation in listed:
                tool.boolOnLayer(1, 2, 4, operation)

    def test_long_calls_end(self):
        self.cell.addBox(0, 0, 3000, 3000, 1)
        self.addCleanup(signal.signal, signal.SIGINT, signal.getsignal(signal.SIGINT))
        for goes_on in False, True:
            signal.signal(signal.SIGINT, (lambda *_: None) if goes_on else signal.default_int_handler)
            time.sleep(0.02)  # the module looks for a new handler once in a tick of the system's clock
            threading.Timer(0.2, signal.raise_signal, (signal.SIGINT,)).start()
            with self.assertRaises(KeyboardInterrupt):
                self.drawing.densityFill(9, 30, 2, 1, 1, 1)
            self.assertIsNone(self.cell.firstElement.nextElement, "nothing of it stays")
        large = self.add_cell("LARGE")
        for x in range(100000):
            large.addBox(4 * x, 0, 3, 3, 1)
        told, densities = [], {large.getDensityLayer(1, True)}
        signal.signal(signal.SIGINT, lambda *_: told.append(True))
        time.sleep(0.02)
        threading.Timer(0.05, signal.raise_signal, (signal.SIGINT,)).start()
        while not told:
            with contextlib.suppress(KeyboardInterrupt):
                densities.add(large.getDensityLayer(1, True))
        self.assertEqual(len(densities), 1, "all of it, or no result")
        self.cell.addBox(0, 0, 3000, 30000, 1)
        self.assertRaises(ValueError, self.drawing.densityFill, 9, 30, 2, 1, 1, 1)

    def test_what_is_gone_raises(self):
        part = self.add_cell("PART")
        box, inner = self.cell.addBox(0, 0, 100, 50, 3), part.addBox(0, 0, 1, 1, 3)
        node, cell_node = self.cell.firstElement, self.drawing.firstCell
        self.cell.deleteElement(box)
        for use in (box.isBox, lambda: box.datatype, lambda: node.thisElement, lambda: self.cell.deleteElement(box)):
            self.assertRaises(RuntimeError, use)
        again = self.cell.addBox(0, 0, 100, 50, 3)  # often at the same place in memory
        self.assertIsNot(again, box)
        self.assertTrue(again.isBox())
        self.drawing.setCell(part)
        self.drawing.deleteCurrentCell()
        for use in (lambda: part.cellName, inner.isBox, lambda: cell_node.thisCell):
            self.assertRaises(RuntimeError, use)
        copy = self.cell
        self.drawing = None
        self.assertRaises(RuntimeError, copy.selectAll)

    def test_a_copy_loses_what_leaves_the_design(self):
        self.cell.addBox(0, 0, 1, 1, 1)
        for name in "AB":
            self.cell.addCellref(self.add_cell(name), QPoint(0, 0))
        copies = [self.cell.copy(), self.cell.copy().copy()]
        placed = lambda: [[e.depend().cellName for e in elements(c) if e.depend()] for c in copies]
        self.assertEqual(placed(), [["A", "B"], ["B", "A"]])
        self.drawing.setCell("A")
        self.drawing.prepareUndo()
        self.drawing.currentCell.addBox(0, 0, 7, 7, 1)
        self.drawing.undo()
        self.assertIs(next(e.depend() for e in elements(copies[0]) if e.depend()), self.drawing.findCell("A"))
        self.drawing.deleteCurrentCell()
        self.assertEqual(placed(), [["B"], ["B"]])
        node = self.drawing.firstCell
        while node.thisCell.cellName != "TOP":
            node = node.nextCell
        self.drawing.setCell("B")
        node.thisCell = copies[0]  # the other one is beside the design now
        copies[0] = self.cell
        self.drawing.openFile(__file__)  # no layout
        self.assertEqual(placed(), [[], []])

    def test_cells_beside_the_list_lose_what_leaves_the_design(self):
        """They change places there, and come back, but into no other design."""
        gone, a, b = (self.add_cell(name) for name in ("GONE", "A", "B"))
        for cell in (a, b):
            cell.addCellref(gone, QPoint(0, 0))
        first = self.drawing.firstCell
        second = first.nextCell
        self.drawing.firstCell = second.nextCell
        first.thisCell = a
        self.assertIs(second.thisCell, b)
        foreign = mwcore.layoutDesign()
        node = foreign.addCell()
        for member, value in (("nextCell", first), ("thisCell", a), ("thisCell", a.copy())):
            self.assertRaises(ValueError, setattr, node, member, value)
        self.drawing.setCell(gone)
        self.drawing.deleteCurrentCell()
        self.assertEqual((a.firstElement, b.firstElement), (None, None))
        node.thisCell = a.copy()  # which places nothing now
        second.nextCell = self.drawing.firstCell
        self.drawing.firstCell = first
        self.assertIs(self.drawing.findCell("B"), b)

    def test_what_is_cut_off_leads_nowhere_else(self):
        """It still leads into its list, which may get another owner or end."""
        other = self.add_cell("OTHER")
        for i in range(3):
            self.cell.addBox(0, 0, 5, 5, i)
        first = self.cell.firstElement
        second = first.nextElement
        self.cell.firstElement = second
        self.assertRaises(ValueError, setattr, other, "firstElement", first)
        self.cell.firstElement = None
        other.firstElement = second
        self.drawing.setCell(other)
        self.drawing.deleteCurrentCell()
        self.assertIsNone(first.nextElement)

    def test_a_shape_moves_within_its_list(self):
        for i in range(4):
            self.cell.addBox(0, 0, 5, 5, i)
        a = self.cell.firstElement
        b = a.nextElement
        a.nextElement = b.nextElement
        b.nextElement = self.cell.firstElement
        self.cell.firstElement = b
        self.assertEqual([e.layerNum for e in elements(self.cell)], [2, 3, 1, 0])
        a.nextElement = a.nextElement.nextElement  # the others stay, whatever ends
        self.cell.deleteElement(b.thisElement)
        self.assertEqual([e.layerNum for e in elements(self.cell)], [3, 0])

    def test_a_part_has_one_place(self):
        """What two lists own would be deleted twice."""
        part, foreign = self.add_cell("PART"), mwcore.drawingField()
        part.addBox(0, 0, 1, 1, 1)
        a, b = self.cell.addBox(0, 0, 5, 5, 1), self.cell.addBox(0, 0, 6, 6, 2)
        first = self.cell.firstElement
        second = first.nextElement
        first.thisElement, second.thisElement = second.thisElement, first.thisElement
        self.assertEqual([first.thisElement, second.thisElement], [a, b])
        for owner, member, value in (
            (part.firstElement, "thisElement", a),
            (part, "firstElement", first),
            (self.drawing, "firstCell", foreign.firstCell),
            (self.drawing.firstCell, "thisCell", foreign.currentCell),
            (self.drawing.firstCell, "nextCell", None),
            (first, "thisElement", part.copy().firstElement.thisElement),
        ):
            with self.subTest(member):
                self.assertRaises(ValueError, setattr, owner, member, value)
        for elsewhere in (part.copy(), foreign.currentCell):
            self.refuses(ValueError, self.cell.addCellref, elsewhere, QPoint(0, 0))

        self.drawing.setCell("PART")
        self.drawing.firstCell.nextCell = None  # the other cell stands beside the design now
        self.assertRaises(ValueError, setattr, part.firstElement, "thisElement", a)

    def test_a_reference_that_comes_back_is_known(self):
        part = self.add_cell("PART")
        self.cell.addBox(0, 0, 5, 5, 1)
        self.cell.addCellref(part, QPoint(0, 0))
        first = self.cell.firstElement
        self.cell.firstElement = first.nextElement
        self.cell.minimum()
        self.cell.firstElement = first
        self.assertTrue(self.cell.useCell(part))

    def test_what_is_cut_off_leads_to_nothing_that_is_gone(self):
        for i in range(4):
            self.cell.addBox(i, 0, 5, 5, 1)
        first = self.cell.firstElement
        second = first.nextElement
        self.cell.firstElement = second
        self.cell.firstElement = first  # and back
        first.nextElement = third = second.nextElement
        self.cell.firstElement = third
        self.assertIs(first.nextElement, third)  # a loop that takes elements out goes on
        self.cell.deleteLayer(1)
        self.assertIsNone(first.nextElement)
        self.assertIsNone(first.nextOnLayer(1))
        self.cell.addBox(0, 0, 5, 5, 1)
        self.cell.firstElement.thisElement = first.thisElement  # which has one place, as before
        self.cell.deleteLayer(1)
        self.assertTrue(first.thisElement.isBox())

        self.add_cell("PART")
        self.drawing.setCell("TOP")
        node = self.drawing.firstCell
        self.assertEqual(node.thisCell.cellName, "PART")
        self.drawing.firstCell = node.nextCell
        self.add_cell("NEXT")
        self.drawing.setCell("TOP")
        self.drawing.deleteCurrentCell()
        self.assertIsNone(node.nextCell)

    def test_a_reference_that_is_cut_off_goes_with_its_cell(self):
        other = self.add_cell("OTHER")
        for member in ("firstElement", "nextElement", "thisElement"):
            with self.subTest(member):
                part = self.add_cell("PART")
                reference = self.cell.addCellref(other, QPoint(0, 0))
                node = self.cell.firstElement
                self.cell.addBox(0, 0, 5, 5, 1)
                owner = {"firstElement": self.cell, "nextElement": self.cell.firstElement, "thisElement": node}[member]
                setattr(owner, member, None)
                reference.setCellRef(part)
                if member != "thisElement":
                    self.assertRaises(ValueError, setattr, part, "firstElement", node)
                self.drawing.setCell("PART")
                self.drawing.deleteCurrentCell()
                self.assertRaises(RuntimeError, reference.minimum)
                if member != "thisElement":
                    self.assertIsNone(node.thisElement)

    def test_a_cell_takes_over_no_reference_to_itself(self):
        part = self.add_cell("PART")
        self.cell.addCellref(part, QPoint(0, 0))
        self.cell.selectAll()
        self.refuses(ValueError, self.cell.group, part)

    def test_what_calls_remember_is_true(self):
        """Deletions start where the one before ended, and extents grow with what is added."""
        chance, kept, part, leaf = random.Random(20), [], self.add_cell("PART"), self.add_cell("LEAF")
        self.cell.addCellref(part, QPoint(0, 0))
        for i in range(1500):
            place = QPoint(chance.randrange(-i, i + 1), chance.randrange(-i, i + 1))
            what = chance.randrange(12)
            if what == 9:
                kept.insert(0, part.addCellref(leaf, place))
            elif what == 10:
                kept.insert(0, part.addText(1, place * 2, "x"))
            elif what == 11:
                leaf.addBox(place.x() // 9, place.y() // 9, 5, 5, 1)
            elif what < 3:
                kept.insert(0, part.addBox(place.x(), place.y(), 5, 5, 1))
            elif what == 3:
                kept.insert(0, part.addPath([place, place * 2], 1, 50))
            elif what == 4 and kept:
                chance.choice(kept).setPoints([place, place + QPoint(9, 9)])
            elif what == 5 and len(kept) > 1:
                first = part.firstElement
                part.firstElement, kept = first.nextElement, kept[1:]
            elif kept:
                at = chance.randrange(len(kept))
                for _ in range(3):
                    if at < len(kept):
                        part.deleteElement(kept.pop(at))
            if chance.randrange(2) and kept:
                fresh = part.copy()
                self.assertEqual((part.minimum(), part.maximum()), (fresh.minimum(), fresh.maximum()), i)
                self.assertEqual((self.cell.minimum(), self.cell.maximum()), (fresh.minimum(), fresh.maximum()), i)
            self.assertEqual(list(elements(part)), kept, i)

    def test_elements_of_a_long_list_go_in_any_order(self):
        chance, kept, gone = random.Random(5), [], self.add_cell("GONE")
        for i in range(5000):
            kept.insert(0, self.cell.addBox(i, 0, 5, 5, 1))
        for i in range(2000):
            self.cell.deleteElement(kept.pop(chance.randrange(len(kept))))
            if i % 40 == 0:
                kept.insert(0, self.cell.addBox(i, 0, 5, 5, 2))
            if i % 500 == 0:
                first = self.cell.firstElement
                first.thisElement, first.nextElement.thisElement = kept[1], kept[0]
                kept[:2] = kept[1::-1]
                gone.deleteElement(gone.addBox(0, 0, 5, 5, 1))
                self.assertEqual(list(elements(self.cell)), kept, i)
        self.assertEqual(list(elements(self.cell)), kept)

    def test_calls_and_threads_share_a_design(self):
        def draw():
            for i in range(500):
                self.cell.addBox(i, 0, 5, 5, 1).setDatatype(3)

        threads = [threading.Thread(target=draw) for _ in range(3)]
        for thread in threads:
            thread.start()
        while any(thread.is_alive() for thread in threads):
            self.drawing.selectAll()
            application.processEvents()
        self.assertEqual(sum(e.datatype == 3 for e in elements(self.cell)), 1500)

    def test_edits_are_changes_to_save(self):
        """What a script has drawn isn't lost without a question when its window closes."""
        box = self.cell.addBox(0, 0, 5, 5, 1)
        edits = (
            lambda: self.cell.addBox(0, 0, 5, 5, 1),
            lambda: setattr(self.cell, "cellName", "A"),
            lambda: setattr(box, "layerNum", 7),
            lambda: box.setDatatype(3),
            lambda: setattr(self.drawing, "libname", "CHIP"),
            lambda: setattr(self.drawing, "userunits", 0.01),
            lambda: setattr(self.drawing, "databaseunits", 1e-8),
        )
        copied = self.cell.copy().firstElement.thisElement
        looks = (
            self.cell.selectAll,
            self.cell.minimum,
            box.deselectAll,
            lambda: setattr(box, "select", True),
            lambda: copied.setDatatype(3),
            lambda: setattr(self.drawing, "libname", "CHIP"),
        )
        other = mwcore.drawingField()
        other.show()
        self.drawing.show()
        for action in edits + looks:
            self.drawing.setModifySaved()
            action()
            self.assertEqual(self.drawing.modified(), action in edits)
        self.assertFalse(other.modified())
        self.drawing.separateLayer(other, 7)  # the box is there now
        other.setModifySaved()
        box.setDatatype(4)
        self.assertTrue(other.modified())
        alone = mwcore.layoutDesign()
        alone.currentCell.addBox(0, 0, 5, 5, 1)
        self.assertTrue(alone.modified())
        window = mwcore.project.newRazive()
        window.drawing.currentCell.addBox(0, 0, 5, 5, 1)
        window.show()
        self.assertTrue(window.drawing.modified())
        window.drawing.setModifySaved()
        window.close()

    def test_errors_in_slots_end_nothing(self):
        counts = []
        with contextlib.redirect_stderr(io.StringIO()) as shown:
            self.drawing.selectChange.connect(lambda count: missing)
            self.drawing.selectChange.connect(lambda count: counts.append(count.boxes))
            self.cell.addBox(0, 0, 5, 5, 1).selectAll()
            self.drawing.recountSelect()
        self.assertEqual(counts, [1])
        self.assertIn("NameError", shown.getvalue())

    def test_layers_and_settings_are_the_program_s(self):
        record = layers.number(5)
        record.setColor(256, 0, 511)
        record.name = "metal"
        self.assertEqual((record.red(), record.green(), record.blue()), (0, 0, 255))
        self.assertEqual(layers.findLayer("metal"), 5)
        translator = mwcore.layerTranslator()
        translator.mapAll(3)
        translator.invert()
        self.assertEqual((translator.map(3), translator.map(7)), (1023, 7))
        translator.mapLayer(7, 12)
        self.assertEqual(translator.map(7), 12)
        mwcore.setup.gdsPad2048 = 2
        self.assertIs(mwcore.setup.gdsPad2048, True)
        mwcore.setup.setNetlistFormat("own", "text")
        self.assertEqual(mwcore.setup.getNetlistFormat("own"), "text")
        self.assertIn("own", mwcore.setup.netlistFormats())

    def test_the_font_of_the_settings_is_that_of_the_texts(self):
        drawing = mwcore.drawingField()

        def area(font):
            mwcore.setup.font = font
            cell = drawing.addCell().thisCell
            cell.addText(1, QPoint(0, 0), "B").setWidth(1000)
            cell.textToPolygon(100)
            return cell.areaLayer(1)

        first = area("1")
        self.assertNotEqual(area("2"), first)
        self.assertEqual(area("1"), first)

    def test_the_canvas_works_as_for_the_mouse(self):
        drawing, heard = self.drawing, []
        drawing.warn.connect(heard.append)
        drawing.message.connect(heard.append)
        drawing.changed.connect(heard.append)
        drawing.p(0.0015, -0.0025)
        drawing.box()
        self.assertIsNone(self.cell.firstElement)
        drawing.point(QPoint(50, 60))
        drawing.box()
        self.assertEqual(self.cell.minimum(), QPoint(2, -3))
        self.assertEqual(heard.pop(), b"\1")
        drawing.setCutMode()
        drawing.setModifyAdded()
        self.assertTrue(drawing.modified())
        self.assertTrue(drawing.mutexChangeTryLock())
        self.assertFalse(drawing.mutexReadTryLock())
        self.assertFalse(drawing.mutexChangeGuiTryLock())
        drawing.mutexChangeUnlock()
        self.assertEqual(heard, ["noShapeSelected", b"\1", "Error: Operation in progress. Please wait!"])

    def test_reports_reach_scripts_without_a_window(self):
        told, folder = [], tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.addCleanup(qInstallMessageHandler, qInstallMessageHandler(lambda kind, context, text: told.append(text)))
        design, bundle = mwcore.layoutDesign(), os.path.join(folder.name, "a.bundle.razive")
        rules = mwcore.designRules(design)
        design.currentCell.addBox(0, 0, 100, 100, 1)
        rules.minimumSize(250, 1)
        design.currentCell.addText(1, QPoint(0, 0), "a")
        masks = (lambda: design.saveFile(os.path.join(folder.name, "a.gbr")), "Texts can not be saved")
        drawing = os.path.join(folder.name, "a.dxf")
        with open(drawing, "w") as file:
            file.write("\n".join("0 SECTION 2 HEADER 9 $INSUNITS 70 4 0 ENDSEC 0 SECTION 2 ENTITIES 0 CIRCLE 8 0 "
                                 "10 0 20 0 40 5 0 ENDSEC 0 EOF".split()))
        for call, expected in (
            masks,
            masks,  # each time
            (lambda: design.saveFile(bundle), "Saved with the error markers of rule checks: " + bundle),
            (lambda: design.saveFile(os.path.join(folder.name, "a.png")), "pixels only. Setup > Fileformat > pixel can enlarge "
                                                                          "it. (mwcore.setup.pixelResolution)"),
            (lambda: design.openFile(bundle), "opens without one: " + os.path.join(folder.name, "a.gds.gz")),
            (lambda: design.openFile(drawing), "The drawing says mm, but was read in"),
        ):
            told.clear()
            call()
            self.assertIn(expected, "".join(told))

    def test_large_pictures_are_told_before_they_are_painted(self):
        """Who doesn't want to wait for them ends the script."""
        told, design = [], mwcore.layoutDesign()
        design.currentCell.addBox(0, 0, 30000000, 25000000, 1)

        def end(kind, context, text):
            if not told:
                threading.Timer(0.1, signal.raise_signal, (signal.SIGINT,)).start()
            told.append(text)

        self.addCleanup(signal.signal, signal.SIGINT, signal.signal(signal.SIGINT, lambda *_: None))
        time.sleep(0.02)  # the module looks for a new handler once in a tick of the system's clock
        self.addCleanup(qInstallMessageHandler, qInstallMessageHandler(end))
        with tempfile.TemporaryDirectory() as folder:
            with self.assertRaises(KeyboardInterrupt):
                design.saveFile(os.path.join(folder, "wafer.png"))
            self.assertEqual(os.listdir(folder), [])
        self.assertIn("Pictures: ", told[0])
        self.assertIn("lower resolution", told[0])

    def test_save_writes_no_design_over_the_file_of_another_one(self):
        """Nor does it ask where nobody sees the window."""
        with tempfile.TemporaryDirectory() as folder:
            one, two, copy = (os.path.join(folder, name) for name in ("one.gds", "two.gds", "copy.gds"))
            for file in one, two:
                design = mwcore.layoutDesign()
                design.currentCell.cellName = os.path.basename(file)
                design.saveFile(file)
            told = []
            self.addCleanup(qInstallMessageHandler, qInstallMessageHandler(lambda kind, context, text: told.append(text)))
            window = mwcore.project.newRazive()
            window.drawing.openFile(one)
            self.assertFalse(window.save())
            self.assertIn("no file", told[-1])
            window.open(one)
            window.drawing.openFile(two)
            self.assertFalse(window.save())
            self.assertTrue(all(text in told[-1] for text in (one, two, "open()", "saveFile()")), told)
            window.filename = copy  # ahead
            window.drawing.openFile(one)
            self.assertTrue(window.save())
            window.drawing.openFile(two)
            self.assertFalse(window.save())
            for file, cell in (one, "one.gds"), (two, "two.gds"), (copy, "one.gds"):
                design.openFile(file)
                self.assertEqual(design.currentCell.cellName, cell)


if __name__ == "__main__":
    unittest.main()
