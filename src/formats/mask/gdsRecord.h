#pragma once

#include "fileio/fileRead.h"

#include <QString>

#include <array>

// The record numbers of GDSII that this program reads or writes.
namespace gdsii {
enum number {
    header,
    bgnlib,
    libname,
    units,
    endlib,
    bgnstr,
    strname,
    endstr,
    boundary,
    path,
    sref,
    aref,
    text,
    layer,
    datatype,
    width,
    xy,
    endel,
    sname,
    colrow,
    textnode,
    node,
    texttype,
    presentation,
    string = 25,
    strans,
    mag,
    angle,
    pathtype = 33,
    propattr = 43,
    propvalue,
    box,
    boxtype,
    bgnextn = 48,
    endextn,
};
enum type { noData, bits, int16, int32, real4, real8, ascii };

// Of the data, by record number; negative: it can differ.
constexpr std::array<signed char, 256> sizes = [] {
    std::array<signed char, 256> all;
    all.fill(-1);
    for (int n : {endlib, endstr, boundary, path, sref, aref, text, endel, box}) all[n] = 0;
    for (int n : {layer, datatype, texttype, presentation, strans, pathtype, propattr, boxtype}) all[n] = 2;
    for (int n : {width, colrow, bgnextn, endextn}) all[n] = 4;
    for (int n : {mag, angle}) all[n] = 8;
    all[bgnstr] = 24;
    return all;
}();
}  // namespace gdsii

// One record of a GDSII stream, whole in memory until the next one is read. Items that it doesn't hold are 0.
struct gdsRecord {
    int number = 0;
    int type = 0;
    int size = 0;  // of the data; negative: the stream is corrupt
    const quint8* data = nullptr;

    void read(fileRead& file) {
        const quint8* head = file.take(4);
        number = head[2];
        type = head[3];
        size = fileRead::uint16(head) - 4;
        if (size > 0) data = file.take(size);
    }

    int int16(int i) const { return 2 * i + 2 <= size ? qint16(fileRead::uint16(data + 2 * i)) : 0; }
    int int32(int i) const { return 4 * i + 4 <= size ? fileRead::int32(data + 4 * i) : 0; }
    double real8(int i) const;
    bool isText() const;  // only padding stands behind its end
    bool hasRightSize() const {
        const int right = gdsii::sizes[number];
        if (type == gdsii::noData && size > 0) return false;
        return right < 0 || size == right || (number == gdsii::bgnstr && size < right);  // without dates
    }
    QString text() const { return size > 0 ? fileRead::text(data, size) : QString(); }
};
