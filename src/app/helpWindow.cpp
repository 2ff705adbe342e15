/*
 * Looks up commands, help topics and drawing modes in fixed tables and opens their help pages. A
 * command's row gives its topic, and the topic's row gives menu text, key, icon and mode. Each
 * showHelp() ends in setUrl(), which tries the documentation site if there is one, then a local
 * file in the user's language, then the plain local file, and shows that file in a window of its
 * own when the desktop can't open it.
 */
#include "app/helpWindow.h"

#include "app/catalogue.h"
#include "setup/setup.h"

#include <QApplication>
#include <QFile>
#include <QPointer>
#include <QShortcut>
#include <QTextBrowser>

// Where the help pages stand online, ending with "/". Empty: there is no site.
static constexpr const char* documentationSite = "";

// Null for a topic without a row; each caller has its own answer for that.
static const topicRow* findTopic(int topic) { return findRow(topicTable(), &topicRow::topic, topic); }

static QString translated(const char* text) { return QCoreApplication::translate("QObject", text); }

void helpWindow::getFunctionInfo2(int id, QString* name, QString* receiver, const char** slot, helpText* topic,
                                  QString* menuText, QKeySequence* key, QIcon* icon) {
    const commandRow* row = findRow(commandTable(), &commandRow::id, id);
    // Every result gets a value here too, so a caller never goes on with those of an earlier
    // command.
    if (!row) {
        *name = "no function";
        *receiver = "NULL";
        *slot = "1setCellnameGui()";
        *topic = helpText(49);
        *menuText = QString();
        *key = QKeySequence();
        *icon = QIcon();
        return;
    }
    *name = translated(row->name);
    *receiver = QLatin1String(row->receiver);
    *slot = row->slot;
    *topic = helpText(row->topic.topic);
    *menuText = getMenuname(*topic);
    *key = getShortKey(*topic);
    *icon = getIcon(*topic);
}

QString helpWindow::getMenuname(helpText topic) {
    const topicRow* row = findTopic(topic);
    if (!row) return "";
    QString text = translated(row->menu.text);
    return row->menu.dots ? text + "..." : text;
}

QString helpWindow::getWhatsthis(helpText topic) {
    const topicRow* row = findTopic(topic);
    return row ? row->title : "";
}

QIcon helpWindow::getIcon(helpText topic) {
    const topicRow* row = findTopic(topic);
    // An empty icon name is checked first, or the path would be the bare icon folder.
    return row && *row->icon ? QIcon(QLatin1String(":/icons/") + QLatin1String(row->icon)) : QIcon();
}

QKeySequence helpWindow::getShortKey(helpText topic) {
    const topicRow* row = findTopic(topic);
    if (!row) return {};
    // A row without a key text uses a standard key, which Qt maps to the platform's own. Key texts
    // are parsed as portable text, so they mean the same in every language.
    if (!row->key.text) return row->key.standard;
    return QKeySequence::fromString(row->key.text, QKeySequence::PortableText);
}

QKeySequence helpWindow::getNoNativeShortKey(helpText topic) {
    QKeySequence key = getShortKey(topic);
    QString text = key.toString(QKeySequence::PortableText);
    // A single character is a plain key: "B" becomes "Ctrl+B". "Shift+B" becomes "Alt+Shift+B",
    // while "F2" and "Ctrl+B" stay as they are.
    if (text.size() == 1) return QKeySequence::fromString("Ctrl+" + text, QKeySequence::PortableText);
    if (text.contains("Shift"))
        return QKeySequence::fromString(text.replace("Shift", "Alt+Shift"), QKeySequence::PortableText);
    return key;
}

int helpWindow::getMode(helpText topic) {
    const topicRow* row = findTopic(topic);
    return row ? row->mode : -1;
}

QPixmap helpWindow::getPixmap(QString name) {
    // A name with a leading colon is a full resource path; "zoom.png" becomes ":/icons/zoom.png".
    // Pictures that aren't square are stretched.
    QPixmap picture(name.startsWith(':') ? name : ":/icons/" + name);
    return picture.scaled(setup::iconSize, setup::iconSize, Qt::IgnoreAspectRatio, Qt::FastTransformation);
}

void helpWindow::showHelp() { setUrl("Maskwerk"); }

void helpWindow::showHelp(helpText topic) {
    const topicRow* row = findTopic(topic);
    if (!row) return showHelp();
    // The page name, where the row has one, wins over the title; both go through the same
    // conversion.
    showHelp(QString(row->page ? row->page : row->title));
}

void helpWindow::showModeHelp(int mode) {
    const modeRow* row = findRow(modeTable(), &modeRow::mode, mode);
    // A mode without a row gives an empty title and so the start page.
    showHelp(row ? QString(row->title) : QString());
}

// A page is named after its title: "Set Box Mode" is the page SetBoxMode.
void helpWindow::showHelp(QString title) {
    // Must come before title[0], which needs at least one character.
    if (title.isEmpty()) return showHelp();
    title[0] = title[0].toUpper();
    // Has to happen while the spaces are still there, as they mark where words begin.
    // "import/export file" becomes "Import/export File" and then "ImportexportFile": a letter
    // after a slash isn't raised.
    for (int i = 1; i < title.size(); i++)
        if (title[i - 1] == ' ') title[i] = title[i].toUpper();
    for (char c : {'.', '/', ':', ' ', '\\'}) title.remove(c);
    setUrl(title);
}

// Where no program opens web pages.
static void showHere(const QUrl& page) {
    // One browser serves all pages. It deletes itself when closed, which sets the pointer to null,
    // and the next call makes a new one.
    static QPointer<QTextBrowser> browser;
    if (!browser) {
        browser = new QTextBrowser;
        browser->setAttribute(Qt::WA_DeleteOnClose);
        browser->setAttribute(Qt::WA_QuitOnClose, false);  // the program ends without it
        browser->setWindowTitle(QCoreApplication::translate("mainWindow", "Help"));
        browser->resize(700, 600);
        for (const QKeySequence& key : {QKeySequence(Qt::Key_Escape), QKeySequence(QKeySequence::Close)})
            new QShortcut(key, browser.data(), browser.data(), &QWidget::close);
    }
    if (QFile::exists(page.toLocalFile()))
        browser->setSource(page);
    else
        browser->setPlainText(
            QCoreApplication::translate("mainWindow", "There is no help page %1.").arg(page.toLocalFile()));
    // setParent() hides the widget, so show() must follow. The browser also goes when that dialog
    // is destroyed, and the pointer notices.
    browser->setParent(QApplication::activeModalWidget(), Qt::Window);  // or it could be neither seen nor read there
    browser->show();
    browser->raise();
    browser->activateWindow();
}

void helpWindow::setUrl(QString page) {
    // An opener reports success as soon as it has started, so it must never see an address that doesn't exist.
    if (*documentationSite && QDesktopServices::openUrl(QUrl(documentationSite + ("wiki/" + page)))) return;
    QString folder = setup::documentationDirectory;
    if (!folder.endsWith('/')) folder += '/';
    // For the page SetBoxMode and the language "de" this is SetBoxMode.de.html; if that doesn't
    // exist, SetBoxMode.html is taken.
    const QString translated = folder + page + '.' + setup::currentLang + ".html";
    const QUrl file = QUrl::fromLocalFile(QFile::exists(translated) ? translated : folder + page + ".html");
    if (!QDesktopServices::openUrl(file)) showHere(file);
}
