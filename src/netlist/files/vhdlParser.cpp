/*
 * Reads the text in one pass by recursive descent; next() cuts off one token at a time at pos, and
 * there is no way to put one back. Each entity or architecture sets current, the index into both
 * netlists and nodes, and the methods below it add nets and devices there. Signals are noted first
 * and become nets when a port map names them. A problem is thrown as a const char* and caught in
 * parse(), which reports it with its row, keeps what was read so far and then fits the spelling of
 * instances to that of entities.
 */
#include "netlist/files/vhdlParser.h"

#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <algorithm>

// What ends the reading.
static const char keywordExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "keyword expected");
static const char semicolonExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "semicolon expected");
static const char notSupported[] = QT_TRANSLATE_NOOP("vhdlParser", "parse error, not supported VHDL syntax");
static const char openExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "'(' expected");
static const char closeExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "')' expected");
static const char colonExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "':' expected");
static const char numberExpected[] = QT_TRANSLATE_NOOP("vhdlParser", "number expected");
static const char isExpected[] = "is expected";
static const char nameExpected[] = "cell name expected";
static const char componentExpected[] = "'component' expected";
static const char arrowExpected[] = "=> expected";

// --- Words of the text ---

static bool isSign(QChar c) { return QStringView(u"-+*/<>=!:.%&|").contains(c); }
static bool isNumber(QChar c) { return (c >= u'0' && c <= u'9') || c == u'.'; }

// Signs it does not know, white space among them, are skipped without an error. At the end of the
// text it gives an end token, and again on every further call, so loops over tokens must check for
// that kind or throw on it.
vhdlParser::token vhdlParser::next() {
    tokenStart = pos;
    for (; pos < text.size(); pos++) {
        const QChar c = text[pos];
        if (c.isLetter()) return readWord();
        if (isNumber(c)) return readNumber();
        // Comments are looked for before isSign(), which would take the minus for itself.
        // skipLine() stops at the start of the next line, and pos-- makes up for the pos++ of the
        // loop.
        if (c == u'#' || QStringView(text).mid(pos, 2) == u"--") {
            skipLine();
            pos--;
            continue;
        }
        if (isSign(c)) return readSign();
        if (c == u'"') {
            skipString();
            return {token::other};
        }
        const qsizetype single = QStringView(u"();,{}[]").indexOf(c);
        if (single < 0) continue;
        pos++;
        constexpr token::kinds kinds[] = {token::open, token::close, token::semicolon, token::comma};
        // The first four signs find their kind by position; braces and square brackets become
        // other.
        return {single < 4 ? kinds[single] : token::other};
    }
    return {};
}

void vhdlParser::skipLine() {
    const qsizetype end = text.indexOf(u'\n', pos);
    pos = end < 0 ? text.size() : end + 1;
}

vhdlParser::token vhdlParser::readWord() {
    const qsizetype start = pos;
    while (pos < text.size() && (text[pos].isLetterOrNumber() || text[pos] == u'_')) pos++;
    return {token::word, text.mid(start, pos - start)};
}

vhdlParser::token vhdlParser::readNumber() {
    const qsizetype start = pos;
    if (text[pos] == u'-') pos++;
    while (pos < text.size() && isNumber(text[pos])) pos++;
    if (pos < text.size() && text[pos].toLower() == u'e') {
        // An e counts as an exponent only with a digit or dot behind it: "2e-3" is one number,
        // while "4else" is 4 and a word.
        qsizetype digits = pos + 1;
        if (digits < text.size() && (text[digits] == u'-' || text[digits] == u'+')) digits++;
        if (digits < text.size() && isNumber(text[digits]))
            for (pos = digits; pos < text.size() && isNumber(text[pos]);) pos++;
    }
    return {token::number, text.mid(start, pos - start)};
}

