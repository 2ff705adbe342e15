#pragma once

#include "netlist/firstIndex.h"
#include "netlist/netListNode.h"

#include <QList>

// The nodes of a netlist, in the order in which they came. A node changes through this list only, which finds it by
// name and by number; of equal ones the first.
class netListNodes {
 public:
    qsizetype size() const { return nodes.size(); }
    bool isEmpty() const { return nodes.isEmpty(); }
    const netListNode& operator[](qsizetype place) const { return nodes[place]; }
    auto begin() const { return nodes.cbegin(); }
    auto end() const { return nodes.cend(); }

    // Their place in the list; -1 for none.
    qsizetype named(const QString& name) const { return byName.first(name); }
    qsizetype numbered(int number) const { return byNumber.first(number); }
    qsizetype lastNumbered(int number) const { return byNumber.last(number); }

    void append(const netListNode& node);
    void rename(qsizetype place, const QString& name, bool isNumbered = false);
    void setKind(qsizetype place, int kind) { nodes[place].kind = kind; }
    void setStatus(qsizetype place, int status) { nodes[place].status = status; }
    void clear() { *this = {}; }

 private:
    QList<netListNode> nodes;
    firstIndex<QString> byName;
    firstIndex<int> byNumber;
};
