/*
 * Translates devices, values and equations between Qucs and SPICE. Towards SPICE, textsOf takes a
 * component's texts with a mark for the name, stores them by kind, and fills in name and pins for
 * the device at hand. Towards Qucs, asQucsDevice looks an element up in a table and passes its
 * value through qucsValue; what fits no row gets a form that keptElement can read back.
 * withEquations goes through a whole text twice: first to gather the known names of each scope,
 * then to rewrite the equations.
 */
#include "netlist/files/qucsWords.h"

#include "components/component.h"
#include "components/components.h"
#include "formats/schematic/qucs.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/spiceElements.h"
#include "netlist/netList.h"

#include <QRegularExpression>
#include <QSet>

#include <algorithm>

// Of the quoted and the bare value one is always empty, so joining both captures gives the value:
// R="1 k" T=5 yields "1 k" and "5".
QList<componentParameter> qucsParameters(const QString& values) {
    static const QRegularExpression pair(QStringLiteral("([\\w.]+)\\s*=\\s*(?:\"([^\"]*)\"|(\\S+))"));
    QList<componentParameter> list;
    for (const auto& found : pair.globalMatch(values)) {
        componentParameter& parameter = list.emplace_back();
        parameter.name = found.captured(1);
        parameter.stringValue = found.captured(2) + found.captured(3);
    }
    return list;
}

// A control character, so that replacing it later doesn't touch ordinary letters of the text.
static constexpr QChar nameMark(1);

// With a mark for the device's name.
static spiceTexts textsOf(const QString& type, const QString& values) {
    const component* const found = components::findComponent(qucs::getSymbol(type, values), "qucs");
    if (!found || values.contains(u'$')) return {};  // which would be a command of the component's text
    QList<componentParameter> parameters = found->getParameters();
    for (const componentParameter& given : qucsParameters(values)) {
        // A given value takes the place of the component's default; names that the component lacks
        // are added at the end.
        const auto known = std::find_if(parameters.begin(), parameters.end(),
                                        [&given](const auto& p) { return p.name == given.name; });
        if (known != parameters.end())
            *known = given;
        else
            parameters += given;
    }
    const netListChars chars = netListChars::usual();
    return {found->getNetlist("spice", chars, parameters, nameMark),
            found->getModel("spice", chars, parameters, nameMark)};
}

// Keys are in lower case because SPICE takes r1 and R1 for one name. Without a Qucs netlist the
// table stays empty, and textsOf finds no clashes.
qucsInSpice::qucsInSpice(const netList& netlist) : netlist(netlist) {
    if (!netlist.isQucs) return;
    for (const netListDevice& device : netlist.devices)
        kinds[netlist.getDeviceWord(device.devicename).toLower()] = device.cellname;
}

spiceTexts qucsInSpice::textsOf(const QString& kind) {
    // The kind is type and values together, such as R R="1k", split at its first blank. The texts
    // still hold the mark, so devices of one kind can share them.
    auto known = texts.constFind(kind);
    if (known == texts.constEnd())
        known = texts.insert(kind, ::textsOf(kind.section(u' ', 0, 0), kind.section(u' ', 1)));
    return *known;
}

spiceTexts qucsInSpice::textsOf(const netListDevice& device) {
    spiceTexts own = textsOf(device.cellname);
    // The text begins with the letter of the element, which most names have already. Without it, R1 must be no other
    // resistor, which is called 1.
    QString name = netlist.getDeviceWord(device.devicename);
    const auto hasLetter = [&name](const spiceTexts& t) { return t.netlist.startsWith(name[0], Qt::CaseInsensitive); };
    // With a text that begins with R, R1 is cut to 1 and comes out as R1 again. If a device 1 has
    // the same letter, R1 stays whole and becomes RR1. The size check comes first, since hasLetter
    // reads the first character and cutting must leave something.
    if (name.size() > 1 && hasLetter(own)) {
        const auto other = kinds.constFind(name.mid(1).toLower());
        if (other == kinds.constEnd() || !hasLetter(textsOf(*other))) name.remove(0, 1);
    }
    netListDevice named = device;
    // Pins are called by their place from here on, port1 first, whatever names they had. This is
    // done on a copy.
    for (qsizetype i = 0; i < named.connections.size(); i++)
        named.connections[i].name = "port" + QString::number(i + 1);
    own.netlist = expandPins(own.netlist.replace(nameMark, netListWord(name)), netListChars::usual(), named, netlist);
    own.model.replace(nameMark, netListWord(name));
    return own;
}

