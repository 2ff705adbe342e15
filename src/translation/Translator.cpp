/*
 * Looks messages up in a catalogue and puts new ones in. Adding rests on one test of sameness: by
 * id when both messages have one, otherwise by context, text and comment. A message that is found
 * is replaced or extended where it stands, so its number holds; one that is not found is appended
 * or sorted in by line. The searches go through the list from its start and take the first match.
 */
#include "translation/Translator.h"

#include <QStringConverter>

#include <algorithm>

// Finding and adding messages.

static bool isSame(const TranslatorMessage& a, const TranslatorMessage& b) {
    // If just one of the two has an id, it is ignored and the contents decide.
    if (!a.id.isEmpty() && !b.id.isEmpty()) return a.id == b.id;
    return a.context == b.context && a.sourceText == b.sourceText && a.comment == b.comment;
}

static bool describes(const TranslatorMessage& m, const QString& context) {
    return m.context == context && m.sourceText.isEmpty() && m.id.isEmpty();
}

int Translator::find(const TranslatorMessage& m) const {
    const auto found = std::ranges::find_if(list, [&m](const TranslatorMessage& other) { return isSame(m, other); });
    return found == list.end() ? -1 : int(found - list.begin());
}

// The source text is not compared, so this finds a message whose text has changed while its
// context, comment and one of its places stayed. Without a match the answer is an empty message.
TranslatorMessage Translator::find(const QString& context, const QString& comment,
                                   const QList<TranslatorMessage::Reference>& references) const {
    for (const TranslatorMessage& m : list) {
        if (m.context != context || m.comment != comment) continue;
        for (const TranslatorMessage::Reference& r : m.allReferences())
            if (references.contains(r)) return m;
    }
    return {};
}

TranslatorMessage Translator::find(const QString& context) const {
    for (const TranslatorMessage& m : list)
        if (describes(m, context)) return m;
    return {};
}

bool Translator::contains(const QString& context) const {
    return std::ranges::any_of(list, [&context](const TranslatorMessage& m) { return describes(m, context); });
}

QList<TranslatorMessage> Translator::translatedMessages() const {
    QList<TranslatorMessage> finished;
    for (const TranslatorMessage& m : list)
        if (m.type == TranslatorMessage::Finished) finished += m;
    return finished;
}

// Looks at the runs of messages of the same file and context whose lines rise. A place between two lines is better than
// one at the end of a run; among equals, the longer run has it.
void Translator::appendSorted(const TranslatorMessage& m) {
    struct run {
        int length = 0, score = 0, place = 0;
        bool isBetterThan(const run& other) const {
            return score > other.score || (score == other.score && length > other.length);
        }
    };
    // A message without a reference has line -1 and goes to the end.
    if (m.lineNumber() < 0) return append(m);
    run current, best;
    int before = 0, place = 0;
    const auto finish = [&] {
        // A run that offered no gap is given the place just behind it, with the lower score.
        if (current.length && !current.score) {
            current.score = 1;
            current.place = place;
        }
        if (current.isBetterThan(best)) best = current;
    };
    for (const TranslatorMessage& other : std::as_const(list)) {
        const bool samePlace = other.fileName() == m.fileName() && other.context == m.context;
        const int line = other.lineNumber();
        if (samePlace && before <= line) {
            if (before <= m.lineNumber() && m.lineNumber() < line) {
                current.place = place;
                current.score = current.length ? 2 : 1;
            }
            current.length++;
            before = line;
        } else if (current.length) {
            finish();
            // A message of the same file and context whose line falls ends one run and is the
            // first of the next.
            current = {.length = samePlace};
            before = 0;
        }
        place++;
    }
    finish();
    // The score is 0 only if there was no run at all.
    list.insert(best.score ? best.place : list.size(), m);
}

void Translator::replaceSorted(const TranslatorMessage& m) {
    const int place = find(m);
    if (place < 0) return appendSorted(m);
    list[place] = m;
}

void Translator::extend(const TranslatorMessage& m) {
    const int place = find(m);
    if (place < 0) return append(m);
    TranslatorMessage& known = list[place];
    // Only the first reference of the new message is taken over. The translations of the known one
    // stay as they are.
    known.addReferenceUniq(m.fileName(), m.lineNumber());
    if (!m.extraComment.isEmpty()) {
        // "a" and "b" become one comment with a line of dashes between them.
        if (!known.extraComment.isEmpty()) known.extraComment += "\n----------\n";
        known.extraComment += m.extraComment;
    }
    // One message comes from 8-bit sources and the other does not, so the result stands for both
    // kinds.
    if (known.auxFlag1 != m.auxFlag1) known.auxFlag1 = known.auxFlag2 = true;
}

void Translator::setCodecName(const QByteArray& name) {
    const QStringDecoder found(name.constData());
    // An empty name gives Latin-1 too, but without a warning.
    if (!found.isValid() && !name.isEmpty())
        qWarning("No QTextCodec for %s available. Using Latin1\n", name.constData());
    codec = found.isValid() ? QByteArray(found.name()) : QByteArray("ISO-8859-1");
}

void Translator::dump() const {
    for (const TranslatorMessage& m : list) m.dump();
}
