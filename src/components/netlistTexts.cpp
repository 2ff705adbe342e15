/*
 * Turns the text a component holds for a netlist format into that of one device, with values in
 * place of the names behind a command sign. getNetlist() and getModel() choose the text and hand
 * it to processParameter(), which builds a deviceText for this one call. Its run() works in steps,
 * each on the result of the one before: repeat the part for parameters, fill in the device's name,
 * insert values, convert groups. fillingOrder() decides which parameters a value may name, namely
 * those behind its own, and so insertion comes to an end.
 */
#include "components/component.h"

#include "netlist/files/netListGroups.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/spiceValue.h"
#include "netlist/files/spiceWord.h"

#include <QFileInfo>
#include <QRegularExpression>

#include <algorithm>
#include <limits>
#include <vector>

namespace {

// Commands that begin where a parameter's name could: this text's own, and those that the netlist works off later. The
// ones in the second list take arguments.
constexpr const char* plainWords[] = {"librarypath", "parametername_", "sheetname", "filename",
                                      "nodename",    "nodeName",       "portname",  "portName"};
// These count only together with the sign that opens their arguments. So $node( is left for the
// netlist, while $node alone can be a parameter called node.
constexpr const char* argumentWords[] = {
    "addspace",
    "spicevalue",
    "spicemodel",
    "parameters",
    "node",
    "nodeNum",
    "nodes",
    "ports",
    "allports",
    "globalports",
    "netlist",
    "model",
    "notEmpty",
    "empty",
    "groundnode",
    "commandChar",
    "parameterStartChar",
    "parameterEndChar",
    "parameterSeparationChar",
};

// Keeps references to chars and values, so both must outlive it. order holds indexes into values,
// and names has the matching name with its command sign at the same place.
class deviceText {
 public:
    deviceText(const netListChars& chars, const QList<componentParameter>& values, std::vector<int> order)
        : chars(chars), values(values), order(std::move(order)) {
        for (const char* word : plainWords) words += chars.commandChar + word;
        for (const char* word : argumentWords) words += chars.opening(word);
        for (int i : this->order) names += chars.commandChar + values[i].name;
    }

    QString run(QString text, const QString& devicename, const QString& library);

 private:
    void repeatBody(QString& text);
    QString valueOf(const componentParameter& parameter, bool ofLines = false) const;
    // from is a place in order; names in front of it are not looked for. With a word, a name
    // becomes a group of that word instead of its value.
    void insertValues(QStringView text, std::size_t from, int depth, bool ofLines, QString& done,
                      const QString& word = {});
    void convertValues(const QString& word, QString (*convert)(QString), const QString& text, QStringList open,
                       bool inExpression, QString& done);
    // parameter must be an element of values itself, not a copy, since its index is worked out
    // from its address.
    QString inSpice(const componentParameter& parameter, int depth, const QString& word);

    // Values may name other parameters. Where that goes too far or too deep they stay as they are written.
    static bool mayInsert(const QString& value, qsizetype depth) {
        constexpr qsizetype deepest = 1000, work = 16;
        return netListGeneration::fits(depth < deepest ? value.size() + work : std::numeric_limits<qsizetype>::max());
    }

