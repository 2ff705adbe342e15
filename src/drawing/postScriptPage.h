#pragma once

#include "fileio/fileWrite.h"

#include <QSizeF>

class QImage;

// Writes one page of pictures as a PostScript file; Qt has no printer for it.
class postScriptPage {
 public:
    // The page in points, and how many pixels it is wide and high.
    postScriptPage(const QString& fileName, QSizeF points, QSize pixels);

    void draw(int x, int y, const QImage& picture);  // its upper left corner on the page, in pixels
    bool end();                                      // false when the file could not be written

 private:
    void write(const QString& text);

    fileWrite file;
    bool good;
    QSize page;
};
