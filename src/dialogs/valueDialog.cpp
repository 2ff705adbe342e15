/*
 * Puts the keyboard into the right field and holds back accept() while a layer field is unclear.
 * firstField() finds the field to start with and beginWith() focuses it and marks its text;
 * turnTo(), showEvent() and namesLayers() all end there.
 */
#include "dialogs/valueDialog.h"

#include "dialogs/layerEntry.h"

#include <QAbstractSpinBox>
#include <QRadioButton>
#include <QStackedWidget>

#include <algorithm>

void valueDialog::beginWith(QWidget* field) {
    field->setFocus();
    auto* const line = qobject_cast<QLineEdit*>(field);
    if (QLineEdit* const text = line ? line : field->findChild<QLineEdit*>()) text->selectAll();
}

bool valueDialog::namesLayers() {
    // Disabled layer fields don't hold the dialog back.
    for (const layerEntry* layer : findChildren<layerEntry*>())
        if (layer->isEnabled() && layer->unclear()) {
            beginWith(layer->unclear());
            return false;
        }
    return true;
}

void valueDialog::accept() {
    if (namesLayers()) QDialog::accept();
}

// Where nothing is typed, the arrow keys choose.
static bool takesKeys(const QWidget* field, bool isTyped) {
    if (!isTyped) {
        auto* const choice = qobject_cast<const QRadioButton*>(field);
        return choice && choice->isChecked();
    }
    auto* const line = qobject_cast<const QLineEdit*>(field);
    return (line && !line->isReadOnly()) || qobject_cast<const QAbstractSpinBox*>(field);
}

static QWidget* firstField(QWidget* in) {
    // A field for typing wins over a checked radio button, even one earlier in the focus chain.
    // The chain is a ring through the whole window, hence the ancestor test and the stop at the
    // starting widget. isVisibleTo() also works before the dialog is on the screen.
    for (const bool isTyped : {true, false})
        for (QWidget* field = in->nextInFocusChain(); field != in; field = field->nextInFocusChain())
            if (in->isAncestorOf(field) && field->isVisibleTo(in) && field->isEnabledTo(in) &&
                takesKeys(field, isTyped))
                return field;
    return nullptr;
}

void valueDialog::turnTo(QStackedWidget* pages, int page) {
    pages->setCurrentIndex(page);
    if (QWidget* const field = firstField(pages->currentWidget())) beginWith(field);
}

void valueDialog::showEvent(QShowEvent* e) {
    // A field that was focused before the dialog is shown keeps the keyboard.
    if (!focusWidget())
        if (QWidget* const field = firstField(this)) beginWith(field);
    QDialog::showEvent(e);
}
