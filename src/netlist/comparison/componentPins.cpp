/*
 * Finds out from the line that a component writes for SPICE, and from its extraction, which two
 * pins may be exchanged and which parameters hold its size, its width and its multiplier. To see
 * where a parameter ends up, it gives the values marks, has the line written and looks for these
 * marks in it. The constructor settles the kind of the value first, as the search for the size
 * depends on it.
 */
#include "netlist/comparison/componentPins.h"

#include "components/component.h"
#include "extraction/extractionMethodCore.h"
#include "netlist/files/netListChars.h"
#include "netlist/files/spiceValue.h"
#include "netlist/pinNames.h"

#include <QMap>
#include <QRegularExpression>

// The device is called by its prefix and a 1, such as R1, and its pins stand in the line as
// $node(name), which the patterns below rely on.
static QString lineOf(const component& c, const QList<componentParameter>& values) {
    return c.getNetlist("spice", netListChars::usual(), values, c.prefix + '1');
}

// The value at index 2 becomes 700003, and taking this number off again gives 2. The patterns
// below look for six digits that begin with 7 or 70, so they have to change along with it.
static constexpr int firstMark = 700'001;  // numbers that no line has by itself stand for values

// An extraction can't tell the ends of some devices apart, and for SPICE it is no matter how a resistor, a capacitor or
// an inductor lies, nor which end of a transistor with a gate is the drain, but for those that are bought in a package.
// What is called may be anything: its extraction tells, or the letter of its devices.
componentPins::componentPins(const component& c) {
    // The end of the pattern refuses a line with a third pin, for which two exchangeable ends
    // would be wrong.
    static const QRegularExpression passive(R"(^[RCL]\S*\s+\$node\(([^()]*)\)\s+\$node\(([^()]*)\)(?![\s\S]*\$node))");
    static const QRegularExpression transistor(R"(^X\S*\s+\$node\([dD]\w*\)\s+\$node\([gG]\w*\)\s+\$node\([sS])"),
        besideGate(R"(^\S+\s+\$node\(([^()]*)\)\s+\$node\([^()]*\)\s+\$node\(([^()]*)\))");
    static const QStringList marked{"polcap", "C_polar", "ind2"};  // at one end
    static const QMap<QString, joinedValue::kinds> letters{{"M", joinedValue::width},
                                                           {"R", joinedValue::resistance},
                                                           {"C", joinedValue::capacitance},
                                                           {"Q", joinedValue::area},
                                                           {"D", joinedValue::area}},
        methods{{"MOS-default", joinedValue::width},
                {"R-thinFilm", joinedValue::resistance},
                {"C-parallelPlate", joinedValue::capacitance}};
    // The fields are copied under the lock; what follows works with the copies.
    QReadLocker guard(&component::lock);
    const QString name = c.name, method = c.extractionMethod, prefix = c.prefix.left(1).toUpper();
    const bool isBought = c.razive.contains("[package]");
    const QMap<QString, QString> values = extractionMethodCore::readLines(c.extractionDeviceParameter);
    QStringList ports;
    if (!method.isEmpty())
        ports = extractionMethodCore::readLines(c.extractionParameter)["ports"].split(',', Qt::SkipEmptyParts);
    guard.unlock();
    found = pinsLike(ports.mid(0, 3), c.getPortnames());  // no search finds more
    // If no port of the extraction fits a pin of the component, its own names stay.
    if (!found.isEmpty()) ports = found;
    // The letters of the devices come before the line: with "M" and a line "X1 ...", the letter is
    // M, and without any it is X.
    const QString text = lineOf(c, c.getParameters()), letter = (c.spiceLetters() + text).left(1).toUpper();
    const bool isCalled = letter.isEmpty() || letter == u"X";
    findOthers(c);
    kind = letters.value(isCalled ? prefix : letter);
    // For a call, the extraction knows better than the prefix; a method that isn't listed leaves
    // the kind as it is.
    if (isCalled || method == u"MOS-default") kind = methods.value(method, kind);
    if (isCalled && method.isEmpty() && text.contains(transistor)) kind = joinedValue::width;
    if ((method == u"MOS-default" || method == u"R-thinFilm") && ports.size() > 1)
        ends = ports.mid(0, 2);
    else if (!isBought && (letter == u"M" || (isCalled && text.contains(transistor))))
        ends = besideGate.match(text).capturedTexts().mid(1);
    else if (!marked.contains(name))
        ends = passive.match(isCalled ? prefix + text.mid(1) : text).capturedTexts().mid(1);
    if (kind == joinedValue::width) sizes = QStringList("w");
    if (kind == joinedValue::area) sizes = QStringList("area");
    if (kind != joinedValue::resistance && kind != joinedValue::capacitance) return;
    const QString measured = kind == joinedValue::resistance ? "$res" : "$cap";
    // The parameter that takes the measured value is the size. If several do, the last one in the
    // order of their names counts.
    for (const auto& [parameter, value] : values.asKeyValueRange())
        if (value.contains(measured)) sizes = QStringList(parameter);
    isMeasured = kind == joinedValue::resistance && !sizes.isEmpty();
    findSize(c);
}

// Without an extraction, it is the number that stands alone in the line, as in "R1 a b 1k".
void componentPins::findSize(const component& c) {
    static const QRegularExpression number(R"((?:(\w+)\s*=[^\s=]*)?\b(7\d{5})\b)");
    QList<componentParameter> values = c.getParameters();
    // Texts that are no numbers, such as names of models, stay as they are, so they can't be taken
    // for the size.
    for (qsizetype i = 0; i < values.size(); i++)
        if (sizes.contains(values[i].name) || numberIn(values[i].getValue(), false))
            values[i].setString(QString::number(firstMark + i));
    for (const QRegularExpressionMatch& m : number.globalMatch(lineOf(c, values))) {
        const QString parameter = values.value(m.captured(2).toInt() - firstMark).name, word = m.captured(1);
        // With a size from the extraction, only its own mark counts; without one, only a number
        // that has no word before it.
        if (sizes.isEmpty() ? !word.isEmpty() : sizes[0] != parameter) continue;
        sizes = {parameter, word.isEmpty() ? QString(kind == joinedValue::resistance ? "r" : "c") : word.toLower()};
        return;
    }
}

// Marks every value, also those that are texts. From "w=700001 m=700002", the first parameter goes
// to the width and the words, the second to the multipliers.
void componentPins::findOthers(const component& c) {
    static const QRegularExpression text(R"((?:(\w+)\s*=\s*)?([^\s=]+))"), mark(R"(70\d{4})");
    QList<componentParameter> values = c.getParameters();
    for (qsizetype i = 0; i < values.size(); i++) values[i].setString(QString::number(firstMark + i));
    for (const QRegularExpressionMatch& m : text.globalMatch(lineOf(c, values))) {
        const QString word = m.captured(1).toLower();
        QStringList own;
        // One text may hold several marks, as in a formula, so all parameters in it are collected.
        for (const QRegularExpressionMatch& value : mark.globalMatch(m.captured(2)))
            own += values.value(value.captured().toInt() - firstMark).name;
        if (own.isEmpty()) continue;
        if (word == u"m" || word == u"mult") times += own.last();
        if (word == u"w") width = own;
        if (word.isEmpty() || word == u"w" || word == u"l") words += own;
    }
}
