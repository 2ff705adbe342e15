#include "pending.h"

#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"

// clang-format off
schematic::schematic() { pending("schematic"); }
schematic::~schematic() {}
schematicDisplay::~schematicDisplay() {}
void schematic::spezialToolbar(int) { pending("schematic::spezialToolbar"); }
QObject* schematic::getReceiver(QString) { pending("schematic::getReceiver"); return nullptr; }
void schematic::macroStart(QString, QString) { pending("schematic::macroStart"); }
void schematic::keyPressEvent(QKeyEvent*) { pending("schematic::keyPressEvent"); }
void schematic::keyReleaseEvent(QKeyEvent*) { pending("schematic::keyReleaseEvent"); }
void schematic::closeEvent(QCloseEvent*) { pending("schematic::closeEvent"); }
bool schematicDisplay::event(QEvent*) { pending("schematicDisplay::event"); return false; }
bool schematicDisplay::eventFilter(QObject*, QEvent*) { pending("schematicDisplay::eventFilter"); return false; }
void schematicDisplay::mousePressEvent(QMouseEvent*) { pending("schematicDisplay::mousePressEvent"); }
void schematicDisplay::mouseReleaseEvent(QMouseEvent*) { pending("schematicDisplay::mouseReleaseEvent"); }
void schematicDisplay::mouseMoveEvent(QMouseEvent*) { pending("schematicDisplay::mouseMoveEvent"); }
void schematicDisplay::wheelEvent(QWheelEvent*) { pending("schematicDisplay::wheelEvent"); }
void schematicDisplay::enterEvent(QEnterEvent*) { pending("schematicDisplay::enterEvent"); }
void schematicDisplay::leaveEvent(QEvent*) { pending("schematicDisplay::leaveEvent"); }
void schematicDisplay::paintEvent(QPaintEvent*) { pending("schematicDisplay::paintEvent"); }
void schematicDisplay::resizeEvent(QResizeEvent*) { pending("schematicDisplay::resizeEvent"); }
