"""Sheets, their elements and component libraries under a script."""

import os
import tempfile
import unittest

import mwcore
from PyQt6.QtCore import QPoint, Qt
from PyQt6.QtGui import QColor
from PyQt6.QtTest import QTest
from PyQt6.QtWidgets import QApplication

application = QApplication([])


def elements(sheet):
    node, found = sheet.firstElement, []
    while node:
        found.append(node.thisElement)
        node = node.nextElement
    return found


class Sheets(unittest.TestCase):
    def test_elements_are_added_and_found(self):
        sheet = mwcore.sheet()
        self.assertEqual((sheet.sheetName, sheet.firstElement), ("", None))
        sheet.sheetName = "top"
        red, corner = QColor("red"), QPoint(50, 20)
        line = mwcore.pointArray()
        line.attachPoint(QPoint(0, 0))
        line.attachPoint(corner)
        made = [sheet.addWire(line), sheet.addBus(line), sheet.addArc(line, red), sheet.addPolyline(line, red),
                sheet.addPolygon(line, red), sheet.addRect(QPoint(0, 0), corner, red),
                sheet.addCircle(QPoint(0, 0), corner, red), sheet.addGround(corner), sheet.addText(corner, red, "note"),
                sheet.addPort(corner, "in"), sheet.addBusPort(corner, "a,b"), sheet.addWireLabel(corner),
                sheet.addPlacement("resistor", "devices", corner, mwcore.strans())]
        self.assertEqual(elements(sheet), made[::-1])
        self.assertIs(type(made[0]), mwcore.sElement)
        self.assertIs(sheet.getDevice("R1"), made[-1])
        self.assertFalse(sheet.existsDevicename("R2"))
        with self.assertRaises(TypeError):
            made[0].isWire()
        with self.assertRaises(TypeError):
            sheet.addGround((1, 2))
        with self.assertRaises(ValueError):
            sheet.addPolyline(line, -34)

    def test_a_copy_has_its_own_elements(self):
        sheet = mwcore.sheet()
        ground = sheet.addGround(QPoint(0, 0))
        copy = mwcore.sheet(sheet)
        self.assertEqual(len(elements(copy)), 1)
        self.assertIsNot(elements(copy)[0], ground)
        node = mwcore.sheetList()
        first = node.thisSheet
        self.assertIs(first, node.thisSheet)
        self.assertIsNone(mwcore.sheetList(node).nextSheet)
        del node
        with self.assertRaises(RuntimeError):
            first.sheetName
        del sheet
        with self.assertRaises(RuntimeError):
            mwcore.sElement(ground)
        self.assertIsNot(mwcore.sElement(mwcore.sElement()), None)


def place(sheet, count):
    return [sheet.addPlacement("resistor", "devices", QPoint(100 * i, 0), mwcore.strans()) for i in range(count)]


