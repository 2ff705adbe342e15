#include "barcode/barcodeModule.h"
#include "pending.h"

// clang-format off
barcodeModule::barcodeModule(drawingField*, razive*) {}
void barcodeModule::setCode39Mode() { pending("barcodeModule::setCode39Mode"); }
void barcodeModule::setCode39Mod43Mode() { pending("barcodeModule::setCode39Mod43Mode"); }
void barcodeModule::setCode128Mode() { pending("barcodeModule::setCode128Mode"); }
void barcodeModule::setCode128AMode() { pending("barcodeModule::setCode128AMode"); }
void barcodeModule::setCode128BMode() { pending("barcodeModule::setCode128BMode"); }
void barcodeModule::setCode128CMode() { pending("barcodeModule::setCode128CMode"); }
void barcodeModule::setDatamatrixMode() { pending("barcodeModule::setDatamatrixMode"); }
void barcodeModule::setQrCodeMode() { pending("barcodeModule::setQrCodeMode"); }
void barcodeModule::setMicroQrCodeMode() { pending("barcodeModule::setMicroQrCodeMode"); }
