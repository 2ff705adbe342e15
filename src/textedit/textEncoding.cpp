/*
 * Turns the bytes of a file into text and back without silent loss. decode() looks for a byte
 * order mark, otherwise for the encoding that the name or the text declares, and remembers where
 * the file differs from that. encode() uses this memory, so a file goes back the way it came, and
 * accepts only bytes that read back as the same text.
 */
#include "textedit/textEncoding.h"

#include "layoutwindow/razive.h"

#include <QStringDecoder>
#include <QStringEncoder>

#include <cstdio>

static constexpr char systemEncoding[] = "System", bytewise[] = "ISO-8859-1";

static bool isMarked(const QByteArray& name) {
    const auto encoding = QStringConverter::encodingForName(name.constData());
    // Relies on the order of Qt's enumeration, where the UTF-16 and UTF-32 kinds stand together.
    // UTF-8 lies outside and is written without a mark.
    return encoding && *encoding >= QStringConverter::Utf16 && *encoding <= QStringConverter::Utf32BE;
}

// A name that no encoding has means the system's.
static QString toText(const QByteArray& bytes, const QByteArray& name) {
    QStringDecoder decoder(name.constData());
    if (!decoder.isValid()) decoder = QStringDecoder(QStringDecoder::System);
    return decoder(bytes);
}

static QByteArray toBytes(const QString& text, const QByteArray& name) {
    const auto flags = isMarked(name) ? QStringConverter::Flag::WriteBom : QStringConverter::Flag::Default;
    QStringEncoder encoder(name.constData(), flags);
    if (!encoder.isValid()) encoder = QStringEncoder(QStringEncoder::System);
    return encoder(text);
}

QString pythonCoding(const QString& text) {
    const auto first = [&](std::initializer_list<const char*> words, qsizetype from) {
        qsizetype best = -1;
        for (const char* word : words)
            if (const qsizetype i = text.indexOf(QLatin1String(word), from); i >= 0 && (best < 0 || i < best)) best = i;
        return best;
    };
    const qsizetype declaration = first({"coding=", "coding:"}, 0);
    if (declaration < 0) return "";
    // Both words have 7 characters. In "# -*- coding: latin-1 -*-" the name runs from behind the
    // colon to the second "-*-" and is trimmed to "latin-1".
    const qsizetype start = declaration + 7, end = first({"\n", ":", "-*-"}, start);
    if (end < 0) return "";
    const QString name = text.mid(start, end - start).trimmed();
    if (razive::debug) std::printf("use python coding '%s'\n", name.toLatin1().constData());
    return name;
}

QByteArray textEncoding::declared(const QString& text, const QString& fileName) {
    QString name;
    if (fileName.endsWith(".razive")) {
        const qsizetype marker = text.indexOf("#codec=");
        if (marker < 0 || marker >= 100) return "UTF-8";
        const qsizetype start = marker + 7, end = text.indexOf('\n', start);
        // Without a line end the name reaches to the end of the text, which is what -1 means to
        // mid().
        name = text.mid(start, end < 0 ? -1 : end - start).trimmed();
    } else if (fileName.endsWith(".py")) {
        name = pythonCoding(text);
    } else if (fileName.endsWith(".mwx") || fileName.endsWith(".mwk")) {
        return "UTF-8";
    }
    // Reached with an empty name by other kinds of files, by Python without a declaration, and by
    // a "#codec=" with nothing behind it.
    return name.isEmpty() ? systemEncoding : name.toLatin1();
}

std::optional<QString> textEncoding::decode(const QByteArray& bytes, const QString& fileName) {
    const auto mark = QStringConverter::encodingForData(bytes);
    const QByteArray marked = mark ? QStringConverter::nameForEncoding(*mark) : "";
    QByteArray name = mark ? marked : QByteArray("UTF-8");
    // The declaration stands in the text that it describes, so the bytes are read as UTF-8 first
    // to find it, and once more in what it names. A mark at the beginning settles the matter
    // without that.
    QString text = toText(bytes, name);
    const QByteArray wanted = declared(text, fileName);
    if (!mark) text = toText(bytes, name = wanted);
    const bool suspicious = text.contains(QChar::ReplacementCharacter);
    // A replacement character may really be in the file; then encoding gives the same bytes again,
    // apart from a mark in front. A lone byte E9 read as UTF-8 comes back as EF BF BD, so that
    // file is read as Latin-1, where it is "é".
    if (suspicious && !bytes.endsWith(toBytes(text, name))) text = toText(bytes, name = bytewise);
    if (text.contains(QChar(0))) return {};

    expected = wanted;
    found = name == "UTF-8" ? wanted : name;
    return text;
}

std::optional<QByteArray> textEncoding::encode(const QString& text, const QString& fileName) const {
    const QByteArray wanted = declared(text, fileName);
    // While the declaration is the one from reading, the encoding found comes first. For a file
    // read as Latin-1 in which "€" was typed it fails the comparison, and the declared one gets
    // its turn.
    for (const QByteArray& name : {wanted == expected ? found : wanted, wanted})
        if (QByteArray bytes = toBytes(text, name); toText(bytes, name) == text) return bytes;
    return {};
}
