#pragma once

#include <QFile>
#include <QString>

#include <atomic>
#include <memory>
#include <semaphore>
#include <span>
#include <thread>

// Reads a binary mask file from front to back, while a thread of its own reads ahead and inflates compressed data.
//
//     fileRead file(name);
//     file.autoCheckGzip();
//     if (file.open()) return cannotBeRead();
//     while (!file.eof) record(file.readUInt16());
//
// Numbers are big-endian. Behind the end of the data every read gives zeros.
class fileRead {
 public:
    explicit fileRead(QString fileName);  // a name that ends in "gz" stands for compressed data
    ~fileRead();
    fileRead(const fileRead&) = delete;
    fileRead& operator=(const fileRead&) = delete;

    // Before open(): the first bytes tell whether the data is compressed, whatever the name says. Browsers and mail
    // programs unpack files and keep their names.
    void autoCheckGzip();
    bool open();  // true: the file can't be opened
    void close();

    // Set by the read that takes the last byte, by open() when there is none. A reader may set it to leave its loop.
    bool eof = true;
    // The data ends early or isn't what was compressed, or the disk failed. Nothing can be read after that.
    bool damaged();

    quint8 readUInt8() { return *take(1); }
    qint8 readInt8() { return qint8(*take(1)); }
    quint16 readUInt16() { return uint16(take(2)); }
    qint16 readInt16() { return qint16(uint16(take(2))); }
    qint32 readInt32() { return int32(take(4)); }
    QString readString(int length) { return length < 1 ? QString() : text(take(length), length); }

    // The next n bytes in one piece, valid until the next read. No read takes more than `longest`.
    static constexpr int longest = 65536;
    const quint8* take(int n) {
        if (end - position <= n) return takeFromNext(n);
        position += n;
        return position - n;
    }

    // The bytes that are at hand, without the last one of the file. Some of them can be passed and left to another
    // thread: they stay until it lets go of them.
    std::span<const quint8> atHand() const {
        return {position, std::size_t(end - position - (last && end > position))};
    }
    std::shared_ptr<const quint8> share(int n);

    // What stands in such a piece.
    static quint16 uint16(const quint8* p) { return quint16(p[0] << 8 | p[1]); }
    static qint32 int32(const quint8* p) { return qint32(quint32(uint16(p)) << 16 | uint16(p + 2)); }
    // Latin-1, or UTF-8 behind a byte order mark. Zero bytes are padding and left out.
    static QString text(const quint8* p, int length);

 private:
    static constexpr int blockSize = 262144;
    static constexpr int blocks = 16;
    // Room for the unread rest of the previous block, then the data.
    struct block {
        std::shared_ptr<quint8[]> bytes;
        int filled = 0;
        bool last = false;
    };

    const quint8* takeFromNext(int n);
    void enterNextBlock();
    void readAhead();
    int readInto(quint8* to);
    int inflateInto(quint8* to);

    QFile file;
    bool compressed = false;
    block ring[blocks];
    std::counting_semaphore<blocks + 1> readyBlocks{0}, freeBlocks{blocks};
    std::atomic<bool> stop = false;
    std::atomic<bool> broken = false;
    std::thread thread;

    int current = -1;  // index of the block that is being read
    bool last = true;
    bool isShared = false;  // that block
    const quint8* position = nullptr;
    const quint8* end = nullptr;
    std::unique_ptr<quint8[]> cutOff;  // a value that the data doesn't hold whole, filled up with zeros

    struct inflater;
    std::unique_ptr<inflater> stream;
};
