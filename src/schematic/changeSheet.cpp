#include "schematic/changeSheet.h"

#include "app/windowWorker.h"
#include "design/command.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QHash>
#include <QScopeGuard>

#include <algorithm>
#include <new>
#include <vector>

// What the user does isn't lost to a work that is soon over, and may need this thread for that.
static bool takeSheets(schematicDisplay& d) {
    if (d.ofThread() != schematicDesign::hold::none) return false;
    const QDeadlineTimer limit(500);
    bool taken = false;
    windowWorker::serveWhile([&] {
        QCoreApplication::sendPostedEvents(qApp, QEvent::MetaCall);  // and be next, before a script comes back
        taken = d.mutexChangeLock([] { return true; });
        return !taken && !limit.hasExpired();
    });
    if (!taken)
        emit d.message(QCoreApplication::translate("drawingField", "Error: Operation in progress. Please wait!"));
    return taken;
}

bool haveSheets(schematicDisplay& d, const std::function<void()>& work, bool paints) {
    if (!takeSheets(d)) return false;
    bool done = false;
    {
        const auto leave = qScopeGuard([&d] { d.mutexChangeUnlock(); });
        done = memorySuffices(work);
    }
    if (paints) d.paint();
    return done;
}

// The devices of two pins that have both on one net, by their identities.
static QHash<quint64, QString> shortedOn(const sheet& s) {
    QHash<quint64, QString> names;
    for (const netListDevice& device : s.netlist.devices)
        if (device.connections.size() == 2 && device.connections[0].node == device.connections[1].node)
            names[device.identity] = device.devicename;
    return names;
}

// Oldest first: new ones come last. Turns replace them all by copies.
static std::vector<const sElement*> labelsAndPorts(const sheet& s) {
    std::vector<const sElement*> found;
    for (const sElement* e : s.elements())
        if (e->isWireLabel() || e->isPort()) found.push_back(e);
    std::ranges::reverse(found);
    return found;
}

// Empty for those on a bus: the same name elsewhere is another net's.
static QStringList namesOn(const sheet& s) {
    QStringList names;
    for (const sElement* e : labelsAndPorts(s)) {
        const QString name = e->getParameter("name");
        names += name == s.getNodeName(e->getPoint()) ? name : QString();
    }
    return names;
}

// Where another net's name takes the place of one, that parts all that is called so elsewhere, and a block loses a pin.
static QStringList replacedNames(const sheet& s, const QStringList& before) {
    const std::vector<const sElement*> all = labelsAndPorts(s);
    if (qsizetype(all.size()) < before.size()) return {};  // who deletes some joins nothing
    QStringList texts;
    for (qsizetype i = 0; i < before.size(); i++) {
        const QString &name = before[i], now = all[i]->getParameter("name");
        const bool isMissed = all[i]->isPort() || s.netlist.getNode(name) >= 0;
        if (!name.isEmpty() && now != name && isMissed)
            texts += schematicDisplay::tr("%1 is called %2 here now. Undo brings the name back.").arg(name, now);
    }
    texts.removeDuplicates();
    return texts;
}

// A new connection may have more to it than the user has meant.
static void tellJoined(schematicDisplay& d, const QHash<quint64, QString>& shorted, const QStringList& names) {
    QStringList devices, texts = replacedNames(*d.currentSheet, names);
    for (const auto& [device, name] : shortedOn(*d.currentSheet).asKeyValueRange())
        if (!shorted.contains(device)) devices += name;
    devices.sort();
    if (!devices.isEmpty())
        texts.prepend(schematicDisplay::tr("Both pins of %1 are connected with each other.").arg(devices.join(", ")));
    if (!texts.isEmpty()) emit d.message(texts.join(u' '));
}

static void edit(schematicDisplay& d, const std::function<void()>& work, nets n, const QStringList& names,
                 void (schematicDesign::*mark)()) {
    const QHash<quint64, QString> shorted = shortedOn(*d.currentSheet);
    if (!d.asStep(work)) return;
    try {
        (d.*mark)();  // first: who hears of another name asks whether it is saved
        if (n == nets::stay) return;
        d.updateNetlistConnections();
        tellJoined(d, shorted, names);
    } catch (const std::bad_alloc&) {
        d.undo();
        throw;
    }
}

void editSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    edit(d, work, n, {}, &schematicDesign::setModifyChanged);
}

bool changeSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { edit(d, work, n, namesOn(*d.currentSheet), &schematicDesign::setModifyChanged); });
}

bool addToSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { edit(d, work, n, namesOn(*d.currentSheet), &schematicDesign::setModifyAdded); });
}
