/*
 * Parses the text of a library into rules, kept in the order of its lines, and finds for a device
 * the first that fits. The static functions work on the text itself instead: they move file names
 * to another folder, or list and drop the lines that run macros. Both ways follow the same section
 * headings, but only the constructor skips the component blocks.
 */
#include "netlist/placing/libraryRules.h"

#include "fileio/fileFormat.h"
#include "netlist/files/netListLines.h"
#include "netlist/netListDevice.h"

#include <QDir>

#include <algorithm>

// The order is that of the enum sections, since an index found here is cast to it.
static const char* const sectionNames[] = {"cell", "macro", "oa", "package", "parts", "ignore"};

// The section that a line such as "[cell]" opens; -1 for an unknown one.
static int sectionOf(const QString& line) {
    // "[ cell ] x" gives "cell" too: what follows the bracket doesn't count.
    const QString name = line.mid(1).section(u']', 0, 0).trimmed();
    const auto known = std::find(std::begin(sectionNames), std::end(sectionNames), name);
    return known == std::end(sectionNames) ? -1 : int(known - sectionNames);
}

// "\r\n" leaves an empty line between two others, which the constructor skips.
static QStringList linesOf(QString text) { return text.replace(u'\r', u'\n').split(u'\n'); }

libraryRules::libraryRules(const QString& text) {
    int section = -1;
    bool inComponent = false;
    for (const QString& line : linesOf(text)) {
        if (line.isEmpty()) continue;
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
            // An ignore rule may have an empty condition but needs something after it; a rule of
            // another section is dropped without a condition.
            if (section == ignore ? !fields.isEmpty() : !condition.isEmpty())
                rules.push_back({sections(section), condition, fields});
        }
    }
}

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
        // Only a file that is found from the old folder and not from the new one gets a new path:
        // from "/a/lib" to "/a/new", "cells.gds" becomes "../lib/cells.gds". An absolute path
        // means the same from both folders, so its line stays as it is.
        if (file.isEmpty() || !before.exists(file) || now.exists(file)) continue;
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
    // A dot stands for the condition: "inv_x1 cells.gds ." names the cell "inv_x1".
    return name == u"." ? condition : name;
}

// What a rule runs; empty for none. A file with a cell may be a macro that draws it.
static QString macroOf(int section, const QString& rule, const QString& folder) {
    netListWords words(rule);
    const QString condition = words.nextButLast(), file = words.next();
    if (condition.isEmpty() || file.isEmpty()) return {};
    if (section == libraryRules::macroFile) return file;
    const fileFormat* const format = fileFormat::of(QDir(folder).filePath(file));
    return format && format->isMacro ? file : QString();
}

// For each line.
static QStringList macrosOf(const QStringList& lines, const QString& folder) {
    // Gets one entry for each line, an empty one where no macro runs, so that withoutMacros can
    // match both lists by index.
    QStringList macros;
    int section = -1;
    for (const QString& line : lines) {
        if (line.startsWith(u'[')) section = sectionOf(line);
        const bool isRule = !line.startsWith(u'[') && !line.startsWith(u'#');
        const bool hasFile = section >= 0 && section != libraryRules::openAccess && section != libraryRules::ignore;
        macros += isRule && hasFile ? macroOf(section, line, folder) : QString();
    }
    return macros;
}

QStringList libraryRules::macros(const QString& text, const QString& folder) {
    QStringList macros = macrosOf(linesOf(text), folder);
    macros.removeAll(QString());
    macros.removeDuplicates();
    return macros;
}

QString libraryRules::withoutMacros(const QString& text, const QString& folder, const QStringList& macros) {
    // Both lists come from the same split, so run[i] belongs to lines[i].
    const QStringList lines = linesOf(text), run = macrosOf(lines, folder);
    QStringList kept;
    for (qsizetype i = 0; i < lines.size(); i++)
        if (run[i].isEmpty() || !macros.contains(run[i])) kept += lines[i];
    return kept.join(u'\n');
}

// A package of a netlist's device is chosen by a piece of the type itself, in its letters.
bool libraryRules::fits(const rule& r, const netListDevice& device) {
    if (!device.canUse(r.condition)) return false;
    const bool isPackage = r.section == package || r.section == parts;
    // A device without placement needs the condition in its type with the same case: "SO8" fits
    // "opamp SO8", not "opamp so8". With a placement, canUse() alone decides.
    return !isPackage || device.placement || device.cellname.contains(r.condition);
}

const libraryRules::rule* libraryRules::find(const netListDevice& device) {
    // The placement is part of the key because fits() treats package rules differently with and
    // without one.
    const std::pair key(device.cellname, device.placement != nullptr);
    if (const auto known = found.constFind(key); known != found.constEnd()) return *known;
    // The order of the lines decides, so a special rule has to stand before a general one.
    const auto first = std::find_if(rules.begin(), rules.end(), [&](const rule& r) { return fits(r, device); });
    // A null is kept as well, which spares a second search. The pointers stay valid because rules
    // is filled only in the constructor.
    return found[key] = first == rules.end() ? nullptr : &*first;
}
