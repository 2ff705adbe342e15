#pragma once

#include "layers/layers.h"

#include <QSpinBox>

// Takes a layer's numbers in files from their two fields, as far as the user has changed them: a layer may hold numbers
// that a field can't show. `shown`: the layer that filled them.
inline void takeMapping(layer& l, const layer& shown, const QSpinBox* number, const QSpinBox* datatype) {
    const auto valueOf = [](const QSpinBox* box, int before) {
        return box->value() == qBound(box->minimum(), before, box->maximum()) ? before : box->value();
    };
    const int file = valueOf(number, shown.mapToLayer), type = valueOf(datatype, shown.mapToDatatype);
    if (file != shown.mapToLayer || type != shown.mapToDatatype) l.mapTo(file, type);
}
