/*
 * Fills the program's global layers from a text table, or has the plug-in import one. loadLayerMap
 * reads the whole file before it changes anything, and then clears the old technology and goes
 * through the entries in file order. Each entry names and enables its layer, and those for drawing
 * also pass through layerLooks, which sets the colours and counts the levels of the stack. The
 * order of the lines therefore decides the order of the stack.
 */
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/transfer.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"
#include "setup/setup.h"

#include <QFile>
#include <QSet>
#include <QTextStream>

#include <algorithm>
#include <cstdio>

// Layer tables of OpenAccess libraries.

namespace {

// Gives layers their looks, and their place in the stack, by the names that they have in most processes.
class layerLooks {
 public:
    void apply(int number, const QString& name) {
        struct look {
            const char* name;
            int style, red, green, blue;
        };
        static constexpr look known[] = {{"nwell", 1, 30, 26, 154},  {"n_well", 1, 30, 26, 154},
                                         {"pwell", 8, 33, 0, 0},     {"p_well", 8, 33, 0, 0},
                                         {"nimplant", 8, 52, 0, 0},  {"n_plus", 8, 52, 0, 0},
                                         {"pimplant", 8, 52, 52, 3}, {"p_plus", 8, 52, 52, 3}};
        // These names must match in full, in lower case. Such layers only get their looks and no
        // level in the stack.
        for (const look& l : known)
            if (name == QLatin1String(l.name)) return paint(number, l.style, l.red, l.green, l.blue);
        if (name.startsWith("poly")) {
            paint(number, 8, 143, 45, 46);
            addConductor(number, 200);
        } else if (name.startsWith("cont")) {
            paint(number, 7, 184, 184, 184);
            addVia(number);
        } else if (name.startsWith("metal")) {
            // Counts lines, and doesn't read the number in the name. The first metal gets the
            // colour 55, 102, 222 and the size 250, the second the size 300. A via takes its
            // colour from the metals before it.
            metals++;
            paint(number, 8, 5 * metals + 50, 15 * metals + 87, 243 - 21 * metals);
            addConductor(number, 50 * metals + 200);
        } else if (name.startsWith("via")) {
            paint(number, 2, 184 - 12 * metals, 184 + 5 * metals, 184);
            addVia(number);
        }
    }

 private:
    static void paint(int number, int style, int red, int green, int blue) {
        layers::num[number].setStyle(style);
        layers::num[number].setColor(red, green, blue);
    }
    void addConductor(int number, int size) { add(number, layerTypesType::conductor, {size, size}); }
    void addVia(int number) { add(number, layerTypesType::via, {100, 120, 60, 60, 0}); }
    void add(int number, layerTypesType type, const QList<int>& lengths) {
        layers::technologyLayerAdd(number, int(type));
        // The level goes up with each conductor or via: poly, cont and metal in this order get 0,
        // 1 and 2. The lengths follow from parameter 1 on.
        layers::technologyLayerSetParameter(number, 0, level++);
        for (qsizetype i = 0; i < lengths.size(); i++)
            layers::technologyLayerSetParameter(number, int(i) + 1, lengths[i]);
    }

    int level = 0, metals = 0;
};

struct entry {
    QString name;
    int number;
    bool isDrawing;
};

// Lines of name, purpose, layer number and datatype. Layer 0 can't be set.
QList<entry> readEntries(QFile* file) {
    QList<entry> entries;
    QTextStream stream(file);
    for (QString line; stream.readLineInto(&line);) {
        line = line.trimmed().replace(u'\t', u' ');
        const QStringList fields = line.split(u' ', Qt::SkipEmptyParts);
        // The fourth field has to be there, but its value isn't used.
        if (line.startsWith(u'#') || fields.size() != 4) continue;
        // Numbers that are too high all end at the last layer. Text that isn't a number becomes 0
        // and is dropped below, like negative numbers.
        const int number = std::min(fields[2].toInt(), layers::count - 1);
        if (number > 0) entries.append({fields[0], number, fields[1] == u"drawing"});
    }
    return entries;
}

}  // namespace

void oaAPI::loadLayerMap(QString fileName) {
    QFile file(fileName);
    if (!openToRead(file))
        return errorreport::showReport(errorreport().checkFile(fileName, false), '"' + fileName + '"', severity::fatal);
    const QList<entry> entries = readEntries(&file);
    if (entries.isEmpty())
        return errorreport::showReport(QObject::tr("No layers were found: nothing has changed."), '"' + fileName + '"',
                                       severity::error);
    layers::disableAllLayer();
    layers::technologyLayerRemoveAll();
    layerLooks looks;
    QSet<int> named;
    for (const entry& e : entries) {
        layer& l = layers::num[e.number];
        // The first line names a layer, and a drawing line overrides that. After "a net 5 0", "b
        // drawing 5 0" and "c pin 5 0", layer 5 is called b.
        if (e.isDrawing || !named.contains(e.number)) l.setName(e.name);
        named.insert(e.number);
        l.enable();
        if (e.isDrawing) looks.apply(e.number, e.name.toLower());
    }
    setup::defaultTextWidth = 500;
    setup::paintEngine = 1;
    setup::gdsAutoMapDatatypes = setup::oasisAutoMapDatatypes = false;
    setup::gdsMapLayer = setup::oasisMapLayer = false;
    setup::autoDisableUnusedLayers = false;
}

void oaAPI::importLayer(QString file, razive* window) {
    if (!demand()) return;
    const QString status = answerOrFailure([&] { return plugIn->importLayer(file, layers::count); });
    if (setup::debug) std::printf("end import (%s)", qPrintable(status));
    // An empty answer leaves the status of the window as it was.
    if (!status.isEmpty()) window->showStatus(status);
}
