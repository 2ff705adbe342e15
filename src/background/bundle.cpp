/*
 * Saves the pictures of a design as PNG files beside the bundle and returns the macro text that
 * adds and places them again. Files are numbered by place in the list, and one that already has
 * the picture's present pixels isn't written again. The list is copied under the lock but the
 * files are written without it, so storedIn is set afterwards on the live picture.
 */
#include "background/backgroundModule.h"
#include "drawing/drawingField.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/saveWhole.h"

#include <QFileInfo>

// Pictures in a design bundle: files beside it, and the statements that place them.

static QString statements(const backgroundPicture& p, const QString& fileName) {
    const auto number = [](double value) { return QString::number(value, 'f', 6); };
    const auto call = [](const QString& member, const QString& values) {
        return "razive->backgroundTool->" + member + "(bgNum" + values + ");\n";
    };
    // The offset is stated after shear, rotation and scale, because those move the picture around
    // its anchor.
    QString text = "bgNum=layout->backgroundTool->addBackground(" + macroLiteral(QFileInfo(fileName).fileName()) +
                   ");\n" + call("backgroundShear", "," + number(p.shearX) + "," + number(p.shearY)) +
                   call("backgroundRotate", "," + number(p.rotation)) +
                   call("backgroundScale", "," + number(p.scaleX) + "," + number(p.scaleY)) +
                   call("backgroundOffset", "," + number(p.offsetX) + "," + number(p.offsetY));
    if (p.visibleCell == backgroundPicture::nowhere)
        text += call("hide", "");
    else if (p.visibleCell.isEmpty())
        text += call("show", "");
    else
        text += call("showCell", "," + macroLiteral(p.visibleCell));
    return text + call("backgroundName", "," + macroLiteral(p.name));
}

static QString fileOf(const QString& bundle, qsizetype number) {
    const QString suffix = ".bundle.razive";
    // "chip.bundle.razive" with number 0 gives "chip.background1.png"; a name without the suffix
    // is kept whole.
    const QString base = bundle.endsWith(suffix, Qt::CaseInsensitive) ? bundle.chopped(suffix.size()) : bundle;
    return base + ".background" + QString::number(number + 1) + ".png";
}

// A photograph takes seconds each time.
bool backgroundModule::isStored(const backgroundPicture& picture, const QString& file) const {
    return picture.storedIn == QFileInfo(file).absoluteFilePath() && QFileInfo::exists(file) &&
           !drawing->files.changedElsewhere(file);
}

QStringList backgroundModule::bundleFiles(const QString& fileName) {
    const QMutexLocker lock(&mutex);
    QStringList files;
    // Removed pictures still count, so the third entry has the file number 3 even when the second
    // is gone.
    for (qsizetype i = 0; i < pictures.size(); i++)
        if (const QString file = fileOf(fileName, i); pictures[i].type != noBackground && !isStored(pictures[i], file))
            files << file;
    return files;
}

QList<backgroundModule::placedFile> backgroundModule::placedFiles() {
    const QMutexLocker lock(&mutex);
    QList<placedFile> files;
    for (const backgroundPicture& p : pictures)
        if (p.type != noBackground) files.emplace_back(p.fileName, p);
    return files;
}

// Sets *written to false when a file fails and otherwise leaves it alone, so the caller must set
// it to true first. The remaining pictures are still saved after a failure.
QString backgroundModule::saveBundle(const QString& fileName, bool* written) {
    QList<backgroundPicture> all;
    followNames();
    {
        const QMutexLocker lock(&mutex);
        all = pictures;
    }
    if (all.isEmpty()) return {};
    QString text = "//restoring background images\nint bgNum;\n";
    for (int i = 0; i < all.size(); i++) {
        if (all[i].type == noBackground) continue;
        const QString file = fileOf(fileName, i);
        text += statements(all[i], file);
        if (all[i].image.isNull() || isStored(all[i], file)) continue;
        const QString reason = saveWhole(file, all[i].image, "PNG");
        if (reason.isNull()) {
            drawing->files.remember(file);
            // The picture may have got other pixels while the file was being written. Its
            // cacheKey() differs then, and storedIn must not say that the file has them.
            with(i, [&](backgroundPicture& p) {
                if (p.image.cacheKey() == all[i].image.cacheKey()) p.storedIn = QFileInfo(file).absoluteFilePath();
            });
            continue;
        }
        *written = false;
        errorreport report;
        report.setTitle(tr("Save of Background Images"));
        report.abort(tr("File %1 can not be written.").arg(file) + ' ' + reason);
        report.showReport();
    }
    return text;
}
