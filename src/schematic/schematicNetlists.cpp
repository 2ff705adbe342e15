#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "setup/setup.h"

#include <QRegularExpression>
#include <QSet>

#include <cstdio>

// The texts that a block brings into a netlist are made when its own sheet changes. What lies deeper may have changed
// since, so the innermost sheets come first.
static void refreshBlocks(const sheetList* first, const sheet* s, QSet<const sheet*>* entered) {
    if (entered->contains(s)) return;
    entered->insert(s);
    QSet<const component*> placed;
    for (const sElement* e : s->elements())
        if (e->isDevice()) placed += static_cast<const componentPlacement*>(e)->comp;
    for (const sheetList* node = first; node; node = node->nextSheet)
        if (sheet* block = node->thisSheet.get(); block->subComponent && placed.contains(block->subComponent)) {
            refreshBlocks(first, block, entered);
            block->updateSubcell();
        }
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
    QSet<const sheet*> entered;
    refreshBlocks(firstSheet, currentSheet, &entered);
    QString text = currentSheet->processParameter(setup::getNetlistFormat(format), netListChars::usual());
    if (format.contains("spice", Qt::CaseInsensitive))
        text = forAllSimulators(text.replace(u'\u00b5', 'u').replace(u'\u03bc', 'u'));  // micro
    return text.replace("$filename", file);
}
