/*
 * Looks up commands, topics and modes by number and compares their names, keys, icons and help
 * pages with what is expected, partly for single rows and partly for whole tables. The row type
 * fetches everything about one command, and the opened type catches the page that would go to the
 * desktop. Documentation folder, language, translator and URL handler belong to the whole program.
 * The tests that look at pages therefore set the folder first, and the other settings are put back
 * or end with their objects.
 */
#include "app/helpWindow.h"

#include "app/catalogue.h"
#include "app/project.h"
#include "hand.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QApplication>
#include <QDesktopServices>
#include <QMap>
#include <QRegularExpression>
#include <QSet>
#include <QTranslator>
#include <QUrl>

// Holds what getFunctionInfo2() gives for one command. The start values are unlike the expected
// ones, so a name, receiver, topic, text or key that the call leaves alone is noticed.
struct row {
    QString name = "old", receiver = "old", menuText = "old";
    const char* slot = nullptr;
    helpText topic{7};
    QKeySequence key{"X"};
    QIcon icon;

    explicit row(int id) { helpWindow().getFunctionInfo2(id, &name, &receiver, &slot, &topic, &menuText, &key, &icon); }
};

// Translates every text by putting it between angle brackets.
class bracketing : public QTranslator {
 public:
    // Without a loaded file the base class would call itself empty.
    bool isEmpty() const override { return false; }
    QString translate(const char* context, const char* text, const char*, int) const override {
        // A null string means that there is no translation, and Qt goes on with the source text.
        return QByteArray(context) == "QObject" ? '<' + QString(text) + '>' : QString();
    }
};

TEST(helpWindow, givesACommandsRow) {
    row box(1000);
    EXPECT_EQ(box.name, "Box");
    EXPECT_EQ(box.receiver, "drawing");
    // The leading 1 is what Qt's SLOT() puts before a signature, so the string can go straight to
    // connect().
    EXPECT_STREQ(box.slot, "1setBoxMode()");
    EXPECT_EQ(box.topic, 5);
    EXPECT_EQ(box.key, QKeySequence(Qt::Key_B));
    EXPECT_EQ(row(1019).menuText, "Open...");
    EXPECT_EQ(row(1042).key, QKeySequence(Qt::SHIFT | Qt::Key_5));
    EXPECT_EQ(row(1048).key, QKeySequence(Qt::Key_Backslash));
    EXPECT_EQ(row(6003).key, QKeySequence(QKeySequence::Find));
    for (int id : {1350, 2001, 2015, 4000, 4025, 6006}) EXPECT_NE(row(id).name, "no function") << id;
}

TEST(helpWindow, anUnknownCommandReplacesEveryValue) {
    for (int id : {1069, 2008, 999, 1999, 6999, 0, -5}) {
        row r(id);
        EXPECT_EQ(r.name, "no function");
        EXPECT_EQ(r.receiver, "NULL");
        EXPECT_STREQ(r.slot, "1setCellnameGui()");
        EXPECT_EQ(r.topic, 49);
        EXPECT_TRUE(r.menuText.isEmpty() && r.key.isEmpty() && r.icon.isNull());
    }
}

TEST(helpWindow, translatesTextsButNotAppendedDots) {
    bracketing german;
    qApp->installTranslator(&german);
    // The place of the dots tells where they come from: in Move By they are appended after the
    // translation, in Open they are part of the translated text.
    EXPECT_EQ(row(1009).menuText, "<Move By>...");
    EXPECT_EQ(row(1019).menuText, "<Open...>");
    EXPECT_EQ(row(1069).name, "no function");
    EXPECT_EQ(helpWindow::getWhatsthis(helpText(5)), "Set Box Mode");
    qApp->removeTranslator(&german);
}

