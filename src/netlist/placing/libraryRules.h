#pragma once

#include <QHash>
#include <QStringList>

#include <vector>

class netListDevice;

// The layout rules of a component library: how a device gets its cell. A line of one of these sections begins with a
// condition, the words of a device's type that it is meant for:
//
//     [cell]
//     inv_x1 cells.gds inv_x1 a y vdd vss
class libraryRules {
 public:
    enum sections { cellFile, macroFile, openAccess, package, parts, ignore };
    struct rule {
        sections section;
        QString condition;
        QString fields;  // the rest of the line

        QString cell() const;  // that a layout file has; empty for one that is made
    };

    explicit libraryRules(const QString& text);  // of a component, or of a whole library, without its components

    // The text for a library in another folder: files that lay beside the old one are still found.
    static QString moved(const QString& text, const QString& from, const QString& to);

    // The files that the rules run as macros; those with a path of their own, and those that lie in the folder.
    static QStringList macros(const QString& text, const QString& folder);
    static QString withoutMacros(const QString& text, const QString& folder, const QStringList& macros);

    const rule* find(const netListDevice& device);  // the first one for the device; null for none

 private:
    static bool fits(const rule& r, const netListDevice& device);

    std::vector<rule> rules;
    QHash<std::pair<QString, bool>, const rule*> found;  // by what the answer depends on
};
