#include "macro/macroFiles.h"

#include "macro/macro.h"
#include "setup/openToRead.h"

#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>

#include <algorithm>

QStringList macroFiles(const QString& macro) {
    static const QRegularExpression include(QStringLiteral(R"re(^\s*#include\s+"([^"]+)")re"),
                                            QRegularExpression::MultilineOption);
    QStringList files{macro};
    for (qsizetype i = 0; i < files.size(); i++) {
        QFile file(files[i]);
        if (!openToRead(file)) continue;
        const QString text = QString::fromUtf8(file.readAll());
        for (const auto& found : include.globalMatch(text)) {
            const QString name = found.captured(1);
            for (const QString& parent : {files[i], macro}) {
                const QString beside = QDir::cleanPath(QFileInfo(parent).path() + '/' + name);
                if (!QFileInfo(beside).isFile()) continue;
                if (!files.contains(beside)) files += beside;
                break;
            }
        }
    }
    return files;
}

QString whyNoMacroRuns(const QString& library) {
    return library.contains(u'/')
               ? macro::tr("The macros of this library run when you have opened it with \"Add Library\".")
               : macro::tr("Components that came with a schematic run no macros.");
}

QDateTime macroChanged(const QString& macro) {
    QDateTime last;
    for (const QString& file : macroFiles(macro)) last = std::max(last, QFileInfo(file).lastModified());
    return last;
}
