/*
 * Keeps what a document needs beyond QScintilla's editor: the margin for line numbers, the flag
 * for unsaved changes, and a memory of replaced places. Each replacement is marked with a hidden
 * indicator, and passReplacements() uses the marks to step over matches inside text that Replace
 * has written. Positions sent to Scintilla are bytes of the UTF-8 text, not characters.
 */
#include "textedit/textDisplay.h"

#include "database/scriptHandles.h"
#include "fileio/fileFormat.h"
#include "fileio/filedialog.h"
#include "layoutwindow/razive.h"
#include "macro/macro.h"

#include <Qsci/qscilexer.h>

#include <cstdio>

textDisplay::textDisplay() {
    setUtf8(true);
    setBraceMatching(StrictBraceMatch);
    connect(this, &QsciScintilla::linesChanged, this, &textDisplay::setLinesMargin);
    setLinesMargin();
    // Loading a text counts as a change too, so openFile() and openGds() clear the flag after
    // setText().
    connect(this, &QsciScintilla::textChanged, this, &textDisplay::setModifyChanged);
    connect(this, &textDisplay::askSetText, this, &QsciScintilla::setText, Qt::QueuedConnection);
    connect(this, &textDisplay::askSetLexer, this, qOverload<QString>(&textDisplay::setLexer), Qt::QueuedConnection);
}

textDisplay::~textDisplay() { scriptHandles::end(static_cast<void*>(this)); }

void textDisplay::setLinesMargin() {
    for (int margin : {1, 2, 3, 4}) setMarginWidth(margin, 0);
    setMarginType(0, NumberMargin);
    setMarginLineNumbers(0, true);
    const qsizetype digits = QString::number(lines()).size();
    // Ten pixels for each digit: 1500 lines give 40, and from 100000 lines on it stays at 60.
    setMarginWidth(0, int(10 * std::min<qsizetype>(digits, 6)));
}

void textDisplay::setModified(bool b) {
    if (modifiedFlag == b) return;
    modifiedFlag = b;
    emit updateFiles();
}

QString textDisplay::wholeText() const {
    // length() counts bytes, as fromUtf8() expects. The pointer holds only until the text changes,
    // so the bytes are converted at once.
    return QString::fromUtf8(static_cast<const char*>(SendScintillaPtrResult(SCI_GETCHARACTERPOINTER)), length());
}

// The search goes on behind it.
void textDisplay::replaceSelection(const QString& text) {
    // isReplacement() compares with this one text, so marks of an earlier one would no longer fit.
    if (text != replacement) forgetReplacements();
    replacement = text;
    const long begin = SendScintilla(SCI_GETSELECTIONSTART);
    QsciScintilla::replace(text);
    const long end = SendScintilla(SCI_GETSELECTIONEND);
    SendScintilla(SCI_SETINDICATORCURRENT, replaced);
    // A value of its own keeps neighbours apart. Replacing "ab" by "x" twice in "abab" gives two
    // runs "x"; with one value they would be a single run "xx", which isReplacement() would not
    // recognise. It starts at 1 since 0 means no mark.
    SendScintilla(SCI_SETINDICATORVALUE, ++replacements);
    SendScintilla(SCI_INDICATORFILLRANGE, begin, end - begin);
    SendScintilla(SCI_SETEMPTYSELECTION, end);  // it is selected, and would be replaced once more
}

void textDisplay::forgetReplacements() {
    SendScintilla(SCI_SETINDICATORCURRENT, replaced);
    SendScintilla(SCI_INDICATORCLEARRANGE, 0, length());
}

// What has been changed since is none any more: Undo may have brought back the text from before.
bool textDisplay::isReplacement() const {
    const long place = SendScintilla(SCI_GETSELECTIONSTART);
    return SendScintilla(SCI_INDICATORVALUEAT, replaced, place) &&
           text(int(SendScintilla(SCI_INDICATORSTART, replaced, place)),
                int(SendScintilla(SCI_INDICATOREND, replaced, place))) == replacement;
}

// The search goes round, and a new text may hold the old one.
void textDisplay::passReplacements() {
    const long first = SendScintilla(SCI_GETSELECTIONSTART);
    // Replacing "a" by "aa" in "a a" ends with "aa aa". The search then stands at 0 and finds 1, 3
    // and 4, all marked, until it is back at 0, where it ends.
    while (searching && isReplacement()) {
        searching = findNext() && SendScintilla(SCI_GETSELECTIONSTART) != first;
        // Empties the selection, so that the next Replace doesn't write over a finished place.
        if (!searching) SendScintilla(SCI_SETEMPTYSELECTION, SendScintilla(SCI_GETSELECTIONEND));
    }
}

void textDisplay::convert(QString) {}

QString textDisplay::detectType() {
    QString name, help, shortKey;
    // Asked first, so a macro is reported as "macro" even when a lexer colours it.
    if (macro::isMacro(&fileName, &name, &help, &shortKey)) return "macro";
    if (QsciLexer* installed = lexer()) {
        if (razive::debug) std::printf("used lexer: %s\n", installed->language());
        return installed->language();
    }
    const QString type = filedialog::getFileType(fileName);
    if (razive::debug) std::printf("detected file type: %s\n", qPrintable(type));
    const fileFormat* format = fileFormat::find(type);
    return format && format->isText ? type : "";
}

#include "moc_textDisplay.cpp"
