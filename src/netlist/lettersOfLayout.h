#pragma once

#include <QHash>

class netList;

// Names that are found in any letters, in their own ones first.
class namesInLetters {
 public:
    void add(const QString& name);
    bool contain(const QString& name) const;  // in just these letters
    QString of(const QString& name) const;
    QString oneOf(const QString& name) const { return known.value(name.toLower(), name); }  // the same for all letters

 private:
    QHash<QString, QString> known;  // by their own letters, and by small ones
};

// SPICE has no case: where a file has other letters than the layout, a comparison takes those of the layout.
class lettersOfLayout {
 public:
    explicit lettersOfLayout(const netList& drawn);
    void give(netList* wanted) const;  // to its nodes and devices
    QString cell(const QString& name, const namesInLetters& ofDesign) const;
    QString node(const QString& name) const;  // those that no text names are called after their pins

 private:
    namesInLetters devices, cells, pins, nodes;
};
