/*
 * Takes translation catalogues through reading, writing and compiling, and checks the rules for
 * merging messages and for plural forms. The fixture writes the same small source for each test,
 * loads it into a Translator and collects the errors of its calls in one ConversionData. The tests
 * of the second group build their messages in memory and need no files.
 */
#include "translation/Translator.h"

#include <gtest/gtest.h>

#include <QBuffer>
#include <QFile>
#include <QTemporaryDir>
#include <QTranslator>

namespace {

// Six messages, one for each case that has to survive: relative lines, a comment, unknown extra
// elements, plural forms, a vanished text and a control character. The tests address them by their
// place, 0 to 5.
constexpr char source[] = R"(<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="de_DE">
<context>
    <name>window</name>
    <message>
        <location filename="a.cpp" line="+5"/>
        <location line="+2"/>
        <source>Open &amp;File</source>
        <translation>Datei ö&amp;ffnen</translation>
    </message>
    <message>
        <source>Open</source>
        <comment>verb</comment>
        <translatorcomment>short</translatorcomment>
        <translation type="unfinished">Öffnen</translation>
        <extra-po-flag>x</extra-po-flag>
    </message>
    <message numerus="yes">
        <source>%n cells</source>
        <translation>
            <numerusform>%n Zelle</numerusform>
            <numerusform>%n Zellen</numerusform>
        </translation>
    </message>
    <message>
        <source>Old</source>
        <translation type="vanished">Alt</translation>
    </message>
    <message>
        <source>a<byte value="x7"/>b</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>dialog</name>
    <message>
        <source>Open</source>
        <translation>Auf</translation>
    </message>
</context>
</TS>
)";

class catalogues : public testing::Test {
 protected:
    // Members are ready before this body runs, so path() can already use folder. The file is
    // closed, and so fully written, when the constructor ends.
    catalogues() {
        QFile file(path("a.ts"));
        file.open(QIODevice::WriteOnly);
        file.write(source);
    }
    QString path(const char* name) const { return folder.filePath(name); }

    QTemporaryDir folder;
    ConversionData data;
    Translator read;
};

}  // namespace

TEST_F(catalogues, SourcesComeBackAsTheyWere) {
    ASSERT_TRUE(read.load(path("a.ts"), data, "auto")) << qPrintable(data.errors.join('\n'));
    ASSERT_EQ(read.messageCount(), 6);
    // Lines are relative: 5, then 5 + 2 = 7. A location without a file name takes over the one
    // before it.
    EXPECT_EQ(read.message(0).allReferences()[1], (TranslatorMessage::Reference{"a.cpp", 7}));
    // The byte element stands for character 7, which C++ writes as \a; the b behind it is a letter
    // of its own.
    EXPECT_EQ(read.message(4).sourceText, "a\ab");
    ASSERT_TRUE(read.save(path("b.ts"), data, "auto"));
    QFile written(path("b.ts"));
    ASSERT_TRUE(written.open(QIODevice::ReadOnly));
    // Reduces white space to single blanks and drops it between tags, so indentation doesn't count
    // but the order of elements and attributes does.
    const auto flat = [](QByteArray text) { return text.simplified().replace("> <", "><").toStdString(); };
    EXPECT_EQ(flat(written.readAll()), flat(source));
}

// The program itself looks texts up in what was compiled.
TEST_F(catalogues, CompiledTextsAreFound) {
    ASSERT_TRUE(read.load(path("a.ts"), data, "ts"));
    // Message 5 is the "Open" of dialog. A comment normally belongs to the key of a look-up, yet
    // this mark must not: the text is asked for below without a comment.
    read.message(5).comment = "Maskwerk changed at 20261224";
    ASSERT_TRUE(read.save(path("a.qm"), data, "auto"));
    QTranslator t;
    ASSERT_TRUE(t.load(path("a.qm")));
    EXPECT_EQ(t.translate("window", "Open &File"), "Datei ö&ffnen");
    // Unfinished translations are compiled too; the vanished one below isn't.
    EXPECT_EQ(t.translate("window", "Open", "verb"), "Öffnen");
    EXPECT_EQ(t.translate("dialog", "Open"), "Auf");
    // QTranslator chooses the form by the number but leaves %n in place.
    EXPECT_EQ(t.translate("window", "%n cells", nullptr, 1), "%n Zelle");
    EXPECT_EQ(t.translate("window", "%n cells", nullptr, 5), "%n Zellen");
    EXPECT_TRUE(t.translate("window", "Old").isNull());
}

