#include "netlist/files/spiceValue.h"

#include "macro/string.h"

#include <QRegularExpression>

#include <algorithm>
#include <cmath>
#include <string_view>
#include <utility>

QString spiceValue(QString value) {
    // Group 1 is the bare number and group 2 the prefix; a unit behind them is matched but not
    // captured, so it drops out. "10 µF" gives 10 and µ. F and A are no prefixes here: "1F"
    // becomes 1, not 1f.
    static const QString quantity = QStringLiteral(R"(([-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:[eE][-+]?\d++)?))"
                                                   R"((?:\s*((?i:meg)|[TGMKkmunpfa\x{b5}\x{3bc}]))?)"
                                                   R"((?:\s*(?:(?i:ohms?)|Hz|deg|dB|[VAFHsSWm\x{3a9}\x{2126}]))?)");
    // Outside braces a number must fill the text or stand before another assignment, as in "5 k
    // tc1=0.1", so a name like 2N3904 stays whole. Within braces, numbers count wherever no word
    // character or dot touches them.
    static const QRegularExpression whole(R"(^\s*)" + quantity + R"((?:\s*$|(?=\s+\w+\s*=)))"),
        inExpression(R"((?<![\w.]))" + quantity + R"((?![\w.]))"), name(QStringLiteral(R"(^[A-Za-z_]\w*$)"));
    if (value.contains(name)) return '{' + value + '}';
    QString done;
    qsizetype from = 0;
    for (const auto& number : (value.startsWith(u'{') ? inExpression : whole).globalMatch(value)) {
        const QString factor = number.captured(2);
        const bool isMicro = factor == QChar(0xb5) || factor == QChar(0x3bc);
        done += value.mid(from, number.capturedStart() - from) + number.captured(1);
        // A bare M would be milli to SPICE. The size check catches meg in any spelling, the one
        // prefix with several letters.
        done += factor == u"M" || factor.size() > 1 ? "Meg" : isMicro ? "u" : factor;
        from = number.capturedEnd();
    }
    return done + value.mid(from);
}

// Capital F and A are units here, as in spiceValue().
std::optional<double> numberIn(const QString& value, bool isSpice) {
    static constexpr struct {
        std::u16string_view letters;
        double factor;
    } factors[] = {{u"tT", 1e12}, {u"gG", 1e9},   {u"kK", 1e3},  {u"m", 1e-3}, {u"uU\u00b5\u03bc", 1e-6},
                   {u"nN", 1e-9}, {u"pP", 1e-12}, {u"f", 1e-15}, {u"a", 1e-18}};
    const QStringView text = QStringView(value).trimmed();
    const auto isInNumber = [text](qsizetype i) {
        // An e belongs to the number unless a letter follows or the text ends: "1e3" is 1000,
        // while "5e" is 5 with a letter behind it.
        const bool isExponent = text[i].toLower() == u'e' && i + 1 < text.size() && !text[i + 1].isLetter();
        return isExponent || text[i].isDigit() || QStringView(u"+-.").contains(text[i]);
    };
    qsizetype end = 0;
    while (end < text.size() && isInNumber(end)) end++;
    bool isNumber;
    const double number = text.first(end).toDouble(&isNumber);
    // Space before the letters is refused with isSpice, so "4.7 k" gives none there, but 4700
    // otherwise.
    const QStringView rest = isSpice ? text.mid(end) : text.mid(end).trimmed();
    if (!isNumber || !std::all_of(rest.begin(), rest.end(), [](QChar c) { return c.isLetter(); })) return {};
    if (rest.isEmpty()) return number;
    // These two come before the table, where their m would make them milli. "5mil" is 127e-6.
    if (rest.startsWith(u"mil", Qt::CaseInsensitive)) return number * 25.4e-6;
    if (rest.startsWith(u"meg", Qt::CaseInsensitive) || (!isSpice && rest[0] == u'M')) return number * 1e6;
    const QChar letter = isSpice ? rest[0].toLower() : rest[0];
    for (const auto& f : factors)
        if (f.letters.find(letter.unicode()) != f.letters.npos) return number * f.factor;
    return number;
}

