#include "drc/drcDock.h"

drcDock::drcDock(const QString& title)
    : toolDock(title, title, new drcWidget), panel(static_cast<drcWidget*>(widget())) {}

#include "moc_drcDock.cpp"
