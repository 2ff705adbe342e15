#include "view3d/scenePainter.h"

#include "geometry/rectangle.h"
#include "setup/setup.h"
#include "view3d/coarseGrid.h"
#include "view3d/mesh3d.h"

#include <QElapsedTimer>
#include <QOffscreenSurface>
#include <QOpenGLVersionFunctionsFactory>

#include <algorithm>
#include <cmath>
#include <cstddef>

namespace {

struct vertex {
    float x, y, z, turn;
    std::uint8_t color[4];
};

vertex makeVertex(double x, double y, double z, const mesh3d::corner& like) {
    const auto byte = [](int value) { return std::uint8_t(value); };
    const QRgb c = like.color;
    return {float(x), float(y), float(z), float(like.turn), {byte(qRed(c)), byte(qGreen(c)), byte(qBlue(c)), 255}};
}

QPointF middleOf(const extent& e) {
    return QPointF((double(e.lower.x()) + e.upper.x()) / 2, (double(e.lower.y()) + e.upper.y()) / 2);
}

// So that those that hide others come first: seen from above, where z is smallest.
std::vector<std::uint32_t> sorted(const std::vector<std::uint32_t>& triangles, const mesh3d& mesh, int sign) {
    std::vector<std::array<std::uint32_t, 3>> order(triangles.size() / 3);
    for (std::size_t i = 0; i < order.size(); i++) std::copy_n(triangles.begin() + 3 * i, 3, order[i].begin());
    std::stable_sort(order.begin(), order.end(), [&](const auto& a, const auto& b) {
        return sign * mesh.corners[a[0]].z < sign * mesh.corners[b[0]].z;
    });
    std::vector<std::uint32_t> result;
    for (const auto& t : order) result.insert(result.end(), t.begin(), t.end());
    return result;
}

// Puts corners into the picture. Faces of different layers in one plane would flicker through each other: each layer
// stands a little nearer than the one before, which moves nothing within the picture.
constexpr const char* placingText = R"(
    uniform float nearer;
    void main() {
        gl_Position = gl_ModelViewMatrix * vec4(gl_Vertex.xyz, 1.0);
        gl_Position.z -= gl_Vertex.w * nearer;
        gl_FrontColor = gl_Color;
    })";

constexpr double hugeSize = 1 << 15;  // pixels: larger things are cut at the border of the picture
constexpr int modelPortion = 16384;   // triangles
constexpr int farForm = -2;           // the first one as a step's group

// Of mesh3d::boxWalls. One sees at most two that are next to each other.
constexpr int boxSides[] = {0, 1, 2, 3, 0};

}  // namespace

scenePainter::scenePainter(QOffscreenSurface* surface) : surface(surface) {
    context.setFormat(surface->requestedFormat());
    if (!context.create() || !context.makeCurrent(surface)) return;
    gl = QOpenGLVersionFunctionsFactory::get<QOpenGLFunctions_2_1>(&context);
    if (!gl) return;
    gl->initializeOpenGLFunctions();
    placing = std::make_unique<QOpenGLShaderProgram>();
    placing->addShaderFromSourceCode(QOpenGLShader::Vertex, placingText);
    placing->bind();
    GLint bits = 0;
    gl->glGetQueryiv(GL_SAMPLES_PASSED, GL_QUERY_COUNTER_BITS, &bits);
    canAsk = bits > 0;
    gl->glGenQueries(GLsizei(queries.size()), queries.data());
}

scenePainter::~scenePainter() {
    if (gl) forget(true);
    canvas.reset();
    placing.reset();
    context.doneCurrent();
}

void scenePainter::show(std::shared_ptr<const scene3d> s) {
    forget(true);
    scene = std::move(s);
}

// --- What to draw, and how coarse ---

