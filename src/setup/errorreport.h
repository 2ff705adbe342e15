#pragma once

#include <QHash>
#include <QObject>
#include <QSet>
#include <QStringList>

#include <vector>

namespace severity {
enum level { fatal, error, strongWarning, warning, information };
}

// One message of a report. Repeated messages merge: a text comes once, with its count and what differed.
struct reportitem {
    QString text;
    int rang = 99;  // the most severe one it was recorded with
    int count = 0;
    QSet<QString> details;
};

// Collects what an operation has to tell, and turns it into one text, the worst first. One report belongs to one
// thread. Where a severity is a number ("rang"), it is that of severity::level.
//
//     errorreport report(nullptr, nullptr);
//     report.setTitle(tr("Open of DXF-File"));
//     report.addItem(tr("Unknown entity"), severity::warning, name);
//     report.showReport();
class errorreport : public QObject {
    Q_OBJECT
 public:
    explicit errorreport(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    void setTitle(const QString& text) { title = text; }
    // What varies between repetitions goes into detail, so that one line collects them. A text that is empty is
    // dropped.
    void addItem(const QString& text, severity::level rang, const QString& detail = QString(), int times = 1);
    // Of a save: something that is in the design isn't in the file, or not with its shape. Of a load: a shape of the
    // file isn't in the design.
    void addLoss(const QString& text, const QString& detail = QString(), severity::level rang = severity::error);
    bool hasLoss() const { return loss; }
    void abort(QString text);                         // the fatal message that ended the operation
    QString checkFile(QString fileName, bool write);  // why a file can't be read or written
    void clear();

    void generateReport();
    QString getReport();  // generates and returns the text
    void showReport();    // generates the text and shows it when it is severe enough for setup::showReport
    QString getMostErrorMessage() const;  // the first of the most severe ones; empty without a message

    // May be called on every thread.
    static void showReport(QString text, QString title, int rang);

    // The report that was generated last, by any thread; severity 5 means that it held no message.
    static int getLastRang();
    static QString getLastReport();
    static QString getLastRangString();  // such as "with errors"

    QString title;
    QString report;  // the text generated last

 private:
    bool loss = false;
    int worst = 5;                  // severity of the text in report
    std::vector<reportitem> items;  // in the order of their arrival
    QHash<QString, std::size_t> known;
};
