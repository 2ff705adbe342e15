#include "formats/board/lzwText.h"

#include "fileio/fileFailure.h"

#include <QCoreApplication>

#include <algorithm>
#include <vector>

namespace {

// Numbers of a growing width, the lowest bit first. Eight of one width make a group, which is filled up before the
// width changes.
class codeReader {
 public:
    explicit codeReader(QByteArrayView codes) : bytes(codes) {}

    void setWidth(int bits) {
        const qsizetype group = 8 * width;
        at = begin + (at - begin + group - 1) / group * group;
        begin = at;
        width = bits;
    }
    int bits() const { return width; }
    int next() {  // -1 at the end
        if (at + width > 8 * bytes.size()) return -1;
        int code = 0;
        for (int i = 0; i < width; ++i, ++at) code |= (bytes[at / 8] >> (at % 8) & 1) << i;
        return code;
    }

 private:
    const QByteArrayView bytes;
    qsizetype at = 0, begin = 0;  // in bits; where the group begins
    int width = 9;
};

}  // namespace

QByteArray lzwText(QByteArrayView file) {
    constexpr int clear = 256;
    constexpr qsizetype largest = qsizetype(1) << 31;
    const auto damaged = [] { return fileFailure(QCoreApplication::translate("odb", "File corrupt!")); };
    if (!file.startsWith("\x1f\x9d") || file.size() < 3) throw damaged();
    const int maxBits = file[2] & 31;
    const bool canClear = file[2] & 128;
    if (maxBits < 9 || maxBits > 16) throw damaged();

    // Each word of the table is an earlier one and one more character.
    std::vector<std::pair<int, char>> table(std::size_t(1) << maxBits);
    int count = canClear ? clear + 1 : clear, before = -1;
    char first = 0;
    codeReader codes(file.sliced(3));
    QByteArray text;
    while (true) {
        if (count >= 1 << codes.bits() && codes.bits() < maxBits) codes.setWidth(codes.bits() + 1);
        const int code = codes.next();
        if (code < 0) return text;
        if (code == clear && canClear) {
            count = clear + 1;
            before = -1;
            codes.setWidth(9);
            continue;
        }
        if (code > count || (before < 0 && code > 255) || text.size() > largest) throw damaged();
        const qsizetype begin = text.size();
        const bool isNew = code == count;  // the word before with its own first character
        if (isNew) text += first;
        int word = isNew ? before : code;
        for (; word > 255; word = table[word].first) text += table[word].second;
        text += first = char(word);
        std::reverse(text.begin() + begin, text.end());
        if (before >= 0 && count < int(table.size())) table[count++] = {before, first};
        before = code;
    }
}
