#pragma once

#include <QString>

class QSettings;

QString standardLayerName(int n);  // of a layer that nobody has named

// The layer table in the settings store, without the technology of the layers (layers::loadTechnologySetting()).
// Three packed lists hold it; a list that is missing or ends early is continued by one key for each field and layer.

// Disabled layers are loaded as such only when disabling is set: the smaller user interfaces can't enable them again.
void loadLayerTable(const QSettings& store, bool disabling);
void saveLayerTable(QSettings& store);
