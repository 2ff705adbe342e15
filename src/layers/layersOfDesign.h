#pragma once

#include "layers/layers.h"
#include "setup/netLibrary.h"

#include <memory>
#include <optional>
#include <vector>

class QBitArray;
class layoutDesign;

// The layer table of a design: all that its files say of layers, and that the user sets. It is made from the user's own
// table when it is first asked for.
//
// What the user sets at one table goes to his own, and from there to each open design that had the same. Where a file
// calls a layer otherwise, whether that is seen is the file's own. A bundle is apart: it changes in its own window
// only, and the user's table takes what is set there as long as both have the same heights and roles.
//
// Example: "metal" is blue in a mask, in the user's table, and in a bundle that he has received. Red in the mask makes
// it red in new designs, too, and leaves the bundle as it is.
//
// The active window and threads that help another one have the right table at hand. All others say for whom they work:
//
// | what happens                                             | scope                               |
// |----------------------------------------------------------|-------------------------------------|
// | I paint, print or list layers                            | atWork(design)                      |
// | the user sets them up in a dialog                        | atWork(design, work::setUp)         |
// | I open, join or save a file                              | atWork(design, work::open, ...)     |
// | I take shapes from another design                        | atWork(design, work::receive)       |
// | I work for another window, and set no layers             | atHand(design)                      |
// | I start a thread, a macro runs, or a command sets layers | forRun(design)                      |
// | a Python script runs; it calls something                 | forScript(design); forCall(design)  |
// | the windows answer while a script waits                  | forWindows                          |
// | the user's own table is meant, whatever is open          | forUser                             |
// | layers are only put out of sight, or back                | forEye, inside of one of the others |
class layersOfDesign {
    struct ownTable;
    enum class share { nothing, common, all };  // of what is set: what the user's table takes

 public:
    layersOfDesign();
    ~layersOfDesign();
    layersOfDesign(const layersOfDesign&) = delete;
    layersOfDesign& operator=(const layersOfDesign&) = delete;

    // To look at them, for a picture or a list: what is changed is lost. To set them up, as the user does in a dialog.
    // To open, join or save a file. To take shapes of another design.
    enum class work { look, setUp, open, join, save, receive };

    // While it lives, the calling thread and those that help it work on a copy. What a file says of layers is the
    // design's when it ends.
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
        void keep(ownTable* own, int n, share toUser);  // of a layer that has changed
        void useAsInBundle();
        void keepBundle(ownTable* own, int displayed);
        QBitArray standingForPairs(QBitArray used) const;
        void remember(const QBitArray& inPairs) const;

