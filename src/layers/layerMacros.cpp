/*
 * Turns layer records into macro text that rebuilds them when it is run. Small helpers give the
 * statements for one call, one layer or the whole technology, and write() puts the header and the
 * opening resets around them before saveText gets the result. A plain technology file takes layers
 * as they are, while a bundle also keeps what layers out of use still hold.
 */
#include "layers/layers.h"

#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/saveText.h"
#include "layers/freeLayer.h"
#include "layers/layerMacro.h"
#include "layers/layersOfDesign.h"
#include "setup/macroLiteral.h"
#include "setup/netLibrary.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>

// With "setColor" and {40, 70, 250} this gives "setColor(40,70,250);" and a line end. The caller
// puts the record in front.
static QString statement(const char* text, std::initializer_list<int> numbers) {
    QStringList list;
    for (int n : numbers) list << QString::number(n);
    return text + ("(" + list.join(',')) + ");\n";
}

// The text starts by removing all technology, so running it also clears layers outside first to
// last. The range is cut to the table: -5 to 2000 becomes 0 to 1023.
static QString technologyMacro(int first, int last, bool ofUnused) {
    const auto& num = layers::num;
    QString text = "layers::technologyLayerRemoveAll();\n";
    for (int n = std::max(first, 0); n <= std::min(last, layers::count - 1); ++n) {
        if (!num[n].getType() || !(num[n].enabled || ofUnused)) continue;
        text += statement("layers::technologyLayerAdd", {n, num[n].getType()});
        for (int i = 0; i < num[n].typeParameters.size(); ++i)
            text += statement("layers::technologyLayerSetParameter", {n, i, num[n].typeParameters[i]});
    }
    return text;
}

QString layers::saveTechnologyLayerMacro(int first, int last) { return technologyMacro(first, last, false); }

QString numberMacro(int n, int fileLayer, int datatype) {
    return QString("layers::num[%1].mapToLayer= %2;\nlayers::num[%1].mapToDatatype= %3;\n")
        .arg(n)
        .arg(fileLayer)
        .arg(datatype);
}

QString layerMacro(int n, const layer& l) {
    const QString member = QString("layers::num[%1].").arg(n);
    if (!l.enabled) return member + "disable();\n";
    QString text = member + "name=" + macroLiteral(l.getName()) + ";\n";
    text += member + statement("setStyle", {l.style});
    text += member + statement("setColor", {l.red(), l.green(), l.blue()});
    // Without mapping the numbers are left out, so running the macro doesn't touch those of the
    // reader.
    if (setup::mapsLayers()) text += numberMacro(n, l.mapToLayer, l.mapToDatatype);
    text += member + statement("set3dView", {l.level3d, l.thickness3d});
    if (!l.shortkey.isEmpty()) text += member + "shortkey=" + macroLiteral(l.shortkey) + ";\n";
    return text;
}

// Colour, style and numbers in masks don't count here: a layer that differs in these alone is
// written as out of use and nothing more.
bool isSetUp(int n, const layer& l) {
    return isNamedLayer(n, l) || l.level3d || l.thickness3d || !l.shortkey.isEmpty() || l.getType();
}

QString layerInBundle(int n, const layer& l, bool isDrawn) {
    if (l.enabled || !(isDrawn || isSetUp(n, l))) return layerMacro(n, l);
    // layerMacro() would write only disable() for this record, so a copy marked as in use gives
    // the full statements. The real state follows last and puts the layer out of use again.
    layer inUse = l;
    inUse.enabled = true;
    return layerMacro(n, inUse) + layerMacro(n, l);
}

static QString layersInBundle(int count, const QBitArray& used) {
    QString text;
    for (int n = 0; n < count; ++n) text += layerInBundle(n, layers::num[n], used[n]);
    // Layers out of use are included, as their roles would otherwise be lost with the bundle.
    return text + technologyMacro(0, count - 1, true);
}

// Takes what follows the last slash: "/tmp/a.txt" gives "a.txt". The name lands in a header line,
// which a line break would end.
static QString headerName(const QString& fileName) { return oneLine(fileName.section('/', -1)); }

static void write(const QString& fileName, const QString& ofLayers, const QString& libraries, const QString& extra,
                  layoutDesign* design) {
    // The resets come first, so that each layer starts in use and without height, and a later
    // disable() holds. The caller's extra text runs last, when layers and libraries are set.
    const QString text = "#!/usr/bin/razive\n#name=technology file: " + headerName(fileName) +
                         "\n#help=technology file automatically generated\n\n\nint main(){\n"
                         "layers::enableAllLayer();\nlayers::reset3dView();\n" +
                         ofLayers + libraries + "\n" + extra + "\n}\n";
    saveText(layers::tr("Generate Macro Technology File"), fileName, text, design);
}

void layers::writeLayerMacro(int first, int last, QString fileName, QString extra, layoutDesign* field) {
    QString text;
    for (int n = std::max(first, 0); n <= std::min(last, count - 1); ++n) text += layerMacro(n, num[n]);
    write(fileName, text + saveTechnologyLayerMacro(first, last), netLibrary::saveMacro(), extra, field);
}

void writeBundleMacro(const QString& fileName, const QString& extra, layoutDesign* design) {
    // Unlike the field of writeLayerMacro(), design can't be null here. A bundle without a library
    // list of its own gets the libraries in use, but a list that is present and empty stays empty.
    const layersOfDesign& own = *design->layersOfFiles;
    write(fileName, layersInBundle(own.countInBundle(*design), layersIn(design->firstCell)),
          netLibrary::saveMacro(own.libraries().value_or(netLibrary::inUse())), extra, design);
}

void layers::write3dSetupMacro(QString fileName, layoutDesign* field) {
    QString text = "#!/usr/bin/razive\n#name=3d layer setup: " + headerName(fileName) +
                   "\n#help=sets up the 3d view \n\n\nint main(){\nlayers::reset3dView();\n";
    // Layers without thickness can be skipped because the reset has already given them 0, 0. A
    // level without a thickness isn't kept.
    for (int n = 0; n < count; ++n)
        if (num[n].enabled && num[n].thickness3d)
            text += QString("layers::num[%1].").arg(n) + statement("set3dView", {num[n].level3d, num[n].thickness3d});
    saveText(tr("Generate 3D Setup Macro"), fileName, text + "}\n", field);
}
