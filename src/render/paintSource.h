#pragma once

#include <memory>

class drawpixmap;
class paintPixmapThread;

// What a canvas has open, as its paint thread sees it. Everything here runs on the thread that paints.
class paintSource {
 public:
    virtual ~paintSource() = default;

    virtual const void* subject() const { return nullptr; }  // another one has nothing to do with the picture before
    virtual unsigned edition() const { return 0; }           // another one: more than the view has changed

    // For a paint beside the user's work. False: a change has the design, and it is tried again later.
    virtual bool lockForPainting() = 0;
    virtual void unlockAfterPainting() = 0;

    // Before anything is painted, and until it is: layers look as the design has them.
    virtual std::shared_ptr<void> ownLayers() const { return {}; }
    virtual void paint(paintPixmapThread& picture) = 0;  // in the time that a user waits: with less detail
    virtual void paintWhole(drawpixmap& picture) = 0;    // with everything, on any thread
};
