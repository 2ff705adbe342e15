#pragma once

#include <QList>
#include <QObject>

class drawingField;
class razive;

// Draws barcodes into the design of a layout window, which owns it.
class barcodeModule : public QObject {
    Q_OBJECT

 public:
    barcodeModule(drawingField* drawing, razive* window);

    QList<int> menu();  // the barcode submenu, for mainWindow::addMenu

 public slots:
    void setCode39Mode();
    void setCode39Mod43Mode();
    void setCode128Mode();
    void setCode128AMode();
    void setCode128BMode();
    void setCode128CMode();
    void setDatamatrixMode();
    void setQrCodeMode();
    void setMicroQrCodeMode();
};
