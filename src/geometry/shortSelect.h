#pragma once

// Which of the four edges of a box are selected, in one byte.
class shortSelect {
 public:
    void setBit(char i) { bits |= mask(i); }
    void clearBit(char i) { bits &= ~mask(i); }
    bool testBit(char i) const { return bits & mask(i); }
    bool any() const { return bits; }
    void setBit(char i, bool on) { on ? setBit(i) : clearBit(i); }

 private:
    static unsigned char mask(char i) { return i >= 0 && i < 4 ? 1 << i : 0; }

    unsigned char bits = 0;
};
