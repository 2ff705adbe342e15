/*
 * Gives each size field of a technology form, and the letter label that goes with it, the same
 * translated tool tip. The function is a template, so it takes any form class that has the labels
 * and fields listed in its table; one that lacks a name fails to compile.
 */
#pragma once

#include "app/shownText.h"

#include <QCoreApplication>
#include <QLabel>
#include <QLineEdit>

// The pictures beside the sizes of a technology layer show what their letters measure. The tool tips tell what for.
template <class form>
void explainTechnologySizes(const form& f) {
    const struct {
        QLabel* letter;
        QLineEdit* field;
        // Only marked in the table and translated in the loop below: both must name the same
        // context, or the lookup finds no translation.
        const char* meaning;
    } sizes[] = {
        {f.letter_conductorDistance, f.conductorDistance,
         QT_TRANSLATE_NOOP("technologySizes", "Routing keeps this distance between tracks.")},
        {f.letter_conductorWidth, f.conductorWidth,
         QT_TRANSLATE_NOOP("technologySizes", "Routing draws tracks of this width.")},
        {f.letter_viaWidth, f.viaWidth, QT_TRANSLATE_NOOP("technologySizes", "Routing draws vias of this width.")},
        {f.letter_viaSpace, f.viaSpace,
         QT_TRANSLATE_NOOP("technologySizes", "Routing keeps this distance between vias.")},
        {f.letter_viaDistanceTop, f.viaDistanceTop,
         QT_TRANSLATE_NOOP("technologySizes", "So far the conductor above reaches beyond a via.")},
        {f.letter_viaDistanceBottom, f.viaDistanceBottom,
         QT_TRANSLATE_NOOP("technologySizes", "So far the conductor below reaches beyond a via.")},
    };
    for (const auto& [letter, field, meaning] : sizes) {
        const QString tip = QCoreApplication::translate("technologySizes", meaning);
        letter->setToolTip(asTip(tip));
        field->setToolTip(asTip(tip));
    }
}
