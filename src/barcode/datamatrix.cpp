#include "barcode/datamatrix.h"

#include "barcode/reedSolomon.h"

#include <optional>

namespace {

using codewords = std::vector<unsigned char>;

// Square symbols. Their data lies in square regions, each one in a frame a module wide.
struct symbolSize {
    int modules;  // on each side
    int regions;  // across, and as many down
    int dataWords;
    int blocks;
    int blockErrorWords;

    int region() const { return modules / regions; }       // with its frame
    int mapping() const { return modules - 2 * regions; }  // without the frames
};

constexpr symbolSize sizes[] = {
    {10, 1, 3, 1, 5},     {12, 1, 5, 1, 7},      {14, 1, 8, 1, 10},     {16, 1, 12, 1, 12},     {18, 1, 18, 1, 14},
    {20, 1, 22, 1, 18},   {22, 1, 30, 1, 20},    {24, 1, 36, 1, 24},    {26, 1, 44, 1, 28},     {32, 2, 62, 1, 36},
    {36, 2, 86, 1, 42},   {40, 2, 114, 1, 48},   {44, 2, 144, 1, 56},   {48, 2, 174, 1, 68},    {52, 2, 204, 2, 42},
    {64, 4, 280, 2, 56},  {72, 4, 368, 4, 36},   {80, 4, 456, 4, 48},   {88, 4, 576, 4, 56},    {96, 4, 696, 4, 68},
    {104, 4, 816, 6, 56}, {120, 6, 1050, 6, 68}, {132, 6, 1304, 8, 62}, {144, 6, 1558, 10, 62},
};

constexpr char16_t functionOne = 0x21B5, groupSeparator = 0x21D2;

bool isDigit(QChar c) { return c >= u'0' && c <= u'9'; }

// Nothing when a character has no codeword.
std::optional<codewords> encodeAscii(QString text) {
    text.replace("<FNC1>", QChar(functionOne)).replace("<GS>", QChar(groupSeparator));
    codewords words;
    const auto add = [&](int word) { words.push_back(static_cast<unsigned char>(word)); };
    for (qsizetype i = 0; i < text.size(); i++) {
        const char16_t c = text[i].unicode() == groupSeparator ? u'\x1D' : text[i].unicode();
        if (isDigit(c) && i + 1 < text.size() && isDigit(text[i + 1])) {
            add(130 + 10 * (c - '0') + text[++i].unicode() - '0');
        } else if (c == functionOne) {
            add(232);
        } else if (c > 255) {
            return std::nullopt;
        } else {
            if (c > 127) add(235);  // the upper half
            add(c % 128 + 1);
        }
    }
    return words;
}

void addPadding(codewords* words, int size) {
    if (int(words->size()) < size) words->push_back(129);
    while (int(words->size()) < size) {
        const int pad = 130 + 149 * (int(words->size()) + 1) % 253;
        words->push_back(static_cast<unsigned char>(pad > 254 ? pad - 254 : pad));
    }
}

// The codewords belong to the blocks in turn, and so do those of the correction behind them.
void addCorrection(codewords* words, const symbolSize& size) {
    const reedSolomon code(301, 1, size.blockErrorWords);
    const std::size_t data = words->size();
    words->resize(data + size.blocks * size.blockErrorWords);
    for (int block = 0; block < size.blocks; block++) {
        codewords part;
        std::size_t i = block;
        for (; i < data; i += size.blocks) part.push_back((*words)[i]);
        for (unsigned char word : code.correction(part)) {
            (*words)[i] = word;
            i += size.blocks;
        }
    }
}

// Lays the codewords into the mapping matrix along its diagonals.
class placement {
 public:
    placement(const codewords& words, int size) : size(size), modules(size * size, unset), next(words.data()) {
        int row = 4, column = 0;
        while (row < size || column < size) {
            placeCorner(row, column);
            for (; row >= 0 && column < size; row -= 2, column += 2) placeWord(row, column);
            row++, column += 3;
            for (; row < size && column >= 0; row += 2, column -= 2) placeWord(row, column);
            row += 3, column++;
        }
        if (at(size - 1, size - 1) == unset) at(size - 1, size - 1) = at(size - 2, size - 2) = 1;
    }
    bool dark(int row, int column) const { return modules[row * size + column] == 1; }

