#pragma once

#include <QString>

// The string of macros, netlists, components and Python: a text that reads and writes numbers the way engineers do.
namespace pseudoClasses {

class string : public QString {
 public:
    string() = default;
    string(const QString& text) : QString(text) {}

    double toDoubleFromEng() const;                // 4.7k, 2.2u, 3Meg; 0 when the text is no number
    QString setEng(double number);                 // becomes the number's text with a prefix letter, and returns it
    QString parameter(const QString& name) const;  // the value of name in a text such as l=1u w="2 u"
    // The closing token that belongs to the opening one at pos; -1 when there is none.
    int matchParenthesis(int pos, const QString& open, const QString& close) const;
    int matchParenthesis(int pos) const;
};

}  // namespace pseudoClasses
