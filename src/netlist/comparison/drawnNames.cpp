/*
 * Finds the layout's own name for a word from a netlist file. add() merely stores pairs; of()
 * converts them once an exact name fails, so that layouts whose names match don't pay for it.
 */
#include "netlist/comparison/drawnNames.h"

#include "netlist/files/spiceWord.h"

QString drawnNames::wordFor(const QString& name) const {
    const QString word = spiceWord(name);
    return haveCase ? word : word.toLower();
}

void drawnNames::add(const QString& name, const QString& written) {
    names.insert(name);
    unasked.emplace_back(written, name);
}

QString drawnNames::of(const QString& written) const {
    if (contain(written)) return written;
    for (const auto& [word, name] : std::exchange(unasked, {}))
        if (const QString key = wordFor(word); !words.contains(key)) words.insert(key, name);
    const auto known = words.constFind(wordFor(written));
    if (known != words.constEnd()) return *known;
    // What SPICE would take for the ground has a sign behind its name in files.
    const bool isGnd = written.compare(u"gnd_", Qt::CaseInsensitive) == 0;
    return isGnd ? words.value(wordFor(written.chopped(1)), written) : written;
}