class Links(unittest.TestCase):
    """A script changes the lists itself."""

    def setUp(self):
        self.window = mwcore.project.newSchematic()
        self.drawing = self.window.drawing
        self.sheet = self.drawing.currentSheet

    def sheets(self):
        node, found = self.drawing.firstSheet, []
        while node:
            found.append(node.thisSheet)
            node = node.nextSheet
        return found

    def refuses(self, error, target, name, value):
        with self.assertRaises(error, msg=f"{name} = {value}"):
            setattr(target, name, value)

    def test_elements_leave_come_back_and_change_places(self):
        sheet = self.sheet
        r1, r2, r3 = place(sheet, 3)
        third, second, first = sheet.firstElement, sheet.firstElement.nextElement, sheet.firstElement.nextElement.nextElement
        third.nextElement = first
        self.assertEqual(elements(sheet), [r3, r1])
        self.assertEqual(second.nextElement, first)  # a loop goes on
        self.drawing.updateNetlist()
        self.assertNotRegex(self.window.generateNetList("spice"), "(?m)^R2 ")
        r4 = place(sheet, 1)[0]
        self.assertIs(sheet.getDevice("R2"), r4)
        first.nextElement, second.nextElement = None, None
        first.nextElement = second
        self.assertEqual(elements(sheet), [r4, r3, r1, r2])
        self.assertIs(sheet.getDevice("R4"), r2)  # its name had been taken
        third.thisElement, first.thisElement = first.thisElement, third.thisElement
        self.assertEqual(elements(sheet), [r4, r1, r3, r2])
        own = mwcore.sElement()
        first.thisElement = own
        self.assertEqual(elements(sheet), [r4, r1, own, r2])
        second.thisElement = r3
        del own
        self.assertIs(type(elements(sheet)[2]), mwcore.sElement)
        sheet.firstElement = None
        self.assertEqual(elements(sheet), [])
        self.drawing.deleteCurrentSheet()
        with self.assertRaises(RuntimeError):
            second.thisElement

    def test_what_has_its_place_elsewhere_stays_there(self):
        other = mwcore.sheet()
        foreign, _ = place(other, 2)
        place(self.sheet, 2)
        node, own = self.sheet.firstElement, self.drawing.firstSheet
        strange = mwcore.project.newSchematic().drawing.firstSheet
        leading = mwcore.sheetList()
        leading.nextSheet = strange
        for target, name, value in [
            (self.sheet, "firstElement", other.firstElement),
            (node, "nextElement", other.firstElement),
            (node, "thisElement", foreign),
            (node, "nextElement", node),
            (node.nextElement, "nextElement", node),
            (own, "nextSheet", own),
            (own, "nextSheet", strange),
            (own, "thisSheet", strange.thisSheet),
            (self.drawing, "firstSheet", strange),
            (self.drawing, "firstSheet", leading),
        ]:
            self.refuses(ValueError, target, name, value)
        for target, name in (self.drawing, "firstSheet"), (own, "thisSheet"), (self.window, "drawing"):
            self.refuses(TypeError, target, name, None)

    def test_sheets_of_a_script(self):
        drawing = self.drawing
        self.sheet.sheetName = "top"
        place(self.sheet, 1)
        copy = mwcore.sheet(self.sheet)
        drawing.firstSheet.nextSheet = mwcore.sheetList()
        drawing.firstSheet.nextSheet.thisSheet = copy
        self.assertEqual([s.sheetName for s in self.sheets()], ["top", "top_1"])
        first = drawing.firstSheet
        second = first.nextSheet
        first.thisSheet, second.thisSheet = second.thisSheet, first.thisSheet
        self.assertEqual(self.sheets(), [copy, self.sheet])
        self.assertIs(drawing.currentSheet, self.sheet)
        first.nextSheet = None
        self.assertIs(drawing.currentSheet, copy)
        self.assertTrue(drawing.modified())
        front = mwcore.sheetList()
        front.nextSheet = mwcore.sheetList()
        front.nextSheet.nextSheet = first
        drawing.firstSheet = front
        del front
        self.assertEqual([s.sheetName for s in self.sheets()], ["", "", "top_1"])
        first.nextSheet = second
        with tempfile.TemporaryDirectory() as folder:
            file = os.path.join(folder, "a.mwx")
            self.assertTrue(drawing.saveFile(file))
            with open(file) as saved:
                self.assertEqual(saved.read().count("<Sheet "), 4)
        drawing.firstSheet = mwcore.sheetList()
        self.assertEqual(self.sheets(), [drawing.currentSheet])

    def test_a_node_notices_the_end_of_the_next_one(self):
        gone = self.drawing.addSheet()
        node = mwcore.sheetList(self.drawing.firstSheet)
        self.assertIs(node.nextSheet, gone)
        self.drawing.deleteSheet(gone.thisSheet)
        self.assertIsNone(node.nextSheet)

    def test_a_window_gets_its_canvas_back(self):
        canvas = mwcore.schematicDisplay(None)
        self.window.drawing = canvas
        self.assertIs(self.window.drawing, canvas)
        del canvas
        self.assertIs(self.window.drawing, self.drawing)


class Components(unittest.TestCase):
    def setUp(self):
        self.folder = tempfile.TemporaryDirectory()
        self.file = os.path.join(self.folder.name, "mine.mwk")
        open(self.file, "w").close()
        mwcore.components.addLib(self.file)

    def tearDown(self):
        mwcore.components.removeLib("mine")
        self.folder.cleanup()

    def test_libraries(self):
        self.assertIn("devices", mwcore.components.getLibs())
        self.assertIn("resistor", mwcore.components.getComponents("devices"))
        self.assertEqual(mwcore.components.getFilename("mine"), self.file)
        self.assertEqual(mwcore.components.getPath("mine"), self.folder.name)
        self.assertIsNone(mwcore.components.findComponent("nothing"))
        with self.assertRaises(TypeError):
            mwcore.components()

    def test_a_component_is_made(self):
        part = mwcore.components.newComponent("part", "mine")
        self.assertIs(part, mwcore.components.findComponent("part", "mine"))
        part.label = "$devicename µ"
        part.setName("new")
        sheet = mwcore.sheet()
        sheet.addPort(QPoint(0, 0), "pin")
        part.setSymbol(sheet)
        self.assertEqual((part.getName(), part.getLibrary(), part.label), ("new", self.file, "$devicename µ"))
        self.assertTrue(sheet.addPlacement(part, QPoint(0, 0), mwcore.strans()))
        self.assertTrue(sheet.addPlacement(None, QPoint(0, 0), mwcore.strans()))
        for wrong in (None, 5):
            with self.assertRaises(TypeError):
                part.label = wrong
            with self.assertRaises(TypeError):
                part.setSymbol(wrong)


