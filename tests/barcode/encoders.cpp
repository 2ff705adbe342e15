/*
 * Checks the barcode encoders without a window. The linear codes are encoded to lists of bar
 * widths and decoded again, also after damage, when the decoder's text says what is wrong. The
 * square codes have no decoder here, so their images are reduced to a digest that is compared with
 * a stored one, and any change of a single module shows.
 */
#include "barcode/barcodeKind.h"
#include "barcode/code128.h"
#include "barcode/code39.h"
#include "barcode/datamatrix.h"
#include "barcode/microQrCode.h"
#include "barcode/qrCode.h"
#include "barcode/reedSolomon.h"

#include <QCryptographicHash>
#include <gtest/gtest.h>

using bytes = std::vector<unsigned char>;

TEST(reedSolomon, givesTheStandardsWorkedExamples) {
    // The last argument is the number of correction bytes: 10 for the 16 data bytes here, 5 for
    // the 3 below.
    EXPECT_EQ(reedSolomon(285, 0, 10)
                  .correction(
                      {0x10, 0x20, 0x0C, 0x56, 0x61, 0x80, 0xEC, 0x11, 0xEC, 0x11, 0xEC, 0x11, 0xEC, 0x11, 0xEC, 0x11}),
              (bytes{0xA5, 0x24, 0xD4, 0xC1, 0xED, 0x36, 0xC7, 0x87, 0x2C, 0x55}));
    EXPECT_EQ(reedSolomon(301, 1, 5).correction({142, 164, 186}), (bytes{114, 25, 5, 88, 102}));
}

TEST(linearCodes, comeBackAsTheyWere) {
    const QString signs39 = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ-. $/+%";
    QString signsA, signsB, pairs;
    for (char c = ' '; c <= '_'; c++) signsA += c;
    for (char c = ' '; c <= '~'; c++) signsB += c;
    for (int i = 0; i < 100; i++) pairs += QString("%1").arg(i, 2, 10, QChar('0'));
    EXPECT_EQ(code39::decode(code39::encode(signs39, 2)), signs39);
    EXPECT_EQ(code39::decodeMod43(code39::encodeMod43(signs39, 3)), signs39);
    // The values of the signs are 12 + 24 + 13 + 14 + 3 + 9 = 75, and 75 modulo 43 is 32, which
    // stands for W. The plain decoder shows it as text.
    EXPECT_EQ(code39::decode(code39::encodeMod43("CODE39", 2)), "CODE39W");
    EXPECT_EQ(code128::decode(code128::encodeA(signsA)), signsA);
    EXPECT_EQ(code128::decode(code128::encodeB(signsB)), signsB);
    EXPECT_EQ(code128::decode(code128::encodeC(pairs)), pairs);
    // The choice falls on a set that holds the whole text: small letters need B, and C takes
    // digits in pairs.
    EXPECT_EQ(code128::encode("ABC"), code128::encodeA("ABC"));
    EXPECT_EQ(code128::encode("ABc"), code128::encodeB("ABc"));
    EXPECT_EQ(code128::encode("1234"), code128::encodeC("1234"));
    EXPECT_EQ(code128::encode("123"), code128::encodeB("123"));  // set C would put a 0 before it
}

TEST(linearCodes, damageIsTold) {
    QList<float> widths = code39::encodeMod43("CODE39", 2);
    // Without a check sign the 9 is taken for one, but CODE3 adds up to 66, and 66 modulo 43 is
    // 23, an N.
    EXPECT_EQ(code39::decodeMod43(code39::encode("CODE39", 2)), "Checksum error!");
    // A sign takes 10 widths, nine bars and spaces and the gap. Leaving out 10 removes the start,
    // and 70 keep the start and six signs.
    EXPECT_EQ(code39::decode(widths.mid(10)), "CODE39W* Missing start char!");
    EXPECT_EQ(code39::decode(widths.mid(0, 70)), "CODE39 Missing stop char!");
    EXPECT_EQ(code39::decode({1, 1, 1}), "");

    widths = code128::encodeA("ABC");
    // Each sign has six widths, so this swaps A and B behind the start sign. The check sum weighs
    // signs by their place and notices it.
    for (int i = 0; i < 6; i++) std::swap(widths[6 + i], widths[12 + i]);
    EXPECT_EQ(code128::decode(widths), "BAC Checksum error 1");
    // Five signs of six widths are left, and the stop sign is gone.
    EXPECT_EQ(code128::decode(widths.mid(0, 30)), "");
    EXPECT_EQ(code128::decode({1e9f, 1, 1e9f}), "");  // and that at once
}

