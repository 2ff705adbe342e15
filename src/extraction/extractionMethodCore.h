#pragma once

#include "database/componentParameter.h"
#include "database/elementProperties.h"
#include "extraction/layerShapes.h"
#include "geometry/cellTools.h"
#include "geometry/pointArray.h"

#include <QMap>
#include <QStringList>

#include <map>
#include <vector>

class component;
class drawingField;
class element;
class razive;

// Finds the devices of one component in the current cell, and places them when all are found. What a method needs to
// know stands in the component, as lines of the form key=value; so do the values that the devices get.
class extractionMethodCore : public cellTools {
 public:
    extractionMethodCore(component* comp, razive* raziveWindow, drawingField* drawing);

    virtual void doExtraction() = 0;
    QString getProblem() const;  // what the user has to know about the run; mostly empty
    int count() const { return int(found.size()); }
    bool isHindered() const;  // devices may be missing

    // What is found at the ports of an earlier device is that device, with its name and all that isn't measured. So is
    // what is found near it, if a search has placed that.
    enum again { asBefore, asAnother, missing };  // the same device as another earlier one
    std::vector<again> compareWith(const std::vector<element*>& earlier);
    void placeFound();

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
    // The point of a shape on the layer of the current cell that touches e: its vertex nearest to e's first one.
    bool hasConnectedPoint(element* e, int layer, QPoint* point);
    // Combines layers of a cell into one of another cell.
    void combine(const char* operation, cell* source, int layerA, int layerB, cell* target, int layer, int layerC = -1,
                 int layerD = -1);
    // Keeps a device. Names and layers are those of the ports; values are known by the names that start with $.
    void place(const QStringList& ports, const QList<int>& layers, const pointArray& points,
               const QMap<QString, QString>& values);

    QString problem;  // why devices may be missing
    razive* const raziveWindow;
    drawingField* const drawing;
    component* const comp;

 private:
    QMap<QString, QString> deviceParameterMap;
    QMap<QString, QString> parameterMap;
    struct device {
        QStringList ports;
        QList<int> layers;
        pointArray points;
        QList<componentParameter> parameters;
        QString name;
        elementProperties properties;  // of the earlier one
    };
    void nameFound();
    void takeOver(device& d, element* earlier) const;
    QString missingLayer() const;  // that a setting names

    std::vector<device> found;
    std::map<std::pair<cell*, int>, layerShapes> known;
};
