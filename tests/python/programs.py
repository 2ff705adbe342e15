"""Documents of the text editor, and other programs."""

import os
import tempfile
import unittest

import mwcore
from PyQt6.QtWidgets import QApplication

application = QApplication([])


def strings(*values):
    all = mwcore.stringList()
    for v in values:
        all.append(v)
    return all


class Documents(unittest.TestCase):
    def test_a_document_without_a_window(self):
        document = mwcore.textDisplay()
        self.assertEqual((document.text(), document.fileName, document.modified()), ("", "", False))
        document.setText("one\ntwo")
        self.assertTrue(document.modified())
        with tempfile.TemporaryDirectory() as folder:
            name = os.path.join(folder, "Übung.txt")
            self.assertTrue(document.saveFile(name))
            self.assertFalse(document.modified())
            other = mwcore.textDisplay()
            self.assertTrue(other.openFile(name))
            self.assertEqual((other.text(), other.fileName), ("one\ntwo", ""))
        with self.assertRaises(TypeError):
            document.title = None

    def test_the_window_works_on_the_document_given(self):
        window = mwcore.textEdit()
        shown = window.drawing
        self.assertIs(type(shown), mwcore.textDisplay)
        window.newFile()
        self.assertEqual(window.countFiles(), 2)
        own = mwcore.textDisplay()
        window.drawing = own
        window.setText("mine")
        self.assertEqual((own.text(), shown.text()), ("mine", ""))
        del own
        self.assertIs(window.drawing, shown)
        window.closeFile()
        application.processEvents()
        application.sendPostedEvents(None, 52)  # deferred deletions
        with self.assertRaises(RuntimeError):
            shown.text()
        with self.assertRaises(TypeError):
            window.drawing = None
        self.assertIsNotNone(window.getMenu("Mine"))
        window.toolBarAdd("Mine", "6000")
        application.processEvents()
        self.assertEqual(window.toolBarLast().windowTitle(), "Mine")
        closing = window.drawing
        window.closeFile()
        window.drawing = closing  # ends with the window
        del window


class Programs(unittest.TestCase):
    def test_they_get_the_environment(self):
        self.assertEqual(mwcore.process.setEnv("MASKWERK_PLACE", "Entwürfe"), 0)
        self.assertEqual(mwcore.process.getEnv("MASKWERK_PLACE"), "Entwürfe")
        self.assertEqual(mwcore.process.setEnv("a=b", "c"), -1)
        self.assertEqual(mwcore.process.execute("sh", strings("-c", 'test "$MASKWERK_PLACE" = Entwürfe')), 0)
        self.assertEqual(mwcore.process.execute("/nowhere", strings()), -2)
        self.assertEqual(mwcore.process.execute("cat", strings()), 0, "it has nothing to read")
        self.assertFalse(mwcore.process.externalTool("/nowhere", "none", [], ""))
        with self.assertRaises(TypeError):
            mwcore.process()


class Extraction(unittest.TestCase):
    def test_a_component_that_is_missing_changes_nothing(self):
        window = mwcore.razive()
        self.assertIsNone(window.extractionTool.extractComponent("none", ""))
        self.assertIsNone(window.extractionTool.removeExtractedDevices())


if __name__ == "__main__":
    unittest.main()
