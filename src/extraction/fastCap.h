#pragma once

#include "CPPNumLib/inc/Base/Matrix"
#include "extraction/fastShape.h"
#include "geometry/pointArray.h"

#include <QList>
#include <QStringList>

#include <vector>

class element;

// The capacitances between conductors, whose surfaces are cut into panels. Each panel has a charge of its own; those
// are found that give every conductor its voltage.
class fastCap {
 public:
    // Solved here up to this number of panels when there is no program for more.
    static constexpr int mostPanels = 3000;

    void clear();  // the last result stays
    // A shape between its layer's height and thickness. A text names the conductor. Shapes of a conductor that touch or
    // overlap are one body.
    void addElement(element* e, int conductor, double databaseunits);
    void splitShapes(double size);  // until no edge is longer
    void setShapes(int target);     // until there are so many
    void updateStats();

    void calcCaps();  // for one voltage after another; NaN in the result: none
    void calcCapsGauss();
    void calcCapsFastCap();  // by the program fastcap
    bool writeFastCap(QString fileName);

    QStringList conductorNames;  // of conductor 1 and on
    int conductorCount = 0;
    int panelCount = 0;
    double maxPanelSize = 0;       // the longest edge, in metres
    CMatrix<double> capacitances;  // in farad, in vacuum
    QString method;
    bool isCoarse = false;  // panels are too large for that; of results from here

 private:
    struct solid {
        int conductor, bottom, top;
        pointArray outline;
    };
    void findSurfaces();  // of the shapes added, as panels that aren't cut yet
    void addSurface(int conductor);
    void addFace(const pointArray& region, int z, int conductor);
    void addWalls(const pointArray& region, int bottom, int top, int conductor);
    std::vector<double> findCharges();                  // and how much each panel leaves its conductor uneven
    void halvePanels(const std::vector<bool>& chosen);  // in the order of surface()
    std::vector<const fastShape*> surface();            // all panels, with their centres
    void readCapacitances(const QString& output, const QList<int>& written);
    void clearResult();
    void refuseImpossible();

    std::vector<solid> solids;
    double unit = 0;     // of their coordinates, in metres
    bool isNew = false;  // the panels aren't those of the solids
    QList<fastTriangle> triangles;
    QList<fastRect> rects;
};
