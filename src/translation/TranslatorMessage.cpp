/*
 * Answers questions about a single message and prints it. The tests look at the strings alone, not
 * at the type or the flags.
 */
#include "translation/TranslatorMessage.h"

#include <QDebug>

#include <algorithm>

bool TranslatorMessage::isTranslated() const {
    // One filled plural form is enough; an empty list counts as untranslated.
    return std::ranges::any_of(translations, [](const QString& text) { return !text.isEmpty(); });
}

bool TranslatorMessage::needs8Bit() const {
    const auto beyondAscii = [](const QString& text) {
        // An "é" (0xe9) is beyond the limit. Only the three strings that identify a message in the
        // program are looked at, not its translations.
        return std::ranges::any_of(text, [](QChar c) { return c.unicode() > 0x7f; });
    };
    return beyondAscii(sourceText) || beyondAscii(comment) || beyondAscii(context);
}

void TranslatorMessage::addReferenceUniq(const QString& fileName, int lineNumber) {
    // File and line must both agree: a.cpp at 5 and a.cpp at 9 are two references.
    if (!references.contains(Reference{fileName, lineNumber})) addReference(fileName, lineNumber);
}

void TranslatorMessage::dump() const {
    QString text;
    const auto line = [&text](const char* name, const QString& value) {
        // The value is filled in last, so a "%1" inside a message is printed as it is. The
        // negative width pads the names on the right, which lines the values up.
        text += QStringLiteral("\n%1:  %2 ").arg(QLatin1String(name), -18).arg(value);
    };
    const auto quoted = [](const QString& value) { return '"' + value + '"'; };
    QStringList forms, further;
    for (const QString& form : translations) forms += quoted(form);
    // A hash has no fixed order, so these pairs may come out in any.
    for (auto i = extras.begin(); i != extras.end(); ++i) further += '(' + quoted(i.key()) + ", " + quoted(*i) + ')';
    line("Id", quoted(id));
    line("Context", quoted(context));
    line("Source", quoted(sourceText));
    line("Comment", quoted(comment));
    line("UserData", quoted(userData));
    line("ExtraComment", quoted(extraComment));
    line("TranslatorComment", quoted(translatorComment));
    line("Translations", '(' + forms.join(", ") + ')');
    line("FileName", quoted(fileName()));
    line("LineNumber", QString::number(lineNumber()));
    line("Type", QString::number(type));
    line("Plural", plural ? "true" : "false");
    line("Extra", "QHash(" + further.join("") + ')');
    qDebug().noquote() << text;
}
