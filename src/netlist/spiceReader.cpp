#include "netlist/spiceReader.h"

#include "netlist/netListLines.h"

#include <QHash>
#include <QRegularExpression>

// How many nodes an element has, by its letter; 0 for letters that are none.
static int pinsOf(QChar letter) {
    switch (letter.unicode()) {
        case 'A':
            return 8;
        case 'E':
        case 'G':
        case 'M':
        case 'O':
        case 'Q':
        case 'S':
        case 'T':
            return 4;
        case 'J':
        case 'U':
        case 'W':
        case 'Z':
            return 3;
        case 'B':
        case 'C':
        case 'D':
        case 'F':
        case 'H':
        case 'I':
        case 'L':
        case 'R':
        case 'V':
            return 2;
    }
    return 0;
}

// The fields of a definition or a call: names first, values of parameters behind them.
static QStringList takeNames(const QString& line, QString* values) {
    QStringList names;
    netListWords words(line);
    while (!words.atEnd()) {
        const QString here = words.rest();
        const bool quoted = here[0] == u'\'' || here[0] == u'"';
        const QString word = words.next();
        const bool value = !quoted && (word.contains(u'=') || words.rest().startsWith(u'='));
        if (value || word.compare(u"params:", Qt::CaseInsensitive) == 0) {
            *values = value ? here : words.rest();
            break;
        }
        names += word;
    }
    return names;
}

// A simulator tells nodes apart without regard to case. Each keeps the letters in which it came first.
int spiceReader::nodeOf(const QString& name) {
    if (name.isEmpty()) return -1;
    netList& list = input.netlists[current];
    if (const int number = list.getNode(name); number >= 0) return number;
    QHash<QString, int>& known = nodes[current];
    const QString key = name.toLower();
    if (const auto number = known.constFind(key); number != known.constEnd()) return *number;
    return *known.insert(key, list.addNode(name));
}

void spiceReader::nameGlobalNodes() {
    for (std::size_t i = 0; i < nodes.size(); i++)
        for (const QString& name : std::as_const(input.globalNodes))
            if (const int number = nodes[i].value(name.toLower(), -1); number >= 0)
                input.netlists[i].addNode(name, number);
}

void spiceReader::element(const QString& line, int pins) {
    netListWords words(line);
    netListDevice device{.isOrdered = true};
    device.devicename = words.nextButLast();
    netList& list = input.netlists[current];
    device.connections.reserve(pins);
    for (int i = 0; i < pins; i++) device.addConnection(nodeOf(words.nextButLast()));
    device.cellname = line[0].toUpper() + QStringLiteral(" ") + words.rest();
    list.devices.append(std::move(device));
}

void spiceReader::call(const QString& line) {
    QString values;
    QStringList names = takeNames(line, &values);
    netListDevice device{.isOrdered = true};
    if (!names.isEmpty()) device.devicename = names.takeFirst().mid(1);
    if (!names.isEmpty()) device.cellname = names.takeLast();
    netList& list = input.netlists[current];
    for (const QString& node : names) device.addConnection(nodeOf(node));
    calls.push_back({current, list.devices.size(), values});
    list.devices.append(std::move(device));
}

void spiceReader::control(const QString& line) {
    const auto begins = [&line](const char* word) { return line.startsWith(QLatin1String(word), Qt::CaseInsensitive); };
    QString values;
    if (begins(".subckt")) {
        const QStringList names = takeNames(line, &values);
        outer.push_back(current);
        within.push_back(current);
        current = input.netlists.size();
        netList& list = input.netlists.emplace_back();
        list.cellname = names.value(1);
        list.parameters = values;
        nodes.emplace_back();
        for (int i = 2; i < names.size(); i++) {
            list.addExternalNode(names[i], i - 2);
            nodes.back().insert(names[i].toLower(), i - 2);
        }
    } else if (begins(".ends")) {
        netListWords words(line);
        words.next();
        const QString name = words.rest();
        const QString open = input.netlists[current].cellname;
        if (outer.empty() || (!name.isEmpty() && name.compare(open, Qt::CaseInsensitive) != 0)) return;
        current = outer.back();
        outer.pop_back();
    } else if (begins(".global")) {
        input.globalNodes += takeNames(line, &values).mid(1);
    } else if (begins(".model") || begins(".param") || begins(".func") || begins(".ic") || begins(".nodeset")) {
        input.netlists[current].models += written;
    } else if (begins(".inc") || begins(".lib")) {
        // A saved netlist needs the file again. Where ".lib" has a name only, a part of this file begins.
        if (begins(".inc") || takeNames(line, &values).size() > 2) input.netlists[current].models += written;
        input.skip("Included file is not read", line);
    }
}

