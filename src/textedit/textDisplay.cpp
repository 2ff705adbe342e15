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
    setMarginWidth(0, int(10 * std::min<qsizetype>(digits, 6)));
}

void textDisplay::setModified(bool b) {
    if (modifiedFlag == b) return;
    modifiedFlag = b;
    emit updateFiles();
}

QString textDisplay::wholeText() const {
    return QString::fromUtf8(static_cast<const char*>(SendScintillaPtrResult(SCI_GETCHARACTERPOINTER)), length());
}

void textDisplay::convert(QString) {}

QString textDisplay::detectType() {
    QString name, help, shortKey;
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
