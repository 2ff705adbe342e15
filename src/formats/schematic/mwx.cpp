/*
 * Reads and writes schematics as tagged text. Opening cuts the text into sheet blocks, lets a new
 * sheet read each body, and binds the blocks once all sheets are there; a file without its end
 * still gives its sheets, but only a partial result. Saving collects all sheets in one string and
 * stores that before it touches any library.
 */
#include "formats/schematic/mwx.h"

#include "components/component.h"
#include "components/components.h"
#include "fileio/fileFailure.h"
#include "fileio/loadFile.h"
#include "fileio/textValues.h"
#include "formats/schematic/sheetOrder.h"
#include "formats/schematic/targetSheet.h"
#include "openaccess/oaAPI.h"
#include "schematic/sElement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"

#include <QRegularExpression>
#include <QTextStream>

namespace {

struct block {
    QString header, body;
};

// The blocks of a tag in a text. One without its end tag ends in front of the next one.
QList<block> blocksOf(const QString& text, const QString& tag) {
    const QString opening = '<' + tag, closing = "</" + tag + '>';
    QList<block> blocks;
    for (qsizetype start = text.indexOf(opening); start >= 0;) {
        const qsizetype close = text.indexOf(u'>', start), next = close < 0 ? -1 : text.indexOf(opening, close);
        if (close < 0) break;
        const qsizetype from = start + opening.size();
        const QString body = text.mid(close + 1, next < 0 ? -1 : next - close - 1);
        blocks.append({text.mid(from, close - from).trimmed(), body.left(body.indexOf(closing))});
        start = next;
    }
    return blocks;
}

// Whether each schematic that begins has its end, also a first one that was cut early. Texts may name the same tags,
// but those don't stand around sheets.
bool hasEnds(const QString& text) {
    // The bare ^ matches once at the start, even in an empty text, and stands for the first
    // schematic. A file cut inside its first sheet so has one beginning and no end.
    static const QRegularExpression begin("^|<MaskwerkSchematic[^<>]*>\\s*<Sheet"),
        end("</Sheet>\\s*</MaskwerkSchematic>");
    return text.count(end) >= text.count(begin);
}

}  // namespace

fileResult mwx::open(schematicDesign* design, const QString& fileName) {
    bool isWhole = false;
    const fileResult result = loadFile(tr("Open of MWX-File"), fileName, [&](errorreport* report) {
        const QByteArray bytes = contentOf(fileName, tr("Can not open File."));
        refuseUnmerged(bytes);
        const QString content = QString::fromUtf8(bytes);
        // The texts of a block may hold the outer tag, too: sheets count wherever that ends.
        const qsizetype start = content.indexOf("<MaskwerkSchematic");
        // Without the outer tag the text is empty, no sheets are found, and the exception below
        // comes before the design is changed.
        const QString text = start < 0 ? QString() : content.mid(start);
        isWhole = hasEnds(text);
        const QList<block> sheets = blocksOf(text, "Sheet");
        if (sheets.isEmpty()) throw fileFailure(tr("There is no schematic in the file."));
        sheet* last = nullptr;
        for (const block& b : sheets) {
            last = last ? design->addSheet()->thisSheet.get() : design->blankSheet();
            last->sheetName = freeSheetname(design, sElement::getSigns(b.header, sheet::nameSigns));
            last->read(b.body);
        }
        design->bindBlocks();
        design->setSheet(last);
        if (!isWhole) report->addItem(tr("The end of the file is missing."), severity::error);
    });
    // Only a success is lowered to partial; other results pass unchanged.
    return result == fileResult::done && !isWhole ? fileResult::partly : result;
}

// The user may have moved a block to a library, which others read.
static void storeBlocks(const schematicDesign* design, errorreport* report) {
    for (const sheetList* node = design->firstSheet; node; node = node->nextSheet) {
        component* const c = node->thisSheet->subComponent;
        const QString library = c ? c->getLibrary() : components::internalLibrary;
        // A sheet without a component counts as internal above and is skipped here, as are
        // components without newer changes.
        if (library == components::internalLibrary || library == components::deletedLibrary || !c->origin.isNewer)
            continue;
        if (QString failure = mwx::tr("Can not open File."); !c->saveToLib(&failure)) {
            report->addItem(failure, severity::error, library);
            // The mark isNewer stays set, so the next save tries this library again.
            continue;
        }
        if (components::isOpenAccess(library)) oaAPI::writeSymbol(c);
        c->remember();
        const QWriteLocker change(&component::lock);
        c->origin.isNewer = false;
    }
}

fileResult mwx::save(schematicDesign* design, const QString& fileName) {
    errorreport report;
    report.setTitle(tr("Save of MWX-File") + " \"" + fileName + "\"");
    QString text;
    QTextStream stream(&text);
    stream << "<MaskwerkSchematic>\n";
    for (sheet* s : sheetsInOrder(design, &report)) s->saveMWX(&stream);
    stream << "</MaskwerkSchematic>\n";
    stream.flush();

    const QString reason = saveWhole(fileName, text.toUtf8());
    // Libraries follow only once the file is stored. Their failures are reported, but the result
    // remains done.
    if (reason.isNull())
        storeBlocks(design, &report);
    else
        report.abort(reason);
    report.showReport();
    return reason.isNull() ? fileResult::done : fileResult::failed;
}
