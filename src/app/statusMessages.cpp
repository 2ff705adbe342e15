#include "app/statusMessages.h"

#include <QStatusBar>
#include <QThread>

#include <utility>

statusMessages::statusMessages(QStatusBar* bar) : QObject(bar->window()), bar(bar) {
    connect(bar, &QStatusBar::messageChanged, this, [this](const QString& now) {
        if (!now.isEmpty()) return;
        const QString next = later.isEmpty() ? ofWork : std::exchange(later, {});
        if (!next.isEmpty()) show(next, false);
    });
}

void statusMessages::take(const QString& text) {
    const bool isAnswer = QThread::currentThread() == thread();
    QMetaObject::invokeMethod(
        this, [=, this] { show(text, isAnswer); }, Qt::QueuedConnection);
}

void statusMessages::workBegins() {
    told = bar->currentMessage();
    isWorking = true;
}

void statusMessages::workEnds() {
    ofWork.clear();
    isWorking = false;
}

void statusMessages::show(const QString& text, bool isAnswer) {
    const QString shown = bar->currentMessage();
    if (!isAnswer && !shown.isEmpty() && shown != told) {
        later = text;
        return;
    }
    told = isAnswer ? QString() : text;
    if (isWorking && !isAnswer) ofWork = text;
    later.clear();
    emit due(text);
}

#include "moc_statusMessages.cpp"
