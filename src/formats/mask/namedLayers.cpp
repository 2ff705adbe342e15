#include "formats/mask/namedLayers.h"

#include "database/cellList.h"
#include "design/layersElsewhere.h"
#include "fileio/designAside.h"
#include "fileio/textValues.h"
#include "formats/mask/freeLayer.h"
#include "layers/layers.h"
#include "layers/namesOfFiles.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QSet>

#include <algorithm>

// Without a window, each design has a table of its own.
namedLayers::namedLayers(errorreport* report, const layoutDesign* design, const designAside& aside,
                         std::vector<QString> (*inFile)())
    : report(report), taken(layers::count) {
    const auto inUse = [=] { return setup::loaded ? layersElsewhere(design) : QBitArray(layers::count); };
    if (aside.cells)
        aside.cells->useLayer(&taken);
    else
        namesOfFiles::takeBack(inUse);
    if (inFile) this->inFile = inFile();
}

int namedLayers::find(const QString& name) {
    const auto inTable = [&](Qt::CaseSensitivity letters) {
        const auto isNamed = [&](const QString& own) { return own.compare(name, letters) == 0; };
        const auto own = std::find_if(inFile.begin(), inFile.end(), isNamed);
        // The names of an older version may stand behind those of today.
        return own != inFile.end() ? int(own - inFile.begin()) % layers::count : -1;
    };
    int n = inTable(Qt::CaseSensitive);
    if (n < 0) n = layers::findLayer(name);
    if (n < 0) n = inTable(Qt::CaseInsensitive);
    if (n >= 0) taken.setBit(n);
    return n;
}

int namedLayers::add(const QString& name) {
    const int n = kept.contains(name) ? kept[name] : freeLayer(taken);
    if (n) {
        layers::num[n].setName(name);
        taken.setBit(n);
        report->addItem(QCoreApplication::translate("namedLayers", "Add layer"), severity::information, name);
    } else {
        report->addItem(QCoreApplication::translate("namedLayers", "unknown layer"), severity::error, name);
    }
    return n;
}

void namedLayers::keepFree(int layer) {
    if (layers::contains(layer)) taken.setBit(layer);
}

static constexpr QByteArrayView beginOfComment = "layer ";

QByteArray namedLayers::commentOn(int layer, const QString& name) {
    if (!layers::contains(layer) || !isNamedLayer(layer)) return {};
    return beginOfComment.toByteArray() + QByteArray::number(layer) + ' ' + name.toUtf8();
}

void namedLayers::takeComment(QByteArrayView comment) {
    if (!comment.startsWith(beginOfComment)) return;
    const QByteArrayView text = comment.sliced(beginOfComment.size());
    const qsizetype blank = text.indexOf(' ');
    const int n = blank < 0 ? 0 : integerIn(text.first(blank));
    if (n < 1 || n >= layers::count || taken[n] || isNamedLayer(n)) return;
    const QString name = decodedText(text.sliced(blank + 1));
    if (kept.contains(name) || find(name) >= 0) return;
    taken.setBit(n);
    kept[name] = n;
}

int namedLayers::layerOf(const QString& name) {
    const auto before = known.constFind(name);
    if (before != known.constEnd()) return *before;
    int n = find(name);
    if (n < 0) n = std::max(1, add(name));
    return known[name] = n;
}

std::vector<QString> namedLayers::namesInFile(const std::function<QString(QString)>& inFile) {
    std::vector<QString> names(layers::count);
    QSet<QString> taken;
    for (bool changed : {false, true})
        for (int n = 0; n < layers::count; ++n) {
            if (!names[n].isEmpty()) continue;
            const QString own = layers::num[n].getName();
            QString name = inFile(own);
            if (name.isEmpty()) name = "_";
            if (!changed && (name != own || taken.contains(name))) continue;
            const QString wanted = name;
            for (int k = 1; taken.contains(name); ++k) name = wanted + "_" + QString::number(k);
            taken.insert(name);
            names[n] = name;
        }
    return names;
}
