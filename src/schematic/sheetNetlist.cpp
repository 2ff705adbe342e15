/*
 * Writes a sheet's devices and models in a netlist format, and the texts with which other netlists
 * use the sheet as a block. forDevices walks the devices, each one's text is made from its
 * placement, and expandTemplate then fills in what concerns the sheet, which it asks of a
 * sheetTexts. updateSubcell does this for each block format: takeModels first splits the models
 * into shared and own ones, expandSubcell builds the texts, and the results go to subComponent
 * under component::lock. Ground is renamed in the sheet itself during expandSubcell and put back
 * afterwards, so the sheet can't be read elsewhere meanwhile.
 */
#include "components/component.h"
#include "components/components.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/modelTexts.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/simulatorNames.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <functional>

namespace {

// Answers what expandTemplate asks about a sheet. It holds a reference, so the sheet has to
// outlive it, and nameGround changes the sheet itself.
class sheetTexts : public netListSource {
 public:
    explicit sheetTexts(sheet& s, const QString& models = {}, const QStringList& pins = {})
        : s(s), models(models), pins(pins) {}

    bool isSheet() const override { return true; }
    QString getSheetname() const override { return s.netlist.cellWord.isEmpty() ? s.sheetName : s.netlist.cellWord; }
    QStringList getNames(names which) const override {
        if (which == nodes) return s.netlist.getNodes();
        if (which == allports && !pins.isEmpty()) return pins;
        QStringList list;
        for (const sElement* e : s.elements()) {
            if (!e->isPortOrBusport()) continue;
            const QString name = e->getParameter(QStringLiteral("name"));
            // A port is listed among all ports or in the group that fits its isGlobal. A bus port
            // "a,b" gives two names and is left out of the global ones. Names may occur twice, in
            // the order of the elements.
            if (e->isPort() && (which == allports || e->isGlobal() == (which == globalports))) list += name;
            if (e->isBusport() && which != globalports) list += name.split(u',');
        }
        return list;
    }
    int getNumber(const QString& node) const override { return s.netlist.getNode(node); }
    QString getWord(const QString& node) const override { return s.netlist.getNodeWord(node); }
    void nameGround(const QString& name) override { s.setGoundname(name); }
    QString getDevices(const QString& format, const netListChars& chars) override {
        // The exchange empties models, so a template that asks for the devices twice still gets
        // the models once.
        return s.getNetlist(format, chars) + std::exchange(models, {});
    }
    QString getModels(const QString& format, const netListChars& chars) override { return s.getModels(format, chars); }

 private:
    sheet& s;
    QString models;    // that stand behind the devices
    QStringList pins;  // in place of the drawn ports
};

// Calls what for each device that is still drawn, with its name. Simulators need one.
void forDevices(const sheet& s, const QString& format,
                const std::function<void(const netListDevice&, const componentPlacement&, const QString& name)>& what) {
    // The netlist may list placements that are no longer on the sheet, so their addresses are
    // compared before any is followed. The cast comes first so that the address is that of the
    // componentPlacement.
    QSet<const void*> drawn;
    for (const sElement* e : s.elements())
        if (e->isDevice()) drawn += static_cast<const componentPlacement*>(e);
    // Made anew for each walk, so the netlist and the models of one format ask for names in the
    // same order, from the same start.
    simulatorNames names(s.netlist);
    const bool isForSimulator = meansSpice(format) || meansQucs(format);
    for (const netListDevice& device : s.netlist.devices)
        if (drawn.contains(device.placement))
            what(device, *device.placement,
                 device.devicename.isEmpty() && !isForSimulator ? QString() : names.next(device));
}

// What the netlists of a format call node 0.
QString groundName(const QString& format) {
    const QString key = netListChars::usual().opening("groundnode"), text = setup::getNetlistFormat(format);
    const qsizetype pos = text.lastIndexOf(key), end = text.indexOf(')', pos);
    // The last mention in the format counts. With a key of 12 characters at 20 and the bracket at
    // 35, the name is the 3 characters from 32.
    return pos < 0 || end < 0 ? QString() : text.mid(pos + key.size(), end - pos - key.size()).trimmed();
}

QString filledIn(sheet& s, const QString& ofDevices, const netListChars& chars) {
    sheetTexts source(s);
    return expandTemplate(ofDevices, chars, source, true);
}

}  // namespace

