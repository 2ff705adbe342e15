#include "pending.h"

#include "components/component.h"
#include "components/components.h"
#include "geometry/strans.h"

// clang-format off
void components::addLib(QString) { pending("components::addLib"); }
void components::changeLibs() { pending("components::changeLibs"); }
QString components::addLib() { pending("components::addLib"); return {}; }
component* components::findComponent(QString, QString) { pending("components::findComponent"); return nullptr; }
component::component(QString, QString, QString) { pending("component::component"); }
void component::setName(QString) { pending("component::setName"); }
void component::setLibrary(QString) { pending("component::setLibrary"); }
void component::setNameLibrary(QString, QString) { pending("component::setNameLibrary"); }
void component::setSymbol(sheet*) { pending("component::setSymbol"); }
void component::paint(raziveImagePainter*) { pending("component::paint"); }
void component::paintHighlighted(QPainter*, strans) { pending("component::paintHighlighted"); }
QRect component::getSymbolSize() { pending("component::getSymbolSize"); return {}; }
QStringList component::getPortnames() { pending("component::getPortnames"); return {}; }
QString component::writeComponent() { pending("component::writeComponent"); return {}; }
QString component::writeParameter() { pending("component::writeParameter"); return {}; }
void component::readComponent(QString) { pending("component::readComponent"); }
void component::readParameter(QString, bool) { pending("component::readParameter"); }
QString component::getLibraryPath() { pending("component::getLibraryPath"); return {}; }
QString component::getLibraryBase() { pending("component::getLibraryBase"); return {}; }
bool component::saveToLib() { pending("component::saveToLib"); return false; }
bool component::removeFromLib() { pending("component::removeFromLib"); return false; }
QString component::parseParameter(QString text, componentPlacement*) { pending("component::parseParameter"); return text; }
QString component::processLabel(componentPlacement*) { pending("component::processLabel"); return {}; }
void component::paintLabels(raziveImagePainter*, componentPlacement*) { pending("component::paintLabels"); }
void component::toRazive(cell*, componentPlacement*) { pending("component::toRazive"); }
componentParameter::componentParameter(QString, QString) { pending("componentParameter::componentParameter"); }
QString componentParameter::write() { pending("componentParameter::write"); return {}; }
QString componentParameter::getParsedValue(componentPlacement*) { pending("componentParameter::getParsedValue"); return getValue(); }
QString componentParameter::getCachedValue(componentPlacement*) { pending("componentParameter::getCachedValue"); return getValue(); }
