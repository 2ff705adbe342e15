/*
 * Edits a cell reference on two pages, one for its place and one for its component. setElement()
 * fills both, and takes the component page away if there is nothing to show on it. showPage()
 * switches between them, and updateElement() writes both back to the reference.
 */
#include "dialogs/properties/cellrefproperties.h"

#include "components/designFolder.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "drawing/drawingField.h"
#include "openaccess/oaAPI.h"

cellrefproperties::cellrefproperties(drawingField* drawing) : referenceproperties(drawing) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(flat, 97, flatResult);
    setTool(makeArray, 9, arrayResult);
    setTool(deleteCell, 22, deleted);
    addLength(orginX, unit1);
    addLength(orginY, unit2);
    for (QLineEdit* field : placement->fields()) addField(field);
    setTool(oaCellInfo, 331);
    connect(oaCellInfo, &QToolButton::clicked, this, &cellrefproperties::oaShowCellInfo);
    connect(showComponentInfo, &QToolButton::clicked, this, [this] { showPage(true); });
    connect(showPlaceInfo, &QToolButton::clicked, this, [this] { showPage(false); });
    showPlaceInfo->hide();
}

// The tools that work on the reference come back with its page.
void cellrefproperties::showPage(bool ofComponent) {
    if (ofComponent) {
        // Collected anew each time the component page opens. Tools that are hidden at that moment
        // are dropped from the list, so that coming back does not reveal them.
        otherTools = {flat, makeArray, deleteCell, fullDisplay, attributeButton};
        otherTools.removeIf([](const QWidget* tool) { return tool->isHidden(); });
    }
    for (QWidget* tool : std::as_const(otherTools)) tool->setVisible(!ofComponent);
    showPlaceInfo->setVisible(ofComponent);
    showComponentInfo->setVisible(!ofComponent);
    // The flag serves as the index: 0 is the place, 1 the component.
    stack->setCurrentIndex(ofComponent);
}

// Of the cell that is chosen now.
void cellrefproperties::oaShowCellInfo() {
    cell* const c = drawing->findCell(cellname->currentText());
    // A name without a cell has nothing to show, so the tool goes. The design is marked as changed
    // only if showCellInfo() returns true.
    if (!c)
        oaCellInfo->hide();
    else if (oaAPI::showCellInfo(&c->properties))
        drawing->setModifyChanged();
}

void cellrefproperties::setElement(cellref* r) {
    editedRef = r;
    edit(r);
    showCell(r, cellname);
    placement->setPlacement(r->trans);
    orginX->setText(lengths.text(r->pos->x()));
    orginY->setText(lengths.text(r->pos->y()));
    const designFolder folder(drawing->files.own());
    if (!page_2->showComponent(r)) {
        showComponentInfo->hide();
        // This does not delete the page, so updateElement() can still call it.
        stack->removeWidget(page_2);  // it would make room for itself
    }
    // The cell is tested first, as a reference can be without one.
    oaCellInfo->setVisible(r->depend() && !r->depend()->properties.isEmpty());
    ready(orginX);
}

void cellrefproperties::updateElement() {
    // Writes just a changed device name or table; without such a change the parameters stay as
    // they are.
    page_2->takeInto(editedRef);
    takeCell(editedRef, cellname);
    editedRef->trans = placement->placement();
    editedRef->pos = QPoint(lengths.length(orginX->text()), lengths.length(orginY->text()));
}

#include "moc_cellrefproperties.cpp"
