#include "drawing/drawingField.h"

// Lets other objects and threads have the canvas speak, through a connection.

void drawingField::showMessage(QString s) { emit message(s); }
void drawingField::showReport(QString s, int rang) { emit report(s, rang); }
void drawingField::emitSelectChange(elementCount c) { emit selectChange(c); }
