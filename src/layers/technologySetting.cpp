/*
 * Carries layer types and their parameters between the layer tables and the settings, as one list
 * of types and one key for each parameter.
 */
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/changeSettings.h"
#include "setup/knownSettings.h"

#include <QSettings>

static QString key(int n, const char* field) { return QString("layer/%1%2").arg(n).arg(field); }
static QString parameterKey(int n, int index) { return key(n, "typeparameter") + QString::number(index); }

// As they stand in the store.
static QVariantMap allValues() {
    QVariantMap values;
    QStringList types;
    const std::vector<layer> table = layersOfDesign::ofUser();
    for (int n = 0; n < layers::count; ++n) {
        const layer& l = table[n];
        // Layers without a type are listed too, since loading finds a type by its position; only
        // their parameters are left out.
        types << QString::number(l.getType());
        for (int i = 0; l.getType() && i < l.typeParameters.size(); ++i)
            values[parameterKey(n, i)] = l.typeParameters[i];
    }
    values["layer/layerTypeList"] = types;
    return values;
}

void layers::saveTechnologySetting() {
    changeSettings([](QSettings& store) { knownSettings::store(store, allValues()); });
}

void layers::loadTechnologySetting() {
    QSettings store;
    const QByteArray bytes = store.value("layer/byteArray").toByteArray();
    const QStringList types = store.value("layer/layerTypeList").toStringList();
    qsizetype byte = 0;
    for (int n = 0; n < count; ++n) {
        // Colour, style and the flag "disabled"; a table that ends early has only the flag left.
        bool enabled;
        // With 12 bytes, layers 0 and 1 take five each, layers 2 and 3 one each, and from layer 4
        // on the key "enable" decides.
        if (const qsizetype left = bytes.size() - byte; left >= 5 || (left >= 1 && left <= 3)) {
            byte += left >= 5 ? 5 : 1;
            enabled = qint8(bytes[byte - 1]) <= 0;
        } else
            enabled = store.value(key(n, "enable"), true).toBool();

        const int type = n < types.size() ? types[n].toInt() : store.value(key(n, "type"), 0).toInt();
        // The bytes of a skipped layer are counted by now, so the next layer still reads its own.
        if (!type || !enabled) continue;
        num[n].setType(type);
        // A parameter that the store doesn't have becomes 0.
        for (int i = 0; i < num[n].typeParameters.size(); ++i)
            num[n].setTypeParameter(i, store.value(parameterKey(n, i), 0).toInt());
    }
    knownSettings::remember(allValues());
}