double numberForMacro(const QString& text) {
    static const QRegularExpression quantity(
        QStringLiteral(R"(^\s*[-+]?(?:\d++(?:\.\d*+)?|\.\d++)(?:e[-+]?\d++)?\s*)"
                       R"((?:meg|mil|[tgkmunpfa\x{b5}\x{3bc}])?\s*(?:ohms?|hz|deg|db|[vafhswm\x{3a9}\x{2126}])?\s*$)"),
        QRegularExpression::CaseInsensitiveOption);
    // spiceValue() first takes off space and unit: "10 µm" becomes 10u and then 1e-5, and "1F"
    // gives 1 instead of 1e-15.
    const auto number = text.contains(quantity) ? numberIn(spiceValue(text), true) : std::nullopt;
    return number ? *number : pseudoClasses::string(text).toDoubleFromEng();
}

namespace {

class formula {
 public:
    formula(const QHash<QString, QString>& names, const QHash<QString, QString>& outer) : names(names), outer(outer) {}
    // Serves one formula per object, since isKnown and steps are not set back. A division by zero
    // is not finite and so gives no value.
    std::optional<double> of(const QString& text) {
        const double value = whole(text);
        return isKnown && std::isfinite(value) ? std::optional(value) : std::nullopt;
    }

 private:
    double whole(QString text) {
        text = text.trimmed();
        for (const char* marks : {"{}", "''", "\"\""})
            if (text.size() > 1 && text.startsWith(QChar(marks[0])) && text.endsWith(QChar(marks[1])))
                text = text.mid(1).chopped(1).trimmed();
        if (const auto number = numberIn(text, true)) return *number;
        // The value of a name is a formula of its own, read while the outer one is half done, so
        // rest is set aside and put back. It is a view of the local text and must not outlive it.
        const QStringView outside = std::exchange(rest, text);
        const double value = sum();
        // Anything the grammar leaves over, such as the ^2 in "k^2", makes the whole formula
        // unknown.
        isKnown &= rest.isEmpty();
        rest = outside;
        return value;
    }
    double sum() {
        double value = product();
        while (isKnown)
            if (take(u'+'))
                value += product();
            else if (take(u'-'))
                value -= product();
            else
                break;
        return value;
    }
    double product() {
        double value = operand();
        while (isKnown)
            if (take(u'*'))
                value *= operand();
            else if (take(u'/'))
                value /= operand();
            else
                break;
        return value;
    }
    double operand() {
        static const QRegularExpression word(R"(^(?:(?:\d+\.?\d*|\.\d+)(?:[eE][-+]?\d+)?[a-zA-Z]*|[a-zA-Z_]\w*))");
        isKnown &= --steps > 0;  // names may stand for each other in a circle
        if (!isKnown) return 0;
        if (take(u'-')) return -operand();
        if (take(u'(')) {
            const double value = sum();
            isKnown &= take(u')');
            return value;
        }
        const QString found = word.match(rest).captured();
        rest = rest.mid(found.size()).trimmed();
        if (const auto number = numberIn(found, true)) return *number;
        const QHash<QString, QString>& scope = names.contains(found.toLower()) ? names : outer;
        const auto known = scope.constFind(found.toLower());
        isKnown &= known != scope.constEnd();
        return isKnown ? whole(*known) : 0;
    }
    bool take(QChar sign) {
        if (!rest.startsWith(sign)) return false;
        rest = rest.mid(1).trimmed();
        return true;
    }

    const QHash<QString, QString>&names, &outer;
    QStringView rest;
    bool isKnown = true;
    int steps = 200;
};

}  // namespace

std::optional<double> computed(const QString& value, const QHash<QString, QString>& names,
                               const QHash<QString, QString>& outer) {
    return formula(names, outer).of(value);
}

QList<componentParameter> spiceParameters(const QString& text) {
    // Quoted texts and nested braces, through the recursion into group 3, are taken whole, so a
    // space or = in them ends nothing. Elsewhere a value stops before space, a name and a single
    // =; a name before "==" does not end it.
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
