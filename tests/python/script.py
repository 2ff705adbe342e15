"""Whole scripts as a user starts them: they work without a display, say nothing that isn't theirs, and end cleanly."""

import os
import pathlib
import subprocess
import sys
import tempfile
import unittest

HEAD = """
import sys
import mwcore
from PyQt6.QtCore import QPoint
from PyQt6.QtWidgets import QApplication
application = QApplication(sys.argv)
window = mwcore.project.newRazive()
drawing = window.drawing
"""

MAKE = """
part = drawing.currentCell
part.cellName = "PART"
part.addBox(0, 0, 1000, 1000, 1)
drawing.newCell()
top = drawing.currentCell
top.cellName = "TOP"
top.addCellrefArray(part, QPoint(0, 0), QPoint(2000, 3000), 4, 5)
sys.exit(not drawing.saveFile(sys.argv[1]))
"""

WORK = """
assert drawing.openFile(sys.argv[1])
cells = drawing.firstCell
while cells:
    node, count = cells.thisCell.firstElement, 0
    while node:
        count += not node.thisElement.isCellref()
        node = node.nextElement
    print(cells.thisCell.cellName, count)
    cells = cells.nextCell
drawing.setCell(drawing.findTopCell())
top = drawing.currentCell
top.addBox(500, 500, 2000, 3000, 2)
window.booleanTool.boolOnLayer(1, 2, 3, "A*B", 1, 1)
common = top.firstElement.firstOnLayer(3)
corners = []
while common:
    corner = common.thisElement.minimum()
    corners.append((corner.x(), corner.y()))
    common = common.nextOnLayer(3)
print(sorted(corners))
assert drawing.saveFile(sys.argv[2])
"""

SHOW = """
assert drawing.openFile(sys.argv[1])
print(drawing.findTopCell().cellName, drawing.useLayer(3))
"""

THREADS = """
import threading
import mwcore
from PyQt6.QtWidgets import QApplication
application = QApplication([])
made = []
threads = [threading.Thread(target=lambda: made.append(mwcore.project.newRazive())) for i in range(2)]
for thread in threads:
    thread.start()
while any(thread.is_alive() for thread in threads):
    application.processEvents()
print([window.thread() is application.thread() for window in made])
"""

FULL = """
import resource
import mwcore
design = mwcore.layoutDesign()
cell = design.currentCell
cell.addBox(0, 0, 20000, 20000, 1)
cell.selectAll()
taken = int(open("/proc/self/statm").read().split()[0]) * resource.getpagesize()
resource.setrlimit(resource.RLIMIT_AS, (taken + 600_000_000,) * 2)
points = mwcore.pointArray(20_000_000)
for call in lambda: cell.fractureTriangleSelect(3), lambda: points.chamfer(5, 0):
    try:
        call()
    except MemoryError:
        print(cell.firstElement.thisElement.isBox(), cell.firstElement.nextElement, len(points))
"""

ENDINGS = {
    "a window is open": "window.show(); application.processEvents()",
    "a file is being opened": "window.show(); window.open(sys.argv[1])",
    "the application goes first": "window.show(); del application",
    "parts outlive their window": "cell = drawing.currentCell; box = cell.addBox(0, 0, 1, 1, 1); window.close(); del window",
    "several windows": "windows = [mwcore.project.newRazive() for i in range(3)]; windows[1].close()",
    "windows and tools of the script": "own = mwcore.razive(); canvas = mwcore.drawingField(); tool = mwcore.booleanHandler(canvas)",
    "a cycle of objects": "own = mwcore.razive(); own.me = own; own.canvas = own.drawing; drawing.me = [drawing, own]",
    "a canvas that is gone before its tool": "canvas = mwcore.drawingField(); tool = mwcore.booleanHandler(canvas); del canvas; del tool",
}


