#include "netlist/files/spiceReader.h"

#include "fileio/textValues.h"
#include "netlist/files/doublePorts.h"
#include "netlist/files/netListLines.h"
#include "netlist/files/spiceValue.h"

#include <QDir>
#include <QHash>
#include <QRegularExpression>

#include <algorithm>
#include <utility>

// The fields of a definition or a call: names first, values of parameters behind them.
static QStringList takeNames(const QString& line, QString* values) {
    QStringList names;
    netListWords words(line);
    while (!words.atEnd()) {
        const QStringView here = words.left();
        const bool quoted = here[0] == u'\'' || here[0] == u'"';
        const QString word = words.next();
        const bool value = !quoted && (word.contains(u'=') || words.left().startsWith(u'='));
        if (value || word.compare(u"params:", Qt::CaseInsensitive) == 0) {
            *values = (value ? here : words.left()).toString();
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

// A port gives its letters, which the labels of the cell have, too. A node that only an included file has stays as a
// statement.
void spiceReader::nameGlobalNodes() {
    const qsizetype declaredHere = input.globalNodes.size();
    input.globalNodes += included->globalNodes;
    for (qsizetype place = 0; place < input.globalNodes.size(); place++) {
        QString& name = input.globalNodes[place];
        bool isThere = place >= declaredHere;
        for (std::size_t i = nodes.size(); i-- > 0;)
            if (const int number = nodes[i].value(name.toLower(), -1);
                number >= 0 && number < input.netlists[i].portCount)
                name = input.netlists[i].getNodeName(number);
        for (std::size_t i = 0; i < nodes.size(); i++) {
            const int number = nodes[i].value(name.toLower(), -1);
            if (number >= 0) input.netlists[i].addNode(name, number);
            isThere |= number >= 0;
        }
        if (!isThere) input.netlists[0].models += ".global " + name;
    }
}

// Whether another node follows, where not all elements of a letter have one: it may be the model, with or without
// values, or the way in which a source is computed.
bool spiceReader::isNode(QChar letter, QStringView rest) const {
    static const QRegularExpression formula(
        QStringLiteral("^(?:(?:value|vol|cur|poly|table|laplace|freq)\\s*[={('\"]|vc[vc]s\\s)"),
        QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression value(
        QStringLiteral("^\\S+\\s+(?:\\w+\\s*=|off\\b|[-+]?[\\d.]+(?:e[-+]?\\d+)?[a-z]*(?:\\s|$))"),
        QRegularExpression::CaseInsensitiveOption);
    if (letter == u'E' || letter == u'G') return !formula.match(rest).hasMatch();
    if (letter != u'M' && letter != u'Q') return true;
    netListWords words(rest.toString());
    const QString word = words.next().toLower(), next = words.next().toLower();
    const bool isModel = modelNames.contains(word) && !modelNames.contains(next);  // a net may be called so, too
    return !isModel && !value.match(rest).hasMatch();
}

// Simulators pass over what netlists for other tools say of an element: "R1 a b 1k $[film] $SUB=gnd".
static QString withoutNotes(QString values) {
    static const QRegularExpression note(R"((?:^|\s)\$(?:\[[^\]\s]*\]|[.\w]+=\S*))");
    return values.contains(u'$') ? values.remove(note) : values;
}

void spiceReader::element(const QString& line, spiceNodes pins) {
    netListWords words(line);
    const bool isSource = QStringView(u"VIvi").contains(line[0]);  // may do without a value
    const auto next = [&] { return isSource ? words.next() : words.nextButLast(); };
    netListDevice device{.isOrdered = true};
    device.devicename = next();
    netList& list = input.netlists[current];
    device.connections.reserve(pins.most);
    const QChar letter = line[0].toUpper();
    for (int i = 0; i < pins.most && (i < pins.least || isNode(letter, words.left())); i++)
        device.addConnection(nodeOf(next()));
    device.connections.resize(pins.most);
    if (device.connections[pins.least - 1].node < 0) input.skip("Element has too few fields", line);
    device.cellname = letter + QStringLiteral(" ") + withoutNotes(words.rest());
    list.devices.append(std::move(device));
}

void spiceReader::call(const QString& line) {
    QString values;
    QStringList names = takeNames(line, &values);
    netListDevice device{.isOrdered = true};
    if (!names.isEmpty()) device.devicename = names.takeFirst().mid(1);
    if (!names.isEmpty()) device.cellname = names.takeLast();
    if (!names.isEmpty() && names.last() == u"/") names.removeLast();  // of netlists that were made for comparing
    netList& list = input.netlists[current];
    for (const QString& node : names) device.addConnection(nodeOf(node));
    calls.push_back({current, list.devices.size(), values});
    list.devices.append(std::move(device));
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

// Statements that say something of circuits and devices, by how they begin. All others are for the simulator only, and
// kept as text.
const spiceReader::keyword spiceReader::keywords[] = {
    {".subckt", &spiceReader::beginCircuit},
    {".macro", &spiceReader::beginCircuit},
    {".ends", &spiceReader::endCircuit},
    {".eom", &spiceReader::endCircuit},
    {".global", &spiceReader::takeGlobalNodes},
    {".inc", &spiceReader::include},
    {".lib", &spiceReader::include},
    {".param", &spiceReader::takeParameters},
    {".opt", &spiceReader::keepText},
    {".if", &spiceReader::beginCondition},
    {".else", &spiceReader::keepText},
    {".control", &spiceReader::beginBlock},
    {".data", &spiceReader::beginBlock},
    {".end", nullptr},  // of the deck, a condition, a block or a part
};

const spiceReader::keyword* spiceReader::keywordOf(const QString& line) {
    const auto found = std::ranges::find_if(
        keywords, [&line](const keyword& k) { return line.startsWith(QLatin1String(k.begin), Qt::CaseInsensitive); });
    return found == std::end(keywords) ? nullptr : found;
}

// What a file, or one part between ".lib tt" and ".endl", says of circuits and devices. Most of a large file are
// models: only their kinds matter.
QString spiceReader::circuitsIn(QFile& file, const QString& part) {
    static const QRegularExpression begin("^\\.lib\\s+['\"]?([^\\s'\"]+)", QRegularExpression::CaseInsensitiveOption);
    QString text = "*\n";  // the title of a deck
    bool isWanted = false, isInside = part.isEmpty(), isThere = isInside;
    while (!file.atEnd()) {
        const QByteArray line = file.readLine().trimmed();
        if (line.isEmpty() || line.startsWith('*')) continue;
        if (!isInside) {
            isInside = begin.match(decodedText(line)).captured(1).compare(part, Qt::CaseInsensitive) == 0;
            isThere |= isInside;
            continue;
        }
        if (!part.isEmpty() && line.left(5).toLower() == ".endl") {
            isInside = false;
            continue;
        }
        if (!line.startsWith('+')) isWanted = !line.startsWith('.') || keywordOf(QString::fromLatin1(line.left(20)));
        if (line.left(6).toLower() == ".model")
            text += decodedText(line.simplified()).section(' ', 0, 2) + '\n';
        else if (isWanted)
            text += decodedText(line) + '\n';
    }
    return isThere || !file.seek(0) ? text : circuitsIn(file, {});
}

// Files may include others, and themselves, under whatever name.
includedFiles::state spiceReader::readIncluded(const QString& path, const QString& name) {
    const QString place = QFileInfo(path).canonicalFilePath();
    const auto [entry, isNew] = included->files.try_emplace({place.isEmpty() ? path : place, name.toLower()});
    includedFiles::state& state = entry->second;
    if (!isNew) return state;
    constexpr int mostOpen = 100;
    QFile file(path);
    const QFileInfo about(file);
    state.isThere = about.isFile() && included->open < mostOpen && file.open(QIODevice::ReadOnly);
    if (!state.isThere) return state;
    errorreport unheard;
    netListReader part(circuitsIn(file, name), {}, &unheard);
    part.folder = about.path();
    spiceReader reader(part, included);
    reader.parameters = parameters;
    included->open++;
    reader.readText();
    included->open--;
    parameters = reader.parameters;
    const netList& outside = part.netlists.front();
    state.isThere = outside.missingFiles.isEmpty();
    state.hasDevices =
        !outside.unreadFiles.isEmpty() || !std::all_of(outside.devices.begin(), outside.devices.end(), isSpiceSource);
    included->globalNodes += part.globalNodes;
    included->globalNodes.removeDuplicates();
    included->models += spiceDeclarations(outside.models);
    for (std::size_t i = 1; i < part.netlists.size(); i++)
        if (part.netlists[i].outer.isEmpty()) included->add(std::move(part.netlists[i]));
    return state;
}

// A saved netlist needs the file again. ".lib" with a name only may begin a part of this file, up to ".endl".
void spiceReader::include(const QString& line) {
    QString values;
    const QStringList names = takeNames(line, &values);
    const QString file = names.value(1);
    const bool isLibrary = line.startsWith(u".lib", Qt::CaseInsensitive);
    const auto endsBehind = [&] {
        return input.text.lastIndexOf(u".endl", -1, Qt::CaseInsensitive) > input.text.lastIndexOf(written);
    };
    if (isLibrary && names.size() < 3 && endsBehind()) return;
    keepText(line);
    const includedFiles::state found =
        readIncluded(QDir(input.folder).filePath(file), isLibrary ? names.value(2) : QString());
    netList& list = input.netlists[current];
    if (!found.isThere) list.missingFiles += file;
    if (found.hasDevices) list.unreadFiles += file;
    inclusions.emplace_back(line, found);
}

// Files of models are for the simulator only. One with devices, or with a circuit that is called, is missed.
void spiceReader::reportIncluded() {
    for (const auto& [statement, file] : inclusions)
        input.skip("Included file is not read", statement,
                   file.hasDevices || (!file.isThere && callsUnknown) ? severity::error : severity::strongWarning);
}

void spiceReader::keepText(const QString&) { input.netlists[current].models += written; }

void spiceReader::beginCircuit(const QString& line) {
    QString values;
    const QStringList names = takeNames(line, &values);
    outer.push_back(current);
    within.push_back(current);
    current = input.netlists.size();
    netList& list = input.netlists.emplace_back();
    list.cellname = names.value(1);
    list.parameters = values;
    nodes.emplace_back();
    for (const QString& port : names.mid(2)) {
        const int known = nodes.back().value(port.toLower(), -1);
        if (known < 0) nodes.back().insert(port.toLower(), list.portCount);
        list.addExternalNode(known < 0 ? port : list.getNodeName(known), list.portCount++);
    }
}

void spiceReader::endCircuit(const QString& line) {
    netListWords words(line);
    words.next();
    const QString name = words.rest();
    const QString open = input.netlists[current].cellname;
    if (outer.empty() || (!name.isEmpty() && name.compare(open, Qt::CaseInsensitive) != 0)) return;
    current = outer.back();
    outer.pop_back();
}

void spiceReader::takeGlobalNodes(const QString& line) {
    QString values;
    input.globalNodes += takeNames(line, &values).mid(1);
}

void spiceReader::takeParameters(const QString& line) {
    keepText(line);
    if (current) return;
    for (const componentParameter& p : spiceParameters(line.simplified().mid(7)))
        parameters[p.name.toLower()] = p.stringValue;
}

void spiceReader::beginBlock(const QString& line) {
    keepText(line);
    blockEnd = line.startsWith(u".data", Qt::CaseInsensitive) ? ".enddata" : ".endc";
}

void spiceReader::beginCondition(const QString& line) {
    conditions.push_back({current, {{line, written}}});
    openConditions = 1;
}

void spiceReader::control(const QString& line) {
    const keyword* const found = keywordOf(line);
    if (!found) return keepText(line);
    if (found->read) (this->*found->read)(line);
}

void spiceReader::statement(const QString& line) {
    if (line.isEmpty()) return;
    QStringList& models = input.netlists[current].models;
    if (!blockEnd.isEmpty()) {  // what a simulator is to do reads like elements
        models.last() += "\r\n" + written;
        if (line.startsWith(blockEnd, Qt::CaseInsensitive)) blockEnd.clear();
        return;
    }
    if (openConditions) {
        if (line.startsWith(u".if", Qt::CaseInsensitive)) openConditions++;
        conditions.back().statements.push_back({line, written});
        if (line.startsWith(u".endif", Qt::CaseInsensitive)) openConditions--;
        return;
    }
    const QChar letter = line[0].toUpper();
    // Coupled inductors, transmission lines and compiled models are for the simulator only.
    if (QStringView(u"KNPY").contains(letter)) models += written;
    if (letter == u'.')
        control(line);
    else if (letter == u'X')
        call(line);
    else if (const spiceNodes pins = spiceNodesOf(letter); pins.most)
        element(line, pins);
    else
        input.skip("Unsupported Entry", line);
}

// Models under a condition are for the simulator. Devices are there, or not. Of an included file, the deck has to know
// all that it may call.
void spiceReader::decide(const conditional& c) {
    const QHash<QString, QString> none;  // in a definition, each call may have its own
    const auto isDevice = [](const spiceStatement& s) {
        return s.line[0] != u'.' || s.line.startsWith(u".subckt", Qt::CaseInsensitive);
    };
    const bool hasDevices = std::any_of(c.statements.begin(), c.statements.end(), isDevice);
    auto counting = hasDevices ? countingStatements(c.statements, c.netlist ? none : parameters) : std::nullopt;
    if (!counting && included->open) {
        counting = c.statements;
        std::erase_if(*counting, [](const spiceStatement& s) { return isCondition(s.line); });
    }
    const QString& condition = c.statements.front().line;
    current = c.netlist;
    blockEnd.clear();  // one that the file didn't end
    openConditions = 0;
    if (counting) {
        input.skip("Only the devices that a condition chooses are read", condition, severity::warning);
        for (const spiceStatement& s : *counting) {
            written = s.written;
            statement(s.line);
        }
        return;
    }
    if (hasDevices) input.skip("Devices under an unknown condition are kept as text only", condition, severity::error);
    QStringList lines;
    for (const spiceStatement& s : c.statements) lines += s.written;
    input.netlists[current].models += lines.join("\r\n");
}

// Definitions inside of others are known there only. Outside of the file they need names of their own.
void spiceReader::nameDefinitions() {
    QSet<QString> taken;
    for (std::size_t i = 1; i < input.netlists.size(); i++)
        if (!within[i]) taken.insert(input.netlists[i].cellname);
    const QStringList common = spiceDeclarations(input.netlists[0].models);
    for (std::size_t i = 1; i < input.netlists.size(); i++) {
        netList& list = input.netlists[i];
        const QString own = list.cellname;
        definitions.try_emplace({within[i], own}, i);
        definitions.try_emplace({within[i], own.toLower()}, i);
        list.modelsOfFile = common;
        if (within[i]) {
            list.outer = input.netlists[within[i]].cellname;
            list.innerName = own;
            if (taken.contains(own)) list.cellname = list.outer + '_' + own;
            if (taken.contains(list.cellname)) list.cellname += '_' + QString::number(i);
            taken.insert(list.cellname);
        }
        input.netlists[0].definitions += list.cellname;
    }
}

// A call names the definition in the letters of the definition. Values go with the name as well when a library has to
// find the cell by them.
void spiceReader::nameCalls() {
    for (const valuedCall& c : calls) {
        netListDevice& device = input.netlists[c.netlist].devices[c.device];
        auto found = definitions.end();
        for (std::size_t scope = c.netlist; found == definitions.end(); scope = within[scope]) {
            found = definitions.find({scope, device.cellname});
            if (found == definitions.end()) found = definitions.find({scope, device.cellname.toLower()});
            if (!scope) break;
        }
        device.parameters = spiceParameters(c.values);
        if (found != definitions.end()) {
            device.cellname = input.netlists[found->second].cellname;
            continue;
        }
        const netList* const elsewhere = included->find(device.cellname);
        device.isIncluded = elsewhere;
        callsUnknown |= !elsewhere;
        if (elsewhere) device.ports = listedPorts(*elsewhere);
        if (!c.values.isEmpty()) device.cellname += ' ' + c.values;
    }
}

// Whether the first line is a statement. An element is tied to others, or to ground; words of a title are not.
static bool isStatement(const QString& text) {
    const QStringList words = netListLines(text).next().simplified().split(u' ');
    static const QRegularExpression numbered("^\\D+\\d"),
        ground("^(0|gnd)$", QRegularExpression::CaseInsensitiveOption);
    if (words[0].startsWith(u'.') || words[0].contains(numbered)) return true;
    const QStringList nodes = words.mid(1, 2);
    return std::any_of(nodes.begin(), nodes.end(), [&text](const QString& node) {
        const QRegularExpression other("\\n(?![ \\t]*\\*).*(?<!\\S)" + QRegularExpression::escape(node) + "(?!\\S)",
                                       QRegularExpression::CaseInsensitiveOption);
        return node.contains(ground) || text.contains(other);
    });
}

// A simulator takes the first line of a whole deck for its title, whatever it holds. A whole deck ends, or says what to
// simulate. Netlists for other uses may do without a title.
bool spiceReader::hasTitle(const QString& text) {
    static const QRegularExpression end(
        "^\\.(end|op|tran|ac|dc|pss|noise|control|print|plot)\\b",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return !text.startsWith(u'.') && (text.contains(end) || !isStatement(text));
}

void spiceReader::read() {
    readText();
    included->nameGlobalNodes(input.globalNodes);
    for (netList& list : input.netlists) list.included = included;
}

void spiceReader::readText() {
    input.first();
    QString whole;  // a statement goes on in lines that begin with "+", comments between them or not
    static const QRegularExpression model(
        "^[ \\t]*\\.model\\s+(\\S+)", QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    for (const QRegularExpressionMatch& found : model.globalMatch(input.text))
        modelNames += found.captured(1).toLower();
    netListLines lines(input.text);
    if (hasTitle(input.text)) lines.next();
    while (!lines.atEnd()) {
        const QString line = withoutComment(lines.next());
        if (line.isEmpty() || line.startsWith(u'*')) continue;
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
    for (const conditional& c : std::exchange(conditions, {})) decide(c);
    nameGlobalNodes();
    nameDefinitions();
    nameCalls();
    reportIncluded();
}
