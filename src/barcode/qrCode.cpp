#include "barcode/qrCode.h"

#include "barcode/qrSymbol.h"
#include "barcode/reedSolomon.h"

namespace {

enum level { low, medium, quartile, high, none };

// The correction codewords of each block and the number of blocks, by level and version.
constexpr int blockErrorWords[][40] = {
    {7,  10, 15, 20, 26, 18, 20, 24, 30, 18, 20, 24, 26, 30, 22, 24, 28, 30, 28, 28,
     28, 28, 30, 30, 26, 28, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30},
    {10, 16, 26, 18, 24, 16, 18, 22, 22, 26, 30, 22, 22, 24, 24, 28, 28, 26, 26, 26,
     26, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28},
    {13, 22, 18, 26, 18, 24, 18, 22, 20, 24, 28, 26, 24, 20, 30, 24, 28, 28, 26, 30,
     28, 30, 30, 30, 30, 28, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30},
    {17, 28, 22, 16, 22, 28, 26, 26, 24, 28, 24, 28, 22, 24, 24, 30, 28, 28, 26, 28,
     30, 24, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30},
};
constexpr int blockCounts[][40] = {
    {1, 1, 1, 1,  1,  2,  2,  2,  2,  4,  4,  4,  4,  4,  6,  6,  6,  6,  7,  8,
     8, 9, 9, 10, 12, 12, 12, 13, 14, 15, 16, 17, 18, 19, 19, 20, 21, 22, 24, 25},
    {1,  1,  1,  2,  2,  4,  4,  4,  5,  5,  5,  8,  9,  9,  10, 10, 11, 13, 14, 16,
     17, 17, 18, 20, 21, 23, 25, 26, 28, 29, 31, 33, 35, 37, 38, 40, 43, 45, 47, 49},
    {1,  1,  2,  2,  4,  4,  6,  6,  8,  8,  8,  10, 12, 16, 12, 17, 16, 18, 21, 20,
     23, 23, 25, 27, 29, 34, 34, 35, 38, 40, 43, 45, 48, 51, 53, 56, 59, 62, 65, 68},
    {1,  1,  2,  4,  4,  4,  5,  6,  8,  8,  11, 11, 16, 16, 18, 16, 19, 21, 25, 25,
     25, 34, 30, 32, 35, 37, 40, 42, 45, 48, 51, 54, 57, 60, 63, 66, 70, 74, 77, 81},
};

// The level for a number of bytes, each with the largest number it takes. A few lengths below the next level have no
// symbol.
constexpr struct {
    int bytes;
    level correction;
} levels[] = {{1264, high}, {1654, quartile}, {2319, medium}, {2325, none}, {2938, low}};

struct symbolSize {
    int version = 0;  // 0: none is large enough
    level correction = none;

    int width() const { return 17 + 4 * version; }
    int blocks() const { return blockCounts[correction][version - 1]; }
    int errorWords() const { return blockErrorWords[correction][version - 1]; }
    int alignments() const { return version < 2 ? 0 : version / 7 + 2; }  // along each side
    int countBits() const { return version < 10 ? 8 : 16; }

