#include "formats/board/boardLayers.h"

#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QBitArray>
#include <QCoreApplication>
#include <QSet>

QString boardFileName(QString name) {
    for (QChar& c : name)
        if (c == '/' || c < QChar(' ') || c == QChar(0x7f)) c = '_';
    return name.isEmpty() || name == "." || name == ".." ? "_" + name : name;
}

std::vector<boardLayer> boardLayers(layoutDesign* design, errorreport* report, const QString& separator,
                                    const std::function<QString(QString)>& inFile) {
    QBitArray used(layers::count);
    design->firstCell->useLayer(&used);
    std::vector<boardLayer> all;
    QSet<QString> taken;
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        if (!layers::num[n].enabled) {
            report->addItem(QCoreApplication::translate("boardLayers", "Disabled layer is not saved"),
                            severity::strongWarning, QString::number(n));
            continue;
        }
        QString name = boardFileName(inFile(layers::num[n].getName()));
        while (taken.contains(name.toLower())) name += separator + QString::number(n);
        taken.insert(name.toLower());  // some disks take both for one
        all.push_back({n, name});
    }
    return all;
}