QImage scenePainter::paint(const order& o, bool* isFine) {
    *isFine = true;
    if (!scene) return {};
    QElapsedTimer clock;
    clock.start();
    pixels = QSizeF(o.size) * o.pixelRatio;
    scale = o.view.scale * o.pixelRatio;
    toPixels = o.view.toPixels();
    for (auto& row : toPixels)
        for (double& factor : row) factor *= o.pixelRatio;
    interrupted = o.interrupted;
    findDepths();
    planFor(o.milliseconds);
    if (interrupted()) return {};
    *isFine = tolerance == 1;
    clearCanvas();
    placing->setUniformValue("nearer", float(layerStep * 2 / (farthest - nearest)));
    picture++;
    sending = 0;
    isAsked = {};
    const qint64 start = clock.nsecsElapsed();
    // To see how far the graphics card is, one has to wait for it, which leaves it idle for a while.
    const int pause = std::min(o.milliseconds / 4, 50);
    qint64 looked = clock.elapsed();
    double drawn = 0;
    for (std::size_t i = 0; i < steps.size(); i++) {
        if (i % portion == 0) findHidden(i);
        if (!steps[i].isHidden) draw(steps[i]);
        drawn += costOf(steps[i]);
        if (clock.elapsed() - looked < pause) continue;
        gl->glFinish();
        if (interrupted()) return {};
        looked = clock.elapsed();
        if (looked < 2 * o.milliseconds) continue;
        *isFine = false;
        break;
    }
    gl->glFinish();
    // Only what the next picture takes as well counts. Of a small one, filling takes most, which says little.
    const qint64 end = clock.nsecsElapsed();
    const double drawing = double(end - start - sending) / 1e6, reached = drawn / std::max(drawing, 1.0);
    if (drawn > 1000 || reached > speed) speed = std::clamp((speed + reached) / 2, 10.0, 1e6);
    QImage image = canvas->toImage().convertToFormat(QImage::Format_RGB32);
    image.setDevicePixelRatio(o.pixelRatio);
    reading = double(clock.nsecsElapsed() - end) / 1e6;
    forget(false);
    return image;
}

// A step by itself costs as much as 20 shapes.
double scenePainter::costOf(const step& s) { return s.shapes + 20; }

bool scenePainter::addStep(const step& s) {
    steps.push_back(s);
    cost += costOf(s);
    return cost <= limit;
}

// As fine as the time allows.
void scenePainter::planFor(int milliseconds) {
    // Close to a large design, one looks through so much of it that no coarseness helps. What is nearest has to do
    // then.
    limit = speed * std::max(milliseconds - reading, milliseconds / 4.0);
    constexpr double coarsest = 1024;
    for (tolerance = 1; !planAll() && tolerance < coarsest && !interrupted();) tolerance *= 2;
    if (tolerance == coarsest && cost > limit) {
        tolerance = 16;
        planAll();
    }
}

// False when it becomes more than the time allows: then the nearest is there. And when it is interrupted.
bool scenePainter::planAll() {
    steps.clear();
    cost = 0;
    if (!planModel()) return false;
    return scene->top < 0 || scene->cells[scene->top].groups.empty() ||
           plan(scene->top, int(scene->cells[scene->top].groups.size()) - 1, affine());
}

// The largest triangles of a model come first, and a coarse picture has to do with them.
bool scenePainter::planModel() {
    const int portions = int((scene->triangles.size() + modelPortion - 1) / modelPortion);
    for (int i = 0; i < portions; i++) {
        if (i > 0 && tolerance > 1 && cost + modelPortion / 12 > limit) return true;
        if (!addStep({i, -1, false, modelPortion / 12}) && i > 0 && tolerance == 1) return false;
    }
    return true;
}

