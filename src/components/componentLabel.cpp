/*
 * Turns a placed component's label into lines and draws them, on the sheet or as layout text.
 * labelLines() is the common source: it uses the component's template if there is one, and
 * otherwise lists the device name and parameters. parseParameter() fills the template's $ keys
 * with evaluated values. toRazive() also converts the symbol's shapes, and shares the line spacing
 * of 15 with shownLabel().
 */
#include "components/component.h"

#include "database/cell.h"
#include "database/element.h"
#include "render/raziveImagePainter.h"
#include "schematic/componentPlacement.h"
#include "schematic/symbol.h"

#include <algorithm>

// Values may name other parameters, twice or more often. Beyond this length they stay as they are written.
constexpr qsizetype longestLabel = 1 << 16;

QString component::parseParameter(QString text, const componentPlacement* placement) {
    // Each value goes into the text as it stands so far. A value that itself contains "$w" is
    // therefore completed only if w comes later in this order.
    for (const int i : fillingOrder(placement->comp, placement->parameters)) {
        const componentParameter& parameter = placement->parameters.at(i);
        const QString key = '$' + parameter.name;
        const qsizetype uses = text.count(key);
        if (!uses) continue;
        const QString value = parameter.getCachedValue(placement);
        // The limit is tested before replacing, and the keys that drop out aren't deducted. With
        // 65000 characters and 3 uses of a value of 200, the sum is 65600, above 65536, so the
        // text returns with only the earlier values filled in.
        if (text.size() + uses * value.size() > longestLabel) return text;
        text.replace(key, value);
    }
    return text;
}

// Without a template: the name and the first five parameters. Before them stands what is wrong with the component, like
// that of one which isn't found.
QStringList component::labelLines(const componentPlacement* placement, bool evaluated) const {
    lock.lockForRead();
    QString text = label;
    QStringList notes;
    if (origin.found != componentOrigin::whole)
        notes = {QObject::tr("not readable"), "name=" + name, "library=" + library};
    lock.unlock();
    // The device name goes first, because a parameter named "d" would otherwise replace the start
    // of "$devicename". With a template, the evaluated flag has no effect: parseParameter() takes
    // evaluated values in either case.
    if (!text.isEmpty())
        return notes + parseParameter(text.replace("$devicename", placement->devicename), placement).split('\n');
    QStringList lines{"devicename=" + placement->devicename};
    for (const componentParameter& parameter : placement->parameters) {
        // The list already holds the device name, so six lines mean five parameters.
        if (lines.size() > 5) break;
        lines += parameter.name + " = " + (evaluated ? parameter.getCachedValue(placement) : parameter.getValue());
    }
    return notes + lines;
}

QString component::processLabel(const componentPlacement* placement) const {
    return labelLines(placement, true).join('\n');
}

QList<std::pair<QPoint, QString>> component::shownLabel(const componentPlacement* placement) const {
    QList<std::pair<QPoint, QString>> lines;
    // The place follows from the lines kept so far, so empty ones leave no gap: "a", "" and "b"
    // stand at -12 and -27.
    for (const QString& line : labelLines(placement, false))
        if (!line.isEmpty()) lines.emplace_back(QPoint(0, -12 - 15 * int(lines.size())), line.trimmed());
    return lines;
}

void component::paintLabels(raziveImagePainter* painter, const componentPlacement* placement) const {
    if (!placement) return;
    const int size = sElement::textSize(painter->trans);
    for (const auto& [place, line] : shownLabel(placement)) painter->drawText(line, size, place, strans(), 0x646464);
}

// Ten layout units for a sheet unit. The label stays upright.
void component::toRazive(cell* target, const componentPlacement* placement) const {
    if (const auto picture = getSymbol()) {
        // New elements are put in front of the old ones. The loop below therefore runs from the
        // new first element up to this one and leaves alone what the cell held before.
        const elementList* before = target->firstElement;
        QSet<QPoint> none;
        for (const sElement* e : picture->elements())
            if (!e->isPortOrBusport()) e->toRazive(target, &none, &none);
        const strans turned = placement->turned(strans());
        for (elementList* e = target->firstElement; e != before; e = e->nextElement) {
            // Turned first and moved afterwards, since a turn after the move would also swing the
            // shape's place around the origin.
            e->thisElement->map(turned);
            e->thisElement->move(sElement::toLayout(placement->point));
        }
        target->deselectAll();
    }
    lock.lockForRead();
    const bool ownLabel = !label.isEmpty();
    lock.unlock();
    const QPoint origin = placement->point + placement->labelOffset;
    // A template starts at -3 and goes on with -18. The default list starts one step earlier, at
    // 12, so its second line is the one at -3.
    int y = ownLabel ? -3 : 12;
    for (const QString& line : labelLines(placement, false)) {
        if (line.isEmpty()) continue;
        target->addText(1, sElement::toLayout(origin + QPoint(0, y)), line.trimmed())->setWidth(120);
        y -= 15;
    }
}
