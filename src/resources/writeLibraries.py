"""Writes the component libraries that come with the program: writeLibraries.py FOLDER

One row per device: its pins, its drawing, its parameters with their defaults and its netlist texts.
"""

import os
import re
import sys

# Pins stand on the schematic grid of 8 units. Drawings are records of schematic elements, without their colour.
UP, DOWN = "0 32", "0 -32"
LEADS = ["Line 0 32 0 16", "Line 0 -16 0 -32"]
ROUND = ["Circle -16 -16 16 16"]
DIAMOND = ["Line 0 16 16 0 0 -16 -16 0 0 16"]
SIGNS = ["Line -4 8 4 8", "Line 0 4 0 12", "Line -4 -8 4 -8"]
ARROW = ["Line 0 9 0 -9", "Line -4 -5 0 -9 4 -5"]  # from the first pin to the second
CONTROL = ["Line -32 16 -24 16", "Line -32 -16 -24 -16", "Line -28 24 -20 24", "Line -24 20 -24 28",
           "Line -28 -24 -20 -24"]
CONTROL_PINS = {"cp": "-32 16", "cn": "-32 -16"}
RESISTOR = ["Rect -6 -16 6 16"]
CAPACITOR = ["Line 0 16 0 4", "Line -12 4 12 4", "Line -12 -4 12 -4", "Line 0 -4 0 -16"]
INDUCTOR = [f"Arc 0 {y} 0 {y - 4} 0 {y + 4}" for y in (12, 4, -4, -12)]
DIODE = ["Line 0 16 0 -16", "Line -10 8 10 8 0 -8 -10 8", "Line -10 -8 10 -8"]
TRANSISTOR = ["Line -32 0 -8 0", "Line -8 16 -8 -16", "Line -8 8 16 24 16 32", "Line -8 -8 16 -24 16 -32"]
CHANNEL = ["Line -32 0 -12 0", "Line -12 16 -12 -16", "Line -6 18 -6 -18", "Line -6 12 16 12 16 32",
           "Line -6 -12 16 -12 16 -32"]

NPN = {"c": "16 32", "b": "-32 0", "e": "16 -32"}
PNP = {"e": "16 32", "b": "-32 0", "c": "16 -32"}
NMOS = {"d": "16 32", "g": "-32 0", "s": "16 -32"}
PMOS = {"s": "16 32", "g": "-32 0", "d": "16 -32"}
TWO = {"1": UP, "2": DOWN}
POLES = {"p": UP, "n": DOWN}

# Where the label stands, by the angle of the placement and by what leaves the symbol on its left side.
LABELS = {
    "none": {0: (20, 16), 90: (-16, 50), 180: (20, 16), 270: (-16, 50)},
    "transistor": {0: (20, 16), 90: (10, -9), 180: (12, 44), 270: (8, 40)},
    "control": {0: (20, 16), 90: (-16, 50), 180: (40, 16), 270: (-16, -18)},
}


def earth(y):
    return [f"Line {-x} {y - dy} {x} {y - dy}" for x, dy in ((10, 0), (7, 3), (4, 6))]


def bipolar(kind):
    return ("$devicename $node(c) $node(b) $node(e) q$devicename",
            f".model q$devicename {kind.upper()}(IS=$IS BF=$BF VAF=$VAF)",
            f'BJT:$devicename $node(b) $node(c) $node(e) gnd Type="{kind}" Is="$IS" Bf="$BF" Vaf="$VAF"')


def field_effect(kind):
    """Without a diode to the bulk: in a layout either end may be taken for the source."""
    return ("$devicename $node(d) $node(g) $node(s) $node(s) m$devicename W=$W L=$L",
            f".model m$devicename {kind.upper()}(VTO=$VTO KP=$KP LAMBDA=$LAMBDA IS=0)",
            f'MOSFET:$devicename $node(g) $node(d) $node(s) $node(s) Type="{kind[0]}fet" Vt0="$VTO" Kp="$KP" '
            'Lambda="$LAMBDA" Is="0" W="$W" L="$L"')


