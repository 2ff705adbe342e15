"""Random circuits of resistors and capacitors, drawn in other pieces than their netlists have: LVS passes the sound ones, and none
with a wrong value, node or device.

    pieces.py [SEED] [COUNT]     this many circuits, the first one from this seed; prints each false verdict
"""

import os
import random
import sys
import tempfile
import unittest
from dataclasses import dataclass, replace
from fractions import Fraction

import mwcore
from PyQt6.QtCore import QPoint
from PyQt6.QtWidgets import QApplication

application = QApplication([])

CONTACT, METAL1, VIA, METAL2, PLATE1, PLATE2, FILM = range(1, 8)
LEVELS = {CONTACT: 1, METAL1: 2, VIA: 3, METAL2: 4, PLATE1: 2, PLATE2: 4}
PORTS, BLOCK = ["in", "out", "bias", "gnd"], ["a", "b", "c"]
COMPONENT = """<Component {}>
<Parameter>
<string value 1>
</Parameter>
<Prefix {}>
<Symbol>
<Port 0 16 A>
<Port 0 -16 B>
</Symbol>
<Netlist spice>
$devicename $node(A) $node(B) $value
</Netlist>
<Extraction {}>
<ExtractionParameter>
ports=A,B
{}
</ExtractionParameter>
<ExtractionDeviceParameter>
value={}
</ExtractionDeviceParameter>
</Extraction>
</Component>
"""
LIBRARY = COMPONENT.format("film", "R", "R-thinFilm", f"layerContact={CONTACT}\nlayerResistance={FILM}\nrsquare=100\nresolution=30",
                           "$resEng") + COMPONENT.format("plates", "C", "C-parallelPlate",
                                                         f"layerA={PLATE1}\nlayerB={PLATE2}\nareaCap=1m\nedgeCap=0", "$capEng")


@dataclass
class Part:
    kind: str  # R, C, or X for the block
    nets: tuple
    value: Fraction = Fraction(0)  # in ohm or femtofarad


def ends(parts, net):
    return sum(p.nets.count(net) for p in parts)


def reduced(parts, ports):
    """One part for all that are electrically one, without those that do nothing."""
    parts = [replace(p) for p in parts if p.nets[0] != p.nets[1]]
    while True:
        known = {}
        for p in parts:
            q = known.setdefault((p.kind, frozenset(p.nets)), p)
            if q is not p:
                q.value = 1 / (1 / q.value + 1 / p.value) if p.kind == "R" else q.value + p.value
        parts = list(known.values())
        for net in {n for p in parts for n in p.nets} - set(ports):
            at = [p for p in parts if net in p.nets]
            if [p.kind for p in at] == ["R", "R"]:
                far = tuple(next(n for n in p.nets if n != net) for p in at)
                parts = [p for p in parts if p not in at] + [Part("R", far, at[0].value + at[1].value)]
                break
        else:
            return parts


def fingerprint(parts):
    """Equal for equal circuits, whatever their inner nets are called."""
    nets = {n: n if n in PORTS else "" for p in parts for n in p.nets}
    for _ in range(9):
        seen = {n: [] for n in nets}
        for p in parts:
            for net in p.nets:
                seen[net].append(hash((p.kind, p.value, *sorted(nets[n] for n in p.nets))))
        nets = {n: c if n in PORTS else str(hash((c, *sorted(seen[n])))) for n, c in nets.items()}
    return sorted((p.kind, p.value, *sorted(nets[n] for n in p.nets)) for p in parts)


def isHidden(before, now):
    """Whether no more is wrong than a small share of a value, as a measured one may be."""
    a, b = (sorted((p.kind, sorted(p.nets), p.value) for p in parts) for parts in (before, now))
    return len(a) == len(b) and all(p[:2] == q[:2] and abs(p[2] - q[2]) * 20 < p[2] + q[2] for p, q in zip(a, b))


