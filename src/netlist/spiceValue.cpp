#include "netlist/spiceValue.h"

#include <QRegularExpression>

QString spiceValue(QString value) {
    static const QString quantity =
        QStringLiteral(R"(([-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:[eE][-+]?\d++)?))"
                       R"((?:\s*((?i:meg)|[TGMKkmunpfa\x{b5}\x{3bc}]))?)"
                       R"((?:\s*(?:(?i:ohms?)|Hz|deg|dB|[VAFHsSWm\x{3a9}\x{2126}]))?)");
    static const QRegularExpression whole(R"(^\s*)" + quantity + R"((?:\s*$|(?=\s+\w+\s*=)))"),
        inExpression(R"((?<![\w.]))" + quantity + R"((?![\w.]))"), name(QStringLiteral(R"(^[A-Za-z_]\w*$)"));
    if (value.contains(name)) return '{' + value + '}';
    QString done;
    qsizetype from = 0;
    for (const auto& number : (value.startsWith(u'{') ? inExpression : whole).globalMatch(value)) {
        const QString factor = number.captured(2);
        const bool isMicro = factor == QChar(0xb5) || factor == QChar(0x3bc);
        done += value.mid(from, number.capturedStart() - from) + number.captured(1);
        done += factor == u"M" || factor.size() > 1 ? "Meg" : isMicro ? "u" : factor;
        from = number.capturedEnd();
    }
    return done + value.mid(from);
}

QList<componentParameter> spiceParameters(const QString& text) {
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
