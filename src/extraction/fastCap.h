#pragma once

#include "CPPNumLib/inc/Base/Matrix"
#include "extraction/fastShape.h"

#include <QList>
#include <QStringList>

#include <vector>

class element;
class pointArray;

// The capacitances between conductors, whose surfaces are cut into panels. Each panel has a charge of its own; those are
// found that give every conductor its voltage.
class fastCap {
 public:
    // Solved here up to this number of panels when there is no program for more.
    static constexpr int mostPanels = 3000;

    void clear();  // the last result stays
    // The surface of a shape between its layer's height and thickness. A text names the conductor.
    void addElement(element* e, int conductor, double databaseunits);
    void splitShapes(double size);  // until no edge is longer
    void setShapes(int target);     // until there are so many
    void updateStats();

    void calcCaps();  // for one voltage after another; NaN in the result: none
    void calcCapsGauss();
    void calcCapsFastCap();  // by the program fastcap
    bool writeFastCap(QString fileName);

    QList<fastTriangle> triangles;
    QList<fastRect> rects;
    QStringList conductorNames;  // of conductor 1 and on
    int conductorCount = 0;
    int panelCount = 0;
    double maxPanelSize = 0;       // the longest edge, in metres
    CMatrix<double> capacitances;  // in farad, in vacuum
    QString method;

 private:
    void addWall(fastPoint a, fastPoint b, fastPoint c, fastPoint d, fastPoint outside, int conductor);
    void addOutline(const pointArray& outline, int bottom, int top, int conductor, double databaseunits);
    std::vector<const fastShape*> surface();  // the panels that aren't inside a conductor, with their centres
    void readCapacitances(const QString& output, const QList<int>& written);
    void clearResult();
};
