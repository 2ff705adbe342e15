"""Draws every icon of the program from icons.txt, in normal and in double resolution.

    drawIcons.py icons.txt folder      PNG files and icons.qrc
    drawIcons.py icons.txt sheet.png   all of them on one picture, on light and on dark ground

A line of icons.txt is a name, "=", and parts drawn on top of each other. "[name]" starts a part: strokes on a grid of 16
by 16, or of 8 by 8 for marks that sit in a corner. A stroke is a colour, how it is drawn, and path commands:

    blue      a line            blue+   a line round a light filling      blue*   a filling
    blue~w3   a pale line three wide                                      blue-   a dashed line
    M x y  L x y  H x  V y  C x1 y1 x2 y2 x y  Z    O x y r   a circle    A x y r start sweep   an arc, in degrees

In an icon, "part:red" draws a part in another colour, "part@tl" a mark in the corner top left (tr, bl; br is usual), and
"'A" a letter as a mark. Under a mark, the parts below are wiped out, so that it stays readable on every ground. Larger
pictures put their letters anywhere: "'A@60,20".
"""
import re
import sys

from PyQt6.QtCore import QPointF, Qt
from PyQt6.QtGui import QColor, QImage, QPainter, QPainterPath, QPen

# Neither too light for a white window nor too dark for a black one.
colors = {"ink": "#647a94", "grey": "#9aa5b1", "blue": "#2f86d0", "teal": "#149c96", "violet": "#9067cf",
          "orange": "#e5861a", "red": "#dc4437", "green": "#3c9e48", "gold": "#c6971c", "black": "#000000",
          "tile": "#b0b0b0", "white": "#f4f6f8"}
corners = {"tl": (0, 0), "tr": (8, 0), "bl": (0, 8), "br": (8, 8)}
letters = {
    "A": "M1.5 7 L4 1 L6.5 7 M2.5 5 H5.5", "B": "M2 1 V7 H5 C7 7 7 4 5 4 H2 M5 4 C6.5 4 6.5 1 5 1 H2",
    "C": "M6.5 2 C5 .5 1.5 .5 1.5 4 C1.5 7.5 5 7.5 6.5 6", "D": "M2 1 V7 H4 C7.5 7 7.5 1 4 1 Z",
    "F": "M6 1 H2 V7 M2 4 H5", "L": "M2 1 V7 H6", "M": "M1 7 V1 L4 5 L7 1 V7", "R": "M2 7 V1 H5 C7 1 7 4 5 4 H2 M4.5 4 L6.5 7",
    "S": "M6 2 C5 .5 2 .5 2 2.5 C2 4.5 6 3.5 6 5.5 C6 7.5 3 7.5 2 6", "T": "M1.5 1 H6.5 M4 1 V7", "V": "M1.5 1 L4 7 L6.5 1",
    "X": "M1.5 1 L6.5 7 M6.5 1 L1.5 7", "Y": "M1.5 1 L4 4 V7 M6.5 1 L4 4", "Z": "M1.5 1 H6.5 L1.5 7 H6.5",
    "<": "M6.5 2 L1.5 4.5 L6.5 7", "b": "M2 0 V7 M2 4 C4 2.4 6.4 3 6.4 5 C6.4 7.4 3.6 7.6 2 6",
    "a": "M2 2.2 C3 .6 6 .6 6 3 V7.4 M6 4 C3.5 3.6 1.6 4.2 1.6 5.6 C1.6 7.6 5 7.4 6 5.6", "0": "M4 1 C1 1 1 7 4 7 C7 7 7 1 4 1", "1": "M2.5 2.5 L4.5 1 V7",
    "c": "M6 3.4 C5 2 2 2 2 5 C2 7.6 5 7.6 6 6.4", "d": "M6 0 V7 M6 4 C4 2.4 1.6 3 1.6 5 C1.6 7.4 4.4 7.6 6 6",
    "2": "M2 2.5 C2 .5 6 .5 6 2.5 C6 4 2 5 2 7 H6.5", "3": "M2 1.5 C4 .5 6 1 6 2.5 C6 4 4.5 4 3.5 4 M3.5 4 C5 4 6.3 4 6.3 5.5 C6.3 7 4 7.5 2 6.5",
    "4": "M5 7 V1 L1.5 5 H6.5", "5": "M6 1 H2.5 V3.5 C4 3 6.3 3 6.3 5 C6.3 7 4 7.5 2 6.5", "6": "M5.5 1 C2 2 1.5 7 4 7 C7 7 6.5 3.5 4 3.5 C3 3.5 2.3 4 2 5",
    "9": "M2.5 7 C6 6 6.5 1 4 1 C1 1 1.5 4.5 4 4.5 C5 4.5 5.7 4 6 3", "?": "M2 2.5 C2 .5 6 .5 6 2.5 C6 4 4 3.5 4 5 M4 6.6 V7.2",
    "!": "M4 1 V4.6 M4 6.6 V7.2", "=": "M1.5 3 H6.5 M1.5 5.5 H6.5",
}


