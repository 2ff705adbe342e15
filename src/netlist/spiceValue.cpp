/*
 * Converts values between their drawn form and the one SPICE reads, and takes assignments apart,
 * all with regular expressions that are built once. The two conversions hand back text that fits
 * no pattern as it came.
 */
#include "netlist/spiceValue.h"

#include <QHash>
#include <QRegularExpression>

QString spiceValue(QString value) {
    static const QString quantity =
        QStringLiteral(R"(([-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:[eE][-+]?\d++)?))"
                       R"((?:\s*((?i:meg)|[TGMKkmunpfa\x{b5}\x{3bc}]))?)"
                       R"((?:\s*(?:(?i:ohms?)|Hz|deg|dB|[VAFHsSWm\x{3a9}\x{2126}]))?)");
    // A plain value has to be a quantity from its start to its end, or up to a following "name =".
    // In braces, quantities are found anywhere but inside of names: the 2 of R2 stays.
    static const QRegularExpression whole(R"(^\s*)" + quantity + R"((?:\s*$|(?=\s+\w+\s*=)))"),
        inExpression(R"((?<![\w.]))" + quantity + R"((?![\w.]))"), name(QStringLiteral(R"(^[A-Za-z_]\w*$)"));
    if (value.contains(name)) return '{' + value + '}';
    QString done;
    qsizetype from = 0;
    for (const auto& number : (value.startsWith(u'{') ? inExpression : whole).globalMatch(value)) {
        const QString factor = number.captured(2);
        const bool isMicro = factor == QChar(0xb5) || factor == QChar(0x3bc);
        done += value.mid(from, number.capturedStart() - from) + number.captured(1);
        // SPICE reads M as milli, so mega has to become Meg: "5 MOhm" splits into 5, M and a unit
        // that is dropped, and gives 5Meg.
        done += factor == u"M" || factor.size() > 1 ? "Meg" : isMicro ? "u" : factor;
        from = number.capturedEnd();
    }
    return done + value.mid(from);
}

// The case of letters is no matter, and neither are those behind the factor.
QString fromSpiceValue(const QString& value) {
    static const QRegularExpression quantity(
        QStringLiteral(R"(^([-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:e[-+]?\d++)?)(meg|mil|[tgkmunpfa]?)[a-z]*$)"),
        QRegularExpression::CaseInsensitiveOption);
    static const QHash<QString, double> factors{{"t", 1e12},      {"g", 1e9},   {"meg", 1e6}, {"k", 1e3},
                                                {"mil", 25.4e-6}, {"m", 1e-3},  {"u", 1e-6},  {"n", 1e-9},
                                                {"p", 1e-12},     {"f", 1e-15}, {"a", 1e-18}};
    const QRegularExpressionMatch found = quantity.match(value);
    if (!found.hasMatch()) return value;
    // Without a factor, as in "10V", the number is multiplied by 1. Fifteen digits hide the
    // rounding of the product.
    return QString::number(found.captured(1).toDouble() * factors.value(found.captured(2).toLower(), 1), 'g', 15);
}

QList<componentParameter> spiceParameters(const QString& text) {
    // Quoted texts and nested braces are taken in one piece, so a "name =" inside of them ends no
    // value. Neither does "==".
    static const QRegularExpression assignment(
        QStringLiteral(R"(([^\s=]+)\s*=\s*((?:'[^']*'|"[^"]*"|(\{(?:[^{}]++|(?3))*+\})|(?!\s+[\w.]+\s*=(?!=)).)*+))"));
    QList<componentParameter> list;
    for (const QRegularExpressionMatch& found : assignment.globalMatch(text)) {
        componentParameter& parameter = list.emplace_back();
        parameter.name = found.captured(1);
        parameter.stringValue = found.captured(2).trimmed();
    }
    return list;
}
