#pragma once

#include "database/elementRuns.h"
#include "geometry/extent.h"
#include "geometry/strans.h"
#include "render/composition.h"
#include "render/drawnPart.h"
#include "render/outlineClip.h"
#include "render/raziveImageDispatcher.h"
#include "render/textRender.h"

#include <QImage>

#include <atomic>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

class arrayNodes;
class cell;
struct dot;
struct lettering;
class element;
class labelHeaps;
class raziveImage;

// Draws shapes into the picture of a layout. Elements, cells and schematic objects get one and draw themselves with it.
//
// Points are database units unless something else is said; what falls outside the picture is left out. A colour is a
// pixel as it stands in the buffer: the low 24 bits are red, green and blue, the top byte ranks layers that lie over
// each other. How a pixel joins the one below it is the choice of the settings, made once for each painter (see make).
//
// A painter belongs to one thread at a time. All painters of a picture write into the same buffer.
class raziveImagePainter : public textRender {
 public:
    // The painter that the settings ask for: layers mix, the upper one covers, or the last one drawn covers.
    static std::unique_ptr<raziveImagePainter> make(raziveImage* image);
    static composition wanted();
    const composition kind;
    virtual ~raziveImagePainter();

    // --- shapes. Fill styles are those of layers: 0 draws the outline, 9 fills, from 40 on only the edges are drawn.
    virtual void drawPolygon(const pointArray* polygon, unsigned int color, unsigned int fill) = 0;
    virtual void drawPolygon(const pointArray* polygon, unsigned int color) = 0;                      // the outline
    virtual void drawBox(QPoint corner, QPoint opposite, unsigned int color, unsigned int fill) = 0;  // the quick way
    void drawLine(QPoint a, QPoint b, unsigned int color);
    void drawCircle(QPoint corner, QPoint opposite, unsigned int color);        // or an ellipse
    void drawArc(QPoint centre, QPoint start, QPoint end, unsigned int color);  // counter-clockwise; may be a spiral

    // Draws at once what looks so, when it falls into one pixel or would change nothing. False when it has to be drawn
    // shape by shape.
    virtual bool drawWhole(const dot& look) = 0;
    // The same for a place of a few pixels with many shapes. The last of them come first, and cover the others. False
    // when these don't show how each of its pixels looks.
    virtual bool drawLast(const extent& place, std::span<const dot> shapes, bool areAll) = 0;
    // Whether nobody would see what is drawn there now, since something that covers it has come first.
    virtual bool isCovered(const extent& place, int around = 0) = 0;  // and so many pixels

    // --- marks of a fixed size
    virtual void drawPixel(QPoint p, unsigned int color) = 0;
    virtual void drawPoint(QPoint p, unsigned int color) = 0;  // a diagonal cross
    void drawDot(QPoint p, unsigned int color);
    void drawRing(QPoint p, unsigned int color);
    void drawTarget(QPoint p, unsigned int color);
    void drawGrid(int xStep, int yStep, int xOrigin, int yOrigin);

    // --- texts: the size is in pixels; only the angle and the mirror flag of the transformation count
    void drawText(const QString& text, int size, QPoint position, const strans& trans, unsigned int color);
    int textPixels(int size) const;  // of a text that doesn't grow with the design

    // Copies a finished picture, but for its background, to a buffer pixel.
    virtual void drawImage(const QImage& picture, int x, int y) = 0;

    const arrayNodes* joints = nullptr;  // while a node is shown

    // --- what shapes ask before they draw themselves
    bool aborted() const { return std::atomic_ref(*abort).load(std::memory_order_relaxed); }
    bool visiblePoint(QPoint p) const;
    bool visibleBox(QPoint corner, QPoint opposite) const;
    bool mayShow(const extent& place, std::int64_t reach) const;  // or something so far around it
    extent shown() const;                                         // what the picture shows at the most
    unsigned int getColor(short layer) const;
    // For texts: on a canvas and on a page they stand out from the background more, so that they aren't lost among the
    // dots that fill shapes.
    unsigned int letterColor(unsigned int color) const;
    bool isCrowded() const;  // where cells that are smaller than their names show none
    std::uint32_t pictureNumber() const;
    bool upright() const { return (view.m12 == 0 && view.m21 == 0) || (view.m11 == 0 && view.m22 == 0); }

    // Millions of shapes of a pixel or two each wait for the memory of the picture. While this lives, the painter asks
    // for it ahead and draws them a little later.
    class ahead {
     public:
        explicit ahead(raziveImagePainter* painter) : painter(painter) { painter->waits = true; }
        ~ahead() {
            painter->waits = false;
            painter->drawWaiting();
        }
        ahead(const ahead&) = delete;
        ahead& operator=(const ahead&) = delete;

     private:
        raziveImagePainter* const painter;
    };

