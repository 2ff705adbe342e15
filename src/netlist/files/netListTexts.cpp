/*
 * Fills in the user's template for a format with the texts of a netlist. getNetlist expands the
 * template with a netListTexts as its source; commands in it call back into genNetlist for the
 * device lines and genModels for the models, and both expand their own results the same way.
 * genModels takes in genDefinitions, which writes the called circuits with genNetlist once more.
 * These steps share the tables of one netListGeneration, so pin orders are put in after the
 * expansion. Ground may be renamed on the way, and keptNodes puts the nodes back at the end.
 */
#include "components/component.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/deviceLines.h"
#include "netlist/files/modelTexts.h"
#include "netlist/files/netListTemplate.h"
#include "netlist/files/simulatorNames.h"
#include "netlist/files/spiceDialects.h"
#include "netlist/files/spiceElements.h"
#include "netlist/files/wordsApart.h"
#include "netlist/pinNames.h"
#include "setup/oneLine.h"
#include "setup/setup.h"

#include <QScopedValueRollback>
#include <QSet>

#include <cstdio>
#include <cstdlib>
#include <vector>

namespace {

// Whether the netlist has a node that its file calls ground. Calls know ports by their names.
bool renameGround(netList* netlist, const QString& name, bool keepPorts) {
    bool found = false;
    for (qsizetype i = 0; i < netlist->nodes.size(); i++) {
        // With keepPorts only inner nodes take the new name; without it, ports that are called
        // ground take it as well.
        if (!simulatorNames::isGround(netlist->nodes[i].name) || (keepPorts && netlist->isPort(netlist->nodes[i])))
            continue;
        netlist->nodes.rename(i, name);
        found = true;
    }
    return found;
}

class netListTexts : public netListSource {
 public:
    explicit netListTexts(netList& netlist) : netlist(netlist) {}

    // External nodes are in every list but globalports, global ones in every list but ports, so
    // allports has both kinds. Names come in the order of the nodes.
    QStringList getNames(names which) const override {
        QStringList list;
        for (const netListNode& node : netlist.nodes)
            if (which == nodes || (node.kind == netListNode::external && which != globalports) ||
                (node.kind == netListNode::global && which != ports))
                list += node.name;
        return list;
    }
    int getNumber(const QString& node) const override { return netlist.getNode(node); }
    QString getWord(const QString& node) const override { return netlist.getNodeWord(node); }
    // Node 0 of a schematic is ground, though a port may lie there. A file says by name which of its nodes is; its node
    // 0 may be a port like any other.
    void nameGround(const QString& name) override {
        const bool isLoaded = netlist.origin == netList::loaded;
        const bool named = isLoaded && renameGround(&netlist, name, false);
        // Definitions have ground nodes of their own, which need the same name as the one out
        // here, or they would be different nets. Whether one is found in there doesn't count for
        // `named`.
        if (isLoaded && netlist.callable)
            for (const netList::definition& called : *netlist.callable) renameGround(called.netlist, name, true);
        // If no node was renamed, the name is added for node 0. Other than in a schematic, this is
        // left out when node 0 is external, since it belongs to a port then.
        if (!named && (netlist.origin == netList::schematic || !netlist.isExternalNode(0))) netlist.addNode(name, 0);
    }
    QString getDevices(const QString& format, const netListChars& chars) override {
        return netlist.genNetlist(format, chars);
    }
    QString getModels(const QString& format, const netListChars& chars) override {
        return netlist.genModels(format, chars);
    }

