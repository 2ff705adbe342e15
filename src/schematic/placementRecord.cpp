#include "components/component.h"
#include "components/components.h"
#include "schematic/componentPlacement.h"

#include <algorithm>

// <Component x y label-x label-y angle mirrored name library>, then a line for each value.
QString componentPlacement::write() const {
    // The constructor reads these by position, label offset as 2 and 3 up to the library as 7, so
    // their order must stay.
    QStringList fields{QString::number(labelOffset.x()), QString::number(labelOffset.y()),
                       QString::number(trans.getAngle()), trans.getMirror_x() ? "1" : "0"};
    // Without a component both fields are left out, and reading then finds empty texts.
    if (comp) fields += {putString(comp->getName()), putString(comp->getLibraryBase())};
    QString text = record(fields) + "devicename=" + putString(devicename) + '\n';
    for (const componentParameter& parameter : parameters)
        text += putString(parameter.name) + '=' + putString(parameter.getExactValue()) + '\n';
    // Such a component can't tell later where its pins were, so their places go into the record,
    // from which keepPins() takes them.
    const bool isAway = comp && (comp->lacksPins() || comp->getLibrary() == components::deletedLibrary);
    if (const QString pins = isAway ? getPins() : QString(); !pins.isEmpty())
        text += pinPlaces + '=' + putString(pins) + '\n';
    return text + "</Component>\n";
}

// True only if the component was replaced. One from the deleted library is looked for in its
// former home, except the internal library; a missing one by the name and library among its
// values.
bool componentPlacement::findMissing() {
    if (comp && comp->getLibrary() == components::deletedLibrary) {  // another one may have its place
        const QString home = comp->getHome();
        component* const next =
            home == components::internalLibrary ? nullptr : components::findComponent(comp->getName(), home);
        if (!next) return false;
        comp = next;
        takeParameters();
        return true;
    }
    if (!isMissing()) return false;
    const QString name = getParameter("name");
    component* found = name.isEmpty() ? nullptr : components::findPlaced(name, getParameter("lib"));
    if (!found) return false;
    replaceMissing(found);
    return true;
}

void componentPlacement::replaceMissing(component* found) {
    // Copied before bind(), so the values outlast whatever that does to the list.
    QList<componentParameter> values = parameters;
    for (const char* name : {"name", "lib"})
        if (const auto i = std::ranges::find(values, name, &componentParameter::name); i != values.end())
            values.erase(i);
    bind(found);
    takeValues(values);
}

componentPlacement::componentPlacement(const QString& attributes, const QString& content) {
    const QStringList fields = split(attributes);
    if (fields.isEmpty()) return;
    // A field that is absent or no number reads as 0.
    const auto number = [&fields](int i) { return fields.value(i).toInt(); };
    point = QPoint(number(0), number(1));
    labelOffset = QPoint(number(2), number(3));
    // The sign is turned against the written angle: 90 in the record becomes a rotation by -90.
    // Mirroring follows the rotation, and the two can't be swapped freely.
    trans.rotate(-fields.value(4).toDouble());
    if (number(5) > 0) trans.setMirror_x();

    componentPlacement values;  // as the record has them
    for (const QString& line : content.split(u'\n', Qt::SkipEmptyParts)) {
        const QString pair = line.trimmed();
        // Only the first sign separates, so a=b=c gives a the value b=c. A line that starts with
        // the sign has no name and is skipped.
        if (const qsizetype sign = pair.indexOf(u'='); sign > 0)
            values.addParameter(getString(pair.left(sign)), getString(pair.mid(sign + 1)));
    }
    bindPlaced(getString(fields.value(6)), getString(fields.value(7)));
    devicename = values.devicename;
    const QString pins = values.getParameter(pinPlaces);
    // Pin places travel as a value but are no parameter of the component.
    values.parameters.removeIf([](const componentParameter& value) { return value.name == pinPlaces; });
    takeValues(values.parameters);
    if (!pins.isEmpty()) keepPins(pins);
    findMissing();  // a placeholder was written while the library was closed
}
