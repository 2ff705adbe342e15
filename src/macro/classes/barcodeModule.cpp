/*
 * Builds the table through which macros set up and place barcodes with the barcodeModule. The
 * methods for the kinds of code are bound directly.
 */
#include "barcode/barcodeModule.h"

#include "macro/classes.h"

template <>
const macroClass& classOf<barcodeModule>() {
    using b = barcodeModule;
    // The lambdas for placeBarcode and addBarcode fix the parameters that a macro passes, two
    // points or one text, and return nothing to it.
    static const macroClass c(
        {.name = "barcodeModule", .title = "barcodemodul"},
        members<barcodeModule>{
            {any, "data", &b::data},
            {any, "ratio", &b::ratio},
            {any, "placeBarcode", [](b* tool, QPoint first, QPoint second) { tool->placeBarcode(first, second); }},
            {any, "addBarcode", [](b* tool, QString text) { tool->addBarcode(text); }},
            {any, "setCode39", &b::setCode39},
            {any, "setCode39Mod43", &b::setCode39Mod43},
            {any, "setCode128", &b::setCode128},
            {any, "setCode128A", &b::setCode128A},
            {any, "setCode128B", &b::setCode128B},
            {any, "setCode128C", &b::setCode128C},
            {any, "setDatamatrix", &b::setDatamatrix},
            {any, "setQrCode", &b::setQrCode},
            {any, "setMicroQrCode", &b::setMicroQrCode},
        });
    return c;
}
