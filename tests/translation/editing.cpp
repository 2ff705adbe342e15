#include "app/mainWindow.h"
#include "layoutwindow/editor.h"
#include "translation/Translator.h"
#include "translation/translationDock.h"
#include "translation/translationModule.h"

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
    tool.setItem(1);
    for (const QString text : {"Offen", "Öffnen"}) {
        tool.dock->form->translatedText->setPlainText(text, false);
        tool.storeChanges();
        const TranslatorMessage& edited = tool.translator->message(0);
        EXPECT_EQ(edited.translation(), text);
        EXPECT_EQ(edited.comment, "verb");
        const QStringList remarks = edited.translatorComment.split('\n');
        ASSERT_EQ(remarks.size(), 2);
        EXPECT_EQ(remarks[0], "not the state");
        EXPECT_TRUE(remarks[1].startsWith("Maskwerk changed at ")) << remarks[1].toStdString();
    }
}