class Circuit:
    """A top with up to two places of a block, as a netlist and as a layout."""

    def __init__(self, seed):
        self.random, self.inner = random.Random(seed), 0
        while True:
            r, blocks = self.random, self.random.choice([0, 0, 1, 2])
            whole = {"TOP": self.parts(PORTS, blocks), "half": self.parts(BLOCK, 0) if blocks else []}
            reducedWhole = reduced(self.flat(whole), PORTS)
            inner = {n for p in reducedWhole for n in p.nets} - set(PORTS)
            if all(ends(reducedWhole, n) > 1 for n in inner):  # else nothing flows there
                break
        self.wanted = {c: [q for p in parts for q in self.pieces(p, r.choice([0, 0, 1]))] for c, parts in whole.items()}
        self.drawn = {c: [q for p in parts for q in self.pieces(p, 2 - bool(blocks))] for c, parts in whole.items()}
        self.isFlat, self.fault = r.random() < 0.4, ""
        if r.random() < 0.6:
            self.damage()

    def parts(self, ports, blocks):
        r, nets = self.random, ports + ["n0", "n1"]
        return [Part("X", tuple(r.sample(nets, 3))) for _ in range(blocks)] + [
            Part(kind, tuple(r.sample(nets, 2)), Fraction(r.choice([3600, 7200]) if kind == "R" else r.choice([12, 24])))
            for kind in r.choices("RRC", k=r.randint(2, 5))]

    def pieces(self, p, depth):
        """The same part in a row, side by side, or both."""
        if p.kind == "X" or depth == 0 or self.random.random() < 0.3:
            return [p]
        n, isRow = self.random.choice([2, 3]), p.kind == "R" and self.random.random() < 0.6
        self.inner += n
        nodes = [p.nets[0], *(f"i{self.inner + i}" for i in range(n - 1)), p.nets[1]]
        value = p.value * n if p.kind == "R" and not isRow else p.value / n
        all = [Part(p.kind, (nodes[i], nodes[i + 1]) if isRow else p.nets, value) for i in range(n)]
        return [q for piece in all for q in self.pieces(piece, depth - 1)]

    @staticmethod
    def flat(cells):
        found, places = [p for p in cells["TOP"] if p.kind != "X"], [p for p in cells["TOP"] if p.kind == "X"]
        for i, x in enumerate(places):
            outer = dict(zip(BLOCK, x.nets))
            found += [replace(p, nets=tuple(outer.get(n, f"{n}_{i}") for n in p.nets)) for p in cells["half"]]
        return found

    def damage(self):
        """One wrong value, node or device, unless that leaves the same circuit or hides in what a resistance may differ."""
        r, name = self.random, self.random.choice([c for c, parts in self.drawn.items() if parts])
        parts, kind = list(self.drawn[name]), self.random.choice(["value", "node", "missing", "extra"])
        i = r.choice([i for i, p in enumerate(parts) if p.kind != "X"])
        p = parts[i]
        if kind == "value":
            parts[i] = replace(p, value=p.value * 3)
        elif kind == "node":
            parts[i] = replace(p, nets=(p.nets[0], r.choice(sorted({n for q in parts for n in q.nets} | {"open"}))))
        elif kind == "missing":
            del parts[i]
        else:
            parts.append(p)
        drawn = {**self.drawn, name: parts}
        before, now = (reduced(self.flat(c), PORTS) for c in (self.drawn, drawn))
        if fingerprint(before) != fingerprint(now) and not isHidden(before, now):
            self.drawn, self.fault = drawn, f"{kind} of {p.kind} at {p.nets} in {name}"

    def deck(self):
        cells = {"half": (BLOCK, self.wanted["half"]), "TOP": (PORTS, self.wanted["TOP"])}
        if self.isFlat or not self.wanted["half"]:
            cells = {"TOP": (PORTS, self.flat(self.wanted))}
        lines = ["* pieces"]
        for name, (ports, parts) in cells.items():
            lines.append(f".subckt {name} {' '.join(ports)}")
            for i, p in enumerate(parts):
                value = {"X": "half", "R": f"{float(p.value) * 1.002:.9g}", "C": f"{float(p.value):.9g}f"}[p.kind]
                lines.append(f"{p.kind}{i} {' '.join(p.nets)} {value}")
            lines.append(".ends")
        return "\n".join(lines) + "\n"


