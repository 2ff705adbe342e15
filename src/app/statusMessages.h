#pragma once

#include <QObject>
#include <QString>

class QStatusBar;

// Brings short messages of all threads to a window's status bar. An answer to what the user has done stays readable:
// what workers tell meanwhile comes after it.
class statusMessages : public QObject {
    Q_OBJECT

 public:
    explicit statusMessages(QStatusBar* bar);
    void take(const QString& text);  // any thread
    void workBegins();               // the answers before make way for what it tells,
    void workEnds();                 // which stays until then

 signals:
    void due(QString text);  // to be shown at once; GUI thread

 private:
    void show(const QString& text, bool isAnswer);

    QStatusBar* bar;
    QString told;    // by a worker, and shown
    QString later;   // the newest one that waits
    QString ofWork;  // the newest one that was shown, while a worker is busy
    bool isWorking = false;
};
