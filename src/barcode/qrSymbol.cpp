#include "barcode/qrSymbol.h"

void qrSymbol::addFinder(int left, int top) {
    for (int y = std::max(top - 1, 0); y <= std::min(top + 7, width - 1); y++)
        for (int x = std::max(left - 1, 0); x <= std::min(left + 7, width - 1); x++) {
            const int ring = std::max(std::abs(x - left - 3), std::abs(y - top - 3));
            setPattern(x, y, ring != 2 && ring != 4);
        }
}

void qrSymbol::place(const std::vector<unsigned char>& codewords, int skipped) {
    std::size_t bit = 0;
    bool up = true;
    for (int right = width - 1; right > 0; right -= 2, up = !up) {
        if (right == skipped) right--;
        for (int i = 0; i < width; i++)
            for (int column : {right, right - 1}) {
                unsigned char& module = at(column, up ? width - 1 - i : i);
                if (module & pattern) continue;
                const bool one = bit < 8 * codewords.size() && codewords[bit / 8] >> (7 - bit % 8) & 1;
                module = static_cast<unsigned char>(data | one);
                bit++;
            }
    }
}

// Whether a mask turns the module over.
static bool turns(int mask, int i, int j) {
    switch (mask) {
        case 0:
            return (i + j) % 2 == 0;
        case 1:
            return i % 2 == 0;
        case 2:
            return j % 3 == 0;
        case 3:
            return (i + j) % 3 == 0;
        case 4:
            return (i / 2 + j / 3) % 2 == 0;
        case 5:
            return i * j % 2 + i * j % 3 == 0;
        case 6:
            return (i * j % 2 + i * j % 3) % 2 == 0;
        default:
            return (i * j % 3 + (i + j) % 2) % 2 == 0;
    }
}

qrSymbol qrSymbol::masked(int mask) const {
    qrSymbol result = *this;
    for (int row = 0; row < width; row++)
        for (int column = 0; column < width; column++)
            if (!(at(column, row) & pattern)) result.at(column, row) ^= turns(mask, row, column);
    return result;
}

QImage qrSymbol::image() const {
    QImage image(width, width, QImage::Format_Mono);
    for (int y = 0; y < width; y++)
        for (int x = 0; x < width; x++) image.setPixel(x, y, dark(x, y));
    return image;
}

QByteArray qrBytes(const QString& text) {
    const QByteArray latin = text.toLatin1();
    return QString::fromLatin1(latin) == text ? latin : "\xEF\xBB\xBF" + text.toUtf8();
}

void bitStream::append(int bits, unsigned value) {
    while (bits-- > 0) {
        if (length % 8 == 0) words.push_back(0);
        words.back() |= (value >> bits & 1) << (7 - length++ % 8);
    }
}

void bitStream::append(const QByteArray& bytes) {
    for (char byte : bytes) append(8, static_cast<unsigned char>(byte));
}

std::vector<unsigned char> bitStream::padded(int codewords, int terminator) {
    const std::size_t count = codewords;
    words.resize(std::min<std::size_t>((length + terminator + 7) / 8, count));
    for (unsigned char pad = 0xEC; words.size() < count; pad ^= 0xEC ^ 0x11) words.push_back(pad);
    return words;
}
