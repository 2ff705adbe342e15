/*
 * Two threads share a ring of blocks: readAhead() fills them from the file, directly or through
 * zlib, and the read functions use them up in the same order. The semaphores hand each block over,
 * so its contents need no lock. A block that isn't full is the last one, and both sides stop
 * there. open() starts the thread; close() must end it before it closes the file, which the thread
 * reads.
 */
#include "fileio/fileRead.h"

#include "setup/openToRead.h"
#include "setup/setup.h"

#include <zlib.h>

#include <cstdio>
#include <cstring>
#include <utility>

struct fileRead::inflater {
    inflater() { inflateInit2(&state, 15 + 32); }  // recognises gzip and zlib
    ~inflater() { inflateEnd(&state); }

    z_stream state{};
    quint8 input[65536];
    // True at the start as well, so that an empty file doesn't count as cut off.
    bool betweenMembers = true;
};

fileRead::fileRead(QString fileName) : file(fileName), compressed(fileName.endsWith("gz")) {
    if (compressed && setup::debug) std::puts("compressed");
    setup::centralTimer.restart();
}

fileRead::~fileRead() { close(); }

void fileRead::autoCheckGzip() {
    QFile probe(file.fileName());
    if (!openToRead(probe)) return;
    const QByteArray magic = probe.read(2).leftJustified(2, '\0');
    const bool isZlib = magic[0] == 'x';  // so does no mask file begin
    // The two bytes of gzip suffice by themselves. A single "x" says less, so there the name must
    // end in "gz", too.
    compressed = magic == "\x1f\x8b" || (compressed && isZlib);
    if (!setup::debug) return;
    std::printf("magic bytes %d %d\n", quint8(magic[0]), quint8(magic[1]));
    if (compressed) std::puts("compressed (autodetect by magic bytes)");
}

bool fileRead::open() {
    eof = !openToRead(file, QIODevice::ReadOnly | QIODevice::Unbuffered);
    if (eof) return true;
    try {
        if (compressed) stream = std::make_unique<inflater>();
        for (block& b : ring) b.bytes.reset(new quint8[longest + blockSize]);
        thread = std::thread(&fileRead::readAhead, this);
    } catch (const std::exception&) {  // no memory, or no more threads
        // `last` is still true here, so later reads give zeros and don't wait for a block that no
        // thread fills.
        return eof = true;
    }
    last = false;
    enterNextBlock();
    eof = position == end;
    return false;
}

void fileRead::close() {
    if (thread.joinable()) {
        // First the flag, then the permit: a thread that waits for a free block wakes up and must
        // find the flag set. If it hasn't taken any block yet, this makes 17 permits, which the
        // limit of blocks + 1 allows.
        stop = true;
        freeBlocks.release();
        thread.join();
    }
    file.close();
    position = end = nullptr;
    last = true;
}

// --- the reading side

const quint8* fileRead::takeFromNext(int n) {
    // One byte more than asked tells whether this is the end.
    while (end - position <= n && !last) enterNextBlock();
    const std::ptrdiff_t left = end - position;
    const quint8* value = position;
    if (left > n) {
        position += n;
        return value;
    }
    eof = true;
    position = end;
    // A value that ends with the data is whole and needs no copy. A shorter rest gets zeros behind
    // it: of four bytes asked and two left, the last two are 0.
    if (left == n && n) return value;
    if (!cutOff) cutOff = std::make_unique<quint8[]>(longest);
    std::memset(cutOff.get(), 0, longest);
    if (left) std::memcpy(cutOff.get(), value, left);
    return cutOff.get();
}

