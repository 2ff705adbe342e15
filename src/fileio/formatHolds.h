#pragma once

class errorreport;
class layoutDesign;

// What a file format holds of a layout beside outlines, places and layers. A writer names it where it saves; what it
// doesn't name is a loss as soon as a design has it, which is found and reported here for all formats alike. Markers
// of rule checks lose nothing.
struct formatHolds {
    bool isComplete = false;    // pictures, and lists of selected shapes: nobody looks for more in them than they show
    bool cells = false;         // all of them, else the current one with what it places
    bool descriptions = false;  // of cells, by other programs: the writer tells what it leaves out
    bool datatypes = false;
    bool properties = false;
    bool roundEnds = false;  // of paths, also as an outline
    bool texts = false;
    bool textLines = false;  // several in one text
    bool textSizes = false;
    bool screenSizes = false;  // of texts that are as large at every zoom
    bool textAngles = false;
    bool mirroredTexts = false;
    bool textAlignments = false;

    // Looks at every element of the design once, on all processors.
    void reportLosses(layoutDesign* design, errorreport* report) const;
};

inline constexpr formatHolds asShown{.isComplete = true};
