/*
 * Connects plug-in libraries with the pictures that show them. Handlers of the same file share one
 * root object and a count of those that show it, so the plug-in starts with the first and stops
 * with the last. Its signals set flags, which process() clears at a repaint by fetching the image
 * or the placement.
 */
#include "background/backgroundPlugInHandler.h"

#include "background/backgroundPicture.h"
#include "background/backgroundPlugIn.h"
#include "layoutwindow/razive.h"
#include "macro/inGui.h"

#include <QFileInfo>
#include <QHash>
#include <QPluginLoader>

#include <cstdio>

// The object of a file, for all pictures that show it.
struct backgroundPlugInHandler::library {
    QObject* root;
    backgroundPlugIn* plugIn;
    int showing = 0;

    ~library() { delete root; }
};

backgroundPlugInHandler::backgroundPlugInHandler(std::shared_ptr<library> used) : used(std::move(used)) {
    connect(this->used->root, SIGNAL(imageUpdate()), this, SLOT(imageUpdateRequest()));
    connect(this->used->root, SIGNAL(posUpdate()), this, SLOT(posUpdateRequest()));
}

// Runs before the member used is released, so a plug-in that still shows is stopped before its
// root object can be deleted.
backgroundPlugInHandler::~backgroundPlugInHandler() { run(false); }

static void tell(const char* text, const QString& detail) {
    if (razive::debug) std::printf("%s (%s)\n", text, qPrintable(detail));
}

backgroundPlugInHandler* backgroundPlugInHandler::open(const QString& fileName) {
    static QHash<QString, std::weak_ptr<library>> libraries;
    const QString path = QFileInfo(fileName).absoluteFilePath();
    // The hash holds weak pointers: a library ends with its last handler, and an expired entry
    // leads to a new load here.
    std::shared_ptr<library> used = libraries.value(path).lock();
    if (!used) {
        tell("try to load plugin", path);
        QPluginLoader loader(path);
        // What the file says about itself is read without running any of its code.
        if (loader.metaData().value("IID").toString() != QLatin1String(backgroundPlugIn_iid)) {
            tell("no background plugin", path);
            return nullptr;
        }
        QObject* root = loader.instance();
        auto* plugIn = qobject_cast<backgroundPlugIn*>(root);
        if (!plugIn) {
            tell("not loaded", loader.errorString());
            return nullptr;
        }
        tell("plug in loaded", path);
        used.reset(new library{root, plugIn});
        libraries[path] = used;
    }
    return new backgroundPlugInHandler(std::move(used));
}

std::shared_ptr<backgroundPlugInHandler> backgroundPlugInHandler::load(const QString& fileName) {
    backgroundPlugInHandler* handler = inGui([&] { return open(fileName); });
    if (!handler) return nullptr;
    // The last copy may go on any thread, but stop() and the deletion of the root object belong on
    // the GUI thread.
    const auto end = [](backgroundPlugInHandler* h) {
        QThread::currentThread() == h->thread() ? delete h : h->deleteLater();
    };
    return std::shared_ptr<backgroundPlugInHandler>(handler, end);
}

void backgroundPlugInHandler::run(bool on) {
    if (running == on) return;
    running = on;
    // With two handlers that show one file and then hide it, the count goes 1, 2, 1, 0: start()
    // comes at the first step, stop() at the last.
    if (on && used->showing++ == 0) used->plugIn->start();
    if (!on && --used->showing == 0) used->plugIn->stop();
}

void backgroundPlugInHandler::process(backgroundPicture* picture, bool shown) {
    const bool starts = shown && !running;
    run(shown);
    if (starts) picture->name = used->plugIn->getName();
    // Flags stay set while the picture is hidden. imagePending begins as true, so the first
    // repaint that shows the picture fetches an image without waiting for a signal.
    if (!shown) return;
    // What is announced during a call counts for the next repaint.
    if (std::exchange(imagePending, false)) picture->setImage(used->plugIn->getImage());
    if (std::exchange(posPending, false))
        used->plugIn->getPos(&picture->offsetX, &picture->offsetY, &picture->scaleX, &picture->scaleY, &picture->shearX,
                             &picture->shearY, &picture->rotation);
}

void backgroundPlugInHandler::imageUpdateRequest() {
    imagePending = true;
    emit updateDrawing();
}

#include "moc_backgroundPlugInHandler.cpp"
