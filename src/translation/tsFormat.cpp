/*
 * Reads and writes the XML source form of a catalogue. loadTs lets a tsReader fill the catalogue
 * element by element, and saveTs lets a tsWriter go through the messages in their order. The two
 * mirror each other: what one folds into a text or a flag, such as control characters, length
 * variants or a vanished message, the other unfolds again. Both remember the last file name and
 * the last line per file across messages, because relative locations build on them, so an object
 * serves for one pass over one file.
 */
#include "translation/Translator.h"
#include "translation/catalogueFormats.h"

#include <QCoreApplication>
#include <QXmlStreamReader>
#include <QXmlStreamWriter>

#include <algorithm>

// The source form, an XML text: contexts with their messages. What is read comes back, also what only other programs
// know.

namespace {

// A translation may have several lengths for places of several widths; they stand in one text, with this between them.
constexpr QChar lengthMark(0x9c);

// --- Reading ---

class tsReader {
 public:
    // The catalogue is filled while reading, so after an error it holds what came before it.
    tsReader(Translator& c, QIODevice& file) : catalogue(c), xml(&file) {}

    bool read() {
        if (!xml.readNextStartElement() || xml.name() != u"TS") {
            // An error that the parser has found itself is kept, as it says more than this one.
            if (!xml.hasError()) xml.raiseError(QCoreApplication::translate("Translator", "Not a translation source"));
            return false;
        }
        const auto attributes = xml.attributes();
        if (attributes.hasAttribute("language")) catalogue.languageCode = attributes.value("language").toString();
        catalogue.auxLanguageCode = attributes.value("sourcelanguage").toString();
        // The loop ends at the end tag of TS. Each branch therefore has to read its element up to
        // the end tag, or the loop would go on among the children. The same holds for the loops
        // below.
        while (xml.readNextStartElement()) {
            if (xml.name() == u"context")
                readContext();
            else if (xml.name() == u"message")
                readMessage(QString());
            else if (xml.name() == u"defaultcodec")
                catalogue.setCodecName(xml.readElementText().toLatin1());
            else if (!readExtra(&catalogue.extras))
                xml.skipCurrentElement();
        }
        return !xml.hasError();
    }

    QString failure() const {
        return QCoreApplication::translate("Translator", "Line %1: %2").arg(xml.lineNumber()).arg(xml.errorString());
    }

 private:
    void readContext() {
        QString context;
        while (xml.readNextStartElement()) {
            if (xml.name() == u"name") {
                // The name has to come before the messages, since each takes the context as known
                // at that moment.
                context = text();
            } else if (xml.name() == u"message") {
                readMessage(context);
            } else if (xml.name() == u"comment") {
                // A remark on the context itself becomes a message that has nothing but context
                // and comment. tsWriter recognises it by the lack of source, id and translation
                // and writes it back as a comment.
                TranslatorMessage m;
                m.context = context;
                m.comment = text();
                catalogue.append(m);
            } else {
                xml.skipCurrentElement();
            }
        }
    }

    void readMessage(const QString& context) {
        TranslatorMessage m;
        m.context = context;
        // All attributes are evaluated before the loop, as reading on moves the parser away from
        // this element. readTranslation also needs to know by then whether the message is a plural
        // one.
        const auto attributes = xml.attributes();
        m.id = attributes.value("id").toString();
        m.plural = attributes.value("numerus") == u"yes";
        const auto encoding = attributes.value("utf8");
        // Two spellings mean the same here: utf8="true" and encoding="UTF-8". The second flag is
        // for "both", which sets the first one as well. The writer uses the utf8 spelling.
        m.auxFlag1 = encoding == u"true" || encoding == u"both" || attributes.value("encoding") == u"UTF-8";
        m.auxFlag2 = encoding == u"both";
        // Elements that hold plain text, with the member that receives it; the others need
        // treatment of their own.
        const std::pair<const char16_t*, QString*> texts[] = {
            {u"source", &m.sourceText},         {u"oldsource", &m.auxSourceText},
            {u"comment", &m.comment},           {u"oldcomment", &m.auxComment},
            {u"extracomment", &m.extraComment}, {u"translatorcomment", &m.translatorComment},
            {u"userdata", &m.userData}};
        while (xml.readNextStartElement()) {
            const auto field =
                std::ranges::find_if(texts, [&](const auto& t) { return xml.name() == QStringView(t.first); });
            if (field != std::end(texts))
                *field->second = text();
            else if (xml.name() == u"location")
                readLocation(&m);
            else if (xml.name() == u"translation")
                readTranslation(&m);
            else if (!readExtra(&m.extras))
                xml.skipCurrentElement();
        }
        catalogue.append(m);
    }

