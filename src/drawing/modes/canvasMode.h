#pragma once

#include <Qt>
#include <QPoint>

#include <array>
#include <limits>
#include <span>

// What every canvas says of its mouse modes.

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

// A mouse mode of a canvas, drawn through its overlay. A mode leaves out what it doesn't need. Everything runs on the
// GUI thread; the canvas has taken the pointer from the event already.
template <typename Canvas, typename Overlay>
struct canvasMode {
    int number;  // the canvas's `mode`
    operator int() const { return number; }

    bool draws = false;    // clicks leave something new, and the user has that in mind rather than what is selected
    bool drags = false;    // takes drags with the left button itself
    bool selects = false;  // a click picks what is there: the right one opens the canvas menu, two open its properties
    bool endsAtOnce = false;  // Escape leaves it even when points were entered
    bool placesCell = false;  // works with the canvas's placeCell
    bool dragsBoth = false;   // takes drags with the middle button, too
    int corners = 0;          // of a shape; with so many, Return and a double click end it as the middle button does

    void (*press)(Canvas&, Qt::MouseButton) = nullptr;
    void (*hover)(Canvas&) = nullptr;                     // a mouse move: look for the element under the pointer
    void (*output)(Canvas&) = nullptr;                    // snap mousePos as a click would, and report it
    void (*release)(Canvas&, QPoint position) = nullptr;  // of a button that drags; database units, not snapped

    void (*preview)(Overlay&) = nullptr;  // what a click would do, drawn in database units
    void (*marks)(Overlay&) = nullptr;    // and in widget pixels, on top

    std::span<const mouseHelpStep> help = {};
};
