"""Designs are read, changed and written without a window or an application object."""
import os
import tempfile

import mwcore

folder = tempfile.TemporaryDirectory()
gds, oasis = (os.path.join(folder.name, name) for name in ("a.gds", "a.oas"))

mwcore.setup.gdsMaxPoints = 300
design = mwcore.layoutDesign()
assert mwcore.setup.gdsMaxPoints == 300
inner = design.currentCell
inner.cellName = "inner"
inner.addBox(0, 0, 100, 50, 3)
top = design.addCell().thisCell
top.cellName = "top"
top.addCellref(inner, mwcore.point(1000, 0))
assert design.saveFile(gds) and not design.modified()

converted = mwcore.layoutDesign()
assert converted.openFile(gds)
converted.copyLayer(3, -1, 4)
assert converted.saveFile(oasis)

read = mwcore.layoutDesign()
assert read.openFile(oasis)
assert read.currentCell.cellName == "top"
assert read.currentCell.areaLayer(4) == 5000

read.currentCell.addBox(1050, 0, 100, 50, 5)
mwcore.booleanHandler(read).boolOnLayer(4, 5, 10, "A*B")
assert read.currentCell.areaLayer(10) == 2500
assert not read.openFile(os.path.join(folder.name, "missing.gds"))

for window in mwcore.project.newRazive, mwcore.project.newSchematic, mwcore.textDisplay:
    try:
        window()
        raise AssertionError("a window without an application object")
    except RuntimeError as error:
        assert "QApplication" in str(error)
