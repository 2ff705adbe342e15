/*
 * Tidies a whole catalogue in place: merges double messages, fits the number of translations to
 * the language, rewrites references and removes kinds of messages. Merging builds a new list and
 * answers with places in it, which the report then reads. The strip methods shift the messages
 * behind those they remove, so a report of duplicates has to come before them.
 */
#include "translation/Translator.h"

#include <algorithm>
#include <functional>

// Catalogues as a whole: double messages, plural forms, references.

// --- Duplicates: each goes into the message before it that has the same id, or says the same. ---

Translator::Duplicates Translator::resolveDuplicates() {
    Duplicates found;
    // Both tables lead to places in the new list, not in the old one.
    QHash<QString, int> byId;
    QHash<QStringList, int> byContent;
    QList<TranslatorMessage> kept;
    const auto takeIn = [&kept](int place, const TranslatorMessage& m, QSet<int>* places) {
        TranslatorMessage& k = kept[place];
        // The first time an 8-bit message meets one of the other kind, they are joined as a
        // message of both kinds and not reported. Any other meeting counts as a duplicate.
        if (k.auxFlag1 != m.auxFlag1 && !k.auxFlag2)
            k.auxFlag1 = k.auxFlag2 = true;
        else
            places->insert(place);
        // The earlier message wins; it takes over translations only if it has none.
        if (!k.isTranslated() && m.isTranslated()) k.translations = m.translations;
    };
    for (const TranslatorMessage& m : std::as_const(list)) {
        // A message without a text describes its context, whatever its comment is.
        const QStringList content{m.context, m.sourceText, m.sourceText.isEmpty() ? QString() : m.comment};
        const int sameId = m.id.isEmpty() ? -1 : byId.value(m.id, -1), same = byContent.value(content, -1);
        if (sameId >= 0) {
            // Two messages with different ids are both kept, even if they say the same.
            takeIn(sameId, m, &found.idDuplicates);
        } else if (same >= 0 && (m.id.isEmpty() || kept[same].id.isEmpty())) {
            // The kept message had no id: it takes this one and is entered under it, so a later
            // message with that id is found as well.
            if (!m.id.isEmpty()) byId[kept[same].id = m.id] = same;
            takeIn(same, m, &found.contentDuplicates);
        } else {
            if (!m.id.isEmpty()) byId[m.id] = int(kept.size());
            // Replaces an earlier entry of the same content. If two ids share a content, a later
            // message without an id joins the second.
            byContent[content] = int(kept.size());
            kept.append(m);
        }
    }
    list = kept;
    return found;
}

void Translator::reportDuplicates(const Duplicates& duplicates, const QString& fileName, bool detailed) const {
    if (duplicates.idDuplicates.isEmpty() && duplicates.contentDuplicates.isEmpty()) return;
    const auto bytes = [](const QString& text) { return text.toLocal8Bit(); };
    if (!detailed) {
        qWarning("Warning: dropping duplicate messages in '%s'\n(try -verbose for more info).",
                 bytes(fileName).constData());
        return;
    }
    qWarning("Warning: dropping duplicate messages in '%s':", bytes(fileName).constData());
    // The places are those of the list that resolveDuplicates() left, so the list must not have
    // changed since.
    for (const int place : duplicates.idDuplicates) qWarning("\n* ID: %s", bytes(list[place].id).constData());
    for (const int place : duplicates.contentDuplicates) {
        const TranslatorMessage& m = list[place];
        qWarning("\n* Context: %s\n* Source: %s", bytes(m.context).constData(), bytes(m.sourceText).constData());
        if (!m.comment.isEmpty()) qWarning("* Comment: %s", bytes(m.comment).constData());
    }
    qWarning("%s", "");
}

// --- Translations ---

QStringList Translator::normalizedTranslations(const TranslatorMessage& m, int forms) {
    QStringList texts = m.translations;
    // Cuts or fills up with empty texts. Three texts and two forms leave the first two for a
    // plural message, and the first alone for any other.
    texts.resize(m.plural ? forms : 1);
    return texts;
}

void Translator::normalizeTranslations(ConversionData& data) {
    QLocale::Language language;
    QLocale::Country country;
    languageAndCountry(languageCode, &language, &country);
    // One form is the default. It stays for the C locale and for a language without an entry,
    // where plural messages are cut down to their first text.
    QStringList names{QString()};
    if (language != QLocale::C) getNumerusInfo(language, country, nullptr, &names);
    bool cut = false;
    for (TranslatorMessage& m : list) {
        const QStringList texts = normalizedTranslations(m, int(names.size()));
        // Filling up loses nothing and is not reported; cutting is, but with one message for the
        // whole catalogue.
        cut = cut || texts.size() < m.translations.size();
        m.translations = texts;
    }
    if (cut)
        data.errors +=
            "Removed plural forms as the target language has less forms.\n"
            "If this sounds wrong, possibly the target language is not set or recognized.\n";
}

void Translator::dropTranslations() {
    for (TranslatorMessage& m : list) {
        // Obsolete messages stay obsolete.
        if (m.type == TranslatorMessage::Finished) m.type = TranslatorMessage::Unfinished;
        // Leaves one empty text rather than an empty list, which still counts as untranslated.
        m.setTranslation({});
    }
}

// --- References ---

void Translator::makeFileNamesAbsolute(const QDir& folder) {
    for (TranslatorMessage& m : list) {
        // Works on a copy, as a message gives out its references only to be read; the changed list
        // is then set as a whole.
        QList<TranslatorMessage::Reference> references = m.allReferences();
        for (auto& r : references)
            if (QFileInfo(r.fileName).isRelative()) r.fileName = folder.absoluteFilePath(r.fileName);
        m.setReferences(references);
    }
}

void Translator::dropUiLines() {
    for (TranslatorMessage& m : list) {
        // This has to be a copy, because the next line empties the original.
        const QList<TranslatorMessage::Reference> references = m.allReferences();
        m.clearReferences();
        for (const auto& [fileName, line] : references) {
            if (fileName.endsWith(".ui") || fileName.endsWith(".jui"))
                m.addReferenceUniq(fileName, -1);
            else
                m.addReference(fileName, line);
        }
    }
}

// --- Kinds of messages that go ---

void Translator::stripIdenticalSourceTranslations() {
    // Goes only if its single translation equals the text, as with "OK" for "OK". A message with
    // several forms stays.
    list.removeIf([](const TranslatorMessage& m) { return m.translations == QStringList{m.sourceText}; });
}
// Removes the messages that are not plural; the plural ones remain.
void Translator::stripNonPluralForms() { list.removeIf(std::not_fn(&TranslatorMessage::plural)); }
void Translator::stripEmptyContexts() {
    // The source text decides here, compared as a whole; the context itself is not looked at.
    list.removeIf([](const TranslatorMessage& m) { return m.sourceText == "QT_LINGUIST_INTERNAL_CONTEXT_COMMENT"; });
}
void Translator::stripFinishedMessages() {
    list.removeIf([](const TranslatorMessage& m) { return m.type == TranslatorMessage::Finished; });
}
void Translator::stripObsoleteMessages() {
    // Goes by the type alone; the vanished flag plays no part.
    list.removeIf([](const TranslatorMessage& m) { return m.type == TranslatorMessage::Obsolete; });
}
