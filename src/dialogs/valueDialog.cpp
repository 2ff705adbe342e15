#include "dialogs/valueDialog.h"

#include "dialogs/layerEntry.h"

#include <QAbstractSpinBox>
#include <QRadioButton>

#include <algorithm>

void valueDialog::beginWith(QWidget* field) {
    field->setFocus();
    QWidget* const chosen = focusWidget();  // of several that belong together
    if (!chosen) return;
    auto* const line = qobject_cast<QLineEdit*>(chosen);
    if (QLineEdit* const text = line ? line : chosen->findChild<QLineEdit*>()) text->selectAll();
}

bool valueDialog::namesLayers() {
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

void valueDialog::showEvent(QShowEvent* e) {
    for (const bool isTyped : {true, false})
        for (QWidget* field = nextInFocusChain(); field != this && !focusWidget(); field = field->nextInFocusChain())
            if (field->isVisibleTo(this) && field->isEnabledTo(this) && takesKeys(field, isTyped)) beginWith(field);
    QDialog::showEvent(e);
}
