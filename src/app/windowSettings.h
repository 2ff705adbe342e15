#pragma once

#include <QPoint>
#include <QSize>

class QMainWindow;
class QSettings;

// Where the windows of one kind keep their place and the arrangement of their tool bars, and what the first window
// gets.
struct windowSettings {
    const char* pos;
    const char* size;
    const char* toolbars;
    const char* language;  // the arrangement belongs to the language it was stored under
    QPoint firstPos;
    QSize firstSize;
    QPoint offScreen[2];  // replaces a place left of or above the screen, and one beyond its other edges

    void restorePlace(const QSettings& store, QMainWindow* window) const;
    void restoreToolbars(const QSettings& store, QMainWindow* window) const;
    void savePlace(QSettings& store, const QMainWindow* window) const;
    void saveToolbars(QSettings& store, const QMainWindow* window) const;
};
