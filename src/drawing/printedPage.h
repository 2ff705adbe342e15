#pragma once

#include <functional>

class QPrinter;
class drawpixmap;
class raziveImage;
class strans;

// Prints what a canvas shows. `paint` draws the design into strips of the page, each with its own view; `progress`
// hears how many percent are done. False: the printer takes nothing, the page has no room, or the disk is full. An
// abort of the user throws workAborted, and nothing is printed.
//
// With copies, the page also goes to print.pdf and print.ps in the current folder: macros and scripts go on with them.
bool printPage(QPrinter* printer, const drawpixmap& canvas, bool withCopies,
               const std::function<void(raziveImage&, const strans&)>& paint, const std::function<void(int)>& progress);
