/*
 * Handlers of tool3dButton that pass their own names to pending; event also returns false, which
 * tells Qt that it wasn't recognised.
 */
#include "pending.h"

#include "app/widgets/tool3dButton.h"

// clang-format off
void tool3dButton::enterEvent(QEnterEvent*) { ::pending("tool3dButton::enterEvent"); }
bool tool3dButton::event(QEvent*) { ::pending("tool3dButton::event"); return false; }
void tool3dButton::mouseMoveEvent(QMouseEvent*) { ::pending("tool3dButton::mouseMoveEvent"); }
void tool3dButton::mousePressEvent(QMouseEvent*) { ::pending("tool3dButton::mousePressEvent"); }
