#pragma once

#include "geometry/strans.h"
#include "ui_placementFields.h"

#include <QWidget>

// How a text or a cell is magnified, turned and mirrored.
class placementFields : public QWidget, private Ui::placementFields {
    Q_OBJECT

 public:
    explicit placementFields(QWidget* parent);

    QList<QLineEdit*> fields() const { return {mag, angle}; }
    void setPlacement(const strans& placement);
    strans placement() const;  // exactly as it was while nothing has been typed

 private:
    strans shown;
};
