#pragma once

#include <Qt>
#include <QPoint>

#include <array>
#include <span>

class drawingField;
class overlay;

// One line of the mouse help: a picture of the mouse (an index into mouseWidget::pixmaps) and what the button does.
// "%1" stands for the number of the next point.
struct mouseHint {
    int picture = -1;
    const char* text = nullptr;  // source text of the translation context mouseWidget
};

// The mouse help of a range of steps.
struct mouseHelpStep {
    int first;
    int last;
    std::array<mouseHint, 8> hints;
};

// A mouse mode of the canvas. One file of this folder holds its functions side by side and defines its row; the table
// in modes.cpp names the row. A mode leaves out what it doesn't need. Everything runs on the GUI thread; the pointer
// (mousePos, mousePixel, mouseButtons, keyModifiers) has been taken from the event already.
struct mouseMode {
    int number;  // drawingField::mode

    void (*press)(drawingField&, Qt::MouseButton) = nullptr;
    void (*hover)(drawingField&) = nullptr;                     // a mouse move: look for the element under the pointer
    void (*output)(drawingField&) = nullptr;                    // snap mousePos as a click would, and report it
    void (*release)(drawingField&, QPoint position) = nullptr;  // of the left button; database units, not snapped

    void (*preview)(overlay&) = nullptr;  // what a click would do, drawn in database units
    void (*marks)(overlay&) = nullptr;    // and in widget pixels, on top

    std::span<const mouseHelpStep> help = {};
};

// The row of a mode number; null for add-on modes and numbers without a mode.
const mouseMode* findMode(int number);