    const netListChars& chars;
    const QList<componentParameter>& values;
    const std::vector<int> order;
    QStringList words, names;
};

void deviceText::repeatBody(QString& text) {
    const QString key = chars.opening("parameters");
    const qsizetype pos = text.indexOf(key), end = pos < 0 ? -1 : netListGroups(text, "parameters", chars).closing(pos);
    if (end < 1) return;
    const QString body = text.mid(pos + key.size(), end - pos - key.size()).trimmed();
    QString copies;
    // The values themselves come later, from insertValues(). For w and l, the body
    // [$parametername:$parametervalue] gives [w:$w][l:$l], with nothing put between the copies.
    for (const componentParameter& parameter : values) {
        QString copy = body;
        fillIn(copy, chars.commandChar + "parametername", parameter.name);
        fillIn(copy, chars.commandChar + "parametervalue", chars.commandChar + parameter.name);
        if (!netListGeneration::fits(copy.size())) return;
        copies += copy;
    }
    text.replace(pos, end + chars.parameterEndChar.size() - pos, copies);
}

// The rest behind a line break would be a statement of its own. Only behind a "+" the value goes on.
QString deviceText::valueOf(const componentParameter& parameter, bool ofLines) const {
    // A line feed between a and b becomes a blank, one between a and +b stays. The ++ takes
    // several line ends as one, so that the first of two in front of a "+" can't match alone.
    static const QRegularExpression lineEnd("[\r\n]++(?![ \t]*\\+)");
    return ofLines ? parameter.getValue() : parameter.getValue().replace(lineEnd, " ");
}

// What has a line to itself in the text of a device is there to write lines, such as commands for a simulator.
bool fillsLine(QStringView text, qsizetype begin, qsizetype end) {
    const QStringView before = text.first(begin), behind = text.sliced(end);
    return before.sliced(before.lastIndexOf(u'\n') + 1).trimmed().isEmpty() &&
           behind.left(behind.indexOf(u'\n')).trimmed().isEmpty();
}

// At each command sign the longest name counts, so that neither a parameter n breaks $node( nor one called width
// $widthmax.
void deviceText::insertValues(QStringView text, std::size_t from, int depth, bool ofLines, QString& done,
                              const QString& word) {
    qsizetype copied = 0;
    for (qsizetype pos = text.indexOf(chars.commandChar); pos >= 0 && pos < text.size();) {
        const QStringView here = text.mid(pos);
        qsizetype longest = 0;
        for (const QString& word : words)
            if (word.size() > longest && here.startsWith(word)) longest = word.size();
        std::size_t parameter = order.size();
        // A name must be longer to win, so a command of equal length goes first. Of equal names
        // the first in order counts, which is the later one in values.
        for (std::size_t i = from; i < order.size(); i++)
            if (names[i].size() > longest && here.startsWith(names[i])) {
                longest = names[i].size();
                parameter = i;
            }
        // A value keeps its line breaks only when its name fills a line, and so did those of the
        // values it was reached through.
        const bool isKnown = parameter < order.size(),
                   isLines = ofLines && isKnown && fillsLine(text, pos, pos + longest);
        const QString value = isKnown ? valueOf(values[order[parameter]], isLines) : QString();
        if (isKnown && mayInsert(value, depth)) {
            done += text.mid(copied, pos - copied);
            // With width = 2*$w and w = 3, $width gives 2*3. A $width in the value of w stays, as
            // it lies in front of w in the order.
            if (word.isEmpty())
                insertValues(value, parameter + 1, depth + 1, isLines, done);
            else
                done += chars.opening(word) + values[order[parameter]].name + chars.parameterEndChar;
            copied = pos + longest;
        }
        pos = text.indexOf(chars.commandChar, pos + std::max<qsizetype>(longest, 1));
    }
    done += text.mid(copied);
}

// Some formats want a blank between number and unit.
QString spaced(QString value) {
    static const QRegularExpression number(QStringLiteral("([\\d.,]+)"));
    return value.replace(number, "\\1 ");
}

// Resistors, capacitors and inductors may have a model, which is no parameter.
QString valueOrModel(QString value) {
    // If spiceValue() has only put braces around the value, they are dropped, so that a model nmos
    // doesn't go in as {nmos}.
    const QString converted = spiceValue(value);
    return converted == '{' + value + '}' ? value : converted;
}

// What a value names has its own only where a block is placed, when the name is that of the block's parameter.
QString deviceText::inSpice(const componentParameter& parameter, int depth, const QString& word) {
    const auto place = std::ranges::find(order, int(&parameter - values.data()));
    QString value;
    const QString text = valueOf(parameter);
    // In an expression, names become groups of word, for convertValues() to convert their values
    // as well: for spicevalue, {2*$w} becomes {2*$spicevalue(w)}. Without braces the value of w
    // goes in directly.
    const bool isExpression = text.contains(u'{');
    insertValues(text, place - order.begin() + 1, depth, false, value, isExpression ? word : QString());
    if (isExpression || value.trimmed().startsWith(chars.commandChar)) {
        // Wraps the names that insertValues() has left, such as those earlier in the order. The ++
        // keeps it from matching part of a word in front of a bracket, so $spicevalue(w) isn't
        // wrapped again.
        const QRegularExpression reference(QRegularExpression::escape(chars.commandChar) + R"((\w++)(?!\())");
        value.replace(reference, chars.opening(word) + "\\1" + chars.parameterEndChar);
    }
    return value;
}

// Values in another form. A name that stands in its own value gives nothing there, but for SPICE it is that of the
// block around.
void deviceText::convertValues(const QString& word, QString (*convert)(QString), const QString& text, QStringList open,
                               bool inExpression, QString& done) {
    const QString key = chars.opening(word);
    netListGroups groups(text, word, chars);
    qsizetype from = 0;
    for (qsizetype pos = text.indexOf(key); pos >= 0;) {
        const qsizetype end = groups.closing(pos);
        const QString name = end < 1 ? QString() : text.mid(pos + key.size(), end - pos - key.size()).trimmed();
        const auto last = std::find_if(values.rbegin(), values.rend(), [&](const auto& p) { return p.name == name; });
        const bool isKnown = last != values.rend() && !open.contains(name), forSpice = convert != spaced;
        const QString value = isKnown ? valueOf(*last) : QString();
        // For SPICE, a name that is unknown or already open stays as written. For addspace it goes
        // on with an empty value, and the group vanishes.
        if (end < 1 || !mayInsert(value, open.size()) || (forSpice && !isKnown)) {
            pos = text.indexOf(key, pos + 1);
            continue;
        }
        const QStringView before = QStringView(text).mid(from, pos - from);
        // The last brace decides, and a part without braces keeps the state from before. In
        // {2*$spicevalue(w)} the part {2* turns it on.
        if (before.contains('{') || before.contains('}'))
            inExpression = before.lastIndexOf('{') > before.lastIndexOf('}');
        done += before;
        QString converted = convert(forSpice && !value.isEmpty() ? inSpice(*last, int(open.size()) + 1, word) : value);
        if (inExpression && forSpice)
            converted.replace('{', '(').replace('}', ')');  // SPICE has no expression in another one
        // The converted value may hold groups of its own. open carries the names under way, so a
        // chain that comes back to one of them stops.
        if (!value.isEmpty()) convertValues(word, convert, converted, open + QStringList(name), inExpression, done);
        from = end + chars.parameterEndChar.size();
        pos = text.indexOf(key, from);
    }
    done += QStringView(text).mid(from);
}

QString deviceText::run(QString text, const QString& devicename, const QString& library) {
    const bool groups = !chars.parameterStartChar.isEmpty() && !chars.parameterEndChar.isEmpty();
    if (groups) repeatBody(text);
    const QString word = netListWord(devicename);
    // Comes before insertValues(), so $devicename is filled in where the text has it, but not
    // where a value brings it.
    fillIn(text, chars.commandChar + "devicename", word);
    if (const QString key = chars.opening("spicename"); groups && text.contains(key))
        for (char letter = 'A'; letter <= 'Z'; letter++)
            for (const QString& letters : {QString(letter), letter + QString("X")})
                fillIn(text, key + letters + chars.parameterEndChar, withLetter(letters, word));
    QString filled;
    insertValues(text, 0, 0, true, filled);
    if (const QString folder = chars.commandChar + "librarypath"; filled.contains(folder))
        fillIn(filled, folder, QFileInfo(library).absolutePath());
    // Counts down, as $parametername_1 is also the beginning of $parametername_12.
    if (const QString numbered = chars.commandChar + "parametername_"; filled.contains(numbered))
        for (qsizetype i = values.size() - 1; i >= 0; i--)
            fillIn(filled, numbered + QString::number(i), values[i].name);
    if (!groups) return filled;
    QString spacedText, withModels, done;
    // A value put in by addspace may bring a spicevalue group, which the last pass still converts.
    // The other way round, the group would stay.
    convertValues("addspace", spaced, filled, {}, false, spacedText);
    convertValues("spicemodel", valueOrModel, spacedText, {}, false, withModels);
    convertValues("spicevalue", spiceValue, withModels, {}, false, done);
    return done;
}

}  // namespace

