/*
 * Reads a layer definition file into the global table layers::num. kload() first disables the
 * layers there and then gives the lines one by one to a definitionReader, which remembers the
 * section it is in. A layer's lines enable its entry and change it. Units apply to lengths read
 * after them, so the parameters have to stand before the layers.
 */
#include "formats/mask/inductEx.h"

#include "database/element.h"
#include "formats/graphics/dxf.h"
#include "layers/layers.h"
#include "setup/openToRead.h"

#include <QFile>
#include <QTextStream>

QString inductEx::getValue(QString line) {
    const qsizetype sign = line.indexOf('=');
    // Trimming also takes away the '\r' that splitting at '\n' can leave at the end of a line.
    return sign < 0 ? QString() : line.mid(sign + 1).trimmed();
}

namespace {

class definitionReader {
 public:
    explicit definitionReader(double databaseunits) : databaseunits(databaseunits) {}

    void read(const QString& line) {
        if (line.startsWith('*')) return;
        if (line.startsWith('$')) return header(line);
        if (inParameters) return parameter(line);
        if (inLayer) layerLine(line);
    }

 private:
    void header(const QString& line) {
        // Forgets the last layer, so that lines before the next "Number" don't change it.
        number = -1;
        if (line.startsWith("$Layer")) {
            inLayer = true;
        } else if (line.startsWith("$Parameters")) {
            inParameters = true;
        } else {
            // A "$" line of another kind closes the open section.
            inLayer = inParameters = false;
        }
    }

    void parameter(const QString& line) {
        if (line.startsWith("Units")) unit = inductEx::getValue(line).toDouble();
        // Also true for NaN. Text that is no number gives 0 and so leads to 1 as well.
        if (!(unit > 0)) unit = 1;
    }

    void layerLine(const QString& line) {
        const QString value = inductEx::getValue(line);
        // The number must come first in its section: until then it is -1 and the other lines are
        // passed over.
        if (line.startsWith("Number")) number = value.toInt();
        if (!layers::contains(number)) return;
        layer& l = layers::num[number];
        l.enable();
        if (line.startsWith("Name")) {
            l.setName(value);
        } else if (line.startsWith("Bias")) {
            l.level3d = length(value);
        } else if (line.startsWith("Thickness")) {
            l.thickness3d = length(value);
        } else if (line.startsWith("Colour ")) {
            const QColor color = dxf::getColor(value.toInt());
            l.setColor(color.red(), color.green(), color.blue());
        }
    }

    // With units of 1e-6 and database units of 1e-9, a thickness of 0.2 becomes 200.
    int length(const QString& value) const { return element::runden(value.toDouble() / databaseunits * unit); }

    double databaseunits;
    double unit = 1;  // of the file's lengths, in metres
    bool inParameters = false, inLayer = false;
    int number = -1;  // of the layer that the lines describe
};

}  // namespace

void inductEx::kload(QString fileName, double databaseunits) {
    QFile file(fileName);
    if (!openToRead(file)) return;
    QTextStream stream(&file);
    const QString text = stream.readAll();
    for (layer& l : layers::num) l.disable();
    // length() divides by this value, so zero or less is replaced.
    definitionReader reader(databaseunits > 0 ? databaseunits : 1e-9);
    for (const QString& line : text.split('\n', Qt::SkipEmptyParts)) reader.read(line);
}
