"""Starts the editor: application object, splash, first window, event loop. Runs the Python text that windows hand back."""

import builtins
import os
import re
import signal
import sys
import threading
import traceback
import warnings
from collections import defaultdict
from contextlib import contextmanager

sys.setdlopenflags(os.RTLD_LAZY)  # a function that is missing ends the program when it is called, not at the start
import mwcore  # before the application object: the module brings the resources and the settings' defaults
from PyQt6 import sip
from PyQt6.QtCore import Q_ARG, QMetaObject, QObject, QTimer, QTranslator
from PyQt6.QtGui import QPixmap
from PyQt6.QtWidgets import QApplication
from terminal import Terminal
from watch import Watch

print_warning = warnings.showwarning


class Host(QObject):
    """Connects every editor window, and runs what they send. Each file has names of its own, which last as long as the program:
    the windows and timers of a script live in them, until its next run puts others in their place."""

    def __init__(self, application):
        super().__init__()
        self.scripts = defaultdict(new_names)
        self.names = {}  # of the last one
        self.folders = set()
        self.modules_of_program = set(sys.modules)
        self.windows, self.running, self.told = [], 0, set()
        application.focusWindowChanged.connect(self.connect_windows)

    def connect_windows(self, *_):
        self.windows = [w for w in QApplication.topLevelWidgets() if w in self.windows or self.connect(w)]

    def connect(self, window):
        if not isinstance(window, mwcore.mainWindow):
            return False
        window.executePython.connect(self.run)
        return True

    def catch_errors(self):
        """Those of threads, timers and signals, which outlive the run of their script; and what a call warns of."""
        sys.excepthook = self.tell
        threading.excepthook = lambda error: self.tell(*error[:3])
        warnings.showwarning = self.warn

    def warn(self, message, category, file, line, *rest):
        print_warning(message, category, file, line, *rest)
        if category is UserWarning:  # others are for developers
            self.report_once(warnings.formatwarning(message, category, file, line))

    def exec(self):
        """A timer or a button that calls sys.exit() ends as a script does. The program would end with all that is unsaved."""
        mwcore.exitEndsCall(True)
        try:
            return QApplication.exec()
        finally:
            mwcore.exitEndsCall(False)

    def tell(self, kind, error, trace):
        is_exit = issubclass(kind, SystemExit)
        if not is_exit:
            traceback.print_exception(kind, error, trace)
        text = last_words(error) if is_exit else description(error, trace)
        if text and kind is not KeyboardInterrupt:
            self.report_once(text)

    def report_once(self, text):
        """A timer may fail again and again."""
        window = next((w for w in self.windows if is_open(w)), None)
        if window and text not in self.told:
            self.told.add(text)
            report(window, text)

    def run(self, text):
        self.told.clear()
        window = self.sender()
        file, origin = (window.property(name) for name in ("pythonFile", "pythonWindow"))
        for name in "pythonFile", "pythonWindow":
            window.setProperty(name, None)
        try:
            with Watch(), self.modules(file), self.own(origin, file):
                exec(compile(text, file or "<macro>", "exec"), self.names)
        except KeyboardInterrupt:
            self.fail(window)
            if not sip.isdeleted(window):
                window.statusBar().showMessage(QApplication.translate("razive", "Aborted."), 2000)
        except SystemExit as end:
            if text := last_words(end):
                self.fail(window, text)
        except BaseException as error:
            traceback.print_exc()
            self.fail(window, description(error, error.__traceback__.tb_next))

    def fail(self, window, text=""):
        """Who has called the script gets 1 from executeMacro()."""
        if text:
            report(window, text)
        if not sip.isdeleted(window):
            window.setProperty("pythonFailed", True)

    @contextmanager
    def modules(self, file):
        """A script finds the modules beside it, and reads them anew: other scripts may have others of the same name, and the user
        edits them. One that another script calls shares with it what is beside both, which may hold values for it."""
        folder = os.path.dirname(file or "")
        others = {name: module for name, module in sys.modules.copy().items()
                  if name not in self.modules_of_program and is_below(module, self.folders)
                  and not (self.running and is_below(module, [folder]))}
        for name in others:
            del sys.modules[name]
        if not self.running:
            self.names["__modules__"] = others  # for the windows and timers of that script
        if file:
            self.folders.add(folder)
            sys.path.insert(0, folder)
        try:
            yield
        finally:
            if file and folder in sys.path:
                sys.path.remove(folder)
            if self.running:
                sys.modules.update(others)

    @contextmanager
    def own(self, window, file):
        """A script knows its file, and the window that it was started from by the names that macros have for it. They stay for
        its threads and timers. One that another script calls shares all names with that."""
        if not self.running:
            self.names = self.scripts[file]
            self.names["__modules_before__"] = self.names.pop("__modules__", {})  # what lives in them stays until the next run
        self.names.pop("__warningregistry__", None)  # what the last run was warned of
        before = {name: self.names[name] for name in ("__file__", "razive", "schematic", "drawing") if name in self.names}
        if file:
            self.names["__file__"] = file
        self.names["razive"] = window if isinstance(window, mwcore.razive) else None
        self.names["schematic"] = window if isinstance(window, mwcore.schematic) else None
        self.names["drawing"] = getattr(window, "drawing", None)
        self.running += 1
        try:
            yield
        finally:
            self.running -= 1
            if self.running:
                self.names.pop("__file__", None)
                self.names.update(before)