def draw(cell, parts, ports, block=None):
    """All parts in a row, below a track for each net. Returns where the ports are, at the upper edge."""
    x, nets = 0, list(dict.fromkeys([*ports, *(n for p in parts for n in p.nets)]))
    track = {n: 4000 + 1000 * i for i, n in enumerate(nets) if n != "open"}

    def box(layer, x1, y1, x2, y2):
        cell.addBox(int(x1), int(y1), int(x2 - x1), int(y2 - y1), layer)

    def wire(x, y, net):
        if net in track:
            box(METAL1, x, y, x + 500, track[net] + 500)
            box(VIA, x + 100, track[net] + 100, x + 400, track[net] + 400)

    for p in parts:
        if p.kind == "X":
            half, (top, pads) = block
            cell.addCellref(half, QPoint(x, 500 - top))
            for at, net in zip(pads, p.nets):
                wire(x + at, 0, net)
            x += pads[-1] + 2000
            continue
        far = x + 500 + int(p.value * 10) if p.kind == "R" else x + 1500 + int(p.value * 1000)
        if p.kind == "R":
            box(FILM, x, 0, far + 500, 1000)
            for at in (x, far):
                box(CONTACT, at, 0, at + 500, 1000)
                box(METAL1, at, 0, at + 500, 1000)
        else:
            box(PLATE1, x, 0, far - 500, 1000)
            box(PLATE2, x + 1000, 0, far + 500, 1000)
            box(METAL2, far, 0, far + 500, 500)
            box(VIA, far + 100, 100, far + 400, 400)
        wire(x, 0, p.nets[0])
        wire(far, 0, p.nets[1])
        x = far + 2000
    top, pads = 5000 + 1000 * len(nets), [x + 1000 * i for i in range(len(ports))]
    for y in track.values():
        box(METAL2, 0, y, pads[-1] + 500, y + 500)
    for at, port in zip(pads, ports):
        wire(at, 4000, port)
        box(METAL1, at, track[port], at + 500, top)
        cell.addText(METAL1, QPoint(at + 250, top - 250), port)
    return top, pads


class Pieces(unittest.TestCase):
    first, count, maxDiff = 1, 60, None

    def test_only_sound_circuits_pass(self):
        mwcore.layers.technologyLayerRemoveAll()
        for layer, level in LEVELS.items():
            mwcore.layers.technologyLayerAdd(layer, 1 if layer in (CONTACT, VIA) else 2)
            mwcore.layers.technologyLayerSetParameter(layer, 0, level)
        window, wrong = mwcore.project.newRazive(), []
        drawing, tool = window.drawing, window.netlistTool
        with tempfile.TemporaryDirectory() as folder:
            library, deck = os.path.join(folder, "pieces.mwk"), os.path.join(folder, "deck.spice")
            with open(library, "w") as file:
                file.write(LIBRARY)
            mwcore.components.addLib(library)
            for seed in range(self.first, self.first + self.count):
                circuit, block = Circuit(seed), None
                window.closeDesign()
                for name, ports in (("half", BLOCK), ("TOP", PORTS)):
                    if not circuit.drawn[name]:
                        continue
                    drawing.newCell()
                    cell = drawing.currentCell
                    cell.cellName = name
                    block = cell, draw(cell, circuit.drawn[name], ports, block)
                    for kind in ("film", "plates"):
                        window.extractionTool.extractComponent(kind, "pieces")
                with open(deck, "w") as file:
                    file.write(circuit.deck())
                tool.netlistLoad(deck)
                drawing.setCell("TOP")
                tool.buildConnect()
                tool.lvs()
                found = list(tool.getLVSResults())
                if ("No errors." in found) == bool(circuit.fault):
                    wrong.append(f"{seed}, {circuit.fault or 'sound'}: {'; '.join(found)[:300]}")
        self.assertEqual(wrong, [])


if __name__ == "__main__":
    if len(sys.argv) > 1:
        Pieces.first, Pieces.count = int(sys.argv[1]), int(sys.argv[2])
    unittest.main(argv=sys.argv[:1])
