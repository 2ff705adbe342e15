/*
 * Builds the filters of the layout dialogs from the table of formats, runs the dialogs and gives a
 * typed name the ending of the selected filter. Opening and picture export go through
 * chosenFiles(), which fetches and stores the remembered folder; saving hands lastPath to
 * runToSave() directly. While the save dialog is open, withWholeEnding() corrects the name field
 * at each change of filter. Once a name is chosen, completeName() adds the ending that it still
 * lacks.
 */
#include "dialogs/files/fileChoice.h"
#include "dialogs/files/iconProvider.h"
#include "fileio/fileFormat.h"
#include "fileio/filedialog.h"

#include <QFileDialog>
#include <QFileInfo>
#include <QImageReader>
#include <QImageWriter>
#include <QLineEdit>

#include <map>

// Asks the user for files of the layout side.

// --- Filters of the dialogs ---

// The filters of the fixed formats in the order of a dialog.
static QStringList filters(int fileFormat::*place) {
    // The map sorts by place, and 0 means that the format isn't offered. Places must differ within
    // one dialog, because a later format would overwrite an earlier one at the same place.
    std::map<int, QString> ordered;
    for (const fileFormat& format : fileFormat::all())
        if (format.*place) ordered[format.*place] = format.filter;
    QStringList list;
    for (const auto& [at, filter] : ordered) list << filter;
    return list;
}

// Everything that can be opened, macros and pictures included.
static QString supportedFormats() {
    QStringList patterns;
    // An extension that begins with '/' is a fixed file name inside a folder, so the part behind
    // its last '/' is the pattern. Others become "*." and the extension.
    for (const fileFormat& format : fileFormat::all())
        if (format.load)
            for (const QString& extension : QString(format.extensions).split(' ', Qt::SkipEmptyParts))
                patterns << (extension.startsWith('/') ? extension.section('/', -1) : "*." + extension);
    patterns << "*.razive";
    for (const QByteArray& format : QImageReader::supportedImageFormats())
        patterns << "*." + QString(format).toLower() << "*." + QString(format).toUpper();
    // Picture formats may repeat the extensions of the table, and a format without letters is the
    // same in both cases.
    patterns.removeDuplicates();
    return filedialog::tr("supported Formats") + "(" + patterns.join(' ') + ")";
}

static QString allFiles() { return filedialog::tr("All Files") + " (*)"; }

void filedialog::setPixelFilter() {
    pixelFilter.clear();
    // Names listed here from the start get no picture filter. The list also drops a format that Qt
    // reports in both small and capital letters.
    QStringList known{"SVG", "EPS"};
    for (const QByteArray& format : QImageWriter::supportedImageFormats()) {
        const QString name = QString(format).toUpper();
        if (known.contains(name)) continue;
        known << name;
        pixelFilter << QString("%1 (*.%2 *.%1)").arg(name, name.toLower());
    }
}

// --- Dialogs ---

// Runs the dialog from the remembered folder and remembers where the user went.
static QStringList chosenFiles(QFileDialog& dialog, const QString& proposed = QString()) {
    // After a cancelled dialog the folder comes back unchanged, so storing it again does no harm.
    QString folder = filedialog::getLastPath();
    const QStringList files = fileChoice::run(dialog, &folder, proposed);
    filedialog::setLastPath(folder);
    return files;
}

QString filedialog::getOpenFileName() {
    iconProvider icons;
    QFileDialog dialog;
    dialog.setOption(QFileDialog::DontUseNativeDialog);  // a native one ignores icons and side bar
    dialog.setIconProvider(&icons);
    dialog.setAcceptMode(QFileDialog::AcceptOpen);
    dialog.setWindowTitle(tr("Open"));
    dialog.setModal(true);
    dialog.setNameFilters(QStringList{supportedFormats()} + filters(&fileFormat::openPlace) + QStringList{allFiles()});
    dialog.setSidebarUrls(fileChoice::sidebar());
    dialog.setFileMode(QFileDialog::ExistingFile);
    return chosenFiles(dialog).value(0);
}

