#pragma once

#include "view3d/view3d.h"

#include <QDeadlineTimer>
#include <QElapsedTimer>
#include <QImage>
#include <QMutex>
#include <QOffscreenSurface>
#include <QThread>
#include <QWaitCondition>

#include <functional>
#include <memory>

class drawingField;
class model3d;
class scene3d;

// Builds the scene of a 3D view and draws it beside the windows. It makes every OpenGL call of the view. It starts with
// the first wish, and the last wish of a kind counts.
//
// The scene is a copy: the design is used only while it is being taken. A change of the design doesn't wait for that;
// the copy starts again behind it.
class workThread3d : public QThread {
    Q_OBJECT

 public:
    workThread3d(drawingField* drawing, const model3d* model);  // GUI thread
    ~workThread3d() override;                                   // ends what it does

    // Of the depth buffer; -1 when the system has no OpenGL. GUI thread.
    static int depthBits();

    enum class content { none, nothing, all, visible, selection, model };
    // The view then shows what the canvas does, from above. One that follows the canvas keeps the user's angles, and
    // the whole view while the canvas stays where it is.
    void build(content what, bool follow = false);
    void clear();  // any thread
    void resize(QSize size, double pixelRatio);
    view3d view() const;
    void changeView(const std::function<void(view3d&)>& change);

    QImage picture() const;  // the last one
    QImage grab();           // a new one in full detail; null when there is nothing to show. Any thread.

 signals:
    void painted();
    void title(QString text);

 protected:
    void run() override;

 private:
    struct request {
        content build = content::none;
        bool follow = false;
        bool paint = false;
        bool grab = false;
        bool stop = false;
        bool any() const { return build != content::none || paint || grab || stop; }
    };
    struct canvasView {
        double scale = 0;
        QPointF corner;  // where the origin of the design lies, in pixels
        QSizeF size;
        friend bool operator==(const canvasView&, const canvasView&) = default;
    };
    void ask(const std::function<void(request&)>& wish);
    bool interrupted() const;  // by a newer view, or by the end
    request next(QDeadlineTimer until);
    bool isOutdated(const request& r) const;
    std::shared_ptr<const scene3d> built(const request& r);
    canvasView viewOfCanvas() const;
    void fitView(const canvasView& canvas, bool follow);
    double shrink() const;  // from the canvas that the view was fitted to last

    drawingField* drawing;
    const model3d* model;
    QOffscreenSurface surface;  // belongs to the GUI thread

    mutable QMutex mutex;  // guards what follows
    QWaitCondition wakeUp;
    request wanted;
    view3d current;
    QSize size{400, 400};
    double pixelRatio = 1;
    QImage finished;
    int grabsServed = 0, grabsAsked = 0;
    bool ended = false;

    canvasView fitted;  // what the view was fitted to last
};
