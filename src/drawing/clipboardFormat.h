#pragma once

#include <QString>

// The selection on its way to another design: a stream of records, each with its code in front. The cells that the
// selected references need come first, every one behind the cells that it uses itself.

namespace clipboardFormat {

inline const QString mimeType = "application/maskwerk";
inline const QString unitType = "application/maskwerk-unit";  // the size of a database unit in metres
inline const QString pictureType = "image/png";               // of the view, for other programs

enum record : qint8 {
    empty,
    box_,
    polygon_,
    path_,
    text_,
    cellStart,
    cellEnd,
    selectionStart,
    cellref_,
    cellrefArray_
};

}  // namespace clipboardFormat