 private:
    netList& netlist;
};

// Stands for a "$" that is the user's own, such as that of a variable in a control section, until the text is done.
constexpr QChar ownSign(0xfffe);
// expandTemplate runs over these texts later and would take a "$" in them for the start of a
// command. getNetlist turns the sign back as its last step.
QStringList withoutCommands(QStringList texts) { return texts.replaceInStrings(QStringLiteral("$"), QString(ownSign)); }

// What a file says beside its devices: their models, or what to simulate. In Qucs, devices have their models in them.
QStringList statements(const netList& netlist, const QString& format) {
    // Statements in the language of the format go through as they are. Below, only Qucs to SPICE
    // has a translation; other statements are reported as missed, by their first word.
    if (netlist.isQucs ? meansQucs(format) : meansSpice(format)) return withoutCommands(netlist.models);
    QStringList texts;
    qucsInSpice inSpice(netlist);
    if (netlist.isQucs && meansSpice(format))
        for (const netListDevice& device : netlist.devices)
            if (!calledBy(device, netlist)) texts += inSpice.textsOf(asRead(device)).model;
    // Devices that need no model have left empty texts, which would become blank lines.
    texts.removeAll(QString());
    for (const QString& line : netlist.models) {
        const QString head = line.section(u' ', 0, 0).section(u'\r', 0, 0);
        // The line is taken apart as if it were a device: ".DC:DC1 Temp=27" gives the name "DC1"
        // and the cell name ".DC Temp=27".
        const netListDevice statement{.devicename = head.section(u':', 1),
                                      .cellname = head.section(u':', 0, 0) + ' ' + line.section(u' ', 1)};
        const QString text = netlist.isQucs && meansSpice(format) ? inSpice.textsOf(statement).netlist : QString();
        if (text.isEmpty())
            netListGeneration::miss(head);
        else
            texts += text;
    }
    return texts;
}

// What a SPICE file says around a definition counts in there as well, but for models of the same name.
QStringList modelsAround(const netList& netlist) {
    QSet<QString> names;
    // Asking also enters the name, so the same .model is new once and known from then on. Names
    // are compared in lower case: ".MODEL  Nch nmos" and ".model nch pmos" are both "nch". Other
    // statements count as new each time.
    const auto isNew = [&names](const QString& statement) {
        if (!statement.startsWith(u".model", Qt::CaseInsensitive)) return true;
        const QString name = statement.simplified().section(' ', 1, 1).toLower();
        const bool isKnown = names.contains(name);
        names.insert(name);
        return !isKnown;
    };
    // Called for its effect alone: the models of this netlist take their names first, so one from
    // further out with such a name is dropped.
    for (const QString& model : netlist.models) isNew(model);
    QStringList models;
    const auto add = [&](QStringList around) {
        around.removeIf([&](const QString& model) { return !isNew(model); });
        // The search goes from the inside out and each step is put in front. So the text reads
        // from the outermost to the innermost, while among models of one name the innermost stays.
        models = around + models;
    };
    // Definitions that name each other as their outer one would keep the loop going for ever, so
    // one that was met before ends it.
    QSet<const netList*> known{&netlist};
    for (const netList* inner = &netlist; netlist.callable;) {
        const auto outer = netlist.callable->constFind(inner->outer);
        if (outer == netlist.callable->constEnd() || known.contains(outer->netlist)) break;
        inner = outer->netlist;
        known.insert(inner);
        add(spiceDeclarations(inner->models));
    }
    // Searched last, so these stand first in the text and give way to a definition's model of the
    // same name.
    add(netlist.modelsOfFile);
    return withoutCommands(models);
}

// A sub-circuit, and those that are written inside of its definition, by their places in a list.
struct placedDefinition {
    netList::definition called;
    std::vector<int> inner = {};
};

// A netlist, what it calls, and what that calls. SPICE gets all that a deck defines, since texts in there may call it,
// too. What stands inside of another definition stays in there.
std::vector<placedDefinition> allCalled(netList* top, bool forSpice) {
    // The top is place 0, and its inner list is what gets written at the outermost level.
    std::vector<placedDefinition> all{{{.netlist = top}}};
    QHash<const netList*, int> places{{top, 0}};
    const auto place = [&](const netList::definition& called) {
        if (places.contains(called.netlist)) return;
        // For Qucs this stays null and everything is placed in the top, so the definitions come
        // out flat. places.value() gives 0, the top, for null and for an outer one that has no
        // place.
        const netList* outer = forSpice ? top->callable->value(called.netlist->outer).netlist : nullptr;
        // The size before push_back is the place that the new entry will get, so this and the next
        // line have to come before it.
        all[places.value(outer)].inner.push_back(int(all.size()));
        places.insert(called.netlist, int(all.size()));
        all.push_back({called});
    };
    if (forSpice)
        for (const QString& name : std::as_const(top->definitions))
            if (const auto known = top->callable->constFind(name); known != top->callable->constEnd()) place(*known);
    // The list grows while it is worked off, so what a called netlist calls is found in turn; an
    // iterator wouldn't survive that growth. place() passes over those that it knows, which lets
    // the loop end for circuits that call each other.
    for (std::size_t i = 0; i < all.size(); i++) {
        netList& own = *all[i].called.netlist;
        // A called netlist is asked with the table of the top, so that the same names lead to the
        // same definitions, and gets its own table back after its round.
        const QScopedValueRollback calls(own.callable, top->callable);
        for (const netListDevice& device : std::as_const(own.devices))
            if (const netList::definition* called = calledBy(device, own)) place(*called);
    }
    return all;
}

// A text has its own name for ground.
class keptNodes {
 public:
    // nameGround changes the nodes of this netlist and of the ones that it may call, so copies of
    // both are taken. The netlist may be in its own table and is kept only once then.
    explicit keptNodes(netList& netlist) {
        keep(netlist);
        if (netlist.callable)
            for (const netList::definition& called : *netlist.callable)
                if (called.netlist != &netlist) keep(*called.netlist);
    }
    ~keptNodes() {
        // These are plain pointers, so the netlists have to outlive this object.
        for (auto& [netlist, nodes] : kept) netlist->nodes = std::move(nodes);
    }
    Q_DISABLE_COPY_MOVE(keptNodes)

