#pragma once

class QString;
class layer;

// The macro statements that give a layer number what a record holds.
QString layerMacro(int number, const layer& l);
