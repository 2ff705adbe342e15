#include "barcode/microQrCode.h"

#include "barcode/qrSymbol.h"
#include "barcode/reedSolomon.h"

namespace {

constexpr int width = 17, codewords = 24;

// The levels of correction: the most bytes that each one takes, its correction codewords and its number in the format.
constexpr struct level { int bytes, errorWords, number; } levels[] = {{9, 14, 7}, {13, 10, 6}, {15, 8, 5}};

void addFormat(qrSymbol* symbol, int number, int mask) {
    const int bits = withCheckBits(number << 2 | mask, 0x537, 10) ^ 0x4445;
    for (int i = 0; i < 15; i++)
        i < 8 ? symbol->setPattern(8, i + 1, bits >> i & 1) : symbol->setPattern(15 - i, 8, bits >> i & 1);
}

qrSymbol patterns() {
    qrSymbol symbol(width);
    symbol.addFinder(0, 0);
    for (int i = 8; i < width; i++) {
        symbol.setPattern(i, 0, i % 2 == 0);
        symbol.setPattern(0, i, i % 2 == 0);
    }
    addFormat(&symbol, 0, 0);  // takes the room; the mask follows
    return symbol;
}

// Dark modules on the sides without a pattern help a reader to find the end.
int merit(const qrSymbol& s) {
    int bottom = 0, right = 0;
    for (int i = 1; i < width; i++) {
        bottom += s.dark(i, width - 1);
        right += s.dark(width - 1, i);
    }
    return 16 * std::min(bottom, right) + std::max(bottom, right);
}

}  // namespace

QImage microQrCode::encode(const QString& text) {
    const QByteArray bytes = qrBytes(text);
    const auto found =
        std::find_if(std::begin(levels), std::end(levels), [&](const level& l) { return bytes.size() <= l.bytes; });
    if (bytes.isEmpty() || found == std::end(levels)) return {};

    bitStream stream;
    stream.append(3, 2);  // bytes
    stream.append(5, unsigned(bytes.size()));
    stream.append(bytes);
    std::vector<unsigned char> words = stream.padded(codewords - found->errorWords, 9);
    const std::vector<unsigned char> correction = reedSolomon(285, 0, found->errorWords).correction(words);
    words.insert(words.end(), correction.begin(), correction.end());
    qrSymbol plain = patterns();
    plain.place(words, -1);

    constexpr int masks[] = {1, 4, 6, 7};
    QImage best;
    int highest = 0;
    for (int i = 0; i < 4; i++) {
        qrSymbol symbol = plain.masked(masks[i]);
        addFormat(&symbol, found->number, i);
        const int score = merit(symbol);
        if (score <= highest) continue;
        highest = score;
        best = symbol.image();
    }
    return best;
}
