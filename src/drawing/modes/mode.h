#pragma once

#include <Qt>
#include <QPoint>

#include <array>
#include <limits>
#include <span>

class drawingField;
class overlay;

// What the mouse does, by the places of its pictures in mouseWidget::pixmaps.
enum mouseAction {
    click = 1,
    middleClick,
    rightClick,
    shiftClick,
    ctrlClick,
    ctrlShiftClick,
    drag,
    hold,
    shiftDrag = 13,
    altClick,
    ctrlShiftDrag,
    ctrlDrag
};

// One line of the mouse help. "%1" stands for the number of the next point.
struct mouseHint {
    int picture = -1;
    const char* text = nullptr;  // source text of the translation context mouseWidget
};

inline constexpr int lowestStep = std::numeric_limits<int>::min(), highestStep = std::numeric_limits<int>::max();

// The mouse help of a range of steps. The first range that covers a step counts.
struct mouseHelpStep {
    int first;
    int last;
    std::array<mouseHint, 8> hints;
    int every = 1;  // 2: only each second step from the first on

    bool covers(int step) const { return step >= first && step <= last && (every == 1 || (step - first) % every == 0); }
};

// A mouse mode of the canvas. One file of this folder holds its functions side by side and defines its row; the table
// in modes.cpp names the row. A mode leaves out what it doesn't need. Everything runs on the GUI thread; the pointer
// (mousePos, mousePixel, mouseButtons, keyModifiers) has been taken from the event already.
struct mouseMode {
    int number;               // drawingField::mode
    bool drags = false;       // takes drags with the left button itself
    bool selects = false;     // a click picks what is there: the right one opens the canvas menu, two open its properties
    bool endsAtOnce = false;  // Escape leaves it even when points were entered
    bool placesCell = false;  // works with drawingField::placeCell

    void (*press)(drawingField&, Qt::MouseButton) = nullptr;
    void (*hover)(drawingField&) = nullptr;                     // a mouse move: look for the element under the pointer
    void (*output)(drawingField&) = nullptr;                    // snap mousePos as a click would, and report it
    void (*release)(drawingField&, QPoint position) = nullptr;  // of the left button; database units, not snapped

    void (*preview)(overlay&) = nullptr;  // what a click would do, drawn in database units
    void (*marks)(overlay&) = nullptr;    // and in widget pixels, on top

    std::span<const mouseHelpStep> help = {};
};

// The row of a mode number; null when there is none. The rows of add-on modes hold only the help.
const mouseMode* findMode(int number);
// Whether a mode has one of the traits above.
bool modeIs(int number, bool mouseMode::*trait);
