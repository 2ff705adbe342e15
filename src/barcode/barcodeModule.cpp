#include "barcode/barcodeModule.h"

QList<int> barcodeModule::menu() { return {9, 1193, 1193, 1194, 1195, 1196, 1197, 1198, 1199, 1316, 1344}; }
