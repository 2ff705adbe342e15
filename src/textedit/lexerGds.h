#pragma once

#include "textedit/lineLexer.h"

// Colours GDSII as text, one record on a line: the record's name, and its data by their kind. Numbers that hold a
// letter stay black.
class lexerGds : public lineLexer {
    Q_OBJECT

 public:
    explicit lexerGds(QObject* parent);
    const char* language() const override { return "GDS"; }

 protected:
    void styleLine(const QString& text, int line) override;
};
