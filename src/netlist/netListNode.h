#pragma once

#include <QString>

// A node of a netlist. Device pins refer to it by its number.
struct netListNode {
    enum kinds { unmarked, external, internal, global };  // external: a port of the cell; global: shared by all cells
    enum marks { open, done, faulty };                    // what the user says in the list of nodes

    QString name = QLatin1String("");
    int number = -1;
    int kind = unmarked;
    int status = open;
    bool isNumbered = false;  // nobody named it: its name comes from its number and gives way to others

    bool isNamedOutside() const { return kind == external || kind == global; }
};
