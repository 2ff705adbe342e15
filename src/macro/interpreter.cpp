#include "macro/interpreter.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "macro/macro.h"
#include "setup/errorreport.h"

#include <pthread.h>

// Calls may go this deep into the stack, and leave so much of it to what a member does.
static constexpr std::ptrdiff_t stackForCalls = 4 << 20;
static constexpr std::ptrdiff_t stackForMembers = 1 << 20;

static const char* lowestFrame() {
    const char* here = static_cast<const char*>(__builtin_frame_address(0));
    pthread_attr_t attributes;
    void* lowest = nullptr;
    size_t size = 0;
    if (pthread_getattr_np(pthread_self(), &attributes) == 0) {
        pthread_attr_getstack(&attributes, &lowest, &size);
        pthread_attr_destroy(&attributes);
    }
    return std::max(here - stackForCalls, static_cast<const char*>(lowest) + stackForMembers);
}

interpreter::interpreter(macro& run, macroText& text, errorreport* report)
    : run(run), text(text), report(report), stackEnd(lowestFrame()) {
    text.warn = [report](const char* message, int severity, const QString& place) {
        if (report) report->addItem(macro::tr(message), severity, place);
    };
}

void interpreter::checkStack() const {
    if (static_cast<const char*>(__builtin_frame_address(0)) < stackEnd) throw failure::tooDeep;
}

void interpreter::tell(const QString& message, int severity) {
    if (report) report->addItem(message, severity, place());
}

void interpreter::fail(const QString& message) {
    tell(message);
    throw failure::error;
}

// --- Tokens ---

bool interpreter::peek(tokenKind kind) { return text.at(at).kind == kind; }

bool interpreter::peek(macroText::word operation) {
    const token& t = text.at(at);
    return t.kind == tokenKind::operation && t.index == operation;
}

bool interpreter::nextIs(tokenKind kind) {
    const bool matches = peek(kind);
    if (matches) next();
    return matches;
}

bool interpreter::nextIs(macroText::word operation) {
    const bool matches = peek(operation);
    if (matches) next();
    return matches;
}

// A statement ends at its first ";" outside braces, or with the braces that it opened.
void interpreter::skipStatement() {
    for (int depth = 0;;) {
        const tokenKind kind = next().kind;
        depth += kind == tokenKind::braceOpen;
        depth -= kind == tokenKind::braceClose;
        if (depth == 0 && (kind == tokenKind::semicolon || kind == tokenKind::braceClose)) return;
    }
}

void interpreter::skipTo(tokenKind open, tokenKind close) {
    for (int depth = 1; depth;) {
        const tokenKind kind = next().kind;
        depth += kind == open;
        depth -= kind == close;
    }
}

// --- Names ---

interpreter::entry* interpreter::find(int name) {
    for (std::size_t i = entries.size(); i-- > scope;)
        if (entries[i].name == name) return &entries[i];
    for (std::size_t i = std::min(globals, scope); i-- > 0;)
        if (entries[i].name == name) return &entries[i];
    return nullptr;
}

interpreter::entry* interpreter::add(int name, variant value) {
    entries.push_back({name, std::move(value)});
    return &entries.back();
}

const builtIn& interpreter::builtInOf(int name) {
    if (name >= int(builtIns.size())) builtIns.resize(name + 64);
    std::optional<builtIn>& known = builtIns[name];
    if (!known) known = findBuiltIn(text.wordText(name), run);
    return *known;
}

// --- Pointers into designs ---

static bool isIn(const cell* c, const variant& v) {
    if (v.is<cell>()) return c == v.data();
    for (elementList* node = c->firstElement; node; node = node->nextElement)
        if (node == v.data() || node->thisElement == v.data()) return true;
    return false;
}

void interpreter::checkInDesign(const variant& v) {
    if (v.isNull() || !v.isPointer() || v.seen == deletedParts) return;
    for (drawingField* design : run.designs())
        for (cellList* node = design->firstCell; node; node = node->nextCell)
            if (node == v.data() || (node->thisCell && !v.is<cellList>() && isIn(node->thisCell, v))) {
                v.seen = deletedParts;
                return;
            }
    // Cells that belong to variables and copies are in no design.
    for (const entry& e : entries)
        if (!e.value.isPointer() && e.value.is<cell>() && isIn(e.value.object<cell>(), v)) return;
    for (const auto& c : run.copies)
        if (isIn(c.get(), v)) return;
    throw failure::nullPointer;
}

void checkInDesign(macro& run, const variant& v) { run.running->checkInDesign(v); }
