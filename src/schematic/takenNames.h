#pragma once

#include <QHash>
#include <QString>

// Names in use, and the first free number behind a prefix. Many at a time cost little.
class takenNames {
 public:
    void take(const QString& name) { counts[name]++; }  // others may have it, too
    void release(const QString& name);
    QString firstFree(const QString& prefix);

 private:
    QHash<QString, int> counts;
    QHash<QString, int> firstTry;  // by prefix: all numbers below are taken
};
