#pragma once

#include "ui_userunitsInputDialog.h"

#include <QDialog>

class razive;
class userunitsValidator;

// Asks for one length in the user units of a window's design.
class userunitsInput : public QDialog, public Ui::userunitsInputDialog {
    Q_OBJECT

 public:
    userunitsInput(double userunits, double databaseunits, QString title, QString prompt);

    // The length in user units; 0 with *ok false when the user cancels or enters less than the minimum. The last two
    // numbers are not used: the unit decides how many decimals make sense.
    static double getDouble(razive* window, QString title, QString prompt, double value, double minimum, double maximum,
                            int decimals, bool* ok);
    // Edits a length in database units; false when cancelled.
    static bool dialog(razive* window, QString title, QString prompt, int* value);

 public slots:
    void setMinimum(double minimum);

 private:
    double userunits;
    userunitsValidator* validator;
};
