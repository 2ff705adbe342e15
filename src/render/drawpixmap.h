#pragma once

#include "render/razivePixmap.h"

#include <QRect>
#include <QRecursiveMutex>

// The picture of a canvas, with the view: which part of the design it shows, and how large. The view's pixels have
// their origin in the upper left corner and y downward; scales are pixels per database unit. On a scaled display the
// picture has several pixels for each one of the view.
//
// A change that would bring the end of the coordinates into sight is left out.
class drawpixmap : public razivePixmap {
 public:
    static constexpr double farthest = 1879048191;  // from the origin, on both axes; coordinates are safe up to there

    drawpixmap(int width, int height, int offsetX, int offsetY, double scale);

    void resize(int width, int height) override;
    int viewWidth() const { return int(width() / pixelRatio + 1e-6); }
    int viewHeight() const { return int(height() / pixelRatio + 1e-6); }
    // The picture to show. While a paint has only begun, it is the one before: nobody waits for a quick paint, and
    // nothing flickers. Later it is that one with what has been painted since over it, when only the view has changed.
    // GUI thread.
    QPixmap latest();
    bool hasOneBefore();  // a picture of the same cell
    // On the canvas, each pixel as one of the display. Of an older view it is moved to where the view has it
    // now; what it leaves free stays as it is.
    void show(QPainter* painter, const QPixmap& picture);

    void setTrans(const strans& trans);
    void move(int dx, int dy);                      // the picture, by pixels
    void changeScale(double scale, int x, int y);   // what lies under a pixel stays there
    void setScale2(double scale, int x, int y);     // with a database point in the centre
    void getScale2(double* scale, int* x, int* y);  // the scale and the centre
    void resetTrans();                              // takes the rotation back
    QRect getVisibleRect();                         // top() the largest y
    void drawPrepare();                             // the next paint shows the view as it is now

    QRecursiveMutex viewMutex;  // guards viewTrans
    strans viewTrans;           // database units to pixels
    // Database units to the canvas, where the picture's border stands outside. The caller holds viewMutex.
    strans widgetView() const {
        strans view = viewTrans;
        view.matrix.dx += 1;
        view.matrix.dy += 1;
        return view;
    }

 protected:
    virtual bool hasBegun() const { return false; }  // a paint, a moment ago
    virtual bool isUnfinished() const { return false; }
    virtual bool isAwaited() { return false; }   // an unfinished one, the first after a change
    virtual void partShown() {}                  // of an unfinished picture
    std::atomic<const void*> subject = nullptr;  // what the next picture shows, such as a cell,
    std::atomic<unsigned> edition = 0;           // and how often that has changed

    // What a picture shows, and where.
    struct motif {
        const void* subject = nullptr;
        unsigned edition = 0;
        strans view;
        bool isLike(const motif& m) const { return subject == m.subject && edition == m.edition; }
    };
    void keep();  // what the buffer has, for the canvas, before the next paint begins
    motif wanted();
    motif painted, shown;  // by the buffer and the latest picture, guarded by viewMutex

 private:
    QImage kept;
    motif keptMotif;
    motif takeKept();
    void paintOver(const strans& view);
    void show(QPainter* painter, const QPixmap& picture, const strans& view) const;
    bool allowed(const strans& trans) const;
    strans scaled(double scale, QPointF point, QPointF pixel) const;
};