bool scenePainter::plan(int cell, int group, const affine& place) {
    if (++planned % 256 == 0 && interrupted()) return false;
    const scene3d::cellParts& c = scene->cells[cell];
    const scene3d::group& g = c.groups[group];
    const double size = g.box.longerSide() * std::sqrt(std::abs(place.m11 * place.m22 - place.m12 * place.m21)) * scale;
    if (size < 0.3 * tolerance || isOutside(g.box, place)) return true;
    if (group == int(c.groups.size()) - 1)
        for (int i = 0; i < int(c.far.size()); i++) {
            const double blocks = double(c.far[i].blocks.size());
            if (blocks < g.shapes && c.far[i].field * size <= tolerance * g.box.longerSide())
                return addStep({cell, farForm - i, true, blocks, place});
        }
    const double field = g.blocks ? coarseGrid::stepOf(g.box) / g.box.longerSide() * size : 0;
    if (g.blocks && field <= tolerance) return addStep({cell, group, true, double(g.blocks), place});
    if (g.ownShapes > 0 && !addStep({cell, group, false, g.ownShapes, place})) return false;

    // From the nearest to the farthest: what is hidden costs less behind what hides it.
    struct below {
        double depth;
        int cell, group;
        affine place;
    };
    std::vector<below> rest;
    for (int i = g.first; i < g.first + g.count; i++) {
        const scene3d::part& p = c.parts[i];
        if (!p.isCell || isOutside(p.box, place)) continue;
        const scene3d::placedCell& inner = scene->placed[p.index];
        rest.push_back(
            {depthOf(p.box, place), inner.cell, int(scene->cells[inner.cell].groups.size()) - 1, inner.place * place});
    }
    for (int half : g.halves)
        if (half >= 0) rest.push_back({depthOf(c.groups[half].box, place), cell, half, place});
    std::sort(rest.begin(), rest.end(), [](const below& a, const below& b) { return a.depth < b.depth; });
    return std::all_of(rest.begin(), rest.end(), [&](const below& b) { return plan(b.cell, b.group, b.place); });
}

// From a cell, placed so, to pixels.
scenePainter::matrix scenePainter::placed(const affine& p) const {
    matrix m = toPixels;
    for (auto& row : m) {
        const double x = row[0], y = row[1];
        row[0] = x * p.m11 + y * p.m12;
        row[1] = x * p.m21 + y * p.m22;
        row[3] += x * p.dx + y * p.dy;
    }
    return m;
}

bool scenePainter::isOutside(const extent& box, const affine& place) const {
    const matrix m = placed(place);
    const double x = (double(box.lower.x()) + box.upper.x()) / 2, y = (double(box.lower.y()) + box.upper.y()) / 2;
    const double z = (scene->stack.lowest + scene->stack.highest) / 2;
    const double ends[] = {pixels.width(), pixels.height()};
    for (int i = 0; i < 2; i++) {
        const double middle = m[i][0] * x + m[i][1] * y + m[i][2] * z + m[i][3];
        const double reach = std::abs(m[i][0]) * (box.upper.x() - x) + std::abs(m[i][1]) * (box.upper.y() - y) +
                             std::abs(m[i][2]) * (scene->stack.highest - z);
        if (middle + reach < 0 || middle - reach > ends[i]) return true;
    }
    return false;
}

// Of the middle of its ground.
double scenePainter::depthOf(const extent& box, const affine& place) const {
    const QPointF middle = middleOf(box);
    const auto [x, y, z, fixed] = placed(place)[2];
    return x * middle.x() + y * middle.y() + fixed;
}

