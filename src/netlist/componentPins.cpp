#include "netlist/componentPins.h"

#include "components/component.h"
#include "extraction/extractionMethodCore.h"
#include "netlist/netListChars.h"

#include <QRegularExpression>

// An extraction can't tell the ends of some devices apart, and for SPICE it is no matter how a resistor, a capacitor or
// an inductor lies.
componentPins::componentPins(const component& c) {
    static const QRegularExpression passive(R"(^[RCL]\S*\s+\$node\(([^()]*)\)\s+\$node\(([^()]*)\)(?![\s\S]*\$node))");
    static const QStringList marked{"polcap", "C_polar", "ind2"};  // at one end
    const QString text = c.getNetlist("spice", netListChars::usual(), {}, {});
    const QString letters = c.spiceLetters() + text;
    const QReadLocker guard(&component::lock);
    if (!c.extractionMethod.isEmpty())
        found = extractionMethodCore::readLines(c.extractionParameter)["ports"].split(',', Qt::SkipEmptyParts);
    const bool isGate = c.extractionMethod == "MOS-default";
    isTransistor = isGate || letters.startsWith(u'M');
    if ((isGate || c.extractionMethod == "R-thinFilm") && found.size() > 1)
        ends = found.mid(0, 2);
    else if (!marked.contains(c.name))
        ends = passive.match(text).capturedTexts().mid(1);
}
