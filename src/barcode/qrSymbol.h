#pragma once

#include <QByteArray>
#include <QImage>
#include <QString>

#include <vector>

// The modules of a QR Code or Micro QR Code while it is built: first the patterns, then the codewords in the room
// between them, then a mask over the codewords. Column 0 is the left one, row 0 the top.
class qrSymbol {
 public:
    explicit qrSymbol(int width) : width(width), modules(width * width, free) {}

    bool dark(int column, int row) const { return at(column, row) & 1; }
    void setPattern(int column, int row, bool dark) { at(column, row) = static_cast<unsigned char>(pattern | dark); }
    void addFinder(int left, int top);  // with the light frame around it

    // Fills the free modules, going up and down in pairs of columns from the right; what is left over stays light.
    // Column `skipped` holds no data.
    void place(const std::vector<unsigned char>& codewords, int skipped);
    qrSymbol masked(int mask) const;  // with one of the eight masks of QR Code

    QImage image() const;  // a pixel for each module, 1 is dark

    const int width;

 private:
    enum : unsigned char { free = 0, data = 2, pattern = 4 };  // and 1 for dark
    unsigned char& at(int column, int row) { return modules[row * width + column]; }
    unsigned char at(int column, int row) const { return modules[row * width + column]; }

    std::vector<unsigned char> modules;
};

// The bytes that a symbol holds: Latin-1 when the text allows it, else UTF-8 with a byte-order mark.
QByteArray qrBytes(const QString& text);

// The codewords of a symbol, filled bit by bit.
class bitStream {
 public:
    void append(int bits, unsigned value);  // the highest bit first
    void append(const QByteArray& bytes);
    int size() const { return length; }
    // Closes the data and fills the rest of `codewords` codewords. Where there is room, `terminator` zeros come first.
    std::vector<unsigned char> padded(int codewords, int terminator);

 private:
    std::vector<unsigned char> words;
    int length = 0;
};

// A value with its check bits behind it, by the generator of a BCH code.
constexpr int withCheckBits(int value, int generator, int checkBits) {
    int rest = value << checkBits;
    for (int bit = 31 - checkBits; bit >= 0; bit--)
        if (rest >> (bit + checkBits) & 1) rest ^= generator << bit;
    return value << checkBits | rest;
}
