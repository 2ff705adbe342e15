#pragma once

#include <QHash>
#include <QSet>

#include <utility>
#include <vector>

// The names that a layout has for what a file writes in its own words: "D(0)" is D[0] in SPICE, and d[0] as well.
class drawnNames {
 public:
    explicit drawnNames(bool haveCase) : haveCase(haveCase) {}
    void add(const QString& name) { add(name, name); }
    void add(const QString& name, const QString& written);  // of several that are written alike, the first one counts
    bool contain(const QString& name) const { return names.contains(name); }
    bool know(const QString& written) const { return contain(of(written)); }
    QString of(const QString& written) const;  // itself where the layout has no such name

 private:
    QString wordFor(const QString& name) const;

    bool haveCase;
    QSet<QString> names;
    mutable QHash<QString, QString> words;                     // names by what files write
    mutable std::vector<std::pair<QString, QString>> unasked;  // which nobody has needed yet
};
