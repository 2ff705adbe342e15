/*
 * Reads a description made of nested lists and fills a component with its parameters and netlist
 * templates. The constructor does it all: scan builds a tree of nodes, forPairs walks its lists as
 * keys and values, and readParameter and readSimulator collect what they know and ignore other
 * keys. Lists that the text leaves open are not used as parameters or simulators. Each write to
 * the component happens under the write lock of component::lock, which is held just for that
 * write.
 */
#include "openaccess/cdfParser.h"

#include "components/component.h"
#include "setup/setup.h"

#include <algorithm>
#include <cstdio>
#include <utility>

// --- Lists ---

// Blanks and parentheses separate, a backslash takes the next character as it is, and a quoted text is one atom. The
// descriptions are six lists deep; what lies deeper is left out.
cdfParser::node cdfParser::scan(const QString& text) {
    // The root is in the stack too, so twelve lists can be open inside of it. A thirteenth is only
    // counted.
    constexpr int deepest = 12;
    node root{.isList = true};
    // Pointers into the tree stay valid because only the innermost open list grows, and none of
    // its own entries is open then.
    std::vector<node*> open{&root};
    // Counts the parentheses of lists left out, so that their closing ones don't close a list that
    // is kept.
    int tooDeep = 0;
    bool quoted = false, escaped = false;
    QString atom;
    const auto take = [&] {
        if (!tooDeep) open.back()->list.push_back({.atom = atom});
        atom.clear();
    };
    for (const QChar c : text) {
        if (escaped) {
            escaped = false;
            atom += c;
        } else if (c == u'\\') {
            escaped = true;
        } else if (c == u'"') {
            // Taken even if empty: "" has to be an atom, or the key before it would get the next
            // key as its value.
            if (quoted) take();
            quoted = !quoted;
        } else if (quoted || (c != u' ' && c != u'(' && c != u')')) {
            atom += c;
        } else {
            if (!atom.isEmpty()) take();
            if (c == u'(' && (tooDeep || open.size() > deepest)) {
                tooDeep++;
            } else if (c == u'(') {
                open.back()->list.push_back({.isList = true, .closed = false});
                open.push_back(&open.back()->list.back());
            } else if (c == u')' && tooDeep) {
                tooDeep--;
            } else if (c == u')') {
                // A closing parenthesis too many ends the scan, and what stands behind it is
                // ignored.
                if (open.size() == 1) return root;  // the text is over
                open.back()->closed = true;
                open.pop_back();
            }
        }
    }
    // Lists still open here keep closed = false, by which the constructor knows that they are cut
    // off.
    return root;
}

// A list of keys, each followed by its value. Some lists begin with a word that says nothing, most often "nil".
template <class Use>
void cdfParser::forPairs(const node& list, bool skipsFirst, const Use& use) {
    // Points to the key that waits for its value. In (nil name w defValue nil) the first nil is
    // passed over, name gets w, and the last nil is a value, since a key waits. A list where a key
    // should be is passed over, and so is a last key without a value.
    const node* key = nullptr;
    for (const node& n : list.list) {
        const bool first = skipsFirst && &n == &list.list.front();
        // The key is reset before use is called, so the next entry is looked at as a key again.
        if (key)
            use(std::exchange(key, nullptr)->atom, n);
        else if (!n.isList && !first && n.atom != u"nil")
            key = &n;
    }
}

QStringList cdfParser::atoms(const node& list) {
    QStringList all;
    for (const node& n : list.list)
        if (!n.isList) all += n.atom;
    return all;
}

// --- The trace: a line for each atom, with the key whose value it is, or the list in which it stands ---

static QString listAt(const QString& place) {
    static const QMap<QString, QString> names{{"cellCdf", "cellCdfData"},      {"parameters", "parametersList"},
                                              {"parametersList", "parameter"}, {"par_choices", "stringList"},
                                              {"propList", "propListData"},    {"prop_simInfo", "prop_simInfo"}};
    if (place.startsWith("simprop_")) return place + "_data";
    return names.value(place, place.startsWith("sim_") ? place : "unknown");
}

