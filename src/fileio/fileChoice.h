#pragma once

#include <QList>
#include <QStringList>
#include <QUrl>

class QFileDialog;

// What the file dialogs of all editors share.
namespace fileChoice {

QList<QUrl> sidebar();  // the folders of examples and macros among the usual ones

// Runs a dialog from a folder, the home folder when it is empty, and leaves in `folder` where the user went. Empty when
// the user cancels.
QStringList run(QFileDialog& dialog, QString* folder, const QString& proposed = QString());

// For a name that was completed behind the dialog's back: asks when there is such a file.
bool mayReplace(const QString& fileName);

}  // namespace fileChoice
