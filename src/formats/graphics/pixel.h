#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>
#include <QStringList>

class layoutDesign;

// Pictures of pixels, in every format that Qt knows. They come in as boxes, by their colours or as squares whose size
// follows the brightness. What goes out is the current cell as the canvas shows it.
class pixel : public QObject {
    Q_OBJECT
 public:
    explicit pixel(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    // A picture that the memory doesn't hold becomes several ones with a number in their names, from top to bottom.
    static fileResult save(QString fileName, layoutDesign* design);
    static QString warningOfSize(layoutDesign* design);  // of several pictures, which take minutes
    static QStringList foreignFiles(const QString& fileName, layoutDesign* design);  // there, and replaced by these
};