def source(letter, qucs, values, spice):
    nodes = "$node(p) $node(n)" if letter == "V" else "$node(n) $node(p)"  # Qucs counts current the other way
    return (f"$devicename $node(p) $node(n) {spice}", "", f"{letter}{qucs}:$devicename {nodes} {values}")


def sources(letter, unit, what, drawing):
    """The waveforms of a voltage or current source."""
    level = "U" if letter == "V" else "I"
    name = what.lower()
    return [
        (f"{name}_dc", f"{what} source", letter, POLES, drawing, {"DC": f"1 {unit}"},
         source(letter, "dc", f'{level}="$DC"', "DC $DC")),
        (f"{name}_ac", f"{what} source for AC analysis", letter, POLES, drawing,
         {"AC": f"1 {unit}", "phase": "0 deg", "f": "1k Hz"},
         source(letter, "ac", f'{level}="$AC" f="$f" Phase="$phase"', "DC 0 AC $AC $phase")),
        (f"{name}_pulse", f"Pulsed {name} source", letter, POLES, drawing,
         {"high": f"1 {unit}", "width": "500u s", "pause": "500u s", "delay": "0 s", "rise": "1n s", "fall": "1n s"},
         source(letter, "rect", f'{level}="$high" TH="$width" TL="$pause" Tr="$rise" Tf="$fall" Td="$delay"',
                "PULSE(0 $high $delay $rise $fall $width {$width+$pause})")),
        (f"{name}_sine", f"Sinusoidal {name} source", letter, POLES, drawing, {"amplitude": f"1 {unit}", "f": "1k Hz"},
         source(letter, "ac", f'{level}="$amplitude" f="$f"', "SIN(0 $amplitude $f)")),
    ]


