#pragma once

#include "layers/layers.h"

#include <memory>
#include <mutex>
#include <vector>

// What the files of a design have brought to the layer table: names, colours, numbers for saving, technology.
//
// With a layout window, the table is the user's, and what a file brings stays there. Without one, it belongs to the
// design: each file is read as if it were the first one, and saved with the layers that it came with, also while other
// threads work on other files. In between, a script finds the layers of the file that its thread has opened last. What
// it changes there is no part of any file, and stays for all.
class layersOfDesign {
 public:
    enum class work { open, join, save };

    // While it lives, the calling thread works on a file of the design.
    class atWork {
     public:
        atWork(layersOfDesign* design, work kind);
        ~atWork();
        atWork(const atWork&) = delete;
        atWork& operator=(const atWork&) = delete;

     private:
        layersOfDesign* const design;
        const work kind;
        std::vector<layer> before;  // without those of the design
        std::unique_ptr<layers::table> own;
    };

    // Before a script looks at the table, and until it has: another thread may have opened a file since.
    static std::unique_lock<std::mutex> showThoseOfThread();

 private:
    struct changes;
    static void show(const std::shared_ptr<const changes>& next);
    static std::shared_ptr<const changes> shown;                    // in the table of the program
    static thread_local std::shared_ptr<const changes> openedLast;  // by this thread

    std::shared_ptr<const changes> brought;
};
