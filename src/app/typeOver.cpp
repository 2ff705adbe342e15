#include "app/typeOver.h"

#include <QAbstractSpinBox>
#include <QDialog>
#include <QFocusEvent>
#include <QLineEdit>
#include <QMouseEvent>
#include <QTimer>

static void selectAll(QWidget* field) {
    if (auto* line = qobject_cast<QLineEdit*>(field)) line->selectAll();
    if (auto* number = qobject_cast<QAbstractSpinBox*>(field)) number->selectAll();
}

bool typeOver::eventFilter(QObject* target, QEvent* event) {
    if (event->type() == QEvent::Show) {
        if (auto* dialog = qobject_cast<QDialog*>(target); dialog && !event->spontaneous()) opened = dialog;
    } else if (event->type() == QEvent::FocusIn) {
        auto* field = qobject_cast<QWidget*>(target);
        if (!field || !qobject_cast<QDialog*>(field->window()) || field == field->window()) return false;
        clicked = static_cast<QFocusEvent*>(event)->reason() == Qt::MouseFocusReason ? field : nullptr;
        if (field->window() == opened) {
            opened = nullptr;
            QTimer::singleShot(0, field, [field] { selectAll(field); });  // the field places its cursor first
        }
    } else if (event->type() == QEvent::MouseButtonPress && clicked) {
        // The others paste or open a menu, which takes the release.
        if (static_cast<QMouseEvent*>(event)->button() != Qt::LeftButton) clicked = nullptr;
    } else if (event->type() == QEvent::MouseButtonRelease && clicked) {
        auto* line = qobject_cast<QLineEdit*>(target);  // of a number or a list, the line in it is clicked
        if (!line) return false;
        const auto select = [line] {
            if (!line->hasSelectedText()) line->selectAll();
        };
        // Later: what is selected at a release replaces what the user has selected elsewhere for the middle button.
        if (line == clicked || line->parent() == clicked) QTimer::singleShot(0, line, select);
        clicked = nullptr;
    }
    return false;
}
