#pragma once

class QBitArray;
class layoutDesign;

// The layers that other open designs use. One that is being changed may use any.
QBitArray layersElsewhere(const layoutDesign* design);
