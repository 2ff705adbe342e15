/*
 * Turns macro text into tokens on demand: asking for the next one makes read skip blanks and
 * comments, carry out directives and store a token that points into the words, numbers or
 * literals. Included files and values of others are spliced into the same source string, at or
 * behind the place where reading stands, so the offsets of earlier tokens stay right. Load or set
 * the text first, then put in replacements and values, and only then ask for tokens, in order. The
 * stretches lead from a row of the merged text back to its file and row.
 */
#include "macro/macroText.h"

#include "macro/string.h"
#include "setup/macroLiteral.h"
#include "setup/openToRead.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>
#include <QStringDecoder>

#include <algorithm>

// The first characters of a file, where a codec line counts.
static constexpr int codecWithin = 100;
// One more include than this fails. Nested ones count too, which also stops a file that includes
// itself.
static constexpr int maxIncludes = 499;

static constexpr QStringView operators = u"-+*/<>=!:.%&|";
static constexpr QStringView prefixLetters = u"YZEPTGMXkKhdcmunpfazy\u03bc\u00b5";

static bool isBlank(QChar c) { return c == u' ' || c == u'\n' || c == u'\r' || c == u'\t'; }
static bool isDigit(QChar c) { return c >= u'0' && c <= u'9'; }
static bool inNumber(QChar c) { return isDigit(c) || c == u'.'; }
static bool inWord(QChar c) { return c.isLetterOrNumber() || c == u'_'; }

// The order must match the enum word: "return" gets 0 and "*" gets 20, just below reservedWords.
macroText::macroText() {
    for (const char* w : {"return", "break", "for", "if", "else", "switch", "case", "default", "while", "do", "main",
                          "=",      "+=",    "-=",  "*=", "/=",   "++",     "--",   "::",      "->",    "*"})
        wordIndex(QString(w));
}

int macroText::wordIndex(QStringView word) {
    if (auto known = wordNumbers.constFind(word); known != wordNumbers.constEnd()) return *known;
    words.push_back(word.toString());
    const int index = int(words.size()) - 1;
    // The key has to view the stored copy: word may point into source, which later changes, or
    // into a temporary.
    wordNumbers.insert(words.back(), index);
    return index;
}

// --- The text ---

static QString decoded(const QByteArray& bytes, const QString& codec) {
    // A byte order mark outranks the named codec; an empty or unknown name falls back to UTF-8.
    if (auto marked = QStringConverter::encodingForData(bytes)) return QStringDecoder(*marked)(bytes);
    QStringDecoder named(codec.toLatin1().constData());
    if (!codec.isEmpty() && named.isValid()) return named(bytes);
    return QString::fromUtf8(bytes);
}

// False when the file can't be read.
static bool readFile(const QString& name, QString* codec, QString* text) {
    QFile file(name);
    if (file.size() > maxText || !openToRead(file)) return false;
    const QByteArray bytes = file.readAll();
    *text = decoded(bytes, *codec);
    // The codec line can only be found in decoded text, so the bytes are decoded with the codec
    // handed in, then again with the one that the line names. The keyword must begin at index 0 to
    // 99.
    const QLatin1String keyword("#codec=");
    const qsizetype found = text->indexOf(keyword);
    if (found < 0 || found >= codecWithin) return true;
    *codec = text->mid(found + keyword.size()).section('\n', 0, 0).trimmed();
    *text = decoded(bytes, *codec);
    return true;
}

bool macroText::load(const QString& file) {
    // Clearing first means that a failed load leaves an empty text, though fileName is set. Values
    // added earlier stay.
    setText({});
    fileName = file;
    if (!readFile(file, &codecName, &source)) return false;
    stretches = {{file, 0, 1}};
    return true;
}

void macroText::setText(const QString& text) {
    source = text;
    fileName.clear();
    codecName.clear();
    stretches.clear();
    includes = scan = ownFrom = 0;
    tokens.clear();
}

void macroText::replace(const QString& name, const QString& value) {
    const QString literal = macroLiteral(value);
    source.replace(name, literal.mid(1, literal.size() - 2));
}

// --- Values of others ---

QString macroText::withValues(QString text) const {
    for (const auto& [name, value] : values) text.replace(name, value);
    return text;
}

// There, either quote ends a text, and what stands in braces may run.
QString macroText::python() const {
    QString text = source;
    for (const auto& [name, value] : values) {
        QString escaped;
        for (QChar c : value)
            if (c < u' ' || QStringView(u"'\"()[]{};#\\").contains(c))
                escaped += QString("\\u%1").arg(int(c.unicode()), 4, 16, QChar('0'));
            else
                escaped += c;
        text.replace(name, escaped);
    }
    return text;
}

