/*
 * Writes a catalogue in the form that QTranslator loads. One pass over the messages appends their
 * fields to a single block and notes the hash and the offset of each message written; the sorted
 * notes become the index. The blocks then go out as sections, each with a tag and a length, behind
 * the magic bytes.
 */
#include "translation/Translator.h"
#include "translation/catalogueFormats.h"

#include <QDataStream>
#include <QIODevice>

#include <algorithm>
#include <vector>

// The compiled form, which QTranslator looks texts up in: an index by hash in front of the messages.

namespace {

constexpr uchar magic[] = {0x3c, 0xb8, 0x64, 0x18, 0xca, 0xef, 0x9c, 0x95,
                           0xcd, 0x21, 0x1c, 0xbf, 0x60, 0xa1, 0xbd, 0xdd};

// These tags and the ones below are part of the file format, so their values are fixed.
enum section : quint8 { hashes = 0x42, messages = 0x69, numerusRules = 0x88, language = 0xa7 };
enum field : quint8 { end = 1, translation = 3, sourceText = 6, context = 7, comment = 8 };

// Has to give what QTranslator computes when it looks a text up, or the text is never found. The
// top four bits are folded back in and cleared, so the next shift loses nothing; 0 is replaced by
// 1. Example: "ab" gives 0x61 * 16 + 0x62 = 0x672.
quint32 elfHash(const QByteArray& text) {
    quint32 h = 0;
    for (const char c : text) {
        h = (h << 4) + uchar(c);
        const quint32 top = h & 0xf0000000;
        h = (h ^ (top >> 24)) & ~top;
    }
    return h ? h : 1;
}

// An empty text is written too, with length 0, whereas an empty section is left out.
void put(QDataStream& stream, field tag, const QByteArray& text) {
    stream << quint8(tag) << quint32(text.size());
    stream.writeRawData(text.constData(), int(text.size()));
}

void put(QDataStream& stream, section tag, const QByteArray& data) {
    if (data.isEmpty()) return;
    stream << quint8(tag) << quint32(data.size());
    stream.writeRawData(data.constData(), int(data.size()));
}

// QDataStream writes the high byte first, as the format wants it: "A" becomes 00 41.
QByteArray utf16(const QString& text) {
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    for (const QChar c : text) stream << quint16(c.unicode());
    return bytes;
}

// A mark that the translation dock leaves in comments is nothing that the program asks for.
QByteArray commentOf(const TranslatorMessage& m) {
    return m.comment.startsWith("Maskwerk changed at ") ? QByteArray("") : m.comment.toUtf8();
}

}  // namespace

bool saveQm(const Translator& catalogue, QIODevice& file, ConversionData& data) {
    QByteArray texts, index, rules;
    std::vector<std::pair<quint32, quint32>> places;
    QDataStream stream(&texts, QIODevice::WriteOnly);
    bool hasPlurals = false;
    for (const TranslatorMessage& m : catalogue.messages()) {
        if (m.type == TranslatorMessage::Obsolete || !m.isTranslated()) continue;
        const QByteArray source = m.sourceText.toUtf8(), remark = commentOf(m);
        // The offset has to be taken before the fields are appended, as it points to the first of
        // them. The remark is part of the hash, so a change mark left in it would make the lookup
        // miss.
        places.emplace_back(elfHash(source + remark), quint32(texts.size()));
        for (const QString& text : m.translations) put(stream, translation, utf16(text));
        put(stream, comment, remark);
        put(stream, sourceText, source);
        put(stream, context, m.context.toUtf8());
        stream << quint8(end);
        hasPlurals = hasPlurals || m.plural;
    }
    // QTranslator searches the index by halving, which needs ascending hashes.
    std::ranges::sort(places);
    QDataStream indexStream(&index, QIODevice::WriteOnly);
    for (const auto& [hash, place] : places) indexStream << hash << place;
    if (hasPlurals) {
        QLocale::Language spoken;
        QLocale::Country country;
        Translator::languageAndCountry(catalogue.languageCode, &spoken, &country);
        // A language without an entry leaves the rules empty, and their section is then left out.
        getNumerusInfo(spoken, country, &rules, nullptr);
    }
    QDataStream out(&file);
    out.writeRawData(reinterpret_cast<const char*>(magic), sizeof magic);
    put(out, language, catalogue.languageCode.toUtf8());
    put(out, hashes, index);
    put(out, messages, texts);
    put(out, numerusRules, rules);
    if (out.status() == QDataStream::Ok) return true;
    data.errors += file.errorString();
    return false;
}
