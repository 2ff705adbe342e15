"""Starts the editor: application object, splash, first window, event loop. Runs the Python text that windows hand back."""

import os
import signal
import sys
import traceback

sys.setdlopenflags(os.RTLD_LAZY)  # a function that is missing ends the program when it is called, not at the start
import mwcore  # before the application object: the module brings the resources and the settings' defaults
from PyQt6.QtCore import Q_ARG, QMetaObject, QObject, QTimer, QTranslator
from PyQt6.QtGui import QPixmap
from PyQt6.QtWidgets import QApplication


class Host(QObject):
    """Connects every editor window, and runs what they send in one namespace that lasts as long as the program."""

    def __init__(self, application):
        super().__init__()
        self.names = {"__name__": "__main__", "mwcore": mwcore}
        self.windows = []
        application.focusWindowChanged.connect(self.connect_windows)

    def connect_windows(self, *_):
        self.windows = [w for w in QApplication.topLevelWidgets() if w in self.windows or self.connect(w)]

    def connect(self, window):
        if not isinstance(window, mwcore.mainWindow):
            return False
        window.executePython.connect(self.run)
        return True

    def run(self, text):
        try:
            exec(compile(text, "<macro>", "exec"), self.names)
        except SystemExit:
            QApplication.quit()
        except BaseException as error:
            traceback.print_exc()
            text = traceback.format_exception_only(error) + traceback.format_tb(error.__traceback__.tb_next)
            QMetaObject.invokeMethod(self.sender(), "showReport", Q_ARG(str, "".join(text)), Q_ARG(int, 1))  # an error


def main(arguments):
    application = QApplication(arguments)
    texts = QTranslator()
    for argument in arguments[1:]:
        if argument.startswith("-tr'") and argument.endswith("'"):  # texts that go before those of the language
            mwcore.setup.extraTranslator = argument[4:-1]
            if texts.load(mwcore.setup.extraTranslator):
                application.installTranslator(texts)
    signal.signal(signal.SIGINT, signal.SIG_DFL)
    splash = mwcore.splash(QPixmap(":/images/splash.png"))
    splash.show()
    application.processEvents()

    host = Host(application)
    window = mwcore.project.newRazive()
    window.show()
    splash.finish(window)
    host.connect_windows()

    files = [a for a in application.arguments()[1:] if not a.startswith("-")]
    if files:
        QTimer.singleShot(0, lambda: open_files(window, files))
    return application.exec()


def open_files(window, files):
    """The first layout opens in the first window, each further one in a window of its own; schematics open beside it."""
    layouts = [name for name in files if not mwcore.schematic.reads(name)]
    if layouts:
        window.open(layouts[0])
    for name in layouts[1:]:
        another = mwcore.project.newRazive()
        if another is None:
            break
        another.show()
        another.open(name)
    if len(layouts) < len(files):  # last: sheets add their cells to the layout
        sheets = mwcore.project.getSchematic(window)
        sheets.show()
        for name in files:
            if name not in layouts:
                sheets.open(name)


if __name__ == "__main__":
    sys.exit(main(sys.argv))
