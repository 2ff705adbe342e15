/*
 * Carries the course that the property dialogs share. A derived constructor registers its buttons
 * and fields; its setElement() calls edit() first, because showLayer() and ready() use the
 * element, and ready() last, when the details are known. From then on check() follows what is
 * typed. OK and the buttons that end the dialog meet in finish(), which takes over the values
 * before it closes.
 */
#include "dialogs/properties/propertyDialog.h"

#include "app/helpWindow.h"
#include "app/widgets/singleToolButton.h"
#include "database/element.h"
#include "dialogs/layerEntry.h"
#include "dialogs/properties/propertyEdit.h"
#include "layers/layers.h"

#include <QLayout>
#include <QLineEdit>
#include <QPushButton>
#include <QSpinBox>

#include <algorithm>

propertyDialog::propertyDialog(const userLength& lengths) : lengths(lengths) { setModal(true); }

void propertyDialog::setTool(singleToolButton* button, int topic) {
    button->setHelpText(helpText(topic));
    button->setToolTip(helpWindow::getMenuname(helpText(topic)));
}

void propertyDialog::setTool(singleToolButton* button, int topic, int result) {
    setTool(button, topic);
    // Remembered so that ready() can disable it for a locked element.
    ends.append(button);
    connect(button, &QToolButton::clicked, this, [this, result] { finish(result); });
}

void propertyDialog::setMoreTools(singleToolButton* fullDisplay, singleToolButton* attributeButton) {
    // The assignment inside the call also stores the button, which ready() and displayAll() need
    // later.
    setTool(more = fullDisplay, 347);
    setTool(attributes = attributeButton, 346);
    connect(more, &QToolButton::clicked, this, &propertyDialog::displayAll);
    connect(attributes, &QToolButton::clicked, this, &propertyDialog::showAttributes);
}

void propertyDialog::addLength(QLineEdit* field, QLabel* unit) {
    lengths.prepare(field, unit);
    addField(field);
}

void propertyDialog::addField(QLineEdit* field) {
    fields.append(field);
    connect(field, &QLineEdit::textChanged, this, &propertyDialog::check);
}

// What an element had before may have more places than the user could type.
void propertyDialog::check() {
    const bool readable = std::all_of(fields.begin(), fields.end(), userLength::reads);
    // There is no OK button before ready() has found it, but filling the fields already calls
    // this.
    if (ok) ok->setEnabled(readable && !isLocked());
    for (QWidget* tool : tools) tool->setEnabled(readable);
}

// --- Showing an element ---

void propertyDialog::edit(element* e) { edited = e; }

// A datatype counts up to 65535; the element keeps its bits.
void propertyDialog::showLayer(layerEntry* layer, QSpinBox* datatype, QWidget* datatypeBox) {
    datatypeField = datatype;
    layer->setValue(edited->layerNum);
    // Connected after the value is set, so showing the element's layer doesn't count as a choice
    // and chosenLayer stays empty.
    connect(layer, &layerEntry::valueChanged, this, [this](int chosen) { chosenLayer = chosen; });
    // The element holds 16 signed bits: -1 shows as 65535, and takeLayer() turns that into -1
    // again.
    datatype->setValue(quint16(edited->getDatatype()));
    detail(datatypeBox, datatype->value() != 0);
}

void propertyDialog::detail(QWidget* widget, bool particular) {
    widget->setVisible(particular);
    details.append(widget);
}

// adjustSize() stops at two thirds of a small screen. What the user has enlarged stays large.
void propertyDialog::fitSize() {
    layout()->activate();
    // A hidden dialog takes the size its contents ask for; a visible one can grow but doesn't
    // shrink.
    resize(isVisible() ? size().expandedTo(sizeHint()) : sizeHint());
}

void propertyDialog::ready(QWidget* first) {
    detail(attributes, !edited->properties.isEmpty());
    // isHidden() tells what was hidden on purpose. isVisible() would be false for all details here
    // while the dialog itself isn't on screen yet.
    more->setVisible(std::any_of(details.begin(), details.end(), [](QWidget* w) { return w->isHidden(); }));
    ok = findChild<QPushButton*>("OK");
    ok->setDefault(true);
    beginWith(first);
    // A button that setElement() has disabled for a reason of its own stays disabled.
    for (QWidget* tool : ends) tool->setEnabled(tool->isEnabled() && !isLocked());
    check();
    fitSize();
}

void propertyDialog::displayAll() {
    more->hide();
    for (QWidget* widget : details) widget->show();
    fitSize();
}

void propertyDialog::showAttributes() {
    // The editor works on a copy, so the properties of a locked element can be looked at without
    // being changed.
    QList<propertyItem> list = edited->properties;
    propertyEdit editor(&list);
    if (editor.exec() != Accepted || isLocked()) return;
    edited->properties = list;
}

// --- The end ---

// The chooser offers enabled layers only. An element on another one stays there unless the user chooses.
void propertyDialog::takeLayer() {
    if (chosenLayer) edited->layerNum = short(*chosenLayer);
    if (datatypeField) edited->setDatatype(qint16(datatypeField->value()));
}

// An element for which depend() is true isn't held by the lock of its layer.
bool propertyDialog::isLocked() const { return !edited->depend() && layers::at(edited->layerNum).locked; }

void propertyDialog::accept() { finish(Accepted); }

void propertyDialog::finish(int result) {
    // Deleting needs no readable fields, as nothing typed is taken over. Any other result needs an
    // enabled OK button and namesLayers(); otherwise the dialog stays open.
    if (isLocked() || (result != deleted && !(ok->isEnabled() && namesLayers()))) return;
    if (result != deleted) {
        takeLayer();
        updateElement();
    }
    done(result);
}

#include "moc_propertyDialog.cpp"
