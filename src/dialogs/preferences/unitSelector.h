#pragma once

#include <QWidget>

#include <vector>

class QLineEdit;
class QRadioButton;

// Chooses a length in metres: one of the usual units, or another one by its number. Its own object name begins the
// names of its buttons.
class unitSelector : public QWidget {
    Q_OBJECT

 public:
    using QWidget::QWidget;
    // Before anything else. 0 stands for the user units of the design, if the selector offers them.
    void build(const QString& fieldName, double least, bool offersUserUnits = false);

    void setMetres(double metres);
    double metres() const;  // until the user has touched it, what was set, to the last digit
    bool isLength() const;  // whether the user has chosen another one, and a length at all

 private:
    double chosen() const;
    bool isChanged() const;

    struct unit {
        QRadioButton* button;
        double metres;
    };
    std::vector<unit> units;
    QRadioButton* other = nullptr;
    QLineEdit* field = nullptr;

    double set = 0;
    double shown = 0;  // the same, as the buttons and the text say it
};
