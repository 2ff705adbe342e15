/*
 * Keeps the recent files in the settings and mirrors them in menu entries. The settings hold the
 * truth: add() and remove() go through change(), which reads the stored list, edits it, writes it
 * back and then refreshes this window's entries through update().
 */
#include "app/lastOpen.h"

#include "app/lastOpenItem.h"
#include "app/mainWindow.h"
#include "fileio/filedialog.h"
#include "setup/changeSettings.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QSettings>

static constexpr int entries = 9;

// Numbers start at 1: offset 20 uses lastOpen/21 to lastOpen/29, clear of the other kinds.
static QString key(int n, int offset) { return QString("lastOpen/%1").arg(n + 1 + offset); }

lastOpen::lastOpen(QMenu* menu, mainWindow* window, int offset, const char* open) : QObject(window), offset(offset) {
    for (int n = 0; n < entries; n++) {
        auto* item = new lastOpenItem(this);
        if (setup::showMenuIcons) item->setIcon(QIcon(":/raziveIcon"));
        connect(item, SIGNAL(openFile(QString)), window, open);
        menu->addAction(item);
        items << item;
    }
    // Needs all nine items, as update() sets each of them.
    update();
}

QStringList lastOpen::stored(const QSettings& settings) const {
    QStringList files;
    for (int n = 0; n < entries; n++) files << settings.value(key(n, offset)).toString();
    files.removeAll(QString());
    return files;
}

void lastOpen::update() {
    const QStringList files = stored(QSettings());
    // value() gives an empty string past the end of the list, which clears the entries left over.
    for (int n = 0; n < entries; n++) items[n]->setPath(files.value(n));
}

// What a window saves to: only the files of its views can be opened.
static bool isOaLibrary(const QString& file) { return file.endsWith(".oa") && !QFileInfo(file).isFile(); }

void lastOpen::add(QString file) {
    if (file.isEmpty() || isOaLibrary(file)) return;
    filedialog::setLastFile(file);
    change([&file](QStringList& files) {
        // Removed first, so a known file moves up: A, B, C with C added becomes C, A, B.
        files.removeAll(file);
        files.prepend(file);
    });
}

void lastOpen::remove(QString file) {
    // Looks first, so that the settings aren't written for a file that isn't listed.
    if (stored(QSettings()).contains(file)) change([&file](QStringList& files) { files.removeAll(file); });
}

// Another window may have stored files since this one last looked.
void lastOpen::change(const std::function<void(QStringList&)>& edit) {
    changeSettings([&](QSettings& settings) {
        QStringList files = stored(settings);
        edit(files);
        // All nine keys are written: a shorter list overwrites old ones with empty strings, and a
        // tenth file drops out.
        for (int n = 0; n < entries; n++) settings.setValue(key(n, offset), files.value(n));
    });
    update();
}

#include "moc_lastOpen.cpp"
