/*
 * Runs a prepared file dialog and returns whole paths. Opening ends after one run; saving repeats
 * the run, the caller's completion of the name and the question about an existing file until a
 * name is free or confirmed, or the user cancels. The remembered folder belongs to the caller and
 * changes only when a dialog is accepted.
 */
#include "dialogs/files/fileChoice.h"

#include "dialogs/messageBox.h"
#include "fileio/filedialog.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileDialog>
#include <QListView>

#include <algorithm>

QList<QUrl> fileChoice::sidebar() {
    QStringList folders{"", QDir::homePath()};
    const QString &macros = setup::macroDirectory, &help = setup::documentationDirectory;
    if (!macros.isEmpty()) folders << macros + "/.." << macros + "/../example" << macros;
    if (!help.isEmpty()) folders << help << help + "/.." << help + "/../example";
    folders << "/Volumes"
            << "/home"
            << "C:/"
            << "D:/";
    QList<QUrl> urls;
    // Folders that don't exist here drop out, so paths of several platforms may stand in one list.
    // cleanPath() resolves the "/.." parts.
    for (const QString& folder : folders)
        if (QDir dir(folder); dir.exists()) urls << QUrl::fromLocalFile(QDir::cleanPath(dir.absolutePath()));
    return urls;
}

QStringList fileChoice::run(QFileDialog& dialog, QString* folder, const QString& proposed) {
    dialog.setDirectory(folder->isEmpty() ? QDir::homePath() : *folder);
    if (!proposed.isEmpty()) dialog.selectFile(proposed);  // now: a new folder would take its own away
    dialog.setViewMode(QFileDialog::List);
    // Qt makes it as wide as its first folder.
    if (auto* sidebar = dialog.findChild<QListView*>("sidebar"))
        sidebar->setMinimumWidth(std::min(sidebar->sizeHintForColumn(0) + 2 * sidebar->frameWidth(), 200));
    // Cancelling returns before the folder is written, so the caller keeps his old one.
    if (dialog.exec() != QDialog::Accepted) return {};
    *folder = dialog.directory().absolutePath();
    return dialog.selectedFiles();
}

static bool mayReplace(const QString& fileName) {
    if (!QFileInfo::exists(fileName)) return true;
    messageBox box(QMessageBox::Warning, filedialog::tr("Save"),
                   filedialog::tr("%1 already exists.\nDo you want to replace it?").arg(fileName),
                   QMessageBox::Yes | QMessageBox::No);
    // The Enter key alone must not replace a file.
    box.setDefaultButton(QMessageBox::No);
    return box.exec() == QMessageBox::Yes;
}

QString fileChoice::runToSave(QFileDialog& dialog, QString* folder, const QString& proposed,
                              const std::function<QString(const QString&)>& complete) {
    dialog.setOption(QFileDialog::DontConfirmOverwrite);  // it knows the name as it was typed only
    for (QString name = proposed;;) {
        const QString chosen = run(dialog, folder, name).value(0);
        // A cancelled run gives an empty name, which complete() never sees.
        const QString file = chosen.isEmpty() ? QString() : complete(chosen);
        if (file.isEmpty() || mayReplace(file)) return file;
        // Proposes the name as it was chosen, not as completed: "chip", not "chip.gds".
        name = QFileInfo(chosen).fileName();
    }
}
