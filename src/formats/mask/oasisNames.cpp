/*
 * Replaces the numbers that stand for names in an OASIS file by the names themselves. Tables fill
 * up while the file is read, and find() gives either the text or, for a number not known yet, the
 * number to wait with. Once the tables are complete, resolve() fills in what waited: cells,
 * references, texts and properties.
 */
#include "formats/mask/oasisNames.h"

#include "database/cell.h"
#include "database/element.h"
#include "formats/mask/oasis.h"
#include "formats/mask/oasisInput.h"
#include "geometry/lastingProperties.h"
#include "setup/errorreport.h"

#include <algorithm>

bool joinGdsProperty(propertyItem* number, const propertyItem& text) {
    const propertyItem joined(number->getValueInt(), text.getValueString());
    // The number and the text of a GDSII property arrive as two items with the same name. If they
    // don't make a valid pair, the first item stays as it was.
    const bool isOne = number->getString() == gdsProperty && text.getString() == gdsProperty && joined.getNum() >= 0 &&
                       isLasting(joined) && text.valueKind() == propertyItem::textValue;
    if (isOne) *number = joined;
    return isOne;
}

void oasisTable::read(oasisInput& in, bool numbered) {
    // The name precedes its number in the record, so it has to be read first.
    const QString name = in.string();
    names.insert(numbered ? in.number64() : next++, name);
}

oasisName oasisTable::find(quint64 number) const {
    const auto found = names.constFind(number);
    // A number of 0 or more means unresolved. The mask clears the top bit, so a huge number can't
    // turn negative and pass for a found name.
    return found == names.constEnd() ? oasisName{{}, std::int64_t(number & INT64_MAX)} : oasisName{*found};
}

// The name behind a number once all tables are complete.
static QString final(const oasisTable& table, std::int64_t number, const char* kind) {
    const oasisName name = table.find(quint64(number));
    return name.number < 0 ? name.text : QString("razive#%1~%2").arg(QLatin1String(kind)).arg(number);
}

void oasisNames::awaitProperty(elementList* first, std::int64_t count, qsizetype index, const oasisName& name,
                               const oasisName& value) {
    if (name.number >= 0 || value.number >= 0)
        waitingProperties.push_back({first, count, index, name.number, value.number});
}

QString oasisNames::property(const oasisName& name) const {
    return name.number < 0 ? name.text : final(propertyNames, name.number, "prop");
}

QString oasisNames::propertyText(const oasisName& name) const {
    return name.number < 0 ? name.text : final(propertyTexts, name.number, "prop");
}

void oasisNames::complete(const waitingProperty& p) const {
    // Elements of one repetition share a list, so it is changed once and then given to all count
    // nodes from first on.
    elementProperties shared = p.first->thisElement->properties;
    propertyItem& item = shared.edit()[p.index];
    if (p.name >= 0) item.setName(final(propertyNames, p.name, "prop"));
    if (p.value >= 0) item.setValue(final(propertyTexts, p.value, "prop"));
    if (p.index + 1 < shared.size() && joinGdsProperty(&item, shared[p.index + 1])) shared.edit().removeAt(p.index + 1);
    elementList* node = p.first;
    for (std::int64_t i = 0; i < p.count; ++i, node = node->nextElement) node->thisElement->properties = shared;
}

void oasisNames::resolve(errorreport& report) {
    // A cell and its references without a name in the table get the same substitute, such as
    // razive#cell~12, and so still match.
    for (const auto& [c, number] : waitingCells) c->cellName = final(cells, number, "cell");
    for (const auto& [reference, number] : waitingReferences) reference->setName(final(cells, number, "cell"));
    for (const auto& [text, number] : waitingTexts) {
        text->setName(final(texts, number, "text"));
        if (texts.find(quint64(number)).number >= 0)
            report.addItem(oasis::tr("Text label is missing."), severity::strongWarning, "");
    }
    // Backwards: two that are joined move those behind them.
    std::for_each(waitingProperties.rbegin(), waitingProperties.rend(), [this](const auto& p) { complete(p); });
}
