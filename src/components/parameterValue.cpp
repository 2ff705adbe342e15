#include "database/componentParameter.h"
#include "macro/macro.h"

// Expressions may ask for other parameters, which hold expressions again. A schematic from elsewhere can make them ask
// in circles, or double with each step: so many evaluations belong to one value at the most, of so many characters, and
// then it stays as written.
constexpr int deepest = 20, most = 500;
constexpr qsizetype longest = 1 << 14;

namespace {

struct account {
    explicit account(qsizetype size) {
        if (!depth++) used = length = 0;
        length += size;
        if (++used > most || depth > deepest || length > longest) used = most + 1;
    }
    ~account() { depth--; }
    static bool exhausted() { return used > most; }

    static thread_local int depth, used;
    static thread_local qsizetype length;
};

thread_local int account::depth = 0;
thread_local int account::used = 0;
thread_local qsizetype account::length = 0;

}  // namespace

QString componentParameter::getParsedValue(const componentPlacement* placement) const {
    if (type != isString || !parse || stringValue.isEmpty()) return getExactValue();
    const account here(stringValue.size());
    std::optional<QString> result;
    if (!here.exhausted()) result = macro(nullptr).evaluate(stringValue, placement);
    // What can't be evaluated is shown as it is, and not tried again with every picture.
    const QString value = result && !here.exhausted() ? *result : getValue();
    cachedValue.set(value);
    return value;
}
