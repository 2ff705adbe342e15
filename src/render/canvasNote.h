#pragma once

class QPainter;
class QPoint;
class QString;

// Writes over the finished picture of a canvas, from a pixel on. The paper behind the text dims the fillings there, so
// that it can be read.
void drawNote(QPainter* painter, QPoint start, const QString& text);