// The depths that can be seen: those of the scene, and, when one looks from above, those between its lowest and its
// highest plane within the picture. The depth buffer is divided among them.
//
// Faces in one plane differ in depth by a fraction of a pixel: their corners are rounded, and the graphics card, which
// calculates with 24 bits, errs the more the steeper a face is and the farther from the corner of the picture. Each
// layer stands so much nearer than the one before, but not before one that is really higher; the steeper one looks at
// the layers, the farther those are apart in depth. The least is what the card may be wrong by on any face.
void scenePainter::findDepths() {
    nearest = -1;
    farthest = 1;
    layerStep = 0;
    if (!scene) return;
    const auto& [box, low, high] = scene->space;
    if (box.isEmpty()) return;

    const auto& [r0, r1, r2] = toPixels;
    const double square = scale * scale;
    const bool fromAbove = std::abs(r2[2]) > 0.01 * scale;
    double sceneNear = INFINITY, sceneFar = -INFINITY, seenNear = INFINITY, seenFar = -INFINITY;
    for (int corner = 0; corner < 8; corner++) {
        const double z = corner & 4 ? high : low;
        const double depth = r2[0] * (corner & 1 ? box.upper.x() : box.lower.x()) +
                             r2[1] * (corner & 2 ? box.upper.y() : box.lower.y()) + r2[2] * z + r2[3];
        sceneNear = std::min(sceneNear, depth);
        sceneFar = std::max(sceneFar, depth);
        const double x = corner & 1 ? pixels.width() : 0, y = corner & 2 ? pixels.height() : 0;
        const double seen = r2[3] + (z * square - r0[2] * (x - r0[3]) - r1[2] * (y - r1[3])) / r2[2];
        seenNear = std::min(seenNear, seen);
        seenFar = std::max(seenFar, seen);
    }
    nearest = fromAbove ? std::max(sceneNear, seenNear) : sceneNear;
    farthest = fromAbove ? std::min(sceneFar, seenFar) : sceneFar;
    if (!(nearest < farthest)) farthest = nearest;
    const double size = std::min(std::max({double(box.longerSide()), high, -low}) * scale, hugeSize);
    const int turns = std::max(scene->stack.turns, 1);
    const double gap = scene->stack.gap * square / std::max(std::abs(r2[2]), 1e-3 * scale);
    layerStep = std::min(0.125 / std::max(turns, 16), gap / 2 / turns);
    layerStep = std::max({layerStep, size / (1 << 22), (farthest - nearest) / (1 << 22)});
    const double margin = (farthest - nearest) * 0.01 + 1 + turns * layerStep;
    nearest -= margin;
    farthest += margin;
}

// --- What is hidden ---

// Takes the answers for the portion of steps that begins here, and asks about the next one: so they come while this one
// is being drawn.
void scenePainter::findHidden(std::size_t first) {
    for (std::size_t i = 0; i < portion && first + i < steps.size(); i++) {
        GLuint samples = 1;
        if (isAsked[i]) gl->glGetQueryObjectuiv(queries[i], GL_QUERY_RESULT, &samples);
        steps[first + i].isHidden = samples == 0;
    }
    isAsked = {};
    constexpr double worthAsking = 100;  // shapes
    gl->glColorMask(false, false, false, false);
    gl->glDepthMask(false);
    gl->glDisableClientState(GL_COLOR_ARRAY);
    for (std::size_t i = 0; i < portion && first + portion + i < steps.size(); i++) {
        const step& s = steps[first + portion + i];
        if (!canAsk || s.shapes < worthAsking || isHuge(s)) continue;
        isAsked[i] = true;
        gl->glBeginQuery(GL_SAMPLES_PASSED, queries[i]);
        drawAround(s);
        gl->glEndQuery(GL_SAMPLES_PASSED);
    }
    gl->glEnableClientState(GL_COLOR_ARRAY);
    gl->glDepthMask(true);
    gl->glColorMask(true, true, true, true);
    if (std::ranges::count(isAsked, true) > 0) gl->glFlush();
}

// A box that holds all of it.
void scenePainter::drawAround(const step& s) {
    const extent box = extentOf(s);
    const QPointF reach = box.upper - middleOf(box);
    const auto x = float(reach.x()), y = float(reach.y());
    const auto low = float(scene->space.lowest), high = float(scene->space.highest);
    const auto turn = float(scene->stack.turns);  // as near as anything inside
    const float corners[][4] = {{-x, -y, low, turn},  {x, -y, low, turn},  {x, y, low, turn},  {-x, y, low, turn},
                                {-x, -y, high, turn}, {x, -y, high, turn}, {x, y, high, turn}, {-x, y, high, turn}};
    static constexpr std::uint8_t faces[] = {0, 1, 2, 3, 4, 5, 6, 7, 0, 1, 5, 4, 1, 2, 6, 5, 2, 3, 7, 6, 3, 0, 4, 7};
    moveTo(s);
    gl->glBindBuffer(GL_ARRAY_BUFFER, 0);
    gl->glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, 0);
    gl->glVertexPointer(4, GL_FLOAT, 0, corners);
    gl->glDrawElements(GL_QUADS, GLsizei(std::size(faces)), GL_UNSIGNED_BYTE, faces);
}

