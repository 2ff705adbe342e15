/*
 * Colours a job deck line by line: whole lines as comments when they begin with a star, others by
 * the keyword in front, its arguments and a remark behind them.
 */
#include "textedit/lexerMebes.h"

enum jobStyle { plain, keyword, comment, strongComment, unused, arguments };

static constexpr QRgb colors[] = {0xff000000, 0xff008080, 0xff808000, 0xff509000, 0xff905000, 0xff800080};

lexerMebes::lexerMebes(QObject* parent) : lineLexer(parent, colors) {}

void lexerMebes::styleLine(const QString& text, int) {
    static const QStringList keywords = {"SLICE",  "ALPHA",  "CHIP",   "ROWS",   "ORIENT",
                                         "DTITLE", "ITITLE", "MTITLE", "OPTION", "$"};
    const qsizetype end = text.size();
    // Must come before the test for a single star, which fits these lines too.
    if (text.startsWith("*!")) return style(0, end, strongComment);
    if (text.startsWith('*')) return style(0, end, comment);

    qsizetype space = text.indexOf(' ');
    // The first blank or tab ends the keyword, whichever comes earlier.
    if (const qsizetype tab = text.indexOf('\t'); tab > 0 && (space < 0 || tab < space)) space = tab;
    if (space < 0) return style(0, end, text.startsWith("END") ? keyword : plain);
    if (!keywords.contains(text.left(space))) return style(0, end, plain);

    style(0, space, keyword);
    const qsizetype star = text.indexOf('*', space + 1);
    // In "ROWS 10 *top" the star at 8 begins the remark. A star straight behind the separator
    // counts as an argument.
    const qsizetype remark = star > space + 1 ? star : end;
    style(space, remark, arguments);
    style(remark, end, comment);
}

#include "moc_lexerMebes.cpp"
