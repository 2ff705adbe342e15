#pragma once

class QString;
class layer;
class layoutDesign;

// The macro statements that give a layer number what a record holds. Of one that is out of use, they say only that.
QString layerMacro(int number, const layer& l);
QString numberMacro(int number, int fileLayer, int datatype);  // in masks
// In a bundle, it keeps the rest, where there is any, or shapes that are found by its number.
QString layerInBundle(int number, const layer& l, bool isDrawn = false);

bool isSetUp(int number, const layer& l);  // somebody has given it a name, a height, a key or a role

// The bundle itself. `extra`: the statements that open the design.
void writeBundleMacro(const QString& fileName, const QString& extra, layoutDesign* design);
