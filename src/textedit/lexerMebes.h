#pragma once

#include "textedit/lineLexer.h"

// Colours the job decks of MEBES mask writers.
class lexerMebes : public lineLexer {
    Q_OBJECT

 public:
    explicit lexerMebes(QObject* parent);
    const char* language() const override { return "MEBES.JOB"; }

 protected:
    void styleLine(const QString& text, int line) override;
};
