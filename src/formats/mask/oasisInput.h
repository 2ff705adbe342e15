#pragma once

#include "fileio/fileRead.h"

#include <QByteArray>
#include <QPoint>
#include <QString>

#include <cstdint>
#include <memory>

class errorreport;

// The items that the records of an OASIS file are made of. Compressed blocks are entered and left without the caller
// noticing. Numbers that don't fit are cut and reported. Behind the end of the data every byte is 0, which ends every
// item; a loop over a count from the file ends by need().
class oasisInput {
 public:
    oasisInput(fileRead& f, errorreport& r);
    ~oasisInput();
    oasisInput(const oasisInput&) = delete;
    oasisInput& operator=(const oasisInput&) = delete;

    bool atEnd() { return !(inBlock && (position != end || inflateMore())) && file.eof; }
    void need();  // throws a QString at the end of the data

    quint8 byte() {
        if (!inBlock) return file.readUInt8();
        if (position == end && !inflateMore()) return file.readUInt8();
        return *position++;
    }
    quint64 number64();
    quint32 number();
    std::int64_t integer64();
    int integer() { return fit(integer64(), tooLong); }
    double real() { return real(number()); }
    double real(quint32 form);  // throws a QString for a form that doesn't exist
    QString string();

    // Steps between points, by the way they are written.
    QPoint step1(bool vertical);
    QPoint step2();
    QPoint step3();
    QPoint stepG();

    void enterBlock(quint64 inflatedSize, quint64 deflatedSize);  // throws a QString inside another block

 private:
    struct inflater;

    static const char* const tooLong;
    int fit(std::int64_t value, const char* message);
    QPoint along(int direction, quint64 length);
    QByteArray bytes(quint64 n);
    bool inflateMore();  // false: the block is over and left
    void leaveBlock();

    fileRead& file;
    errorreport& report;
    std::unique_ptr<inflater> block;
    bool inBlock = false;
    const quint8* position = nullptr;  // inflated bytes
    const quint8* end = nullptr;
};
