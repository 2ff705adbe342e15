#pragma once

// While a thread has one of these, the changes that a design tells it are the markers of a rule check, which are no
// part of the layout.
class markerChange {
 public:
    markerChange() { going++; }
    ~markerChange() { going--; }
    markerChange(const markerChange&) = delete;
    markerChange& operator=(const markerChange&) = delete;
    static bool isGoing() { return going > 0; }

 private:
    static thread_local int going;
};
