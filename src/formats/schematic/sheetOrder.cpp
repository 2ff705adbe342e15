/*
 * Sorts sheets by what they depend on, in repeated passes: a sheet moves from `waiting` to
 * `ordered` once `served` has each component that it needs.
 */
#include "formats/schematic/sheetOrder.h"

#include "components/component.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

std::vector<sheet*> sheetsInOrder(const schematicDesign* design, errorreport* report) {
    std::vector<sheet*> ordered, waiting;
    for (sheetList* node = design->firstSheet; node; node = node->nextSheet) waiting.push_back(node->thisSheet.get());
    QStringList served;  // the components of the sheets so far
    const auto missing = [&served](const sheet* s) {
        for (const QString& name : s->dependInternals())
            if (!served.contains(name)) return name;
        return QString();
    };
    // Ends with the first pass that moves nothing, so a circle of sheets can't keep it running.
    for (std::size_t before = 0; before != waiting.size();) {
        before = waiting.size();
        std::erase_if(waiting, [&](sheet* s) {
            if (!missing(s).isEmpty()) return false;
            ordered.push_back(s);
            if (s->subComponent) served += s->subComponent->getName();
            return true;
        });
    }
    // These need something that no sheet serves, or wait for each other. They are still returned,
    // so that none gets lost.
    for (sheet* s : waiting) {
        ordered.push_back(s);
        report->addItem(QCoreApplication::translate("mwx", "sheet requires not served component"),
                        severity::strongWarning, missing(s));
    }
    return ordered;
}
