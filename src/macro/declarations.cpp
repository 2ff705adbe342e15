/*
 * Declares the variables and functions of a macro and runs it straight from its tokens. A function
 * is kept as an entry with the positions of its parameters and its body; call moves at there and
 * back again. Entries form a stack that trim cuts down after a call. findMain has to come first,
 * as it sets up the globals and finds where main begins.
 */
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "setup/errorreport.h"

using enum tokenKind;

// Reads what follows a type name: variables up to ";", or one function. A parameter ends before "," or ")".
void interpreter::declare(const macroClass& type, bool parameter) {
    for (;;) {
        // The star is looked for at each name, so in "int *a, b" only a is a pointer.
        const bool pointer = nextIs(macroText::star);
        const token t = next();
        if (t.kind != name) throw failure::nameExpected;
        if (!parameter && nextIs(parenOpen)) return declareFunction(t.index, type, pointer);
        entry* e = add(t.index, variant::declared(type, pointer));
        if (nextIs(macroText::assign)) e->value.store(expression());
        if (parameter || nextIs(semicolon)) return;
        if (!nextIs(comma)) throw failure::syntax;
    }
}

void interpreter::declareFunction(int name, const macroClass& type, bool pointer) {
    // The value of a function's entry is never its result; it only keeps the return type for call.
    entry* e = add(name, variant::declared(type, pointer));
    e->isFunction = true;
    e->parameters = at;
    while (next().kind != parenClose) {
    }
    need(braceOpen, failure::syntax);
    e->body = at;
    skipTo(braceOpen, braceClose);
}

// The body sees its parameters and the globals, not what its caller has declared.
variant interpreter::call(const entry& function) {
    checkStack();
    QVarLengthArray<variant, 4> arguments;
    need(parenOpen, failure::parenOpenExpected);
    // Arguments are worked out before scope moves, while the caller's variables can still be seen.
    if (!peek(parenClose)) do
            arguments.append(expression());
        while (nextIs(comma));
    need(parenClose, failure::parenCloseExpected);
    const int behind = at;
    const int callersBegin = begin;

    const std::size_t outside = entries.size();
    const std::size_t callersScope = std::exchange(scope, outside);
    at = function.parameters;
    int bound = 0;
    if (!peek(parenClose)) do {
            const token t = next();
            if (t.kind != name) throw failure::syntax;
            const builtIn& type = builtInOf(t.index);
            if (type.kind == builtIn::none) {
                tell(macro::tr("Unknown type ") + text.wordText(t.index));
                throw failure::reported;
            }
            if (type.kind != builtIn::type) throw failure::typeExpected;
            declare(*type.cls, true);
            // A parameter without an argument keeps its declared value: f(3) for f(int a, int b)
            // sets only a.
            if (bound < arguments.size()) entries.back().value.store(arguments[bound++]);
        } while (nextIs(comma));
    need(parenClose, failure::parenCloseExpected);
    // Arguments are left over, as in f(1, 2) for a function with one parameter.
    if (bound < arguments.size()) throw failure::parenCloseExpected;

    variant result = variant::declared(function.value.type(), function.value.isPointer());
    at = function.body;
    block(&result);
    // Drops parameters and locals, then puts back the caller's scope and position, so reading goes
    // on behind the call's ")".
    trim(outside);
    scope = callersScope;
    begin = callersBegin;
    at = behind;
    return result;
}

// Declares what stands before main, and main. Other words between declarations mean nothing.
int interpreter::findMain() {
    for (;;) {
        begin = at;
        const token t = next();
        if (t.kind != name || find(t.index)) throw failure::syntax;
        const builtIn& b = builtInOf(t.index);
        if (b.kind == builtIn::none) continue;
        if (b.kind != builtIn::type) throw failure::syntax;
        declare(*b.cls, false);
        if (entries.back().name == macroText::wordMain) break;
    }
    globals = scope = entries.size();
    // 0 can stand for "no main", since a body always has at least its type, name and parentheses
    // before it.
    return entries.back().isFunction ? entries.back().body : 0;
}

std::optional<int> interpreter::runMain(const QString& arguments) {
    const int body = findMain();
    if (!body) {
        report->addItem(macro::tr("main function (\"int main(){...}\") not found."), severity::error);
        return {};
    }
    if (arguments.isEmpty()) {
        variant result = variant::of(0);
        at = body;
        block(&result);
        return result.getInt();
    }
    // The arguments become tokens behind the macro's text, so call reads them like those of any
    // other call: "5, 2" is read as ( 5, 2 ).
    at = text.append("\r\n ( " + arguments + " ) \r\n");
    return call(entries.back()).getInt();
}

void interpreter::runStatement() {
    variant result = variant::of(0);
    statement(&result);
}
