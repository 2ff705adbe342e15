/*
 * Decodes numbers, texts and steps from a byte stream that comes either straight from the file or
 * from a compressed block. The decoders take their bytes from byte(), apart from a shortcut for
 * texts outside a block. After enterBlock(), byte() empties a buffer that inflateMore() refills
 * piece by piece; when nothing more comes, leaveBlock() checks the sizes and reading goes on in
 * the file. While a block is open, the file's position belongs to the inflater.
 */
#include "formats/mask/oasisInput.h"

#include "fileio/fileFailure.h"
#include "formats/mask/oasis.h"
#include "setup/errorreport.h"

#include <zlib.h>

#include <algorithm>
#include <bit>
#include <limits>

struct oasisInput::inflater {
    // zlib needs the state zeroed before this call; the member initializer runs first and does
    // that.
    inflater() { inflateInit2(&state, -15); }  // no header around the data
    ~inflater() { inflateEnd(&state); }

    static constexpr int pieceSize = 65536;
    z_stream state{};
    quint8 output[pieceSize];
    quint64 left = 0;  // compressed bytes that are still in the file
    quint64 inflatedSize = 0, deflatedSize = 0;
    bool finished = false;
};

oasisInput::oasisInput(fileRead& f, errorreport& r) : file(f), report(r) {}

oasisInput::~oasisInput() = default;

void oasisInput::need() {
    if (atEnd()) throw fileFailure(oasis::tr("File is incomplete."));
}

// --- numbers

// Seven bits in a byte, the lowest first; the top bit tells that more follow.
quint64 oasisInput::number64() {
    quint8 b = byte();
    if (b < 0x80) return b;
    quint64 value = b & 0x7f;
    bool tooLarge = false;
    // The bytes 0xC8 0x01 give 72 + (1 << 7) = 200. The shift stops at 64, so any number of
    // padding bytes is read without an undefined shift, and lost bits are reported only after the
    // whole number is consumed.
    for (int shift = 7; b & 0x80; shift = std::min(shift + 7, 64)) {
        b = byte();
        const quint64 bits = b & 0x7f;
        if (shift < 64) value |= bits << shift;
        tooLarge |= bits && (shift >= 64 || bits << shift >> shift != bits);
    }
    if (tooLarge)
        report.addItem(oasis::tr("Unsigned Long Integer with more then 60 Bit."), severity::strongWarning, "");
    return value;
}

quint32 oasisInput::number() {
    const quint64 value = number64();
    if (value > std::numeric_limits<quint32>::max())
        report.addItem(oasis::tr("Unsigned Integer with more then 32 Bit."), severity::strongWarning, "");
    return quint32(value);
}

const char* const oasisInput::tooLong = QT_TRANSLATE_NOOP("oasis", "Integer with more then 32 Bit.");

int oasisInput::fit(std::int64_t value, const char* message) {
    if (value != int(value)) report.addItem(oasis::tr(message), severity::strongWarning, "");
    return int(value);
}

// The lowest bit is the sign.
std::int64_t oasisInput::integer64() {
    // Half of 64 bits fits, so negating can't overflow. 7 gives -3, 6 gives 3.
    const quint64 value = number64();
    const auto size = std::int64_t(value >> 1);
    return value & 1 ? -size : size;
}

double oasisInput::real(quint32 form) {
    const auto bits = [this](int n) {
        quint64 value = 0;
        for (int i = 0; i < n; ++i) value |= quint64(byte()) << 8 * i;
        return value;
    };
    if (form > 7) throw fileFailure(oasis::tr("Unknown real format."));
    if (form == 6) return std::bit_cast<float>(quint32(bits(4)));
    if (form == 7) return std::bit_cast<double>(bits(8));
    double value = double(number64());
    // Forms come in pairs, the odd one negative: whole number, reciprocal, ratio. Form 5 with 3
    // and 4 is -0.75.
    if (form / 2 == 1) value = 1 / value;
    if (form / 2 == 2) value /= double(number64());
    return form % 2 ? -value : value;
}

// --- texts

QByteArray oasisInput::bytes(quint64 n) {
    QByteArray result;
    // Grows byte by byte and stops at the end of the data, so a huge length in a damaged file
    // reserves no memory ahead.
    for (; n && !atEnd(); --n) result.append(char(byte()));
    return result;
}

