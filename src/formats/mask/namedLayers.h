#pragma once

#include <QBitArray>
#include <QByteArrayList>
#include <QColor>
#include <QHash>
#include <QStringList>

#include <functional>
#include <memory>
#include <optional>
#include <vector>

class cellList;
class errorreport;
class fileLayers;

// Which layers the names of a file stand for. The first rule that holds, each for all names before the next one; no two
// names share a layer while others are free.
// 1. The number that the file tells: for a layer without a name, where the design calls that layer so, and where it was
// saved beside the layer that the user calls so.
// 2. The layer that the design has under this name: by its files, even if renamed since, else by the user's table.
// 3. The number that the file tells: where the design has neither shapes nor a name, and always when it is opened.
// 4. The lowest layer that the design doesn't use and nobody has named, which then carries the name.
class namedLayers {
 public:
    // `joined`: the cells that are there already; null when the file is opened. `inFile`: how the format writes the
    // names of the table. There, a name that the table has in other letters only stands for that layer.
    namedLayers(errorreport* report, cellList* joined, std::vector<QString> (*inFile)() = nullptr);
    ~namedLayers();

    // All names that are known before the shapes, in the order of the file: who knows more of them answers better.
    void add(QStringList names, bool makesLayers = true);
    int layerOf(const QString& name);   // also of another one; 1 when none is free
    int existing(const QString& name);  // without making one: -1
    int known(const QString& name) const { return found.value(name, -1); }
    bool isNew(int layer) const { return named[layer]; }  // it has its name from this file
    QColor colorInComment(const QString& name) const { return given(name).color; }
    void keepFree(int layer);  // gives it to no new name

    // False for files of other programs: there, "7" is a name as any other, also where the table calls a layer so that
    // nobody has named.
    bool hasStandardNames = true;
    // True: the design has the names from now on, whatever the user calls these layers elsewhere.
    bool areOfFile = true;
    // Comments in the file tell the number that each name had, and whether anybody had given it; then what the format
    // has no place for.
    static QByteArrayList comments(const QBitArray& used, const std::vector<QString>& namesInFile);
    void takeComment(QByteArrayView comment);
    // The same for a format that numbers its layers.
    void takeNumber(const QString& name, int layer, bool isNamed) {
        numbers[name] = isNamed ? nameAlone(name, layer) : number{.isNamed = false, .inMasks = layer};
    }

    // The names of the whole table as a format writes them, none of them twice. A layer whose name the format can hold
    // as it is keeps it, those in `used` first; of the others, the later ones get a number.
    static std::vector<QString> namesInFile(const std::function<QString(QString)>& inFile, const QBitArray& used = {});

 private:
    struct number {
        int layer = -1;  // of the design that was saved
        bool isNamed = true;
        int inMasks = -1, datatype = -1;
        QString called, inDrawings;  // by the design, and by its drawings
        QColor color;
        int ofUser = -1;  // which other layer the user called so
    };
    static number nameAlone(const QString& name, int layer = -1) {
        return {.layer = layer, .called = name, .inDrawings = name};
    }
    number given(const QString& name) const { return numbers.value(name, nameAlone(name)); }
    std::optional<number> numberIn(QString name) const;
    // Ways to answer, -1: not this one.
    int asNumbered(const QString& name);
    int byName(const QString& name) const;
    int asSaved(const QString& name);
    int newLayer(const QString& name);
    int give(int layer, const QString& name);
    void takeFurther(const QByteArrayList& words);
    void takePair(int layer, const number& given);

    errorreport* report;
    const bool isJoining;
    QBitArray taken;  // by the design, or by names of the file:
    QBitArray own, named;
    std::unique_ptr<fileLayers> inMasks;  // with a layer mapping
    std::vector<QString> inFile;
    QHash<QString, int> found;
    QStringList commented;
    QHash<QString, number> numbers;  // of these
};