def new_names():
    names = {"__name__": "__main__", "mwcore": mwcore}

    def find(*wanted, **named):
        """A timer or a button may import when other scripts have run since: it finds the modules that its own script had."""
        own = names.get("__modules__", {})
        others = {name: sys.modules.get(name) for name in own}
        sys.modules.update(own)
        try:
            return __import__(*wanted, **named)
        finally:
            for name, module in others.items():
                if module:
                    sys.modules[name] = module
                else:
                    del sys.modules[name]

    names["__builtins__"] = vars(builtins) | {"__import__": find}
    return names


def is_below(module, folders):
    """Not what is installed there, nor what is compiled: a program can load that only once."""
    place = getattr(module, "__file__", None) or next(iter(getattr(module, "__path__", ())), "")
    return place.startswith(tuple(os.path.join(f, "") for f in folders)) and not re.search(r"/lib(64)?/python3|\.so$", place)


def last_words(end):
    return end.code if isinstance(end.code, str) else f"SystemExit: {end.code}" if end.code else ""


def description(error, trace):
    return "".join(traceback.format_exception_only(error) + traceback.format_tb(trace))


def is_open(window):
    return not sip.isdeleted(window) and window.isEnabled()  # one that the user has closed stays until its scripts end


def report(window, text):
    error = 1
    if is_open(window):
        QMetaObject.invokeMethod(window, "showReport", Q_ARG(str, text), Q_ARG(int, error))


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

    window = mwcore.project.newRazive()
    if window is None:
        return QApplication.translate("fileFailure", "The memory is full.")
    window.show()
    host = Host(application)
    host.catch_errors()
    host.connect_windows()  # before an autostart macro begins, which may call a script
    splash.close()
    if application.platformName() != "offscreen":  # where nobody could answer
        Terminal(application)

    files = [a for a in application.arguments()[1:] if not a.startswith("-")]
    if files:
        QTimer.singleShot(0, lambda: open_files(window, files))
    return host.exec()


def open_beside(window, name):
    """When an autostart macro has ended. A script's own call would wait until the file is there."""
    QMetaObject.invokeMethod(window, "open", Q_ARG(str, name), Q_ARG(bool, True))


def open_files(window, files):
    """The first layout opens in the first window, each further one in a window of its own; schematics open beside it."""
    layouts = [name for name in files if not mwcore.schematic.reads(name)]
    if layouts:
        open_beside(window, layouts[0])
    for name in layouts[1:]:
        another = mwcore.project.newRazive()
        if another is None:
            break
        another.show()
        open_beside(another, name)
    if len(layouts) < len(files):  # last: sheets add their cells to the layout
        sheets = mwcore.project.getSchematic(window)
        sheets.show()
        for name in files:
            if name not in layouts:
                QMetaObject.invokeMethod(sheets, "openGui", Q_ARG(str, name))  # a bundle may have opened it


if __name__ == "__main__":
    sys.exit(main(sys.argv))
