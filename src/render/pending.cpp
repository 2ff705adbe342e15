#include "pending.h"

#include "database/box.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/layerElement.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "render/paintPixmapThread.h"

// clang-format off
void layerElement::paintNode(int, raziveImagePainter*) { pending("layerElement::paintNode"); }
void box::paint(raziveImagePainter*) { pending("box::paint"); }
void box::paintSelect(raziveImagePainter*) { pending("box::paintSelect"); }
void box::paintSelected(raziveImagePainter*) { pending("box::paintSelected"); }
void path::paint(raziveImagePainter*) { pending("path::paint"); }
void path::paintSelect(raziveImagePainter*) { pending("path::paintSelect"); }
void path::paintSelected(raziveImagePainter*) { pending("path::paintSelected"); }
void polygon::paint(raziveImagePainter*) { pending("polygon::paint"); }
void polygon::paintSelect(raziveImagePainter*) { pending("polygon::paintSelect"); }
void polygon::paintSelected(raziveImagePainter*) { pending("polygon::paintSelected"); }
void txt::paint(raziveImagePainter*) { pending("txt::paint"); }
void txt::paintSelect(raziveImagePainter*) { pending("txt::paintSelect"); }
void txt::paintSelected(raziveImagePainter*) { pending("txt::paintSelected"); }
void cellref::paint(raziveImagePainter*) { pending("cellref::paint"); }
void cellref::paintSelect(raziveImagePainter*) { pending("cellref::paintSelect"); }
void cellref::paintSelected(raziveImagePainter*) { pending("cellref::paintSelected"); }
void cellref::paintNode(int, raziveImagePainter*) { pending("cellref::paintNode"); }
void cellref::paintDevice(QString, raziveImagePainter*) { pending("cellref::paintDevice"); }
void cellref::paintDeviceNode(QString, int, raziveImagePainter*) { pending("cellref::paintDeviceNode"); }
void cellref::paintCellname(QString, raziveImagePainter*) { pending("cellref::paintCellname"); }
void cellref::paintHighlighted(QPainter*, strans) { pending("cellref::paintHighlighted"); }
void cellref::paintHighlighted(QPainter*, strans, QPoint) { pending("cellref::paintHighlighted"); }
void cellrefArray::paint(raziveImagePainter*) { pending("cellrefArray::paint"); }
void cellrefArray::paintSelect(raziveImagePainter*) { pending("cellrefArray::paintSelect"); }
void cellrefArray::paintSelected(raziveImagePainter*) { pending("cellrefArray::paintSelected"); }
void cellrefArray::paintSurroundView(raziveImagePainter*, int, int) { pending("cellrefArray::paintSurroundView"); }
void cellrefArray::paintHighlighted(QPainter*, strans) { pending("cellrefArray::paintHighlighted"); }
void cellrefArray::paintHighlighted(QPainter*, strans, QPoint) { pending("cellrefArray::paintHighlighted"); }
void paintPixmapThread::paintSheet() { ::pending("paintPixmapThread::paintSheet"); }
