#pragma once

#include <QElapsedTimer>

class drawingField;

// Tells the status line how far a reader is. Throws an empty QString when the user aborts the operation.
class loadProgress {
 public:
    explicit loadProgress(drawingField* d, qint64 soFar = 0) : design(d), records(soFar) { sinceMessage.start(); }

    void count() {
        if (++records % 5000 == 0) check();
    }
    void tell();  // at once: at the end of a file

    static void endWhenAborted();

 private:
    void check();

    drawingField* design;
    qint64 records;
    QElapsedTimer sinceMessage;
};