    // A line with a sign counts from the last one of its file; without a name, the file is the same as before.
    void readLocation(TranslatorMessage* m) {
        const auto attributes = xml.attributes();
        if (attributes.hasAttribute("filename")) fileName = attributes.value("filename").toString();
        const QString number = attributes.value("line").toString();
        // A location without a line gets -1, for which the writer leaves the attribute out.
        int line = number.isEmpty() ? -1 : number.toInt();
        if (number.startsWith(u'+') || number.startsWith(u'-')) {
            line = lines[fileName] += line;
            catalogue.auxMode = Translator::relative;
        }
        m->addReference(fileName, line);
        xml.skipCurrentElement();
    }

    void readTranslation(TranslatorMessage* m) {
        const QString type = xml.attributes().value("type").toString();
        m->vanished = type == u"vanished";
        // A vanished message is obsolete with a flag, which lets the writer choose the right word
        // again. Without a type, or with an unknown one, the message counts as finished.
        m->type = type == u"unfinished"                ? TranslatorMessage::Unfinished
                  : type == u"obsolete" || m->vanished ? TranslatorMessage::Obsolete
                                                       : TranslatorMessage::Finished;
        // Without numerus the element holds the text itself; with it, each numerusform child adds
        // one form, in the order of the file.
        if (!m->plural) return m->setTranslation(text());
        m->translations.clear();
        while (xml.readNextStartElement()) {
            if (xml.name() == u"numerusform")
                m->translations += text();
            else
                xml.skipCurrentElement();
        }
    }

    bool readExtra(QHash<QString, QString>* extras) {
        // Nothing has been read when this gives false, so the caller still has to skip the
        // element.
        if (!xml.name().startsWith(u"extra-")) return false;
        // The key is copied before text() moves the parser on: "extra-foo" is stored as "foo", and
        // writeExtras puts the prefix back.
        const QString key = xml.name().mid(6).toString();
        extras->insert(key, text());
        return true;
    }

    // The text of the element, with the characters that XML can't hold and the lengths that it comes in.
    QString text(bool isVariant = false) {
        QString result;
        bool first = true;
        // Children are read whole within the loop, so the first end tag that turns up here is that
        // of the element itself.
        while (!xml.atEnd() && !xml.hasError()) {
            switch (xml.readNext()) {
                case QXmlStreamReader::Characters:
                case QXmlStreamReader::EntityReference:
                    result += xml.text();
                    break;
                case QXmlStreamReader::StartElement:
                    if (xml.name() == u"byte") {
                        const QString value = xml.attributes().value("value").toString();
                        // The value is hexadecimal after an x and decimal otherwise: "x1b" and
                        // "27" both give character 27.
                        result += QChar(value.startsWith(u'x') ? value.mid(1).toInt(nullptr, 16) : value.toInt());
                        xml.skipCurrentElement();
                    } else if (xml.name() == u"lengthvariant" && !isVariant) {
                        // What stands before the first variant is formatting and goes. From the
                        // second variant on, the mark is put in front. The call for a variant
                        // passes true, so that variants nested in it are skipped.
                        if (first) result.clear();
                        if (!std::exchange(first, false)) result += lengthMark;
                        result += text(true);
                    } else {
                        xml.skipCurrentElement();
                    }
                    break;
                case QXmlStreamReader::EndElement:
                    // Without variants, the spaces at the ends belong to the text and stay.
                    return first ? result : result.trimmed();
                default:
                    break;
            }
        }
        // Reached when the input breaks off or is faulty. The callers go on with the partial text,
        // and read() reports the error in the end.
        return result;
    }

    Translator& catalogue;
    QXmlStreamReader xml;
    // The file of the last named location, kept from one message to the next.
    QString fileName;
    // The last line reached in each file by relative steps.
    QHash<QString, int> lines;
};

// --- Writing ---

class tsWriter {
 public:
    tsWriter(const Translator& c, QIODevice& file) : catalogue(c), xml(&file) {}

    bool write() {
        // This puts line breaks and indentation between elements, which writeText has to keep out
        // of the texts.
        xml.setAutoFormatting(true);
        xml.writeStartDocument();
        xml.writeDTD("\n<!DOCTYPE TS>");
        xml.writeStartElement("TS");
        xml.writeAttribute("version", "2.1");
        if (!catalogue.languageCode.isEmpty()) xml.writeAttribute("language", catalogue.languageCode);
        if (!catalogue.auxLanguageCode.isEmpty()) xml.writeAttribute("sourcelanguage", catalogue.auxLanguageCode);
        if (catalogue.codecName() != "ISO-8859-1") xml.writeTextElement("defaultcodec", catalogue.codecName());
        writeExtras(catalogue.extras);
        // Null until the first message, which is not the same as an empty name: a first context
        // without a name is opened too.
        const QString* context = nullptr;
        for (const TranslatorMessage& m : catalogue.messages()) {
            // Messages of one context that do not stand together open it again. This keeps the
            // order of the messages, and with it the numbers by which the translation dock finds
            // them.
            if (!context || *context != m.context) {
                if (context) xml.writeEndElement();
                context = &m.context;
                xml.writeStartElement("context");
                write("name", m.context);
            }
            if (m.sourceText.isEmpty() && m.id.isEmpty() && m.type == TranslatorMessage::Unfinished &&
                !m.isTranslated())
                write("comment", m.comment);
            else
                write(m);
        }
        // Also closes the last context and TS, which are still open.
        xml.writeEndDocument();
        return !xml.hasError();
    }

