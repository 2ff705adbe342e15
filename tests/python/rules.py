"""Rule checks from a script, with and without a window."""

import os
import tempfile
import unittest

import mwcore
from PyQt6.QtCore import QPoint
from PyQt6.QtWidgets import QApplication

application = QApplication([])


class Rules(unittest.TestCase):
    def test_a_design_is_checked_without_a_window(self):
        design = mwcore.layoutDesign()
        design.currentCell.addBox(0, 0, 9, 100, 5)
        rules = mwcore.designRules(design)
        rules.ruleName = "Width"
        rules.minimumSize(10, 5)
        self.assertEqual((rules.error, rules.errorCount, rules.getViolationName(0)), (1, 1, "Width"))
        self.assertIn("Width: 1 error(s)", rules.result)
        rules.minimumSize(9, 5)
        self.assertEqual((rules.error, rules.errorCount), (0, 1))
        self.assertEqual((rules.getViolationStatus(1), rules.getViolationPoint1(1)), (-1, QPoint()))
        name, clean = design.currentCell.cellName, design.addCell().thisCell
        design.setCell(clean)
        design.stripUnneeded()
        clean.cellName = name
        rules.minimumSize(10, 5)
        self.assertEqual(rules.errorCount, 0)
        with tempfile.TemporaryDirectory() as folder:
            clean = os.path.join(folder, "clean.gds")
            self.assertTrue(mwcore.layoutDesign().saveFile(clean))
            self.assertTrue(design.openFile(clean))  # its cell has the same name
        self.assertEqual((rules.errorCount, rules.getReport()), (0, ""))

    def test_the_window_has_the_same_rules(self):
        window = mwcore.project.newRazive()
        rules = window.drcTool
        self.assertIsInstance(rules, mwcore.designRules)
        self.assertRaises(TypeError, mwcore.drc)
        self.assertRaises(TypeError, rules.setCheckRegion, QPoint())
        window.drawing.currentCell.addBox(0, 0, 100, 100, 1)
        rules.setCheckRegion(QPoint(500, 500), QPoint(600, 600))
        rules.noBoxOnLayer(1)
        self.assertEqual(rules.error, 0)
        rules.setCheckCell()
        rules.noBoxOnActiveLayer()
        self.assertEqual((rules.error, rules.getViolationType(0)), (1, 21))
        with tempfile.TemporaryDirectory() as folder:
            file = os.path.join(folder, "list.razive")
            self.assertFalse(rules.saveViolationList(os.path.join(file, "below")))
            self.assertTrue(rules.saveViolationList(file))
            rules.clearViolationView()
            rules.loadViolationList(file)
        self.assertEqual(rules.getViolationPoint2(0), QPoint(100, 100))


if __name__ == "__main__":
    unittest.main()
