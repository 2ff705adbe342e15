/*
 * Shows a path either as an arc or as a table of points, and writes it back when the dialog ends.
 * setElement() fills the table with the path's own points and opens the arc page if the path
 * follows one. An edited arc reaches the path by way of the table: editPoint() puts its points
 * there, and updateElement() saves what the table holds.
 */
#include "dialogs/properties/pathproperties.h"

#include "database/path.h"

#include <array>

pathproperties::pathproperties(double units, QString unitName) : propertyDialog(userLength(units, unitName)) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(toPolygon, 107, toPolygonResult);
    setTool(closeToPolygon, 253, closeToPolygonResult);
    setTool(toPath, 158, toPathResult);
    setTool(toLines, 356, toLinesResult);
    setTool(deletePath, 22, deleted);
    arc->setLengths(&lengths);
    for (QLineEdit* field : arc->fields()) addLength(field);
    unit1->setText(lengths.unit);
    pathWidth->setDecimals(lengths.decimals);
    connect(arc, &arcFields::edited, this, [this] { arcEdited = true; });
    needsReadable(editPoints);
    connect(editPoints, &QPushButton::clicked, this, &pathproperties::editPoint);
}

void pathproperties::setElement(path* p, bool pointsOnly) {
    editedPath = p;
    edit(p);
    showLayer(layerNr, datatype, datatypeBox);
    // A negative width is shown without its sign, and updateElement() puts the sign back: -2000 at
    // 0.001 user units shows as 2.
    pathWidth->setValue(std::abs(p->width) * lengths.userunits);
    const std::array caps{noCaps, roundCaps, squareCaps};
    if (p->cap >= 0 && p->cap < int(caps.size())) caps[p->cap]->setChecked(true);

    coordinates->setPoints(p->points, &lengths, false);
    QPoint centre;
    int radius;
    double start, end;
    const bool isArc = !pointsOnly && p->isArc(&centre, &radius, &start, &end);
    if (isArc) arc->setArc(centre, radius, start, end, int(p->points.size()));
    editType->setCurrentWidget(isArc ? circlePage : pointsPage);
    detail(toPath, false);
    detail(toLines, false);
    ready(pathWidth);
}

void pathproperties::editPoint() {
    // An arc that nobody edited is not computed again, so the table keeps the exact points from
    // setElement().
    if (arcEdited) coordinates->setPoints(arc->points(), &lengths, false);
    arcEdited = false;
    editType->setCurrentWidget(pointsPage);
}

void pathproperties::updateElement() {
    // The points are read from the table below, so a pending arc has to be moved there first.
    if (editType->currentWidget() == circlePage) editPoint();
    const int width = lengths.length(pathWidth->value());
    editedPath->width = editedPath->width < 0 ? -width : width;  // a negative one isn't scaled by placements
    for (const auto& [button, cap] : {std::pair(noCaps, 0), {roundCaps, 1}, {squareCaps, 2}})
        if (button->isChecked()) editedPath->cap = cap;
    editedPath->setPoints(coordinates->points());
}

#include "moc_pathproperties.cpp"
