#pragma once

#include "database/element.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QByteArray>

#include <memory>
#include <optional>

// A standard aperture of a Gerber file: what it leaves when it is flashed, and what it draws with.
struct gerberAperture {
    QByteArray definition;    // such as "R,0.5X0.3"; empty for a number that nobody defined
    bool isPrepared = false;  // the rest is made when it is first used: the unit may still change

    std::unique_ptr<element> flash;  // around (0, 0); null when there is none
    std::optional<int> diameter;     // of a round one, without its hole; 0 draws outlines
    pointArray outline;              // of any other, which is convex; empty when it can't draw

    // False: it is no standard aperture, or lacks sizes. `unit` is the length of the file's unit in database units.
    bool prepare(double unit);
    void transform(const strans& t);  // what was prepared; cells are turned where they are placed
};
