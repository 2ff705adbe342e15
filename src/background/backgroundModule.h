#pragma once

#include "background/backgroundPicture.h"
#include "background/pictureTrace.h"
#include "geometry/pointArray.h"

#include <QHash>
#include <QList>
#include <QMutex>
#include <QObject>
#include <QPixmap>
#include <QTimer>

#include <atomic>
#include <functional>

class backgroundDock;
class backgroundWidget;
class drawingField;
class layoutDesign;
class QLineEdit;
class QPainter;
class razive;
class strans;

// The pictures behind the design of a layout window, which owns it, and the dock that places and traces them.
//
// Pictures are known by their place in the list, the first one being painted first. A number without a picture changes
// nothing and reads as 0. Scripts may call everything but the slots on their own threads.
class backgroundModule : public QObject {
    Q_OBJECT

 public:
    backgroundModule(drawingField* drawing, razive* window);
    ~backgroundModule() override;
    layoutDesign& design() const;

    void initDock();  // adds the dock, hidden

    // --- The list ---

    static bool isPlugIn(const QString& fileName);
    // Adds an image file or a plug-in, placed like the current picture, which it becomes. Returns its number; -1: the
    // plug-in doesn't load, and nothing has changed.
    int addBackground(const QString& fileName);
    void clearBackground();
    int toFront(int n);  // returns the new number
    void backgroundName(int n, const QString& name);

    // --- Placement: database units, degrees; the anchor pixel stays where it is ---

    void backgroundOffset(int n, double x, double y);
    void backgroundScale(int n, double x, double y);
    void backgroundShear(int n, double x, double y);
    void backgroundRotate(int n, double angle);
    double backgroundOffsetGetX(int n) { return get(n, &picturePlacement::offsetX); }
    double backgroundOffsetGetY(int n) { return get(n, &picturePlacement::offsetY); }
    double backgroundScaleGetX(int n) { return get(n, &picturePlacement::scaleX); }
    double backgroundScaleGetY(int n) { return get(n, &picturePlacement::scaleY); }
    double backgroundShearGetX(int n) { return get(n, &picturePlacement::shearX); }
    double backgroundShearGetY(int n) { return get(n, &picturePlacement::shearY); }
    double backgroundRotateGet(int n) { return get(n, &picturePlacement::rotation); }
    void setAnchor(int n, double x, double y);  // moves the picture
    void setAnchorCenter(int n);                // these choose the pixel
    void setAnchorTopLeft(int n) { setImageAnchor(n, 0, 0); }
    void setImageAnchor(int n, int x, int y);

    // --- Visibility ---

    void show(int n) { showCell(n, {}); }
    void hide(int n) { showCell(n, backgroundPicture::nowhere); }
    void showCell(int n, const QString& cell);  // only while this is the top cell
    void showAll() { showAllCell({}); }
    void hideAll() { showAllCell(backgroundPicture::nowhere); }
    void showAllCell(const QString& cell);
    void followNames();      // Of the cells that pictures belong to. The caller holds the design.
    void centerView(int n);  // the picture fills the canvas

    // --- Tracing: adds polygons to the current cell, on the active layer; the caller holds the design ---

    void vectorizePixel(int n) { trace(n, traceByColor); }
    void vectorizeThreshold(int n) { trace(n, traceByThreshold); }
    void setShapeColor(int red, int green, int blue);
    void setShapeColorRange(int range) { tracing.shapeColorRange = range; }
    void setBackgroundColor(int red, int green, int blue);
    void setBackgroundColorRange(int range) { tracing.backgroundColorRange = range; }
    void setIgnorePixel(int count) { tracing.ignorePixel = count; }
    void setThreshold(double percent) { tracing.threshold = percent; }
    void setRisingThreshold(bool rising) { tracing.risingThreshold = rising; }

    // --- For the canvas ---

    enum class order { mixed, behind, inFront };  // how pictures and layout lie on each other
    order shownOrder() const { return chosenOrder; }
    bool backgroundPaint(QPainter* painter);  // the canvas with its pictures; true: nothing else is wanted
    // Adds the pictures to a layout that was painted alone on this ground. Any thread that may read the design.
    void backgroundPaint(QImage* layout, const affine& view, QRgb ground, order how);

    // What a drag in the placing mode does to the current picture: 1 moves, 2 scales, 3 turns, 4 shears. False: there
    // is none.
    bool dragCurrent(int step, QPoint way);

