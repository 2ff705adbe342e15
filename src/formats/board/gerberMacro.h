#pragma once

#include <QByteArray>

#include <vector>

class cell;
class element;
class errorreport;

// An aperture macro of a Gerber file: the statements that draw the shape of an aperture, with variables that each
// aperture sets.
class gerberMacro {
 public:
    explicit gerberMacro(QByteArray statements) : statements(std::move(statements)) {}

    // Draws it around (0, 0). `values` are those of $1 and the variables behind it, `unit` is the length of the file's
    // unit in database units. What can't be drawn goes into the report by its name.
    void draw(cell* target, int layer, std::vector<double> values, double unit, errorreport* report) const;

 private:
    QByteArray statements;  // each with its "*"
};
