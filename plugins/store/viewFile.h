#pragma once

#include <QByteArrayList>
#include <QJsonArray>
#include <QPolygon>
#include <QString>
#include <QStringList>

#include <functional>
#include <map>

class QFile;

// One call that wrote into a view, as it stands in the view's file: a JSON array on a line, which begins with the
// name of the call.
class record {
 public:
    record(const char* name) : values{QLatin1String(name)} {}
    explicit record(const QJsonArray& read) : values(read), place(1) {}

    record& operator<<(const QJsonValue& v) {
        values.append(v);
        return *this;
    }
    record& operator<<(const QStringList& texts);
    record& operator<<(const QPolygon& points);
    record& operator<<(QPoint p) { return *this << p.x() << p.y(); }
    QByteArray line() const;

    // The values in their order. What is missing counts as 0 or empty; a number that isn't whole is damage.
    struct damage {};
    bool is(const char* name) const { return values[0].toString() == QLatin1String(name); }
    QString text() { return next().toString(); }
    int number() { return whole(next()); }
    double real() { return next().toDouble(); }
    bool flag() { return next().toBool(); }
    QStringList texts();
    QPolygon points();
    QPoint point();

 private:
    static int whole(const QJsonValue& v);  // throws damage
    QJsonValue next() { return place < values.size() ? values.at(place++) : QJsonValue(QJsonValue::Undefined); }

    QJsonArray values;
    qsizetype place = 1;
};

// The file of a view: a line that names the format and the kind of view, then its records. The last one is "end".
namespace viewFile {

inline const QString layout = QStringLiteral("maskLayout"), sheet = QStringLiteral("schematic"),
                     symbol = QStringLiteral("schematicSymbol");

bool openToRead(QFile* file);  // false for a pipe, too: who reads one may wait for ever
QByteArray header(const QString& kind);
QString kind(const QString& fileName);  // empty when it is no such file
// Throws when the file is of no such kind, or can't be read to its end. It takes much less time when only some calls
// are wanted.
void read(const QString& fileName, const QStringList& kinds, const std::function<void(record)>& use,
          const QByteArrayList& calls = {});
// Texts by the names of their files. Old files stay until all new ones are whole. Throws when one can't be written.
void write(const std::map<QString, QByteArray>& texts);

}  // namespace viewFile
