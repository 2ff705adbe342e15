/*
 * Builds the dock around a new set of controls and keeps a typed pointer to them.
 */
#include "background/backgroundDock.h"

backgroundDock::backgroundDock(const QString& name)
    : toolDock(name, tr("Background"), new backgroundWidget), bgWidget(static_cast<backgroundWidget*>(widget())) {}

#include "moc_backgroundDock.cpp"