def outline(commands):
    path, numbers = QPainterPath(), []
    for command, values in re.findall(r"([A-Z])([^A-Z]*)", commands):
        v = [float(n) for n in re.findall(r"-?[\d.]+", values)]
        at = path.currentPosition()
        if command == "M":
            path.moveTo(*v)
        elif command == "L":
            path.lineTo(*v)
        elif command == "H":
            path.lineTo(v[0], at.y())
        elif command == "V":
            path.lineTo(at.x(), v[0])
        elif command == "C":
            path.cubicTo(*v)
        elif command == "O":
            path.addEllipse(QPointF(v[0], v[1]), v[2], v[2])
        elif command == "A":
            x, y, r, start, sweep = v
            path.arcMoveTo(x - r, y - r, 2 * r, 2 * r, start)
            path.arcTo(x - r, y - r, 2 * r, 2 * r, start, sweep)
        elif command == "Z":
            path.closeSubpath()
    return path


def pen(color, width, dashed=False):
    join = Qt.PenJoinStyle.MiterJoin if width < 5 else Qt.PenJoinStyle.BevelJoin
    p = QPen(color, width, Qt.PenStyle.SolidLine, Qt.PenCapStyle.FlatCap, join)
    if dashed:
        p.setDashPattern([2, 1])
    return p


def draw_stroke(painter, stroke, color, wipe):
    name, kind, width, commands = re.match(r"(\w+?)([+*~-]?)(?:w([\d.]+))? (.*)", stroke).groups()
    path, width = outline(commands), float(width or 1)
    if wipe:
        painter.setBrush(Qt.GlobalColor.black if kind in "+*" and kind else Qt.BrushStyle.NoBrush)
        painter.setPen(pen(Qt.GlobalColor.black, width + 2))
        return painter.drawPath(path)
    line = QColor(colors[color or name])
    pale = QColor(line)
    pale.setAlpha(80)
    painter.setBrush({"+": pale, "*": line}.get(kind, Qt.BrushStyle.NoBrush))
    painter.setPen(Qt.PenStyle.NoPen if kind == "*" else pen(pale if kind == "~" else line, width, kind == "-"))
    painter.drawPath(path)


def draw_part(painter, parts, text):
    text, _, corner = text.partition("@")
    name, _, color = text.partition(":")
    strokes, mark = parts[name] if name[0] != "'" else (["ink " + letters[name[1]]], True)
    if name[0] == "'":
        strokes = [strokes[0].replace("ink ", "inkw1.4 ")]
    painter.save()
    if "," in corner:
        painter.translate(*map(float, corner.split(",")))
        painter.scale(1.4, 1.4)
    elif mark:
        painter.translate(*corners[corner or "br"])
        painter.setCompositionMode(QPainter.CompositionMode.CompositionMode_Clear)
        for stroke in strokes:
            draw_stroke(painter, stroke, color, True)
        painter.setCompositionMode(QPainter.CompositionMode.CompositionMode_SourceOver)
    for stroke in strokes:
        draw_stroke(painter, stroke, color, False)
    painter.restore()


