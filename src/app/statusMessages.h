#pragma once

#include <QObject>
#include <QString>
#include <QTimer>

class QStatusBar;
class QThread;

// The status line of a window: nobody else writes or clears it. A message stays until it could be read, and then until
// the pointer moves on.
//
// What the user has just done is answered at once. What workers, macros and scripts tell comes after such an answer,
// and only the newest of that.
//
// A message has its result behind the first comma: "Minimum Size metal, no errors, merge before check". In a narrow
// window, what stands before the result is cut first, then the end.
class statusMessages : public QObject {
    Q_OBJECT

 public:
    explicit statusMessages(QStatusBar* bar);

    // Any thread. The line names files without their folders, and may be too narrow: the tool tip has the whole text.
    // An empty one takes back what a worker, a macro or a script has told.
    void tell(const QString& text, int shortest = 3000);
    // What the user can't do now, until a later command has worked. That an operation is in progress is true until it
    // ends, whoever tells it.
    void refuse(const QString& text);
    void worked();
    void hold(const QString& text);  // as long as it is true: until release()
    void release();
    void outdate();                      // the user takes back what the shown one is about
    void follow(const QThread* worker);  // the answers before its work make way for what it tells
    void wasRead();                      // the time for the shown one is over

 protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

 private:
    void workBegins();
    void workEnds();
    void answer(const QString& text, int shortest);
    void report(const QString& text, int shortest);
    void show(const QString& text, int shortest);
    void clear();
    void fit();

    QStatusBar* const bar;
    QTimer reading;
    QString shown;
    bool isAnswer = false;  // and not read yet
    bool isRefusal = false;
    QString later;    // the newest one that waits
    QString lasting;  // what is still true when the others have been read
    bool isWorking = false;
};
