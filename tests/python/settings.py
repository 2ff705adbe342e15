"""What each setting changes in files and designs. A save changes nothing in the open design, unless a row says so."""

import os
import tempfile
import unittest

folder = tempfile.TemporaryDirectory()
os.environ["XDG_CONFIG_HOME"] = folder.name  # the settings of a first start

import mwcore
from mwcore import layers, setup
from PyQt6.QtCore import QPoint, qInstallMessageHandler
from PyQt6.QtGui import QColor, QImage
from PyQt6.QtWidgets import QApplication

application = QApplication([])
qInstallMessageHandler(lambda *message: None)


def path(name):
    return os.path.join(folder.name, name)


def points(*numbers):
    return [QPoint(x, y) for x, y in zip(numbers[::2], numbers[1::2])]


RECORDS = {6: "\ncell", 8: "\nBOUNDARY", 9: "\nPATH", 12: "\nTEXT", 13: "layer", 14: "datatype", 15: "width", 23: "presentation",
           33: "cap", 45: "\nBOX"}


def content(file):
    """As text; of GDSII files, what their shapes are."""
    with open(file, "rb") as f:
        data = f.read()
    if not file.endswith(".gds"):
        return data.decode("latin-1")
    text, at = "" if len(data) % 2048 else "whole blocks", 0
    while at + 4 <= len(data) and (size := int.from_bytes(data[at:at + 2], "big")):
        kind, value = data[at + 2], data[at + 4:at + size]
        if kind == 16:
            text += f"{len(value) // 8} points "
        elif kind in RECORDS:
            text += RECORDS[kind] + " " + (value.decode() if kind == 6 else f"{int.from_bytes(value, 'big')} " if value else "")
        at += size
    return text


def shapes(design):
    lines, c = [f"unit {design.databaseunits:.4g}, {design.userunits:.4g}"], design.firstCell
    while c:
        lines.append(c.thisCell.cellName)
        e = c.thisCell.firstElement
        while e:
            s = e.thisElement
            kind = next(k for k in ("Box", "Polygon", "Path", "Text", "Cellref") if getattr(s, "is" + k)())
            more = f"{s.getName()} {s.getWidth()} wide, " if kind in ("Path", "Text") else ""
            corners = s.getPoints()
            lines.append(f"{kind} {s.layerNum}/{s.datatype} {more}{len(corners)} points: "
                         + " ".join(f"{p.x()},{p.y()}" for p in corners))
            e = e.nextElement
        c = c.nextCell
    return "\n".join(lines)


def drawn():
    """Whatever the settings of a format are about."""
    design = mwcore.layoutDesign()
    part = design.currentCell
    part.cellName = "part"
    part.addBox(0, 0, 1000, 500, 1)
    top = design.currentCell = design.addCell().thisCell
    top.cellName = "top"
    top.addCellref(part, QPoint(0, 0))
    top.addPath(points(0, 2000, 5000, 2000), 2, 100)
    for y, size in (3000, 1000), (6000, -10):
        top.addText(3, QPoint(0, y), "O").setWidth(size)
    top.addCircle(4, QPoint(9000, 9000), 1000, 72)
    teeth = [n for x in range(0, 15000, 100) for n in (x, 20000 + x % 200 * 5, x + 100, 20000 + x % 200 * 5)]
    top.addPolygon(points(*teeth, 15000, 30000, 0, 30000), 5)
    top.addPolygon(points(0, 40000, 3000, 40000, 2000, 41000, 0, 41000), 6)
    top.addPolygon(points(0, 50000, 3000, 50000, 2000, 51000, 300, 51000), 6)
    top.addBox(0, 7000, 1000, 500, 7)
    top.selectAll()
    return design


# --- Work that settings change; each answers with a text

