#pragma once

#include "drawing/baseMode.h"

#include <QCoreApplication>

class barcodeModule;

// The mouse mode of the barcodes: two clicks span the place of a new one, two with Shift a line across one to read.
class barcodeMode : public baseMode {
    Q_DECLARE_TR_FUNCTIONS(barcodeMode)

 public:
    barcodeMode(barcodeModule* module, drawingField* drawing) : baseMode(drawing), module(module) {}

    int id() override { return 700; }
    void paintImage(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;

 private:
    void place();
    void read();

    barcodeModule* const module;
};