// A topic stands for one command, and a key for one entry of a window's menus.
TEST(helpWindow, commandsShareNeitherTopicsNorKeys) {
    QSet<int> topics;
    QMap<QString, int> keys;
    for (const commandRow& c : commandTable()) {
        EXPECT_FALSE(topics.contains(c.topic.topic)) << c.id;
        topics.insert(c.topic.topic);
        bool combinedButton = c.id >= 1231 && c.id <= 1241;  // toolbars only; repeats the key of its first command
        QString key = row(c.id).key.toString(QKeySequence::PortableText);
        if (key.isEmpty() || combinedButton) continue;
        // Keys are compared within groups: 1216 and the 4000s form group 4, while the others go by
        // id / 4000. So 1000 has group 0 and 6003 group 1, and these two could share a key, but
        // 1000 and 2001 could not.
        bool schematic = c.id == 1216 || c.id / 1000 == 4;
        QString inWindow = QString::number(schematic ? 4 : c.id / 4000) + key;
        EXPECT_FALSE(keys.contains(inWindow)) << c.id << " and " << keys[inWindow] << " have " << qPrintable(key);
        keys[inWindow] = c.id;
    }
}

// Shift and a key that already needs Shift for its character are one keystroke: "Shift++" is also "+" or "*".
TEST(helpWindow, keysDifferOnEveryKeyboard) {
    // Characters at the same position of the two strings are on the same key, without and with
    // Shift.
    const std::pair<const char*, const char*> keyboards[] = {{"1234567890-=[]\\;',./", "!@#$%^&*()_+{}|:\"<>?"},
                                                             {"1234567890+#,.-<", "!\"_$%&/()=*';:_>"}};
    for (const auto& [plain, shifted] : keyboards) {
        QMap<QString, int> strokes;
        for (const commandRow& c : commandTable()) {
            QString key = row(c.id).key.toString(QKeySequence::PortableText);
            if (c.id >= 2500 || (c.id >= 1216 && c.id <= 1241) || key.isEmpty()) continue;
            // back() needs a key that isn't empty, which the line above ensures.
            const qsizetype at = QString(shifted).indexOf(key.back());
            // True if the last character is the key itself, as in "+" or "Ctrl++", and not the end
            // of a key's name, as in "F6".
            const bool typed = key.size() == 1 || key.chopped(1).endsWith('+');
            // Brings different spellings of a stroke to one form. On the first keyboard "+" and
            // "Shift++" both become "Shift+=". On the second "*" becomes "Shift++", while "+"
            // stays, being typed there without Shift.
            if (typed && at >= 0) key = key.chopped(1).remove("Shift+") + "Shift+" + plain[at];
            EXPECT_FALSE(strokes.contains(key)) << c.id << " and " << strokes[key] << " have " << qPrintable(key);
            strokes[key] = c.id;
        }
    }
}

TEST(helpWindow, textEditorKeysLeaveTypingAlone) {
    auto key = [](int topic) {
        return helpWindow::getNoNativeShortKey(helpText(topic)).toString(QKeySequence::PortableText);
    };
    // Box has the bare key B in a drawing; in an editor that would be text, so Ctrl is added.
    EXPECT_EQ(key(5), "Ctrl+B");
    EXPECT_EQ(key(44), "Ctrl++");
    EXPECT_EQ(key(56), "Alt+Shift+-");
    EXPECT_EQ(key(14), "Ctrl+M");
    EXPECT_EQ(key(38), "Space");
    EXPECT_EQ(key(-1), "");
}

TEST(helpWindow, knowsTheModeOfATool) {
    EXPECT_EQ(helpWindow::getMode(helpText(4)), 0);
    EXPECT_EQ(helpWindow::getMode(helpText(403)), 700);
    EXPECT_EQ(helpWindow::getMode(helpText(162)), -1);
    EXPECT_EQ(helpWindow::getMode(helpText(409)), -1);
}

TEST(helpWindow, everyIconIsThere) {
    // A topic may do without an icon, but one that is named must load from the resources.
    for (const topicRow& t : topicTable())
        EXPECT_TRUE(!*t.icon || !QPixmap(QString(":/icons/") + t.icon).isNull()) << t.icon;
    EXPECT_FALSE(helpWindow::getPixmap(":macroIcon").isNull());
    EXPECT_EQ(helpWindow::getPixmap("xyicon.png").width(), setup::iconSize);
    EXPECT_TRUE(helpWindow::getPixmap("").isNull());
}

