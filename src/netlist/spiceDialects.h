#pragma once

#include <QString>

// Drawn devices and commands have the texts of several programs. Gives what all SPICE simulators read alike.
QString forAnySpice(QString netlist);
