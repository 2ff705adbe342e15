/*
 * Takes the lock that a script's call needs for its subject, and gives everything back afterwards.
 * The constructors find the design, schematic or netlist tool behind the subject; lock enters it
 * with scriptCalls and waits if it has to. A failure raises nothing but is kept in why, so refusal
 * has to be asked before the subject is touched. What was taken is noted in held, locked, sheets,
 * netlists and uses, from which unlock and end give it back. scriptCall adds locks for arguments
 * from other designs, and the takeLock functions serve locks that a script keeps itself.
 */
#include "python/scriptChange.h"

#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "design/locksOfScripts.h"
#include "design/undoRun.h"
#include "design/undoSteps.h"
#include "drawing/drawingField.h"
#include "drc/designRules.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "view3d/view3dModule.h"

#include <QCoreApplication>
#include <QScopedValueRollback>
#include <QWidget>

#include <algorithm>
#include <utility>

static constexpr char inUse[] = "the design is in use while the user is asked";
static constexpr char isGone[] = "the object was deleted while the call waited for the design";
static constexpr char isAway[] = "another design of the call is in use";
static constexpr char closes[] = "the window of the design has been closed";

// False: the design or the schematic is going, or has gone.
bool scriptChange::enter(const scriptCalls* calls) {
    // Entering the same design again isn't counted twice, so the single scriptCalls::end in end()
    // suffices. The netlist calls rely on this, as their loop enters in each round.
    if (entered != calls && scriptCalls::begin(calls)) entered = calls;
    return entered == calls;
}

bool scriptChange::enter(const layoutDesign* design) {
    const bool isOpen = enter(&design->scripts);
    if (isOpen) own = design;
    return isOpen;
}

void scriptChange::use() {
    // beginUse may wait, and the object may be deleted meanwhile; refusal(self) looks for that
    // only if this is set.
    mayBeGone = true;
    if (locksOfScripts::beginUse())
        ++uses;
    else
        why = inUse;
}

static void paintSoon(layoutDesign* design) {
    // A design that is no drawingField has nothing to paint.
    if (auto* canvas = dynamic_cast<drawingField*>(design)) canvas->paintSoon();
}

void scriptChange::lock(layoutDesign* design, scriptEffect effect) {
    if (!design) return;
    why = enter(design) ? nullptr : closes;
    if (why) return;
    // These comparisons need the effects in order of weight: up to reads the design is only read,
    // from noEdit on the call enters an undoRun and repaints, and from edits on it also ends the
    // redo. The value is kept because unlockAfterCall has to get the same one.
    onlyReads = effect <= scriptEffect::reads;
    using callLock = layoutDesign::callLock;
    const bool isFurther = std::exchange(hasOther, false);  // while this one waits, others may begin in the thread
    const callLock lock = design->lockForCall(onlyReads, underWay > 1, isFurther);
    // isAway is told only for a further design of the call: lockOthers recognizes it by its
    // address and then waits in another way.
    if (lock == callLock::refused) why = design->scripts.refused() ? closes : isFurther ? isAway : inUse;
    if (why) return;
    // Either result leaves one use, which unlock has to end; the condition adds 1 or 0.
    uses += lock == callLock::notNeeded || lock == callLock::held;
    const bool isEdit = effect >= scriptEffect::edits;
    if (effect >= scriptEffect::noEdit) undoRun::enter(*design, isEdit);
    if (isEdit) {
        design->steps->expectAnything();
        design->endRedo();
        // The length before the call shows unlock whether the macro has got anything: with 120
        // characters before and after, the script is told that nothing was recorded, with 150
        // after, it isn't.
        if (design->macroRecording) recording = {design, design->recordedText().size()};
    }
    if (effect >= scriptEffect::noEdit) paintSoon(design);
    if (lock == callLock::notNeeded) return;
    // If the thread held the design already, no other could delete the object in between.
    // Otherwise the call may have waited, and refusal has to look.
    mayBeGone |= lock != callLock::held;
    (lock == callLock::held ? held : locked) = design;
}

const char* scriptChange::takeLock(layoutDesign* design, bool changes) {
    if (locksOfScripts::take(design, changes ? locksOfScripts::change : locksOfScripts::read)) return nullptr;
    return design->scripts.refused() ? closes : inUse;
}

const char* scriptChange::takeLock(schematicDisplay* canvas, bool changes) {
    const locksOfScripts::kind what = changes ? locksOfScripts::change : locksOfScripts::read;
    // Tried first, for a thread that has the schematic already. Only a lock newly taken here is
    // handed to keepLock with its way to unlock.
    if (locksOfScripts::takeInside(&canvas->scripts, what)) return nullptr;
    if (!canvas->lockForScript(!changes)) return closes;
    keepLock(canvas, what);
    return nullptr;
}

