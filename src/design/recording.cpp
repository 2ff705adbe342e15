/*
 * Puts edits into words of the macro language and hands them to the design's recorder. New
 * statements go both to the recorder and to macroText; after undo or redo, restoreRecording()
 * builds macroText anew from what the recorder still counts. The recorder and the text are used
 * under macroMutex, while macroRecording is also asked without it. A thread with an `unrecorded`
 * adds nothing.
 */
#include "design/recording.h"

#include "database/element.h"
#include "database/workContext.h"
#include "design/layoutDesign.h"
#include "layers/layersOfDesign.h"
#include "setup/macroLiteral.h"
#include "setup/oneLine.h"

#include <QCoreApplication>
#include <QDateTime>
#include <QLocale>

// Name and help are put on one line each, since a line break would end the comment they stand in.
// The body of main stays open: the caller's statements have to bring the closing brace.
QString macroProgram(const QString& name, const QString& help, const QString& statements) {
    return "#!/usr/bin/razive\n#name=" + oneLine(name) + "\n#help=" + oneLine(help) + "\n\n\nint main(){\n" +
           statements;
}

QString macroLayer(const layoutDesign& design, int layer) {
    const QString name = design.layersOfFiles->nameInDrawings(layer);
    return name.isEmpty() ? QString::number(layer) : macroCall("layers::needLayer", macroLiteral(name));
}

QString elementStatements::operator()(element* e) {
    if (e->depend()) return e->getMacroDump();
    const QString number = QString::number(e->layerNum);
    // The layer's name is looked up once for each number. The entry stays empty when the number
    // itself will do, and later elements of the layer reuse it.
    const auto [known, isNew] = toLayers.try_emplace(e->layerNum);
    if (const QString layer = isNew ? macroLayer(design, e->layerNum) : number; layer != number)
        known->second = "e->layerNum=" + layer + ";\n";
    // The assignment comes after the dump, so that it has the last word on the element's layer.
    return e->getMacroDump() + known->second;
}

onElement::onElement(const layoutDesign& design, element* before) {
    if (!design.macroRecording) return;
    // Describes the element as it is now, so this must be made before the change. The brace that
    // opens here is closed by operator().
    finding = "{cell like; cell *c= &like; element *e; point p; pointArray pa; cell *cr;\n" +
              elementStatements(design)(before) + (before->select ? "if (e!=NULL) e->select=true;\n" : "") +
              "elementList *node=razive->drawing->currentCell->findElement(e); e=node->thisElement; ";
}

QString onElement::operator()(const QString& calls, const pointArray& points) const {
    if (finding.isEmpty()) return {};
    QString list = points.isEmpty() ? "" : "pointArray points; ";
    // The points (1,2) and (3,4) become "points.attach(1,2); points.attach(3,4); ", which `calls`
    // can then use as `points`.
    for (QPoint p : points) list += "points.attach(" + layoutDesign::str(p) + "); ";
    return finding + list + calls + "}";
}

void recordLayer(layoutDesign& design) {
    const std::lock_guard guard(design.macroMutex);
    design.recorder.draws = true;
}

void layoutDesign::startMacroRecording(const QString& setting) {
    std::lock_guard guard(macroMutex);
    macroText = "";
    macroSetting = setting;
    recorder.start();
    // The hint about scripts may be given once more in the new recording.
    toldOfScripts = false;
    macroRecording = true;
}

QString layoutDesign::stopMacroRecording() {
    std::lock_guard guard(macroMutex);
    macroRecording = false;
    recorder.stop();
    const QLocale locale = QLocale::system();
    const QDateTime now = QDateTime::currentDateTime();
    return macroProgram("created " + locale.toString(now.date(), QLocale::ShortFormat),
                        "This macro was recorded " + locale.toString(now, QLocale::LongFormat) + ".",
                        recorder.program(macroSetting) + "\n}\n");
}

// A counter instead of a flag, so that these can be nested: recording goes on when the outermost
// one has gone.
unrecorded::unrecorded() { ++workContext::own.unrecorded; }
unrecorded::~unrecorded() { --workContext::own.unrecorded; }

void layoutDesign::macroAdd(const QString& statement) {
    if (!macroRecording || workContext::own.unrecorded) return;
    std::lock_guard guard(macroMutex);
    recorder.add(statement);
    macroText += statement + "\n";
}

void layoutDesign::macroAddEdit(const QString& statement) {
    if (!macroRecording || workContext::own.unrecorded) return;
    std::lock_guard guard(macroMutex);
    recorder.addEdit(statement);
    macroText += statement + "\n";
}

QString layoutDesign::recordedText() {
    std::lock_guard guard(macroMutex);
    return macroText;
}

void layoutDesign::tellNotRecorded() {
    if (macroRecording && !workContext::own.unrecorded)
        tell(QCoreApplication::translate("drawingField", "This change is not recorded."));
}

void layoutDesign::tellScriptNotRecorded() {
    // The exchange lets the first caller through and silences the later ones. It comes second, so
    // that scripts without a recording don't use the hint up.
    if (macroRecording && !toldOfScripts.exchange(true)) tellNotRecorded();
}

recordedEdits layoutDesign::recordedState() {
    std::lock_guard guard(macroMutex);
    recordedEdits state = recorder.state();
    // The recorder doesn't know how many points wait, so the number is added to the copy here;
    // restore() needs it.
    state.points = int(pointsForCommands().size());
    return state;
}

void layoutDesign::recordUndoable(bool isUndoable) {
    std::lock_guard guard(macroMutex);
    recorder.isUndoable = isUndoable;
}

void layoutDesign::restoreRecording(const recordedEdits& before) {
    if (!macroRecording || workContext::own.unrecorded) return;
    std::unique_lock guard(macroMutex);
    // The recorder is set back and the text read under the same lock, or another thread's
    // statement could slip in between.
    const bool isRestored = recorder.restore(before, pointsForCommands());
    macroText = recorder.text();
    guard.unlock();  // who hears of it may record
    if (!isRestored)
        tell(QCoreApplication::translate("drawingField", "Not recorded: this change is older than the recording."));
}

QString layoutDesign::str(QPoint p) { return QString::number(p.x()) + "," + QString::number(p.y()); }