QString component::processParameter(QString text, netListChars chars, const QList<componentParameter>& values,
                                    const QString& devicename) const {
    if (!text.contains(chars.commandChar)) return text;
    const netListGeneration own;
    netListGeneration::addDevice(values.size());
    return deviceText(chars, values, fillingOrder(this, values)).run(text, devicename, getLibrary());
}

// Longer names come first, where four letters or more count alike. Among names of equal rank in
// length, those that the component itself doesn't have come last.
std::vector<int> component::fillingOrder(const component* c, const QList<componentParameter>& values) {
    const QList<componentParameter> known = c ? c->getParameters() : QList<componentParameter>();
    const auto isAdded = [&](const QString& name) {
        return values.size() > known.size() && std::ranges::count(known, name, &componentParameter::name) == 0;
    };
    std::vector<std::pair<qsizetype, int>> ranked;
    for (int i = int(values.size()) - 1; i >= 0; i--)
        if (const QString& name = values[i].name; !name.isEmpty())
            ranked.emplace_back(isAdded(name) - 2 * std::min<qsizetype>(name.size(), 4), i);
    // If none is added, R, width and l rank -2, -8 and -2. The loop went backwards and the sort
    // keeps equal ranks as they stand, so the order is width, l, R, and l may name R but not the
    // reverse.
    std::ranges::stable_sort(ranked, {}, &std::pair<qsizetype, int>::first);
    std::vector<int> order;
    for (const auto& [rank, i] : ranked) order.push_back(i);
    return order;
}

