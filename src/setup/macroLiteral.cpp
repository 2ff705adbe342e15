/*
 * Writes texts and numbers as macros read them, escaping quotes, backslashes and line ends.
 */
#include "setup/macroLiteral.h"

#include <QLocale>

QString macroLiteral(const QString& text) {
    QString literal = QStringLiteral("\"");
    for (QChar c : text) {
        if (c == u'\n')
            literal += QLatin1String("\\n");
        else if (c == u'\r')
            literal += QLatin1String("\\r");
        else if (c == u'"' || c == u'\\')
            literal += QLatin1Char('\\') + c;
        else
            literal += c;
    }
    return literal + QLatin1Char('"');
}

// 0.1 gives "0.100000", but 1e-7 would give "0.000000", which reads back as 0, so it becomes
// "1e-07".
QString macroLiteral(double value) {
    const QString plain = QString::number(value, 'f', 6);
    return plain.toDouble() == value ? plain : QString::number(value, 'g', QLocale::FloatingPointShortest);
}
