#include "netlist/comparison/componentPins.h"

#include "components/component.h"
#include "extraction/extractionMethodCore.h"
#include "netlist/files/netListChars.h"

#include <QRegularExpression>

// An extraction can't tell the ends of some devices apart, and for SPICE it is no matter how a resistor, a capacitor or
// an inductor lies.
componentPins::componentPins(const component& c) {
    static const QRegularExpression passive(R"(^[RCL]\S*\s+\$node\(([^()]*)\)\s+\$node\(([^()]*)\)(?![\s\S]*\$node))");
    static const QStringList marked{"polcap", "C_polar", "ind2"};  // at one end
    QReadLocker guard(&component::lock);
    const QString name = c.name, method = c.extractionMethod, device = c.prefix + '1';
    if (!method.isEmpty())
        found = extractionMethodCore::readLines(c.extractionParameter)["ports"].split(',', Qt::SkipEmptyParts);
    guard.unlock();
    isTransistor = method == "MOS-default";
    if ((isTransistor || method == "R-thinFilm") && found.size() > 1) {
        ends = found.mid(0, 2);
        return;
    }
    const QString text = c.getNetlist("spice", netListChars::usual(), c.getParameters(), device);
    isTransistor |= (c.spiceLetters() + text).startsWith(u'M');
    if (!marked.contains(name)) ends = passive.match(text).capturedTexts().mid(1);
}