 private:
    static constexpr signed char unset = -1;
    struct place {
        int row, column;
    };

    signed char& at(int row, int column) { return modules[row * size + column]; }

    // Where the matrix ends, a word goes on at the opposite side. Negative places count from the end.
    void place8(const std::array<place, 8>& places) {
        int bit = 7;
        for (const auto [row, column] : places) {
            const int r = row < 0 ? row + size : row, c = column < 0 ? column + size : column;
            at(r, c) = *next >> bit-- & 1;
        }
        next++;
    }

    void placeCorner(int row, int column) {
        if (row == size && column == 0)
            place8({{{-1, 0}, {-1, 1}, {-1, 2}, {0, -2}, {0, -1}, {1, -1}, {2, -1}, {3, -1}}});
        if (row == size - 2 && column == 0 && size % 4)
            place8({{{-3, 0}, {-2, 0}, {-1, 0}, {0, -4}, {0, -3}, {0, -2}, {0, -1}, {1, -1}}});
        if (row == size - 2 && column == 0 && size % 8 == 4)
            place8({{{-3, 0}, {-2, 0}, {-1, 0}, {0, -2}, {0, -1}, {1, -1}, {2, -1}, {3, -1}}});
        if (row == size + 4 && column == 2 && size % 8 == 0)
            place8({{{-1, 0}, {-1, -1}, {0, -3}, {0, -2}, {0, -1}, {1, -3}, {1, -2}, {1, -1}}});
    }

    void placeWord(int row, int column) {
        if (row >= size || column < 0 || row < 0 || column >= size || at(row, column) != unset) return;
        static constexpr place shape[] = {{-2, -2}, {-2, -1}, {-1, -2}, {-1, -1}, {-1, 0}, {0, -2}, {0, -1}, {0, 0}};
        std::array<place, 8> places;
        for (int i = 0; i < 8; i++) {
            int r = row + shape[i].row, c = column + shape[i].column;
            const int shift = 4 - (size + 4) % 8;
            if (r < 0) r += size, c += shift;
            if (c < 0) c += size, r += shift;
            places[i] = {r, c};
        }
        place8(places);
    }

    const int size;
    std::vector<signed char> modules;
    const unsigned char* next;
};

// The regions with their frames: solid at the left and the bottom, dotted at the other sides.
QImage draw(const placement& data, const symbolSize& size) {
    QImage image(size.modules, size.modules, QImage::Format_Mono);
    const int region = size.region();
    for (int y = 0; y < size.modules; y++)
        for (int x = 0; x < size.modules; x++) {
            const int column = x % region, row = y % region;
            bool dark;
            if (column == 0 || row == region - 1)
                dark = true;
            else if (row == 0)
                dark = x % 2 == 0;
            else if (column == region - 1)
                dark = y % 2;
            else
                dark = data.dark(y - 1 - 2 * (y / region), x - 1 - 2 * (x / region));
            image.setPixel(x, y, dark);
        }
    return image;
}

}  // namespace

QImage datamatrix::encode(const QString& text) {
    std::optional<codewords> words = encodeAscii(text);
    if (!words || words->empty()) return {};
    const auto size = std::find_if(std::begin(sizes), std::end(sizes),
                                   [&](const symbolSize& s) { return s.dataWords >= int(words->size()); });
    if (size == std::end(sizes)) return {};
    addPadding(&*words, size->dataWords);
    addCorrection(&*words, *size);
    return draw(placement(*words, size->mapping()), *size);
}
