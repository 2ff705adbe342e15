"""The windows of the program, as the host and scripts reach them."""

import contextlib
import os
import sys
import tempfile
import threading
import unittest

import mwcore
from PyQt6.QtCore import Q_ARG, QEvent, QMetaObject, QPoint, QTimer
from PyQt6.QtGui import QColor, QContextMenuEvent, QImage, QPixmap
from PyQt6.QtTest import QSignalSpy
from PyQt6.QtWidgets import QApplication, QWidget

sys.path.append(os.path.join(os.path.dirname(__file__), "../../host"))
from main import Host

application = QApplication([])
application.setProperty("showsReports", True)


class Window(unittest.TestCase):
    def test_a_new_window_is_known_by_its_class(self):
        window = mwcore.project.newRazive()
        self.assertIsInstance(window, mwcore.razive)
        self.assertIn(window, QApplication.topLevelWidgets())
        self.assertEqual(window.windowTitle(), "Maskwerk")
        window.filename = "chip.gds"
        window.guiUpdate()
        self.assertEqual(window.windowTitle(), os.path.abspath("chip.gds"))
        closed = []
        window.closed.connect(lambda: closed.append(True))
        self.assertTrue(window.close())
        application.sendPostedEvents(None, 0)
        application.processEvents()
        self.assertEqual(closed, [True])
        self.assertRaises(RuntimeError, lambda: window.drawing)

    def test_a_script_takes_part_in_its_own_window(self):
        class Window(mwcore.razive):
            def closeEvent(self, event):
                asked.append(self.filename)
                super().closeEvent(event)

        asked = []
        window = Window()
        window.filename = "chip.gds"
        canvas = window.drawing
        window.show()
        self.assertTrue(window.close())
        application.sendPostedEvents(None, QEvent.Type.DeferredDelete.value)
        self.assertEqual(asked, [os.path.abspath("chip.gds")])
        self.assertRaises(RuntimeError, canvas.selectAll)

    def test_a_canvas_leaves_the_context_menu_to_its_subclass(self):
        """No menu of the window opens, whatever that does."""
        for kind in mwcore.drawingField, mwcore.schematicDisplay:

            class Canvas(kind):
                def contextMenuEvent(self, event):
                    asked.append(self)
                    super().contextMenuEvent(event)

            asked, canvas = [], Canvas(None)
            event = QContextMenuEvent(QContextMenuEvent.Reason.Mouse, QPoint(5, 5), QPoint(5, 5))
            application.sendEvent(canvas, event)
            self.assertEqual((asked, event.isAccepted()), ([canvas], True))

    def test_tools_go_with_the_window_that_made_them(self):
        window, other = mwcore.razive(), mwcore.razive()
        tool, design = window.booleanTool, mwcore.drawingField()
        window.booleanTool, window.drawing = other.booleanTool, design
        del window
        self.assertRaises(RuntimeError, tool.setA)
        other.booleanTool.setA()
        design.selectAll()

    def test_a_window_gets_its_own_parts_back(self):
        """What a script puts in their place may end first."""
        window = mwcore.razive()
        drawing, tool = window.drawing, window.booleanTool
        window.drawing, window.booleanTool = mwcore.drawingField(), mwcore.booleanHandler(drawing)
        self.assertEqual((window.drawing, window.booleanTool), (drawing, tool))
        own, window.view3dTool = window.view3dTool, None
        self.assertIsNone(window.view3dTool)
        other = mwcore.razive()
        window.view3dTool = other.view3dTool
        del other
        self.assertIs(window.view3dTool, own)

    def test_tools_go_with_the_design_of_a_window(self):
        window = mwcore.razive()
        shapes, rules = mwcore.booleanHandler(window.drawing), mwcore.designRules(window.drawing)
        rules.noPathOnActiveLayer()
        del window
        for use in (shapes.aPlusB, rules.noPathOnActiveLayer, lambda: rules.error):
            self.assertRaises(RuntimeError, use)

    def test_a_selection_by_an_element_is_shown(self):
        window = mwcore.project.newRazive()
        window.show()
        shape = window.drawing.currentCell.addBox(0, 0, 1000, 500, 1)
        painted = QSignalSpy(window.drawing.painted)
        self.assertTrue(painted.wait(60000))
        for select in (lambda: setattr(shape, "select", True), shape.deselectAll, shape.selectAll):
            before = len(painted)
            select()
            self.assertTrue(len(painted) > before or painted.wait(60000))

    def test_a_recording_tells_once_that_it_lacks_what_scripts_do(self):
        window, told = mwcore.project.newRazive(), []
        drawing = window.drawing
        drawing.message.connect(told.append)
        for change in (drawing.groupSimple, lambda: drawing.currentCell.addBox(0, 0, 5, 5, 1)):
            told.clear()
            QMetaObject.invokeMethod(window, "startMacroRecording")
            drawing.selectAll()
            self.assertNotIn("This change is not recorded.", told)
            change()
            change()
            self.assertEqual(told.count("This change is not recorded."), 1)

    def test_models_are_built_and_kept_in_files(self):
        window = mwcore.razive()
        view = window.view3dTool
        window.drawing.currentCell.addBox(0, 0, 1000, 500, 1)
        with tempfile.TemporaryDirectory() as folder:
            file = os.path.join(folder, "model.dxf")
            view.export3d(file)
            view.import3d(file)  # from now on files hold the model
            view.blockToModel(1, 2, 0, 100)
            view.export3d(file)
            with open(file) as text:
                self.assertEqual(text.read().count("3DFACE"), 12)
        self.assertRaises(TypeError, view.topRoundedBlockToModel, 1, 2, 0, 100)

    def test_a_thread_gets_its_window_from_the_gui_thread(self):
        made = []
        thread = threading.Thread(target=lambda: made.append(mwcore.project.newRazive()))
        thread.start()
        while thread.is_alive():
            application.processEvents()
        self.assertIs(made[0].thread(), application.thread())

    def test_threads_show_and_close_windows(self):
        def both(work):
            threads = [threading.Thread(target=lambda w=w: results.append(work(w))) for w in windows]
            for thread in threads:
                thread.start()
            while any(thread.is_alive() for thread in threads):
                application.processEvents()
            application.processEvents()

        windows, results = [mwcore.project.newRazive(), mwcore.project.newSchematic()], []
        both(lambda window: window.show())
        self.assertTrue(all(window.isVisible() for window in windows))
        both(lambda window: window.close())
        self.assertEqual(results, [None, None, True, True])

    def test_a_saved_drawing_has_its_colours_again(self):
        def colours():
            found = map(mwcore.layers.number, map(mwcore.layers.findLayer, wanted))
            return {name: (layer.red(), layer.green(), layer.blue()) for name, layer in zip(wanted, found)}

        wanted = {"GOLD": (255, 255, 0), "METAL": (0, 0, 255)}
        table = "".join(f"0\nLAYER\n2\n{name}\n62\n{color}\n" for name, color in (("GOLD", 2), ("METAL", 5)))
        shapes = "".join(f"0\nCIRCLE\n8\n{name}\n10\n0\n20\n0\n40\n9\n" for name in wanted)
        self.enterContext(contextlib.chdir(self.enterContext(tempfile.TemporaryDirectory())))
        with open("customers.dxf", "w") as file:
            file.write(f"0\nSECTION\n2\nTABLES\n0\nTABLE\n2\nLAYER\n{table}0\nENDTAB\n0\nENDSEC\n"
                       f"0\nSECTION\n2\nENTITIES\n{shapes}0\nENDSEC\n0\nEOF\n")
        for shown in False, True:
            window = mwcore.project.newRazive()
            window.setVisible(shown)
            for saved in "my.dxf", "my.cif":
                for name in "customers.dxf", saved:
                    self.assertTrue(window.drawing.openFile(name))
                    self.assertEqual(colours(), wanted)
                    window.drawing.saveFile(saved)
            window.close()

    def test_a_script_finds_the_layers_of_the_file_that_it_opened(self):
        def number(opened, name):
            for _ in range(2):  # also when the windows have had their turn
                self.assertEqual(mwcore.layers.findLayer(name), layer := mwcore.layers.findLayer(name))
                self.assertTrue(opened.useLayer(layer), name)
                self.assertEqual(mwcore.layers.number(layer).name, name)
                application.processEvents()
            return layer

        folder = self.enterContext(tempfile.TemporaryDirectory())
        for name in "METAL", "GOLD":
            with open(os.path.join(folder, name + ".cif"), "w") as file:
                file.write(f"DS 1 1 1;\n9 top;\nL {name}X;\nB 100 200 50 100;\nL {name};\nB 100 300 50 100;\nDF;\nC 1;\nE\n")
        for shown in False, True:
            window, alone = mwcore.project.newRazive(), mwcore.layoutDesign()
            if shown:
                window.show()
                application.processEvents()
            window.drawing.openFile(os.path.join(folder, "METAL.cif"))
            rules = window.drcTool
            rules.minimumSize(20000, number(window.drawing, "METAL"))
            self.assertEqual(rules.error, 1)
            self.assertTrue(alone.openFile(os.path.join(folder, "GOLD.cif")))
            number(alone, "GOLD")
            rules.minimumSize(20000, mwcore.layers.findLayer("METAL"))
            self.assertEqual((rules.error, rules.result.count("not completed")), (1, 1))
            window.drawing.setModifySaved()  # else it asks
            window.open(os.path.join(folder, "METAL.cif"))
            number(window.drawing, "METAL")
            window.close()

    def test_a_window_that_nobody_sees_asks_nothing(self):
        for kind in mwcore.project.newRazive, mwcore.project.newSchematic, mwcore.textEdit:
            with self.subTest(kind):
                window, asked = kind(), []
                window.setText("changed") if kind is mwcore.textEdit else window.drawing.setModifyChanged()
                user = QTimer()
                user.timeout.connect(lambda: (dialog := QApplication.activeModalWidget()) and (asked.append(dialog.close())))
                user.start(20)
                self.assertTrue(window.close())
                self.assertEqual(asked, [])

    def test_a_closed_window_outlives_its_dialogs(self):
        editor, window, other = mwcore.textEdit(), mwcore.razive(), mwcore.razive()
        editor.close()
        editor.save()
        QTimer.singleShot(0, window.close)
        self.assertEqual(window.getText("", ""), "")

        def cancel():
            if dialog := QApplication.activeModalWidget():
                dialog.close()

        user = QTimer(timeout=cancel)
        user.start(200)
        QTimer.singleShot(0, other.close)
        self.assertFalse(other.saveAs())

    def test_an_assignment_waits_for_a_running_macro(self):
        window = mwcore.project.newRazive()
        cell = window.drawing.currentCell
        box = cell.addBox(0, 0, 5, 5, 1)
        with tempfile.NamedTemporaryFile("w", suffix=".razive") as macro:
            macro.write("#!/usr/bin/razive\n#name=\n#help=\n\nint main(){cell *c=razive->drawing->currentCell;"
                        "element *e=c->firstElement->thisElement; for (int i=0;i<30000;i++) c->minimum();"
                        'if (e->layerNum==1) c->cellName="undisturbed";}')
            macro.flush()
            QMetaObject.invokeMethod(window, "macroStart", Q_ARG(str, macro.name), Q_ARG(str, ""))  # as the menu does
            while cell.cellName != "undisturbed" and window.drawing.mutexReadTryLock():
                window.drawing.mutexReadUnlock()
            box.layerNum = 7
        self.assertEqual((cell.cellName, box.layerNum), ("undisturbed", 7))

    def test_a_macro_finds_its_files_and_leaves_those_of_scripts(self):
        """Relative names count from the macro's folder in the macro, and from where the program is everywhere else."""
        home = os.getcwd()
        with tempfile.TemporaryDirectory() as place, tempfile.TemporaryDirectory() as decks:
            self.addCleanup(os.chdir, home)
            os.chdir(place)
            os.mkdir(os.path.join(decks, "sub"))
            written = {
                "v.razive": 'razive->drawing->writeViewMacro("v.razive");',
                "l.gds": 'razive->drawing->saveFile("l.gds");',
                "d.txt": 'debug::saveTo("d.txt");',
                "p.txt": 'process::execute("touch","p.txt");',
                "f.txt": 'file f; f.filename="f.txt"; f.open(false); f.write("x"); f.close();',
                "r.list": 'razive->drcTool->saveViolationList("r.list");',
                "m.dxf": 'razive->drawing->selectAll(); razive->view3dTool->export3d("m.dxf");',
                "sub/i.txt": 'razive->executeMacro("sub/inner.razive");',
                "sub/s.txt": 'file g; g.setCurrentPath("sub"); g.filename="s.txt"; g.open(false); g.close();',
            }
            for name, statements in {
                "deck.razive": '#include "sub/values.inc"\nint main(){' + "".join(written.values()) + "return width;}",
                "sub/inner.razive": 'int main(){file f; f.filename="i.txt"; f.open(false);}',
                "sub/values.inc": '#include "more.inc"\n',
                "more.inc": "int width=7;",
            }.items():
                with open(os.path.join(decks, name), "w") as file:
                    file.write("#!/usr/bin/razive\n\n\n\n" * name.endswith("razive") + statements)

            names = [f"{i}.gds" for i in range(4)]
            for name in names + ["other.gds"]:
                design = mwcore.layoutDesign()
                design.currentCell.addBox(0, 0, 5, 5, 1)
                self.assertTrue(design.saveFile(name))
            missed = []

            def serve():
                design = mwcore.layoutDesign()
                while not missed and not done.is_set():
                    missed.extend([True] * (not design.openFile("other.gds") or not design.saveFile("other.gds")))

            done = threading.Event()
            self.addCleanup(done.set)
            thread = threading.Thread(target=serve)
            thread.start()
            window = mwcore.project.newRazive()
            for name in names:
                self.assertTrue(window.drawing.openFile(name))
                window.drawing.currentCell.addBox(9, 0, 5, 5, 1)
                window.executeMacro(os.path.join(decks, "deck.razive"))
                self.assertTrue(window.drawing.saveFile(name))
                saved = mwcore.layoutDesign()
                self.assertTrue(saved.openFile(name))
                self.assertIsNotNone(saved.currentCell.firstElement.nextElement)
            done.set()
            thread.join()
            self.assertEqual(missed, [])
            self.assertEqual(sorted(os.listdir()), sorted(names + ["other.gds"]))
            self.assertEqual([name for name in written if not os.path.exists(os.path.join(decks, name))], [])

    def test_undo_passes_over_what_a_script_did_since_the_last_edit(self):
        def barcode(window):
            window.drawing.point(0, 0)
            window.drawing.point(900000, 300000)
            window.barcodeTool.addBarcode("A1")

        def trace(window):
            picture = QImage(40, 40, QImage.Format.Format_RGB32)
            picture.fill(QColor("white"))
            for x in range(10, 30):
                for y in range(10, 30):
                    picture.setPixelColor(x, y, QColor("black"))
            with tempfile.TemporaryDirectory() as folder:
                file = os.path.join(folder, "a.png")
                picture.save(file)
                window.backgroundTool.addBackground(file)
            window.backgroundTool.setShapeColor(0, 0, 0)
            window.backgroundTool.vectorizePixel(0)

        def draw_sheet(window):
            schematic = mwcore.project.newSchematic()
            schematic.drawing.currentSheet.addText(QPoint(0, 0), QColor("red"), "note")
            schematic.toRazive(window)

        def shapes(window):
            node, found = window.drawing.currentCell.firstElement, []
            while node:
                e = node.thisElement
                found.append((e.isBox(), e.isCellref(), e.layerNum, [(p.x(), p.y()) for p in e.getPoints()]))
                node = node.nextElement
            return found

        for call in (mwcore.razive.group, barcode, trace, draw_sheet):
            with self.subTest(call=call):
                window = mwcore.project.newRazive()
                for i in range(3):
                    window.drawing.currentCell.addBox(100 * i, 0, 50, 50, 1)
                window.drawing.currentCell.firstElement.thisElement.select = True
                before = shapes(window)
                QMetaObject.invokeMethod(window, "toPolygon")
                edited = shapes(window)
                QMetaObject.invokeMethod(window, "selectAll")
                call(window)
                self.assertNotIn(shapes(window), (before, edited))
                QMetaObject.invokeMethod(window, "undo")
                self.assertEqual(shapes(window), before)

    def test_scripts_and_undo_share_a_cell(self):
        windows = [mwcore.project.newRazive() for _ in range(2)]
        cells = [window.drawing.currentCell for window in windows]

        def everywhere(command):
            for window in windows:
                QMetaObject.invokeMethod(window, command)

        def layers():
            found = []
            for cell in cells:
                node = cell.firstElement
                found.append([])
                while node:
                    found[-1].append((node.thisElement.isBox(), node.thisElement.layerNum))
                    node = node.nextElement
            return found

        for cell in cells:
            cell.addBox(0, 0, 50, 50, 1)
        everywhere("selectAll")
        everywhere("toPolygon")
        cells[0].firstElement.thisElement.select = False
        cells[1].firstElement.thisElement.layerNum = 2
        edited = [[(False, 1)], [(False, 2)]]
        self.assertEqual(layers(), edited)
        everywhere("undo")
        self.assertEqual(layers(), [[(True, 1)], [(True, 1)]])
        everywhere("redo")
        self.assertEqual(layers(), edited)
        everywhere("undo")
        for window, cell in zip(windows, cells):
            self.assertIs(window.drawing.currentCell, cell)
            cell.addBox(0, 0, 9, 9, 3)
        self.assertEqual(layers(), [[(True, 3), (True, 1)]] * 2)

    def test_commands_in_large_cells_see_what_a_script_selects(self):
        window = mwcore.project.newRazive()
        drawing = window.drawing
        for i in range(9000):
            drawing.currentCell.addBox(100 * i, 0, 50, 50, 1)
        first = drawing.currentCell.firstElement
        for locks in (False, True, True):
            QMetaObject.invokeMethod(window, "deselectAll")  # it finds out what rests
            box = first.nextElement.thisElement
            if locks:
                drawing.mutexReadLock()
            box.select = True
            if locks:
                drawing.mutexReadUnlock()
            QMetaObject.invokeMethod(window, "deleteSelect")
            self.assertRaises(RuntimeError, box.minimum)

    def test_undo_takes_back_what_a_script_does_to_every_cell(self):
        window = mwcore.project.newRazive()
        cells = [window.drawing.currentCell, window.drawing.addCell().thisCell]
        for cell in cells:
            cell.addBox(0, 0, 50, 50, 1)
        QMetaObject.invokeMethod(window, "selectAll")
        QMetaObject.invokeMethod(window, "toPolygon")
        window.drawing.deleteLayer(1)
        self.assertEqual([cell.firstElement for cell in cells], [None, None])
        QMetaObject.invokeMethod(window, "undo")
        self.assertEqual([cell.firstElement.thisElement.isBox() for cell in cells], [True, True])

    def test_the_interface_of_new_windows_is_the_host_s_choice(self):
        mwcore.project.defaultGui = False
        bare = mwcore.project.newRazive()
        mwcore.project.defaultGui = True
        self.assertIsNone(bare.toolBarLast())
        bare.guiSetupBasic()
        self.assertIsNotNone(bare.toolBarLast())

    def test_a_script_that_fails_opens_a_report(self):
        host, window = Host(application), mwcore.project.newRazive()
        host.connect_windows()
        window.executePython.emit("def half(x):\n    return x / 0\nhalf(1)")
        application.processEvents()
        self.assertIn("ZeroDivisionError: division by zero", [w.windowTitle() for w in QApplication.topLevelWidgets()])

    def test_threads_build_windows(self):
        def build():
            for setup in (window.guiSetupBasic, window.addCommandLineDock, window.netlistTool.initDock, sheets.guiSetup):
                setup()
            menus.append(window.getMenu("Main/Mine"))

        window, sheets, menus = mwcore.razive(), mwcore.schematic(), []
        thread = threading.Thread(target=build)
        thread.start()
        while thread.is_alive():
            application.processEvents()
        self.assertIs(menus[0].thread(), application.thread())

    def test_events_are_no_none(self):
        widgets = mwcore.razive(), mwcore.schematic(), mwcore.textEdit(), mwcore.drawingField(), mwcore.schematicDisplay(None)
        for widget in widgets:
            handlers = [name for name in dir(QWidget) if name.endswith("Event") and name != "nativeEvent"]
            for name in handlers + ["event"]:
                with self.subTest(widget=widget, handler=name):
                    self.assertRaises(TypeError, getattr(widget, name), None)

    def test_wrong_calls(self):
        window, splash = mwcore.project.newRazive(), mwcore.splash(QPixmap(9, 9))
        splash.finish(None)
        self.assertIsNone(mwcore.project.getSchematic(None))
        for action, *arguments in (
            (splash.finish, QWidget()),
            (mwcore.splash, None),
            (mwcore.razive, 3),
            (mwcore.project.newRazive, 3),
            (window.setShortcut, None, "Ctrl+J"),
            (window.open, None),
            (setattr, window, "drawing", None),
            (setattr, window, "drawing", window),
            (setattr, mwcore.razive, "debug", "yes"),
        ):
            with self.subTest(action=action, arguments=arguments):
                self.assertRaises(TypeError, action, *arguments)


if __name__ == "__main__":
    unittest.main()
