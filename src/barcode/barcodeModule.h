#pragma once

#include <QList>
#include <QObject>
#include <QRect>
#include <QRegularExpression>
#include <QString>

#include <memory>

class barcodeMode;
class drawingField;
class layoutDesign;
class razive;
struct barcodeKind;

// Draws barcodes into the design of a layout window, which owns it, and reads linear ones back.
class barcodeModule : public QObject {
    Q_OBJECT

 public:
    barcodeModule(drawingField* drawing, razive* window);
    ~barcodeModule() override;
    layoutDesign& design() const;

    QList<int> menu();  // the barcode submenu, for mainWindow::addMenu

    QString data;        // what is encoded, or what was read
    double ratio = 2.0;  // how wide a wide bar of Code 39 is; choosing Code 39 sets it back

    // The kind of the next barcode.
    void setCode39() { choose(0), ratio = 2.0; }
    void setCode39Mod43() { choose(1), ratio = 2.0; }
    void setCode128() { choose(2); }
    void setCode128A() { choose(3); }
    void setCode128B() { choose(4); }
    void setCode128C() { choose(5); }
    void setDatamatrix() { choose(6); }
    void setQrCode() { choose(7); }
    void setMicroQrCode() { choose(8); }
    QString getCode() const;
    QRegularExpression codeChars() const;  // what a user may enter

    // Asks for the data. False, and no data, when the user gives none or the window has gone meanwhile.
    bool getData();

    // The boxes that show the data in the rectangle of two corners. None when the code can't hold the data or the
    // rectangle is too small; the status line says which.
    QList<QRect> boxes(QPoint a, QPoint b);

    // Adds the boxes to the current cell, on the active layer. The caller holds the design.
    bool placeBarcode(QPoint a, QPoint b);
    // Between the first two points entered, which it uses up. False: there are no two.
    bool addBarcode(const QString& text);

    // Reads the linear code that lies under a level line, on the active layer. No data: there is none.
    void readBarcode(QPoint a, QPoint b);

 public slots:
    // The same kinds, for the mouse.
    void setCode39Mode();
    void setCode39Mod43Mode();
    void setCode128Mode();
    void setCode128AMode();
    void setCode128BMode();
    void setCode128CMode();
    void setDatamatrixMode();
    void setQrCodeMode();
    void setMicroQrCodeMode();

 private:
    void choose(int kind) { type = kind; }
    void startMode();
    const barcodeKind& kind() const;

    drawingField* const drawing;
    const std::unique_ptr<barcodeMode> mode;
    int type = 0;  // the row of barcodeKinds()
};