std::optional<QString> qucsValue(const QString& ofSpice) {
    // meg and mil stand before the single letters, or 5meg would be read as 5m with a unit "eg".
    // Letters behind the factor are dropped: 10pF gives 10p.
    static const QRegularExpression number(
        QStringLiteral("^([-+]?(?:\\d+\\.?\\d*|\\.\\d+)(?:e[-+]?\\d+)?)(meg|mil|[tgkmunpfa])?[a-z]*$"),
        QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression name(QStringLiteral("^(?:\\{\\s*(\\w+)\\s*\\}|'\\s*(\\w+)\\s*')$"));
    if (const auto match = name.match(ofSpice); match.hasMatch()) return match.captured(1) + match.captured(2);
    const auto match = number.match(QString(ofSpice).replace(u'\u00b5', u'u'));
    const QString factor = match.captured(2).toLower();
    if (!match.hasMatch() || factor == u"mil") return {};
    // Case matters in Qucs, where M is mega and m is milli. So meg, t and g become capitals, and
    // the other factors small letters.
    const bool isLarge = factor == u"t" || factor == u"g";
    return match.captured(1) + (factor == u"meg" ? "M" : isLarge ? factor.toUpper() : factor);
}

netListDevice asQucsDevice(netListDevice element) {
    // Qucs names the terminals that control a source first, and counts current the other way.
    static constexpr struct {
        char letter;
        const char *type, *value, *order;
    } rows[] = {{'R', "R", "R", "01"},   {'C', "C", "C", "01"},      {'L', "L", "L", "01"},     {'V', "Vdc", "U", "01"},
                {'I', "Idc", "I", "10"}, {'E', "VCVS", "G", "2013"}, {'G', "VCCS", "G", "2013"}};
    element.connections.resize(spiceNodeCount(element));
    const QChar letter = element.cellname[0];
    QString values = element.cellname.mid(2);
    if (values.isEmpty()) values = '0';  // only sources do without
    // Takes one value: 5, dc 5, dc=5, or R=1k where the letter is the element's own. With more, as
    // in "1k tc=1", nothing matches, the capture is empty and qucsValue returns none.
    static const QRegularExpression single(QStringLiteral("^(?:dc(?:\\s*=\\s*|\\s+)|([a-z])\\s*=\\s*)?([^\\s=]+)$"),
                                           QRegularExpression::CaseInsensitiveOption);
    const auto match = single.match(values);
    const bool isOwn = match.captured(1).isEmpty() || match.captured(1).toUpper() == letter;
    const std::optional<QString> value = isOwn ? qucsValue(match.captured(2)) : std::nullopt;
    for (const auto& row : rows) {
        const QLatin1StringView order(row.order);
        if (letter != QLatin1Char(row.letter) || !value || element.connections.size() != order.size()) continue;
        const QList<netListDeviceConnection> pins = element.connections;
        // Place i gets the old pin order[i], hence the copy. For E with the nodes p n cp cn,
        // "2013" gives cp p n cn.
        for (qsizetype i = 0; i < pins.size(); i++) element.connections[i] = pins[order[i].toLatin1() - '0'];
        element.cellname = QString("%1 %2=\"%3\"").arg(row.type, row.value, *value);
        return element;
    }
    netListGeneration::miss(element.devicename);
    // Double quotes would end the value early, and keptElement couldn't read it back. The pins
    // keep the order of SPICE here.
    element.cellname = QString("%1 Value=\"%2\"").arg(letter, QString(values).replace(u'"', u'\''));
    return element;
}

QString keptElement(const netListDevice& ofQucs) {
    static const QRegularExpression kept(QStringLiteral("^([A-Z]) Value=\"([^\"]*)\"$"));
    const auto match = kept.match(ofQucs.cellname);
    return match.hasMatch() ? match.captured(1) + u' ' + match.captured(2) : QString();
}

namespace {

// A netlist or one of its definitions, which knows what stands around it.
struct equationScope {
    int outer;
    QSet<QString> known;
    QList<std::pair<QString, QString>> equations = {};

    bool follows(const QString& value) const {
        // The look-behind skips letters that belong to a number, such as e3 in 1e3 or k in 2k. An
        // empty value, or one with other characters such as a comma, doesn't follow.
        static const QRegularExpression sum(R"(^[\w.+\-*/^() ]+$)"), word(R"((?<![\w.])[A-Za-z_]\w*)");
        if (!sum.match(value).hasMatch()) return false;
        for (const auto& name : word.globalMatch(value))
            if (!known.contains(name.captured())) return false;
        return true;
    }
    void solve() {
        // Equations may stand in any order: with b={2*a} before a={1}, the first round finds a and
        // the second b. A round without news ends the loop, so equations that need each other stay
        // unknown.
        for (qsizetype before = -1; before != known.size();) {
            before = known.size();
            for (const auto& [name, value] : equations)
                if (!known.contains(name) && follows(value)) known += name;
        }
    }
};

}  // namespace

QString withEquations(const QString& text) {
    static const QRegularExpression statement(
        R"(^\.(?:subckt|param)\b[^\r\n]*|^\.ends|^\*sweep \S+|\*equation (\w+)=\{([^}]*)\})",
        QRegularExpression::MultilineOption);
    std::vector<equationScope> scopes{
        {-1, {"pi", "sqrt", "exp", "ln", "log10", "sin", "cos", "tan", "abs", "min", "max"}}};
    std::vector<std::pair<QRegularExpressionMatch, int>> equations;
    int here = 0;
    for (const QRegularExpressionMatch& m : statement.globalMatch(text)) {
        const QString line = m.captured();
        if (line.startsWith(u"*sweep ")) {
            netListGeneration::miss(line.mid(7));
        } else if (line.startsWith(u'*')) {
            scopes[here].equations.emplace_back(m.captured(1), m.captured(2));
            equations.emplace_back(m, here);
        } else if (line == u".ends") {
            // A surplus .ends stays in the outermost scope.
            here = std::max(scopes[here].outer, 0);
        } else {
            if (line.startsWith(u".subckt")) {
                // Scopes are held by index, since the vector may move them when it grows. Values
                // on the .subckt line belong to the new scope.
                scopes.push_back({here, {}});
                here = int(scopes.size()) - 1;
            }
            for (const componentParameter& p : qucsParameters(line)) scopes[here].known += p.name;
        }
    }
    // An outer scope always stands before its inner ones, so its names are complete when they are
    // copied.
    for (equationScope& s : scopes) {
        if (s.outer >= 0) s.known += scopes[s.outer].known;
        s.solve();
    }
    QString done;
    qsizetype from = 0;
    for (const auto& [m, scope] : equations) {
        const QString name = m.captured(1), value = m.captured(2);
        // The value itself is checked, not the name, which a .param line may have made known
        // already.
        const bool isParameter = scopes[scope].follows(value);
        if (!isParameter && name != u"Export") netListGeneration::miss(name);
        done += QStringView(text).mid(from, m.capturedStart() - from);
        // The line break is needed because an equation may stand behind other text on its line.
        done += (isParameter ? "\n.param " : "\n* ") + name + "={" + value + '}';
        from = m.capturedEnd();
    }
    return done += QStringView(text).mid(from);
}
