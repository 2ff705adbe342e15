/*
 * Collects the texts of models for one format, each text once and in the order of arrival. Texts
 * come from a component's own model or from what it and its inner sheets hold.
 */
#include "netlist/files/modelTexts.h"

#include "components/component.h"
#include "netlist/files/circuitNames.h"
#include "netlist/files/netListTemplate.h"

void modelTexts::add(const QString& text) {
    if (text.isEmpty() || known.contains(text)) return;
    known += text;
    texts += text;
}

void modelTexts::addOf(const component* c, const QString& model) {
    const QString text = netListGeneration::circuits().apply(model, c, format, [&] { return model; });
    // A block with values stands in those that place it: each of them may be twice as long as the one before.
    const bool isNested = c->isOfSheet() && c->definesCircuits(format);
    // A known text passes first, since add drops it anyway and its size needs no check.
    if (!isNested || known.contains(text) || netListGeneration::fits(text.size() / 4)) add(text);
}

void modelTexts::enter(const component* c) {
    if (entered.contains(c)) return;
    // Noted before going down, so a sheet that is reached again, even from within itself, ends
    // there.
    entered += c;
    QReadLocker guard(&component::lock);
    const QStringList models = c->innerModels.value(format);
    const QList<const component*> sheets = c->innerSheets;
    // The copies are complete, and each inner call takes the lock for itself.
    guard.unlock();
    for (const QString& model : models) add(model);
    for (const component* inner : sheets) enter(inner);
}

bool modelTexts::isShared(const QString& model, const component* c, const netListChars& chars) {
    auto found = common.constFind(c);
    if (found == common.constEnd()) {
        QReadLocker guard(&component::lock);
        QList<componentParameter> values = c->parameters;
        guard.unlock();
        for (componentParameter& p : values) {
            p.type = componentParameter::isString;
            p.setString("0");
        }
        const QString text = c->getModel(format, chars, {}, {});
        // If the text is the same with every parameter set to "0", it doesn't depend on the values
        // and is kept for comparison; otherwise an empty string is kept. Either way the component
        // is tested only once.
        found = common.insert(c, text == c->getModel(format, chars, values, {}) ? text : QString());
    }
    return model == *found;
}
