#pragma once

#include "render/drawpixmap.h"

#include <QDeadlineTimer>
#include <QSize>
#include <QThread>
#include <QTimer>

#include <memory>
#include <mutex>

class paintSource;

// Paints what a canvas has open while the user goes on working. It is the canvas's picture at the same time.
//
// Any thread may start and abort a paint; the view and the size belong to the canvas. What a change of the design keeps
// out or ends is painted when the design is free again.
class paintPixmapThread : public QThread, public drawpixmap {
    Q_OBJECT
 public:
    // The first view: its offset in pixels, and pixels per database unit.
    paintPixmapThread(std::unique_ptr<paintSource> source, int offsetX, int offsetY, double scale);
    ~paintPixmapThread() override;

    void resize(int width, int height) override;  // ends a paint
    // Takes the size that a canvas has on a display; false when it has that already.
    bool fit(QSize canvas, double ratio);
    void startPaint();               // anew, when a paint is on its way: nobody waits until that has stopped
    void waitIfQuick(bool inSteps);  // for a picture that is there in a moment, if the one before was
    void abortPaint();               // and waits until the thread has stopped
    void endPaint() { abortPaint(); }
    // The view with everything in it, painted by the calling thread, which keeps the design as it is. The canvas goes
    // on meanwhile. The flag ends the paint.
    QImage wholePicture(bool* abort = nullptr);
    bool hasBegun() const override;
    bool isUnfinished() const override { return begun != 0; }
    bool isAwaited() override;
    void partShown() override;

 signals:
    void updateRequest();  // there is something new to show
    void timerStart(int msec);

 public slots:
    void updates();

 protected:
    void run() override;

 private:
    void stop();
    void paintLater();
    bool paint();                // false: a picture is still to come
    bool goesOn(bool complete);  // after a paint
    bool isNews();

    static constexpr int moment = 20;
    const std::unique_ptr<paintSource> source;
    QTimer updateTimer;
    bool abortFlag = false;
    std::mutex turnMutex;     // guards what the thread does after a paint
    bool isPainting = false;  // it will look there
    bool paintsAnew = false;
    std::atomic<qint64> begun = 0;        // when the paint under way did, in milliseconds; 0 when there is none
    std::atomic<qint64> stale = 0;        // since when the canvas shows an older picture
    std::atomic<qint64> duration = 0;     // of the last complete picture
    std::atomic<qint64> waited = 0;       // when somebody last did
    std::atomic<bool> isMissing = false;  // the picture, because the design wasn't free
    std::mutex controlMutex;              // one thread at a time starts, ends or resizes
};
