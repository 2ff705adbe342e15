#pragma once

#include <functional>

class QColor;
class QPainter;
class QPoint;
class QString;

QColor notePaper();  // dims the fillings behind a text, so that it can be read

// Draws lines with a border of the background's colour: a received layout may fill the picture with any other.
void drawVisibly(QPainter* painter, const std::function<void()>& draw);

// Writes over the finished picture of a canvas, from a pixel on.
void drawNote(QPainter* painter, QPoint start, const QString& text);
