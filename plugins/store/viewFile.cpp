/*
 * Turns calls into lines of JSON and back, and reads and writes whole files of them. read() checks
 * the first line for format and kind, then passes each record to the callback until "end". Damage
 * found in a value is thrown without a file name by record and gets one in read(). Writing goes
 * through firstFailure(), which finishes all files before it closes the first.
 */
#include "viewFile.h"

#include "setup/wholeFile.h"

#include <QDir>
#include <QFileInfo>
#include <QJsonDocument>

#include <filesystem>
#include <list>
#include <stdexcept>

// The list goes in as one nested array, so its length doesn't shift the values after it.
record& record::operator<<(const QStringList& texts) { return *this << QJsonArray::fromStringList(texts); }

record& record::operator<<(const QPolygon& points) {
    QJsonArray numbers;
    for (const QPoint p : points) {
        numbers.append(p.x());
        numbers.append(p.y());
    }
    return *this << numbers;
}

// JSON escapes line breaks inside texts, so the one added here can only mean the end of a record.
QByteArray record::line() const { return QJsonDocument(values).toJson(QJsonDocument::Compact) + '\n'; }

int record::whole(const QJsonValue& v) {
    const int n = v.toInt();
    // toInt() gives its default for what isn't a whole number. So 2.5 gives 0 and then 1, which is
    // damage, while a real 0 gives 0 both times.
    if (!n && v.toInt(1) && !v.isUndefined()) throw damage();
    return n;
}

QStringList record::texts() {
    QStringList list;
    for (const QJsonValue& v : next().toArray()) list += v.toString();
    return list;
}

QPolygon record::points() {
    const QJsonArray numbers = next().toArray();
    QPolygon list;
    // A last number without a partner is dropped: five numbers make two points.
    for (qsizetype i = 1; i < numbers.size(); i += 2) list << QPoint(whole(numbers[i - 1]), whole(numbers[i]));
    return list;
}

QPoint record::point() {
    const int x = number();
    return {x, number()};
}

static constexpr char format[] = "maskwerkstore 1";

bool viewFile::openToRead(QFile* file) { return QFileInfo(*file).isFile() && file->open(QIODevice::ReadOnly); }

// The true promises an "end" record, without which read() takes the file for a damaged one.
QByteArray viewFile::header(const QString& kind) { return (record(format) << kind << true).line(); }

static std::runtime_error damage(const QFile& file) {
    return std::runtime_error("Damaged view: " + file.fileName().toStdString());
}

static bool isOf(const QByteArray& line, const QByteArrayList& calls) {
    // Cuts the name out of a compact line without parsing it: ["box",1] gives box. That is what
    // makes reading only some calls quick.
    const QByteArray call = line.mid(2, line.indexOf('"', 2) - 2);
    return calls.isEmpty() || calls.contains(call) || call == "end";
}

// Qt's own takes memory for a much longer one each time.
static QByteArray nextLine(QFile* file) {
    QByteArray line;
    char part[4096];
    qint64 length = 0;
    do {
        // Takes up to 4095 bytes at a time, so a line of 10000 is joined from 4095, 4095 and 1810.
        length = file->readLine(part, sizeof part);
        if (length > 0) line.append(part, length);
    } while (length > 0 && !line.endsWith('\n'));
    return line;
}

// Null at the end.
static QJsonArray readLine(QFile* file, const QByteArrayList& calls = {}) {
    QByteArray line = nextLine(file);
    while (!line.isEmpty() && !isOf(line, calls)) line = nextLine(file);
    const QJsonArray values = QJsonDocument::fromJson(line).array();
    // A line that is cut off, no JSON or an empty array is damage, so an empty result can only
    // mean the end of the file.
    if (!line.isEmpty() && (values.isEmpty() || !line.endsWith('\n'))) throw damage(*file);
    return values;
}

QString viewFile::kind(const QString& fileName) {
    QFile file(fileName);
    if (!openToRead(&file)) return {};
    // The limit keeps a large file of another kind from being read whole; a line cut there doesn't
    // parse and gives no kind.
    record first(QJsonDocument::fromJson(file.readLine(1000)).array());
    return first.is(format) ? first.text() : QString();
}

void viewFile::read(const QString& fileName, const QStringList& kinds, const std::function<void(record)>& use,
                    const QByteArrayList& calls) {
    QFile file(fileName);
    if (!openToRead(&file)) throw std::runtime_error("Can't read " + fileName.toStdString());
    record first(readLine(&file));
    if (!first.is(format)) throw std::runtime_error("Not a view of this plug-in: " + fileName.toStdString());
    if (!kinds.contains(first.text()))
        throw std::runtime_error("The view is no " + kinds[0].toStdString() + ": " + fileName.toStdString());
    const bool hasEnd = first.flag();  // older files have none
    for (QJsonArray values = readLine(&file, calls); !values.isEmpty(); values = readLine(&file, calls)) {
        const record r(values);
        if (r.is("end")) return;
        try {
            use(r);
        } catch (const record::damage&) {
            // A file read from within the callback has named its own damage by then, and its
            // exception passes through here unchanged.
            throw damage(file);
        }
    }
    if (hasEnd) throw damage(file);
}

// The file that can't be written, and why; empty after a success.
static QString firstFailure(const std::map<QString, QByteArray>& texts) {
    std::list<std::pair<QString, wholeFile>> files;
    for (const auto& [name, text] : texts) {
        std::error_code reason;
        std::filesystem::create_directories(QFileInfo(name).path().toStdString(), reason);
        if (reason) return name + ": " + QString::fromStdString(reason.message());
        wholeFile& file = files.emplace_back(name, name).second;
        if (!file.open() || !file.write(text.constData(), text.size()) || !file.finish())
            return name + ": " + file.failure();
    }
    for (auto& [name, file] : files)
        if (!file.close()) return name + ": " + file.failure();
    return {};
}

void viewFile::write(const std::map<QString, QByteArray>& texts) {
    const QString failed = firstFailure(texts);
    if (failed.isEmpty()) return;
    // rmpath() removes only empty folders, so a cell that already had files keeps its own.
    for (const auto& [name, text] : texts) QDir().rmpath(QFileInfo(name).path());  // of a new cell nothing stays
    throw std::runtime_error("Can't write " + failed.toStdString());
}
