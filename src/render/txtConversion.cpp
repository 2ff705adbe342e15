/*
 * Gives text elements access to one shared renderer, for conversion into polygons and for
 * measuring. A renderer changes its caches even when it only measures, so each use of the shared
 * one here holds renderMutex.
 */
#include "database/elementList.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "geometry/strans.h"
#include "render/dots.h"
#include "render/textRender.h"

#include <mutex>

textRender txt::render;
static std::mutex renderMutex;

elementList* txt::convertText() {
    if (width <= 0) return nullptr;
    QList<pointArray> outlines;
    {
        const std::lock_guard turn(renderMutex);
        outlines = render.renderText(name, width, presentation, pos, trans);
    }
    elementList* chain = nullptr;
    // The lock is already released here. Each element is put in front, so the chain runs from the
    // last outline to the first; without outlines it is null.
    for (const pointArray& outline : outlines) chain = new elementList(takeOver(new polygon(outline, layerNum)), chain);
    return chain;
}

// Takes no lock: the caller answers for the renderer it passes. The result is the length per unit
// of text size, so 250 at size 100 gives 2.5.
double writtenLength(const txt* t, textRender* letters) {
    constexpr int size = 100;
    return letters->textLength(t->name, size, strans(), strans()).x() / double(size);
}

double writtenLength(const txt* t) {
    const std::lock_guard turn(renderMutex);
    return writtenLength(t, &txt::render);
}

QList<QPointF> letterCorners(const txt* t, double size, int presentation) {
    const std::lock_guard turn(renderMutex);
    return txt::render.letterCorners(t->name, size, presentation);
}

QRect bitmapFrame(const txt* t, int size, const strans& trans, const strans& view) {
    const std::lock_guard turn(renderMutex);
    return txt::render.bitmapFrame(t->name, size, trans, view);
}
