/*
 * Writes a design as a GDSII stream and does what belongs around it: texts made into polygons,
 * padding, and a checksum file. Both public entries lead to write(), which gives a gds object its
 * report, design, file and isMask before save() runs. save() writes the library header, then the
 * cells through cell::saveGDS(), then the end record, and on the way settles layers and cell
 * names. A bundle skips the steps meant for masks, such as changing texts or leaving out disabled
 * layers.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/workerThread.h"
#include "design/layoutDesign.h"
#include "design/undoSteps.h"
#include "fileio/cellOrder.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/saveDesign.h"
#include "fileio/savedDescriptions.h"
#include "fileio/loadProgress.h"
#include "formats/mask/gds.h"
#include "formats/mask/gdsRecord.h"
#include "formats/mask/savedLayer.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <cstdio>

// Whole GDSII files; what a cell and its elements write stands in gdsElements.cpp.

static void stamp(gds& g, QDate date, QTime time) {
    // A date that was never set is written as zeros.
    g.file->writeInt16(qint16(date.isValid() ? date.year() - 1900 : 0));
    // An invalid QTime gives -1 for its parts, hence the lower bound of 0; an invalid QDate
    // already gives 0 for month and day.
    for (int v :
         {date.month(), date.day(), std::max(time.hour(), 0), std::max(time.minute(), 0), std::max(time.second(), 0)})
        g.file->writeInt16(qint16(v));
}

static void stamps(gds& g, int record, QDate date1, QTime time1, QDate date2, QTime time2) {
    // 28 is the header of 4 bytes and two stamps of six words: 4 + 2 * 6 * 2.
    g.writeHeader(28, record, gdsii::int16);
    stamp(g, date1, time1);
    stamp(g, date2, time2);
}

void cell::saveGDS(gds* g) {
    if (setup::debug) std::printf("save cell %s\n", qPrintable(cellName));
    stamps(*g, gdsii::bgnstr, createdDate, createdTime, modifiedDate, modifiedTime);
    g->writeString(g->names.of(this), gdsii::strname);
    for (element* e : elements()) e->saveGDS(g);
    g->writeData(gdsii::endstr);
    saved = true;
}

void gds::save() {
    if (setup::debug) std::puts("write header");
    stored = loadProgress(design, "gds", QT_TRANSLATE_NOOP("gds", "%1 elements stored."));
    writeInt16(gdsii::header, 7);
    stamps(*this, gdsii::bgnlib, design->modificationDate, design->modificationTime, design->accessDate,
           design->accessTime);
    writeString(design->libname, gdsii::libname);
    // 20 covers the header and both reals that follow, 4 + 2 * 8. User units come first, then
    // database units.
    writeHeader(20, gdsii::units, gdsii::real8);
    write8ByteReal(design->userunits);
    write8ByteReal(design->databaseunits);
    fileLayerOf = design->fileLayerOf;
    if (!isMask)
        fileLayerOf.merge(layersApart(*design));
    else if (setup::gdsMapLayer)
        partLayers(design, setup::gdsAutoMapDatatypes, report);
    else
        tellUnmapped(design, "GDSII", report);
    // Names of the extra cells written beside the design's own. savedNames() gets them as taken,
    // since two structures in one library must not share a name.
    QSet<QString> taken;
    if (setup::gdsStoreLayerNames) {
        // This cell never joins the design: it is written at once and gone at the end of the
        // block, and just its name is kept.
        cell layerNames;
        layerNames.makeLayerCell();
        layerNames.saveGDS(this);
        taken.insert(layerNames.cellName);
    }
    // In a bundle the setting has no effect, and disabled layers are stored too.
    onlyEnabledLayers = isMask && setup::gdsOnlyStoreEnabledLayer;
    const std::unique_ptr<cell> descriptions = savedDescriptions(*design, descriptionFormat::gdsii, report);
    if (descriptions) taken.insert(descriptions->cellName);
    names = savedNames(design->firstCell, report, {}, taken);
    int cells = 0;
    for (cell* c : cellWalk(design->firstCell)) {
        c->saved = false;
        ++cells;
    }
    // The order has fewer entries than the walk when cells refer to each other in a circle. The
    // comparison below turns that into a failure, and the library then gets no end record.
    const std::vector<cell*> order = cellOrder(design->firstCell);
    if (descriptions) descriptions->saveGDS(this);
    for (cell* c : order) c->saveGDS(this);
    if (int(order.size()) < cells) throw fileFailure(tr("circular cell reference, saving not possible"));
    writeData(gdsii::endlib);
}

void gds::count() { stored.count(); }

// --- the file around the stream

// Others stay texts.
static bool hasTextsWithSize(layoutDesign* design) {
    // With a default width above 0 one text of any size is enough; otherwise a text needs a width
    // of its own.
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements())
            if (e->isText() && (e->getWidth() > 0 || setup::gdsTextToPolygonDefaultWidth > 0)) return true;
    return false;
}

// In the design as well, which can be undone.
static void textsToPolygons(layoutDesign* design) {
    // In a worker thread the lock must be held before the design changes. Elsewhere current()
    // gives null and none is asked for.
    if (workerThread* worker = workerThread::current()) worker->needChangeLock();
    // Has to come before the first change, so that Undo can bring the texts back.
    if (design->currentCell) design->steps->prepareForScript();
    for (cell* c : cellWalk(design->firstCell)) c->textToPolygon(setup::gdsTextToPolygonDefaultWidth);
}

static void pad(fileWrite& file) {
    // bytesFlushed doesn't count what still waits in the buffer, so that goes out first. With 3000
    // bytes the rest is 952 and 1096 zeros make it 4096. Unlike padFile() for texts, the zeros
    // pass through fileWrite like the records.
    file.clearBuffer();
    if (const int rest = int(file.bytesFlushed % 2048)) file.writeByteArray(QByteArray(2048 - rest, '\0'));
}

static void validate(const QString& fileName, fileWrite& file, errorreport& report) {
    if (setup::debug) std::printf("gds file hash: %s\n", qPrintable(file.getHash()));
    if (file.checkHash()) {
        report.addItem(gds::tr("validation ok"), severity::information, "");
    } else {
        report.addItem(gds::tr("file validation error"), severity::error, "");
    }
    // The form that sha1sum -c reads: hash, two blanks, name. The name has no path, so the check
    // works wherever both files lie together.
    const QByteArray line = (file.getHash() + "  " + QFileInfo(fileName).fileName() + "\n").toUtf8();
    // For "a.gds" this is "a.gds.sha1". saveWhole() gives a null string on success, anything else
    // is the reason shown in the report.
    const QString sum = fileName + ".sha1";
    // Nobody has been asked about a file at the end of a link.
    if (const QString reason = QFileInfo(sum).isSymLink() ? sum : saveWhole(sum, line); !reason.isNull())
        report.addItem(gds::tr("checksum not stored"), severity::error, reason);
}

static fileResult write(const QString& fileName, layoutDesign* design, bool isMask) {
    errorreport report;
    report.setTitle(gds::tr("Save of GDS-File") + " \"" + fileName + "\"");
    // Asked before the conversion, since afterwards the texts to be found are gone; the answer is
    // needed again after saving.
    const bool hasTexts = setup::gdsTextToPolygon && hasTextsWithSize(design);
    if (hasTexts && isMask) {
        textsToPolygons(design);
        addNotice(&report, gds::tr("Texts have become polygons, also in the open design. Undo brings them back."));
    }
    if (hasTexts && !isMask) report.addItem(gds::tr("Texts stay texts in a bundle."), severity::warning);
    if (setup::debug) std::puts("try open file for output");
    gds writer;
    fileWrite file(fileName);
    writer.report = &report;
    writer.design = design;
    writer.file = &file;
    writer.isMask = isMask;
    // Must be switched on before the first byte is written, or the hash would miss the beginning.
    if (setup::gdsValidate) file.doHash();
    const fileResult result = saveDesign(&report, fileName, &file, [&] {
        writer.save();
        if (setup::gdsPad2048) pad(file);
    });
    // The conversion has changed the open design although no file was stored, so the design must
    // count as modified.
    if (result == fileResult::failed && hasTexts && isMask) design->setModifyChanged();
    if (result != fileResult::failed && setup::gdsValidate) validate(fileName, file, report);
    report.showReport();
    return result;
}

fileResult gds::save(QString fileName, layoutDesign* design) {
    return write(fileName, design, !filegeneral::isOfBundle(fileName));
}

fileResult gds::saveForBundle(QString fileName, layoutDesign* design) { return write(fileName, design, false); }
