#pragma once

#include "database/componentParameter.h"
#include "database/elementProperties.h"
#include "extraction/layerShapes.h"
#include "geometry/cellTools.h"
#include "geometry/pointArray.h"

#include <QMap>
#include <QSet>
#include <QStringList>

#include <compare>
#include <cstdint>
#include <map>
#include <memory>
#include <vector>

class component;
class deviceTable;
class drawingField;
class element;
class razive;

// Finds the devices of one component in a cell, and places them when all are found. What a method needs to know stands
// in the component, as lines of the form key=value; so do the values that the devices get.
class extractionMethodCore : public cellTools {
 public:
    extractionMethodCore(component* comp, razive* raziveWindow, drawingField* drawing, cell* searched);
    // Null where the component names no method that is known.
    static std::unique_ptr<extractionMethodCore> of(component* comp, razive* raziveWindow, drawingField* drawing,
                                                    cell* searched);

    // Finds what the cell of a device makes by itself. Its well may be drawn around it: without any gates, it has those
    // that it would make with one. Null where no shapes tell.
    static std::unique_ptr<extractionMethodCore> inOwnCell(component* comp, razive* raziveWindow, drawingField* drawing,
                                                           cell* own, bool* needsWell);

    virtual void prepare() {}  // what a search needs that isn't drawn: it may change the design
    bool leaveOutWells();      // to find what other wells would make; false: wells don't matter
    virtual void doExtraction() = 0;
    QString getProblem() const;  // what the user has to know about the run; mostly empty
    int count() const { return int(found.size()); }
    // Leaves out what devices stand for that were placed with their shapes. Returns how many are gone.
    int dropPlaced(deviceTable& table);
    bool isHindered() const { return !problem.isEmpty() || !unclear.empty() || (found.empty() && lacksLayer()); }

    // What is found lies where an earlier device was, or nearest to it: then it is that one, with its name and with the
    // values that the user has typed.
    enum again { asBefore, asAnother, missing };  // the same device as another earlier one
    std::vector<again> compareWith(const std::vector<element*>& earlier);
    void placeFound();  // in the current cell

    // --- For who wants to know only whether the earlier ones still are what the layout has

    enum scope { nothing, theEarlier, all };
    virtual scope comparable() const { return all; }
    QString obstacle() const;  // what keeps the search from telling; mostly empty
    struct sight {
        QRect extent;
        element* earlier = nullptr;  // null: a new one
        bool isAsBefore = false;     // at its place, with its values and its connections
        bool conducts = true;
        std::vector<std::vector<layerShapes::placedNode>> joined = {};  // that meet in it, though no wire joins them
    };
    std::vector<sight> look(const std::vector<element*>& earlier);
    // Whether shapes alone make the devices, and no wires around them.
    virtual bool isOfShapes() const { return false; }
    bool hasValuesOf(int found, element* device) const { return agreesWith(this->found[found], device); }
    QList<componentParameter> measuredValues(int found) const;
    // What a port that lies on no conductor is joined with by now, but for others at its place. Asked once for each.
    struct company {
        bool ports = false;
        std::vector<layerShapes::placedNode> nodes = {};
    };
    virtual company around(int /*found*/, QPoint /*port*/) { return {}; }
    virtual int endsWithoutContact(int /*found*/) { return 0; }
    // A point on each side of it, and whether it has two such points.
    virtual pointArray sidesOf(int /*found*/) { return {}; }
    virtual bool isBetween(int /*found*/, const pointArray& /*sides*/) { return true; }
    const std::vector<QRect>& unclearPlaces() const { return unclear; }
    virtual bool mayConduct(int /*unclear*/) { return true; }
    QString nameAt(const QRect& extent) const;  // for a device without one: "nch (24.5, 2)"
    QString tellUnclear() const;
    static QPoint spotOf(element* device);  // in its gate, or between its ports

    // On which nothing but such devices lies: no conductors and vias, and no wells.
    static QSet<int> ownLayersOf(const component& c);

