/*
 * Holds the table of barcode kinds, which barcodeModule indexes by its `type`. A linear row has
 * functions to encode and decode, a matrix row one for an image, and the null ones tell callers
 * which way to go.
 */
#include "barcode/barcodeKind.h"

#include "barcode/code128.h"
#include "barcode/code39.h"
#include "barcode/datamatrix.h"
#include "barcode/microQrCode.h"
#include "barcode/qrCode.h"

// The wide bars of Code 128 are part of the code.
template <QList<float> (*encode)(const QString&)>
static QList<float> plain(const QString& text, float) {
    // The ratio is taken only to fit the signature of `bars`.
    return encode(text);
}

std::span<const barcodeKind> barcodeKinds() {
    static constexpr const char* code39Signs = R"([0-9A-Z /+*\-$% \.]{1,1000})";
    static constexpr const char* noVerticalTab = R"([^\x0B]{1,1000})";
    // Static, because the span returned refers to it. Moving a row would change what
    // barcodeModule::choose selects.
    static const barcodeKind kinds[] = {
        {"Code39", code39Signs, code39::encode, code39::decode, nullptr, '*'},
        {"Code39Mod43", code39Signs, code39::encodeMod43, code39::decodeMod43, nullptr, '*'},
        {"Code128", noVerticalTab, plain<code128::encode>, code128::decode},
        {"Code128A", "[^a-z]{1,1000}", plain<code128::encodeA>, code128::decode},
        {"Code128B", R"([^\r\n]{1,1000})", plain<code128::encodeB>, code128::decode},
        {"Code128C", "[0-9]{1,1000}", plain<code128::encodeC>, code128::decode},
        {"Datamatrix", noVerticalTab, nullptr, nullptr, datamatrix::encode},
        {"QrCode", ".{1,1000}", nullptr, nullptr, qrCode::encode},
        {"MicroQrCode", ".{1,15}", nullptr, nullptr, microQrCode::encode},
    };
    return kinds;
}
