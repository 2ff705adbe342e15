/*
 * Colours CIF text line by line. After the blanks in front, a line is matched with a table of
 * commands; the head of the command gets one style, and its parameters up to the semicolon
 * another. What follows the first semicolon keeps the style it had.
 */
#include "textedit/lexerCif.h"

// The values are indices into colors. unstyled has no colour there: it only marks a command that
// takes no parameters.
enum cifStyle { plain, command, comment, number, name, unstyled };

static constexpr QRgb colors[] = {0xff000000, 0xff008080, 0xff808080, 0xff905000, 0xff800080};

// How a command begins, how much of that is its head, and what its parameters are. The first row that fits counts.
static constexpr struct {
    // "BOX" and "Box" must stand before "B", which would match them too and take "OX" for
    // malformed numbers.
    const char* begin;
    int head;
    cifStyle parameters;
} commands[] = {
    {"BOX", 3, number}, {"Box", 3, number}, {"B", 1, number},  {"P", 1, number},    {"C", 1, name}, {"L", 1, name},
    {"R", 1, number},   {"W", 1, number},   {"DS", 2, number}, {"DF", 2, unstyled}, {"9", 1, name}, {"4N", 1, name},
};

lexerCif::lexerCif(QObject* parent) : lineLexer(parent, colors) {}

static bool isLetter(QChar c) { return c.unicode() < 128 && c.isLetter(); }
static bool isLetterOrDigit(QChar c) { return c.unicode() < 128 && c.isLetterOrNumber(); }

void lexerCif::styleLine(const QString& text, int) {
    qsizetype begin = 0;
    while (begin < text.size() && (text[begin] == ' ' || text[begin] == '\t')) begin++;
    const QStringView line = QStringView(text).sliced(begin);
    const qsizetype semicolon = text.indexOf(';');
    // Tested before the semicolon, as the end command is coloured without one too.
    if (line.startsWith('E')) return style(0, text.size(), command);
    if (semicolon < 0) return style(0, text.size(), plain);
    if (line.startsWith('(')) return style(0, text.size(), comment);

    for (const auto& row : commands) {
        if (!line.startsWith(QLatin1String(row.begin))) continue;
        const qsizetype head = begin + row.head;
        // The length can't be negative: no row holds a semicolon, so the first one lies behind the
        // head.
        const QStringView data = QStringView(text).sliced(head, semicolon - head);
        if (row.parameters == unstyled)  // nothing belongs between the command and its end
            return style(0, head, std::any_of(data.begin(), data.end(), isLetterOrDigit) ? plain : command);
        const bool malformed = row.parameters == number && std::any_of(data.begin(), data.end(), isLetter);
        style(0, head, command);
        // In "B 20 40 10,10;" the head is character 0, and 1 to 13 are styled as numbers, with the
        // semicolon. "B 2x 40;" has a letter in its data, which stays black.
        return style(head, semicolon + 1, malformed ? plain : row.parameters);
    }
    style(0, text.size(), plain);
}

#include "moc_lexerCif.cpp"
