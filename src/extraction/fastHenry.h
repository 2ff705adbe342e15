#pragma once

#include "CPPNumLib/inc/Base/Matrix"
#include "extraction/fastShape.h"

#include <QList>
#include <QStringList>

#include <array>
#include <map>
#include <memory>
#include <vector>

class element;

// A straight piece of a conductor between two nodes, counted from 1. Its cross-section in metres.
struct segmentElement {
    double width, height;
    int node1, node2;
};

// The inductances of conductors: nodes and segments in space, which the program fasthenry solves.
class fastHenry {
 public:
    // Takes a copy of a shape into a conductor, counted from 1, and deselects the shape. A text names the conductor.
    // What has no place in space stays selected.
    void lAddElement(element* e, int conductor, double databaseunits);
    void lClear();  // the last results stay
    void lUpdateStats() { lConductorCount = int(lConductorNames.size()); }
    int addPoint3d(fastPoint p, bool* isNew);  // the number of the node there

    static int getLayerHeight(int layer);  // of its middle; both in database units
    static int getLayerThickness(int layer);

    bool writeFastHenry(QString fileName);
    void calcLFastHenry();

    QStringList lConductorNames;
    int lConductorCount = 0;
    int lSegmentCount = 0;
    double frequency = 0;
    double lDatabaseunits = 0;
    QList<fastPoint> lNodes;  // of the last file
    // Between conductors, of the last run. NaN: there is no value.
    CMatrix<double> lResistances, lReactances;
    CMatrix<double> lInductances;  // in henry, without signs
    QString lMethod;

 private:
    struct conductorShape {
        std::shared_ptr<element> shape;  // nobody changes it any more
        int conductor;
    };
    struct port {
        int node1, node2, conductor;
    };
    class conductorNet;
    void buildNet();
    void readMatrices(const QString& output);

    std::vector<conductorShape> lElements;  // the newest last
    std::map<std::array<double, 3>, int> nodeNumbers;
    std::vector<segmentElement> segments;
    std::vector<port> ports;  // the highest conductor first
};