void spiceReader::statement(const QString& line) {
    if (line.isEmpty()) return;
    // What a simulator is to do reads like elements.
    if (line.startsWith(u".control", Qt::CaseInsensitive)) inControl = true;
    if (line.startsWith(u".endc", Qt::CaseInsensitive)) inControl = false;
    if (inControl) return;
    const QChar letter = line[0].toUpper();
    if (letter == u'K') input.netlists[current].models += written;  // couples inductors, and has no nodes
    if (letter == u'.')
        control(line);
    else if (letter == u'X')
        call(line);
    else if (const int pins = pinsOf(letter))
        element(line, pins);
    else
        input.skip("Unsupported Entry", line);
}

// "w=2u l = 1u": names and their values.
static QList<componentParameter> parametersOf(QString values) {
    QList<componentParameter> list;
    for (const QString& word : values.replace(" =", "=").replace("= ", "=").split(' ', Qt::SkipEmptyParts)) {
        componentParameter& parameter = list.emplace_back();
        parameter.name = word.section('=', 0, 0);
        parameter.stringValue = word.section('=', 1);
    }
    return list;
}

// Definitions inside of others are known there only. Outside of the file they need names of their own.
void spiceReader::nameDefinitions() {
    QSet<QString> taken;
    for (std::size_t i = 1; i < input.netlists.size(); i++) {
        QString& name = input.netlists[i].cellname;
        const QString own = name;
        definitions.try_emplace({within[i], own}, i);
        definitions.try_emplace({within[i], own.toLower()}, i);
        if (taken.contains(own) && within[i]) name = input.netlists[within[i]].cellname + '_' + own;
        taken.insert(name);
    }
}

// A call names the definition in the letters of the definition. Values go with the name only when a library has to find
// the cell by them.
void spiceReader::nameCalls() {
    for (const valuedCall& c : calls) {
        netListDevice& device = input.netlists[c.netlist].devices[c.device];
        auto found = definitions.end();
        for (std::size_t scope = c.netlist; found == definitions.end(); scope = within[scope]) {
            found = definitions.find({scope, device.cellname});
            if (found == definitions.end()) found = definitions.find({scope, device.cellname.toLower()});
            if (!scope) break;
        }
        if (found != definitions.end()) {
            device.cellname = input.netlists[found->second].cellname;
            device.parameters = parametersOf(c.values);
        } else if (!c.values.isEmpty()) {
            device.cellname += ' ' + c.values;
        }
    }
}

// A simulator takes the first line of a whole deck for its title, whatever it holds. A whole deck ends, or says what to
// simulate.
static bool hasTitle(const QString& text) {
    static const QRegularExpression end(
        "^\\.(end|op|tran|ac|dc|pss|noise|control|print|plot)\\b",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return !text.startsWith(u'.') && text.contains(end);
}

// A line without its indent and what a simulator takes for a comment. Names may hold a "$", as in "X$1 a $2 cell".
static QString withoutComment(const QString& line) {
    const auto isComment = [&](qsizetype i) {
        const QStringView rest = QStringView(line).mid(i);
        return rest[0] == u';' ||
               ((i == 0 || line[i - 1].isSpace()) && (rest.startsWith(u"$ ") || rest.startsWith(u"//")));
    };
    QChar quote;
    qsizetype end = 0;
    for (; end < line.size() && (!quote.isNull() || !isComment(end)); end++)
        if (const QChar c = line[end]; c == quote)
            quote = {};
        else if (quote.isNull() && (c == u'"' || c == u'\''))
            quote = c;
    return line.left(end).trimmed();
}

void spiceReader::read() {
    input.first();
    QString whole;  // a statement goes on in lines that begin with "+", comments between them or not
    netListLines lines(input.text);
    if (hasTitle(input.text)) lines.next();
    while (!lines.atEnd()) {
        const QString line = withoutComment(lines.next());
        if (line.startsWith(u'*')) continue;
        if (line.startsWith(u'+')) {
            whole += ' ';
            whole += QStringView(line).mid(1);
            written += "\r\n" + line;
            continue;
        }
        statement(whole);
        whole = written = line;
    }
    statement(whole);
    nameGlobalNodes();
    nameDefinitions();
    nameCalls();
}
