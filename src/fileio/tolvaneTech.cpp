/*
 * Fills the global layer table from two kinds of file. kload cuts XML into blocks and changes only
 * what a block says of its layer. load resets the table and then goes through the file once, line
 * by line, so the order of sections matters: names fill layerNumbers, vias give layers their
 * types, and the end of the via list builds layerStack. Spacing and enclosure rules look these up,
 * and rules that come too early are dropped.
 */
#include "fileio/tolvaneTech.h"

#include "database/element.h"
#include "layers/layers.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QRegularExpression>
#include <QTextStream>

#include <cstdio>

static bool readText(const QString& fileName, QString* text) {
    QFile file(fileName);
    if (!openToRead(file)) return false;
    QTextStream stream(&file);
    *text = stream.readAll();
    return true;
}

// --- XML layer properties. Tags are searched as text; blanks or attributes in them aren't expected.

// What stands between a tag and its end; null when one of them is missing.
static QString content(const QString& block, const QString& tag) {
    const qsizetype open = block.indexOf("<" + tag + ">");
    if (open < 0) return {};
    // Searching behind the opening tag keeps an earlier end tag from being taken for its partner.
    const qsizetype from = open + tag.size() + 2, to = block.indexOf("</" + tag + ">", from);
    return to < 0 ? QString() : block.mid(from, to - from);
}

// The layer that is saved under these numbers; datatype -1 stands for all. 0: none.
static int mappedLayer(int fileLayer, int datatype) {
    // An exact datatype wins over a layer that takes them all, wherever they stand in the table.
    // With layer 3 mapped to 10/-1 and layer 5 to 10/2, a search for 10/2 gives 5 and one for 10/7
    // gives 3. The search starts at 1 because 0 means none.
    int whole = 0;
    for (int n = 1; n < layers::count; ++n) {
        const layer& l = layers::num[n];
        if (l.mapToLayer != fileLayer) continue;
        if (l.mapToDatatype == datatype) return n;
        if (l.mapToDatatype < 0) whole = n;
    }
    return whole;
}

// 0 when the block names no layer of the table.
static int layerOf(const QString& block) {
    static const QRegularExpression numbers("<source>([^/]*)/([0-9]*)");
    const QRegularExpressionMatch source = numbers.match(block);
    bool isNumber = false, isDatatype = false;
    const int number = source.captured(1).toInt(&isNumber), datatype = source.captured(2).toInt(&isDatatype);
    if (setup::debug) std::printf("layer %d (%s) \n", number, qPrintable(source.captured(1)));
    if (isNumber && setup::mapsLayers()) return mappedLayer(number, isDatatype ? datatype : -1);
    return layers::contains(number) ? number : 0;
}

// What stands behind an @. A name without one may belong to any datatype of the layer: it counts where the layer has
// only this one.
static QString nameOf(const QString& block, const layer& l) {
    const QString whole = content(block, "name");
    const qsizetype at = whole.indexOf('@');
    return at >= 0 ? whole.mid(at + 1) : setup::mapsLayers() && l.mapToDatatype >= 0 ? whole.trimmed() : QString();
}

static void applyProperties(const QString& block, layer& l) {
    // A missing name comes back null and leaves the old one in place; the other properties, too,
    // are kept where their tag is missing.
    if (const QString name = nameOf(block, l); !name.isNull()) l.setName(name);
    // Only switches on. Layers that aren't visible are off already, since kload disables the whole
    // table before the first block is applied.
    if (content(block, "visible").startsWith('t')) l.enable();
    const QString color = content(block, "fill-color");
    if (const QColor c(color); !color.isNull()) l.setColor(c.red(), c.green(), c.blue());
    // "I5" becomes style 5. A missing pattern reads as 0, which is out of range and changes
    // nothing.
    const QString pattern = content(block, "dither-pattern").remove('I');
    if (const int style = pattern.toInt(); style >= 1 && style <= 39) l.setStyle(style);
    if (setup::debug)
        std::printf("name %s\ncolor %s\npatter %s\n", qPrintable(l.getName()), qPrintable(color), qPrintable(pattern));
}

