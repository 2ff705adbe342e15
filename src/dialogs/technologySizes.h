#pragma once

#include "app/shownText.h"

#include <QCoreApplication>
#include <QLabel>
#include <QLineEdit>

// The pictures beside the sizes of a technology layer show what their letters measure. The tool tips tell what for.
template <class form>
void explainTechnologySizes(const form& f) {
    const auto tell = [](QLabel* letter, QLineEdit* field, const QString& meaning) {
        letter->setToolTip(asTip(meaning));
        field->setToolTip(asTip(meaning));
    };
    tell(f.letter_conductorDistance, f.conductorDistance,
         QCoreApplication::translate("technologySizes", "Routing keeps this distance between tracks."));
    tell(f.letter_conductorWidth, f.conductorWidth,
         QCoreApplication::translate("technologySizes", "Routing draws tracks of this width."));
    tell(f.letter_viaWidth, f.viaWidth,
         QCoreApplication::translate("technologySizes", "Routing draws vias of this width."));
    tell(f.letter_viaSpace, f.viaSpace,
         QCoreApplication::translate("technologySizes", "Routing keeps this distance between vias."));
    tell(f.letter_viaDistanceTop, f.viaDistanceTop,
         QCoreApplication::translate("technologySizes", "So far the conductor above reaches beyond a via."));
    tell(f.letter_viaDistanceBottom, f.viaDistanceBottom,
         QCoreApplication::translate("technologySizes", "So far the conductor below reaches beyond a via."));
}
