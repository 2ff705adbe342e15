#pragma once

#include <QDoubleValidator>

// Takes numbers with a decimal point in every language, as the settings keep them. A typed comma becomes one.
class decimalValidator : public QDoubleValidator {
 public:
    decimalValidator(double least, double most, int decimals, QObject* parent)
        : QDoubleValidator(least, most, decimals, parent) {
        setLocale(QLocale::c());
    }
    State validate(QString& text, int& cursor) const override {
        text.replace(',', '.');
        return QDoubleValidator::validate(text, cursor);
    }
};
