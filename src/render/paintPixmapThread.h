#pragma once

#include "render/drawpixmap.h"

#include <QElapsedTimer>
#include <QThread>
#include <QTimer>

#include <mutex>

class drawingField;
class schematicDisplay;

// Paints the design of a canvas while the user goes on working. It is the canvas's picture at the same time.
//
// Any thread may start and abort a paint; the view and the size belong to the canvas.
class paintPixmapThread : public QThread, public drawpixmap {
    Q_OBJECT
 public:
    explicit paintPixmapThread(drawingField* field);
    explicit paintPixmapThread(schematicDisplay* display);
    ~paintPixmapThread() override;

    void resize(int width, int height) override;  // ends a paint
    void startPaint();                            // anew, when a paint is on its way
    void abortPaint();                            // and waits until the thread has stopped
    void endPaint() { abortPaint(); }
    void paintNow();  // in the calling thread, which has ended the paint and keeps the design as it is

 signals:
    void updateRequest();  // there is something new to show
    void timerStart(int msec);

 public slots:
    void updates();

 protected:
    void run() override;

 private:
    paintPixmapThread(int offsetX, int offsetY, double scale);
    void stop();
    void paintField();
    void paintCells();
    void paintMarks();
    void paintSheet();
    void paintSurroundings();
    void paintShownNode();
    std::uint8_t chooseDetail();

    drawingField* field = nullptr;
    schematicDisplay* display = nullptr;
    QTimer updateTimer;
    QElapsedTimer paintTime;
    bool abortFlag = false;
    std::uint8_t detailLevel = 1;  // of the last paint
    std::mutex controlMutex;       // one thread at a time starts, ends or resizes
};
