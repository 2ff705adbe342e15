/*
 * Builds the dock around a new netWidget, which panel then reaches with its own type.
 */
#include "netlist/netDock.h"

netDock::netDock(const QString& title)
    : toolDock(title, tr("Netlist"), new netWidget), panel(static_cast<netWidget*>(widget())) {}

#include "moc_netDock.cpp"
