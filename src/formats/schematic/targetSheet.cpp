#include "formats/schematic/targetSheet.h"

#include "fileio/fileFailure.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"

#include <QFileInfo>

#include <utility>

QString freeSheetname(schematicDesign* design, const QString& name) {
    return design->existSheetname(name) ? design->freeName(name + '_') : name;
}

sheet* sheetForFile(schematicDesign* design, const QString& fileName) {
    sheet* target = design->currentSheet;
    if (target->firstElement) target = design->addSheet()->thisSheet.get();
    target->sheetName.clear();
    target->sheetName = freeSheetname(design, QFileInfo(fileName).baseName());
    design->setSheet(target);
    return target;
}

void takeOver(schematicDesign* design, sheet* target, sheet* read) {
    target->sheetName.clear();
    target->sheetName = freeSheetname(design, read->sheetName);
    std::swap(target->firstElement, read->firstElement);
    std::swap(target->subComponent, read->subComponent);
    std::swap(target->properties, read->properties);
    std::swap(target->storedNets, read->storedNets);
}

fileResult readSheets(const QString& title, const QString& fileName, const std::function<void(errorreport*)>& read) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + '"');
    fileResult result = fileResult::done;
    try {
        read(&report);
    } catch (const fileFailure& failure) {
        report.abort(failure.text);
        result = fileResult::failed;
    }
    report.showReport();
    return result;
}
