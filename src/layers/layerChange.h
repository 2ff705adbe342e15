#pragma once

class layer;

// Turns what a layer has as `from` into what `to` has. What has been set since then stays.
void changeLayer(layer* l, const layer& from, const layer& to);
