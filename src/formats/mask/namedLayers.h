#pragma once

#include <QBitArray>
#include <QHash>
#include <QString>

#include <functional>
#include <vector>

class designAside;
class errorreport;
class layoutDesign;

// The layers of a file that tells them by name. A name that the layer table has stands for that layer; a new one gets a
// free layer, which then carries it.
class namedLayers {
 public:
    // Layers of the design that the file joins are given to no new name. `inFile`: how the format writes the names of
    // the table, so that a design that was saved finds its layers again. In such a format, a name that the table has in
    // other letters only stands for that layer.
    namedLayers(errorreport* report, const layoutDesign* design, const designAside& aside,
                std::vector<QString> (*inFile)() = nullptr);

    // The layer of a name, from the second time on without a search. 1 when none is free.
    int layerOf(const QString& name);
    int find(const QString& name);  // -1 for a name that the table doesn't have
    int add(const QString& name);   // 0 when no layer is free
    void keepFree(int layer);       // gives it to no new name
    // A comment beside a name tells the number that the layer had when the file was saved. It gets that again, unless
    // somebody else has it.
    static QByteArray commentOn(int layer, const QString& name);  // empty for a layer that nobody has named
    void takeComment(QByteArrayView comment);

    // The names of the whole table as a format writes them, none of them twice. A layer whose name the format can hold
    // as it is keeps it; of the others, the later ones get a number.
    static std::vector<QString> namesInFile(const std::function<QString(QString)>& inFile);

 private:
    errorreport* report;
    QBitArray taken;
    std::vector<QString> inFile;
    QHash<QString, int> known, kept;
};
