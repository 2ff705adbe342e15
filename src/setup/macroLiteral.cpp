#include "setup/macroLiteral.h"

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