QString sheet::processParameter(QString text, netListChars chars) {
    sheetTexts source(*this);
    return expandTemplate(text, chars, source);
}

QString sheet::getNetlist(QString format, netListChars chars) {
    QString lines;
    forDevices(*this, format, [&](const netListDevice& device, const auto& placement, const QString& name) {
        // The order matters: the placement writes its text first, then expandPins puts in the
        // nodes of this device, and filledIn expands what is left for the whole sheet at the end.
        // The model is passed as a function, so it is made only if apply asks for it.
        const QString text = expandPins(placement.getNetlist(format, chars, name), chars, device, netlist);
        const QString line = netListGeneration::circuits().apply(
            text, placement.comp, format, [&] { return placement.getModel(format, chars, name); });
        if (!line.isEmpty()) lines += line + "\r\n";
    });
    return filledIn(*this, lines, chars);
}

QString sheet::getModels(QString format, netListChars chars) {
    modelTexts models(format);
    forDevices(*this, format, [&](const netListDevice&, const componentPlacement& placement, const QString& name) {
        models.addOf(placement.comp, placement.getModel(format, chars, name));
        models.enter(placement.comp);
    });
    return filledIn(*this, models.texts.join("\r\n"), chars);
}

// Gives the models that a block shares with the whole netlist; the others are its own.
QStringList sheet::takeModels(const QString& format, QString* own) {
    const netListChars chars = netListChars::usual();
    modelTexts models(format), shared(format);
    forDevices(*this, format, [&](const netListDevice&, const componentPlacement& placement, const QString& name) {
        const QString model = placement.getModel(format, chars, name);
        (shared.isShared(model, placement.comp, chars) ? shared : models).addOf(placement.comp, model);
    });
    // own is written only if there are models, so the caller has to pass an empty string. The
    // shared texts stay separate entries, to be kept one by one in innerModels.
    if (!models.texts.isEmpty()) *own = filledIn(*this, models.texts.join("\r\n") + "\r\n", chars);
    for (QString& text : shared.texts) text = filledIn(*this, text, chars);
    return shared.texts;
}

// Ground is the same node inside and outside, so it has the name of the whole netlist here, but for a port that stands
// on it.
QString sheet::expandSubcell(const QString& format, const QString& text, const QString& models,
                             const QStringList& pins) {
    const QString before = nodeNames.value(0);
    const QString ground = groundPort.isEmpty() ? groundName(format) : groundPort;
    // A sheet without node 0, or a format that names no ground, is expanded with its names as they
    // are.
    const bool named = netlist.containsNode(0) && !ground.isEmpty();
    const QString nodeName = netlist.getNodeName(0);
    if (named) setGoundname(ground);
    sheetTexts source(*this, models, pins);
    const QString expanded = expandTemplate(text, netListChars::usual(), source);
    if (named) {
        setGoundname(nodeName);
        // setGoundname has made an entry in nodeNames even if there was none. Taking it out again
        // leaves node 0 without a name of its own on the sheet, as before.
        if (before.isEmpty()) nodeNames.remove(0);
    }
    return expanded;
}