// Nothing that begins a comment, changes a variable or calls a function.
static bool isPlainValue(const QString& text) {
    // A list of sums, where a name may not be followed by a parenthesis. "x1 + 2, (y)" passes;
    // "f(x)", "a = 1", "a--b", "a//b" and an empty value don't. Two minus signs need a space
    // between them, or they would read as a decrement.
    static const QRegularExpression plain(
        R"re((?(DEFINE)
             (?<name> \p{L} [\p{L}\p{N}_]*+ (?!\s*\())
             (?<number> (\d+\.?\d*|\.\d+) ([eE][-+]?\d+)? (?![\p{L}\p{N}_.]))
             (?<operand> (?&name) | (?&number) | \((?&list)\))
             (?<operator> \s*+ ([+*/]\s*+-?|-(\s+-)?) \s*+)
             (?<list> \s*+ -? (?&operand) ((?&operator)(?&operand))*+ \s*+ (,(?&list))?))
             ^(?!\s)(?&list)(?<!\s)\z)re",
        QRegularExpression::ExtendedPatternSyntaxOption);
    return plain.match(text).hasMatch();
}

// At the beginning of a token; false for a value that can't stand there. A minus sign in front belongs to a number.
bool macroText::putValuesIn(int p, int* end) {
    if (source[p] == u'-') p++;
    // An operator or a quote gives an empty word, which counts as unchanged. When the value is
    // refused, end tells the caller how far the word reaches.
    for (*end = p; inWord(charAt(*end));) ++*end;
    const QString word = source.mid(p, *end - p), value = withValues(word);
    if (value == word) return true;
    if (source.size() + value.size() > maxText) throw failure::outOfMemory;
    if (!isPlainValue(value)) return false;
    source.replace(p, word.size(), value);
    // What was just put in lies before ownFrom, so its words aren't replaced again when they are
    // read as tokens.
    ownFrom = p + int(value.size());
    return true;
}

int macroText::append(const QString& s) {
    // Moving scan to the old end passes over whatever was still unread there.
    scan = int(source.size());
    source += s;
    return int(tokens.size());
}

// --- Places ---

// A line feed counts to the row that it begins.
int macroText::row(int p) const {
    const auto rows = QStringView(source).left(p + 1);
    return 1 + (rows.size() > 1 ? int(rows.mid(1).count(u'\n')) : 0);
}

QString macroText::fileOfRow(int* row) const {
    const stretch* found = nullptr;
    // The stretch that begins last at or before the row wins. Among equal rows it is the later
    // entry, because a file included in the first row of another one begins at the same row.
    for (const stretch& s : stretches)
        if (s.firstRow <= *row && (!found || s.firstRow >= found->firstRow)) found = &s;
    if (!found) return fileName;
    *row += found->rowOffset + 1 - found->firstRow;
    return found->file;
}

QString macroText::placeOf(int p) const {
    int r = row(p);
    const QString file = fileOfRow(&r);
    const QString text = QCoreApplication::translate("macro", "row") + ' ' + QString::number(r);
    return file == fileName ? text : file + ' ' + text;
}

QString macroText::place(int i) const { return placeOf(i < int(tokens.size()) ? tokens[i].scan : scan); }

// --- Between tokens ---

void macroText::skipLine(int* p) const {
    // A comment or directive in a last row without a line feed therefore ends the text, which
    // more() reports as false rather than as an error.
    const qsizetype end = source.indexOf(u'\n', *p);
    if (end < 0) throw failure::endOfText;
    *p = int(end) + 1;
}

void macroText::skipComment(int* p) const {
    const qsizetype end = source.indexOf(QLatin1String("*/"), *p);
    if (end < 0) throw failure::openComment;
    *p = int(end) + 2;
}

static bool beginsToken(QChar c) {
    return c.isLetter() || inNumber(c) || operators.contains(c) || QStringView(u"\";{}[](),").contains(c);
}

void macroText::skipBlanks(int* p) {
    while (*p < source.size()) {
        // Comments are tested before tokens because a slash is an operator too. A character that
        // begins no token, such as @, is passed over like a blank. After an include the loop goes
        // on in the inserted text.
        const QChar c = source[*p], next = charAt(*p + 1);
        if (c == u'/' && next == u'/')
            skipLine(p);
        else if (c == u'/' && next == u'*')
            skipComment(p);
        else if (c == u'#')
            directive(p);
        else if (beginsToken(c))
            return;
        else
            ++*p;
    }
    throw failure::endOfText;
}