def save(format, changes=False):
    def work():
        design = drawn()
        before = shapes(design)
        with tempfile.TemporaryDirectory() as place:
            assert design.saveFile(os.path.join(place, "a." + format))
            assert changes or shapes(design) == before, "the open design is another one"
            after = shapes(design) if changes else ""
            return content(os.path.join(place, "a." + format)) + " ".join(os.listdir(place)) + after
    return work


def read(name, data):
    """Opens a file with this text, or this picture or design."""
    def work():
        if isinstance(data, str):
            with open(path(name), "w") as file:
                file.write(data)
        else:
            data.save(path(name)) if isinstance(data, QImage) else data.saveFile(path(name))
        return opened()

    def opened():
        design = mwcore.layoutDesign()
        assert design.openFile(path(name))
        return shapes(design)
    return work


def draw(command, *values):
    """As with the mouse."""
    def work():
        design = mwcore.project.newRazive().drawing
        for p in points(0, 0, 0, 1000, 1000, 1000, 1000, 0):
            design.point(p)
        getattr(design, command)(*values)
        design.saveFile(path("drawn.gds"))
        return content(path("drawn.gds"))
    return work


def netlist(name, text, cell):
    """Reads one, and writes it for SPICE."""
    def work():
        with open(path(name), "w") as file:
            file.write(text)
        tool = mwcore.project.newRazive().netlistTool
        assert tool.netlistLoad(path(name)) and tool.saveNetlist(tool.getLoadedNetList(cell), path("b.cir"), "spice")
        return content(path("b.cir"))
    return work


def extract():
    """Two placed cells on a net without a name."""
    window = mwcore.project.newRazive()
    design, tool = window.drawing, window.netlistTool
    link = design.currentCell
    link.cellName = "link"
    for x, name in (0, "a"), (1000, "b"), (3000, "vdd"):
        link.addBox(x, 0, 500, 500, 1)
        link.addText(1, QPoint(x + 250, 250), name)
    top = design.currentCell = design.addCell().thisCell
    top.cellName = "top"
    top.addCellref(link, QPoint(0, 0))
    top.addCellref(link, QPoint(1000, 1000))
    top.addBox(1000, 0, 500, 1500, 1)
    tool.buildConnect()
    assert tool.saveNetlist(tool.getExtractedNetList("top"), path("b.cir"), "spice")
    return content(path("b.cir"))


def cif(shape):
    return read("a.cif", f"DS 1 1 10;\n9 top;\nL 1;\n{shape};\nDF;\nC 1;\nE\n")


picture = QImage(3, 1, QImage.Format.Format_RGB32)
for x, color in enumerate((QColor(210, 40, 40), QColor(200, 200, 200), QColor(240, 200, 200))):
    picture.setPixelColor(x, 0, color)
pairs = mwcore.layoutDesign()
pairs.currentCell.addBox(0, 0, 100, 100, 1)
pairs.currentCell.addBox(0, 0, 100, 100, 1).datatype = 5

VHDL = """entity top is port (a: in bit; y: out bit); end top;
architecture s of top is
component inv port (i: in bit; q: out bit); end component;
begin
u1: inv port map (i => a, q => y);
end s;
"""
PART = """<Component part>
<Razive>
[ignore]
*
</Razive>
<Prefix X>
<Symbol>
<Port 0 32 a>
<Port 0 -32 b>
</Symbol>
</Component>
"""

