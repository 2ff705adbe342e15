#pragma once

#include "netlist/netList.h"

#include <map>
#include <utility>

// What a deck needs to know of the files that it includes. Their circuits stay there: they are no netlists of the deck.
struct includedFiles {
    // The circuit that a call names, whatever the case, with or without values behind the name; null for none.
    const netList* find(const QString& call) const;
    void add(netList circuit);
    void nameGlobalNodes(const QStringList& names);  // of the whole deck, in its letters

    struct state {
        bool isThere = true, hasDevices = false;  // with the files that it includes in turn
    };
    std::map<std::pair<QString, QString>, state> files;  // by their paths, and by names of parts: ".lib corners.lib tt"
    int open = 0;                                        // of these, while they are read
    std::map<QString, netList> circuits;                 // by names in lower case
    QStringList globalNodes, models;                     // as the files declare them; of models the first words
};
