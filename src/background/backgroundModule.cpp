/*
 * Keeps the pictures behind a design in one list, which scripts and the window may use from
 * different threads. Methods that take a number mostly go through with(), which holds the mutex,
 * checks the number and does nothing if there is no such picture. Changes that the dock has to
 * show set guiOutdated instead of touching its widgets. Slow work, such as reading files and
 * tracing, is done on copies outside the lock.
 */
#include "background/backgroundModule.h"

#include "background/backgroundDock.h"
#include "background/backgroundPlugInHandler.h"
#include "database/cell.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "geometry/extent.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"

#include <QFileInfo>
#include <QImageReader>

// The list of pictures. The dock's commands stand in dockCommands.cpp, colours in colors.cpp, painting in painting.cpp.

backgroundModule::backgroundModule(drawingField* drawing, razive* window)
    : drawing(drawing), window(window), dock(new backgroundDock("Background")), form(dock->bgWidget) {
    drawing->background = this;
    connectDock();
}

backgroundModule::~backgroundModule() {
    // Another module may have registered with the drawing since, and that one must stay.
    if (drawing->background == this) drawing->background = nullptr;
    delete dock;
}

layoutDesign& backgroundModule::design() const { return *drawing; }

void backgroundModule::initDock() {
    window->addDockWidget(Qt::RightDockWidgetArea, dock);
    dock->hide();
}

void backgroundModule::showDock() { window->openPanel(dock); }

// --- The list ---

bool backgroundModule::isPlugIn(const QString& fileName) {
    // The ending alone decides, in lower case; any other file is read as an image.
    return fileName.endsWith(".so") || fileName.endsWith(".dll") || fileName.endsWith(".dylib");
}

// Photographs of whole wafers are larger than what Qt allows by itself.
static QImage readImage(const QString& fileName) {
    // Opening a pipe could wait for a writer without end. A missing file goes on to the reader,
    // which returns a null image.
    if (const QFileInfo file(fileName); file.exists() && !file.isFile()) return {};  // a pipe
    constexpr int megabytes = 4096;
    if (QImageReader::allocationLimit() < megabytes) QImageReader::setAllocationLimit(megabytes);
    QImageReader reader(fileName);
    reader.setDecideFormatFromContent(true);
    return reader.read();
}

// The file is read, or the plug-in loaded, before the lock is taken, so other users of the list
// don't wait for it. An image that can't be read still gets its entry; only a plug-in that doesn't
// load ends with -1.
int backgroundModule::addBackground(const QString& fileName) {
    backgroundPicture picture(isPlugIn(fileName) ? plugInBackground : imageBackground);
    picture.fileName = fileName;
    picture.name = QFileInfo(fileName).baseName();
    drawing->files.remember(fileName);
    if (picture.type == imageBackground) {
        picture.setImage(readImage(fileName));
        picture.storedIn = QFileInfo(fileName).absoluteFilePath();
    } else if ((picture.plugInHandler = backgroundPlugInHandler::load(fileName))) {
        // Queued, so that update() runs in the drawing's thread, whichever thread the plug-in
        // signals from.
        connect(picture.plugInHandler.get(), &backgroundPlugInHandler::updateDrawing, drawing,
                qOverload<>(&drawingField::update), Qt::QueuedConnection);
    }
    if (picture.type == plugInBackground && !picture.plugInHandler) return -1;
    const QMutexLocker lock(&mutex);
    // clearBackground() leaves currentPicture alone, so it may point past the end of the list.
    if (const int current = currentPicture; current >= 0 && current < pictures.size())
        picture.takePlacement(pictures[current]);
    pictures << picture;
    guiOutdated = true;
    return currentPicture = int(pictures.size()) - 1;
}

void backgroundModule::clearBackground() {
    QList<backgroundPicture> gone;  // plug-ins end outside the lock
    // Locals are destroyed in reverse order: taken after `gone` is declared, the lock is released
    // before the pictures go.
    const QMutexLocker lock(&mutex);
    gone.swap(pictures);
    guiOutdated = true;
}

int backgroundModule::toFront(int n) {
    const QMutexLocker lock(&mutex);
    if (n < 0 || n >= pictures.size()) return n;
    // The later pictures move down by one: of four, toFront(1) returns 3, and the old 2 and 3
    // become 1 and 2. Numbers held elsewhere have to follow.
    pictures.move(n, pictures.size() - 1);
    return int(pictures.size()) - 1;
}