void scriptChange::keepLock(schematicDisplay* canvas, locksOfScripts::kind what) {
    // The kind is the index into this table, so its values have to stand in the same order: read,
    // add, change.
    static constexpr void (schematicDesign::*unlocking[])() = {
        &schematicDesign::mutexReadUnlock, &schematicDesign::mutexAddUnlock, &schematicDesign::mutexChangeUnlock};
    locksOfScripts::keep(&canvas->scripts, what, [=] { (canvas->*unlocking[what])(); });
}

const char* scriptChange::takeLock(netListModule* tool) {
    if (tool->netMutex.isMine()) return "the thread has the netlist tool already";
    const scriptCalls& calls = tool->design().scripts;
    // The design is entered for the time of the wait, and the predicate ends the wait when its
    // scripts are refused. Both ways lead to the one scriptCalls::end below.
    if (!scriptCalls::begin(&calls)) return closes;
    // release() leaves the mutex locked beyond this statement; from then on the function given to
    // keepLock is what unlocks it.
    const bool taken = tool->holdForCall([&] { return calls.refused(); }).release();
    if (taken) keepLock(tool);
    scriptCalls::end(&calls);
    return taken ? nullptr : closes;
}

void scriptChange::keepLock(netListModule* tool) {
    locksOfScripts::keep(&tool->scripts, locksOfScripts::change, [tool] { tool->netMutexUnlock(); });
}

const char* scriptChange::refusal(std::nullptr_t) const { return why; }

const char* scriptChange::refusal(PyObject* self) const {
    // A reason from the lock comes first. The address is null once the C++ object has gone.
    if (!why && mayBeGone && !sipGetAddress(reinterpret_cast<sipSimpleWrapper*>(self))) return isGone;
    return why;
}

scriptChange::scriptChange(scriptEffect effect, layoutDesign* design) {
    if (!design) return;  // it is being made
    // With noLock the design is still entered, so that a closed window is refused.
    if (effect != scriptEffect::noLock)
        lock(design, effect);
    else if (!enter(design))
        why = closes;
}

// Every schematic that scripts reach has a canvas.
static schematicDisplay* canvasOf(schematicDesign* design) { return static_cast<schematicDisplay*>(design); }

partOfSchematic subjectOf(const sheet* s) { return {canvasOf(s->home)}; }
partOfSchematic subjectOf(const sheetList* node) { return {canvasOf(node->home)}; }
// A node of elements leads to its schematic through its sheet; the cast checks nothing, so home
// has to be one.
partOfSchematic subjectOf(const sElementList* node) { return subjectOf(static_cast<const sheet*>(node->home)); }

// The thread may have the schematic already: where its script only reads it, the call needs it alone all the same.
void scriptChange::lock(schematicDisplay* canvas, scriptEffect effect) {
    using hold = schematicDesign::hold;
    why = enter(&canvas->scripts) ? nullptr : closes;
    if (why || effect == scriptEffect::noLock) return;
    use();
    // Asked again, because the window may have been closed while use() waited.
    if (!why && canvas->scripts.refused()) why = closes;
    if (why) return;
    const bool reads = effect == scriptEffect::reads;
    const hold own = canvas->ofThread();
    // Nothing more is needed if the thread has the whole schematic. A shared hold is enough for
    // reading, and for a change only if it doesn't come from the script's own lock.
    if (own == hold::whole || (own == hold::shared && (reads || !locksOfScripts::sharedByThread(&canvas->scripts))))
        return;
    unlock();  // who waits for a schematic keeps no other from those who want it
    // The flag kept in sheets tells unlock which of the two unlocking calls belongs to this lock.
    if (canvas->lockForScript(reads))
        sheets = {canvas, reads};
    else
        why = canvas->scripts.refused() ? closes : inUse;
}

scriptChange::scriptChange(scriptEffect effect, schematicDisplay* canvas) {
    if (canvas) lock(canvas, effect);
}

scriptChange::scriptChange(scriptEffect effect, schematic* window) {
    if (window && effect != scriptEffect::noLock) lock(window->drawing, effect);
}

scriptChange::scriptChange(scriptEffect effect, partOfSchematic one) {
    // A part without a canvas has no schematic to lock, so the call only begins a use.
    one.canvas ? lock(one.canvas, effect) : use();
    if (one.canvas && effect >= scriptEffect::edits && !why) one.canvas->tellEdit();
}

