#include "schematic/changeSheet.h"

#include "app/windowWorker.h"
#include "design/command.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QHash>
#include <QScopeGuard>

#include <new>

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

static void tellShorted(schematicDisplay& d, const QHash<quint64, QString>& before) {
    QStringList names;
    for (const auto& [device, name] : shortedOn(*d.currentSheet).asKeyValueRange())
        if (!before.contains(device)) names += name;
    names.sort();
    if (!names.isEmpty())
        emit d.message(schematicDisplay::tr("Both pins of %1 are connected with each other.").arg(names.join(", ")));
}

static void edit(schematicDisplay& d, const std::function<void()>& work, nets n, void (schematicDesign::*mark)()) {
    const QHash<quint64, QString> shorted = shortedOn(*d.currentSheet);
    if (!d.asStep(work)) return;
    try {
        (d.*mark)();  // first: who hears of another name asks whether it is saved
        if (n == nets::stay) return;
        d.updateNetlistConnections();
        tellShorted(d, shorted);
    } catch (const std::bad_alloc&) {
        d.undo();
        throw;
    }
}

void editSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    edit(d, work, n, &schematicDesign::setModifyChanged);
}

bool changeSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { editSheet(d, work, n); });
}

bool addToSheet(schematicDisplay& d, const std::function<void()>& work, nets n) {
    return haveSheets(d, [&] { edit(d, work, n, &schematicDesign::setModifyAdded); });
}
