#pragma once

#include "netlist/netListDevice.h"
#include "netlist/placing/libraryRules.h"

#include <QDateTime>
#include <QHash>
#include <QSet>
#include <QStringList>

#include <map>
#include <memory>

class cell;
class component;
class errorreport;
class netListModule;

// Finds and makes the layout cells of devices by the rules of libraries. One object serves a run over many devices: it
// reads each layout file once. The caller holds the design to change it, and the netlist tool.
class deviceCells {
 public:
    enum results { noRule, resolved, ignored, failed };

    // Unless it tellsLack, the report doesn't say that the plug-in is missing which has the cells.
    deviceCells(netListModule& tool, errorreport& report, bool tellsLack = true);
    ~deviceCells();

    // Where rules lie: relative file names start there. Those that came with a received file are not trusted: they run
    // no macros, layouts that are some stay closed, and the user is asked about files elsewhere.
    struct origin {
        QString folder;
        bool trusted;
        bool isDrawnHere = false;  // and in no file yet: only macros are refused
        QString sender = {};       // where the file lies that a copied rule came with, if not there
    };

    // A resolved device names its cell.
    results apply(libraryRules& rules, const origin& from, netListDevice* device);
    results apply(component* c, netListDevice* device);  // by the component's own rules
    netListDevice::drawingMacro macroFor(component* c, const netListDevice& device);
    // Whether it was written after the design's file, whose cells an older one has drawn. Those stay, since the user
    // may have drawn there, too; the status line tells it.
    bool isNewer(component* c, const netListDevice& device);

    static bool userKnowsLack();
    bool lacksPlugIn = false;  // that a device has needed

    bool exists(const QString& cellname);                          // in the design
    void importFile(const QString& fileName, const origin& from);  // the current cell stays

 private:
    struct call;  // a rule at work on a device

    libraryRules& rulesOf(component* c);
    QString macroPath(component* c, const netListDevice& device);
    const QDateTime& changed(const QString& macro);
    results cellFile(call& c);
    results macroFile(call& c);
    results openAccess(call& c);
    results package(call& c);
    results drawnPackage(call& c);
    results use(netListDevice* device, const QString& cellname, const QStringList& pins = {});
    cell* packageCell(const QString& fileName, const QString& name, const origin& from);
    origin originOf(const component& c) const;
    bool mayRead(const QString& fileName, const origin& from);
    cell* addCopy(cell* original);
    void findMade();

    netListModule& tool;
    errorreport& report;
    const bool tellsLack;
    QSet<QString> cellnames;
    bool hasMade = false;           // cells: the windows list them when the run ends
    QSet<QStringList> failedViews;  // with the values that they were asked for
    std::map<component*, libraryRules> ownRules;
    QHash<QString, QDateTime> macroDates;
    std::map<std::pair<QString, QString>, std::unique_ptr<cell>> packages;  // as they were in their files
};
