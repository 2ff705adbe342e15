#include "app/typeOver.h"

#include <QAbstractSpinBox>
#include <QDialog>
#include <QEvent>
#include <QLineEdit>
#include <QTimer>

static void selectAll(QWidget* field) {
    if (auto* line = qobject_cast<QLineEdit*>(field)) line->selectAll();
    if (auto* number = qobject_cast<QAbstractSpinBox*>(field)) number->selectAll();
}

bool typeOver::eventFilter(QObject* target, QEvent* event) {
    if (event->type() == QEvent::Show) {
        if (auto* dialog = qobject_cast<QDialog*>(target); dialog && !event->spontaneous()) opened = dialog;
    } else if (event->type() == QEvent::FocusIn && opened) {
        auto* field = qobject_cast<QWidget*>(target);
        if (field && field != opened && field->window() == opened) {
            opened = nullptr;
            QTimer::singleShot(0, field, [field] { selectAll(field); });  // the field places its cursor first
        }
    }
    return false;
}
