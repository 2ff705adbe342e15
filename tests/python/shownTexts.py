"""Names out of files are no markup, but scripts may have theirs."""

import os
import re
import unittest

import mwcore  # before the application object
from PyQt6.QtCore import Qt
from PyQt6.QtWidgets import QApplication, QLabel

application = QApplication([])
SOURCES = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "src")

# What would take a name for markup, and what shows it as it is.
MARKUP = {
    r"\bQMessageBox(::(information|warning|critical|question)\(| \w+[;({])|\bnew QMessageBox\b": "messageBox",
    r"\bsetToolTip\((?!asTip\(|(\w+::)*tr\(|helpWindow::getMenuname\(|QString::number\()": "asTip()",
    r"\b(setHtml|insertHtml|QErrorMessage|Q(ToolTip|WhatsThis)::showText)\b": "a plain text",
}


class ShownTexts(unittest.TestCase):
    def test_the_program_shows_names_as_they_are(self):
        files = [os.path.join(folder, name) for folder, _, names in os.walk(SOURCES) for name in names
                 if name.endswith((".cpp", ".h"))]
        self.assertGreater(len(files), 1000)
        for file in files:
            with open(file, encoding="utf-8") as source:
                text = source.read()
            for markup, instead in MARKUP.items():
                self.assertIsNone(re.search(markup, text), f"{file} needs {instead}")

    def test_labels_of_scripts_may_have_markup(self):
        label = QLabel("<b>title</b>")
        label.ensurePolished()
        self.assertEqual(label.textFormat(), Qt.TextFormat.AutoText)


if __name__ == "__main__":
    unittest.main()
