"""Each design has its own layers, whatever else the script or its other threads have opened."""

import os
import tempfile
from concurrent.futures import ThreadPoolExecutor

import mwcore
from PyQt6.QtCore import QEvent, QPoint, QPointF, Qt
from PyQt6.QtGui import QMouseEvent
from PyQt6.QtWidgets import QApplication, QWidget

table = mwcore.layers
folder = tempfile.TemporaryDirectory()


def path(name):
    return os.path.join(folder.name, name)


def read(name):
    design = mwcore.layoutDesign()
    assert design.openFile(path(name))
    return design


def saved(design):
    """What formats that tell layers by name, and colours, make of it."""
    texts = []
    for name in "a.cif", "a.dxf", "a.svg":
        with tempfile.TemporaryDirectory() as place:
            assert design.saveFile(os.path.join(place, name))
            with open(os.path.join(place, name)) as file:
                texts.append(file.read())
    return texts


mwcore.setup.gdsMapLayer = mwcore.setup.gdsAutoMapDatatypes = False
plain = mwcore.layoutDesign()
for layer in 1, 2, 3:
    plain.currentCell.addBox(0, 0, 100, 100 * layer, layer)
assert plain.saveFile(path("plain.gds"))
for name in "MET", "POLY", "VIA":
    with open(path(name + ".cif"), "w") as file:
        file.write(f"DS 1 1 1;\n9 top;\nL {name};\nB 100 200 50 100;\nL {name}2;\nB 100 300 50 100;\nDF;\nC 1;\nE\n")
files = ["plain.gds", "MET.cif", "POLY.cif", "VIA.cif"]
number = table.number(1).name

alone = {}
for name in files:
    design = read(name)
    alone[name] = saved(design)
    if name != "plain.gds":
        assert table.findLayer(name[:-4]) > 0 and name[:-4] in alone[name][0]
        assert table.findLayer("MET") == -1 or name == "MET.cif"
assert read("plain.gds") and table.number(1).name == number
assert saved(read("plain.gds")) == alone["plain.gds"]

opened = {name: read(name) for name in files}
for name in reversed(files):
    assert saved(opened[name]) == alone[name], name


def convert(name):
    for _ in range(10):
        design = read(name)
        assert name == "plain.gds" or design.useLayer(table.findLayer(name[:-4]))
        assert saved(design) == alone[name], name
        for _ in range(500):
            table.number(900).setColor(1, 2, 3)


with ThreadPoolExecutor(4) as pool:
    list(pool.map(convert, files))

# What the script itself has set is there for all of them.
table.number(1).name = "own"
for name in files:
    assert "own" in saved(read(name))[1] or name != "plain.gds"
    assert table.number(1).name == "own"

# Windows have two technologies at once: in "metals", a via lies between layers 3 and 5, in "cut" below 5.
application = QApplication([])
cross = mwcore.layoutDesign()
for layer, box, label, place in (3, (0, 0, 900, 200), "x", (100, 100)), (5, (400, -400, 200, 900), "y", (500, 400)):
    cross.currentCell.addBox(*box, layer)
    cross.currentCell.addText(layer, QPoint(*place), label)
for name, roles in ("metals", {3: 2, 4: 1, 5: 2}), ("cut", {3: 1, 5: 2}):
    assert cross.saveFile(path(name + ".gds.gz"))
    with open(path(name + ".bundle.razive"), "w") as file:
        file.write("#!/usr/bin/razive\n#name=\n#help=\n\nint main(){\nlayers::technologyLayerRemoveAll();\n")
        for level, (layer, role) in enumerate(roles.items()):
            file.write(f'layers::num[{layer}].name="{name}{layer}";\nlayers::technologyLayerAdd({layer},{role});\n')
            file.write(f"layers::technologyLayerSetParameter({layer},0,{level});\n")
        file.write(f'razive->drawing->openFile("{name}.gds.gz");\n}}\n')

windows = {name: mwcore.project.newRazive() for name in ("metals", "cut")}
for name, window in windows.items():
    window.open(path(name + ".bundle.razive"))
    assert table.number(3).name == name + "3", "a script goes on with the layers that it has opened last"
nets = {}
for name, window in windows.items():
    window.netlistTool.buildConnect()
    nets[name] = window.netlistTool.getExtractedNetList(window.drawing.currentCell.cellName).getNodes()
assert nets["metals"] == ["x", "y"] and len(nets["cut"]) == 1, nets
third = table.number(3)
windows.pop("cut").close()
application.sendPostedEvents(None, QEvent.Type.DeferredDelete.value)
assert third.name not in ("metals3", "cut3"), "its table has gone with the window"
third.name = "own"
assert table.number(3).name == "own"
assert mwcore.project.newRazive() and third.name == "own"

# A thread that has opened nothing goes by the script that has started it.
def in_thread(work):
    with ThreadPoolExecutor(1) as pool:
        return pool.submit(work).result()


metal = read("MET.cif")
assert in_thread(lambda: table.findLayer("MET")) == table.findLayer("MET") > 0

# While a script runs, the user finds the layers of the window in which he works, and the script those of its own.
windows["cut"] = mwcore.project.newRazive()
for name, window in windows.items():
    window.executePython.connect(lambda text: exec(text, globals()))
    window.open(path(name + ".bundle.razive"))


def hide_third(window):
    buttons = [w for w in window.findChildren(QWidget) if w.metaObject().className() == "layerbutton"]
    for kind in QEvent.Type.MouseButtonPress, QEvent.Type.MouseButtonRelease:
        place, button = QPointF(9, 9), Qt.MouseButton.MiddleButton
        application.sendEvent(buttons[3], QMouseEvent(kind, place, place, button, button, Qt.KeyboardModifier.NoModifier))


with open(path("run.py"), "w") as file:
    file.write(
        "hide_third(windows['cut'])\nfound = third.name, third.visible, in_thread(lambda: table.findLayer('metals3'))\n"
        "windows['cut'].executeMacro(path('inner.py'))\nfound += third.name,\n"
    )
with open(path("inner.py"), "w") as file:
    file.write("inner = third.name, third.visible\n")
assert windows["metals"].executeMacro(path("run.py")) == 0
assert found == ("metals3", True, 3, "metals3"), found
assert inner == ("cut3", False), inner

# The tool of a window sets up that one's layers, whichever was opened last.
masks = [mwcore.project.newRazive() for _ in range(2)]
for window in masks:
    assert window.drawing.openFile(path("cut.gds.gz"))
tool = masks[0].netlistTool
tool.technologyLayerRemoveAll()
for layer, role in (3, 2), (4, 1), (5, 2):
    tool.technologyLayerAdd(layer, role)
    tool.technologyLayerSetParameter(layer, 0, layer)
tool.technologyLayerSetParameter(5, 1, 700)
assert tool.technologyLayerConductorSize(5) == 700
tool.buildConnect()
assert tool.getExtractedNetList(masks[0].drawing.currentCell.cellName).getNodes() == ["x", "y"]
assert windows["metals"].netlistTool.technologyLayerConductorSize(5) != 700, "a bundle keeps its own"