// Layers may stand in groups, whose members follow what the file says of the group itself.
void tolvaneTech::kload(QString fileName) {
    QString text;
    if (!readText(fileName, &text)) return;
    const qsizetype start = text.indexOf("<layer-properties>");
    if (start < 0) return;
    const qsizetype limit = text.indexOf("</layer-properties>", start);
    // Without the end tag the rest of the text is taken, as a length of -1 means up to the end.
    text = text.mid(start, limit < 0 ? -1 : limit - start);
    static const QRegularExpression open("<(?:properties|group-members)>"), close("</(?:properties|group-members)>");
    bool first = true;
    // The first piece stands before any opening tag and is dropped. As every opening tag splits,
    // the block of a group ends where its first member begins.
    for (const QString& block : text.split(open).mid(1)) {
        // left(-1) returns the whole block, which is what a group needs whose members open before
        // any tag closes.
        const QString properties = block.left(block.indexOf(close));
        const int number = layerOf(properties);
        if (!number) continue;
        // Waits for the first block with a known layer, so that a file without one leaves the
        // table as it was. Doing it again later would switch off the layers enabled so far.
        if (first)
            for (layer& l : layers::num) l.disable();
        first = false;
        applyProperties(properties, layers::num[number]);
    }
}

// --- technology files

void tolvaneTech::load(QString fileName) {
    tolvaneTech importer;
    // The reset of the table is part of process, so a file that can't be read doesn't reach it.
    if (readText(fileName, &importer.fileText)) importer.process();
}

// With 1000 units, "0.25" becomes 250. The factor is the one known at this moment, so
// viewTypeUnits must come before the rules it is meant for.
int tolvaneTech::toDatabaseunits(QString value) { return element::runden(value.toDouble() * databaseunitsPerUnit); }

static void resetLayers() {
    for (int n = 0; n < layers::count; ++n) {
        layer& l = layers::num[n];
        l.setName(tolvaneTech::tr("layer") + " " + QString::number(n));
        l.disable();
        // Each layer maps to its own number with all datatypes until something else changes it.
        l.mapToLayer = n;
        l.mapToDatatype = -1;
        l.setType(layerTypesType::none);
        l.set3dView(0, 0);
    }
}

// Lists may be nested; their entries belong to the outermost one, the section.
void tolvaneTech::process() {
    resetLayers();
    static const QRegularExpression lineEnd("[\r\n]"), blanks("[ \t]+");
    QString section;
    QList<QStringList> vias;
    int depth = 0;
    for (const QString& whole : fileText.split(lineEnd, Qt::SkipEmptyParts)) {
        const QString line = whole.trimmed();
        if (line.startsWith(';')) continue;
        const qsizetype open = line.indexOf('('), close = line.indexOf(')');
        if (open >= 0 && close < 0) {
            // Only the outermost list gives its name; a nested one just raises depth, and its
            // entries still count for the section around it.
            if (depth++ == 0) section = line.left(open).trimmed();
        } else if (open < 0 && close >= 0) {
            if (--depth) continue;
            // The stack can be built only when all vias are known, since they may be listed in any
            // order.
            if (section == "viaLayers") process(vias);
            section.clear();
        } else {
            // Skips the parenthesis and the blank behind it: in "( metal1 31 )" the values start
            // at 2 and end before 12, which leaves "metal1" and "31".
            const qsizetype from = open < 0 ? 1 : open + 2, to = close < 0 ? line.size() : close;
            // "()" would give a negative length, and mid would take that as everything up to the
            // end; hence the lower limit of 0.
            const QString values = line.mid(from, std::max<qsizetype>(to - from, 0)).trimmed();
            entry(section, values.split(blanks, Qt::SkipEmptyParts), &vias);
        }
    }
}

// An entry whose section or number of values doesn't fit is ignored. These checks also guarantee
// the indexes that via, spacing, enclosure and the stacking of vias use without looking.
void tolvaneTech::entry(const QString& section, const QStringList& values, QList<QStringList>* vias) {
    const qsizetype n = values.size();
    if ((section == "layerMapping" || section == "maskNumbers") && n == 2) nameLayer(values[0], values[1].toInt());
    if (section == "viewTypeUnits" && n == 3 && values[0] == "maskRazive") databaseunitsPerUnit = values[2].toDouble();
    if (section == "viaLayers" && n == 3) {
        vias->append(values);
        via(values);
    }
    if (section == "spacingRules" && n >= 3) spacing(values);
    if (section == "orderedSpacingRules" && n >= 4) enclosure(values);
}

void tolvaneTech::nameLayer(const QString& name, int number) {
    if (!layers::contains(number)) return;
    layers::num[number].setName(name);
    // After the reset all layers are off, so just those named by the file end up enabled. When a
    // name comes twice, the later number is the one that rules find.
    layers::num[number].enable();
    layerNumbers[name] = number;
}

