/*
 * Ties controls to settings through three functions for each: one fills the control, one reads its
 * state and one writes the setting. show remembers the state after filling, and store writes only
 * where the state has changed since. The overloads of add build these functions for the various
 * kinds of control. They keep plain pointers, so both the control and the setting must outlive
 * their use here.
 */
#include "dialogs/preferences/settingControls.h"

#include "app/widgets/doubleSpinBox.h"

#include <QCheckBox>
#include <QColorDialog>
#include <QComboBox>
#include <QLabel>
#include <QLineEdit>
#include <QPushButton>
#include <QRadioButton>
#include <QSpinBox>

// The remembered state starts out invalid and equals no real one, so show has to run before store;
// otherwise untouched controls would count as changed.
void settingControls::add(std::function<void()> show, std::function<QVariant()> state, std::function<void()> store) {
    controls.push_back({std::move(show), std::move(state), std::move(store), {}});
}

void settingControls::show() {
    for (control& c : controls) {
        c.show();
        // Read back from the control rather than from the setting, because a control may round or
        // limit the value. Such a difference is then no change, and the setting keeps its exact
        // value.
        c.shown = c.state();
    }
}

void settingControls::store() {
    for (control& c : controls) {
        const QVariant now = c.state();
        if (now == c.shown) continue;
        c.store();
        // A second store without further edits then writes nothing.
        c.shown = now;
    }
}

// --- One control for one value ---

void settingControls::add(QCheckBox* check, bool* setting) {
    add([=] { check->setChecked(*setting); }, [=] { return check->isChecked(); },
        [=] { *setting = check->isChecked(); });
}

void settingControls::add(QSpinBox* number, int* setting) {
    add([=] { number->setValue(*setting); }, [=] { return number->value(); }, [=] { *setting = number->value(); });
}

void settingControls::add(doubleSpinBox* number, double* setting) {
    add([=] { number->setValue(*setting); }, [=] { return number->value(); }, [=] { *setting = number->value(); });
}

void settingControls::add(QLineEdit* text, QString* setting) {
    add([=] { text->setText(*setting); }, [=] { return text->text(); }, [=] { *setting = text->text(); });
}

void settingControls::add(QLabel* path, QString* setting) {
    add([=] { path->setText(*setting); }, [=] { return path->text(); }, [=] { *setting = path->text(); });
}

void settingControls::add(QComboBox* list, QString* setting) {
    // The search ignores case, so a setting of "abc" finds "ABC". An unknown text selects nothing
    // and stays stored until the user picks an entry.
    add([=] { list->setCurrentIndex(list->findText(*setting, Qt::MatchFixedString)); },
        [=] { return list->currentIndex(); }, [=] { *setting = list->currentText(); });
}

void settingControls::add(QComboBox* list, int* setting) {
    // An index outside the list selects nothing: with 3 entries a setting of 5 gives -1, and the 5
    // stays until the user chooses.
    add([=] { list->setCurrentIndex(*setting >= 0 && *setting < list->count() ? *setting : -1); },
        [=] { return list->currentIndex(); }, [=] { *setting = list->currentIndex(); });
}

// --- Radio buttons ---

void settingControls::check(const std::vector<choice>& choices, int value) {
    for (const choice& c : choices) {
        c.button->setAutoExclusive(false);  // or the last checked one can't be unchecked
        c.button->setChecked(c.value == value);
    }
    // Only when all buttons have their state do they exclude each other again. A value that no
    // button stands for leaves them all unchecked.
    for (const choice& c : choices) c.button->setAutoExclusive(true);
}

int settingControls::checked(const std::vector<choice>& choices, int otherwise) {
    for (const choice& c : choices)
        if (c.button->isChecked()) return c.value;
    return otherwise;
}

void settingControls::add(const std::vector<choice>& choices, int* setting) {
    // With no button checked the state is the setting itself, so a value without a button is kept.
    add([=] { check(choices, *setting); }, [=] { return checked(choices, *setting); },
        [=] { *setting = checked(choices, *setting); });
}

// --- Colours ---

void settingControls::setColour(QPushButton* swatch, const QColor& colour) {
    QPalette palette = swatch->palette();
    // The palette is the only place where the chosen colour is kept until store; colour reads it
    // back from the Window role, so that role must be set here.
    for (auto role : {QPalette::Window, QPalette::Button}) palette.setBrush(role, colour);
    swatch->setPalette(palette);
    swatch->setAutoFillBackground(true);
}

QColor settingControls::colour(const QPushButton* swatch) { return swatch->palette().color(QPalette::Window); }

void settingControls::add(QPushButton* swatch, QColor* setting) {
    add([=] { setColour(swatch, *setting); }, [=] { return colour(swatch); }, [=] { *setting = colour(swatch); });
    QObject::connect(swatch, &QPushButton::clicked, swatch, [=] {
        const QColor chosen = QColorDialog::getColor(*setting, swatch->window());
        // Cancelling gives an invalid colour and leaves the swatch as it is. A valid one changes
        // only the swatch, and the setting follows with store.
        if (chosen.isValid()) setColour(swatch, chosen);
    });
}