// --- Drawing ---

void scenePainter::clearCanvas() {
    const QSize size = pixels.toSize().expandedTo(QSize(1, 1));
    if (!canvas || canvas->size() != size) {
        QOpenGLFramebufferObjectFormat format;
        format.setAttachment(QOpenGLFramebufferObject::CombinedDepthStencil);
        format.setSamples(surface->requestedFormat().samples());
        canvas = std::make_unique<QOpenGLFramebufferObject>(size, format);
    }
    canvas->bind();
    const QColor background = setup::backgroundColor;
    gl->glViewport(0, 0, size.width(), size.height());
    gl->glClearColor(float(background.redF()), float(background.greenF()), float(background.blueF()), 1);
    gl->glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    gl->glEnable(GL_DEPTH_TEST);
    gl->glDepthFunc(GL_LEQUAL);
    gl->glEnableClientState(GL_VERTEX_ARRAY);
    gl->glEnableClientState(GL_COLOR_ARRAY);
    gl->glFinish();
}

extent scenePainter::extentOf(const step& s) const {
    if (s.group == -1) return scene->space.box;
    const scene3d::cellParts& c = scene->cells[s.cell];
    return s.group < 0 ? c.whole().box : c.groups[s.group].box;
}

// Only what can be seen, if so wished.
mesh3d scenePainter::meshOf(const step& s, bool inSight) const {
    mesh3d mesh;
    if (s.group == -1) {
        const qsizetype first = qsizetype(s.cell) * modelPortion, all = scene->triangles.size();
        for (qsizetype i = first; i < std::min(first + modelPortion, all); i++)
            mesh.add(*scene, scene->triangles.at(i));
        return mesh;
    }
    const scene3d::cellParts& c = scene->cells[s.cell];
    const auto add = [&](const scene3d::part& p) {
        if (!p.isCell && !(inSight && isOutside(p.box, s.place))) mesh.add(*scene, p);
    };
    // The neighbours' fields may be of another size: blocks that are a bit larger leave no cracks there.
    const double fieldSize = s.group < 0 ? c.far[farForm - s.group].rounding : coarseGrid::stepOf(extentOf(s));
    const auto more = std::int64_t(fieldSize / 4);
    const auto addBlock = [&](scene3d::part block) {
        const QRect larger = rectangle::grown(rectangle::between(block.box.lower, block.box.upper), more);
        block.box = {rectangle::lower(larger), rectangle::upper(larger)};
        add(block);
    };
    if (s.group <= farForm) {
        std::ranges::for_each(c.far[farForm - s.group].blocks, addBlock);
        return mesh;
    }
    const scene3d::group& g = c.groups[s.group];
    if (s.coarse)
        std::for_each_n(c.blocks.begin() + g.block, g.blocks, addBlock);
    else
        std::for_each_n(c.parts.begin() + g.first, g.count, add);
    return mesh;
}

