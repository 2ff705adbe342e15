#pragma once

#include <QString>

class QDataStream;
class cell;

// The selection on its way to another design: a stream of records, each with its code in front. The cells that the
// selected references need come first, every one behind the cells that it uses itself. What else belongs to them lies
// beside the records, so that every version of the program reads those.

namespace clipboardFormat {

inline const QString mimeType = "application/maskwerk";
inline const QString unitType = "application/maskwerk-unit";  // the size of a database unit in metres
inline const QString propertiesType =
    "application/maskwerk-properties";                            // each behind the place of its element's record
inline const QString layersType = "application/maskwerk-layers";  // their names, and who has chosen their numbers
inline const QString pictureType = "image/png";                   // of the view, for other programs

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

constexpr int longestText = 2045;  // in UTF-8, also of names
constexpr int longCount = -1;      // in place of a count with 16 bits that is too small: one with 32 bits follows

void startCell(QDataStream& stream, const cell& c);  // its elements and cellEnd follow

}  // namespace clipboardFormat