 private:
    void keep(netList& netlist) { kept.emplace_back(&netlist, netlist.nodes); }

    std::vector<std::pair<netList*, netListNodes>> kept;
};

}  // namespace

QString netList::processNetlistParameter(QString text, netListChars chars) {
    netListTexts source(*this);
    return expandTemplate(text, chars, source);
}

QString netList::genNetlist(QString format, netListChars chars) {
    QString lines;
    // Names are given in turn, so next() is called for every device, also for one that ends up
    // without a line.
    simulatorNames names(*this);
    deviceLines writer(*this, names);
    const bool isForSimulator = origin != schematic && (meansSpice(format) || meansQucs(format));
    for (const netListDevice& device : std::as_const(devices)) {
        const QString name = names.next(device);
        const bool isDefined = calledBy(device, *this), isRead = device.isOrdered && !isDefined;
        const netListDevice own = isRead ? asRead(device) : device;
        // An element has its values in its line, where no component finds them.
        const bool hasTexts =
            isOfComponent(device, *this) && !isDefined && !(isRead && (isQucs || isSpiceElement(own)));
        QString line;
        if (hasTexts) {
            const component* const c = device.libcomponent;
            line = expandPins(c->getNetlist(format, chars, device.completeParameters(), name), chars, device, *this,
                              &names);
            line = netListGeneration::circuits().apply(
                line, c, format, [&] { return c->getModel(format, chars, device.completeParameters(), name); });
        }
        // A component has its own order.
        if (line.startsWith(u'X') || line.startsWith(u"Sub:")) netListGeneration::pinOrder().addUnknown();
        // The writer steps in where no component had a text, and for a device as read also where
        // its component gave nothing. Otherwise the component has had its say, and for a simulator
        // the device is missed if that has no netlist in this format. The second branch can rely
        // on a component: without hasTexts the line is empty and goes to the writer.
        if (line.isEmpty() && (!hasTexts || isRead))
            line = writer.text(format, own, name);
        else if (isForSimulator && !device.libcomponent->hasNetlist(format))
            netListGeneration::miss(name);
        if (!line.isEmpty()) lines += line + "\r\n";
    }
    // Commands in the lines are filled in from this netlist, not from that of a caller. This
    // matters for a definition, whose node names are its own.
    netListTexts source(*this);
    return expandTemplate(lines, chars, source, true);
}

// Sub-circuits that are called from here, and those that they call.
QString netList::genDefinitions(const QString& format, const netListChars& chars, modelTexts* shared) {
    const bool spice = meansSpice(format);
    if (!callable || !(spice || meansQucs(format))) return {};
    // Place 0, the top, only adds its globals to the list below; it gets no frame here.
    const std::vector<placedDefinition> all = allCalled(this, spice);
    QStringList globals;
    for (const placedDefinition& d : all) {
        const netList& own = *d.called.netlist;
        for (const netListNode& node : own.nodes)
            if (spice && node.kind == netListNode::global && !(own.isPort(node) && simulatorNames::isGround(node.name)))
                globals += own.getNodeWord(node.name);
    }
    globals.removeDuplicates();
    QString text = globals.isEmpty() ? QString() : ".global " + globals.join(' ') + "\r\n";

    // A stack of places, and since 0 is never on it, the sign is free to mark an end. If the top
    // has 1 and 3 inside, and 1 has 2, the stack starts as 3, 1. Writing the head of 1 leaves 3,
    // -1, 2, so the order is: open 1, open 2, end 2, end 1, then 3.
    std::vector<int> next(all[0].inner.rbegin(), all[0].inner.rend());  // the last one first; below 0 to end it
    while (!next.empty()) {
        const int place = next.back();
        next.pop_back();
        const auto& [called, inner] = all[std::abs(place)];
        netList& own = *called.netlist;
        const QString name = own.getCellWord();
        if (place < 0) {
            text += (spice ? ".ends " + name : QString(".Def:End")) + "\r\n";
            continue;
        }
        QStringList head{name};
        // Globals follow the ports as further nodes, and a call has to give its nodes in this same
        // order.
        for (const QString& port : called.ports + called.globals) head += own.getNodeWord(port);
        if (!called.parameters.isEmpty()) head += declared(called.parameters, own.isQucs, !spice);
        text += (spice ? ".subckt " : ".Def:") + oneLine(head.join(' ')) + "\r\n";
        // genNetlist and addModels tell calls from parts by this table, so they need that of the
        // top while the definition is written.
        const QScopedValueRollback calls(own.callable, callable);
        const circuitNames::inDefinition names(netListGeneration::circuits());
        modelTexts models(format);
        for (const QString& model : statements(own, format)) models.add(model);
        own.addModels(chars, &models, shared);
        for (const QString& model : std::as_const(models.texts)) text += model + "\r\n";
        text += own.genNetlist(format, chars);
        next.push_back(-place);
        next.insert(next.end(), inner.rbegin(), inner.rend());
    }
    return text;
}