// What is left of a block moves in front of the next one, so that every value lies in one piece.
void fileRead::enterNextBlock() {
    // No more than `longest`, the room in front of the data: takeFromNext() comes here when one
    // read would use up the rest, damaged() with nothing left.
    const std::ptrdiff_t left = end - position;
    const int next = (current + 1) % blocks;
    // Who has shared bytes may need them until the whole file is read: the block gets others.
    std::shared_ptr<quint8[]> fresh;
    // Allocated before acquire(), so that a lack of memory throws while the ring is unchanged.
    if (isShared) fresh.reset(new quint8[longest + blockSize]);
    readyBlocks.acquire();
    quint8* data = ring[next].bytes.get() + longest;
    if (left) std::memcpy(data - left, position, left);
    if (std::exchange(isShared, false)) ring[current].bytes = fresh;
    // Only now, after the rest is copied and shared bytes are exchanged: from here on the thread
    // may overwrite the block.
    if (current >= 0) freeBlocks.release();
    current = next;
    position = data - left;
    end = data + ring[next].filled;
    last = ring[next].last;
}

bool fileRead::damaged() {
    // The thread may meet the damage further on, so the answer is known only at the last block.
    while (!last) {
        position = end;
        enterNextBlock();
    }
    eof = true;
    return broken;
}

std::shared_ptr<const quint8> fileRead::share(int n) {
    isShared = true;
    // The pointer leads to the current position but owns the whole block. n isn't checked here and
    // must lie within atHand().
    return {ring[current].bytes, std::exchange(position, position + n)};
}

QString fileRead::text(const quint8* p, int length) {
    const bool utf8 = length > 3 && !std::memcmp(p, "\xef\xbb\xbf", 3);
    if (utf8) {
        p += 3;
        length -= 3;
    }
    while (length > 0 && !p[length - 1]) --length;
    QByteArray bytes(reinterpret_cast<const char*>(p), std::max(length, 0));
    if (bytes.contains('\0')) bytes.replace(QByteArrayView("\0", 1), QByteArrayView());
    return utf8 ? QString::fromUtf8(bytes) : setup::fromBytes(bytes);
}

// --- the thread that reads ahead

void fileRead::readAhead() {
    for (int i = 0;; i = (i + 1) % blocks) {
        block& b = ring[i];
        freeBlocks.acquire();
        if (stop) return;
        b.filled = stream ? inflateInto(b.bytes.get() + longest) : readInto(b.bytes.get() + longest);
        // A file of exactly 262144 bytes fills its first block, and an empty second one brings the
        // end.
        const bool finished = b.filled < blockSize;
        b.last = finished;
        readyBlocks.release();
        if (finished) return;
    }
}

int fileRead::readInto(quint8* to) {
    int filled = 0;
    // A read may bring less than asked, and a short block would pass for the end of the file.
    while (filled < blockSize) {
        const qint64 n = file.read(reinterpret_cast<char*>(to) + filled, blockSize - filled);
        if (n < 0) broken = true;
        if (n <= 0) break;
        filled += int(n);
    }
    return filled;
}

// A file may hold several compressed streams one after another; what follows the last one is padding.
int fileRead::inflateInto(quint8* to) {
    z_stream& z = stream->state;
    z.next_out = to;
    z.avail_out = blockSize;
    while (z.avail_out) {
        if (!z.avail_in) {
            const qint64 n = file.read(reinterpret_cast<char*>(stream->input), sizeof stream->input);
            if (n < 0 || (n == 0 && !stream->betweenMembers)) broken = true;
            if (n <= 0) break;
            z.next_in = stream->input;
            z.avail_in = uInt(n);
        }
        if (stream->betweenMembers) {
            // total_in is 0 before the first stream. Behind a finished one, 0x1f starts the next,
            // and any other byte ends the data without counting as damage.
            if (z.total_in && *z.next_in != 0x1f) break;
            if (z.total_in) inflateReset(&z);
            stream->betweenMembers = false;
        }
        const int result = inflate(&z, Z_NO_FLUSH);
        if (result == Z_STREAM_END) stream->betweenMembers = true;
        if (result != Z_OK && result != Z_STREAM_END && result != Z_BUF_ERROR) {
            broken = true;
            break;
        }
    }
    return blockSize - int(z.avail_out);
}
