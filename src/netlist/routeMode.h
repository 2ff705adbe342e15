#pragma once

#include "drawing/baseMode.h"
#include "geometry/pointArray.h"
#include "netlist/routeStyles.h"

#include <QObject>

#include <functional>
#include <memory>
#include <optional>
#include <vector>

class cell;
class element;
class path;
class strans;

// The mouse mode that wires a node: clicks draw a path on the active conductor, Shift and Ctrl lead it through vias to
// the next one above and below, drags make areas. Everything takes its sizes from the technology of the layers.
class routeMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    routeMode(drawingField* drawing, const routeStyles& s) : baseMode(drawing), styles(s) {}

    // The lines to show, each of them between pins; a single point marks a pin.
    void setRouteMode(const QList<pointArray>& lines, const QString& node, const std::vector<routePin>& pins = {});

    int id() override { return 703; }
    void init() override;
    void paintImage(QPainter* painter) override;
    void paintAlways(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;
    void mouseReleased() override;
    bool takeBack() override;

 private:
    using shapes = std::vector<std::unique_ptr<element>>;
    struct pastClick {
        pointArray before;  // the fixed points
        QPoint pointer;
        Qt::KeyboardModifiers keys;  // of the last click there
        int left = -1;               // the conductor that a via leads away from
        unsigned undoStep = 0;       // with that via and the wire below it; 0: they were there
        bool meetsShape = false;     // of the conductor that the via leads to
        bool isEnd = false;          // a second click there has ended the wire
    };
    struct viaLayers {
        int between = -1, target = -1;  // the via's own, and the conductor that it leads to; -1: there is none
    };
    struct via {
        QPoint centre;
        int target;  // the conductor that it leads to
        shapes parts;
    };

    void endWire();
    void clicked(QPoint pointer, QPoint snapped, Qt::KeyboardModifiers keys);
    QPoint onShape(QPoint pointer, QPoint snapped) const;
    bool isSamePlace(QPoint a, QPoint b) const;
    bool endsOnVia(QPoint pointer, Qt::KeyboardModifiers keys);
    void addLabel(QPoint p);
    void dragged(QPoint p, Qt::KeyboardModifiers keys);
    QPoint directed(QPoint p, QPoint from) const;
    bool turnsCorner(QPoint p, QPoint end) const;
    pointArray ownPoints(int layer) const;
    void startPath(QPoint p);
    bool refuse() const;  // for want of room
    bool addPoint(QPoint p);
    std::optional<QPoint> addPoints(QPoint p);
    void goTo(QPoint p);
    pointArray fixedPoints() const;
    shapes endPath();
    void changeLevel(int step);
    void setLayer(int layer);
    std::optional<unsigned> add(shapes added);

    viaLayers nextLayers(bool up) const;
    std::optional<via> makeVia(QPoint a, QPoint b, bool up) const;
    bool meets(const via& made, QPoint asked) const;
    void leadOn(QPoint a, QPoint b, bool up, pastClick* click);
    path wire(const pointArray& way) const;
    bool isFree(QPoint from, QPoint corner, QPoint to) const;
    bool reach(QPoint centre);
    bool fitArea(QRect* area) const;

    const routeStyles& styles;
    QString nodename;
    QPoint pressPos;
    int metal = 0;                  // of the wire that is under way, at the last click
    QPoint firstClick;              // where the pointer was when that began
    std::vector<pastClick> clicks;  // those after that
    QList<pointArray> connections;
    std::vector<routePin> pins;  // of the node
};