QString oasisInput::string() {
    const quint64 length = number64();
    // A block that is used up but not yet left still counts as inBlock; the slower way through
    // byte() then leaves it.
    if (!inBlock && length <= fileRead::longest) return file.readString(int(length));
    const QByteArray text = bytes(length);
    const auto size = int(std::min<qsizetype>(text.size(), std::numeric_limits<int>::max()));
    return fileRead::text(reinterpret_cast<const quint8*>(text.constData()), size);
}

// --- steps

// East, north, west, south, northeast, northwest, southwest, southeast.
QPoint oasisInput::along(int direction, quint64 length) {
    static constexpr int dx[] = {1, 0, -1, 0, 1, -1, -1, 1}, dy[] = {0, 1, 0, -1, 1, 1, -1, -1};
    const int d = fit(std::int64_t(length), tooLong);
    // A cut length can be the smallest int, whose negative doesn't fit; the unsigned detour wraps
    // instead of overflowing.
    const auto times = [d](int sign) { return sign < 0 ? int(-quint32(d)) : sign * d; };
    return QPoint(times(dx[direction]), times(dy[direction]));
}

QPoint oasisInput::step1(bool vertical) {
    const int d = integer();
    return vertical ? QPoint(0, d) : QPoint(d, 0);
}

QPoint oasisInput::step2() {
    const quint64 value = number64();
    return along(value & 3, value >> 2);
}

QPoint oasisInput::step3() {
    const quint64 value = number64();
    return along(value & 7, value >> 3);
}

QPoint oasisInput::stepG() {
    const quint64 value = number64();
    // Even: one of eight directions and a length. Odd: bit 1 is the sign of x, the rest its size,
    // and y follows as its own number. 43 is 101011 in binary, so x is -10.
    if (!(value & 1)) return along(value >> 1 & 7, value >> 4);
    const int x = along(value & 2 ? 2 : 0, value >> 2).x();
    return QPoint(x, integer());
}

// --- compressed blocks

void oasisInput::enterBlock(quint64 inflatedSize, quint64 deflatedSize) {
    if (inBlock) throw fileFailure(oasis::tr("Compressed block inside of a compressed block."));
    if (block) {
        inflateReset(&block->state);
    } else {
        block = std::make_unique<inflater>();
    }
    // inflateReset() keeps the input fields, so bytes left from the block before would be inflated
    // again without this.
    block->state.avail_in = 0;
    block->left = block->deflatedSize = deflatedSize;
    block->inflatedSize = inflatedSize;
    block->finished = false;
    position = end = nullptr;
    inBlock = true;
}

bool oasisInput::inflateMore() {
    z_stream& z = block->state;
    z.next_out = block->output;
    z.avail_out = inflater::pieceSize;
    // inflate() may take input without giving output, so this repeats until there is some or the
    // stream ends or fails. Output that came with the end is still handed out; the next call then
    // finds none and leaves the block.
    while (z.avail_out == inflater::pieceSize && !block->finished) {
        if (!z.avail_in && block->left && !file.eof) {
            const int n = int(std::min<quint64>(block->left, fileRead::longest));
            z.next_in = const_cast<quint8*>(file.take(n));  // stays valid: nothing else reads the file meanwhile
            z.avail_in = uInt(n);
            block->left -= n;
        }
        block->finished = inflate(&z, Z_NO_FLUSH) != Z_OK;
    }
    position = block->output;
    end = z.next_out;
    if (position == end) leaveBlock();
    return inBlock;
}

// Goes on behind the block's bytes, also when the data ended before them.
void oasisInput::leaveBlock() {
    const z_stream& z = block->state;
    if (!z.total_out) report.addItem(oasis::tr("Error in decompression, no data"), severity::strongWarning, "");
    if (z.total_out != block->inflatedSize || z.total_in != block->deflatedSize)
        report.addItem(oasis::tr("Error in decompression"), severity::strongWarning, "");
    while (block->left && !file.eof) {
        const int n = int(std::min<quint64>(block->left, fileRead::longest));
        file.take(n);
        block->left -= n;
    }
    inBlock = false;
}
