#include "app/statusMessages.h"

#include "app/shownText.h"
#include "drawing/scriptPoints.h"

#include <QApplication>
#include <QElapsedTimer>
#include <QRegularExpression>
#include <QStatusBar>
#include <QThread>
#include <QWindow>

#include <algorithm>
#include <utility>

statusMessages::statusMessages(QStatusBar* bar) : QObject(bar->window()), bar(bar) {
    reading.setSingleShot(true);
    connect(&reading, &QTimer::timeout, this, &statusMessages::wasRead);
    bar->installEventFilter(this);
}

void statusMessages::tell(const QString& text, int shortest) {
    const bool isOwnThread = QThread::currentThread() == thread();
    if (isOwnThread) return scriptWork::isUnderWay() ? report(text, shortest) : answer(text, shortest);
    QMetaObject::invokeMethod(
        this, [=, this] { report(text, shortest); }, Qt::QueuedConnection);
}

void statusMessages::answer(const QString& text, int shortest) {
    if (text.isEmpty()) return;
    show(text, shortest);
    isAnswer = true;
}

void statusMessages::report(const QString& text, int shortest) {
    if (isWorking) lasting = text;
    later = isAnswer ? text : QString();
    if (!isAnswer) text.isEmpty() ? clear() : show(text, shortest);
}

void statusMessages::refuse(const QString& text) {
    tell(text, 2000);
    if (QThread::currentThread() == thread()) isRefusal = shown == text;
}

void statusMessages::worked() {
    if (isRefusal) outdate();
}

void statusMessages::hold(const QString& text) {
    answer(text, 0);
    lasting = text;
}

void statusMessages::release() {
    if (shown == lasting) clear();
    lasting.clear();
}

void statusMessages::outdate() {
    if (QThread::currentThread() != thread() || scriptWork::isUnderWay() || shown == lasting) return;
    isAnswer = false;
    clear();
    if (!later.isEmpty() || !lasting.isEmpty()) wasRead();
}

void statusMessages::follow(const QThread* worker) {
    connect(worker, &QThread::started, this, &statusMessages::workBegins);
    connect(worker, &QThread::finished, this, &statusMessages::workEnds);
}

void statusMessages::workBegins() {
    isAnswer = false;
    isWorking = true;
}

void statusMessages::workEnds() {
    const bool isOwn = shown == lasting;  // this worker was refused
    lasting.clear();
    isWorking = false;
    if (!isOwn && shown == QCoreApplication::translate("drawingField", "Error: Operation in progress. Please wait!"))
        outdate();
}

// A script on the thread of the windows may go on for long after a message. Many in a row aren't all painted: each
// costs as much as a thousand shapes.
static void repaintNow(QStatusBar* bar) {
    static QElapsedTimer time;
    static int count = 0;
    if (!time.isValid() || time.hasExpired(100)) {
        time.start();
        count = 0;
    }
    if (count++ < 10) bar->repaint();
}

void statusMessages::show(const QString& text, int shortest) {
    qApp->removeEventFilter(this);
    shown = text;
    isRefusal = false;
    bar->setToolTip(asTip(text));
    fit();
    repaintNow(bar);
    reading.start(std::max(shortest, 60 * int(text.size())));
}

void statusMessages::clear() {
    qApp->removeEventFilter(this);
    reading.stop();
    shown.clear();
    bar->setToolTip(asTip(shown));
    bar->clearMessage();
}

void statusMessages::wasRead() {
    isAnswer = false;
    if (const QString next = later.isEmpty() ? lasting : std::exchange(later, {}); !next.isEmpty() && next != shown)
        return show(next, 0);
    qApp->installEventFilter(this);  // for the pointer
}

// A file begins behind a blank, a quote, a bracket, or a letter that isn't Latin. The names of folders may have blanks,
// but what comes behind a file or a sentence is none.
static QString withoutFolders(QString text) {
    static const QRegularExpression folders(
        R"re((?<![!#-&*-Z\\^-~])/(?:(?:(?!\.\w+ |[,.:;)"] )[^/\n])*[^/\s]/)+(?=\S))re");
    return text.remove(folders);
}

// "Minimum Size metal, no errors (layer 4 is empty), 2 μm": what a command has found stands behind its name, which
// gives way first, down to a quarter of the line. It does so for its own sentence only, and not for a list that it is
// about.
static QString shortened(const QString& line, const QFontMetrics& font, int width) {
    static const QRegularExpression separator("[,;.] ");
    const qsizetype end = line.indexOf(separator);
    const QString name = line.left(end), rest = end < 0 ? QString() : line.mid(end);
    const QString result = rest.left(name.contains(": ") ? rest.indexOf(separator, 1) : rest.indexOf(". "));
    const int room = rest.startsWith(',') ? std::max(width / 4, width - font.horizontalAdvance(result)) : width;
    const QString shortName = font.elidedText(name, Qt::ElideMiddle, room);
    return shortName + font.elidedText(rest, Qt::ElideRight, width - font.horizontalAdvance(shortName));
}

// Beside a message, the bar has only its permanent widgets.
void statusMessages::fit() {
    if (shown.isEmpty()) return;
    const QString line = withoutFolders(shown);
    bar->showMessage(line);
    if (!bar->isVisible()) return;
    constexpr int margin = 8;
    int end = bar->width();
    for (const QWidget* fixed : bar->findChildren<QWidget*>(Qt::FindDirectChildrenOnly))
        if (fixed->isVisible()) end = std::min(end, fixed->x());
    const int width = end - 2 * margin;
    const bool namesFile = line != shown;  // whose commas and dots mean nothing
    const qsizetype first = line.indexOf(". ");
    const bool followsNotice = first >= 0 && shown.startsWith(line.left(first));  // the file, in a later sentence
    const Qt::TextElideMode cut = followsNotice ? Qt::ElideRight : Qt::ElideMiddle;
    bar->showMessage(namesFile ? bar->fontMetrics().elidedText(line, cut, width)
                               : shortened(line, bar->fontMetrics(), width));
}

bool statusMessages::eventFilter(QObject* watched, QEvent* event) {
    const auto type = event->type();
    if (watched == bar && (type == QEvent::Resize || type == QEvent::Show || type == QEvent::LayoutRequest)) fit();
    const bool isPointer = type == QEvent::MouseMove && watched == bar->window()->windowHandle();
    if (isPointer && shown != lasting) clear();
    return false;
}

#include "moc_statusMessages.cpp"
