"""The folders of the design know only each other, and no widget."""

import pathlib
import re
import unittest

from PyQt6 import QtWidgets

ROOT = pathlib.Path(__file__).resolve().parents[2]
# Those that the table of folders has above the canvas.
TABLE = (ROOT / "DESIGN.md").read_text(encoding="utf-8").split("| `src/drawing` ")[0]
LOWER = re.findall(r"`src/(\w+)`", TABLE)


class Folders(unittest.TestCase):
    def test_the_design_knows_no_interface(self):
        files = [file for folder in LOWER for file in (ROOT / "src" / folder).rglob("*") if file.suffix in (".h", ".cpp")]
        self.assertGreater(len(files), 300)
        for file in files:
            text = re.sub("//.*", "", file.read_text(encoding="utf-8"))
            others = set(re.findall(r'#include "(\w+)/', text)) - set(LOWER)
            widgets = set(re.findall(r"\bQ\w+", text)) & set(vars(QtWidgets))
            self.assertEqual(others | widgets, set(), file)


if __name__ == "__main__":
    unittest.main()
