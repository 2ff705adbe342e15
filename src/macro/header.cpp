#include "macro/macro.h"

#include "setup/openToRead.h"
#include "setup/setup.h"

// The header of a macro file is a few short lines; a file that isn't a macro may be large and have no lines at all.
static constexpr qint64 headerBytes = 8192;

static QStringList linesOf(const QByteArray& head, QStringDecoder decoder) {
    QStringList lines = QString(decoder(head)).split('\n');
    for (QString& line : lines)
        if (line.endsWith('\r')) line.chop(1);
    return lines;
}

// The text after "=" in a line such as "#name=Grid".
static std::optional<QString> headerValue(const QString& line, const char* keyword) {
    if (!line.startsWith('#')) return {};
    qsizetype word = line.indexOf(QLatin1String(keyword), 1);
    qsizetype equal = word < 0 ? -1 : line.indexOf('=', word);
    if (equal < 0) return {};
    return line.mid(equal + 1);
}

bool macro::isMacro(QString* file, QString* name, QString* help, QString* shortcut) {
    QFile input(*file);
    if (!openToRead(input)) return false;
    QByteArray head = input.read(headerBytes);
    auto encoding = QStringConverter::encodingForData(head).value_or(QStringConverter::Utf8);
    QStringList lines = linesOf(head, QStringDecoder(encoding));
    const QString& first = lines[0];
    if (!first.startsWith("#!")) return false;
    if (!first.contains("razive") && !(setup::pythonEnabled && first.contains("python"))) return false;

    // Each kind of line has its fixed place; only the codec line may be left out.
    qsizetype next = 1;
    if (auto codec = headerValue(lines.value(next), "codec")) {
        QStringDecoder decoder(codec->trimmed().toLatin1().constData());
        if (decoder.isValid()) lines = linesOf(head, std::move(decoder));
        next++;
    }
    const std::pair<const char*, QString*> values[] = {{"name", name}, {"help", help}, {"shortcut", shortcut}};
    for (auto [keyword, target] : values) {
        auto value = headerValue(lines.value(next++), keyword);
        if (value && target) *target = *value;
    }
    return true;
}
