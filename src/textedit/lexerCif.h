#pragma once

#include "textedit/lineLexer.h"

// Colours the first command of each line of a CIF file. Numbers that hold a letter stay black.
class lexerCif : public lineLexer {
    Q_OBJECT

 public:
    explicit lexerCif(QObject* parent);
    const char* language() const override { return "CIF"; }

 protected:
    void styleLine(const QString& text, int line) override;
};
