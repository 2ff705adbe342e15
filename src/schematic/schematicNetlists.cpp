#include "components/component.h"
#include "netlist/netListTemplate.h"
#include "netlist/spiceDialects.h"
#include "netlist/wordsApart.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QSet>

#include <cstdio>

// A sheet and those that it places as blocks, at any depth. The innermost ones come first.
static void gather(const sheetList* first, sheet* s, QSet<const sheet*>* entered, QList<sheet*>* found) {
    if (entered->contains(s)) return;
    entered->insert(s);
    QSet<const component*> placed;
    for (const sElement* e : s->elements())
        if (e->isDevice()) placed += static_cast<const componentPlacement*>(e)->comp;
    for (const sheetList* node = first; node; node = node->nextSheet)
        if (sheet* block = node->thisSheet.get(); block->subComponent && placed.contains(block->subComponent))
            gather(first, block, entered, found);
    found->append(s);
}

static QList<sheet*> sheetsOfNetlist(const schematicDesign& design, sheet* top) {
    QSet<const sheet*> entered;
    QList<sheet*> found;
    gather(design.firstSheet, top, &entered, &found);
    return found;
}

// The nets at the ports, and whether they are global ones.
static QMap<QString, bool> portsOf(const auto& drawing) {
    QMap<QString, bool> ports;
    for (const sElement* e : drawing.elements())
        if (e->isPortOrBusport())
            for (const QString& name : e->getParameter("name").split(u','))
                if (e->isPort() || !name.isEmpty()) ports[name.trimmed()] = e->isGlobal();
    return ports;
}

// A symbol has the global pins of what lies inside, too.
static QStringList onlyIn(const QMap<QString, bool>& ports, const QMap<QString, bool>& others) {
    QStringList names;
    for (const auto& [name, isGlobal] : ports.asKeyValueRange())
        if (!isGlobal && !others.contains(name)) names += name.isEmpty() ? "-" : name;
    return names;
}

netlistGaps schematicDesign::gapsOfNetlist(sheet* top, const QString& format) const {
    netlistGaps gaps;
    const bool isForSimulator = format == u"spice" || format == u"qucs";
    for (const sheet* s : sheetsOfNetlist(*this, top)) {
        for (const sElement* e : s->elements()) {
            const auto* device = e->isDevice() ? static_cast<const componentPlacement*>(e) : nullptr;
            if (!device || !device->comp) continue;
            if (device->isMissing())
                gaps.devices +=
                    e->getParameter("devicename") + " (" + e->getParameter("lib") + '/' + e->getParameter("name") + ')';
            else if (isForSimulator && device->comp->hasNetlist() && !device->comp->hasNetlist(format))
                gaps.others += device->devicename;
        }
        const auto picture = s != top && s->subComponent ? s->subComponent->getSymbol() : nullptr;
        if (!picture) continue;
        QMap<QString, bool> ports = portsOf(*s), pins = portsOf(*picture);
        // A call reaches neither a port without a name nor a global one.
        ports.removeIf([](const auto& port) { return port.key().isEmpty() || port.value(); });
        if (const QStringList names = onlyIn(ports, pins) + onlyIn(pins, ports); !names.isEmpty())
            gaps.blocks += s->sheetName + " (" + names.join(", ") + ')';
    }
    return gaps;
}

void schematicDesign::updateBlocks(sheet* top, const QString& format) {
    const QList<sheet*> sheets = sheetsOfNetlist(*this, top);
    QList<netList*> netlists;
    for (sheet* s : sheets) netlists += &s->netlist;
    setWordsApart(netlists, format.contains("spice", Qt::CaseInsensitive));
    for (sheet* s : sheets) s->updateSubcell();
}

QString schematicDesign::generateNetList(QString format, QString file) {
    if (setup::debug) std::printf("generaten netlist for \"%s\"\n", qPrintable(format));
    const netListGeneration whole;
    updateBlocks(currentSheet, format);
    QString text = currentSheet->processParameter(setup::getNetlistFormat(format), netListChars::usual());
    if (format.contains("spice", Qt::CaseInsensitive)) text = forAnySpice(text);
    fillIn(text, "$filename", file);
    return text;
}
