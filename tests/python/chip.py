"""One script takes a small chip through the tools of a layout window: rules, devices, netlist, comparison, 3D, barcode."""

import os
import re
import tempfile
import unittest

import mwcore
from PyQt6.QtCore import QPoint
from PyQt6.QtGui import QColor, QImage
from PyQt6.QtWidgets import QApplication

application = QApplication([])

FILM, POLY, VIA, METAL, VIA2, PLATE, ACTIVE = 9, 10, 12, 13, 14, 15, 11

LIBRARY = f"""<Component nmos>
<Parameter>
<string W 10u>
<string L 1u>
</Parameter>
<Prefix M>
<Symbol>
<Port 16 32 d>
<Port -32 0 g>
<Port 16 -32 s>
</Symbol>
<Netlist spice>
$devicename $node(d) $node(g) $node(s) $node(s) nch W=$W L=$L
</Netlist>
<Extraction MOS-default>
<ExtractionParameter>
layerPoly={POLY}
layerActive={ACTIVE}
layerContact={VIA}
ports=s,d,g
</ExtractionParameter>
<ExtractionDeviceParameter>
W=$widthEng
L=$lengthEng
</ExtractionDeviceParameter>
</Extraction>
</Component>
<Component film>
<Parameter>
<double R 1>
</Parameter>
<Prefix R>
<Symbol>
<Port 0 32 1>
<Port 0 -32 2>
</Symbol>
<Netlist spice>
$devicename $node(1) $node(2) $R
</Netlist>
<Extraction R-thinFilm>
<ExtractionParameter>
layerResistance={FILM}
layerContact={VIA}
rsquare=500
resolution=60
ports=1,2
</ExtractionParameter>
<ExtractionDeviceParameter>
R=$resEng
</ExtractionDeviceParameter>
</Extraction>
</Component>
<Component plates>
<Parameter>
<double C 1>
</Parameter>
<Prefix C>
<Symbol>
<Port 0 32 1>
<Port 0 -32 2>
</Symbol>
<Netlist spice>
$devicename $node(1) $node(2) $C
</Netlist>
<Extraction C-parallelPlate>
<ExtractionParameter>
layerA={METAL}
layerB={PLATE}
areaCap=1m
ports=1,2
</ExtractionParameter>
<ExtractionDeviceParameter>
C=$capEng
</ExtractionDeviceParameter>
</Extraction>
</Component>
"""

# An inverter: a transistor, a film to the supply, and plates at its output. Corners in micrometres.
SHAPES = {
    ACTIVE: [(0, 0, 10, 4)],
    POLY: [(4.5, -2, 5.5, 5), (4, -5, 6, -2)],
    FILM: [(20, 0, 22, 42)],
    VIA: [(1, 1, 2, 2), (8, 1, 9, 2), (4.5, -4.5, 5.5, -3.5), (20, 0, 22, 1), (20, 41, 22, 42)],
    METAL: [(-4, 0, 2.5, 3), (7.5, 0, 60, 3), (4, -5, 6, -3), (19, 40, 23, 43), (40, 2, 60, 30)],
    PLATE: [(42, 8, 70, 28)],
}
LABELS = {"gnd": (METAL, -3.5, 1), "out": (METAL, 30, 1), "in": (METAL, 5, -4.8), "vdd": (METAL, 19.5, 42.5),
          "ref": (PLATE, 69, 10)}


