#pragma once

class QString;
class QWidget;

struct numberRange {
    double lowest, highest;
    int decimals;
};
// Asks for a number, which both decimal marks may divide. False when the user cancels; `value` stays then.
bool askNumber(QWidget* parent, const QString& title, const QString& prompt, numberRange range, double* value);
