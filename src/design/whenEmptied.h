#pragma once

#include <functional>

class layoutDesign;

// What a tool does each time before all cells leave its design, as for another file. Called by whoever empties it, in
// any thread.
class whenEmptied {
 public:
    whenEmptied(const layoutDesign* d, std::function<void()> w);
    ~whenEmptied();
    whenEmptied(const whenEmptied&) = delete;
    whenEmptied& operator=(const whenEmptied&) = delete;

    static void tell(const layoutDesign* emptied);

 private:
    const layoutDesign* const design;
    const std::function<void()> work;
};
