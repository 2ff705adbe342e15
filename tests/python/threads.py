"""Scripts beside the user: each call has the design as it needs it, whatever the windows do meanwhile."""

import contextlib
import gc
import itertools
import os
import tempfile
import threading
import time
import unittest
from concurrent.futures import ThreadPoolExecutor

import mwcore
from PyQt6.QtCore import QEvent, QEventLoop, QMetaObject, QPoint, QPointF, Qt, QTimer
from PyQt6.QtGui import QColor, QMouseEvent
from PyQt6.QtTest import QSignalSpy, QTest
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


# As the user does it: QTest keeps other threads from running Python meanwhile.
def click(drawing, at):
    none, left = Qt.MouseButton.NoButton, Qt.MouseButton.LeftButton
    for kind, button, held in (
        (QEvent.Type.MouseMove, none, none),
        (QEvent.Type.MouseButtonPress, left, left),
        (QEvent.Type.MouseButtonRelease, left, none),
    ):
        place = QPointF(at), QPointF(drawing.mapToGlobal(at))
        event = QMouseEvent(kind, *place, button, held, Qt.KeyboardModifier.NoModifier)
        QApplication.postEvent(drawing, event)
    QTest.qWait(10)


class Threads(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = folder.name
        self.file = os.path.join(folder.name, "chip.")

    def wait_for(self, condition):
        for _ in range(10000):  # a busy machine takes its time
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

    def test_a_cell_is_used_while_others_take_its_place(self):
        drawing, other, ended = window_with(3000).drawing, mwcore.layoutDesign(), []
        drawing.saveFile(self.file + "gds")

        def select(design):
            while not ended:
                with contextlib.suppress(RuntimeError):  # the cell may go at any time
                    cell = design.currentCell
                    while not ended:
                        cell.selectAll()

        with ThreadPoolExecutor() as pool:
            works = [pool.submit(select, design) for design in (drawing, drawing, other)]
            for _ in range(50):
                drawing.updateFile(self.file + "gds")
            ended.append(True)
        for work in works:
            work.result()

    def test_elements_are_read_while_others_delete_them(self):
        drawing, other, ended = window_with(2000).drawing, mwcore.layoutDesign(), []

        def go_through():
            while not ended:
                with contextlib.suppress(RuntimeError):  # the node has been deleted
                    node = drawing.currentCell.firstElement
                    while node:
                        if shape := node.thisElement:
                            self.assertEqual((shape.layerNum, len(shape.getPoints())), (1, 2))
                        node = node.nextElement

        def delete():
            for _ in range(100):
                drawing.selectAll()
                drawing.deleteSelect()
                for i in range(2000):
                    drawing.currentCell.addBox(10 * i, 0, 5, 5, 1)

        other.mutexChangeLock()  # who changes another design keeps nobody out
        with ThreadPoolExecutor() as pool:
            works = [pool.submit(go_through) for _ in range(2)]
            pool.submit(delete).result()
            ended.append(True)
        for work in works:
            work.result()

    def test_a_call_tells_when_what_it_made_has_gone(self):
        drawing, ended, error = window_with(0).drawing, [], ""

        def delete():
            while not ended:
                drawing.selectAll()
                drawing.deleteSelect()

        with ThreadPoolExecutor() as pool:
            for _ in range(2):
                pool.submit(delete)
            for _ in range(100000):
                try:
                    drawing.currentCell.addBox(0, 0, 5, 5, 1)
                except RuntimeError as e:
                    error = str(e)
                    break
            ended.append(True)
        self.assertEqual(error, "the result has been deleted")

    def test_what_python_runs_within_a_call_leaves_its_result_alone(self):
        """A slot that hears that the call isn't recorded; and the collector, which ends objects of the script."""
        window, heard = mwcore.project.newRazive(), []
        drawing, cell = window.drawing, window.drawing.currentCell
        drawing.message.connect(lambda _: heard.append(cell.firstElement.thisElement))
        QMetaObject.invokeMethod(window, "startMacroRecording")
        self.assertIs(cell.addBox(0, 0, 5, 5, 1), heard[-1])

        class Last:
            def __init__(self):
                self.itself = self

            def __del__(self):
                cell.selectAll()
                cell.deleteSelect()
                cell.addBox(0, 0, 5, 5, 7)

        self.addCleanup(gc.enable)
        self.addCleanup(gc.set_threshold, *gc.get_threshold())
        for threshold in [*range(1, 12)] * 10:
            gc.collect()
            gc.disable()
            Last()
            gc.set_threshold(threshold, 1000, 1000)
            gc.enable()
            box = cell.addBox(0, 0, 5, 5, 1)
            gc.disable()
            with contextlib.suppress(RuntimeError):  # it has been deleted
                self.assertEqual(box.layerNum, 1)
                self.assertIs(cell.firstElement.thisElement, box)
        gc.collect()

    def test_sheets_change_while_netlists_are_made(self):
        window = mwcore.project.newSchematic()
        drawing = window.drawing
        first, ended = drawing.currentSheet, []

        def place(sheet):
            for i in range(20):
                sheet.addPlacement("resistor", "devices", QPoint(100 * i, 0), mwcore.strans())

        def sheets():
            node = drawing.addSheet()
            place(node.thisSheet)
            drawing.deleteSheet(node.thisSheet)

        def elements():
            place(first)
            first.firstElement = None

        def netlist():
            window.generateNetList("spice")

        def go_on(work):
            while not ended:
                work()

        with ThreadPoolExecutor() as pool:
            works = [pool.submit(go_on, work) for work in (sheets, elements, netlist, netlist, drawing.updateNetlist)]
            for _ in range(100):
                QMetaObject.invokeMethod(window, "newSheetGui")
                QTest.qWait(5)
            ended.append(True)
            self.wait_for(lambda: all(work.done() for work in works))
        for work in works:
            work.result()

    def test_calls_on_a_sheet_wait_for_who_deletes_it(self):
        window = mwcore.schematic()
        drawing, red = window.drawing, QColor("red")
        with ThreadPoolExecutor(1) as pool:
            for call in (
                lambda sheet: sheet.addRect(QPoint(0, 0), QPoint(5, 5), red),
                lambda sheet: sheet.addPlacement("resistor", "devices", QPoint(0, 0), mwcore.strans()),
                lambda sheet: sheet.existsDevicename("R1"),
                lambda sheet: setattr(sheet, "sheetName", "top"),
                mwcore.sheet,
            ):
                sheet = drawing.addSheet().thisSheet
                drawing.mutexChangeLock()
                waiting = pool.submit(call, sheet)
                time.sleep(0.05)
                self.assertFalse(waiting.done())
                drawing.deleteSheet(sheet)
                drawing.mutexChangeUnlock()
                with self.assertRaises(RuntimeError):
                    waiting.result()

    def test_a_slot_reads_the_sheet_that_a_thread_updates(self):
        drawing, found = mwcore.project.newSchematic().drawing, []
        drawing.currentSheet.addPort(QPoint(0, 0), "in")
        drawing.currentNetlistChange.connect(lambda *_: found.append(drawing.currentSheet.getDevice("in") is not None))
        threading.Thread(target=drawing.updateNetlist, daemon=True).start()
        self.wait_for(lambda: found)
        self.assertEqual(found, [True])

    def test_slots_that_wait_for_a_thread_come_one_after_the_other(self):
        drawing, depths, inside = mwcore.project.newSchematic().drawing, [], []

        def read(*_):
            inside.append(True)
            depths.append(len(inside))
            drawing.currentSheet.existsDevicename("R1")
            inside.pop()

        def edit():
            for _ in range(25):
                for _ in range(20):
                    drawing.currentSheet.addGround(QPoint(0, 0))
                    drawing.setModifyChanged()
                drawing.updateNetlist()

        drawing.changed.connect(read)
        thread = threading.Thread(target=edit, daemon=True)
        thread.start()
        self.wait_for(lambda: not thread.is_alive() and len(depths) >= 500)
        self.assertEqual(max(depths), 1)

    def test_the_gui_thread_changes_a_schematic_beside_readers(self):
        drawing = mwcore.project.newSchematic().drawing

        def read():
            for _ in range(1000):
                drawing.mutexReadLock()
                time.sleep(0.002)
                drawing.mutexReadUnlock()

        with ThreadPoolExecutor() as pool:
            works = [pool.submit(read) for _ in range(5)]
            for _ in range(5):
                drawing.currentSheet.addGround(QPoint(0, 0))
            self.assertFalse(any(work.done() for work in works))

    def test_a_window_can_go_while_a_script_uses_it(self):
        def layout(drawing):
            while True:
                drawing.mutexChangeLock()
                drawing.prepareUndo()
                for i in range(20):
                    drawing.currentCell.addBox(i * 20, 0, 10, 90, 3)
                drawing.mutexChangeUnlock()
                drawing.paint()

        def cell(drawing):
            while True:
                drawing.currentCell.addBox(0, 0, 5, 5, 1)

        def read(drawing):
            while True:
                drawing.mutexReadLock()
                node = drawing.currentCell.firstElement
                while node:
                    node.thisElement.getPoints()
                    node = node.nextElement
                drawing.mutexReadUnlock()

        def sheet(drawing):
            while True:
                drawing.mutexChangeLock()
                drawing.currentSheet.addRect(QPoint(0, 0), QPoint(50, 50), QColor("red"))
                drawing.mutexChangeUnlock()
                drawing.paint()

        ends = []

        def run(work, drawing):
            try:
                work(drawing)
            except RuntimeError as error:
                ends.append(error)

        for works in ((layout, layout), (cell, layout), (cell, cell), (read, layout), (read, read), (sheet, sheet)):
            for _ in range(5):
                window = mwcore.schematic() if works[0] == sheet else window_with(50000 if works[1] == read else 0)
                window.show()
                threads = [threading.Thread(target=run, args=(w, window.drawing), daemon=True) for w in works]
                for thread in threads:
                    thread.start()
                QTest.qWait(30)
                window.deleteLater()
                self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual(len(ends), 60)

    def test_the_user_gets_between_the_calls_of_a_script(self):
        window = window_with(1)
        drawing, cell, ended = window.drawing, window.drawing.currentCell, []

        def draw():
            while not ended:
                cell.addBox(0, 0, 5, 5, 1)
                cell.areaSelected()

        threads = [threading.Thread(target=draw) for _ in range(2)]
        for thread in threads:
            thread.start()
        locks = (
            (drawing.mutexReadTryLock, drawing.mutexReadUnlock),
            (drawing.mutexAddGuiTryLock, drawing.mutexAddUnlock),
            (drawing.mutexChangeTryLock, drawing.mutexChangeUnlock),
        )
        refused = 0
        for take, release in locks * 100:
            if take():
                release()
            else:
                refused += 1
        ended.append(True)
        for thread in threads:
            thread.join()
        self.assertLess(refused, 100)  # nearly all, when nobody waits

    def test_the_user_draws_while_a_script_does(self):
        def call(drawing):
            drawing.currentCell.addBox(0, 0, 5, 5, 1)

        def lock(drawing):
            drawing.mutexChangeLock()
            end = time.monotonic() + 0.1
            while time.monotonic() < end:
                call(drawing)
            drawing.mutexChangeUnlock()
            time.sleep(0.1)

        def points(drawing):
            drawing.clearPoints()
            drawing.point(0, 0)
            drawing.point(5, 5)
            drawing.box()

        for draw in (call, lock, points):
            window = window_with(50000)
            window.show()
            drawing, ended = window.drawing, []

            def go_on():
                while not ended:
                    draw(drawing)

            thread = threading.Thread(target=go_on)
            thread.start()
            drawing.activeLayer = 2
            drawing.setBoxMode()
            for i in range(10):
                for corner in (QPoint(100 + 20 * i, 100), QPoint(115 + 20 * i, 140)):
                    click(drawing, corner)
            ended.append(True)
            thread.join()
            sizes, node = [], drawing.currentCell.firstElement
            while node:
                corners = node.thisElement.getPoints()
                if node.thisElement.layerNum == 2 and corners.point(0) != QPoint(0, 5):
                    sizes.append(corners.point(1) - corners.point(0))
                node = node.nextElement
            self.assertEqual((len(sizes), sizes), (10, sizes[:1] * 10))

    def test_redo_ends_with_the_next_shape(self):
        def draw_locked(drawing):
            drawing.mutexChangeLock()
            drawing.currentCell.addBox(0, 0, 5, 5, 1)
            drawing.mutexChangeUnlock()

        for draw in (
            lambda drawing: drawing.currentCell.addBox(0, 0, 5, 5, 1),
            lambda drawing: drawing.swapLayer(1, 2),
            draw_locked,
        ):
            drawing = window_with(1).drawing
            drawing.prepareUndo()
            drawing.currentCell.addBox(0, 0, 9, 9, 1)
            drawing.undo()
            drawing.redo()
            self.assertEqual(count(drawing.currentCell), 2)
            drawing.undo()
            draw(drawing)
            before = count(drawing.currentCell)
            drawing.redo()
            self.assertEqual(count(drawing.currentCell), before)

    def test_a_lock_ends_with_its_thread(self):
        drawing = window_with(1).drawing

        def forget(take):
            self.assertIsNot(take(), False)
            drawing.currentCell.addBox(0, 0, 5, 5, 1)

        takes = (drawing.mutexChangeLock, drawing.mutexReadLock, drawing.mutexAddGuiTryLock)
        for take in takes:
            threading.Thread(target=forget, args=(take,)).start()
            self.wait_for(lambda: count(drawing.currentCell) == 2)
            self.wait_for(drawing.mutexChangeTryLock)
            drawing.mutexChangeUnlock()
            drawing.mutexChangeUnlock()  # once too often is no harm
            drawing.undo()
            drawing.selectAll()
            drawing.deleteSelect()
            drawing.currentCell.addBox(0, 0, 5, 5, 1)
        window = mwcore.schematic()
        sheets = window.drawing
        for take in (sheets.mutexChangeLock, sheets.mutexReadLock, sheets.mutexAddGuiTryLock):
            threading.Thread(target=take).start()
            self.wait_for(sheets.mutexChangeTryLock)
            sheets.mutexChangeUnlock()

    def test_a_lock_ends_with_the_function_of_a_timer(self):
        def serve():
            loop = QEventLoop()
            QTimer.singleShot(50, loop.quit)
            loop.exec()

        def forget(drawing):
            drawing.mutexChangeLock()
            serve()
            held.append(not drawing.mutexReadTryLock())

        for window in (window_with(1), mwcore.schematic()):
            held = []
            QTimer.singleShot(0, lambda: forget(window.drawing))
            serve()
            serve()
            self.assertEqual(held, [True])
            self.assertTrue(window.drawing.mutexReadTryLock())
            window.drawing.mutexReadUnlock()

    def test_the_user_waits_for_who_reads_again_and_again(self):
        drawing, ended = window_with(20).drawing, []

        def read():
            while not ended:
                drawing.mutexReadLock()
                count(drawing.currentCell)
                drawing.mutexReadUnlock()

        thread = threading.Thread(target=read)
        thread.start()
        refused = 0
        for _ in range(1000):
            if drawing.mutexChangeGuiTryLock():
                drawing.mutexChangeUnlock()
            else:
                refused += 1
        ended.append(True)
        thread.join()
        self.assertEqual(refused, 0)

    def test_the_user_waits_for_who_edits_what_it_reads(self):
        drawings, ended = [window_with(1).drawing for _ in range(2)], []

        def edit(own):
            own.mutexReadLock()
            shapes = [drawing.currentCell.firstElement.thisElement for drawing in drawings]
            while not ended:
                for shape in shapes:
                    shape.setDatatype(1)
            own.mutexReadUnlock()

        threads = [threading.Thread(target=edit, args=(drawing,)) for drawing in drawings]
        for thread in threads:
            thread.start()
        refused = 0
        for drawing in drawings * 10:
            QTest.qWait(10)
            if drawing.mutexChangeGuiTryLock():
                drawing.mutexChangeUnlock()
            else:
                refused += 1
        ended.append(True)
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual(refused, 0)

    def test_a_call_waits_for_another_thread_that_has_the_design(self):
        drawing = window_with(0).drawing
        cell, ended = drawing.currentCell, []

        def draw():
            while not ended:
                cell.addBox(0, 0, 5, 5, 4)

        def alone():
            for _ in range(50):
                drawing.mutexChangeLock()
                before = count(cell)
                for _ in range(50):
                    cell.addBox(0, 0, 5, 5, 3)
                others.append(count(cell) - before - 50)
                drawing.mutexChangeUnlock()
            ended.append(True)

        others = []
        threads = [threading.Thread(target=work) for work in (draw, alone)]
        for thread in threads:
            thread.start()
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual(others, [0] * 50)

    def test_a_screenshot_waits_for_the_change_that_goes_on(self):
        drawing = window_with(1).drawing
        thread = threading.Thread(target=drawing.saveScreenshot, args=(self.file + "png",))
        drawing.mutexChangeLock()
        thread.start()
        thread.join(0.2)
        self.assertTrue(thread.is_alive())
        drawing.mutexChangeUnlock()
        self.wait_for(lambda: not thread.is_alive())
        self.assertTrue(os.path.exists(self.file + "png"))

    def test_who_has_the_design_can_wait_for_the_calls_of_another_thread(self):
        drawing = window_with(1).drawing

        def draw():
            for _ in range(100):
                drawing.currentCell.addBox(0, 0, 5, 5, 1)

        drawing.mutexChangeLock()
        thread = threading.Thread(target=draw)
        thread.start()
        thread.join(20)
        drawing.mutexChangeUnlock()
        self.assertEqual(count(drawing.currentCell), 101)

    def test_who_has_a_schematic_can_wait_for_another_thread(self):
        window = mwcore.schematic()
        drawing, sheet = window.drawing, window.drawing.currentSheet
        with ThreadPoolExecutor(1) as pool:
            drawing.mutexChangeLock()
            pool.submit(sheet.addGround, QPoint(0, 0)).result()
            sheet.addGround(QPoint(50, 0))
            drawing.mutexChangeUnlock()
        self.assertEqual(count(sheet), 2)

    def test_who_goes_through_a_design_keeps_it(self):
        drawing = window_with(1000).drawing
        seen, ends = [], []

        def read():
            drawing.mutexReadLock()
            end = time.monotonic() + 1.5
            while time.monotonic() < end:
                seen.append(count(drawing.currentCell))
            ends.append("read")
            drawing.mutexReadUnlock()

        def delete():
            while not seen:
                pass
            drawing.selectAll()
            drawing.deleteSelect()
            ends.append("deleted")

        threads = [threading.Thread(target=work) for work in (read, delete)]
        for thread in threads:
            thread.start()
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual((set(seen), ends), ({1000}, ["read", "deleted"]))

    def test_the_user_ends_a_script_that_the_windows_wait_for(self):
        window, ended = window_with(1), []
        drawing = window.drawing
        window.show()

        def go_on():
            drawing.mutexChangeLock()
            try:
                while True:
                    drawing.currentCell.areaSelected()
            except KeyboardInterrupt:
                ended.append(True)

        def end():
            if question := QApplication.activeModalWidget():
                question.buttons()[0].click()

        thread = threading.Thread(target=go_on)
        thread.start()
        self.wait_for(lambda: not drawing.mutexReadTryLock() or drawing.mutexReadUnlock())
        user = QTimer(timeout=end)
        user.start(10)
        drawing.currentCell.addBox(0, 0, 5, 5, 1)
        thread.join()
        self.assertTrue(ended)

    def test_two_readers_change_a_design_in_turn(self):
        drawing = window_with(2000).drawing
        both = threading.Barrier(2)

        def edit():
            for _ in range(300):
                drawing.mutexReadLock()
                both.wait()
                drawing.prepareUndo()
                drawing.currentCell.addBox(0, 0, 5, 5, 1)
                drawing.undo()
                drawing.mutexReadUnlock()
                both.wait()

        threads = [threading.Thread(target=edit) for _ in range(2)]
        for thread in threads:
            thread.start()
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual(count(drawing.currentCell), 2000)

    def test_calls_for_several_designs_take_turns(self):
        designs, together = [mwcore.layoutDesign() for _ in range(3)], threading.Barrier(3)

        def compare(held, one, other):
            for _ in range(50):
                together.wait()
                held.mutexReadLock()
                one.currentCell.identical(other.currentCell)
                held.mutexReadUnlock()

        threads = [threading.Thread(target=compare, args=designs[i:] + designs[:i], daemon=True) for i in range(3)]
        for thread in threads:
            thread.start()
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))

    def test_two_readers_change_a_schematic_in_turn(self):
        window = mwcore.schematic()
        drawing, sheet, both = window.drawing, window.drawing.currentSheet, threading.Barrier(2)

        def edit():
            for _ in range(20):
                drawing.mutexReadLock()
                both.wait()
                sheet.addRect(QPoint(0, 0), QPoint(50, 50), QColor("red"))
                drawing.mutexReadUnlock()
                both.wait()

        threads = [threading.Thread(target=edit, daemon=True) for _ in range(2)]
        for thread in threads:
            thread.start()
        self.wait_for(lambda: not any(thread.is_alive() for thread in threads))
        self.assertEqual(count(sheet), 40)

    def test_a_lock_that_rests_keeps_nobody_out(self):
        with ThreadPoolExecutor(1) as pool:
            here, there = lambda work: work(), lambda work: pool.submit(work).result()
            for holder, other in ((there, here), (here, there)):
                drawing = window_with(1).drawing
                holder(drawing.mutexReadLock)
                holder(drawing.mutexChangeLock)
                self.assertFalse(other(drawing.mutexChangeTryLock))
                self.wait_for(lambda: other(drawing.mutexChangeTryLock))
                other(lambda: drawing.currentCell.addBox(0, 0, 5, 5, 1))
                other(drawing.mutexChangeUnlock)
                holder(lambda: drawing.currentCell.addBox(0, 0, 5, 5, 1))  # has it back
                self.assertFalse(other(drawing.mutexReadTryLock))
                holder(drawing.mutexChangeUnlock)
                self.assertFalse(other(drawing.mutexChangeTryLock))
                holder(drawing.mutexReadUnlock)
                self.assertTrue(other(drawing.mutexChangeTryLock))
                other(drawing.mutexChangeUnlock)
                self.assertEqual(count(drawing.currentCell), 3)

    def test_locks_of_one_thread_end_one_by_one(self):
        def left():  # to others
            locks = (
                (drawing.mutexReadTryLock, drawing.mutexReadUnlock),
                (drawing.mutexChangeTryLock, drawing.mutexChangeUnlock),
            )
            return [take() and release() is None for take, release in locks]

        def call(name):
            pool.submit(getattr(drawing, f"mutex{name}")).result()

        shared, alone = [True, False], [False, False]
        cases = (
            ("Read", "Read", shared, shared),
            ("Read", "Change", alone, shared),
            ("Change", "Read", alone, alone),
            ("Change", "Change", alone, alone),
        )
        with ThreadPoolExecutor(1) as pool:
            for window, case in itertools.product((window_with(1), mwcore.schematic()), cases):
                drawing, (outer, inner, both, first) = window.drawing, case
                with self.subTest(type(window).__name__ + outer + inner):
                    call(outer + "Lock")
                    call(inner + "Lock")
                    self.assertEqual(left(), both)
                    call(inner + "Unlock")
                    self.assertEqual(left(), first)
                    call(outer + "Unlock")
                    self.assertEqual(left(), [True, True])

    def test_a_lock_goes_with_its_design(self):
        with ThreadPoolExecutor(1) as pool:
            for _ in range(5):
                design = mwcore.layoutDesign()
                pool.submit(design.mutexChangeLock).result()
                del design
                design = mwcore.layoutDesign()  # may lie where that one was
                design.mutexChangeLock()
                call = pool.submit(design.currentCell.addBox, 0, 0, 5, 5, 1)
                time.sleep(0.05)
                self.assertFalse(call.done())
                design.mutexChangeUnlock()
                call.result()

    def test_a_forgotten_lock_keeps_no_window_open(self):
        with ThreadPoolExecutor(1) as pool:
            for window in (mwcore.project.newRazive(), mwcore.schematic()):
                closed = []
                window.destroyed.connect(lambda: closed.append(True))
                window.setAttribute(Qt.WidgetAttribute.WA_DeleteOnClose)
                window.show()
                pool.submit(window.drawing.mutexChangeLock).result()
                window.close()
                self.wait_for(lambda: closed)

    def test_no_thread_gives_back_the_lock_of_another_one(self):
        drawing = window_with(1).drawing
        with ThreadPoolExecutor(1) as pool:
            pool.submit(drawing.mutexChangeLock).result()
            drawing.mutexChangeUnlock()
            self.assertFalse(drawing.mutexReadTryLock())
            pool.submit(drawing.mutexChangeUnlock).result()
            self.assertTrue(drawing.mutexReadTryLock())
            drawing.mutexReadUnlock()

    def test_a_window_shows_what_a_thread_has_opened(self):
        window_with(1).drawing.saveFile(self.file + "gds")
        window = mwcore.project.newRazive()
        window.show()
        QTest.qWait(300)
        painted = []
        window.drawing.painted.connect(lambda: painted.append(True))
        threading.Thread(target=window.drawing.openFile, args=(self.file + "gds",)).start()
        self.wait_for(lambda: painted)

    def test_a_window_shows_what_a_script_does_to_its_design(self):
        window = window_with(1)
        drawing = window.drawing
        window.show()
        drawing.prepareUndo()
        for call in (drawing.selectAll, drawing.deleteSelect, drawing.undo):
            QTest.qWait(300)  # for the pictures before
            painted = QSignalSpy(drawing.painted)
            call()
            self.assertTrue(painted.wait(), call.__name__)

    def test_a_design_can_go_before_what_its_tool_tells(self):
        def combine(design, tool):
            for step in tool.addLayerA, tool.addLayerB:
                step(1)
            tool.aMultiB()

        for _ in range(100):
            design = mwcore.layoutDesign()
            for i in range(20):
                design.currentCell.addBox(i * 10, 0, 15, 5, 1)
            thread = threading.Thread(target=combine, args=(design, mwcore.booleanHandler(design)))
            del design
            thread.start()
            thread.join()
            application.processEvents()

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

    def test_cells_are_placed_as_they_are_when_the_call_has_the_design(self):
        design = mwcore.layoutDesign()
        a, b, gone = (design.addCell().thisCell for _ in range(3))
        design.mutexChangeLock()
        with ThreadPoolExecutor() as threads:
            pairs = (a, b), (b, a), (a, gone)
            inside, back, missing = (threads.submit(cell.addCellref, placed, QPoint()) for cell, placed in pairs)
            compared = threads.submit(a.identical, gone)
            time.sleep(0.1)  # they look at the cells, and wait
            design.setCell(gone)
            design.deleteCurrentCell()
            design.mutexChangeUnlock()
        self.assertEqual({type(inside.exception()), type(back.exception())}, {type(None), ValueError})
        self.assertIsNotNone(missing.exception())
        self.assertIsInstance(compared.exception(), RuntimeError)

    def test_each_thread_gets_its_own_shape(self):
        cell = (design := mwcore.layoutDesign()).currentCell

        def draw(x):
            wrong = 0
            for _ in range(3000):
                try:
                    wrong += cell.addBox(x, 0, 5, 5, 1).getPoints().point(0).x() != x
                except RuntimeError:  # the other one has deleted it
                    pass
                cell.selectAll()
                cell.deleteSelect()
            return wrong

        with ThreadPoolExecutor() as threads:
            self.assertEqual(list(threads.map(draw, (10, 20))), [0, 0])

    def test_what_a_call_is_given_stands_still(self):
        """Whichever design it belongs to. What has gone by then can't be used."""
        drawing, target, own = window_with(5).drawing, mwcore.layoutDesign(), mwcore.layoutDesign()
        shown, gone = drawing.currentCell, drawing.addCell().thisCell
        calls = {
            type(None): [
                lambda: own.currentCell.compare(shown),
                lambda: own.separateLayer(target, 1),
                lambda: mwcore.layers.hideCurrentUnusedLayers(drawing),
            ],
            RuntimeError: [lambda: own.currentCell.identical(gone), lambda: shown.group(gone)],
        }
        for design in drawing, target:
            design.mutexChangeLock()
        with ThreadPoolExecutor() as threads:
            answers = [(kind, threads.submit(call)) for kind, some in calls.items() for call in some]
            time.sleep(0.1)
            self.assertFalse(any(answer.done() for _, answer in answers))
            drawing.setCell(gone)
            drawing.deleteCurrentCell()
            for design in drawing, target:
                design.mutexChangeUnlock()
            self.assertEqual([type(answer.exception()) for _, answer in answers], [kind for kind, _ in answers])


if __name__ == "__main__":
    unittest.main()
