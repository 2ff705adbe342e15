/*
 * Colours GDSII text by the name in front of the first colon of a line. A table gives the kind of
 * data that belongs to each record name, and this kind is also the style of the data. A line with
 * an unknown name or without a colon stays black.
 */
#include "textedit/lexerGds.h"

// The order is that of colors, and recordName must stay 1, the style for which lineLexer has a
// font of its own.
enum dataStyle { plain, recordName, words, longs, reals, string };

static constexpr QRgb colors[] = {0xff000000, 0xff008080, 0xff808000, 0xff509000, 0xff905000, 0xff800080};

// Names as GDSII files are shown with; a bit array is a word.
static const QHash<QString, dataStyle>& records() {
    // Built at the first call and then kept, as the lookup is done for each line.
    static const QHash<QString, dataStyle> table = [] {
        const std::pair<dataStyle, const char*> rows[] = {
            {words,
             "HEADER BGNLIB BGNSTR LAYER DTATYP COLROW TXTTYP PTHTYP GENRTS STRTYP LNKTYP NODTYP PROATR BOXTYP "
             "TAPNUM TAPCOD FORMAT LDIRSZ LIBSCR PRSTTN STRANS EFLAGS STRCLS"},
            {longs, "WIDTH XY ELKEY LNKKEY PLEX BGNEXTN ENDEXTN"},
            {reals, "UNITS MAG ANGLE"},
            {string, "LIBNAM STRNAM SNAME STRING REFLIB FONTS ATRTBL STPTBL PROVAL MASK SRFNAM"},
            {plain,
             "ENDLIB ENDSTR BONDRY PATH SREF AREF TEXT ENDEL TXTNOD NODE SPACNG UINTEG USTRNG BOX RESRVD ENDMSK"},
        };
        QHash<QString, dataStyle> result;
        for (const auto& [style, names] : rows)
            for (const QString& name : QString(names).split(' ')) result.insert(name, style);
        return result;
    }();
    return table;
}

lexerGds::lexerGds(QObject* parent) : lineLexer(parent, colors) {}

static bool isLetter(QChar c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z'); }

static bool malformed(QStringView data, dataStyle kind) {
    if (kind == string) return false;
    // Real numbers may have an exponent, so "1E-9" is accepted for UNITS but not for WIDTH.
    return std::any_of(data.begin(), data.end(),
                       [=](QChar c) { return isLetter(c) && !(kind == reals && c.toUpper() == 'E'); });
}

void lexerGds::styleLine(const QString& text, int) {
    const qsizetype colon = text.indexOf(':');
    // Without a colon the name is empty, which isn't in the table. The name must match exactly, in
    // capitals and without blanks around it.
    const auto record = records().find(text.left(std::max<qsizetype>(colon, 0)));
    if (record == records().end()) return style(0, text.size(), plain);
    style(0, colon, recordName);
    // "LAYER: 5" gets the style words from its colon on; "LAYER: 5a" is plain there, though its
    // name is still coloured.
    style(colon, text.size(), malformed(QStringView(text).sliced(colon), *record) ? plain : *record);
}

#include "moc_lexerGds.cpp"