// Null in a list without keys.
static QString keyIn(const QString& place, const QString& atom) {
    // The empty prefix differs from a missing one: it gives the atom itself as key, while a place
    // that isn't listed gives null.
    static const QMap<QString, QString> prefixes{
        {"cellCdfData", ""}, {"parameter", "par_"}, {"propListData", "prop_"}, {"prop_simInfo", "sim_"}};
    if (atom == u"nil") return {};
    if (place.startsWith("sim_")) return "simprop_" + atom;
    return prefixes.contains(place) ? prefixes[place] + atom : QString();
}

void cdfParser::trace(const node& list, const QString& place, int depth) {
    // Null while no key waits. The path of a parameter's name is cellCdfData, parametersList,
    // parameter, and its value is shown with par_name.
    QString key;
    for (const node& n : list.list) {
        const bool isValue = !key.isNull();
        const QString at = isValue ? key : place;
        const int level = depth + isValue;
        if (n.isList)
            trace(n, listAt(at), level + (listAt(at) != at));
        else
            std::printf("%*s%s  (%s)\n", 2 * level, "", qPrintable(n.atom), qPrintable(at));
        key = isValue || n.isList ? QString() : keyIn(place, n.atom);
    }
}

cdfParser::cdfParser(const QString& text, component* target) : comp(target) {
    const node root = scan(text);
    if (setup::debug) {
        std::printf("cdfdata: %s\n", qPrintable(text));
        trace(root, "cellCdf", 1);
    }
    for (const node& cell : root.list) {
        forPairs(cell, false, [this](const QString& key, const node& value) {
            if (key == u"parameters") {
                // A parameter cut off by the end of the text could lack its type or default, so it
                // is left out as a whole.
                for (const node& parameter : value.list)
                    if (parameter.isList && parameter.closed) readParameter(parameter);
            } else if (key == u"propList") {
                forPairs(value, false, [this](const QString& name, const node& property) {
                    if (name != u"simInfo") return;
                    forPairs(property, true, [this](const QString& simulator, const node& info) {
                        if (info.isList && info.closed) readSimulator(simulator, info);
                    });
                });
            }
        });
    }
}

// --- Parameters ---

static QString unitOf(const QString& word) {
    // A word that isn't in the table is taken as the unit itself.
    static const QMap<QString, QString> units{
        {"lengthMetric", "m"}, {"resistance", "Ohm"},     {"capacitance", "F"}, {"inductance", "H"},
        {"time", "s"},         {"conductance", "1/Ohm"},  {"frequency", "Hz"},  {"power", "W"},
        {"powerDB", "dbm"},    {"lengthEnglish", "in"},   {"angle", "\u00b0"},  {"voltage", "V"},
        {"current", "A"},      {"temperature", "\u00b0C"}};
    return units.value(word, word);
}

static void setType(componentParameter* p, const QString& word) {
    static const QMap<QString, int> types{
        {"string", componentParameter::isString}, {"integer", componentParameter::isInt},
        {"int", componentParameter::isInt},       {"float", componentParameter::isDouble},
        {"cyclic", componentParameter::isList},   {"radio", componentParameter::isList},
        {"boolean", componentParameter::isList}};
    // An unknown word leaves the type as it was.
    p->type = types.value(word, p->type);
    // A boolean is a choice between two texts, so it brings its own list and needs no "choices".
    if (word == u"boolean") p->listValues = QStringList{"true", "false"};
}

void cdfParser::readParameter(const node& list) {
    static const QStringList yes{"true", "yes", "True"}, no{"false", "nil", "False", "no"};
    componentParameter p;
    QString standard;
    forPairs(list, false, [&](const QString& key, const node& value) {
        const QString& word = value.atom;
        // Of the values that are lists, only the choices count. They make the parameter a list
        // whatever type came before.
        if (value.isList) {
            if (key != u"choices") return;
            p.type = componentParameter::isList;
            p.listValues = atoms(value);
        } else if (key == u"name") {
            p.name = word;
        } else if (key == u"type") {
            setType(&p, word);
        } else if (key == u"defValue") {
            // Here nil means that there is no default, not a text "nil".
            standard = word == u"nil" ? QString() : word;
        } else if (key == u"display") {
            p.display = word;
        } else if (key == u"editable") {
            p.edit = word;
        } else if (key == u"prompt") {
            p.info = word;
        } else if (key == u"units") {
            p.unit = unitOf(word);
        } else if (key == u"callback") {
            p.callback = word;
        } else if (key == u"parseAsCEL") {
            // One word of yes turns this on, and no later one turns it off. The flag below works
            // the other way: only a word of no changes it, to off.
            p.parse = p.parse || yes.contains(word);
        } else if (key == u"parseAsNumber") {
            p.parseAsNum = p.parseAsNum && !no.contains(word);
        }
    });
    p.setString(standard);  // only now: the type says what it is, and may come later
    // A parameter without a name is dropped. One that the component has already stays as it is, so
    // of two with the same name the first one counts.
    if (!p.name.isEmpty() && !comp->existParameter(p.name)) {
        QWriteLocker guard(&component::lock);
        comp->parameters.append(p);
    }
}

