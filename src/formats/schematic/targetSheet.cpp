#include "formats/schematic/targetSheet.h"

#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <QFileInfo>

QString freeSheetname(schematicDesign* design, const QString& name) {
    QString free = name;
    for (int i = 1; design->existSheetname(free); i++) free = name + '_' + QString::number(i);
    return free;
}

sheet* sheetForFile(schematicDesign* design, const QString& fileName) {
    sheet* target = design->currentSheet;
    if (target->firstElement) target = design->addSheet()->thisSheet.get();
    target->sheetName.clear();
    target->sheetName = freeSheetname(design, QFileInfo(fileName).baseName());
    design->setSheet(target);
    return target;
}