// Parameters of vias and conductors, by their index in layer::typeParameters.
enum { level, size, spaceOfConductor, upperDistance = 2, lowerDistance, spaceOfVia, shape };

void tolvaneTech::via(const QStringList& values) {
    const auto find = [&](int i) {
        // Asks contains first, because operator[] of a QHash that isn't const would insert an
        // unknown name with layer 0. Each of the three names is looked up by itself, so one
        // unknown layer doesn't stop the other two.
        return layerNumbers.contains(values[i]) ? &layers::num[layerNumbers[values[i]]] : nullptr;
    };
    if (layer* lower = find(0)) lower->setType(layerTypesType::conductor);
    if (layer* middle = find(1)) {
        middle->setType(layerTypesType::via);
        // Clears what an earlier technology may have left, for vias that get no enclosure rule
        // here.
        for (int parameter : {shape, upperDistance, lowerDistance}) middle->setTypeParameter(parameter, 0);
    }
    if (layer* upper = find(2)) upper->setType(layerTypesType::conductor);
}

void tolvaneTech::spacing(const QStringList& values) {
    if (!layerNumbers.contains(values[1])) return;
    layer& l = layers::num[layerNumbers[values[1]]];
    // Layers get a type only by a via entry, so a width or spacing for a layer that no via has
    // named yet is passed over.
    if (l.type == layerTypesType::none) return;
    if (values[0] == "minWidth") l.setTypeParameter(size, toDatabaseunits(values[2]));
    // The type decides the index: 2 is the spacing of a conductor, but the upper distance of a
    // via, whose spacing is at 4.
    if (values[0] == "minSpacing")
        l.setTypeParameter(l.type == layerTypesType::via ? spaceOfVia : spaceOfConductor, toDatabaseunits(values[2]));
}

void tolvaneTech::enclosure(const QStringList& values) {
    if (values[0] != "minEnclosure" || !layerNumbers.contains(values[1]) || !layerNumbers.contains(values[2])) return;
    const layer& conductor = layers::num[layerNumbers[values[1]]];
    layer& hole = layers::num[layerNumbers[values[2]]];
    if (conductor.type != layerTypesType::conductor || hole.type != layerTypesType::via) return;
    // Only conductors in the stack have been given a level by this file; for others the comparison
    // below would use an old value.
    if (!layerStack.contains(values[1])) return;
    // With M1, V1 and M2 at levels 0, 1 and 2, a rule for M1 and V1 sets the lower distance of V1,
    // and one for M2 and V1 the upper.
    const bool below = conductor.getTypeParameter(level) < hole.getTypeParameter(level);
    hole.setTypeParameter(below ? lowerDistance : upperDistance, toDatabaseunits(values[3]));
}

// Starts with one via and attaches those that share a conductor with an end of the stack.
void tolvaneTech::process(QList<QStringList> vias) {
    layerStack.clear();
    if (vias.isEmpty()) return;
    // A first via through "active" isn't the start of the stack when there is another one to begin
    // with. It stays in the list and may still be attached.
    const bool device = vias.size() > 1 && !vias[0][1].compare("active", Qt::CaseInsensitive);
    layerStack = vias.takeAt(device ? 1 : 0);
    for (qsizetype i = 0; i < vias.size(); ++i) {
        if (vias[i][0] == layerStack.last()) {
            // From M1 V1 M2, the via M2 V2 M3 adds V2 and M3 at the top. One that ends in M1 is
            // put below, its via first and then its lower conductor, so the order from bottom to
            // top holds.
            layerStack << vias[i][1] << vias[i][2];
        } else if (vias[i][2] == layerStack.first()) {
            layerStack.prepend(vias[i][1]);
            layerStack.prepend(vias[i][0]);
        } else {
            continue;
        }
        vias.removeAt(i);
        // Starts over, as a via passed by before may fit the new end. Each restart has taken one
        // via out, so the loop ends; those that never fit get no level.
        i = -1;
    }
    for (int k = 0; k < layerStack.size(); ++k) {
        if (!layerNumbers.contains(layerStack[k])) continue;
        layer& l = layers::num[layerNumbers[layerStack[k]]];
        // Conductors get even levels and vias odd ones. A name without a layer is skipped but
        // still uses up its number, so the order of the others is unaffected.
        l.setTypeParameter(level, k);
        l.set3dView(100 * k, 100);
    }
}
