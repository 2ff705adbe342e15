#include "pending.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "database/layerElement.h"
#include "database/path.h"
#include "database/pointShape.h"
#include "database/polygon.h"
#include "database/txt.h"

// clang-format off
void element::paintHighlightedBackground(QPainter*, strans) { pending("element::paintHighlightedBackground"); }
bool box::showProperties(elementList*, drawingField*, bool) { pending("box::showProperties"); return false; }
void box::paintHighlighted(QPainter*, strans) { pending("box::paintHighlighted"); }
void box::paintHighlighted(QPainter*, strans, QPoint) { pending("box::paintHighlighted"); }
void box::paintSize(QPainter*, strans, double, QString) { pending("box::paintSize"); }
void box::paintDistance(QPainter*, strans, double, element*, QString) { pending("box::paintDistance"); }
bool path::showProperties(elementList*, drawingField*, bool) { pending("path::showProperties"); return false; }
void path::paintHighlighted(QPainter*, strans) { pending("path::paintHighlighted"); }
void path::paintHighlighted(QPainter*, strans, QPoint) { pending("path::paintHighlighted"); }
void path::paintSize(QPainter*, strans, double, QString) { pending("path::paintSize"); }
void path::paintDistance(QPainter*, strans, double, element*, QString) { pending("path::paintDistance"); }
bool polygon::showProperties(elementList*, drawingField*, bool) { pending("polygon::showProperties"); return false; }
void polygon::paintHighlighted(QPainter*, strans) { pending("polygon::paintHighlighted"); }
void polygon::paintHighlighted(QPainter*, strans, QPoint) { pending("polygon::paintHighlighted"); }
void polygon::paintSize(QPainter*, strans, double, QString) { pending("polygon::paintSize"); }
void polygon::paintDistance(QPainter*, strans, double, element*, QString) { pending("polygon::paintDistance"); }
elementList* txt::convertText() { pending("txt::convertText"); return nullptr; }
bool txt::showProperties(elementList*, drawingField*, bool) { pending("txt::showProperties"); return false; }
void txt::paintHighlighted(QPainter*, strans) { pending("txt::paintHighlighted"); }
void txt::paintHighlighted(QPainter*, strans, QPoint) { pending("txt::paintHighlighted"); }
bool cellref::showProperties(elementList*, drawingField*, bool) { pending("cellref::showProperties"); return false; }
bool cellrefArray::showProperties(elementList*, drawingField*, bool) { pending("cellrefArray::showProperties"); return false; }
void cell::buildConnect() { pending("cell::buildConnect"); }