// Lines that begin with # are the macro's header in the first three rows.
bool macroText::inHeader(int p) const {
    int rows = 1;
    for (int i = 1; i < p && rows < 4; i++) rows += source[i] == u'\n';
    return rows < 4;
}

// Leaves p behind the directive, or where the included text begins.
void macroText::directive(int* p) {
    // An include in these rows is skipped as well. Included text arrives below them, so its own
    // first lines are no header.
    if (inHeader(*p)) return skipLine(p);
    int end = *p + 1;
    while (end < source.size() && !isBlank(source[end])) end++;
    const QString name = source.mid(*p + 1, end - *p - 1);
    if (name == QLatin1String("include")) {
        scan = *p;  // the place of what it reports
        while (isBlank(charAt(end))) end++;
        if (charAt(end) == u'"') {
            // The literal has the values put in, while written keeps the characters of the source.
            // With NAME standing for a/b, "NAME.mac" has one slash against none and fails.
            const int behind = readLiteral(end + 1);
            const QString file = literals.back(), written = source.mid(end, behind - end);
            for (const char* way : {"/", ".."})  // a value chooses a file, but no folder
                if (file.count(way) > written.count(way)) throw failure::fileNotFound;
            return include(*p, behind, file);
        }
        if (warn) warn(QT_TRANSLATE_NOOP("macro", "Filename expected."), 1, placeOf(end));
    } else if (!name.startsWith("help") && !name.startsWith("name") && !name.startsWith("shortcut")) {
        if (warn) warn(QT_TRANSLATE_NOOP("macro", "Compiler-Command is not supported."), 2, placeOf(end));
    }
    *p = end;
    skipLine(p);
}

void macroText::include(int from, int behind, QString name) {
    if (!mayInclude) throw failure::noIncludes;
    if (includes++ >= maxIncludes) throw failure::tooManyFiles;
    const int row = 1 + int(QStringView(source).left(from).count(u'\n'));
    int rowInFile = row;
    const QString parent = fileOfRow(&rowInFile);
    // Beside the file that includes it, or else beside the first one.
    bool isFound = QDir::isAbsolutePath(name);
    for (const QString& file : {parent, fileName}) {
        const QString beside = QFileInfo(file).path() + '/' + name;
        if (!QFileInfo::exists(beside)) continue;
        name = beside;
        isFound = true;
        break;
    }

    // A copy, so a codec line in the included file holds for that file alone.
    QString text, codec = codecName;
    if (!isFound || !readFile(name, &codec, &text)) throw failure::fileNotFound;
    if (source.size() + text.size() > maxText) throw failure::outOfMemory;
    source.replace(from, behind - from, text + '\n');
    // Values stay out of the inserted text. With from 40, behind 55 and 100 characters inserted,
    // ownFrom moves from 0 to 141. Inside an included text, the part of it still to be read is
    // kept: ownFrom - behind.
    ownFrom = std::max(ownFrom - behind, 0) + from + int(text.size()) + 1;
    const int added = int(text.count(u'\n')) + 1;
    for (stretch& s : stretches)
        if (s.firstRow > row) s.firstRow += added;
    // The rest of the directive's row now follows the inserted text. For a directive in row 5 and
    // a file with 3 line feeds, added is 4: row 6 is row 2 of the included file, and row 9 is row
    // 5 of the parent again.
    stretches << stretch{parent, rowInFile - 1, row + added} << stretch{name, 0, row};
}

// --- Tokens ---

bool macroText::more(int i) {
    try {
        at(i);
    } catch (failure f) {
        // A text without its closing quote ends the tokens in this way too; other failures go on
        // to the caller.
        if (f != failure::endOfText) throw;
        return false;
    }
    return true;
}

