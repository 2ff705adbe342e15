/*
 * Tests the translation tool of a layout window: what an edit leaves in a message, and how the
 * user's own catalogue is brought up to date. The first test fills the tool by hand and edits
 * through its form; the second lets prepare() find and merge the files under a temporary home
 * folder.
 */
#include "app/mainWindow.h"
#include "layoutwindow/editor.h"
#include "setup/setup.h"
#include "translation/Translator.h"
#include "translation/translationDock.h"
#include "translation/translationModule.h"

#include <QScopedValueRollback>
#include <QTemporaryDir>

TEST(translationModule, anEditIsMarkedBesideWhatTheTranslatorRemarked) {
    editor e;
    translationModule& tool = *e.window->translationTool;
    TranslatorMessage m;
    m.sourceText = "Open";
    m.comment = "verb";
    m.translatorComment = "not the state";
    m.setTranslation("Auf");
    tool.translator = std::make_unique<Translator>();
    tool.translator->append(m);
    tool.idsFile = tool.workTsFile = "none";
    // Items count from 1, messages from 0: this one is message(0).
    tool.setItem(1);
    // The second round shows that a new mark takes the place of the old one: there are still two
    // lines, not three.
    for (const QString text : {"Offen", "Öffnen"}) {
        tool.dock->form->translatedText->setPlainText(text, false);
        tool.storeChanges();
        const TranslatorMessage& edited = tool.translator->message(0);
        EXPECT_EQ(edited.translation(), text);
        // The comment is part of the key by which the text is looked up, so the mark goes into the
        // translator's comment instead.
        EXPECT_EQ(edited.comment, "verb");
        const QStringList remarks = edited.translatorComment.split('\n');
        ASSERT_EQ(remarks.size(), 2);
        EXPECT_EQ(remarks[0], "not the state");
        EXPECT_TRUE(remarks[1].startsWith("Maskwerk changed at ")) << remarks[1].toStdString();
    }
}

TEST(translationModule, theCopyOfTheUserLearnsNewTexts) {
    const QTemporaryDir home;
    const QByteArray before = qgetenv("HOME");
    // Must be set before prepare() builds its paths, or the test would write into the real home
    // folder. The temporary folder is declared before the editor and so outlives it.
    qputenv("HOME", home.path().toUtf8());
    editor e;
    const QScopedValueRollback language(setup::currentLang, QString("de"));
    translationModule& tool = *e.window->translationTool;
    ASSERT_TRUE(tool.prepare());
    const int all = tool.translator->messageCount();
    const TranslatorMessage last = tool.translator->message(all - 1);

    Translator old;
    // The user's copy lacks the last message and has a translation of its own in the first.
    for (int i = 0; i < all - 1; i++) old.append(tool.translator->message(i));
    old.message(0).setTranslation("mine");
    ConversionData data;
    ASSERT_TRUE(old.save(tool.workTsFile, data, "ts"));
    // The first start adds the missing text; the second must not add it again. Both keep what the
    // user wrote.
    for (int start = 0; start < 2; start++) {
        ASSERT_TRUE(tool.prepare());
        EXPECT_EQ(tool.translator->messageCount(), all);
        EXPECT_EQ(tool.translator->message(0).translation(), "mine");
        EXPECT_EQ(tool.translator->message(all - 1).sourceText, last.sourceText);
    }
    qputenv("HOME", before);
}