# name, description, prefix, pins, drawing, parameters with default and unit, (netlist and model for SPICE, for Qucs)
DEVICES = [
    ("resistor", "Resistor", "R", TWO, LEADS + RESISTOR, {"R": "1k Ohm"},
     ("$devicename $node(1) $node(2) $R", "", 'R:$devicename $node(1) $node(2) R="$R"')),
    ("capacitor", "Capacitor", "C", TWO, LEADS + CAPACITOR,
     {"C": "1n F"}, ("$devicename $node(1) $node(2) $C", "", 'C:$devicename $node(1) $node(2) C="$C"')),
    # As the layout has them, one for each net.
    ("node_capacitor", "Capacitance of a net against ground", "C", {"cnode": UP}, LEADS[:1] + CAPACITOR + earth(-16),
     {"cap": "1f F"}, ("$devicename $node(cnode) 0 $cap", "", 'C:$devicename $node(cnode) gnd C="$cap"')),
    ("inductor", "Inductor", "L", TWO,
     LEADS + INDUCTOR, {"L": "1u H"},
     ("$devicename $node(1) $node(2) $L", "", 'L:$devicename $node(1) $node(2) L="$L"')),
    ("diode", "Diode", "D", {"a": UP, "c": DOWN},
     LEADS + DIODE,
     {"IS": "10f A", "N": "1", "RS": "0 Ohm"},
     ("$devicename $node(a) $node(c) d$devicename", ".model d$devicename D(IS=$IS N=$N RS=$RS)",
      'Diode:$devicename $node(c) $node(a) Is="$IS" N="$N" Rs="$RS"')),
    ("npn", "Bipolar transistor, NPN", "Q", NPN, TRANSISTOR + ["Line 4 -22 12 -21 10 -13"],
     {"IS": "1f A", "BF": "100", "VAF": "100 V"}, bipolar("npn")),
    ("pnp", "Bipolar transistor, PNP", "Q", PNP, TRANSISTOR + ["Line 0 20 -2 12 6 11"],
     {"IS": "1f A", "BF": "100", "VAF": "100 V"}, bipolar("pnp")),
    ("nmos", "Field-effect transistor, n channel; without a bulk", "M", NMOS, CHANNEL + ["Line 4 -8 10 -12 4 -16"],
     {"W": "10u m", "L": "1u m", "VTO": "0.7 V", "KP": "100u", "LAMBDA": "0.01"}, field_effect("nmos")),
    ("pmos", "Field-effect transistor, p channel; without a bulk", "M", PMOS, CHANNEL + ["Line 6 16 0 12 6 8"],
     {"W": "20u m", "L": "1u m", "VTO": "-0.7 V", "KP": "50u", "LAMBDA": "0.01"}, field_effect("pmos")),
    *sources("V", "V", "Voltage", LEADS + ROUND + SIGNS),
    *sources("I", "A", "Current", LEADS + ROUND + ARROW),
    ("vcvs", "Voltage source, controlled by a voltage", "E", POLES | CONTROL_PINS, LEADS + DIAMOND + SIGNS + CONTROL,
     {"gain": "1"}, ("$devicename $node(p) $node(n) $node(cp) $node(cn) $gain", "",
                     'VCVS:$devicename $node(cp) $node(p) $node(n) $node(cn) G="$gain"')),
    ("vccs", "Current source, controlled by a voltage", "G", POLES | CONTROL_PINS,
     LEADS + DIAMOND + ARROW + CONTROL, {"gm": "1m S"},
     ("$devicename $node(p) $node(n) $node(cp) $node(cn) $gm", "",
      'VCCS:$devicename $node(cp) $node(p) $node(n) $node(cn) G="$gm"')),
    ("ccvs", "Voltage source, controlled by a current", "H", POLES | CONTROL_PINS,
     LEADS + DIAMOND + SIGNS + CONTROL + ["Line -24 16 -24 -16"], {"r": "1 Ohm"},
     ("V$devicename $node(cp) $node(cn) 0\n$devicename $node(p) $node(n) V$devicename $r", "",
      'CCVS:$devicename $node(cp) $node(p) $node(n) $node(cn) G="$r"')),
    ("cccs", "Current source, controlled by a current", "F", POLES | CONTROL_PINS,
     LEADS + DIAMOND + ARROW + CONTROL + ["Line -24 16 -24 -16"], {"gain": "1"},
     ("V$devicename $node(cp) $node(cn) 0\n$devicename $node(p) $node(n) V$devicename $gain", "",
      'CCCS:$devicename $node(cp) $node(p) $node(n) $node(cn) G="$gain"')),
    ("switch", "Switch, closed by a voltage", "S", TWO | CONTROL_PINS, LEADS + CONTROL + ["Line 0 -16 10 14"],
     {"VT": "0.5 V", "VH": "0.1 V", "RON": "1 Ohm", "ROFF": "1G Ohm"},
     ("$devicename $node(1) $node(2) $node(cp) $node(cn) s$devicename",
      ".model s$devicename SW(VT=$VT VH=$VH RON=$RON ROFF=$ROFF)",
      'Relais:$devicename $node(cp) $node(1) $node(2) $node(cn) Vt="$VT" Vh="$VH" Ron="$RON" Roff="$ROFF"')),
    # Stands for the ground that sheets have of their own.
    ("ground", "Ground", "N-", {"1": "0 0"}, earth(0), {}, ("", "", "")),
    ("supply", "Supply: a voltage against ground", "V", {"1": "0 0"}, ["Line 0 0 0 8", "Line -8 8 8 8"], {"DC": "5 V"},
     ("$devicename $node(1) 0 $DC", "", 'Vdc:$devicename $node(1) gnd U="$DC"')),
]


def offChip(prefix, pins, texts):
    """What the layout neither asks for nor misses: sources, which drive a simulation, its commands, which have no pins,
    and what only names a net."""
    return prefix in {"V", "I", "P"} or not pins or not any(texts)


def inSpice(prefix, parameters, texts):
    """Names begin with the letter of the element. A value has the same meaning as in the other formats: 1M is a million.
    That of a passive element may be the name of a model."""
    value = "spicemodel" if prefix in {"R", "C", "L"} else "spicevalue"

    def command(match):
        word = match[1]
        return f"$spicename({prefix})" if word == "devicename" else f"${value}({word})" if word in parameters else match[0]
    return (*(re.sub(r"\$(\w+)", command, text) for text in texts[:2]), texts[2])


