/*
 * Reports calls by name to pending(); getParsedValue() does so just for non-empty strings to be
 * parsed, and returns getValue() unparsed.
 */
#include "pending.h"

#include "components/component.h"
#include "components/components.h"

// clang-format off
QString components::addLib() { pending("components::addLib"); return {}; }
QString componentParameter::getParsedValue(const componentPlacement*) const { if (parse && type == isString && !stringValue.isEmpty()) pending("componentParameter::getParsedValue"); return getValue(); }
