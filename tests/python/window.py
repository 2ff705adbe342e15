"""The windows of the program, as the host and scripts reach them."""

import unittest

import mwcore
from PyQt6.QtWidgets import QApplication

application = QApplication([])


class Window(unittest.TestCase):
    def test_a_new_window_is_known_by_its_class(self):
        window = mwcore.project.newRazive()
        self.assertIsInstance(window, mwcore.razive)
        self.assertIn(window, QApplication.topLevelWidgets())
        self.assertEqual(window.windowTitle(), "Maskwerk")
        window.filename = "chip.gds"
        window.guiUpdate()
        self.assertEqual(window.windowTitle(), "chip.gds")
        closed = []
        window.closed.connect(lambda: closed.append(True))
        self.assertTrue(window.close())
        application.sendPostedEvents(None, 0)
        application.processEvents()
        self.assertEqual(closed, [True])


if __name__ == "__main__":
    unittest.main()
