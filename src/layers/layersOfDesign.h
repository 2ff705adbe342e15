#pragma once

#include "layers/layers.h"
#include "layers/namesOfFiles.h"

#include <memory>
#include <mutex>
#include <vector>

class layoutDesign;

// What the files of a design have brought to the layer table: names, colours, numbers for saving, technology.
//
// Each file is read and saved with a table of its own: the user's, in which the layers of the design are called as in
// its files. What he sets meanwhile isn't touched, and a refused file has changed nothing.
//
// With a layout window, what was read goes into his table then. Names, colours and numbers leave it with the cells of
// the design, and are left out where another window needs the layer; the rest stays. Without a window, all of it
// belongs to the design: each file is read as if it were the first one, and saved with the layers that it came with,
// also while other threads work on other files. In between, a script finds the layers of the file that its thread has
// opened last. What it changes there is no part of any file, and stays for all.
class layersOfDesign {
 public:
    enum class work { open, join, save };

    // While it lives, the calling thread works on a file of the design.
    class atWork {
     public:
        // Most formats have no names for layers: of such a file it knows those that it was saved with here.
        atWork(layoutDesign* design, work kind, const QString& fileWithoutNames = {});
        ~atWork();
        atWork(const atWork&) = delete;
        atWork& operator=(const atWork&) = delete;

        void refuse() { isRefused = true; }  // nothing of the file stays
        bool isTechnology = false;           // what it says about layers is the user's

     private:
        layersOfDesign* of;
        const work kind;
        const bool hasWindow;
        bool isRefused = false;
        std::vector<layer> before;  // as the user has them
        std::unique_ptr<layers::table> own;
    };

    void remember(const QString& fileName);   // that was saved
    void forget(const layoutDesign* design);  // its cells go
    // What its layers are called: as in its files, and where the user has drawn since, as he saw them.
    namesOfFiles::looks follow(const QBitArray& used);

    // Before a script looks at the table, and until it has: another thread may have opened a file since.
    static std::unique_lock<std::mutex> showThoseOfThread();

 private:
    struct changes;
    static void show(const std::shared_ptr<const changes>& next);
    static std::shared_ptr<const changes> shown;                    // in the table of the program
    static thread_local std::shared_ptr<const changes> openedLast;  // by this thread

    std::shared_ptr<const changes> brought;  // without a window
    namesOfFiles::looks names;
};
