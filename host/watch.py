"""Ends a script that doesn't return, when the user wants that. The windows can't ask meanwhile: another process does."""

import signal
import subprocess
import sys
import threading

from PyQt6 import sip
from PyQt6.QtCore import QCoreApplication, QObject, QSocketNotifier, Qt
from PyQt6.QtWidgets import QApplication, QMessageBox

YES = 3  # what the other process returns


class Watch(threading.Thread):
    """While it is entered, Ctrl+C in the terminal ends the script, not the program, and the user may be asked."""

    patience = 5  # seconds
    active = None  # of the script that was started first

    def __init__(self):
        super().__init__(daemon=True)
        self.ended = threading.Event()
        self.turn = threading.Lock()

    def __enter__(self):
        if Watch.active:
            return
        Watch.active = self
        self.before = signal.signal(signal.SIGINT, signal.default_int_handler)
        self.wakeup = signal.set_wakeup_fd(-1)  # nobody else hears of it
        self.start()

    def __exit__(self, *_):
        if Watch.active is not self:
            return
        Watch.active = None
        has_left = False
        while not has_left:
            try:
                with self.turn:
                    self.ended.set()
                signal.set_wakeup_fd(self.wakeup, warn_on_full_buffer=False)
                signal.signal(signal.SIGINT, self.before)
                has_left = True
            except KeyboardInterrupt:  # too late: the script is at its end
                pass

    def run(self):
        patience = self.patience
        while not self.ended.wait(patience):
            if self.windows_answer():
                continue
            if self.user_wants_the_end():
                with self.turn:
                    if not self.ended.is_set():  # later, it would end the program
                        signal.raise_signal(signal.SIGINT)
            else:
                patience *= 4

    def windows_answer(self):
        """A script that shows a dialog of its own waits for the user, and the windows go on."""
        probe = QObject()
        sip.transferto(probe, None)
        probe.moveToThread(QCoreApplication.instance().thread())
        probe.deleteLater()  # which its new thread does
        return any(self.ended.wait(0.1) or sip.isdeleted(probe) for _ in range(10))

    def user_wants_the_end(self):
        texts = [QCoreApplication.translate("razive", s) for s in ("A macro is still running, abort it?", "Yes", "No")]
        question = subprocess.Popen([sys.executable, __file__, *texts], stdin=subprocess.PIPE)
        while question.poll() is None:
            if self.ended.wait(0.1):
                question.terminate()
        return question.returncode == YES and not self.ended.is_set()


def ask(text, yes, no):
    application = QApplication(["Maskwerk"])
    box = QMessageBox(QMessageBox.Icon.Information, "Maskwerk", text)
    box.setWindowFlag(Qt.WindowType.WindowStaysOnTopHint)
    box.setAttribute(Qt.WidgetAttribute.WA_ShowWithoutActivating)  # it comes while the user types elsewhere
    end = box.addButton(yes, QMessageBox.ButtonRole.YesRole)
    go_on = box.addButton(no, QMessageBox.ButtonRole.NoRole)
    box.setDefaultButton(go_on)
    box.setEscapeButton(go_on)
    program = QSocketNotifier(sys.stdin.fileno(), QSocketNotifier.Type.Read)
    program.activated.connect(box.reject)  # it has ended
    box.exec()
    return YES if box.clickedButton() is end else 0


if __name__ == "__main__":
    sys.exit(ask(*sys.argv[1:]))
