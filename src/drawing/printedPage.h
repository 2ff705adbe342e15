#pragma once

#include <functional>

class QPrinter;
class drawpixmap;
class raziveImage;
class strans;

// Prints what a canvas shows, and writes the page to print.pdf and print.ps in the current folder. `paint` draws the
// design into strips of the page, each with its own view; `progress` hears how many percent are done. False: the
// printer takes nothing, the page has no room, or the disk is full. An abort of the user throws workAborted, and
// nothing is printed.
bool printPage(QPrinter* printer, const drawpixmap& canvas,
               const std::function<void(raziveImage&, const strans&)>& paint, const std::function<void(int)>& progress);
