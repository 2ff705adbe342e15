#pragma once

#include <QVariant>

#include <functional>
#include <vector>

class QAbstractButton;
class QCheckBox;
class QColor;
class QComboBox;
class QLabel;
class QLineEdit;
class QPushButton;
class QRadioButton;
class QSpinBox;
class doubleSpinBox;

// Controls that edit one setting each. What the user leaves alone is not stored: a value that its control can't show
// exactly, or not at all, stays as it is.
class settingControls {
 public:
    struct choice {
        QRadioButton* button;
        int value;
    };

    void add(QCheckBox* check, bool* setting);
    void add(QSpinBox* number, int* setting);
    void add(doubleSpinBox* number, double* setting);
    void add(QLineEdit* text, QString* setting);
    void add(QLabel* path, QString* setting);
    void add(QComboBox* list, QString* setting);  // by the entry's text
    void add(QComboBox* list, int* setting);      // by the entry's number
    void add(QPushButton* swatch, QColor* setting);
    void add(const std::vector<choice>& choices, int* setting);  // no button is checked for another value

    // A control of another kind. state() is what the user sees; store() is called when that has changed.
    void add(std::function<void()> show, std::function<QVariant()> state, std::function<void()> store);

    void show();
    void store();

    // Checks the button of a value and no other one.
    static void check(const std::vector<choice>& choices, int value);
    static int checked(const std::vector<choice>& choices, int otherwise);

    // A flat button that shows a colour, and lets the user choose another.
    static void setColour(QPushButton* swatch, const QColor& colour);
    static QColor colour(const QPushButton* swatch);

 private:
    struct control {
        std::function<void()> show;
        std::function<QVariant()> state;
        std::function<void()> store;
        QVariant shown;
    };
    std::vector<control> controls;
};
