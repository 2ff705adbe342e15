#pragma once

#include <QPoint>
#include <QString>

// One violation of a design rule.
struct drcErrorItem {
    drcErrorItem(QString rule, int code, double v) : name(std::move(rule)), helpCode(code), value(v) {}

    QString name;    // of the rule
    int helpCode;    // the help topic of the check that found it, which tells its kind
    int status = 0;  // 0 not reviewed, 1 accepted, 2 to be mended; other numbers are kept
    int check = 0;   // of the list, which has found it
    QPoint point1, point2;
    double value;  // a length in user units, an angle in degrees or a plain number

    // The same finding, whichever point comes first and whatever its review says.
    friend bool operator==(const drcErrorItem& a, const drcErrorItem& b) {
        const bool samePlace =
            (a.point1 == b.point1 && a.point2 == b.point2) || (a.point1 == b.point2 && a.point2 == b.point1);
        return samePlace && a.helpCode == b.helpCode && a.value == b.value && a.name == b.name;
    }
};