 private:
    void write(const TranslatorMessage& m) {
        xml.writeStartElement("message");
        if (!m.id.isEmpty()) xml.writeAttribute("id", m.id);
        if (m.auxFlag1) xml.writeAttribute("utf8", m.auxFlag2 ? "both" : "true");
        if (m.plural) xml.writeAttribute("numerus", "yes");
        for (const auto& [file, line] : m.allReferences()) writeLocation(file, line);
        // The source is written even when it is empty; the optional texts are left out then.
        write("source", m.sourceText);
        writeOptional("oldsource", m.auxSourceText);
        writeOptional("comment", m.comment);
        writeOptional("oldcomment", m.auxComment);
        writeOptional("extracomment", m.extraComment);
        writeOptional("translatorcomment", m.translatorComment);
        writeTranslation(m);
        writeOptional("userdata", m.userData);
        writeExtras(m.extras);
        xml.writeEndElement();
    }

    void writeLocation(const QString& file, int line) {
        if (catalogue.auxMode == Translator::none) return;
        xml.writeEmptyElement("location");
        const bool relative = catalogue.auxMode == Translator::relative;
        // In relative mode the name appears when the file changes; readLocation carries it on from
        // there.
        if (!relative || file != fileName) xml.writeAttribute("filename", file);
        fileName = file;
        if (line < 0) return;
        const int step = line - lines[file];
        xml.writeAttribute("line", relative ? (step < 0 ? "" : "+") + QString::number(step) : QString::number(line));
        lines[file] = line;
    }

    void writeTranslation(const TranslatorMessage& m) {
        xml.writeStartElement("translation");
        if (m.type == TranslatorMessage::Unfinished) xml.writeAttribute("type", "unfinished");
        // A finished translation gets no type, which is how readTranslation recognises it.
        if (m.type == TranslatorMessage::Obsolete) xml.writeAttribute("type", m.vanished ? "vanished" : "obsolete");
        if (m.plural)
            for (const QString& form : m.translations) write("numerusform", form);
        else
            writeVariants(m.translation());
        xml.writeEndElement();
    }

    void writeVariants(const QString& text) {
        if (!text.contains(lengthMark)) return writeText(text);
        // An attribute can be added only while the start tag is open, so this must come before any
        // text of the element. A text with one mark then gives two lengthvariant elements.
        xml.writeAttribute("variants", "yes");
        for (const QString& variant : text.split(lengthMark)) write("lengthvariant", variant);
    }

    void write(const QString& tag, const QString& text) {
        xml.writeStartElement(tag);
        // A plural form may have lengths of its own. The variants go straight to writeText, which
        // ends the mutual calls of write and writeVariants.
        tag == u"numerusform" ? writeVariants(text) : writeText(text);
        xml.writeEndElement();
    }
    void writeOptional(const QString& tag, const QString& text) {
        if (!text.isEmpty()) write(tag, text);
    }
    void writeExtras(const QHash<QString, QString>& extras) {
        QStringList keys = extras.keys();
        // The order of a QHash may change from run to run; sorted keys make the same catalogue
        // give the same file.
        keys.sort();
        for (const QString& key : keys) write("extra-" + key, extras[key]);
    }

    // Empty characters keep the formatting out of texts that begin or end with a character that XML can't hold.
    void writeText(const QString& text) {
        QString plain;
        xml.writeCharacters("");
        for (const QChar c : text) {
            // A carriage return goes out as a byte element as well, since an XML parser would turn
            // it into a line feed.
            if (c.unicode() >= 0x20 || c == u'\n' || c == u'\t') {
                plain += c;
                continue;
            }
            // The characters gathered so far have to go out before the element, or the order would
            // be lost. Example: a, character 27 and b give "a", a byte element with "x1b", then
            // "b".
            if (!plain.isEmpty()) xml.writeCharacters(std::exchange(plain, {}));
            xml.writeEmptyElement("byte");
            xml.writeAttribute("value", 'x' + QString::number(c.unicode(), 16));
            xml.writeCharacters("");
        }
        if (!plain.isEmpty()) xml.writeCharacters(plain);
    }

    const Translator& catalogue;
    QXmlStreamWriter xml;
    QString fileName;
    QHash<QString, int> lines;
};

}  // namespace

bool loadTs(Translator& catalogue, QIODevice& file, ConversionData& data) {
    tsReader reader(catalogue, file);
    if (reader.read()) return true;
    data.errors += reader.failure();
    return false;
}

bool saveTs(const Translator& catalogue, QIODevice& file, ConversionData& data) {
    if (tsWriter(catalogue, file).write()) return true;
    // The reason comes from the device, since the stream writer just tells that writing has
    // failed.
    data.errors += file.errorString();
    return false;
}
