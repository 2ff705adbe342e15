/*
 * Colours an error report by the form of its lines. The first line is the title, one that ends
 * with a colon is a heading, and one that begins with a blank is shown as script text. Other lines
 * are split into a count, a message and details in brackets at the end.
 */
#include "textedit/lexerErrorReport.h"

enum reportStyle { plain, title, heading, message, details, repeated, once };

static constexpr QRgb colors[] = {
    0xff000000, 0xff100000, 0xff000000, 0xff000000, 0xff707070, 0xff803030, 0xff803030,
};

lexerErrorReport::lexerErrorReport(QObject* parent) : lineLexer(parent, colors) {}

QFont lexerErrorReport::defaultFont(int style) const {
    QFont font;
    switch (style) {
        case title:
            return QFont("Bitstream Vera Serif", 11, QFont::Bold);
        case heading:
            font.setBold(true);
            font.setUnderline(true);
            return font;
        case message:
            return QFont("Bitstream Vera Sans Mono", 9);
        case details:
            font.setItalic(true);
            return font;
        case repeated:
            font.setPointSize(9);
            return font;
        case once:
            font.setPointSize(7);
            return font;
        default:
            return QsciLexer::defaultFont(style);
    }
}

void lexerErrorReport::styleLine(const QString& text, int line) {
    // Leaves out the line break, so that it doesn't take the style of the title or heading.
    const qsizetype end = text.size(), last = end - text.endsWith('\n');
    if (line == 0) return style(0, last, title);
    if (end > 1 && text[0] == ' ') return style(0, last, message);  // of a script, as an error of Python shows it
    const QString words = text.trimmed();
    if (words.endsWith(':')) return style(0, last, heading);
    if (end <= 1) return;

    qsizetype count = std::max<qsizetype>(words.indexOf(' '), 0);  // how many digits it has
    // toInt() gives 0 for a word that isn't a number. The line then has no count, and the empty
    // range below styles nothing.
    const int times = words.left(count).toInt();
    if (times < 1) count = 0;
    style(0, count, times == 1 ? once : repeated);

    const qsizetype bracket = words.endsWith(')') ? words.lastIndexOf('(') : -1;
    if (bracket > 0) {
        // In "12 Missing via (cell top)" the count is 2 characters long and the bracket is at 15:
        // the message gets 2 to 13, the details 15 to the end.
        style(count, bracket - 1, message);
        style(bracket, end, details);
    } else if (words.endsWith(')')) {
        style(count, last, message);
    } else {
        style(count + 1, end, message);
    }
}

#include "moc_lexerErrorReport.cpp"
