#pragma once

class QString;
class component;
class element;

// Elements know their component by its names. True when this one named the component by its old ones; it has the new ones then.
bool followMovedComponent(element* e, const QString& oldName, const QString& oldLibrary, component* moved);
