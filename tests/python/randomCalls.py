"""Whatever a script calls with whatever arguments: the program neither crashes nor stands still.

    randomCalls.py [SEED [COUNT]]      the last line of calls.txt, which it names, is the call that did
"""

import contextlib
import faulthandler
import os
import random
import re
import signal
import sys
import tempfile
import threading
import time
import warnings

SEED, COUNT = (list(map(int, sys.argv[1:])) + [66, 1500][len(sys.argv) - 1 :])[:2]
FOLDER = tempfile.TemporaryDirectory()
os.environ["XDG_CONFIG_HOME"] = FOLDER.name  # settings change as well
os.chdir(FOLDER.name)

import mwcore
from PyQt6.QtCore import QPoint, QRect, Qt, QTimer
from PyQt6.QtGui import QColor, QPixmap
from PyQt6.QtWidgets import QApplication

NUMBERS = [0, 1, -1, 2, 3, 5, 10, 100, 1023, 1024, 65536, 2**31 - 1, -(2**31)]
TEXTS = ["", "a", "TOP", "x.gds", "x.oas", "x.cif", "x.svg", "spice", "A+B", "/nowhere/x", 'ä%1\n"', "a" * 3000]
FOREIGN = [None, 3, "x", [], object(), 1.5, b"x", 10**30, QPoint(), {}]
CLASSES = [c for c in vars(mwcore).values() if isinstance(c, type) and c is not mwcore.process]
TOOLS = "drawing booleanTool barcodeTool backgroundTool extractionTool netlistTool drcTool view3dTool".split()
VALUES = "sheet sheetList netList strans layerTranslator string stringList".split()

chance = random.Random(SEED)
known = {}  # objects by the name of their class


def keep(*objects):
    for o in filter(None, objects):
        some = known.setdefault(type(o).__name__, [])
        some.append(o)
        del some[:-12]


def number():
    return chance.choice(NUMBERS) if chance.random() < 0.4 else chance.randrange(-2000, 5000)


def point():
    return QPoint(number(), number())


def points():
    corners = [point() for _ in range(chance.randrange(7))]
    return corners + corners[: chance.randrange(2)]


MAKERS = {
    "int": number,
    "float": lambda: chance.choice([0.0, 1.0, -1.0, 45.0, 1e-9, 1e300, float("inf"), float("nan"), float(number())]),
    "bool": lambda: chance.random() < 0.5,
    "str": lambda: chance.choice(TEXTS),
    "QPoint": point,
    "QRect": lambda: QRect(point(), point()),
    "QColor": lambda: QColor(chance.randrange(256), 0, 0),
    "QPixmap": lambda: QPixmap(9, 9) if QApplication.instance() else None,
    "ToolBarArea": lambda: Qt.ToolBarArea.TopToolBarArea,
}


def value(kind):
    if chance.random() < 0.04:
        return chance.choice(FOREIGN)
    if "pointArray" in kind:
        return points()
    name = re.findall(r"\w+", kind)[-1]
    return MAKERS[name]() if name in MAKERS else chance.choice(known.get(name, [None]))


def arguments(call):
    """As one of its signatures wants them."""
    signatures = re.findall(r"^\w+\((.*)\)(?: ->.*)?$", call.__doc__ or "", re.MULTILINE)
    parameters = re.findall(r"\w+: ([^,\[=]+(?:\[.*?\])*)", chance.choice(signatures or [""]))
    return [value(kind) for kind in parameters]


def make_objects():
    design = mwcore.layoutDesign()
    cell, part = design.currentCell, design.addCell().thisCell
    part.cellName = "PART"
    keep(design, cell, part, cell.addCellref(part, point()), mwcore.booleanHandler(design), mwcore.designRules(design))
    keep(*(cell.addBox(100 * i, 0, 50, 50, i) for i in range(5)), cell.addPath([QPoint(0, 0), QPoint(50, 0)], 1, 10))
    keep(*(getattr(mwcore, name)() for name in VALUES))
    keep(mwcore.layers.number(1), mwcore.components.newComponent("new", ""))
    if QApplication.instance() and "textEdit" not in known:
        windows = mwcore.project.newRazive(), mwcore.project.newSchematic(), mwcore.razive(), mwcore.textEdit()
        keep(*windows, windows[1].drawing, windows[3].drawing, *(getattr(windows[0], tool) for tool in TOOLS))


def call_anything(log):
    owner = chance.choice(CLASSES)
    name = chance.choice([n for n in vars(owner) if not n.startswith("__")] or ["__doc__"])
    target = chance.choice(known.get(owner.__name__, [owner]))
    with contextlib.suppress(Exception, KeyboardInterrupt):  # which is the right answer to most of it
        member = getattr(target, name)
        given = arguments(member) if callable(member) else [value(type(member).__name__)]
        print(f"{owner.__name__}.{name} {given!r:.500}".replace("\n", " "), file=log, flush=True)
        if callable(member):
            keep(member(*given))
        elif target is not owner or owner in (mwcore.setup, mwcore.project):
            setattr(target, name, given[0])


def end_dialog():
    if dialog := QApplication.activeModalWidget() or QApplication.activePopupWidget():
        dialog.close()


def press_ctrl_c():
    """Calls may take long, but not for an impatient user."""
    while True:
        time.sleep(5)
        signal.raise_signal(signal.SIGINT)


def main():
    log = open(os.path.join(tempfile.gettempdir(), f"calls.{os.getpid()}.txt"), "w")
    print(log.name, flush=True)
    faulthandler.enable()
    warnings.simplefilter("ignore")
    signal.signal(signal.SIGINT, lambda *_: None)
    threading.Thread(target=press_ctrl_c, daemon=True).start()
    for application in (None, QApplication):
        if application:
            application = application([])
            user = QTimer(timeout=end_dialog)
            user.start(20)
        for i in range(COUNT):
            if i % 500 == 0:
                make_objects()
            mwcore.setup.circularDefault = 5  # or arcs get points by the million
            call_anything(log)
            if application:
                application.processEvents()
    os.remove(log.name)


if __name__ == "__main__":
    main()
