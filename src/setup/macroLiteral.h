#pragma once

#include <QString>
#include <QStringList>

#include <type_traits>

// A text as a string literal of the macro language, quotes included. Every name that enters macro text goes through
// here, so that a name from a received file stays a name.
QString macroLiteral(const QString& text);

// A number with six decimals, or as many digits as it takes to read back the same.
QString macroLiteral(double value);

// A call as macros write it. Texts among the arguments stand as they are, such as those of macroLiteral().
template <typename... Arguments>
QString macroCall(const char* function, const Arguments&... a) {
    const auto written = [](const auto& v) -> QString {
        using T = std::remove_cvref_t<decltype(v)>;
        if constexpr (std::is_same_v<T, bool>)
            return v ? QStringLiteral("true") : QStringLiteral("false");
        else if constexpr (std::is_same_v<T, double>)
            return macroLiteral(v);
        else if constexpr (std::is_integral_v<T>)
            return QString::number(v);
        else
            return v;
    };
    return QLatin1String(function) + QLatin1Char('(') + QStringList{written(a)...}.join(QLatin1Char(',')) +
           QLatin1Char(')');
}
