#include "netlist/spiceValue.h"

#include <QRegularExpression>

QString spiceValue(QString value) {
    static const QRegularExpression quantity(
        QStringLiteral("^\\s*([-+]?[\\d.]+(?:[eE][-+]?\\d+)?)\\s*([TGMkmunpfaµ]?)(Ohm|Hz|deg|dB|[VAFHsSWm])?\\s*$"));
    const auto match = quantity.match(value);
    static const QRegularExpression name(QStringLiteral("^[A-Za-z_]\\w*$"));
    if (!match.hasMatch()) return value.contains(name) ? '{' + value + '}' : value;
    const QString factor = match.captured(2);
    return match.captured(1) + (factor == u"M" ? "Meg" : factor == u"µ" ? "u" : factor);
}

QList<componentParameter> spiceParameters(const QString& text) {
    static const QRegularExpression assignment(QStringLiteral(
        R"(([^\s=]+)\s*=\s*((?:'[^']*'|"[^"]*"|(\{(?:[^{}]++|(?3))*+\})|(?!\s+[\w.]+\s*=(?!=)).)*+))"));
    QList<componentParameter> list;
    for (const QRegularExpressionMatch& found : assignment.globalMatch(text)) {
        componentParameter& parameter = list.emplace_back();
        parameter.name = found.captured(1);
        parameter.stringValue = found.captured(2).trimmed();
    }
    return list;
}
