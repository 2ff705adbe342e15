#pragma once

#include <QPoint>

#include <cstdint>
#include <vector>

class oasisInput;

// Where the copies of a shape or placement stand, as offsets from the first one.
class oasisRepetition {
 public:
    // Takes a repetition from the file; type 0 leaves the one before. Throws a QString when the data is corrupt.
    void read(oasisInput& in);
    void reset() { type = 0; }

    // An array of references can stand for these; the others become single placements.
    bool isArray() const { return type == 1 || type == 2 || type == 3 || type == 8 || type == 9; }

    // A lattice, unless there is a list.
    int columns = 1, rows = 1;
    QPoint columnStep, rowStep;
    std::vector<QPoint> offsets;

    double count() const { return offsets.empty() ? double(columns) * rows : double(offsets.size()); }
    template <typename function>
    void forEach(function place) const {
        for (QPoint p : offsets) place(std::int64_t(p.x()), std::int64_t(p.y()));
        if (!offsets.empty()) return;
        for (std::int64_t i = 0; i < columns; ++i)
            for (std::int64_t j = 0; j < rows; ++j)
                place(i * columnStep.x() + j * rowStep.x(), i * columnStep.y() + j * rowStep.y());
    }

 private:
    void readList(oasisInput& in);

    int type = 0;  // 0: there is none, the shape stands alone
};
