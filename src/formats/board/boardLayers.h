#pragma once

#include <QString>

#include <functional>
#include <vector>

class errorreport;
class layoutDesign;

// Board formats know nothing of a hierarchy and write each layer into a file of its own, which has the layer's name.
struct boardLayer {
    int number;
    QString fileName;  // no two are equal, and none leaves its folder
};

// The layers that the design uses. Those that are disabled in the layer table stay out, which is reported. `inFile`:
// what the format makes of a name. Of equal names, the later ones get `separator` and the layer's number.
std::vector<boardLayer> boardLayers(layoutDesign* design, errorreport* report, const QString& separator,
                                    const std::function<QString(QString)>& inFile);

// A name as a part of a path.
QString boardFileName(QString name);

// For the first line of files.
inline constexpr char boardExporter[] = "Maskwerk";
