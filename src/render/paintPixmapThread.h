#pragma once

#include "render/drawpixmap.h"

#include <QThread>

class drawingField;

// Paints the design of a canvas while the user goes on working.
class paintPixmapThread : public QThread, public drawpixmap {
    Q_OBJECT
 public:
    explicit paintPixmapThread(drawingField* field);
    ~paintPixmapThread() override;

    void startPaint();  // anew, when a paint is on its way
    void abortPaint();  // and waits until the thread has stopped
    void endPaint() { abortPaint(); }

 signals:
    void updateRequest();  // there is something new to show

 protected:
    void run() override;

 private:
    drawingField* field;
    std::atomic<bool> abortFlag = false;
};
