#pragma once

#include "geometry/strans.h"
#include "render/raziveImageDispatcher.h"

#include <QImage>
#include <QString>

#include <atomic>
#include <cstdint>
#include <memory>

class cellStamps;
class raziveImagePainter;
struct knownLetterings;

// A picture of a layout: a buffer that is two pixels wider and higher than asked for, and how database units map to it.
//
//     raziveImage image(width, height);
//     image.setDrawTrans(trans);
//     image.setBackground();
//     someCell->paint(image.painter.get(), false);
//     image.buffer.save(fileName);
//
// A picture on the screen is also painted by several threads, after setMultiThread().
class raziveImage : public raziveImageDispatcher {
 public:
    raziveImage(int width, int height);
    raziveImage(const raziveImage&) = delete;
    raziveImage& operator=(const raziveImage&) = delete;
    virtual ~raziveImage();

    int width() const { return buffer.width() - 2; }
    int height() const { return buffer.height() - 2; }

    virtual void resize(int width, int height);
    void setMultiThread();  // once, before anything is painted
    void reset();           // an empty picture, painters ready for a new paint
    void setBackground();
    void fill(QRgb paper);
    void setTransparent();  // for a picture that is drawn into another one: changes nothing where no shape is
    void followSettings();  // other painters, when the settings want it; while nothing is painted
    void setDrawTrans(const strans& trans);
    void setPaintAbort(bool* flag);  // raised by another thread to end a paint
    void printMessage(const QString& text);

    void markChanged() {
        if (!changed.load(std::memory_order_relaxed)) changed = true;  // many threads: no needless writes
    }

    QImage buffer;                       // 32 bit; not copied, since painters keep its address
    std::atomic<bool> changed = true;    // drawn into since the last snapshot
    std::atomic<double> pixelRatio = 1;  // of a scaled display: how many pixels of the buffer are one for the user
    std::uint32_t background = 0;        // such pixels are left out when the picture is drawn into another one
    bool isCanvas = false;               // on the screen
    bool isWhitePage = false;  // whatever the canvas is; other pictures have texts in the colours of the layers
    bool isCrowded = false;    // more cells than names can be read: small ones have none
    bool* paintAbort;
    std::uint32_t number = 0;  // of the picture: what is known for it doesn't hold for the next one
    strans drawTrans;
    std::unique_ptr<raziveImagePainter> painter;
    bool mayPostpone = false;                // cells, because waitFinished() follows
    std::shared_ptr<knownLetterings> texts;  // of this picture and the small ones in it
    std::shared_ptr<cellStamps> stamps;      // likewise
};
