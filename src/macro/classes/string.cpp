#include "macro/string.h"

#include "macro/classes.h"

#include <QDateTime>

#include <algorithm>

// Members that change the text give it back as well.
static QString set(QString* s, const QString& text) { return *s = text; }

template <>
const macroClass& classOf<QString>() {
    static const macroClass c(
        values<QString>("string", valueKind::text),
        members<QString>{
            {"length", [](QString* s) { return int(s->size()); }},
            {"size", [](QString* s) { return int(s->size()); }},
            {"contains", [](QString* s, QString part) { return s->contains(part); }},
            {"left", [](QString* s, int n) { return s->left(n); }},
            {"mid", [](QString* s, int from, int length) { return s->mid(from, length); }, missing(-1)},
            {"setNum", [](QString* s, int n) { return set(s, QString::number(n)); }},
            {"setNum", [](QString* s, double x,
                          int digits) { return set(s, QString::number(x, 'f', std::clamp(digits, 0, 99))); }},
            {"split", [](QString* s, QString separator) { return s->split(separator); }},
            {"toInt", [](QString* s) { return s->toInt(); }},
            {"toDouble", [](QString* s) { return s->toDouble(); }},
            {"trimmed", [](QString* s) { return s->trimmed(); }},
            {"toDoubleFromEng", [](QString* s) { return pseudoClasses::string(*s).toDoubleFromEng(); }},
            {"setEng", [](QString* s, double x) { return set(s, pseudoClasses::string().setEng(x)); }},
            {"setDateTime", [](QString* s) { return set(s, QDateTime::currentDateTime().toString(Qt::TextDate)); }},
            {"setDateTime",
             [](QString* s, QString format) { return set(s, QDateTime::currentDateTime().toString(format)); }},
            {"setTime", [](QString* s) { return set(s, QTime::currentTime().toString(Qt::TextDate)); }},
            {"setTime", [](QString* s, QString format) { return set(s, QTime::currentTime().toString(format)); }},
            {"setDate", [](QString* s) { return set(s, QDate::currentDate().toString(Qt::TextDate)); }},
            {"setDate", [](QString* s, QString format) { return set(s, QDate::currentDate().toString(format)); }},
            {"indexOf", [](QString* s, QString part, int from) { return int(s->indexOf(part, from)); }, missing(0)},
            {"lastIndexOf", [](QString* s, QString part, int from) { return int(s->lastIndexOf(part, from)); },
             missing(-1)},
            {"parameter",
             [](QString* s, QString name) -> QString { return pseudoClasses::string(*s).parameter(name); }},
            {"remove", [](QString* s, QString part) { return s->remove(part); }},
            {"replace", [](QString* s, QString before, QString after) { return s->replace(before, after); }},
        });
    return c;
}
