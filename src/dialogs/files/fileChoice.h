#pragma once

#include <QList>
#include <QStringList>
#include <QUrl>

#include <functional>

class QFileDialog;

// What the file dialogs of all editors share.
namespace fileChoice {

QList<QUrl> sidebar();  // the folders of examples and macros among the usual ones

// Runs a dialog from a folder, the home folder when it is empty, and leaves in `folder` where the user went. Empty when
// the user cancels.
QStringList run(QFileDialog& dialog, QString* folder, const QString& proposed = QString());

// The same for a file that is going to be written. complete() gives the chosen name its ending, and the user is asked
// about the file of that name: who doesn't want to replace it chooses again.
QString runToSave(QFileDialog& dialog, QString* folder, const QString& proposed,
                  const std::function<QString(const QString&)>& complete);

}  // namespace fileChoice