// A "-" goes on with nothing but a number.
vhdlParser::token vhdlParser::readSign() {
    const qsizetype start = pos++;
    // So "7-3" reads as the numbers 7 and -3, with no sign between them.
    if (text[start] == u'-' && pos < text.size() && text[pos].isDigit()) {
        pos = start;
        return readNumber();
    }
    while (pos < text.size() && isSign(text[pos]) && text[pos] != u'-') pos++;
    const QString signs = text.mid(start, pos - start);
    // Signs run together, so "=>" and ":=" are one token each, and only a lone ":" is a colon. The
    // run stops before a minus, so a comment right behind it is still found.
    return {signs == u":" ? token::colon : token::sign, signs};
}

void vhdlParser::skipString() {
    for (pos++; pos < text.size() && text[pos] != u'"'; pos++)
        if (text[pos] == u'\\') pos++;
    // A missing closing quote or a backslash as the last character leaves pos at or behind the
    // end; the bound brings it back to text.size().
    pos = std::min(pos + 1, text.size());
}

QString vhdlParser::row() const {
    // The search for a token begins right behind the one before, so a line break at that place
    // counts already and a token on the next line gets its own row. Further blank lines in between
    // do not count.
    const qsizetype number = QStringView(text).left(tokenStart + 1).count(u'\n') + 1;
    return QCoreApplication::translate("vhdlParser", "row") + ' ' + QString::number(number);
}

vhdlParser::token vhdlParser::need(token::kinds kind, const char* problem) {
    token t = next();
    if (t.kind != kind) throw problem;
    return t;
}

void vhdlParser::needWord(const char* keyword, const char* problem) {
    if (!next().is(keyword)) throw problem;
}

// --- Declarations ---

QString vhdlParser::imported(const QString& name) { return setup::netListImportVhdlUpperNames ? name.toUpper() : name; }

// Adds a netlist and its table of nodes together, since current must fit both. Words other than
// port and end are passed over, but a semicolon outside the port list ends the reading. A text
// that stops between these parts gives no error.
void vhdlParser::readEntity() {
    const token name = next();
    needWord("is", isExpected);
    if (name.kind != token::word) throw nameExpected;
    current = netlists.size();
    netlists.emplace_back().cellname = name.text;
    nodes.emplace_back();
    for (token t = next(); t.kind != token::end; t = next()) {
        if (t.kind == token::semicolon) throw notSupported;
        if (t.is("port")) readPort(false);
        if (!t.is("end")) continue;
        return readEnd("entity", name.text);
    }
}

// Behind "end": what it is and its name may follow.
void vhdlParser::readEnd(const char* what, const QString& name) {
    token t = next();
    if (t.is(what)) t = next();
    if (t.kind == token::word) {
        if (!name.isEmpty() && t.text.compare(name, Qt::CaseInsensitive) != 0) throw nameExpected;
        t = next();
    }
    if (t.kind != token::semicolon) throw semicolonExpected;
}

// What a component looks like follows from its entity.
void vhdlParser::readComponent() {
    need(token::word, keywordExpected);
    for (token t = next(); t.kind != token::end; t = next()) {
        if (t.kind == token::semicolon) throw notSupported;
        if (t.is("port")) readPort(true);
        if (!t.is("end")) continue;
        needWord("component", componentExpected);
        return readEnd("component");
    }
}

// Each declaration has one name, a mode and a type, as in "a : in bit"; with "a, b" the comma
// stands where the colon is needed and ends the reading. Ports of a component are read just to get
// past them and add no nets.
void vhdlParser::readPort(bool ofComponent) {
    need(token::open, openExpected);
    for (token t = next(); t.kind != token::close; t = next()) {
        if (t.kind == token::semicolon) continue;
        if (t.kind != token::word) throw notSupported;
        need(token::colon, colonExpected);
        need(token::word, keywordExpected);  // in, out ...
        const QStringList names = readType(t.text);
        for (const QString& name : names) {
            if (ofComponent) continue;
            nodeOf(name);
            netlists[current].setNodeExternal(name);
        }
        if (names.isEmpty() && !ofComponent)
            report->addItem(QCoreApplication::translate("vhdlParser", "A port of this type has no net."),
                            severity::warning, netlists[current].cellname + '/' + t.text);
        t = next();
        if (t.kind == token::close) break;
        if (t.kind != token::semicolon) throw keywordExpected;
    }
    need(token::semicolon, keywordExpected);
}