scriptChange::scriptChange(scriptEffect effect, razive* window) {
    if (!window) return;
    if (effect != scriptEffect::noLock)
        lock(window->drawing, effect);
    else if (!enter(window->drawing))
        why = closes;
}

scriptChange::scriptChange(scriptEffect effect, booleanHandler* tool) {
    if (effect != scriptEffect::noLock) lock(tool->design(), effect);
}

// Who has the tool may wait for the design: it isn't kept while this call waits for the tool. The script's own lock on
// the tool can't end inside a use.
void scriptChange::lock(netListModule* tool, scriptEffect effect) {
    // Each round locks the design first and then only tries the tool. If another thread has the
    // tool, the design is given back, the thread waits for the tool alone, and the next round
    // begins with the design again. A reason in why ends the loop.
    for (lock(&tool->design(), effect); !why; lock(&tool->design(), effect)) {
        if (locksOfScripts::beginUseAtOnce()) {
            ++uses;
            // The thread's own lock stays with whoever took it: netlists remains empty, and end()
            // doesn't unlock the tool.
            if (tool->netMutex.isMine()) return;
            netlists = std::unique_lock(tool->netMutex, std::try_to_lock);
            if (netlists) return;
        }
        unlock();
        // Only a wait: the lock that this returns ends with the statement, and the next round has
        // to win the tool anew.
        tool->holdForCall();
    }
}

scriptChange::scriptChange(scriptEffect effect, netListModule* tool) {
    if (effect != scriptEffect::noLock) lock(tool, effect);
}

static partOfNetlists partOfNetlist(PyObject* object) {
    const home* const place = homeOf(object);
    return {place ? *place : home()};
}

partOfNetlists subjectOf(netList*, PyObject* self) { return partOfNetlist(self); }
partOfNetlists subjectOf(netListDevice*, PyObject* self) { return partOfNetlist(self); }

// Threads share what a script has made, too.
scriptChange::scriptChange(scriptEffect effect, const partOfNetlists& one) {
    static toolMutex ofScripts;
    if (effect == scriptEffect::noLock) return;
    // Netlists without a tool share one mutex. For the others the design is entered before the
    // tool is touched, since a closed design is refused there.
    if (!one.place.tool)
        netlists = std::unique_lock(ofScripts);
    else if (enter(one.place.design))
        lock(one.place.tool, effect);
    else
        why = closes;
}

