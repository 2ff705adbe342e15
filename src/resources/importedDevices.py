"""The devices of other schematic programs: under their names, with their pins where those programs have them.

The rows are those of writeLibraries.py. Drawings are as a reader of the schematic sees them, y upward.
"""

from writeLibraries import (ARROW, CAPACITOR, CHANNEL, CONTROL, DIAMOND, DIODE, INDUCTOR, RESISTOR, ROUND, SIGNS,
                            TRANSISTOR, inSpice)


def moved(drawing, quarters, dx, dy):
    """Records turned counter-clockwise and shifted."""
    result = []
    for record in drawing:
        tag, *numbers = record.split()
        points = list(zip(map(int, numbers[::2]), map(int, numbers[1::2])))
        for _ in range(quarters):
            points = [(-y, x) for x, y in points]
        result.append(" ".join([tag] + [f"{x + dx} {y + dy}" for x, y in points]))
    return result


def between(first, second, body):
    """A body of 32 units between two pins on one upright or level line."""
    (x1, y1), (x2, y2) = first, second
    dx, dy = (x1 > x2) - (x1 < x2), (y1 > y2) - (y1 < y2)
    x, y = (x1 + x2) // 2, (y1 + y2) // 2
    quarters = {(0, 1): 0, (-1, 0): 1, (0, -1): 2, (1, 0): 3}[dx, dy]
    return [f"Line {x1} {y1} {x + 16 * dx} {y + 16 * dy}", f"Line {x2} {y2} {x - 16 * dx} {y - 16 * dy}"] + \
        moved(body, quarters, x, y)


def places(points):
    return {name: f"{x} {y}" for name, (x, y) in points.items()}


SCHOTTKY = DIODE + ["Line -10 -8 -10 -4", "Line 10 -8 10 -12"]
ZENER = DIODE + ["Line -10 -8 -14 -4", "Line 10 -8 14 -12"]
VARACTOR = DIODE + ["Line -10 -12 10 -12"]
POLAR = CAPACITOR + ["Line -10 12 -4 12", "Line -7 9 -7 15"]
ZIGZAG = ["Line 0 16 6 13 -6 8 6 3 -6 -3 6 -8 -6 -13 0 -16"]
GAP = ["Line 0 -16 10 14"]
ARROW_OUT, ARROW_IN = ["Line 4 -22 12 -21 10 -13"], ["Line 0 20 -2 12 6 11"]  # at an emitter below, above
EMITTER_IN = ["Line 6 -11 -2 -12 0 -20"]  # below
TO_CHANNEL, FROM_CHANNEL = ["Line 4 -8 10 -12 4 -16"], ["Line 6 -8 0 -12 6 -16"]  # at a source below
JUNCTION = ["Line -32 0 -8 0", "Line -8 18 -8 -18", "Line -8 12 16 12 16 32", "Line -8 -12 16 -12 16 -32"]
TO_GATE, FROM_GATE = ["Line -18 5 -10 0 -18 -5"], ["Line -12 5 -20 0 -12 -5"]
TRIANGLE = ["Line -32 32 -32 -32 32 0 -32 32"]
SUPPLIES = ["Line -28 16 -20 16", "Line -28 -16 -20 -16", "Line -24 -20 -24 -12", "Line 0 32 0 16", "Line 0 -32 0 -16"]


# --- LTspice: what stands behind the nodes are the attributes as the user typed them.

# A device whose prefix is X calls a sub-circuit. Its model has another name than in LTspice: stored sheets may have a value
# of that name, which isn't in their netlists.
MORE, BEFORE = {"value2": "", "spiceline": "", "prefix": "", "model": ""}, "$prefix$devicename"
VALUE, BEHIND = "$notEmpty($model; $model) $value", "$value2 $spiceline"


