/*
 * Moves catalogues between files and the registered formats. Loading and saving first settle the
 * format, from its name or the file's ending, then hand an open device to that format's function.
 * Problems are gathered as messages in the conversion data, and the result is false. Saving to a
 * named file goes through memory, whereas standard output and release() are written directly.
 */
#include "setup/saveWhole.h"
#include "translation/Translator.h"
#include "translation/catalogueFormats.h"

#include <QBuffer>
#include <QCoreApplication>
#include <QFile>
#include <QFileInfo>

#include <algorithm>
#include <cstdio>

// Catalogues from and to files.

static QString tr(const char* text) { return QCoreApplication::translate("Translator", text); }

QList<Translator::FileFormat>& Translator::registeredFileFormats() {
    // Made at the first call, so formats can be registered at any time, even before main(). The
    // descriptions are translated at that moment and keep that language.
    static QList<FileFormat> formats{
        {"ts", tr("Translation sources"), loadTs, saveTs, FileFormat::source, 0},
        {"qm", tr("Compiled translations"), nullptr, saveQm, FileFormat::compiled, 0},
    };
    return formats;
}

void Translator::registerFileFormat(const FileFormat& format) {
    QList<FileFormat>& formats = registeredFileFormats();
    // Goes before the first format of its kind with a larger priority, otherwise to the end.
    // Between priorities 0 and 2 a 1 lands in the middle; an equal one goes behind those already
    // there.
    const auto behind = std::ranges::find_if(formats, [&format](const FileFormat& f) {
        return f.fileType == format.fileType && f.priority > format.priority;
    });
    formats.insert(behind, format);
}

static QString guessFormat(const QString& fileName, const QString& format) {
    if (format != u"auto") return format;
    // The case of the ending does not matter, so "DE.TS" is "ts". A name with no known ending,
    // such as "-", falls back to "ts" as well.
    for (const Translator::FileFormat& f : Translator::registeredFileFormats())
        if (fileName.endsWith('.' + f.extension, Qt::CaseInsensitive)) return f.extension;
    return QStringLiteral("ts");
}

static const Translator::FileFormat* formatNamed(const QString& name) {
    const QList<Translator::FileFormat>& formats = Translator::registeredFileFormats();
    // Here the case does matter: a format asked for as "TS" is not found. The pointer leads into
    // the list, so it must not be kept beyond the next registration.
    const auto found = std::ranges::find(formats, name, &Translator::FileFormat::extension);
    return found == formats.end() ? nullptr : &*found;
}

static bool isStandard(const QString& fileName) { return fileName.isEmpty() || fileName == u"-"; }

// The result is always false, so that callers can note the message and return in one expression.
static bool fails(ConversionData& data, const QString& message) {
    data.errors += message;
    return false;
}

bool Translator::load(const QString& fileName, ConversionData& data, const QString& format) {
    // Set before the loader runs, which receives them with the data.
    data.sourceDir = QFileInfo(fileName).absoluteDir();
    data.sourceFileName = fileName;
    QFile file(fileName);
    if (isStandard(fileName)) {
        if (!file.open(stdin, QIODevice::ReadOnly))
            return fails(data, tr("Cannot open stdin!? (%1)").arg(file.errorString()));
    } else if (!file.open(QIODevice::ReadOnly)) {
        return fails(data, tr("Cannot open %1: %2").arg(fileName, file.errorString()));
    }
    const QString name = guessFormat(fileName, format);
    // The file is already open by now, so a missing file is reported before an unknown format.
    const FileFormat* found = formatNamed(name);
    if (!found) return fails(data, tr("Unknown format %1 for file %2").arg(format, fileName));
    if (!found->loader) return fails(data, tr("No loader for format %1 found").arg(name));
    // Nothing is emptied here first: the loader gets the catalogue with whatever it holds.
    return found->loader(*this, file, data);
}

// The program may have the old file in its memory: the new one takes its place in one step.
bool Translator::save(const QString& fileName, ConversionData& data, const QString& format) const {
    // Settled before anything is opened, so an unknown format touches no file.
    const QString name = guessFormat(fileName, format);
    const FileFormat* found = formatNamed(name);
    if (!found) return fails(data, tr("Unknown format %1 for file %2").arg(format, fileName));
    if (!found->saver) return fails(data, tr("Cannot save %1 files").arg(name));
    if (isStandard(fileName)) {
        QFile file;
        if (!file.open(stdout, QIODevice::WriteOnly))
            return fails(data, tr("Cannot open stdout!? (%1)").arg(file.errorString()));
        return found->saver(*this, file, data);
    }
    data.targetDir = QFileInfo(fileName).absoluteDir();
    // The whole catalogue is written to memory first. If the saver fails, the function returns
    // before the target is touched.
    QBuffer buffer;
    buffer.open(QIODevice::WriteOnly);
    if (!found->saver(*this, buffer, data)) return false;
    const QString failure = saveWhole(fileName, buffer.data());
    // Only a null string means success; then no error is added.
    return failure.isNull() || fails(data, tr("Cannot create %1: %2").arg(fileName, failure));
}

bool Translator::release(QFile* file, ConversionData& data) const {
    // Takes the first format registered under this ending. The file stays the caller's to open and
    // close.
    const FileFormat* found = formatNamed("qm");
    if (!found || !found->saver) return fails(data, tr("No .qm saver available."));
    return found->saver(*this, *file, data);
}
