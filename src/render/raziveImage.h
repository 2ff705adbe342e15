#pragma once

#include "geometry/strans.h"

#include <QImage>
#include <QString>

#include <atomic>
#include <cstdint>

class raziveImagePainter;

// A picture of a layout: a buffer one pixel larger on each side than asked for, and how database units map to it.
class raziveImage {
 public:
    raziveImage(int width, int height);
    raziveImage(const raziveImage&) = delete;
    raziveImage& operator=(const raziveImage&) = delete;
    virtual ~raziveImage();

    virtual void resize(int width, int height);
    void reset();          // empties the picture before a paint
    void setBackground();  // fills it with the background colour
    void setDrawTrans(strans trans);
    void setPaintAbort(std::atomic<bool>* flag) { paintAbort = flag; }
    void printMessage(const QString& text);
    void waitFinished();  // until everything handed to the painter's threads is drawn

    raziveImagePainter* painter = nullptr;  // owned
    QImage buffer;                          // 32 bit
    std::atomic<bool> changed = true;       // drawn into since the last snapshot
    std::atomic<bool>* paintAbort = nullptr;
    std::uint32_t background = 0;
    strans drawTrans;
};
