#pragma once

#include "view3d/scene3d.h"
#include "view3d/view3d.h"

#include <QImage>
#include <QOpenGLContext>
#include <QOpenGLFramebufferObject>
#include <QOpenGLFunctions_2_1>
#include <QOpenGLShaderProgram>

#include <memory>
#include <unordered_map>

class QOffscreenSurface;
class mesh3d;

// Draws a scene with OpenGL, on the thread that made it. What a picture needs is sent to the graphics card once and
// drawn from there as often as it is placed.
class scenePainter {
 public:
    explicit scenePainter(QOffscreenSurface* surface);
    ~scenePainter();

    bool works() const { return gl; }
    void show(std::shared_ptr<const scene3d> s);  // null: nothing
    bool shows() const { return bool(scene); }

    struct order {
        view3d view;
        QSize size;  // of the widget
        double pixelRatio;
        int milliseconds;  // that it may take; what doesn't fit gets coarser
        std::function<bool()> interrupted;
    };
    // Null when it was interrupted or there is nothing to show. `isFine` tells whether nothing is coarser than a pixel.
    QImage paint(const order& o, bool* isFine);

 private:
    struct buffer {
        GLuint corners = 0, triangles = 0;
        // Of the triangles, in this order. The first are the walls of boxes on one side, for each of boxSides.
        int boxWall = 0, upperCaps = 0, walls = 0, lowerCaps = 0;
        std::size_t bytes = 0;
        unsigned lastPicture = 0;
    };
    // A group of a cell where it is placed. Group -1: triangles of a model, in portions. Below: a far form of the cell.
    struct step {
        int cell, group;
        bool coarse;
        double shapes;
        affine place = {};
        bool isHidden = false;  // behind what was drawn before
        std::uint64_t key() const {
            return std::uint64_t(cell) << 33 | std::uint64_t(std::uint32_t(group)) << 1 | std::uint64_t(coarse);
        }
    };
    using matrix = view3d::matrix;

    void planFor(int milliseconds);
    bool planAll();
    bool plan(int cell, int group, const affine& place);
    bool addStep(const step& s);
    static double costOf(const step& s);
    bool planModel();
    bool isOutside(const extent& box, const affine& place) const;
    double depthOf(const extent& box, const affine& place) const;
    void findDepths();
    void findHidden(std::size_t first);
    void drawAround(const step& s);
    void clearCanvas();
    matrix placed(const affine& place) const;
    matrix toCube(matrix m) const;
    bool isHuge(const step& s) const;
    matrix moveTo(const step& s);
    void draw(const step& s);
    void drawClipped(const mesh3d& mesh, const matrix& m);
    mesh3d meshOf(const step& s, bool inSight) const;
    extent extentOf(const step& s) const;
    buffer& bufferOf(const step& s);
    void forget(bool all);

    QOffscreenSurface* surface;
    QOpenGLContext context;
    QOpenGLFunctions_2_1* gl = nullptr;
    std::unique_ptr<QOpenGLShaderProgram> placing;
    std::unique_ptr<QOpenGLFramebufferObject> canvas;
    std::shared_ptr<const scene3d> scene;
    std::unordered_map<std::uint64_t, buffer> buffers;
    std::size_t bytes = 0;
    unsigned picture = 0;
    double speed = 200;  // shapes in a millisecond
    double reading = 0;  // milliseconds to get the last picture back from the graphics card

    // Of the picture under way.
    std::function<bool()> interrupted;
    matrix toPixels;
    QSizeF pixels;
    double scale = 1, tolerance = 1;  // pixels per database unit; the size of what may be coarse, in pixels
    double nearest = 0, farthest = 1;
    double layerStep = 0;  // pixels by which each layer stands nearer than the one before
    double cost = 0, limit = 0;
    unsigned planned = 0;  // groups
    qint64 sending = 0;    // nanoseconds for new buffers
    std::vector<step> steps;

    // How many samples of the picture a box around a step would change, asked for a portion of the steps together.
    static constexpr std::size_t portion = 32;
    std::array<GLuint, portion> queries{};
    std::array<bool, portion> isAsked{};
    bool canAsk = false;
};
