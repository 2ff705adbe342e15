#pragma once

#include <QImage>
#include <QList>
#include <QString>

#include <span>

// A kind of barcode. The order of the table is the order of barcodeModule::barcodeType.
struct barcodeKind {
    const char* name;        // "set" and this selects the kind in a macro
    const char* characters;  // what a user may enter

    // A linear code has bars, the others an image.
    QList<float> (*bars)(const QString& text, float ratio) = nullptr;
    QString (*read)(const QList<float>& bars) = nullptr;
    QImage (*image)(const QString& text) = nullptr;

    char guard = 0;  // begins and ends the code: scanners read none with this in its text
};

std::span<const barcodeKind> barcodeKinds();
