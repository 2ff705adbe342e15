/*
 * Shows a polygon as a box, as a circle or sector, or as a table of its points. setElement() fills
 * the table first and then lets showShape() look for a particular shape. Whatever page is open,
 * the result goes through the table: editPoint() replaces its points if the shape was edited, and
 * updateElement() saves them. convertToCircle() changes what the dialog shows, while the element
 * waits for updateElement().
 */
#include "dialogs/properties/polygonproperties.h"

#include "database/box.h"
#include "database/polygon.h"

#include <memory>

polygonproperties::polygonproperties(double units, QString unitName) : propertyDialog(userLength(units, unitName)) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(toBox, 108, toBoxResult);
    setTool(toPath, 158, toPathResult);
    setTool(deletePolygon, 22, deleted);
    // This button has no result, as it stays in the dialog. So ready() doesn't disable it for a
    // locked element, and setElement() has to.
    setTool(toCircle, 146);
    connect(toCircle, &QToolButton::clicked, this, &polygonproperties::convertToCircle);
    needsReadable(editPoints);
    connect(editPoints, &QPushButton::clicked, this, &polygonproperties::editPoint);

    edges->setLengths(&lengths);
    arc->setLengths(&lengths);
    for (QLineEdit* field : edges->fields() + arc->fields()) addLength(field);
    connect(edges, &boxEdges::edited, this, [this] { shapeEdited = true; });
    connect(arc, &arcFields::edited, this, [this] { shapeEdited = true; });
}

void polygonproperties::setElement(polygon* p, bool pointsOnly) {
    editedPolygon = p;
    edit(p);
    showLayer(layerNr, datatype, datatypeBox);
    coordinates->setPoints(p->points, &lengths, true);
    editType->setCurrentWidget(pointsPage);
    // With pointsOnly, showShape() isn't called at all and the points page stays open.
    if (pointsOnly || !showShape()) editPoints->hide();
    if (isLocked()) toCircle->setEnabled(false);
    // The conversion makes a new element, which is needed here just to see whether there is one;
    // the unique_ptr deletes it.
    toBox->setEnabled(std::unique_ptr<element>(p->convertToBox()) != nullptr);
    const QWidget* const page = editType->currentWidget();
    ready(page == boxPage ? edges->widthBox : page == circlePage ? arc->radius : static_cast<QWidget*>(coordinates));
}

// On the page of what the polygon is; false when it is nothing particular.
bool polygonproperties::showShape() {
    const int points = int(editedPolygon->points.size());
    QPoint centre;
    int radius;
    double start, end;
    if (const std::unique_ptr<element> rectangle{editedPolygon->convertToBox()}) {
        edges->setBox(rectangle->getBox()->rect);
        editType->setCurrentWidget(boxPage);
    } else if (editedPolygon->isCircle(&centre, &radius)) {
        // The last point repeats the first and isn't counted: 65 points make a circle of 64.
        arc->setCircle(centre, radius, points - 1);
        editType->setCurrentWidget(circlePage);
        toCircle->setEnabled(false);
    } else if (points > 4 && editedPolygon->isSector(&centre, &radius, &start, &end)) {  // no triangle is meant as one
        // Two points don't lie on the arc: the centre and the closing point. A sector of 12 points
        // has 10 on its arc, and shapePoints() adds the two again.
        arc->setArc(centre, radius, start, end, points - 2);
        editType->setCurrentWidget(circlePage);
    } else {
        return false;
    }
    return true;
}

pointArray polygonproperties::shapePoints() const {
    if (editType->currentWidget() == boxPage) {
        const QRect b = edges->box();
        return {b.topLeft(), b.bottomLeft(), b.bottomRight(), b.topRight(), b.topLeft()};
    }
    pointArray ring = arc->points();
    if (!arc->isCircle()) ring << arc->centre() << ring.first();
    return ring;
}

// A shape that nobody has touched keeps its own points.
void polygonproperties::editPoint() {
    if (shapeEdited) coordinates->setPoints(shapePoints(), &lengths, true);
    shapeEdited = false;
    editType->setCurrentWidget(pointsPage);
    editPoints->hide();
}

void polygonproperties::convertToCircle() {
    // The button is disabled while a field can't be read, and then there is no shape to take over.
    if (!editPoints->isEnabled()) return;
    editPoint();
    const pointArray fitted = element::fitToCircle(coordinates->points(), false);
    QPoint centre;
    int radius;
    // A temporary polygon finds the centre and radius of the fitted points. If there is no fit,
    // the dialog stays on the points page with the table as it was.
    if (fitted.isEmpty() || !polygon(fitted, 0).isCircle(&centre, &radius)) return;
    arc->setCircle(centre, radius, int(fitted.size()) - 1);
    editType->setCurrentWidget(circlePage);
    editPoints->show();
    // The table still holds the points from before the fit. Without this mark, editPoint() would
    // keep them and the circle would be lost.
    shapeEdited = true;
}

void polygonproperties::updateElement() {
    editPoint();
    editedPolygon->setPoints(coordinates->points());
    editedPolygon->clean();
}

#include "moc_polygonproperties.cpp"
