#pragma once

#include <QValidator>

// Admits a length in user units: a decimal number with as many places as one database unit needs, or an exponent form.
// A comma becomes the decimal point, and surplus zeros go.
class userunitsValidator : public QValidator {
    Q_OBJECT

 public:
    explicit userunitsValidator(QObject* parent) : QValidator(parent) {}
    // userunits: the size of one database unit in user units.
    userunitsValidator(double userunits, QObject* parent);

    static int decimals(double userunits);  // places after the point, 3 for 0.001
    void calDecimals() { decimalCount = decimals(userunits); }
    void setUserunits(double factor);
    void setMinimum(double value) { minimum = value; }
    void setDecimals(int places) { decimalCount = places; }

    State validate(QString& text, int& cursor) const override;

    static constexpr double noMinimum = -1e99;

 private:
    State checkPlain(const QString& text) const;
    State checkExponent(const QString& text) const;

    int decimalCount = 0;
    double userunits = 1.0;
    double minimum = noMinimum;
};