    // --- the work of several threads
    void delegate(elementList* first, int count);  // has a run of elements painted as this painter would do it now
    // The same for some that have been counted. Where it is known where their elements lie, what others cover is left
    // out.
    void delegate(std::vector<chainPart> runs, measuredRuns known = {});
    // A cell with many shapes takes one of two quick ways. False when the caller has to paint it.
    //
    // - Where pixels mix, the order of shapes doesn't matter: the cell waits, and is painted at all its places together
    //   (placedCells.cpp). Each shape gets the pixels that it has there, but in a large crowd (crowdPicture.h).
    // - Where the last shape covers the others, what lies between two places covers the first of them: the cell has to
    //   be painted now. It is painted once, and copied to whole pixels (cellStamps.h).
    //
    // Copies can't serve both. Half a pixel beside, they mix other colours in up to every third pixel; and each angle
    // and scale wants a picture of its own, which takes ten times as long for a large cell that is placed in many.
    bool paintMany(cell* c);
    bool mayPostpone() const;  // cells, for that
    placedCells placed;        // such ones
    // Draws the labels of a cell where they lie so close that nobody can read them. False when the cell has to.
    bool drawLabels(cell* c);
    void drawHeaps(cell* c, const paintPlaces& places);
    int textReach(cell* c, double scale);  // see letterings
    const lettering& letteringOf(cell* c);
    void drawTurned(const turnedPart& stamp) {
        if (!stamp.picture.isNull()) drawTurned(stamp.picture, stamp.view);
    }
    std::shared_ptr<labelHeaps> heaps;  // of this picture
    // Another thread wants an element drawn at once. The painting thread does it with its next shape, or when the paint
    // ends.
    void drawElement(element* e);
    void drawElement();
    void dropElement();

    // A picture without paper, for a part of this one that is drawn many times. What is painted there is complete after
    // waitFinished().
    std::unique_ptr<raziveImage> makeStamp(int width, int height);
    // The same around a place, turned and scaled as wanted; the view may be moved.
    std::unique_ptr<raziveImage> makeStamp(const extent& place, strans stampView, int margin);
    // Copies one to where this painter stands. Each pixel there takes the nearest one.
    virtual void drawTurned(const QImage& stamp, const affine& stampView) = 0;

    void setTrans(const strans& t);
    void standAt(const paintPlace& place);
    paintPlace place() const { return {trans, depth, colorMode, labels}; }
    void resize();  // after the picture has got a new buffer

    strans trans;                          // database units to buffer pixels; to be read only, see setTrans
    int pixelSize = 1;                     // database units in a pixel; 0 when there are several pixels in a unit
    int depth = 0;                         // of cell references around what is painted
    std::uint8_t colorMode = 0;            // 1: the paler colours of what surrounds an edited cell; or as below
    bool labels = true;                    // texts of a fixed size are drawn, too
    std::atomic<std::uint8_t> detail = 1;  // 1 all, up to 6: small shapes are left out. It may rise during a paint.
    std::uint32_t part = onlyPart;  // of the picture, where the last shape covers the others: in the highest byte
    bool* abort = &defaultAbort;    // another thread raises it to end the paint
    pointArray boxPoints = pointArray(5);  // for a closed rectangle, free to use

    static bool defaultAbort;
    static constexpr std::uint32_t onlyPart = 1 << 24;  // nobody else draws
    static constexpr std::uint8_t selectionOnly = 2;    // the marks of what is selected, and nothing else
    static constexpr std::uint8_t allSelected = 3;      // the marks of everything, as in a selected reference

 protected:
    raziveImagePainter(raziveImage* image, composition kind);

    virtual void drawWaiting() = 0;
    bool waits = false;

    // In buffer pixels; lines lie inside the window.
    virtual void putPixel(QPoint p, unsigned int color) = 0;
    virtual void drawPixelLine(QPoint a, QPoint b, unsigned int color) = 0;
    virtual void drawBitmap(const bitmap& letter, QPoint corner, unsigned int color) = 0;
    void drawn();  // ends every operation that has drawn something

    QPointF map(QPoint p) const { return view.map(QPointF(p)); }
    QPoint pixel(QPoint p) const { return toPixel(map(p)); }
    extent pixelsOf(const extent& place) const {
        const QPoint a = place.lower, b = place.upper;
        const auto least = [](double m, int from, int to) { return m * (m < 0 ? to : from); };
        const QPointF first(least(view.m11, a.x(), b.x()) + least(view.m21, a.y(), b.y()) + view.dx,
                            least(view.m12, a.x(), b.x()) + least(view.m22, a.y(), b.y()) + view.dy);
        const QPointF last(least(view.m11, b.x(), a.x()) + least(view.m21, b.y(), a.y()) + view.dx,
                           least(view.m12, b.x(), a.x()) + least(view.m22, b.y(), a.y()) + view.dy);
        return {toPixel(first), toPixel(last)};
    }
    bool clip(const pointArray& polygon, bool filled);  // into `points`; false when nothing can show

    raziveImage* const image;
    std::uint32_t* pixels = nullptr;  // of the buffer, row by row
    int width = 0;                    // of the buffer
    clipWindow window;
    std::vector<QPoint> points;

 private:
    void store(QPoint p, std::uint32_t color);
    template <class offsets>
    void mark(QPoint p, int margin, unsigned int color, const offsets& where);
    void drawCurve(const pointArray& curve, unsigned int color);
    labelHeaps& ownHeaps();
    void postpone(cell* c, bool isHeap);

    affine view;  // the matrix of trans, as positions on the screen take it
    std::atomic<element*> pendingElement = nullptr;
};
