#pragma once

#include "translation/TranslatorMessage.h"

#include <QDir>
#include <QLocale>
#include <QSet>

class QFile;
class QIODevice;

// What goes with a load or a save of a catalogue.
struct ConversionData {
    QString sourceFileName;
    QDir sourceDir{QString()}, targetDir{QString()};
    QStringList errors;  // of all calls so far
};

// A catalogue of translated texts. Their places in the list are their numbers, less one, so their order stays.
class Translator {
 public:
    // --- Messages

    const QList<TranslatorMessage>& messages() const { return list; }
    int messageCount() const { return int(list.size()); }
    TranslatorMessage& message(int place) { return list[place]; }
    void append(const TranslatorMessage& m) { list.append(m); }
    void appendSorted(const TranslatorMessage& m);   // beside those of its file and context, by their lines
    void replaceSorted(const TranslatorMessage& m);  // in place of the same message, if there is one
    void extend(const TranslatorMessage& m);         // into the same message: its reference and comment; or appended
    int find(const TranslatorMessage& m) const;      // the place of the same message; -1 for none
    TranslatorMessage find(const QString& context, const QString& comment,
                           const QList<TranslatorMessage::Reference>& references) const;
    TranslatorMessage find(const QString& context) const;  // the entry that describes a context
    bool contains(const QString& context) const;
    QList<TranslatorMessage> translatedMessages() const;  // finished ones

    // --- The catalogue as a whole

    QByteArray codecName() const { return codec; }
    void setCodecName(const QByteArray& name);  // Latin-1 for an unknown one
    QString languageCode, auxLanguageCode;      // of the translations and of the texts: "de_DE"
    QHash<QString, QString> extras;             // further elements of the file, by name
    enum locations { none, relative = 1, absolute = 3 };
    int auxMode = absolute;  // how the file tells lines
    void dump() const;

    // --- Files, by formats that are registered: "ts" and "qm" from the start. "auto": as the name ends. An empty name
    // and "-" stand for standard input and output. A failure leaves a message in the errors, and an old file as it was.

    bool load(const QString& fileName, ConversionData& data, const QString& format);
    bool save(const QString& fileName, ConversionData& data, const QString& format) const;
    bool release(QFile* file, ConversionData& data) const;  // compiled, into a file that is open

    struct FileFormat {
        QString extension, description;
        bool (*loader)(Translator&, QIODevice&, ConversionData&) = nullptr;
        bool (*saver)(const Translator&, QIODevice&, ConversionData&) = nullptr;
        enum kinds { source, compiled } fileType = source;
        int priority = 0;  // among those of its kind, the smallest first
    };
    static QList<FileFormat>& registeredFileFormats();
    static void registerFileFormat(const FileFormat& format);

    // --- Languages

    static void languageAndCountry(const QString& code, QLocale::Language* language, QLocale::Country* country);
    static QString makeLanguageCode(QLocale::Language language, QLocale::Country country);
    static QString guessLanguageCodeFromFileName(const QString& fileName);  // null when no part of it is a language

    // --- Cleaning up

    struct Duplicates {  // places of messages that took others in, by their id or by what they say
        QSet<int> idDuplicates, contentDuplicates;
    };
    Duplicates resolveDuplicates();
    void reportDuplicates(const Duplicates& duplicates, const QString& fileName, bool detailed) const;
    void normalizeTranslations(ConversionData& data);  // as many as the language has plural forms
    static QStringList normalizedTranslations(const TranslatorMessage& m, int forms);
    void dropTranslations();
    void makeFileNamesAbsolute(const QDir& folder);
    void dropUiLines();  // one reference for each form file, without a line
    void stripIdenticalSourceTranslations();
    void stripNonPluralForms();
    void stripEmptyContexts();
    void stripFinishedMessages();
    void stripObsoleteMessages();

 private:
    QList<TranslatorMessage> list;
    QByteArray codec = "ISO-8859-1";
};

// The plural forms of a language: which there are, and the rules that choose one, as compiled catalogues have them.
// False for a language without an entry, which leaves both alone.
bool getNumerusInfo(QLocale::Language language, QLocale::Country country, QByteArray* rules, QStringList* forms);
