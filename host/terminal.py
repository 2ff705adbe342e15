"""What a terminal says to the program that was started there."""

import os
import signal
import threading

from PyQt6.QtCore import QMetaObject, QObject, QTimer, pyqtSignal
from PyQt6.QtWidgets import QApplication

import mwcore


class Terminal(QObject):
    """Ctrl+C, and the end of the terminal, close the windows as their buttons do: unsaved designs ask. A second Ctrl+C
    ends the program in any case."""

    woken = pyqtSignal()

    def __init__(self, application):
        super().__init__(application)
        self.is_closing = self.hangs = False
        self.streams = [stream for stream in range(3) if os.isatty(stream)]
        self.woken.connect(self.answer)
        self.reader, writer = os.pipe()
        os.set_blocking(writer, False)
        signal.set_wakeup_fd(writer, warn_on_full_buffer=False)
        signal.signal(signal.SIGINT, self.close)
        if signal.getsignal(signal.SIGHUP) is not signal.SIG_IGN:  # nohup
            signal.signal(signal.SIGHUP, self.close)
        threading.Thread(target=self.listen, daemon=True).start()

    def listen(self):
        """Python calls close() when it has something to do. Qt waits, or a window hangs: then another thread is needed."""
        while number := os.read(self.reader, 1)[0]:
            if number == signal.SIGINT:
                if self.hangs:
                    os._exit(128 + number)
                self.hangs = True
                mwcore.endMacros(True)
            self.woken.emit()

    def answer(self):
        self.hangs = False
        mwcore.endMacros(False)

    def close(self, number, _):
        if number == signal.SIGHUP:
            nowhere = os.open(os.devnull, os.O_RDWR)
            for stream in self.streams:  # or a script of a user who stays ends at its first print()
                os.dup2(nowhere, stream)
            os.close(nowhere)
        if not self.is_closing:
            self.is_closing = True
            signal.signal(signal.SIGINT, signal.SIG_DFL)
            QTimer.singleShot(0, self.close_windows)

    def close_windows(self):
        dialog = QApplication.activeModalWidget()
        if dialog and dialog.close():  # its window goes when that has done with it
            return QTimer.singleShot(0, self.close_windows)
        if not dialog:
            QMetaObject.invokeMethod(QApplication.instance(), "closeAllWindows")  # threads of scripts go on meanwhile
        if any(window.isVisible() for window in QApplication.topLevelWidgets()):  # the user stays
            signal.signal(signal.SIGINT, self.close)
            self.is_closing = False
