/*
 * Gives cells, nodes and devices words that a simulator can read and tell apart, and stores them
 * in the netlists. For each kind of name setWordsApart() chooses the rule that makes a word, and
 * wordsApart() resolves clashes by adding underscores. For SPICE the rule also depends on the
 * components: withParentheses() and spiceNaming have them write their netlist lines and look at
 * the letters these begin with. Cells are settled once across all netlists, nodes and devices in
 * each netlist by itself.
 */
#include "netlist/files/wordsApart.h"

#include "components/component.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceWord.h"
#include "netlist/netList.h"

#include <QRegularExpression>

#include <functional>

using wording = std::function<QString(const QString& name)>;

// By name; only of those that need another one than their own. Of two names, the first one keeps its word.
static QHash<QString, QString> wordsApart(const QStringList& names, bool withoutCase, const wording& wordFor) {
    QHash<QString, QString> taken, words;
    const auto use = [&](const QString& word, const QString& name) {
        // A word belongs to the first name that claims it. The same name may claim it again, so
        // repeated names share one.
        QString& owner = taken[withoutCase ? word.toLower() : word];
        if (owner.isEmpty()) owner = name;
        return owner == name;
    };
    // Names that need no change claim their words first. Of "D(0)" and "D[0]" in SPICE, the second
    // keeps D[0] whatever the order, and the first becomes D[0]_ unless it may keep its
    // parentheses.
    for (const QString& name : names)
        if (wordFor(name) == name) use(name, name);
    for (const QString& name : names) {
        QString word = wordFor(name);
        while (!use(word, name)) word += u'_';
        if (word != netListWord(name)) words[name] = word;
    }
    return words;
}

// The nodes whose devices all take "D(0)" for a name. Their names stay, since users know them from their simulations.
static QSet<QString> withParentheses(const netList& n) {
    QSet<int> others;
    QSet<QString> names;
    for (const netListNode& node : n.nodes)
        if (node.name.contains(u'(') || node.name.contains(u')')) names += node.name;
    if (names.isEmpty()) return names;
    for (const netListDevice& device : n.devices) {
        const component* const c = device.libcomponent;
        const QString line =
            c ? c->getNetlist("spice", netListChars::usual(), c->getParameters(), device.devicename) : QString();
        // A line that begins with another letter bars the nodes of its device from parentheses;
        // devices without a line bar nothing.
        if (line.isEmpty() || QStringView(u"CFHIJLRTVX").contains(line[0].toUpper())) continue;
        for (const netListDeviceConnection& pin : device.connections) others += pin.node;
    }
    names.removeIf([&](const QString& name) { return others.contains(n.getNode(name)); });
    return names;
}

// What SPICE wants of the names of a component's devices.
struct spiceNaming {
    explicit spiceNaming(const component& c) : letters(c.spiceLetters()) {
        // The component writes its lines for a device called 1. An F or H at the start of any
        // line, not just the first, makes the names operands, so "I-sense" becomes I_sense.
        static const QRegularExpression byCurrent("^[FH]", QRegularExpression::MultilineOption);
        isOperand = c.getNetlist("spice", netListChars::usual(), c.getParameters(), "1").contains(byCurrent);
    }
    QString wordFor(const QString& name) const {
        return withLetter(letters, isOperand ? spiceOperand(name) : spiceWord(name));
    }

    QString letters;
    bool isOperand;  // these elements name the source whose current controls them
};

// By name.
static QHash<QString, QString> spiceNamesOf(const netList& n) {
    QHash<const component*, spiceNaming> known;
    QHash<QString, QString> words;
    for (const netListDevice& device : n.devices) {
        const component* const c = device.libcomponent;
        // Devices without a component get no entry and take the plain word in setWordsApart().
        if (!c) continue;
        auto naming = known.constFind(c);
        if (naming == known.constEnd()) naming = known.insert(c, spiceNaming(*c));
        words[device.devicename] = naming->wordFor(device.devicename);
    }
    return words;
}

void setWordsApart(const QList<netList*>& netlists, bool forSpice, const otherGrounds& others) {
    const wording wordFor = [forSpice](const QString& name) { return spiceWord(name, !forSpice); };
    const wording cellWordFor = [&](const QString& name) {  // SPICE takes the word for ground wherever it stands
        return forSpice && simulatorNames::isGround(name) ? name + '_' : wordFor(name);
    };
    QStringList cells, globals;
    for (const netList* n : netlists) {
        cells += n->cellname;
        for (const netListNode& node : n->nodes)
            if (node.kind == netListNode::global) globals += node.name;
    }
    const QHash<QString, QString> words = wordsApart(cells, forSpice, cellWordFor);
    for (netList* n : netlists) {
        // Empty where the cell needs no other word.
        n->cellWord = words.value(n->cellname);
        QSet<QString> kept = forSpice && n == netlists.last() ? withParentheses(*n) : QSet<QString>();
        // Globals may occur in other netlists too, where nothing is kept; with parentheses here
        // they would get two different words.
        for (const QString& name : std::as_const(globals)) kept.remove(name);
        const QSet<QString> apart = others.value(n) - QSet<QString>(globals.begin(), globals.end());
        // The order is the precedence: globals, external nodes, then the rest. Repeats in the list
        // do no harm, since a name may claim its word again.
        n->nodeWords = wordsApart(globals + n->getExternalNodes() + n->getNodes(), forSpice, [&](const QString& name) {
            if (apart.contains(name)) return name + '_';
            return kept.contains(name) ? spiceWord(name, true) : wordFor(name);
        });
        QStringList devices;
        for (const netListDevice& device : n->devices) devices += device.devicename;
        devices.removeAll(QString());
        const QHash<QString, QString> names = forSpice ? spiceNamesOf(*n) : QHash<QString, QString>();
        n->deviceWords = wordsApart(devices, forSpice, [&](const QString& name) {
            const auto known = names.constFind(name);
            return known == names.constEnd() ? wordFor(name) : *known;
        });
    }
}
