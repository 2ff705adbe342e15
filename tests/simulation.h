#pragma once

#include <QProcess>
#include <QStandardPaths>

// Circuits in a simulator, where the machine has one.

inline bool canSimulate() { return !QStandardPaths::findExecutable("ngspice").isEmpty(); }

// All that it prints for a netlist and the commands of a control section.
inline QString simulated(const QString& netlist, const QString& commands) {
    QProcess simulator;
    simulator.start("ngspice", {"-b"});
    simulator.write((netlist + "\n.control\n" + commands + "\nquit\n.endc\n.end\n").toUtf8());
    simulator.closeWriteChannel();
    return simulator.waitForFinished() ? simulator.readAllStandardOutput() + simulator.readAllStandardError()
                                       : QString();
}
