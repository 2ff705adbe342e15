#pragma once

#include <QList>
#include <QStringList>

#include <span>
#include <vector>

class designRules;
class layoutDesign;

// What the user has entered in the form of a rule, each kind in the order of its fields. Lengths are database units.
struct ruleInput {
    QList<int> layers;  // -1: not used
    QList<int> lengths;
    QList<double> numbers;
    QList<bool> flags;
    int choice = 0;
    QStringList shown = {};  // lengths, numbers and the flags that are on, as results name them
};

// One part of such a form.
struct ruleField {
    enum kind { layer, length, number, choice, flag, picture };
    enum { afterActiveLayer = -3, activeLayer = -2, notUsed = -1 };

    kind type;
    const char* group;      // the title of the box around it, shared with the next fields that name it
    const char* text = "";  // beside it; of choices, all of them with "|" between; of a picture, its file
    double value = 0;       // at first
    double maximum = 1000000;
    const char* unit = "";  // of a number; "^2" stands for square user units
    int onlyFor = -1;       // the choice that it belongs to
};

// A rule as its users meet it: the command that asks for its parameters, and the check that it runs. The command's row
// in the catalogue has its menu text, icon and help.
struct ruleCommand {
    int command;
    int kind;  // of its violations, in saved lists and for macros: such a number stays. 0: it has none of its own
    // What the violations are called: %1 is the first layer. What stands in brackets goes when its layer is not used.
    // One name for each choice, with "|" between.
    const char* names;
    const char* title;              // of the form, or the question when only a layer is asked for
    std::vector<ruleField> fields;  // none: a layer
    void (*check)(designRules& rules, const ruleInput& in);

    QString nameOf(const ruleInput& in) const;
    // True wherever the recording runs: a layer is called as in the check that is recorded with it, by the name that a
    // drawing has for it, or by its number.
    QString recordedNameOf(const ruleInput& in, const layoutDesign& design) const;
};

// In the order of the buttons in the panel, six in a row. A row without a check keeps a place free.
std::span<const ruleCommand> ruleTable();
const ruleCommand& ruleOf(int command);

// What users read for the name of a violation: in their language, unless a macro has given it. Lists, reports, markers
// and macros keep the name itself.
QString shownRuleName(const QString& name);

// The same for a rule on the same layers, whether it has been called by their names or by the numbers that they had
// where it was recorded. `checked`: those that it looks at, where that is known.
QString ruleIdentity(const QString& name, const std::vector<int>& checked = {});
