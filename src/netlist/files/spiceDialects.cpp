#include "netlist/files/spiceDialects.h"

#include "netlist/files/qucsWords.h"

#include <QRegularExpression>

// LTspice takes the end of an analysis alone, or 0 for its step, and "AT 5m" in measurements; other simulators want a
// step and "AT=5m", which LTspice takes as well. "startup" raises the sources from 0: the closest that others have is
// to begin without an operating point.
static QString withAnalyses(QString text) {
    static const QRegularExpression stepless(
        R"(^([ \t]*\.tran)[ \t]+(?:0+(?:\.0*)?s?[ \t]+(?=[\d.{])|(?!(?:\{[^}\n]*\}|[\d.][^\s{]*)[ \t]+[\d.{])))"
        R"((\{([^}\n]*)\}|([\d.][^\s{]*)))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression moment(
        R"(^([ \t]*\.meas(?:ure)?[ \t][^\n]*[ \t]at)[ \t]+(?=[\d.{]))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression startup(
        R"(^([ \t]*\.tran(?=[ \t{])(?:[^\n{}]|\{[^}\n]*\})*?)(?<!\w)startup(?!\w))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return text.replace(stepless, R"(\1 {(\3\4)/1000} \2)").replace(moment, "\\1=").replace(startup, "\\1uic");
}

// Others take ".lib" for a section of the file, which LTspice needn't name: a name with a dot is that of the file.
static QString withWholeLibraries(QString text) {
    static const QRegularExpression whole(
        R"(^([ \t]*)\.lib(?=[ \t]+(?:"[^"\n]*\.[^"\n]*"|'[^'\n]*\.[^'\n]*'|[^\s"';]*\.[^\s;]*)[ \t]*\r?(?:;|$)))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return text.replace(whole, "\\1.include");
}

// LTspice compares a measurement with the result of another one. Other simulators refuse the whole netlist for that.
static QString withoutComparedResults(const QString& text) {
    constexpr auto options = QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption;
    static const QRegularExpression measurement(
        R"(^[ \t]*\.meas(?:ure)?[ \t]+(?:(?:ac|dc|op|tran|tf|noise)[ \t]+)?(\w+))", options);
    QStringList names;
    for (const auto& m : measurement.globalMatch(text)) names += m.captured(1);
    if (names.isEmpty()) return text;
    const QRegularExpression compared(
        R"(^(?=[ \t]*\.meas[^\n]*(?<!param|[ \t])[ \t]*=[ \t]*(?:[^\s=]*[^\w\s=])?(?<![vi]\()(?:)" + names.join(u'|') +
            R"()(?!\w)))",
        options);
    return QString(text).replace(compared, "* ");
}

QString withPi(QString netlist) {
    constexpr auto options = QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption;
    static const QRegularExpression use(R"(^(?!\*)[^\n]*(?:\{[^}\n]*|'[^'\n]*|\.param[^\n]*)(?<!\w)pi(?!\w))", options);
    static const QRegularExpression definition(R"(^[ \t]*(?:\.param|\+)[^\n]*(?<!\w)pi[ \t]*=)", options);
    if (!netlist.contains(use) || netlist.contains(definition)) return netlist;
    return netlist.insert(netlist.indexOf(u'\n') + 1, ".param pi=3.14159265358979\r\n");  // the first line is the title
}

QString forAnySpice(QString netlist) {
    netlist.replace(u'\u00b5', 'u').replace(u'\u03bc', 'u');  // micro
    return withPi(withEquations(withoutComparedResults(withAnalyses(withWholeLibraries(netlist)))));
}
