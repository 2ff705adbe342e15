#pragma once

#include <QImage>
#include <QString>
#include <QtPlugin>

// What a library offers that shows live pictures, such as those of a camera, behind a design. Its root object is a
// QObject with this interface and two signals without arguments, which may come from any thread: imageUpdate() when
// there is a new image, posUpdate() when the picture belongs somewhere else. Everything here is called on the GUI
// thread.
class backgroundPlugIn {
 public:
    virtual ~backgroundPlugIn() = default;

    virtual void start() = 0;  // the picture is shown from now on
    virtual void stop() = 0;
    virtual QImage getImage() = 0;
    // Writes what it wants to change: database units, database units per pixel, factors, degrees.
    virtual void getPos(double* offsetX, double* offsetY, double* scaleX, double* scaleY, double* shearX,
                        double* shearY, double* rotation) = 0;
    virtual QString getName() = 0;
};

#define backgroundPlugIn_iid "org.maskwerk.backgroundPlugIn/1.0"
Q_DECLARE_INTERFACE(backgroundPlugIn, backgroundPlugIn_iid)
