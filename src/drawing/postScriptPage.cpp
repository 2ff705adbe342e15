/*
 * Builds the file from front to back: the constructor writes the header and the scale, draw() adds
 * pictures, and end() has to come last to show the page and close the file. After a failed
 * opening, write() does nothing and end() returns false.
 */
#include "drawing/postScriptPage.h"

#include <QImage>

// good takes the result of opening file, so file has to stay declared before it.
postScriptPage::postScriptPage(const QString& fileName, QSizeF points, QSize pixels)
    : file(fileName), good(file.open()), page(pixels) {
    write(
        QString("%!PS-Adobe-3.0\n%%LanguageLevel: 3\n%%Pages: 1\n%%BoundingBox: 0 0 %1 %2\n%%EndComments\n%%Page: 1 1\n"
                "<< /PageSize [%1 %2] >> setpagedevice\n")
            .arg(qRound(points.width()))
            .arg(qRound(points.height())));
    // From here on a unit is a pixel.
    write(QString("%1 %2 scale\n")
              .arg(points.width() / page.width(), 0, 'f', 9)
              .arg(points.height() / page.height(), 0, 'f', 9));
}

void postScriptPage::write(const QString& text) {
    if (good) file.writeByteArray(text.toLatin1());
}

void postScriptPage::draw(int x, int y, const QImage& picture) {
    const QImage rgb = picture.convertToFormat(QImage::Format_RGB888);
    const int width = rgb.width(), height = rgb.height();
    // QImage pads scan lines to a multiple of four bytes, so the rows are copied without the
    // padding: 5 pixels are 15 bytes in a line of 16.
    QByteArray data;
    data.reserve(qsizetype(width) * height * 3);
    for (int row = 0; row < height; ++row)
        data.append(reinterpret_cast<const char*>(rgb.constScanLine(row)), width * 3);
    // PostScript counts y from the bottom: a picture 200 high at y 100 on a page of 1000 starts at
    // 700. The negative height in ImageMatrix puts its first row on top.
    write(QString("gsave %1 %2 translate %3 %4 scale /DeviceRGB setcolorspace\n"
                  "<< /ImageType 1 /Width %3 /Height %4 /BitsPerComponent 8 /Decode [0 1 0 1 0 1]\n"
                  "/ImageMatrix [%3 0 0 -%4 0 %4] /DataSource currentfile /ASCIIHexDecode filter /FlateDecode filter "
                  ">> image\n")
              .arg(x)
              .arg(page.height() - y - height)
              .arg(width)
              .arg(height));
    QByteArray hex = qCompress(data, 1).mid(4).toHex();  // behind the length that qCompress puts in front
    for (qsizetype at = 0; at < hex.size() && good; at += 120) file.writeByteArray(hex.mid(at, 120) + '\n');
    // The > ends the data for ASCIIHexDecode; behind it the file is read as program again.
    write(">\ngrestore\n");
}

bool postScriptPage::end() {
    write("showpage\n%%EOF\n");
    return good && file.close();
}
