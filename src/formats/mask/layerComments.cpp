/*
 * Writes what is known of the layers as comment lines and reads such lines back. For a layer,
 * comments() makes a line with its number and its name in the file and, if there is more to tell,
 * a line beginning with "of" that holds words of the form key=value. takeComment() takes both
 * kinds and hands the second to takeFurther(). That one finds the layer by its name in the file,
 * so the line with the number must have come before.
 */
#include "formats/mask/layerComments.h"

#include "fileio/textValues.h"
#include "formats/mask/namedLayers.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/layerTable.h"
#include "setup/oneLine.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QUrl>

#include <algorithm>

// What a file tells of its layers in comments, for which its format has no place.

static constexpr QByteArrayView layerWithName = "layer ", layerWithoutName = "unnamed layer ", further = "of ";

// "layer 2 AU", "of AU called=Au drawing=GOLD colour=#ffee00". `users`: what he calls his layers.
static void addComments(int n, const QString& name, const std::vector<layer>& users, QByteArrayList* comments) {
    const layer& l = layers::num[n];
    const QString pair = mappedLayerName(l);
    const bool isPair = l.getName() == pair, isNamed = isNamedLayer(n) && !isPair;
    const bool isMapped = setup::mapsLayers() && (l.mapToLayer != n || l.mapToDatatype >= 0);
    // Such a layer is told by its pair instead of its number. If layer 5 has the pair 10/0 and is
    // L in the file, the lines are "unnamed layer 10/0 L" and "of L layer=5", the second of which
    // brings the number back.
    const bool isCalledByPair = isPair || (isMapped && !isNamed);
    const QByteArray number = isCalledByPair ? pair.toUtf8() : QByteArray::number(n), inFile = name.toUtf8();

    QByteArray more;
    const auto tell = [&more](const char* what, const QString& value) {
        // Encoding turns blanks into %20 and '=' into %3D, so a value stays one word when
        // takeFurther() splits the line. '#' and '/' are left readable for colours and pairs.
        more += QByteArray(" ") + what + '=' + QUrl::toPercentEncoding(value, "#/");
    };
    if (isCalledByPair) tell("layer", QString::number(n));
    if (isNamed && isMapped) tell("pair", pair);
    if (isNamed && l.name != name) tell("called", l.name);
    if (!l.inDrawings.isEmpty() && l.inDrawings != l.name) tell("drawing", l.inDrawings);
    if (isNamed) tell("colour", l.pen.color().name());
    // If the user's table has the same name under the same number, the search starts at its end
    // and nothing is told. Otherwise it looks for the first named layer of the user with this
    // name; layers::count means there is none.
    int ofUser = users[n].name == l.name ? layers::count : 0;
    while (ofUser < layers::count && (users[ofUser].name != l.name || !isNamedLayer(ofUser, users[ofUser]))) ++ofUser;
    if (isNamed && ofUser < layers::count) tell("user", QString::number(ofUser));

    *comments << (isNamed ? layerWithName : layerWithoutName).toByteArray() + number + ' ' + inFile;
    if (!more.isEmpty()) *comments << further.toByteArray() + inFile + more;
}

// Also on empty layers that files have named: the next revision may have shapes there.
QByteArrayList namedLayers::comments(const QBitArray& used, const std::vector<QString>& namesInFile) {
    const std::vector<layer> users = layersOfDesign::ofUser();
    QByteArrayList all;
    for (int n = 0; n < layers::count; ++n)
        if (used[n] || layers::num[n].isNamed) addComments(n, namesInFile[n], users, &all);
    return all;
}

bool tellMoreThanNames(const QString& fileName) {
    QFile file(fileName);
    // A file that can't be opened gives an empty array, has() finds nothing and the answer is
    // true.
    const QByteArray begin = openToRead(file) ? file.read(200000) : QByteArray();  // they stand behind the layer table
    const auto has = [&begin](QByteArrayView comment) {
        // The line break or bracket in front matters: without it, "layer " would also be found
        // within "unnamed layer ".
        return begin.contains('\n' + comment.toByteArray()) || begin.contains('(' + comment.toByteArray());
    };
    return !has(layerWithName) || has(further);
}

static int layerIn(const QString& text) {
    bool isNumber = false;
    const int n = text.toInt(&isNumber);
    return isNumber && layers::contains(n) ? n : -1;
}

void namedLayers::takeComment(QByteArrayView comment) {
    if (comment.startsWith(further)) return takeFurther(comment.toByteArray().simplified().split(' '));
    const bool isNamed = comment.startsWith(layerWithName);
    if (!isNamed && !comment.startsWith(layerWithoutName)) return;
    const QByteArrayView text = comment.sliced((isNamed ? layerWithName : layerWithoutName).size());
    // Without a blank the number part is empty, layerIn() gives -1 and the method returns before
    // it slices at the missing blank.
    const qsizetype blank = text.indexOf(' ');
    const QStringList pair = QString::fromLatin1(text.first(std::max<qsizetype>(blank, 0))).split('/');
    const bool isPair = !isNamed && pair.size() > 1;
    const int n = isPair ? pair[0].toInt() : layerIn(pair[0]);
    if (n < 0 || text.sliced(blank + 1).contains(' ')) return;  // names have no blanks in files: "layer 2 is for wires"
    commented << decodedText(text.sliced(blank + 1));
    takeNumber(commented.last(), n, isNamed);
    number& told = numbers[commented.last()];
    // A pair says nothing of the place in the layer table, so this stays -1 until an "of" line
    // with "layer=" tells it.
    told.layer = isPair ? -1 : n;
    if (isPair) told.datatype = std::max(pair[1].toInt(), 0);
}

void namedLayers::takeFurther(const QByteArrayList& words) {
    const auto told = numbers.find(decodedText(words.value(1)));
    if (words.size() < 2 || told == numbers.end()) return;
    for (const QByteArray& word : words.sliced(2)) {
        // A word without '=' gets an empty key, which matches none of the cases below.
        const qsizetype end = std::max<qsizetype>(word.indexOf('='), 0);
        const QByteArray what = word.first(end);
        const QString value = oneLine(QString::fromUtf8(QByteArray::fromPercentEncoding(word.sliced(end + 1))));
        // A named layer already has its number from the first line, and this must not replace it.
        if (what == "layer" && !told->isNamed) told->layer = layerIn(value);
        // Sets the drawing name as well, as addComments() leaves out "drawing" when both are
        // equal. A "drawing" word comes later in the line and replaces it.
        if (what == "called" && !value.isEmpty()) told->called = told->inDrawings = value;
        if (what == "drawing") told->inDrawings = value;
        if (what == "colour") told->color = QColor::fromString(value);
        if (what == "user") told->ofUser = layerIn(value);
        if (what == "pair") {
            // "10/3" gives 10 and datatype 3; without a second part the datatype is 0.
            told->inMasks = value.section('/', 0, 0).toInt();
            told->datatype = std::max(value.section('/', 1).toInt(), 0);
        }
    }
}
