/*
 * Lets a macro that works for one component read and set its parameters, through functions that
 * findComponentFunction looks up by name in a table built once. A run has either a placement, the
 * drawn component, or else a device of a netlist. iPar and getParameterValue serve both and test
 * for the placement first, while functions that need a drawn component go through drawn, which
 * throws when there is none. Netlist values come from the device's own list or from its SPICE
 * text.
 */
#include "database/componentParameter.h"
#include "macro/builtIn.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/string.h"
#include "netlist/files/spiceValue.h"
#include "netlist/netListDevice.h"
#include "schematic/componentPlacement.h"

#include <algorithm>
#include <map>

// The functions of a macro that works for one component: a drawn one, or a device of a netlist.

namespace {

// Declared without a body because it is used just as a type argument, so that memberRow and
// members agree on one table.
struct componentFunctions;  // names the table below

componentPlacement* drawn(macro& run) {
    if (!run.placement) throw failure::noSuchClass;
    return run.placement;
}

int parameterIndex(macro& run, const QString& name) {
    const int index = drawn(run)->findParameter(name);
    // findParameter gives an index from 0 up for a parameter, -1 for the device name, and less for
    // an unknown name. Testing for index < 0 here would turn a request for the device name into an
    // error.
    if (index < -1) run.running->fail(macro::tr("Unknown parameter ") + name);
    return index;
}

// The text of a SPICE element has them, "M nfet W=10u".
QList<componentParameter> valuesOf(const netListDevice& device) {
    // The text is parsed only when the list is empty, so the two sources are never mixed.
    return device.parameters.isEmpty() ? spiceParameters(device.cellname) : device.parameters;
}

// Of several parameters of a device that have one name, each function has always taken its own.
template <class Iterator>
QString valueIn(macro& run, Iterator from, Iterator to, const QString& name) {
    const auto found = std::find_if(from, to, [&name](const componentParameter& p) { return p.name == name; });
    if (found == to) return QStringLiteral("");
    const QString value = found->getExactValue();
    // A parameter without a unit and a blank value skip the number test. A value that fails it is
    // reported, yet still returned unchanged below.
    if (!found->unit.isEmpty() && !value.trimmed().isEmpty() && !numberIn(spiceValue(value.trimmed()), true))
        run.running->tell(macro::tr("The macro of a layout needs a number such as 4.7u here.") + ' ' +
                          run.device->devicename + ": " + name + '=' + value);
    return value;
}

variant iPar(macro& run, QString name) {
    if (!run.placement) {
        const auto parameters = valuesOf(*run.device);
        // Tested before the search, so this name always means the device, even if a parameter has
        // the same name.
        if (name == u"devicename") return variant::of(run.device->devicename);
        return variant::of(valueIn(run, parameters.begin(), parameters.end(), name));
    }
    if (!run.placement->existParameter(name)) return variant::of(QStringLiteral(""));
    const componentParameter parameter = run.placement->getComponentParameter(name);
    const QString value = parameter.getParsedValue(run.placement);
    return parameter.parseAsNum ? variant::of(numberForMacro(value)) : variant::of(value);
}

// Searches a netlist device from the end of its list, where iPar starts at the front: with W=1u
// and then W=2u this returns 2u and iPar returns 1u. For a drawn component it returns the exact
// text, while iPar returns the parsed value, as a number if parseAsNum is set.
QString getParameterValue(macro& run, QString name) {
    if (run.placement) {
        const int index = parameterIndex(run, name);
        if (index < 0) return run.placement->devicename;
        return run.placement->parameters.at(index).getExactValue();
    }
    const auto parameters = valuesOf(*run.device);
    if (name == u"devicename") return run.device->devicename;
    return valueIn(run, parameters.rbegin(), parameters.rend(), name);
}

// A label that is painted must not change its component.
void setParameterValue(macro& run, QString name, QString value) {
    if (run.onlyValues) throw failure::error;
    drawn(run)->setParameter(name, value);
}

QString getParamDef(macro& run, QString attribute, variant, QString name) {
    const int index = parameterIndex(run, name);
    if (index < 0) return run.placement->devicename;
    const componentParameter& parameter = run.placement->parameters.at(index);
    if (attribute == u"callback") return parameter.callback;
    // The type is an index into this list, so 2 gives "double", and the order has to match the
    // numbering of parameter.type. A number outside 0 to 3 gives an empty text, as does an unknown
    // attribute.
    return attribute == u"type" ? QStringList{"string", "int", "double", "choose"}.value(parameter.type) : QString();
}

std::pair<const QString, macroClass> function(const char* name, const memberRow<componentFunctions>& row) {
    return {QString(name),
            macroClass({.name = name, .withoutColons = failure::parenOpenExpected}, members<componentFunctions>{row})};
}

}  // namespace

const macroClass* findComponentFunction(const QString& name) {
    static const std::map<QString, macroClass> functions{
        function("iPar", {any, "", iPar}),
        function("iPDK_getCurrentInst", {any, "", [](macro& run) -> sElement* { return drawn(run); }}),
        function("iPDK_engToSci",
                 {any, "", [](QString text) { return QString::number(qint64(numberForMacro(text))); }}),
        function("iPDK_sciToEng",
                 {any, "", [](QString text) -> QString { return pseudoClasses::string().setEng(text.toDouble()); }}),
        function("iPDK_getParameterValue", {any, "", getParameterValue}),
        function("iPDK_setParameterValue", {any, "", setParameterValue}),
        function("iPDK_getParamDef", {any, "", getParamDef}),
        function("iPDK_getOrient", {any, "",
                                    [](macro& run, variant) {
                                        // Called for its check alone: a run without a drawn
                                        // component throws here instead of getting an orientation.
                                        drawn(run);
                                        return QStringLiteral("R0");
                                    }}),
        function("iPDK_isRazive", {any, "", [] { return 0; }}),
        function("iPDK_isSchematic", {any, "", [] { return 1; }}),
        function("iPDK_isIvPCell", {any, "", [] { return 0; }}),
    };
    const auto found = functions.find(name);
    // The pointer leads into the static map and stays valid; an unknown name gives nullptr, which
    // the caller has to test.
    return found == functions.end() ? nullptr : &found->second;
}
