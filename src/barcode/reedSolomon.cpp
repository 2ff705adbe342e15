/*
 * Multiplies field elements through tables of powers and logarithms of 2; the constructor fills
 * those before it builds the generator by which correction() divides.
 */
#include "barcode/reedSolomon.h"

reedSolomon::reedSolomon(int fieldPolynomial, int firstRoot, int count) : generator(count, 0) {
    for (int i = 0, power = 1; i < 255; i++) {
        powers[i] = static_cast<unsigned char>(power);
        logarithms[power] = static_cast<unsigned char>(i);
        power *= 2;
        // Needs the polynomial's x^8 term: 0x11d turns 256 into 29, back within the table.
        if (power > 255) power ^= fieldPolynomial;
    }
    // Multiplies by (x - root), one root after the other.
    if (count > 0) generator.back() = 1;
    // With roots 1 and 2 the two places go from 0, 1 to 1, 1 to 3, 2.
    for (int i = 0; i < count; i++) {
        const unsigned char root = powers[(firstRoot + i) % 255];
        for (int j = 0; j < count; j++)
            generator[j] = product(generator[j], root) ^ (j + 1 < count ? generator[j + 1] : 0);
    }
}

unsigned char reedSolomon::product(unsigned char a, unsigned char b) const {
    // Zero has no logarithm, so it is caught first.
    return a && b ? powers[(logarithms[a] + logarithms[b]) % 255] : 0;
}

// The remainder of the data, shifted by as many places, divided by the generator.
std::vector<unsigned char> reedSolomon::correction(const std::vector<unsigned char>& data) const {
    std::vector<unsigned char> rest(generator.size(), 0);
    for (unsigned char codeword : data) {
        const unsigned char factor = codeword ^ rest.front();
        rest.erase(rest.begin());
        rest.push_back(0);
        for (std::size_t i = 0; i < rest.size(); i++) rest[i] ^= product(generator[i], factor);
    }
    return rest;
}
