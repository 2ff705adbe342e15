/*
 * Fills the extraction page and offers texts to start from. showExtraction() shows what a
 * component has; choosing another method calls extractionChanged(), which takes the method's
 * template from the table and lets textFor() put in the component's own pin and parameter names.
 * Only the fields count in the end: edited() reads them, not the table.
 */
#include "components/component.h"
#include "components/editComponent_.h"

#include <QScopedValueRollback>

#include <algorithm>

namespace {

// A macro, because only adjacent literals join into one; "BJT-lateral" appends a line of its own,
// with a line break first.
#define BIPOLAR                                                                                           \
    "#used layer\nlayerBurried=n-buried\nlayerContact=contact\nlayerDeep=n-deep\nlayerWell=p-diffusion\n" \
    "layerDiffusion=n-diffusion\n# ports as used by this component\nports=C,B,E"

// What the extraction tool reads for a method, with values to start from.
constexpr struct {
    // The name is also what a component stores as its method; after a change here, stored ones
    // would appear as unknown methods.
    const char *name, *parameter, *deviceParameter;
} methods[] = {
    {"- please choose -", "", ""},
    {"C-parallelPlate",
     "# electrode layers\nlayerA=1\nlayerB=2\n# ports as used by this component\nports=plus,minus\n"
     "# area cap and edge cap in F/m2 and F/m\nareaCap=7\nedgeCap=0.5\n"
     "#uncomment if a different contact layer should be used:\n#layerContactA=0\n# layerContactB=0\n#layerPlaceA=0\n"
     "# layerPlaceB=0",
     "# $capSci and $capEng will be set\nvalue=$capEng\ntc=0"},
    {"C-nodeToGround",
     "# port as used by this component\nports=cnode\n# area cap and edge cap in F/m2 and F/m for each layer\n"
     "areaCap[metal1]=100u\nedgeCap[metal1]=1f\nareaCap[metal2]=60u\nedgeCap[metal2]=0.4f",
     "# $capSci and $capEng will be set\ncap=$capEng"},
    {"R-thinFilm",
     "#used layer\nlayerContact=contact\nlayerResistance=p(-)-diffusion\n#square resistance in Ohm/square\nrsquare=40\n"
     "#resolution of r calculation range: 0..100\nresolution=30\n# ports as used by this component\nports=A,B\n",
     "# $resSci and $resEng will be set\nvalue=$resEng\n"},
    {"MOS-default",
     "# transitor layers\nlayerPoly=poly\nlayerActive=active\nlayerContact=contact\n# optional layers\n"
     "#layerRequiredWell=_well\n#layerOutsideWell=_well\n# ports as used by this component\nports=source,drain,gate\n",
     "# $lengthSci and $lengthEng will be channel length\nl=$lengthEng\n"
     "# $widthSci and $widthEng will be channel width\nw=$widthEng\n"},
    {"BJT-lateral", BIPOLAR "\n# maximal emitter-collector distance in m\nmaximalEmitterDistance=10000n", ""},
    {"BJT-vertical", BIPOLAR, ""},
};

// The one that a word of such a text means: "s" is a source.
QString nameFor(const QString& word, const QStringList& names) {
    const auto fits = [&](const QString& name) {
        // An empty name would fit every word. The first fit wins: "source" with "D", "G", "S"
        // gives "S".
        return !name.isEmpty() && word.startsWith(name, Qt::CaseInsensitive);
    };
    const auto found = std::ranges::find_if(names, fits);
    return found == names.end() ? QString() : *found;
}

// The text for a component, whose pins and values may have other names.
QString textFor(const component& c, const char* text) {
    const QStringList pins = c.getPortnames();
    QStringList values, lines = QString(text).split('\n');
    for (const componentParameter& p : c.getParameters()) values += p.name;
    for (QString& line : lines) {
        // Splits at the first '=' only; a line without one has an empty value and stays as it is.
        const QString key = line.section('=', 0, 0), value = line.section('=', 1);
        if (key == "ports") {
            QStringList own = value.split(',');
            // "source,drain,gate" with pins "D", "G", "S" becomes "S,D,G": the order is the
            // method's, not the component's.
            for (QString& port : own) port = nameFor(port, pins);
            if (own.contains(QString()) && own.size() == 2 && pins.size() == 2) own = pins;  // "1" and "2"
            // One port without a pin leaves the whole line as the template has it.
            if (!own.contains(QString())) line = key + '=' + own.join(',');
        } else if (value.startsWith('$') && !values.contains(key)) {
            // "value=$resEng" becomes "r=$resEng" for a component that has "r" but no "value".
            const QString own = nameFor(value.mid(1), values);
            if (!own.isEmpty()) line = own + '=' + value;
        }
    }
    return lines.join('\n');
}

}  // namespace

// A component without a method isn't extracted.
void editComponent_::showExtraction(const component& c) {
    // Filling the list changes its index, and extractionChanged() would then replace the stored
    // texts by templates.
    const QScopedValueRollback guard(filling, true);
    extractionMethod->clear();
    for (const auto& method : methods) extractionMethod->addItem(method.name, method.name);
    // Only the text is translated; the data keeps the name from the table.
    extractionMethod->setItemText(0, tr("- please choose -"));
    const auto find = [&] { return extractionMethod->findData(c.extractionMethod); };
    // A method that the table lacks gets its own entry, or the next Ok would replace it. The
    // insertion moves the others, so find() searches anew.
    if (!c.extractionMethod.isEmpty() && find() < 0)
        extractionMethod->insertItem(0, c.extractionMethod, c.extractionMethod);
    extractionMethod->setCurrentIndex(std::max(find(), 0));
    extractionParameter->setPlainText(c.extractionParameter);
    extractionDeviceParameter->setPlainText(c.extractionDeviceParameter);
    extractionDo->setChecked(c.extractionMethod.isEmpty());
    // Called directly, as toggled isn't sent when the tick stays as it was.
    extractionEnabled();
}

void editComponent_::extractionChanged() {
    if (filling) return;
    const component c = edited();
    // A choice replaces whatever stood in both fields; a method outside the table leaves them
    // alone.
    for (const auto& method : methods)
        if (extractionMethod->currentData() == QLatin1StringView(method.name)) {
            extractionParameter->setPlainText(textFor(c, method.parameter));
            extractionDeviceParameter->setPlainText(textFor(c, method.deviceParameter));
        }
}

void editComponent_::extractionEnabled() {
    for (QWidget* field : {static_cast<QWidget*>(extractionMethod), static_cast<QWidget*>(extractionParameter),
                           static_cast<QWidget*>(extractionDeviceParameter)})
        field->setEnabled(!extractionDo->isChecked());
}
