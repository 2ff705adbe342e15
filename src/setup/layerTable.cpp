/*
 * Moves the layer table between the settings store and layers::num. Loading runs a packedTable
 * over the layers in ascending order, as the packed lists have no index and are consumed from the
 * front; packed() has to append in just the order in which load() takes. After loading, packed()
 * is remembered in knownSettings, so that a save writes only what has changed since.
 */
#include "setup/layerTable.h"

#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layers/namesOfFiles.h"
#include "setup/changeSettings.h"
#include "setup/knownSettings.h"
#include "setup/setup.h"

#include <QSettings>

#include <array>

QString standardLayerName(int n) { return QString("%1 %2").arg(setup::tr("layer")).arg(n); }
// For layer 17 and "Ebene 17", the number and the blank before it are cut off, which leaves
// "Ebene" to look up. The minimum keeps the cut within names shorter than that.
bool isStandardLayerName(int n, const QString& name) {
    static const QStringList words{"layer", "Ebene", "calque", "レイヤ", "слой"};
    const QString number = QString::number(n), word = name.chopped(std::min(name.size(), number.size() + 1));
    return name == number || name == standardLayerName(n) || (name == word + ' ' + number && words.contains(word));
}
QString mappedLayerName(const layer& l) {
    const auto [number, datatype] = pairInMasks(l);
    return QString("%1/%2").arg(number).arg(datatype);
}
bool mapsPairs() { return setup::gdsAutoMapDatatypes || setup::oasisAutoMapDatatypes; }

namespace {

// Layers that the store has as disabled, but this session shows.
std::array<bool, layers::count> stillDisabled{};

// Reads the packed lists from their beginning, each at its own pace.
class packedTable {
 public:
    explicit packedTable(const QSettings& s)
        : store(s),
          texts(s.value("layer/stringList").toStringList()),
          bytes(s.value("layer/byteArray").toByteArray()),
          numbers(s.value("layer/list").toList()) {}

    // Call it once for each layer, from 0 upwards: every step takes the next entry of a list. The
    // order is name and shortkey in the texts; red, green, blue, style and disabled in the bytes;
    // four numbers in the third list.
    void load(int n) {
        layer& l = layers::num[n];
        const QVariant own = name(n);
        l.setName(own.isValid() ? own.toString() : QString::number(n));
        l.namedBy = own.isValid() ? namer::user : namer::nobody;
        l.pen.setColor(color(n));
        // Read as signed, since packed() writes a char: -1 is stored as the byte 255 and comes
        // back as -1.
        l.setStyle(moreBytes(1) ? qint8(bytes[byte++]) : field(n, "style", n % 39).toInt());
        l.shortkey = text < texts.size() ? texts[text++] : field(n, "shortkey", "").toString();
        // The packed byte says disabled, the single key says enabled, hence the negation.
        const bool disabled = moreBytes(1) ? qint8(bytes[byte++]) > 0 : !field(n, "enable", true).toBool();
        disabled ? l.disable() : l.enable();
        stillDisabled[n] = false;
        l.level3d = number(n, "level3d", 0, 2);
        l.thickness3d = number(n, "thickness3d", 0, 1);
        l.mapToLayer = number(n, "mapToLayer", n, 2);
        l.mapToDatatype = number(n, "mapToDatatype", -1, 1);
        // Layer 5 without a name of the user, stored as 17/3, goes back to 5 and -1 here.
        if (areOfFiles && !own.isValid() && l.mapToDatatype >= 0) l.mapToLayer = n, l.mapToDatatype = -1;
    }

 private:
    QVariant field(int n, const char* name, const QVariant& standard) const {
        return store.value(QString("layer/%1%2").arg(n).arg(name), standard);
    }
    bool moreBytes(int count) const { return byte + count <= bytes.size(); }

    QVariant name(int n) {
        // An invalid result means that nobody has named the layer; an empty text in the list says
        // the same.
        if (text >= texts.size()) return field(n, "name", {});
        const QString& stored = texts[text++];
        return stored.isEmpty() ? QVariant() : stored;
    }

