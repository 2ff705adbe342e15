#pragma once

#include <QElapsedTimer>

#include <utility>

class layoutDesign;

// Tells the status line how far a reader or a writer is. Throws an empty QString when the user aborts the operation.
class loadProgress {
 public:
    explicit loadProgress(layoutDesign* d, qint64 soFar = 0) : design(d), records(soFar) {}
    // In other words: the text holds %1 for the number of records, and its translation stands in the context.
    loadProgress(layoutDesign* d, const char* context, const char* text) : loadProgress(d) {
        this->context = context;
        this->text = text;
    }

    void count(qint64 more = 1) { countTo(records + more); }
    void countTo(qint64 n) {  // the same for a reader that has its own count
        if (n / 5000 != std::exchange(records, n) / 5000) check();
    }
    void tell();  // at once: at the end of a file

    static void endWhenAborted();

    static inline int moment = 100;  // ms between two messages, at least

 private:
    void check();

    layoutDesign* design;
    const char* context = "gds";
    const char* text = "%1 records loaded.";
    qint64 records;
    QElapsedTimer sinceMessage;
};