class Chip(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory()
        self.addCleanup(folder.cleanup)
        self.folder = folder.name
        self.window = mwcore.project.newRazive()
        self.top = self.window.drawing.currentCell
        self.top.cellName = "inverter"
        for layer, boxes in SHAPES.items():
            for x1, y1, x2, y2 in boxes:
                self.top.addBox(*(round(1000 * v) for v in (x1, y1, x2 - x1, y2 - y1)), layer)
        for name, (layer, x, y) in LABELS.items():
            self.top.addText(layer, QPoint(round(1000 * x), round(1000 * y)), name)
        tool = self.window.netlistTool
        tool.technologyLayerRemoveAll()
        for level, layer in enumerate([POLY, VIA, METAL, VIA2, PLATE]):
            tool.technologyLayerAdd(layer, 1 if level % 2 else 2)
            tool.technologyLayerSetParameter(layer, 0, level)

    def file(self, name):
        return os.path.join(self.folder, name)

    def test_the_layout_becomes_the_netlist_that_was_meant(self):
        with open(self.file("parts.mwk"), "w") as library:
            library.write(LIBRARY)
        mwcore.components.addLib(self.file("parts.mwk"))
        for part in ("nmos", "film", "plates"):
            self.window.extractionTool.extractComponent(part, "parts")
        tool = self.window.netlistTool
        tool.buildConnect()
        extracted = tool.getExtractedNetList("inverter")
        tool.saveNetlist(extracted, self.file("inverter.cir"), "spice")
        with open(self.file("inverter.cir")) as netlist:
            text = netlist.read()
        self.assertIn("M1 out in gnd gnd nch W=4u L=1u", text)
        r = re.search(r"R1 (\w+) (\w+) (\S+)", text)
        self.assertEqual({r[1], r[2]}, {"out", "vdd"}, text)
        self.assertAlmostEqual(float(r[3]) / 10000, 1, delta=0.03)
        c = re.search(r"C1 (\w+) (\w+) (\S+)", text)
        self.assertEqual({c[1], c[2]}, {"out", "ref"})

        # The same as a schematic.
        window = mwcore.project.getSchematic(self.window)
        sheet = window.drawing.currentSheet
        sheet.sheetName = "inverter"
        for part, x, y in (("nmos", 0, 0), ("film", 16, 64), ("plates", 96, 0)):
            sheet.addPlacement(part, "parts", QPoint(x, y), mwcore.strans())
        wire = mwcore.pointArray()
        for x in (16, 96):
            wire.attachPoint(QPoint(x, 32))
        sheet.addWire(wire)
        for name, x, y in (("in", -32, 0), ("gnd", 16, -32), ("out", 16, 32), ("vdd", 16, 96), ("ref", 96, -32)):
            sheet.addPort(QPoint(x, y), name)
        window.drawing.updateNetlist()
        application.processEvents()
        tool.raziveVersusSchematic()
        found = tool.getLVSResults()  # the sheet has the parts' own values
        self.assertEqual(sorted(found), [f"different parameter {device}" for device in ("C1", "M1", "R1")])

    def test_the_other_tools_take_it(self):
        rules = self.window.drcTool
        rules.minimumSize(1100, VIA)
        self.assertEqual(rules.errorCount, 5)
        barcode = self.window.barcodeTool
        barcode.setQrCode()
        drawing = self.window.drawing
        self.assertRaises(ValueError, barcode.addBarcode, "nowhere")
        drawing.point(QPoint(0, -60000))
        drawing.point(QPoint(40000, -20000))
        barcode.addBarcode("inverter")
        self.assertTrue(drawing.saveFile(self.file("inverter.gds")))
        view = self.window.view3dTool
        view.clearModel()
        view.blockToModel(METAL, 1, 0, 500)
        mwcore.layers.number(METAL).set3dView(0, 500)
        drawing.selectAll()  # without a shown model, the selected shapes go out
        view.export3d(self.file("inverter.dxf"))
        self.assertGreater(os.path.getsize(self.file("inverter.dxf")), 1000)
        picture = QImage(20, 10, QImage.Format.Format_RGB32)
        picture.fill(QColor("red"))
        picture.save(self.file("photo.png"))
        background = self.window.backgroundTool
        number = background.addBackground(self.file("photo.png"))
        background.backgroundScale(number, 2, 2)
        self.assertEqual(background.backgroundScaleGetX(number), 2)


if __name__ == "__main__":
    unittest.main()
