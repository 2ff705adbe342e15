#pragma once

#include <QMap>
#include <QString>
#include <QStringList>

#include <vector>

class component;

// Reads the description that OpenAccess keeps of a component: parenthesised lists of keys and their values. What it
// finds goes into the component at once: parameters that it doesn't have yet, and netlist templates, one for each
// simulator.
class cdfParser {
 public:
    cdfParser(const QString& text, component* target);

 private:
    struct node {  // an atom or a list
        QString atom;
        std::vector<node> list;
        bool isList = false, closed = true;
    };
    struct simulator {
        QString name, prefix;
        QStringList termOrder, instParameters, otherParameters;
        QMap<QString, QString> propMapping;
    };

    static node scan(const QString& text);
    static void trace(const node& list, const QString& place, int depth);
    template <class Use>
    static void forPairs(const node& list, bool skipsFirst, const Use& use);
    static QStringList atoms(const node& list);

    void readParameter(const node& list);
    void readSimulator(const QString& name, const node& list);
    QString spectreText(const simulator& s) const;
    QString spiceText(const simulator& s) const;
    void store(const QString& format, const QString& text, bool replaces);

    component* comp;
    int hspiceRank = 0;  // which of its blocks stands for "hspice": 1 hspiceD, 2 hspiceS, 3 hspice itself
};
