#pragma once

#include <QString>

#include <cstdint>

class QLabel;
class QLineEdit;
class drawingField;

// How dialogs show the lengths of a design and read them back: in user units, with as many places as a database unit
// needs.
class userLength {
 public:
    explicit userLength(const drawingField& drawing);
    userLength(double userunits, const QString& unit);

    QString text(std::int64_t length) const;
    int length(const QString& text) const;  // 0 for what is no number
    int length(double value) const;
    // Whether a field can be taken over: as it was shown, or a number that its validator accepts.
    static bool reads(const QLineEdit* field);
    void prepare(QLineEdit* field, QLabel* unitLabel = nullptr) const;  // takes only lengths from now on

    double userunits;  // the size of a database unit
    QString unit;      // the name of a user unit
    int decimals;
};
