/*
 * Reads the text of a library into rules and finds the one that fits a device. The constructor
 * sorts the lines by the section they stand in, find takes the first fitting rule in the order of
 * the text and remembers it, and moved rewrites the file names of such a text for another folder.
 */
#include "netlist/libraryRules.h"

#include "netlist/netListDevice.h"
#include "netlist/netListLines.h"

#include <QDir>

#include <algorithm>

// The place of a name here is cast to the enum "sections", so both have to keep the same order.
static const char* const sectionNames[] = {"cell", "macro", "oa", "package", "parts", "ignore"};

// The section that a line such as "[cell]" opens; -1 for an unknown one.
static int sectionOf(const QString& line) {
    // "[cell] more" gives "cell". Letters count, so "[Cell]" is unknown.
    const QString name = line.mid(1).section(u']', 0, 0).trimmed();
    const auto known = std::find(std::begin(sectionNames), std::end(sectionNames), name);
    return known == std::end(sectionNames) ? -1 : int(known - sectionNames);
}

libraryRules::libraryRules(const QString& text) {
    // Lines before the first header, or below an unknown one, belong to no section and are
    // dropped.
    int section = -1;
    bool inComponent = false;
    for (const QString& line : QString(text).replace(u'\r', u'\n').split(u'\n', Qt::SkipEmptyParts)) {
        if (line.startsWith(u'#')) continue;
        if (line.startsWith(u'[')) {
            section = sectionOf(line);
            continue;
        }
        if (line.startsWith(u"<Component"))
            inComponent = true;
        else if (line.startsWith(u"</Component"))
            inComponent = false;
        else if (!inComponent && section >= 0) {
            netListWords words(line);
            const QString condition = words.nextButLast(), fields = words.rest();
            // A line to ignore devices may lack a condition but needs fields; in other sections
            // the condition is what counts.
            if (section == ignore ? !fields.isEmpty() : !condition.isEmpty())
                rules.push_back({sections(section), condition, fields});
        }
    }
}

// Keeps relative file names working when the text goes from one folder to another. Lines that need
// no change keep their exact spelling.
QString libraryRules::moved(const QString& text, const QString& from, const QString& to) {
    if (from.isEmpty() || to.isEmpty() || from == to) return text;
    const QDir before(from), now(to);
    QStringList lines = text.split(u'\n');
    int section = -1;
    for (QString& line : lines) {
        if (line.startsWith(u'[')) section = sectionOf(line);
        if (line.startsWith(u'[') || line.startsWith(u'#') || section < 0 || section == openAccess) continue;
        netListWords words(line);
        const QString condition = words.nextButLast(), file = words.next();
        // A name that also exists from the new folder stays, which covers absolute paths too.
        if (file.isEmpty() || !before.exists(file) || now.exists(file)) continue;
        // From "/a/lib" to "/a/work", "inv.gds" becomes "../lib/inv.gds".
        const QString path = now.relativeFilePath(before.absoluteFilePath(file));
        line = netListWords::word(condition) + '\t' + netListWords::word(path) + '\t' + words.rest();
    }
    return lines.join(u'\n');
}

QString libraryRules::rule::cell() const {
    if (section != cellFile) return {};
    netListWords words(fields);
    words.nextButLast();  // the file
    const QString name = words.next();
    // A "." stands for the condition itself: the rule for "inv" then means the cell "inv".
    return name == u"." ? condition : name;
}

// A package of a netlist's device is chosen by a piece of the type itself, in its letters.
bool libraryRules::fits(const rule& r, const netListDevice& device) {
    if (!device.canUse(r.condition)) return false;
    const bool isPackage = r.section == package || r.section == parts;
    return !isPackage || device.placement || device.cellname.contains(r.condition);
}

const libraryRules::rule* libraryRules::find(const netListDevice& device) {
    // The answer is kept per cell name and whether there is a placement. A rule that looked at
    // other fields of a device would need them in this key.
    const std::pair key(device.cellname, device.placement != nullptr);
    if (const auto known = found.constFind(key); known != found.constEnd()) return *known;
    const auto first = std::find_if(rules.begin(), rules.end(), [&](const rule& r) { return fits(r, device); });
    // "No rule" is kept as null. The pointers lead into "rules", which must not grow once
    // something has been found.
    return found[key] = first == rules.end() ? nullptr : &*first;
}
