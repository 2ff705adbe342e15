#include "components/componentParameter.h"
#include "macro/macro.h"

// Expressions may ask for other parameters, which hold expressions again. A schematic from elsewhere can make them ask
// in circles, or double with each step: so many evaluations belong to one value at the most, and then it stays as
// written.
constexpr int deepest = 20, most = 500;

namespace {

struct account {
    account() {
        if (!depth++) used = 0;
        if (++used > most || depth > deepest) used = most + 1;
    }
    ~account() { depth--; }
    static bool exhausted() { return used > most; }

    static thread_local int depth, used;
};

thread_local int account::depth = 0;
thread_local int account::used = 0;

}  // namespace

QString componentParameter::getParsedValue(const componentPlacement* placement) const {
    if (type != isString || !parse || stringValue.isEmpty()) return getValue();
    const account here;
    std::optional<QString> result;
    if (!here.exhausted()) result = macro(nullptr).evaluate(stringValue, placement);
    // What can't be evaluated is shown as it is, and not tried again with every picture.
    const QString value = result && !here.exhausted() ? *result : getValue();
    cachedValue.set(value);
    return value;
}
