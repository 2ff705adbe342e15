#include "barcode/barcodeModule.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<barcodeModule>() {
    using b = barcodeModule;
    static const macroClass c(
        {.name = "barcodeModule", .title = "barcodemodul"},
        members<barcodeModule>{
            {"data", &b::data},
            {"ratio", &b::ratio},
            {"placeBarcode", [](b* tool, QPoint first, QPoint second) { tool->placeBarcode(first, second); }},
            {"addBarcode", [](b* tool, QString text) { tool->addBarcode(text); }},
            {"setCode39", &b::setCode39},
            {"setCode39Mod43", &b::setCode39Mod43},
            {"setCode128", &b::setCode128},
            {"setCode128A", &b::setCode128A},
            {"setCode128B", &b::setCode128B},
            {"setCode128C", &b::setCode128C},
            {"setDatamatrix", &b::setDatamatrix},
            {"setQrCode", &b::setQrCode},
            {"setMicroQrCode", &b::setMicroQrCode},
        });
    return c;
}
