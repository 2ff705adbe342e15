#pragma once

class QString;
class layer;

// The macro statements that give a layer number what a record holds.
QString layerMacro(int number, const layer& l);
// The same for the layers from first to last, both included, with their technology: all that a bundle says of them.
QString layerMacros(int first, int last);
