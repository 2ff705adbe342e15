#pragma once

#include <QDoubleSpinBox>

// The spin box for decimal values in dialogs: plain fixed-point notation, the comma read as a decimal point.
class doubleSpinBox : public QDoubleSpinBox {
    Q_OBJECT

 public:
    explicit doubleSpinBox(QWidget* parent);

    QValidator::State validate(QString& input, int& pos) const override;
    void fixup(QString& input) const override;
    double valueFromText(const QString& text) const override;
    QString textFromValue(double value) const override;

 private:
    QString numberIn(QString text) const;  // without prefix and suffix
};