// Corners are kept relative to the middle of their group: the graphics card calculates with 24 bits.
scenePainter::buffer& scenePainter::bufferOf(const step& s) {
    const auto [found, isNew] = buffers.try_emplace(s.key());
    buffer& b = found->second;
    b.lastPicture = picture;
    if (!isNew) return b;

    QElapsedTimer clock;
    clock.start();
    const mesh3d mesh = meshOf(s, false);
    const QPointF middle = middleOf(extentOf(s));
    std::vector<vertex> corners;
    corners.reserve(mesh.corners.size());
    for (const mesh3d::corner& c : mesh.corners)
        corners.push_back(makeVertex(c.x - middle.x(), c.y - middle.y(), c.z, c));
    std::vector<std::uint32_t> triangles;
    const auto add = [&](const std::vector<std::uint32_t>& more) {
        triangles.insert(triangles.end(), more.begin(), more.end());
    };
    for (int side : boxSides) add(mesh.boxWalls[side]);
    add(sorted(mesh.upperCaps, mesh, 1));
    add(mesh.walls);
    add(sorted(mesh.lowerCaps, mesh, -1));
    b.boxWall = int(mesh.boxWalls[0].size());
    b.upperCaps = int(mesh.upperCaps.size());
    b.walls = int(mesh.walls.size());
    b.lowerCaps = int(mesh.lowerCaps.size());

    const auto send = [&](GLenum kind, GLuint* name, const auto& data) {
        const std::size_t size = data.size() * sizeof(data[0]);
        gl->glGenBuffers(1, name);
        gl->glBindBuffer(kind, *name);
        gl->glBufferData(kind, GLsizeiptr(size), data.data(), GL_STATIC_DRAW);
        b.bytes += size;
    };
    send(GL_ARRAY_BUFFER, &b.corners, corners);
    send(GL_ELEMENT_ARRAY_BUFFER, &b.triangles, triangles);
    bytes += b.bytes;
    sending += clock.nsecsElapsed();
    return b;
}

// Deletes all buffers, or, when they take too much room, those that the last picture didn't need.
void scenePainter::forget(bool all) {
    constexpr std::size_t room = 512 << 20;
    if (!all && bytes < room) return;
    std::erase_if(buffers, [&](const auto& entry) {
        const buffer& b = entry.second;
        if (!all && b.lastPicture == picture) return false;
        gl->glDeleteBuffers(1, &b.corners);
        gl->glDeleteBuffers(1, &b.triangles);
        bytes -= b.bytes;
        return true;
    });
}

// Pixels and depths to the cube that OpenGL draws.
scenePainter::matrix scenePainter::toCube(matrix m) const {
    const double factor[] = {2 / pixels.width(), -2 / pixels.height(), 2 / (farthest - nearest)};
    const double move[] = {-1, 1, -1 - nearest * factor[2]};
    for (int i = 0; i < 3; i++) {
        for (double& v : m[i]) v *= factor[i];
        m[i][3] += move[i];
    }
    return m;
}

// Which of boxSides turn towards the viewer: the first one of two.
static int boxWallsInSight(const view3d::matrix& m) {
    // How far the face between two axes turns away, and whether the third axis points outward from it.
    const auto turn = [&](int a, int b) { return m[0][a] * m[1][b] - m[1][a] * m[0][b]; };
    const double outward = m[2][0] * turn(1, 2) + m[2][1] * turn(2, 0) + m[2][2] * turn(0, 1);
    const bool right = turn(1, 2) * outward < 0, upper = turn(2, 0) * outward < 0;
    return right ? (upper ? 1 : 0) : (upper ? 2 : 3);
}

bool scenePainter::isHuge(const step& s) const {
    const matrix m = placed(s.place);
    const double height = std::max(scene->space.highest, -scene->space.lowest) * scale;
    return std::max(extentOf(s).longerSide() * std::hypot(m[0][0], m[1][0], m[2][0]), height) > hugeSize;
}

// Corners relative to the middle of a step come to their place.
scenePainter::matrix scenePainter::moveTo(const step& s) {
    matrix m = placed(s.place);
    const QPointF middle = middleOf(extentOf(s));
    for (auto& row : m) row[3] += row[0] * middle.x() + row[1] * middle.y();
    m = toCube(m);
    const float columns[] = {
        float(m[0][0]), float(m[1][0]), float(m[2][0]), 0, float(m[0][1]), float(m[1][1]), float(m[2][1]), 0,
        float(m[0][2]), float(m[1][2]), float(m[2][2]), 0, float(m[0][3]), float(m[1][3]), float(m[2][3]), 1};
    gl->glLoadMatrixf(columns);
    return m;
}

