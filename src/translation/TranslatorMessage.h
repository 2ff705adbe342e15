#pragma once

#include <QHash>
#include <QList>
#include <QString>
#include <QStringList>

// One text of the program with its translation, as a catalogue holds it.
struct TranslatorMessage {
    enum Type { Unfinished, Finished, Obsolete };

    struct Reference {  // a place in the sources
        QString fileName;
        int lineNumber = -1;
        friend bool operator==(const Reference&, const Reference&) = default;
    };

    QString id;  // of two messages that both have one, it alone tells whether they are the same
    QString context, sourceText;
    QString comment;  // tells messages of one text apart, so it belongs to what the program asks for
    QString extraComment, translatorComment, userData;
    QString auxSourceText, auxComment;  // both as they were before the last update of the catalogue
    QHash<QString, QString> extras;     // further elements of the file, by name
    QStringList translations;           // one for each plural form, if the text has any
    Type type = Unfinished;
    bool vanished = false;  // obsolete, and no longer in the sources
    bool plural = false;
    bool auxFlag1 = false, auxFlag2 = false;  // from 8-bit sources; from both kinds

    QString translation() const { return translations.value(0); }
    void setTranslation(const QString& text) { translations = QStringList{text}; }
    bool isTranslated() const;
    bool needs8Bit() const;  // whether the program asks for it with more than ASCII

    const QList<Reference>& allReferences() const { return references; }
    void setReferences(const QList<Reference>& list) { references = list; }
    void addReference(const QString& fileName, int lineNumber) { references.append({fileName, lineNumber}); }
    void addReferenceUniq(const QString& fileName, int lineNumber);
    void clearReferences() { references.clear(); }
    QString fileName() const { return references.value(0).fileName; }
    int lineNumber() const { return references.value(0).lineNumber; }

    void dump() const;  // to the debug output

 private:
    QList<Reference> references;
};
