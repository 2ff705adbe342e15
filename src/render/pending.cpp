#include "pending.h"

#include "database/box.h"
#include "database/layerElement.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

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
