/*
 * Runs the statements of a macro straight from its tokens, with no tree in between. The position
 * `at` is shared by all functions: a statement that ends with flow::next leaves it behind itself,
 * while after a break or return it may stand anywhere inside, and whoever catches that flow has to
 * set it. Loops and branches work by noting positions, skipping and going back. Variables lie on
 * the stack `entries`, which each scope cuts back to the size it found.
 */
#include "macro/interpreter.h"
#include "macro/macro.h"

using enum tokenKind;

// Statements run as they are read. A loop reads its body again from where it begins.

interpreter::flow interpreter::block(variant* result) {
    // The opening brace has been read already. After a break or return the rest of the block, with
    // its closing brace, stays unread.
    const std::size_t outside = entries.size();
    flow f = flow::next;
    while (f == flow::next && !nextIs(braceClose)) f = statement(result);
    trim(outside);
    return f;
}

interpreter::flow interpreter::runFrom(int position, variant* result) {
    // Trimmed for each run, so a body that is a single declaration does not pile up variables in a
    // loop.
    const std::size_t outside = entries.size();
    at = position;
    const flow f = statement(result);
    trim(outside);
    return f;
}

// What the statement declares stays until the caller trims it.
interpreter::flow interpreter::statement(variant* result) {
    // Kept for placeWithoutEnd(), which searches from here after a failure.
    begin = at;
    checkStack();
    // Each pass of a loop runs its body through here, even if that is a lone semicolon, so an
    // endless loop can still be aborted.
    if (run.aborted()) throw failure::aborted;
    const token t = next();
    switch (t.kind) {
        case braceOpen:
            return block(result);
        case semicolon:
            return flow::next;
        case name:
            // The key words have the lowest indexes, with wordDo as the last of them. This test
            // and the one behind the star depend on that order.
            if (t.index <= macroText::wordDo) return statementOf(t.index, result);
            nameStatement(t.index, false);
            return flow::next;
        case operation:
            if (t.index == macroText::star) {
                const token target = next();
                if (target.kind != name || target.index <= macroText::wordDo) throw failure::syntax;
                nameStatement(target.index, true);
                return flow::next;
            }
            tell(macro::tr("Unknown identifier ") + text.shown(t));
            throw failure::reported;
        default:
            throw failure::syntax;
    }
}

// Looks for the spot where a semicolon seems to be missing: a name right behind a value, outside
// brackets. In "a = 5 b = 6;" that is b, as it follows a number. Only tokens that have been read
// are looked at, and the result is empty if there is no such spot.
QString interpreter::placeWithoutEnd() const {
    bool isValue = false;
    for (int i = begin + 1, depth = 0; i <= last && text.hasRead(i); i++) {  // the first word is never all of it
        const token& t = text.at(i);
        if (t.kind == semicolon || t.kind == colon || t.kind == braceOpen || t.kind == braceClose) break;
        if (t.kind == name && isValue && depth == 0) return text.place(i);
        const bool opens = t.kind == parenOpen || t.kind == bracketOpen;
        const bool closes = t.kind == parenClose || t.kind == bracketClose;
        // Adds 1 for an opening bracket, takes 1 off for a closing one and leaves other tokens at
        // 0.
        depth += opens - closes;
        isValue = t.kind == name || t.kind == number || t.kind == tokenKind::text || closes;
    }
    return {};
}

interpreter::flow interpreter::statementOf(int word, variant* result) {
    switch (word) {
        case macroText::wordReturn:
            // A bare return leaves the result as it is. The semicolon is not read in either case,
            // nor behind a break, since the loops and the switch set the position themselves.
            if (!peek(semicolon)) result->store(expression());
            return flow::returned;
        case macroText::wordBreak:
            return flow::broken;
        case macroText::wordFor:
            return forLoop(result);
        case macroText::wordIf:
            return ifStatement(result);
        case macroText::wordSwitch:
            return switchStatement(result);
        case macroText::wordWhile:
            return whileLoop(result);
        case macroText::wordDo:
            return doLoop(result);
        default:  // "else", "case" and "default" out of place are names like any other
            nameStatement(word, false);
            return flow::next;
    }
}

// --- Loops; only a return leaves them other than by their end ---

variant interpreter::condition() {
    need(parenOpen, failure::parenOpenExpected);
    variant v = expression();
    need(parenClose, failure::parenCloseExpected);
    return v;
}

interpreter::flow interpreter::forLoop(variant* result) {
    // Taken before the first clause, so that a variable declared there lives through all passes
    // and goes with the loop.
    const std::size_t outside = entries.size();
    need(parenOpen, failure::parenOpenExpected);
    // Not by runFrom(), which would drop the loop variable at once.
    statement(result);
    const int test = at;
    bool again = expression().getBool();
    need(semicolon, failure::semicolonExpected);
    const int step = at;
    // The clause of the step comes before the body in the text but runs after it, so it is passed
    // over here. In "for (int i = 0; i < 3; i++) f();" test stands at "i < 3", step at "i++" and
    // body at "f".
    skipTo(parenOpen, parenClose);
    const int body = at;
    skipStatement();
    const int end = at;

    flow f = flow::next;
    while (again && (f = runFrom(body, result)) == flow::next) {
        // If the clause is empty, its position is that of the closing parenthesis, and there is
        // nothing to run.
        if (text.at(step).kind != parenClose) runFrom(step, result);
        at = test;
        again = expression().getBool();
    }
    trim(outside);
    at = end;
    // A break ends here and is ordinary flow for the code around; a return has to go on outwards.
    return f == flow::returned ? f : flow::next;
}

