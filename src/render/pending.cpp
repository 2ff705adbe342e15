/*
 * Hands a method's name to the global pending().
 */
#include "pending.h"

#include "render/paintPixmapThread.h"

void paintPixmapThread::paintSheet() { ::pending("paintPixmapThread::paintSheet"); }