class Scripts(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = pathlib.Path(folder.name)

    def run_script(self, text, *arguments, head=HEAD):
        environment = dict(os.environ, XDG_CONFIG_HOME=str(self.folder))
        result = subprocess.run([sys.executable, "-c", head + text, *map(str, arguments)],
                                env=environment, capture_output=True, text=True, timeout=100)
        self.assertEqual((result.returncode, result.stderr), (0, ""))
        return result.stdout

    def test_without_a_display_the_terminal_tells_what_failed(self):
        environment = dict(os.environ, XDG_CONFIG_HOME=str(self.folder))
        for head in "import mwcore\n", HEAD:
            result = subprocess.run([sys.executable, "-c", head + "mwcore.layoutDesign().openFile('/none/bad.gds')"],
                                    env=environment, capture_output=True, text=True, timeout=100)
            self.assertEqual(result.stderr.split("\n")[:2], ['"/none/bad.gds"', "File does not exist."])

    def test_what_can_t_run_says_so(self):
        for name, text in {"none.py": "", "plain.razive": "int main(){}",
                           "caller.razive": '#!/usr/bin/razive\nint main(){return 1+razive->executeMacro("none.py");}'}.items():
            (self.folder / name).write_text(text)
        environment = dict(os.environ, XDG_CONFIG_HOME=str(self.folder))
        for name, code, why in (("none.py", 1, "Python files"), ("plain.razive", 1, "#!/usr/bin/razive"),
                                ("missing.razive", 1, "There is no file"), ("caller.razive", 2, "Python files")):
            with self.subTest(name):
                call = HEAD + "print(window.executeMacro(sys.argv[1]))"
                result = subprocess.run([sys.executable, "-c", call, str(self.folder / name)],
                                        env=environment, capture_output=True, text=True, timeout=100)
                self.assertEqual(result.stdout, f"{code}\n")
                self.assertIn(why, result.stderr)

    def test_a_design_is_opened_changed_and_saved(self):
        gds, oasis = self.folder / "in.gds", self.folder / "out.oas"
        self.run_script(MAKE, gds)
        self.assertEqual(self.run_script(WORK, gds, oasis),
                         "TOP 1\nPART 1\n[(500, 500), (500, 3000), (2000, 500), (2000, 3000)]\n")
        self.assertEqual(self.run_script(SHOW, oasis), "TOP True\n")

    def test_scripts_end_cleanly(self):
        gds = self.folder / "in.gds"
        self.run_script(MAKE, gds)
        for name, text in ENDINGS.items():
            with self.subTest(name):
                self.assertEqual(self.run_script(text, gds), "")

    def test_what_a_script_has_written_is_in_its_file(self):
        """Also with the handler of messages that help(mwcore.layoutDesign) shows."""
        name = self.folder / "log"
        self.run_script("import threading, PyQt6.QtCore\nreports = threading.local()\n"
                        "PyQt6.QtCore.qInstallMessageHandler(lambda kind, context, text: setattr(reports, 'last', text))\n"
                        "log = open(sys.argv[1], 'w')\nlog.write('x')", name)
        self.assertEqual(name.read_text(), "x")

    def start_program(self, autostart, *files):
        settings = self.folder / "Halvorn"
        settings.mkdir(exist_ok=True)
        (settings / "razive.conf").write_text(f"[installation]\nautostartmacro={autostart}\n")
        host = pathlib.Path(__file__).parents[2] / "host/main.py"
        result = subprocess.run([sys.executable, host, *files], env=dict(os.environ, XDG_CONFIG_HOME=str(self.folder)),
                                capture_output=True, text=True, timeout=100)
        return result.returncode, result.stdout, result.stderr

    def test_a_python_file_runs_when_the_program_starts(self):
        """Also one that a macro calls."""
        script, macro = self.folder / "begin.py", self.folder / "begin.txt"
        script.write_text("from PyQt6.QtWidgets import QApplication\nprint(razive.isVisible(), flush=True)\n"
                          "razive.drawing.setModifySaved()\nQApplication.quit()")
        macro.write_text("#!/usr/bin/razive\n#name=begin\n#help=\n\nint main(){\n"
                         f"razive->executeMacro(\"{script}\",\"\");\n}}\n")
        for file in script, macro:
            self.assertEqual(self.start_program(file), (0, "True\n", ""))

    def test_the_file_of_a_start_opens_after_the_autostart_macro(self):
        script, macro, design = self.folder / "look.py", self.folder / "begin.txt", self.folder / "part.gds"
        self.run_script(MAKE, design)
        script.write_text("from PyQt6.QtCore import QTimer\nfrom PyQt6.QtWidgets import QApplication\n"
                          "def look():\n"
                          "    refused = 'Error' in razive.statusBar().toolTip()\n"
                          "    if refused or razive.windowTitle().endswith('part.gds'):\n"
                          "        clock.stop(); print(refused, flush=True); QApplication.quit()\n"
                          "clock = QTimer(); clock.timeout.connect(look); clock.start(10)")
        macro.write_text(f"#!/usr/bin/razive\nint main(){{\nrazive->executeMacro(\"{script}\",\"\");\n"
                         "int i;\nfor(i=0;i<300000;i++){}\n}\n")
        self.assertEqual(self.start_program(macro, design), (0, "False\n", ""))

    def test_results_beyond_the_memory_leave_everything_as_it_was(self):
        self.assertEqual(self.run_script(FULL, head=""), "True None 20000000\n" * 2)

    def test_windows_go_with_the_application(self):
        """Their threads use what it takes along."""
        gone = "del application\ntry: window.isVisible()\nexcept RuntimeError: print('gone')"
        self.assertEqual(self.run_script(gone), "gone\n")

    def test_threads_may_ask_for_the_first_windows(self):
        self.assertEqual(self.run_script(THREADS, head=""), "[True, True]\n")

    def test_the_application_may_be_there_first(self):
        first = ("import os\nos.environ['XDG_RUNTIME_DIR'] = os.environ['XDG_CONFIG_HOME']\n"  # else Qt has a word
                 "from PyQt6.QtWidgets import QApplication\napplication = QApplication([])\nimport mwcore\n")
        self.assertEqual(self.run_script("print(mwcore.project.newRazive().drawing.modified())", head=first), "False\n")


if __name__ == "__main__":
    unittest.main()