// Whether a name tells in which format it is written. Of endings that many names have, as "a.v1m" or "a.g2", only the
// usual ones do.
static bool tellsFormat(const QString& name) {
    // The name is looked up as typed first, then in small letters and without ".gz". A format that
    // can't be saved doesn't count.
    const QString typed = filedialog::extension(name);
    QString ending = typed.toLower();
    if (ending.endsWith(".gz")) ending.chop(3);
    const fileFormat* format = fileFormat::named(typed);
    if (!format) format = fileFormat::named(ending);
    if (!format || !format->save) return false;
    // Where a format lists its typed endings, one of these must match exactly. Otherwise the
    // ending, with its point put back, must close with the format's suffix.
    return format->typed ? QString(format->typed).split(' ').contains(ending) : ('.' + ending).endsWith(format->suffix);
}

static const fileFormat* formatToSave(const QString& filter) {
    for (const fileFormat& format : fileFormat::all())
        if (format.savePlace && filter == format.filter) return &format;
    return nullptr;
}

// Of "chip.gds", Qt makes "chip.razive" for a bundle, and "chip.bundle.gds" when the user changes his mind.
static QString withWholeEnding(const QString& name, const QString& filter) {
    const fileFormat* format = formatToSave(filter);
    const qsizetype dot = name.lastIndexOf('.');
    // Leaves names without an ending alone: in "lib.v2/chip" the point belongs to the folder, and
    // in ".chip" it begins the name. A filter that is neither a format nor a picture changes
    // nothing, either.
    if (dot <= name.lastIndexOf('/') + 1 || (!format && !filedialog::pixelFilter.contains(filter))) return name;
    QString stem = name.left(dot);
    // The stem may still carry the first half of a double ending. For "chip.bundle.gds" it is
    // "chip.bundle", which is cut to "chip" if adding ".razive" makes it tell a format.
    if (tellsFormat(stem) || tellsFormat(stem + ".razive")) stem.truncate(stem.lastIndexOf('.'));
    if (!format) return stem + name.mid(dot);
    // A suffix that begins with '/' is a file inside the folder. The field shows the folder only,
    // and completeName() appends the rest later.
    return *format->suffix == '/' ? stem : stem + format->suffix;
}

QString filedialog::getSaveFileName(QString fileName) {
    iconProvider icons;
    QFileDialog dialog;
    dialog.setOption(QFileDialog::DontUseNativeDialog);
    dialog.setIconProvider(&icons);
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    dialog.setWindowTitle(tr("Save"));
    dialog.setModal(true);
    // withWholeEnding() and completeName() recognize picture filters by this list, so it must be
    // filled before the dialog runs.
    if (pixelFilter.isEmpty()) setPixelFilter();
    dialog.setNameFilters(filters(&fileFormat::savePlace) + pixelFilter + QStringList{allFiles()});
    dialog.setFileMode(QFileDialog::AnyFile);
    // The next revision of a bundle is one, too.
    const bool isBundle = getFileType(fileName) == "bundle.razive";
    const QString first = isBundle ? raziveBundleFilter : gdsFilter;
    dialog.selectNameFilter(first);

    // This is the object name of the field in Qt's own dialog. Where it isn't found, the name is
    // still completed after the choice.
    if (auto* name = dialog.findChild<QLineEdit*>("fileNameEdit"))
        connect(&dialog, &QFileDialog::filterSelected, name,
                [name](const QString& filter) { name->setText(withWholeEnding(name->text(), filter)); });

    return fileChoice::runToSave(dialog, &lastPath, fileName, [&](const QString& chosen) {
        const QString filter = dialog.selectedNameFilter();
        const bool isUntouched = filter == first;
        // While the first filter is selected, a typed ending that tells a format wins. A filter
        // that the user picked wins over the typed ending.
        return isUntouched && tellsFormat(chosen) ? chosen : completeName(chosen, filter);
    });
}