        const layoutDesign& design;
        const QString file;
        layersOfDesign* const of;
        const work kind;
        const bool tellsLayers, isBundle;
        bool isRefused = false;
        unsigned before = 0;
        std::unique_ptr<layerTable> table;
    };

    // What its drawings call a layer whose number they have chosen: elsewhere, that name is on another one. Else null.
    QString nameInDrawings(int n) const;

    // The design has been saved, and goes on with that file: a copy or a picture beside it isn't meant.
    void belongTo(const QString& file);
    bool hasOtherTechnology() const;  // in a bundle: than the user, whose table new designs have
    bool isOfBundle() const;          // also when a mask was saved from it since

    // Of a bundle, which a save writes.
    int countInBundle(const layoutDesign& design) const;
    std::optional<QList<netLibrary>> libraries() const;  // as it lists them
    void listLibraries(const std::optional<QList<netLibrary>>& all);
    // Since it was opened or saved, somebody has set up layers or libraries, and not only for the eye.
    bool lacksInBundle() const;

    void forget();  // its cells go
    // Where copies have lain, others may. Undo and Redo bring them back.
    void followCopies(layoutDesign& design, bool comeBack = false);
    bool haveChanged();  // since the window has asked last

    // --- Which table a thread has at hand ---

    void becomeActive();  // its window has: the calling thread goes on with them until it ends

    // While it lives, the calling thread works for the design, and finds its layers; without one, it goes on with those
    // that it has. Designs may end meanwhile: who comes back to one finds the user's.
    class atHand {
     public:
        explicit atHand(const layoutDesign* design);
        explicit atHand(const layerTable& ofWaiting);  // of a thread that waits for this one
        ~atHand();
        atHand(const atHand&) = delete;
        atHand& operator=(const atHand&) = delete;

     protected:
        explicit atHand(unsigned design, bool isOfScript = false);

     private:
        friend layersOfDesign;
        void begin(unsigned design);
        atHand& outermost() { return outer ? outer->outermost() : *this; }

        std::shared_ptr<ownTable> kept;
        unsigned before = 0;
        bool isIdle = false;
        atHand* const outer;
        const bool isOfScript;
    };
    // The same for who sets layers, too, as a macro does: that counts for others when it ends.
    class forRun {
     public:
        explicit forRun(const layoutDesign* design);
        ~forRun();

     private:
        const atHand own;
    };
    // A single call of a script: for the design of its object, or without one for that of the script.
    class forCall : public atHand {
     public:
        explicit forCall(const layoutDesign* design = nullptr);
    };
    void openedByThread();  // by a script

    // While it lives, the windows answer below a script's call, and find the layers of the active one.
    class forWindows {
     public:
        forWindows();
        ~forWindows();
        forWindows(const forWindows&) = delete;
        forWindows& operator=(const forWindows&) = delete;

     private:
        atHand* const script;
        const unsigned before;
    };

    // While it lives, a script runs. Its calls find the layers of the design, and then those of what it has opened
    // last. Between them, the windows go by their own.
    class forScript {
     public:
        explicit forScript(const layoutDesign* design);
        ~forScript();

     private:
        const forWindows others;  // below a call that runs another script
        const unsigned before;
    };

    // While it lives, the calling thread finds the user's own table, whatever it works for.
    class forUser {
     public:
        forUser();
        ~forUser();
        forUser(const forUser&) = delete;
        forUser& operator=(const forUser&) = delete;

     private:
        layerTable* const before;
    };

    // While it lives, the user brings layers into use or out of it only to see less: bundles keep theirs. Where he goes
    // by the shapes of the design, others keep theirs, too.
    class forEye {
     public:
        explicit forEye(bool goesByShapes = false);
        ~forEye();
        forEye(const forEye&) = delete;
        forEye& operator=(const forEye&) = delete;

     private:
        const bool goesByShapes;
    };

    static std::vector<layer> ofUser();
    // All tables as they are: what a dialog does until it is cancelled.
    struct state;
    static std::shared_ptr<const state> now();
    static void putBack(const state& before);

 private:
    enum class by { macro, dialog, eye, shapes };  // the last two: forEye
    struct news;
    static void takeOver(layerTable& at, by who = by::macro);
    static share sharedBy(const layerTable& at, bool isTechnology = false);
    static void take(layerTable& at, int n, const layer& from, const layer& to, by who, share toUser);
    static bool useInBundle(ownTable* bundle, int n, const layer& from, const layer& to, by who);
    static void tellUser(const news& set, bool isApart, share toUser);
    static void tellOthers(int n, const layer& before, const layerTable& at);
    static std::shared_ptr<ownTable> tableOf(unsigned design);
    static layerTable* tableAgain(unsigned design);
    static unsigned designOf(const layerTable& table);
    static unsigned designAtHand();
    static unsigned ofScript();
    static void goOn(unsigned design);
    static const layoutDesign* begun(const layoutDesign* design);
    static void beginAnew(ownTable* table);
    std::shared_ptr<ownTable> made() const;

    static thread_local atHand* innermost;

    const unsigned number;              // no other design ever has it
    std::unique_ptr<layerTable> spare;  // for the next picture: making one takes longer than filling it
};
