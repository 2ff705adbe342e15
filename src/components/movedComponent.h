#pragma once

#include <QHash>

class component;
class element;

// Elements know their component by its names. True when this one named the component by its old ones; it has the new
// ones then.
bool followMovedComponent(element* e, const QString& oldName, const QString& oldLibrary, component* moved);
// The same for blocks of a schematic, whose names now are given by those before.
void followRenamedBlocks(element* e, const QHash<QString, QString>& names);
// What no open library has, as "devices/nmos". Empty for other elements, also for blocks: these need their sheets only.
QString missingComponentOf(element* e);
