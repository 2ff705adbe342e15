/*
 * Places one text label for each plain click. The snapped point is fixed first, then a dialog asks
 * for the words, and the new element and its statement text are built from that same pair.
 */
#include "database/cell.h"
#include "database/txt.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "setup/macroLiteral.h"
#include "setup/setup.h"

#include <QInputDialog>

static void place(drawingField& d) {
    // Taken before the dialog opens, so the label stays where the click was, however the pointer
    // moves meanwhile.
    const QPoint position = snapPointer(d);
    QString text;
    const auto enter = [&] {
        text = QInputDialog::getText(&d, drawingField::tr("Add Text"), drawingField::tr("Enter Text:"));
        // A cancelled dialog gives an empty string too, so both cases end without a label.
        return !text.isEmpty();
    };
    if (!ask(d, enter)) return;
    const auto make = [&] {
        auto* label = new txt(d.activeLayer, position, text);
        label->setWidth(setup::defaultTextWidth);
        label->setPresentation(setup::defaultTextPresentation);
        return d.currentCell->addElement(label);
    };
    addToDesign(d, make, statements({position}, "text(" + macroLiteral(text) + ")"));
}

static void press(drawingField& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) return place(d);
    if (g == ctrlClick || g == middleClick) leaveMode(d);
}

static constexpr mouseHelpStep help[] = {
    {lowestStep, highestStep, {{{click, "Text: origin"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

const mouseMode modes::text{
    .number = 140, .draws = true, .press = press, .output = trackSnapped<anyKeys>, .help = help};