def picture(parts, icon, width, height, grid, ratio):
    image = QImage(round(width * ratio), round(height * ratio), QImage.Format.Format_ARGB32_Premultiplied)
    image.fill(0)
    painter = QPainter(image)
    painter.setRenderHint(QPainter.RenderHint.Antialiasing)
    painter.scale(height * ratio / grid, height * ratio / grid)
    for part in icon.split():
        draw_part(painter, parts, part)
    painter.end()
    return image


def read(file):
    """Parts, and icons with their size in pixels. A name without folder stands in the icon folder."""
    parts, icons, part = {}, {}, None
    size, mark = (16, 16, 16), False
    for line in open(file, encoding="utf-8"):
        line = line.split("#")[0].strip()
        if not line:
            continue
        if m := re.fullmatch(r"size (\d+) (\d+) (\d+)", line):  # of the icons that follow, and the height of their grid
            size = tuple(map(int, m.groups()))
        elif m := re.fullmatch(r"\[(\w+)( mark)?\](.*)", line):
            part = parts[m[1]] = ([s.strip() for s in m[3].split(";") if s.strip()], bool(m[2]))
        elif m := re.fullmatch(r"(\S+)\s*=\s*(.*)", line):
            icons[m[1]] = (m[2], *size)
        else:
            part[0].extend(s.strip() for s in line.split(";") if s.strip())
    return parts, icons


def write_files(parts, icons, folder):
    entries = []
    for name, (icon, width, height, grid) in icons.items():
        base = name.split("/")[-1].removesuffix(".png")
        for suffix, ratio in ((".png", 1), ("@2x.png", 2)):
            picture(parts, icon, width, height, grid, ratio).save(f"{folder}/{base}{suffix}")
            place = name.rpartition("/")[0] if "/" in name else "icons"
            ending = suffix if place or name.endswith(".png") else suffix.removesuffix(".png")
            alias = f"{place}/{base}{ending}".lstrip("/")
            entries.append(f'<file alias="{alias}">{base}{suffix}</file>')
    with open(f"{folder}/icons.qrc", "w") as out:
        out.write("<RCC><qresource>\n" + "\n".join(entries) + "\n</qresource></RCC>\n")


def write_sheet(parts, icons, file):
    from PyQt6.QtGui import QGuiApplication
    application = QGuiApplication(["sheet", "-platform", "offscreen"])
    columns, cell = 16, (100, 66)
    rows = -(-len(icons) // columns)
    sheet = QImage(columns * cell[0], rows * cell[1], QImage.Format.Format_RGB32)
    sheet.fill(QColor("#f0f0f0"))
    painter = QPainter(sheet)
    font = painter.font()
    font.setPixelSize(9)
    painter.setFont(font)
    for i, (name, (icon, width, height, grid)) in enumerate(icons.items()):
        if height > 48:
            continue
        x, y = i % columns * cell[0], i // columns * cell[1]
        painter.fillRect(x + 50, y, 50, 50, QColor("#2b2d30"))
        for dx in (0, 50):
            painter.drawImage(x + dx + 1, y + 2, picture(parts, icon, width, height, grid, 1))
            painter.drawImage(x + dx + 17, y + 16, picture(parts, icon, width, height, grid, 32 / height))
        painter.drawText(x + 1, y + 60, name.removesuffix("icon")[:19])
    painter.end()
    sheet.save(file)


if __name__ == "__main__":
    table = read(sys.argv[1])
    (write_sheet if sys.argv[2].endswith(".png") else write_files)(*table, sys.argv[2])
