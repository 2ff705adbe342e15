#include "pending.h"

#include "layoutwindow/razive.h"

// clang-format off
bool razive::debug = false;
razive::razive(viewModeType mode) : viewMode(mode) { pending("razive"); }
razive::~razive() {}
void razive::spezialToolbar(int) { pending("razive::spezialToolbar"); }
QObject* razive::getReceiver(QString) { pending("razive::getReceiver"); return this; }
void razive::macroStart(QString, QString) { pending("razive::macroStart"); }
void razive::keyPressEvent(QKeyEvent*) { pending("razive::keyPressEvent"); }
void razive::keyReleaseEvent(QKeyEvent*) { pending("razive::keyReleaseEvent"); }
void razive::resizeEvent(QResizeEvent*) { pending("razive::resizeEvent"); }
void razive::closeEvent(QCloseEvent*) { pending("razive::closeEvent"); }
void razive::changeEvent(QEvent*) { pending("razive::changeEvent"); }
