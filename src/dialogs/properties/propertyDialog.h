#pragma once

#include "app/helpText.h"
#include "dialogs/userLength.h"
#include "dialogs/valueDialog.h"

#include <functional>
#include <optional>
#include <QList>

class QLabel;
class QLineEdit;
class QPushButton;
class QSpinBox;
class element;
class layerEntry;
class singleToolButton;

// What the property dialogs of all elements have in common: the layer, lengths in user units, details that come on
// demand, attributes, and how a dialog ends. The element changes only when the user accepts; the caller keeps everybody
// else from the design meanwhile.
//
// exec() returns Accepted, Rejected, deleted, or a higher number when the element is to become something else.
class propertyDialog : public valueDialog {
    Q_OBJECT

 public:
    enum { deleted = 2 };

 public slots:
    void accept() override;  // not while something typed can't be read
    void displayAll();
    void showAttributes();

 protected:
    explicit propertyDialog(const userLength& lengths);

    virtual void updateElement() = 0;  // takes over what the dialog shows

    // For the constructors, once the form is built: its tool buttons, and its fields.
    void setTool(singleToolButton* button, int topic);
    void setTool(singleToolButton* button, int topic, int result);  // ends the dialog
    void setMoreTools(singleToolButton* fullDisplay, singleToolButton* attributeButton);
    void addLength(QLineEdit* field, QLabel* unit = nullptr);
    void addField(QLineEdit* field);                           // with a validator of its own
    void needsReadable(QWidget* tool) { tools.append(tool); }  // one that takes over what is typed, as OK does
    void check();                                              // whether the user may accept

    // For setElement().
    void edit(element* e);
    void showLayer(layerEntry* layer, QSpinBox* datatype, QWidget* datatypeBox);
    void detail(QWidget* widget, bool particular);  // others come with "More Options"
    bool isLocked() const;                          // the element lies on a locked layer: the user only looks
    void ready(QWidget* first);                     // a field that has the keyboard, marked: what one changes most

    const userLength lengths;

 private:
    void finish(int result);
    void takeLayer();
    void fitSize();

    element* edited = nullptr;
    QList<QLineEdit*> fields;
    QList<QWidget*> details, tools, ends;
    singleToolButton* more = nullptr;
    singleToolButton* attributes = nullptr;
    QPushButton* ok = nullptr;
    QSpinBox* datatypeField = nullptr;
    std::optional<int> chosenLayer;
};
