#pragma once

#include <QString>

class schematicDesign;
class sheet;

// Readers fill the current sheet while it is empty, and add sheets otherwise. Each gets a name that no other one has:
// lookups go by name.
QString freeSheetname(schematicDesign* design, const QString& name);

// The sheet for a file that holds a single one. It is named after the file, and shown.
sheet* sheetForFile(schematicDesign* design, const QString& fileName);

// A sheet of the design becomes one that was read, and keeps its place among the others.
void takeOver(schematicDesign* design, sheet* target, sheet* read);
