/*
 * Describes the string type of macros, whose members work directly on a QString. Most rows pass
 * the call on to Qt and turn sizes and positions into int. Those that set a text go through set,
 * which stores it and returns it, so that a macro can use the call as a value too. Replacing is
 * done by a function of its own that builds the new text beside the old one.
 */
#include "macro/string.h"

#include "macro/classes.h"
#include "macro/textLimit.h"
#include "netlist/files/spiceValue.h"

#include <QDateTime>

#include <algorithm>

// Members that change the text give it back as well.
static QString set(QString* s, const QString& text) { return *s = text; }

// QString's own moves the rest of a long text again and again, and knows no limit.
static QString replace(QString* s, const QString& before, const QString& after) {
    // An empty text is found at every position, so the search must move on by at least 1 or it
    // would never end: replacing "" by "-" in "abc" gives "-a-b-c-".
    const qsizetype step = std::max<qsizetype>(before.size(), 1);
    QString result;
    qsizetype done = 0;
    // The search runs over the unchanged *s, so what was put in is not searched again, and
    // replacing "a" by "aa" comes to an end.
    for (qsizetype at = s->indexOf(before); at >= 0; at = s->indexOf(before, at + step)) {
        // Checks the length after this round before the text grows. With "." replaced by "::" in
        // "a.b.c" the rounds check 3 and then 6.
        textLimit::check(result.size() + at - done + after.size());
        result += QStringView(*s).sliced(done, at - done);
        result += after;
        done = at + before.size();
    }
    // Adds what follows the last match, or the whole text if there was none.
    result += QStringView(*s).sliced(done);
    return set(s, result);
}

template <>
const macroClass& classOf<QString>() {
    static const macroClass c(
        values<QString>("string", valueKind::text),
        members<QString>{
            {any, "length", [](QString* s) { return int(s->size()); }},
            {any, "size", [](QString* s) { return int(s->size()); }},
            {any, "contains", [](QString* s, QString part) { return s->contains(part); }},
            {any, "left", [](QString* s, int n) { return s->left(n); }},
            {any, "mid", [](QString* s, int from, int length) { return s->mid(from, length); }, missing(-1)},
            {any, "setNum", [](QString* s, int n) { return set(s, QString::number(n)); }},
            {any, "setNum",
             [](QString* s, double x, int digits) {
                 // Digits outside 0 to 99 are moved to the nearest limit, so 3.7 with -1 digits
                 // becomes "4".
                 return set(s, QString::number(x, 'f', std::clamp(digits, 0, 99)));
             }},
            {any, "split", [](QString* s, QString separator) { return s->split(separator); }},
            {any, "toInt", [](QString* s) { return s->toInt(); }},
            {any, "toDouble", [](QString* s) { return s->toDouble(); }},
            {any, "trimmed", [](QString* s) { return s->trimmed(); }},
            {any, "toDoubleFromEng", [](QString* s) { return numberForMacro(*s); }},
            {any, "setEng", [](QString* s, double x) { return set(s, pseudoClasses::string().setEng(x)); }},
            {any, "setDateTime",
             [](QString* s) { return set(s, QDateTime::currentDateTime().toString(Qt::TextDate)); }},
            {any, "setDateTime",
             [](QString* s, QString format) { return set(s, QDateTime::currentDateTime().toString(format)); }},
            {any, "setTime", [](QString* s) { return set(s, QTime::currentTime().toString(Qt::TextDate)); }},
            {any, "setTime", [](QString* s, QString format) { return set(s, QTime::currentTime().toString(format)); }},
            {any, "setDate", [](QString* s) { return set(s, QDate::currentDate().toString(Qt::TextDate)); }},
            {any, "setDate", [](QString* s, QString format) { return set(s, QDate::currentDate().toString(format)); }},
            {any, "indexOf", [](QString* s, QString part, int from) { return int(s->indexOf(part, from)); },
             missing(0)},
            {any, "lastIndexOf", [](QString* s, QString part, int from) { return int(s->lastIndexOf(part, from)); },
             missing(-1)},
            {any, "parameter",
             [](QString* s, QString name) -> QString { return pseudoClasses::string(*s).parameter(name); }},
            {any, "remove", [](QString* s, QString part) { return s->remove(part); }},
            {any, "replace", [](QString* s, QString before, QString after) { return replace(s, before, after); }},
        });
    return c;
}
