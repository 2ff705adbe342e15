#pragma once

#include <QString>

// Drawn devices and commands have the texts of several programs. Gives what all SPICE simulators read alike.
QString forAnySpice(QString netlist);

// LTspice and Qucs know pi in the values of devices. Others are told what it is, where a value has it.
QString withPi(QString netlist);