// The nets that a name of the following type stands for.
QStringList vhdlParser::readType(const QString& name) {
    const token type = need(token::word, keywordExpected);
    const auto isOneOf = [&type](std::initializer_list<const char*> types) {
        return std::any_of(types.begin(), types.end(), [&type](const char* t) { return type.is(t); });
    };
    if (isOneOf({"bit", "std_logic", "std_ulogic"})) return {imported(name)};
    if (!isOneOf({"bit_vector", "std_logic_vector", "std_ulogic_vector"})) return {};
    need(token::open, openExpected);
    const auto bound = [this] {
        bool fits = false;
        const qint64 number = need(token::number, numberExpected).text.toInt(&fits);
        if (!fits) throw notSupported;
        return number;
    };
    // Each bound fits an int, but their difference may not, hence qint64.
    const qint64 first = bound();
    const bool down = need(token::word, openExpected).is("downto");
    const qint64 last = bound();
    need(token::close, closeExpected);
    // "3 downto 0" gives 3 - 0 + 1 = 4 names, from a(3) to a(0) for a port a. A range the wrong
    // way round, such as "0 downto 3", gives -2 and so no names.
    const qint64 count = (down ? first - last : last - first) + 1;
    constexpr int widest = 100'000;
    // Checked before the loop, as two short numbers could ask for billions of names.
    if (count > widest) throw notSupported;
    QStringList names;
    for (qint64 i = 0; i < count; i++)
        names += imported(name + '(' + QString::number(down ? first - i : first + i) + ')');
    return names;
}

void vhdlParser::readSignal() {
    const token name = need(token::word, keywordExpected);
    need(token::colon, colonExpected);
    // A signal becomes a net when nodeOf() meets it in a port map; one that is not used there
    // leaves no net.
    for (const QString& signal : readType(name.text)) signalNames.insert(signal.toLower());
    const token end = next();
    if (end.kind != token::semicolon && end.kind != token::close) throw keywordExpected;
}

// --- Bodies ---

void vhdlParser::readArchitecture() {
    need(token::word, keywordExpected);
    needWord("of", keywordExpected);
    const QString entity = need(token::word, keywordExpected).text;
    needWord("is", keywordExpected);
    const auto isEntity = [&](const netList& n) { return n.cellname.compare(entity, Qt::CaseInsensitive) == 0; };
    // Searched from the back, so the latest entity of that name gets the body. With three netlists
    // and a match in the last one, rend() - known is 3 and current becomes 2. The table of nodes
    // is the entity's, so its ports keep their numbers.
    const auto known = std::find_if(netlists.rbegin(), netlists.rend(), isEntity);
    if (known == netlists.rend()) {
        netlists.emplace_back().cellname = entity;
        nodes.emplace_back();
        current = netlists.size() - 1;
    } else {
        current = std::size_t(netlists.rend() - known) - 1;
    }
    // Signals belong to one architecture; those of the one before would mark equal names here as
    // internal.
    signalNames.clear();
    if (readDeclarations()) readInstances();
}

// False: the text ends before the body begins.
bool vhdlParser::readDeclarations() {
    for (token t = next(); t.kind != token::end; t = next()) {
        if (t.is("begin")) return true;
        if (t.is("component")) readComponent();
        if (t.is("signal")) readSignal();
        // Reached by the semicolon of any other declaration, since readComponent() and
        // readSignal() consume their own.
        if (t.kind == token::semicolon) throw notSupported;
    }
    return false;
}

