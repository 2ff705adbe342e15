#include "app/widgets/doubleSpinBox.h"

doubleSpinBox::doubleSpinBox(QWidget* parent) : QDoubleSpinBox(parent) {}

QString doubleSpinBox::textFromValue(double value) const { return QString::number(value, 'f', decimals()); }

double doubleSpinBox::valueFromText(const QString& text) const {
    QString plain = text;
    for (const char* mark : {"..", ",,", ",.", ".,", ","}) plain.replace(mark, ".");
    return plain.toDouble();
}

// What is typed, doubled or mixed decimal marks and surplus zeros included, and its plain form.
struct patterns {
    QRegularExpression loose, strict;
};
static const patterns& patternsFor(int decimals) {
    static QHash<int, patterns> cache;
    auto it = cache.find(decimals);
    if (it == cache.end()) {
        auto whole = [&](const char* pattern) {
            return QRegularExpression(QRegularExpression::anchoredPattern(QString(pattern).arg(decimals)));
        };
        it = cache.insert(decimals, {whole(R"(-?\d{0,11},?\.{0,2}\d{0,%1}0{0,9})"), whole(R"(-?\d{0,11}\.?\d{0,%1})")});
    }
    return *it;
}

QValidator::State doubleSpinBox::validate(QString& input, int& pos) const {
    const patterns& p = patternsFor(decimals());
    if (!p.loose.match(input).hasMatch()) return QValidator::Invalid;
    static const QRegularExpression digit("\\d");
    if (!input.isEmpty() && !input.contains(digit)) return QValidator::Intermediate;  // "," may begin ",5"
    double value = valueFromText(input);
    if (!p.strict.match(input).hasMatch()) {
        if (!input.section(',', 0, 0).section('.', 0, 0).contains(digit)) ++pos;  // a zero comes in front
        input = textFromValue(value);
    }
    if (value > maximum()) return QValidator::Invalid;
    if (value >= minimum()) return QValidator::Acceptable;
    return value >= 0 ? QValidator::Intermediate : QValidator::Invalid;
}

void doubleSpinBox::fixup(QString&) const {}

#include "moc_doubleSpinBox.cpp"