// Takes over file URLs while it exists, so that opening a page only notes its path and starts no
// browser. Qt finds the slot by its name, which is why open() has to be a slot, and keeps a
// pointer to this object until the destructor unsets it.
class opened : public QObject {
    Q_OBJECT
 public:
    opened() { QDesktopServices::setUrlHandler("file", this, "open"); }
    ~opened() override { QDesktopServices::unsetUrlHandler("file"); }
    QString file;
 public slots:
    void open(const QUrl& url) { file = url.toLocalFile(); }
};

TEST(helpWindow, everyTopicAndModeHasItsPage) {
    opened page;
    setup::documentationDirectory = "/gone";
    // The pages are read below, so this has to replace the folder that doesn't exist by the one
    // that has them.
    setup::checkDirs();
    // Matches a page whose heading is followed at once by an empty paragraph, by one with nothing
    // but an image, or by one that begins with a link. Such a page explains nothing.
    const QRegularExpression blank("</h1>\\s*(<p>(<img[^>]*>)?</p>|<p><a href)");
    auto saysSomething = [&] {
        QFile file(page.file);
        return file.open(QIODevice::ReadOnly) && !QString::fromUtf8(file.readAll()).contains(blank);
    };
    for (const topicRow& t : topicTable()) {
        helpWindow::showHelp(helpText(t.topic));
        EXPECT_TRUE(saysSomething()) << qPrintable(page.file);
    }
    for (const modeRow& m : modeTable()) {
        helpWindow::showModeHelp(m.mode);
        EXPECT_TRUE(saysSomething()) << qPrintable(page.file);
    }
    setup::setLang("german");
    // A translated page has .de before its ending, which completeBaseName() keeps. ShowGrid gives
    // the plain name although German is set.
    for (const auto& [name, shown] :
         {std::pair("LVS", "LVS.de"), std::pair("PathMode", "PathMode.de"), std::pair("ShowGrid", "ShowGrid")}) {
        helpWindow::setUrl(name);
        EXPECT_EQ(QFileInfo(page.file).completeBaseName(), shown);
    }
    setup::setLang("us");
}

TEST(helpWindow, opensThePageNamedAfterTheTitle) {
    opened page;
    // With or without a slash at its end, the folder has to give the same path.
    for (QString folder : {"/doc", "/doc/"}) {
        setup::documentationDirectory = folder;
        helpWindow::showHelp(helpText(5));
        EXPECT_EQ(page.file, "/doc/SetBoxMode.html");
    }
    const std::pair<int, const char*> topics[] = {{351, "RExtractionChooseShape"}, {11, "Maskwerk"}, {398, "Notewerk"}};
    for (auto [topic, name] : topics) {
        helpWindow::showHelp(helpText(topic));
        EXPECT_EQ(page.file, QString("/doc/%1.html").arg(name));
    }
    const std::pair<int, const char*> modes[] = {{100, "BoxMode"}, {5008, "Circle-Mode"}, {700, "Maskwerk"}};
    for (auto [mode, name] : modes) {
        helpWindow::showModeHelp(mode);
        EXPECT_EQ(page.file, QString("/doc/%1.html").arg(name));
    }
    helpWindow::showHelp(QString("two  words.of/a:b\\c"));
    // Blanks go, however many, and the word after them gets a capital. Dot, slash, colon and
    // backslash go too, but the letter after them stays small, hence Wordsofabc. So a title can't
    // lead into another folder.
    EXPECT_EQ(page.file, "/doc/TwoWordsofabc.html");
}

TEST(helpWindow, opensThePageOfAMenuEntry) {
    opened page;
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    setup::documentationDirectory = "/doc";
    hand user(window);
    // Shift+F1 comes while the menu is open and turns the choice of Close Design into a question
    // about it: its page opens. The QPointer makes the delete below harmless even if the window is
    // already gone.
    user("Alt+F Shift+F1 #Close_Design");
    EXPECT_EQ(page.file, "/doc/CloseDesign.html");
    delete window;
}

#include "helpWindow.moc"
