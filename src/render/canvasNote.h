#pragma once

class QColor;
class QPainter;
class QPoint;
class QString;

QColor notePaper();  // dims the fillings behind a text, so that it can be read

// Writes over the finished picture of a canvas, from a pixel on.
void drawNote(QPainter* painter, QPoint start, const QString& text);
