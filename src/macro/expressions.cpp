#include "macro/interpreter.h"
#include "macro/macro.h"

#include <algorithm>
#include <cmath>

using enum tokenKind;

// An expression is read to its end first: members and functions are called, variables only named. Then the operators
// work on what they hold by now, the weakest one first. A string of them binds as the table below says, which is not as
// in C: && is weaker than ||, and * is weaker than /.

// One operand, or one character of an operator.
struct interpreter::unit {
    explicit unit(QChar s = {}, QChar behind = u' ') : sign(s), next(behind) {}
    explicit unit(entry* e) : variable(e) {}
    explicit unit(variant v) : value(std::move(v)) {}

    QChar sign;  // null for an operand
    QChar next;  // the character that follows in the same operator
    entry* variable = nullptr;
    variant value;

    // A file is no value.
    variant take() {
        if (!variable) return std::move(value);
        return variable->value.type().about.kind == valueKind::file && !variable->value.isPointer() ? variant()
                                                                                                    : variable->value;
    }
};

// --- Reading ---

variant interpreter::expression(bool byReference) {
    checkStack();
    const std::size_t outside = entries.size();
    units read;
    bool afterOperator = true;
    for (int depth = 0;;) {
        const token t = next();
        if (t.kind == bracketClose || t.kind == semicolon || t.kind == colon || t.kind == comma) break;
        if (t.kind == parenClose && depth-- == 0) break;
        depth += t.kind == parenOpen;
        readUnit(t, afterOperator, &read);
        afterOperator = t.kind == operation;
    }
    at--;
    solveGroups(&read);
    const bool isVariable = read.size() == 1 && read[0].variable;
    variant result = byReference && isVariable ? read[0].variable->value.view() : solve(read.begin(), read.end());
    trim(outside);
    return result;
}

void interpreter::readUnit(const token& t, bool afterOperator, units* read) {
    if (t.kind == name) {
        readName(t.index, read);
    } else if (t.kind == operation) {
        const QString& signs = text.wordText(t.index);
        for (int i = 0; i < signs.size(); i++)
            read->append(unit(signs[i], i + 1 < signs.size() ? signs[i + 1] : QChar(u' ')));
    } else if (t.kind == number || t.kind == dot) {
        // A minus sign without blanks belongs to the number, also to -0, unless it follows an operand.
        const double v = text.number(t);
        const bool subtracts = std::signbit(v) && !afterOperator && !read->isEmpty();
        if (subtracts) read->append(unit(u'-'));
        read->append(unit(variant::of(subtracts ? -v : v)));
    } else if (t.kind == tokenKind::text) {
        read->append(unit(variant::of(text.literal(t))));
    } else if (t.kind == parenOpen || t.kind == parenClose) {
        read->append(unit(t.kind == parenOpen ? u'(' : u')'));
    } else {
        throw failure::syntax;
    }
}

void interpreter::readName(int name, units* read) {
    const bool colons = peek(macroText::member);
    entry* e = colons && builtInOf(name).statics ? nullptr : find(name);
    if (e && e->isFunction) {
        read->append(unit(call(*e)));
    } else if (e) {
        if (memberFollows(e->value))
            read->append(unit(access(e->value.view(), nullptr, false)));
        else
            read->append(unit(e));
    } else {
        const builtIn& b = builtInOf(name);
        if (b.kind == builtIn::none) {
            tell(macro::tr("Unknown identifier ") + text.wordText(name));
            throw failure::reported;
        }
        if (b.statics && (b.kind != builtIn::type || colons))
            read->append(unit(access({}, b.statics, false)));
        else if (b.kind == builtIn::type)
            declare(*b.cls, false);
        else
            read->append(unit(memberFollows(b.value) ? access(b.value, nullptr, false) : b.value));
    }
}

// --- Solving ---

// Replaces what stands in parentheses by its value, the innermost first.
void interpreter::solveGroups(units* read) {
    qsizetype used = 0;
    QVarLengthArray<qsizetype, 8> open;
    for (qsizetype i = 0; i < read->size(); i++) {
        unit& u = (*read)[i];
        if (u.sign == u'(') open.append(used);
        if (u.sign == u')' && !open.isEmpty()) {
            const qsizetype from = open.last();
            open.removeLast();
            variant value = solve(read->begin() + from + 1, read->begin() + used);
            (*read)[from] = unit(std::move(value));
            used = from + 1;
        } else if (used++ != i) {
            (*read)[used - 1] = std::move(u);
        }
    }
    while (read->size() > used) read->removeLast();
}

enum class binding { first, last };  // where an operator that occurs repeatedly is split

struct interpreter::binaryRule {
    QChar sign, next;  // next is null for an operator of one character
    binding split;
    variant (*apply)(const variant& l, const variant& r);
};