// The models that only one device needs, under the name that it has in the text, and those that others share.
void netList::addModels(const netListChars& chars, modelTexts* own, modelTexts* shared) const {
    simulatorNames names(*this);
    for (const netListDevice& device : devices) {
        // Asked before any device is skipped, or the names would fall out of step with those in
        // genNetlist.
        const QString name = names.next(device);
        const component* c = device.libcomponent;
        // Models of a Qucs netlist come from statements() instead, and a called circuit is written
        // by genDefinitions.
        if (!c || isQucs || device.isIncluded || calledBy(device, *this)) continue;
        const QString model = c->getModel(own->format, chars, device.completeParameters(), name);
        (shared->isShared(model, c, chars) ? shared : own)->addOf(c, model);
        shared->enter(c);
    }
}

QString netList::genModels(QString format, netListChars chars) {
    modelTexts texts(format);
    if (meansSpice(format))
        for (const QString& line : modelsAround(*this)) texts.add(line);
    for (const QString& line : statements(*this, format)) texts.add(line);
    // Outside of definitions, own and shared models go to the same list.
    addModels(chars, &texts, &texts);
    // genDefinitions runs before its text is added, and puts shared models into `texts` meanwhile.
    // So they are there ahead of the definitions that need them.
    texts.add(genDefinitions(format, chars, &texts));
    netListTexts source(*this);
    return expandTemplate(texts.texts.join("\r\n"), chars, source, true);
}

QStringList netList::definedNames(const QString& format) {
    QStringList names;
    if (portCount) names += getCellWord();
    if (callable)
        for (const placedDefinition& d : allCalled(this, meansSpice(format)))
            if (d.called.netlist != this) names += d.called.netlist->getCellWord();
    return names;
}

QString netList::getNetlist(QString format, QString file, QString sheetname) {
    const QString pattern = setup::getNetlistFormat(format);
    // A definition of a SPICE file goes out as one, where the template has a place for it and doesn't list the ports.
    const bool isDefinition = portCount && !isQucs && callable && meansSpice(format);
    // "ports(" also finds $allports( and $globalports(.
    if (isDefinition && pattern.contains("$model(") && !pattern.contains("ports(")) {
        // A netlist without devices that has the cell as its one definition, so that
        // genDefinitions writes it as a .subckt. No ports are set, which keeps the nested call
        // from coming back to this branch.
        netList around{
            .filename = filename, .models = modelsAround(*this), .definitions = {cellname}, .callable = callable};
        return around.getNetlist(format, file, sheetname.isEmpty() ? cellname : sheetname);
    }
    if (setup::debug) std::printf("generaten netlist for \"%s\"\n", qPrintable(format));
    const netListGeneration whole;
    // Taken before words are set apart and ground is named, so that the netlist has its own names
    // again once the text is made.
    const keptNodes before(*this);
    if (origin == extracted || isQucs) {
        QList<netList*> netlists;
        // Prepending turns the order round: this netlist, the first of the list, comes last, after
        // those that it calls.
        for (const placedDefinition& d : allCalled(this, false)) netlists.prepend(d.called.netlist);
        setWordsApart(netlists, meansSpice(format));
    }
    QString text = processNetlistParameter(pattern, netListChars::usual());
    // withPi gets what withEquations has made, not the text before it.
    if (meansSpice(format))
        text = origin == schematic ? forAnySpice(text) : isQucs ? withPi(withEquations(text)) : text;
    // The orders are collected while the device lines are written, so they are complete only after
    // the expansion.
    text = withPinOrder(text, netListGeneration::pinOrder().get());
    // Put in after the expansion, so a file name with "$nodes(" in it isn't taken for a command.
    fillIn(text, "$filename", file.isEmpty() ? filename : file);
    fillIn(text, "$sheetname", sheetname.isEmpty() ? cellname : sheetname);
    // Nothing looks for commands after this, so the user's own signs can come back.
    return text.replace(ownSign, u'$');
}
