#include "python/interruptible.h"

#include "app/mainWindow.h"

#include <QThread>

static bool interrupted = false;
static struct sigaction before;

static void end(int number) {
    std::atomic_ref<bool>(interrupted).store(true);
    before.sa_handler(number);
}

interruptible::interruptible()
    : isMine(QThread::currentThread() == mainWindow::guiThread), ends(isMine ? &interrupted : nullptr) {
    if (!isMine) return;
    interrupted = false;
    sigaction(SIGINT, nullptr, &before);
    if (before.sa_handler == SIG_DFL || before.sa_handler == SIG_IGN) return;
    struct sigaction both = before;
    both.sa_handler = end;
    sigaction(SIGINT, &both, nullptr);
}

interruptible::~interruptible() {
    if (isMine) sigaction(SIGINT, &before, nullptr);
}