// The weakest one first.
const interpreter::binaryRule interpreter::binaryRules[] = {{u'&', u'&', binding::first, operator&& },
                                                             {u'|', u'|', binding::first, operator|| },
                                                              {u'=', u'=', binding::first, operator== },
                                                               {u'!', u'=', binding::first, operator!= },
                                                                {u'>', u'=', binding::first, operator>= },
                                                                 {u'<', u'=', binding::first, operator<= },
                                                                  {u'>', {}, binding::first, operator> },
                                                                   {u'<', {}, binding::first, operator<},
                                                                    {u'+', {}, binding::first, operator+ },
                                                                     {u'-', {}, binding::last, operator- },
                                                                      {u'*', {}, binding::first, operator* },
                                                                       {u'/', {}, binding::last, operator/ },
                                                                        {
                                                                            u'%',
                                                                            {},
                                                                            binding::first,
                                                                            operator% },
                                                                       };

// The value between two units; void when there is none, or when it makes no sense.
variant interpreter::solve(unit* from, unit* to) {
    if (to - from == 1 && from->sign.isNull()) return from->take();

    for (const binaryRule& rule : binaryRules) {
        const int width = rule.next.isNull() ? 1 : 2;
        QVarLengthArray<unit*, 6> cuts;
        for (unit* u = from; u < to; u++)
            if (u->sign == rule.sign && (width == 1 || u->next == rule.next)) {
                cuts.append(u);
                u += width - 1;
            }
        if (cuts.isEmpty()) continue;
        if (rule.sign == u'+') return solveSum(from, to, cuts);
        return rule.split == binding::first ? solveRight(rule, from, to, cuts) : solveLeft(rule, from, to, cuts);
    }

    for (unit* u = from; u < to; u++)
        if (u->sign == u'!') {
            unit* operand = std::find_if(u, to, [](const unit& next) { return next.sign != u'!'; });
            variant v = solve(operand, to);
            for (; u < operand; u++) v = !v;
            return v;
        }
    for (unit* u = from; u < to; u++)
        if (u->sign == u'&') {
            // What has no name has no place that lasts.
            if (u != from || to - u != 2 || !u[1].variable) throw failure::syntax;
            return u[1].variable->value.address();
        }
    return {};
}

// a+(b+(c+d)). A star without a left operand is a pointer's.
variant interpreter::solveRight(const binaryRule& rule, unit* from, unit* to, const cutList& cuts) {
    const int width = rule.next.isNull() ? 1 : 2;
    variant v = solve(cuts.last() + width, to);
    for (qsizetype i = cuts.size(); i-- > 0;) {
        unit* begin = i ? cuts[i - 1] + width : from;
        if (begin == cuts[i] && rule.sign == u'*')
            v = v.target();
        else
            v = rule.apply(solve(begin, cuts[i]), v);
    }
    return v;
}

static bool isText(const variant& v) { return !v.isPointer() && v.type().about.kind == valueKind::text; }

static bool isNumber(const variant& v) {
    const valueKind kind = v.type().about.kind;
    return !v.isPointer() && (kind == valueKind::integer || kind == valueKind::shortInteger || kind == valueKind::real);
}

// What a text can add to a number or a truth: nothing, or a number that it holds.
static bool canBeAdded(const QString& text, const variant& to) {
    bool holdsNumber = false;
    text.toDouble(&holdsNumber);
    return text.isEmpty() || (holdsNumber && isNumber(to));
}

static bool isJoinable(const variant& v) { return isNumber(v) || (!v.isPointer() && v.is<bool>()); }

// a+(b+(c+d)). In a sum that begins with a text, all else beside a text is text as well: "r"+w+"-"+l. So is a number in
// front of a text that can't be added: i+".gds". Numbers beside each other add up first: i+1+".gds".
variant interpreter::solveSum(unit* from, unit* to, const cutList& cuts) {
    QVarLengthArray<variant, 4> parts;
    for (qsizetype i = cuts.size(); i-- > 0; to = cuts[i]) parts.append(solve(cuts[i] + 1, to));
    parts.append(solve(from, cuts[0]));
    bool isOfText = isText(parts.last());
    variant v = std::move(parts[0]);
    for (qsizetype i = 1; i < parts.size(); i++) {
        variant left = std::move(parts[i]);
        isOfText = isOfText || isText(left);
        if (isText(v) && isJoinable(left) && (isOfText || !canBeAdded(v.getString(), left))) {
            while (i + 1 < parts.size() && isJoinable(parts[i + 1])) left = parts[++i] + left;
            left = variant::of(left.getString());
        }
        v = left + v;
    }
    return v;
}

// ((a-b)-c)-d. A minus without a left operand is a sign.
variant interpreter::solveLeft(const binaryRule& rule, unit* from, unit* to, const cutList& cuts) {
    QVarLengthArray<variant, 4> parts;
    for (qsizetype i = cuts.size(); i-- > 0; to = cuts[i]) parts.append(solve(cuts[i] + 1, to));
    variant v;
    if (from == cuts[0] && rule.sign == u'-') {
        v = parts.last() * variant::of(-1);
        parts.removeLast();
    } else {
        v = solve(from, cuts[0]);
    }
    while (!parts.isEmpty()) {
        v = rule.apply(v, parts.last());
        parts.removeLast();
    }
    return v;
}
