#include "layers/layers.h"

#include "fileio/saveText.h"
#include "layers/layerMacro.h"
#include "setup/macroLiteral.h"
#include "setup/netLibrary.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <algorithm>

static QString statement(const char* text, std::initializer_list<int> numbers) {
    QStringList list;
    for (int n : numbers) list << QString::number(n);
    return text + ("(" + list.join(',')) + ");\n";
}

QString layers::saveTechnologyLayerMacro(int first, int last) {
    QString text = "layers::technologyLayerRemoveAll();\n";
    for (int n = std::max(first, 0); n <= std::min(last, count - 1); ++n) {
        if (!num[n].enabled || !num[n].getType()) continue;
        text += statement("layers::technologyLayerAdd", {n, num[n].getType()});
        for (int i = 0; i < num[n].typeParameters.size(); ++i)
            text += statement("layers::technologyLayerSetParameter", {n, i, num[n].typeParameters[i]});
    }
    return text;
}

QString layerMacro(int n, const layer& l) {
    const QString member = QString("layers::num[%1].").arg(n);
    if (!l.enabled) return member + "disable();\n";
    QString text = member + "name=" + macroLiteral(l.getName()) + ";\n";
    text += member + statement("setStyle", {l.style});
    text += member + statement("setColor", {l.red(), l.green(), l.blue()});
    if (setup::mapsLayers()) {
        text += member + QString("mapToLayer= %1;\n").arg(l.mapToLayer);
        text += member + QString("mapToDatatype= %1;\n").arg(l.mapToDatatype);
    }
    text += member + statement("set3dView", {l.level3d, l.thickness3d});
    if (!l.shortkey.isEmpty()) text += member + "shortkey=" + macroLiteral(l.shortkey) + ";\n";
    return text;
}

QString layerMacros(int first, int last) {
    QString text;
    for (int n = std::max(first, 0); n <= std::min(last, layers::count - 1); ++n) text += layerMacro(n, layers::num[n]);
    return text + layers::saveTechnologyLayerMacro(first, last);
}

static QString headerName(const QString& fileName) { return oneLine(fileName.section('/', -1)); }

void layers::writeLayerMacro(int first, int last, QString fileName, QString extra, layoutDesign* field) {
    QString text = "#!/usr/bin/razive\n#name=technology file: " + headerName(fileName) +
                   "\n#help=technology file automatically generated\n\n\nint main(){\n"
                   "layers::enableAllLayer();\nlayers::reset3dView();\n";
    text += layerMacros(first, last) + netLibrary::saveMacro() + "\n" + extra + "\n}\n";
    saveText(tr("Generate Macro Technology File"), fileName, text, field);
}

void layers::write3dSetupMacro(QString fileName, layoutDesign* field) {
    QString text = "#!/usr/bin/razive\n#name=3d layer setup: " + headerName(fileName) +
                   "\n#help=sets up the 3d view \n\n\nint main(){\nlayers::reset3dView();\n";
    for (int n = 0; n < count; ++n)
        if (num[n].enabled && num[n].thickness3d)
            text += QString("layers::num[%1].").arg(n) + statement("set3dView", {num[n].level3d, num[n].thickness3d});
    saveText(tr("Generate 3D Setup Macro"), fileName, text + "}\n", field);
}
