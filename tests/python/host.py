"""The host that runs the Python text and files of the windows."""

import os
import signal
import subprocess
import sys
import tempfile
import threading
import time
import unittest
import warnings

import mwcore
from PyQt6.QtCore import QTimer
from PyQt6.QtWidgets import QApplication

sys.path.append(os.path.join(os.path.dirname(__file__), "../../host"))
from main import Host
from terminal import Terminal
from watch import Watch

application = QApplication([])
application.setProperty("showsReports", True)


def nodes(cell):
    node = cell.firstElement
    while node:
        yield node
        node = node.nextElement


class Scripts(unittest.TestCase):
    def setUp(self):
        self.host, self.window = Host(application), mwcore.project.newRazive()
        self.host.connect_windows()
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = folder.name
        self.names = self.host.scripts[os.path.join(self.folder, "script.py")]

    def run_file(self, text):
        name = self.write("script.py", text)
        self.code = self.window.executeMacro(name)
        application.processEvents()
        return name

    def write(self, name, text):
        path = os.path.join(self.folder, name)
        os.makedirs(os.path.dirname(path), exist_ok=True)
        with open(path, "w") as file:
            file.write(text)
        return path

    def report(self):
        """The text of the newest report, which is closed."""
        application.processEvents()
        for window in QApplication.topLevelWidgets():
            if isinstance(window, mwcore.textEdit) and window.countFiles():
                window.setFile(window.countFiles() - 1)
                text = window.drawing.text()
                window.closeFile()
                return text
        return ""

    def test_one_undo_takes_back_a_run(self):
        drawing = self.window.drawing
        top, part = drawing.currentCell, drawing.addCell().thisCell
        part.addBox(0, 0, 9, 9, 1)
        drawing.prepareUndo()
        top.addBox(0, 0, 5, 5, 1)  # the user's
        layers = lambda: [[n.thisElement.layerNum for n in nodes(c)] for c in (top, part)]
        move = "for c in cells: c.swapLayer(1, 3)"
        for step in ("", "drawing.prepareUndo()", "top.selectAll()"):
            with self.subTest(step):
                self.names.update(top=top, cells=[top, part])
                self.run_file(f"{step}\n{move}")
                self.assertEqual(layers(), [[3], [3]])
                drawing.undo()
                self.assertEqual(layers(), [[1], [1]])
        drawing.undo()
        self.assertEqual(layers(), [[], [1]])

    def test_undo_leaves_no_half_of_a_run(self):
        drawing = self.window.drawing
        top, part = drawing.currentCell, drawing.addCell().thisCell
        edit = "for c in cells: c.addBox(0, 0, 5, 5, 1)\n"
        command = "drawing.selectAll()\nrazive.toPolygon()\n"
        for text, states in (("top.swapLayer(7, 8)\ndrawing.prepareUndo()", []),
                             (edit + "drawing.undo()\n" + edit, [[1, 0]]),
                             (edit + command + edit, [[1, 0]]),
                             ("for c in part, top:\n  drawing.setCell(c)\n  c.addBox(0, 0, 5, 5, 1)\n  drawing.selectAll()\n"
                              "  drawing.groupSimple()", [[1, 0]])):
            with self.subTest(text):
                drawing.prepareUndo()
                top.addBox(0, 0, 9, 9, 1)  # the user's
                self.names.update(top=top, part=part, cells=[top, part])
                self.run_file(text)
                for state in [*states, [0, 0]]:
                    drawing.undo()
                    self.assertEqual([len(list(nodes(c))) for c in (top, part)], state)
                self.assertFalse(drawing.existCellname("grouped_1"))

    def test_the_last_script_ends_without_the_program(self):
        for end, reported in (("3", "SystemExit: 3"), ("'no cells'", "no cells"), ("0", ""), ("", "")):
            self.run_file(f"import sys\nsys.exit({end})")
            self.assertEqual((self.report().strip(), self.code), (reported, int(bool(reported))))
        QTimer.singleShot(0, lambda: self.run_file("import sys\nsys.exit()"))
        QTimer.singleShot(0, lambda: sys.exit("the timer of a script"))
        QTimer.singleShot(300, lambda: application.exit(7))
        self.assertEqual(self.host.exec(), 7)  # from now on reports only go to the terminal

    def test_the_watcher_ends_with_its_script(self):
        self.run_file("import threading\nwatchers = [t for t in threading.enumerate() if hasattr(t, 'patience')]")
        self.assertEqual([watcher.ended.is_set() for watcher in self.host.names["watchers"]], [True])

    def test_a_file_knows_its_place(self):
        self.write("beside.py", "answer = 42")
        paths = list(sys.path)
        name = self.run_file("import beside\nfound = beside.answer, __file__")
        self.assertEqual(self.host.names["found"], (42, name))
        self.assertEqual(sys.path, paths)
        inner = self.write("inner.py", "inner = __file__")
        self.run_file(f"mwcore.project.newRazive().executeMacro('{inner}')\nfound = __file__")
        self.assertEqual((self.host.names["inner"], self.host.names["found"]), (inner, name))
        self.run_file("\n1 / 0")
        self.assertIn(f'File "{name}", line 2', self.report())
        self.assertEqual(self.code, 1)

    def test_each_project_has_its_own_modules_and_names(self):
        paths = list(sys.path)
        shows = "import sizes, parts.ring\nfound = sizes.GAP, parts.ring.R, 'left' in globals()\n"
        for folder, gap in ("A", 100), ("B", 200):
            self.write(f"{folder}/sizes.py", f"GAP = {gap}")
            self.write(f"{folder}/parts/ring.py", "import sizes\nR = sizes.GAP // 10")
            self.write(f"{folder}/show.py", shows)
            self.write(f"{folder}/leave.py", "left = 1\nimport sizes\n"
                       "def later():\n    from sizes import GAP\n    return GAP, sizes.GAP, __file__")
        call = lambda name: f"mwcore.project.newRazive().executeMacro('{self.folder}/{name}')\n"
        self.write("A/sweep.py", f"left = 1\nimport sizes\nsizes.GAP = 70\n{call('A/show.py')}inner = found\n{call('B/show.py')}"
                                 "import sizes\nfound = inner, found, sizes.GAP")

        def run(name):
            self.assertEqual(self.window.executeMacro(os.path.join(self.folder, name)), 0)
            return self.host.names.get("found")

        run("A/leave.py")
        later = self.host.names["later"]
        self.assertEqual(run("A/show.py"), (100, 10, False))
        self.write("A/sizes.py", "GAP = 1500")
        self.assertEqual([run("A/show.py"), run("B/show.py")], [(1500, 150, False), (200, 20, False)])
        self.assertEqual(run("A/sweep.py"), ((70, 7, True), (200, 20, True), 70))
        self.assertEqual(run("A/show.py"), (1500, 150, False))
        self.assertEqual(later(), (100, 100, os.path.join(self.folder, "A/leave.py")))
        self.assertEqual(run("A/show.py"), (1500, 150, False))
        self.assertEqual(sys.path, paths)

    def test_the_status_line_tells_what_a_macro_lacks(self):
        self.window.show()
        self.assertEqual(self.window.executeMacro(self.write("plain.razive", "int main(){}")), 1)
        application.processEvents()
        self.assertIn("#!/usr/bin/razive", self.window.statusBar().currentMessage())
        self.window.close()

    def test_a_script_has_the_window_that_it_was_started_from(self):
        inner = self.write("inner.py", "inside = razive")
        self.run_file(f"other = mwcore.project.newRazive()\nother.executeMacro('{inner}')\nfound = razive, drawing, schematic")
        names = self.host.names
        self.assertIs(names["inside"], names["other"])
        self.assertEqual(names["found"], (self.window, self.window.drawing, None))

    def test_a_lock_ends_with_the_script(self):
        for end in ("", "1 / 0"):
            self.run_file("drawing.mutexChangeLock()\n" + end)
            self.report()
            self.assertTrue(self.window.drawing.mutexChangeTryLock())
            self.window.drawing.mutexChangeUnlock()

    def test_errors_after_the_run_are_reported_once(self):
        for place in sys, threading:
            self.addCleanup(setattr, place, "excepthook", place.excepthook)
        self.host.catch_errors()
        for start, times in (("thread = threading.Thread(target=fail)\nthread.start()\nthread.join()", 1),
                             ("timer = QTimer(timeout=fail)\ntimer.start(1)", 5)):
            self.run_file("import threading\nfrom PyQt6.QtCore import QTimer\n"
                          f"failed = []\ndef fail():\n    failed.append(1)\n    1 / 0\n{start}")
            while len(self.host.names["failed"]) < times:
                application.processEvents()
            self.host.names.pop("timer", None)
            self.assertIn("in fail", self.report())
            self.assertEqual(self.report(), "")

    def test_a_script_hears_what_a_call_warns_of(self):
        self.addCleanup(setattr, warnings, "showwarning", warnings.showwarning)
        for place in sys, threading:
            self.addCleanup(setattr, place, "excepthook", place.excepthook)
        self.host.catch_errors()
        for _ in range(2):
            self.run_file("for i in range(9):\n    drawing.currentCell.addPolygon([], 1)\n"
                          "    drawing.currentCell.addPolygon(drawing.currentCell.addBox(0, 0, 9, 9, 1).getPoints(), 2)")
            self.assertIn("no area", self.report())
            self.assertEqual(self.report(), "")

    def test_an_endless_script_can_be_ended(self):
        def interrupt():
            time.sleep(0.2)
            os.kill(os.getpid(), signal.SIGINT)

        before = signal.getsignal(signal.SIGINT)
        for wanted_by in ("terminal", "question"):
            with self.subTest(wanted_by):
                if wanted_by == "terminal":
                    threading.Thread(target=interrupt).start()
                else:
                    self.addCleanup(setattr, Watch, "patience", Watch.patience)
                    self.addCleanup(setattr, Watch, "user_wants_the_end", Watch.user_wants_the_end)
                    Watch.patience, Watch.user_wants_the_end = 0.1, lambda watch: True
                self.run_file("while True: pass")
                self.assertIs(signal.getsignal(signal.SIGINT), before)
                self.assertEqual(self.window.statusBar().currentMessage(), "Aborted.")
                self.window.statusBar().clearMessage()

    def test_the_terminal_asks_about_what_is_unsaved(self):
        for number in (signal.SIGINT, signal.SIGHUP):
            self.addCleanup(signal.signal, number, signal.getsignal(number))
        self.addCleanup(signal.set_wakeup_fd, -1)
        Terminal(application)
        self.window.show()
        self.window.drawing.setModifyChanged()

        def cancel():
            if dialog := QApplication.activeModalWidget():
                asked.append(number)
                dialog.reject()
                QTimer.singleShot(0, application.exit)

        answer = QTimer()
        answer.timeout.connect(cancel)
        answer.start(20)
        asked = []
        for number in (signal.SIGINT, signal.SIGHUP, signal.SIGINT):
            with self.subTest(number):
                QTimer.singleShot(0, lambda: os.kill(os.getpid(), number))
                application.exec()
                self.assertTrue(self.window.isVisible())
        self.assertEqual(asked, [signal.SIGINT, signal.SIGHUP, signal.SIGINT])
        self.window.drawing.setModifySaved()
        self.window.close()

    def test_a_second_interrupt_ends_a_program_that_hangs(self):
        hangs = """from PyQt6.QtCore import QCoreApplication, QThread
from terminal import Terminal
application = QCoreApplication([])
Terminal(application)
print("ready", flush=True)
QThread.sleep(10**9)"""
        host = os.path.dirname(sys.modules[Host.__module__].__file__)
        program = subprocess.Popen([sys.executable, "-c", hangs], cwd=host, stdout=subprocess.PIPE)
        self.addCleanup(program.stdout.close)
        self.assertEqual(program.stdout.readline(), b"ready\n")
        interrupts = 0
        while program.poll() is None:
            program.send_signal(signal.SIGINT)
            interrupts += 1
            time.sleep(0.1)
        self.assertGreater(interrupts, 1)

    def test_scripts_print_when_the_terminal_has_gone(self):
        stays = """import time
from PyQt6.QtWidgets import QApplication
from terminal import Terminal
application = QApplication([])
terminal = Terminal(application)
print("ready", flush=True)
while not terminal.is_closing:
    time.sleep(0.01)
print("still here", flush=True)"""
        host = os.path.dirname(sys.modules[Host.__module__].__file__)
        screen, end = os.openpty()
        program = subprocess.Popen([sys.executable, "-c", stays], cwd=host, stdout=end)
        os.close(end)
        said = b""
        while not said.endswith(b"\n"):  # until then, the program is still writing
            said += os.read(screen, 99)
        os.close(screen)
        program.send_signal(signal.SIGHUP)
        self.assertEqual(program.wait(), 0)


if __name__ == "__main__":
    unittest.main()
