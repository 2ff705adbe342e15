#pragma once

#include <ctime>

// Milliseconds that this program has computed since the clock was made. What else runs on the machine does not count.
class cpuClock {
 public:
    int elapsed() const { return int((std::clock() - begin) * 1000 / CLOCKS_PER_SEC); }
    int restart() {
        const int time = elapsed();
        begin = std::clock();
        return time;
    }

 private:
    std::clock_t begin = std::clock();
};
