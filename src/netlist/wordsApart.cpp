/*
 * Finds other words where names in a text would collide, and stores them in the netlists. Cells
 * are compared across all netlists, nodes and devices within each one.
 */
#include "netlist/wordsApart.h"

#include "netlist/netList.h"

// By name; only of those that need another one than their own. Of two names, the first one keeps its word.
static QHash<QString, QString> wordsApart(const QStringList& names, bool withoutCase) {
    QHash<QString, QString> taken, words;
    const auto use = [&](const QString& word, const QString& name) {
        QString& owner = taken[withoutCase ? word.toLower() : word];
        if (owner.isEmpty()) owner = name;
        return owner == name;
    };
    // Names that are words already come first, so that a converted name can't take the word of one
    // that needs no change.
    for (const QString& name : names)
        if (netListWord(name) == name) use(name, name);
    for (const QString& name : names) {
        QString word = netListWord(name);
        if (use(word, name)) continue;
        // Without regard to case, "Out" and "out" collide: the first keeps its word, the second
        // gets out_, or out__ if that is taken too.
        do word += u'_';
        while (!use(word, name));
        words[name] = word;
    }
    return words;
}

void setWordsApart(const QList<netList*>& netlists, bool withoutCase) {
    QStringList cells, globals;
    for (const netList* n : netlists) {
        cells += n->cellname;
        for (const netListNode& node : n->nodes)
            if (node.kind == netListNode::global) globals += node.name;
    }
    const QHash<QString, QString> words = wordsApart(cells, withoutCase);
    for (netList* n : netlists) {
        n->cellWord = words.value(n->cellname);
        // A name that comes twice is no clash, as it owns its word already. So globals may lead
        // the list and come again among the nodes.
        n->nodeWords = wordsApart(globals + n->getExternalNodes() + n->getNodes(), withoutCase);
        QStringList devices;
        for (const netListDevice& device : n->devices) devices += device.devicename;
        n->deviceWords = wordsApart(devices, withoutCase);
    }
}