scriptChange::scriptChange(scriptEffect effect, extractionModule* tool) {
    if (effect != scriptEffect::noLock) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, barcodeModule* tool) {
    if (effect != scriptEffect::noLock) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, backgroundModule* tool) {
    if (effect != scriptEffect::noLock) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, view3dModule* tool) {
    if (effect != scriptEffect::noLock) lock(tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, const designRules* rules) {
    if (effect != scriptEffect::noLock) lock(rules->design, effect);
}

// Whether nobody would hear that the design isn't saved. A hidden window would ask about that at its end, and wait for
// ever: there it counts when the window is shown.
static bool losesQuietly(layoutDesign* design) {
    if (design->modified()) return false;
    const auto* canvas = dynamic_cast<const QWidget*>(design);
    if (!canvas || canvas->isVisible()) return true;
    design->maybeModified = true;
    return false;
}

// Scripts edit shape by shape: each edit costs little here. Who hears of one may answer with another.
void tellEdit(layoutDesign* design) {
    static thread_local const layoutDesign* telling = nullptr;
    // Only the first unsaved change goes this way; once modified() is true, later edits go on
    // below.
    if (losesQuietly(design)) return design->setModifyChanged();
    // An edit made by somebody who is just being told of one in the same design isn't told again,
    // which would otherwise go round without end.
    if (telling == design) return;
    const QScopedValueRollback once(telling, static_cast<const layoutDesign*>(design));
    design->modifiedChanged(2);
}

partOfDesign partOf(PyObject* object, bool isCell) {
    const home* const place = homeOf(object);
    return {place ? *place : home(), object, isCell};
}

static partOfDesign partGiven(void* part, const sipTypeDef* type) {
    // sipGetPyObject finds an object that Python already has and makes none. Without one the
    // result has no design, and nothing is locked for it.
    PyObject* const object = part ? sipGetPyObject(part, type) : nullptr;
    return object ? partOf(object) : partOfDesign();
}

// Of a design that has gone, only copies are left, which are nobody else's.
scriptChange::scriptChange(scriptEffect effect, const partOfDesign& one) {
    mayBeGone = true;
    layoutDesign* const design = one.place.design;
    if (effect == scriptEffect::noLock || !design) return;
    if (!enter(design)) {
        // Waits until the design has ended. If the part still belongs to it afterwards, the call
        // is refused; if not, only a copy is left and the call goes on without a lock.
        scriptCalls::awaitEnd(&design->scripts);
        if (designOf(&one.place)) why = closes;
        return;
    }
    // Changing a copy doesn't change the design, so it neither ends the redo nor marks the design
    // as modified.
    if (one.place.isCopy) effect = std::min(effect, scriptEffect::noEdit);
    lock(design, effect);
    // The edit is told only if the call can take place, thus not for an object that was deleted
    // during the wait.
    if (effect < scriptEffect::edits || refusal(one.object)) return;
    tellEdit(design);
}

void scriptChange::unlock() {
    // The exchanges leave null behind, so a second unlock does nothing. That is needed, as lock
    // calls this before it waits and end() calls it again.
    if (schematicDisplay* const canvas = std::exchange(sheets.canvas, nullptr))
        sheets.onlyRead ? canvas->mutexReadUnlock() : canvas->mutexChangeUnlock();
    // Compared before the design is unlocked, while no other thread can add to the text.
    if (layoutDesign* const design = std::exchange(recording.design, nullptr))
        if (design->recordedText().size() == recording.length) design->tellScriptNotRecorded();
    if (held) std::exchange(held, nullptr)->endHeldCall();
    if (locked) std::exchange(locked, nullptr)->unlockAfterCall(onlyReads);
    for (; uses; --uses) locksOfScripts::endUse();
}

givenPart::givenPart(cell* c) : part(partGiven(c, sipType_cell)) {}
givenPart::givenPart(element* e) : part(partGiven(e, sipType_element)) {}
givenPart::givenPart(elementList* node) : part(partGiven(node, sipType_elementList)) {}
givenPart::givenPart(netList* netlist) : part(partGiven(netlist, sipType_netList)) {}
// Without an object, lockOthers locks the design itself, and refusalOfGiven has nothing to look
// up.
givenPart::givenPart(layoutDesign* design) : part{{{}, design}, nullptr} {}

bool scriptCall::lockOthers(scriptEffect effect, const layoutDesign* design) {
    const scriptEffect there = std::min(effect, scriptEffect::noEdit);  // an edit of two designs tells so itself
    const auto lock = [there](const partOfDesign& p, bool hasOther) {
        const QScopedValueRollback moment(scriptChange::hasOther, hasOther);
        return p.object ? std::make_unique<scriptChange>(there, p)
                        : std::make_unique<scriptChange>(there, p.place.design);
    };
    for (const givenPart& g : given) {
        const layoutDesign* const home = g.part.place.design;
        // Parts of the call's own design are covered by its own lock.
        if (!home || home == design || effect == scriptEffect::noLock) continue;
        others.push_back(lock(g.part, true));
        if (others.back()->refusal() != isAway) continue;
        // Waiting while holding a design could last for ever: one call has A and wants B, another
        // has B and wants A. So everything is given back and the wait is for the one design alone.
        // If that gets free, false tells the caller to begin anew; if it is refused, the reason
        // stays in others for refusalOfGiven.
        end();
        auto alone = lock(g.part, false);  // until it is free
        if (!alone->refusal()) return false;
        others.push_back(std::move(alone));
    }
    return true;
}

const char* scriptCall::refusalOfGiven() const {
    for (const auto& one : others)
        if (const char* const why = one->refusal()) return why;
    // Looked at after the locks, since the parts may have been deleted while the call waited for
    // them.
    for (const givenPart& g : given)
        if (g.part.object && !sipGetAddress(reinterpret_cast<sipSimpleWrapper*>(g.part.object))) return isGone;
    return nullptr;
}

void scriptCall::end() {
    layers.reset();
    others.clear();
    own->end();
}

look::look(scriptEffect effect, const partOfDesign& one) {
    // Nothing here waits. If the effect, the place or the use doesn't allow a brief look, reads
    // stays null and the destructor has nothing to give back.
    if (effect != scriptEffect::looks || !one.place.reads || !locksOfScripts::beginUseAtOnce()) return;
    if (one.place.reads->begin())
        reads = one.place.reads.get();
    else
        locksOfScripts::endUse();
}

look::~look() {
    if (!reads) return;
    reads->end();
    locksOfScripts::endUse();
}

void scriptChange::end() {
    if (netlists) netlists.unlock();  // who finds the design free expects the tool to be, too
    unlock();
    // Comes last, because unlock still reaches into the design; the exchange makes a second end()
    // harmless.
    if (entered) scriptCalls::end(std::exchange(entered, nullptr));
}