def ltspice():
    def plain(name, what, prefix, pins, drawing, value, model="", before=BEFORE):
        nodes = " ".join(f"$node({pin})" for pin in pins)
        return (name, what, prefix, places(pins), drawing, {"value": value} | MORE,
                (f"{before} {nodes}{VALUE} {BEHIND}", model, ""))

    def two(name, what, prefix, first, second, body, value, model=""):
        return plain(name, what, prefix, {"1": first, "2": second}, between(first, second, body), value, model)

    def controlled(name, what, prefix, first, second, body, value="1", model="", plus=-32):
        drawing = ["Line -48 -32 -32 -32", "Line -48 -80 -32 -80", "Line -44 -24 -36 -24",
                   "Line -40 -20 -40 -28" if plus == -32 else "Line -40 -84 -40 -92", "Line -44 -88 -36 -88"]
        return plain(name, what, prefix, {"1": first, "2": second, "cp": (-48, plus), "cn": (-48, -112 - plus)},
                     between(first, second, body) + drawing, value, model)

    def transistor(name, what, prefix, pins, drawing, model):
        nodes = " ".join(f"$node({pin})" for pin in pins)
        values, sizes = {"value": model} | MORE, ""
        if prefix == "M":
            values |= {"l": "", "w": ""}
            sizes = "$notEmpty($l; l=$l)$notEmpty($w; w=$w)"
        if prefix == "M" and "B" not in pins:
            values["bulk"] = "$node(S)"  # a sub-circuit has none
            nodes += " $bulk"
        return (name, what, prefix, places(pins), drawing, values,
                (f"{BEFORE} {nodes}{VALUE}{sizes} {BEHIND}", f".model {model} {model}", ""))

    upper, lower, source, sink = (16, -16), (16, -96), (0, -16), (0, -96)
    top, bottom = (16, 0), (16, -64)
    bipolar = {"C": (64, 0), "B": (0, -48), "E": (64, -96)}
    leads = ["Line 64 0 64 -16", "Line 64 -80 64 -96", "Line 0 -48 16 -48"]
    mos = {"D": (48, 0), "G": (0, -80), "S": (48, -96)}
    channel = ["Line 0 -80 20 -80 20 -32", "Line 48 0 48 -16", "Line 48 -80 48 -96"] + moved(CHANNEL[2:], 0, 32, -48)
    junction = {"D": (48, 0), "G": (0, -64), "S": (48, -96)}
    field = ["Line 48 0 48 -16", "Line 48 -80 48 -96"] + moved(JUNCTION[1:], 0, 32, -48) + ["Line 0 -64 24 -64"]
    bulk = {"B": (48, -48)}
    amplifier = {"In+": (-32, -16), "In-": (-32, 16), "V+": (0, 32), "V-": (0, -32), "Out": (32, 0)}
    supplied = {pin: (x, y - 64) for pin, (x, y) in amplifier.items()}
    nodes = " ".join(f"$node({pin})" for pin in amplifier)
    rows = [
        two("res", "Resistor", "R", upper, lower, ZIGZAG, "1k"),
        two("res2", "Resistor", "R", upper, lower, ZIGZAG, "1k"),  # as sheets have it that were stored here
        two("Res2", "Resistor", "R", top, bottom, ZIGZAG, "1k"),   # as LTspice has it
        two("EuropeanResistor", "Resistor", "R", upper, lower, RESISTOR, "1k"),
        two("cap", "Capacitor", "C", top, bottom, CAPACITOR, "1n"),
        two("polcap", "Capacitor with a polarity", "C", top, bottom, POLAR, "1u"),
        two("ind", "Inductor", "L", upper, lower, INDUCTOR, "1u"),
        two("ind2", "Inductor with its phase marked", "L", upper, lower, INDUCTOR + ["Circle 6 14 10 18"], "1u"),
        two("bv", "Voltage source with a formula", "B", source, sink, DIAMOND + SIGNS, "V=0"),
        two("bi", "Current source with a formula", "B", (0, 0), (0, -80), DIAMOND + ARROW, "I=0"),
        two("bi2", "Current source with a formula, upward", "B", (0, -80), (0, 0), DIAMOND + ARROW, "I=0"),
        transistor("nmos", "Field-effect transistor, n channel; bulk at the source", "M", mos,
                   channel + moved(TO_CHANNEL, 0, 32, -48), "NMOS"),
        transistor("pmos", "Field-effect transistor, p channel; bulk at the source", "M", mos,
                   channel + moved(FROM_CHANNEL, 0, 32, -48), "PMOS"),
        transistor("nmos4", "Field-effect transistor, n channel", "M", mos | bulk,
                   channel + moved(TO_CHANNEL, 0, 32, -48) + ["Line 48 -48 26 -48"], "NMOS"),
        transistor("pmos4", "Field-effect transistor, p channel", "M", mos | bulk,
                   channel + moved(FROM_CHANNEL, 0, 32, -48) + ["Line 48 -48 26 -48"], "PMOS"),
        transistor("njf", "Junction transistor, n channel", "J", junction, field + moved(TO_GATE, 0, 32, -64), "NJF"),
        transistor("pjf", "Junction transistor, p channel", "J", junction, field + moved(FROM_GATE, 0, 32, -64), "PJF"),
        controlled("e", "Voltage source, controlled by a voltage", "E", source, sink, DIAMOND + SIGNS),
        controlled("e2", "Voltage source, controlled by a voltage, plus below", "E", source, sink, DIAMOND + SIGNS,
                   plus=-80),
        controlled("g", "Current source, controlled by a voltage", "G", sink, source, DIAMOND + ARROW),
        controlled("g2", "Current source, controlled by a voltage, plus below", "G", sink, source, DIAMOND + ARROW,
                   plus=-80),
        controlled("sw", "Switch, closed by a voltage", "S", source, sink, GAP, "SW", ".model SW SW", plus=-80),
        two("f", "Current source, controlled by the current of a voltage source", "F", (0, 0), (0, -80),
            DIAMOND + ARROW, "V1&sp;1"),
        two("h", "Voltage source, controlled by the current of another one", "H", source, sink, DIAMOND + SIGNS,
            "V1&sp;1"),
        plain("tline", "Transmission line without losses", "T",
              {"1": (-48, 16), "2": (-48, -16), "3": (48, 16), "4": (48, -16)},
              ["Rect -32 -20 32 20", "Line -48 16 -32 16", "Line -48 -16 -32 -16", "Line 32 16 48 16",
               "Line 32 -16 48 -16"], "Td=50n&sp;Z0=50"),
        # Two nets stay two: a simulator wants something between them.
        two("jumper", "Connection of two nets", "V", (-32, -64), (32, -64), ["Line 0 16 0 -16"], "0"),
        plain("opamp2", "Operational amplifier, whose value is the name of a sub-circuit", "U", supplied,
              moved(TRIANGLE + SUPPLIES, 0, 0, -64), "opamp2", before="X$devicename"),
        ("UniversalOpAmp", "Operational amplifier", "U", places(amplifier), TRIANGLE + SUPPLIES,
         {"Avol": "1Meg", "GBW": "10Meg", "Vos": "0"},
         (f"X$devicename {nodes} op$devicename",
          ".subckt op$devicename p n vp vn out\nV1 in p $Vos\nG1 0 1 in n 1m\nR1 1 0 {$Avol*1k}\nC1 1 0 {1m/6.2832/$GBW}\n"
          "E1 out 0 1 0 1\nR2 vp 0 1G\nR3 vn 0 1G\n.ends", "")),
        # Commands of a schematic, which go into the netlist as they are. A comment shows where to write them.
        ("netlisttext", "Text for the netlist", "N-", {}, [], {"value": "*&sp;Text&sp;for&sp;the&sp;netlist"}, ("$value", "", "")),
    ]
    for name, what, body in [("diode", "Diode", DIODE), ("schottky", "Schottky diode", SCHOTTKY),
                             ("zener", "Zener diode", ZENER), ("varactor", "Varactor", VARACTOR),
                             ("LED", "Light-emitting diode", DIODE)]:
        rows.append(two(name, what, "D", top, bottom, body, "D", ".model D D"))
    for name in ["npn", "npn2", "npn3"]:
        rows.append(transistor(name, "Bipolar transistor, NPN", "Q", bipolar,
                               leads + moved(TRANSISTOR + ARROW_OUT, 0, 48, -48), "NPN"))
    for name in ["pnp", "pnp2"]:
        rows.append(transistor(name, "Bipolar transistor, PNP", "Q", bipolar,
                               leads + moved(TRANSISTOR + EMITTER_IN, 0, 48, -48), "PNP"))
    for name, what, value in [("voltage", "Voltage source", "0"), ("battery", "Battery", "0"),
                              ("signal", "Voltage source of a signal", "SINE(0&sp;1&sp;1K)")]:
        # Only LTspice has a resistance and a capacitance in the source itself.
        rows.append((name, what, "V", places({"1": source, "2": sink}), between(source, sink, ROUND + SIGNS),
                     {"value": value} | MORE | {"Rser": "", "Cpar": ""},
                     (f"{BEFORE} $notEmpty($Rser;ser_$devicename)$empty($Rser;$node(1)) $node(2){VALUE} {BEHIND}"
                      "$notEmpty($Rser;\nRser_$devicename $node(1) ser_$devicename $Rser)"
                      "$notEmpty($Cpar;\nCpar_$devicename $node(1) $node(2) $Cpar)", "", "")))
    for name, what in [("current", "Current source"), ("load2", "Current source as a load")]:
        rows.append(two(name, what, "I", (0, 0), (0, -80), ROUND + ARROW, "0"))
    # A transistor or diode whose name starts with X calls a sub-circuit.
    letters = {prefix: prefix + "X" * (prefix in "DQMJ") for prefix in "RCLVIBEGFHSTDQMJ"}
    return [row[:6] + (inSpice(letters[row[2]], {}, row[6]),) if row[2] in letters else row for row in rows]