QString component::getText(const QMap<QString, QString>& own, const QMap<QString, QString>& ofSheet,
                           const QString& format) const {
    // The maps are members passed by reference, so they are read only under the lock. For models
    // too it is netlists that decides, so that a format takes both its texts from the same side.
    QReadLocker guard(&lock);
    return ofSheet.contains(format) && !netlists.contains(format) ? ofSheet.value(format) : own.value(format);
}

bool component::hasNetlist(const QString& format) const {
    QReadLocker guard(&lock);
    // Without a format, only the component's own netlists count, not those in sheetNetlists.
    return format.isEmpty() ? !netlists.isEmpty() : netlists.contains(format) || sheetNetlists.contains(format);
}

bool component::isOfSheet() const {
    const QReadLocker guard(&lock);
    return !innerModels.isEmpty();
}

void component::takeSheetTexts(const QMap<QString, QString>& ofDevices, const QMap<QString, QString>& ofModels) {
    // These go into the component's own maps, and an entry in netlists makes getText() pass over
    // the sheet's maps. Formats that ofDevices or ofModels lack are not removed.
    for (const auto& [own, ofSheet] : {std::pair(&netlists, &ofDevices), {&models, &ofModels}})
        for (const auto& [format, text] : ofSheet->asKeyValueRange())
            if (!ownFormats.contains(format)) own->insert(format, text);
}

bool component::definesCircuits(const QString& format) const {
    if (parameters.isEmpty() && isOfSheet()) return false;
    const QString model = getText(models, sheetModels, format);
    return model.contains(u".subckt", Qt::CaseInsensitive) || model.contains(u".Def:");
}

QString component::spiceLetters() const {
    const QString key = netListChars::usual().opening("spicename"), text = getText(netlists, sheetNetlists, "spice");
    // The text is read before anything is filled in, so the letters still stand in their group:
    // $spicename(AX) gives AX.
    const qsizetype pos = text.indexOf(key);
    return pos < 0 ? QString() : text.mid(pos + key.size()).section(netListChars::usual().parameterEndChar, 0, 0);
}

QString component::getNetlist(const QString& format, netListChars chars, const QList<componentParameter>& values,
                              const QString& devicename) const {
    return processParameter(getText(netlists, sheetNetlists, format), chars, values, devicename);
}

QString component::getModel(const QString& format, netListChars chars, const QList<componentParameter>& values,
                            const QString& devicename) const {
    return processParameter(getText(models, sheetModels, format), chars, values, devicename);
}
