#pragma once

#include "layers/layers.h"
#include "setup/netLibrary.h"

#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <vector>

class QBitArray;
class layoutDesign;

// What the files of a design say of its layers: names, colours, numbers in masks, and which are in use. That stands on
// top of the user's table, for this design only. What else a file sets, such as fills and heights, is the user's, too;
// without a window, it is the design's. A bundle keeps all that it says of its layers until that is set in its own
// window, whatever the windows have in common by then.
class layersOfDesign {
    struct own {
        layer is, was;         // what isn't told apart by a mark is the design's where the two differ
        bool isInUse = false;  // with a layer mapping: when a file was read or saved last
        std::optional<layer> inBundle{};
    };
    struct layersOfFiles : std::map<int, own> {
        QString file;               // opened or saved last
        int displayedInBundle = 0;  // 0: the design has none
        // The windows have the technology of another file in common: levels that are set by that have to be found anew.
        bool isOfOther = false, needsLevels = false;
    };

 public:
    // To look at them, for a picture or a list: what is changed is lost. To set them up, as the user does in a dialog.
    // To open, join or save a file. To take shapes of another design.
    enum class work { look, setUp, open, join, save, receive };

    // While it lives, layers::num has the layers of the design, for the calling thread and those that help it.
    class atWork {
     public:
        // `tellsLayers`: the file has their names, colours and numbers in masks by itself.
        explicit atWork(const layoutDesign& design, work kind = work::look, const QString& file = {},
                        bool tellsLayers = false);
        ~atWork();
        atWork(const atWork&) = delete;
        atWork& operator=(const atWork&) = delete;

        void refuse() { isRefused = true; }  // nothing stays
        bool isTechnology = false;           // what the file says of layers is the user's

     private:
        void recall();
        void repaint();
        void keep();
        void keep(int n);  // of a layer that has changed
        void writeBundle();
        void keepBundle(int displayed);
        QBitArray standingForPairs(QBitArray used) const;
        void remember(const QBitArray& inPairs) const;

        const layoutDesign& design;
        const QString file;
        layersOfDesign* const of;
        const work kind;
        const bool tellsLayers, isBundle;
        bool isRefused = false;
        std::unique_ptr<layerTable> table;
        std::vector<layer> before;
    };

    // What its drawings call a layer whose number they have chosen: elsewhere, that name is on another one. Else null.
    QString nameInDrawings(int n) const;

    // Of a bundle, which a save writes.
    int countInBundle(const layoutDesign& design) const;
    std::optional<QList<netLibrary>> libraries;  // as it lists them

    void forget();                             // its cells go
    void forgetEmptied(layoutDesign& design);  // where copies have lain, others may

    // --- The table of the program shows one design's layers ---

    void becomeActive();  // its window has

    // While it lives, a macro or a script of the calling thread finds those of the design, or of one that it opens.
    // Without a design, it begins with what the caller finds.
    class forRun {
     public:
        explicit forRun(const layoutDesign* design);
        ~forRun();
        forRun(const forRun&) = delete;
        forRun& operator=(const forRun&) = delete;

     private:
        std::shared_ptr<layersOfFiles> before;
        const bool isInFile;
    };
    // While it lives, the user brings layers into use or out of it only to see less: bundles keep theirs. Those without
    // shapes in the design at hand are missing there only (`goesByShapes`).
    class forEye {
     public:
        explicit forEye(bool goesByShapes = false);
        ~forEye();
        forEye(const forEye&) = delete;
        forEye& operator=(const forEye&) = delete;

     private:
        const bool goesByShapes;
    };
    void openedByThread();  // by a script, whose thread finds its layers from now on
    // Before a script looks at the table, and until it has: another thread may have opened a file since.
    static std::unique_lock<std::mutex> showThoseOfThread();

    static std::vector<layer> ofUser();  // the table without what files say
    // Both as they are: what a dialog does until it is cancelled.
    struct state;
    std::shared_ptr<const state> now() const;
    void putBack(const state& before);

 private:
    struct shownLayer {
        layer users, seen;
    };
    static layer withFiles(layer users, const own& inDesign);
    static void putIntoBundle(int n, layer* shown, const layer& said, bool hasShapes);
    static void changeInBundle(layersOfFiles* of, int n, const layer& from, const layer& to, bool isInDialog);
    static layer& ofUser(int n);
    static void copyUsers(layer* to);
    enum class by { macro, dialog, eye, shapes };  // the last two: forEye
    static void take(int n, const layer& seen, const layer& now, layer* users, layersOfFiles* of, by who);
    static void takeOver(by who = by::macro);
    static void show(const std::shared_ptr<layersOfFiles>& next);
    static void showActive();
    static void showToThread();
    static bool isOfUser();

    static std::shared_ptr<layersOfFiles> shown, active;
    static thread_local std::shared_ptr<layersOfFiles> ofThread;
    static std::map<int, shownLayer> covered;  // of the table, by layers of the design that is shown

    const std::shared_ptr<layersOfFiles> all = std::make_shared<layersOfFiles>();
    std::unique_ptr<layerTable> spare;  // for the next picture: making one takes longer than filling it
};