void scenePainter::draw(const step& s) {
    if (isHuge(s)) return drawClipped(meshOf(s, true), placed(s.place));
    const matrix m = moveTo(s);
    const buffer& b = bufferOf(s);
    gl->glBindBuffer(GL_ARRAY_BUFFER, b.corners);
    gl->glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, b.triangles);
    gl->glVertexPointer(4, GL_FLOAT, sizeof(vertex), nullptr);
    gl->glColorPointer(4, GL_UNSIGNED_BYTE, sizeof(vertex), reinterpret_cast<const void*>(offsetof(vertex, color)));
    const auto drawPart = [&](int first, int count) {
        if (count == 0) return;
        gl->glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_INT,
                           reinterpret_cast<const void*>(first * sizeof(std::uint32_t)));
    };
    const int caps = int(std::size(boxSides)) * b.boxWall;
    if (toPixels[2][2] > 0)
        drawPart(caps, b.upperCaps + b.walls);
    else
        drawPart(caps + b.upperCaps, b.walls + b.lowerCaps);
    if (toPixels[0][2] != 0 || toPixels[1][2] != 0) drawPart(boxWallsInSight(m) * b.boxWall, 2 * b.boxWall);
}

// What reaches far beyond the picture is cut at its border before the graphics card sees it, and exactly there: the
// card would cut the rest, and give what it cuts depths that are off by more than the step between two layers.
void scenePainter::drawClipped(const mesh3d& mesh, const matrix& m) {
    std::vector<vertex> corners;
    const matrix cube = toCube({{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}}});
    using place = std::array<double, 3>;
    std::vector<place> ring, rest;
    const auto cut = [&](int axis, double at, int side) {
        rest.clear();
        for (std::size_t i = 0; i < ring.size(); i++) {
            const place &a = ring[i], &b = ring[(i + 1) % ring.size()];
            const double fromA = (a[axis] - at) * side, fromB = (b[axis] - at) * side;
            if (fromA >= 0) rest.push_back(a);
            if ((fromA < 0) == (fromB < 0)) continue;
            const double t = fromA / (fromA - fromB);
            rest.push_back({a[0] + t * (b[0] - a[0]), a[1] + t * (b[1] - a[1]), a[2] + t * (b[2] - a[2])});
        }
        ring.swap(rest);
    };
    const auto& [lower, right, upper, left] = mesh.boxWalls;
    for (const auto* triangles : {&mesh.upperCaps, &mesh.walls, &lower, &right, &upper, &left, &mesh.lowerCaps})
        for (std::size_t i = 0; i + 2 < triangles->size(); i += 3) {
            ring.clear();
            for (std::size_t k = i; k < i + 3; k++) {
                const mesh3d::corner& c = mesh.corners[(*triangles)[k]];
                const auto along = [&](int axis) {
                    return m[axis][0] * c.x + m[axis][1] * c.y + m[axis][2] * c.z + m[axis][3];
                };
                ring.push_back({along(0), along(1), along(2)});
            }
            cut(0, 0, 1);
            cut(0, pixels.width(), -1);
            cut(1, 0, 1);
            cut(1, pixels.height(), -1);
            const mesh3d::corner& like = mesh.corners[(*triangles)[i]];
            for (std::size_t k = 1; k + 1 < ring.size(); k++)
                for (std::size_t corner : {std::size_t(0), k, k + 1}) {
                    const place& p = ring[corner];
                    corners.push_back(makeVertex(p[0] * cube[0][0] + cube[0][3], p[1] * cube[1][1] + cube[1][3],
                                                 p[2] * cube[2][2] + cube[2][3], like));
                }
        }
    if (corners.empty()) return;
    gl->glLoadIdentity();
    gl->glBindBuffer(GL_ARRAY_BUFFER, 0);
    gl->glVertexPointer(4, GL_FLOAT, sizeof(vertex), corners.data());
    gl->glColorPointer(4, GL_UNSIGNED_BYTE, sizeof(vertex), corners.front().color);
    gl->glDrawArrays(GL_TRIANGLES, 0, GLsizei(corners.size()));
}
