/*
 * Creates the extraction dock and gives typed access to its form.
 */
#include "extraction/extractionDock.h"

extractionDock::extractionDock(const QString& title)
    : toolDock("Extraction", title, new extractionWidget), form(static_cast<extractionWidget*>(widget())) {}

#include "moc_extractionDock.cpp"
