#pragma once

#include "fileio/loadProgress.h"
#include "formats/board/lefDefText.h"
#include "formats/board/lefDefUnit.h"
#include "formats/mask/namedLayers.h"
#include "geometry/strans.h"

#include <QHash>
#include <QPoint>
#include <QRect>
#include <QString>

#include <optional>
#include <vector>

class cell;
class cellList;
class errorreport;
class layoutDesign;

// A DEF file while it is read, as all its sections see it: where the reader is in the text, the cell that it fills, and
// what the names in the file stand for.
class defFile {
 public:
    // `library`: the design that the file joins, or that is there when it is opened.
    defFile(QByteArrayView content, layoutDesign* design, errorreport* report, fileOpenType type, cellList* library,
            cell* target);

    // A cell of the library that the file places.
    struct placedCell {
        cell* c = nullptr;  // null when the library doesn't have it
        QString name;
        std::optional<QRect> outline;  // the box of a macro, which its placement moves to a point
        std::vector<int> conductors;   // the routing layers that it has shapes on
    };
    const placedCell& findCell(QByteArrayView name);
    int layerOf(QByteArrayView name);  // 0 for an unknown one, which is reported

    // --- statements
    bool inStatement() const { return !text.atEnd() && text.word != ";"; }
    void endStatement();  // skips the rest, its semicolon included
    // Takes "( x y )"; a "*" keeps the coordinate of the point before. The third number, if there is one, goes into
    // `further`. Throws a fileFailure when the parenthesis isn't closed.
    QPoint takePoint(QPoint before, int* further = nullptr);
    // Takes the word when it is an orientation such as "FN": how it turns and mirrors a cell.
    std::optional<strans> takeOrientation();
    [[noreturn]] static void failCorrupt();

    lefDefText text;
    lefDefUnit unit;
    errorreport* const report;
    cell* const target;
    loadProgress progress;

 private:
    std::optional<QRect> outlineOf(const placedCell& macro) const;

    layoutDesign* const design;
    QHash<QString, cell*> library;
    QHash<QByteArrayView, placedCell> cells;
    QHash<QByteArrayView, int> layerNumbers;
    namedLayers fileLayers;
};
