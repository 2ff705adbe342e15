#pragma once

#include <QHash>

class netList;

// SPICE has no case: where a file has other letters than the layout, a comparison takes those of the layout.
class lettersOfLayout {
 public:
    explicit lettersOfLayout(const netList& drawn);
    void give(netList* wanted) const;  // to its nodes and devices
    QString cell(const QString& name) const { return cells.of(name); }
    QString node(const QString& name) const { return nodes.of(name); }

 private:
    class names {
     public:
        void add(const QString& name);
        QString of(const QString& name) const;

     private:
        QHash<QString, QString> known;  // by their own letters, and by small ones
    };
    names devices, cells, nodes;
};