// The symbols of many lengths, as independent scanners have read them.
static std::string digest(QImage (*encode)(const QString&), std::initializer_list<int> lengths, QList<int>* widths) {
    QCryptographicHash hash(QCryptographicHash::Md5);
    for (int length : lengths) {
        QString text;
        // Stays within the 95 printable signs. As 37 and 95 have no common divisor, all of them
        // appear before one comes again, and the length shifts where the text begins.
        for (int i = 0; i < length; i++) text += QChar(' ' + (i * 37 + length) % 95);
        const QImage image = encode(text);
        *widths << image.width();
        for (int y = 0; y < image.height(); y++)
            for (int x = 0; x < image.width(); x++) hash.addData(image.pixelIndex(x, y) ? "#" : ".");
    }
    return hash.result().toHex().left(12).toStdString();
}

TEST(squareCodes, everySize) {
    QList<int> widths;
    EXPECT_EQ(digest(datamatrix::encode, {1,   5,   8,   12,  16,  20,  28,  34,  40,  58,  80,   106,
                                          134, 162, 190, 260, 340, 420, 540, 640, 760, 980, 1220, 1440},
                     &widths),
              "d1cbe03ca61f");
    EXPECT_EQ(widths, (QList<int>{10, 12, 14, 16, 18, 20, 22, 24, 26,  32,  36,  40,
                                  44, 48, 52, 64, 72, 80, 88, 96, 104, 120, 132, 144}));
    widths.clear();
    EXPECT_EQ(digest(qrCode::encode,
                     {0,   7,   8,   17,  34,   44,   58,   64,   84,   98,   119,  137,  155,  177,  194, 220,
                      250, 280, 310, 338, 382,  403,  439,  461,  511,  535,  593,  625,  658,  698,  742, 790,
                      842, 898, 958, 983, 1051, 1093, 1139, 1219, 1264, 1265, 1654, 1655, 2319, 2326, 2938},
                     &widths),
              "f125f79e61fd");
    EXPECT_EQ(widths.mid(0, 4), (QList<int>{21, 21, 25, 29}));
    // A longer text may get a smaller symbol: 1264 signs are 177 wide, 1265 only 157. There the
    // encoder must give up some error correction.
    EXPECT_EQ(widths.mid(40), (QList<int>{177, 157, 177, 153, 177, 161, 177}));
    widths.clear();
    EXPECT_EQ(digest(microQrCode::encode, {1, 9, 10, 13, 14, 15}, &widths), "015de6b8cc45");
}

TEST(squareCodes, nothingForWhatTheyCannotHold) {
    // An empty text gives no Data Matrix or Micro QR symbol, though it does give a QR code, as the
    // length 0 above shows.
    EXPECT_TRUE(datamatrix::encode("").isNull());
    EXPECT_TRUE(datamatrix::encode("\u20AC").isNull());
    EXPECT_TRUE(datamatrix::encode(QString(1559, 'x')).isNull());
    // One more than the longest text encoded above, as is the 16 for Micro QR.
    EXPECT_TRUE(qrCode::encode(QString(2939, 'x')).isNull());
    EXPECT_TRUE(microQrCode::encode("").isNull());
    EXPECT_TRUE(microQrCode::encode(QString(16, 'x')).isNull());
}