// --- Netlist templates ---

void cdfParser::readSimulator(const QString& name, const node& list) {
    simulator s{.name = name};
    forPairs(list, true, [&s](const QString& key, const node& value) {
        // Lists of a key that comes again are added to the earlier ones, while a prefix or a
        // mapping is replaced.
        if (key == u"termOrder") s.termOrder += atoms(value);
        if (key == u"instParameters") s.instParameters += atoms(value);
        if (key == u"otherParameters") s.otherParameters += atoms(value);
        if (key == u"namePrefix" && !value.isList) s.prefix = value.atom;
        if (key == u"propMapping")
            forPairs(value, true, [&s](const QString& from, const node& to) {
                if (!to.isList) s.propMapping[from] = to.atom;
            });
    });
    if (name.isEmpty()) return;
    if (name == u"spectre") return store(name, spectreText(s), false);
    const QString text = spiceText(s);
    store(name, text, false);
    // hspiceD has rank 1, hspiceS 2, hspice 3, and any other simulator 0, which never gets past
    // the next line.
    const int rank = int(QStringList{"hspiceD", "hspiceS", "hspice"}.indexOf(name)) + 1;
    // After hspiceS with rank 2, hspiceD with rank 1 returns here, so the "hspice" template comes
    // from the highest rank, in whatever order they stand. Of equal ranks the later one wins.
    if (rank < std::max(hspiceRank, 1)) return;
    hspiceRank = rank;
    // Replaces even a template the component had before, unlike the calls above.
    store("hspice", text, true);
}

static QString references(const QStringList& terminals) {
    QString text;
    for (const QString& terminal : terminals) text += "$node(" + terminal + ") ";
    return text;
}

// Terminals D and G and a parameter w give: $devicename ( $node(D) $node(G) ) w="$w". If
// propMapping leads l to length, l is written as l="$length": the name is the simulator's, the
// value the component's.
QString cdfParser::spectreText(const simulator& s) const {
    QString text = "$devicename ( " + references(s.termOrder) + ") ";
    for (const QString& p : s.otherParameters) text += '$' + s.propMapping.value(p, p) + ' ';
    for (const QString& p : s.instParameters) text += p + "=\"$" + s.propMapping.value(p, p) + "\" ";
    return text;
}

QString cdfParser::spiceText(const simulator& s) const {
    // Without a prefix the device is written as the call of a sub-circuit, which begins with X.
    QString text = (s.prefix.isEmpty() ? "X" : s.prefix) + "$devicename " + references(s.termOrder);
    // The name of the component stands behind the nodes only if no other parameters do; these take
    // its place.
    if (s.otherParameters.isEmpty()) text += comp->getName() + ' ';
    for (const QString& p : s.otherParameters) text += '$' + s.propMapping.value(p, p) + ' ';
    for (const QString& p : s.instParameters) {
        const QString value = '$' + s.propMapping.value(p, p);
        // For w this gives $notEmpty($w;w="$w"), with the value in front as the condition and the
        // assignment behind it.
        text += "$notEmpty(" + value + ';' + p + "=\"" + value + "\") ";
    }
    return text + '\n';
}

void cdfParser::store(const QString& format, const QString& text, bool replaces) {
    QWriteLocker guard(&component::lock);
    // Unless told to replace, a template that is there already stays, whether it came from this
    // text or from before.
    if (replaces || !comp->netlists.contains(format)) comp->netlists[format] = text;
}