void macroText::read() {
    int p = scan;
    skipBlanks(&p);
    const int begin = p;
    // This may rewrite source from begin on, so the first character is fetched only afterwards. A
    // refused value still becomes one token, which keeps the numbering going when it is merely
    // skipped.
    if (int end = p; !values.isEmpty() && begin >= ownFrom && !putValuesIn(begin, &end)) {
        tokens.push_back({scan, begin, end, 0, tokenKind::noCode});
        scan = end;
        return;
    }
    int index = 0;
    auto kind = tokenKind::name;
    const QChar c = source[p++];
    static constexpr QStringView marks = u"{}[]();,";
    // In the order of marks, which gives the index.
    static constexpr tokenKind kindOfMark[] = {tokenKind::braceOpen,    tokenKind::braceClose, tokenKind::bracketOpen,
                                               tokenKind::bracketClose, tokenKind::parenOpen,  tokenKind::parenClose,
                                               tokenKind::semicolon,    tokenKind::comma};
    if (const qsizetype mark = marks.indexOf(c); mark >= 0) {
        kind = kindOfMark[mark];
    } else if (c == u'"') {
        kind = tokenKind::text;
        p = readLiteral(p);
        index = int(literals.size()) - 1;
    } else if (inNumber(c) || (c == u'-' && isDigit(charAt(p)))) {
        // The sign belongs to the number, so "a-1" gives the name a and the number -1 with no
        // operator between them.
        kind = tokenKind::number;
        p = readNumber(begin, p);
        index = int(numbers.size()) - 1;
        if (p == begin + 1 && c == u'.') kind = tokenKind::dot;
    } else {
        if (c.isLetter())
            while (inWord(charAt(p))) p++;
        else
            p = readOperator(begin);
        index = wordIndex(QStringView(source).mid(begin, p - begin));
        if (!c.isLetter()) kind = p == begin + 1 && c == u':' ? tokenKind::colon : tokenKind::operation;
    }
    tokens.push_back({scan, begin, p, index, kind});
    scan = p;
}

// Operators stand together as they are written; a minus sign joins only another one.
int macroText::readOperator(int p) const {
    if (source[p] == u'-' && charAt(p + 1) == u'-') p++;
    // "a=-1" stops before the minus sign and gives "=", then -1, while "+=" stays one token.
    do p++;
    while (charAt(p) != u'-' && operators.contains(charAt(p)));
    return p;
}

int macroText::readNumber(int begin, int p) {
    while (inNumber(charAt(p))) p++;
    // Where the digits of an exponent would begin. Without one there, the e isn't taken: in "2e-3"
    // it is an exponent, in "2E" it is left, and may then count as a prefix letter.
    const int exponent = charAt(p + 1) == u'-' || charAt(p + 1) == u'+' ? p + 2 : p + 1;
    if ((charAt(p) == u'e' || charAt(p) == u'E') && inNumber(charAt(exponent)))
        for (p = exponent; inNumber(charAt(p));) p++;
    const QString text = source.mid(begin, p - begin);
    if (engineeringNumbers && !charAt(p).isNull() && prefixLetters.contains(charAt(p)))
        numbers.push_back(
            pseudoClasses::string(QString(text + source[p++]).replace(u'\u00b5', u'u')).toDoubleFromEng());
    else
        numbers.push_back(text.toDouble());
    return p;
}

static int hexValue(QChar c) {
    const qsizetype i = QStringView(u"0123456789ABCDEFabcdef").indexOf(c);
    // The lower case letters stand at 16 to 21, so "a" gives 16 - 6 = 10. A character that isn't
    // found stays -1.
    return int(i < 16 ? i : i - 6);
}

// p stands behind the opening quote.
int macroText::readLiteral(int p) {
    const int begin = p;
    QString text;
    for (;; p++) {
        if (p >= source.size()) throw failure::endOfText;
        if (source[p] == u'"') break;
        if (source[p] != u'\\') {
            text += source[p];
            continue;
        }
        const QChar c = charAt(++p);
        if (c == u'x') {
            unsigned value = 0;
            // Takes as many hex digits as follow and keeps the low 16 bits: \x41 is "A", but \x41B
            // is one character, U+041B.
            for (int digit; !charAt(p + 1).isNull() && (digit = hexValue(charAt(p + 1))) >= 0; p++)
                value = value * 16 + unsigned(digit);
            text += QChar(char16_t(value));
        } else if (c == u'n' || c == u'r' || c == u't') {
            text += c == u'n' ? u'\n' : c == u'r' ? u'\r' : u'\t';
        } else if (c != u'0' && p < source.size()) {
            // Any other character stands for itself, including a quote or a backslash; \0 adds
            // nothing.
            text += c;
        }
    }
    // Values go in after the escapes are resolved, so a quote or backslash in a value is plain
    // text. As begin is one behind the quote, a quote exactly at ownFrom counts already.
    literals.push_back(begin > ownFrom ? withValues(text) : text);
    return p + 1;
}