# The work, the settings, and what only its result without them has, and only that with them.
ROWS = [
    (save("gds"), dict(gdsMaxPoints=200), "303 points", "155 points"),
    (save("gds"), dict(gdsMaxPoints=200, gdsMultiXYRecord=True), "303 points", "200 points 103 points"),
    (save("gds"), dict(gdsPad2048=True), "", "whole blocks"),
    (save("gds"), dict(gdsValidate=True), "", "a.gds.sha1"),
    (save("gds"), dict(gdsStoreLayerNames=True), "", "LayerNames"),
    (save("gds"), dict(gdsBoxToPolygon=True), "BOX layer 1 ", "BOUNDARY layer 1 "),
    (save("gds"), dict(gdsPathToPolygon=True), "PATH layer 2", "BOUNDARY layer 2"),
    (save("gds"), dict(gdsOnlyStoreEnabledLayer=True), "layer 7", ""),
    (save("gds"), dict(gdsMapLayer=True), "BOX layer 1 ", "BOX layer 77 "),
    (save("gds", changes=True), dict(gdsTextToPolygon=True), "width 1000", "BOUNDARY layer 3 datatype 0 340 points"),
    (save("gds", changes=True), dict(gdsTextToPolygon=True, gdsTextToPolygonDefaultWidth=500), "TEXT", ""),
    (save("gds", changes=True), dict(gdsTextToPolygon=True, font="2"), "", "BOUNDARY layer 3 datatype 0 640 points"),
    (save("gds", changes=True), dict(gdsTextToPolygon=True, fontIteration=0), "", "BOUNDARY layer 3 datatype 0 67 points"),
    # kinds of records: 27 circle, 26 compact trapezoid, 25 trapezoid, 21 polygon, 34 compressed
    (save("oas"), dict(oasisSaveCircle=False), "\x1b\x39\x04", "\x15\x39\x04"),
    (save("oas"), dict(oasisSaveCtrapezoid=False), "\x1a\x88", "\x19\x08"),
    (save("oas"), dict(oasisSaveTrapezoid=False), "\x17i\x06", "\x15)\x06"),
    (save("oas"), dict(oasisSaveCBlock=True), "", "top\x22\0"),
    (save("oas"), dict(oasisOnlyStoreEnabledLayer=True), "\x14k\x07", ""),
    (save("oas"), dict(oasisMapLayer=True), "part\x14c\x01", "part\x14c\x4d"),
    (save("cif"), dict(cifSaveCircle=False), "R 2000 ", "P 10000,9000 "),
    (save("cif"), dict(cifTopCell=True), "", "\nC 2 ;"),
    (save("dxf"), dict(dxfSaveCircle=False), "\nCIRCLE", ""),
    (save("dxf"), dict(dxfUnits=0.001), "\n51\r", "\n0.051\r"),
    (save("csv"), dict(csvFieldDelimiter=";"), "\n3,50\r", "\n3;50\r"),
    (save("svg"), dict(svgEndOfLine=1), "</title>\r\n", "</title>\n"),
    (save("eps"), dict(epsEndOfLine=1), "\r\n", ""),
    (save("eps"), dict(epsScale=2.0), " 0.145 ", " 0.290 "),
    (save("png"), dict(pixelResolution=2000000), "\0\0\0\x1b\0\0\0\x43", "\0\0\0\x2a\0\0\0\x72"),
    (save("sou", changes=True), dict(sourceDatabase=1e-9), "unit 1e-07", "unit 1e-09"),

    (read("a.gds", pairs), dict(gdsMapLayer=True, gdsAutoMapDatatypes=True), "Box 1/5", "Box 2/5"),
    (read("a.oas", pairs), dict(oasisMapLayer=True, oasisAutoMapDatatypes=True), "Box 1/5", "Box 2/5"),
    (cif("P 0,0 500,0 1000,0 1000,1000 0,1000"), dict(defaultPolygonRemoveNotNeededPoints=False), "", " 500,0 "),
    (cif("P 0,0 1000,1000 1000,0 0,1000"), dict(defaultPolygonFixSelfintersectingPolygons=False), " 500,500 ", ""),
    (cif("R 2000 0,0"), dict(circularDefault=90.0), "73 points", "5 points"),
    (read("a.svg", '<svg><path d="M0 0 C0 1 1 1 1 0 Z"/></svg>'), dict(defaultBezierIteration=1), "34 points", "6 points"),
    (read("a.ap", "V\nH top,a,b,1\nA 1,2,3,4\n"), dict(apLamda=0.4), "200,1200 800,400", "400,2400 1600,800"),
    (read("a.tld", "<H>\ntop\n0\n0\n1000\nlamba\n<B>\n1 0 0 9 9\n"), dict(tldLamda=0.4), "unit 2e-10", "unit 4e-10"),
    (read("a.lef", "MACRO x\n SIZE 1 BY 1 ;\nEND x\nEND LIBRARY\n"), dict(lefCellBoundaryLayer=9), "Box 0/0", "Box 9/0"),
    (read("a.png", picture), dict(pixelResolution=1000), " 1000,", " 1000000,"),
    (read("a.png", picture), dict(pixelLayerMap=300), "Box 128/0", "Box 300/0"),
    (read("a.png", picture), dict(pixelColorBits=1), "Box 130/0", ""),
    (read("a.png", picture), dict(pixelMethod=1), "Box 128/0", "Box 1/0"),
    (read("a.png", picture), dict(pixelMethod=1, pixelInvert=True), "", "125,-125 875,-875"),
    (read("a.png", picture), dict(pixelMethod=1, pixelMinSize=0.9), "", "1012,-13 1987,-988"),
    (read("a.png", picture), dict(pixelMethod=1, pixelSteps=2), "", "250,-250 750,-750"),

    (draw("path"), dict(defaultPathWidth=70, defaultPathCap=2), "cap 0 width 0", "cap 2 width 70"),
    (draw("text", "a"), dict(defaultTextWidth=800, defaultTextPresentation=5), "presentation 0", "presentation 5 width 800"),

    (netlist("a.vhd", VHDL, "top"), dict(netListImportVhdlUpperNames=False), "A Y INV", "a y inv"),
    (netlist("a.cir", "*\nX1 a b part\nR1 a b 1k\n", "noname"), dict(netListImportUseComponentLibrary=False), "1k\r\nX1", "X1 a b part\r\nR1"),
    (extract, dict(netlistUnnamedNodes="inner", netlistGlobalNodes="vdd"), "Node_1 ", ".global vdd"),
]
# What is shown, and so what saved pictures have, and how the program is used.
LOOKS = set("""displayCellName displayCellOrigin displayCells displayText depthOfCellrefs extraTranslator fontSize ignoreTextTrans
               layerDockStyle mouseView netlistAutotrigger openAccessCallbackPath paintEngine scrollDirection showGrid showMenuIcons
               showReport""".split())
