#pragma once

#include <array>
#include <vector>

// Error correction codewords over the 256 elements of the field that a polynomial generates.
class reedSolomon {
 public:
    // `count` codewords for each block; the generator's roots begin at the power `firstRoot`.
    reedSolomon(int fieldPolynomial, int firstRoot, int count);

    std::vector<unsigned char> correction(const std::vector<unsigned char>& data) const;

 private:
    unsigned char product(unsigned char a, unsigned char b) const;

    std::array<unsigned char, 255> powers;
    std::array<unsigned char, 256> logarithms{};
    std::vector<unsigned char> generator;  // without the leading 1, the highest degree first
};