def section(tag, text, name=""):
    return f"<{tag}{name}>\n{text}\n</{tag.split()[0]}>\n"


def block(labels, name, description, prefix, pins, drawing, parameters, texts):
    spice, model, qucs = texts
    values = []
    for key, value in parameters.items():
        default, _, unit = value.partition(" ")
        values.append(f"<string {key} {default}>" + (f"\nunit={unit}" if unit else ""))
    symbol = ["<{0} {1} {2} wire {3}>".format(*record.split()) if record.startswith("Text") else f"<{record} wire>"
              for record in drawing] + [f"<Port {place} {pin}>" for pin, place in pins.items()]
    # The most important value only: the others are in the parameter dialog.
    label = ["$devicename"] * (prefix != "N-") + [f"${key}" for key in list(parameters)[:1]]
    text = f"<Component {name}>\n" + section("Description", description) + section("Parameter", "\n".join(values))
    text += section("Razive", "[ignore]\n*" if offChip(prefix, pins, texts) else "")
    text += f"<Prefix {prefix}>\n" + section("Label", "\n".join(label))
    text += section("Symbol", "\n".join(symbol))
    for angle, (x, y) in labels.items():
        text += f"<Offsetlabel {angle} {x} {y}>\n"
    for tag, content in (("Netlist qucs", qucs), ("Netlist spice", spice), ("Model spice", model)):
        if content:
            text += section(tag.split()[0], content, " " + tag.split()[1])
    return text + "</Component>\n"


def tunedLabels(pins):
    side = CONTROL_PINS.items() <= pins.items() and "control" or "-32 0" in pins.values() and "transistor" or "none"
    labels = LABELS[side]
    # A mirrored placement looks 360 degrees lower, and has the pins of its sides the other way up.
    return labels | {-angle - (0 if angle else 360): place for angle, place in labels.items()}


def labelsBeside(pins, drawing):
    """To the right of the symbol; above it where a pin is in the way."""
    records = [record.split()[1:] for record in drawing if not record.startswith("Text")] + [place.split() for place in pins.values()]
    points = [(int(r[i]), int(r[i + 1])) for r in records for i in range(0, len(r), 2)] or [(0, 6)]
    ends = [tuple(map(int, place.split())) for place in pins.values()]
    labels = {}
    for quarters in range(4):
        for mirrored in (False, True):
            box, turned = points, ends
            for _ in range(quarters):
                box, turned = ([(-y, x) for x, y in p] for p in (box, turned))
            if mirrored:
                box, turned = ([(x, -y) for x, y in p] for p in (box, turned))
            right, top = max(x for x, _ in box), max(y for _, y in box)
            middle = (top + min(y for _, y in box)) // 2
            if any(x == right and abs(y - middle) < 20 for x, y in turned):
                place = (min(x for x, _ in box) + 8, top + 36)
            else:
                place = (right + 6, middle + 16)
            labels[90 * quarters - 360 * mirrored] = place
    return labels


def write(path, text):
    """Users keep their own components elsewhere: the next build would write over them."""
    if os.path.exists(path):
        os.remove(path)
    with open(path, "w", encoding="utf-8") as file:
        file.write(text)
    os.chmod(path, 0o444)


if __name__ == "__main__":
    import importedDevices

    if len(sys.argv) != 2 or sys.argv[1].startswith("-"):
        sys.exit(__doc__)
    os.makedirs(sys.argv[1], exist_ok=True)
    write(os.path.join(sys.argv[1], "devices.mwk"), "\n".join(block(tunedLabels(d[3]), *d[:6], inSpice(d[2], d[5], d[6])) for d in DEVICES))
    for library, rows in (("LTspice", importedDevices.ltspice()), ("qucs", importedDevices.qucs())):
        write(os.path.join(sys.argv[1], library + ".mwk"),
              "\n".join(block(labelsBeside(d[3], d[4]), *d) for d in rows))
