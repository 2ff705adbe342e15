#pragma once

#include "database/scriptHandles.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "schematic/schematicKind.h"

#include <QColor>
#include <QSet>
#include <QString>

#include <memory>
#include <span>

class QPainter;
class cell;
class junctions;
class raziveImagePainter;

// What a context menu may do with an element: the bits of getServices().
namespace elementService {
enum : int {
    editParameter = 0x001,
    setColor = 0x002,
    setName = 0x004,
    removeGlobal = 0x010,
    setGlobal = 0x020,
    moveLabel = 0x040,
    move = 0x080,  // and copy; devices turn and mirror as well
    changeComponent = 0x100,
    componentInfo = 0x200,
    cut = 0x400
};
}

// A part of a schematic sheet or of a component's symbol. Its chain owns it (sElementChain). Coordinates are sheet
// units, y growing upward; ten layout units make one of them.
//
// What an element does not answer itself has a harmless answer here: a plain element draws nothing, lies nowhere and
// leaves no record.
class sElement {
 public:
    sElement() = default;
    sElement(const sElement&) = default;
    sElement& operator=(const sElement&) = default;
    virtual ~sElement() { scriptHandles::end(this); }
    virtual std::unique_ptr<sElement> copy() const { return std::make_unique<sElement>(); }

    virtual schematicKind getKind() const { return schematicKind::plain; }
    bool isArc() const { return getKind() == schematicKind::arc; }
    bool isCircle() const { return getKind() == schematicKind::circle; }
    bool isWire() const { return getKind() == schematicKind::wire; }
    bool isBus() const { return getKind() == schematicKind::bus; }
    bool isConnection() const { return isWire() || isBus(); }
    bool isPort() const { return getKind() == schematicKind::port; }
    bool isText() const { return getKind() == schematicKind::text; }
    bool isRect() const { return getKind() == schematicKind::rect; }
    bool isGround() const { return getKind() == schematicKind::ground; }
    bool isPolygon() const { return getKind() == schematicKind::polygon; }
    bool isPolyline() const { return getKind() == schematicKind::polyline; }
    bool isBusport() const { return getKind() == schematicKind::busPort; }
    bool isDevice() const { return getKind() == schematicKind::device; }
    bool isWireLabel() const { return getKind() == schematicKind::wireLabel; }
    bool isPortOrBusport() const { return isPort() || isBusport(); }

    // --- Pictures. Highlighted and with a QPainter, t maps sheet units to pixels. ---

    virtual void paint(raziveImagePainter*) const {}
    virtual void paint(QPainter*, const strans& /*t*/) const {}
    virtual void paintHighlighted(QPainter*, const strans& /*t*/) const {}
    void paintHighlightMoved(QPainter* painter, strans t, QPoint offset) const;
    // What moveRect() would move, where it would go.
    virtual void paintHighlightMoved(QPainter* painter, strans t, QPoint offset, QRect r) const;
    virtual void getWireDots(junctions*) const {}
    virtual void getBusDots(junctions*) const {}

    // --- Geometry ---

    void infoMinMax(QPoint* min, QPoint* max) const;  // widens a box by the element's points
    virtual void map(const strans& t);
    void move(QPoint offset);
    void moveRect(QRect r, QPoint offset);  // only the points inside
    bool inRect(QRect r) const;             // any point
    // Removes the points inside; false when nothing would be left of the element.
    virtual bool deleteRect(QRect) { return false; }
    // Removes the segment at a point. What lies behind it comes back as a new element, null for nothing.
    virtual std::unique_ptr<sElement> cut(QPoint) { return nullptr; }
    // How well a click hits: smaller is better and may be negative; 9e99 is never picked.
    virtual double pointDistance(QPoint) const { return 9e99; }
    virtual QPoint getPoint() const { return {}; }
    virtual pointArray getPoints() const { return {}; }
    virtual pointArray getSnapPoints() const { return {}; }  // that line up with others during a move
    virtual strans getTrans() const { return {}; }

    // --- Connections ---

    // Whether a wire may end at a point; a line makes a vertex there.
    virtual bool wirePoint(QPoint) { return false; }
    virtual bool busPoint(QPoint) { return false; }
    // Moves p to a connection that is nearer than best, and lowers best.
    virtual bool snapWire(QPoint* /*p*/, double* /*best*/) const { return false; }
    virtual bool snapBus(QPoint* /*p*/, double* /*best*/) const { return false; }

    // --- Properties; names and texts count as parameters ---

    virtual int getServices() const { return 0; }  // of elementService
    virtual void addParameter(const QString& /*name*/, const QString& /*value*/) {}
    virtual void setParameter(const QString& name, const QString& value) { addParameter(name, value); }
    virtual QString getParameter(const QString& /*name*/) const { return QStringLiteral(""); }
    virtual int getIntParameter(const QString&) const { return 0; }
    virtual double getDoubleParameter(const QString&) const { return 0; }
    virtual void setColor(QColor) {}
    virtual QColor getColor() const { return {}; }
    virtual void setGlobal(bool) {}
    virtual bool isGlobal() const { return false; }
    virtual void setLabelOffset(QPoint) {}
    virtual void moveLabel(QPoint) {}
    virtual void cleanCellnames() {}

    // --- Files and layouts ---

    virtual QString write() const { return {}; }  // the record with its line break; elements without one aren't stored
    // Draws the element into a layout cell. Both sets hold the vertices that earlier elements of the sheet had.
    virtual void toRazive(cell*, QSet<QPoint>* /*wires*/, QSet<QPoint>* /*buses*/) const {}

    // A text as one word of a record, and back; never empty and without blanks, brackets, quotes or line feeds.
    static QString putString(QString text);
    static QString getString(QString field);
    // The same for texts that stand in a file as they are, but for some of these signs.
    static QString putSigns(QString text, QStringView signs);
    static QString getSigns(QString text, QStringView signs);
    // The wire colour is a word of its own, so that it follows the settings.
    static QString getColor(QColor color);
    static QColor getColor(const QString& text);
    static QLatin1StringView tag(schematicKind kind);  // the word that a record begins with

    // --- Drawing ---

    // The pen of a colour and the fill of highlighted shapes, in that colour or as the layers have it.
    static void setInk(QPainter* painter, QColor color, bool fillToo);
    static int textSize(const strans& view);             // in pixels
    static int textWidth(QStringView text, int letter);  // in units; a Latin letter takes so many
    static QPoint toLayout(QPoint p);                    // ten layout units make a sheet unit

 protected:
    virtual std::span<const QPoint> vertices() const { return {}; }
    virtual std::span<QPoint> vertices() { return {}; }

    QString record(const QStringList& fields = {}) const;  // the tag, the vertices and these fields
    static QStringList split(const QString& record) { return record.split(u' ', Qt::SkipEmptyParts); }
    // The points in front of the last fields, which are no coordinates. A coordinate without a partner is left out.
    static QList<QPoint> readPoints(const QStringList& fields, int others);

    // The nearest vertex, and whether p lies between vertices.
    struct surroundings {
        double distance = 9e99;
        bool betweenX = false, betweenY = false;
    };
    static surroundings around(std::span<const QPoint> points, QPoint p);

    void paintStretched(QPainter* painter, const strans& t, QPoint offset, QRect r) const;

    static int wireLayer();
    static int busLayer();
};