class Windows(unittest.TestCase):
    def test_a_script_draws_saves_and_reads(self):
        window = mwcore.project.newSchematic()
        drawing = window.drawing
        self.assertIsInstance(drawing, mwcore.schematicDisplay)
        first = drawing.currentSheet
        self.assertEqual((first.sheetName, drawing.modified()), ("noname", False))
        self.assertIs(drawing.firstSheet.thisSheet, first)
        first.addPlacement("resistor", "devices", QPoint(0, 0), mwcore.strans())
        drawing.updateNetlist()
        self.assertRegex(window.generateNetList("spice"), r"(?m)^R1 \w+ \w+ 1k")
        second = drawing.addSheet().thisSheet
        second.sheetName = "second"
        drawing.currentSheet = second
        with self.assertRaises(ValueError):
            drawing.currentSheet = mwcore.sheet()
        with self.assertRaises(TypeError):
            drawing.currentSheet = None
        with tempfile.TemporaryDirectory() as folder:
            file = os.path.join(folder, "a.mwx")
            self.assertTrue(drawing.saveFile(file))
            self.assertFalse(drawing.saveFile(os.path.join(folder, "none", "a.mwx")))
            self.assertFalse(window.open(os.path.join(folder, "b.mwx")))
            names = []
            window.sheetsChanged.connect(lambda sheets, current: names.append((sheets, current)))
            self.assertTrue(window.open(file))
            window.guiUpdate()
        self.assertEqual(names[-1][0], ["noname", "noname_1", "second"])
        drawing.deleteSheet(second)
        with self.assertRaises(RuntimeError):
            second.sheetName

    def test_a_netlist_has_what_was_just_placed(self):
        layout = mwcore.project.newRazive()
        layout.drawing.currentCell.cellName = "chip"
        window = mwcore.project.getSchematic(layout)
        drawing = window.drawing
        ways = [lambda: window.generateNetList("spice"), lambda: drawing.generateNetList("spice", "")]
        for number, way in enumerate(ways, 1):
            drawing.currentSheet.addPlacement("resistor", "devices", QPoint(500 * number, 0), mwcore.strans())
            self.assertRegex(way(), rf"(?m)^R{number} \w+ \w+ 1k")
            self.assertEqual(layout.drawing.currentCell.cellName, "chip")  # where the script goes on drawing

    def test_the_colour_of_new_shapes_changes_in_place(self):
        window = mwcore.project.newSchematic()
        color = window.drawing.defaultColor
        color.setRgb(255, 0, 0)
        self.assertEqual(window.drawing.defaultColor, QColor("red"))
        window.drawing.defaultColor = QColor("green")
        window.drawing.defaultColor = color  # as it was
        self.assertEqual(window.drawing.defaultColor, QColor("red"))
        with self.assertRaises(ValueError):
            window.drawing.defaultColor = -34
        with self.assertRaises(TypeError):
            window.drawing.defaultColor = None
        window.close()
        del window
        self.assertEqual(color, QColor("red"))
        color.setRgb(0, 255, 0)  # of a window that has gone

    def test_what_a_script_draws_is_unsaved(self):
        """Also without a call of the canvas, whose own ones say so themselves."""
        drawing = mwcore.schematicDisplay(None)
        sheet = drawing.currentSheet
        sheet.addPort(QPoint(0, 0), "b")
        edits = {
            "port": lambda: sheet.addPort(QPoint(0, 0), "a"),
            "order": lambda: setattr(sheet.firstElement, "thisElement", sheet.firstElement.nextElement.thisElement),
            "fewer": lambda: setattr(sheet.firstElement, "nextElement", None),
            "empty": lambda: setattr(sheet, "firstElement", None),
            "name": lambda: setattr(sheet, "sheetName", "top"),
            "sheet": drawing.addSheet,
            "sheets": lambda: setattr(drawing.firstSheet, "nextSheet", mwcore.sheetList()),
        }
        looks = {
            "port": lambda: (sheet.getDevice("a"), sheet.existsDevicename("a")),
            "links": lambda: (elements(sheet), drawing.firstSheet.nextSheet.thisSheet.sheetName),
            "copy": lambda: mwcore.sheet(sheet).addPort(QPoint(0, 0), "c"),
            "view": lambda: (drawing.scaleFull(), drawing.updateNetlist(), drawing.generateNetList("spice", "")),
        }
        for calls, counts in (edits, True), (looks, False):
            for name, call in calls.items():
                with self.subTest(name, counts=counts):
                    drawing.setModifySaved()
                    call()
                    self.assertEqual(drawing.modified(), counts)

    def test_a_subclass_sees_the_mouse(self):
        class Canvas(mwcore.schematicDisplay):
            clicks = 0

            def mousePressEvent(self, event):
                self.clicks += 1
                super().mousePressEvent(event)

        canvas = Canvas(None)
        canvas.setRectMode()
        for x in (10, 60):
            QTest.mouseClick(canvas, Qt.MouseButton.LeftButton, Qt.KeyboardModifier.NoModifier, QPoint(x, x))
        self.assertEqual(canvas.clicks, 2)
        self.assertEqual(len(elements(canvas.currentSheet)), 1)

    def test_locks_refuse(self):
        drawing = mwcore.schematicDisplay(None)
        self.assertTrue(drawing.mutexReadTryLock())
        self.assertFalse(drawing.mutexChangeTryLock())
        drawing.mutexReadUnlock()
        self.assertTrue(drawing.mutexChangeTryLock())
        self.assertFalse(drawing.mutexReadTryLock())
        drawing.mutexChangeUnlock()


if __name__ == "__main__":
    unittest.main()