    // What the patterns leave free.
    int codewords() const {
        const int n = alignments(), side = width();
        int free = side * side - 3 * 64 - 2 * 15 - 1 - 2 * (side - 16);
        if (n) free -= (n * n - 3) * 25 - 2 * (n - 2) * 5;
        if (version >= 7) free -= 2 * 18;
        return free / 8;
    }
    int dataWords() const { return codewords() - blocks() * errorWords(); }
};

constexpr int modeBits = 4, byteMode = 4;

symbolSize sizeFor(int bytes) {
    for (const auto& l : levels) {
        if (bytes > l.bytes) continue;
        for (symbolSize size{1, l.correction}; l.correction != none && size.version <= 40; size.version++)
            if (modeBits + size.countBits() + 8 * bytes <= 8 * size.dataWords()) return size;
        break;
    }
    return {};
}

// The codewords of all blocks in turn, data before correction. The last blocks may hold one data codeword more.
std::vector<unsigned char> withCorrection(const std::vector<unsigned char>& data, const symbolSize& size) {
    const reedSolomon code(285, 0, size.errorWords());
    const int blocks = size.blocks(), shorter = int(data.size()) / blocks;
    const int shortBlocks = blocks - int(data.size()) % blocks;
    std::vector<std::vector<unsigned char>> dataOf, correctionOf;
    auto from = data.begin();
    for (int i = 0; i < blocks; i++) {
        const auto to = from + shorter + (i >= shortBlocks);
        dataOf.emplace_back(from, to);
        correctionOf.push_back(code.correction(dataOf.back()));
        from = to;
    }
    std::vector<unsigned char> all;
    for (const auto* part : {&dataOf, &correctionOf})
        for (std::size_t i = 0; i < part->back().size(); i++)
            for (const auto& block : *part)
                if (i < block.size()) all.push_back(block[i]);
    return all;
}

// Squares at the crossings of a few lines, except where the finders are.
void addAlignments(qrSymbol* symbol, const symbolSize& size) {
    const int n = size.alignments(), last = size.width() - 7;
    if (!n) return;
    const int step = size.version == 32 ? 26 : (size.version * 4 + n * 2 + 1) / (n * 2 - 2) * 2;
    const auto centre = [&](int i) { return i ? last - (n - 1 - i) * step : 6; };
    for (int i = 0; i < n; i++)
        for (int j = 0; j < n; j++) {
            if ((!i && !j) || (!i && j == n - 1) || (!j && i == n - 1)) continue;
            for (int x = -2; x <= 2; x++)
                for (int y = -2; y <= 2; y++)
                    symbol->setPattern(centre(i) + x, centre(j) + y, std::max(std::abs(x), std::abs(y)) != 1);
        }
}

void addVersion(qrSymbol* symbol, int version) {
    if (version < 7) return;
    const int bits = withCheckBits(version, 0x1F25, 12);
    for (int i = 0; i < 18; i++) {
        const int along = i / 3, across = symbol->width - 11 + i % 3;
        symbol->setPattern(along, across, bits >> i & 1);
        symbol->setPattern(across, along, bits >> i & 1);
    }
}

// Level and mask stand twice beside the finders.
void addFormat(qrSymbol* symbol, level correction, int mask) {
    constexpr int levelBits[] = {1, 0, 3, 2};
    const int bits = withCheckBits(levelBits[correction] << 3 | mask, 0x537, 10) ^ 0x5412, end = symbol->width - 1;
    for (int i = 0; i < 15; i++) {
        const bool dark = bits >> i & 1;
        const int besideTiming = i < 8 ? i + (i > 5) : 14 - i + (i < 9);  // row 6 and column 6 are taken
        if (i < 8) {
            symbol->setPattern(end - i, 8, dark);
            symbol->setPattern(8, besideTiming, dark);
        } else {
            symbol->setPattern(8, end - 14 + i, dark);
            symbol->setPattern(besideTiming, 8, dark);
        }
    }
}

qrSymbol patterns(const symbolSize& size) {
    const int width = size.width();
    qrSymbol symbol(width);
    for (int i = 8; i < width - 8; i++) {
        symbol.setPattern(i, 6, i % 2 == 0);
        symbol.setPattern(6, i, i % 2 == 0);
    }
    symbol.addFinder(0, 0);
    symbol.addFinder(width - 7, 0);
    symbol.addFinder(0, width - 7);
    addAlignments(&symbol, size);
    addVersion(&symbol, size.version);
    addFormat(&symbol, size.correction, 0);  // takes the room; the mask follows
    symbol.setPattern(8, width - 8, true);
    return symbol;
}

// --- The choice of the mask: what could disturb a reader counts against one.

// Long runs, and runs that look like a finder: 1:1:3:1:1 with a light run of four beside it.
int lineDemerit(const std::vector<int>& runs) {
    const int count = int(runs.size());
    int sum = 0;
    for (int i = 0; i < count; i++) {
        if (runs[i] >= 5) sum += runs[i] - 2;
        if (i % 2 == 0 || i < 3 || i >= count - 2 || runs[i] % 3) continue;
        const int unit = runs[i] / 3;
        const auto isUnit = [&](int k) { return runs[i + k] == unit; };
        if (!isUnit(-2) || !isUnit(-1) || !isUnit(1) || !isUnit(2)) continue;
        if (i == 3 || runs[i - 3] >= 4 * unit || i + 4 >= count || runs[i + 3] >= 4 * unit) sum += 40;
    }
    return sum;
}

// Light and dark runs in turn. A line that begins dark has a run of -1 in front.
template <class Dark>
std::vector<int> runsOf(int width, Dark dark) {
    std::vector<int> runs;
    if (dark(0)) runs.push_back(-1);
    for (int i = 0; i < width; i++) {
        if (i == 0 || dark(i) != dark(i - 1)) runs.push_back(0);
        runs.back()++;
    }
    return runs;
}

int demerit(const qrSymbol& s) {
    const int width = s.width, area = width * width;
    int sum = 0, darkModules = 0;
    for (int i = 0; i < width; i++) {
        sum += lineDemerit(runsOf(width, [&](int k) { return s.dark(k, i); }));
        sum += lineDemerit(runsOf(width, [&](int k) { return s.dark(i, k); }));
    }
    for (int y = 0; y < width; y++)
        for (int x = 0; x < width; x++) {
            const bool dark = s.dark(x, y);
            darkModules += dark;
            if (x && y && dark == s.dark(x - 1, y) && dark == s.dark(x, y - 1) && dark == s.dark(x - 1, y - 1))
                sum += 3;
        }
    const int percent = (200 * darkModules + area) / area / 2;
    return sum + std::abs(percent - 50) / 5 * 10;
}

}  // namespace

QImage qrCode::encode(const QString& text) {
    const QByteArray bytes = qrBytes(text);
    const symbolSize size = sizeFor(int(std::min<qsizetype>(bytes.size(), 1 << 20)));
    if (!size.version) return {};

    bitStream stream;
    stream.append(modeBits, byteMode);
    stream.append(size.countBits(), unsigned(bytes.size()));
    stream.append(bytes);
    qrSymbol plain = patterns(size);
    plain.place(withCorrection(stream.padded(size.dataWords(), 4), size), 6);

    QImage best;
    int least = std::numeric_limits<int>::max();
    for (int mask = 0; mask < 8; mask++) {
        qrSymbol symbol = plain.masked(mask);
        addFormat(&symbol, size.correction, mask);
        const int against = demerit(symbol);
        if (against >= least) continue;
        least = against;
        best = symbol.image();
    }
    return best;
}