# --- Qucs: pins are called port1 and so on; parameters stand in the order of the properties in its files.

DIODE_VALUES = """Is=1e-15&sp;A N=1 Cj0=10&sp;fF M=0.5 Vj=0.7&sp;V Fc=0.5 Cp=0.0&sp;fF Isr=0.0 Nr=2.0 Rs=0.0&sp;Ohm
Tt=0.0&sp;ps Ikf=0 Kf=0.0 Af=1.0 Ffe=1.0 Bv=0 Ibv=1&sp;mA Temp=26.85 Xti=3.0 Eg=1.11 Tbv=0.0 Trs=0.0 Ttt1=0.0 Ttt2=0.0
Tm1=0.0 Tm2=0.0 Tnom=26.85 Area=1.0 Symbol=normal"""
BIPOLAR_VALUES = """Type=npn Is=1e-16 Nf=1 Nr=1 Ikf=0 Ikr=0 Vaf=0 Var=0 Ise=0 Ne=1.5 Isc=0 Nc=2 Bf=100 Br=1 Rbm=0 Irb=0
Rc=0 Re=0 Rb=0 Cje=0 Vje=0.75 Mje=0.33 Cjc=0 Vjc=0.75 Mjc=0.33 Xcjc=1.0 Cjs=0 Vjs=0.75 Mjs=0 Fc=0.5 Tf=0.0 Xtf=0.0
Vtf=0.0 Itf=0.0 Tr=0.0 Temp=26.85 Kf=0.0 Af=1.0 Ffe=1.0 Kb=0.0 Ab=1.0 Fb=1.0 Ptf=0.0 Xtb=0.0 Xti=3.0 Eg=1.11 Tnom=26.85
Area=1.0"""
MOS_VALUES = """Type=nfet Vt0=1.0&sp;V Kp=2e-5 Gamma=0.0 Phi=0.6&sp;V Lambda=0.0 Rd=0.0&sp;Ohm Rs=0.0&sp;Ohm Rg=0.0&sp;Ohm
Is=1e-14&sp;A N=1.0 W=1&sp;um L=1&sp;um Ld=0.0 Tox=0.1&sp;um Cgso=0.0 Cgdo=0.0 Cgbo=0.0 Cbd=0.0&sp;F Cbs=0.0&sp;F
Pb=0.8&sp;V Mj=0.5 Fc=0.5 Cjsw=0.0 Mjsw=0.33 Tt=0.0&sp;ps Nsub=0.0 Nss=0.0 Tpg=1 Uo=600.0 Rsh=0.0 Nrd=1 Nrs=1 Cj=0.0
Js=0.0 Ad=0.0 As=0.0 Pd=0.0&sp;m Ps=0.0&sp;m Kf=0.0 Af=1.0 Ffe=1.0 Temp=26.85 Tnom=26.85"""
JUNCTION_VALUES = """Type=nfet Vt0=-2.0&sp;V Beta=1e-4 Lambda=0.0 Rd=0.0 Rs=0.0 Is=1e-14 N=1.0 Isr=1e-14 Nr=2.0 Cgs=0.0
Cgd=0.0 Pb=1.0 Fc=0.5 M=0.5 Kf=0.0 Af=1.0 Ffe=1.0 Temp=26.85 Xti=3.0 Vt0tc=0.0 Betatce=0.0 Tnom=26.85 Area=1.0"""


