/*
 * Collects messages, counts how often each one came and writes them as a text grouped by severity,
 * the worst first. Every message goes through addItem; generateReport makes the text and also
 * copies the result into variables shared by the whole program. The static getters, lastNotice and
 * worstMessages answer from those, so they work without a report object. The mutex lastTurn guards
 * them. A lower number is a worse severity.
 */
#include "setup/errorreport.h"

#include "setup/notice.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <algorithm>
#include <cstdio>
#include <mutex>

namespace {

// The position in this table is the severity number, so the order has to match severity::level.
// The texts are only marked for translation here; tr() looks them up when they are used.
struct {
    const char* header;
    const char* phrase;
} const severities[] = {
    {QT_TRANSLATE_NOOP("errorreport", "Fatal errors:"), QT_TRANSLATE_NOOP("errorreport", "with fatal errors")},
    {QT_TRANSLATE_NOOP("errorreport", "Errors:"), QT_TRANSLATE_NOOP("errorreport", "with errors")},
    {QT_TRANSLATE_NOOP("errorreport", "Strong warnings:"), QT_TRANSLATE_NOOP("errorreport", "with strong warnings")},
    {QT_TRANSLATE_NOOP("errorreport", "Warnings:"), QT_TRANSLATE_NOOP("errorreport", "with warnings")},
    {QT_TRANSLATE_NOOP("errorreport", "Informations:"), QT_TRANSLATE_NOOP("errorreport", "with informations")},
};
// One past the last severity, 5 here: the result of a report without messages.
constexpr int noMessage = std::size(severities);
constexpr int mostDetails = 10000;  // of a message: a damaged file has one for each of its lines

// The report that was generated last.
std::mutex lastTurn;
int lastRang = 0;
QString lastReport;
QString worstTexts;
QStringList notices;

}  // namespace

void errorreport::addItem(const QString& text, severity::level rang, const QString& detail, int times) {
    if (text.isEmpty()) return;
    if (!known.contains(text)) {
        // `known` holds the index in `items`, so items may not be moved or removed singly.
        known.insert(text, items.size());
        items.emplace_back().text = text;
    }
    reportitem& item = items[known.value(text)];
    // A new item has count 0 and takes the severity as it is; later ones can only make it worse. A
    // warning (3) that comes again as an error (1) becomes 1 and stays there.
    item.rang = item.count ? std::min(item.rang, int(rang)) : rang;
    item.count += times;
    // Beyond the limit the detail is dropped, but the count has gone on.
    if (!detail.isEmpty() && item.details.size() < mostDetails) item.details.insert(detail);
}

void errorreport::addLoss(const QString& text, const QString& detail, severity::level rang) {
    loss = true;
    addItem(text, rang, detail);
}

void addNotice(errorreport* report, const QString& text, const QString& detail) {
    report->addItem(text, severity::warning, detail);
    // Notices outlive the report object. Each text is kept once, until generateReport runs for a
    // report that doesn't have it.
    std::lock_guard turn(lastTurn);
    if (!notices.contains(text)) notices << text;
}

// Only records the message; ending the work is up to the caller.
void errorreport::abort(QString text) {
    if (setup::debug) printf("Abort: %s\n", qPrintable(text));
    addItem(tr("Aborted. ") + text, severity::fatal);
}

// Explains a failure to open a file and doesn't try to open it. It gives a text even when it finds
// nothing wrong, so call it only after a failure.
QString errorreport::checkFile(QString fileName, bool write) {
    const QFileInfo file(fileName);
    if (write) {
        if (!file.exists()) return tr("File cannot be created.");
        return file.isWritable() ? tr("Unknown problem with File.") : tr("File is not writable.");
    }
    if (!file.exists()) return tr("File does not exist.");
    return file.isFile() ? tr("Cannot open File.") : tr("File is not a valid File.");
}

void errorreport::clear() {
    title = report = "";
    loss = false;
    // These two go together: an index left in `known` would point past the end of `items`.
    items.clear();
    known.clear();
}

static QString line(const reportitem& item) {
    QString text = QString::number(item.count) + " " + item.text;
    if (!item.details.isEmpty()) {
        QStringList details(item.details.begin(), item.details.end());
        details.sort();
        // Gives "3 text (a,b)". A full list of details ends in dots, as more may have been
        // dropped.
        text += " (" + details.join(",") + (details.size() < mostDetails ? ")" : ",...)");
    }
    return text + "\n";
}

void errorreport::generateReport() {
    report = title + "\n\n";
    worst = noMessage;
    for (int severity = 0; severity < noMessage; ++severity) {
        QString group;
        for (const reportitem& item : items)
            if (item.rang == severity) group += line(item);
        if (group.isEmpty()) continue;
        report += tr(severities[severity].header) + "\n\n" + group + "\n\n";
        worst = std::min(worst, severity);
    }
    QStringList texts;
    for (const reportitem& item : items)
        if (item.rang == worst) texts << item.text;
    // The text is complete by now, so other threads wait only while it is copied.
    std::lock_guard turn(lastTurn);
    lastRang = worst;
    lastReport = report;
    worstTexts = texts.join('\n');
    notices.removeIf([this](const QString& text) { return !known.contains(text); });
}

QString errorreport::getReport() {
    generateReport();
    return report;
}

void errorreport::showReport() {
    generateReport();
    showReport(report, title, worst);
    if (setup::debug) printf("report: %s\n%s\n", qPrintable(title), qPrintable(report));
}

QString errorreport::getMostErrorMessage() const {
    // The interpreter adds this one to the message of the error that stopped a macro.
    const QString aftermath = tr("Executing abort.");
    const reportitem* best = nullptr;
    // The comparison is strict, so of equally bad messages the first one wins. The 6 lies above
    // all severities in the table and lets any of them start.
    for (const reportitem& item : items)
        if (item.rang < (best ? best->rang : 6) && item.text != aftermath) best = &item;
    return best ? best->text : QString("");
}

int errorreport::getLastRang() {
    std::lock_guard turn(lastTurn);
    return lastRang;
}

QString errorreport::getLastReport() {
    std::lock_guard turn(lastTurn);
    return lastReport;
}

QString lastNotice() {
    std::lock_guard turn(lastTurn);
    QStringList all = notices;
    const auto isShorter = [](const QString& a, const QString& b) { return a.size() < b.size(); };
    // Works on a copy, so the notices keep their order. Those of equal length stay in the order
    // they came.
    std::stable_sort(all.begin(), all.end(), isShorter);  // there may be no room for what names many cells
    return all.join(' ');
}

QString worstMessages() {
    std::lock_guard turn(lastTurn);
    return worstTexts;
}

QString errorreport::getLastRangString() {
    // getLastRang takes the lock itself, and a std::mutex can't be locked twice by one thread, so
    // don't hold lastTurn here. A report without messages gives an empty text.
    const int rang = getLastRang();
    return rang >= 0 && rang < noMessage ? tr(severities[rang].phrase) : "";
}

#include "moc_errorreport.cpp"