// ".png" for "PNG (*.png *.PNG)". Three letters do for most pictures ("tif"), where they name one.
static QString pictureSuffix(const QString& filter) {
    const QString format = filter.section(' ', 0, 0).toLower();
    // These are matched before the cut to three letters, which would make "jpe" of "jpeg".
    for (const char* whole : {"jpeg", "rgba", "epfs", "epfi"})
        if (format.startsWith(whole)) return QString(".") + whole;
    const QString shortName = format.left(3);
    return "." + (filedialog::pixelExtension(shortName) ? shortName : format);
}

// Also in other letters, as "a.Oas", when a save there writes this format.
static bool isNamed(const QString& fileName, const fileFormat& format) {
    // A format whose first extension begins with '/' is recognized by the end of the path, as
    // there the file's name counts and not its ending.
    if (format.hasExtension(*format.extensions == '/' ? fileName.right(14) : filedialog::extension(fileName)))
        return true;
    return format.hasExtension(filedialog::extension(fileName.toLower())) && fileFormat::of(fileName) == &format;
}

QString filedialog::completeName(const QString& fileName, const QString& filter) {
    // An ending that doesn't fit is kept and the right one added: "chip.gds" becomes
    // "chip.gds.png" under the PNG filter. The table must have an entry "pixel", since the result
    // of find() is used at once.
    if (pixelFilter.contains(filter))
        return isNamed(fileName, *fileFormat::find("pixel")) ? fileName : fileName + pictureSuffix(filter);
    if (const fileFormat* format = formatToSave(filter))
        return isNamed(fileName, *format) ? fileName : fileName + format->suffix;
    // Under "All Files" any ending is accepted, and only a name without one gets ".gds".
    return extension(fileName).isEmpty() ? fileName + ".gds" : fileName;
}

QByteArray filedialog::imageFormat(const QString& fileName) {
    const QByteArray ending = QFileInfo(fileName).suffix().toLower().toLatin1();
    // An ending that Qt can't write gives "png"; noPicture() detects such endings by this
    // difference.
    return QImageWriter::supportedImageFormats().contains(ending) ? ending : QByteArray("png");
}

QString filedialog::noPicture(const QString& fileName) {
    const QString ending = QFileInfo(fileName).suffix().toLower();
    // Digits behind a point are taken for part of the name: the ending here is "5v", which is not
    // refused.
    const bool isNumber = ending.isEmpty() || ending.front().isDigit();  // "amp 1.5V"
    const bool isPicture = isNumber || imageFormat(fileName) == ending.toLatin1();
    return isPicture ? QString() : tr("This is no picture format: %1").arg(ending);
}

QString filedialog::getImageFileName(QString title, QString otherFilter) {
    QStringList pictures;
    for (const QByteArray& format : QImageWriter::supportedImageFormats()) {
        const QString name(format), entry = QString("%1 (*.%2 *.%3)").arg(name, name.toLower(), name.toUpper());
        if (name == "png")
            pictures.prepend(entry);
        else
            pictures.append(entry);
    }
    // The first entry is the one selected at the start: the other filter if there is one, else PNG
    // where Qt can write it.
    if (!otherFilter.isEmpty()) pictures.prepend(otherFilter);
    QFileDialog dialog;
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    dialog.setWindowTitle(title);
    dialog.setNameFilters(pictures);
    const auto endAs = [&](const QString& filter) { dialog.setDefaultSuffix(filter.section(' ', 0, 0).toLower()); };
    connect(&dialog, &QFileDialog::filterSelected, endAs);
    // The filter selected at the start sends no signal, so its suffix is set by hand.
    endAs(pictures.value(0));
    const QString chosen = chosenFiles(dialog).value(0);
    // Any point in the name counts as an ending, so "amp 1.5V" stays as it is while "amp" becomes
    // "amp.png" under the PNG filter.
    return chosen.isEmpty() || QFileInfo(chosen).fileName().contains('.') ? chosen
                                                                          : chosen + '.' + dialog.defaultSuffix();
}
