/*
 * Prepares a design for formats with one file or name per layer. boardLayers picks the enabled
 * layers in use and gives them distinct names, replacedBySave and removeOutdated deal with files
 * of an earlier save, and eachBoardShape hands out the shapes of the whole hierarchy flat. Trouble
 * with single layers goes to the report, while a useless database unit throws.
 */
#include "formats/board/boardLayers.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "database/elementList.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileSet.h"
#include "fileio/flatShapes.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QBitArray>
#include <QCoreApplication>
#include <QFile>
#include <QSet>

#include <cmath>
#include <memory>

QString boardFileName(QString name) {
    for (QChar& c : name)
        if (c == '/' || c == '\\' || c < QChar(' ') || c == QChar(0x7f)) c = '_';
    // Names that are empty or stand for a directory get an underscore in front, so ".." becomes
    // "_..".
    return name.isEmpty() || name == "." || name == ".." ? "_" + name : name;
}

double boardUnit(const layoutDesign* design) {
    // NaN fails the comparison with 0, and infinity needs the second test.
    if (design->databaseunits > 0 && std::isfinite(design->databaseunits)) return design->databaseunits;
    throw fileFailure(QCoreApplication::translate("gerber", "The database unit is not above 0."));
}

std::vector<boardLayer> boardLayers(layoutDesign* design, errorreport* report, const QString& separator,
                                    const std::function<QString(QString)>& inFile) {
    const QBitArray used = layersIn(design->firstCell);
    std::vector<boardLayer> all;
    QSet<QString> taken;
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        if (!layers::num[n].enabled) {
            report->addItem(QCoreApplication::translate("boardLayers", "Disabled layer is not saved"),
                            severity::strongWarning, QString::number(n));
            continue;
        }
        // Cleaned after inFile, so that characters it brings in are replaced as well. With "_" as
        // separator, layers 3 "Top" and 7 "top" become "Top" and "top_7"; the loop goes on adding
        // until the name is free.
        QString name = boardFileName(inFile(layers::num[n].getName()));
        while (taken.contains(name.toLower())) name += separator + QString::number(n);
        taken.insert(name.toLower());  // some disks take both for one
        all.push_back({n, name});
    }
    return all;
}

QStringList replacedBySave(layoutDesign* design, const QStringList& files, const QByteArray& ownHead) {
    const QBitArray used = layersIn(design->firstCell);
    // A disabled layer in use would be missing from the new save. Then no file counts as replaced,
    // and the older ones aren't offered for removal.
    for (int n = 0; n < layers::count; ++n)
        if (used[n] && !layers::num[n].enabled) return {};
    QStringList own;
    // Only files that begin with ownHead are taken. One that is shorter or can't be opened is left
    // out.
    for (const QString& name : files)
        if (QFile file(name); file.open(QIODevice::ReadOnly) && file.read(ownHead.size()) == ownHead) own << name;
    return own;
}

void removeOutdated(const QStringList& replaced, const QStringList& files, errorreport* report) {
    // Removal comes first, so that reportOutdated runs on what is left on the disk.
    for (const QString& name : replaced) QFile::remove(name);
    reportOutdated(files, report);
}

// The walk hands out a placed box as a polygon. One that still stands upright is a box to these formats.
static void useShape(const elementIterator& shapes, elementList* original, const std::function<void(element*)>& use) {
    // Only shapes that began as a box are turned back; a drawn polygon stays one even if it is a
    // rectangle. Where convertToBox gives null, the polygon itself is used. The new box lives only
    // during the call of `use`, which must not keep the pointer.
    const std::unique_ptr<element> upright(original->thisElement->isBox() && shapes.currentElement->isPolygon()
                                               ? shapes.currentElement->convertToBox()
                                               : nullptr);
    use(upright ? upright.get() : shapes.currentElement);
}

bool eachBoardShape(layoutDesign* design, const std::function<void(element*)>& use) {
    bool isFlat = true;
    eachFlatShape(design, [&](elementIterator& shapes) {
        // One shape from a level other than 0 is enough to make the result true: the design has a
        // hierarchy that the flat output loses.
        isFlat = isFlat && !shapes.getLevel();
        useShape(shapes, shapes.getOriginal(), use);
    });
    return !isFlat;
}
