#pragma once

#include "render/raziveImage.h"

#include <QPixmap>

#include <mutex>

// A picture that can be looked at while it is being painted.
class razivePixmap : public raziveImage {
 public:
    using raziveImage::raziveImage;
    void resize(int width, int height) override;

    QImage getImage();

 protected:
    QPixmap getPixmap();  // on the GUI thread; renewed only after changes
    QPixmap pixmap;       // the last one that was asked for

 private:
    std::mutex imageMutex;  // the buffer is replaced or copied
};
