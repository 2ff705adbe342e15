#pragma once

#include <QStringList>

#include <functional>
#include <vector>

class element;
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

// The same as eachFlatShape(), with a placed box that stands upright as a box. Whether the cell places anything.
bool eachBoardShape(layoutDesign* design, const std::function<void(element*)>& use);

// Of files of an earlier save that this one doesn't write again, those that can go: they begin with `ownHead`, as a
// save of this very cell makes them. None when it leaves out disabled layers.
QStringList replacedBySave(layoutDesign* design, const QStringList& files, const QByteArray& ownHead);
// After the save: deletes them. The report names the others that it doesn't write again.
void removeOutdated(const QStringList& replaced, const QStringList& files, errorreport* report);

// The database unit in metres. Throws a fileFailure when sizes can't be written with it.
double boardUnit(const layoutDesign* design);

// A name as a part of a path.
QString boardFileName(QString name);

// For the first line of files.
inline constexpr char boardExporter[] = "Maskwerk";
