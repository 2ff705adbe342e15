#include "components/components.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "setup/setup.h"

#include <QRegularExpression>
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

static QList<sheet*> sheetsOfNetlist(const schematicDesign& design) {
    QSet<const sheet*> entered;
    QList<sheet*> found;
    gather(design.firstSheet, design.currentSheet, &entered, &found);
    return found;
}

QStringList schematicDesign::devicesWithoutComponent() const {
    const component* placeholder = components::findComponent(components::placeholderName, components::noLibrary);
    QStringList devices;
    for (const sheet* s : sheetsOfNetlist(*this))
        for (const sElement* e : s->elements())
            if (e->isDevice() && static_cast<const componentPlacement*>(e)->comp == placeholder)
                devices +=
                    e->getParameter("devicename") + " (" + e->getParameter("lib") + '/' + e->getParameter("name") + ')';
    return devices;
}

// LTspice takes the end of an analysis alone, or 0 for its step, and "AT 5m" in measurements; other simulators want a
// step and "AT=5m", which LTspice takes as well.
static QString forAllSimulators(QString text) {
    static const QRegularExpression stepless(
        R"(^([ \t]*\.tran)[ \t]+(?:0+(?:\.0*)?s?[ \t]+(?=[\d.{])|(?!(?:\{[^}\n]*\}|[\d.][^\s{]*)[ \t]+[\d.{])))"
        R"((\{([^}\n]*)\}|([\d.][^\s{]*)))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression moment(
        R"(^([ \t]*\.meas(?:ure)?[ \t][^\n]*[ \t]at)[ \t]+(?=[\d.{]))",
        QRegularExpression::MultilineOption | QRegularExpression::CaseInsensitiveOption);
    return text.replace(stepless, R"(\1 {(\3\4)/1000} \2)").replace(moment, "\\1=");
}

QString schematicDesign::generateNetList(QString format, QString file) {
    if (setup::debug) std::printf("generaten netlist for \"%s\"\n", qPrintable(format));
    // The texts that a block brings along are made when its own sheet changes. What lies deeper may have changed since.
    for (sheet* s : sheetsOfNetlist(*this)) s->updateSubcell();
    QString text = currentSheet->processParameter(setup::getNetlistFormat(format), netListChars::usual());
    if (format.contains("spice", Qt::CaseInsensitive))
        text = forAllSimulators(text.replace(u'\u00b5', 'u').replace(u'\u03bc', 'u'));  // micro
    return text.replace("$filename", file);
}
