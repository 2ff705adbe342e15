/*
 * Holds what the other parts of the interpreter stand on: the limit of the stack, messages, the
 * reading and skipping of tokens, and the lookup of names. Tokens are reached by number, so
 * skipping code only moves the position on and a loop can go back to an earlier one. Declared
 * names lie in one row of entries, where scope and globals mark what the running function may see.
 */
#include "macro/interpreter.h"

#include "database/cell.h"
#include "macro/macro.h"
#include "setup/errorreport.h"

#include <pthread.h>

// Calls may go this deep into the stack, and leave so much of it to what a member does.
static constexpr std::ptrdiff_t stackForCalls = 4 << 20;
static constexpr std::ptrdiff_t stackForMembers = 1 << 20;

static const char* stackOfThread() {
    pthread_attr_t attributes;
    void* lowest = nullptr;
    size_t size = 0;
    if (pthread_getattr_np(pthread_self(), &attributes) == 0) {
        pthread_attr_getstack(&attributes, &lowest, &size);
        pthread_attr_destroy(&attributes);
    }
    return static_cast<const char*>(lowest);
}

// Stacks grow downwards, so the higher of the two addresses is the stricter limit. Near the top of
// an 8 MiB stack the 4 MiB for calls decide; on a 2 MiB stack it is the 1 MiB kept for members.
static const char* lowestFrame() {
    static thread_local const char* const lowest = stackOfThread();  // takes longer than most expressions
    return std::max(static_cast<const char*>(__builtin_frame_address(0)) - stackForCalls, lowest + stackForMembers);
}

interpreter::interpreter(macro& run, macroText& text, errorreport* report)
    : run(run), text(text), report(report), stackEnd(lowestFrame()) {
    // Captures the report and not the interpreter, so the report has to live as long as the text
    // may warn.
    text.warn = [report](const char* message, int rang, const QString& place) {
        if (report) report->addItem(macro::tr(message), severity::level(rang), place);
    };
}

std::shared_ptr<void> interpreter::ownCell(cell* c) {
    // With no interpreter running on this thread, the cell is simply deleted with its last owner.
    return current ? current->run.beside(c) : std::shared_ptr<cell>(c);
}

void interpreter::checkStack() const {
    if (static_cast<const char*>(__builtin_frame_address(0)) < stackEnd) throw failure::tooDeep;
}

void interpreter::tell(const QString& message, severity::level rang) {
    if (report) report->addItem(message, rang, place());
}

// A conversion in a loop would otherwise fill the report with the same row.
void interpreter::tellNoNumber(const QString& text) {
    const QString row = place();
    if (lacksNumber.contains(row)) return;
    lacksNumber.insert(row);
    tell(macro::tr("A text that is no number counts as 0: ") + text);
}

void checkNumber(macro& run, const variant& text, bool isWhole) {
    const QString value = text.getString();
    bool isNumber = value.isEmpty();
    // Text that is empty passes as a number. "12.5" passes as a double but is told when a whole
    // number is wanted, and so is "3000000000", which doesn't fit an int.
    if (!isNumber) isWhole ? void(value.toInt(&isNumber)) : void(value.toDouble(&isNumber));
    if (!isNumber && run.running) run.running->tellNoNumber(value);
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

// Without a match neither the position nor the last token changes, so messages keep their place.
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

// Control statements end with the last statement in them, all others at their first ";" outside braces.
void interpreter::skipStatement() {
    // Nested control statements recurse here, even when none of them is run.
    checkStack();
    const token first = next();
    const int word = first.kind == tokenKind::name ? first.index : -1;
    // Skips the body only; the loop at the end then takes the "while (...)" up to its semicolon.
    if (word == macroText::wordDo) {
        skipStatement();
    } else if (word == macroText::wordFor || word == macroText::wordWhile || word == macroText::wordSwitch ||
               word == macroText::wordIf) {
        // The header goes as a whole, since the semicolons in that of a "for" don't end the
        // statement.
        if (nextIs(tokenKind::parenOpen)) skipTo(tokenKind::parenOpen, tokenKind::parenClose);
        skipStatement();
        // The innermost "if" asks first, so an "else" belongs to the nearest one.
        if (word == macroText::wordIf && elseFollows()) skipStatement();
        return;
    } else if (first.kind == tokenKind::semicolon) {
        // Already complete: the loop below would swallow the next statement too.
        return;
    } else if (first.kind == tokenKind::braceOpen) {
        return skipTo(tokenKind::braceOpen, tokenKind::braceClose);
    }
    // In "int f() { a; }" the semicolon is met at depth 1 and passed over; the closing brace
    // brings the depth back to 0 and ends the statement.
    for (int depth = 0;;) {
        const tokenKind kind = next().kind;
        depth += kind == tokenKind::braceOpen;
        depth -= kind == tokenKind::braceClose;
        if (depth == 0 && (kind == tokenKind::semicolon || kind == tokenKind::braceClose)) return;
    }
}

// Takes the "else". A typed statement may end here, and the text with it.
bool interpreter::elseFollows() {
    const bool follows = text.more(at) && peek(tokenKind::name) && text.at(at).index == macroText::wordElse;
    if (follows) next();
    return follows;
}

void interpreter::skipTo(tokenKind open, tokenKind close) {
    // Starts at 1 for the opening token that has been read: "(a(b)c)" counts 1, 2, 1, 0.
    for (int depth = 1; depth;) {
        const tokenKind kind = next().kind;
        depth += kind == open;
        depth -= kind == close;
    }
}

// --- Names ---

interpreter::entry* interpreter::find(int name) {
    // From the newest entry back, so that an inner declaration hides an outer one of the same
    // name.
    for (std::size_t i = entries.size(); i-- > scope;)
        if (entries[i].name == name) return &entries[i];
    // What lies between globals and scope belongs to the calling functions and stays hidden. With
    // 3 globals, scope 5 and 7 entries, 6 and 5 are looked at, then 2, 1 and 0. The minimum keeps
    // entries from being searched twice while scope is 0.
    for (std::size_t i = std::min(globals, scope); i-- > 0;)
        if (entries[i].name == name) return &entries[i];
    return nullptr;
}

interpreter::entry* interpreter::add(int name, variant value) {
    entries.push_back({name, std::move(value)});
    // A deque doesn't move its elements when it grows at the end, so the pointer holds until the
    // entry is trimmed.
    return &entries.back();
}

const builtIn& interpreter::builtInOf(int name) {
    // Grows with 64 to spare, so that not every new word moves the vector. Growing ends the
    // references that were returned before.
    if (name >= int(builtIns.size())) builtIns.resize(name + 64);
    std::optional<builtIn>& known = builtIns[name];
    // The run may have gone on to another window since.
    const bool isWindow = known && known->kind == builtIn::object && known->value.is<razive>();
    if (!known || (isWindow && known->value.data() != run.raziveWindow)) known = findBuiltIn(text.wordText(name), run);
    return *known;
}