    static QMap<QString, QString> readLines(const QString& text);
    static QString sci(double v);  // with five places; small values with an exponent
    static QString eng(double v);  // 2.2p

    // The component's settings. Missing ones are empty, 0, or no layer (-1).
    QString getParameter(const QString& key) const { return parameterMap.value(key); }
    int getInt(const QString& key) const { return getParameter(key).toInt(); }
    double getDouble(const QString& key) const;
    int getLayer(const QString& key) const;
    QMap<int, double> getLayerDoubleMap(const QString& prefix) const;  // of the keys prefix[layer]
    QStringList getPorts(int count) const;                             // port3 and so on where names are missing

 protected:
    const layerShapes& shapesOf(cell* c, int layer);  // read once
    // A shape on that layer which touches e; -1 for none. Of several contacts, one that leads to other layers: those
    // without metal are on no net.
    int connectedShape(element* e, int layer);
    // The point of that: its vertex nearest to the first one of e.
    bool hasConnectedPoint(element* e, int layer, QPoint* point);
    // Combines layers of a cell into one of another cell.
    void combine(const char* operation, cell* source, int layerA, int layerB, cell* target, int layer, int layerC = -1,
                 int layerD = -1);
    // Keeps a device. Names and layers are those of the ports; values are known by the names that start with $. The
    // shape is where the device lies, unless that is between its ports.
    void place(const QStringList& ports, const QList<int>& layers, const pointArray& points,
               const QMap<QString, QString>& values, const pointArray& shape = {});

    struct port {
        QPoint at;
        int layer = -1, node = -1;  // of the connections
    };
    static port portOf(element* device, const QString& name);
    // Whether the ports of an earlier one are on what the found one has; asked once for each of them.
    virtual bool hasConnectionsOf(int /*found*/, element* /*earlier*/) { return true; }
    virtual bool conducts(int /*found*/) { return true; }
    virtual std::vector<std::vector<layerShapes::placedNode>> joinedNodes(int /*found*/) { return {}; }

    QString problem;                    // why devices may be missing
    std::vector<QRect> unclear;         // where they may be
    std::vector<port> pointsOfUnclear;  // one in each gate there
    razive* const raziveWindow;
    drawingField* const drawing;
    component* const comp;
    cell* const searched;

 private:
    bool leadsOn(element* contact, int layer);

    QMap<QString, QString> deviceParameterMap;
    QMap<QString, QString> parameterMap;
    const std::vector<int> technologyLayers;
    struct device {
        QStringList ports;
        QList<int> layers;
        pointArray points;
        QList<componentParameter> parameters;
        QRect extent;
        bool hasShape;      // which the extent is of
        std::int64_t size;  // with the ports, which may lie outside
        QString name;
        elementProperties properties;  // of the earlier one
    };
    struct match {
        std::int64_t away, ofPorts;  // how far the two are apart, and their ports in all
        std::size_t earlier;
        bool isOther;  // by its values
        std::size_t found;
        auto operator<=>(const match&) const = default;
    };
    struct partner {
        again is = missing;
        std::size_t found = 0;
    };
    std::vector<partner> partnersOf(const std::vector<element*>& earlier) const;
    bool hasValuesOf(const device& d, element* earlier) const;
    bool agreesWith(const device& d, element* earlier) const;
    bool isSame(const device& d, element* earlier, const pointArray& ports, std::int64_t away) const;
    std::vector<match> nearestOf(const std::vector<element*>& earlier) const;
    void takeOver(device& d, element* earlier) const;
    bool isMeasured(const QString& parameter) const;
    QList<componentParameter> parametersWith(const QMap<QString, QString>& measured) const;
    QString missingLayer() const;  // that a setting names
    bool lacksLayer() const { return !missingLayer().isNull(); }

    std::vector<device> found;
    std::map<std::pair<cell*, int>, layerShapes> known;
};