void backgroundModule::backgroundName(int n, const QString& name) {
    with(n, [&](backgroundPicture& p) { p.name = name; });
}

bool backgroundModule::hasCurrent() {
    return with(currentPicture, [](backgroundPicture&) { return true; });
}

// --- Placement ---

void backgroundModule::backgroundOffset(int n, double x, double y) {
    with(n, [=](backgroundPicture& p) {
        p.offsetX = x;
        p.offsetY = y;
    });
}

void backgroundModule::backgroundScale(int n, double x, double y) {
    with(n, [=](backgroundPicture& p) {
        // Scale, shear and rotation go through adjust(), unlike the offset, because they must
        // leave the anchor pixel where it is.
        p.adjust([=](picturePlacement& q) {
            q.scaleX = x;
            q.scaleY = y;
        });
    });
    guiOutdated = true;
}

void backgroundModule::backgroundShear(int n, double x, double y) {
    with(n, [=](backgroundPicture& p) {
        p.adjust([=](picturePlacement& q) {
            q.shearX = x;
            q.shearY = y;
        });
    });
    guiOutdated = true;
}

void backgroundModule::backgroundRotate(int n, double angle) {
    with(n, [=](backgroundPicture& p) { p.adjust([=](picturePlacement& q) { q.rotation = angle; }); });
    guiOutdated = true;
}

void backgroundModule::setAnchor(int n, double x, double y) {
    with(n, [=](backgroundPicture& p) { p.moveAnchor(QPointF(roundAway(x), roundAway(y))); });
}

void backgroundModule::setAnchorCenter(int n) {
    with(n, [](backgroundPicture& p) { p.anchor = p.centre(); });
}

void backgroundModule::setImageAnchor(int n, int x, int y) {
    with(n, [=](backgroundPicture& p) { p.anchor = QPoint(x, y); });
}

// --- Visibility ---

void backgroundModule::showCell(int n, const QString& cell) {
    with(n, [&](backgroundPicture& p) { p.showIn(cell); });
}

void backgroundModule::showAllCell(const QString& cell) {
    // One lock spans the whole loop, so nobody sees some pictures changed and others not.
    const QMutexLocker lock(&mutex);
    for (backgroundPicture& p : pictures) p.showIn(cell);
}

void backgroundModule::followNames() {
    const QMutexLocker lock(&mutex);
    for (backgroundPicture& p : pictures) p.followName(design());
}

void backgroundModule::centerView(int n) {
    const extent area = with(n, [](const backgroundPicture& p) {
        extent corners;
        // All four corners are needed, as the picture may be turned: two opposite corners of an
        // unscaled square of 100, turned by 45 degrees, can span a width of 0 where the square
        // covers 141.
        for (int x : {0, p.width()})
            for (int y : {0, p.height()}) corners.add(p.getMatrix().map(QPoint(x, y)));
        return corners;
    });
    if (!area.isEmpty()) drawing->scale(area.lower, area.upper);
}

// --- Tracing ---

static pointArray placed(const QPolygonF& ring, const affine& matrix) {
    pointArray points;
    for (QPointF pixel : ring) {
        const QPointF p = matrix.map(pixel);
        // Rounding waits until after the mapping. At 50 units a pixel, rounding the pixel first
        // could shift a point by 25 units.
        points.attachPoint(QPoint(roundAway(p.x()), roundAway(p.y())));
    }
    return points;
}

qsizetype backgroundModule::trace(int n, tracer find) {
    affine matrix;
    // Matrix and image are taken under the same lock, so they belong together, and the search can
    // then take its time without holding up others.
    const QImage image = with(n, [&](const backgroundPicture& p) {
        matrix = p.getMatrix();
        return p.type == noBackground ? QImage() : p.image;
    });
    if (image.isNull()) return 0;
    const QList<tracedArea> areas = find(image, tracing);
    recordLayer(*drawing);
    for (const tracedArea& area : areas) {
        pointArray outline = placed(area.outline, matrix);
        // The direction is checked after placing, because a matrix that mirrors, as with one
        // negative scale, reverses it.
        if (outline.angle() < 0) outline.flip();
        QList<pointArray> holes;
        for (const QPolygonF& hole : area.holes) holes << placed(hole, matrix);
        // The holes become part of the outline, so that each area is added as a single polygon.
        outline.link(holes);
        drawing->currentCell->addPolygon(outline, drawing->activeLayer);
    }
    drawing->setModifyAdded();
    return areas.size();
}

#include "moc_backgroundModule.cpp"
