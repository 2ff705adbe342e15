#pragma once

#include <QString>

class QSettings;
class layer;

QString standardLayerName(int n);                      // of a layer that nobody has named
bool isStandardLayerName(int n, const QString& name);  // in any language of the program, or without a window
QString mappedLayerName(const layer& l);  // "17/3": of one that automatic mapping has given to the pair of a file
bool mapsPairs();                         // automatic mapping, for masks of any format

// The layer table in the settings store, without the technology of the layers (layers::loadTechnologySetting()).
// Three packed lists hold it; a list that is missing or ends early is continued by one key for each field and layer.

// Layers that nobody has named are called by their numbers: nameLayers() gives them words, for a window.
void loadLayerTable(const QSettings& store);
void nameLayers();
// For user interfaces that can't enable layers. In the store they stay disabled.
void showDisabledLayers();
void saveLayerTable(QSettings& store);
void saveLayers();  // to the user's settings, with their technology
