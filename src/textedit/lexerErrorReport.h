#pragma once

#include "textedit/lineLexer.h"

// Colours a report: its title, headings, and for each message its count, text and details.
class lexerErrorReport : public lineLexer {
    Q_OBJECT

 public:
    explicit lexerErrorReport(QObject* parent);
    const char* language() const override { return "errorReport"; }
    QFont defaultFont(int style) const override;

 protected:
    void styleLine(const QString& text, int line) override;
};