TEST_F(catalogues, FailuresAreToldAndLeaveTheOldFile) {
    EXPECT_FALSE(read.load(path("missing.ts"), data, "ts"));
    EXPECT_FALSE(read.load(path("a.ts"), data, "qm"));
    // Names of formats are case-sensitive.
    EXPECT_FALSE(read.load(path("a.ts"), data, "TS"));
    QFile damaged(path("c.ts"));
    damaged.open(QIODevice::WriteOnly);
    damaged.write("<TS><context><message>");
    // Closed first, so that the bytes are on disk when load() reads them.
    damaged.close();
    EXPECT_FALSE(read.load(damaged.fileName(), data, "ts"));
    EXPECT_FALSE(read.save(folder.filePath("none/b.ts"), data, "ts"));
    // One error for each of the five failed calls.
    EXPECT_EQ(data.errors.size(), 5);
}

TEST(catalogue, MessagesJoinTheirNeighbours) {
    const auto at = [](const char* text, int line) {
        TranslatorMessage m;
        m.sourceText = text;
        m.addReference("a.cpp", line);
        return m;
    };
    Translator t;
    // The temporary string lives until the end of the statement, long enough for at() to copy it.
    for (const int line : {10, 20, 30}) t.append(at(qPrintable(QString::number(line)), line));
    // 5 goes before 10, 15 between 10 and 20, 40 behind 30, and -1, which is no line, to the end.
    for (const int line : {5, 15, 40, -1}) t.appendSorted(at(qPrintable(QString::number(line)), line));
    QStringList order;
    for (const TranslatorMessage& m : t.messages()) order += m.sourceText;
    EXPECT_EQ(order.join(' ').toStdString(), "5 10 15 20 30 40 -1");

    // The same text as the 20 at index 3, from another line but with a translation. Merging keeps
    // the earlier place, takes over the translation and brings eight messages back to seven.
    TranslatorMessage again = at("20", 99);
    again.setTranslation("zwanzig");
    t.append(again);
    const Translator::Duplicates found = t.resolveDuplicates();
    EXPECT_EQ(found.contentDuplicates, QSet<int>{3});
    EXPECT_EQ(t.message(3).translation(), "zwanzig");
    EXPECT_EQ(t.messageCount(), 7);
}

TEST(catalogue, LanguagesHaveTheirForms) {
    const std::tuple<QLocale::Language, QLocale::Country, int> cases[] = {{QLocale::Japanese, QLocale::AnyCountry, 1},
                                                                          {QLocale::German, QLocale::Germany, 2},
                                                                          {QLocale::Russian, QLocale::Russia, 3},
                                                                          {QLocale::Arabic, QLocale::AnyCountry, 6}};
    for (const auto& [language, country, count] : cases) {
        // The old entry has to be replaced: if forms were appended, each size would be one too
        // high.
        QStringList forms{"old"};
        ASSERT_TRUE(getNumerusInfo(language, country, nullptr, &forms));
        EXPECT_EQ(forms.size(), count);
    }
    QByteArray rules;
    // Either result may be left out by passing null.
    ASSERT_TRUE(getNumerusInfo(QLocale::Portuguese, QLocale::Brazil, &rules, nullptr));
    EXPECT_EQ(rules, QByteArray("\3\1"));
    EXPECT_FALSE(getNumerusInfo(QLocale::C, QLocale::AnyCountry, nullptr, nullptr));
    // The country is filled in from the language; without an underscore in the name nothing is
    // guessed.
    EXPECT_EQ(Translator::guessLanguageCodeFromFileName("/x/razive_de.ts"), "de_DE");
    EXPECT_EQ(Translator::guessLanguageCodeFromFileName("razive.ts"), "");
}