    QColor color(int n) {
        if (!moreBytes(3)) {
            // Spreads the colours while keeping them strong: layer 10 gets hue 160, saturation 170
            // and value 230.
            const QColor standard = QColor::fromHsv(67 * n % 255, 34 * n % 85 + 170, 87 * n % 110 + 130);
            return field(n, "color", standard).value<QColor>();
        }
        const auto part = [this] { return int(quint8(bytes[byte++])); };
        // Separate declarations run from left to right. As arguments of QColor the three calls
        // would have no fixed order, and the channels could be swapped.
        const int red = part(), green = part(), blue = part();
        return QColor(red, green, blue);
    }

    // Numbers come in pairs; with the first one of a pair, both must be there.
    int number(int n, const char* name, int standard, int together) {
        // The answer is kept for the second number of the pair, which is asked for with 1. A lone
        // number at the end of the list is thus not used.
        if (together == 2) pairStored = next + 2 <= numbers.size();
        return pairStored ? numbers[next++].toInt() : field(n, name, standard).toInt();
    }

    const QSettings& store;
    const QStringList texts;
    const QByteArray bytes;
    const QVariantList numbers;
    qsizetype text = 0, byte = 0, next = 0;
    bool pairStored = false;
    // Without that key, the numbers there may be those that an automatic mapping has given to layers of files.
    const bool areOfFiles = mapsPairs() && !store.contains("layer/numbersAreOfUser");
};

}  // namespace

// As it stands in the store: without what files have named. Where nobody has, another program may add a name.
static QVariantMap packed() {
    QStringList texts;
    QByteArray bytes;
    QVariantList numbers;
    const std::vector<layer> table = layersOfDesign::ofUser();
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = table[n];
        // A name that equals the standard one is stored as empty too, so that it follows the
        // language at the next start.
        texts << (l.namedBy == namer::nobody || l.name == standardLayerName(n) ? QString() : l.name) << l.shortkey;
        // A red of 200 becomes a negative char where char is signed, and color() gets 200 back
        // through quint8.
        for (int value : {l.red(), l.green(), l.blue(), l.style, int(!l.enabled || stillDisabled[n])})
            bytes += char(value);
        numbers << l.level3d << l.thickness3d << l.mapToLayer << l.mapToDatatype;
    }
    return {{"layer/stringList", texts},
            {"layer/byteArray", bytes},
            {"layer/list", numbers},
            {"layer/ofFiles", namesOfFiles::stored()},
            {"layer/numbersAreOfUser", true}};
}

// The names of files have to be loaded before packed() is called, because they are part of what is
// remembered.
void loadLayerTable(const QSettings& store) {
    packedTable table(store);
    for (int n = 0; n < layers::count; ++n) table.load(n);
    namesOfFiles::load(store.value("layer/ofFiles").toMap());
    knownSettings::remember(packed());
}

// The layers still count as named by nobody afterwards, so packed() writes no name for them.
void nameLayers() {
    const layersOfDesign::forUser own;
    const auto still = layer::hold();  // pictures copy them
    for (int n = 0; n < layers::count; ++n)
        if (layers::num[n].namedBy == namer::nobody) {
            layers::num[n].setName(standardLayerName(n));
            layers::num[n].namedBy = namer::nobody;
        }
}

// The mark lets packed() go on writing these layers as disabled, although they are enabled from
// here on.
void showDisabledLayers() {
    const layersOfDesign::forUser own;
    const auto still = layer::hold();
    for (int n = 0; n < layers::count; ++n)
        if (!layers::num[n].enabled) {
            stillDisabled[n] = true;
            layers::num[n].enable();
        }
}

void saveLayerTable(QSettings& store) { knownSettings::store(store, packed()); }

// knownSettings::store() takes the new values as known before they have reached the disk. After a
// failure the earlier ones are put back, or the next save would see no difference and write
// nothing.
void saveLayers() {
    const QVariantMap before = knownSettings::all();
    const bool isStored = changeSettings([](QSettings& store) {
        saveLayerTable(store);
        layers::saveTechnologySetting();
    });
    if (!isStored) knownSettings::remember(before);  // the disk may have room the next time
}
