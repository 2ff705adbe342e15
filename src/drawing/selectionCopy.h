#pragma once

#include "drawing/copiedLayers.h"

#include <QImage>

#include <vector>

class QMimeData;
class drawingField;
class elementList;

// The selected elements on their way to other designs, and a picture of the view for other programs. The elements are
// marked down at once and may be written later, by any thread: the selection may change meanwhile, but the design stays
// locked for reading.
class selectionCopy {
 public:
    explicit selectionCopy(drawingField& drawing);
    bool isLarge() const;  // whether a user would wait for it
    void writeTo(QMimeData* data) const;

    // Neighbours in a cell, some of which are wanted.
    struct row {
        elementList* first = nullptr;
        std::vector<bool> wanted;
        int count = 0;  // of the wanted ones
        void add(elementList* n, bool isWanted);
        template <class Work>
        void each(Work work) const;
    };

 private:
    std::vector<row> rows;
    double databaseunits;
    copiedLayers layers;
    QImage picture;
};
