/*
 * Collects a stream in bytes, one whole record per call of add(), to which the other methods lead.
 * They return the stream itself, so calls can be chained in the order of the file: begin(), then
 * cell() with its elements, then end(). That order isn't checked, which lets tests write broken
 * streams as well.
 */
#pragma once

#include "formats/mask/gdsRecord.h"

#include <QByteArray>
#include <QPoint>

#include <initializer_list>

// Writes the records of a GDSII stream by hand.
class gdsStream {
 public:
    QByteArray bytes;

    // The length comes first, high byte before low, and counts the 4 bytes of the head: one short
    // makes a record of 6. It has to stay below 65536 to fit.
    gdsStream& add(int number, int type, const QByteArray& data) {
        const int length = int(data.size()) + 4;
        bytes.append(char(length >> 8)).append(char(length)).append(char(number)).append(char(type)).append(data);
        return *this;
    }
    gdsStream& add(int number) { return add(number, gdsii::noData, {}); }
    gdsStream& shorts(int number, std::initializer_list<int> values) {
        QByteArray data;
        for (int v : values) data.append(char(v >> 8)).append(char(v));
        return add(number, gdsii::int16, data);
    }
    gdsStream& longs(int number, const QList<int>& values) {
        QByteArray data;
        for (int v : values)
            for (int shift : {24, 16, 8, 0}) data.append(char(v >> shift));
        return add(number, gdsii::int32, data);
    }
    gdsStream& text(int number, QByteArray value) {
        if (value.size() % 2) value.append('\0');
        return add(number, gdsii::ascii, value);
    }
    gdsStream& real(int number, std::initializer_list<const char*> values) {
        QByteArray data;
        for (const char* v : values) data += QByteArray::fromHex(v);
        return add(number, gdsii::real8, data);
    }

    // The two years are written in both forms in use, 126 for 1900 + 126 and 2026 in full.
    gdsStream& begin() {
        shorts(gdsii::header, {7}).shorts(gdsii::bgnlib, {126, 1, 2, 3, 4, 5, 2026, 2, 3, 4, 5, 6});
        return text(gdsii::libname, "LIB").real(gdsii::units, {"3E4189374BC6A7F0", "3944B82FA09B5A54"});
    }
    gdsStream& cell(const QByteArray& name) {
        return shorts(gdsii::bgnstr, {99, 12, 31, 23, 59, 58, 126, 1, 1, 0, 0, 0}).text(gdsii::strname, name);
    }
    // A shape with its points.
    gdsStream& shape(int kind, int layer, const QList<int>& points, int datatype = 0) {
        add(kind).shorts(gdsii::layer, {layer});
        // Datatype 0 writes no record, so such a shape also tests the default of the reader.
        if (datatype) shorts(kind == gdsii::box ? gdsii::boxtype : gdsii::datatype, {datatype});
        return longs(gdsii::xy, points).add(gdsii::endel);
    }
    gdsStream& reference(const QByteArray& name, int x, int y) {
        return add(gdsii::sref).text(gdsii::sname, name).longs(gdsii::xy, {x, y}).add(gdsii::endel);
    }
    gdsStream& end() { return add(gdsii::endstr).add(gdsii::endlib); }
};