    // Writes the pictures beside a bundle, but for those that are there; returns the macro statements that bring them
    // back. A picture that couldn't be written is reported and clears `written`.
    QString saveBundle(const QString& fileName, bool* written);
    QStringList bundleFiles(const QString& fileName);  // that it writes
    using placedFile = std::pair<QString, picturePlacement>;
    QList<placedFile> placedFiles();  // hidden ones, too

 public slots:
    void setBackgroundGui();
    void clearBackgroundGui();
    void clearCurrentBackgroundGui();
    void setCurrentBackgroundGui(const QString& name);
    void setCenterCurrentBackgroundGui();
    void setPlaceCurrentBackgroundModeGui();
    void setAutomodeGui();
    void autoAdjust(pointArray points);  // pairs of a point of the picture and where it belongs
    void frontCurrentGui();
    void showAllGui();
    void showAllCellGui();
    void hideAllGui();
    void showCurrentGui();
    void showCurrentCellGui();
    void hideCurrentGui();
    void showDock();

    void scaleXplusGui();
    void scaleXminusGui();
    void scaleYplusGui();
    void scaleYminusGui();
    void rotccwGui();
    void rotcwGui();
    void shear1Gui();
    void shear2Gui();
    void shear3Gui();
    void shear4Gui();
    void shearResetGui();
    void scaleXEntered();
    void scaleYEntered();
    void angleEntered();
    void posEntered();
    void anchorChanged();

    void setShapeColor();
    void setBackgroundColor();
    void chooseShapeColor();
    void chooseBackgroundColor();
    void colorChoosen(QPoint position);
    void previewShapeColor();
    void previewBackgroundColor();
    void triggerShapePreview();
    void triggerBackgroundPreview();
    void endPreview();
    void shapeColorRangeChanged(int range);
    void backgroundColorRangeChanged(int range);
    void vectorizePixelGui();
    void vectorizeThresholdGui();

 private:
    // Calls f with a picture while nobody else has it.
    template <class F>
    auto with(int n, F f) -> decltype(f(std::declval<backgroundPicture&>())) {
        const QMutexLocker lock(&mutex);
        if (n < 0 || n >= pictures.size()) return decltype(f(pictures[n]))();
        return f(pictures[n]);
    }
    double get(int n, double picturePlacement::*value) {
        return with(n, [value](const backgroundPicture& p) { return p.*value; });
    }
    bool hasCurrent();
    void removeCurrent();  // the numbers of the pictures behind it stay

    using tracer = QList<tracedArea> (*)(const QImage&, const traceSettings&);
    qsizetype trace(int n, tracer find);  // how many areas became polygons
    void traceCurrent(tracer find, const QStringList& statements);

    // --- the dock
    void connectDock();
    void connectButtons();
    void connectFields();
    void updateGui();
    void show(QLineEdit* field, double value);
    bool wasEdited(const QLineEdit* field) const;
    void refresh();
    void record(const QString& call);
    bool adjustCurrent(const std::function<void(picturePlacement&)>& change);
    void adjustScale(double picturePlacement::*axis, const std::function<double(double)>& change);
    void adjustRotation(double by);
    void adjustShear(double picturePlacement::*axis, double by);
    void enterScale(QLineEdit* field, double picturePlacement::*axis);

    // --- painting
    enum preview { pickBackground = -2, pickShape, noPreview, showShape, showBackground };
    QString topCell();  // as it was last known, while a change has the design
    QList<backgroundPicture> shownPictures(bool onCanvas);
    void paintPicture(QPainter* painter, const backgroundPicture& picture, const affine& view, QSize canvas);
    void paintDrag(QPainter* painter, const affine& view);
    QImage generatePreview(QImage image) const;
    void startPreview(preview what);
    bool isStored(const backgroundPicture& picture, const QString& file) const;  // and nobody else has written there
    void pickColor(preview what);

    drawingField* const drawing;
    razive* const window;
    backgroundDock* const dock;
    backgroundWidget* const form;

    QMutex mutex;  // guards the pictures and knownTopCell; nothing that waits for another thread runs under it
    QList<backgroundPicture> pictures;
    QString knownTopCell;
    std::atomic<int> currentPicture = -1;
    std::atomic<bool> guiOutdated = false;
    std::atomic<order> chosenOrder = order::mixed;
    traceSettings tracing;

    preview previewMode = noPreview;
    QTimer previewTimer;
    QHash<const QLineEdit*, QString> shownTexts;  // what updateGui() wrote
    QPixmap clearLayout;                          // the canvas's picture with a transparent background,
    qint64 clearLayoutOf = 0;                     // made from this one
};
