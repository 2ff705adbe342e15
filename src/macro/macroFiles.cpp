/*
 * Collects a macro's files by searching their text for include lines, without running anything,
 * and derives from that list when the macro last changed. It also picks the message for libraries
 * whose macros don't run.
 */
#include "macro/macroFiles.h"

#include "macro/macro.h"
#include "setup/openToRead.h"

#include <QFileInfo>
#include <QRegularExpression>
#include <QSet>

#include <algorithm>

QStringList macroFiles(const QString& macro) {
    static const QRegularExpression include(QStringLiteral(R"re(^\s*#include\s+"([^"]+)")re"),
                                            QRegularExpression::MultilineOption);
    QStringList files{macro};
    QSet<QString> known{QFileInfo(macro).canonicalFilePath()};
    qint64 left = maxText;
    // The list grows while it is walked, so the includes of included files are searched too. A
    // file that can't be opened, or is larger than what is left of maxText, stays listed but isn't
    // searched.
    for (qsizetype i = 0; i < files.size(); i++) {
        QFile file(files[i]);
        if (file.size() > left || !openToRead(file)) continue;
        left -= file.size();
        const QString text = QString::fromUtf8(file.readAll());
        for (const auto& found : include.globalMatch(text)) {
            for (const QString& parent : {files[i], macro}) {
                const QFileInfo beside(QFileInfo(parent).path() + '/' + found.captured(1));
                if (!beside.isFile()) continue;
                const QString place = beside.canonicalFilePath();
                if (!known.contains(place)) files += beside.filePath();
                // The canonical path ends circles of includes. The nearest match ends the search
                // even when it is known already.
                known += place;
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