void vhdlParser::readInstances() {
    for (;;) {
        const token label = need(token::word, notSupported);
        if (label.is("end")) return readEnd("architecture");
        need(token::colon, colonExpected);
        netListDevice device;
        device.devicename = label.text;
        device.cellname = imported(need(token::word, keywordExpected).text);
        readPortMap(&device);
        // Appended once its port map is complete, so an error within leaves no half-connected
        // device.
        netlists[current].devices.append(std::move(device));
    }
}

void vhdlParser::readPortMap(netListDevice* device) {
    needWord("port", keywordExpected);
    needWord("map", keywordExpected);
    need(token::open, openExpected);
    for (bool last = false; !last;) {
        const QString formal = imported(readFormal()), actual = readActual(&last);
        const bool isOpen = actual.compare(u"open", Qt::CaseInsensitive) == 0;
        device->addConnection(formal, isOpen ? -1 : nodeOf(actual));
    }
    need(token::semicolon, keywordExpected);
}

static QString bracket(bool opening) { return opening ? "(" : ")"; }

// Joins the parts without spaces, so "a ( 3 )" becomes a(3), the form in which readType() names
// the nets of a vector.
QString vhdlParser::readFormal() {
    QString name;
    for (;;) {
        const token t = next();
        if (t.kind == token::sign && t.text == u"=>") return name;
        // A list without names would run on into the next instances.
        if (t.kind == token::sign || t.kind == token::semicolon || t.kind == token::end) throw arrowExpected;
        if (t.kind == token::word || t.kind == token::number) name += t.text;
        if (t.kind == token::open || t.kind == token::close) name += bracket(t.kind == token::open);
    }
}

QString vhdlParser::readActual(bool* last) {
    QString name;
    for (int depth = 0;;) {
        const token t = next();
        *last = t.kind == token::end || (t.kind == token::close && depth == 0);
        // The depth tells the brackets of a name from the one that closes the list: in "b(2))" the
        // first ) brings it back to 0 and the second one ends the map.
        if (*last || t.kind == token::comma) return name;
        if (t.kind == token::word || t.kind == token::number) name += t.text;
        if (t.kind != token::open && t.kind != token::close) continue;
        name += bracket(t.kind == token::open);
        depth += t.kind == token::open ? 1 : -1;
    }
}

// The first spelling names the net and later ones find it by the key in lower case, so "CLK" and
// "clk" are one. Names that were not declared become nets too.
int vhdlParser::nodeOf(const QString& name) {
    QHash<QString, int>& known = nodes[current];
    const QString key = name.toLower();
    if (const auto number = known.constFind(key); number != known.constEnd()) return *number;
    const int number = netlists[current].addNode(name);
    if (signalNames.contains(key)) netlists[current].setNodeInternal(name);
    known.insert(key, number);
    return number;
}

// An instance of an entity in this text takes the spelling of the entity.
void vhdlParser::nameCalls() {
    // Called after all reading, as an instance may come before its entity. Cells not found among
    // the netlists keep their name; if two netlists differ only in case, the later spelling
    // counts.
    QHash<QString, QString> spelling;
    for (const netList& n : netlists) spelling.insert(n.cellname.toLower(), n.cellname);
    for (netList& n : netlists)
        for (netListDevice& device : n.devices)
            device.cellname = spelling.value(device.cellname.toLower(), device.cellname);
}

std::vector<netList> vhdlParser::parse() {
    try {
        for (token t = next(); t.kind != token::end; t = next()) {
            if (t.is("entity"))
                readEntity();
            else if (t.is("architecture"))
                readArchitecture();
            else
                throw notSupported;
        }
    } catch (const char* problem) {
        // Nothing is read after the throw, so row() still refers to the token that was refused.
        report->addItem(QCoreApplication::translate("vhdlParser", problem), severity::error, row());
    }
    nameCalls();
    // Moved out of the member, so an object serves for one call.
    return std::move(netlists);
}
