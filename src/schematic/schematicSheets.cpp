#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

sheetList* schematicDesign::addSheet() {
    sheetList** end = &firstSheet;
    while (*end) end = &(*end)->nextSheet;
    return *end = new sheetList;
}

static sheet* named(const sheetList* first, const QString& name) {
    for (const sheetList* node = first; node; node = node->nextSheet)
        if (node->thisSheet->sheetName == name) return node->thisSheet.get();
    return nullptr;
}

bool schematicDesign::existSheetname(QString name) { return named(firstSheet, name); }

QString schematicDesign::freeName(const QString& stem) {
    int n = 1;
    while (existSheetname(stem + QString::number(n))) n++;
    return stem + QString::number(n);
}

void schematicDesign::setSheet(QString name) {
    if (sheet* s = named(firstSheet, name)) return setSheet(s);
    resetUndo();
    reset();
}

void schematicDesign::setSheet(sheet* s) {
    resetUndo();
    reset();
    currentSheet = s;
    sheetShown();
}

void schematicDesign::deleteSheet(sheet* s) {
    sheetList** link = &firstSheet;
    while (*link && (*link)->thisSheet.get() != s) link = &(*link)->nextSheet;
    sheetList* node = *link;
    if (!node) return;
    *link = node->nextSheet;
    if (!firstSheet) addSheet();
    if (s == currentSheet) setSheet(firstSheet->thisSheet.get());
    delete node;
    setModifyChanged();
}

void schematicDesign::deleteCurrentSheet() { deleteSheet(currentSheet); }

void schematicDesign::deleteAllSheet() {
    resetUndo();
    reset();
    currentSheet = nullptr;
    while (sheetList* node = firstSheet) {
        firstSheet = node->nextSheet;
        delete node;
    }
    setModifyChanged();
}