def qucs():
    left, right = (-30, 0), (30, 0)

    def row(name, what, pins, drawing, values, spice, model="", kind=None, tail=""):
        """Files count y downward, and their parts are placed mirrored; so the drawing is turned over here."""
        parameters = dict(value.split("=") for value in values.split())
        ports = {f"port{i + 1}": (x, -y) for i, (x, y) in enumerate(pins)}
        nodes = "".join(f" $node({port})" for port in ports) + tail
        own = "".join(f' {key}="${key}"' for key in parameters if key not in ("Symbol", "Offset", "Delay"))
        flat = []
        for record in drawing:
            tag, *numbers = record.split()
            if tag == "Text":
                flat.append(f"Text {numbers[0]} {-int(numbers[1])} {numbers[2]}")
                continue
            numbers = [n if i % 2 == 0 else str(-int(n)) for i, n in enumerate(numbers)]
            flat.append(" ".join([tag] + (numbers if tag != "Arc" else numbers[:2] + numbers[4:] + numbers[2:4])))
        for port in ports:
            spice = spice.replace(f"<{port[4:]}>", f"$node({port})")
        return (name, what, (kind or name)[1:] if name[0] == "." else (kind or name)[0], places(ports), flat, parameters,
                (spice, model, f"{kind or name}:$devicename{nodes}{own}" if name != "Port" else ""))  # which is no device

    def two(name, what, body, values, spice, model="", kind=None, first=left):
        second = right if first == left else left
        return row(name, what, [first, second], between(first, second, body), values, spice, model, kind)

    def values(names):
        return " ".join(f"{name.upper()}=$spicevalue({name})" for name in names.split())

    def orElse(name, other):
        """Zero stands for none in Qucs, where SPICE would take it for a value."""
        return f"{name.upper()}={{$spicevalue({name})+{other}*(1-sgn($spicevalue({name})))}}"

    rows = [
        two(name, "Resistor", body, "R=50&sp;Ohm Temp=26.85 Tc1=0.0 Tc2=0.0 Tnom=26.85 Symbol=european",
            "R$devicename <1> <2> $spicevalue(R)", kind="R")
        for name, body in [("R", RESISTOR), ("R_US", ZIGZAG)]
    ] + [
        two(name, "Capacitor", body, "C=1&sp;pF V= Symbol=neutral", "C$devicename <1> <2> $spicevalue(C) $notEmpty($V;IC=$spicevalue(V))", kind="C")
        for name, body in [("C", CAPACITOR), ("C_polar", POLAR)]
    ] + [
        two("L", "Inductor", INDUCTOR, "L=1&sp;nH I=", "L$devicename <1> <2> $spicevalue(L) $notEmpty($I;IC=$spicevalue(I))"),
        two("IProbe", "Current probe", ROUND + ARROW, "", "V$devicename <1> <2> 0"),
        row("VProbe", "Voltage probe", [(-10, -20), (10, -20)],
            ROUND + ["Line -10 -20 -10 -12", "Line 10 -20 10 -12", "Line -6 6 0 -6 6 6"], "", "I$devicename <1> <2> 0"),
        two("DC_Feed", "Inductor that only lets direct current pass", INDUCTOR + ["Line 8 16 8 -16"], "L=1&sp;uH",
            "L$devicename <1> <2> $spicevalue(L)", kind="DCFeed"),
        two("DC_Block", "Capacitor that only stops direct current", CAPACITOR + ["Line 16 16 16 -16"], "C=1&sp;uF",
            "C$devicename <1> <2> $spicevalue(C)", kind="DCBlock"),
        two("PowerSource", "Power source", ROUND + SIGNS + ["Rect -16 -16 16 16"],
            "Num=1 Z=50&sp;Ohm P=0&sp;dBm f=1&sp;GHz Temp=26.85", "", kind="Pac", first=right),
    ]
    for name, what, body in [("Diode", "Diode", DIODE), ("Schottky", "Schottky diode", SCHOTTKY),
                             ("Zener", "Zener diode", ZENER), ("Varactor", "Varactor", VARACTOR)]:
        # The first port is the cathode.
        rows.append(two(name, what, moved(body, 2, 0, 0), DIODE_VALUES,
                        f"D$devicename <2> <1> d$devicename {values('Area Temp')}",
                        f".model d$devicename D({values('Is N M Vj Fc Rs Tt Isr Nr Kf Af Ibv Xti Eg Tnom')} "
                        f"{orElse('Bv', '1e9')} {orElse('Ikf', '1e9')} CJO=$spicevalue(Cj0))", "Diode"))

    # Sources: current leaves at the first port.
    for letter, unit, body in [("V", "V", ROUND + SIGNS), ("I", "mA", ROUND + ARROW[:1] + ["Line -4 5 0 9 4 5"])]:
        what = "Voltage source" if letter == "V" else "Current source"
        level = "U" if letter == "V" else "I"
        nodes = f"{letter}$devicename " + ("<1> <2>" if letter == "V" else "<2> <1>")
        high = f"{level}=1&sp;{unit}"
        for name, text, waveform in [
                ("dc", high, f"DC $spicevalue({level})"),
                # The last two are for SPICE only, in Qucs as well.
                ("ac", f"{high} f=1&sp;GHz Phase=0 Theta=0 Offset=0 Delay=0",
                 f"DC $spicevalue(Offset) AC $spicevalue({level}) $spicevalue(Phase) SIN($spicevalue(Offset) "
                 f"$spicevalue({level}) $spicevalue(f) $spicevalue(Delay) "
                 "{$spicevalue(Theta)*$spicevalue(f)} $spicevalue(Phase))"),
                ("rect", f"{high} TH=1&sp;ms TL=1&sp;ms Tr=1&sp;ns Tf=1&sp;ns Td=0&sp;ns",
                 f"PULSE(0 $spicevalue({level}) $spicevalue(Td) $spicevalue(Tr) $spicevalue(Tf) $spicevalue(TH) "
                 "{$spicevalue(TH)+$spicevalue(TL)})"),
                ("pulse", f"{level}1=0 {level}2=1&sp;{unit} T1=0 T2=1&sp;ms Tr=1&sp;ns Tf=1&sp;ns",
                 f"PULSE($spicevalue({level}1) $spicevalue({level}2) $spicevalue(T1) $spicevalue(Tr) $spicevalue(Tf) "
                 "{$spicevalue(T2)-$spicevalue(T1)-$spicevalue(Tr)-$spicevalue(Tf)} 1e9)")]:
            rows.append(two(letter + name, what, body, text, f"{nodes} {waveform}", first=right))

    corners = [(-30, 30), (30, 30), (30, -30), (-30, -30)]
    leads = ["Line 30 30 0 30 0 16", "Line 30 -30 0 -30 0 -16", "Line -30 30 -22 30", "Line -30 -30 -22 -30",
             "Line -22 22 -14 22", "Line -18 18 -18 26", "Line -22 -22 -14 -22"]
    through = ["Line -22 30 -22 -30"]
    for name, what, body, spice in [
            ("VCVS", "Voltage source, controlled by a voltage", DIAMOND + SIGNS,
             "E$devicename <2> <3> <1> <4> $spicevalue(G)"),
            ("VCCS", "Current source, controlled by a voltage", DIAMOND + ARROW,
             "G$devicename <2> <3> <1> <4> $spicevalue(G)"),
            ("CCVS", "Voltage source, controlled by a current", DIAMOND + SIGNS + through,
             "V$devicename <1> <4> 0\nH$devicename <2> <3> V$devicename $spicevalue(G)"),
            ("CCCS", "Current source, controlled by a current", DIAMOND + ARROW + through,
             "V$devicename <1> <4> 0\nF$devicename <2> <3> V$devicename $spicevalue(G)")]:
        rows.append(row(name, what, corners, leads + body, "G=1 T=0", spice))
    coil = moved(INDUCTOR, 0, -8, 0) + ["Line -30 30 -8 30 -8 16", "Line -30 -30 -8 -30 -8 -16"]
    rows.append(row("Transformer", "Transformer", corners, coil + moved(coil, 2, 0, 0), "T=1",
                    "X$devicename <1> <2> <3> <4> tr$devicename",
                    ".subckt tr$devicename 1 2 3 4\nE1 1 5 2 3 $spicevalue(T)\nV1 5 4 0\n"
                    "F1 3 2 V1 $spicevalue(T)\n.ends", "Tr"))
    rows.append(row("Relais", "Switch, closed by a voltage", corners, leads + GAP, "Vt=0.5&sp;V Vh=0.1&sp;V Ron=0 Roff=1e12 Temp=26.85",
                    "S$devicename <2> <3> <1> <4> s$devicename",
                    # SPICE has no switch without a resistance.
                    ".model s$devicename SW(VT=$spicevalue(Vt) VH=$spicevalue(Vh) RON={max($spicevalue(Ron),1u)} "
                    "ROFF=$spicevalue(Roff))"))
    rows.append(row("OpAmp", "Operational amplifier", [(-30, 20), (-30, -20), (40, 0)],
                    ["Line -20 30 -20 -30 30 0 -20 30", "Line -30 20 -20 20", "Line -30 -20 -20 -20", "Line 30 0 40 0",
                     "Line -16 16 -8 16", "Line -16 -16 -8 -16", "Line -12 -20 -12 -12"],
                    "G=1e6 Umax=15&sp;V", "X$devicename <2> <1> <3> op$devicename",
                    ".subckt op$devicename p n out\n"
                    "B1 out 0 V={0.63662*$spicevalue(Umax)}*atan({1.5708*$spicevalue(G)/$spicevalue(Umax)}*V(p,n))\n.ends"))

    # A SPICE file, with a pin for each node that it shares and one for its ground, which is that of all. Qucs has the
    # file translated by another program.
    for count in range(1, 9):
        low = (count - 1) // 2 * 30
        pins = [(30 if i % 2 else -30, low - i // 2 * 60) for i in range(count)] + [(0, -low - 30)]
        block = [f"Rect -20 {low + 20} 20 {-low - 20}", f"Line 0 {-low - 20} 0 {-low - 30}"] + \
            [f"Line {x} {y} {x * 2 // 3} {y}" for x, y in pins[:-1]]
        nodes = "".join(f" <{i + 1}>" for i in range(count))
        texts = (f"X$devicename{nodes} spice$devicename", ".subckt spice$devicename $Ports\n* $File\n$Text\n.ends")
        device = row(f"SPICE{count}", "SPICE file", pins, block, "File= Ports= Sim=yes Preprocessor=none Text=", *texts,
                     kind="X")
        rows.append(device[:-1] + ((*device[-1][:2], ""),))

    # Transistors: gate or base first. Those with a line in front of their name have no pin for the substrate.
    pins, fourth = [(-30, 0), (0, 30), (0, -30)], (30, 0)
    ends = ["Line 0 30 0 24", "Line 0 -30 0 -24"]
    bipolar = ["Line -30 0 -16 0", "Line -16 12 -16 -12", "Line -16 6 0 24", "Line -16 -6 0 -24"] + ends
    down, up = ["Line -11 -20 -3 -20 -4 -12"], ["Line -5 -10 -13 -9 -12 -17"]
    model = values("Is Nf Nr Vaf Var Ikf Ikr Ise Ne Isc Nc Bf Br Rb Irb Rc Re Cje Vje Mje Cjc Vjc Mjc Xcjc Cjs Vjs Mjs Fc "
                   "Tf Xtf Vtf Itf Ptf Tr Kf Af Eg Xti Xtb Tnom") + " " + orElse("Rbm", "$spicevalue(Rb)")
    for name, arrow, kind in [("BJT", down, "npn"), ("BJT_npn", down, "npn"), ("BJT_pnp", up, "pnp")]:
        for outside in (False, True):
            rows.append(row("_" * (not outside) + name, f"Bipolar transistor, {kind.upper()}", pins + [fourth] * outside,
                            bipolar + arrow + ["Line 30 0 -14 0"] * outside, BIPOLAR_VALUES.replace("npn", kind),
                            "Q$devicename <2> <1> <3>" + " <4>" * outside + f" q$devicename {values('Area Temp')}",
                            f".model q$devicename {kind.upper()}({model})", "BJT", "" if outside else " $node(port2)"))
    mos = ["Line -30 0 -18 0", "Line -18 12 -18 -12", "Line -12 14 -12 -14", "Line -12 10 0 10 0 30",
           "Line -12 -10 0 -10 0 -30"]
    inward, outward = ["Line -8 -6 -2 -10 -8 -14"], ["Line -4 -6 -10 -10 -4 -14"]
    sizes = values("W L Ad As Pd Ps Temp")
    model = " ".join([values("Is Kp Gamma Phi Lambda Ld Tox Cgso Cgdo Cgbo Pb Mj Fc Cjsw Mjsw Uo Js Kf Af Tnom"),
                      "VTO=$spicevalue(Vt0)"] +
                     [orElse(name, f"$spicevalue({one})*$spicevalue({many})")  # a value for the device, or for a square
                      for name, one, many in [("Rd", "Rsh", "Nrd"), ("Rs", "Rsh", "Nrs"), ("Cbd", "Cj", "Ad"),
                                              ("Cbs", "Cj", "As")]])
    for name, outer, arrow, kind in [("MOSFET", "_MOSFET", inward, "n"), ("nMOSFET", "n_MOSFET", inward, "n"),
                                     ("pMOSFET", "p_MOSFET", outward, "p")]:
        for outside in (False, True):
            bulk = "<4>" if outside else "<3>"
            rows.append(row(name if outside else outer, f"Field-effect transistor, {kind} channel",
                            pins + [(20, 0)] * outside, mos + arrow + ["Line 20 0 -12 0"] * outside,
                            MOS_VALUES.replace("nfet", kind + "fet"),
                            f"M$devicename <2> <1> <3> {bulk} m$devicename {sizes}",
                            f".model m$devicename {kind.upper()}MOS({model})", "MOSFET",
                            "" if outside else " $node(port3)"))
    field = ["Line -30 0 -12 0", "Line -12 14 -12 -14", "Line -12 10 0 10 0 30", "Line -12 -10 0 -10 0 -30"]
    model = values("Beta Lambda Rd Rs Is Cgs Cgd Pb Fc Kf Af Xti Betatce Tnom") + \
        " VTO=$spicevalue(Vt0) VTOTC=$spicevalue(Vt0tc)"
    for name, arrow, kind in [("JFET", "Line -22 5 -14 0 -22 -5", "n"), ("nJFET", "Line -22 5 -14 0 -22 -5", "n"),
                              ("pJFET", "Line -14 5 -22 0 -14 -5", "p")]:
        rows.append(row(name, f"Junction transistor, {kind} channel", pins, field + [arrow],
                        JUNCTION_VALUES.replace("nfet", kind + "fet"), f"J$devicename <2> <1> <3> j$devicename {values('Area Temp')}",
                        f".model j$devicename {kind.upper()}JF({model})", "JFET"))

    # What is no device: simulations, equations and the outside ends of a sheet.
    def frame(text):
        return ["Rect 0 0 80 -30", f"Text 8 -20 {text}"]

    solver = "reltol=0.001 abstol=1&sp;pA vntol=1&sp;uV"
    rows += [
        # Comments; those that can be parameters become some when the netlist is complete.
        row("Eqn", "Equation", [], frame("equation"), "", "$parameters(*equation $parametername={$parametervalue})",
            tail='$parameters($notEmpty($parametername; $parametername="$parametervalue"))'),
        row("Port", "Outside end of a net", [(0, 0)], ["Line 0 0 -12 0", "Circle -20 -4 -12 4"], "Num=1 Type=analog", ""),
        row(".DC", "Direct-current simulation", [], frame("dc"), f"Temp=26.85 {solver} saveOPs=no MaxIter=150 saveAll=no "
            "convHelper=none Solver=CroutLU", ".op"),
        # Fifty points a decade, and in a narrow sweep as many as wanted.
        row(".AC", "Alternating-current simulation", [], frame("ac"), "Type=lin Start=1&sp;GHz Stop=10&sp;GHz Points=19 Noise=no",
            ".ac dec {max(50,$spicevalue(Points)/max(log10($spicevalue(Stop)/$spicevalue(Start)),1u))} "
            "$spicevalue(Start) $spicevalue(Stop)"),
        row(".TR", "Simulation in time", [], frame("transient"), "Type=lin Start=0 Stop=1&sp;ms Points=11 IntegrationMethod=Trapezoidal "
            f"Order=2 InitialStep=1&sp;ns MinStep=1e-16 MaxIter=150 {solver} Temp=26.85 "
            "LTEreltol=1e-3 LTEabstol=1e-6 LTEfactor=1 Solver=CroutLU relaxTSR=no initialDC=yes MaxStep=0",
            ".tran {($spicevalue(Stop)-$spicevalue(Start))/$spicevalue(Points)} $spicevalue(Stop) $spicevalue(Start)"),
        row(".SParameter", "Simulation of scattering parameters", [], frame("scattering"), "Type=lin Start=1&sp;GHz Stop=10&sp;GHz "
            "Points=19 Noise=no NoiseIP=1 NoiseOP=2 saveCVs=no saveAll=no", "",
            kind=".SP"),
        # SPICE gets the first value only, and the user learns that.
        row(".SW", "Parameter sweep", [], frame("sweep"),
            "Sim= Type=lin Param=R1 Start=5&sp;Ohm Stop=50&sp;Ohm Points=20",
            "*sweep $devicename\n.param $Param=$spicevalue(Start)"),
    ]
    return rows