# The mouse, several windows and named devices have their own tests.
ELSEWHERE = {"defaultShapeConstraint", "autoDisableUnusedLayers", "netlistExtractAllAsDevice"}


class Settings(unittest.TestCase):
    def test_files_and_designs(self):
        layers.number(7).disable()
        layers.number(1).mapToLayer = 77
        layers.technologyLayerRemoveAll()
        layers.technologyLayerAdd(1, 2)
        with open(path("own.mwk"), "w") as file:
            file.write(PART)
        mwcore.components.addLib(path("own.mwk"))
        for work, settings, before, now in ROWS:
            with self.subTest(**settings):
                standard = {name: getattr(setup, name) for name in settings}
                was = work()
                try:
                    for name, value in settings.items():
                        setattr(setup, name, value)
                    came = work()
                finally:
                    for name, value in standard.items():
                        setattr(setup, name, value)
                self.assertNotEqual(was, came)
                for text, there, elsewhere in (before, was, came), (now, came, was):
                    self.assertTrue(not text or text in there and text not in elsewhere, f"{text!r}: {there[-900:]!r} {elsewhere[-900:]!r}")

    def test_each_setting_has_a_row(self):
        all = {name for name in dir(setup) if name[0] != "_" and isinstance(getattr(setup, name), (bool, int, float, str))}
        self.assertEqual(all - {name for _, settings, _, _ in ROWS for name in settings}, LOOKS | ELSEWHERE)


if __name__ == "__main__":
    unittest.main()
