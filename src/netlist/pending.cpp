/*
 * Gives three methods of the netlist tool bodies that only pass their names to pending() and
 * ignore their arguments.
 */
#include "netlist/netListModule.h"
#include "pending.h"

// clang-format off
void netListModule::setNetlist(QString, netList*) { pending("netListModule::setNetlist"); }
void netListModule::setNetlistConnections(QString, netList*) { pending("netListModule::setNetlistConnections"); }
void netListModule::changeDevice(QString, QString, componentPlacement*) { pending("netListModule::changeDevice"); }