interpreter::flow interpreter::whileLoop(variant* result) {
    const int test = at;
    bool again = condition().getBool();
    const int body = at;
    // Skipped once before it runs, to learn where the loop ends: a break can leave the body from
    // anywhere, and a condition that is false at first never enters it.
    skipStatement();
    const int end = at;

    flow f = flow::next;
    while (again && (f = runFrom(body, result)) == flow::next) {
        at = test;
        again = condition().getBool();
    }
    at = end;
    return f == flow::returned ? f : flow::next;
}

interpreter::flow interpreter::doLoop(variant* result) {
    const int body = at;
    // The body is passed over first, so a missing "while" is found before anything of it has run.
    skipStatement();
    const token t = next();
    if (t.kind != name || t.index != macroText::wordWhile) throw failure::whileExpected;
    const int test = at;
    need(parenOpen, failure::parenOpenExpected);
    skipTo(parenOpen, parenClose);
    need(semicolon, failure::semicolonExpected);
    const int end = at;

    flow f;
    do {
        f = runFrom(body, result);
        // Set also after a break, but then the condition is not evaluated, as the flow is tested
        // first.
        at = test;
    } while (f == flow::next && condition().getBool());
    at = end;
    return f == flow::returned ? f : flow::next;
}

// --- Branches ---

interpreter::flow interpreter::ifStatement(variant* result) {
    const bool holds = condition().getBool();
    flow f = flow::next;
    if (holds)
        f = runFrom(at, result);
    else
        skipStatement();
    // After a break or return the position is inside the branch, so no "else" may be looked for.
    // Otherwise the branch that does not apply is skipped, to get behind the whole statement.
    if (f == flow::next && elseFollows()) {
        if (holds)
            skipStatement();
        else
            f = runFrom(at, result);
    }
    return f;
}

interpreter::flow interpreter::switchStatement(variant* result) {
    const variant selector = condition();
    need(braceOpen, failure::braceOpenExpected);
    // While active, statements run; matched remembers that a label has fitted. With selector 2,
    // "case 1: a(); case 2: b(); case 3: c(); break; default: d();" runs b and c: the break makes
    // it inactive, and default does not change that after a match.
    bool active = false, matched = false;
    do {
        const token t = next();
        if (t.kind != name) throw failure::caseExpected;
        if (t.index == macroText::wordCase) {
            const variant label = expression();
            need(colon, failure::colonExpected);
            // The label is on the left, so its kind decides how the two are compared.
            if ((label == selector).getBool()) active = matched = true;
        } else if (t.index == macroText::wordBreak) {
            need(semicolon, failure::semicolonExpected);
            active = false;
        } else if (t.index == macroText::wordDefault) {
            need(colon, failure::colonExpected);
            if (!matched) active = true;
        } else {
            // The word read belongs to the statement itself, so go back by one token.
            const int item = --at;
            const flow f = active ? runFrom(item, result) : flow::next;
            if (f == flow::returned) return f;
            if (!active || f == flow::broken) {
                // A break from within, as in "if (x) break;", leaves the position in the middle of
                // the statement. Going back to its start and skipping it whole keeps the braces
                // paired for the search for the end of the switch.
                at = item;
                skipStatement();
            }
            if (f == flow::broken) {
                skipTo(braceOpen, braceClose);
                return flow::next;
            }
        }
    } while (!nextIs(braceClose));
    return flow::next;
}

// --- Statements that begin with a name: declarations, calls and assignments ---

void interpreter::nameStatement(int name, bool isDereferenced) {
    // What the macro has declared comes before the built-in names, and so hides them.
    entry* e = find(name);
    if (!e) {
        const builtIn& b = builtInOf(name);
        if (b.kind != builtIn::none) return builtInStatement(b, isDereferenced);
        tell(macro::tr("Unknown identifier ") + text.wordText(name));
        throw failure::reported;
    }
    if (e->isFunction) {
        if (isDereferenced) throw failure::syntax;
        call(*e);
        return need(semicolon, failure::semicolonExpected);
    }
    // The target shares the storage of the pointer, so an assignment to it reaches the object
    // pointed at.
    variant target = isDereferenced ? e->value.target() : variant();
    variant& object = isDereferenced ? target : e->value;
    if (memberFollows(object))
        access(object.view(), nullptr, true);
    else
        assignTo(&object);
}

void interpreter::builtInStatement(const builtIn& b, bool isDereferenced) {
    // A class with statics is meant as such only if a member follows; otherwise its name begins a
    // declaration.
    if (b.statics && (b.kind != builtIn::type || peek(macroText::member))) {
        access({}, b.statics, true);
    } else if (b.kind == builtIn::type) {
        if (isDereferenced) throw failure::syntax;
        declare(*b.cls, false);
    } else {
        variant object = isDereferenced ? b.value.target() : b.value;
        if (memberFollows(object))
            access(object, nullptr, true);
        else
            assignTo(&object);
    }
}

void interpreter::assignTo(variant* target) {
    const token operation = next();
    if (operation.kind != tokenKind::operation) throw failure::operatorExpected;
    switch (operation.index) {
        case macroText::assign:
            target->store(expression());
            break;
        case macroText::addTo:
            target->add(expression());
            break;
        case macroText::subtractFrom:
            target->subtract(expression());
            break;
        case macroText::multiplyBy:
            target->multiply(expression());
            break;
        case macroText::divideBy:
            target->divide(expression());
            break;
        // Only the form behind the name gets here: statement() refuses one that begins with ++ or
        // --.
        case macroText::increment:
            target->step(1);
            break;
        case macroText::decrement:
            target->step(-1);
            break;
        default:
            throw failure::unknownOperator;
    }
    // ")" ends the last clause of "for".
    if (!nextIs(parenClose)) need(semicolon, failure::semicolonExpected);
}
