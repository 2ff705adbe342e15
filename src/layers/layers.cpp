#include "layers/layers.h"

layer layers::num[count];
const layer layers::outside;
int layers::displayedLayers = 128;
std::uint32_t layers::layerColor[count];
std::uint32_t layers::layerColorSurroundView[count];
std::int16_t layers::layerMap[count][257];

#include "moc_layers.cpp"