// A block in Qucs, as long as the settings have no texts for that. There are no global nodes: those of what lies inside
// are pins, too, as in the symbol.
void sheet::updateForQucs(QMap<QString, QStringList>* innerModels) {
    const QString format = "qucs";
    if (setup::netlistSubFormat.contains(format) || setup::netlistSubModelFormat.contains(format)) {
        const QWriteLocker change(&component::lock);
        subComponent->sheetNetlists = subComponent->sheetModels = {};
        return;
    }
    QStringList pins;
    for (const QString& pin : sheetTexts(*this).getNames(netListSource::allports) + subComponent->getPortnames())
        pins += pin.trimmed();
    // Trimmed first, so that "b " and "b" are one pin: a, b from the sheet and "b ", vdd from the
    // component give a, b, vdd. The call and the definition both use this list, as their pins have
    // to be in the same order.
    pins.removeDuplicates();
    QString own;
    (*innerModels)[format] = takeModels(format, &own);
    const QString call =
        expandSubcell(format, "Sub:$devicename $allports($node($portname) )Type=\"$sheetname\"", {}, pins);
    const QString definition =
        expandSubcell(format, ".Def:$sheetname $allports($portname )\r\n$netlist(qucs).Def:End", own, pins);
    // The texts are complete by now, so the lock is held just while they are stored.
    const QWriteLocker change(&component::lock);
    subComponent->sheetNetlists = {{format, call}};
    subComponent->sheetModels = {{format, definition}};
}

// Of a sheet in a library, the component can have texts of its own instead.
static bool isFromSheet(const sheet& s) {
    const QReadLocker guard(&component::lock);
    const component* const c = s.subComponent;
    // False only for a sheet with properties, in an OpenAccess library, whose component has no
    // schematicView; updateSubcell then leaves the component's texts alone.
    return s.properties.isEmpty() || !components::isOpenAccess(c->library) || !c->schematicView.isEmpty();
}

void sheet::updateSubcell() {
    if (!subComponent || !isFromSheet(*this)) return;
    // Neither of these two is mentioned again, but they have to live until the end of the method,
    // as the expansions below work with netListGeneration::circuits() and fits.
    const netListGeneration whole;
    const circuitNames::inDefinition names(netListGeneration::circuits());
    QMap<QString, QString> calls, definitions;
    QMap<QString, QStringList> models;
    QList<const component*> sheets;
    // Where the user's formats put blocks into each other, each text may be twice as long as the one before.
    const auto inBounds = [](const QString& text) {
        // A quarter of the length is measured, so 4000 characters count as 1000. A text that is
        // still too long becomes empty rather than being cut.
        return netListGeneration::fits(text.size() / 4) ? text : QString();
    };
    for (const QString& format : setup::netlistSubFormat.keys())
        calls[format] = inBounds(expandSubcell(format, setup::getNetlistSubFormat(format), {}));
    for (const QString& format : setup::netlistSubModelFormat.keys()) {
        const QString text = setup::getNetlistSubModelFormat(format);
        const bool isNested = text.contains(netListChars::usual().opening("model"));  // it brings the models itself
        QString own;
        models[format] = takeModels(format, &own);
        // takeModels runs for nested formats as well, since the shared models are needed either
        // way; own is dropped there, or those models would come twice.
        const QString definition = expandSubcell(format, text, isNested ? QString() : own);
        definitions[format] = isNested ? inBounds(definition) : definition;
    }
    // Adds its shared models to the same map, so it has to come before innerModels is set.
    updateForQucs(&models);
    forDevices(*this, {}, [&](const netListDevice&, const componentPlacement& placement, const QString&) {
        const component* c = placement.comp;
        // Released after each device. A read lock still held at the write lock below would block
        // this thread for good, since QReadWriteLock can't turn one into the other.
        const QReadLocker guard(&component::lock);
        const bool isBlock = c->library == components::internalLibrary || !c->schematicView.isEmpty();
        if (isBlock && !sheets.contains(c)) sheets += c;
    });
    // One lock for all four, so that a reader never sees new calls beside old definitions or inner
    // models.
    QWriteLocker change(&component::lock);
    subComponent->takeSheetTexts(calls, definitions);
    subComponent->innerModels = models;
    subComponent->innerSheets = sheets;
}
